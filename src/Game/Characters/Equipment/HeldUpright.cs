using SnowTown.Kit.Sounds;

namespace SnowTown.Characters.Equipment;

/// <summary>Stands upright beside the hand that holds it, whatever the arm does.</summary>
public sealed class HeldUpright : SceneComponent
{
    const float Near = 0.09f, Far = 0.18f;   // from a hand that holds it to one that has let go
    const float Lifted = 0.03f, Down = 0.012f;
    const float Before = 0.3f;               // her legs, on the way to her feet
    const string Knock = "sound_effect/ski_knock";

    bool _isUp;

    public Transform Holder { get; set; } = null!;

    /// <summary>Seen from the holder: metres away from the hand, and degrees.</summary>
    public Vector3 Beside { get; set; }
    public Vector3 Turn { get; set; }

    /// <summary>Degrees to the side.</summary>
    public float Lean { get; set; }

    /// <summary>
    /// For what stands on the ground: how high its middle then is, and where the hand is that holds it. It is lifted with the
    /// hand, and waits there when the hand is needed for something else. Null: it hangs in the hand.
    /// </summary>
    public (float Height, Vector3 Hand)? Stand { get; set; }

    /// <summary>It is heard when it comes down; one of a pair is enough.</summary>
    public bool Knocks { get; set; }

    /// <summary>For skis: the foot that they are made for, and how far on their way from the hand they are, 0 to 1.</summary>
    public Transform? Foot { get; set; }
    public float OnFoot { get; set; }

    protected override void OnLateFrame()
    {
        var place = Holder.ToLocal(Transform.Parent!.Position);
        if (Stand is { } stand)
            place = OnGround(place, stand.Height, stand.Hand);
        Transform.Position = Holder.ToWorld(place + Beside);
        Transform.Rotation = Holder.Rotation * Turns.FromAngles(new(0, 0, Lean)) * Turns.FromAngles(Turn);
        if (Foot == null || OnFoot <= 0)
            return;
        // It falls over before her, turns its face up, and slides below the foot, which is in the air then.
        var share = Ease.Smooth.At(OnFoot);
        Transform.Position = Vector3.Lerp(Transform.Position, Foot.Position, share * share)
            + Vector3.Transform(Vector3.UnitZ, Holder.Rotation) * (Before * MathF.Sin(share * MathF.PI));
        Transform.Rotation = Quaternion.Slerp(Holder.Rotation, Foot.Rotation, share)
            * Turns.FromAngles(new(0, 0, Lean * (1 - share))) * Turns.FromAngles(Turn * (1 - share));
    }

    Vector3 OnGround(Vector3 hand, float height, Vector3 rest)
    {
        var held = 1 - Math.Clamp((Vector3.Distance(hand, rest) - Near) / (Far - Near), 0, 1);
        var place = Vector3.Lerp(rest, hand, held);
        var lift = MathF.Max(0, place.Y - rest.Y);
        if (Knocks && _isUp && lift < Down)
            LumoAudio.PlaySound(Knock);
        _isUp = lift > (_isUp ? Down : Lifted);
        return place with { Y = height + lift };
    }
}
