using SnowTown.Characters.Looks;
using SnowTown.Kit;

namespace SnowTown.Characters.Painting;

public sealed class LumoMakeupPaintSignal : Signal<Vector2, LumoMakeupCategory>;   // at a point of the screen
public sealed class LumoMakeupPaintEndSignal : Signal<LumoMakeupCategory>;         // the tool was let go
public sealed class MakeupClearSignal : Signal<LumoMakeupCategory>;                // wipe it off

/// <summary>For all scenes in which a face is made up.</summary>
public class LumoMakeupSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoMakeupPaintSignal>();
        Bind<LumoMakeupPaintEndSignal>();
        Bind<MakeupClearSignal>();
    }
}
