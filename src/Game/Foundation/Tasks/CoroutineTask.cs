/*
 * Drives an enumerable action through the coroutine factory and reports how it ended. Start
 * launches Controller, which takes a step through Advance, checks the time limit and the cancel
 * request, and yields what the step yielded. Every way out of Controller goes through End, where
 * only the first ending counts. Handle bypasses all this and runs the action within the call.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Foundation.Tasks;

/// <summary>A task that runs the routine of an enumerable action, one step a frame.</summary>
public class CoroutineTask<TResult> : ITask<TResult>
{
    IEnumerableAction<TResult>? _serialAction;
    int _countIterations;
    string _name = "[Unknown]";
    float _startTime;
    float _doneTime;
    /// <summary>
    /// Holds a point on the game clock, not a duration; the initial value means no limit.
    /// </summary>
    float _timeout = float.MaxValue;
    TaskState _taskState;
    bool _cancelRequested;

    protected TResult? _result;
    protected ICoroutineFactory _coroutineFactory = null!;

    /// <summary>
    /// A subclass that uses this constructor must call Init before Start, which needs the factory
    /// and the action.
    /// </summary>
    protected CoroutineTask()
    {
    }

    public CoroutineTask(ICoroutineFactory coroutineFactory, IEnumerableAction<TResult> action) => Init(coroutineFactory, action);

    public event Action<TaskEnding>? Done;
    public event Action<TResult>? ResultSet;

    public TaskFactory.ExceptionHandling ExceptionHandling { get; set; }
    public TaskState State => _taskState;
    public float StartTime => _startTime;
    public float DoneTime => _doneTime;
    public float WorkTime => _doneTime - _startTime;
    public TResult? Result => _result;
    /// <summary>
    /// Follows the steps taken, measured against the action's own estimate; without an action it
    /// stays 0.
    /// </summary>
    public virtual float Progress => _serialAction?.EstimateProgress(_countIterations) ?? 0;

    public string Name
    {
        get => _name;
        set => _name = value;
    }

    public ITask Start(Action<TaskEnding> resultHandler, float timeout)
    {
        Done += resultHandler;
        return Start(timeout);
    }

    public ITask Start(float timeout)
    {
        _taskState = TaskState.Started;
        _startTime = Clock.Now;
        // Zero or a negative number sets no limit. Started at 10 with a timeout of 5, the task
        // runs out once the clock is past 15.
        if (timeout > 0)
            _timeout = _startTime + timeout;
        _coroutineFactory.StartCoroutine(Controller);
        return this;
    }

    /// <summary>
    /// Only a request: Controller looks at it after the next step, so the task takes that step
    /// first, and if the routine finishes with it, the ending is Done.
    /// </summary>
    public void Cancel() => _cancelRequested = true;

    public void Cancel(Action<TaskEnding> resultHandler)
    {
        Done += resultHandler;
        Cancel();
    }

    /// <summary>
    /// The ending is only returned: the state isn't changed and Done isn't raised.
    /// </summary>
    public TaskEnding Handle()
    {
        _startTime = Clock.RealNow;
        var ending = _serialAction == null ? TaskEnding.Done : Steps.RunAtOnce(_serialAction.Run(), _name);
        _doneTime = Clock.RealNow;
        return ending;
    }

    public override string ToString() => $"[Task: Routine={_serialAction}, State={_taskState}]";

    protected void Init(ICoroutineFactory coroutineFactory, IEnumerableAction<TResult> action)
    {
        _name = action.Name;
        _coroutineFactory = coroutineFactory;
        _serialAction = action;
    }

    /// <summary>
    /// Passes on _result as it stands, so a subclass has to set it first.
    /// </summary>
    protected void InvokeResultSet() => ResultSet?.Invoke(_result!);

    IEnumerator Controller()
    {
        IEnumerator? routine = null;
        _countIterations = 1;
        while (Advance(ref routine))
        {
            _countIterations++;
            if (Clock.Now > _timeout || _cancelRequested)
            {
                Steps.Stop(routine!);
                // When both apply, the timeout wins over the cancel request.
                End(Clock.Now > _timeout ? TaskEnding.Timeout : TaskEnding.Cancelled);
                yield break;
            }
            // Whoever starts a task twice has two routines run; the first to end ends it.
            Debugger.Assert(_taskState != TaskState.Done, "task should have stopped already!");
            yield return routine!.Current;
        }
        End(TaskEnding.Done);
    }

    // An error is an ending too: whoever waits for the task must hear of it.
    bool Advance(ref IEnumerator? routine)
    {
        try
        {
            // Created inside the try because Run already calls the action's factory, whose errors
            // must end the task like those of a step.
            routine ??= _serialAction!.Run();
            return routine.MoveNext();
        }
        catch (Exception error)
        {
            // The count is still 1 during the first step, so only errors from the second step on
            // carry a number.
            var text = _countIterations == 1
                ? $"exception raised by task [{_name}]: {error.Message})\nStack:\n{error.StackTrace}"
                : $"exception raised by task [{_name}] during iteration #{_countIterations}: {error.Message}, {error.StackTrace})";
            if (ExceptionHandling == TaskFactory.ExceptionHandling.ReportAsError)
                CoreLogger.LogError(LoggerModules.Tasks, text);
            else if (ExceptionHandling == TaskFactory.ExceptionHandling.Ignore)
                CoreLogger.LogNotice(LoggerModules.Tasks, text);
            // Comes before the rethrow, which would otherwise leave the waiting listeners without
            // an ending.
            End(TaskEnding.Exception);
            if (ExceptionHandling == TaskFactory.ExceptionHandling.Raise)
                throw;
            // Controller then leaves its loop and calls End with Done, which has no effect as the
            // task has already ended.
            return false;
        }
    }

    void End(TaskEnding ending)
    {
        if (_taskState == TaskState.Done)
            return;
        _taskState = TaskState.Done;
        _doneTime = Clock.Now;
        Done?.Invoke(ending);
    }
}

public class CoroutineTask(ICoroutineFactory coroutineFactory, IEnumerableAction action)
    : CoroutineTask<object?>(coroutineFactory, action);
