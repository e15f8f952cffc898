/*
 * Supplies one-shot clips of timed poses for a hat, for hair and for a dress. Hat and Hair are
 * plain key lists that start in Stand and end in Cute, while Turning puts Dress together from an
 * opening Stand, the keys of Twirl and a curtsy. Twirl takes its start time, so its keys can be
 * laid into a longer clip at any moment. It breaks off at 330 degrees, so the keys after it have
 * to carry the full 360. Whatever a key leaves out comes from its base pose, not from the key
 * before it.
 */
using static SnowTown.Art.Motion.Poses;
using static SnowTown.Art.Motion.Repertoire.TryingClothes;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Hats and hair are felt, a dress is spun.</summary>
static class TryingHats
{
    /// <summary>
    /// Being a property, this runs after the static fields below are filled. A field initialised
    /// here would run before them, in textual order, and hold nulls. Each read makes a new array
    /// around the same clips.
    /// </summary>
    public static Clip[] Clips =>
    [
        Hat,
        Hair,
        Dress,
    ];

    /// <summary>Hat or helmet: both hands set it straight, a wiggle, a nod to see that it stays.</summary>
    public static readonly Clip Hat = Clip.Once(
        "du_head",
        new(0, Stand),
        new(0.18f, Stand with
        {
            Hips = new(Side: 0.020f, Up: -0.022f),
            Chest = new(Pitch: 4),
            Head = new(Pitch: 9),
            Hands = Hand.Reach(0.42f, -0.9f, 0.35f, 0.88f),
        }),
        new(0.55f, Stand with
        {
            Hips = new(Side: 0.016f, Up: 0.000f, Lean: -3),
            Chest = new(Pitch: -3, Shrug: 4),
            Head = new(Pitch: 7),
            Hands = Hand.OnHat,
            Face = new(Smile: 0.2f, Up: 0.9f),
        }),
        new(0.76f, Stand with { Head = new(Pitch: 6, Turn: 2, Lean: 6), Hands = Hand.OnHat, Face = new(Smile: 0.3f, Up: 0.9f) }),
        new(0.96f, Stand with
        {
            Head = new(Pitch: 6, Turn: -2, Lean: -6),
            Hands = Hand.OnHat,
            Face = new(Smile: 0.3f, Up: 0.9f),
        }),
        new(1.14f, Stand with
        {
            Head = new(Pitch: 8, Lean: 4),
            Hands = Hand.OnHat with { Up = 0.115f },
            Face = new(Smile: 0.4f, Up: 0.6f, Blink: 0.5f),
        }),
        new(1.52f, Cute with
        {
            Hips = new(Side: 0.036f, Up: -0.008f, Turn: -10, Lean: -7),
            Chest = new(Pitch: -4, Turn: 4, Lean: 5),
            Head = new(Pitch: -4, Turn: -4, Lean: -12),
            RightHand = Hand.OnHat with { Elbow = 55 },
            Face = new(Smile: 1),
        }, Beyond: 0.08f),
        new(2.05f, Cute with
        {
            Hips = new(Side: 0.038f, Up: -0.010f, Turn: -10, Lean: -8),
            Head = new(Pitch: -2, Turn: -6, Lean: -14),
            RightHand = Hand.OnHat with { Elbow = 55 },
            Face = new(Smile: 1),
        }),
        new(2.6f, Cute with { Face = new(Smile: 0.7f) }));

    /// <summary>Hair: strokes it back on one side, shakes it out, strokes the other side.</summary>
    public static readonly Clip Hair = Clip.Once(
        "du_hair",
        new(0, Stand),
        new(0.40f, Stand with
        {
            Chest = new(Turn: -4, Lean: 3),
            Head = new(Pitch: 5, Turn: 14, Lean: 12),
            RightHand = Hand.AtHair with { Up = 0.03f, Forward = 0.07f },
            Face = new(Smile: 0.2f, Blink: 0.35f),
        }),
        new(0.85f, Stand with
        {
            Chest = new(Turn: -7, Lean: 4),
            Head = new(Pitch: 3, Turn: 18, Lean: 16),
            RightHand = Hand.AtHair with { Up = -0.155f, Forward = 0.00f },
            Face = new(Smile: 0.3f, Blink: 0.5f),
        }),
        new(1.12f, Stand with
        {
            Hips = new(Side: 0.010f, Up: -0.022f),
            Chest = new(Pitch: 6),
            Head = new(Pitch: 18, Turn: 6),
            RightHand = Hand.Reach(0.7f, -0.55f, 0.3f, 0.9f),
            Face = new(Blink: 1),
        }),
        new(1.34f, Stand with
        {
            Hips = new(Side: -0.01f, Up: 0.002f),
            Chest = new(Pitch: -5, Turn: -6),
            Head = new(Pitch: -10, Turn: -24, Lean: -5),
            Face = new(Smile: 0.6f, Blink: 0.9f),
        }),
        new(1.56f, Stand with
        {
            Head = new(Pitch: -7, Turn: 20, Lean: 5),
            Chest = new(Pitch: -3, Turn: 5),
            Face = new(Smile: 0.7f, Blink: 0.6f),
        }),
        new(1.95f, Cute with
        {
            Head = new(Pitch: 1, Turn: -10, Lean: -13),
            RightHand = Hand.Hanging,
            LeftHand = Hand.AtHair with { Up = -0.02f, Forward = 0.06f },
            Face = new(Smile: 0.8f),
        }),
        new(2.40f, Cute with
        {
            Head = new(Pitch: 0, Turn: -8, Lean: -10),
            RightHand = Hand.Hanging,
            LeftHand = Hand.AtHair with { Up = -0.150f, Forward = 0.02f },
            Face = new(Smile: 0.9f),
        }),
        new(2.95f, Cute with { Face = new(Smile: 0.7f) }));

    /// <summary>A dress wants to fly: one turn on the toe, skirt in both hands, and a little curtsy.</summary>
    public static readonly Clip Dress = Turning();

    /// <summary>Once round on her left toe in less than a second; what follows it stands there after a whole turn.</summary>
    public static Key[] Twirl(float start)
    {
        // The wind-up: hips (-14) and chest (-30) turn against the spin, whose angles are
        // positive, and the hips sink to -0.045 so that she can rise to 0.035 on the toe.
        var ready = Stand with
        {
            Hips = new(Side: 0.012f, Up: -0.045f, Turn: -14),
            Chest = new(Pitch: 3, Turn: -30),
            Head = new(Pitch: 3, Turn: -8, Lean: 3),
            Hands = Skirt,
            LeftFoot = new(Out: -0.02f, Turn: 6),
            RightFoot = new(Out: 0.03f, Forward: -0.02f, Turn: 20),
            Face = new(Smile: 0.4f),
        };
        // The shape held all the way round. The hips move 0.072 to her left, over the standing
        // foot, whose heel goes up by 40 while the right foot is lifted. The left foot keeps the
        // Out and Turn it has in the wind-up, so it does not slide when the spin begins.
        var spin = Stand with
        {
            Hips = new(Side: 0.072f, Up: 0.035f),
            Chest = new(Pitch: -4, Lean: 3),
            Head = new(Pitch: -5),
            Hands = Hand.Reach(0.95f, -0.48f, 0.22f, 0.95f) with { Palm = Hand.Down, Bend = -14, Fingers = Fingers.Soft },
            LeftFoot = new(Out: -0.02f, Turn: 6, Heel: 40),
            RightFoot = new(Out: -0.075f, Forward: 0.02f, Lift: 0.11f, Turn: 30, Heel: 52, Knee: 26),
            Face = new(Smile: 1),
        };
        // The spin pose at one moment, turned as a whole. Head is replaced outright, so its pitch
        // of -5 has to be given again here or it would drop to the default.
        Key At(float after, float turn, float head) =>
            new(start + after, (spin with { Head = new(Pitch: -5, Turn: head) }).SpinOnLeft(turn));
        // The head lags behind the body, then whips round ahead of it. Spin plus head turn gives
        // 55 - 48 = 7, 150 - 62 = 88, 245 + 62 = 307 and 330 + 28 = 358, so she looks to the front
        // for as long as she can and is back there before her body is.
        return [new(start, ready), At(0.24f, 55, -48), At(0.44f, 150, -62), At(0.62f, 245, 62), At(0.82f, 330, 28)];
    }

    /// <summary>
    /// Runs once, when the Dress field is filled. The landing and both curtsy keys share the local
    /// poses, so a change to the feet in one place reaches them all.
    /// </summary>
    static Clip Turning()
    {
        // The left foot has the same Out and Turn as in Twirl, so the toe she spun on stays where
        // it is when the heel comes down.
        var end = Stand with { LeftFoot = new(Out: -0.02f, Turn: 6), RightFoot = new(Out: 0.03f, Forward: 0.02f, Turn: 20) };
        // Built on the landing pose, so only the right foot travels, back to -0.13 and behind the
        // left one, while the hips sink to -0.085. The skirt is held a little differently from the
        // wind-up through the changed Out and Up.
        var curtsy = end with
        {
            Hips = new(Side: 0.012f, Up: -0.085f, Forward: -0.01f, Pitch: 6),
            Chest = new(Pitch: 13, Turn: 4),
            Head = new(Pitch: 16, Turn: 2, Lean: 7),
            Hands = Skirt with { Out = 0.235f, Up = -0.045f },
            RightFoot = new(Out: -0.085f, Forward: -0.13f, Turn: 26, Heel: 44, Knee: 12),
            Face = new(Smile: 0.7f, Blink: 0.8f),
        };
        // With a start of 0.42 the twirl's keys fall at 0.42, 0.66, 0.86, 1.04 and 1.24, and the
        // landing at 1.46 closes the last 30 degrees. Later keys keep SpinOnLeft(360) although she
        // faces front again: the curves run through plain numbers, so going from 360 to 0 would
        // unwind her backwards through a whole turn.
        return Clip.Once(
            "du_dress",
            [
            new(0, Stand),
            .. Twirl(0.42f),
            new(
                1.46f,
                (
                    end with
                    {
                        Hips = new(Side: 0.02f, Up: -0.026f, Turn: 4),
                        Chest = new(Turn: 12),
                        Hands = Hand.Reach(0.90f, -0.62f, 0.25f, 0.94f) with { Palm = Hand.Down },
                        Face = new(Smile: 1),
                    }
                ).SpinOnLeft(360)),
            new(2.00f, curtsy.SpinOnLeft(360)),
            new(2.30f, (curtsy with { Head = new(Pitch: 12, Lean: 9), Face = new(Smile: 0.9f) }).SpinOnLeft(360)),
            new(2.85f, (end with { Face = new(Smile: 0.9f) }).SpinOnLeft(360), Beyond: 0.06f),
            ]);
    }
}
