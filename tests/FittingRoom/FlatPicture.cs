namespace SnowTown.FittingRoom;

/// <summary>
/// A figure in flat colours from one side: each pixel knows whose triangle it shows, and whether that comes through something
/// that should cover it.
/// </summary>
sealed class FlatPicture(float turn)
{
    public const int Width = 224, Height = 288;
    public const float Pixel = 0.0055f;   // metres
    const float Lowest = -0.12f;
    // so near behind lies what should cover; farther away is the other side of a sleeve that one looks into
    const float Close = 0.015f;

    readonly float[] _depth = new float[Width * Height];
    readonly short[] _owner = new short[Width * Height], _cover = new short[Width * Height];
    readonly bool[] _isThrough = new bool[Width * Height];

    /// <summary>Seen from the front and turned by so much, in radians.</summary>
    public float Turn => turn;

    public int OwnerAt(int pixel) => _owner[pixel];

    /// <summary>Who should lie over the pixel but lies below it, or -1.</summary>
    public int CoverAt(int pixel) => _isThrough[pixel] ? _cover[pixel] : -1;

    /// <summary>A pixel's place in the girl's space, on the plane through her middle.</summary>
    public Vector3 PlaceOf(int pixel)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var right = (pixel % Width - Width / 2f) * Pixel;
        return new(-right * cos, Lowest + (Height - pixel / Width) * Pixel, right * sin);
    }

    Vector3 Project(Vector3 place)
    {
        var (sin, cos) = MathF.SinCos(turn);
        return new(
            (place.Z * sin - place.X * cos) / Pixel + Width / 2f, Height - (place.Y - Lowest) / Pixel,
                -(place.X * sin + place.Z * cos));
    }

    /// <param name="covers">For each vertex of each mesh the mesh that should lie over it, or -1.</param>
    /// <param name="middle">The girl's place: she may walk about.</param>
    public void Draw(IReadOnlyList<Mesh> meshes, int[][] covers, Vector3 middle)
    {
        Array.Fill(_depth, float.MaxValue);
        Array.Fill(_owner, (short)-1);
        Array.Fill(_cover, (short)-1);
        Array.Fill(_isThrough, false);
        List<Vector3[]> points = [.. meshes.Select(mesh =>
            Array.ConvertAll(mesh.Figure, vertex => Project(vertex.Place - middle)))];
        for (var owner = 0; owner < meshes.Count; owner++)
            foreach (var (a, b, c) in Triangles(meshes[owner]))
                Show(points[owner][a], points[owner][b], points[owner][c], (short)owner, CoverOf(covers[owner], a, b, c));
        foreach (var owner in _cover.Where(cover => cover >= 0).Distinct().ToList())
            foreach (var (a, b, c) in Triangles(meshes[owner]))
                Compare(points[owner][a], points[owner][b], points[owner][c], owner);
    }

    static IEnumerable<(int A, int B, int C)> Triangles(Mesh mesh)
    {
        for (var i = 0; i + 2 < mesh.Indices.Length; i += 3)
            yield return ((int)mesh.Indices[i], (int)mesh.Indices[i + 1], (int)mesh.Indices[i + 2]);
    }

    static short CoverOf(int[] cover, int a, int b, int c) =>
        (short)(cover[a] >= 0 && cover[b] >= 0 && cover[c] >= 0 ? cover[a] : -1);

    void Show(Vector3 a, Vector3 b, Vector3 c, short owner, short cover)
    {
        foreach (var (pixel, depth) in new Filling(a, b, c))
            if (depth < _depth[pixel])
                (_depth[pixel], _owner[pixel], _cover[pixel]) = (depth, owner, cover);
    }

    void Compare(Vector3 a, Vector3 b, Vector3 c, int owner)
    {
        if (!Filling.IsFront(a, b, c))
            return;
        foreach (var (pixel, depth) in new Filling(a, b, c))
            if (_cover[pixel] == owner && depth > _depth[pixel] && depth < _depth[pixel] + Close)
                _isThrough[pixel] = true;
    }

    /// <summary>Faults are red.</summary>
    public Texture Paint(Func<int, Color> color)
    {
        var texture = new Texture(Width, Height);
        var pixels = texture.Pixels();
        for (var i = 0; i < pixels.Length; i++)
        {
            var shown = _owner[i] < 0 ? Color.White : _isThrough[i] ? new(1, 0, 0) : color(_owner[i]);
            pixels[(Height - 1 - i / Width) * Width + i % Width] = new((byte)(shown.R * 255), (byte)(shown.G * 255),
                (byte)(shown.B * 255), 255);
        }
        return texture;
    }
}
