using System.Runtime.CompilerServices;

namespace Kiln;

/// <summary>
/// Finds the places of a body that lie well below clothes. They aren't drawn: nobody sees them, and they would come through the
/// cloth when she bends.
/// </summary>
static class FigureCover
{
    const float Loose = 0.035f, Tight = 0.005f;   // metres that cloth may lie above the skin, or in it
    const float Layer = 0.001f;                   // metres that cloth lies above other cloth at least
    const float Hem = 50;                         // tenths of a millimetre: so near to its edge one can look below the cloth
    const int Together = 25;                      // of 255

    enum Place : byte { Free, BelowHem, Covered }

    static readonly PerRun<ConditionalWeakTable<Mesh, ConditionalWeakTable<Mesh, Place[]>>> _known = new(() => []);

    /// <summary>For each vertex of one renderer, whether it lies below any of the others.</summary>
    public static bool[] Of(SkinnedRenderer inner, List<SkinnedRenderer> worn)
    {
        var covered = new bool[inner.Mesh!.Figure.Length];
        foreach (var outer in worn)
            if (outer != inner && outer.Mesh!.Looks.Any(IsDense) && Shapes.Touch(inner.Mesh.Extent, outer.Mesh.Extent))
                Add(covered, _known.Value.GetOrCreateValue(outer.Mesh).GetValue(inner.Mesh, skin => Find(outer.Mesh, skin)));
        return covered;
    }

    static bool IsDense(FigureLook look) => look.Surface is Surface.Cloth or Surface.Shiny or Surface.Fur;   // not lashes and brows

    static void Add(bool[] covered, Place[] places)
    {
        for (var i = 0; i < covered.Length; i++)
            covered[i] |= places[i] == Place.Covered;
    }

    static Place[] Find(Mesh cloth, Mesh skin)
    {
        var tree = TriangleTree.Of(cloth);
        int[] sameBone = [.. cloth.Skin.Select(bone => Array.FindIndex(skin.Skin, other => other.Name == bone.Name))];
        var places = Array.ConvertAll(skin.Figure, vertex =>
        {
            var up = PackedNormal.Unpack(vertex.Normal);
            var deep = skin.Looks[vertex.Part].Surface == Surface.Skin ? Tight : -Layer;
            if (!tree.Ray(new(vertex.Place - up * deep, up), Loose + deep, out var hit))
                return Place.Free;
            var (a, b, c) = (Corner(0), Corner(1), Corner(2));
            if (!IsDense(cloth.Looks[a.Part]) || Share(vertex, a, sameBone) < Together)
                return Place.Free;
            return a.Edge + (b.Edge - a.Edge) * hit.ShareB + (c.Edge - a.Edge) * hit.ShareC < Hem ? Place.BelowHem : Place.Covered;

            FigureVertex Corner(int corner) => cloth.Figure[cloth.Indices[hit.Triangle * 3 + corner]];
        });
        CloseGaps(places, skin.Indices);
        CloseSeams(places, skin.Indices);
        return places;
    }

    /// <summary>
    /// How much two places move with the same bones, 0 to 255: a wide skirt swings away from the legs, and an arm leaves the coat
    /// that it rests on.
    /// </summary>
    static int Share(in FigureVertex skin, in FigureVertex cloth, int[] sameBone) =>
        Math.Min(WeightOf(skin, sameBone[cloth.Bone0]), cloth.Weight0) + Math.Min(WeightOf(skin, sameBone[cloth.Bone1]), cloth.Weight1)
        + Math.Min(WeightOf(skin, sameBone[cloth.Bone2]), cloth.Weight2) + Math.Min(WeightOf(skin, sameBone[cloth.Bone3]), cloth.Weight3);

    static int WeightOf(in FigureVertex v, int bone) =>
        bone == v.Bone0 ? v.Weight0 : bone == v.Bone1 ? v.Weight1 : bone == v.Bone2 ? v.Weight2 : bone == v.Bone3 ? v.Weight3 : 0;

    /// <summary>Where the body is hollow the cloth lies too far above it: a place among covered ones is covered as well.</summary>
    static void CloseGaps(Place[] places, uint[] triangles)
    {
        var isGap = Array.ConvertAll(places, place => place == Place.Free);
        for (var i = 0; i < triangles.Length; i++)
        {
            var first = i - i % 3;
            isGap[triangles[i]] &= IsCovered(first + (i + 1) % 3) && IsCovered(first + (i + 2) % 3);
        }
        for (var i = 0; i < places.Length; i++)
            if (isGap[i])
                places[i] = Place.Covered;

        bool IsCovered(int corner) => places[triangles[corner]] == Place.Covered;
    }

    /// <summary>Cloth has edges at its seams, too. Only where bare skin begins can one look below them.</summary>
    static void CloseSeams(Place[] places, uint[] triangles)
    {
        var isHem = new bool[places.Length];
        for (var i = 0; i < triangles.Length; i++)
            if (places[triangles[i]] == Place.Free)
                for (var corner = i - i % 3; corner < i - i % 3 + 3; corner++)
                    isHem[triangles[corner]] = true;
        for (var i = 0; i < places.Length; i++)
            if (places[i] == Place.BelowHem && !isHem[i])
                places[i] = Place.Covered;
    }
}
