/*
 * Types for the life of a run: signals that announce start, pause, focus and quit, some with a
 * payload, and a model that keeps in memory whether the game has started and which scene is
 * current. StartSceneCommand gets the name and the model through its constructor and overwrites
 * the current name. GameCommand gives its subclasses a tagged log note.
 */
namespace SnowTown.Kernel.StartUp;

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
    public bool GameStarted { get; private set; }
    public string CurrentSceneName { get; private set; } = "";

    public void StartGame() => GameStarted = true;
    public void StartScene(string sceneName) => CurrentSceneName = sceneName;
}

/// <summary>The base of the framework's commands.</summary>
public abstract class GameCommand : Command
{
    /// <summary>
    /// GetType() names the concrete subclass even in this constructor, so each command logs under
    /// its own name. The logger is still unset here, so a constructor can't call Note.
    /// </summary>
    protected GameCommand() => Tag = GetType().Name;

    [Inject] public ILogger logger { get; set; } = null!;
    public string Tag { get; set; }

    protected void Note(string text) => logger.Log(LogKind.Info, Tag, text);
}

public sealed class StartSceneCommand(string sceneName, GameStateModel gameStateModel) : Command
{
    public override void Execute() => gameStateModel.StartScene(sceneName);
}

/// <summary>Leaves a note, and no more.</summary>
public sealed class OnApplicationPauseCommand : Command
{
    public override void Execute() => Log.Info("OnApplicationPauseCommand -------------------->");
}
