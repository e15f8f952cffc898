/*
 * Clips of a customer seated at the hairdresser: idling, stretching, smiling, turning before the
 * mirror, shaking her hair and counting on her fingers. Each clip starts from Seat, and its other
 * keys are copies of Seat that name only what changes, so a body part left out of a key returns to
 * its seated place by itself. The one-shot clips also end in Seat, at most with another smile,
 * which lets them follow one another in any order. Clips joins the hand-written set with three
 * clips made by Counting, and Shaken supplies the keys of the hair shake.
 */
namespace SnowTown.Art.Motion.Repertoire;

/// <summary>In the chair of the hair salon.</summary>
static class SalonChair
{
    /// <summary>
    /// The number and the finger shape are passed separately and nothing checks that they agree, so
    /// a new count needs a matching pair. All the clips are built anew at each read; Seat alone is
    /// kept.
    /// </summary>
    public static Clip[] Clips =>
    [
        .. Salon,
        Counting(1, Fingers.Point),
        Counting(2, Fingers.Victory),
        Counting(3, Fingers.Three),
    ];

    /// <summary>
    /// Takes the body from AtTheTable.Sit and replaces hands, chest, head and face, so a change to
    /// the legs or hips there moves this chair pose as well. Being the first key of each clip here,
    /// it also sets where they join.
    /// </summary>
    public static readonly Pose Seat = AtTheTable.Sit with
    {
        Hands = Hand.InLap,
        Chest = new(Pitch: -2),
        Head = new(Pitch: 0),
        Face = new(Smile: 0.2f),
    };

    /// <summary>
    /// Wherever a key gives the face a Side, its sign is opposite to the head's Turn (Turn 32 with
    /// Side -0.9), so the gaze stays back towards the middle while the head turns away. In
    /// "salon_mirror_02" only the right hand goes to the hair and slides down from -0.01 to -0.15;
    /// the left stays in the lap through Seat. The four Shaken keys of "salon_look" lie 0.25
    /// seconds apart and swing less each time: 39, -35, 27, -18. Shaken uses its time for the head
    /// pitch too, 9.8 at 0.40 and 3.8 at 1.15, so retiming a key also tilts the head.
    /// </summary>
    static Clip[] Salon =>
        [
            Clip.Loop(
                "salon_standby_01",
                5.0f,
                new(0, Seat),
                new(2.5f, Seat with { Head = new(Pitch: 0.5f, Turn: 1.5f), Face = new(Smile: 0.3f) })
            ) with { Life = 0.4f },
            Clip.Once(
                "salon_standby_02",
                new(0, Seat),
                new(0.45f, Seat with
                {
                    Chest = new(Pitch: 6), Head = new(Pitch: 8), Hands = Hand.Clap with { Up = -0.06f, Forward = 0.17f },
                }),
                new(1.25f, Seat with
                {
                    Chest = new(Pitch: -15, Shrug: 9), Head = new(Pitch: -13, Lean: 4),
                    LeftHand = Hand.Reach(0.30f, 1, 0.22f, 0.97f) with { Palm = Hand.Upwards },
                    RightHand = Hand.Reach(0.45f, 0.95f, 0.12f, 0.95f) with { Palm = Hand.Upwards, Fingers = Fingers.Fist },
                    Face = new(Smile: 0.9f, Blink: 1),
                }),
                new(1.75f, Seat with
                {
                    Chest = new(Pitch: -16, Turn: 5, Lean: 7, Shrug: 10), Head = new(Pitch: -14, Lean: 8),
                    LeftHand = Hand.Reach(0.30f, 1, 0.22f, 0.98f) with { Palm = Hand.Upwards },
                    RightHand = Hand.Reach(0.45f, 0.95f, 0.12f, 0.96f) with { Palm = Hand.Upwards, Fingers = Fingers.Fist },
                    Face = new(Smile: 0.6f, Blink: 1),
                }),
                new(2.5f, Seat with { Chest = new(Pitch: 3), Head = new(Pitch: 6), Face = new(Smile: 0.5f) }),
                new(3.0f, Seat)),
            Clip.Once(
                "salon_smile",
                new(0, Seat),
                new(0.18f, Seat with { Head = new(Pitch: 6) }),
                new(0.50f, Seat with
                {
                    Chest = new(Pitch: -5, Shrug: 10), Head = new(Pitch: -4, Turn: 3, Lean: 11), Face = new(Smile: 1),
                }, Beyond: 0.08f),
                new(1.35f, Seat with
                {
                    Chest = new(Pitch: -4, Shrug: 7), Head = new(Pitch: -3, Turn: -2, Lean: 8), Face = new(Smile: 1),
                }),
                new(1.95f, Seat with { Face = new(Smile: 0.5f) })),
            Clip.Once(
                "salon_mirror_01",
                new(0, Seat),
                new(0.55f, Seat with
                {
                    Chest = new(Turn: 8), Head = new(Pitch: 2, Turn: 32, Lean: -5), Face = new(Smile: 0.4f, Side: -0.9f),
                }),
                new(1.15f, Seat with
                {
                    Chest = new(Turn: 9), Head = new(Pitch: 0, Turn: 36, Lean: -8), Face = new(Smile: 0.6f, Side: -0.9f),
                }),
                new(1.75f, Seat with
                {
                    Chest = new(Turn: -8), Head = new(Pitch: 2, Turn: -32, Lean: 5), Face = new(Smile: 0.6f, Side: 0.9f),
                }),
                new(2.35f, Seat with
                {
                    Chest = new(Turn: -9), Head = new(Pitch: 0, Turn: -36, Lean: 8), Face = new(Smile: 0.8f, Side: 0.9f),
                }),
                new(3.0f, Seat with { Head = new(Pitch: -3, Lean: 6), Face = new(Smile: 1) }, Beyond: 0.06f),
                new(3.5f, Seat with { Face = new(Smile: 0.6f) })),
            Clip.Once(
                "salon_mirror_02",
                new(0, Seat),
                new(0.55f, Seat with
                {
                    Chest = new(Turn: -6, Lean: 2), Head = new(Pitch: 2, Turn: 20, Lean: 8),
                    RightHand = Hand.AtHair with { Up = -0.01f }, Face = new(Smile: 0.5f, Side: -0.6f),
                }),
                new(1.1f, Seat with
                {
                    Chest = new(Turn: -7, Lean: 3), Head = new(Pitch: 1, Turn: 22, Lean: 11),
                    RightHand = Hand.AtHair with { Up = -0.15f }, Face = new(Smile: 0.7f, Side: -0.6f),
                }),
                new(1.6f, Seat with
                {
                    Chest = new(Pitch: -4), Head = new(Pitch: -4, Turn: -12, Lean: -6), Hands = Hand.AtCheek,
                    Face = new(Smile: 1),
                }, Beyond: 0.06f),
                new(2.3f, Seat with
                {
                    Chest = new(Pitch: -3), Head = new(Pitch: -3, Turn: 8, Lean: 8), Hands = Hand.AtCheek,
                    Face = new(Smile: 1),
                }),
                new(3.0f, Seat with { Face = new(Smile: 0.6f) })),
            Clip.Once(
                "salon_look",
                new(0, Seat),
                new(0.25f, Seat with { Chest = new(Pitch: 6), Head = new(Pitch: 13), Face = new(Smile: 0.8f, Blink: 1) }),
                Shaken(0.40f, 39, 4),
                Shaken(0.65f, -35, -9),
                Shaken(0.90f, 27, 8),
                Shaken(1.15f, -18, -6),
                new(1.51f, Seat with { Chest = new(Pitch: -7), Head = new(Pitch: -14, Lean: 5), Face = new(Smile: 0.8f, Blink: 1) }),
                new(1.9f, Seat with { Head = new(Pitch: -2), Face = new(Smile: 1) }, Beyond: 0.06f),
                new(2.35f, Seat with { Chest = new(Turn: 7), Head = new(Pitch: 2, Turn: 30, Lean: -6), Hands = Hand.AtCheek, Face = new(Smile: 1, Side: -0.8f) }),
                new(2.95f, Seat with { Chest = new(Turn: -7), Head = new(Pitch: 2, Turn: -30, Lean: 6), Hands = Hand.AtCheek, Face = new(Smile: 1, Side: 0.8f) }),
                new(3.6f, Seat with { Face = new(Smile: 0.8f) })
            ),
        ];

    /// <summary>She shows how many curlers are in.</summary>
    static Clip Counting(int number, Fingers shown)
    {
        // Only the left hand is raised; the right stays in the lap. The head leans further with
        // each number: 6 for one, 8 for two, 10 for three.
        var counts = Seat with
        {
            Chest = new(Shrug: 4),
            Head = new(Pitch: -2, Lean: 4 + 2 * number),
            LeftHand = Hand.Reach(0.70f, 0.50f, 0.45f, 0.82f) with { Palm = Hand.Front, Fingers = shown },
            Face = new(Smile: 1),
        };
        // The same pose stands at 0.40 and 1.25, which holds the fingers still for 0.85 seconds so
        // that the count can be read. Without the second key the hand would start sinking as soon
        // as it was up. The number becomes part of the clip name, "salon_count_1" to
        // "salon_count_3" with the calls above.
        return Clip.Once($"salon_count_{number}", new(0, Seat), new(0.40f, counts, Beyond: 0.08f), new(1.25f, counts),
            new(1.7f, Seat with { Face = new(Smile: 0.6f) }));
    }

    /// <summary>Her hair flies to the other side.</summary>
    static Key Shaken(float seconds, float turn, float lean) => new(seconds, Seat with
    {
        Chest = new(Pitch: 4, Turn: turn * 0.15f),
        Head = new(Pitch: 13 - 8 * seconds, Turn: turn, Lean: lean),
        Face = new(Smile: 0.8f, Blink: 1),
    });
}
