namespace SnowTown.Kit;

/// <summary>Routines that wait for something and then act. Whoever starts one ends it with its own life.</summary>
public static class LumoWait
{
    /// <summary>Game seconds: stands still while the game is paused.</summary>
    public static IEnumerator WaitForTime(float time, Action? action = null) => WaitForYield(Wait.Seconds(time), action);

    /// <summary>No time: at once.</summary>
    public static IEnumerator WaitForRealTime(float time, Action? action = null)
    {
        if (time > 0)
            yield return Wait.RealSeconds(time);
        action?.Invoke();
    }

    public static IEnumerator WaitForFrame(int frameCount, Action? action = null)
    {
        for (; frameCount > 0; frameCount--)
            yield return Wait.EndOfFrame;
        action?.Invoke();
    }

    /// <summary>As long as the function says true.</summary>
    public static IEnumerator WaitForFunc(Func<bool> waitFunc, Action? action = null)
    {
        while (waitFunc())
            yield return Wait.EndOfFrame;
        action?.Invoke();
    }

    /// <summary>Another routine to its end, or anything else that a routine can wait for.</summary>
    public static IEnumerator WaitForYield(object? wait, Action? action = null)
    {
        yield return wait;
        action?.Invoke();
    }
}
