namespace Kiln;

/// <summary>
/// Finds the vertices of one thing, such as an arm, that lie so deep below a piece of cloth that nobody can see them.
/// </summary>
sealed class CoverFinder
{
    const float Loose = 0.035f, Tight = 0.005f;   // metres that cloth may lie above the skin, or in it
    const float Layer = 0.001f;                   // metres that cloth lies above other cloth at least
    const float Hem = 0.008f, Deeper = 1;         // one can look so far below the edge, and farther the looser the cloth hangs
    const float Widest = 0.2f;                    // metres through the cloth of a whole body
    const int Together = 25;                      // of 255
    const int Hole = 3;                           // bare places among covered ones that are none
    const float Free = float.MaxValue, Inside = float.MaxValue / 2;

    readonly Mesh _cloth, _skin;
    readonly int[] _sameBone;

    /// <summary>Metres up to the cloth, or <see cref="Free"/>, or <see cref="Inside"/>.</summary>
    readonly float[] _heights;

    /// <summary>The bones that the skin hangs on.</summary>
    readonly bool[] _moves = new bool[256];

    public CoverFinder(Mesh cloth, Mesh skin)
    {
        (_cloth, _skin) = (cloth, skin);
        _sameBone = [.. cloth.Skin.Select(bone => Array.FindIndex(skin.Skin, other => other.Name == bone.Name))];
        _heights = new float[skin.Figure.Length];
        foreach (ref readonly var place in skin.Figure.AsSpan())
            _moves[place.Bone0] = true;
        var tree = TriangleTree.Of(cloth);
        for (var i = 0; i < _heights.Length; i++)
            _heights[i] = HeightAbove(skin.Figure[i], tree);
    }

    public bool[] Find()
    {
        var covered = new bool[_heights.Length];
        if (Array.TrueForAll(_heights, height => height == Free))
            return covered;
        CloseHoles();
        CloseGaps();
        var ways = WaysToTheOpen();
        for (var i = 0; i < covered.Length; i++)
            covered[i] = ways[i] > Hem + Deeper * _heights[i];
        return covered;
    }

    float HeightAbove(in FigureVertex place, TriangleTree tree)
    {
        var up = PackedNormal.Unpack(place.Normal);
        var deep = _skin.Looks[place.Part].Surface == Surface.Skin ? Tight : -Layer;
        if (!tree.Ray(new(place.Place - up * deep, up), Widest, out var hit))
            return Free;
        ref readonly var above = ref _cloth.Figure[_cloth.Indices[hit.Triangle * 3]];
        if (!FigureCover.IsDense(_cloth.Looks[above.Part]))
            return Free;
        if (hit.Distance < Loose + deep && Share(place, above) >= Together)
            return MathF.Max(hit.Distance - deep, 0);
        return Vector3.Dot(tree[hit.Triangle].Normal, up) > 0 && _sameBone[above.Bone0] is >= 0 and var bone && _moves[bone]
            ? Inside
            : Free;
    }

    /// <summary>
    /// How much two places move with the same bones, 0 to 255: a wide skirt swings away from the legs, and an arm leaves the coat
    /// that it rests on.
    /// </summary>
    int Share(in FigureVertex skin, in FigureVertex cloth) =>
        Math.Min(WeightOf(skin, _sameBone[cloth.Bone0]), cloth.Weight0)
            + Math.Min(WeightOf(skin, _sameBone[cloth.Bone1]), cloth.Weight1)
        + Math.Min(WeightOf(skin, _sameBone[cloth.Bone2]), cloth.Weight2)
            + Math.Min(WeightOf(skin, _sameBone[cloth.Bone3]), cloth.Weight3);

    static int WeightOf(in FigureVertex v, int bone) =>
        bone == v.Bone0 ? v.Weight0 : bone == v.Bone1 ? v.Weight1 : bone == v.Bone2 ? v.Weight2 : bone == v.Bone3 ? v.Weight3 : 0;

    /// <summary>
    /// Where so few places of the skin lie bare, with cover all round them, the way up led out through a sleeve or a collar.
    /// </summary>
    void CloseHoles()
    {
        int[] areas = [.. Enumerable.Range(0, _heights.Length)];
        for (var isJoining = true; isJoining;)
        {
            isJoining = false;
            for (var i = 0; i < _skin.Indices.Length; i++)
                isJoining |= Join(areas, _skin.Indices[i], _skin.Indices[i % 3 == 2 ? i - 2 : i + 1]);
        }
        foreach (var area in Enumerable.Range(0, areas.Length).Where(IsBare).GroupBy(i => areas[i]))
            if (area.Count() <= Hole)
                foreach (var i in area)
                    _heights[i] = Inside;
    }

    bool IsBare(int i) => _heights[i] == Free && _skin.Looks[_skin.Figure[i].Part].Surface == Surface.Skin;

    bool Join(int[] areas, uint a, uint b)
    {
        if (areas[a] == areas[b] || _heights[a] != Free || _heights[b] != Free)
            return false;
        areas[a] = areas[b] = Math.Min(areas[a], areas[b]);
        return true;
    }

    /// <summary>
    /// An armpit has no cloth of its own: below the arm, sleeve and shirt are one. It is covered all the same, unless it goes on
    /// to bare skin.
    /// </summary>
    void CloseGaps()
    {
        for (var isOpening = true; isOpening;)
        {
            isOpening = false;
            for (var i = 0; i < _skin.Indices.Length; i++)
                isOpening |= Open(_skin.Indices[i], _skin.Indices[i % 3 == 2 ? i - 2 : i + 1]);
        }
        for (var i = 0; i < _heights.Length; i++)
            if (_heights[i] == Inside)
                _heights[i] = 0;
    }

    bool Open(uint a, uint b)
    {
        if (MathF.Min(_heights[a], _heights[b]) != Inside || MathF.Max(_heights[a], _heights[b]) != Free)
            return false;
        _heights[a] = _heights[b] = Free;
        return true;
    }

    /// <summary>Metres over the skin to where nothing lies above it.</summary>
    float[] WaysToTheOpen()
    {
        var ways = Array.ConvertAll(_heights, height => height == Free ? 0 : Free);
        for (var isShorter = true; isShorter;)
        {
            isShorter = false;
            for (var i = 0; i < _skin.Indices.Length; i++)
                isShorter |= Shorten(ways, _skin.Indices[i], _skin.Indices[i % 3 == 2 ? i - 2 : i + 1]);
        }
        return ways;
    }

    bool Shorten(float[] ways, uint a, uint b)
    {
        if (ways[a] == ways[b])
            return false;
        var (near, far) = ways[a] < ways[b] ? (a, b) : (b, a);
        var way = ways[near] + Vector3.Distance(_skin.Figure[a].Place, _skin.Figure[b].Place);
        if (way >= ways[far])
            return false;
        ways[far] = way;
        return true;
    }
}
