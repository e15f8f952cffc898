/*
 * Turns the engine's focus, pause, quit and scene-load callbacks into plain C# events, so that
 * subscribers depend on an interface and not on the engine. The constructor does all the hooking
 * up. Focus, pause and quit are written to the log before their event goes out, and the moment of
 * pausing is kept so that resuming can report how long the game was away.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Kernel.Application;

/// <summary>What happens to the window and the scenes.</summary>
public interface IApplicationEvents
{
    event Action? GainedFocus;
    event Action? LostFocus;
    event Action? Paused;

    /// <summary>With the seconds spent away.</summary>
    event Action<float>? Resumed;
    event Action? Quit;

    /// <summary>With the scene's index.</summary>
    event Action<int>? LevelLoaded;
}

/// <summary>Listens to the engine for as long as the program runs.</summary>
public sealed class ApplicaitonEvents : IApplicationEvents
{
    float _pauseStart;

    public ApplicaitonEvents()
    {
        // Nothing takes these handlers off again, so a second instance would log and raise
        // everything a second time.
        App.Focused += OnFocused;
        App.Paused += OnPaused;
        App.Quitting += OnQuitting;
        Scenes.Loaded += (_, index) => LevelLoaded?.Invoke(index);
    }

    public event Action? GainedFocus;
    public event Action? LostFocus;
    public event Action? Paused;
    public event Action<float>? Resumed;
    public event Action? Quit;
    public event Action<int>? LevelLoaded;

    void OnFocused(bool gained)
    {
        Note($"Game {(gained ? "gained" : "lost")} focus at time: {Clock.RealNow}");
        (gained ? GainedFocus : LostFocus)?.Invoke();
    }

    void OnPaused(bool paused)
    {
        if (paused)
        {
            Note($"Game Paused at time {Clock.RealNow}");
            // Stored before subscribers run, so their time counts as time away: paused at 100 and
            // resumed at 130 gives 30.
            _pauseStart = Clock.RealNow;
            Paused?.Invoke();
        }
        else
        {
            var away = Clock.RealNow - _pauseStart;
            Note($"Game Resumed at time {Clock.RealNow}, after {away} seconds");
            Resumed?.Invoke(away);
        }
    }

    void OnQuitting()
    {
        Note("application quit!");
        Quit?.Invoke();
    }

    static void Note(string text) => CoreLogger.LogInfo(LoggerModules.GameApplication, text);
}
