using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Touch;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Styling;

/// <summary>A finger on her turns her, two bring the camera nearer. Its object covers her place on the screen.</summary>
public sealed class StylingTouch : GameView
{
    const float DegreesPerUnit = -0.5f;
    const float HeldDamping = 4, FreeDamping = 1.5f;

    bool isPlayerTouched, isCanvasTouched;
    float _freeFrom;

    /// <summary>A movement to the side turns her; unknown until it has a direction.</summary>
    bool? m_IsDragRotating;
    BoxCollider m_RorateCollider = null!;
    SceneObject? dressGuide;

    [Inject] public DownEventSignal m_DownSingal { get; set; } = null!;
    [Inject] public PinchGestureSignal pinchGestureSignal { get; set; } = null!;
    [Inject] public LumoRoleControl roleConrol { get; set; } = null!;
    [Inject] public GameGlobalData m_GameData { get; set; } = null!;

    public GameDressCameraControl m_CameraControl { get; set; } = null!;

    /// <summary>What begins there is none of ours.</summary>
    public LumoScrollControl List { get; set; } = null!;

    /// <summary>
    /// An arrow round her feet invites to turn her; switch it off before the scene begins where they aren't seen.
    /// </summary>
    public bool InvitesToTurn { get; set; } = true;

    /// <summary>In a close-up the camera stays where it is.</summary>
    public bool ZoomLock
    {
        get;
        set
        {
            field = value;
            if (dressGuide.Exists())
                dressGuide.ActiveSelf = !value;
        }
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_DownSingal, OnSceneDown);
        Listen(pinchGestureSignal, OnScenePinch);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.Layer = Physics.InterfaceLayer;
        m_RorateCollider = Object.Add<BoxCollider>(box => box.Size = new(Object.Area.Size, 1));
        if (InvitesToTurn)
            dressGuide = LumoLoad.Instantiate(TurnHint.Template, Transform, LumoLoad.TransStayOption.Local);
        GameTouchControl.On(Object).EnabledGesture<DragGesture>(LumoGestureType.Drag, drag => OnSceneDrag(drag!));
    }

    /// <summary>She looks at the player again, or by so many degrees past him. Meanwhile no finger turns her.</summary>
    public void TurnBack(float seconds, float aside = 0)
    {
        _freeFrom = Clock.Now + seconds;
        Tween.Turn(roleConrol.CurRole!.Object, m_CameraControl.m_CameraFollowTargetTrans.Angles + new Vector3(0, aside, 0),
            seconds, world: true);
    }

    void OnSceneDown(Pointer pointer) => (isPlayerTouched, isCanvasTouched) = (IsOn(m_RorateCollider), IsOn(List.Collider));

    static bool IsOn(Collider collider) => QWCollider.IsTouchCollider(LumoMainController.UICamera, collider);

    void OnSceneDrag(DragGesture drag)
    {
        if (!isCanvasTouched && isPlayerTouched)
            TurnHer(drag);
        else if (!isCanvasTouched)
            LetCameraBack(drag.Phase);
        if (drag.Phase == GesturePhase.Ended)
            isCanvasTouched = false;
    }

    void TurnHer(DragGesture drag)
    {
        var girl = roleConrol.CurRole!;
        if (Clock.Now < _freeFrom)
            return;
        if (drag.Phase == GesturePhase.Started)
        {
            m_IsDragRotating = null;
            Tween.Cancel(girl.Object);
        }
        if (drag.Phase != GesturePhase.Updated)
            return;
        m_IsDragRotating ??= MathF.Abs(drag.Delta.X) > MathF.Abs(drag.Delta.Y);
        if (m_IsDragRotating == false || !m_GameData.canRotate)
            return;
        girl.Transform.Turn(Vector3.UnitY, DegreesPerUnit * drag.Delta.X);
        dressGuide?.Destroy();
    }

    void LetCameraBack(GesturePhase phase)
    {
        if (phase == GesturePhase.Ended)
            m_CameraControl.ResumeCameraToNormalPos();
        ShowHold(phase);
    }

    void OnScenePinch(PinchGesture pinch)
    {
        // The mouse wheel pinches without a finger that went down before.
        if (pinch.Phase == GesturePhase.Started)
            isCanvasTouched = IsOn(List.Collider);
        if (isCanvasTouched)
            return;
        ShowHold(pinch.Phase);
        if (pinch.Phase == GesturePhase.Updated && !ZoomLock)
            m_CameraControl.ZoomCamera(pinch.Change);
    }

    /// <summary>The camera is quick below the fingers, and calm on its way back.</summary>
    void ShowHold(GesturePhase phase)
    {
        if (phase != GesturePhase.Updated)
            m_CameraControl.CameraFollowDumpping = phase == GesturePhase.Started ? HeldDamping : FreeDamping;
    }
}
