/*
 * Passes the engine's load, pause and quit events on as signals. Init hooks the handlers up; from
 * then on OnLevelLoaded runs for each loaded level, while OnFirstSceneLoaded takes itself off at
 * its first call. Each loaded level also gets a small object that leaves a breadcrumb when it is
 * destroyed, so the crash log tells of closings as well as openings.
 */
using SnowTown.Kernel.Application;
using SnowTown.Presentation;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.SceneService;

// The stages of a switch, each with the scene's name. Of these only the loaded scene is told to all contexts.
public sealed class SceneRequestedSignal : Signal<string>;
public sealed class SceneLoadStartedSignal : Signal<string>;
public sealed class SceneLoadedSignal : Signal<string>;
public sealed class SceneTransitionOutStartedSignal : Signal<string>;
public sealed class SceneTransitionOutEndedSignal : Signal<string>;
public sealed class SceneTransitionInStartedSignal : Signal<string>;
public sealed class SceneTransitionInEndedSignal : Signal<string>;

/// <summary>Turns what the engine reports about scenes and the window into signals.</summary>
public sealed class SceneManagerEvents
{
    [Inject] public SceneLoadedSignal sceneLoadedSignal { get; set; } = null!;
    [Inject] public FirstSceneLoadedSignal firstSceneLoadedSignal { get; set; } = null!;
    [Inject] public GamePausedSignal gamePausedSignal { get; set; } = null!;
    [Inject] public GameQuitSignal gameQuitSignal { get; set; } = null!;
    [Inject] public ICrashTools crashTools { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;

    /// <summary>
    /// Needs the injected signals, whose Dispatch methods it hands out as handlers. The
    /// application's events keep these handlers, so a second call would dispatch each load, pause
    /// and quit twice.
    /// </summary>
    [AfterInjection]
    public void Init()
    {
        logger.Log(LogKind.Info, nameof(SceneManagerEvents), "Init");
        var application = IApplication.Instance!;
        application.ApplicationEvents.LevelLoaded += _ => OnLevelLoaded(Scenes.Latest);
        application.ApplicationEvents.Paused += gamePausedSignal.Dispatch;
        application.ApplicationEvents.Quit += gameQuitSignal.Dispatch;
        application.GetService<ISceneManager>().SceneLoaded += OnFirstSceneLoaded;
    }

    void OnLevelLoaded(string sceneName)
    {
        // Noted before the dispatch, so that a crash in a subscriber already has the scene's name
        // on record.
        crashTools.AddBreadCrumb($"On scene loaded: {sceneName}");
        sceneLoadedSignal.Dispatch(sceneName);
        new SceneObject(nameof(OnSceneUnloadCrashTools)).Add<OnSceneUnloadCrashTools>();
    }

    void OnFirstSceneLoaded(string sceneName)
    {
        IApplication.Instance!.GetService<ISceneManager>().SceneLoaded -= OnFirstSceneLoaded;
        crashTools.AddBreadCrumb($"On FIRST scene loaded: {sceneName}");
        firstSceneLoadedSignal.Dispatch(sceneName);
    }
}

/// <summary>Goes with its scene and leaves a mark about that.</summary>
public sealed class OnSceneUnloadCrashTools : GameView
{
    /// <summary>
    /// Taken when the object is made, since Scenes.Latest may name the next scene by the time this
    /// one closes.
    /// </summary>
    readonly string _sceneName = Scenes.Latest;

    [Inject] public ICrashTools crashTools { get; set; } = null!;

    protected override void OnDestroyed()
    {
        // Null if the object goes before it was injected.
        crashTools?.AddBreadCrumb($"On scene closing: {_sceneName}");
        base.OnDestroyed();
    }
}
