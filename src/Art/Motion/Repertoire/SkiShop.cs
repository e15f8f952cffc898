/*
 * Builds the motion clips for the ski shop, each a list of timed poses. Skis and Sticks place the
 * hands, and Shop joins them into the pose that the clips keyed here start from; the one-shot
 * clips come back to it with only the face changed, so the body need not jump between them. OnSkis
 * and InTheAir serve TryingSkis, which leaves Shop, turns her as far as 70 through Place and
 * brings her back. Static fields are set in the order of the text, so hands must stand above Shop,
 * and all poses above TryingSkis.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Skis upright in the right hand, poles in the left.</summary>
static class SkiShop
{
    /// <summary>
    /// Each read makes the array and the clips written out here anew, while TryingSkis is a field
    /// and built once. A member named in a with block is replaced whole: at 1.35 in skiing_du_ski,
    /// Head = new(Pitch: -3, Lean: 8) names no Turn, so the 32 from the key at 0.5 is gone, and the
    /// left hand, not named, is back at Sticks. The keys at 0.68, 0.84 and 1.0 name Parts.LeftHand
    /// alone; there the hand goes Up 0.74, 0.81, 0.74, which makes two taps with the poles.
    /// </summary>
    public static Clip[] Clips =>
    [
        SkiRun.Slip.As("skiing_du_slider"),
        SkiRun.ToLeft.As("skiing_du_skid"),
        Clip.Loop(
            "skiing_du_standby",
            5.2f,
            new(0, Shop),
            new(1.7f, Shop with
            {
                Head = new(Pitch: -2, Turn: -16, Lean: -3), Hips = new(Side: 0.030f, Up: -0.008f, Turn: -6, Lean: -5),
                Face = new(Smile: 0.2f, Side: -0.5f, Up: 0.5f),
            }),
            new(2.5f, Shop with
            {
                Hips = new(Side: -0.022f, Up: -0.009f, Turn: 4, Lean: 4), Chest = new(Turn: -3, Lean: -3),
                Head = new(Pitch: 1, Turn: 3, Lean: -6), Face = new(Smile: 0.4f),
            }),
            new(4.1f, Shop with
            {
                Hips = new(Side: -0.026f, Up: -0.009f, Turn: 4, Lean: 5), Chest = new(Turn: -2, Lean: -3),
                Head = new(Pitch: 0, Turn: 7, Lean: -8), Face = new(Smile: 0.5f),
            })),
        Clip.Once(
            "skiing_du_ski",
            new(0, Shop),
            new(0.5f, Shop with
            {
                Chest = new(Turn: 12, Lean: 3), Head = new(Pitch: 12, Turn: 32, Lean: 5),
                LeftHand = Sticks with { Out = 0.25f, Up = 0.80f, Forward = 0.20f }, Face = new(Smile: 0.4f, Side: 0.6f),
            }),
            new(0.68f, Shop with { LeftHand = Sticks with { Out = 0.25f, Up = 0.74f, Forward = 0.21f } }, Parts.LeftHand),
            new(0.84f, Shop with { LeftHand = Sticks with { Out = 0.25f, Up = 0.81f, Forward = 0.20f } }, Parts.LeftHand),
            new(1.0f, Shop with { LeftHand = Sticks with { Out = 0.25f, Up = 0.74f, Forward = 0.21f } }, Parts.LeftHand),
            new(1.35f, Shop with
            {
                Chest = new(Pitch: -3, Turn: 5), Head = new(Pitch: -3, Lean: 8), Face = new(Smile: 1),
            }, Beyond: 0.08f),
            new(2.1f, Shop with { Face = new(Smile: 0.6f) })),
        TryingSkis,
        Clip.Once(
            "skiing_du_glove",
            new(0, Shop),
            new(0.5f, Shop with
            {
                Chest = new(Pitch: 3, Turn: 5), Head = new(Pitch: 18, Turn: 12),
                LeftHand = new Hand(Anchor.Chest, 0.105f, 0.02f, 0.20f) { Palm = Hand.Back, Fingers = Fingers.Open },
                Face = new(Smile: 0.5f, Up: -1.8f),
            }),
            new(0.85f, Shop with
            {
                Chest = new(Pitch: 3, Turn: 5), Head = new(Pitch: 17, Turn: 14, Lean: 4),
                LeftHand = new Hand(Anchor.Chest, 0.105f, 0.03f, 0.20f) { Palm = Hand.Back, Fingers = Fingers.Fist },
                Face = new(Smile: 0.6f, Up: -1.8f),
            }),
            new(1.2f, Shop with
            {
                Chest = new(Pitch: 2, Turn: 5), Head = new(Pitch: 14, Turn: 10, Lean: 6),
                LeftHand = new Hand(Anchor.Chest, 0.125f, 0.05f, 0.21f) { Palm = Hand.Front, Fingers = Fingers.Open },
                Face = new(Smile: 0.7f),
            }),
            new(1.9f, Shop with { Face = new(Smile: 0.8f) })),
        Clip.Once(
            "skiing_du_head",
            new(0, Shop),
            new(0.5f, Shop with
            {
                Chest = new(Pitch: -2, Turn: 3), Head = new(Pitch: 7, Lean: -6), LeftHand = Hand.OnHat,
                Face = new(Smile: 0.3f, Up: 0.8f),
            }),
            new(0.72f, Shop with { Head = new(Pitch: 7, Lean: 5), LeftHand = Hand.OnHat with { Up = 0.115f } }),
            new(0.92f, Shop with { Head = new(Pitch: 6, Lean: -7), LeftHand = Hand.OnHat }),
            new(1.35f, Shop with
            {
                Head = new(Pitch: -4, Turn: 4, Lean: 8), Chest = new(Pitch: -4), Face = new(Smile: 1),
            }, Beyond: 0.08f),
            new(2.0f, Shop with { Face = new(Smile: 0.6f) })),
    ];

    /// <summary>
    /// One declaration makes two fields. Both hands are measured from the floor and not from the
    /// body, so they keep their place on skis and poles while hips and chest sway in the idle loop.
    /// Keys that move a hand start from these values and change only the position: Skis with { Up =
    /// 0.90f } lifts the right hand by 0.04 and keeps palm, elbow and grip.
    /// </summary>
    static readonly Hand Skis =
            new(Anchor.Floor, 0.235f, 0.86f, 0.125f) { Palm = Hand.In, Elbow = 10, Fingers = Fingers.Grip },
        Sticks =
            new(Anchor.Floor, 0.235f, 0.70f, 0.090f) { Palm = Hand.In, Elbow = 18, Fingers = Fingers.Grip };

    /// <summary>
    /// Reads Skis and Sticks, so it has to stay below them; above, it would copy hands that are not
    /// set yet. A change here moves the first and last key of the one-shot clips together, which
    /// keeps their ends matched.
    /// </summary>
    static readonly Pose Shop = Stand with { RightHand = Skis, LeftHand = Sticks };

    /// <summary>On the new skis, across the room so that all of them is seen, and her face to the viewer.</summary>
    static readonly Pose OnSkis = SkiPoses.Glide with
    {
        Hips = new(Up: -0.085f, Forward: -0.035f, Pitch: 18),
        Chest = new(Pitch: 20, Turn: -8),
        Head = new(Pitch: 2, Turn: -52, Lean: 3),
        LeftHand = Hand.Reach(0.60f, -0.50f, 0.50f, 0.80f) with { Fingers = Fingers.Grip },
        RightHand = Hand.Reach(0.85f, -0.35f, 0.25f, 0.90f) with { Palm = Hand.Down, Fingers = Fingers.Open },
        Face = new(Smile: 0.9f),
        Place = (0, 0, 70),
    };

    /// <summary>
    /// Takes the gripping left hand and the turn of 70 from OnSkis, and straightens her: hips from
    /// -0.085 to -0.020, chest pitch from 20 to 2. The height of the jump is not in here; each key
    /// adds it with Raise, 0.13 at 0.90 and 0.16 at 1.58. The first jump also sets Place to 48, so
    /// she is still turning in the air and reaches 70 on landing at 1.12. The times in Calls follow
    /// these keys by hand, so moving a landing means moving its "land" too.
    /// </summary>
    static readonly Pose InTheAir = OnSkis with
    {
        Hips = new(Up: -0.020f, Pitch: 6),
        Chest = new(Pitch: 2, Turn: -10),
        Head = new(Pitch: -6, Turn: -52, Lean: 6),
        RightHand = Hand.Reach(1, 0.75f, 0.20f, 0.95f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        Face = new(Smile: 1),
    };

    /// <summary>
    /// A look up to the tips; then they lie on the floor, she jumps onto them, hops once more for joy, and takes them up again.
    /// </summary>
    static readonly Clip TryingSkis = Clip.Once(
        "skiing_du_skipoles",
        new(0, Shop),
        new(0.34f, Shop with
        {
            Hips = new(Side: -0.02f, Up: -0.01f, Lean: 4),
            Chest = new(Pitch: -2, Turn: -14, Lean: -3),
            Head = new(Pitch: -15, Turn: -32, Lean: -4),
            RightHand = Skis with { Up = 0.90f },
            Face = new(Smile: 0.6f, Side: -0.6f, Up: 0.8f),
        }),
        new(0.66f, Straight with
        {
            Hips = new(Up: -0.095f, Pitch: 10),
            Chest = new(Pitch: 18, Turn: 8),
            Head = new(Pitch: 16, Turn: 14),
            Hands = Hand.Reach(0.62f, -0.75f, -0.15f, 0.92f) with { Fingers = Fingers.Grip },
            Face = new(Smile: 0.6f, Up: -1.8f),
        }),
        new(0.90f, (InTheAir with { Place = (0, 0, 48) }).Raise(0.13f)),
        new(1.12f, OnSkis),
        new(1.34f, OnSkis with { Hips = new(Up: -0.120f, Forward: -0.045f, Pitch: 24), Chest = new(Pitch: 27, Turn: -8) }),
        new(1.58f, InTheAir.Raise(0.16f)),
        new(1.82f, OnSkis with { Hips = new(Up: -0.130f, Forward: -0.050f, Pitch: 26), Chest = new(Pitch: 28, Turn: -8) }),
        new(2.14f, OnSkis with
        {
            Hips = new(Up: -0.020f, Pitch: 2),
            Chest = new(Pitch: -4, Turn: -14),
            Head = new(Pitch: -4, Turn: -56, Lean: 9),
            RightHand = Hand.OnHip,
            Face = new(Smile: 1)
        }),
        new(2.50f, OnSkis with { Hips = new(Up: -0.100f, Pitch: 16), Chest = new(Pitch: 18), Place = (0, 0, 58) }),
        new(2.74f, (Straight with
        {
            Hands = Hand.Reach(0.55f, -0.70f, 0.40f, 0.90f) with { Fingers = Fingers.Grip },
            Face = new(Smile: 0.9f),
            Place = (0, 0, 14)
        }).Raise(0.07f)),
        new(2.98f, Shop with { Hips = new(Side: 0.016f, Up: -0.040f), Chest = new(Pitch: 5), Face = new(Smile: 0.9f) }),
        new(3.4f, Shop with { Face = new(Smile: 0.7f) })
    ) with
    {
        Glides = true,
        Calls = [(0.62f, "onto skis"), (1.12f, "land"), (1.80f, "land"), (2.62f, "off skis")],
    };
}
