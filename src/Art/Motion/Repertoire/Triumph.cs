/*
 * Builds two clips of joy out of fixed poses and two key generators. Hop and Leap take a start
 * time and return keys in rising time after it, which are spread into the key lists of Winning and
 * WinningAStar. They add no key at the start time itself, so the caller puts a starting pose at or
 * before it and its next key after the last one returned. Sway varies a pose between the jumps.
 * The spreads run while the static fields are being set, so the poses must stay above the clips
 * that use them.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>How she rejoices over a score and over a star.</summary>
static class Triumph
{
    public static Clip[] Clips => [Winning, WinningAStar];

    // ---- beside her score, for as long as it is looked at: she stands on one leg, arms up, and hops to the other one

    static readonly Hand Up = Hand.Reach(0.95f, 0.62f, 0.30f, 0.78f) with
    {
        Palm = Hand.Front,
        Elbow = -14,
        Fingers = Fingers.Open,
    };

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

    /// <summary>
    /// Derived from OneLeg, so a change there reaches both halves of Winning.
    /// </summary>
    static readonly Pose Other = OneLeg.Mirror();

    /// <summary>
    /// She sways on one leg, hops at 1.60 s, sways on the other, hops back at 3.90 s and ends in
    /// the pose she began with. The sway signs are swapped for Other so that the second half
    /// mirrors the first. A hop takes 0.78 s, so the first is over at 2.38 s, before the key at
    /// 2.85 s.
    /// </summary>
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

    /// <summary>
    /// Chest and head tilt against each other, and one hand goes out as the other comes in. For
    /// OneLeg and side 1: chest Lean -5 + 3 = -2, head Lean -6 * 0.3 - 5 = -6.8, hands Out 1.15 and
    /// 0.75. Both hands start from Up, so the arms of the given pose are dropped.
    /// </summary>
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
        // The hips keep their Side, Turn and Lean, so the weight stays over the old leg while she
        // sinks.
        yield return new(t + 0.20f, before with
        {
            Hips = before.Hips with { Up = -0.06f, Pitch = 8 },
            Chest = new(Pitch: 6),
            Head = new(Pitch: 4),
            Hands = Hand.Reach(0.85f, 0.10f, 0.35f, 0.80f) with { Palm = Hand.Front },
            Face = new(Smile: 0.9f, Blink: 0.7f),
        });
        // The foot Lift equals the raise of 0.09; change both together, or the legs stretch or
        // fold in the air.
        yield return new(t + 0.40f, Straight.Raise(0.09f) with
        {
            Hands = Hand.Reach(0.75f, 0.95f, 0.20f, 0.96f) with { Palm = Hand.Front, Fingers = Fingers.Open },
            Chest = new(Pitch: -6),
            Head = new(Pitch: -8),
            Face = new(Smile: 1),
            Feet = new(Lift: 0.09f, Heel: 40, Turn: 10),
        });
        // Legs only: they land and give first, while the upper body is still on its way to the
        // full pose 0.14 s later.
        yield return new(t + 0.64f, to with { Hips = to.Hips with { Up = -0.035f } }, Parts.Lower);
        yield return new(t + 0.78f, to, Beyond: 0.08f);
    }

    // ---- a star shines at her left: she leaps towards it, twice

    static readonly Pose Gathers = Straight with
    {
        Hips = new(Up: -0.105f, Forward: -0.03f, Pitch: 16, Turn: 4),
        Chest = new(Pitch: 16, Turn: 8),
        Head = new(Pitch: -8),
        Hands = Hand.Reach(0.30f, -0.42f, 0.80f, 0.60f) with { Palm = Hand.In, Fingers = Fingers.Fist },
        Feet = new(Turn: 8, Heel: 12),
    };

    static readonly Pose PushesOff = Straight with
    {
        Hips = new(Up: 0.040f, Pitch: 2),
        Chest = new(Pitch: -5, Turn: 4),
        Head = new(Pitch: -10),
        LeftHand = Hand.Reach(0.55f, 0.55f, 0.65f, 0.95f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.Reach(0.70f, 0.10f, 0.70f, 0.75f) with { Fingers = Fingers.Fist },
        Feet = new(Turn: 8, Heel: 48),
    };

    /// <summary>One hand reaches for it, one knee comes up.</summary>
    static readonly Pose InTheAir = Straight with
    {
        Hips = new(Up: 0.01f, Pitch: 3, Turn: -8, Lean: 3),
        Chest = new(Pitch: -10, Turn: 2, Lean: 5),
        Head = new(Pitch: -8, Turn: -6, Lean: 9),
        LeftHand = Hand.Reach(1, 0.92f, 0.12f, 1) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.Reach(1, 0.84f, 0.10f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Fist },
        LeftFoot = new(Forward: -0.07f, Lift: 0.10f, Heel: 62),
        RightFoot = new(Out: 0.02f, Forward: 0.05f, Lift: 0.27f, Heel: 40, Knee: -8),
    };

    /// <summary>On her toes, both arms up.</summary>
    static readonly Pose Beams = OneLeg with
    {
        LeftHand = Up with { Out = 0.80f, Up = 0.85f, Length = 0.92f },
        RightHand = Up with { Out = 1, Up = 0.70f, Length = 0.86f },
    };

    /// <summary>
    /// The second leap is higher, 0.20 against 0.13, and so lasts longer. They land near 0.59 s and
    /// 1.44 s, before the keys at 0.76 s and 1.72 s; a new height or start time must keep that
    /// order.
    /// </summary>
    static readonly Clip WinningAStar = Clip.Loop(
        "star_won",
        3.2f,
        [
            new(0, Gathers),
            .. Leap(0.08f, 0.13f),
            new(0.76f, Gathers),
            .. Leap(0.84f, 0.20f),
            new(1.72f, Beams, Beyond: 0.08f),
            new(2.10f, Sway(Beams, -1)),
            new(2.50f, Sway(Beams, 1)),
            new(2.85f, Beams),
        ]
    ) with
    { Glides = true };

    static IEnumerable<Key> Leap(float t, float height)
    {
        // Falling from a height takes sqrt(2 * height / 9.81) s, and going up takes the same, so a
        // real jump has the factor 2; 2.4 stretches it by a fifth. Height 0.13 gives 0.39 s and
        // 0.20 gives 0.48 s. At height zero the flight is zero too, and all the keys would share
        // one time.
        var flight = 2.4f * MathF.Sqrt(2 * height / 9.81f);   // a little longer than the earth allows
        yield return new(t + 0.12f, PushesOff);
        // On a thrown body's curve, a quarter and three quarters of the flight both lie at three
        // quarters of the height. Marked as legs only, so the arms sweep from push-off to peak
        // without a stop.
        yield return new(t + 0.12f + flight * 0.25f, InTheAir.Raise(height * 0.75f), Parts.Lower);
        yield return new(t + 0.12f + flight * 0.5f, InTheAir.Raise(height));
        // Feet is replaced whole, so its Lift has to carry the height itself: 0.15 + 0.05 = 0.20
        // for a leap of 0.20. Both feet get the same value, which brings the raised knee down for
        // the landing.
        yield return new(t + 0.12f + flight * 0.75f,
            InTheAir.Raise(height * 0.75f) with { Feet = new(Lift: height * 0.75f + 0.05f, Heel: 40) }, Parts.Lower);
        // The landing sets the legs alone; the upper body goes on from the peak to the caller's
        // next full key.
        yield return new(t + 0.12f + flight, Straight with { Feet = new(Turn: 8, Heel: 26) }, Parts.Lower);
    }
}
