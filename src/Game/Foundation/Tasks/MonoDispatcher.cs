/*
 * Puts actions off by a number of frames. Post only queues an action; the endless routine begun on
 * wake moves queued actions to a second list, counts their delays down once a pass and runs those
 * that are due. Send doesn't use the queue but runs its action within the call.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Foundation.Tasks;

public interface IDispatcher
{
    /// <summary>Runs the action some frames later; 1 means at the next pass.</summary>
    void Post(Action action, int minFrameDelay);
    void Send(Action action);
}

/// <summary>Runs actions a number of frames later.</summary>
public class MonoDispatcher : SceneComponent, IDispatcher
{
    sealed class Entry(Action action, int delay)
    {
        public readonly Action Action = action;
        public int Delay = delay;
    }

    readonly Queue<Entry> _news = [];
    readonly List<Entry> _post = [];

    /// <summary>How many new actions one pass may take up; negative means all.</summary>
    public int actionsPerIteration = -1;

    /// <summary>
    /// A delay below 1 is raised to 1, since the countdown looks for exactly 0 and would step past
    /// it.
    /// </summary>
    public virtual void Post(Action action, int minFrameDelay) => _news.Enqueue(new Entry(action, Math.Max(1, minFrameDelay)));
    public virtual void Send(Action action) => action();

    protected override void OnWake() => StartDispatching();

    protected override void OnDestroyed() =>
        CoreLogger.LogDebug(LoggerModules.Tasks, $"dispatcher {Object.Name} going down");

    /// <summary>For subclasses with a wake hook of their own.</summary>
    protected void StartDispatching()
    {
        CoreLogger.LogDebug(LoggerModules.Tasks, $"dispatcher {Object.Name} starting up!");
        // Call this once: a second routine would count down the same entries, and they would come
        // due early.
        Run(Dispatching());
    }

    IEnumerator Dispatching()
    {
        while (true)
        {
            // What running actions post lands in _news, so the loop over _post below isn't
            // disturbed.
            for (var moved = 0; _news.Count > 0 && (actionsPerIteration < 0 || moved < actionsPerIteration); moved++)
                _post.Add(_news.Dequeue());
            foreach (var entry in _post)
            {
                if (--entry.Delay == 0)
                    RunGuarded(entry.Action);
            }
            _post.RemoveAll(entry => entry.Delay == 0);
            yield return null;
        }
    }

    static void RunGuarded(Action action)
    {
        // An error that got out would end the routine and all later dispatching with it.
        try
        {
            action();
        }
        catch (Exception error)
        {
            CoreLogger.LogError(
                LoggerModules.Tasks, $"Error in Dispatcher Action: {error.Message}\n Stack Trace:{error.StackTrace}");
        }
    }
}
