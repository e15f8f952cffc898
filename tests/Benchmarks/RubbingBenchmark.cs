/*
 * Plays the make-up table and the spa, and times the game's steps with an idle hand and with one
 * that moves before each step. What is printed is the difference of the two, so the cost of the
 * scene itself drops out. Both scenes press a tool, carry it to the face, rub along the path that
 * Round gives, and let go. Time does the measuring for both.
 */
using System.Diagnostics;
using SnowTown.Characters.Looks;
using SnowTown.MakeUp;
using SnowTown.Playing;
using SnowTown.Spa;
using SnowTown.Spa.Tools;

namespace SnowTown.Benchmarks;

/// <summary>
/// A hand that rubs her face without a pause, quicker than any child, at the make-up table and in the spa. Goal: below 2 ms a
/// step more than when nobody touches her.
/// </summary>
static class RubbingBenchmark
{
    const int Steps = 600;
    const float Rounds = 3;   // a second

    static readonly Vector2 Mouth = new(0.556f, 0.25f), HalfFace = new(130, 45);   // on the texture, and pixels

    public static void Run()
    {
        RunMakeUp();
        RunSpa();
    }

    /// <summary>Foam on half of her face, so that it is never done, and water on it.</summary>
    static void RunSpa()
    {
        using var game = Player.Start(new() { Scene = "Spa" });
        game.Wait(3);
        // Measured once, before a tool is taken; both tools are compared with it.
        var calm = Time(game, _ => { });
        Rub("cleanser");
        SceneObject.FindFirst<SpaPlateControl>()!.nozzle.Show(SpaCategory.Cleanser);
        game.Wait(1);
        Rub("nozzle");

        void Rub(string name)
        {
            var tool = SceneObject.FindAll<SpaDragButton>().First(tool => tool.Object.Name == name);
            var from = Interface.ToScreen(tool.Transform.Position);
            var mouth = Camera.Main!.ToScreen(SceneObject.FindFirst<SpaCharacterControl>()!.Map[Mouth].Place);
            // The finger holds the button at some distance from the tool's icon, and it is the
            // icon that must reach the mouth. With the button at (100, 500), its icon at (100,
            // 450) and the mouth at (600, 300), the finger goes to (600, 350).
            var middle = new Vector2(mouth.X, mouth.Y) + from - Interface.ToScreen(tool.m_IconPos.Position);
            InputSystem.Feed(InputEvent.Press(from));
            // The game takes in the press by itself before the finger moves.
            game.Step();
            InputSystem.Feed(InputEvent.Move(middle));
            game.Wait(0.2f);
            var rubbed = Time(game, step => InputSystem.Feed(InputEvent.Move(middle + Round(step) * HalfFace)));
            InputSystem.Feed(InputEvent.Release(middle));
            game.Wait(1);
            Console.WriteLine($"rub {name}: {rubbed.Median - calm.Median:0.00} ms more a step, one in ten {rubbed.Slow - calm.Slow:0.00}");
        }
    }

    static void RunMakeUp()
    {
        using var game = Player.Start(new() { Scene = "MakeUp" });
        game.Wait(3);
        foreach (var kind in new[] { LumoMakeupCategory.Eyeshadow, LumoMakeupCategory.Lipstick, LumoMakeupCategory.Painting })
        {
            game.Tap($"Categories/Content/{kind}");
            game.Wait(1.5f);
            // Measured anew for each kind, with its own category open.
            var calm = Time(game, _ => { });
            var (from, area) = (Interface.ToScreen(SceneObject.Find($"{kind}_002")!.Transform.Position), Seen(kind));
            InputSystem.Feed(InputEvent.Press(from));
            game.Step();
            InputSystem.Feed(InputEvent.Move(area.Center));
            game.Wait(1);
            var rubbed = Time(game, step => InputSystem.Feed(InputEvent.Move(area.Center + Round(step) * area.Size / 2)));
            InputSystem.Feed(InputEvent.Release(area.Center));
            // The step that takes in the release is timed alone, as a median over many steps would
            // hide it.
            var end = Stopwatch.GetTimestamp();
            game.Step();
            var released = Stopwatch.GetElapsedTime(end).TotalMilliseconds;
            game.Wait(2);
            Console.WriteLine($"rub {kind}: {rubbed.Median - calm.Median:0.00} ms more a step, one in ten {rubbed.Slow - calm.Slow:0.00}; letting go {released:0.0}");
        }
    }

    /// <summary>
    /// The smallest upright rectangle on the screen around all outlines of the area. It needs at
    /// least one point, as Min throws without any.
    /// </summary>
    static Rect Seen(LumoMakeupCategory kind)
    {
        var areas = SceneObject.Find("SceneManager")!.Get<GameMakeupSceneManager>()!.Areas;
        var points = areas.Of(kind, 1).Outlines.SelectMany(outline => outline).Select(point => Camera.Main!.ToScreen(point))
            .ToList();
        var (left, low) = (points.Min(p => p.X), points.Min(p => p.Y));
        return new(left, low, points.Max(p => p.X) - left, points.Max(p => p.Y) - low);
    }

    /// <summary>
    /// A spiral of 20 steps a round, whose radius grows from 0 to 89/90 and starts again every 90
    /// steps. Step 5 is a quarter round: (0, 1) * 5/90. SinCos gives the sine first, hence y before
    /// x.
    /// </summary>
    static Vector2 Round(int step)
    {
        var (y, x) = MathF.SinCos(step / 60f * Rounds * MathF.Tau);
        return new Vector2(x, y) * (step % 90 / 90f);
    }

    /// <summary>
    /// The hand moves before the clock starts, so only the step counts. Of 600 sorted times, Slow
    /// is number 540 from zero, with 59 after it.
    /// </summary>
    static (double Median, double Slow) Time(Player game, Action<int> hand)
    {
        var times = new double[Steps];
        for (var i = 0; i < Steps; i++)
        {
            hand(i);
            var start = Stopwatch.GetTimestamp();
            game.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return (times[Steps / 2], times[Steps * 9 / 10]);
    }
}
