using SnowTown.Kit;

namespace SnowTown.Playing;

/// <summary>
/// A very small child at the screen: taps, drags, holds, lets go anywhere, changes scenes and presses keys, by chance.
/// </summary>
public sealed class Toddler(Player game, int seed)
{
    static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    /// <summary>What she does, and how often in a thousand.</summary>
    static readonly (string Name, int Often, Action<Toddler> Do)[] Deeds =
    [
        ("tap a thing", 480, child => child.Tap(child.AThing())),
        ("tap anywhere", 100, child => child.Tap(child.APoint())),
        ("tap twice", 60, child => child.TapTwice()),
        ("drag", 200, child => child.Drag()),
        ("two fingers", 50, child => child.TwoFingers()),
        ("wheel", 40, child => child.Scroll()),
        ("arrow key", 40, child => child.Press(Arrows[child._chance.Next(0, Arrows.Length)])),
        ("back key", 16, child => child.Press(Key.Escape)),
        ("watch", 10, child => child.Watch()),
        ("other scene", 1, child => child.ChangeScene()),
        ("minimise", 2, child => child.Minimise()),
        ("power cut", 1, child => child.CutPower()),
    ];

    readonly Chance _chance = new(seed);
    readonly Dictionary<string, int> _done = [];

    /// <summary>She stays in the scene where she begins.</summary>
    public bool Stays { get; init; }

    /// <summary>How often each thing was done, for reports.</summary>
    public IReadOnlyDictionary<string, int> Done => _done;

    public void Play(int deeds)
    {
        DrawLittle();
        for (; deeds > 0; deeds--)
        {
            var (name, _, deed) = Choose();
            if (Stays && name == "other scene")
                continue;
            _done[name] = _done.GetValueOrDefault(name) + 1;
            deed(this);
            if (game.IsRunning)
                game.Wait(_chance.Next(0f, 0.06f));
            if (game.IsRunning)
                continue;
            ComeBack();
        }
    }

    /// <summary>She has left the game; the next child starts it again.</summary>
    void ComeBack()
    {
        game.Restart();
        game.Until(() => game.Scene != "");
        DrawLittle();
    }

    /// <summary>
    /// As a grown-up would: waits, closes what is open, and may play on. Before the first questions are answered the key leaves
    /// the game.
    /// </summary>
    public void TidyUp()
    {
        game.Until(() => LumoMainController.sceneSwitchControl == null, 60);
        game.Wait(1);   // what is just closing needs no key: it would leave the game
        for (var tries = 0; LumoMainController.isPopupShowing && tries < 10; tries++)
        {
            game.Press(Key.Escape);
            if (!game.IsRunning)
            {
                ComeBack();
                return;
            }
            game.Wait(1);
        }
    }

    /// <summary>Nobody looks; what the game draws for itself, such as portraits, shall be quick.</summary>
    static void DrawLittle() => Screen.Quality = Quality.Low;

    (string Name, int Often, Action<Toddler> Do) Choose()
    {
        var number = _chance.Next(0, 1000);
        return Deeds.First(deed => (number -= deed.Often) < 0);
    }

    void Tap(Vector2 point)
    {
        Feed(InputEvent.Press(point));
        game.Wait(_chance.Next(0f, 0.06f));
        Feed(InputEvent.Release(point));
    }

    void TapTwice()
    {
        var point = AThing();
        Tap(point);
        Tap(point);
    }

    void Drag()
    {
        var (from, to) = (AThing(), _chance.Next(0, 2) == 0 ? AThing() : APoint());
        Feed(InputEvent.Press(from));
        var steps = _chance.Next(1, 12);
        for (var i = 1; i <= steps && game.IsRunning; i++)
        {
            Feed(InputEvent.Move(Vector2.Lerp(from, to, i / (float)steps)));
            game.Step();
        }
        // The system may take a finger away in the middle of it.
        Feed(_chance.Next(0, 5) == 0 ? new InputEvent(InputKind.PointerLost, to) : InputEvent.Release(to));
    }

    void TwoFingers()
    {
        var (first, second) = (AThing(), AThing());
        Feed(InputEvent.Press(first, 1));
        Feed(InputEvent.Press(second, 2));
        game.Wait(0.05f);
        Feed(InputEvent.Release(APoint(), 1));
        Feed(InputEvent.Release(second, 2));
    }

    void Scroll() => Feed(InputEvent.Wheel(AThing(), new(0, _chance.Next(-3f, 3f))));

    void Press(Key key)
    {
        Feed(InputEvent.Press(key));
        game.Wait(0.05f);
        Feed(InputEvent.Release(key));
    }

    void Watch() => game.Wait(_chance.Next(0f, 3f));

    void ChangeScene()
    {
        var scenes = LumoMainController.Instance!.StartModule!.SceneConfigDataDic.Values.Where(scene =>
            Scenes.Exists(scene.sceneName)).ToList();
        LumoMainController.EnterScene(scenes[_chance.Next(0, scenes.Count)].sceneId);
    }

    void Minimise() => game.Minimise();

    void CutPower()
    {
        game.Kill();
        game.Until(() => game.Scene != "");
        DrawLittle();
    }

    void Feed(InputEvent e)
    {
        if (game.IsRunning)
            InputSystem.Feed(e);
    }

    Vector2 APoint() => new(_chance.Next(0, Screen.Width), _chance.Next(0, Screen.Height));

    /// <summary>Something that answers touches, covered or not.</summary>
    Vector2 AThing()
    {
        var things = game.IsRunning ? Names.All().Where(AnswersTouches).ToList() : [];
        return things.Count == 0 ? APoint() : Aim.PointOf(things[_chance.Next(0, things.Count)], Vector2.Zero);
    }

    static bool AnswersTouches(SceneObject o) =>
        o.HasArea && (o.Get<IPointerClick>() != null || o.Get<IPointerDown>() != null || o.Get<IDrag>() != null);
}
