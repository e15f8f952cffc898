/*
 * Keeps the state, ending and listeners that tasks share, and leaves the running to subclasses. A
 * subclass reports through InvokeDone, which stores the ending for those who ask later.
 */
namespace SnowTown.Foundation.Tasks;

public abstract class BaseTask : ITask
{
    protected TaskState _taskState;
    TaskEnding _ending;
    protected float _startTime;
    protected string _name = "";
    protected float _progress;

    public event Action<TaskEnding>? Done;

    public TaskState State => _taskState;
    public float StartTime => _startTime;
    public virtual float Progress => _progress;

    public string Name
    {
        get => _name;
        set => _name = value;
    }

    /// <summary>Who starts a task that has ended hears at once how.</summary>
    public ITask Start(Action<TaskEnding> resultHandler, float timeout)
    {
        if (_taskState == TaskState.Done)
        {
            resultHandler(_ending);
            return this;
        }
        // Subscribes before starting, so that an ending reported during the start isn't missed.
        Done += resultHandler;
        return Start(timeout);
    }

    public void Cancel(Action<TaskEnding> resultHandler)
    {
        Done += resultHandler;
        Cancel();
    }

    public abstract ITask Start(float timeout);
    public abstract void Cancel();
    public abstract TaskEnding Handle();

    /// <summary>Reports the ending, once: whoever comes second is too late.</summary>
    protected virtual void InvokeDone(TaskEnding ending)
    {
        if (_taskState == TaskState.Done)
            return;
        (_taskState, _ending) = (TaskState.Done, ending);
        // The state and ending are stored by now, so a handler that calls Start with a result
        // handler is answered at once instead of subscribing.
        Done?.Invoke(ending);
    }
}
