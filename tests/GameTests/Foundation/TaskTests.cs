/*
 * Checks the task queue, the tasks its factory makes, and the dispatcher. The engine is scripted,
 * so time passes only when Steps calls Engine.Step. Handlers, routines and posted actions all
 * write into _endings, and the tests compare that list to learn what ended, how, and in which
 * order. Break and Around supply routines that fail or that run another one inside.
 */
using System.Collections;
using SnowTown.Foundation.Tasks;
using SnowTown.Start;

namespace GameTests.Foundation;

public sealed class TaskTests : IDisposable
{
    readonly TaskQueue _queue;
    readonly List<string> _endings = [];

    public TaskTests()
    {
        Engine.Start(Opening.Settings with { IsScripted = true });
        _queue = new SceneObject("Queue").Add<TaskQueue>();
    }

    public void Dispose() => Engine.Stop();

    /// <summary>
    /// The handler is attached after Enqueue, so this relies on a task not finishing within that
    /// call, not even one with nothing to do.
    /// </summary>
    void Add(string name, Func<IEnumerator> steps, TaskFactory.ExceptionHandling errors = TaskFactory.ExceptionHandling.Ignore)
    {
        var task = (CoroutineTask<object?>)_queue.Enqueue(steps, name);
        task.ExceptionHandling = errors;
        task.Done += ending => _endings.Add($"{name} {ending}");
    }

    /// <summary>
    /// As an iterator it runs nothing when called. Break(0) throws when it is first advanced,
    /// Break(2) after two frames.
    /// </summary>
    static IEnumerator Break(int afterFrames)
    {
        for (var i = 0; i < afterFrames; i++)
            yield return null;
        throw new InvalidOperationException("broken");
    }

    /// <summary>Runs another routine within itself.</summary>
    IEnumerator Around(IEnumerator inside)
    {
        try
        {
            yield return inside;
        }
        finally
        {
            // The routine is suspended at its yield when the inner one fails or is cancelled, so
            // "left" appears only if its runner disposes of it or resumes it.
            _endings.Add("left");
        }
    }

    static void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            Engine.Step();
    }

    [Fact]
    public void EveryTaskReportsItsEndAndTheQueueGoesOn()
    {
        Add("at once", EnumerableAction.NullAction);
        Add("breaks first", () => Break(0));
        Add("breaks later", () => Break(2));
        Add("breaks inside", () => Around(Break(2)));
        Add("raises", () => Break(2), TaskFactory.ExceptionHandling.Raise);
        // The condition is never met, so only the timeout ends this task. The sixty steps below
        // have to cover that half second as well.
        _queue.Parallelize(() => false, 0.5f, "too long").Done += ending => _endings.Add($"too long {ending}");
        Add("last", EnumerableAction.NullAction);

        Steps(60);

        // "left" comes before "breaks inside Exception": a routine is cleaned up before its task
        // reports. No failure keeps the next task from running.
        Assert.Equal(
            ["at once Done", "breaks first Exception", "breaks later Exception", "left", "breaks inside Exception",
                "raises Exception", "too long Timeout", "last Done"],
            _endings);
        Assert.Equal(0, _queue.Count);
    }

    [Fact]
    public void WorkThatNeedsFramesIsRefusedAtOnceInsteadOfFreezing()
    {
        // Handle works the task off within this call, where no frame can pass, so waiting for the
        // condition would never end.
        var task = _queue.FromEnumerableAction(() => EnumerableAction.WaitForPredicate(() => false, -1));
        Assert.Equal(TaskEnding.Timeout, task.Handle());
    }

    [Fact]
    public void TasksSideBySideEndTogether()
    {
        var frames = new[] { 1, 5, 3 };
        var ended = -1;
        // The queue serves only as a factory here. It is switched off, and the tasks are started
        // by hand.
        _queue.Active = false;
        var together = ((TaskFactory)_queue).Parallelize([.. frames.Select(count => _queue.GetWaiter(0, count))]);
        var start = Clock.Frame;
        together.Start(_ => ended = Clock.Frame - start, -1);
        Steps(10);
        // The longest waiter decides, with 5 frames and not the sum of 9; one more is allowed. An
        // end that never came would leave -1.
        Assert.InRange(ended, 5, 6);
    }

    [Fact]
    public void ARowOfTasksCanBeStoppedInTheMiddle()
    {
        _queue.Active = false;
        var (first, second, third) = (_queue.GetWaiter(0, 2), Endless(), _queue.GetWaiter(0, 0));
        var row = _queue.Serialize([first, second, third]);
        row.Start(ending => _endings.Add($"row {ending}"), -1);
        Steps(6);
        // Two frames finish the first, the second waits for ever, and so the third isn't reached.
        Assert.Equal([TaskState.Done, TaskState.Started, TaskState.Ready], new[] { first.State, second.State, third.State });

        second.Done += ending => _endings.Add($"second {ending}");
        row.Cancel();
        Steps(3);
        // Cancelling reaches the running task too, but the row reports first. The third was never
        // started and stays Ready.
        Assert.Equal(["row Cancelled", "left", "second Cancelled"], _endings);
        Assert.Equal(TaskState.Ready, third.State);

        ITask Endless() =>
            ((TaskFactory)_queue).FromEnumerableAction(() => Around(EnumerableAction.WaitForPredicate(() => false, -1)));
    }

    [Fact]
    public void ActionsRunAfterTheirFramesAndNotAllAtOnce()
    {
        var dispatcher = new SceneObject("Dispatcher").Add<MonoDispatcher>(made => made.actionsPerIteration = 2);
        foreach (var (number, delay) in new[] { (1, 3), (2, 1), (3, 1), (4, 1), (5, 1) })
            dispatcher.Post(() => _endings.Add($"{number}"), delay);
        dispatcher.Post(() => throw new InvalidOperationException("broken"), 1);
        var seen = new List<string>();
        for (var frame = 0; frame < 4; frame++)
        {
            Steps(1);
            seen.Add(string.Concat(_endings));
        }
        // At most two actions run per frame: 2, then 3 and 4, then 1 and 5. Number 1 was posted
        // first but waits for its third frame. The broken action writes nothing and stops none of
        // the others.
        Assert.Equal(["2", "234", "23415", "23415"], seen);
    }
}
