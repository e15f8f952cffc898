namespace Kiln;

/// <summary>
/// How many steps are due when a picture was shown. Measured times tremble by half a millisecond, which would now skip a
/// step and now double one; so they are rounded to whole refreshes of the screen, and on a usual screen one refresh is one step.
/// </summary>
sealed class FrameTimer
{
    /// <summary>Beyond these, below three pictures a second, the game slows down instead of running after itself.</summary>
    const int MostSteps = 20;

    double _measured, _waiting;

    /// <summary>Refreshes in a second.</summary>
    public double Refreshes { get; set; } = 60;

    /// <summary>A usual screen: one refresh is one step.</summary>
    public bool IsOneStep => Refreshes is >= 58 and <= 62;

    /// <summary>The share of a step that has passed since the last one.</summary>
    public float Rest => (float)(_waiting / Clock.StepSeconds);

    public int Take(double seconds)
    {
        _measured += seconds;
        var whole = Math.Round(_measured * Refreshes);
        _measured -= whole / Refreshes;
        _waiting += whole * (IsOneStep ? Clock.StepSeconds : 1 / Refreshes);
        var steps = (int)((_waiting + Clock.Early) / Clock.StepSeconds);
        _waiting = Math.Max(_waiting - steps * Clock.StepSeconds, 0);
        return Math.Min(steps, MostSteps);
    }
}
