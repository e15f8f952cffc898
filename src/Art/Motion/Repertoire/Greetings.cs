/*
 * Builds the clips for a wave, applause, a leap for joy and a moment of thought, as timed keys
 * over whole-body poses. Each builder shapes a few poses out of Stand, Straight or Wave and hands
 * its keys to Clip.Once or Clip.Loop. A key with a Parts value speaks just for those parts, so a
 * hand can keep a finer rhythm than the body. The builders run once, when the static fields are
 * set up, and Clips gathers the results. The one-time clips begin on Stand and end on Stand with a
 * smile, so they join on to plain standing.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Greeting, clapping, jumping for joy, thinking.</summary>
static class Greetings
{
    /// <summary>
    /// Evaluated at each access, so the caller gets a new array holding the same clips. It has to
    /// stay a property: static fields are set in the order they are written, and a field up here
    /// would copy the clip fields below before they have a value.
    /// </summary>
    public static Clip[] Clips =>
    [
        Hello,
        Applause,
        JumpForJoy,
        Think,
    ];

    public static readonly Clip Hello = Waving();

    /// <summary>
    /// Two rhythms run side by side. The body sways slowly with keys at 0.46, 1.10 and 1.72 that
    /// leave out the right hand, while that hand has its own keys at 0.44, on the six beats and at
    /// 1.92. The keys without a Parts value, at 0, 0.17 and 2.25, bring both together.
    /// </summary>
    static Clip Waving()
    {
        var up = Wave;
        // Only the sideways reach and the tilt vary; height and depth are fixed here, so the beats
        // swing the hand from side to side and don't pump it up and down.
        Hand Swing(float outwards, float tilt) =>
            Hand.Reach(outwards, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = tilt };
        // The list is not in order of time: 0.46 stands before 0.44, and the beats are appended
        // after 2.25. The code counts on Clip.Once taking keys in any order.
        var keys = new List<Key>
        {
            new(0, Stand),
            new(0.17f, Stand with
            {
                Hips = new(Side: 0.012f, Up: -0.020f), Chest = new(Pitch: 3, Turn: -4, Lean: -2),
                Head = new(Pitch: 5, Lean: -2), RightHand = Hand.Reach(0.16f, -1, 0.20f, 0.90f),
            }),
            new(0.46f, up with { Hips = new(Side: 0.034f, Up: 0.002f, Turn: -4, Lean: -5) }, Parts.All & ~Parts.RightHand, 0.10f),
            new(0.44f, up with { RightHand = Swing(1.25f, -10) }, Parts.RightHand),
            new(1.10f, up with
            {
                Hips = new(Side: 0.036f, Up: -0.006f, Turn: -4, Lean: -6), Chest = new(Pitch: -2, Turn: 3, Lean: 6),
                Head = new(Pitch: -2, Turn: -2, Lean: -11), Face = new(Smile: 1),
            }, Parts.All & ~Parts.RightHand),
            new(1.72f, up with { Face = new(Smile: 0.9f) }, Parts.All & ~Parts.RightHand),
            new(1.92f, up with
            {
                RightHand = Hand.Reach(0.95f, -0.05f, 0.35f, 0.90f) with { Bend = -8, Fingers = Fingers.Soft },
            }, Parts.RightHand),
            new(2.25f, Stand with { Face = new(Smile: 0.5f) }, Beyond: 0.07f),
        };
        // The gaps grow from 0.17 to 0.22. The beats have to stay between the raised hand at 0.44
        // and the lowered one at 1.92, or the swings mix with those two keys.
        float[] beats = [0.60f, 0.77f, 0.95f, 1.14f, 1.34f, 1.56f]; // gets slower towards the end
        // Even beats go in to 0.66 with tilt 14, odd ones out with tilt -12. The subtraction
        // belongs to the odd case alone: i = 1, 3, 5 give 1.19, 1.13 and 1.07, so after the first
        // 1.25 each outward swing is a little smaller.
        for (var i = 0; i < beats.Length; i++)
            keys.Add(new(beats[i], up with
            {
                RightHand = Swing(i % 2 == 0 ? 0.66f : 1.22f - i * 0.03f, i % 2 == 0 ? 14 : -12),
            }, Parts.RightHand)
        );
        return Clip.Once("wave", [.. keys]);
    }

    public static readonly Clip Applause = Clapping();

    /// <summary>
    /// One clap is a pair of keys, shut and then open. Four claps lean to one side and four to the
    /// other, and the loop begins again on a clap.
    /// </summary>
    static Clip Clapping()
    {
        var shut = Stand with
        {
            Hips = new(Side: 0.014f, Up: -0.012f, Lean: -2),
            Chest = new(Pitch: 2, Turn: 4, Lean: 2),
            Head = new(Pitch: 2, Turn: 2, Lean: 7),
            Hands = Hand.Clap with { Up = 0.01f },
            Face = new(Smile: 0.9f),
        };
        // Made from shut, so the smile carries over. The hips rise from -0.012 to 0.004 and chest
        // and head tip back as the hands part, which makes the body nod into each clap.
        var open = shut with
        {
            Hips = new(Side: 0.014f, Up: 0.004f, Lean: -2),
            Chest = new(Pitch: -2, Turn: 2, Lean: 2),
            Head = new(Pitch: -3, Turn: 2, Lean: 8),
            Hands = Hand.Clap with { Out = 0.115f, Up = 0.035f, Forward = 0.185f },
        };
        var keys = new List<Key>();
        // Eight claps of 0.30 fill the 2.4 seconds of the loop exactly. Change the count or the
        // spacing and the length given to Clip.Loop has to change too.
        for (var i = 0; i < 8; i++)
        {
            float t = i * 0.30f,
                tilt = i < 4 ? 1 : -1; // leans over to the other side half way
            // Swaps only the sideways values of a pose. Pitch and height come from the pose passed
            // in, so the nod between shut and open is the same on both sides.
            Pose Side(Pose p) =>
                tilt > 0
                    ? p
                    : p with
                    {
                        Hips = p.Hips with { Side = -0.016f, Lean = 2 },
                        Chest = p.Chest with { Turn = -4, Lean = -2 },
                        Head = p.Head with { Turn = -3, Lean = -8 },
                    };
            keys.Add(new(t, Side(shut)));
            // Opening takes 0.17 and closing the remaining 0.13, so the hands come together faster
            // than they part.
            keys.Add(new(t + 0.17f, Side(open)));
        }
        // The last open key is at 2.27, and the shut key that would follow at 2.40 is the one at 0
        // in the next round. A closing key is therefore not needed.
        return Clip.Loop("clap", 2.4f, [.. keys]) with { Overlap = 0.4f };
    }

    /// <summary>Crouch, leap with the knees tucked, a soft landing, and a little cheer.</summary>
    public static readonly Clip JumpForJoy = Leaping();

    /// <summary>
    /// The flight keys are worked out from three constants, and the rest have fixed times. The
    /// builder goes from crouch to push, through the air to the landing, and then into Cheer.
    /// </summary>
    static Clip Leaping()
    {
        // land is derived from this pose and takes over its feet, so a change to Feet here also
        // changes the landing.
        var low = Straight with
        {
            Hips = new(Up: -0.130f, Forward: -0.035f, Pitch: 20),
            Chest = new(Pitch: 27),
            Head = new(Pitch: 4),
            Hands = Hand.Reach(0.35f, -0.80f, -0.48f, 0.96f),
            Face = new(Smile: 0.6f),
            Feet = new(Turn: 6),
        };
        var push = Straight with
        {
            Hips = new(Up: 0.045f, Pitch: 2),
            Chest = new(Pitch: -6),
            Head = new(Pitch: -14),
            Hands = Hand.Reach(0.55f, 0.45f, 0.70f, 0.95f),
            Face = new(Smile: 1),
            Feet = new(Turn: 6, Heel: 48),
        };
        // The right foot's lift of 0.27 is reached only at the top of the leap. The keys a quarter
        // before and after replace both feet, with the right one at 0.215 and 0.19, so the legs
        // fold on the way up and unfold on the way down.
        var air = Straight with
        {
            Hips = new(Up: 0.02f, Pitch: 6, Turn: -6),
            Chest = new(Pitch: -9, Turn: 5, Lean: -4),
            Head = new(Pitch: -14, Lean: -7),
            Face = new(Smile: 1),
            LeftHand = Hand.Reach(0.42f, 1, 0.16f, 0.98f) with { Fingers = Fingers.Open },
            RightHand = Hand.Reach(0.62f, 0.85f, 0.10f, 0.95f) with { Fingers = Fingers.Fist },
            LeftFoot = new(Forward: 0.04f, Lift: 0.17f, Heel: 40, Turn: 6, Knee: 4),
            RightFoot = new(Out: 0.01f, Forward: -0.22f, Lift: 0.27f, Heel: 88, Turn: 4),
        };
        // Less deep than the crouch before the leap, -0.105 against -0.130. The feet are flat
        // again here, after the touchdown key with its heels at 24.
        var land = low with
        {
            Hips = new(Side: 0.008f, Up: -0.105f, Forward: -0.025f, Pitch: 15),
            Chest = new(Pitch: 17, Lean: 2),
            Head = new(Pitch: 12),
            Hands = Hand.Reach(0.85f, -0.45f, 0.30f, 0.90f),
            Face = new(Smile: 0.9f),
        };
        // Flight starts at up and lasts air0, so she touches down at 0.91 and is at her lowest at
        // 1.04. Longer values must keep that last time below the fixed Cheer key at 1.40, and up
        // has to stay above 0.33.
        const float up = 0.45f,
            air0 = 0.46f,
            height = 0.20f;
        // The heights follow a thrown body: three quarters of the height at a quarter and at three
        // quarters of the flight, all of it half way. With 0.20 that is 0.13 (0.02 held back on
        // the way up), 0.20 and 0.15, at 0.565, 0.68 and 0.795. The push key leaves out the hands,
        // so they swing in one sweep from the crouch to the key at the top.
        return Clip.Once(
            "jump_for_joy",
            new(0, Stand),
            new(0.27f, low),
            new(0.33f, low with { Hips = new(Up: -0.134f, Forward: -0.035f, Pitch: 21) }),
            new(up, push, Parts.All & ~Parts.Hands),
            new(up + air0 * 0.25f, air.Raise(height * 0.75f - 0.02f) with
            {
                LeftFoot = new(Forward: 0.00f, Lift: 0.185f, Heel: 46, Turn: 6),
                RightFoot = new(Forward: -0.10f, Lift: 0.215f, Heel: 64, Turn: 5),
            }, Parts.Lower),
            new(up + air0 * 0.5f, air.Raise(height)),
            new(up + air0 * 0.75f, air.Raise(height * 0.75f) with
            {
                LeftFoot = new(Lift: 0.16f, Heel: 30),
                RightFoot = new(Forward: -0.05f, Lift: 0.19f, Heel: 40),
            }, Parts.Lower),
            new(up + air0, Straight with { Hips = new(Up: 0.0f), Feet = new(Heel: 24, Turn: 6) }, Parts.Lower),
            new(up + air0 + 0.13f, land),
            new(1.40f, Cheer, Beyond: 0.10f),
            new(1.95f, Cheer with { Head = new(Pitch: -8, Turn: -4, Lean: -5) }),
            new(2.55f, Cheer),
            new(3.15f, Stand with { Face = new(Smile: 0.8f) }, Beyond: 0.08f));
    }

    /// <summary>A finger taps the chin, eyes wander - then the idea.</summary>
    public static readonly Clip Think = Thinking();

    /// <summary>
    /// She looks to one side, then to the other, tapping her chin in both poses, and then
    /// straightens up with the idea.
    /// </summary>
    static Clip Thinking()
    {
        var elbow = new Hand(Anchor.Chest, -0.055f, -0.085f, 0.125f) { Palm = Hand.Back, Elbow = 36, Fingers = Fingers.Soft };
        var p = Stand with
        {
            Hips = new(Side: 0.030f, Up: -0.010f, Turn: -6, Lean: -5),
            Chest = new(Pitch: 2, Turn: -6, Lean: 2),
            Head = new(Pitch: -5, Turn: 12, Lean: -8),
            LeftHand = elbow,
            RightHand = Hand.AtChin,
            Face = new(Smile: 0, Side: 0.8f, Up: 1),
        };
        // The same thought, looking the other way: head and eyes change sign and the weight stays
        // on the same side. Both hands come from p, so the chin and the supporting arm stay put
        // during the change.
        var q = p with
        {
            Hips = new(Side: 0.026f, Up: -0.010f, Turn: 3, Lean: -4),
            Chest = new(Pitch: 3, Turn: 4, Lean: 2),
            Head = new(Pitch: -3, Turn: -14, Lean: 7),
            Face = new(Smile: 0, Side: -0.8f, Up: 0.9f),
        };
        // Differs from the resting hand in two offsets only. Keys that switch between the two for
        // the right hand alone make the taps, while head and body hold still.
        var tap = Hand.AtChin with { Forward = 0.150f, Up = -0.150f };
        // Up on her toes, with the heels at 16. The later keys replace Feet by a value without a
        // Heel, which sets her down again while the rest of the pose is kept.
        var idea = Stand with
        {
            Hips = new(Side: 0.012f, Up: 0.022f),
            Chest = new(Pitch: -6, Turn: 3),
            Head = new(Pitch: -7, Lean: -5),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.42f, 0.72f, 0.50f, 0.84f) with { Palm = Hand.In, Fingers = Fingers.Point },
            Feet = new(Turn: 10, Heel: 16),
            Face = new(Smile: 1),
        };
        // Two taps fall in the first look, at 1.00 and 1.32, and one in the second, at 2.30.
        // Before the idea she sinks and shuts her eyes at 2.80. The surprise at 2.92 is for the
        // face alone and comes 0.10 ahead of the body, so the idea shows in her eyes first.
        return Clip.Once(
            "think",
            new(0, Stand),
            new(0.55f, p, Beyond: 0.05f),
            new(1.00f, p with { RightHand = tap }, Parts.RightHand),
            new(1.15f, p, Parts.RightHand),
            new(1.32f, p with { RightHand = tap }, Parts.RightHand),
            new(1.47f, p),
            new(1.85f, q),
            new(2.30f, q with { RightHand = tap }, Parts.RightHand),
            new(2.46f, q, Parts.RightHand),
            new(2.60f, q with { Head = new(Pitch: 0, Turn: -16, Lean: 9) }),
            new(2.80f, q with
            {
                Hips = new(Side: 0.02f, Up: -0.038f),
                Chest = new(Pitch: 8),
                Head = new(Pitch: 12, Turn: -4),
                Face = new(Blink: 1),
            }),
            new(2.92f, idea with { Face = new(Smile: 0.2f) { Surprised = 0.8f } }, Parts.Face),
            new(3.02f, idea, Beyond: 0.12f),
            new(3.35f, idea with { Hips = new(Side: 0.02f, Up: -0.008f), Feet = new(Turn: 10) }),
            new(3.95f, idea with { Hips = new(Side: 0.02f, Up: -0.008f), Feet = new(Turn: 10), Head = new(Pitch: -4, Lean: -9) }),
            new(4.5f, Stand with { Face = new(Smile: 0.6f) }));
    }

    /// <summary>
    /// Two swings, out and in, with just the right hand differing from Wave. The last inward key at
    /// 0.72 has 0.22 left to return to the outward key at 0, close to the 0.24 between the others,
    /// so the rhythm carries on over the seam.
    /// </summary>
    public static readonly Clip WavingLoop = Clip.Loop(
        "wave_loop",
        0.94f,
        new(0, Wave with
        {
            RightHand = Hand.Reach(1.20f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = -12 },
        }),
        new(0.24f, Wave with
        {
            RightHand = Hand.Reach(0.66f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = 14 },
        }),
        new(0.48f, Wave with
        {
            RightHand = Hand.Reach(1.20f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = -12 },
        }),
        new(0.72f, Wave with
        {
            RightHand = Hand.Reach(0.66f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = 14 },
        }));
}
