/*
 * Keeps tasks in a queue and works them off in one endless routine, which OnStart begins or, with
 * autoStart off, a call to ManualStart. The Enqueue overloads, the polling Parallelize and
 * FromPredicate wrap their work in a QueueTask and add it. The routine takes out one task, starts
 * it and looks at its state each frame until it is done. HandleAll works on the same queue but
 * runs the tasks within the call.
 */
using System.Collections.Concurrent;
using SnowTown.Foundation.Logging;

namespace SnowTown.Foundation.Tasks;

public interface ITaskQueue : ITaskFactory
{
    /// <summary>While false, waiting tasks stay where they are.</summary>
    bool Active { get; set; }

    /// <summary>Runs every waiting task at once, without waiting for frames.</summary>
    void HandleAll();
    ITask Enqueue(Action action, string name);
    ITask Enqueue(Func<IEnumerator> enumerableAction, string name);
    ITask Enqueue(IEnumerableAction enumerableAction);

    /// <summary>Holds up the queue until the poller answers true.</summary>
    ITask Parallelize(Func<bool> poller, float timeout, string name);
    int Count { get; }
    event Action? QueueEmpty;
}

/// <summary>Runs tasks one at a time, first in, first out. Tasks that end at once follow each other in one frame.</summary>
public class TaskQueue : TaskFactory, ITaskQueue
{
    /// <summary>
    /// The factory passed in must also be an ICoroutineFactory, or the cast throws.
    /// </summary>
    public sealed class QueueTask(ITaskFactory taskFactory, IEnumerableAction action)
        : CoroutineTask((ICoroutineFactory)taskFactory, action)
    {
        public float RequestedTimeout { get; init; } = -1;
    }

    readonly ConcurrentQueue<QueueTask> _tasks = [];   // any thread may add work
    /// <summary>
    /// Set from the moment a task leaves the queue until the routine has seen it done, so that
    /// Count still includes it: two waiting and one running make 3.
    /// </summary>
    QueueTask? _current;
    bool _running;

    public bool autoStart = true;

    public event Action? QueueEmpty;
    public bool Active { get; set; } = true;
    public int Count => _tasks.Count + (_current == null ? 0 : 1);

    public ITask Enqueue(Action action, string name) => Enqueue(() => EnumerableAction.WrapAction(action), name);

    public ITask Enqueue(Func<IEnumerator> enumerableAction, string name) =>
        Enqueue(EnumerableAction.Create(enumerableAction, 1, name));

    public ITask Enqueue(IEnumerableAction enumerableAction) => Add(new QueueTask(this, enumerableAction));

    public ITask Parallelize(Func<bool> poller, float timeout, string name) =>
        Add(new QueueTask(this, Waiting(poller, name)) { RequestedTimeout = timeout });

    /// <summary>
    /// Unlike the base version this queues the task, so it starts when its turn comes.
    /// </summary>
    public override ITask FromPredicate(Func<bool> poller, string name) => Enqueue(Waiting(poller, name));

    public virtual void ManualStart()
    {
        if (_running)
        {
            CoreLogger.LogNotice(Object.Name, "TaskQueue.ManualStart called when queue already handling!");
            return;
        }
        // Stays true from here on, which keeps a second routine from taking tasks out beside the
        // first.
        _running = true;
        Run(Running());
    }

    public void HandleAll()
    {
        // Takes only what still waits; a task the routine has already started is left to it.
        while (_tasks.TryDequeue(out var task))
            task.Handle();
        QueueEmpty?.Invoke();
    }

    protected override void OnStart()
    {
        if (autoStart)
            ManualStart();
    }

    IEnumerator Running()
    {
        while (true)
        {
            // Looked at only between tasks: switching Active off lets the running task go on to
            // its end.
            if (!Active)
            {
                yield return null;
            }
            else if (!_tasks.TryDequeue(out _current))
            {
                // Raised again in each frame that finds the queue empty, so handlers must bear
                // repeated calls.
                QueueEmpty?.Invoke();
                yield return null;
            }
            else
            {
                StartCurrent(_current);
                // A task that ended inside Start skips this wait, and the next one follows in the
                // same frame.
                while (!_current.State.IsDone())
                    yield return null;
                _current = null;
            }
        }
    }

    void StartCurrent(QueueTask task)
    {
        CoreLogger.LogInfo(Object.Name, $"starting task...{task.Name}");
        task.Start(
            ending => CoreLogger.LogInfo(Object.Name, $"done with task {task.Name}, result: {ending}, time: {task.DoneTime}"),
            task.RequestedTimeout);
    }

    QueueTask Add(QueueTask task)
    {
        _tasks.Enqueue(task);
        return task;
    }

    static IEnumerableAction Waiting(Func<bool> poller, string name) =>
        EnumerableAction.Create(() => EnumerableAction.WaitForPredicate(poller, -1), 1, name);
}
