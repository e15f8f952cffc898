/*
 * Ties the signals of the program's life to the commands that answer them, and shares the signals
 * that report on scenes, pausing and focus.
 */
using SnowTown.Backstage.SceneService;
using SnowTown.Kernel.Application;
using SnowTown.Start.Chain;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindLifeCycle()
    {
        Share(typeof(InitDoneSignal), typeof(OnApplicationPauseSignal), typeof(OnDestroySignal), typeof(StartSceneSignal));
        // Sent by ContextRoot. The commands run one after another in the order written, because
        // later ones may rely on earlier ones, and the binding is used up after one run.
        Commands.Bind<StartSignal>()
            .To<LoadBindingsCommand>().To<SetupOrkaCommand>().To<InitCommand>().To<StartCommand>()
            .InSequence().Once();
        Commands.Bind<InitDoneSignal>().To<InitDoneCommand>();
        Commands.Bind<OnApplicationPauseSignal>().To<OnApplicationPauseCommand>();
        Commands.Bind<StartSceneSignal>().To<StartSceneCommand>();
    }

    void BindSceneManager() => Share(
        typeof(SceneManagerEvents), typeof(SceneLoadedSignal), typeof(FirstSceneLoadedSignal), typeof(GamePausedSignal),
        typeof(GameResumedSignal), typeof(GameQuitSignal), typeof(FocusLostSignal), typeof(FocusGainedSignal));
}
