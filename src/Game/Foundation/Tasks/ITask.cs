namespace SnowTown.Foundation.Tasks;

public enum TaskState
{
    Ready = 0,
    Started = 1,
    Paused = 2,
    Done = 3,
}

/// <summary>How a task ended. Every task reports exactly one ending.</summary>
public enum TaskEnding
{
    Cancelled = 0,
    Timeout = 1,
    Done = 2,
    Exception = 3,
}

public static class TaskStateExtensions
{
    public static bool IsRunning(this TaskState state) => state is TaskState.Started or TaskState.Paused;
    public static bool IsDone(this TaskState state) => state == TaskState.Done;
}

public static class TaskEndingExtensions
{
    public static bool IsOk(this TaskEnding ending) => ending == TaskEnding.Done;
}

public interface IProgress
{
    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}

/// <summary>A piece of work that runs over one or more frames.</summary>
public interface ITask : IProgress
{
    TaskState State { get; }

    /// <summary>Without a time limit when <paramref name="timeout"/> is 0 or less.</summary>
    ITask Start(Action<TaskEnding> resultHandler, float timeout);
    ITask Start(float timeout);
    event Action<TaskEnding>? Done;

    /// <summary>Asks the task to stop; it ends at its next step.</summary>
    void Cancel();
    void Cancel(Action<TaskEnding> resultHandler);

    /// <summary>Runs the task to its end at once, without waiting for frames.</summary>
    TaskEnding Handle();
    float StartTime { get; }
    string Name { get; set; }
}

public interface ITask<TResult> : ITask
{
    TResult? Result { get; }
    event Action<TResult>? ResultSet;
}
