using SnowTown.Kit.Buttons;

namespace SnowTown.Shell.Buttons;

/// <summary>A button whose answer a scene sets where it places the button.</summary>
public sealed class GameUINormalButton : LumoUINormalButton
{
    public bool handleEvents;
    public List<Action> targetEvent = [];

    protected override void OnClick()
    {
        base.OnClick();
        if (handleEvents)
            targetEvent.ForEach(answer => answer());
    }
}
