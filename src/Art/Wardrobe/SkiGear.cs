using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// Skis and poles. They are things of their own, not clothes: each half hangs on a foot or a hand, at its very place and
/// without a turn. Measures are metres of the finished girl.
/// </summary>
sealed class SkiGear(Skeleton skeleton, float scale)
{
    /// <summary>Colours of one pair: the board, the line along it, tip and tail.</summary>
    public readonly record struct Design(string Board, string Line, string Ends);

    /// <summary>In the order of the ski shop: the plain pair that everybody has, then the collections.</summary>
    public static readonly Design[] Designs =
    [
        new("#FFC94D", "#FFFFFF", "#F2588A"),
        new("#FF8CC0", "#FFE27A", "#B46CF4"),   // butterfly
        new("#5A9CF0", "#FFFFFF", "#A8E4FF"),   // ice queen
        new("#FFFFFF", "#FF8FC0", "#FFD04A"),   // unicorn
        new("#2E2A8C", "#4DF0C0", "#F078D8"),   // northern lights
        new("#FFD0E0", "#FFFFFF", "#FF86AE"),   // kitten
        new("#FF9F2E", "#2E1C2A", "#FFD45C"),   // tiger
        new("#D8142C", "#FFF0DC", "#B0703C"),   // reindeer
        new("#5A58D8", "#FFFFFF", "#9ADCFF"),   // snowflakes
        new("#FFD83E", "#F2486E", "#4A9CF0"),   // rainbow
        new("#35C8B8", "#C8F8E0", "#FF8FC0"),   // mermaid
    ];

    /// <summary>Counted from 1, four places to a group. The plain pair has the first group to itself, as nothing in it earns coins.</summary>
    public static int PlaceOf(int design) => design == 0 ? 1 : design + 4;

    public static string IdOf(string kind, int design)
    {
        var place = PlaceOf(design) - 1;
        return $"{kind}_{place / 4 + 1:D3}_{place % 4 + 1:D3}";
    }

    public Mesh Ski(Design design)
    {
        const float length = 1.28f, width = 0.074f, behind = 0.52f;
        const int segments = 32;
        var mesh = new WorkMesh();
        var colors = new List<Color>();
        for (var i = 0; i < segments; i++)
            AddSlice(i / (float)segments, (i + 1) / (float)segments);
        var ankle = skeleton.At("Bip001 L Foot").Y * scale;
        return Still(mesh.ComputeNormals(weld: true), colors, gloss: 0.5f, new(0, 0.004f - ankle, 0));

        void AddSlice(float from, float to)
        {
            var isEnd = from < 0.10f || from > 0.80f;
            var isBand = from is > 0.14f and < 0.17f or > 0.74f and < 0.77f;
            var row = mesh.Vertices.Count;
            foreach (var t in (ReadOnlySpan<float>)[from, to])
                foreach (var (x, y, isLine) in Section)
                {
                    float pointed = t > 0.90f ? MathF.Sqrt(MathF.Max(0.012f, 1 - MathF.Pow((t - 0.90f) / 0.10f, 2))) : 1,
                        half = width / 2 * pointed * (1 - 0.12f * MathF.Sin(t * MathF.PI)), // narrow in the middle, as skis are
                        raised = 0.075f * MathF.Pow(MathF.Max(0, (t - 0.84f) / 0.16f), 2);
                    mesh.Add(new(new(x * half, raised + y, t * length - behind), Vector3.UnitY));
                    colors.Add(Fabrics.Hex(isLine || isBand ? design.Line : isEnd ? design.Ends : design.Board));
                }
            var n = Section.Length;
            for (var k = 0; k < n; k++)
                mesh.Quad(row + k, row + n + k, row + n + (k + 1) % n, row + (k + 1) % n);
        }
    }

    /// <summary>Outline across a board, from its left lower edge over the top; places stand twice where the colour changes.</summary>
    static readonly (float X, float Y, bool IsLine)[] Section =
    [
        (-1, -0.010f, false), (-1, -0.003f, false), (-0.86f, 0, false), (-0.26f, 0.001f, false),
        (-0.26f, 0.001f, true), (0.26f, 0.001f, true),
        (0.26f, 0.001f, false), (0.86f, 0, false), (1, -0.003f, false), (1, -0.010f, false),
    ];

    /// <summary>A pole in the fist; it is upright when the forearm is level.</summary>
    /// <param name="side">1 = her left hand, -1 = her right.</param>
    public Mesh Pole(Design design, float side)
    {
        var mesh = new WorkMesh();
        var colors = new List<Color>();
        var grip = Skeleton.ArmDirection(side) * 0.054f + Skeleton.PalmDirection(side) * 0.017f + Vector3.UnitZ * 0.042f;
        var down = -Vector3.UnitZ + Skeleton.PalmDirection(side) * 0.03f;
        Add("#474B66", (0, 0.003f), (0.002f, 0.0088f), (0.080f, 0.0080f), (0.084f, 0.0040f));
        Add(design.Board, (0.084f, 0.0042f), (0.300f, 0.0040f));
        Add(design.Line, (0.300f, 0.0040f), (0.340f, 0.0040f));
        Add(design.Board, (0.340f, 0.0040f), (0.500f, 0.0034f));
        Add(design.Ends, (0.500f, 0.0034f), (0.502f, 0.0220f), (0.507f, 0.0220f), (0.509f, 0.0034f));
        Add("#C8D0E0", (0.509f, 0.0034f), (0.560f, 0.0012f));
        return Still(mesh, colors, gloss: 0.4f, default);

        void Add(string color, params ReadOnlySpan<(float, float)> outline)
        {
            mesh.Turn(grip, down, 8, outline);
            while (colors.Count < mesh.Vertices.Count)
                colors.Add(Fabrics.Hex(color));
        }
    }

    /// <summary>The border to the game: mirrored, with the corners of the triangles the other way round.</summary>
    static Mesh Still(WorkMesh mesh, List<Color> colors, float gloss, Vector3 moved)
    {
        var mirror = new Vector3(-1, 1, 1);
        StillVertex[] vertices = [.. mesh.Vertices.Select((v, i) => new StillVertex
        {
            Place = (v.Position + moved) * mirror,
            Normal = PackedNormal.Pack(v.Normal * mirror),
            Color = new((byte)(colors[i].R * 255), (byte)(colors[i].G * 255), (byte)(colors[i].B * 255), 255),
            Finish = new((byte)(gloss * 255), 0, 0, 0),
        })];
        return new Mesh
        {
            Still = vertices,
            Indices = [.. mesh.Indices.Chunk(3).SelectMany(t => new[] { (uint)t[0], (uint)t[2], (uint)t[1] })],
            Parts = [new("gear", 0, mesh.Indices.Count)],
            Bounds = new(vertices.Select(v => v.Place).Aggregate(Vector3.Min), vertices.Select(v => v.Place).Aggregate(Vector3.Max)),
        };
    }
}
