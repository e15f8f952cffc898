namespace Kiln;

public enum Clear
{
    Color,
    Depth,
    Nothing,
}

public class Camera : SceneComponent
{
    RestPicture? _rest;

    /// <summary>The first active one tagged "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Live.Cameras)
                if (camera.Object.Tag == "MainCamera")
                    return camera;
            return null;
        }
    }

    /// <summary>All active ones.</summary>
    public static IReadOnlyList<Camera> All => Live.Cameras;

    public float Depth { get; set; }
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 500;

    /// <summary>Vertical degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool Flat { get; set; }

    /// <summary>Half the height that a flat camera sees.</summary>
    public float FlatSize { get; set; } = 5;
    public Clear Clear { get; set; }

    /// <summary>Shown where nothing is drawn. Without alpha a texture's ground stays see-through.</summary>
    public Color Background { get; set; } = new(0.75f, 0.82f, 0.95f);
    public uint Layers { get; set; } = uint.MaxValue;
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    public RenderTexture? Target { get; set; }

    /// <summary>Its own light, for portraits; else the scene's.</summary>
    public Lighting? Light { get; set; }

    /// <summary>Full-screen passes over its finished picture.</summary>
    public List<Material> Effects { get; } = [];

    /// <summary>Now, also when disabled; shows every change made in the same call.</summary>
    public void Render() => Graphics.Render(this);

    public void CopyFrom(Camera other)
    {
        (Depth, Near, Far, FieldOfView, Flat, FlatSize) =
            (other.Depth, other.Near, other.Far, other.FieldOfView, other.Flat, other.FlatSize);
        (Clear, Background, Layers, Viewport, Target, Light) =
            (other.Clear, other.Background, other.Layers, other.Viewport, other.Target, other.Light);
        Effects.Clear();
        Effects.AddRange(other.Effects);
        (Transform.Position, Transform.Rotation) = (other.Transform.Position, other.Transform.Rotation);
    }

    /// <summary>Screen units; z is the distance.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var (place, size) = Area;
        var depth = Vector3.Transform(world, ViewMatrix).Z;
        var seen = Vector4.Transform(world, ViewMatrix * Lens(size.X / size.Y));
        var at = seen.W == 0 ? Vector2.Zero : new Vector2(seen.X, seen.Y) / seen.W;
        return new(place + (at + Vector2.One) / 2 * size, depth);
    }

    public Vector3 ToWorld(Vector2 screen, float distance)
    {
        var (place, size) = Area;
        var at = (screen - place) / size * 2 - Vector2.One;
        var high = Flat ? FlatSize : distance * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
        var seen = new Vector3(at.X * high * size.X / size.Y, at.Y * high, distance);
        return Vector3.Transform(seen, Transform.Rotation) + Transform.Position;
    }

    public Ray RayAt(Vector2 screen)
    {
        var start = ToWorld(screen, Near);
        return new(start, Flat ? Transform.Forward : Vector3.Normalize(start - Transform.Position));
    }

    /// <summary>Its part of the screen, or of its target, in screen units.</summary>
    (Vector2 Place, Vector2 Size) Area
    {
        get
        {
            var whole = new Vector2(Target == null ? Screen.Width : Screen.Height * Target.Width / Target.Height, Screen.Height);
            return (Viewport.Min * whole, Viewport.Size * whole);
        }
    }

    /// <summary>For smooth pictures between steps.</summary>
    internal SeenPlace Seen;

    /// <summary>Each has its own: a portrait is drawn in turn with the scene, and neither must push out the other's.</summary>
    internal RestPicture Rest => _rest ??= new(softens: true);

    /// <summary>World to camera; what lies before it has a positive z. Its size doesn't count.</summary>
    Matrix4x4 ViewMatrix => ViewFrom(Transform.Position, Transform.Rotation);

    internal static Matrix4x4 ViewFrom(Vector3 place, Quaternion rotation)
    {
        var back = Quaternion.Conjugate(rotation);
        var matrix = Matrix4x4.CreateFromQuaternion(back);
        matrix.Translation = Vector3.Transform(-place, back);
        return matrix;
    }

    /// <summary>Camera to clip space as OpenGL wants it: depth from -1 to 1.</summary>
    internal Matrix4x4 Lens(float aspect)
    {
        if (Flat)
            return new(1 / (FlatSize * aspect), 0, 0, 0, 0, 1 / FlatSize, 0, 0, 0, 0, 2 / (Far - Near), 0, 0, 0,
                -(Far + Near) / (Far - Near), 1);
        var tall = 1 / MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
        return new(tall / aspect, 0, 0, 0, 0, tall, 0, 0, 0, 0, (Far + Near) / (Far - Near), 1, 0, 0,
            -2 * Far * Near / (Far - Near), 0);
    }

    protected override void OnEnabled() => Live.Cameras.Add(this);
    protected override void OnDisabled() => Live.Cameras.Remove(this);
}
