using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

/// <summary>A vertex as it is modelled. Sky light is how much of the sky it sees.</summary>
record struct SolidVertex(Vector3 Place, Vector3 Normal, SKColor Color, Finish Finish, Vector2 Uv)
{
    public float SkyLight = 1;
}

/// <summary>
/// Builds meshes from a few soft shapes: rounded box, lathe, tube, ball, extruded outline and free surface. Set colour and finish
/// by <see cref="With"/>, the place by <see cref="At(float, float, float, float, float)"/>, then add shapes. +x is right, +y up,
/// +z towards who looks.
/// </summary>
sealed partial class SolidMesh
{
    public readonly List<SolidVertex> Vertices = [];
    public readonly List<int> Indices = [];
    Matrix4x4 _place = Matrix4x4.Identity;

    public SKColor Color { get; set; } = SKColors.White;
    public Finish Finish { get; set; }

    /// <summary>Colour by place, in the coordinates of the shape being added.</summary>
    public Func<Vector3, SKColor>? Paint { get; set; }

    /// <summary>Parts that must not take the tint of a copy, such as faces.</summary>
    public bool KeepsColor { get; set; }
    public int Triangles => Indices.Count / 3;
    public Matrix4x4 Place => _place;

    public static SolidMesh Of(Action<SolidMesh> shape)
    {
        var mesh = new SolidMesh();
        shape(mesh);
        return mesh;
    }

    sealed class Restore(SolidMesh mesh, Matrix4x4 before) : IDisposable
    {
        public void Dispose() => mesh._place = before;
    }

    /// <summary>Everything added inside the using block stands at this place, relative to the place around it.</summary>
    public IDisposable At(float x, float y, float z, float turn = 0, float scale = 1) =>
        At(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(Radians(turn)) * Matrix4x4.CreateTranslation(x, y, z));

    public IDisposable At(Matrix4x4 local)
    {
        var restore = new Restore(this, _place);
        _place = local * _place;
        return restore;
    }

    /// <summary>Tilt about the x axis, then roll about the z axis, in degrees.</summary>
    public IDisposable Tilted(float x, float y, float z, float tilt, float roll = 0, float turn = 0) =>
        At(Matrix4x4.CreateRotationX(Radians(tilt)) * Matrix4x4.CreateRotationZ(Radians(roll)) *
           Matrix4x4.CreateRotationY(Radians(turn)) * Matrix4x4.CreateTranslation(x, y, z));

    public SolidMesh With(SKColor color, Finish finish = default)
    {
        (Color, Finish, Paint) = (color, finish, null);
        return this;
    }

    /// <summary>Takes over a finished mesh at the present place.</summary>
    public void Append(SolidMesh other, float scale = 1)
    {
        using var place = At(0, 0, 0, 0, scale);
        var first = Vertices.Count;
        foreach (var v in other.Vertices)
            Vertices.Add(v with
            {
                Place = Vector3.Transform(v.Place, _place),
                Normal = Vector3.Normalize(Vector3.TransformNormal(v.Normal, _place)),
            });
        Indices.AddRange(other.Indices.Select(i => i + first));
    }

    /// <summary>Changes the texture places of everything added since there were <paramref name="first"/> vertices.</summary>
    public void MapUv(int first, Func<SolidVertex, Vector2> uv)
    {
        for (var i = first; i < Vertices.Count; i++)
            Vertices[i] = Vertices[i] with { Uv = uv(Vertices[i]) };
    }

    int Add(Vector3 place, Vector3 normal, Vector2 uv = default)
    {
        if (float.IsNaN(place.X + place.Y + place.Z))
            throw new ArithmeticException("A shape has a point that is no number: a root or power of something below zero?");
        // Plain vertices with u = 1 keep their colour, whatever tint a copy has.
        Vertices.Add(new SolidVertex(Vector3.Transform(place, _place), Vector3.Normalize(Vector3.TransformNormal(normal, _place)),
            Paint?.Invoke(place) ?? Color, Finish, KeepsColor ? Vector2.UnitX : uv));
        return Vertices.Count - 1;
    }

    void Triangle(int a, int b, int c)
    {
        if (a == b || b == c || a == c)
            return;
        var isMirrored = _place.GetDeterminant() < 0;
        Indices.Add(a);
        Indices.Add(isMirrored ? c : b);
        Indices.Add(isMirrored ? b : c);
    }

    static float Radians(float degrees) => degrees * MathF.PI / 180;
}
