namespace SnowTown.Characters.Posing;

/// <summary>
/// Tells which state a figure enters and leaves, whatever graph it gets. Needs a state machine on the same object.
/// </summary>
[Needs(typeof(StateMachine))]
public sealed class AnimatorStateEventDispatcher : SceneComponent
{
    /// <summary>With the hash of the state's path.</summary>
    public event Action<StateMachine, int>? OnAnimatorStateEnter, OnAnimatorStateExit;

    protected override void OnWake()
    {
        var machine = Object.Get<StateMachine>()!;
        machine.Entered += (who, state) => OnAnimatorStateEnter?.Invoke(who, state);
        machine.Left += (who, state) => OnAnimatorStateExit?.Invoke(who, state);
    }
}
