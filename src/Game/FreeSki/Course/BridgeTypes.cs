/*
 * Two bridges that come apart and the pieces they share. Both hold their LooseParts still on
 * start; the plank bridge releases a plank when its ColliderTrigger reports a touch, the ice
 * bridge releases its target some time after PlayAnim. BridgeEffect starts the particles for both,
 * and an enabled LoosePart moves itself frame by frame.
 */
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki.Course;

/// <summary>A bridge of planks: each falls as soon as she has touched it.</summary>
public sealed class BridgeTypeOne : ObstacleTriggerControl
{
    public List<SceneObject> parts = [];
    public Particles effect = null!;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var plank in parts)
        {
            // The plank needs a body or collider of its own, or its trigger has nothing to listen
            // to.
            plank.Add<ColliderTrigger>().onEnter = OnEnterTrigger;
            ControlRigidbodyAnim(plank, false);
        }
        effect.Stop();
    }

    public override void PlayAnim() => BridgeEffect.Play(effect);

    public void OnEnterTrigger(SceneObject collider, ColliderTrigger ct)
    {
        // Other objects may touch a plank without effect. The trigger passed along tells which
        // plank to drop, so one handler serves the whole bridge.
        if (collider.Name == "Lumo")
            ControlRigidbodyAnim(ct.Object, true);
    }

    public void ControlRigidbodyAnim(SceneObject target, bool enable) => LoosePart.Switch(target, enable);
}

/// <summary>A bridge of ice whose edges break away before her; what she skis on holds.</summary>
public sealed class BridgeTypeTwo : ObstacleTriggerControl
{
    const float HoldsFor = 1.5f;

    public SceneObject targetAnim = null!;
    public Particles effect = null!;

    protected override void OnStart()
    {
        base.OnStart();
        ControlRigidbodyAnim(targetAnim, false);
        effect.Stop();
    }

    public override void PlayAnim()
    {
        BridgeEffect.Play(effect);
        // The particles start at once, the fall 1.5 seconds later.
        Run(GiveWay());
    }

    IEnumerator GiveWay()
    {
        yield return Wait.Seconds(HoldsFor);
        ControlRigidbodyAnim(targetAnim, true);
    }

    public void ControlRigidbodyAnim(SceneObject target, bool enable)
    {
        LoosePart.Switch(target, enable);
        // OnStart comes through here as well to hold the ice still, and that must make no sound.
        if (enable)
            LumoAudio.PlayOnTarget(Object, "sound_effect/bridge_02");
    }
}

static class BridgeEffect
{
    public static void Play(Particles effect)
    {
        effect.Play();
        foreach (var material in effect.Materials)
            if (material.Shader.Name.Contains("Curved"))
            {
                // The course's offsets are read at the moment of playing and written only to
                // materials with a curved shader; others stay untouched.
                material.Set("_QOffset", new Vector4(FreeSkiingGameData.TrackOffsetX, FreeSkiingGameData.TrackOffsetY, 0, 0));
                material.Set("_Dist", FreeSkiingGameData.TrackOffsetDistance);
            }
    }
}

/// <summary>Falls and tumbles once its physics are on, until nobody can see it any more.</summary>
public sealed class LoosePart : SceneComponent
{
    const float Gravity = 14, DeepEnough = -30;

    Vector3 _spin;
    float _speed;

    /// <summary>All that is loose below the target.</summary>
    public static void Switch(SceneObject target, bool falls)
    {
        foreach (var part in target.GetAll<LoosePart>(Search.Below))
            part.Enabled = falls;
    }

    /// <summary>
    /// Chosen anew at each enabling, so the parts of one bridge tumble differently.
    /// </summary>
    protected override void OnEnabled() =>
        _spin = new(Chance.Shared.Next(-90f, 90f), Chance.Shared.Next(-40f, 40f), Chance.Shared.Next(-90f, 90f));

    protected override void OnFrame()
    {
        // Speed grows by 14 a second: after one second a part has fallen about 7 units, and from
        // height 0 it passes -30 after about two.
        _speed += Gravity * Clock.Delta;
        Transform.Position -= Vector3.UnitY * _speed * Clock.Delta;
        Transform.LocalAngles += _spin * Clock.Delta;
        if (Transform.Position.Y < DeepEnough)
            Object.ActiveSelf = false;
    }
}
