using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Skis upright in the right hand, poles in the left.</summary>
static class SkiShop
{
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
            })
        ),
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
            new(2.1f, Shop with { Face = new(Smile: 0.6f) })
        ),
        Clip.Once(
            "skiing_du_skipoles",
            new(0, Shop),
            new(0.55f, Shop with
            {
                Hips = new(Side: -0.02f, Up: -0.01f, Lean: 4), Chest = new(Pitch: -2, Turn: -14, Lean: -3),
                Head = new(Pitch: -18, Turn: -34, Lean: -4), RightHand = Skis with { Up = 0.92f },
                Face = new(Smile: 0.5f, Side: -0.6f, Up: 0.8f),
            }),
            new(1.0f, Shop with
            {
                Hips = new(Side: -0.02f, Up: -0.01f, Lean: 4), Chest = new(Turn: -12, Lean: -3),
                Head = new(Pitch: 22, Turn: -30, Lean: -4), RightHand = Skis with { Up = 0.88f },
                Face = new(Smile: 0.5f, Side: -0.5f, Up: -0.8f),
            }),
            new(1.45f, Shop with
            {
                Hips = new(Side: 0.02f, Up: 0.018f, Lean: -4), Chest = new(Pitch: -5), Head = new(Pitch: -5, Lean: -8),
                Feet = new(Turn: 10, Heel: 18), Face = new(Smile: 1),
            }, Beyond: 0.08f),
            new(1.75f, Shop with { Feet = new(Turn: 10), Face = new(Smile: 0.9f) }),
            new(2.3f, Shop with { Face = new(Smile: 0.6f) })
        ),
        Clip.Once(
            "skiing_du_glove",
            new(0, Shop),
            new(0.5f, Shop with
            {
                Chest = new(Pitch: 3, Turn: 5), Head = new(Pitch: 18, Turn: 12),
                LeftHand = new Hand(Anchor.Chest, 0.105f, 0.02f, 0.20f) { Palm = Hand.Back, Fingers = Fingers.Open },
                Face = new(Smile: 0.3f, Up: -0.5f),
            }),
            new(0.85f, Shop with
            {
                Chest = new(Pitch: 3, Turn: 5), Head = new(Pitch: 17, Turn: 14, Lean: 4),
                LeftHand = new Hand(Anchor.Chest, 0.105f, 0.03f, 0.20f) { Palm = Hand.Back, Fingers = Fingers.Fist },
                Face = new(Smile: 0.5f, Up: -0.5f),
            }),
            new(1.2f, Shop with
            {
                Chest = new(Pitch: 2, Turn: 5), Head = new(Pitch: 14, Turn: 10, Lean: 6),
                LeftHand = new Hand(Anchor.Chest, 0.125f, 0.05f, 0.21f) { Palm = Hand.Front, Fingers = Fingers.Open },
                Face = new(Smile: 0.7f),
            }),
            new(1.9f, Shop with { Face = new(Smile: 0.8f) })
        ),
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
            new(2.0f, Shop with { Face = new(Smile: 0.6f) })
        ),
    ];

    static readonly Hand Skis =
            new(Anchor.Floor, 0.235f, 0.86f, 0.125f) { Palm = Hand.In, Elbow = 10, Fingers = Fingers.Grip },
        Sticks =
            new(Anchor.Floor, 0.235f, 0.70f, 0.090f) { Palm = Hand.In, Elbow = 18, Fingers = Fingers.Grip };

    static readonly Pose Shop = Stand with { RightHand = Skis, LeftHand = Sticks };
}
