using System.Threading;

namespace Kiln;

/// <summary>A changeable static of the engine or the game: every run of the program starts it afresh.</summary>
public sealed class PerRun<T>(Func<T> first)
{
    readonly Lock _starting = new();
    T _value = default!;
    int _run = -1;

    public ref T Value
    {
        get
        {
            if (Volatile.Read(ref _run) != GameRun.Number)
                Start();
            return ref _value;
        }
    }

    /// <summary>Several threads may ask first. The number comes last: with it the value counts as made.</summary>
    void Start()
    {
        lock (_starting)
        {
            if (_run == GameRun.Number)
                return;
            _value = first();
            Volatile.Write(ref _run, GameRun.Number);
        }
    }
}

/// <summary>Which run of the program this process is in; tests start the game many times, one run after the other.</summary>
public static class GameRun
{
    public static int Number { get; private set; }

    public static void Begin() => Number++;
}
