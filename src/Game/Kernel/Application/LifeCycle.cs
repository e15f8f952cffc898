/*
 * Declares the signals that announce steps in the program's life, and a small model of how far the
 * run has come. The signal classes have no body: their type alone tells them apart, so two without
 * a payload, such as pause and quit, can be bound and dispatched separately.
 */
namespace SnowTown.Kernel.Application;

public sealed class StartSignal : Signal;
public sealed class InitDoneSignal : Signal;
public sealed class OnDestroySignal : Signal;
public sealed class OnApplicationPauseSignal : Signal<bool>;
public sealed class FirstSceneLoadedSignal : Signal<string>;   // scene name
public sealed class StartSceneSignal : Signal<string>;         // scene name
public sealed class GamePausedSignal : Signal;
public sealed class GameResumedSignal : Signal<float>;         // seconds away
public sealed class GameQuitSignal : Signal;
public sealed class FocusLostSignal : Signal;
public sealed class FocusGainedSignal : Signal;

/// <summary>How far the run has come. Not saved.</summary>
public sealed class GameStateModel
{
    /// <summary>
    /// Goes only from false to true; nothing here sets it back.
    /// </summary>
    public bool GameStarted { get; private set; }
    public string CurrentSceneName { get; private set; } = "";

    public void StartGame() => GameStarted = true;
    public void StartScene(string sceneName) => CurrentSceneName = sceneName;
}
