/*
 * Binds sounds, energy, timers, events and teams in the main context; most methods just register
 * signals, models and services, and the example shop request is the one signal here that gets a
 * command.
 */
using SnowTown.Backstage.Economy.Store;
using SnowTown.Backstage.Economy.Timers;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Teams;
using SnowTown.Data.Progress;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindSounds() => Share(typeof(SoundManager));

    void BindExamples()
    {
        Share(typeof(ExampleRequestOpenShopSignal));
        Commands.Bind<ExampleRequestOpenShopSignal>().To<ExampleShopButtonCommand>();
    }

    void BindEnergySystem() => Share(typeof(EnergyChargeCompleteSignal), typeof(EnergyConsumedCompleteSignal),
        typeof(EnergySystemService), typeof(EnergyStateModel));

    /// <summary>
    /// SoundManagerReadySignal is registered here and not in BindSounds, so code that waits for the
    /// sound manager to be ready needs both methods to have run.
    /// </summary>
    void BindTickerService() => Share(typeof(TimerLoopCompleteSignal), typeof(TickerService), typeof(SoundManagerReadySignal));

    void BindEventSystem() => Share(typeof(EventEndedSignal), typeof(EventConcludedSignal), typeof(EventSystemService));

    void BindTeams()
    {
        Share(typeof(TeamScoreUpdatedSignal), typeof(TeamStateUpdatedSignal));
        Share<ITeamSyncService, TeamSyncService>();
        Injector.Bind<TeamSyncConnectionHandler>().AcrossContexts();
        Share(typeof(TeamStateModel), typeof(RankChangedSignal));
    }
}
