/*
 * Runs tweens frame by frame. Start files a TweenRun in order of creation under a growing id; Step
 * advances the runs present when it begins and drops the ended ones after the walk. A Tween handle
 * holds only the id and looks its run up through Find, so its calls do nothing once the run has
 * ended. Each run works out its share of the current leg and hands it, eased, to its Change.
 */
namespace Kiln;

/// <summary>One tween on its way.</summary>
sealed class TweenRun(int id, SceneObject target, float seconds, Changes held, Change change)
{
    /// <summary>
    /// A tween started with no properties, such as Tween.Value, has none to lose; without this flag
    /// the test of Held would keep it from being applied.
    /// </summary>
    readonly bool _holdsNothing = held == Changes.None;
    double _start = Clock.Time;
    double? _pausedAt;
    bool _real;

    public int Id => id;
    public SceneObject Target => target;

    /// <summary>The properties that no younger tween has taken over.</summary>
    public Changes Held { get; set; } = held;
    public Ease Ease { get; set; } = Ease.OutQuad;
    public float Delay { get; set; }
    public int Legs { get; set; } = 1;
    public bool BackAndForth { get; set; }
    public Action? Then { get; set; }
    public bool HasBegun { get; private set; }
    public bool HasEnded { get; private set; }

    double Now => _real ? Clock.RealTime : Clock.Time;

    public void CountRealTime()
    {
        // Set before Now is read, so that the new start comes from the real clock. Time already
        // gone is dropped.
        _real = true;
        _start = Now;
    }

    public void Pause(bool paused)
    {
        // Resuming moves the start by the length of the pause: start 2, paused at 5, resumed at 9
        // gives start 6, so 3 seconds are gone as before. Pausing twice keeps the first moment.
        if (paused)
            _pausedAt ??= Now;
        else if (_pausedAt is { } since)
            (_start, _pausedAt) = (_start + Now - since, null);
    }

    public void End() => HasEnded = true;

    public void Step()
    {
        var gone = Now - _start - Delay;
        if (_pausedAt is not null || gone < -Clock.Early)
            return;
        if (!HasBegun)
        {
            // Must come before HasBegun is set: TakeOver strips begun runs on the same target and
            // would otherwise strip this one too.
            TweenSystem.TakeOver(this);
            change.Begin(target);
            HasBegun = true;
        }
        // With 2 seconds a leg and 3 gone, leg is 1 and share 0.5. A length of zero or less counts
        // as all legs done.
        var leg = seconds > 0 ? (long)((gone + Clock.Early) / seconds) : Legs;
        var done = leg >= Legs;
        var share = done ? 1 : (float)(gone / seconds - leg);
        // When done, leg may lie past the end, so the last leg decides: 2 legs there and back
        // finish at share 0.
        if (BackAndForth && (done ? Legs - 1 : leg) % 2 == 1)
            share = 1 - share;
        if (Held != Changes.None || _holdsNothing)
            change.Apply(target, Ease.At(share), Held);
        // Apply can run a caller's code that cancels this tween; Then must stay silent in that
        // case.
        if (!done || HasEnded)
            return;
        End();
        Then?.Invoke();
    }
}

static class TweenSystem
{
    sealed class Runs
    {
        public readonly List<TweenRun> InOrder = [];
        public readonly Dictionary<int, TweenRun> ById = [];
        public int Last;
    }

    static readonly PerRun<Runs> _runs = new(() => new());

    public static Tween Start(SceneObject target, float seconds, Changes held, Change change)
    {
        var runs = _runs.Value;
        var run = new TweenRun(++runs.Last, target, seconds, held, change);
        runs.InOrder.Add(run);
        runs.ById.Add(run.Id, run);
        return new(run.Id);
    }

    public static TweenRun? Find(int id) => _runs.Value.ById.GetValueOrDefault(id) is { HasEnded: false } run ? run : null;

    public static void Cancel(SceneObject target)
    {
        // Only marks the runs, so a cancel from within a step doesn't disturb the list being
        // walked.
        foreach (var run in _runs.Value.InOrder)
            if (run.Target == target)
                run.End();
    }

    public static void TakeOver(TweenRun younger)
    {
        foreach (var run in _runs.Value.InOrder)
            if (run.HasBegun && run.Target == younger.Target)
                run.Held &= ~younger.Held;
    }

    /// <summary>Tweens that begin while this runs take their first step in the next frame.</summary>
    public static void Step()
    {
        var runs = _runs.Value;
        // By index, as a step may start a tween and so lengthen the list, which would make a
        // foreach throw.
        for (int i = 0, count = runs.InOrder.Count; i < count; i++)
            Step(runs.InOrder[i]);
        foreach (var run in runs.InOrder)
            if (run.HasEnded)
                runs.ById.Remove(run.Id);
        runs.InOrder.RemoveAll(run => run.HasEnded);
    }

    static void Step(TweenRun run)
    {
        if (!run.Target.Exists())
            run.End();
        if (run.HasEnded)
            return;
        try
        {
            run.Step();
        }
        catch (Exception fault)
        {
            // Ended on a fault, so it isn't logged again each frame and the other tweens go on.
            run.End();
            Log.Exception(fault);
        }
    }
}
