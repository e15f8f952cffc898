using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>What she does beside her score, for as long as it is looked at: she stands on one leg, arms up, and hops to the other one.</summary>
static class Triumph
{
    public static Clip[] Clips => [Winning];

    static readonly Hand Up = Hand.Reach(0.95f, 0.62f, 0.30f, 0.78f) with { Palm = Hand.Front, Elbow = -14, Fingers = Fingers.Open };

    /// <summary>On her right leg.</summary>
    static readonly Pose OneLeg = Cheer with
    {
        Hips = new(Side: -0.056f, Up: -0.006f, Turn: 7, Lean: 9),
        Chest = new(Pitch: -5, Turn: -3, Lean: -5),
        Head = new(Pitch: -3, Turn: -2, Lean: -6),
        LeftHand = Up with { Out = 1.05f, Up = 0.75f, Length = 0.82f },
        RightHand = Up,
        LeftFoot = new(Out: 0.015f, Forward: 0.02f, Lift: 0.20f, Turn: 18, Heel: 52, Knee: 18),
        RightFoot = new(Out: -0.045f, Turn: 12),
    };

    static readonly Pose Other = OneLeg.Mirror();

    static readonly Clip Winning = Clip.Once(
        "free_win",
        [
            new(0, OneLeg),
            new(0.55f, Sway(OneLeg, -1)),
            new(1.10f, Sway(OneLeg, 1)),
            new(1.60f, OneLeg),
            .. Hop(1.60f, OneLeg, Other),
            new(2.85f, Sway(Other, 1)),
            new(3.40f, Sway(Other, -1)),
            new(3.90f, Other),
            .. Hop(3.90f, Other, OneLeg),
            new(5.05f, OneLeg),
        ]
    ) with
    { Glides = true };

    static Pose Sway(Pose pose, float side) => pose with
    {
        Chest = pose.Chest with { Lean = pose.Chest.Lean + 3 * side },
        Head = pose.Head with { Turn = 5 * side, Lean = pose.Head.Lean * 0.3f - 5 * side },
        LeftHand = Up with { Out = 0.95f + 0.2f * side, Length = 0.82f },
        RightHand = Up with { Out = 0.95f - 0.2f * side },
        Face = new(Smile: 1),
    };

    /// <summary>Down into the knee, over to the other foot through the air.</summary>
    static IEnumerable<Key> Hop(float t, Pose before, Pose to)
    {
        yield return new(t + 0.20f, before with
        {
            Hips = before.Hips with { Up = -0.06f, Pitch = 8 },
            Chest = new(Pitch: 6),
            Head = new(Pitch: 4),
            Hands = Hand.Reach(0.85f, 0.10f, 0.35f, 0.80f) with { Palm = Hand.Front },
            Face = new(Smile: 0.9f, Blink: 0.7f),
        });
        yield return new(t + 0.40f, Straight.Raise(0.09f) with
        {
            Hands = Hand.Reach(0.75f, 0.95f, 0.20f, 0.96f) with { Palm = Hand.Front, Fingers = Fingers.Open },
            Chest = new(Pitch: -6),
            Head = new(Pitch: -8),
            Face = new(Smile: 1),
            Feet = new(Lift: 0.09f, Heel: 40, Turn: 10),
        });
        yield return new(t + 0.64f, to with { Hips = to.Hips with { Up = -0.035f } }, Parts.Lower);
        yield return new(t + 0.78f, to, Beyond: 0.08f);
    }
}
