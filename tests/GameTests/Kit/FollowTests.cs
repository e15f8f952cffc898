/*
 * Tests how a camera keeps its distance, zooms, circles a target and stays in front of walls.
 * Follow puts an eye at a given place, ties it to the target and runs one step; the tests then
 * zoom or rotate it and give it seconds to settle, since it moves by a share of the remaining way.
 * The target stays at the origin, so the eye's position is also its offset from the target.
 */
using SnowTown.Kit.Cameras;
using SnowTown.Playing;

namespace GameTests.Kit;

/// <summary>The camera that follows, circles and comes nearer.</summary>
public sealed class FollowTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "NightSheet" });
    readonly SceneObject _target = new("Target");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The target and any settings are assigned inside the Add callback, so they are in place
    /// before the first step moves the camera.
    /// </summary>
    T Follow<T>(Vector3 from, Action<T>? set = null) where T : LumoSceneObjectFollow, new()
    {
        var eye = new SceneObject("Eye");
        eye.Transform.Position = from;
        var follow = eye.Add<T>(f =>
        {
            f.m_FollowTargetTrans = _target.Transform;
            set?.Invoke(f);
        });
        _game.Step();
        return follow;
    }

    /// <summary>
    /// The plain length is the distance only while the target is at the origin.
    /// </summary>
    static float Distance(LumoSceneObjectFollow follow) => follow.Transform.Position.Length();

    /// <summary>
    /// The range is 10 to 20: 30 is pulled in, 3 is pushed out, and 15 stays.
    /// </summary>
    [Theory]
    [InlineData(30, 20)]
    [InlineData(15, 15)]
    [InlineData(3, 10)]
    public void ItBeginsWithinItsRange(float from, float distance) =>
        Assert.Equal(distance, Distance(Follow<LumoSceneObjectFollow>(new(0, 0, from))), 0.001f);

    [Fact]
    public void ItComesNearerByAShareOfTheWayAndThenRests()
    {
        // 12 / 60 is a fifth per step. Zooming by 5 sets the goal at 15, so the first step covers
        // 1 of the 5 and reaches 19.
        var follow = Follow<LumoSceneObjectFollow>(new(0, 0, 20), f => f.followDumpping.Value = 12);
        var moves = 0;
        follow.OnMoveEvent = _ => moves++;
        follow.Zoom(5);
        _game.Step();
        Assert.Equal(19, Distance(follow), 0.01f);   // a fifth of the way in each of 60 steps a second
        _game.Wait(3);
        Assert.Equal(15, Distance(follow), 0.01f);
        // An approach by shares never quite arrives by itself, so the count shows that the camera
        // stops reporting moves once it is near enough.
        var rested = moves;
        _game.Wait(1);
        Assert.Equal(rested, moves);
    }

    /// <summary>
    /// After a zoom of 5 it rests at 3.1, not at the 12 - 5 = 7 that plain subtraction would give.
    /// </summary>
    [Theory]
    [InlineData(20, 2.3f)]
    [InlineData(5, 3.1f)]
    [InlineData(0, 12)]
    public void TheSpecialOneHasBoundsOfItsOwn(float zoom, float distance)
    {
        var follow = Follow<LumoSceneObjectFollowSpecial>(new(0, 0, 12));
        follow.Zoom(zoom);
        _game.Wait(5);
        Assert.Equal(distance, Distance(follow), 0.01f);
    }

    /// <summary>
    /// The angle up is held between -20 and 75 degrees. At distance 15 the height is 15 times its
    /// sine: about 14.49 for 75, -5.13 for -20 and 7.5 for 30.
    /// </summary>
    [Theory]
    [InlineData(100, 75)]
    [InlineData(-100, -20)]
    [InlineData(30, 30)]
    public void ItCirclesAndGoesBack(float up, float degrees)
    {
        var follow = Follow<LumoSceneObjectFollow>(new(0, 0, 15));
        follow.Rotate(new(90, 0));
        _game.Wait(5);
        // After a quarter turn the whole distance lies along X; which side it is on doesn't matter
        // here.
        Assert.Equal(15, MathF.Abs(follow.Transform.Position.X), 0.01f);
        follow.ReturnInitPosition();
        _game.Wait(5);
        Assert.Equal(15, follow.Transform.Position.Z, 0.01f);
        follow.Rotate(new(0, up));
        _game.Wait(5);
        Assert.Equal(15 * MathF.Sin(float.DegreesToRadians(degrees)), follow.Transform.Position.Y, 0.05f);
        // A positive product means the camera faces the target rather than away from it.
        Assert.True(Vector3.Dot(follow.Transform.Forward, -follow.Transform.Position) > 0);
        follow.Rotate(new(90, 0));   // a quick finger is far ahead of the camera
        _game.Wait(5);
        Assert.Equal(15 * MathF.Sin(float.DegreesToRadians(degrees)), follow.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void AWallKeepsItInside()
    {
        var wall = new SceneObject("Wall");
        // The wall is 1 thick around 8, so its face towards the target is at 7.5. The camera
        // wanted 15 and has to stop there.
        wall.Transform.Position = new(0, 0, 8);
        wall.Add<BoxCollider>(box => box.Size = new(10, 10, 1));
        var follow = Follow<LumoSceneObjectFollow>(new(0, 0, 15));
        _game.Wait(5);
        Assert.Equal(7.5f, follow.Transform.Position.Z, 0.01f);
    }
}
