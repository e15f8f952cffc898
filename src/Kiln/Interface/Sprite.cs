namespace Kiln;

/// <summary>On a static method that draws on an SKCanvas: registers it as a sprite under a resource path, with its size in canvas units.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SpriteAttribute(string path, float width, float height) : Attribute
{
    public string Path => path;
    public float Width => width;
    public float Height => height;

    /// <summary>How far the unstretched border reaches in, for nine-part sprites.</summary>
    public float Border { get; set; }
}

/// <summary>A picture for widgets: drawn once by code at the size this screen needs, or taken from a texture.</summary>
public class Sprite : EngineObject
{
    public Vector2 Size => throw new NotImplementedException();
    public float Border => throw new NotImplementedException();

    /// <summary>A sprite made by code at any time.</summary>
    public static Sprite Draw(float width, float height, Action<SkiaSharp.SKCanvas> draw, float border = 0) => throw new NotImplementedException();
    public static Sprite From(Texture texture) => throw new NotImplementedException();
}
