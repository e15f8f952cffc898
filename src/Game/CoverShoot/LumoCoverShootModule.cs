using SnowTown.Kit;

namespace SnowTown.CoverShoot;

// the design lies ready for her picture, or is done with
public sealed class CSCoverShowSingal : Signal<bool>;
public sealed class CSStartSelectedSingal : Signal<int>;                    // a design was chosen
public sealed class CSRetrySingal : Signal;                                 // once more from the beginning
public sealed class CSCreateStarSignal : Signal<int, int, Action<int>>;     // so many stars fall, worth so many fans

public sealed class LumoCoverShootModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<CSCoverShowSingal>();
        Bind<CSStartSelectedSingal>();
        Bind<CSRetrySingal>();
        Bind<CSCreateStarSignal>();
    }
}
