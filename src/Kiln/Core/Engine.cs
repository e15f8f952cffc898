using System.Diagnostics;
using System.Reflection;
using System.Threading;

namespace Kiln;

/// <summary>How a run of the program begins.</summary>
public sealed record EngineSettings
{
    public string Name { get; init; } = "Game";

    /// <summary>Stepped by hand, with a fixed seed and date; no window, no sound device.</summary>
    public bool IsScripted { get; init; }
    public int Seed { get; init; } = 1;
    public DateTime? Date { get; init; }
    public string Locale { get; init; } = App.SystemLocale();
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public float Dpi { get; init; } = 96;

    /// <summary>Where data, pictures and temporary files go; null: the player's own folders.</summary>
    public string? Data { get; init; }
    public bool IsDeveloper { get; init; }

    /// <summary>Where templates, scenes and sprites are found by their attributes.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];
}

/// <summary>One run of the program, frame by frame.</summary>
public static class Engine
{
    /// <summary>Milliseconds.</summary>
    const int LongestWait = 5000;

    static readonly PerRun<long> _begun = new(Stopwatch.GetTimestamp);
    static readonly PerRun<int> _thread = new(() => Environment.CurrentManagedThreadId);
    static readonly PerRun<EngineSettings> _settings = new(() => new EngineSettings { IsScripted = true });

    public static EngineSettings Settings => _settings.Value;
    internal static bool IsMainThread => _thread.Value == Environment.CurrentManagedThreadId;

    /// <summary>Not since the process began: ./play may have built the game in it first.</summary>
    internal static double SinceStart => Stopwatch.GetElapsedTime(_begun.Value).TotalSeconds;

    /// <summary>Begins a new run; everything kept in a <see cref="PerRun{T}"/> is fresh.</summary>
    public static void Start(EngineSettings settings)
    {
        GameRun.Begin();
        _begun.Value = Stopwatch.GetTimestamp();
        _settings.Value = settings;
        _thread.Value = Environment.CurrentManagedThreadId;
        Clock.Begin(settings.Date ?? DateTime.Now);
        Chance.Seed(settings.Seed);
        Chance.Shuffle();
        Screen.Resize(settings.Width, settings.Height, settings.Dpi);
        foreach (var assembly in settings.Assemblies)
            MarkedMethods.Register(assembly);
    }

    /// <summary>One frame, a sixtieth of a second. The order is a promise to all game code.</summary>
    public static void Step(bool draw = false)
    {
        if (Settings.IsScripted)
            WaitForOutside();
        Clock.Step();

        GameLoop.TakeEvents();
        App.RunPosted();
        Scenes.Switch();
        InputSystem.Step();
        GameLoop.TakeKeys();

        Hooks.RunStart();
        if (!Clock.IsStopped)
        {
            Hooks.RunStep();
            Contacts.Step();
        }
        Hooks.RunFrame();
        TweenSystem.Step();
        AnimationSystem.Step();
        ParticleSystem.Step();
        Routines.RunFrame();

        Hooks.RunStart();
        LayoutSystem.Step();
        AnimationSystem.Pose();
        Hooks.RunLateFrame();
        Hooks.RunStart();
        AudioSystem.Step();
        Scenes.RunUnloads();
        Removal.Run();

        draw = draw && Arrival.Step();
        if (draw)
            App.Guard(Graphics.Draw, "Drawing");
        if (draw || Settings.IsScripted)
            Screen.Pictures++;
        Routines.RunEndOfFrame();
        Removal.Run();
    }

    /// <summary>
    /// Loads and requests that are under way end before a scripted step, so a run is the same on every machine.
    /// </summary>
    static void WaitForOutside()
    {
        var patience = Environment.TickCount64 + LongestWait;
        while (Outside.IsPending && Environment.TickCount64 < patience)
            Thread.Sleep(1);
    }

    /// <summary>Ends the run as a player does who closes the window.</summary>
    public static void Stop()
    {
        App.TellQuitting();
        Scenes.EndAll();
        Preferences.Save();
        GameLoop.Close();
        App.RunPosted();   // last lines of the log from other threads
    }
}
