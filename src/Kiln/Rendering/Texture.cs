namespace Kiln;

/// <summary>Plain RGBA, not premultiplied, rows from the bottom.</summary>
public class Texture(int width, int height) : EngineObject
{
    public int Width => width;
    public int Height => height;
    public Span<Rgba> Pixels() => throw new NotImplementedException();

    /// <summary>Sends the touched rectangle only.</summary>
    public void Upload(int x, int y, int width, int height) => throw new NotImplementedException();
    public Color Sample(Vector2 uv, bool smooth) => throw new NotImplementedException();
    public byte[] ToPng() => throw new NotImplementedException();
    public byte[] ToJpeg(int quality = 75) => throw new NotImplementedException();
    public static Texture? Read(byte[] pngOrJpeg) => throw new NotImplementedException();
}

public class RenderTexture(int width, int height, int samples = 1) : Texture(width, height)
{
    public int Samples => samples;

    /// <summary>Reads it back.</summary>
    public Texture Copy() => throw new NotImplementedException();
}
