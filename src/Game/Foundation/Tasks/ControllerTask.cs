/*
 * Builds tasks around a routine that subclasses supply. Start hands the routine to a task made by
 * the factory and takes over that task's ending through InvokeDone; Handle runs it to its end
 * within the call.
 */
namespace SnowTown.Foundation.Tasks;

/// <summary>A task whose body is the stepwise routine of <see cref="Controller"/>.</summary>
public abstract class ControllerTask(ITaskFactory taskFactory) : BaseTask
{
    protected readonly ITaskFactory _taskFactory = taskFactory;
    protected float _timeout;

    public event Action? Starting;

    public override ITask Start(float timeout)
    {
        _timeout = timeout;
        _startTime = Clock.RealNow;
        // Time limit, start time and state are set before Starting is raised and the routine
        // begins, as both may read them.
        InvokeStarting();
        _taskFactory.FromEnumerableAction(Controller).Start(InvokeDone, timeout);
        return this;
    }

    public override TaskEnding Handle()
    {
        var ending = Steps.RunAtOnce(Controller(), _name);
        InvokeDone(ending);
        return ending;
    }

    protected void InvokeStarting()
    {
        _taskState = TaskState.Started;
        Starting?.Invoke();
    }

    protected abstract IEnumerator Controller();
}

/// <summary>Waits for one engine operation, such as a load.</summary>
public sealed class AsyncOperationTask : ControllerTask
{
    readonly Func<IWait> _operationFactory;
    IWait? _operation;

    public AsyncOperationTask(ITaskFactory taskFactory, Func<IWait> operationFactory, string name) : base(taskFactory)
    {
        _operationFactory = operationFactory;
        _name = name;
    }

    public AsyncOperationTask(ITaskFactory taskFactory, IWait operation, string name) : this(taskFactory, () => operation, name)
    {
    }

    /// <summary>An engine operation can't be called back.</summary>
    public override void Cancel()
    {
    }

    protected override IEnumerator Controller()
    {
        _startTime = Clock.RealNow;
        // Made at the first step rather than with the task, and then kept, so a second run waits
        // for the same operation.
        _operation ??= _operationFactory();
        do
        {
            // Zero ends the wait at the first step, a negative limit never does.
            if (_timeout >= 0 && Clock.RealNow - _startTime >= _timeout)
            {
                // Reported before the routine ends: the factory's task then ends as Done, which
                // comes too late to replace the timeout.
                InvokeDone(TaskEnding.Timeout);
                yield break;
            }
            yield return null;
        }
        while (!_operation.Done);
    }
}
