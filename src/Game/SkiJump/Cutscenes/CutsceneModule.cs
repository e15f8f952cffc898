using SnowTown.Kit;

namespace SnowTown.SkiJump.Cutscenes;

/// <summary>Play a flight; true: the screen fades over to it.</summary>
public sealed class PlayCutsceneSignal : Signal<CutsceneFromToPoint, bool>;

/// <summary>Drop the flight; with a new parent the camera fades over to it.</summary>
public sealed class StopCutsceneSignal : Signal<Transform?>;

/// <summary>Fade the camera over to a new parent.</summary>
public sealed class PlayTransitionSignal : Signal<Transform>;

/// <summary>The flight is nearly over.</summary>
public sealed class CutscenePlayWillEndSignal : Signal<CutsceneFromToPoint>;

/// <summary>The flight is over; false: another one cut it short.</summary>
public sealed class CutscenePlayEndSignal : Signal<CutsceneFromToPoint, bool>;

/// <summary>The screen is covered, and the camera hangs below its new parent.</summary>
public sealed class TransitionPlayInSignal : Signal<Transform>;

/// <summary>The screen is clear again.</summary>
public sealed class TransitionPlayEndSignal : Signal<Transform>;

/// <summary>What scenes with flights of the camera bind.</summary>
public sealed class CutsceneModule : LumoModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<PlayCutsceneSignal>();
        Bind<StopCutsceneSignal>();
        Bind<PlayTransitionSignal>();
        Bind<CutscenePlayWillEndSignal>();
        Bind<CutscenePlayEndSignal>();
        Bind<TransitionPlayInSignal>();
        Bind<TransitionPlayEndSignal>();
    }
}
