/*
 * Builds clips from key poses and hands them out through Clips. Each key starts from a rest pose
 * (Calm for faces, Seat or Ill for the chairs, Stand or Phone for talk) and replaces only what
 * moves; Look does this for head, chest and face together. Sing and Talk compute their keys in
 * loops, with the mouth on a timetable of its own, and Salon and Clinic are spliced into the
 * result. Static fields are set in the order they are written, so Calm has to stay above Quiet,
 * and Seat above Ill.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion;

/// <summary>Close-ups: faces for make-up, shaping and spa, the hairdresser's chair, the clinic, talking and telephoning.</summary>
static class Close
{
    /// <summary>
    /// Rest pose of the face clips, and the base that Look alters. The smile of 0.15 is baked as a
    /// Smile weight of 0.3, so a key that goes back to Calm does not go back to a blank face.
    /// </summary>
    static readonly Pose Calm = Straight with { Feet = new(Out: -0.01f), Face = new(Smile: 0.15f) };

    /// <summary>
    /// The chest follows the head with 22 % of its turn and leans against it with 20 % of its lean,
    /// but never takes part in the pitch. Look(-2, 26, 3, face) gives the chest a turn of 5.72 and
    /// a lean of -0.6. Head, chest and face are replaced whole, so nothing of Calm's smile is left.
    /// A caller that sets Chest again afterwards, as face_pain does, loses this turn and lean as
    /// well.
    /// </summary>
    static Pose Look(float pitch, float turn, float lean, Face face) =>
        Calm with { Head = new(pitch, turn, lean), Chest = new(0, turn * 0.22f, -lean * 0.2f), Face = face };

    /// <summary>
    /// There is no key at 5.0 because a loop's tracks take the length as their period: from 3.4 the
    /// curve runs 1.6 s back to the Calm key at 0. An extra closing key would only repeat that one.
    /// </summary>
    static readonly Clip Quiet = Clip.Loop(
        "face_standby",
        5.0f,
        new(0, Calm),
        new(1.9f, Look(1, 3, 3, new(Smile: 0.25f))),
        new(3.4f, Look(0, -3, -2, new(Smile: 0.12f)))
    );

    /// <summary>
    /// The mouth runs on one timetable and head with chest on another, each limited by its Parts,
    /// so either can be changed alone. The keys are in time order for each part but not in the
    /// whole list: the head keys start again at 0.3 after the last mouth key at 2.56.
    /// </summary>
    static Clip Sing()
    {
        var keys = new List<Key>();
        // How wide the mouth is at each beat, given as Smile. Values above 0.5 become partly Laugh
        // when baked: 0.9 gives Laugh 0.8 and Smile 0.2.
        float[] open = [0.1f, 0.9f, 0.3f, 1, 0.15f, 0.8f, 0.25f, 1, 0.5f, 1, 0.1f, 0.6f];
        // Every third beat (i = 2, 5, 8, 11) is a pursed mouth, Kiss 0.9 with Smile 0.1, and does
        // not read its entry in the list. The eyes are closed for i = 7, 8 and 9, that is at 1.72,
        // 1.93 and 2.14 s. The beats are 0.21 s apart, so a longer list soon runs into the closing
        // key at 3.0: twelve entries end at 2.56.
        for (int i = 0; i < open.Length; i++)
            keys.Add(
                new(0.25f + i * 0.21f, Calm with
                {
                    Face = new(Smile: i % 3 == 2 ? 0.1f : open[i], Blink: i is > 6 and < 10 ? 1 : 0)
                    {
                        Kiss = i % 3 == 2 ? 0.9f : 0,
                    },
                }, Parts.Face)
            );
        // The head swings from side to side: an even i gives pitch 3, turn -4, lean 9, and an odd
        // i gives pitch -6, turn 4, lean -9. The step of 0.42 is two mouth beats, so the swing
        // keeps time with the singing and comes 0.05 s after every second beat. The empty face
        // given to Look has no effect, as these keys cover head and chest only. Change 0.42
        // together with the 0.21 above.
        for (int i = 0; i < 6; i++)
            keys.Add(
                new(
                    0.3f + i * 0.42f,
                    Look(i % 2 == 0 ? 3 : -6, i % 2 * 8 - 4, i % 2 == 0 ? 9 : -9, new()),
                    Parts.Head | Parts.Chest
                )
            );
        // The first and the last key cover all parts. Hips, feet and hands have no others, and
        // both poses take them from Calm, so they stay still throughout. Once adds 0.12 s to the
        // last key, which makes the clip 3.12 s long.
        return Clip.Once("face_sing", [new(0, Calm), .. keys, new(3.0f, Look(0, 0, 4, new(Smile: 0.8f)))]);
    }

    /// <summary>Nods and shakes get smaller, and the first one starts with a small move against it.</summary>
    static Clip Again(string name, float pitch, float turn, Face face) =>
        Clip.Once(
            name,
            new(0, Calm),
            new(0.14f, Look(-0.3f * pitch, -0.3f * turn, 0, face)),
            new(0.34f, Look(pitch, turn, 0, face)),
            new(0.58f, Look(-0.35f * pitch, -0.9f * turn, 1, face)),
            new(0.80f, Look(0.75f * pitch, 0.7f * turn, 1, face)),
            new(1.02f, Look(-0.2f * pitch, -0.5f * turn, 2, face)),
            new(1.22f, Look(0.35f * pitch, 0.25f * turn, 2, face)),
            new(1.65f, Look(0, 0, 3, face with { Blink = 0 }))
        );

    /// <summary>
    /// The sign of to picks the side: it multiplies turn, lean and Side, while pitch and Up stay
    /// the same for both. With -1 the head ends at turn -6, lean -2 and the eyes at Side -0.95. A
    /// half blink at 0.20 covers the jump of the eyes while the head is halfway there. The last key
    /// has to equal the first key of EyesHeld, or the picture jumps when that loop takes over.
    /// </summary>
    static Clip Eyes(string name, float to) =>
        Clip.Once(
            name,
            new(0, Calm),
            new(0.20f, Look(-1, 3 * to, 0, new(Smile: 0.05f, Blink: 0.5f))),
            new(0.36f, Look(-3, 6 * to, 2 * to, new(Smile: 0.05f, Side: 0.95f * to, Up: 0.7f))),
            new(0.8f, Look(-3, 6 * to, 2 * to, new(Smile: 0.1f, Side: 0.95f * to, Up: 0.7f)))
        );

    /// <summary>
    /// Keeps the look reached by Eyes alive with a tiny drift: for to = 1 the turn goes from 6 to
    /// 6.6 and back, the lean from 2 to 1.6. The second key lies at half the length, so the way out
    /// and the way back take 1.6 s each. Life is turned down so that breathing and swaying do not
    /// drown so small a movement.
    /// </summary>
    static Clip EyesHeld(string name, float to) =>
        Clip.Loop(
            name,
            3.2f,
            new(0, Look(-3, 6 * to, 2 * to, new(Smile: 0.1f, Side: 0.95f * to, Up: 0.7f))),
            new(1.6f, Look(-2.5f, 6.6f * to, 1.6f * to, new(Smile: 0.12f, Side: 0.9f * to, Up: 0.8f)))
        ) with
        { Life = 0.3f };

    // ---------------------------------------------------------------- in a chair

    static readonly Pose Seat = Table.Sit with
    {
        Hands = Hand.InLap,
        Chest = new(Pitch: -2),
        Head = new(Pitch: 0),
        Face = new(Smile: 0.2f),
    };
    /// <summary>
    /// Slumped version of Seat: the hips keep everything but their pitch, and the hands stay in the
    /// lap. Chest, Head and Face are replaced whole, so a clinic key that sets its own Face also
    /// drops Sleepy and Sad unless it names them, while a key without a Face comes back to this
    /// tired one, as clinic_standby does at 2.4.
    /// </summary>
    static readonly Pose Ill = Seat with
    {
        Hips = Seat.Hips with { Pitch = -8 },
        Chest = new(Pitch: 7, Lean: 3),
        Head = new(Pitch: 14, Turn: 3, Lean: 9),
        Face = new(Smile: 0, Up: -0.3f) { Sleepy = 0.45f, Sad = 0.5f },
    };

    /// <summary>
    /// A part that a key does not name goes back to Seat at that key; this is how the hands sink
    /// into the lap again at 2.5 in salon_standby_02. The one-shots start in Seat and end in it
    /// with at most another smile, so they join on to the first key of the salon_standby_01 loop.
    /// In the mirror clips and salon_look, Side has the opposite sign to the head's turn: with the
    /// head at 32 and the eyes at -0.9, the gaze stays near the front. Flip both together.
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
                new(3.0f, Seat)
            ),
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
                new(1.95f, Seat with { Face = new(Smile: 0.5f) })
            ),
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
                new(3.5f, Seat with { Face = new(Smile: 0.6f) })
            ),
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
                new(3.0f, Seat with { Face = new(Smile: 0.6f) })
            ),
            Clip.Once(
                "salon_look",
                new(0, Seat),
                new(0.6f, Seat with
                {
                    Chest = new(Turn: 14), Head = new(Pitch: 4, Turn: 56, Lean: 3), Face = new(Smile: 0.3f, Side: -0.5f),
                }),
                new(1.2f, Seat with
                {
                    Chest = new(Turn: 15), Head = new(Pitch: 8, Turn: 60, Lean: 3), Face = new(Smile: 0.4f, Side: -0.5f),
                }),
                new(2.0f, Seat with
                {
                    Chest = new(Turn: -14), Head = new(Pitch: 4, Turn: -56, Lean: -3), Face = new(Smile: 0.3f, Side: 0.5f),
                }),
                new(2.6f, Seat with
                {
                    Chest = new(Turn: -15), Head = new(Pitch: 8, Turn: -60, Lean: -3), Face = new(Smile: 0.5f, Side: 0.5f),
                }),
                new(3.3f, Seat with { Face = new(Smile: 0.6f) })
            ),
        ];

    /// <summary>
    /// The one-shots written here start in Ill; most return to it, but clinic_takemedicine and
    /// clinic_icebag end upright in Seat. The icebag shiver is 44 keys, 0.065 s apart, from 0.35 to
    /// 3.145 s. Its sign alternates, chest against head, and fades from 1.8 to about 0.25 at i =
    /// 43; 50f keeps the division from being a whole-number one, which would give 0 and no fading.
    /// Shiver keys cover chest and head, and the two later face keys only the face, so neither
    /// disturbs the other. The fists made at 0.25 loosen slowly until 3.8.
    /// </summary>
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
            Standing.JumpForJoy.As("clinic_win"),
        ];

    // ---------------------------------------------------------------- talking

    /// <summary>Speaking: short phrases; hands and head underline single words, never on the same beat.</summary>
    static Clip Talk(string name, Pose rest, bool both)
    {
        // The rest key at 0 covers all parts and is the only one for hips and feet, so these stand
        // still. It is also where the loop comes back to, which is why every later movement has to
        // find its way home to rest.
        var keys = new List<Key> { new(0, rest) };
        // Mouth opening for each syllable as Smile, with values above 0.5 going partly into Laugh:
        // 0.7 bakes to Laugh 0.4 and Smile 0.6.
        float[] mouth =
        [
            0.1f,
            0.7f,
            0.25f,
            0.9f,
            0.2f,
            0.55f,
            0.1f,
            0.8f,
            0.3f,
            0.65f,
            0.15f,
            0.15f,
            0.75f,
            0.25f,
            0.9f,
            0.3f,
            0.6f,
            0.1f,
            0.1f,
        ];
        // The extra i % 3 * 0.02 makes the rhythm uneven: the first keys fall at 0.1, 0.275, 0.45
        // and 0.565, so the gaps are 0.175, 0.175 and 0.115 s. It must stay well below the step of
        // 0.155, or keys would change places. Every fourth syllable from i = 2 is a rounded mouth
        // with Kiss 0.6 and does not read its entry. These keys replace the face of rest, which
        // therefore shows only around the start of the loop.
        for (int i = 0; i < mouth.Length; i++)
            keys.Add(
                new(0.1f + i * 0.155f + i % 3 * 0.02f, rest with
                {
                    Face = new(Smile: i % 4 == 2 ? 0.1f : mouth[i]) { Kiss = i % 4 == 2 ? 0.6f : 0 },
                }, Parts.Face)
            );
        // Base of the gesture. The later beats change only Out and Up, so palm, fingers and elbow
        // stay the same and the hand seems to travel rather than to take a new shape each time.
        Hand open = Hand.Reach(0.42f, -0.38f, 0.78f, 0.80f) with
        {
            Palm = new(-0.3f, 0.9f, 0),
            Fingers = Fingers.Soft,
            Elbow = 6,
        };
        // Only the right hand ever gestures. If both is false, it stays where rest has it, which
        // keeps the telephone hand at the ear; the left hand stays as in rest in either case.
        Pose Say(Pose p, Hand h) => both ? p with { RightHand = h } : p;
        // The mask leaves chest, head and both hands. Without it, the face of rest would be a key
        // among the syllables and would close the mouth in mid-word.
        keys.Add(
            new(
                0.45f,
                Say(rest with { Chest = new(Pitch: 3, Turn: 4, Lean: 2), Head = new(Pitch: 5, Turn: 2, Lean: 5) }, open),
                Parts.Upper & ~Parts.Face
            )
        );
        keys.Add(
            new(
                0.95f,
                Say(
                    rest with { Chest = new(Pitch: 1, Turn: -2), Head = new(Pitch: -3, Turn: -4, Lean: -3) },
                    open with { Out = 0.60f, Up = -0.28f }
                ),
                Parts.Upper & ~Parts.Face
            )
        );
        // The strongest beat: the largest head pitch, 7, comes together with the lowest hand, Up
        // -0.45.
        keys.Add(
            new(
                1.40f,
                Say(
                    rest with { Chest = new(Pitch: 4, Turn: 2), Head = new(Pitch: 7, Turn: 0, Lean: -5) },
                    open with { Out = 0.30f, Up = -0.45f }
                ),
                Parts.Upper & ~Parts.Face
            )
        );
        // This comes 0.75 s after the last beat, where the others are 0.5 and 0.45 s apart; the
        // longer gap sounds like a new phrase and keeps the gestures from ticking evenly.
        keys.Add(
            new(
                2.15f,
                Say(
                    rest with { Chest = new(Pitch: 0, Turn: -4, Lean: -2), Head = new(Pitch: -2, Turn: 3, Lean: 7) },
                    open with { Out = 0.55f, Up = -0.22f }
                ),
                Parts.Upper & ~Parts.Face
            )
        );
        // Say is left out here on purpose of the movement: the right hand and the chest go back to
        // rest, and only a small nod remains, so that little is left to undo before the loop
        // starts again.
        keys.Add(new(2.75f, rest with { Head = new(Pitch: 3, Lean: 3) }, Parts.Upper & ~Parts.Face));
        // After the last syllable at 2.89 there is 0.41 s, and after the last nod 0.55 s, to glide
        // back to the key at 0. With the present rhythm 21 syllables would still fit, the last at
        // 3.24; a 22nd would fall at 3.355, past the end, so the length would have to grow too.
        return Clip.Loop(name, 3.3f, [.. keys]);
    }

    /// <summary>
    /// Goes with both = false in Talk, as a gesture would take the right hand from the ear. The
    /// left hand is anchored to the chest and so moves along with its turns. Talk's beats set their
    /// own Head, so the lean of -8 belongs to the start of the loop only.
    /// </summary>
    static readonly Pose Phone = Stand with
    {
        RightHand = Hand.AtEar,
        LeftHand = new Hand(Anchor.Chest, -0.060f, -0.100f, 0.110f)
        {
            Palm = Hand.Back,
            Elbow = 8,
            Fingers = Fingers.Soft,
        },
        Head = new(Pitch: 2, Turn: 4, Lean: -8),
        Face = new(Smile: 0.4f),
    };

    /// <summary>
    /// The array is built anew at each call. Some clips rely on each other or on their masks.
    /// face_open_eye starts with the pose in which face_close_eye ends, so change both together.
    /// face_blink sets Overlap to 0 so that the head dips in the same moment as the lids. In
    /// face_look the eyes lead at 0.12 and the head follows by 0.45; the key at 1.10 covers the
    /// face only, so its head turn of 10 is ignored and the head runs straight from 22 to -26.
    /// </summary>
    public static Clip[] Clips =>
        [
            Quiet,
            Clip.Once(
                "face_hi",
                new(0, Calm),
                new(0.16f, Look(7, 0, -2, new(Smile: 0.2f, Blink: 0.6f))),
                new(0.42f, Look(-6, 3, 10, new(Smile: 1)), Beyond: 0.08f),
                new(1.05f, Look(-3, 1, 8, new(Smile: 0.9f))),
                new(1.6f, Look(0, 0, 2, new(Smile: 0.4f)))
            ),
            Clip.Once(
                "face_blink",
                new(0, Calm),
                new(0.08f, Look(1, 0, 0, new(Smile: 0.2f, Blink: 1))),
                new(0.24f, Calm),
                new(0.36f, Look(1, 0, 0, new(Smile: 0.25f, Blink: 1))),
                new(0.56f, Calm with { Face = new(Smile: 0.3f) })
            ) with { Overlap = 0 },
            Clip.Once(
                "face_see",
                new(0, Calm),
                new(0.10f, Calm with { Face = new(Blink: 0.8f) }, Parts.Face),
                new(0.34f, Look(3, 0, 0, new(Smile: 0.2f))),
                new(0.9f, Look(2, 0, 7, new(Smile: 0.6f))),
                new(1.7f, Look(1, 0, 5, new(Smile: 0.4f)))
            ),
            Sing(),
            Clip.Once(
                "face_happylook",
                new(0, Calm),
                new(0.2f, Look(8, 0, 0, new(Smile: 0.3f, Blink: 0.9f))),
                new(0.48f, Look(-7, 4, -9, new(Smile: 1)), Beyond: 0.08f),
                new(0.95f, Look(-5, -4, 9, new(Smile: 1))),
                new(1.4f, Look(-3, 2, -6, new(Smile: 1))),
                new(2.0f, Look(0, 0, 3, new(Smile: 0.5f)))
            ),
            Again("face_nod", 15, 0, new(Smile: 0.5f)),
            Again("face_no", 3, 22, new(Smile: 0) { Sad = 0.5f }),
            Clip.Once(
                "face_look",
                new(0, Calm),
                new(0.12f, Calm with { Face = new(Smile: 0.1f, Side: 0.9f) }, Parts.Face),
                new(0.45f, Look(-2, 26, 3, new(Smile: 0.15f, Side: 0.7f))),
                new(0.95f, Look(-7, 22, 2, new(Smile: 0.2f, Side: 0.4f, Up: 0.9f))),
                new(1.10f, Look(-5, 10, 0, new(Smile: 0.2f, Side: -0.9f)), Parts.Face),
                new(1.55f, Look(-2, -26, -3, new(Smile: 0.2f, Side: -0.7f))),
                new(2.05f, Look(6, -22, -4, new(Smile: 0.2f, Side: -0.4f, Up: -0.8f))),
                new(2.6f, Look(0, 0, 3, new(Smile: 0.5f)))
            ),
            Clip.Once(
                "face_close_eye",
                new(0, Calm),
                new(0.32f, Look(-3, 0, 0, new(Smile: 0.2f, Blink: 1))),
                new(0.8f, Look(-4, 0, 0, new(Smile: 0.2f, Blink: 1)))
            ) with { Life = 0.4f },
            Clip.Once(
                "face_open_eye",
                new(0, Look(-4, 0, 0, new(Smile: 0.2f, Blink: 1))),
                new(0.30f, Look(-2, 0, 0, new(Smile: 0.2f) { Sleepy = 0.8f })),
                new(0.42f, Look(0, 0, 0, new(Smile: 0.25f, Blink: 1))),
                new(0.65f, Look(0, 0, 4, new(Smile: 0.5f))),
                new(1.2f, Calm)
            ),
            Eyes("face_eyeblack_right", -1),
            EyesHeld("face_eyeblack_right_loop", -1),
            Eyes("face_eyeblack_left", 1),
            EyesHeld("face_eyeblack_left_loop", 1),
            Clip.Once(
                "face_pain",
                new(0, Calm),
                new(0.10f, Look(-9, 8, -7, new(Smile: 0) { Ouch = 1 }) with { Chest = new(Pitch: -4, Shrug: 15) }),
                new(0.42f, Look(2, 5, -8, new(Smile: 0) { Ouch = 0.7f }) with { Chest = new(Pitch: 2, Shrug: 9) }),
                new(0.75f, Look(3, -2, 2, new(Smile: 0) { Sad = 0.5f })),
                new(1.3f, Calm)
            ),
            Clip.Once(
                "face_perfume",
                new(0, Calm),
                new(0.75f, Look(-9, 0, 3, new(Smile: 0, Blink: 1)) with { Chest = new(Pitch: -7, Shrug: 10) }),
                new(1.35f, Look(-7, 5, 8, new(Smile: 0.3f, Blink: 1)) with { Chest = new(Pitch: -5, Shrug: 7) }),
                new(1.95f, Look(2, -2, -3, new(Smile: 0.9f, Blink: 0.6f)) with { Chest = new(Pitch: 3, Shrug: -2) }),
                new(2.6f, Look(0, 0, 3, new(Smile: 0.6f)))
            ),
            .. Salon,
            .. Clinic,
            Standing.Idle.As("intro_talk_standby"),
            Talk("intro_talk_speak", Stand, true),
            Talk("girl_say", Stand, true),
            Talk("phone_talk", Phone, false),
        ];
}
