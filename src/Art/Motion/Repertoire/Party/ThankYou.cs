/*
 * Builds the "party_kiss" clip for the girl or the boy from one script of timed poses. For makes
 * an instance for the one wanted, which fixes the resting pose, the side sign and the two stock
 * hands, then strings together the keys of Misses, Claps, Bows and BlowsKiss. Poses name an inner
 * and an outer hand; Arms turns these into left and right, and Stand puts the dancer on the proper
 * side. The two clips play against each other, so a change to the time or place of a shared touch
 * must hold for both.
 */
namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>
/// "party_kiss", a thank-you among friends: a high five that misses, one that claps, a bow, and a kiss blown to the guests.
/// Written once for both; "inner" is the side of the friend.
/// </summary>
sealed class ThankYou
{
    /// <summary>Seconds; from then on the inner hands stay together.</summary>
    const float PalmsClap = 2.72f, HandsFind = PalmsClap - 0.12f;

    /// <summary>
    /// Picks the branch where the two differ by more than a mirror: other hands, other heights,
    /// other times.
    /// </summary>
    readonly bool _girl;
    /// <summary>
    /// Sideways numbers (Side, Turn, Lean) are multiplied by this, so a plus always means towards
    /// the friend: Turn 16 * _friend gives 16 for her and -16 for him. Pitch, Up and Forward are
    /// the same on either side and go without it.
    /// </summary>
    readonly float _friend;   // 1: he stands at her left
    readonly Pose _stand;
    readonly Hand _low, _high;

    /// <summary>
    /// Everything here comes from the argument, and nothing changes afterwards. The pose properties
    /// read these fields whenever they are called, so they need a finished instance.
    /// </summary>
    ThankYou(bool girl)
    {
        (_girl, _friend, _stand) = (girl, girl ? 1 : -1, girl ? PartyPoses.Girl : PartyPoses.Boy);
        _low = Hand.Reach(0.55f, -0.75f, 0.35f, 0.82f) with
        {
            Fingers = girl ? Fingers.Soft : Fingers.Fist,
            Palm = Hand.Down * 0.6f,
        };
        // The outer hand held high, used twice: while the inner hands clap, and for the last wave.
        _high = Hand.Reach(0.75f, 0.90f, 0.15f, 0.97f) with { Palm = Hand.Front, Fingers = Fingers.Open };
    }

    public static Clip For(bool girl)
    {
        // The spreads run the four iterators in this order, and the times must go on rising across
        // the seams: 1.95 (2.01 for him) before 2.34, 3.08 before 3.40, 4.20 or 4.46 before 4.80.
        // The call "hold" comes at 2.72 - 0.12 = 2.60, shortly before the palms meet.
        var who = new ThankYou(girl);
        return Clip.Once((girl ? "girl/" : "boy/") + "party_kiss",
            [.. who.Misses(), .. who.Claps(), .. who.Bows(), .. who.BlowsKiss()]) with
        {
            Calls = [(0, "let go"), (HandsFind, "hold")],
        };
    }

    /// <summary>
    /// Added only where each acts alone. Keys in which the two must meet or pass, such as 0.78 and
    /// PalmsClap, leave it out, or his hand would come 0.06 seconds after hers.
    /// </summary>
    float Late => _girl ? 0 : 0.06f;   // he follows her

    // ---- she means a high five, he a low one ----

    IEnumerable<Key> Misses()
    {
        // Both lifts and the later poses build on whole poses, so the outer hand must be given
        // again at each call of Arms; here it stays at _low.
        var ready = Arms(_stand with { Head = new(Turn: 16 * _friend, Lean: 5 * _friend), Face = new(Smile: 0.8f) },
            Resting, _low);
        var lifts = Arms(ready, new Hand(Anchor.Chest, 0.14f, _girl ? 0.02f : -0.14f, 0.13f)
        {
            Elbow = 14,
            Fingers = Fingers.Open
        }, _low);
        // The opening key has no delay, so both clips begin together; his first delayed key is at
        // 0.30 against her 0.24.
        yield return new(0, Stand(ready, 0.31f, 22));
        yield return new(0.24f + Late, Stand(lifts, 0.31f, 22), Parts.Hands);
        yield return new(0.50f + Late, Stand(WindUp, 0.33f, 22));
        yield return new(0.78f, Stand(SwingPast, 0.325f, 20));
        yield return new(1.04f, Stand(Missed, 0.32f, 6), Beyond: 0.06f);
        yield return new(1.48f + Late, Stand(Wonders, 0.31f, 6));
        yield return new(1.95f + Late, Stand(Giggles, 0.30f, 14));
    }

    /// <summary>
    /// Hips and chest go away from the friend first, to have a way to swing. Her hand goes up high,
    /// his down and back, which already sets up the miss.
    /// </summary>
    Pose WindUp => Arms(_stand with
    {
        Hips = new(Side: -0.040f * _friend, Up: -0.045f, Turn: 10 * _friend, Lean: 6 * _friend),
        Chest = new(Pitch: -6, Turn: 24 * _friend, Lean: -9 * _friend),
        Head = new(Pitch: -4, Turn: 16 * _friend, Lean: -7 * _friend),
        Face = new(Smile: 1),
    }, (_girl ? Hand.Reach(0.42f, 0.95f, 0.22f, 0.84f) : Hand.Reach(0.50f, -0.75f, -0.40f, 0.90f)) with
    {
        Palm = Hand.Front,
        Fingers = Fingers.Open,
    },
        Hand.Reach(0.60f, -0.30f, 0.70f, 0.80f) with { Fingers = _low.Fingers });

    /// <summary>
    /// The hands pass because of their heights: hers is at 1.27 and his at 0.72, so 0.55 lies
    /// between them at the same moment.
    /// </summary>
    Pose SwingPast => Arms(_stand with
    {
        Hips = new(Side: 0.020f * _friend, Up: -0.005f),
        Chest = new(Pitch: 6, Turn: 8 * _friend, Lean: 4 * _friend),
        Head = new(Pitch: 2, Turn: 12 * _friend),
        Face = new(Smile: 1),
    }, _girl ? Up(-0.02f, 1.27f, 0.18f) : Up(0.06f, 0.72f, 0.14f), _low);

    /// <summary>She stumbles past him, a foot in the air.</summary>
    Pose Missed => Arms(_stand with
    {
        Hips = new(Side: -0.040f * _friend, Up: -0.065f, Forward: -0.040f, Pitch: 18, Turn: -14 * _friend),
        Chest = new(Pitch: 32, Turn: -24 * _friend, Lean: -9 * _friend),
        Head = new(Pitch: 8, Turn: -8 * _friend, Lean: -6 * _friend),
        Face = new(Smile: 0.1f) { Surprised = 1 },
    }, Hand.Reach(-0.45f, -0.62f, 0.70f, 0.94f) with { Palm = Hand.Back, Elbow = 36, Fingers = Fingers.Open },
        Hand.Reach(0.95f, 0.30f, -0.10f, 0.94f) with { Fingers = Fingers.Open }) with
    {
        LeftFoot = _girl ? InTheAir : Ahead,
        RightFoot = _girl ? Ahead : InTheAir,
    };

    /// <summary>
    /// Arms swaps only hands, so Missed picks the feet itself. The lifted one is the inner foot:
    /// left for her, right for him.
    /// </summary>
    static readonly Foot InTheAir = new(Out: 0.05f, Forward: -0.05f, Lift: 0.10f, Heel: 46),
        Ahead = new(Out: 0.03f, Forward: 0.03f);

    /// <summary>What is wrong with this hand?</summary>
    Pose Wonders => Arms(_stand with
    {
        Chest = new(Pitch: 2, Turn: -6 * _friend),
        Head = new(Pitch: 12, Turn: 10 * _friend, Lean: 7 * _friend),
        Face = new(Smile: 0.1f, Side: 0.3f * _friend, Up: -0.5f) { Surprised = 0.6f },
    }, new Hand(Anchor.Chest, 0.115f, 0.055f, 0.215f) { Palm = Hand.Back, Elbow = 16, Bend = -6, Fingers = Fingers.Open }, _low);

    /// <summary>
    /// The inner hand hangs down again, while the outer one goes to her mouth or to his hair. Only
    /// she shuts her eyes.
    /// </summary>
    Pose Giggles => Arms(_stand with
    {
        Hips = new(Up: -0.030f),
        Chest = new(Pitch: 8, Turn: 10 * _friend, Shrug: 9),
        Head = new(Pitch: 5, Turn: 24 * _friend, Lean: 8 * _friend),
        Face = new(Smile: 1, Blink: _girl ? 1 : 0),
    }, Resting, _girl ? Hand.AtMouth : Hand.AtHair);

    // ---- both aim ----

    IEnumerable<Key> Claps()
    {
        // Both ask for the same place, x 0 at height 1.17, and that makes the palms meet. Raised
        // heels go with hips 0.030 higher. Palm and Bend replace the softer ones that Up gives.
        var clap = Arms(_stand with
        {
            Hips = new(Side: 0.020f * _friend, Up: 0.030f),
            Chest = new(Pitch: -6, Turn: 8 * _friend, Lean: 4 * _friend),
            Head = new(Pitch: -6, Turn: 14 * _friend, Lean: 5 * _friend),
            Face = new(Smile: 1),
            Feet = new(Out: 0, Heel: 26),
        }, Up(0, 1.17f, 0.10f) with { Palm = new(1, 0, 0.49f), Bend = -37 }, _high);
        yield return new(2.34f, Stand(Aims, 0.335f, 22));
        yield return new(2.54f, Stand(DrawsBack, 0.345f, 22));
        yield return new(PalmsClap, Stand(clap, 0.325f, 18));
        // Hand, place and distance stay as at the clap for 0.36 seconds; only the head and the
        // turn of the body change, so the palms don't part.
        yield return new(3.08f, Stand(clap with { Head = new(Pitch: -4, Turn: 2 * _friend, Lean: 5 * _friend) }, 0.325f, 14));
    }

    Pose Aims => Arms(_stand with
    {
        Hips = new(Up: -0.040f, Forward: -0.010f),
        Chest = new(Pitch: 6, Turn: 12 * _friend),
        Head = new(Pitch: -5, Turn: 18 * _friend, Lean: -5 * _friend),
        Face = new(Smile: 0.2f, Up: 0.5f) { Effort = 0.4f },
    }, Up(-0.10f, 1.15f, 0.12f), _low);

    /// <summary>
    /// Height 1.17 and depth 0.10 are already those of the clap, so the hand has only the 0.15
    /// sideways to go in 0.18 seconds. Head and face stay as in Aims.
    /// </summary>
    Pose DrawsBack => Arms(Aims with
    {
        Hips = new(Side: -0.03f * _friend, Up: -0.060f),
        Chest = new(Pitch: 0, Turn: 22 * _friend, Lean: -8 * _friend),
    }, Up(-0.15f, 1.17f, 0.10f), _low);

    // ---- hand in hand, to the guests ----

    IEnumerable<Key> Bows()
    {
        // The hips go back by 0.085 as the trunk tips forward. He bends deeper, 54 against 44 in
        // the chest, and comes up 0.26 seconds after her.
        var bow = Arms(_stand with
        {
            Hips = new(Up: -0.020f, Forward: -0.085f, Pitch: 34),
            Chest = new(Pitch: _girl ? 44 : 54),
            Head = new(Pitch: _girl ? 24 : 40),
            Face = new(Smile: 0.6f, Blink: 1),
        }, Joined(0.60f, 0.16f), _girl ? Dances.AtSkirt : Hand.OnHeart);
        // Her Turn of 30 needs no _friend, since only she takes this branch: she looks down at him
        // while he is still rising.
        var up = Arms(_stand with
        {
            Chest = new(Pitch: -3),
            Head = _girl ? new(Pitch: 8, Turn: 30, Lean: 4) : new(Pitch: -4, Lean: -4),
            Face = new(Smile: 0.9f),
        }, Joined(0.68f, 0.12f), _low);
        yield return new(3.40f, Stand(Arms(_stand, Joined(0.80f, 0.18f), _low), 0.30f, 8), Parts.Hands);
        yield return new(3.78f, Stand(bow, 0.30f, 4));
        yield return new(_girl ? 4.20f : 4.46f, Stand(up, 0.30f, 6));
    }

    IEnumerable<Key> BlowsKiss()
    {
        // The joined hands keep the place they had in up, 0.68 and 0.12, so only the outer hand
        // travels, to the mouth.
        var lips = Arms(_stand with
        {
            Hips = new(Up: -0.020f),
            Chest = new(Pitch: 5, Turn: 6 * _friend),
            Head = new(Pitch: 5, Turn: 4 * _friend, Lean: 6 * _friend),
            Face = new(Smile: 0, Blink: 0.8f) { Kiss = 1 },
        }, Joined(0.68f, 0.12f), Hand.AtMouth with { Tip = 1 });
        var blown = Arms(_stand with
        {
            Hips = new(Up: 0.010f, Forward: 0.015f),
            Chest = new(Pitch: 3, Turn: 12 * _friend, Lean: 3 * _friend),
            Head = new(Pitch: -5, Turn: 0, Lean: 8 * _friend),
            Face = new(Smile: 1),
        }, Joined(0.72f, 0.16f), Hand.Reach(0.50f, 0.12f, 0.90f, 0.93f) with
        {
            Palm = Hand.Upwards,
            Bend = -8,
            Fingers = Fingers.Open,
        });
        // Hips and smile stay from blown. The last key has no Late, so both clips end at 5.88,
        // still hand in hand.
        var waves = Arms(blown with { Chest = new(Pitch: -3), Head = new(Pitch: -4, Turn: 3 * _friend, Lean: 8 * _friend) },
            Joined(0.70f, 0.14f), _high);
        yield return new(4.80f + Late, Stand(lips, 0.30f, 6));
        yield return new(5.18f + Late, Stand(blown, 0.30f, 6), Beyond: 0.05f);
        yield return new(5.88f, Stand(waves, 0.30f, 6));
    }

    // ---- the same for both ----

    /// <summary>An inner hand at rest keeps away from the friend's.</summary>
    Hand Resting => Hand.Reach(0.16f, -1, 0.20f, 0.88f) with { Fingers = _low.Fingers };

    /// <summary>
    /// The only place where inner and outer become left and right: her inner hand is the left, his
    /// the right.
    /// </summary>
    Pose Arms(Pose pose, HandGoal inner, HandGoal outer) =>
        _girl ? pose with { LeftHand = inner, RightHand = outer } : pose with { RightHand = inner, LeftHand = outer };

    /// <summary>
    /// Half the distance goes to each: 0.31 puts her at -0.31 and him at 0.31, with opposite turns.
    /// </summary>
    Pose Stand(Pose pose, float apart, float turn) => PartyPoses.Beside(pose, _girl, apart, turn);

    /// <summary>A place above the floor, x towards the friend. The palm looks at him.</summary>
    static Hand Up(float x, float y, float z) =>
        new(Anchor.Floor, x, y, z) { Palm = new(1, 0, 0.25f), Elbow = 10, Bend = -12, Fingers = Fingers.Open };

    /// <summary>
    /// x is 0 for both, so the two inner hands share one spot between them; only height and depth
    /// are left to choose.
    /// </summary>
    static Hand Joined(float y, float z) => new(Anchor.Floor, 0, y, z) { Elbow = 6, Tip = 0.75f, Fingers = Fingers.Cup };
}
