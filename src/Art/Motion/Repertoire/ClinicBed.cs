/*
 * Builds the clips of a patient on a clinic bed: waiting loops, one reaction for each tool, and
 * the leap and hug when she is well. Most keys vary Ill, Better or NearlyWell, three stages made
 * from the Seat pose of SalonChair. A "with" replaces a whole Face, Head or Chest, so whatever a
 * key leaves out inside such a part falls back to that part's default and not to the stage's
 * value. Clips are built when asked for, while the poses are static fields initialised from top to
 * bottom, so Low must stay above Air and Arms above Hug.
 */
using static SnowTown.Art.Motion.Repertoire.SalonChair;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>
/// A brave patient. Reactions keep time with what the tools do: the game tells both to begin in the same moment.
/// </summary>
static class ClinicBed
{
    /// <summary>
    /// Five waiting clips, then eight single ones. They are getters, so each call builds all of
    /// them again; Library calls once and keeps the result.
    /// </summary>
    public static Clip[] Clips => [.. Waiting, Injection, Thermometer, Heartbeat, Medicine, Tickled, IceBag, WellAgain, Hugging];

    // Half-closed eyes look cross, not ill: hers are open.
    static readonly Pose Ill = Seat with
    {
        Hips = Seat.Hips with { Pitch = -8 },
        Chest = new(Pitch: 7, Lean: 3),
        Head = new(Pitch: 3, Turn: 3, Lean: 11),
        Face = new(Smile: 0, Up: 0.1f) { Surprised = 0.24f, Sad = 0.6f },
    };

    /// <summary>
    /// The step between Ill and NearlyWell: the smile goes 0, 0.3, 0.6, the sadness 0.6, 0.2, 0 and
    /// the lean of the head 11, 7, 5. Change one stage and the steps on both sides of it change
    /// too.
    /// </summary>
    static readonly Pose Better = Seat with
    {
        Hips = Seat.Hips with { Pitch = -5 },
        Chest = new(Pitch: 3, Lean: 2),
        Head = new(Pitch: 2, Turn: 2, Lean: 7),
        Face = new(Smile: 0.3f) { Surprised = 0.1f, Sad = 0.2f },
    };

    /// <summary>
    /// Hips stay as in Seat, and the new Face carries no sadness. The feet come from Swung in the
    /// loop that uses this pose.
    /// </summary>
    static readonly Pose NearlyWell = Seat with { Chest = new(Pitch: -1, Lean: 1), Head = new(Lean: 5), Face = new(Smile: 0.6f) };

    // ---- between the tools ----

    static Clip[] Waiting =>
    [
        Sitting("clinic_standby", Ill),
        Sitting("clinic_standby_better", Better),
        Clip.Loop("clinic_standby_well", 3.6f,
            new(0, NearlyWell with { LeftFoot = Swung(0.10f), RightFoot = Swung(-0.06f) }),
            new(0.9f, NearlyWell with { LeftFoot = Swung(-0.06f), RightFoot = Swung(0.10f), Head = new(Pitch: -1, Turn: 4, Lean: 1) }),
            new(1.8f, NearlyWell with { LeftFoot = Swung(0.10f), RightFoot = Swung(-0.06f), Head = new(Turn: -4, Lean: -5), Face = new(Smile: 0.8f) }),
            new(2.7f, NearlyWell with { LeftFoot = Swung(-0.06f), RightFoot = Swung(0.10f), Head = new(Pitch: 1, Lean: 1) })) with { Glides = true },
        Clip.Once("clinic_standby02",
            new(0, Ill),
            new(0.7f, Ill with { Chest = new(Pitch: -4, Shrug: 13), Head = new(Pitch: -4, Lean: 5), Face = new(Smile: 0, Up: 0.6f) { Sad = 0.7f } }),
            new(1.4f, Ill with { Hips = Ill.Hips with { Pitch = -12 }, Chest = new(Pitch: 13, Shrug: -4),
                Head = new(Pitch: 12, Lean: 13), Face = new(Smile: 0) { Sad = 1 } }),
            new(2.2f, Ill with { Chest = new(Pitch: 10), Head = new(Pitch: 8, Turn: 14, Lean: 12), Face = new(Smile: 0.05f, Side: 0.5f) { Sad = 0.9f } }),
            new(2.9f, Ill)),
        Clip.Once("clinic_smile",
            new(0, Ill),
            new(0.55f, Seat with { Chest = new(Pitch: -1, Shrug: 5), Head = new(Pitch: 0, Turn: 12, Lean: 9), Face = new(Smile: 0.7f, Side: 0.4f) }),
            new(1.5f, Seat with { Chest = new(Pitch: 0, Shrug: 3), Head = new(Pitch: 2, Lean: 9), Face = new(Smile: 0.8f) }),
            new(2.1f, Ill with { Face = new(Smile: 0.25f) { Sad = 0.5f } })),
    ];

    /// <summary>
    /// Breathing and looking about, laid over whichever stage is passed in. Pitch and head lean are
    /// changed relative to the pose, so each stage keeps its character: Ill has a chest pitch of 7
    /// and goes to 4 at 1.2 s, while its head lean of 11 becomes 12.1 and then -4.4 at 2.4 s. Turns
    /// and the chest lean of -1 are fixed numbers, the same for every stage. The last key lies at
    /// 3.7 s, which leaves 1.1 s of the 4.8 s to return to the first.
    /// </summary>
    static Clip Sitting(string name, Pose pose) => Clip.Loop(name, 4.8f,
        new(0, pose),
        new(1.2f, pose with { Chest = pose.Chest with { Pitch = pose.Chest.Pitch - 3 }, Head = pose.Head with { Turn = 2, Lean = pose.Head.Lean * 1.1f } }),
        new(2.4f, pose with { Chest = pose.Chest with { Lean = -1 }, Head = new(Pitch: pose.Head.Pitch + 3, Turn: -3, Lean: -0.4f * pose.Head.Lean) }),
        new(3.7f, pose with { Head = pose.Head with { Turn = 9 } }));

    /// <summary>
    /// One foot of a dangling leg; it rises at both ends of the swing, hence the Abs. For 0.10 the
    /// lift is 0.08 and the heel -4, toes up in front; for -0.06 the lift is 0.068 and the heel
    /// 2.4, heel up behind. Forward is added to Seat's value, Lift and Heel replace it. The left
    /// foot serves for both sides because Out is counted away from the middle.
    /// </summary>
    static Foot Swung(float forward) =>
        Seat.LeftFoot with
        {
            Forward = Seat.LeftFoot.Forward + forward,
            Lift = 0.05f + 0.3f * MathF.Abs(forward),
            Heel = -40 * forward
        };

    // ---- the brave injection ----

    /// <summary>The arm that she lends the doctor. It keeps still: only her head plays.</summary>
    static readonly Hand Lent = Hand.InLap with { Out = 0.010f, Up = -0.15f, Elbow = 26 };

    /// <summary>
    /// A fist held before the chest by the free right hand. With Tip at 0.3 the goal is met between
    /// wrist and palm, not by the fingers.
    /// </summary>
    static readonly Hand Fear = new(Anchor.Chest, 0.06f, 0.085f, 0.125f)
    {
        Palm = Hand.Back, Elbow = 8, Tip = 0.3f,
        Fingers = Fingers.Fist
    };

    /// <summary>
    /// The raised arm that shows its strength. The negative Elbow swings the elbow the other way
    /// from the other hand goals here, inwards and down. The key at 3.85 s moves the fist 1 cm
    /// inwards and 1.5 cm up, which makes the arm flex once more.
    /// </summary>
    static readonly Hand Muscle = new(Anchor.Chest, 0.285f, 0.165f, 0.035f)
    {
        Palm = Hand.In, Elbow = -12, Tip = 0.3f,
        Fingers = Fingers.Fist
    };

    /// <summary>
    /// She looks at the arm on her left (Turn 20), turns away with Ouch at 1 from 0.82 to 1.24 s,
    /// peeps with one eye, looks again, laughs and shows her muscle. LeftHand = Lent is repeated in
    /// each key from 0.40 to 3.05 s, since a key that left it out would send the arm back to the
    /// hand goal of Ill or Seat. From 1.72 s the keys start from Seat instead of Ill, which takes
    /// the illness out of the hips as well as the face.
    /// </summary>
    static Clip Injection => Clip.Once("clinic_injection",
        new(0, Ill),
        new(0.40f, Ill with
        {
            Chest = new(Pitch: -1, Turn: -2, Lean: -1, Shrug: 5),
            Head = new(Pitch: 2, Turn: 20, Lean: -10),
            LeftHand = Lent,
            Face = new(Smile: 0, Side: 0.7f) { Surprised = 0.8f },
        }),
        new(0.82f, Ill with
        {
            Chest = new(Pitch: 5, Turn: -2, Lean: 0, Shrug: 13),
            Head = new(Pitch: 0, Turn: -12, Lean: -13),
            LeftHand = Lent,
            RightHand = Fear,
            Face = new(Smile: 0) { Ouch = 1, Sad = 0.7f },
        }),
        new(1.24f, Ill with
        {
            Chest = new(Pitch: 5, Turn: -2, Lean: 0, Shrug: 15),
            Head = new(Pitch: 1, Turn: -13, Lean: -15),
            LeftHand = Lent,
            RightHand = Fear,
            Face = new(Smile: 0) { Ouch = 1, Sad = 0.7f },
        }),
        new(1.72f, Seat with
        {
            Chest = new(Pitch: 4, Turn: -1, Lean: 0, Shrug: 10),
            Head = new(Pitch: 0, Turn: 6, Lean: -13),
            LeftHand = Lent,
            RightHand = Fear,
            Face = new(Smile: 0.1f, Side: 0.6f) { Wink = 1 },
        }),
        new(2.15f, Seat with
        {
            Chest = new(Pitch: 1, Turn: 0, Lean: 0, Shrug: 3),
            Head = new(Pitch: -2, Turn: 14, Lean: -6),
            LeftHand = Lent,
            Face = new(Smile: 0.2f, Side: 0.5f) { Surprised = 0.8f },
        }),
        new(3.05f, Seat with { Chest = new(Pitch: 2, Lean: 3, Shrug: 11), Head = new(Pitch: 1, Turn: 2, Lean: 9), LeftHand = Lent, Face = new(Smile: 1, Blink: 0.3f) }),
        new(3.5f, Seat with
        {
            Chest = new(Pitch: -9, Turn: 8, Lean: 5),
            Head = new(Pitch: -7, Turn: 3, Lean: -9),
            LeftHand = Muscle,
            RightHand = Hand.OnHip,
            Face = new(Smile: 1)
        }, Beyond: 0.12f),
        new(3.85f, Seat with
        {
            Chest = new(Pitch: -10, Turn: 8, Lean: 6),
            Head = new(Pitch: -6, Turn: 4, Lean: -12),
            LeftHand = Muscle with { Out = 0.275f, Up = 0.180f },
            RightHand = Hand.OnHip,
            Face = new(Smile: 1) { Wink = 0.9f },
        }),
        new(4.28f, Seat with { Head = new(Pitch: 2, Lean: 6), Face = new(Smile: 0.6f) }));

    // ---- tools that only tickle, taste or are cold ----

    /// <summary>Something cold between her lips. She follows the red line with her eyes, and mustn't laugh.</summary>
    static Clip Thermometer
    {
        get
        {
            // Her face while the thermometer is in: eyes down, lips pursed by Kiss. The new Face
            // drops the sadness of Ill, and keys that set their own Face must give Kiss again or
            // the lips open.
            var holds = Ill with
            {
                Chest = new(Pitch: 1),
                Head = new(Pitch: -2, Turn: 2, Lean: 2),
                Face = new(Smile: 0, Up: -0.9f) { Kiss = 0.45f }
            };
            // At 0.35 s there is no Kiss yet, only surprise; it runs from 0.75 to 2.7 s, where it
            // is already weaker. The clip ends near Better, not Ill, so she looks improved by the
            // time it is over.
            return Clip.Once("clinic_thermometer",
                new(0, Ill),
                new(0.35f, holds with { Head = new(Pitch: -4), Face = new(Smile: 0, Up: -0.4f) { Surprised = 0.7f } }),
                new(0.75f, holds),
                new(1.4f, holds with { Head = new(Pitch: -3, Turn: 1, Lean: -2), Face = new(Smile: 0, Side: 0.6f, Up: -0.9f) { Kiss = 0.45f, Surprised = 0.2f } }),
                new(2.1f, holds with
                {
                    Chest = new(Pitch: 0, Shrug: 6),
                    Head = new(Pitch: -2, Turn: 3, Lean: 2),
                    Face = new(Smile: 0, Side: -0.4f, Up: -0.7f) { Kiss = 0.5f }
                }),
                new(2.7f, holds with { Chest = new(Pitch: -1, Shrug: 9), Face = new(Smile: 0.2f, Up: -0.2f) { Kiss = 0.3f } }),
                new(3.18f, Better with { Face = new(Smile: 0.7f) }));
        }
    }

    /// <summary>Two deep breaths while her heart is heard.</summary>
    static Clip Heartbeat
    {
        get
        {
            // Breathing in: the chest tips back and the shoulders rise.
            var inwards = Seat with
            {
                Chest = new(Pitch: -11, Shrug: 12),
                Head = new(Pitch: -5, Turn: -6),
                Face = new(Smile: 0.1f, Side: -0.4f, Up: 0.4f) { Surprised = 0.3f }
            };
            // Breathing out: the chest sinks forwards and the shoulders drop below their rest, a
            // negative Shrug.
            var outwards = Seat with
            {
                Chest = new(Pitch: 6, Shrug: -3),
                Head = new(Pitch: 5, Turn: -9, Lean: 4),
                Face = new(Smile: 0.5f, Side: -0.5f)
            };
            // In at 0.9 and 2.7 s, out at 1.8 and 3.6 s, so a breath lasts 1.8 s. The second pair
            // uses the same chest with another head and face, which keeps the breathing even while
            // her mood lifts.
            return Clip.Once("clinic_echometer",
                new(0, Ill), new(0.9f, inwards), new(1.8f, outwards),
                new(2.7f, inwards with { Head = new(Pitch: -6, Turn: 4), Face = new(Smile: 0.3f, Up: 0.4f) }),
                new(3.6f, outwards with { Head = new(Pitch: 3, Lean: 8), Face = new(Smile: 0.7f, Blink: 0.6f) }),
                new(4.08f, Better));
        }
    }

    /// <summary>It doesn't taste like sweets. A gulp of water helps, and then she is proud.</summary>
    static Clip Medicine
    {
        get
        {
            // Measured from the head, so the cup stays with her mouth as the head tips back from
            // -13 to -19 degrees. The keys shift only this goal: Up -0.20 holds it lower while she
            // refuses, -0.145 raises it by 2 cm for the last gulp, and Out 0.11 with Up -0.24
            // takes it away.
            var cup = new Hand(Anchor.Head, 0.045f, -0.165f, 0.200f) { Palm = Hand.In, Elbow = 18 };   // its rim at her lips
            // The head is left to the keys: turns of -12 and then 10 degrees, 0.27 s apart, make
            // her shake it.
            var yuck = Ill with
            {
                Chest = new(Pitch: 6, Shrug: 13),
                RightHand = cup with { Up = -0.20f },
                Face = new(Smile: 0) { Ouch = 1, Sad = 0.4f }
            };
            // Taste, refusal, drinking with closed eyes from 1.05 to 1.45 s, then pride. The last
            // key names no hand, so the right one goes back to its place in Seat.
            return Clip.Once("clinic_takemedicine",
                new(0, Ill),
                new(0.20f, Ill with { Head = new(Pitch: -6), Face = new(Smile: 0) { Surprised = 0.9f } }),
                new(0.45f, yuck with { Head = new(Pitch: 6, Turn: -12) }),
                new(0.72f, yuck with { Head = new(Pitch: 6, Turn: 10) }),
                new(1.05f, Seat with { Chest = new(Pitch: -5, Shrug: 4), Head = new(Pitch: -13), RightHand = cup, Face = new(Smile: 0, Blink: 1) { Kiss = 0.4f } }),
                new(1.45f, Seat with
                {
                    Chest = new(Pitch: -7, Shrug: 4),
                    Head = new(Pitch: -19),
                    RightHand = cup with { Up = -0.145f, Tilt = 16 },
                    Face = new(Smile: 0, Blink: 1) { Kiss = 0.4f }
                }),
                new(1.85f, Seat with
                {
                    Chest = new(Pitch: -3, Lean: 3, Shrug: 8),
                    Head = new(Pitch: 1, Lean: 9),
                    RightHand = cup with { Out = 0.11f, Up = -0.24f },
                    Face = new(Smile: 1)
                }),
                new(2.28f, Seat with { Head = new(Pitch: 1, Lean: 7), Face = new(Smile: 0.7f) }));
        }
    }

    /// <summary>
    /// She wriggles: chest and head change the side they turn to from key to key, while the
    /// shoulders climb from 15 to 17 and then let go. The gaps between keys grow from 0.22 to 0.36
    /// s, so the fit dies down by itself. The hands stay where Better has them.
    /// </summary>
    static Clip Tickled => Clip.Once("clinic_spray",
        new(0, Better),
        new(0.22f, Better with { Chest = new(Pitch: -3, Turn: 4, Shrug: 15), Head = new(Pitch: 6, Turn: 5, Lean: 6), Face = new(Smile: 0.2f) { Surprised = 0.5f } }),
        new(0.50f, Better with
        {
            Chest = new(Pitch: 4, Turn: -3, Lean: 4, Shrug: 16),
            Head = new(Pitch: 4, Turn: -5, Lean: -8),
            Face = new(Smile: 0.9f) { Wink = 0.9f }
        }),
        new(0.80f, Better with { Chest = new(Pitch: 2, Turn: 4, Lean: -2, Shrug: 17), Head = new(Pitch: 5, Turn: 6, Lean: 9), Face = new(Smile: 1, Blink: 0.8f) }),
        new(1.12f, Better with { Chest = new(Pitch: 3, Lean: 3, Shrug: 9), Head = new(Pitch: 3, Turn: -2, Lean: -4), Face = new(Smile: 1) }),
        new(1.48f, Better with { Face = new(Smile: 0.6f) }));

    /// <summary>She shivers, and then it is wonderful.</summary>
    static Clip IceBag
    {
        get
        {
            // Two keys make one shake to and fro, 0.13 s.
            const float every = 0.065f;
            // The last of the 32 keys falls at 0.35 + 31 * 0.065 = 2.365 s. More or slower shivers
            // must still end before the relief at 2.6 s. The count also has to stay below 40,
            // where the fading factor 1 - i / 40 reaches zero and then changes sign; at 31 it is
            // 0.225.
            const int shivers = 32;
            // The shivers key only chest and head, so the face has its own keys at 0.9 and 1.9 s;
            // these stand after the shivers in the list, though earlier in time than many of them.
            // i % 2 * 2 - 1 gives -1 for even and 1 for odd keys, and the head turns against the
            // chest: -1.8 and 2.2 degrees at first, 1.755 and -2.145 next. Shrug sinks from 14 to
            // 7.8, and the sine carries the head through nearly one slow wave.
            return Clip.Once("clinic_icebag",
            [
                new(0, Ill),
                new(0.25f, Ill with { Chest = new(Pitch: 0, Shrug: 15), Head = new(Pitch: 0),
                    Hands = Hand.InLap with { Fingers = Fingers.Fist }, Face = new(Smile: 0) { Surprised = 1 } }),
                .. Enumerable.Range(0, shivers).Select(i => new Key(0.35f + i * every, Ill with
                {
                    Chest = new(Pitch: 5, Turn: (i % 2 * 2 - 1) * 1.8f * (1 - i / 40f), Shrug: 14 - i * 0.2f),
                    Head = new(Pitch: 2, Turn: (i % 2 * 2 - 1) * -2.2f * (1 - i / 40f), Lean: 4 * MathF.Sin(i * 0.2f)),
                }, Parts.Chest | Parts.Head)),
                new(0.9f, Ill with { Face = new(Smile: 0) { Ouch = 0.9f, Sad = 0.3f } }, Parts.Face),
                new(1.9f, Ill with { Face = new(Smile: 0) { Ouch = 0.9f, Sad = 0.3f } }, Parts.Face),
                new(2.6f, Seat with { Chest = new(Pitch: -4, Shrug: 6), Head = new(Pitch: -7, Lean: 3),
                    Hands = Hand.InLap with { Fingers = Fingers.Soft }, Face = new(Smile: 0.55f, Blink: 1) }),
                new(3.3f, Seat with { Chest = new(Pitch: 2, Shrug: -2), Head = new(Pitch: 1, Lean: 9), Face = new(Smile: 0.7f, Blink: 1) }),
                new(3.78f, Seat with { Head = new(Pitch: 2, Lean: 6), Face = new(Smile: 0.7f) }),
            ]);
        }
    }

    // ---- all well ----

    /// <summary>Before the bed, where there is room to leap.</summary>
    const float Out = 0.40f;

    /// <summary>
    /// The crouch before the leap, and with higher hips the landing after it. Place puts her 0.40 m
    /// in front of the seat; each later key of the leap and hug needs the same forward value, or
    /// she would slide back towards the bed. It starts from a new Pose, so nothing of the sitting
    /// pose comes along.
    /// </summary>
    static readonly Pose Low = new()
    {
        Place = (0, Out, 0), Hips = new(Up: -0.130f, Forward: -0.035f, Pitch: 20), Chest = new(Pitch: 24),
        Head = new(Pitch: 0, Lean: 4),
        Hands = Hand.Reach(0.35f, -0.80f, -0.48f, 0.96f), Face = new(Smile: 0.7f), Feet = new(Turn: 6),
    };

    /// <summary>
    /// Raise adds to the heights set just above, so it must come last: hips 0.02 + 0.13 = 0.15,
    /// left foot 0.16, right foot 0.26. The hands need no raising, as they are directions from the
    /// shoulder.
    /// </summary>
    static readonly Pose Air = (Low with
    {
        Hips = new(Up: 0.02f, Pitch: 6, Turn: -6),
        Chest = new(Pitch: -9, Turn: 5, Lean: -4),
        Head = new(Pitch: -10, Lean: -8),
        Face = new(Smile: 1),
        LeftHand = Hand.Reach(0.42f, 1, 0.16f, 0.98f) with { Fingers = Fingers.Open },
        RightHand = Hand.Reach(0.75f, 0.75f, 0.10f, 0.95f) with { Fingers = Fingers.Fist },
        LeftFoot = new(Forward: 0.04f, Lift: 0.03f, Heel: 40, Turn: 6, Knee: 4),
        RightFoot = new(Out: 0.01f, Forward: -0.22f, Lift: 0.13f, Heel: 88, Turn: 4),
    }).Raise(0.13f);

    /// <summary>Round a bear.</summary>
    static readonly Hand Arms = new(Anchor.Chest, 0.035f, -0.125f, 0.262f)
    {
        Palm = Hand.Back, Elbow = 30, Tip = 0.6f,
        Fingers = Fingers.Soft
    };

    /// <summary>
    /// The right hand lies 5 cm lower than the left, so the two don't share one spot on the bear.
    /// Both are measured from the chest and go with it as she rocks. The leap clip ends with this
    /// pose at Smile 1, which is also the first key of the hugging loop; keep the two equal, so
    /// that the loop can take over without a jump.
    /// </summary>
    static readonly Pose Hug = Poses.Stand with
    {
        Place = (0, Out, 0),
        Chest = new(Pitch: -3, Turn: 4, Lean: 4, Shrug: 8),
        Head = new(Pitch: 6, Turn: 6, Lean: 15),
        LeftHand = Arms,
        RightHand = Arms with { Up = -0.175f },
        Face = new(Smile: 0.8f),
    };

    /// <summary>Off the bed, a leap, and her bear gets the hug.</summary>
    static Clip WellAgain => Clip.Once("clinic_win",
        new(0, Seat with { Face = new(Smile: 0.6f) }),
        new(0.26f, Seat with
        {
            Hips = Seat.Hips with { Pitch = 14, Forward = 0.02f },
            Chest = new(Pitch: 22),
            Head = new(Pitch: 2),
            Hands = new Hand(Anchor.Hips, 0.17f, -0.02f, 0.02f) { Palm = Hand.Down, Elbow = 20 },
            Face = new(Smile: 0.9f),
        }),
        new(0.66f, Low),
        new(1.02f, Air),
        new(1.38f, Low with { Hips = new(Up: -0.10f, Forward: -0.02f, Pitch: 14), Chest = new(Pitch: 15), Face = new(Smile: 1) }),
        new(1.85f, Poses.Stand with
        {
            Place = (0.04f, Out, 74),
            Hips = new(Up: -0.05f, Pitch: 16),
            Chest = new(Pitch: 22, Turn: 6),
            Head = new(Pitch: 16, Turn: 4),
            Hands = Hand.Reach(0.12f, -0.35f, 0.9f, 0.93f) with { Palm = Hand.In, Fingers = Fingers.Open },
            Face = new(Smile: 0.9f),
        }),
        new(2.50f, Hug, Beyond: 0.1f),
        new(3.05f, Hug with
        {
            Hips = new(Side: -0.03f, Lean: 6),
            Chest = new(Pitch: -3, Turn: -5, Lean: -5, Shrug: 10),
            Head = new(Pitch: 5, Turn: -3, Lean: 6),
            Face = new(Smile: 1, Blink: 1)
        }),
        new(3.60f, Hug with { Face = new(Smile: 1) }));

    /// <summary>What she does for the rest of the visit.</summary>
    static Clip Hugging => Clip.Loop("clinic_hug", 3.2f,
        new(0, Hug with { Face = new(Smile: 1) }),
        new(0.8f, Hug with
        {
            Hips = new(Side: -0.03f, Lean: 6),
            Chest = new(Pitch: -3, Turn: -5, Lean: -5, Shrug: 9),
            Head = new(Pitch: 5, Turn: -3, Lean: 6),
            Face = new(Smile: 0.9f, Blink: 1)
        }),
        new(1.6f, Hug with { Face = new(Smile: 1) }),
        new(2.4f, Hug with
        {
            Chest = new(Pitch: -4, Turn: 7, Lean: 5, Shrug: 6),
            Head = new(Pitch: 3, Turn: 2, Lean: 12),
            Face = new(Smile: 0.9f)
        })) with
    { Glides = true };
}
