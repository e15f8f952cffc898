using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Geometry;
using SnowTown.Art.Wardrobe.SkiSets;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// Skis and poles. They are things of their own, not clothes: each half hangs on a foot or a hand, at its very place and
/// without a turn. Measures are metres of the finished girl.
/// </summary>
sealed class SkiGear(Skeleton skeleton, float scale)
{
    const float Length = 1.28f, Width = 0.074f, Behind = 0.52f;
    const byte ShowsPicture = 255;

    /// <summary>Where a board is cut across; closer where it bends, from tail to tip.</summary>
    static readonly float[] Slices =
        [0, 0.012f, 0.03f, 0.14f, 0.28f, 0.42f, 0.56f, 0.70f, 0.84f, 0.87f, 0.90f, 0.925f, 0.945f, 0.962f, 0.976f, 0.987f,
            0.995f, 1];

    /// <summary>Outline across a board, from its left lower edge over the top.</summary>
    static readonly (float X, float Y)[] Section =
        [(-1, -0.010f), (-1, -0.003f), (-0.86f, 0), (0.86f, 0), (1, -0.003f), (1, -0.010f)];

    /// <summary>
    /// Counted from 1, four places to a group. The plain pair has the first group to itself, as nothing in it earns coins.
    /// </summary>
    public static int PlaceOf(int set) => set == 0 ? 1 : set + 4;

    public static string IdOf(string kind, int set)
    {
        var place = PlaceOf(set) - 1;
        return $"{kind}_{place / 4 + 1:D3}_{place % 4 + 1:D3}";
    }

    /// <summary>All skis have one form; what is painted on them tells them apart.</summary>
    public Mesh Ski()
    {
        var mesh = new WorkMesh();
        foreach (var t in Slices)
            foreach (var (x, y) in Section)
                mesh.Add(new(new(x * HalfWidth(t), Raised(t) + y, t * Length - Behind), Vector3.UnitY,
                    new(0.5f + x * HalfWidth(t) / Width, t)));
        var n = Section.Length;
        for (var row = 0; row < (Slices.Length - 1) * n; row += n)
            for (var k = 0; k < n; k++)
                mesh.Quad(row + k, row + n + k, row + n + (k + 1) % n, row + (k + 1) % n);
        var ankle = skeleton.At("Bip001 L Foot").Y * scale;
        return Still(mesh.ComputeNormals(), [], gloss: 0.5f, new(0, 0.004f - ankle, 0));
    }

    /// <summary>Narrow in the middle, round at both ends.</summary>
    static float HalfWidth(float t)
    {
        var end = t > 0.90f ? (t - 0.90f) / 0.10f : MathF.Max(0, 0.6f - t / 0.05f);
        return Width / 2 * MathF.Sqrt(MathF.Max(0.012f, 1 - end * end)) * (1 - 0.12f * MathF.Sin(t * MathF.PI));
    }

    static float Raised(float t) => 0.075f * MathF.Pow(MathF.Max(0, (t - 0.84f) / 0.16f), 2);

    /// <summary>A pole in the fist; it is upright when the forearm is level.</summary>
    /// <param name="side">1 = her left hand, -1 = her right.</param>
    public Mesh Pole(SkiSet set, float side)
    {
        const string grip = "#474B66", metal = "#C8D0E0";
        var (main, second, charm) = set.Poles;
        var mesh = new WorkMesh();
        var colors = new List<Color>();
        var fist = Skeleton.ArmDirection(side) * 0.054f + Skeleton.PalmDirection(side) * 0.017f + Vector3.UnitZ * 0.042f;
        var down = Vector3.Normalize(-Vector3.UnitZ + Skeleton.PalmDirection(side) * 0.03f);
        Turn(grip, (0, 0.004f), (0.002f, 0.0100f), (0.080f, 0.0090f), (0.084f, 0.0050f));
        Wind(0.084f, 0.505f, 0.0062f);
        Turn(metal, (0.505f, 0.0045f), (0.560f, 0.0012f));
        Flat(Charm.Flake, second, 0.500f, 0.030f, Vector3.UnitX, Vector3.Cross(down, Vector3.UnitX));
        Flat(charm, second, -0.020f, 0.024f, Vector3.UnitX, -down);
        return Still(mesh, colors, gloss: 0.4f, default);

        void Turn(string color, params ReadOnlySpan<(float, float)> outline)
        {
            mesh.Turn(fist, down, 8, outline);
            Color(color);
        }

        void Color(string color)
        {
            while (colors.Count < mesh.Vertices.Count)
                colors.Add(Fabrics.Hex(color));
        }

        // Two ribbons that climb round the pole; each field has its own corners, so that colours don't run into each other.
        void Wind(float from, float to, float radius)
        {
            const int sides = 6, rows = 18;
            for (var row = 0; row < rows; row++)
                for (var k = 0; k < sides; k++)
                {
                    var first = mesh.Vertices.Count;
                    foreach (var (i, j) in ((int, int)[])[(0, 0), (1, 0), (1, 1), (0, 1)])
                    {
                        var (sin, cos) = MathF.SinCos((k + i) * MathF.Tau / sides);
                        var outward = Vector3.UnitX * cos + Vector3.Cross(down, Vector3.UnitX) * sin;
                        mesh.Add(new(fist + down * (from + (to - from) * (row + j) / rows) + outward * radius, outward));
                    }
                    mesh.Quad(first, first + 1, first + 2, first + 3);
                    Color((row + k) % sides < sides / 2 ? main : second);
                }
        }

        void Flat(Charm shape, string color, float at, float radius, Vector3 right, Vector3 up)
        {
            shape.AddTo(mesh, fist + down * at, Vector3.Normalize(right) * radius, Vector3.Normalize(up) * radius);
            Color(color);
        }
    }

    /// <summary>The border to the game: mirrored, with the corners of the triangles the other way round.</summary>
    /// <param name="colors">Of the vertices; empty: a picture shows.</param>
    static Mesh Still(WorkMesh mesh, List<Color> colors, float gloss, Vector3 moved)
    {
        var mirror = new Vector3(-1, 1, 1);
        var isPainted = colors.Count == 0;
        StillVertex[] vertices = [.. mesh.Vertices.Select((v, i) => new StillVertex
        {
            Place = (v.Position + moved) * mirror,
            Normal = PackedNormal.Pack(v.Normal * mirror),
            Color = isPainted ? new(255, 255, 255, 255)
            : new((byte)(colors[i].R * 255), (byte)(colors[i].G * 255), (byte)(colors[i].B * 255), 255),
            Finish = new((byte)(gloss * 255), 0, 0, isPainted ? ShowsPicture : (byte)0),
            Uv = v.Uv,
        })];
        return new Mesh
        {
            Still = vertices,
            Indices = [.. mesh.Indices.Chunk(3).SelectMany(t => new[] { (uint)t[0], (uint)t[2], (uint)t[1] })],
            Parts = [new("gear", 0, mesh.Indices.Count)],
            Bounds = new(vertices.Select(v => v.Place).Aggregate(Vector3.Min),
            vertices.Select(v => v.Place).Aggregate(Vector3.Max)),
        };
    }
}
