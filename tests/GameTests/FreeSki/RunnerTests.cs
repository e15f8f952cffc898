/*
 * Steers with a Pilot down the slope and reads from its place how strokes, keys, seed and picture
 * rate act on her. X is the lane, at -3, 0 or 3, Y the height and Z the way forward. Begin starts
 * game and pilot and hands the game to its caller, who has to dispose of it. Play turns a run into
 * a list, so that two runs can be compared entry by entry.
 */
using SnowTown.FreeSki.Runner;
using SnowTown.Playing;
using SnowTown.Playing.Skiing;

namespace GameTests.FreeSki;

/// <summary>How she moves, and that nothing but seed and strokes decides about it.</summary>
public class RunnerTests
{
    static Player Begin(out Pilot pilot, int seed = 1)
    {
        var game = Player.Start(new() { Scene = "CoverPage", Seed = seed, Width = 320, Height = 180 });
        pilot = new Pilot(game);
        pilot.Start();
        return game;
    }

    [Fact]
    public void StrokesOfTheFingerAndKeysLeadOverThreeLanes()
    {
        using var game = Begin(out var pilot);
        game.Wait(1);
        // The picture is only 320 wide, so these places are not counted in its pixels.
        game.Drag("700,300", "600,310", 0.1f);
        game.Wait(0.6f);
        Assert.Equal(-3, pilot.Place.X, 0.01f);
        game.Press(Key.A);   // there is no fourth lane
        game.Wait(0.6f);
        Assert.Equal(-3, pilot.Place.X, 0.01f);
        game.Press(Key.Right);   // the second stroke comes while she still changes for the first
        game.Press(Key.D);
        game.Wait(0.6f);
        // From -3 two strokes lead over 0 to 3. If the second were lost during the change of
        // lanes, she would stop at 0.
        Assert.Equal(3, pilot.Place.X, 0.01f);
    }

    [Fact]
    public void AJumpIsHalfAsHighAgainAsAHurdleNeeds()
    {
        using var game = Begin(out var pilot);
        game.Wait(1);
        var ground = pilot.Place.Y;
        game.Drag("700,300", "710,400", 0.05f);
        var (highest, steps) = (0f, 0);
        // The first five steps run in any case, because she is still near the ground when she
        // takes off. After that the loop ends on landing, or at 60 steps, which the range below
        // rejects.
        for (; steps < 60 && (steps < 5 || pilot.Place.Y > ground + 0.01f); steps++)
        {
            game.Step();
            highest = MathF.Max(highest, pilot.Place.Y - ground);
        }
        Assert.InRange(highest, 1.4f, 1.55f);
        Assert.InRange(steps, 25, 40);
    }

    /// <summary>
    /// The longer side decides, so -60 by 59 is Left. Equal sides give no direction, and a stroke
    /// of exactly 50 is still too short: it has to be longer than the limit.
    /// </summary>
    [Theory]
    [InlineData(60, 0, TouchController.SwipeDirection.Right)]
    [InlineData(-60, 59, TouchController.SwipeDirection.Left)]
    [InlineData(0, 60, TouchController.SwipeDirection.Up)]
    [InlineData(59, -60, TouchController.SwipeDirection.Down)]
    [InlineData(60, 60, TouchController.SwipeDirection.Null)]   // neither up nor right
    [InlineData(50, 0, TouchController.SwipeDirection.Null)]    // too short
    public void AStrokeHasOneDirection(float x, float y, TouchController.SwipeDirection direction) =>
        Assert.Equal(direction, TouchController.Classify(new(x, y), 50));

    [Fact]
    public void ASecondRunnerGoesHerOwnWay()
    {
        using var game = Begin(out var pilot);
        var second = DummyCharcterControl.CreateDummyCharacter();
        var start = pilot.Place;
        // Both start on one spot, so any difference after the key comes from who listens to it.
        second.Transform.Position = start;
        second.moveControl.BeginRun(0.2f);
        game.Press(Key.Left);
        game.Wait(1);
        Assert.Equal(-3, pilot.Place.X, 0.01f);
        Assert.Equal(0, second.Transform.Position.X, 0.01f);
        Assert.True(second.Transform.Position.Z > start.Z + 1);
        // Cleaned first and destroyed after that; the step then gives errors from her removal a
        // chance to reach the journal.
        second.moveControl.CleanCharacter();
        second.Object.Destroy();
        game.Step();
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void DevelopersStopTheRunToTuneIt()
    {
        using var game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = true });
        var pilot = new Pilot(game);
        pilot.Start();
        // One heart only, so that the 3 below can't be what was there before.
        pilot.Run.CurBloodNum = 1;
        game.Tap("Console");
        game.Wait(0.5f);
        // Taken with the console open. The place must be the same after three taps and another
        // half second.
        var place = pilot.Place;
        game.Tap("Hearts");
        game.Tap("UseDegree");
        game.Tap("Density");
        game.Wait(0.5f);
        Assert.Equal((place, 3), (pilot.Place, pilot.Run.CurBloodNum));
        Assert.Equal(5, pilot.Run.CurObstaleRatio);
        // A second tap closes the console, and she skis on.
        game.Tap("Console");
        game.Wait(0.5f);
        Assert.True(pilot.Place.Z > place.Z + 1);
    }

    /// <summary>A slow machine shows fewer pictures of the same run.</summary>
    [Fact]
    public void TheSameSeedAndStrokesGiveTheSameRunAtAnyPictureRate()
    {
        // The lists are compared by their entries and without tolerance, so a tiny drift in her
        // place already fails.
        var run = Play(seed: 5, picturesEvery: 0);
        Assert.Equal(run, Play(seed: 5, picturesEvery: 30));
        Assert.NotEqual(run, Play(seed: 7, picturesEvery: 0));
    }

    static List<(Vector3 Place, int Coins, int Hearts)> Play(int seed, int picturesEvery)
    {
        using var game = Begin(out var pilot, seed);
        // The strokes have their own fixed seed, apart from the game's: two calls differ only in
        // what the arguments say.
        var strokes = new Chance(3);
        Key[] keys = [Key.Left, Key.Right, Key.Up, Key.Down];
        var way = new List<(Vector3, int, int)>();
        // 1200 steps give 30 strokes and 60 entries. A stroke is fed before its step, so that this
        // step can already take it in.
        for (var step = 1; step <= 20 * 60; step++)
        {
            if (step % 40 == 0)
                InputSystem.Feed(InputEvent.Press(keys[strokes.Next(0, 4)]));
            game.Step();
            // Drawing comes after the step and must leave no trace in the run.
            if (picturesEvery > 0 && step % picturesEvery == 0)
                Graphics.Draw();
            if (step % 20 == 0)
                way.Add((pilot.Place, pilot.Run.GetCoinNum, pilot.Run.CurBloodNum));
        }
        return way;
    }
}
