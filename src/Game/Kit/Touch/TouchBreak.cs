namespace SnowTown.Kit.Touch;

/// <summary>
/// No touches while something moves on its own: <c>using (new TouchBreak())</c> in a routine. However the routine ends, touches
/// are back, unless somebody else had switched them off.
/// </summary>
public sealed class TouchBreak : IDisposable
{
    readonly bool _wasOn = LumoMainController.Instance?.TouchEnable == true;

    public TouchBreak() => Switch(false);

    public void Dispose() => Switch(true);

    /// <summary>Between two scenes touches belong to the switch.</summary>
    void Switch(bool on)
    {
        if (_wasOn && LumoMainController.sceneSwitchControl == null && LumoMainController.Instance is { } controller)
            controller.TouchEnable = on;
    }
}
