/*
 * Holds the gestures of three speakers: reporter, ski teacher and girl. Each has a base pose built
 * on Stand, namely Eager, Easy and Near; the idle loops sway about it, and the one-shot clips
 * start from it and, except girl_tummy, return to it with at most a different head and face. Small
 * functions make hands or whole poses that vary by a number or two, and Enumerable.Range turns
 * some of them into trembling, nodding or waving. Hands and base poses must stand above the clips
 * that use them, because static fields are set in the order of the text.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>The reporter with her microphone, the ski teacher, and the girl who answers them.</summary>
static class StoryTalk
{
    /// <summary>
    /// The array is new with each read, but the clips in it are fields built once. A clip added
    /// below has to be entered here as well, or it will not be in the list.
    /// </summary>
    public static Clip[] Clips =>
    [
        ReportSpeak, ReportAsk, ReportSurprise,
        GuideStand, GuideSpeak, GuideNod, GuideLaugh, GuideShiver, GuideAmazed, GuideMoustache, GuideStoop, GuideListen,
        GirlStand, GirlSpeak, GirlYes, GirlWobble, GirlTummy, GirlFly, GirlSniff, GirlCall,
    ];

    // ---- reporter: quick, tilted like a bird; she talks with the free hand ----

    static readonly Hand Mic = new(Anchor.Head, 0.035f, -0.262f, 0.190f)
    {
        Palm = Hand.In, Elbow = 4, Fingers = Fingers.Grip,
        Bend = 6
    };
    /// <summary>
    /// Hangs on the chest, where Mic hangs on the head: held out to the viewer, it must not swing
    /// along when she nods or tilts her head. ReportAsk uses it in each of its keys, so the arm
    /// never draws back while she waits for an answer.
    /// </summary>
    static readonly Hand MicToYou = new(Anchor.Chest, 0.000f, 0.120f, 0.275f)
    {
        Palm = Hand.In, Elbow = 10,
        Fingers = Fingers.Grip, Tilt = -30
    };

    /// <summary>
    /// The right hand holds the microphone at a fixed place before the head, so it follows each nod
    /// without being keyed again. That leaves the left hand for gestures, and the clips replace
    /// just that one. It copies Mic and so must stand below it.
    /// </summary>
    static readonly Pose Eager = Stand with
    {
        Hips = new(Side: 0.02f, Forward: 0.02f, Pitch: 4, Turn: -6, Lean: -4),
        Chest = new(Pitch: 7, Turn: 2, Lean: 3),
        Head = new(Pitch: -2, Turn: 2, Lean: 8),
        RightHand = Mic,
        LeftHand = Hand.Reach(0.30f, -1, 0.22f, 0.90f) with { Fingers = Fingers.Soft },
        Face = new(Smile: 0.35f, Up: 0.1f),
    };

    /// <summary>
    /// An open hand with the palm up, always reaching forward by the same 0.62. Callers choose how
    /// far out and up it points, and may change the stretch: ReportSpeak uses 0.74, 0.80 and 0.70,
    /// so that three gestures in a row don't look alike.
    /// </summary>
    static Hand Free(float outwards, float up, float length = 0.74f) =>
        Hand.Reach(outwards, up, 0.62f, length) with { Palm = new(0.1f, 0.85f, 0.4f), Fingers = Fingers.Open, Elbow = 10 };

    /// <summary>
    /// At 0.16 she draws back with chest and head, and the hands are left out of that key, so the
    /// free arm moves on its own way towards the gesture at 0.42. Then come three gestures with the
    /// head tilted by 12, 2 and -9. Most keys have a Beyond, larger for the quick first gesture,
    /// 0.14, than for the calm end, 0.06.
    /// </summary>
    static readonly Clip ReportSpeak = Clip.Once("report_speak",
        new(0, Eager),
        new(0.16f, Eager with
        {
            Chest = new(Pitch: 3, Turn: 0, Lean: 1),
            Head = new(Pitch: -6, Turn: 2, Lean: 2),
            Face = new(Smile: 0.4f) { Surprised = 0.35f }
        }, Parts.All & ~Parts.Hands),
        new(0.42f, Eager with
        {
            Chest = new(Pitch: 11, Turn: 8, Lean: 5),
            Head = new(Pitch: 3, Turn: 6, Lean: 12),
            LeftHand = Free(0.75f, -0.10f),
            Face = new(Smile: 0.35f)
        }, Beyond: 0.14f),
        new(0.85f, Eager with
        {
            Chest = new(Pitch: 8, Turn: 10, Lean: 2),
            Head = new(Pitch: -3, Turn: 9, Lean: 2),
            LeftHand = Free(1.05f, 0.10f, 0.80f),
            Face = new(Smile: 0.45f)
        }, Beyond: 0.10f),
        new(1.35f, Eager with
        {
            Chest = new(Pitch: 10, Turn: -3, Lean: -2),
            Head = new(Pitch: 4, Turn: -5, Lean: -9),
            LeftHand = Free(0.35f, -0.05f, 0.70f),
            Face = new(Smile: 0.35f, Side: 0.2f)
        }, Beyond: 0.10f),
        new(1.95f, Eager with { Head = new(Pitch: -3, Turn: 2, Lean: 9), Face = new(Smile: 0.55f) }, Beyond: 0.06f)) with
    { Life = 1.2f };

    /// <summary>Your turn: the microphone comes to the viewer, brows up, a small nod; it stays there.</summary>
    static readonly Clip ReportAsk = Clip.Loop("report_ask", 3.4f,
        new(0, Eager with
        {
            RightHand = MicToYou,
            Chest = new(Pitch: 13, Turn: 12, Lean: 2),
            Head = new(Pitch: -5, Turn: 3, Lean: 11),
            Face = new(Smile: 0.5f) { Surprised = 0.15f }
        }),
        new(0.9f, Eager with
        {
            RightHand = MicToYou,
            Chest = new(Pitch: 14, Turn: 12, Lean: 2),
            Head = new(Pitch: 4, Turn: 3, Lean: 9),
            Face = new(Smile: 0.55f)
        }, Parts.All & ~Parts.RightHand),
        new(1.3f, Eager with
        {
            RightHand = MicToYou with { Forward = 0.295f, Up = 0.135f },
            Chest = new(Pitch: 15, Turn: 13, Lean: 1),
            Head = new(Pitch: -6, Turn: 2, Lean: 12),
            Face = new(Smile: 0.6f) { Surprised = 0.2f }
        }),
        new(2.4f, Eager with
        {
            RightHand = MicToYou,
            Chest = new(Pitch: 13, Turn: 11, Lean: 3),
            Head = new(Pitch: -3, Turn: 4, Lean: -5),
            Face = new(Smile: 0.5f)
        }));

    /// <summary>
    /// A short dip forward at 0.14, in chest and head only, makes the start back at 0.36 look
    /// stronger: chest pitch goes from 9 to -7 and the shoulders rise by 10. The left hand flies to
    /// the cheek while the right one, not named, keeps the microphone. The key at 1.05 holds the
    /// surprise a little weaker before she smiles.
    /// </summary>
    static readonly Clip ReportSurprise = Clip.Once("report_surprise",
        new(0, Eager),
        new(0.14f, Eager with { Chest = new(Pitch: 9), Head = new(Pitch: 6, Lean: 4) }, Parts.Chest | Parts.Head),
        new(0.36f, Eager with
        {
            Chest = new(Pitch: -7, Turn: 0, Shrug: 10),
            Head = new(Pitch: -9, Lean: 3),
            LeftHand = Hand.AtCheek with { Fingers = Fingers.Open },
            Face = new(Smile: 0.1f) { Surprised = 1 }
        }, Beyond: 0.12f),
        new(1.05f, Eager with
        {
            Chest = new(Pitch: -5, Shrug: 6),
            Head = new(Pitch: -7, Lean: 5),
            LeftHand = Hand.AtCheek with { Fingers = Fingers.Open },
            Face = new(Smile: 0.3f) { Surprised = 0.8f }
        }),
        new(1.5f, Eager with { Face = new(Smile: 0.85f) }, Beyond: 0.08f));

    // ---- ski teacher: easy and broad; one large gesture a sentence, and he laughs with his shoulders ----

    static readonly Pose Easy = Stand with
    {
        Chest = new(Pitch: 7, Turn: 2, Lean: 1),
        Head = new(Pitch: 1, Lean: 3),
        Hands = Hand.Reach(0.38f, -1, 0.30f, 0.93f),
        Face = new(Smile: 0.4f),
    };

    /// <summary>
    /// The teacher's version of an open hand: a longer reach than the usual one of Free, 0.78
    /// against 0.74, and a higher elbow, 14 against 10, for a broader gesture.
    /// </summary>
    static Hand Wide(float outwards, float up) =>
        Hand.Reach(outwards, up, 0.60f, 0.78f) with { Palm = new(-0.1f, 0.9f, 0.2f), Fingers = Fingers.Open, Elbow = 14 };

    /// <summary>
    /// Three poses in 5.2, the last at 3.4, so 1.8 remains for the way back to the first. The gaps
    /// are nearly even, 1.8, 1.6 and 1.8, which keeps the sway slow and without a jerk.
    /// </summary>
    static readonly Clip GuideStand = Clip.Loop("guide_standby", 5.2f,
        new(0, Easy),
        new(1.8f, Easy with { Chest = new(Pitch: 5, Turn: -2, Lean: -1), Head = new(Pitch: -1, Turn: -2, Lean: -4), Face = new(Smile: 0.5f) }),
        new(3.4f, Easy with { Chest = new(Pitch: 7, Turn: 3, Lean: 2), Head = new(Pitch: 4, Turn: 2, Lean: 4) }));

    /// <summary>
    /// He draws himself up first, at 0.26, with chest, head and face but not the hands. Then one
    /// arm opens at 0.65 and is held until 1.45, drifting a little outwards and down so that the
    /// pose stays alive; the right hand hangs as in Easy throughout.
    /// </summary>
    static readonly Clip GuideSpeak = Clip.Once("guide_speak",
        new(0, Easy),
        new(0.26f, Easy with { Chest = new(Pitch: 1, Turn: -2), Head = new(Pitch: -5, Lean: -2), Face = new(Smile: 0.4f) }, Parts.Chest | Parts.Head | Parts.Face),
        new(0.65f, Easy with
        {
            Chest = new(Pitch: 11, Turn: 5, Lean: 2),
            Head = new(Pitch: 3, Turn: 3, Lean: 6),
            LeftHand = Wide(0.85f, 0.02f),
            Face = new(Smile: 0.35f)
        }, Beyond: 0.10f),
        new(1.45f, Easy with
        {
            Chest = new(Pitch: 10, Turn: 6, Lean: 2),
            Head = new(Pitch: 6, Turn: 3, Lean: 2),
            LeftHand = Wide(0.95f, -0.12f),
            Face = new(Smile: 0.3f)
        }),
        new(2.2f, Easy with { Face = new(Smile: 0.6f) }, Beyond: 0.05f));

    /// <summary>
    /// The head goes up to -8 before it comes down to 12. Without that lift the nod would start
    /// from 1 and be only half as large.
    /// </summary>
    static readonly Clip GuideNod = Clip.Once("guide_nod",
        new(0, Easy),
        new(0.20f, Easy with { Chest = new(Pitch: 1), Head = new(Pitch: -8), Face = new(Smile: 0.6f) { Surprised = 0.2f } }),
        new(0.45f, Easy with { Chest = new(Pitch: 12), Head = new(Pitch: 12), Face = new(Smile: 0.8f) }, Beyond: 0.12f),
        new(1.1f, Easy with { Head = new(Pitch: -2, Lean: 5), Face = new(Smile: 0.8f) }));

    /// <summary>
    /// The shoulders do the laughing: Shrug is 8, none, 9, none, 7 at steps of 0.18. The keys
    /// without it fall back to the default because Chest is replaced whole. The hand on the hat is
    /// named in all five keys between the first and last; left out of one, it would drop to his
    /// side for that beat.
    /// </summary>
    static readonly Clip GuideLaugh = Clip.Once("guide_laugh",
        new(0, Easy),
        new(0.22f, Easy with { Chest = new(Pitch: -2, Shrug: 8), Head = new(Pitch: -10), LeftHand = Hand.OnHat, Face = new(Smile: 1) { Sleepy = 0.5f } }),
        new(0.40f, Easy with { Chest = new(Pitch: 3), Head = new(Pitch: -7, Lean: 3), LeftHand = Hand.OnHat, Face = new(Smile: 0.9f) { Sleepy = 0.6f } }),
        new(0.58f, Easy with { Chest = new(Pitch: -2, Shrug: 9), Head = new(Pitch: -10, Lean: 4), LeftHand = Hand.OnHat, Face = new(Smile: 1) { Sleepy = 0.6f } }),
        new(0.76f, Easy with { Chest = new(Pitch: 3), Head = new(Pitch: -6, Lean: 2), LeftHand = Hand.OnHat, Face = new(Smile: 0.9f) { Sleepy = 0.5f } }),
        new(0.94f, Easy with { Chest = new(Pitch: 0, Shrug: 7), Head = new(Pitch: -8), LeftHand = Hand.OnHat, Face = new(Smile: 1) { Sleepy = 0.4f } }),
        new(1.6f, Easy with { Face = new(Smile: 0.6f) }));

    /// <summary>Arms round himself, shoulders up, teeth together: so cold is it.</summary>
    static readonly Clip GuideShiver = Clip.Once("guide_shiver", [
        new(0, Easy),
        .. Enumerable.Range(0, 11).Select(i => new Key(0.35f + i * 0.12f, Hugging(i % 2 == 0 ? 3 : -3))),
        new(2.2f, Easy with { Face = new(Smile: 0.7f) }, Beyond: 0.05f),
    ]);

    /// <summary>
    /// Chest and head turn against each other by the same amount, so he trembles on the spot.
    /// GuideShiver calls it with 3 and -3 in turn, eleven times from 0.35 to 1.55, a full shake
    /// taking 0.24. The negative Out brings each hand across the middle to the other side, which
    /// crosses the arms.
    /// </summary>
    static Pose Hugging(float tremble) => Easy with
    {
        Chest = new(Pitch: 12, Turn: tremble, Shrug: 10),
        Head = new(Pitch: 6, Turn: -tremble, Lean: tremble),
        Hands = new Hand(Anchor.Chest, -0.055f, -0.02f, 0.115f) { Palm = Hand.Back, Elbow = 16, Fingers = Fingers.Soft },
        Face = new(Smile: 0) { Effort = 0.8f },
    };

    /// <summary>On the fur over his ears. Higher up the sleeves of his coat would pull it along like wings.</summary>
    static readonly Hand AtFlaps = Hand.AtCheek with { Out = 0.150f, Up = -0.060f, Fingers = Fingers.Open };

    /// <summary>
    /// He ducks at 0.14, chest and head only, then flies back with the chest from 12 to -8. Both
    /// hands go to the flaps at 0.38 and stay there until 1.15, while Surprised fades from 1 to 0.7
    /// and the smile grows.
    /// </summary>
    static readonly Clip GuideAmazed = Clip.Once("guide_amazed",
        new(0, Easy),
        new(0.14f, Easy with { Chest = new(Pitch: 12), Head = new(Pitch: 8) }, Parts.Chest | Parts.Head),
        new(0.38f, Easy with { Chest = new(Pitch: -8, Shrug: 8), Head = new(Pitch: -11), Hands = AtFlaps, Face = new(Smile: 0.2f) { Surprised = 1 } }, Beyond: 0.12f),
        new(1.15f, Easy with { Chest = new(Pitch: -5, Shrug: 5), Head = new(Pitch: -8, Lean: 4), Hands = AtFlaps, Face = new(Smile: 0.5f) { Surprised = 0.7f } }),
        new(1.75f, Easy with { Face = new(Smile: 0.9f) }, Beyond: 0.08f));

    /// <summary>
    /// Measured from the head, so the fingers stay at the moustache when the head tips back.
    /// GuideMoustache strokes by raising both numbers, from (0.045, -0.085) to (0.125, -0.045),
    /// goes back to the start, and strokes again further out, to (0.140, -0.020). Both hands get
    /// the same value and so move as mirror images.
    /// </summary>
    static Hand AtTips(float outwards, float up) =>
        new(Anchor.Head, outwards, up, 0.150f) { Palm = Hand.Back, Elbow = 18, Tip = 1, Fingers = Fingers.Pinch };

    /// <summary>He strokes it upwards, twice, and is proud of it.</summary>
    static readonly Clip GuideMoustache = Clip.Once("guide_moustache",
        new(0, Easy),
        new(0.32f, Easy with { Chest = new(Pitch: 6), Head = new(Pitch: 4), Hands = AtTips(0.045f, -0.085f), Face = new(Smile: 0.3f) { Surprised = 0.4f } }),
        new(0.62f, Easy with { Chest = new(Pitch: 0, Shrug: 3), Head = new(Pitch: -5, Lean: 3), Hands = AtTips(0.125f, -0.045f), Face = new(Smile: 0.7f) }),
        new(0.92f, Easy with { Chest = new(Pitch: 4), Head = new(Pitch: 2, Lean: -2), Hands = AtTips(0.050f, -0.085f), Face = new(Smile: 0.5f) }),
        new(1.25f, Easy with
        {
            Chest = new(Pitch: -5, Shrug: 6),
            Head = new(Pitch: -9, Lean: -4),
            Hands = AtTips(0.140f, -0.020f),
            Face = new(Smile: 1) { Surprised = 0.3f }
        }, Beyond: 0.10f),
        new(2.1f, Easy with { Face = new(Smile: 0.8f) }, Beyond: 0.05f));

    /// <summary>Down to her skis: was that a sneeze?</summary>
    static readonly Clip GuideStoop = Clip.Once("guide_stoop",
        new(0, Easy),
        new(0.40f, Easy with
        {
            Hips = new(Pitch: 4),
            Chest = new(Pitch: 5, Turn: 6),   // deeper, and one would look into his collar
            Head = new(Pitch: 22, Turn: 8, Lean: 10),
            Face = new(Smile: 0.1f) { Surprised = 0.5f }
        }, Beyond: 0.06f),
        new(1.25f, Easy with
        {
            Hips = new(Pitch: 5),
            Chest = new(Pitch: 6, Turn: 6),
            Head = new(Pitch: 18, Turn: 10, Lean: 16),
            Face = new(Smile: 0.1f) { Surprised = 0.3f }
        }),
        new(1.60f, Easy with { Chest = new(Pitch: -4, Shrug: 8), Head = new(Pitch: -8), Face = new(Smile: 0.2f) { Surprised = 1 } }, Beyond: 0.12f),
        new(2.4f, Easy with { Face = new(Smile: 0.7f) }));

    /// <summary>A hand behind his ear; his head can't help going along with the drum.</summary>
    static readonly Clip GuideListen = Clip.Once("guide_listen", [
        new(0, Easy),
        .. Enumerable.Range(0, 8).Select(i => new Key(0.35f + i * 0.22f, Listening(i % 2 == 0 ? 11 : -4))),
        new(2.5f, Easy with { Face = new(Smile: 0.8f) }, Beyond: 0.05f),
    ]);

    /// <summary>
    /// The chest follows the head with three tenths of the nod: for 11 it pitches 11.3, for -4 it
    /// pitches 6.8. GuideListen takes these two in turn every 0.22, so one full beat lasts 0.44.
    /// Turn and Lean stay fixed, which keeps the ear towards the sound.
    /// </summary>
    static Pose Listening(float nod) => Easy with
    {
        Chest = new(Pitch: 8 + nod * 0.3f, Turn: 8, Lean: 4),
        Head = new(Pitch: nod, Turn: 10, Lean: 8),
        LeftHand = Hand.AtHair with { Fingers = Fingers.Cup },
        Face = new(Smile: 0.5f) { Surprised = 0.4f },
    };

    // ---- the girl: she answers the child, so she is a little shy and then all in ----

    static readonly Pose Near = Stand with
    {
        Chest = new(Pitch: 4, Turn: 3, Lean: 3),
        Head = new(Pitch: -1, Turn: 2, Lean: 5),
        Face = new(Smile: 0.4f, Up: 0.1f)
    };

    /// <summary>
    /// The lean passes from 5 to -6 and back to 3, so her head tips over to the other side once in
    /// each round. The last key names no Chest and has Near's again, which leaves only head and
    /// face to settle by 4.4.
    /// </summary>
    static readonly Clip GirlStand = Clip.Loop("girl_standby", 4.4f,
        new(0, Near),
        new(1.6f, Near with { Chest = new(Pitch: 3, Turn: -2, Lean: -2), Head = new(Pitch: -2, Turn: -2, Lean: -6) }),
        new(3.0f, Near with { Head = new(Pitch: 1, Turn: 4, Lean: 3), Face = new(Smile: 0.5f) }));

    /// <summary>
    /// The shy half and the bold half of a sentence: a dip with chest and head, the hand to the
    /// heart at 0.48, then the same hand opens towards the listener at 1.1 while chest and head
    /// lean over to the other side. The left hand is never keyed apart from Near.
    /// </summary>
    static readonly Clip GirlSpeak = Clip.Once("girl_speak",
        new(0, Near),
        new(0.18f, Near with { Chest = new(Pitch: 8), Head = new(Pitch: 6, Lean: 2) }, Parts.Chest | Parts.Head),
        new(0.48f, Near with
        {
            Chest = new(Pitch: 0, Turn: 5, Lean: 3),
            Head = new(Pitch: -6, Turn: 3, Lean: 9),
            RightHand = Hand.OnHeart,
            Face = new(Smile: 0.55f)
        }, Beyond: 0.12f),
        new(1.1f, Near with
        {
            Chest = new(Pitch: 5, Turn: -2, Lean: -2),
            Head = new(Pitch: 2, Turn: -3, Lean: -7),
            RightHand = Hand.Reach(0.72f, -0.12f, 0.62f, 0.76f) with
            {
                Palm = new(0, 0.9f, 0.3f),
                Fingers = Fingers.Open,
                Elbow = 8,
            },
            Face = new(Smile: 0.5f)
        }, Beyond: 0.08f),
        new(1.9f, Near with { Face = new(Smile: 0.6f) }, Beyond: 0.06f));

    /// <summary>
    /// She crouches by 0.03 to gather strength and then shoots up past her normal height, to 0.02,
    /// with the fist raised. Beyond is 0.16 here, the largest in this class, for the punch. At 0.62
    /// the fist comes down to an Up of 0.18, and the smile stays at 1 until she relaxes.
    /// </summary>
    static readonly Clip GirlYes = Clip.Once("girl_yes",
        new(0, Near),
        new(0.16f, Near with { Hips = new(Up: -0.03f, Pitch: 4), Chest = new(Pitch: 12), Head = new(Pitch: 10), Face = new(Smile: 0.5f) }),
        new(0.38f, Near with
        {
            Hips = new(Up: 0.02f),
            Chest = new(Pitch: -6, Turn: 4),
            Head = new(Pitch: -10, Lean: 6),
            RightHand = Hand.Reach(0.62f, 0.72f, 0.42f, 0.74f) with { Palm = Hand.In, Fingers = Fingers.Fist, Elbow = 6 },
            Face = new(Smile: 1)
        }, Beyond: 0.16f),
        new(0.62f, Near with
        {
            Hips = new(Up: -0.012f),
            Chest = new(Pitch: 2, Turn: 2),
            Head = new(Pitch: -2, Lean: 8),
            RightHand = Hand.Reach(0.60f, 0.18f, 0.52f, 0.66f) with { Palm = Hand.In, Fingers = Fingers.Fist, Elbow = 6 },
            Face = new(Smile: 1)
        }),
        new(1.3f, Near with { Face = new(Smile: 0.7f) }, Beyond: 0.05f));

    /// <summary>Brave above, jelly below.</summary>
    static readonly Clip GirlWobble = Clip.Once("girl_wobble", [
        new(0, Near),
        new(0.22f, Near with { Chest = new(Pitch: 8), Head = new(Pitch: 12), Face = new(Smile: 0.8f) }),
        .. Enumerable.Range(0, 12).Select(i => new Key(0.50f + i * 0.13f, Wobbling(i % 2 == 0 ? 1 : -1))),
        new(2.6f, Near with { Face = new(Smile: 0.8f) }, Beyond: 0.06f),
    ]);

    /// <summary>
    /// The hips go to one side while the chest leans to the other, 4 against -7, and the head
    /// follows the hips with 5, so the knees seem to give way under her. GirlWobble alternates 1
    /// and -1 twelve times, from 0.50 to 1.93. Arms, height and face do not depend on side, which
    /// keeps the upper part brave.
    /// </summary>
    static Pose Wobbling(float side) => Near with
    {
        Hips = new(Side: 0.022f * side, Up: -0.015f, Lean: 4 * side),
        Chest = new(Pitch: 4, Lean: -7 * side, Shrug: 5),
        Head = new(Pitch: -2, Lean: 5 * side),
        Hands = Hand.Reach(0.95f, -0.35f, 0.35f, 0.84f) with { Palm = Hand.Down, Fingers = Fingers.Open },
        Face = new(Smile: 0.5f) { Surprised = 0.5f },
    };

    /// <summary>
    /// Measured from the hips, so the hands ride along when GirlTummy rocks them by 0.02 to each
    /// side. That clip keeps the hands here through its last key, so she ends it still holding her
    /// tummy and not in the plain Near pose.
    /// </summary>
    static readonly Hand OnTummy = new(Anchor.Hips, 0.030f, 0.095f, 0.135f)
    {
        Palm = Hand.Back, Elbow = 18,
        Fingers = Fingers.Soft
    };

    /// <summary>It rumbles, and she looks down at it.</summary>
    static readonly Clip GirlTummy = Clip.Once("girl_tummy",
        new(0, Near),
        new(0.30f, Near with { Chest = new(Pitch: 9), Head = new(Pitch: 17), Hands = OnTummy, Face = new(Smile: 0.1f) { Surprised = 0.7f } }, Beyond: 0.08f),
        new(0.48f, Near with
        {
            Hips = new(Side: 0.02f),
            Chest = new(Pitch: 11, Lean: 3),
            Head = new(Pitch: 19, Lean: -3),
            Hands = OnTummy,
            Face = new(Smile: 0.1f) { Surprised = 0.8f }
        }),
        new(0.66f, Near with
        {
            Hips = new(Side: -0.02f),
            Chest = new(Pitch: 10, Lean: -3),
            Head = new(Pitch: 18, Lean: 3),
            Hands = OnTummy,
            Face = new(Smile: 0.1f) { Surprised = 0.8f }
        }),
        new(1.2f, Near with { Chest = new(Pitch: 6), Head = new(Pitch: -3, Lean: 7), Hands = OnTummy, Face = new(Smile: 0.9f) }),
        new(2.3f, Near with
        {
            Chest = new(Pitch: 5),
            Head = new(Pitch: -2, Lean: -4),
            Hands = OnTummy,
            Face = new(Smile: 0.8f)
        }));

    /// <summary>
    /// Both arms stretched to the side with the palms down; only the height changes. GirlFly beats
    /// from 0.45 down to -0.35, up to 0.5 and down again, and lifts the hips by 0.015 on each
    /// downstroke, as if the wings carried her.
    /// </summary>
    static Hand Wing(float up) => Hand.Reach(1, up, 0.22f, 0.92f) with { Palm = Hand.Down, Fingers = Fingers.Open };

    /// <summary>Like a bird.</summary>
    static readonly Clip GirlFly = Clip.Once("girl_fly",
        new(0, Near),
        new(0.30f, Near with { Chest = new(Pitch: 2), Head = new(Pitch: -8), Hands = Wing(0.45f), Face = new(Smile: 0.8f) }),
        new(0.52f, Near with { Hips = new(Up: 0.015f), Chest = new(Pitch: 6, Lean: 4), Head = new(Pitch: -4, Lean: 4), Hands = Wing(-0.35f), Face = new(Smile: 1) }),
        new(0.76f, Near with { Chest = new(Pitch: 2, Lean: -4), Head = new(Pitch: -8, Lean: -4), Hands = Wing(0.5f), Face = new(Smile: 1) }),
        new(0.98f, Near with { Hips = new(Up: 0.015f), Chest = new(Pitch: 6), Head = new(Pitch: -4), Hands = Wing(-0.35f), Face = new(Smile: 1) }),
        // her boots
        new(1.5f, Near with
        {
            Chest = new(Pitch: 10),
            Head = new(Pitch: 20, Lean: 5),
            Face = new(Smile: 0.2f) { Surprised = 0.5f }
        }),
        new(2.2f, Near with { Head = new(Pitch: -2, Lean: 7), Face = new(Smile: 0.7f) }));

    /// <summary>
    /// The eyes stay shut, Blink 1, through the three keys from 0.35 to 1.5 and open only on the
    /// way back to Near. Meanwhile the shoulders rise from 4 to 7 and sink to 5 like a deep breath,
    /// and the head tips from 5 to -4 and back so that the long hold does not look stiff.
    /// </summary>
    static readonly Clip GirlSniff = Clip.Once("girl_sniff",
        new(0, Near),
        new(0.35f, Near with { Chest = new(Pitch: -3, Shrug: 4), Head = new(Pitch: -12, Lean: 5), Hands = Hand.Clap, Face = new(Smile: 0.5f, Blink: 1) }),
        new(0.75f, Near with { Chest = new(Pitch: -5, Shrug: 7), Head = new(Pitch: -15, Lean: -4), Hands = Hand.Clap, Face = new(Smile: 0.7f, Blink: 1) }),
        new(1.5f, Near with { Chest = new(Pitch: -4, Shrug: 5), Head = new(Pitch: -12, Lean: 5), Hands = Hand.Clap, Face = new(Smile: 0.9f, Blink: 1) }),
        new(2.1f, Near with { Face = new(Smile: 0.8f) }));

    /// <summary>From high above: an arm as long as it gets.</summary>
    static readonly Clip GirlCall = Clip.Once("girl_call", [
        new(0, Near),
        .. Enumerable.Range(0, 8).Select(i => new Key(0.30f + i * 0.22f, Calling(i % 2 == 0 ? 0.85f : 0.15f))),
        new(2.5f, Near with { Face = new(Smile: 0.9f) }, Beyond: 0.05f),
    ]);

    /// <summary>
    /// The body answers the arm. At 0.85 the chest leans 0.9 and the head 2.8; at 0.15 it is 5.1
    /// and -2.8, so the head swings evenly about the middle value 0.5. GirlCall takes these two in
    /// turn eight times, from 0.30 to 1.84. No length is given to Reach, so its default applies.
    /// </summary>
    static Pose Calling(float outwards) => Near with
    {
        Hips = new(Up: 0.012f),
        Chest = new(Pitch: -4, Lean: 6 - 6 * outwards, Shrug: 4),
        Head = new(Pitch: -8, Lean: 8 * outwards - 4),
        RightHand = Hand.Reach(outwards, 1, 0.25f) with { Palm = new(0, 0.2f, 1), Fingers = Fingers.Open },
        Face = new(Smile: 1) { Surprised = 0.2f },
    };
}
