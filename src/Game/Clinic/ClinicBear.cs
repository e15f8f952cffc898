/*
 * Animates the bear beside the patient from timed poses. Plan stores a list of poses and the
 * moment it began; OnFrame samples it through PoseAt, adds breath and a turn of the head towards
 * Watched, and writes the angles of head and paws. Answer picks the list for a tool. GoToHerArms
 * starts a coroutine that writes only the root transform, so the ride and the poses run side by
 * side.
 */
using SnowTown.Characters.Roles;

namespace SnowTown.Clinic;

/// <summary>What he does with paws and head. Degrees; a paw hangs at 0, points ahead at 0.5 and is up at 1.</summary>
/// <param name="Hides">Both paws over his eyes, 0 to 1.</param>
readonly record struct BearPose(float Left = 0, float Right = 0, float Hides = 0, float Nod = 0, float Turn = 0, float Tilt = 0)
{
    public static BearPose Between(in BearPose a, in BearPose b, float t) => new(
        float.Lerp(a.Left, b.Left, t), float.Lerp(a.Right, b.Right, t), float.Lerp(a.Hides, b.Hides, t),
        float.Lerp(a.Nod, b.Nod, t), float.Lerp(a.Turn, b.Turn, t), float.Lerp(a.Tilt, b.Tilt, t));
}

/// <summary>
/// Her bear came along. He is more afraid than she is: what could frighten a child frightens him first, and nothing ever happens
/// to him.
/// </summary>
public sealed class ClinicBear : SceneComponent
{
    const float Follows = 0.6f;   // of the way, with his head
    /// <summary>
    /// Longer is added in proportion to Hides: with both paws over his eyes they have scale 1.3.
    /// </summary>
    const float Size = 0.42f, Longer = 0.3f;   // his arms, while he hides
    /// <summary>
    /// Counted from the injector's answer, 3.15 falls just before the key at 3.3, where his right
    /// paw is up at 0.95.
    /// </summary>
    const float PlasterAfter = 3.15f, Hugged = 0.33f;   // his size in her arms

    /// <summary>Seconds from the bed to her arms.</summary>
    public const float Hop = 0.5f;

    /// <summary>
    /// Seat is a place in the world; InHerArms is an offset from her chest bone, turned by her
    /// rotation in Ride.
    /// </summary>
    static readonly Vector3 Seat = new(-0.435f, 0.40f, 0), InHerArms = new(0.010f, -0.265f, 0.122f);

    static readonly BearPose Hiding = new(Hides: 1, Nod: 8);

    /// <summary>Seconds since the tool has found its place. Her clips keep the same time.</summary>
    static readonly Dictionary<GameClinicItemId, (float At, BearPose Pose)[]> Answers = new()
    {
        [GameClinicItemId.Injector] =
        [
            (0.2f, new(0.4f, 0.4f, Turn: 20)), (0.6f, Hiding), (2.35f, Hiding),
            (2.75f, new(0.5f, 0.3f, 0.45f, Turn: 22, Tilt: 8)),
            (3.3f, new(0.05f, 0.95f, Nod: -8, Tilt: -8)), (3.9f, new(0.05f, 0.85f, Nod: -10, Tilt: 6)), (4.4f, default),
        ],
        [GameClinicItemId.Thermometer] =
            [(0.6f, new(Turn: 28, Nod: -6)), (1.6f, new(Turn: 30, Nod: 4)), (2.6f, new(0.3f, 0.3f, Turn: 30, Nod: -10)),
            (3.2f, new(Nod: 10)), (3.5f, default)],
        [GameClinicItemId.Stethoscope] =
        [
            (0.5f, new(Turn: 24, Tilt: 8)), (1.3f, new(Right: 0.35f, Nod: 4)), (2.2f, new(Right: 0.42f, Tilt: 8)),
            (3.1f, new(Right: 0.35f, Tilt: -6)), (4.6f, new(Nod: 8)), (5.1f, default),
        ],
        [GameClinicItemId.Pill] = [(0.4f, new(Turn: 24, Nod: 6, Tilt: 12)), (1.0f, new(0.3f, 0.3f, 0.3f, Turn: 20)), (1.9f, new(0.9f, 0.9f, Nod: -10)), (2.5f, default)],
        [GameClinicItemId.Spray] = [(0.3f, new(0.2f, 0.2f, Turn: -30, Tilt: -6)), (1.2f, new(0.2f, 0.2f, Turn: -26)), (1.7f, default)],
        [GameClinicItemId.Cotton] = [(0.4f, new(Turn: 26, Nod: 12)), (1.2f, new(Turn: 30, Nod: 18, Tilt: 6)), (1.7f, default)],
        [GameClinicItemId.IceBag] = [(0.4f, new(0.3f, 0.3f, Nod: 6)), (0.9f, new(0.42f, 0.42f, 0.2f, Nod: 12, Tilt: 4)),
            (1.9f, new(0.42f, 0.42f, 0.2f, Nod: 12, Tilt: -4)), (2.8f, new(Nod: -6, Turn: 18)), (3.9f, default)],
        [GameClinicItemId.Perspective] = [(0.5f, new(Right: 0.95f, Nod: -6)), (0.9f, new(Right: 0.75f, Tilt: 8)), (1.3f, new(Right: 0.95f, Tilt: -4)), (2, default)],
    };

    Transform _head = null!;
    (Transform Paw, int Side)[] _paws = [];
    (float At, BearPose Pose)[] _plan = [];
    BearPose _from, _now;
    float _since;
    /// <summary>
    /// Smoothed direction of his gaze in the space of the head's parent; +Z is straight ahead.
    /// </summary>
    Vector3 _look = Vector3.UnitZ;

    public LumoRoleEntity? Friend { get; set; }

    /// <summary>He turns his head after it.</summary>
    public Transform? Watched { get; set; }
    public Transform Head => _head;

    public static ClinicBear Add()
    {
        var bear = Resources.Get<ObjectTemplate>("Clinic/Bear")!.Create();
        (bear.Transform.Position, bear.Transform.LocalAngles, bear.Transform.LocalScale) = (Seat, new(0, 14, 0), new(Size));
        return bear.Add<ClinicBear>();
    }

    protected override void OnWake()
    {
        _head = Transform.Find("Head")!;
        // The order matters: GetPlaster takes the right paw by index 1. The sign mirrors the
        // directions in Show and selects Left or Right in OnFrame.
        _paws = [(Transform.Find("LeftArm")!, 1), (Transform.Find("RightArm")!, -1)];
        // hello
        Plan([(0.3f, default), (0.9f, new(Right: 0.9f, Nod: -8, Tilt: 6)), (1.3f, new(Right: 0.7f, Nod: -6)),
            (1.6f, new(Right: 0.9f, Nod: -8, Tilt: 6)), (2.3f, default)]);
    }

    /// <summary>
    /// Blending starts from the pose last shown, so a new plan can cut off another midway without a
    /// jump. Times must ascend. The last pose stays until the next plan, so a list that is to end
    /// at rest closes with default.
    /// </summary>
    internal void Plan((float At, BearPose Pose)[] plan) => (_plan, _from, _since) = (plan, _now, Clock.Now);

    /// <summary>
    /// Needs an entry in Answers for the id, as the lookup throws without one.
    /// </summary>
    public void Answer(GameClinicItemId id)
    {
        Plan(Answers[id]);
        if (id == GameClinicItemId.Injector)
            Run(GetPlaster());
    }

    /// <summary>Nobody has hurt him, but she got one.</summary>
    IEnumerator GetPlaster()
    {
        // Runs apart from the plan: if another answer replaces the poses meanwhile, the plaster
        // still comes.
        yield return Wait.Seconds(PlasterAfter);
        ClinicSpots.Stick(_paws[1].Paw, new(0, -0.19f, 0), default, 2.4f);
        if (Friend.Exists())
            ClinicSpots.AddPlaster(Friend.Animation.animator.Transform);
    }

    /// <summary>For the rest of the visit.</summary>
    public void GoToHerArms()
    {
        // A single key without default after it, so his paws stay stretched ahead at 0.5.
        Plan([(0.4f, new(0.5f, 0.5f, Nod: -6))]);
        Run(Ride());
    }

    IEnumerator Ride()
    {
        var chest = Friend!.Animation.animator.Transform.Find("Bip001 Spine2")!;
        var (from, turn) = (Transform.Position, Transform.Rotation);
        // The loop has no exit: after the hop he is still placed at her chest each frame and so
        // follows her clip. This counts on Ease.Smooth staying at 1 for inputs above 1.
        for (var start = Clock.Now; ;)
        {
            var share = Ease.Smooth.At((Clock.Now - start) / Hop);
            Transform.Position = Vector3.Lerp(from, chest.Position + Vector3.Transform(InHerArms, Friend.Transform.Rotation),
                share) + new Vector3(0, 0.12f * MathF.Sin(share * MathF.PI), 0);
            Transform.Rotation = Quaternion.Slerp(turn, Friend.Transform.Rotation, share);
            Transform.LocalScale = new(float.Lerp(Size, Hugged, share));
            yield return null;
        }
    }

    protected override void OnFrame()
    {
        _now = PoseAt(Clock.Now - _since);
        var breath = MathF.Sin(Clock.Now * 1.9f);
        // Taking off the head's own position turns the point into a direction. From Hides 0.5 on,
        // or with nothing to watch, he looks ahead.
        var aim = Watched is { } thing && _now.Hides < 0.5f   // else an eye would come out behind a paw
            ? _head.Parent!.ToLocal(thing.Position) - _head.LocalPosition : Vector3.UnitZ;
        // Covers about a tenth of the remaining way per frame at 60 frames a second; the cap at 1
        // keeps a long frame from overshooting.
        _look = Vector3.Lerp(_look, Vector3.Normalize(aim), MathF.Min(1, 6 * Clock.Delta));
        var turn = float.RadiansToDegrees(MathF.Atan2(_look.X, _look.Z)) * Follows;
        // Looking up has a positive Y and lowers the nod: at 0.5 it takes off 40 * 0.5 * 0.6 = 12
        // degrees.
        _head.LocalAngles = new(_now.Nod + 1.2f * breath - 40 * _look.Y * Follows, _now.Turn + turn,
            _now.Tilt + 2 * MathF.Sin(Clock.Now * 0.7f));
        foreach (var (paw, side) in _paws)
            Show(paw, side, (side > 0 ? _now.Left : _now.Right) + 0.02f * breath);
    }

    /// <summary>
    /// Walks to the first key still ahead and blends from the one before it. For the injector, 0.4
    /// seconds lies halfway between the keys at 0.2 and 0.6. Before the first key it blends from
    /// _from; past the last one it returns that last pose.
    /// </summary>
    BearPose PoseAt(float time)
    {
        var (from, began) = (_from, 0f);
        foreach (var (at, pose) in _plan)
        {
            if (time < at)
                return BearPose.Between(from, pose, Ease.Smooth.At((time - began) / (at - began)));
            (from, began) = (pose, at);
        }
        return from;
    }

    /// <summary>
    /// Turns a lift into a direction in two stretches, hanging to ahead and ahead to up: 0.25 is
    /// halfway along the first, 0.75 halfway along the second.
    /// </summary>
    void Show(Transform paw, int side, float lifted)
    {
        Vector3 hangs = new(side * 0.35f, -1, 0.25f), ahead = new(side * 0.35f, 0, 0.9f), up = new(side * 0.55f, 1, 0.25f),
            eyes = new(-side * 0.15f, 0.28f, 0.29f);
        var way = lifted < 0.5f ? Vector3.Lerp(Vector3.Normalize(hangs), ahead, lifted * 2)
            : Vector3.Lerp(ahead, Vector3.Normalize(up), lifted * 2 - 1);
        // Hiding also has two stretches: up to 0.5 the paw goes to a point out in front, then on
        // to the eyes, across the middle. At 0.45 it is 90 percent of the way to the front point
        // and not yet turning to the eyes.
        if (_now.Hides > 0)
            way = Vector3.Lerp(Vector3.Lerp(Vector3.Normalize(way), new(side * 0.5f, 0, 0.9f), Math.Min(1, _now.Hides * 2)),
                Vector3.Normalize(eyes), Math.Max(0, _now.Hides * 2 - 1));
        paw.LocalRotation = Arc(-Vector3.UnitY, Vector3.Normalize(way));
        paw.LocalScale = new(1 + Longer * _now.Hides);
    }

    /// <summary>
    /// Shortest rotation between two unit vectors. Exactly opposite ones would give a zero
    /// quaternion that can't be normalized; the forward part in each direction of Show keeps the
    /// paw from pointing straight up.
    /// </summary>
    static Quaternion Arc(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
}
