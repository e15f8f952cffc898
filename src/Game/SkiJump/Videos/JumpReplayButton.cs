using SnowTown.Kit.Buttons;
using SnowTown.Stories.FirstTime;

namespace SnowTown.SkiJump.Videos;

/// <summary>Once more from the small hill. Not in her first game: then the story goes on.</summary>
public sealed class JumpReplayButton : LumoUINormalButton
{
    [Inject] public FTUEControl FTUEControl { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        Object.ActiveSelf = FTUEControl.haveShowFinishJump;
    }
}
