/*
 * Moves the studio camera between numbered places and keeps it drifting at each. OnStart sets
 * place 0 and starts the drift; MoveIn replaces the running routine with a flight that ends in a
 * new drift, while OnFrame separately turns the camera towards neck. A place's index picks its
 * position and opening, so those arrays need an entry for each index used.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit.Tweens;
using SnowTown.Presentation;

namespace SnowTown.CoverShoot;

/// <summary>The camera drifts a little round its place, keeps her in its middle, and comes closer with every shot.</summary>
public sealed class CoverShootCameraControl : GameView
{
    const float StepSeconds = 5, Inert = 0.95f;

    static readonly string[] Bones = ["Bip001 Spine", "Bip001 Spine1", "Bip001 Neck"];

    /// <summary>Six steps lead back to where it began.</summary>
    static readonly Vector3[] Steps =
        [new(0.5f, 0, 0.5f), new(-0.5f, 0.5f, -0.5f), new(-0.5f, -0.5f, -0.5f), new(0.5f, -0.5f, 0.5f), new(0.5f, 0.5f, 0.5f),
        new(-0.5f, 0, -0.5f)];

    float movescale = 0.5f;
    Routine? m_MoveCoroutine;
    LumoRoleEntity? mainCharacter;
    Transform? neck;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    public Vector3[] m_CameraPos { get; set; } = [];
    public Vector3[] m_CameraAngel { get; set; } = [];

    /// <summary>Degrees; the lens narrows on the way in, so that her nose doesn't grow.</summary>
    public float[] Openings { get; set; } = [];

    protected override void OnStart()
    {
        base.OnStart();
        setPos(0);
        m_MoveCoroutine = Run(Drift());
    }

    void setPos(int index)
    {
        (Transform.LocalPosition, Transform.LocalAngles) = (m_CameraPos[index], m_CameraAngel[index]);
        Object.Get<Camera>()!.FieldOfView = Openings[index];
    }

    public void MoveIn(int index)
    {
        m_MoveCoroutine?.Stop();
        SetFlowBone(index);
        m_MoveCoroutine = Run(ComeTo(index));
    }

    /// <summary>Back to the whole studio; from now on it watches this place, wherever she goes.</summary>
    public void StepBack(Transform middle)
    {
        // MoveIn sets neck to a bone through SetFlowBone, so middle has to be assigned after it.
        MoveIn(0);
        neck = middle;
    }

    public void SetFlowBone(int index)
    {
        mainCharacter ??= roleControl.CurRole;
        // An index beyond Bones leaves the target as it was; the cast makes -1 a huge number, so
        // it fails the same test. A missing role or bone gives null, and OnFrame then doesn't turn
        // the camera.
        if ((uint)index < (uint)Bones.Length)
            neck = mainCharacter?.Animation.animator.Transform.Find("Bip001") is { } hips ? Below(hips, Bones[index]) : null;
    }

    static Transform? Below(Transform at, string name) =>
        at.Object.Name == name ? at : at.Children.Select(child => Below(child, name)).FirstOrDefault(found => found != null);

    IEnumerator Drift()
    {
        for (var i = 0; ; i = (i + 1) % Steps.Length)
        {
            // Each step starts from where the camera is, so the round closes only because Steps
            // adds up to zero on each axis. At 0.5 a step is at most 0.25 per axis, and a round
            // takes 30 seconds.
            var way = Steps[i] * movescale;
            Tween.Move(Object, Transform.Position + way, StepSeconds, world: true).With(Ease.InOutSine);
            yield return Wait.Seconds(StepSeconds);
        }
    }

    IEnumerator ComeTo(int index)
    {
        movescale = index == 0 ? 0.5f : 0.25f;
        var seconds = index == 1 ? 1.2f : 0.8f;
        // Stopping the routine can leave a drift step's tween under way, which would pull against
        // the flight.
        QWAction.Stop(Object);
        var camera = Object.Get<Camera>()!;
        Tween.Move(Object, m_CameraPos[index], seconds).With(Ease.InOutSine);
        Tween.Value(Object, camera.FieldOfView, Openings[index], seconds, opening => camera.FieldOfView = opening)
            .With(Ease.InOutSine);
        yield return Wait.Seconds(seconds);
        // Drifts inside the same routine, so the next MoveIn stops flight and drift with one call.
        yield return Drift();
    }

    protected override void OnFrame()
    {
        if (mainCharacter == null)
            SetFlowBone(0);
        if (neck == null)
            return;
        var now = Transform.Rotation;
        Transform.LookAt(neck.Position);
        // Blends from the full aim 95 percent back to the old rotation, so a frame closes about a
        // twentieth of the gap: 10 degrees off becomes about 9.5.
        Transform.Rotation = Quaternion.Normalize(Quaternion.Lerp(Transform.Rotation, now, Inert));
    }
}
