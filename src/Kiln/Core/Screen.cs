/*
 * Keeps the window's pixel size, density and display settings for each run, and turns pixels into
 * screen units. The height is fixed in units, so a change of the window's shape shows only in
 * Width. Sizes come in through Resize, which tells the listeners of Resized; full screen goes the
 * other way, from the setter out to the game loop.
 */
namespace Kiln;

public enum Quality
{
    Low,
    High,
}

/// <summary>The window in screen units: always 768 high, origin bottom left.</summary>
public static class Screen
{
    sealed class State
    {
        public int PixelWidth = 1280, PixelHeight = 720, FrameRate = 60, Pictures;
        public float PixelDpi = 96;
        public bool FullScreen;
        public Quality Quality = Quality.High;
        public Action? Resized;
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>
    /// Height is a float, so nothing is cut off: 1280 by 720 pixels give 768 * 1280 / 720, about
    /// 1365.3 units.
    /// </summary>
    public static float Width => Height * PixelWidth / PixelHeight;
    public static float Height => 768;

    /// <summary>Screen units in an inch.</summary>
    public static float Dpi => _state.Value.PixelDpi * Height / PixelHeight;
    public static int PixelWidth => _state.Value.PixelWidth;
    public static int PixelHeight => _state.Value.PixelHeight;

    /// <summary>Most pictures a second; steps stay 60.</summary>
    public static int FrameRate { get => _state.Value.FrameRate; set => _state.Value.FrameRate = value; }

    /// <summary>Drawn so far; a scripted run counts one a step.</summary>
    public static int Pictures { get => _state.Value.Pictures; internal set => _state.Value.Pictures = value; }

    /// <summary>Remembered for the next start.</summary>
    public static bool FullScreen
    {
        get => _state.Value.FullScreen;
        set
        {
            if (_state.Value.FullScreen == value)
                return;
            _state.Value.FullScreen = value;
            GameLoop.ShowFullScreen(value);
        }
    }

    public static Quality Quality { get => _state.Value.Quality; set => _state.Value.Quality = value; }
    public static event Action? Resized { add => _state.Value.Resized += value; remove => _state.Value.Resized -= value; }

    internal static void Resize(int pixelWidth, int pixelHeight, float pixelsPerInch)
    {
        var state = _state.Value;
        // Taken over before the size check, so a new density counts even when the pixel size stays
        // the same; Resized isn't raised then.
        state.PixelDpi = pixelsPerInch;
        // A size below 1 leaves the last one in force, which keeps PixelHeight from becoming a
        // zero divisor in Width and Dpi.
        if ((pixelWidth, pixelHeight) == (state.PixelWidth, state.PixelHeight) || pixelWidth < 1 || pixelHeight < 1)
            return;
        (state.PixelWidth, state.PixelHeight) = (pixelWidth, pixelHeight);
        state.Resized?.Invoke();
    }
}
