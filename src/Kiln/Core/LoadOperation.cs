using System.Threading;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>Something on its way; its value is there from one frame to the next.</summary>
public class LoadOperation<T> : IWait where T : class
{
    /// <summary>Known already.</summary>
    internal LoadOperation(T? value) => Finish(value);

    /// <summary>Reads on a worker thread, if there is something to read, and finishes on the main thread.</summary>
    internal LoadOperation(Func<T?>? read, Func<T?, T?> finish)
    {
        if (read == null)
            App.Post(() => Finish(finish(null)));
        else
            Outside.Run(read, value => Finish(finish(value)), error => Log.Error($"Loading failed: {error.Message}"));
    }

    internal LoadOperation(Func<T?>? read, Func<T?> finish) : this(read, _ => finish())
    {
    }

    public bool Done { get; private set; }
    public float Progress => Done ? 1 : 0;

    /// <summary>Null while it loads, and when there is no such thing.</summary>
    public T? Value { get; private set; }

    void Finish(T? value)
    {
        Value = value;
        Done = true;
    }
}

/// <summary>Long work that a routine waits for: <c>var picture = Background.Run(Paint); yield return picture;</c></summary>
public static class Background
{
    public static LoadOperation<T> Run<T>(Func<T?> work) where T : class => new(work, made => made);
}

/// <summary>Work on other threads whose results come back at the start of a frame.</summary>
static class Outside
{
    sealed class State
    {
        public int Pending;
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>Scripted steps wait for it, so that a run is the same on every machine.</summary>
    public static bool IsPending => Volatile.Read(ref _state.Value.Pending) > 0;

    public static void Run<T>(Func<T?> work, Action<T?> finish, Action<Exception> fail) where T : class
    {
        var state = _state.Value;
        var post = App.Poster();
        Interlocked.Increment(ref state.Pending);
        Task.Run(() =>
        {
            T? result = null;
            try
            {
                result = work();
            }
            catch (Exception error)
            {
                post(() => fail(error));
            }
            post(() => finish(result));
            Interlocked.Decrement(ref state.Pending);
        });
    }
}
