namespace SnowTown.Backstage.Online;

/// <summary>Where a developer's own server listens.</summary>
public sealed class ServerAddress
{
    public string? ip;
    public int port;

    public override string ToString() => $"{ip}:{port}";
}

/// <summary>Bytes within a JSON text.</summary>
public sealed class Base64Data
{
    public string? data;
}

/// <summary>A colour that can be written as JSON.</summary>
public sealed class SimpleColor
{
    public float r, g, b, a;

    public Color ToKilnColor() => new(r, g, b, a);
    public static SimpleColor GetSimpleColor(Color color) => new() { r = color.R, g = color.G, b = color.B, a = color.A };
}
