using SnowTown.Kit;

namespace SnowTown.Shell.Stars;

public sealed class GenerateStarSingal : Signal<int, int>;             // so many coins, worth so many points together
public sealed class GoldFlyToScoreBarFinishSignal : Signal<int>;       // a coin has arrived with its points
public sealed class GoldScoreBarResetSignal : Signal;                  // the score bar starts again
public sealed class FinishedStarBeginSignal : Signal;                  // the star comes: let her be seen, all of her
public sealed class FinishedStarCompleteSignal : Signal;               // the star was shown: the scene is complete
public sealed class EndSceneSignal : Signal<LumoSceneID>;
public sealed class ProgressBarSignal : Signal<int>;                   // a bar has reached so many percent

/// <summary>The way from a finished step to the star, shared by all activities.</summary>
public sealed class ProgressModule : LumoModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<GoldScoreBarResetSignal>();
        Bind<GenerateStarSingal>();
        Bind<GoldFlyToScoreBarFinishSignal>();
        Bind<EndSceneSignal>();
        Bind<FinishedStarBeginSignal>();
        Bind<FinishedStarCompleteSignal>();
        Bind<ProgressBarSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<ProgressData>();
    }
}
