namespace Kiln;

public enum Quality
{
    Low,
    High,
}

/// <summary>The window in screen units: always 768 high, origin bottom left.</summary>
public static class Screen
{
    public static float Width => throw new NotImplementedException();
    public static float Height => 768;

    /// <summary>Screen units in an inch.</summary>
    public static float Dpi => throw new NotImplementedException();
    public static int PixelWidth => throw new NotImplementedException();
    public static int PixelHeight => throw new NotImplementedException();

    /// <summary>Most pictures a second; steps stay 60.</summary>
    public static int FrameRate { get; set; }

    /// <summary>Drawn so far; a scripted run counts one a step.</summary>
    public static int Pictures => throw new NotImplementedException();
    public static bool FullScreen { get; set; }
    public static Quality Quality { get; set; }
    public static event Action? Resized { add { } remove { } }
}
