namespace Kiln;

/// <summary>A changeable static of the engine or the game: every run of the program starts it afresh.</summary>
public sealed class PerRun<T>(Func<T> first)
{
    T _value = default!;
    int _run = -1;

    public ref T Value
    {
        get
        {
            if (_run != GameRun.Number)
            {
                _run = GameRun.Number;
                _value = first();
            }
            return ref _value;
        }
    }
}

/// <summary>Which run of the program this process is in; tests start the game many times, one run after the other.</summary>
public static class GameRun
{
    public static int Number { get; private set; }

    public static void Begin() => Number++;
}
