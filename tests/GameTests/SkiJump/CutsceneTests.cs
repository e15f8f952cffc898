/*
 * Plays short camera flights through signals and checks what listeners are told, and when. The
 * constructor sets up the module, a control with three flights and one fade, and listeners that
 * write each message into _told. A test then calls Play, lets time pass and compares that list,
 * whose order matters as much as its words.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Playing;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Cutscenes;
using static SnowTown.SkiJump.Cutscenes.CameraPoint;

namespace GameTests.SkiJump;

/// <summary>Three flights of two seconds, the first two of which join: 0 to 1, 1 to 2, and 8 to 9 apart from them.</summary>
public sealed class CutsceneTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "NightSheet" });
    readonly List<string> _told = [];
    readonly Camera _camera;

    public CutsceneTests()
    {
        LumoMainController.Instance!.AddModule<CutsceneModule>();
        _camera = new SceneObject("Eye").Add<Camera>();
        new SceneObject("Control").Add<CutsceneControl>(control =>
        {
            control._targetCamera = _camera;
            control._tweenCutscenes = [Flight(Intro0Start, Intro0End), Flight(Intro0End, Intro1Start),
                Flight(Intro4Start, Intro4End)];
            control._fadeTransitions = [new() { _fadeMask = Ui.Picture(Ui.Sheet(), "Mask", null, 9, 9) }];
        });
        Get<CutscenePlayWillEndSignal>().Add(points => Tell("nearly", points));
        Get<CutscenePlayEndSignal>().Add((points, isFinished) => Tell(isFinished ? "end" : "cut", points));
        Get<TransitionPlayInSignal>().Add(_ => _told.Add("covered"));
    }

    public void Dispose() => _game.Dispose();

    static T Get<T>() => LumoRoot.GetInstance<T>()!;

    /// <summary>
    /// Points are written as their numbers, so a flight from Intro0Start to Intro0End reads "0-1".
    /// </summary>
    void Tell(string what, CutsceneFromToPoint points) => _told.Add($"{what} {(int)points.From}-{(int)points.To}");

    /// <summary>
    /// The number of a point is also its place on the X axis: Intro4Start to Intro4End flies from 8
    /// to 9 in two seconds. A camera's position thus tells which flight it is on and how far it has
    /// come.
    /// </summary>
    static TweenCutscene Flight(CameraPoint from, CameraPoint to)
    {
        var rig = new SceneObject($"{from}");
        var place = rig.Child("Turner").Child("Tilter").Child("Place").Add<RigLens>();
        rig.Add<CameraFlight>(flight =>
        {
            flight.Place = place;
            flight.Keys = [new(0, new((int)from, 0, 0), Vector3.UnitZ), new(2, new((int)to, 0, 0), Vector3.UnitZ)];
        });
        return new() { _fromToPoint = new(from, to), _tweenRootGo = rig, _targetTrans = place.Transform };
    }

    void Play(CameraPoint from, CameraPoint to, bool fades = false) => Get<PlayCutsceneSignal>().Dispatch(new(from, to), fades);

    [Fact]
    public void AFlightIsNearlyOverASecondBeforeItsEnd()
    {
        Play(Intro0Start, Intro0End);
        _game.Wait(0.9f);
        Assert.Empty(_told);
        // Now at 1.1 seconds of 2, just past the point where one second is left.
        _game.Wait(0.2f);
        Assert.Equal(["nearly 0-1"], _told);
        _game.Wait(1);
        Assert.Equal(["nearly 0-1", "end 0-1"], _told);
        Assert.Equal(1, _camera.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void FlightsThatJoinAreFlownAsOne()
    {
        Play(Intro0Start, Intro1Start);
        // Together they take four seconds, so the warning is due at 3 and the end at 4. Nothing
        // may be told at 1 or 2, where the first flight alone would have warned and ended.
        _game.Wait(2.9f);
        Assert.Empty(_told);
        _game.Wait(1.3f);
        Assert.Equal(["nearly 0-2", "end 0-2"], _told);
    }

    [Theory]
    [InlineData(Intro0Start, Intro0Start)]   // there already
    [InlineData(Intro0Start, Intro4End)]     // no way there
    public void WhoCantFlyIsThereAtOnce(CameraPoint from, CameraPoint to)
    {
        // No time passes before the check: the end is told within the call itself.
        Play(from, to);
        Assert.Equal([$"end {(int)from}-{(int)to}"], _told);
    }

    [Fact]
    public void ANewFlightCutsTheOldOneShort()
    {
        Play(Intro0Start, Intro0End);
        _game.Wait(0.5f);
        Play(Intro4Start, Intro4End);
        // The old flight had 1.5 seconds left and hadn't given its warning. It is given now,
        // before the cut, so listeners get both messages in their usual order.
        Assert.Equal(["nearly 0-1", "cut 0-1"], _told);
        Assert.Equal(8, _camera.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void BehindAFadeTheOldFlightComesToItsEnd()
    {
        Play(Intro0Start, Intro0End);
        _game.Wait(0.2f);
        Play(Intro4Start, Intro4End, fades: true);
        // The old flight isn't cut: it warns and ends behind the cover. The new one has only come
        // to its warning by now, so its end is missing from the list.
        _game.Wait(3.2f);
        Assert.Equal(["covered", "nearly 0-1", "end 0-1", "nearly 8-9"], _told);
    }

    [Fact]
    public void NobodyHearsOfAStoppedFlight()
    {
        Play(Intro0Start, Intro0End);
        _game.Wait(0.5f);
        Get<StopCutsceneSignal>().Dispatch(null);
        // Longer than the whole flight, so a late warning or end would have come.
        _game.Wait(3);
        Assert.Empty(_told);
    }
}
