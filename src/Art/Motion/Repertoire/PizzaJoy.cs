/*
 * Plays a seated girl's delight over a slice of pizza as one clip of 8.35 seconds. Smells,
 * FirstBite, SecondBite and Thanks give the keys for body, hands and face, and Chews is laid over
 * the stretches after each bite. There the body keys leave the face alone, so that both can run at
 * the same time. The poses start from Sit, and the hand places are shared, so moving one of these
 * moves every key that uses it.
 */
using static SnowTown.Art.Motion.Repertoire.AtTheTable;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>
/// A piece of pizza: she gasps, smells it, bites, and the cheese doesn't let go; chews with closed eyes, licks her thumb, and
/// thanks.
/// </summary>
static class PizzaJoy
{
    /// <summary>
    /// For the swaying keys after a bite. They carry no face of their own, and without this mask
    /// the plain face of Sit would break into the chewing.
    /// </summary>
    const Parts Body = Parts.All & ~Parts.Face;

    /// <summary>
    /// Places tied to Anchor.Head follow her as she nods, while Reach and Low stay over the table.
    /// Open, Bite and Pull are copies of Nose with another height and distance, so Nose must stay
    /// above them: static fields are set in the order written. From Bite to Pull the hand goes from
    /// 0.265 to 0.385 forward, 0.12 away from the mouth, and 0.05 down.
    /// </summary>
    static readonly Hand
        Reach = new(Anchor.Floor, 0.075f, 0.66f, 0.330f) { Palm = Hand.Down, Elbow = 16, Tip = 0.8f, Fingers = Fingers.Soft },
        Low = new(Anchor.Floor, 0.062f, 0.715f, 0.335f)
        {
            Palm = new(-0.7f, 0.7f, 0), Elbow = 20, Tip = 0.8f,
            Fingers = Fingers.Pinch
        },
        Nose = new(Anchor.Head, 0.062f, -0.235f, 0.300f)
        {
            Palm = new(-0.7f, 0.7f, 0), Elbow = 26, Tip = 0.8f,
            Fingers = Fingers.Pinch
        },
        Open = Nose with { Up = -0.215f, Forward = 0.30f },
        Bite = Nose with { Up = -0.205f, Forward = 0.265f },
        Pull = Nose with { Up = -0.255f, Forward = 0.385f },
        Gasp = new(Anchor.Head, 0.135f, -0.105f, 0.120f) { Palm = Hand.In, Elbow = 24, Tip = 0.7f, Fingers = Fingers.Open },
        Cheeks = Hand.AtCheek with { Out = 0.118f, Up = -0.080f, Forward = 0.085f, Elbow = 20 },
        Thumb = new(Anchor.Head, 0.020f, -0.100f, 0.165f) { Palm = Hand.Back, Elbow = 18, Tip = 0.95f, Fingers = Fingers.Fist };

    /// <summary>
    /// The first Chews gets 3.30, which lies inside FirstBite (2.20 to 4.55), the second 5.35,
    /// inside SecondBite (4.68 to 5.95). Whoever moves a bite must move these numbers too, and keep
    /// the body keys after them masked with Body.
    /// </summary>
    public static Clip Clip => Clip.Once("restaurant_eating_food_pizza",
        [.. Smells, .. FirstBite, .. Chews(3.30f, 7, 1), .. SecondBite, .. Chews(5.35f, 5, 0), .. Thanks]);

    /// <summary>
    /// What a key doesn't name falls back to Sit, not to the key before. Hips are changed by way of
    /// Sit.Hips, so she keeps her seat while she leans. At 1.55 and 1.90 the hands have the same
    /// place at the head, so the slice goes along as the head tips back from 5 to -7.
    /// </summary>
    static Key[] Smells =>
    [
        new(0, Sit with { Face = new(Smile: 0.6f) }),
        new(0.30f, Sit with { Chest = new(Pitch: -5, Shrug: 14), Head = new(Pitch: 4, Lean: -3), Hands = Gasp,
            Face = new(Smile: 0.2f, Up: -0.6f) { Surprised = 0.8f } }, Beyond: 0.10f),
        new(0.62f, Sit with { Chest = new(Pitch: -3, Shrug: 12), Head = new(Pitch: 7, Lean: 5), Hands = Gasp, Face = new(Smile: 1, Up: -0.6f) }),
        new(1.05f, Sit with { Hips = Sit.Hips with { Pitch = 5 }, Chest = new(Pitch: 10), Head = new(Pitch: 16), Hands = Reach, Face = new(Smile: 0.8f, Up: -0.8f) }),
        new(1.55f, Sit with { Chest = new(Pitch: 4, Shrug: 6), Head = new(Pitch: 5, Lean: 6), Hands = Nose, Face = new(Smile: 0.55f, Blink: 1) }),
        new(1.90f, Sit with { Chest = new(Pitch: -2, Shrug: 12), Head = new(Pitch: -7, Lean: 8), Hands = Nose, Face = new(Smile: 0.6f, Blink: 1) }),
    ];

    /// <summary>The head goes back, the piece forward: threads span between them.</summary>
    static Key[] FirstBite =>
    [
        new(2.20f, Sit with { Hips = Sit.Hips with { Pitch = 2 }, Chest = new(Pitch: 6), Head = new(Pitch: -4), Hands = Open,
            Face = new(Smile: 1, Up: -0.3f) { Surprised = 0.55f } }),
        new(2.38f, Sit with { Hips = Sit.Hips with { Pitch = 3 }, Chest = new(Pitch: 11), Head = new(Pitch: 10), Hands = Bite, Face = new(Smile: 0.1f, Blink: 0.9f) }),
        new(2.95f, Sit with { Chest = new(Pitch: -3, Turn: 3), Head = new(Pitch: -6, Turn: 2, Lean: 2), Hands = Pull,
            Face = new(Smile: 0.1f, Up: -0.8f) { Surprised = 0.35f, Kiss = 0.4f } }),
        new(3.12f, Sit with { Chest = new(Pitch: -5, Turn: 3), Head = new(Pitch: -9, Turn: 2, Lean: 2), Hands = Low,
            Face = new(Smile: 0.3f) { Kiss = 0.5f } }, Beyond: 0.08f),
        new(3.55f, Sit with { Chest = new(Turn: 4, Lean: 5, Shrug: 8), Head = new(Pitch: 2, Turn: 4, Lean: 11), Hands = Low }, Body),
        new(4.05f, Sit with { Chest = new(Turn: -4, Lean: -5, Shrug: 8), Head = new(Pitch: 2, Turn: -3, Lean: -10), Hands = Low }, Body),
        new(4.55f, Sit with { Chest = new(Pitch: 2, Turn: 2, Lean: 2, Shrug: 3), Head = new(Turn: 1, Lean: 5), Hands = Low }, Body),
    ];

    /// <summary>
    /// The first key is an empty pose with a smile, and Parts.Face keeps that emptiness from
    /// reaching the body. Then the same Open and Bite follow 0.17 seconds apart, but without Pull:
    /// this time the hands go straight down to Low.
    /// </summary>
    static Key[] SecondBite =>
    [
        new(4.68f, new() { Face = new(Smile: 0.85f) }, Parts.Face),
        new(4.95f, Sit with { Hips = Sit.Hips with { Pitch = 3 }, Chest = new(Pitch: 8), Hands = Open, Face = new(Smile: 1) { Surprised = 0.5f } }),
        new(5.12f, Sit with { Hips = Sit.Hips with { Pitch = 3 }, Chest = new(Pitch: 11), Head = new(Pitch: 10), Hands = Bite, Face = new(Smile: 0.1f, Blink: 0.9f) }),
        new(5.45f, Sit with { Chest = new(Pitch: 2, Turn: -4, Lean: -4, Shrug: 6), Head = new(Pitch: 1, Turn: -4, Lean: -9), Hands = Low }, Body),
        new(5.95f, Sit with { Chest = new(Pitch: 2, Turn: 4, Lean: 4, Shrug: 6), Head = new(Pitch: 1, Turn: 4, Lean: 8), Hands = Low }, Body),
    ];

    /// <summary>The thumb has had some, too.</summary>
    static Key[] Thanks =>
    [
        new(6.45f, Sit with { Chest = new(Pitch: 3), Head = new(Pitch: 6, Turn: -5, Lean: -6), RightHand = Thumb,
            LeftHand = Low with { Up = 0.67f }, Face = new(Smile: 0.1f, Blink: 0.2f) { Kiss = 0.9f, Wink = 1 } }),
        new(6.80f, Sit with { Chest = new(Pitch: 2), Head = new(Pitch: 2, Turn: -3, Lean: -3),
            RightHand = Thumb with { Forward = 0.215f, Up = -0.12f }, LeftHand = Low with { Up = 0.67f },
            Face = new(Smile: 0.8f) }),
        new(7.20f, Sit with { Chest = new(Pitch: -3, Shrug: 13), Head = new(Pitch: -3, Lean: 9), Hands = Cheeks, Face = new(Smile: 1, Blink: 1) }, Beyond: 0.08f),
        new(7.75f, Sit with { Chest = new(Pitch: -1, Shrug: 10), Head = new(Pitch: -2, Lean: -7), Hands = Cheeks, Face = new(Smile: 1) }),
        new(8.35f, Sit with { Face = new(Smile: 0.7f) }),
    ];
}
