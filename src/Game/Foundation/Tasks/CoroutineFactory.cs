using SnowTown.Foundation.Logging;

namespace SnowTown.Foundation.Tasks;

public interface ICoroutineFactory
{
    Routine StartCoroutine(Func<IEnumerator> enumeratorFactory);
    Routine StartCoroutine(IEnumerableAction enumerableAction);

    /// <summary>Ends when both running routines have ended.</summary>
    Routine Concat(Routine routine1, Routine routine2);

    /// <summary>Starts the task and ends with it.</summary>
    Routine StartWait(ITask task);
    Routine StartWait(ITask task, float timeout);

    /// <summary>Ends with a task that others have started.</summary>
    Routine Wait(ITask task);

    /// <summary>Ends after some real seconds at the latest.</summary>
    Routine Wait(ITask task, float timeout);
}

/// <summary>Starts routines on its own scene object and waits for tasks.</summary>
public class CoroutineFactory : MonoDispatcher, ICoroutineFactory
{
    static readonly PerRun<CoroutineFactory?> s_instance = new(() => null);

    public static CoroutineFactory Instance =>
        s_instance.Value.OrNone()
        ?? new SceneObject(nameof(CoroutineFactory)) { Persistent = true }.Add<CoroutineFactory>();

    public Routine StartCoroutine(Func<IEnumerator> enumeratorFactory)
    {
        Debugger.Assert(enumeratorFactory != null, "serialAction parameter cannot be null!");
        return Run(enumeratorFactory!());
    }

    public Routine StartCoroutine(IEnumerableAction enumerableAction) => StartCoroutine(enumerableAction.Run);
    public Routine Concat(Routine routine1, Routine routine2) => Run(WaitForBoth(routine1, routine2));
    public Routine Wait(ITask task) => Run(EnumerableAction.WaitForPredicate(() => task.State.IsDone(), -1));

    public Routine Wait(ITask task, float timeout)
    {
        var end = Clock.RealNow + timeout;
        return Run(EnumerableAction.WaitForPredicate(() => task.State.IsDone() || Clock.RealNow >= end, -1));
    }

    public Routine StartWait(ITask task) => StartWait(task, -1);

    public Routine StartWait(ITask task, float timeout)
    {
        var ended = false;
        var waiting = Run(EnumerableAction.WaitForPredicate(() => ended, -1));
        task.Start(_ => ended = true, timeout);
        return waiting;
    }

    protected override void OnWake() => RegisterAsShared();

    /// <summary>For subclasses with a wake hook of their own.</summary>
    protected void RegisterAsShared()
    {
        if (!s_instance.Value.Exists())
            s_instance.Value = this;
    }

    static IEnumerator WaitForBoth(Routine first, Routine second)
    {
        yield return first;
        yield return second;
    }
}
