namespace Kiln;

public enum Clear
{
    Color,
    Depth,
    Nothing,
}

public class Camera : SceneComponent
{
    /// <summary>The first active one tagged "MainCamera".</summary>
    public static Camera? Main => throw new NotImplementedException();
    public static IReadOnlyList<Camera> All => throw new NotImplementedException();

    public float Depth { get; set; }
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 500;

    /// <summary>Vertical degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool Flat { get; set; }

    /// <summary>Half the height that a flat camera sees.</summary>
    public float FlatSize { get; set; } = 5;
    public Clear Clear { get; set; }
    public Color Background { get; set; }
    public uint Layers { get; set; } = uint.MaxValue;
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    public RenderTexture? Target { get; set; }

    /// <summary>Its own light, for portraits; else the scene's.</summary>
    public Lighting? Light { get; set; }

    /// <summary>Full-screen passes over its finished picture.</summary>
    public List<Material> Effects { get; } = [];

    /// <summary>Now, also when disabled; shows every change made in the same call.</summary>
    public void Render() => throw new NotImplementedException();
    public void CopyFrom(Camera other) => throw new NotImplementedException();

    /// <summary>Screen units; z is the distance.</summary>
    public Vector3 ToScreen(Vector3 world) => throw new NotImplementedException();
    public Vector3 ToWorld(Vector2 screen, float distance) => throw new NotImplementedException();
    public Ray RayAt(Vector2 screen) => throw new NotImplementedException();
}
