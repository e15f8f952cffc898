namespace Kiln;

/// <summary>What the two levels of quality mean.</summary>
static class GraphicsQuality
{
    public const float MostInLow = 0.75f, LeastInLow = 0.6f;

    static readonly PerRun<float> _low = new(() => MostInLow);

    static bool IsHigh => Screen.Quality == Quality.High;

    /// <summary>Shaders leave out sparkle and most shadow samples.</summary>
    public static bool IsSimple => !IsHigh;
    public static int Samples => IsHigh ? 4 : 1;
    public static int ShadowSide => IsHigh ? 2048 : 1024;

    /// <summary>With one sample a pixel, thin outlines would break into dots.</summary>
    public static float Outline => IsHigh ? 1 : 1.5f;

    /// <summary>Share of the picture's width and height that 3D is drawn with; text stays sharp.</summary>
    public static float Resolution => IsHigh ? 1 : _low.Value;

    /// <summary>In low quality, as much as this computer can draw in time.</summary>
    public static float LowResolution { get => _low.Value; set => _low.Value = Math.Clamp(value, LeastInLow, MostInLow); }
}
