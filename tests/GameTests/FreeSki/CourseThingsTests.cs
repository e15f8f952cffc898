/*
 * Checks the things on the course by their effect on a runner in a real game: coins, bridges,
 * obstacles, the snowmobile and the rocket. For each test a game is started and a Pilot brings the
 * runner onto the slope. The tests then place things relative to her, or call a control directly,
 * and let game time pass with Wait, Step or Until. Dispose ends the game and fails a test that
 * left errors in the journal.
 */
using System.IO;
using SnowTown.FreeSki;
using SnowTown.FreeSki.Course;
using SnowTown.FreeSki.Runner;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Playing.Skiing;

namespace GameTests.FreeSki;

/// <summary>What lies and stands on the course, next to a real runner.</summary>
public sealed class CourseThingsTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so the game is there when the pilot
    /// needs it.
    /// </summary>
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    readonly Pilot _pilot;

    public CourseThingsTests() => (_pilot = new Pilot(_game)).Start();

    public void Dispose()
    {
        // The magnet's state is static and would outlast the game, even when a test breaks off
        // while it is on.
        FreeSkiingGameData.IsmagnetState = false;
        _game.Dispose();
        // Looked at after the game is closed, so that errors during closing count too.
        Assert.Empty(_game.Journal.Errors);
    }

    SceneObject PutCoin(float ahead)
    {
        var coin = LumoLoad.InstantiateOrCreate("snowflake");
        coin.Transform.Position = _pilot.Place + new Vector3(6, 3, ahead);   // too far aside to be touched
        return coin;
    }

    [Fact]
    public void AMagnetPullsOnlyCoinsAheadAndOnlyWhileItWorks()
    {
        var (behind, ahead) = (PutCoin(-4), PutCoin(8));
        var (behindAt, aheadAt) = (behind.Transform.Position, ahead.Transform.Position);
        // With the magnet off nothing may move; otherwise the later movement would prove little.
        _game.Wait(0.1f);
        Assert.Equal(aheadAt, ahead.Transform.Position);

        FreeSkiingGameData.IsmagnetState = true;
        _game.Wait(0.1f);
        FreeSkiingGameData.IsmagnetState = false;
        var pulledTo = ahead.Transform.Position;
        _game.Wait(0.1f);
        // The coins lie 6 to the right of her, so a pull towards her makes X smaller.
        Assert.True(pulledTo.X < aheadAt.X);
        Assert.Equal(pulledTo, ahead.Transform.Position);
        Assert.Equal(behindAt, behind.Transform.Position);
    }

    [Fact]
    public void OnlyTheRunnerBreaksAPlankAndTheOthersHold()
    {
        var bridge = MakePlankBridge();
        _game.Wait(0.1f);
        var heights = bridge.parts.ConvertAll(plank => plank.Transform.Position.Y);
        // Both touches are reported to the bridge directly: a snowman on plank 0 and the runner on
        // plank 1. Only plank 1 may sink.
        bridge.OnEnterTrigger(new SceneObject("Snowman"), bridge.parts[0].Get<ColliderTrigger>()!);
        bridge.OnEnterTrigger(_pilot.Run.Runner!, bridge.parts[1].Get<ColliderTrigger>()!);
        _game.Wait(0.3f);
        for (var i = 0; i < heights.Count; i++)
            Assert.Equal(i == 1, bridge.parts[i].Transform.Position.Y < heights[i]);
    }

    /// <summary>Chance decides which bridge a crevasse gets.</summary>
    BridgeTypeOne MakePlankBridge()
    {
        // Makes the same part anew until chance gives it planks. The step lets the part set itself
        // up before it is searched, and parts with another bridge are removed. The distance of
        // 5000 keeps them away from the runner.
        for (var tries = 0; tries < 30; tries++)
        {
            var part = EnvironmnetControl.Instance!.RockyPartList[1].Create();
            part.Transform.Position = new(0, 0, 5000);
            _game.Step();
            if (part.Get<BridgeTypeOne>(Search.Below) is { } bridge)
                return bridge;
            part.Destroy();
        }
        throw new InvalidOperationException("Thirty crevasses, and no bridge of planks");
    }

    [Fact]
    public void BeginnersMeetNeitherRocketsNorPloughs()
    {
        var course = EnvironmnetControl.Instance!;
        var (whole, requests) = (0, 0);
        // Asks for layouts until special items are allowed, so each one requested here is a
        // beginner's. It ends only because the requests themselves move the course on.
        while (!course.CanCreateSpecialItem())
        {
            Assert.NotNull(course.GetObstacleConfig(TrackType.Forest, specify: false, index: 0));
            whole += course.needAllshow ? 1 : 0;
            requests++;
        }
        // Some of these layouts are shown whole, but no more than one beyond the number of front
        // tracks.
        Assert.InRange(whole, 1, course.frontTrackNum + 1);
        Assert.True(requests > whole);
        // An index past the end and a landscape without layouts both give null instead of
        // throwing.
        Assert.Null(course.GetObstacleConfig(TrackType.Rocky, specify: true, index: 999));
        Assert.Null(course.GetObstacleConfig(TrackType.None, specify: false, index: 0));
    }

    [Fact]
    public void ASavedLayoutComesBack()
    {
        var file = Path.GetTempFileName();
        var layout = ObstacleConfigData.JsonToData(EnvironmnetControl.Instance!.ForestConfigs[0].Text);
        layout.SaveData(file);
        var read = ObstacleConfigData.JsonToData(File.ReadAllText(file));
        File.Delete(file);
        // Tuples compare by value, so name, position and rotation must all survive exactly, and in
        // the same order.
        Assert.Equal(layout.obstacles.Select(Describe), read.obstacles.Select(Describe));

        static (string, Vector3, Vector3) Describe(ObstacleInfo thing) => (thing.obstacleName, thing.pos, thing.rotate);
    }

    /// <summary>Also in the middle of a lane change.</summary>
    [Fact]
    public void SomethingBigEndsHerRideAndSheGlidesToAFreeLane()
    {
        _pilot.Run.Runner!.Get<CharacterMoveControl>()!.ChangeOnMobile();
        _game.Wait(1);
        // Pressed so briefly that she is still between two lanes when the snowman, 2 ahead, is
        // reached.
        _game.Press(Key.Right, 0.1f);
        LumoLoad.InstantiateOrCreate("Obstacles/Snowman").Transform.Position = _pilot.Place + Vector3.UnitZ * 2;
        _game.Until(() => !_pilot.Run.Runner!.GetAll<SnowmobileControl>(Search.Below).Any(), 1);
        // x holds her place in the frame before. At 0.3 a frame at most, a jump to another lane
        // fails while a glide passes.
        for (var (step, x) = (0, _pilot.Place.X); step < 40; step++)
        {
            _game.Step();
            Assert.InRange(_pilot.Place.X, x - 0.3f, x + 0.3f);
            x = _pilot.Place.X;
        }
    }

    /// <summary>She doesn't sit in the air until her legs are straight, and nothing of it flies on with her.</summary>
    [Fact]
    public void ARocketPullsHerOffTheSnowmobileWhichShrinksAway()
    {
        var runner = _pilot.Run.Runner!;
        runner.Get<CharacterMoveControl>()!.ChangeOnMobile();
        _game.Wait(1);
        runner.Get<CharacterMoveControl>()!.ChangeToFly();
        _game.Wait(0.1f);
        // Shortly after the change the snowmobile still hangs below her, and 0.3 later it must be
        // gone. The two checks together rule out both vanishing at once and flying along.
        Assert.Single(runner.GetAll<SnowmobileControl>(Search.Below));
        _game.Wait(0.3f);
        Assert.Empty(runner.GetAll<SnowmobileControl>(Search.Below));
    }
}
