/*
 * Makes tasks from pollers, engine operations, routines and groups of other tasks. Parallel groups
 * and plain routines are wrapped in an EnumerableAction and reach the generic
 * FromEnumerableAction, which makes a CoroutineTask; waits, rows and engine operations have task
 * classes of their own. Each gets this factory to run its coroutines on.
 */
namespace SnowTown.Foundation.Tasks;

/// <summary>Makes tasks of every kind. None of them is started.</summary>
public interface ITaskFactory
{
    /// <summary>Ends when the poller answers true.</summary>
    ITask FromPredicate(Func<bool> poller, string name);
    ITask FromAsyncOperation(Func<IWait> operationFactory);
    ITask FromAsyncOperation(IWait operation);
    ITask NullTask { get; }
    ITask GetWaiter(float time, int frames);
    ITask Serialize(IEnumerable<ITask> tasks);

    /// <summary>Starts all tasks together and ends once every one has ended.</summary>
    ITask Parallelize(ICollection<ITask> tasks);
    ITask FromEnumerableAction(Func<IEnumerator> routine);
    ITask<T> FromEnumerableAction<T>(IEnumerableAction<T> action);
}

public class TaskFactory : CoroutineFactory, ITaskFactory
{
    /// <summary>What a task does when a step of its routine throws. In every case it ends.</summary>
    public enum ExceptionHandling
    {
        ReportAsError = 0,
        Ignore = 1,
        Raise = 2,
    }

    public ExceptionHandling exceptionHandling;

    /// <summary>
    /// Each read makes a new task. It goes through the virtual FromPredicate, so in a TaskQueue the
    /// read also puts that task in the queue.
    /// </summary>
    public ITask NullTask => FromPredicate(() => true, nameof(NullTask));

    public virtual ITask FromPredicate(Func<bool> poller, string name) =>
        FromEnumerableAction(
            EnumerableAction.Create(() => EnumerableAction.WaitForPredicate(poller, -1), int.MaxValue, name));

    public ITask FromAsyncOperation(Func<IWait> operationFactory) => new AsyncOperationTask(this, operationFactory, "");
    public ITask FromAsyncOperation(IWait operation) => new AsyncOperationTask(this, operation, "");
    public ITask GetWaiter(float time, int frames) => new WaitTask(this, time, frames);
    public ITask Serialize(IEnumerable<ITask> tasks) => new SerializedTask(this, tasks);

    public ITask Parallelize(ICollection<ITask> tasks) =>
        FromEnumerableAction(
            EnumerableAction.Create(() => RunAll(tasks), tasks.Count, $"parallelization of {tasks.Count} tasks"));

    public ITask FromEnumerableAction(Func<IEnumerator> routine) => FromEnumerableAction(EnumerableAction.Create(routine));

    /// <summary>
    /// The handling is read here, so a later change of the field reaches only tasks made after it.
    /// </summary>
    public ITask<T> FromEnumerableAction<T>(IEnumerableAction<T> action) =>
        new CoroutineTask<T>(this, action) { ExceptionHandling = exceptionHandling };

    static IEnumerator RunAll(ICollection<ITask> tasks)
    {
        // Counted before the first start, because a task may end inside Start. Three tasks bring
        // it from 3 to 0 however each of them ends; an empty collection finishes without waiting
        // for a frame.
        var left = tasks.Count;
        foreach (var task in tasks)
            task.Start(_ => left--, -1);
        while (left > 0)
            yield return null;
    }
}
