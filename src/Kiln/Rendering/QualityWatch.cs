using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// Chooses the quality that this computer can draw in time. Only windows are watched: pictures of scripted runs are always the
/// same.
/// </summary>
sealed class QualityWatch
{
    const double LateAfter = 1 / 40.0, Patience = 3;

    static readonly string[] DrawnInSoftware = ["llvmpipe", "softpipe", "swiftshader", "gdi generic", "basic render"];

    readonly ResolutionWatch _resolution = new();
    long _last, _begun;
    double _late, _busy;

    public void PictureBegins() => _begun = Stopwatch.GetTimestamp();

    public void PictureEnds() => _busy = Stopwatch.GetElapsedTime(_begun).TotalSeconds;

    public void PictureShown()
    {
        var now = Stopwatch.GetTimestamp();
        var seconds = _last == 0 ? 0 : Stopwatch.GetElapsedTime(_last, now).TotalSeconds;
        _last = now;
        if (seconds > 1)   // a scene being loaded, not slow drawing
            return;
        if (Screen.Quality == Quality.Low)
        {
            _resolution.PictureShown(seconds, _busy);
            return;
        }
        _late = seconds > Math.Max(LateAfter, 1.5 / Math.Max(Screen.FrameRate, 1)) ? _late + seconds : 0;
        if (_late > Patience)
            Lower("pictures came too late for three seconds");
    }

    /// <summary>As soon as there is a window.</summary>
    public static void LookAtCard()
    {
        var card = Gpu.Gl.GetStringS(StringName.Renderer);
        if (DrawnInSoftware.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase)))
            Lower($"there is no graphics card ({card})");
    }

    static void Lower(string reason)
    {
        Screen.Quality = Quality.Low;
        Log.Info($"Drawing in low quality: {reason}");
    }
}
