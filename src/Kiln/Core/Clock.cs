namespace Kiln;

/// <summary>The time of the present frame. It stands still while the frame's code runs.</summary>
public static class Clock
{
    /// <summary>Game seconds, scaled.</summary>
    public static float Now => throw new NotImplementedException();
    public static float Delta => throw new NotImplementedException();

    /// <summary>Unscaled seconds; they run on while the game is paused.</summary>
    public static float RealNow => throw new NotImplementedException();
    public static float RealDelta => throw new NotImplementedException();
    public static int Frame => throw new NotImplementedException();

    /// <summary>A new value counts from the next frame on.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The computer's local time; scripted runs count on from a given start.</summary>
    public static DateTime Date => throw new NotImplementedException();
}
