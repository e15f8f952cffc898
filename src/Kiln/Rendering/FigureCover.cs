using System.Runtime.CompilerServices;

namespace Kiln;

/// <summary>
/// Finds the places of a body that lie well below clothes. They aren't drawn: nobody sees them, and they would come through the
/// cloth when she bends.
/// </summary>
static class FigureCover
{
    static readonly PerRun<ConditionalWeakTable<Mesh, ConditionalWeakTable<Mesh, CoveredPlaces>>> _known = new(() => []);

    /// <summary>For each vertex of one renderer, whether it lies below any of the others.</summary>
    public static bool[] Of(SkinnedRenderer inner, List<SkinnedRenderer> worn)
    {
        var covered = new bool[inner.Mesh!.Figure.Length];
        foreach (var outer in worn)
            if (outer != inner && Lies(inner.Mesh, below: outer.Mesh!))
                Below(outer.Mesh!, inner.Mesh).AddTo(covered);
        return covered;
    }

    /// <summary>Where two clothes touch each one may lie above the other somewhere. Only one can be left out, or there is a hole.</summary>
    static bool Lies(Mesh inner, Mesh below) =>
        IsCloth(below) && Shapes.Touch(inner.Extent, below.Extent)
        && Below(below, inner).Count is > 0 and var count && (!IsCloth(inner) || count > Below(inner, below).Count);

    static bool IsCloth(Mesh mesh) => mesh.Looks.Any(IsDense);

    public static bool IsDense(FigureLook look) => look.Surface is Surface.Cloth or Surface.Shiny or Surface.Fur;   // not lashes and brows

    static CoveredPlaces Below(Mesh cloth, Mesh skin) => _known.Value.GetOrCreateValue(cloth).GetValue(skin, skin => new(cloth, skin));
}
