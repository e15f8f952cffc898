using System.Collections;

namespace Kiln;

/// <summary>Routines, loads, requests: anything a routine can wait for.</summary>
public interface IWait
{
    bool Done { get; }
}

/// <summary>A method that runs over many frames: each <c>yield return</c> waits for the next one, or for what it returns.</summary>
public class Routine : IWait
{
    enum State
    {
        Running,
        Done,
        Stopped,
    }

    readonly Stack<IEnumerator> _steps = new();
    State _state;
    bool _inStep;
    object? _wait;
    double _until;
    int _since;

    internal Routine(SceneComponent owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    /// <summary>A routine that can't run.</summary>
    internal Routine(SceneComponent owner)
    {
        Owner = owner;
        _state = State.Stopped;
    }

    internal SceneComponent Owner { get; }

    /// <summary>Came to its end. One that was stopped, or ended with its object, never does.</summary>
    public bool Done => _state == State.Done;
    public bool Running => _state == State.Running;

    /// <summary>Runs no further line except <c>finally</c> blocks. A stopped routine never becomes done.</summary>
    public void Stop()
    {
        if (_state != State.Running)
            return;
        _state = State.Stopped;
        if (!_inStep)   // a running step can't be cut off; it is the last one
            Leave();
    }

    internal bool WaitsForEndOfFrame => _wait == Wait.EndOfFrame;
    internal bool WaitsForOther => _wait is IWait;

    /// <summary>Whether the next step is due. A condition that throws ends the routine.</summary>
    internal bool IsDue()
    {
        if (_wait is IWait other)
            return other.Done;
        if (Clock.Frame == _since && !WaitsForEndOfFrame)
            return false;
        return _wait switch
        {
            SecondsWait { Real: true } => Clock.RealTime >= _until - Clock.Early,
            SecondsWait => Clock.Time >= _until - Clock.Early,
            UntilWait until => until.Condition(),
            _ => true,
        };
    }

    /// <summary>Runs on until something must be waited for.</summary>
    internal void Advance()
    {
        _inStep = true;
        try
        {
            while (_state == State.Running && MoveNext())
            {
            }
        }
        catch (Exception error)
        {
            Fail(error);
        }
        _inStep = false;
        if (_state != State.Running)
            Leave();
    }

    internal void Fail(Exception error)
    {
        Log.Fault($"Routine {_steps.Peek()} of {Owner}", error);
        _state = State.Done;
        if (!_inStep)
            Leave();
    }

    /// <summary>False when there is something to wait for, or nothing is left.</summary>
    bool MoveNext()
    {
        var steps = _steps.Peek();
        if (!steps.MoveNext())
        {
            _steps.Pop();
            if (_steps.Count == 0)
                _state = State.Done;
            return _steps.Count > 0;
        }
        if (steps.Current is IEnumerator nested)
        {
            _steps.Push(nested);
            return true;
        }
        return !BeginWait(steps.Current);
    }

    bool BeginWait(object? wait)
    {
        if (wait is IWait { Done: true })
            return false;
        _wait = wait;
        _since = Clock.Frame;
        if (wait is SecondsWait seconds)
            _until = (seconds.Real ? Clock.RealTime : Clock.Time) + seconds.Seconds;
        return true;
    }

    /// <summary>Runs the <c>finally</c> blocks, innermost first.</summary>
    void Leave()
    {
        Owner.Object.Routines?.Remove(this);
        while (_steps.TryPop(out var steps))
            if (steps is IDisposable open)
                App.Guard(open.Dispose, $"Last lines of routine {steps}");
    }
}

sealed record SecondsWait(float Seconds, bool Real);
sealed record UntilWait(Func<bool> Condition);

public static class Wait
{
    /// <summary>After this frame was drawn.</summary>
    public static object EndOfFrame { get; } = new();
    public static object Seconds(float gameSeconds) => new SecondsWait(gameSeconds, Real: false);

    /// <summary>Unscaled; goes on while the game's time stands still.</summary>
    public static object RealSeconds(float seconds) => new SecondsWait(seconds, Real: true);

    /// <summary>Asked once a frame, from the next one on.</summary>
    public static object Until(Func<bool> condition) => new UntilWait(condition);
}
