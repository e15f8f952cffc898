/*
 * Builds the key poses for trying on clothes and for handling gear in the ski shop, and hands them
 * out as one array of named clips. A clip is a row of keys, each a time and a pose cut from a base
 * pose such as Stand, Cute or Shop by "with". A key with a Parts mask speaks for those parts
 * alone, so the toe taps in Shoes run from 1.80 to 2.12 while the hands and head glide on from
 * 1.62 to 2.20. Static fields are filled from top to bottom, so shared hands and poses must stand
 * above the clips that read them.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion;

/// <summary>Trying on clothes, by category, and the moves in the ski shop.</summary>
static class Trying
{
    /// <summary>
    /// The grip on the skirt, shared by Shoes and by Turning for the wind-up and the curtsy. The
    /// three numbers are Out, Up and Forward from the hips, so the hand sits 0.165 out and 0.085
    /// below the anchor. It must stay above Shoes and Dress: their initializers read it while the
    /// class is being set up, and further down it would still hold its default value. Shoes uses it
    /// unchanged at 1.62 and 2.20, so the hands keep their place on the hips while the foot taps. A
    /// change here moves both clips.
    /// </summary>
    static readonly Hand Skirt = new(Anchor.Hips, 0.165f, -0.085f, 0.045f)
    {
        Palm = Hand.In,
        Elbow = 26,
        Tip = 0.8f,
        Fingers = Fingers.Pinch,
    };

    /// <summary>Smooths the new top from the shoulders down, then beams: chosen well.</summary>
    public static readonly Clip Top = Clip.Once(
        "du_jacket",
        new(0, Stand),
        new(0.36f, Stand with
        {
            Chest = new(Pitch: 3, Turn: 3, Shrug: 8),
            Head = new(Pitch: 22, Turn: 4, Lean: 4),
            Hands = new Hand(Anchor.Chest, 0.060f, 0.020f, 0.090f)
            {
                Palm = Hand.Back,
                Elbow = 18,
                Tip = 0.6f,
                Fingers = Fingers.Soft,
            },
            Face = new(Smile: 0.2f, Up: -0.8f),
        }),
        new(0.80f, Stand with
        {
            Hips = new(Side: 0.026f, Up: -0.014f, Lean: -5),
            Chest = new(Pitch: 5, Turn: -4),
            Head = new(Pitch: 27, Turn: -3, Lean: -3),
            Hands = new Hand(Anchor.Hips, 0.080f, 0.050f, 0.095f)
            {
                Palm = Hand.Back,
                Elbow = 18,
                Tip = 0.6f,
                Fingers = Fingers.Soft,
            },
            Face = new(Smile: 0.35f, Up: -0.8f),
        }),
        new(0.98f, Stand with
        {
            Hips = new(Side: 0.012f, Up: -0.040f),
            Chest = new(Pitch: 9),
            Head = new(Pitch: 16),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(1.22f, HandsOnHips with
        {
            Hips = new(Side: -0.012f, Up: 0.020f, Turn: 10, Lean: 5),
            Chest = new(Pitch: -7, Turn: 14, Lean: -4),
            Head = new(Pitch: -6, Turn: 2, Lean: -8),
            Feet = new(Turn: 10, Heel: 18),
            Face = new(Smile: 1),
        }, Beyond: 0.08f),
        new(1.50f, HandsOnHips with
        {
            Hips = new(Side: 0.016f, Up: -0.016f, Turn: 0, Lean: -4),
            Feet = new(Turn: 10),
            Face = new(Smile: 1),
        }, Parts.Hips | Parts.Feet),
        new(1.75f, HandsOnHips with
        {
            Hips = new(Side: 0.020f, Up: -0.006f, Turn: -9, Lean: -5),
            Chest = new(Pitch: -5, Turn: -12, Lean: 4),
            Head = new(Pitch: -4, Turn: -2, Lean: 9),
            Feet = new(Turn: 10),
            Face = new(Smile: 1),
        }),
        new(2.45f, HandsOnHips with { Feet = new(Turn: 10), Face = new(Smile: 0.8f) })
    );

    /// <summary>Trousers: looks down, one leg forwards on its heel, the other way round from behind.</summary>
    public static readonly Clip Bottom = Clip.Once(
        "du_pants",
        new(0, Stand),
        new(0.42f, Stand with
        {
            Hips = new(Side: 0.034f, Up: -0.030f, Forward: -0.02f, Pitch: 10, Lean: -5),
            Chest = new(Pitch: 17, Turn: -6),
            Head = new(Pitch: 31, Turn: -9),
            Hands = new Hand(Anchor.Thigh, 0.050f, -0.09f, 0.035f)
            {
                Palm = Hand.In,
                Elbow = 12,
                Fingers = Fingers.Soft,
            },
            RightFoot = new(Out: 0.02f, Forward: 0.15f, Turn: 10, Heel: -26),
            Face = new(Smile: 0.2f, Up: -0.9f),
        }),
        new(0.95f, Stand with
        {
            Hips = new(Side: 0.036f, Up: -0.030f, Forward: -0.02f, Pitch: 10, Lean: -6),
            Chest = new(Pitch: 16, Turn: -8),
            Head = new(Pitch: 30, Turn: -12, Lean: -5),
            Hands = new Hand(Anchor.Thigh, 0.055f, -0.12f, 0.030f)
            {
                Palm = Hand.In,
                Elbow = 12,
                Fingers = Fingers.Soft,
            },
            RightFoot = new(Out: 0.02f, Forward: 0.15f, Turn: 10, Heel: -38),
            Face = new(Smile: 0.4f, Up: -0.9f),
        }),
        new(1.42f, Stand with
        {
            Hips = new(Side: -0.024f, Up: -0.012f, Turn: 30, Lean: 5),
            Chest = new(Pitch: 4, Turn: 44, Lean: -5),
            Head = new(Pitch: 24, Turn: 72, Lean: -6),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.35f, -1, 0.30f, 0.93f),
            LeftFoot = new(Out: 0.01f, Forward: -0.03f, Turn: 26, Heel: 24, Knee: -6),
            RightFoot = new(Out: 0.02f, Forward: 0.035f, Turn: 4),
            Face = new(Smile: 0.5f, Up: -0.7f),
        }),
        new(1.95f, Stand with
        {
            Hips = new(Side: -0.026f, Up: -0.012f, Turn: 32, Lean: 6),
            Chest = new(Pitch: 3, Turn: 46, Lean: -5),
            Head = new(Pitch: 23, Turn: 74, Lean: -8),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.38f, -1, 0.32f, 0.93f),
            LeftFoot = new(Out: 0.01f, Forward: -0.03f, Turn: 26, Heel: 24, Knee: -6),
            RightFoot = new(Out: 0.02f, Forward: 0.035f, Turn: 4),
            Face = new(Smile: 0.6f, Up: -0.7f),
        }),
        new(2.45f, Cute with
        {
            Chest = new(Pitch: -4, Turn: 4, Lean: 5),
            Head = new(Pitch: -3, Lean: -10),
            Face = new(Smile: 1),
        }, Beyond: 0.10f),
        new(3.0f, Cute with { Face = new(Smile: 0.8f) })
    );

    /// <summary>Shoes: lifts one foot behind to look at it, then taps the other on its toe.</summary>
    public static readonly Clip Shoes = Clip.Once(
        "du_shoes",
        new(0, Stand),
        new(0.22f, Stand with
        {
            Hips = new(Side: 0.030f, Up: -0.024f, Lean: -4),
            Chest = new(Pitch: 4),
            Head = new(Pitch: 10),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(0.62f, Stand with
        {
            Hips = new(Side: 0.070f, Up: -0.004f, Turn: 12, Lean: 6),
            Chest = new(Pitch: 4, Turn: -16, Lean: 10),
            Head = new(Pitch: 26, Turn: -40, Lean: -2),
            LeftHand = Hand.Reach(1, -0.12f, 0.30f, 0.92f) with { Palm = Hand.Down, Bend = -10, Fingers = Fingers.Soft },
            RightHand = Hand.Reach(0.55f, -0.85f, -0.05f, 0.93f) with { Fingers = Fingers.Soft },
            LeftFoot = new(Out: -0.005f, Turn: 6),
            RightFoot = new(Out: 0.02f, Forward: -0.20f, Lift: 0.27f, Heel: 82, Turn: 12, Knee: 8),
            Face = new(Smile: 0.5f, Side: -0.5f, Up: -0.8f),
        }, Beyond: 0.06f),
        new(1.15f, Stand with
        {
            Hips = new(Side: 0.072f, Up: -0.006f, Turn: 13, Lean: 7),
            Chest = new(Pitch: 5, Turn: -18, Lean: 11),
            Head = new(Pitch: 25, Turn: -44, Lean: 1),
            LeftHand = Hand.Reach(1, -0.02f, 0.28f, 0.92f) with { Palm = Hand.Down, Bend = -10, Fingers = Fingers.Soft },
            RightHand = Hand.Reach(0.60f, -0.80f, -0.05f, 0.93f) with { Fingers = Fingers.Soft },
            LeftFoot = new(Out: -0.005f, Turn: 6),
            RightFoot = new(Out: 0.03f, Forward: -0.20f, Lift: 0.29f, Heel: 70, Turn: 26, Knee: 8),
            Face = new(Smile: 0.6f, Side: -0.5f, Up: -0.8f),
        }),
        new(1.62f, Stand with
        {
            Hips = new(Side: 0.024f, Up: -0.020f, Lean: -5),
            Chest = new(Pitch: 10, Turn: -3),
            Head = new(Pitch: 28, Turn: -8),
            Hands = Skirt,
            RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -30),
            Face = new(Smile: 0.6f, Up: -0.9f),
        }),
        new(1.80f, Stand with { RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -4) }, Parts.Feet),
        new(1.96f, Stand with { RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -32) }, Parts.Feet),
        new(2.12f, Stand with { RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -4) }, Parts.Feet),
        new(2.20f, Stand with
        {
            Hips = new(Side: 0.028f, Up: -0.014f, Lean: -6),
            Chest = new(Pitch: 8, Turn: -4),
            Head = new(Pitch: 24, Turn: -10, Lean: -6),
            Hands = Skirt,
            Face = new(Smile: 0.8f, Up: -0.9f),
        }, Parts.All & ~Parts.Feet),
        new(2.70f, Cute with { Face = new(Smile: 1) }, Beyond: 0.10f),
        new(3.1f, Cute with { Face = new(Smile: 0.8f) })
    );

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
        new(0.76f, Stand with { Head = new(Pitch: 6, Turn: 2, Lean: 9), Hands = Hand.OnHat, Face = new(Smile: 0.3f, Up: 0.9f) }),
        new(0.96f, Stand with
        {
            Head = new(Pitch: 6, Turn: -2, Lean: -9),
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
        new(2.6f, Cute with { Face = new(Smile: 0.7f) })
    );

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
        new(2.95f, Cute with { Face = new(Smile: 0.7f) })
    );

    /// <summary>A dress wants to fly: one turn on the toe, skirt in both hands, and a little curtsy.</summary>
    public static readonly Clip Dress = Turning();

    /// <summary>
    /// Makes the Dress clip in a method so that its keys can share a few local poses: wind up,
    /// spin, land, curtsy, stand. It runs once, from the initializer of Dress, at a point where
    /// Skirt is filled but Skis, Sticks and Shop further down are not, so those three must not be
    /// read here. The left foot carries the turn: Out -0.02 and Turn 6 are the same in ready, spin,
    /// end and curtsy. Change them in one pose only and the foot slides where it should stay
    /// planted.
    /// </summary>
    static Clip Turning()
    {
        // The wind-up against the turn: hips at -14 and chest at -30, while the spin that follows
        // counts upwards from 55. The hips also sink to -0.045, so by the first spin key, 0.24
        // seconds later, they rise by 0.08 to 0.035, which gives the push. Both feet are still
        // without Lift here, and the hips are only 0.012 to the side; the weight moves over the
        // left foot in the next pose. This pose is used without SpinOnLeft, so it counts as the
        // start of the turn.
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
        // The body held during the turn, shared by four keys so that only the angle and the head
        // differ and the figure goes round as one piece. Side 0.072 brings the hips over the left
        // foot, much as Shoes does with 0.070 when it lifts the right one. The left heel is up by
        // 40, and the right foot is off the floor at Lift 0.11 and drawn in to Out -0.075. That
        // Lift is far over the 0.004 under which Curve counts a foot as standing, so no walking
        // step is added to it. The hands leave Skirt and reach outwards.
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
        // One key of the turn: first the head is set, then the finished pose is turned by
        // SpinOnLeft. Keep that order, as a "with" after the turn would write over whatever the
        // turn had set in that part. The new Head replaces the whole value, so Pitch -5 has to be
        // given again here or the head would lose its tilt. The two angles are chosen as a pair:
        // the head holds back while the body starts, then runs ahead of it to be at the front
        // first.
        Pose At(float turn, float head) => (spin with { Head = new(Pitch: -5, Turn: head) }).SpinOnLeft(turn);
        // The footing after the turn, and the base for the landing, the curtsy and the last key.
        // Only the feet differ from Stand, so hips, chest, head and hands come from there unless a
        // key sets them. The left foot has the same place as in ready and spin, now without the
        // raised heel. The right foot comes down at Forward 0.02, where ready had it at -0.02.
        // Neither foot is given a Lift, so both are meant to be on the floor.
        var end = Stand with { LeftFoot = new(Out: -0.02f, Turn: 6), RightFoot = new(Out: 0.03f, Forward: 0.02f, Turn: 20) };
        // Built on end, so the left foot stays where it landed. The right foot goes from Out 0.03,
        // Forward 0.02 to Out -0.085, Forward -0.13, which is 0.115 across and 0.15 back, a way of
        // about 0.19. It has no Lift at either end, the case in which Curve.Step raises a foot
        // between two keys: 0.018 + 0.19 * 0.22 is about 0.06, under the cap of 0.075. The hips
        // sink to -0.085, and the hands take Skirt again but spread it, Out from 0.165 to 0.235
        // and Up from -0.085 to -0.045.
        var curtsy = end with
        {
            Hips = new(Side: 0.012f, Up: -0.085f, Forward: -0.01f, Pitch: 6),
            Chest = new(Pitch: 13, Turn: 4),
            Head = new(Pitch: 16, Turn: 2, Lean: 7),
            Hands = Skirt with { Out = 0.235f, Up = -0.045f },
            RightFoot = new(Out: -0.085f, Forward: -0.13f, Turn: 26, Heel: 44, Knee: 12),
            Face = new(Smile: 0.7f, Blink: 0.8f),
        };
        // The turn speeds up, then brakes: 95 degrees in 0.20 seconds, 95 in 0.18, 85 in 0.20, and
        // the last 30 in 0.22. Body and head angle add up to 7, 88, 307 and 358, so the head's big
        // swing falls between 150 and 245. Later keys stay at 360 and must not go back to 0,
        // because Curve.At blends plain numbers and would see a long way back from 330. Times must
        // rise from key to key, since Curve.At divides by the gaps. The curtsy is held from 2.00
        // to 2.30 while the eyes open and the head lifts a little.
        return Clip.Once(
            "du_dress",
            new(0, Stand),
            new(0.42f, ready),
            new(0.66f, At(55, -48)),
            new(0.86f, At(150, -62)),
            new(1.04f, At(245, 62)),
            new(1.24f, At(330, 28)),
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
                ).SpinOnLeft(360)
            ),
            new(2.00f, curtsy.SpinOnLeft(360)),
            new(2.30f, (curtsy with { Head = new(Pitch: 12, Lean: 9), Face = new(Smile: 0.9f) }).SpinOnLeft(360)),
            new(2.85f, (end with { Face = new(Smile: 0.9f) }).SpinOnLeft(360), Beyond: 0.06f)
        );
    }

    // ---------------------------------------------------------------- ski shop: skis upright in the right hand, poles in the left

    static readonly Hand Skis =
            new(Anchor.Floor, 0.235f, 0.86f, 0.125f)
            {
                Palm = Hand.In,
                Elbow = 10,
                Fingers = Fingers.Grip,
            },
        Sticks =
            new(Anchor.Floor, 0.235f, 0.70f, 0.090f)
            {
                Palm = Hand.In,
                Elbow = 18,
                Fingers = Fingers.Grip,
            };
    /// <summary>
    /// The base pose of the ski shop clips written out below, which start from it at time 0. It
    /// must stay under Skis and Sticks, as its initializer copies both. A key that names no hand
    /// keeps the gear held, and one that sets LeftHand alone leaves the skis standing in the right:
    /// the glove and helmet clips take the left hand to the chest or the hat and bring it back to
    /// Sticks just by returning to Shop. To move gear, vary the grip, as with Skis at Up 0.92,
    /// which is 0.06 above its rest.
    /// </summary>
    static readonly Pose Shop = Stand with { RightHand = Skis, LeftHand = Sticks };

    /// <summary>
    /// A property, so every read makes a new array and builds the ski shop clips again, while Top
    /// to Dress are the same objects each time; keep the result if it is needed often. The text
    /// names are separate from the field names: Hat goes by "du_head", and "skiing_du_head" is
    /// another clip with one hand. Two entries take their motion from Skiing and give it a name
    /// through As. The standby loop lasts 5.2 seconds with its last key at 4.1, which leaves 1.1
    /// seconds to come round to the first key, so it needs no closing copy of Shop.
    /// </summary>
    public static Clip[] Clips =>
        [
            Top,
            Bottom,
            Shoes,
            Hat,
            Hair,
            Dress,
            Skiing.Slip.As("skiing_du_slider"),
            Skiing.ToLeft.As("skiing_du_skid"),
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
}
