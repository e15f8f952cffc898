/*
 * Checks which colliders a ray through a screen point finds, and how far different queries reach.
 * The constructor adds a main camera and notes the middle of the screen; boxes placed straight
 * ahead of the camera then lie under that point. The tests vary distance, what stands in front,
 * and whether a list on the sheet covers the view.
 */
using SnowTown.Kit.Lists;
using SnowTown.Kit.Tools;
using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Playing;

namespace GameTests.Kit.Hands;

public sealed class ColliderTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "HandsSheet" });
    readonly Vector2 _middle;

    public ColliderTests()
    {
        new SceneObject("Eye") { Tag = "MainCamera" }.Add<Camera>();
        _middle = new Vector2(Screen.Width, Screen.Height) / 2;
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The box is 2 deep, so its near face is 1 closer than the distance given.
    /// </summary>
    static Collider Box(float distance)
    {
        var box = new SceneObject("Box");
        box.Transform.Position = new(0, 0, distance);
        return box.Add<BoxCollider>(collider => collider.Size = new(10, 10, 2));
    }

    /// <summary>
    /// At 50 the ray meets the face at 49. At 150 the box still counts as touched, but its place
    /// comes back as zero; at 2000 both queries miss.
    /// </summary>
    [Theory]
    [InlineData(50, true, true)]
    [InlineData(150, true, false)]     // a thing to touch, but no place on it
    [InlineData(2000, false, false)]
    public void SomeQuestionsReachFurtherThanOthers(float distance, bool isTouched, bool hasPlace)
    {
        var box = Box(distance);
        Assert.Equal(isTouched, QWCollider.GetHitEnable(box, _middle));
        Assert.Equal(hasPlace ? distance - 1 : 0, QWCollider.GetColliderPos(box, _middle).Z, 0.01f);
        // The default point is a corner of the screen, where no box lies.
        Assert.False(QWCollider.GetHitEnable(box, default));
    }

    [Fact]
    public void TheWorldIsSeenThroughLists()
    {
        Camera.Main!.Transform.Position = new(0, 0, -10);
        var list = Ui.List(Ui.Sheet(), "List", new(400, 400), new(80, 80)).Object.Add<LumoScrollControl>();
        var box = Box(20);
        // The list covers the middle of the screen and counts as touched, yet world queries
        // through the same point must return only the box behind it.
        Assert.True(QWCollider.IsTouchCollider(null, list.Collider, _middle));
        Assert.True(QWCollider.GetHitEnable(list.Collider, _middle));
        Assert.Equal([box], QWCollider.GetHitList(_middle).Select(static hit => hit.Collider));
        Assert.Equal(box, LumoRay.RaycastByScreenPos(_middle));
    }

    [Fact]
    public void ThingsOfAKindAreFoundBehindOthers()
    {
        Box(10);
        var light = Box(20).Object.Add<Lighting>();
        Assert.Equal(2, QWCollider.GetHitList(_middle).Count);
        Assert.Equal([light], QWCollider.GetComponents<Lighting>(Camera.Main, _middle));
        // The single query looks only at the nearest hit, the plain box at 10, and so gives null.
        // The plural one goes through both hits and finds the light at 20.
        Assert.Null(QWCollider.GetComponent<Lighting>(Camera.Main, _middle));
    }
}
