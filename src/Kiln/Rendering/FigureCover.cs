using System.Runtime.CompilerServices;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>
/// Finds the places of a body that lie well below clothes. They aren't drawn: nobody sees them, and they would come through the
/// cloth when she bends.
/// </summary>
static class FigureCover
{
    sealed record Places(bool[] AreCovered)
    {
        public int Count { get; } = AreCovered.Count(isCovered => isCovered);
    }

    static readonly PerRun<ConditionalWeakTable<Mesh, ConditionalWeakTable<Mesh, Places>>> _known = new(() => []);

    /// <summary>Marks on each renderer what lies below the others.</summary>
    public static void Find(List<SkinnedRenderer> worn)
    {
        (_, _) = (_known.Value, TriangleTree.Of(worn[0].Mesh!));   // tables of a run begin on the game's own thread
        Cores.Share(worn.Count, i => worn[i].Covered = Of(worn[i], worn));
    }

    /// <summary>What other threads find out for an outfit that isn't worn yet.</summary>
    public sealed record Search(Mesh[] Meshes, Task Work);

    /// <summary>True when <see cref="Find"/> will answer at once; else it is being found out.</summary>
    public static bool IsKnown(List<SkinnedRenderer> worn, ref Search? search)
    {
        Mesh[] meshes = [.. worn.Select(one => one.Mesh!)];
        if (search == null || !search.Meshes.AsSpan().SequenceEqual(meshes))
        {
            if (KnowsAll(meshes))
                return true;
            _ = TriangleTree.Of(meshes[0]);   // tables of a run begin on the game's own thread
            search = new(meshes, Task.Run(() => Cores.Share(meshes.Length, i =>
            {
                foreach (var outer in meshes)
                    _ = outer != meshes[i] && Lies(meshes[i], below: outer);
            })));
        }
        return search.Work.IsCompleted;
    }

    static bool KnowsAll(Mesh[] meshes)
    {
        foreach (var cloth in meshes)
            foreach (var skin in meshes)
                if (cloth != skin && IsCloth(cloth) && Shapes.Touch(skin.Extent, cloth.Extent)
                    && !(_known.Value.TryGetValue(cloth, out var below) && below.TryGetValue(skin, out _)))
                    return false;
        return true;
    }

    static bool[] Of(SkinnedRenderer inner, List<SkinnedRenderer> worn)
    {
        var covered = new bool[inner.Mesh!.Figure.Length];
        foreach (var outer in worn)
            if (outer != inner && Lies(inner.Mesh, below: outer.Mesh!))
                Add(covered, Below(outer.Mesh!, inner.Mesh).AreCovered);
        return covered;
    }

    static void Add(bool[] covered, bool[] more)
    {
        for (var i = 0; i < covered.Length; i++)
            covered[i] |= more[i];
    }

    /// <summary>
    /// Where two clothes touch each one may lie above the other somewhere. Only one can be left out, or there is a hole.
    /// </summary>
    static bool Lies(Mesh inner, Mesh below) =>
        IsCloth(below) && Shapes.Touch(inner.Extent, below.Extent)
        && Below(below, inner).Count is > 0 and var count && (!IsCloth(inner) || count > Below(inner, below).Count);

    static bool IsCloth(Mesh mesh) => mesh.Looks.Any(IsDense);

    // not lashes and brows
    public static bool IsDense(FigureLook look) => look.Surface is Surface.Cloth or Surface.Shiny or Surface.Fur;

    static Places Below(Mesh cloth, Mesh skin) =>
        _known.Value.GetOrCreateValue(cloth).GetValue(skin, skin => new(new CoverFinder(cloth, skin).Find()));
}
