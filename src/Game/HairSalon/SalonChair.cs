using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon;

/// <summary>Turns her to us or to the mirror; her hair flies after.</summary>
public sealed class SalonChair : SceneComponent
{
    const float Seconds = 0.9f;
    const float ToMirror = 180;   // degrees

    public Transform Girl { get; set; } = null!;

    /// <summary>Where she sits, and which way she then looks at us.</summary>
    public Transform Seat { get; set; } = null!;

    public void Turn(bool toUs, bool atOnce = false)
    {
        var to = new Vector3(0, toUs ? Seat.Angles.Y : ToMirror, 0);
        if (atOnce)
        {
            Girl.Angles = Transform.Angles = to;
            return;
        }
        foreach (var turning in new[] { Girl.Object, Object })
            Tween.Turn(turning, to, Seconds, world: true).With(Ease.OutBack);
        LumoAudio.PlaySound("sound_effect/salon_chair");
    }
}
