namespace SnowTown.Kit.Touch;

/// <summary>
/// No touches while something moves on its own: <c>using (new TouchBreak())</c> in a routine. However the routine ends, its hold
/// on touches ends with it; they are back once nobody else holds them. Wait in real time below it: a popup that stops the game
/// meanwhile couldn't be closed.
/// </summary>
public sealed class TouchBreak : IDisposable
{
    public TouchBreak() => LumoMainController.Instance?.Hold(this);

    public void Dispose() => LumoMainController.Instance?.Release(this);
}
