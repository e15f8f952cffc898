/*
 * Lets obstacles act once when the runner comes near. ObstacleTriggerControl measures the distance
 * in each step and calls PlayAnim the first time it is below triggerDistance; the plough and the
 * tree override PlayAnim with their own movement, sound and snow.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Course;

/// <summary>Comes alive once, when the runner draws near.</summary>
public class ObstacleTriggerControl : GameView
{
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    public float triggerDistance = 40;
    bool isTrigger;

    protected override void OnStep()
    {
        // Without a runner it goes on waiting, and its one chance is not used up.
        if (isTrigger || roleControl.CurRole is not { } runner)
            return;
        if (Vector3.Distance(Transform.Position, runner.Transform.Position) >= triggerDistance)
            return;
        isTrigger = true;
        PlayAnim();
    }

    public virtual void PlayAnim()
    {
    }
}

/// <summary>A snow plough that honks and drives off ahead of her.</summary>
public sealed class SnowClearMoveControl : ObstacleTriggerControl
{
    const float Way = 30, Seconds = 3;

    public SceneObject target = null!;
    public Particles Snow = null!;

    public override void PlayAnim()
    {
        Snow.Play();
        // The target moves along its holder's y axis, which lies along the course: 30 metres in 3
        // seconds.
        Tween.MoveAxis(target, Axis.Y, -Way, Seconds).With(Ease.InOutSine);
        LumoAudio.PlayOnTarget(Object, "sound_effect/snowplow_honk");
    }
}

/// <summary>A tree beside the track that falls across it.</summary>
public sealed class TreeTrigerAnim : ObstacleTriggerControl
{
    const float Upright = 90, Seconds = 0.7f, HitsGroundAfter = 0.25f;

    public Particles Snow = null!;

    protected override void OnStart()
    {
        base.OnStart();
        // At angle 0 the tree lies across the track, so it has to be raised before it can fall.
        Transform.LocalAngles = Transform.LocalAngles with { Z = Upright };
    }

    public override void PlayAnim()
    {
        var lying = Transform.LocalAngles with { Z = 0 };
        Tween.Turn(Object, lying, Seconds).With(Ease.OutBounce);
        LumoAudio.PlayOnTarget(Object, "sound_effect/tree_falls");
        Run(ThrowSnow());
    }

    IEnumerator ThrowSnow()
    {
        // An OutBounce curve first touches its end after 1 / 2.75 of the time, here about 0.25 of
        // 0.7 seconds, so the snow flies at the first impact.
        yield return Wait.Seconds(HitsGroundAfter);
        Snow.Play();
    }
}
