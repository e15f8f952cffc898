namespace Kiln;

/// <summary>A vertex of still things, 32 bytes.</summary>
[System.Runtime.InteropServices.StructLayout(System.Runtime.InteropServices.LayoutKind.Sequential, Pack = 1)]
public struct StillVertex
{
    public Vector3 Place;

    /// <summary>10-10-10-2, signed.</summary>
    public uint Normal;

    /// <summary>Colour; its alpha is the baked sky light.</summary>
    public Rgba Color;

    /// <summary>Shine, glow, sparkle, and 255 where the picture shows.</summary>
    public Rgba Finish;
    public Vector2 Uv;
}

/// <summary>A vertex of figures, 48 bytes.</summary>
[System.Runtime.InteropServices.StructLayout(System.Runtime.InteropServices.LayoutKind.Sequential, Pack = 1)]
public struct FigureVertex
{
    public Vector3 Place;
    public uint Normal;

    /// <summary>Which way hair and threads run, 10-10-10-2.</summary>
    public uint Strand;

    /// <summary>Cloth coordinates in metres, or the texture place.</summary>
    public Vector2 Uv;
    public Half Uv2X, Uv2Y;
    public byte Bone0, Bone1, Bone2, Bone3;
    public byte Weight0, Weight1, Weight2, Weight3;

    /// <summary>Baked light, bend, distance to the edge (25.5 mm = 1), part number.</summary>
    public byte Light, Bend, Edge, Part;
    public uint Spare1, Spare2;
}

/// <summary>A run of triangles with its own material.</summary>
public readonly record struct MeshPart(string Name, int FirstIndex, int IndexCount);

/// <summary>One bone that a mesh asks for, with the matrix that takes a rest-pose point into the bone's space.</summary>
public readonly record struct SkinBone(string Name, Matrix4x4 ToBone);

/// <summary>
/// A blend shape: what is added to place and normal at weight 100, for the vertices that move at all. One that is called
/// "Blink + eyes 3" comes by itself when both of these are on, and mends what they spoil together.
/// </summary>
public sealed record BlendShape(string Name, int[] Vertices, Vector3[] Places, Vector3[] Normals);

/// <summary>Triangles with either still or figure vertices.</summary>
public class Mesh : EngineObject
{
    public StillVertex[] Still { get; set; } = [];
    public FigureVertex[] Figure { get; set; } = [];
    public uint[] Indices { get; set; } = [];
    public MeshPart[] Parts { get; set; } = [];
    public SkinBone[] Skin { get; set; } = [];
    public BlendShape[] Shapes { get; set; } = [];

    /// <summary>By the part numbers of the figure vertices.</summary>
    public FigureLook[] Looks { get; set; } = [];
    public Box Bounds { get; set; }

    (int, int)?[]? _pairs;

    /// <summary>The two that a shape comes with.</summary>
    internal (int First, int Second)? PairOf(int shape) => (_pairs ??= Array.ConvertAll(Shapes, FindPair))[shape];

    (int, int)? FindPair(BlendShape shape) =>
        shape.Name.Split(" + ") is [var first, var second] ? (ShapeNumber(first), ShapeNumber(second)) : null;

    int ShapeNumber(string shape) => Array.FindIndex(Shapes, other => other.Name == shape);

    public bool IsFigure => Figure.Length > 0;

    static readonly PerRun<int> _made = new(() => 0);

    /// <summary>Tells meshes apart when drawing is sorted.</summary>
    internal int Number { get; } = System.Threading.Interlocked.Increment(ref _made.Value);

    /// <summary>Moves on with every change.</summary>
    internal int Version { get; private set; }

    StillBuffers? _buffers;

    /// <summary>Still vertices on the graphics card.</summary>
    internal bool HasBuffers => _buffers != null;
    internal StillBuffers Buffers => _buffers ??= new StillBuffers(this);

    /// <summary>Call it after changing any of the arrays.</summary>
    public void Changed()
    {
        Version++;
        _buffers?.Free();
        _buffers = null;
        _measured = false;
    }

    bool _measured;

    /// <summary><see cref="Bounds"/>, found from the vertices when nobody set them.</summary>
    internal Box Extent
    {
        get
        {
            if (!_measured && Bounds.Size == Vector3.Zero)
                Bounds = Measure();
            _measured = true;
            return Bounds;
        }
    }

    Box Measure()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in Still.AsSpan())
            (min, max) = (Vector3.Min(min, vertex.Place), Vector3.Max(max, vertex.Place));
        foreach (ref readonly var vertex in Figure.AsSpan())
            (min, max) = (Vector3.Min(min, vertex.Place), Vector3.Max(max, vertex.Place));
        return min.X <= max.X ? new(min, max) : default;
    }

    public override void DestroyNow()
    {
        base.DestroyNow();
        Changed();
    }
}

/// <summary>Packs directions as the vertices hold them.</summary>
public static class PackedNormal
{
    public static uint Pack(Vector3 n) => Part(n.X) | Part(n.Y) << 10 | Part(n.Z) << 20;

    public static Vector3 Unpack(uint packed) => new(Part(packed), Part(packed >> 10), Part(packed >> 20));

    static uint Part(float value) => (uint)(int)MathF.Round(Math.Clamp(value, -1, 1) * 511) & 1023;
    static float Part(uint bits) => ((int)(bits << 22) >> 22) / 511f;
}
