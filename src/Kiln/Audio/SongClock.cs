using System.Diagnostics;

namespace Kiln;

/// <summary>
/// Where a piece of music is for the ear: what moves to the music follows this clock, not the game's. The device answers in leaps
/// and keeps its own pace, so between two answers the clock runs on by itself. It stands still with the music.
/// </summary>
public sealed class SongClock
{
    const double Farthest = 0.08;   // seconds; beyond it the clock leaps
    const double Pull = 0.06;       // of what is missing, each time

    long _asked;

    /// <summary>Seconds since the piece began, all its rounds counted; below 0 before its first sound is heard.</summary>
    public double Now { get; private set; } = double.NegativeInfinity;

    /// <summary>Seconds since the last time; 0 when the music began anew.</summary>
    public float Passed { get; private set; }

    /// <summary>Once a frame.</summary>
    public void Follow(AudioSource? song)
    {
        var before = _asked;
        _asked = Stopwatch.GetTimestamp();
        if (song is not { IsPlaying: true })
            (Passed, _asked) = (0, 0);
        else if (AudioSystem.Mixer is not { IsHeard: true })
            Set(song.Heard);
        else
            Follow(song.Heard, before == 0 ? 0 : Stopwatch.GetElapsedTime(before, _asked).TotalSeconds);
    }

    /// <param name="heard">What the device says.</param>
    /// <param name="seconds">Of real time since the last answer.</param>
    internal void Follow(double heard, double seconds)
    {
        var expected = Now + seconds;
        var missing = heard - expected;
        Set(Math.Abs(missing) > Farthest ? heard : expected + missing * Pull);
    }

    void Set(double now)
    {
        Passed = double.IsFinite(Now) ? (float)Math.Max(now - Now, 0) : 0;
        Now = now;
    }
}
