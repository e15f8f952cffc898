/*
 * Makes the jumps, the landing, the wobble, the flailing in the air and the winner's dance, all on
 * top of Glide or Waiting. Jump puts any trick pose between the same take-off and leg-stretch and
 * can add a spin; Landing starts close to the pose in which Jump ends. Wobble and Flounder compute
 * their keys from an index, so their counts, times and formulas have to change together. Winning
 * is not part of Clips: its caller supplies the name and gets a new clip with each call.
 */
using static SnowTown.Art.Motion.Repertoire.SkiPoses;
using static SnowTown.Art.Motion.Repertoire.SkiStart;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Jumps with a trick, landings, wobbling, and joy at the end.</summary>
static class SkiTricks
{
    /// <summary>
    /// Only the helicopter passes a spin; the other two jumps take the default 0 and keep facing
    /// ahead.
    /// </summary>
    public static Clip[] Clips =>
    [
        Jump("free_jump01", Grab),
        Jump("free_jump02", Eagle),
        Jump("free_jump03", Helicopter, 360),
        Landing,
        Wobble(),
        Flounder(),
    ];

    /// <summary>
    /// Jumps last as long as the game's leap (0.6 s): knees up at once, the trick at the top, legs out for the landing.
    /// </summary>
    static Clip Jump(string name, Pose top, float spin = 0)
    {
        var off = Glide with
        {
            Hips = new(Up: 0.02f, Pitch: 8),
            Chest = new(Pitch: 12),
            Head = new(Pitch: -4),
            Hands = Pole(0.70f, 0.25f, 0.70f, 0.92f),
            Feet = Foot.Ski with { Heel = -5, Lift = 0.03f },
            Face = new(Smile: 0.8f),
        };
        // The feet are still lifted by 0.02 and the eyes look down, because the touch-down itself
        // belongs to Landing.
        var ready = Glide with
        {
            Hips = new(Up: -0.020f, Forward: -0.02f, Pitch: 12),
            Chest = new(Pitch: 18),
            Head = new(Pitch: 14),
            Hands = Pole(0.80f, -0.20f, 0.55f, 0.92f),
            Feet = Foot.Ski with { Lift = 0.02f, Heel = -4 },
            Face = new(Smile: 0.8f, Up: -0.6f),
        };
        // Sets the heading to a share of the whole spin. With 360 the four keys give 10.8, 151.2,
        // 259.2 and 360, so a whole turn ends facing as it began; a spin that is no multiple of
        // 360 would leave her askew. Place is replaced whole, so one set in the trick pose would
        // be lost.
        Pose Turned(Pose p, float share) => p with { Place = (0, 0, spin * share) };
        // The key at 0.10 leaves out the hands, so the arms go straight from Glide to the trick.
        // Between 0.27 and 0.38 the trick is held but rises by 0.01, for Grab from 0.03 to 0.04,
        // so that she floats and does not freeze. The last key at 0.56 stays inside the leap of
        // 0.6 s.
        return Clip.Once(
            name,
            new(0, Glide),
            new(0.10f, Turned(off, 0.03f), Parts.All & ~Parts.Hands),
            new(0.27f, Turned(top, 0.42f)),
            new(0.38f, Turned(top with { Hips = top.Hips with { Up = top.Hips.Up + 0.01f } }, 0.72f)),
            new(0.56f, Turned(ready, 1))
        ) with
        {
            Glides = true,
            Next = "freeski_slip",
            Life = 0.2f,
            Overlap = 0.6f,
        };
    }

    /// <summary>
    /// The crouch comes from pulling the feet up by 0.38 and 0.36, not from sinking: the hips are
    /// even raised by 0.03. The right arm reaches down towards the lifted skis while the left one
    /// goes out and up as a balance.
    /// </summary>
    static readonly Pose Grab = Glide with
    {
        Hips = new(Up: 0.03f, Forward: -0.06f, Pitch: 26, Lean: -6),
        Chest = new(Pitch: 42, Turn: -14, Lean: -8),
        Head = new(Pitch: 12, Turn: -4, Lean: 4),
        LeftHand = Hand.Reach(0.95f, 0.55f, 0.10f, 0.96f) with { Fingers = Fingers.Grip },
        RightHand = Hand.Reach(0.34f, -1, -0.05f, 0.98f) with { Fingers = Fingers.Grip },
        LeftFoot = new(Out: 0.00f, Forward: 0.04f, Lift: 0.38f, Turn: 0, Heel: -8),
        RightFoot = new(Out: 0.01f, Forward: -0.02f, Lift: 0.36f, Turn: 0, Heel: 8),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// Out and Turn count outwards for either foot, so the same numbers left and right spread the
    /// legs into a mirrored V.
    /// </summary>
    static readonly Pose Eagle = Glide with
    {
        Hips = new(Up: 0.06f, Pitch: 6),
        Chest = new(Pitch: 2),
        Head = new(Pitch: -8),
        Hands = Hand.Reach(0.95f, 0.60f, 0.15f, 0.98f) with { Fingers = Fingers.Grip },
        LeftFoot = new(Out: 0.22f, Forward: 0.03f, Lift: 0.20f, Turn: 26, Heel: 6),
        RightFoot = new(Out: 0.22f, Forward: 0.03f, Lift: 0.20f, Turn: 26, Heel: 6),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The arms are drawn in to the chest for the spin. The two hands differ slightly in Out, Up
    /// and Forward, which keeps them from sharing one spot, and the head is turned further than the
    /// chest, 34 against 14.
    /// </summary>
    static readonly Pose Helicopter = Glide with
    {
        Hips = new(Up: 0.04f, Forward: -0.02f, Pitch: 14),
        Chest = new(Pitch: 14, Turn: 14),
        Head = new(Pitch: 4, Turn: 34),
        LeftHand = new Hand(Anchor.Chest, 0.02f, -0.03f, 0.16f) { Palm = Hand.Back, Fingers = Fingers.Grip },
        RightHand = new Hand(Anchor.Chest, 0.03f, 0.00f, 0.15f) { Palm = Hand.Back, Fingers = Fingers.Grip },
        LeftFoot = new(Lift: 0.27f, Turn: 0, Heel: 4),
        RightFoot = new(Lift: 0.25f, Turn: 0, Heel: 4),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// Nearly the pose that Jump ends in comes first, hips -0.03 after -0.020. The knees take the
    /// shock within 0.13, down to -0.270, and the rise takes longer, until 0.34, before she is back
    /// in Glide for freeski_slip.
    /// </summary>
    static readonly Clip Landing = Clip.Once(
        "freeski_buffer",
        new(0, Glide with
        {
            Hips = new(Up: -0.03f, Forward: -0.02f, Pitch: 14),
            Chest = new(Pitch: 18),
            Head = new(Pitch: 10),
            Hands = Pole(0.80f, -0.15f, 0.55f, 0.92f),
            Face = new(Smile: 0.8f),
        }),
        new(0.13f, Glide with
        {
            Hips = new(Up: -0.270f, Forward: -0.090f, Pitch: 38),
            Chest = new(Pitch: 48),
            Head = new(Pitch: 24),
            Hands = Pole(0.75f, -0.62f, 0.45f, 0.88f),
            Face = new(Smile: 0.6f, Blink: 0.8f),
        }),
        new(0.34f, Glide with
        {
            Hips = new(Up: -0.045f, Forward: -0.02f, Pitch: 13),
            Chest = new(Pitch: 17),
            Head = new(Pitch: 0),
            Hands = Pole(0.52f, -0.50f, 0.66f, 0.86f),
            Face = new(Smile: 1),
        }),
        new(0.55f, Glide with { Face = new(Smile: 0.8f) })
    ) with
    {
        Glides = true,
        Next = "freeski_slip",
    };

    /// <summary>
    /// Seven swings from side to side that grow weaker and slower, then a key back in Glide. Hips
    /// and chest lean against each other, 9 and -15 at full strength, so she seems to save herself
    /// each time.
    /// </summary>
    static Clip Wobble()
    {
        var keys = new List<Key> { new(0, Glide) };
        for (var i = 0; i < 7; i++)
        {
            // Whole-number arithmetic gives -1 for an even i and 1 for an odd one: the side she
            // tips to.
            float s = i % 2 * 2 - 1;
            // Strength falls from 1 to 0.34 at i = 6. From i = 10 it would be negative and swap
            // the sides.
            var f = 1 - i * 0.11f;
            // The square term stretches the gaps: 0.12, 0.284, 0.456 and so on to 1.224, with the
            // step growing from 0.164 to 0.204. An eighth swing would come at 1.436 and still fit
            // before 1.55; a ninth, at 1.656, would not.
            var t = 0.12f + i * 0.16f + i * i * 0.004f;
            // The chest pitch runs through 16, 21, 26 in threes while the side changes in twos, so
            // a combination comes back only after six keys. Arms and skis do not use f and swing
            // fully to the end.
            keys.Add(
                new(t, Glide with
                {
                    Hips = new(Side: 0.055f * s * f, Up: -0.10f, Forward: -0.03f, Pitch: 12, Turn: 6 * s, Lean: 9 * s * f),
                    Chest = new(Pitch: 16 + 5 * (i % 3), Turn: -7 * s, Lean: -15 * s * f),
                    Head = new(Pitch: 14, Lean: 5 * s),
                    Face = new(Smile: 0, Up: -0.6f) { Surprised = 0.7f * f },
                    LeftHand = Pole(1, s > 0 ? 0.55f : -0.35f, 0.25f, 0.95f),
                    RightHand = Pole(1, s > 0 ? -0.35f : 0.55f, 0.25f, 0.95f),
                    LeftFoot = Foot.Ski with { Roll = 8 * s },
                    RightFoot = Foot.Ski with { Roll = -8 * s },
                }));
        }
        keys.Add(new(1.55f, Glide with { Face = new(Smile: 0.5f) }));
        return Clip.Once("free_shake", [.. keys]) with { Glides = true, Next = "freeski_slip", Life = 0.2f };
    }

    /// <summary>Arms row like a windmill, legs paddle: there is no ground.</summary>
    static Clip Flounder()
    {
        var keys = new List<Key>();
        // Four stations of one arm circle: up, forward, down, back. Their order is the direction
        // of the rowing.
        Hand[] round =
        [
            Hand.Reach(0.5f, 1, 0.15f, 0.97f),
            Hand.Reach(0.55f, 0.1f, 1, 0.93f),
            Hand.Reach(0.45f, -1, 0.25f, 0.95f),
            Hand.Reach(1, -0.05f, -0.30f, 0.96f),
        ];
        // Four keys 0.14 apart fill the loop of 0.56 exactly, with the step from the last to the
        // first as long as the others. Another count would need a new length, angle step and set
        // of stations.
        for (var i = 0; i < 4; i++)
        {
            // Quarter turns: s runs 0, 1, 0, -1 and c runs 1, 0, -1, 0, apart from rounding.
            var s = MathF.Sin(i * MathF.PI / 2);
            var c = MathF.Cos(i * MathF.PI / 2);
            // The right arm is two stations ahead, half a circle, and % 4 wraps it: at i = 3 it
            // takes station 1. The feet paddle in opposition too, Forward 0.13 against -0.13 at i
            // = 0, with lifts between 0.06 and 0.18.
            keys.Add(
                new(i * 0.14f, Glide with
                {
                    Hips = new(Side: 0.01f * s, Up: 0.02f, Pitch: 6, Turn: 6 * c),
                    Chest = new(Pitch: 8 + 5 * s, Turn: -12 * c, Lean: 4 * s),
                    Head = new(Pitch: 8, Turn: 5 * s),
                    LeftHand = round[i] with { Fingers = Fingers.Open },
                    RightHand = round[(i + 2) % 4] with { Fingers = Fingers.Open },
                    LeftFoot = new(Forward: 0.13f * c, Lift: 0.12f + 0.06f * s, Heel: 20 - 20 * c),
                    RightFoot = new(Forward: -0.13f * c, Lift: 0.12f - 0.06f * s, Heel: 20 + 20 * c),
                    Face = new(Smile: 0, Up: -0.7f) { Surprised = 1 },
                }));
        }
        return Clip.Loop("sking_competition_flounder_front_loop", 0.56f, [.. keys]) with { Glides = true, Life = 0 };
    }

    /// <summary>
    /// Crouches, throws the arms up, dips, throws them up the other way, dips, and then holds the
    /// cheer before returning to Waiting.
    /// </summary>
    public static Clip Winning(string name)
    {
        var low = Waiting with
        {
            Hips = new(Up: -0.115f, Forward: -0.03f, Pitch: 18),
            Chest = new(Pitch: 22),
            Head = new(Pitch: 12),
            Hands = Pole(0.42f, -0.55f, 0.5f, 0.72f),
            Face = new(Smile: 0.8f, Blink: 0.7f),
        };
        // One arm goes nearly straight up and the other out to the side, so that swapping them
        // later shows as a change.
        var high = Waiting with
        {
            Hips = new(Side: 0.012f, Up: 0.004f, Lean: -4),
            Chest = new(Pitch: -9, Turn: 6, Lean: 4),
            Head = new(Pitch: -12, Turn: 3, Lean: 6),
            LeftHand = Hand.Reach(0.45f, 1, 0.15f, 0.97f) with { Fingers = Fingers.Fist },
            RightHand = Hand.Reach(0.70f, 0.75f, 0.25f, 0.92f) with { Fingers = Fingers.Fist },
            Feet = Foot.Ski with { Heel = 0 },
            Face = new(Smile: 1),
        };
        // Hand values count outwards from their own side, so exchanging left and right mirrors the
        // arms without new numbers. Feet and face stay those of high.
        var other = high with
        {
            Hips = new(Side: -0.016f, Up: 0.000f, Lean: 5),
            Chest = new(Pitch: -8, Turn: -7, Lean: -5),
            Head = new(Pitch: -11, Turn: -4, Lean: -7),
            LeftHand = high.RightHand,
            RightHand = high.LeftHand,
        };
        // Both dips change low but do not name Face, so its Blink of 0.7 comes along. They sink
        // less than the first crouch, about -0.07 against -0.115, as quick bounces between cheers.
        return Clip.Once(
            name,
            new(0, Waiting),
            new(0.24f, low),
            new(0.48f, high, Beyond: 0.10f),
            new(0.82f, low with
            {
                Hips = new(Up: -0.070f, Pitch: 10),
                Chest = new(Pitch: 6),
                Head = new(Pitch: 4),
                Hands = Hand.Reach(0.6f, 0.25f, 0.55f, 0.62f) with { Fingers = Fingers.Fist },
            }),
            new(1.04f, other, Beyond: 0.08f),
            new(1.36f, low with
            {
                Hips = new(Up: -0.065f, Pitch: 9),
                Chest = new(Pitch: 5),
                Head = new(Pitch: 3),
                Hands = Hand.Reach(0.6f, 0.25f, 0.55f, 0.62f) with { Fingers = Fingers.Fist },
            }),
            new(1.58f, high),
            new(2.10f, high with { Head = new(Pitch: -8, Turn: -12, Lean: -6), Hips = new(Side: 0.02f, Up: -0.010f, Lean: -4) }),
            new(2.75f, Waiting with { Face = new(Smile: 0.8f) })
        ) with
        {
            Glides = true,
        };
    }
}
