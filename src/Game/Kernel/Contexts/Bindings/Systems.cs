/*
 * Registers the signals, services and models of several game systems with the main context, one
 * method for each system. Share takes a compiled type, while Later takes class names as text,
 * which the compiler doesn't check, so a renamed class has to be changed here by hand.
 */
using SnowTown.Data.Progress;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Kernel.Contexts;

public sealed partial class MainContext
{
    void BindSounds() => Share(typeof(SoundManager));
    void BindExamples() => Later("ExampleRequestOpenShopSignal");

    void BindEnergySystem() => Later(
        "EnergyChargeCompleteSignal", "EnergyConsumedCompleteSignal", "EnergySystemService", "EnergyStateModel");

    void BindTickerService()
    {
        Later("TimerLoopCompleteSignal", "TickerService");
        Share(typeof(SoundManagerReadySignal));
    }

    void BindEventSystem() => Later("EventEndedSignal", "EventConcludedSignal", "EventSystemService");

    void BindTeams()
    {
        Later("TeamScoreUpdatedSignal", "TeamStateUpdatedSignal", "ITeamSyncService", "TeamSyncConnectionHandler", "TeamStateModel");
        Share(typeof(RankChangedSignal));
    }
}
