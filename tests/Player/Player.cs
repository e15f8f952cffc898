using System.IO;
using System.Text.Json;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Records;
using SnowTown.Start;
using SnowTown.Start.Application;

namespace SnowTown.Playing;

/// <summary>Plays the real game without a window, step by step and faster than real time.</summary>
public sealed class Player : IDisposable
{
    /// <summary>Game seconds until a thing that can't be touched counts as out of reach.</summary>
    const float Patience = 1;

    readonly string _data;
    readonly bool _isOwnData;
    readonly Recording? _recording;
    Vector2? _finger;   // where it is held down

    Player(PlaySettings settings)
    {
        Settings = settings;
        _isOwnData = settings.Data == null;
        _data = settings.Data ?? Directory.CreateTempSubdirectory("snowtown-").FullName;
        _recording = settings.Recording is { } file ? new Recording(file) : null;
        Begin();
    }

    public PlaySettings Settings { get; }
    public Journal Journal { get; private set; } = null!;
    public bool IsRunning { get; private set; }

    /// <summary>The scene that is shown, once it can be touched; empty while the game starts or leads to another one.</summary>
    public string Scene => IsTouchable && Scenes.Current is not (GameStartup.Scene or GameInitializer.Scene)
        ? Scenes.Current
        : "";

    internal static bool IsTouchable =>
        Interface.Enabled && Interface.OnlyBelow == null && LumoMainController.Instance is not { TouchEnable: false }
        && !LumoMainController.sceneSwitchControl.Exists();

    /// <summary>Before every frame: for somebody who plays beside the script.</summary>
    public event Action? Stepping;

    public static Player Start(PlaySettings? settings = null) => new(settings ?? new());

    void Begin()
    {
        _finger = null;
        Engine.Start(Opening.Settings with
        {
            IsScripted = true,
            Seed = Settings.Seed,
            Width = Settings.Width,
            Height = Settings.Height,
            Dpi = Settings.Dpi,
            Locale = Settings.Locale,
            Date = Settings.Date,
            Data = _data,
            IsDeveloper = Settings.IsDeveloper,
        });
        if (Settings.Server != null)
            Serving.Use(Settings.Server);
        Journal = new Journal(before: Journal);
        IsRunning = true;
        if (Settings.IsShown)
            GameLoop.Open();
        _recording?.Begin();
        Opening.Begin(Settings.Scene);
        Step();
        if (Settings.Scene != null)
            Until($"scene \"{Settings.Scene}\"");
    }

    /// <summary>One frame; false when the game has ended itself.</summary>
    public bool Step()
    {
        if (!IsRunning)
            throw new PlayFailure("the game has ended");
        Stepping?.Invoke();
        Engine.Step(draw: Settings.IsShown);
        if (!Settings.HasStories && LumoMainController.Instance.Exists() && LumoRoot.GetInstance<GameGlobalData>() is { } data)
            data.isSkipStory = Scenes.Current != "CoverPage";   // without stories the cover wouldn't lead to the first run
        _recording?.Step();
        if (App.WantsQuit)
            Quit();
        return IsRunning;
    }

    /// <summary>Game seconds.</summary>
    public void Wait(float seconds)
    {
        for (var steps = Math.Max(1, (int)MathF.Round(seconds * 60)); steps > 0; steps--)
            if (!Step())
                return;
    }

    public void Until(Func<bool> condition, float seconds = 10)
    {
        for (var steps = (int)(seconds * 60); !condition(); steps--)
        {
            if (steps <= 0)
                throw new PlayFailure($"not within {seconds:0.#} s");
            if (!Step())
                throw new PlayFailure("not before the game ended itself");
        }
    }

    /// <summary>As scripts write it: <c>game.Until("scene Map")</c>.</summary>
    public void Until(string condition, float seconds = 10)
    {
        var wanted = Condition.Read(Script.Words(condition));
        try
        {
            Until(() => wanted.Holds(this), seconds);
        }
        catch (PlayFailure failure)
        {
            throw new PlayFailure($"'{wanted.Text}' {failure.Message}; {wanted.Now(this)}");
        }
    }

    public void Expect(string condition)
    {
        var wanted = Condition.Read(Script.Words(condition));
        if (!wanted.Holds(this))
            throw new PlayFailure($"'{wanted.Text}' doesn't hold; {wanted.Now(this)}");
    }

    /// <summary>A saved row, read from the player's file.</summary>
    public JsonElement Row(string table, string id) => SavedRows.Read(table, id);

    /// <summary>Names of all sounds that began to play, in order.</summary>
    public IReadOnlyList<string> Sounds => AudioSystem.Started;

    /// <summary>Paths of all assets of one type that the game's code makes.</summary>
    public IEnumerable<string> PathsOf<T>() where T : EngineObject => Resources.Registered<T>();

    /// <summary>
    /// Goes to a scene as the game does, after its start and a running switch. Scenes outside the game's own table just open.
    /// </summary>
    public void Enter(string scene)
    {
        Until(() => Scene != "", seconds: 30);
        if (IdOf(scene) is { } id && LumoMainController.CanEnter(id))
            LumoMainController.EnterScene(id);
        else if (!Scenes.Exists(scene))
            throw new PlayFailure($"no scene '{scene}'. There are: {string.Join(", ", Scenes.Names)}");
        else
            Scenes.Load(scene);
        Step();
    }

    /// <summary>Also by the name that the scene itself has, where it is another one.</summary>
    static LumoSceneID? IdOf(string scene) => Enum.TryParse<LumoSceneID>(scene, ignoreCase: true, out var id)
        ? id
        : LumoMainController.Instance?.StartModule?.SceneConfigDataDic.Values
            .FirstOrDefault(place => place.sceneName.Equals(scene, StringComparison.OrdinalIgnoreCase))?.sceneId;

    /// <summary>
    /// Fails when something else would be hit, and names it. What just comes in gets a moment, as from every player.
    /// </summary>
    public void Tap(string name)
    {
        var point = Reach(name);
        InputSystem.Feed(InputEvent.Press(point));
        Wait(0.05f);
        if (!IsRunning)
            return;
        InputSystem.Feed(InputEvent.Release(point));
        Wait(0.05f);
    }

    Vector2 Reach(string name)
    {
        for (var patience = (int)(Patience * 60); ; patience--)
            try
            {
                return Aim.At(name).Reach();
            }
            catch (PlayFailure) when (patience > 0)
            {
                Step();
            }
    }

    /// <summary>From the first place over all others to the last; each leg takes this long.</summary>
    public void Drag(float seconds, params string[] names)
    {
        Hold(seconds, names);
        Release();
    }

    /// <summary>A drag whose finger stays down; the next one goes on from there.</summary>
    public void Hold(float seconds, params string[] names)
    {
        if (_finger == null)
        {
            (_finger, names) = (Reach(names[0]), names[1..]);
            InputSystem.Feed(InputEvent.Press(_finger.Value));
            Wait(0.05f);
        }
        foreach (var name in names)
            _finger = Move(_finger.Value, Aim.At(name).Point, seconds);
    }

    public void Release()
    {
        if (_finger is not { } point)
            return;
        _finger = null;
        InputSystem.Feed(InputEvent.Release(point));
        Wait(0.05f);
    }

    public void Drag(string from, string to, float seconds = 0.5f) => Drag(seconds, from, to);

    Vector2 Move(Vector2 from, Vector2 to, float seconds)
    {
        var steps = Math.Max(1, (int)(seconds * 60));
        for (var i = 1; i <= steps && IsRunning; i++)
        {
            InputSystem.Feed(InputEvent.Move(Vector2.Lerp(from, to, i / (float)steps)));
            Step();
        }
        return to;
    }

    /// <summary>Presses, holds and releases it.</summary>
    public void Press(Key key, float seconds = 0.05f)
    {
        InputSystem.Feed(InputEvent.Press(key));
        Wait(seconds);
        if (!IsRunning)
            return;
        InputSystem.Feed(InputEvent.Release(key));
        Wait(0.05f);
    }

    /// <summary>The window is drawn to another size, also in the middle of a drag.</summary>
    public void Resize(int width, int height) => Screen.Resize(width, height, Settings.Dpi);

    /// <summary>Another window takes the keyboard.</summary>
    public void LoseFocus() => App.TellFocused(false);

    /// <summary>The window goes away and comes back, as Alt+Tab does it. Nothing runs meanwhile.</summary>
    public void Minimise(float seconds = 0)
    {
        App.TellFocused(false);
        App.TellPaused(true);
        Clock.Skip(seconds);
        App.TellPaused(false);
        App.TellFocused(true);
    }

    public void Type(string text)
    {
        foreach (var letter in text)
        {
            InputSystem.Feed(InputEvent.Type(letter.ToString()));
            Step();
        }
    }

    /// <summary>Draws the game as it is now: a PNG, or a JPEG when the name ends so.</summary>
    public void Picture(string file)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
        Directory.CreateDirectory(folder);
        Graphics.Draw();
        var picture = Graphics.Picture();
        File.WriteAllBytes(file, file.EndsWith(".jpg") ? picture.ToJpeg(90) : picture.ToPng());
    }

    /// <summary>All objects, or those below one, with components, texts and places.</summary>
    public string Tree(string? name = null) => TreePrinter.Print(name);

    /// <summary>Ends the game as a player does and starts it again on the same data.</summary>
    public void Restart()
    {
        Quit();
        Begin();
    }

    /// <summary>Ends the game without any of its last hooks, as a power cut does, and starts it again on the same data.</summary>
    public void Kill()
    {
        IsRunning = false;
        Begin();
    }

    void Quit()
    {
        if (IsRunning)
            Engine.Stop();
        IsRunning = false;
    }

    public void Dispose()
    {
        Quit();
        _recording?.Save();
        if (_isOwnData)
            Directory.Delete(_data, recursive: true);
    }
}
