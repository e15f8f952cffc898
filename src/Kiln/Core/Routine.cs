namespace Kiln;

/// <summary>Routines, loads, requests: anything a routine can wait for.</summary>
public interface IWait
{
    bool Done { get; }
}

public class Routine : IWait
{
    public bool Done => throw new NotImplementedException();
    public bool Running => throw new NotImplementedException();

    /// <summary>Runs no further line except <c>finally</c> blocks. A stopped routine never becomes done.</summary>
    public void Stop() => throw new NotImplementedException();
}

public static class Wait
{
    /// <summary>After this frame was drawn.</summary>
    public static object EndOfFrame { get; } = new();
    public static object Seconds(float gameSeconds) => throw new NotImplementedException();
    public static object RealSeconds(float seconds) => throw new NotImplementedException();
    public static object Until(Func<bool> condition) => throw new NotImplementedException();
}
