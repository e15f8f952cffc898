/*
 * Builds on the main context, which has to exist first: some of its shared bindings are replaced
 * here by the game's own, and others are added for this context alone. The constructor does it
 * all, so the context is ready when GameRoot has woken.
 */
using SnowTown.Kernel.Application;
using SnowTown.Kit.Ads;
using SnowTown.Kit.Records;
using SnowTown.Kit.Touch;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Services;
using SnowTown.Start.Chain;

namespace SnowTown.Start.Bindings;

/// <summary>What the game's and the studio kit's views and modules share, beside all that the main context shares.</summary>
public sealed class GameContext : BaseContext
{
    public GameContext(SceneComponent view) : base(view)
    {
        BindLifecycle();
        BindServices();
    }

    /// <summary>
    /// Own signals, so that the start and end of this context are told apart from those of the main
    /// one.
    /// </summary>
    void BindLifecycle() => Own(typeof(StartSignal), typeof(OnDestroySignal));

    void BindServices()
    {
        // These replace what the main context has bound.
        Injector.Rebind<IRateUsService>().To<RateUsService>().Shared().AcrossContexts();
        Injector.Rebind<ISocialService>().To<SocialService>().Shared().AcrossContexts();
        // Fetched while binding, so AnalyticsService must be obtainable by now. Both keys then
        // lead to the same object.
        Injector.Rebind<IAnalyticsService>().ToValue(Injector.Get<AnalyticsService>()).AcrossContexts();
        Injector.Rebind<FirstSceneLoadedSignal>().Shared().AcrossContexts();
        // Bound for a single use: later signals of this kind no longer run the two commands. The
        // Lumo command can still run again through the Orka signal below.
        Commands.Bind<FirstSceneLoadedSignal>().To<FirstSceneLoadedCommand>().To<LumoSessionStartCommand>().Once();
        Commands.Bind<OrkaSessionStartSignal>().To<LumoSessionStartCommand>();
        Own(typeof(UpdateRvStatusSignal), typeof(LumoGlobalRecordModel), typeof(RequestGeneralLocalNotificationSignal));
        Own(typeof(TapGestureSignal), typeof(DragGestureSignal), typeof(PinchGestureSignal), typeof(SwipeGestureSignal),
            typeof(TwoFingerDragGestureSignal), typeof(TwistGestureSignal), typeof(EnableFingerGestureSignal),
            typeof(DownEventSignal), typeof(UpEventSignal));
    }

    /// <summary>One instance each, for this context alone.</summary>
    void Own(params Type[] keys)
    {
        foreach (var key in keys)
            Injector.Bind(key).Shared();
    }
}
