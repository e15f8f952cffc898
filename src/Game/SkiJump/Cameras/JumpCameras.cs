using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Cameras;

/// <summary>Stays where it was put, and turns after its target.</summary>
sealed class StandingLook : ObjectOffsetLook
{
    protected override bool UpdatePosition() => false;
}

/// <summary>
/// How a jump is filmed: one shot for each thing that she does. On the track each begins where the last one ended.
/// </summary>
static class JumpCameras
{
    /// <param name="On">What she does.</param>
    /// <param name="Stands">The camera stays where she was and turns after her, as on television.</param>
    /// <param name="OnSlope">The offsets are turned with the snow below her.</param>
    /// <param name="From">Metres from her feet; +z is her way.</param>
    /// <param name="To">Where the camera goes meanwhile.</param>
    /// <param name="Seconds">How long it takes.</param>
    /// <param name="Ease">How it starts and ends.</param>
    /// <param name="Look">What stands in the middle of the picture, from her feet.</param>
    /// <param name="Lens">Degrees, from and to; for a camera that stands, metres of the picture's height.</param>
    /// <param name="Hill">Only there; none: everywhere.</param>
    readonly record struct Shot(
        RoleStatus On, Vector3 From, Vector3 To, float Seconds, Ease Ease, Vector3 Look, (float, float) Lens,
        bool OnSlope = false, bool Stands = false, HillType Hill = HillType.None);

    // Over her shoulder into the deep.
    static readonly Vector3 Waits = new(1.5f, 2.2f, -2.3f), WaitsFor = new(0.3f, 0.2f, 5);
    const float WaitingLens = 48;

    static readonly Vector3 PastHerFace = new(-1.65f, -0.5f, 3.25f), BehindHer = new(-3.3f, 1.7f, -1.7f),
        Chest = new(0, 0.95f, 0.7f);

    /// <summary>Behind her the slope rises: the camera would look below the snow before she lands.</summary>
    const float OverSnow = 1.1f;

    static readonly Shot[] Play =
    [
        new(RoleStatus.Preparing, Waits, new(0.95f, 2, -2.5f), 2.4f, Ease.InOutSine, WaitsFor, (WaitingLens, 54), OnSlope: true),
        new(RoleStatus.RunStarting, new(0.95f, 2, -2.5f), new(0, 1.9f, -3.3f), 1, Ease.InQuad, new(0, 0.5f, 5), (54, 48), OnSlope: true),
        new(RoleStatus.Running, new(0, 1.9f, -3.3f), new(0, 1.35f, -3.9f), 2.2f, Ease.InQuad, new(0, 0.6f, 5), (48, 68), OnSlope: true),
        new(RoleStatus.PreparingTakingOff, new(0.2f, 1.6f, -3.7f), new(1.25f, 2, -3.1f), 0.7f, Ease.OutCubic, new(0.35f, 0.1f, 4), (58, 46),
            OnSlope: true),
        new(RoleStatus.Flying, PastHerFace, BehindHer, 2.9f, Ease.InOutSine, Chest, (47, 52), Hill: HillType.Small),
        new(RoleStatus.Flying, PastHerFace, BehindHer, 4.4f, Ease.InOutSine, Chest, (47, 52), Hill: HillType.Middle),
        new(RoleStatus.Flying, PastHerFace, BehindHer, 6.2f, Ease.InOutSine, Chest, (47, 52), Hill: HillType.Large),
        new(RoleStatus.Falling, new(-3.6f, 0.9f, 3.4f), new(-4.2f, 1.3f, 2.6f), 2, Ease.OutCubic, new(0, 0.7f, 0), (50, 46)),
        // She is on the left: the result comes beside her.
        new(RoleStatus.Landing, new(-2.3f, 0.75f, 2.6f), new(-1.5f, 1, 3.6f), 1.8f, Ease.OutCubic, new(-0.75f, 0.85f, 0), (58, 46), OnSlope: true),
        new(RoleStatus.End, new(-1.7f, 0.55f, 4.3f), new(-1.4f, 0.85f, 3.8f), 2, Ease.InOutSine, new(-1.05f, 1.15f, 0), (42, 40)),
    ];

    static readonly Shot[] Television =
    [
        new(RoleStatus.RunStarting, new(-1.1f, 0.7f, 8), default, 1.4f, Ease.Linear, new(0, 1.1f, 0), (4.6f, 3.6f), OnSlope: true, Stands: true),
        new(RoleStatus.Running, new(2.7f, 1.5f, 16), default, 2.2f, Ease.InQuad, new(0, 0.8f, 0), (5, 3.4f), OnSlope: true, Stands: true),
        new(RoleStatus.Flying, new(-6.5f, -13.5f, 27), default, 1.9f, Ease.InQuad, new(0, 0.7f, 0), (4.2f, 3.1f), Stands: true),
        new(RoleStatus.Falling, new(2.2f, 0.7f, 4.6f), new(4.2f, 1.3f, 2.6f), 2, Ease.OutCubic, new(0, 0.7f, 0), (50, 46)),
        new(RoleStatus.Landing, new(2.3f, 0.75f, 2.6f), new(1.5f, 1, 3.3f), 1.8f, Ease.OutCubic, new(0, 0.85f, 0), (58, 44), OnSlope: true),
        new(RoleStatus.Ending, new(-2.3f, 0.45f, 4.6f), new(-1.1f, 0.85f, 3.6f), 2, Ease.InOutSine, new(0, 1.1f, 0), (42, 40)),
    ];

    /// <summary>
    /// Before the edge, between the rails: opponents come from higher up than the player, but nobody slides past the camera.
    /// </summary>
    static readonly Shot OnTable = new(RoleStatus.PreparingTakingOff, default, default, 1.25f, Ease.InQuad, new(0, 0.95f, 0),
        (3.6f, 2.9f), Stands: true);
    static readonly Vector3 BeforeEdge = new(-0.6f, 2.4f, 7);

    /// <summary>On the larger hills a second camera takes over in mid-air: it waits where she will land.</summary>
    static readonly Shot MidAir = new(RoleStatus.Flying, default, default, 2, Ease.Linear, new(0, 0.8f, 0), (3.8f, 3.3f),
        Stands: true);
    const float AboveSnow = 4;   // who slides there already isn't in the air

    // Metres along the hill: where it takes over, and where it stands. At night the moon is behind her then.
    static readonly (HillType Hill, float From, float At, float Aside)[] Landings =
        [(HillType.Middle, 94, 142, 7), (HillType.Large, 116, 194, -1.5f)];

    /// <summary>Play and replay hand the same camera to each other, so both groups hang below one switcher.</summary>
    public static void Build(SceneObject parent, JumpStage stage, JumpRoleBase player, JumpRoleBase replayed)
    {
        var switcher = AddSwitcher(parent, stage);
        AddGroup(switcher, Play, player, isReplay: false);
        AddReplay(switcher, stage, replayed);
    }

    public static void BuildReplay(SceneObject parent, JumpStage stage, JumpRoleBase replayed) =>
        AddReplay(AddSwitcher(parent, stage), stage, replayed);

    /// <summary>Where the camera stands before she does anything on a hill: just where the first shot begins.</summary>
    public static Transform AddWaitingPlace(JumpHill hill)
    {
        var (from, to) = (hill.HillType.Shape().Track[0], hill.HillType.Shape().Track[1]);
        var slope = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.Atan2(from.Y - to.Y, to.X - from.X));
        var place = hill.Object.Child("CameraStart");
        place.Transform.Position = hill.StartPoint.Position + Vector3.Transform(Waits, slope);
        place.Transform.LookAt(hill.StartPoint.Position + Vector3.Transform(WaitsFor, slope));
        place.Add<RigLens>(lens => lens.Degrees = WaitingLens);
        return place.Transform;
    }

    static SceneObject AddSwitcher(SceneObject parent, JumpStage stage) =>
        parent.Child("Cameras").Add<JumpCameraGuideSwitcher>(switcher =>
            switcher._targetCameraTrans = stage.Camera.Transform).Object;

    static void AddReplay(SceneObject switcher, JumpStage stage, JumpRoleBase replayed)
    {
        var group = AddGroup(switcher, Television, replayed, isReplay: true);
        foreach (var hill in stage.Hills)
            AddTable(group, hill);
        foreach (var (type, from, at, aside) in Landings)
            AddMidAir(group, stage.Hills.First(hill => hill.HillType == type), from, at, aside);
    }

    static SceneObject AddGroup(SceneObject switcher, Shot[] shots, JumpRoleBase jumper, bool isReplay)
    {
        var group = switcher.Child(isReplay ? "Replay" : "Play");
        // Before the rigs, which look where the points are.
        var level = group.Child("Level").Add<JumperPoint>(point => point.Jumper = jumper);
        var slope = group.Child("Slope").Add<JumperPoint>(point => (point.Jumper, point.LiesOnSlope) = (jumper, true));
        group.Add<JumpCameraGuideRoleStatusGroup>(rules =>
        {
            rules._isReplayMode = isReplay;
            foreach (var shot in shots)
                rules._guideInfos.Add(Rule(shot, AddGuide(group, shot, (shot.OnSlope ? slope : level).Transform)));
        });
        return group;
    }

    static void AddTable(SceneObject group, JumpHill hill)
    {
        var (shot, shape) = (OnTable with { Hill = hill.HillType }, hill.HillType.Shape());
        var place = hill.Transform.Position + BeforeEdge + new Vector3(0, 0, shape.TableEndZ);
        group.Get<JumpCameraGuideRoleStatusGroup>()!._guideInfos.Add(
            Rule(shot, AddGuide(group, shot, group.Transform.Find("Level")!, place)));
    }

    static void AddMidAir(SceneObject group, JumpHill hill, float from, float at, float aside)
    {
        const float high = 100;
        var air = group.Child($"{hill.HillType}MidAir");
        air.Transform.Position = Above(from, AboveSnow + high / 2);
        var area = air.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(20, high, 2), true));
        group.Add<JumpCameraGuideAreaGroup>(rules =>
        {
            rules._isReplayMode = true;
            rules._guideInfos.Add(new()
            {
                _trigger = area, _guides = [AddGuide(air, MidAir, group.Transform.Find("Level")!, Above(at, 2.5f, aside))],
                _applicableHillTypes = [hill.HillType],
            });
        });

        Vector3 Above(float z, float height, float x = 0) =>
            hill.Transform.Position + new Vector3(x, hill.HillType.Shape().HeightAt(z) + height, z);
    }

    static JumpCameraRoleStatusGuideInfo Rule(Shot shot, JumpCameraGuide guide)
    {
        var rule = new JumpCameraRoleStatusGuideInfo { _trigger = shot.On, _guides = [guide] };
        if (shot.Hill != HillType.None)
            rule._applicableHillTypes = [shot.Hill];
        return rule;
    }

    /// <param name="place">Of a camera that doesn't come to her.</param>
    static JumpCameraGuide AddGuide(SceneObject group, Shot shot, Transform target, Vector3? place = null)
    {
        var rig = group.Child($"{shot.On}{(shot.Hill == HillType.None ? "" : shot.Hill)}");
        rig.Add<RigLens>();
        if (place is { } stand)
        {
            rig.Transform.Position = stand;
            rig.Add<StandingLook>(look => Aim(look, shot, target));
        }
        else if (shot.Stands)
            rig.Add<ObjectOffsetLook>(look => Aim(look, shot, target));
        else
            rig.Add<ObjectFollow>(look =>
            {
                Aim(look, shot, target);
                look._followDumpping = new();   // it would trail behind by metres
                if (shot.On == RoleStatus.Flying && target.Object.Get<JumperPoint>() is { } point)
                    look.LeastHeight = at => point.Jumper.CurrHill is { } hill ? hill.SnowAt(at.Z) + OverSnow : float.MinValue;
            });
        return rig.Add<JumpCameraGuideMove>(guide =>
        {
            guide.Enabled = false;
            (guide._toOffset, guide._duration, guide._tweenType) = (shot.Stands ? shot.From : shot.To, shot.Seconds, shot.Ease);
            if (shot.Stands)
                guide._height = shot.Lens;
            else
                guide._lens = shot.Lens;
        });
    }

    static void Aim(ObjectOffsetLook look, Shot shot, Transform target)
    {
        look.Enabled = false;
        (look.Target, look.Offset, look._lookOffset) = (target, shot.From, shot.Look);
        look._offsetSpace = shot.OnSlope ? OffsetSpace.Local : OffsetSpace.World;
    }
}
