using SnowTown.Kit.Cameras;

namespace SnowTown.Styling;

/// <summary>Where the camera stands, and how it looks: in degrees, within what carries it.</summary>
public readonly record struct CameraPose(Vector3 Position, Vector3 Angles);

/// <summary>Flies the camera of a styling scene to what matters, and then lets it follow her.</summary>
public sealed class GameDressCameraControl : SceneComponent
{
    const float GirlWidth = 280;   // screen units, with skis in her hand

    public Transform m_CameraFollowTargetTrans = null!;
    public float m_CameraZoomFactor = 0.01f;

    /// <summary>All of her.</summary>
    public CameraPose Normal = new(new(-0.19f, 1.51f, 3.29f), new(0, 180, 0));

    /// <summary>Where what carries the camera stands until it has to move.</summary>
    Vector3 CarrierStands => _carrierStands ??= Transform.Parent!.LocalPosition;
    Vector3? _carrierStands;

    public LumoSceneObjectFollowSpecial CameraFollow => field ??= Object.Get<LumoSceneObjectFollowSpecial>()!;

    public RoomBesideWheel Room => field ??= Object.Get<RoomBesideWheel>()!;

    public float CameraFollowDumpping
    {
        get => CameraFollow.followDumpping.Value;
        set => CameraFollow.followDumpping.Value = value;
    }

    /// <summary>
    /// All styling scenes see her from here: she stands at the left, before the room. What carries the camera leaves room for the
    /// tallest hat in close-ups, and has her beside the wheel.
    /// </summary>
    public static GameDressCameraControl Build(Transform girlsPlace)
    {
        var rig = girlsPlace.Object.Child("CameraRig").Transform;
        rig.LocalPosition = new(-0.2f, -0.26f, 0.6f);
        var eye = new SceneObject("Main Camera", rig) { Tag = "MainCamera" };
        eye.Transform.Position = new(0, 1.2f, 4.35f);
        eye.Transform.LookAt(new(0, 0.715f, 0.8f));
        eye.Add<Camera>(camera => camera.FieldOfView = 30);
        eye.Add<RoomBesideWheel>(room => (room.GirlsPlace, room.Width) = (girlsPlace, GirlWidth));
        eye.Add<LumoSceneObjectFollowSpecial>(follow =>
        {
            (follow.followDistanceRange, follow._farPos) = (new(1, 4), 3.4f);
            follow.obstructionLayerMask.Used = follow.followOnStart = false;
        });
        return eye.Add<GameDressCameraControl>(control =>
            (control.m_CameraFollowTargetTrans, control.Normal) =
                (girlsPlace, new(eye.Transform.LocalPosition, eye.Transform.LocalAngles)));
    }

    /// <summary>At once.</summary>
    public void Show(CameraPose pose) => (Transform.LocalPosition, Transform.LocalAngles) = (pose.Position, pose.Angles);

    void MoveCarrier(CameraPose to, float time)
    {
        var carrier = Transform.Parent!.Object;
        Tween.Cancel(carrier);
        Tween.Turn(carrier, to.Angles, time).With(Ease.OutCubic);
        Tween.Move(carrier, to.Position, time).With(Ease.OutCubic);
    }

    public void MoveCamera(CameraPose to, float time)
    {
        Tween.Cancel(Object);
        CameraFollow.Enabled = false;
        Tween.Turn(Object, to.Angles, time).With(Ease.OutCubic);
        Tween.Move(Object, to.Position, time).With(Ease.OutCubic).Then(() =>
        {
            CameraFollow.Enabled = true;
            ResetFollowTarget();
        });
    }

    /// <summary>
    /// Flies to the pose, while what carries the camera moves too, until it sees what it would see from the other pose.
    /// </summary>
    public void MoveCamera(CameraPose to, CameraPose seeingAsFrom, float time)
    {
        var turn = Turns.FromAngles(seeingAsFrom.Angles) * Quaternion.Inverse(Turns.FromAngles(to.Angles));
        MoveCamera(to, time);
        MoveCarrier(new(CarrierStands + seeingAsFrom.Position - Vector3.Transform(to.Position, turn),
            Turns.ToAngles(turn)), time);
    }

    public void MoveCameraToNormalPos(float time) => MoveCamera(Normal, Normal, time);

    public void ResumeCameraToNormalPos() => CameraFollow.ReturnInitPosition();

    public void ZoomCamera(float delta) => CameraFollow.Zoom(m_CameraZoomFactor * delta);

    /// <summary>From now on it looks at the point, as far away as she is, that lies in the middle of the picture.</summary>
    public void ResetFollowTarget()
    {
        var distance = Vector3.Dot(m_CameraFollowTargetTrans.Position - Transform.Position, Transform.Forward);
        var middle = Transform.Position + Transform.Forward * distance;
        CameraFollow.InitFollowTarget(m_CameraFollowTargetTrans, m_CameraFollowTargetTrans.ToLocal(middle));
    }
}
