/*
 * Tests the camera guides of the ski jump and the switcher that picks one of them. Guide builds a
 * guide that is turned off, below the switcher; SwitchGuide starts it after a delay, and it then
 * moves the one camera all tests share. The jumper stays at the origin, so offsets from her are
 * also places in the world.
 */
using SnowTown.Playing;
using SnowTown.SkiJump.Cameras;

namespace GameTests.SkiJump;

public sealed class CameraGuideTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "NightSheet" });
    readonly SceneObject _jumper = new("Jumper"), _camera = new("Eye");
    readonly JumpCameraGuideSwitcher _switcher;

    /// <summary>
    /// Done in the constructor because a field's initial value can't use the camera's field.
    /// </summary>
    public CameraGuideTests() => _switcher = new SceneObject("Switcher")
        .Add<JumpCameraGuideSwitcher>(s => s._targetCameraTrans = _camera.Transform);

    public void Dispose() => _game.Dispose();

    /// <summary>It stands beside the jumper and takes a second.</summary>
    T Guide<T>(Vector3 offset, Action<T>? set = null) where T : JumpCameraGuide, new()
    {
        var rig = new SceneObject("Rig", _switcher.Transform);
        rig.Add<ObjectFollow>(look => (look.Target, look.Offset, look._followDumpping) = (_jumper.Transform, offset, new()));
        return rig.Add<T>(guide =>
        {
            // Off from the start, so that it moves only when the switcher asks for it.
            guide.Enabled = false;
            set?.Invoke(guide);
        });
    }

    static void IsNear(Vector3 place, Transform camera) => Assert.InRange(Vector3.Distance(place, camera.Position), 0, 0.02f);

    [Fact]
    public void EachKindGoesItsWay()
    {
        // The move goes from one offset to another. The turn is a quarter circle around her: (3,
        // 2, 0) becomes (0, 2, 3), at the same height and distance. The zoom halves the distance:
        // (2, 4, 0) becomes (1, 2, 0).
        foreach (var (guide, end) in new (JumpCameraGuide, Vector3)[]
            {
                (Guide<JumpCameraGuideMove>(new(1, 2, 3), move => move._toOffset = new(4, 2, 0)), new(4, 2, 0)),
                (Guide<JumpCameraGuideRotate>(new(3, 2, 0)), new(0, 2, 3)),
                (Guide<JumpCameraGuideZoom>(new(2, 4, 0)), new(1, 2, 0)),
            })
        {
            _switcher.SwitchGuide(guide, 0);
            _game.Wait(1.1f);
            IsNear(end, _camera.Transform);
        }
    }

    [Fact]
    public void OnlyTheLastGuideThatWasAskedForGetsTheCamera()
    {
        var late = Guide<JumpCameraGuideMove>(new(9, 0, 0), move => move._toOffset = new(9, 0, 0));
        var early = Guide<JumpCameraGuideMove>(new(1, 0, 0), move => move._toOffset = new(1, 0, 0));
        // This one is due after half a second, but the next call must cancel it. After a full
        // second the camera would otherwise be at 9.
        _switcher.SwitchGuide(late, 0.5f);
        _switcher.SwitchGuide(early, 0);
        _game.Wait(1);
        IsNear(new(1, 0, 0), _camera.Transform);
        Assert.False(late.Enabled);
    }

    /// <summary>A guide that is asked again goes on; one that was off begins anew.</summary>
    [Fact]
    public void AskingTwiceRestartsNothing()
    {
        var guide = Guide<JumpCameraGuideMove>(default, move => move._toOffset = new(10, 0, 0));
        _switcher.SwitchGuide(guide, 0);
        _game.Wait(0.5f);
        _switcher.SwitchGuide(guide, 0);
        _game.Step();
        // Half of the way to 10 is done. A restart would have put the camera back near 0.
        Assert.InRange(_camera.Transform.Position.X, 4.5f, 6);
        guide.Enabled = false;
        _switcher.SwitchGuide(guide, 0);
        _game.Step();
        Assert.InRange(_camera.Transform.Position.X, 0, 1);
    }
}
