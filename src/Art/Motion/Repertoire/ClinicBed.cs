using static SnowTown.Art.Motion.Repertoire.SalonChair;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>A brave patient.</summary>
static class ClinicBed
{
    public static Clip[] Clips =>
    [
        .. Clinic,
    ];

    static readonly Pose Ill = Seat with
    {
        Hips = Seat.Hips with { Pitch = -8 },
        Chest = new(Pitch: 7, Lean: 3),
        Head = new(Pitch: 14, Turn: 3, Lean: 9),
        Face = new(Smile: 0, Up: -0.3f) { Sleepy = 0.45f, Sad = 0.5f },
    };

    static Clip[] Clinic =>
        [
            Clip.Loop(
                "clinic_standby",
                4.8f,
                new(0, Ill),
                new(1.2f, Ill with
                {
                    Chest = new(Pitch: 4, Lean: 3), Head = new(Pitch: 11, Turn: 2, Lean: 10),
                    Face = new(Smile: 0) { Sleepy = 0.8f, Sad = 0.4f },
                }),
                new(2.4f, Ill with { Chest = new(Pitch: 8, Lean: -1), Head = new(Pitch: 16, Turn: -4, Lean: -5) }),
                new(3.7f, Ill with
                {
                    Chest = new(Pitch: 5, Lean: 0), Head = new(Pitch: 12, Turn: 0, Lean: 2),
                    Face = new(Smile: 0) { Sleepy = 0.7f, Sad = 0.3f },
                })
            ),
            Clip.Once(
                "clinic_standby02",
                new(0, Ill),
                new(0.7f, Ill with
                {
                    Chest = new(Pitch: -4, Shrug: 13), Head = new(Pitch: 1, Lean: 4),
                    Face = new(Smile: 0, Blink: 0.2f, Up: 0.6f),
                }),
                new(1.4f, Ill with
                {
                    Hips = Ill.Hips with { Pitch = -12 }, Chest = new(Pitch: 15, Shrug: -4), Head = new(Pitch: 27, Lean: 7),
                    Face = new(Smile: 0.25f, Blink: 0.8f),
                }),
                new(2.2f, Ill with { Chest = new(Pitch: 12), Head = new(Pitch: 23, Lean: 9) }),
                new(2.9f, Ill)
            ),
            Clip.Once(
                "clinic_smile",
                new(0, Ill),
                new(0.55f, Seat with
                {
                    Chest = new(Pitch: -1, Shrug: 5), Head = new(Pitch: 2, Lean: 9), Face = new(Smile: 0.9f),
                }),
                new(1.5f, Seat with { Chest = new(Pitch: 0, Shrug: 3), Head = new(Pitch: 4, Lean: 7), Face = new(Smile: 0.8f) }),
                new(2.1f, Ill with { Face = new(Smile: 0.3f) })
            ),
            Clip.Once(
                "clinic_injection",
                new(0, Ill),
                new(0.6f, Ill with
                {
                    Chest = new(Pitch: 2, Turn: -8), Head = new(Pitch: 4, Turn: 34, Lean: -4),
                    RightHand = Hand.Reach(0.55f, -0.45f, 0.85f, 0.95f) with { Palm = Hand.Upwards, Fingers = Fingers.Fist },
                    Face = new(Smile: 0, Blink: 0.9f),
                }),
                new(1.4f, Ill with
                {
                    Chest = new(Pitch: 3, Turn: -8, Shrug: 7), Head = new(Pitch: 6, Turn: 38, Lean: -5),
                    RightHand = Hand.Reach(0.55f, -0.45f, 0.85f, 0.95f) with { Palm = Hand.Upwards, Fingers = Fingers.Fist },
                    Face = new(Smile: 0, Blink: 1),
                }),
                new(1.52f, Ill with
                {
                    Chest = new(Pitch: -5, Turn: -3, Shrug: 17), Head = new(Pitch: -5, Turn: 28, Lean: 4),
                    RightHand = Hand.Reach(0.52f, -0.42f, 0.85f, 0.91f) with { Palm = Hand.Upwards, Fingers = Fingers.Fist },
                    Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(1.95f, Ill with
                {
                    Chest = new(Pitch: 2, Turn: -6, Shrug: 8), Head = new(Pitch: 7, Turn: 10),
                    RightHand = Hand.Reach(0.55f, -0.45f, 0.85f, 0.94f) with { Palm = Hand.Upwards },
                    Face = new(Smile: 0, Side: -0.6f, Up: -0.5f),
                }),
                new(2.6f, Seat with
                {
                    RightHand = Hand.InLap,
                    LeftHand = new Hand(Anchor.Chest, -0.13f, 0.00f, 0.03f) { Palm = Hand.Back, Fingers = Fingers.Soft },
                    Head = new(Pitch: 8, Turn: -20, Lean: 5), Face = new(Smile: 0.3f, Side: -0.4f),
                }),
                new(3.3f, Ill with { Face = new(Smile: 0.2f) })
            ),
            Clip.Once(
                "clinic_thermometer",
                new(0, Ill),
                new(0.5f, Ill with { Chest = new(Pitch: 0), Head = new(Pitch: -5), Face = new(Smile: 0.7f, Blink: 0.2f) }),
                new(0.85f, Ill with { Chest = new(Pitch: 1), Head = new(Pitch: -3), Face = new(Smile: 0, Up: -0.8f) }),
                new(2.6f, Ill with
                {
                    Chest = new(Pitch: 2), Head = new(Pitch: -2, Lean: 3), Face = new(Smile: 0, Side: 0.5f, Up: 0.5f),
                }),
                new(3.2f, Ill)
            ),
            Clip.Once(
                "clinic_echometer",
                new(0, Ill),
                new(0.9f, Seat with
                {
                    Chest = new(Pitch: -11, Shrug: 12), Head = new(Pitch: -5), Face = new(Smile: 0, Up: 0.4f),
                }),
                new(1.8f, Seat with
                {
                    Chest = new(Pitch: 6, Shrug: -3), Head = new(Pitch: 7), Face = new(Smile: 0.35f, Blink: 0.6f),
                }),
                new(2.7f, Seat with
                {
                    Chest = new(Pitch: -12, Shrug: 13), Head = new(Pitch: -6), Face = new(Smile: 0, Up: 0.4f),
                }),
                new(3.6f, Seat with
                {
                    Chest = new(Pitch: 6, Shrug: -3), Head = new(Pitch: 7), Face = new(Smile: 0.35f, Blink: 0.6f),
                }),
                new(4.1f, Ill)
            ),
            Clip.Once(
                "clinic_takemedicine",
                new(0, Ill),
                new(0.45f, Ill with { Chest = new(Pitch: 3), Head = new(Pitch: -3), Face = new(Smile: 1) }),
                new(0.80f, Ill with { Head = new(Pitch: 4), Face = new(Smile: 0, Blink: 0.5f) }),
                new(1.10f, Ill with { Chest = new(Pitch: -4, Shrug: 5), Head = new(Pitch: -15), Face = new(Smile: 0, Blink: 1) }),
                new(1.35f, Ill with
                {
                    Chest = new(Pitch: 6, Shrug: 13), Head = new(Pitch: 8, Turn: -14), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(1.50f, Ill with
                {
                    Chest = new(Pitch: 6, Shrug: 12), Head = new(Pitch: 8, Turn: 13), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(1.66f, Ill with { Head = new(Pitch: 8, Turn: -7), Face = new(Smile: 0) { Ouch = 0.6f } }),
                new(2.3f, Seat with { Head = new(Pitch: 3, Lean: 7), Face = new(Smile: 0.6f) })
            ),
            Clip.Once(
                "clinic_spray",
                new(0, Ill),
                new(0.25f, Ill with { Chest = new(Pitch: 3), Head = new(Pitch: 8), Face = new(Blink: 0.4f) }),
                new(0.38f, Ill with
                {
                    Chest = new(Pitch: -5, Turn: 7, Shrug: 16), Head = new(Pitch: -3, Turn: 16, Lean: 7),
                    Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(0.85f, Ill with
                {
                    Chest = new(Pitch: 2, Turn: 4, Shrug: 9), Head = new(Pitch: 5, Turn: 9, Lean: 6),
                    Face = new(Smile: 0.1f, Blink: 0.7f),
                }),
                new(1.5f, Ill)
            ),
            Clip.Once(
                "clinic_icebag",
                [
                    new(0, Ill),
                    new(0.25f, Ill with
                    {
                        Chest = new(Pitch: 0, Shrug: 15), Head = new(Pitch: 3),
                        Hands = Hand.InLap with { Fingers = Fingers.Fist }, Face = new(Smile: 0) { Surprised = 1 },
                    }),
                    .. Enumerable
                        .Range(0, 44)
                        .Select(i => new Key(
                            0.35f + i * 0.065f,
                            Ill with
                            {
                                Chest = new(Pitch: 6, Turn: (i % 2 * 2 - 1) * 1.8f * (1 - i / 50f), Shrug: 13 - i * 0.15f),
                                Head = new(
                                    Pitch: 9,
                                    Turn: (i % 2 * 2 - 1) * -1.8f * (1 - i / 50f),
                                    Lean: 3 * MathF.Sin(i * 0.2f)
                                ),
                            },
                            Parts.Chest | Parts.Head
                        )),
                    new(1.2f, Ill with { Face = new(Smile: 0) { Ouch = 0.9f } }, Parts.Face),
                    new(2.6f, Ill with { Face = new(Smile: 0, Blink: 0.5f) }, Parts.Face),
                    new(3.8f, Seat with { Head = new(Pitch: 3, Lean: 6), Face = new(Smile: 0.5f) }),
                ]
            ),
            Greetings.JumpForJoy.As("clinic_win"),
        ];
}
