/*
 * Two tasks built directly on BaseTask: a plain wait and a row of other tasks. Both hand an
 * iterator to the coroutine factory when started, or have Steps drive the same iterator to its end
 * in Handle. The iterators report the ending themselves through InvokeDone.
 */
namespace SnowTown.Foundation.Tasks;

/// <summary>Waits some game seconds and then a number of frames.</summary>
public sealed class WaitTask(ICoroutineFactory coroutineFactory, float time, int frames) : BaseTask
{
    /// <summary>
    /// Covers the seconds only, not the frames: 1 second into a wait of 4 gives 0.25. Without
    /// seconds it is 1, which also avoids dividing by zero.
    /// </summary>
    public override float Progress => time <= 0 ? 1 : Math.Min(1, (Clock.RealNow - _startTime) / time);

    public override ITask Start(float timeout)
    {
        Begin();
        coroutineFactory.StartCoroutine(Waiting);
        return this;
    }

    public override void Cancel()
    {
    }

    public override TaskEnding Handle()
    {
        Begin();
        // Steps passes over whatever is yielded, so 2 seconds and 3 frames take just five steps.
        return Steps.RunAtOnce(Waiting(), _name);
    }

    void Begin()
    {
        _taskState = TaskState.Started;
        _startTime = Clock.RealNow;
    }

    IEnumerator Waiting()
    {
        if (time > 0)
            yield return Wait.Seconds(time);
        for (var i = 0; i < frames; i++)
            yield return null;
        InvokeDone(TaskEnding.Done);
    }
}

/// <summary>Runs tasks one after another. How an inner task ends doesn't stop the row.</summary>
public sealed class SerializedTask : BaseTask
{
    readonly ICoroutineFactory _coroutineFactory;
    readonly IEnumerable<ITask> _tasks;
    /// <summary>
    /// The largest float means no limit, as the clock doesn't get past it.
    /// </summary>
    float _deadLine = float.MaxValue;
    bool _cancel;

    public SerializedTask(ICoroutineFactory coroutineFactory, IEnumerable<ITask> tasks)
    {
        _coroutineFactory = coroutineFactory;
        _tasks = tasks;
        _name = "serialized task";
    }

    public override ITask Start(float timeout)
    {
        _startTime = Clock.RealNow;
        // One limit for the whole row: started at 10 with a timeout of 5, it runs out once the
        // clock is past 15.
        if (timeout > 0)
            _deadLine = _startTime + timeout;
        _coroutineFactory.StartCoroutine(Controller);
        return this;
    }

    public override void Cancel() => _cancel = true;
    public override TaskEnding Handle()
    {
        var ending = Steps.RunAtOnce(Controller(), _name);
        InvokeDone(ending);
        return ending;
    }

    IEnumerator Controller()
    {
        _taskState = TaskState.Started;
        foreach (var task in _tasks)
        {
            // A new variable for each task, so a late call from an earlier one can't end the wait
            // for this one.
            var finished = false;
            task.Start(_ => finished = true, -1);
            while (!finished)
            {
                // The flag set by Cancel takes effect here, while an inner task is unfinished. If
                // time is up as well, Cancelled wins.
                if (_cancel || Clock.RealNow > _deadLine)
                {
                    task.Cancel();
                    InvokeDone(_cancel ? TaskEnding.Cancelled : TaskEnding.Timeout);
                    yield break;
                }
                yield return null;
            }
            yield return null;
        }
        InvokeDone(TaskEnding.Done);
    }
}
