/*
 * Steps the routines that wait across frames. Begin runs a routine's first step inside the call,
 * and Advance puts it at the end of a per-run list if it still has to wait. RunFrame and
 * RunEndOfFrame each go through that list and take only the routines with their kind of wait. One
 * that is due leaves null in its slot and joins the end again if it goes on waiting; the pass
 * sweeps out the empty slots last.
 */
using System.Collections;

namespace Kiln;

/// <summary>All waiting routines, in the order in which they began to wait.</summary>
static class Routines
{
    static readonly PerRun<List<Routine?>> _waiting = new(() => []);

    public static Routine Begin(SceneComponent owner, IEnumerator steps)
    {
        if (!owner.Object.Active || owner.IsDestroyed)
        {
            Log.Error($"{owner} can't run {steps}: the object is {(owner.IsDestroyed ? "destroyed" : "not active")}");
            return new Routine(owner);
        }
        // On the object's list before its first step, so that a Stop for the object made inside
        // that step finds it.
        var routine = new Routine(owner, steps);
        (owner.Object.Routines ??= []).Add(routine);
        Advance(routine);
        return routine;
    }

    static void Advance(Routine routine)
    {
        routine.Advance();
        if (routine.Running)
            _waiting.Value.Add(routine);
    }

    /// <summary>Those of one component, or all of the object.</summary>
    public static void Stop(SceneObject o, SceneComponent? owner = null)
    {
        if (o.Routines is not { Count: > 0 } routines)
            return;
        // A copy, because a stopped routine may take itself off the object's list at once.
        foreach (var routine in routines.ToArray())
            if (owner == null || routine.Owner == owner)
                routine.Stop();
    }

    public static void RunFrame() => Run(endOfFrame: false);
    public static void RunEndOfFrame() => Run(endOfFrame: true);

    static void Run(bool endOfFrame)
    {
        var waiting = _waiting.Value;
        // Fixed beforehand: what joins the list during this loop isn't looked at by it.
        var count = waiting.Count;
        var someEnded = false;
        for (var i = 0; i < count; i++)
            if (waiting[i] is { Running: true } routine && routine.WaitsForEndOfFrame == endOfFrame)
                someEnded |= Look(waiting, i);
        // Repeats because a follower may stand before the one it waits for. With A waiting for B
        // at slot 0 and B for C at slot 1, the end of C lets B end in the first round and A go on
        // in the second.
        while (someEnded)
            someEnded = RunFollowers(waiting);
        waiting.RemoveAll(static routine => routine is not { Running: true });
    }

    /// <summary>Who waited for a routine that ended in this pass goes on in this pass.</summary>
    static bool RunFollowers(List<Routine?> waiting)
    {
        var someEnded = false;
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i] is { Running: true, WaitsForOther: true })
                someEnded |= Look(waiting, i);
        return someEnded;
    }

    /// <summary>True when the routine ended.</summary>
    static bool Look(List<Routine?> waiting, int index)
    {
        var routine = waiting[index]!;
        if (routine.Owner.IsDestroyed || !IsDue(routine))
            return routine.Done;
        // Emptied, not removed, so that the indexes of the running loop hold; emptied first,
        // because Advance may add the routine again.
        waiting[index] = null;
        Advance(routine);
        return routine.Done;
    }

    static bool IsDue(Routine routine)
    {
        try
        {
            return routine.IsDue();
        }
        catch (Exception error)
        {
            routine.Fail(error);
            return false;
        }
    }
}
