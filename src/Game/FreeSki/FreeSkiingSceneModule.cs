using SnowTown.FreeSki.Runner;
using SnowTown.Kit;

namespace SnowTown.FreeSki;

/// <summary>The lost runner's last offer is closed; true: she skis on.</summary>
public sealed class ReviveSignal : Signal<bool>;

/// <summary>Every visit counts afresh.</summary>
public sealed class FreeSkiingSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<ReviveSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<FreeSkiingGameData>();
        SkiMoves.Register();
    }
}
