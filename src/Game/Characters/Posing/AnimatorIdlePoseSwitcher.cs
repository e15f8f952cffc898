using SnowTown.Kit;
using SnowTown.Kit.Tools;

namespace SnowTown.Characters.Posing;

/// <summary>
/// Keeps somebody who waits from looking like a machine: she idles in several ways, and now and then takes a pose, another one
/// each time until all were seen.
/// </summary>
public sealed class AnimatorIdlePoseSwitcher : SceneComponent
{
    public string _styleParamName = "style", _poseParamName = "pose";
    public int _idleStateCount = 3, _poseStateCount = 3;

    /// <summary>So often she idles between two poses, the last number excluded.</summary>
    public int _idleRepeatCountMin = 2, _idleRepeatCountMax = 5;

    int _idleRepeatCount;
    bool _isPoseComing;
    LumoRandomIdGenerator? _poseStyleGenerator;
    AnimatorStateEventDispatcher? _listensTo;

    public string IdleStateName { get; set; } = "Base Layer.idle";
    public string PoseStateName { get; set; } = "Base Layer.pose";

    public StateMachine? TargetAnimator
    {
        get;
        set
        {
            StopListening();
            field = value;
            if (value == null)
                return;
            _listensTo = LumoLoad.GetOrAddComponent<AnimatorStateEventDispatcher>(value.Object);
            _listensTo.OnAnimatorStateExit += OnStateExit;
        }
    }

    public bool ShouldShowPoseStyle => _poseStateCount >= 1 && _idleRepeatCount < 1;

    public void ResetIdleRepeatCount() => _idleRepeatCount = LumoMath.RandomInRange(_idleRepeatCountMin, _idleRepeatCountMax);

    public void CleanAnimator() => TargetAnimator = null;

    protected override void OnStart()
    {
        TargetAnimator ??= Object.Get<StateMachine>(Search.Below);
        ResetIdleRepeatCount();
        _poseStyleGenerator = new(_poseStateCount);
    }

    protected override void OnDestroyed() => CleanAnimator();

    void StopListening()
    {
        if (_listensTo != null)
            _listensTo.OnAnimatorStateExit -= OnStateExit;
        _listensTo = null;
    }

    void OnStateExit(StateMachine who, int state)
    {
        if (_isPoseComing)
        {
            _isPoseComing = false;   // she only leaves her idling for the pose
            return;
        }
        if (state == StateMachine.Hash(IdleStateName))
            _idleRepeatCount--;
        else if (state == StateMachine.Hash(PoseStateName))
            ResetIdleRepeatCount();
        else
            return;
        if (ShouldShowPoseStyle)
        {
            _isPoseComing = true;
            who.Set(_styleParamName, _poseStyleGenerator!.RandomId);
            who.Fire(_poseParamName);
        }
        else if (_idleStateCount > 0)
            who.Set(_styleParamName, LumoMath.RandomInRange(0, _idleStateCount));
    }
}
