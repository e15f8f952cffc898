/*
 * Builds what she can pick up: a root with a trigger box, and a model that moves on its own. The
 * templates go through Float, except the coin, which takes a smaller box from Reach and leaves its
 * motion to SnowflakeControl. FloatingPickup sits on the model, so the box on the root neither
 * turns nor bobs.
 */
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Course;

/// <summary>What she wants to touch. The boxes are larger than what is seen: missing by a hair is no fun.</summary>
static class Pickups
{
    [Template("snowflake")]
    static void Coin(SceneObject root)
    {
        CourseModels.Add(root, "Coin");
        root.Tag = "Pointer";
        Reach(root, new(1.6f, 1.6f, 1));
        root.Add<SnowflakeControl>();
    }

    [Template("magnet")]
    static void Magnet(SceneObject root) => Float(root, "Magnet", 1.3f);

    [Template("rocket")]
    static void Rocket(SceneObject root) => Float(root, "RocketPickup", 1.3f);

    [Template("snowmobileTrigger")]
    static void Snowmobile(SceneObject root) => Float(root, "Snowmobile", 0.55f, 0.55f);

    static void Float(SceneObject root, string model, float height, float scale = 1.2f)
    {
        var look = CourseModels.Add(root, model);
        (look.Transform.LocalPosition, look.Transform.LocalScale) = (new(0, height, 0), new(scale));
        // Added after height and scale are set, because its OnStart takes them as the pose to bob
        // around.
        look.Add<FloatingPickup>();
        // 2.4 high round a centre at 1.2, so the box reaches from the root's own level up to 2.4.
        Reach(root, new(2, 2.4f, 1.2f), 1.2f);
    }

    static void Reach(SceneObject root, Vector3 size, float height = 0) =>
        root.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, size, new(0, height, 0)));
}

/// <summary>Turns and bobs, so that it calls from afar.</summary>
public sealed class FloatingPickup : GameView
{
    const float TurnSpeed = 110, BobSpeed = 3, BobHeight = 0.12f;

    float _height;
    Vector3 _size;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        (_height, _size) = (Transform.LocalPosition.Y, Transform.LocalScale);
    }

    protected override void OnFrame()
    {
        // Scale zero hides it while FallView finds it before her; without a FallView it keeps
        // _size.
        Transform.LocalScale = skilData.FallView?.IsBeforeHer(Transform.Position) == true ? Vector3.Zero : _size;
        Transform.LocalAngles = new(0, Clock.Now * TurnSpeed % 360, 0);
        // Reckoned from _height, not from the present Y, or the sway would add up frame by frame:
        // 1.3 moves between 1.18 and 1.42.
        Transform.LocalPosition = Transform.LocalPosition with { Y = _height + MathF.Sin(Clock.Now * BobSpeed) * BobHeight };
    }
}
