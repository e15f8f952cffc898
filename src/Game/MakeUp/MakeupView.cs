/*
 * Camera distance and the girl's heading are set together here. ShowFace first turns her towards
 * the camera, then moves the camera to the near or far pose and tells the effects which one
 * applies. Girl, m_CameraControl and m_EffectControl must be assigned before that.
 */
using SnowTown.Characters.Roles;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>From where her face is seen, and that she turns it there.</summary>
public sealed class MakeupView : SceneComponent
{
    const float TurnSecondsPerCircle = 1, SecondsPerStep = 4;

    public static readonly CameraPose
        m_CameraNearPos = new(new(-0.0455f, 1.08f, 0.432f), new(0, 180, 0)),
        m_CameraFarPos = FaceStage.Far;

    public LumoRoleEntity Girl { get; set; } = null!;
    public GameDressCameraControl m_CameraControl { get; set; } = null!;
    public MakeupEffectControl m_EffectControl { get; set; } = null!;

    /// <summary>All of it, or a little nearer.</summary>
    public void ShowFace(bool zoomIn)
    {
        FaceToCamera();
        ZoomCameraToCharacter(zoomIn);
    }

    /// <summary>She turns when she looks away by more than so many degrees.</summary>
    public void FaceToCamera(float most = 0.1f)
    {
        var way = Camera.Main!.Transform.Position - Girl.Transform.Position;
        // Yaw is zero along +Z, so X comes first: a camera straight along +X gives 90 degrees.
        var yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        // The remainder folds the difference into -180 to 180: yaw -170 against angle 170 gives
        // -340, which becomes 20.
        var off = MathF.Abs(MathF.IEEERemainder(yaw - Girl.Transform.Angles.Y, 360));
        if (off <= most)
            return;
        Tween.Cancel(Girl.Object);
        // Time grows with the angle: 90 degrees take 0.25 seconds.
        Tween.Turn(Girl.Object, new(0, yaw, 0), off / 360 * TurnSecondsPerCircle, world: true).With(Ease.OutQuad);
    }

    public void ZoomCameraToCharacter(bool zoomIn)
    {
        m_EffectControl.SetCameraState(zoomIn ? MakeupEffectState.Near : MakeupEffectState.Far);
        var to = zoomIn ? m_CameraNearPos : m_CameraFarPos;
        // Time grows with the distance left, so half a unit takes 2 seconds.
        m_CameraControl.MoveCamera(to, Vector3.Distance(m_CameraControl.Transform.LocalPosition, to.Position) * SecondsPerStep);
    }
}
