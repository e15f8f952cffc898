using SnowTown.Kit;

namespace SnowTown.Playing;

/// <summary>A very small child at the screen: taps, drags, holds, lets go anywhere, changes scenes and presses keys, by chance.</summary>
public sealed class Toddler(Player game, int seed)
{
    readonly Chance _chance = new(seed);
    readonly Dictionary<string, int> _done = [];

    /// <summary>How often each thing was done, for reports.</summary>
    public IReadOnlyDictionary<string, int> Done => _done;

    public void Play(int steps)
    {
        for (var end = Clock.Frame + steps; Clock.Frame < end;)
        {
            var what = _chance.Next(0, 100);
            var (name, action) =
                what < 55 ? ("tap a thing", () => Tap(AThing())) :
                what < 65 ? ("tap anywhere", () => Tap(APoint())) :
                what < 85 ? ("drag", Drag) :
                what < 90 ? ("two fingers", TwoFingers) :
                what < 94 ? ("wheel", Scroll) :
                what < 97 ? ("back key", PressBack) :
                ("other scene", (Action)ChangeScene);
            _done[name] = _done.GetValueOrDefault(name) + 1;
            action();
            var before = Clock.Frame;
            game.Wait(_chance.Next(0f, 0.5f));
            if (game.IsRunning)
                continue;
            // She has left the game; the next child starts it again.
            end -= before;
            game.Restart();
            game.Until(() => game.Scene != "");
            end += Clock.Frame;
        }
    }

    /// <summary>As a grown-up would: waits, closes what is open, and may play on.</summary>
    public void TidyUp()
    {
        game.Until(() => LumoMainController.sceneSwitchControl == null, 60);
        for (var tries = 0; LumoMainController.isPopupShowing && tries < 10; tries++)
        {
            game.Press(Key.Escape);
            game.Wait(1);
        }
    }

    void Tap(Vector2 point)
    {
        Feed(InputEvent.Press(point));
        game.Wait(_chance.Next(0.02f, 0.2f));
        Feed(InputEvent.Release(point));
    }

    void Drag()
    {
        var (from, to) = (AThing(), _chance.Next(0, 2) == 0 ? AThing() : APoint());
        Feed(InputEvent.Press(from));
        var steps = _chance.Next(2, 40);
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
        game.Wait(0.1f);
        Feed(InputEvent.Release(APoint(), 1));
        Feed(InputEvent.Release(second, 2));
    }

    void Scroll() => Feed(InputEvent.Wheel(AThing(), new(0, _chance.Next(-3f, 3f))));

    void PressBack()
    {
        Feed(InputEvent.Press(Key.Escape));
        game.Wait(0.05f);
        Feed(InputEvent.Release(Key.Escape));
    }

    void ChangeScene()
    {
        var scenes = LumoMainController.Instance!.StartModule!.SceneConfigDataDic.Values.Where(scene => Scenes.Exists(scene.sceneName)).ToList();
        LumoMainController.EnterScene(scenes[_chance.Next(0, scenes.Count)].sceneId);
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
