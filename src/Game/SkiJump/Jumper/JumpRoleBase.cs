/*
 * Holds what the figures on a hill have in common: role, skis and shadow under one object, the
 * status, and the passing on of colliders and ended motions. RoleEntity and Sled must be set
 * before InitOnHill, which stores the hill and then runs InitRole. From then on SwitchStatus
 * drives the animator and the status signal, while OnLateFrame poses the figure as long as the
 * role hangs here. Clean and OnDestroyed unhook the motion listener.
 */
using SnowTown.Characters.Posing;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Jumper;

/// <summary>Somebody on a hill: the player's girl, her own replay, or a rival in a video.</summary>
public abstract class JumpRoleBase : GameView
{
    const float SeenSize = 1.6f;      // the hills are built for grown-ups
    public static readonly Vector3 _entityOffset = new(0, 0.02f, 0);

    readonly JumpFigure _figure;
    /// <summary>
    /// The collider reported last. Only an immediate repeat is dropped, so entering A, A, B, A
    /// reports A, B, A.
    /// </summary>
    Collider? _enteredCollider;
    AnimatorStateEventDispatcher? _moves;

    protected JumpRoleBase() => _figure = new(this);

    [Inject] public JumpConfigBaseData ConfigData { get; set; } = null!;
    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;
    [Inject] public RoleEnterTriggerSignal RoleEnterTriggerSignal { get; set; } = null!;

    // Given by the controller before she comes on a hill.
    public LumoRoleEntity RoleEntity { get; set; } = null!;
    public JumpRoleSled Sled { get; set; } = null!;
    public RoleProjectorShadow? Shadow { get; set; }

    public StateMachine RoleAnimator => RoleEntity.Animation.animator;
    public RoleStatus RoleStatus { get; private set; }
    public JumpHill? CurrHill { get; private set; }

    /// <summary>Nothing that she does counts.</summary>
    public bool IsDummy { get; protected set; }

    public virtual void InitOnHill(JumpHill hill)
    {
        InitHill(hill);
        InitRole();
    }

    public virtual void InitHill(JumpHill hill) => CurrHill = hill;
    public virtual void RunStart() { }
    public virtual void EnterHillArea(HillTriggerAreaType areaType) { }

    public virtual void Clean()
    {
        StopListeningToMoves();
        Object.ActiveSelf = false;
    }

    public virtual void SwitchStatus(RoleStatus status)
    {
        if (status == RoleStatus)
            return;
        RoleStatus = status;
        // The number is set before Changed fires, so the graph can choose its transition by the
        // new status.
        RoleAnimator.Set(JumpMoves.Status, (int)status);
        RoleAnimator.Fire(JumpMoves.Changed);
        RoleStatusChangeSignal.Dispatch(status, IsDummy);
    }

    protected void InitRole()
    {
        Object.ActiveSelf = true;
        LumoLoad.SetParent(RoleEntity, Transform);
        RoleEntity.Transform.LocalPosition = _entityOffset;
        RoleEntity.Object.ActiveSelf = true;
        RoleEntity.Animation.Object.Transform.LocalScale = new(SeenSize);
        RoleEntity.Shadow?.Object.ActiveSelf = false;
        LumoLoad.SetParent(Sled, Transform);
        Sled.HideEffects();
        LumoLoad.SetParent(Shadow, Transform, LumoLoad.TransStayOption.Local);
        Shadow?.Object.ActiveSelf = true;
        RoleAnimator.Graph = Resources.Get<StateGraph>(ConfigData.RoleData.AnimAssetPath);
        _figure.Begin();
        // Forgotten so that the first collider counts again, even if it is the one that was met
        // last.
        _enteredCollider = null;
        // Unhooked first: InitRole can run again for another hill, and a second subscription would
        // report each ended motion twice.
        StopListeningToMoves();
        _moves = LumoLoad.GetOrAddComponent<AnimatorStateEventDispatcher>(RoleAnimator.Object);
        _moves.OnAnimatorStateExit += OnMoveEnded;
    }

    /// <summary>She leaves the hill as she came.</summary>
    public static void GiveBack(LumoRoleEntity girl, Transform? parent)
    {
        LumoLoad.SetParent(girl, parent);
        // Undoes two changes made on the hill: the animator slowed for the take-off and the role's
        // own shadow being hidden.
        girl.Animation.animator.Speed = 1;
        girl.Shadow?.Object.ActiveSelf = true;
    }

    /// <summary>With the hash of the state that she has left.</summary>
    protected virtual void OnMoveEnded(StateMachine who, int state)
    {
    }

    void StopListeningToMoves()
    {
        // There may be no dispatcher yet, or it may be gone before this view, so it is checked
        // before the handler is taken off.
        if (_moves.Exists())
            _moves.OnAnimatorStateExit -= OnMoveEnded;
        _moves = null;
    }

    protected override void OnDestroyed()
    {
        StopListeningToMoves();
        base.OnDestroyed();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Object.Get<Body>()!.Entered += OnEntered;
    }

    protected override void OnLateFrame()
    {
        // After GiveBack the role has another parent, and this view must no longer pose her.
        if (CurrHill != null && RoleEntity.Exists() && RoleEntity.Transform.Parent == Transform)
            _figure.Show();
    }

    void OnEntered(Collider collider)
    {
        if (collider == _enteredCollider)
            return;
        _enteredCollider = collider;
        RoleEnterTriggerSignal.Dispatch(collider, IsDummy);
    }
}
