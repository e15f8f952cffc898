namespace Kiln;

/// <summary>The time of the present frame. It stands still while the frame's code runs.</summary>
public static class Clock
{
    /// <summary>Asked a microsecond early, so that what takes d seconds and who waits d seconds end in the same frame.</summary>
    internal const double Early = 1e-6;
    internal const double StepSeconds = 1.0 / 60;

    struct State
    {
        public double Time, RealTime;
        public float Delta, Scale, RunningScale;
        public int Frame;
        public DateTime Start;
    }

    static readonly PerRun<State> _state = new(() => new State { Scale = 1, RunningScale = 1 });

    /// <summary>Game seconds, scaled.</summary>
    public static float Now => (float)Time;
    public static float Delta => _state.Value.Delta;

    /// <summary>Unscaled seconds; they run on while the game is paused.</summary>
    public static float RealNow => (float)RealTime;
    public static float RealDelta => (float)StepSeconds;
    public static int Frame => _state.Value.Frame;

    /// <summary>A new value counts from the next frame on.</summary>
    public static float Scale
    {
        get => _state.Value.Scale;
        set => _state.Value.Scale = MathF.Max(value, 0);
    }

    /// <summary>The computer's local time; scripted runs count on from a given start.</summary>
    public static DateTime Date => _state.Value.Start.AddSeconds(RealTime);

    /// <summary>The exact seconds behind <see cref="Now"/>: a float that adds up is 17 seconds off after two hours.</summary>
    internal static double Time => _state.Value.Time;
    internal static double RealTime => _state.Value.RealTime;
    internal static bool IsStopped => _state.Value.RunningScale == 0;

    internal static void Begin(DateTime start) => _state.Value.Start = start;

    internal static void Step()
    {
        ref var state = ref _state.Value;
        state.RunningScale = state.Scale;
        state.Delta = (float)(StepSeconds * state.Scale);
        state.Time += StepSeconds * state.Scale;
        state.RealTime += StepSeconds;
        state.Frame++;
    }

    /// <summary>The window was minimised: only the real time went on.</summary>
    internal static void Skip(double seconds) => _state.Value.RealTime += seconds;

    /// <summary>
    /// After the computer slept, its clock was set, or a slow machine fell behind. Less than a second stays, or the date would
    /// tremble.
    /// </summary>
    internal static void Correct(DateTime now)
    {
        if (Math.Abs((now - Date).TotalSeconds) > 1)
            _state.Value.Start = now.AddSeconds(-RealTime);
    }
}
