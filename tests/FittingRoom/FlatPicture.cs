namespace SnowTown.FittingRoom;

/// <summary>
/// A figure in flat colours from one side: each pixel knows whose triangle it shows, and whether that should be covered.
/// </summary>
sealed class FlatPicture(float turn)
{
    public const int Width = 224, Height = 288;
    public const float Pixel = 0.0055f;   // metres
    const float Lowest = -0.12f;

    readonly float[] _depth = new float[Width * Height];
    readonly short[] _owner = new short[Width * Height], _cover = new short[Width * Height];

    /// <summary>Seen from the front and turned by so much, in radians.</summary>
    public float Turn => turn;

    public ReadOnlySpan<short> Owners => _owner;

    /// <summary>Who should lie over the pixel, or -1.</summary>
    public ReadOnlySpan<short> Covers => _cover;

    public void Clear()
    {
        Array.Fill(_depth, float.MaxValue);
        Array.Fill(_owner, (short)-1);
        Array.Fill(_cover, (short)-1);
    }

    /// <param name="middle">The girl's place: she may walk about.</param>
    public void Draw(Mesh mesh, int[] cover, int owner, Vector3 middle)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var points = Array.ConvertAll(mesh.Figure, vertex =>
        {
            var place = vertex.Place - middle;
            return new Vector3(
                (place.Z * sin - place.X * cos) / Pixel + Width / 2f, Height - (place.Y - Lowest) / Pixel, -(place.X * sin + place.Z * cos));
        });
        for (var i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            var covered = cover[a] >= 0 && cover[b] >= 0 && cover[c] >= 0 ? cover[a] : -1;
            Fill(points[a], points[b], points[c], (short)owner, (short)covered);
        }
    }

    void Fill(Vector3 a, Vector3 b, Vector3 c, short owner, short cover)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (area == 0)
            return;
        var (left, right) = (Math.Max((int)MathF.Min(a.X, MathF.Min(b.X, c.X)), 0), Math.Min((int)MathF.Max(a.X, MathF.Max(b.X, c.X)), Width - 1));
        var (top, bottom) = (Math.Max((int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y)), 0), Math.Min((int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)), Height - 1));
        for (var y = top; y <= bottom; y++)
            for (var x = left; x <= right; x++)
            {
                var (px, py) = (x + 0.5f, y + 0.5f);
                var shareB = ((px - a.X) * (c.Y - a.Y) - (py - a.Y) * (c.X - a.X)) / area;
                var shareC = ((b.X - a.X) * (py - a.Y) - (b.Y - a.Y) * (px - a.X)) / area;
                if (shareB < 0 || shareC < 0 || shareB + shareC > 1)
                    continue;
                var depth = a.Z + (b.Z - a.Z) * shareB + (c.Z - a.Z) * shareC;
                var pixel = y * Width + x;
                if (depth >= _depth[pixel])
                    continue;
                (_depth[pixel], _owner[pixel], _cover[pixel]) = (depth, owner, cover);
            }
    }

    /// <summary>Faults are red.</summary>
    public Texture Paint(Func<int, Color> color)
    {
        var texture = new Texture(Width, Height);
        var pixels = texture.Pixels();
        for (var i = 0; i < pixels.Length; i++)
        {
            var shown = _owner[i] < 0 ? Color.White : _cover[i] >= 0 ? new(1, 0, 0) : color(_owner[i]);
            pixels[(Height - 1 - i / Width) * Width + i % Width] = new((byte)(shown.R * 255), (byte)(shown.G * 255), (byte)(shown.B * 255), 255);
        }
        return texture;
    }
}
