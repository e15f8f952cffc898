/*
 * Builds the clips of a seated figure eating, as lists of timed poses that are mostly computed
 * from a few numbers. Meal handles spoon and fork: it divides the time between taking and laying
 * back among the bites, and Bite, Enjoys and Chews fill each share with hand, body and face.
 * Banana runs its own loop over three hand positions, while Chocolate borrows the keys of a
 * one-bite Meal and continues with fixed keys for the cup. Body and face are often keyed
 * separately through Parts, so that chewing goes on while the body sways.
 */
using static SnowTown.Art.Motion.Repertoire.AtTheTable;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Spoons, hands and a very long thread of chocolate.</summary>
static class Eating
{
    /// <summary>
    /// Handed to Bite as low, which subtracts it from the hand's height at the mouth, so that the
    /// food and not the handle's line meets the lips: with BelowFood the hand is at -0.142 - 0.012
    /// = -0.154.
    /// </summary>
    const float BelowFood = 0.012f, InFood = 0.010f;   // metres: on a spoon it lies, a fork goes through its middle

    /// <summary>
    /// Each read builds all the clips anew, so a caller that needs them repeatedly should keep the
    /// array.
    /// </summary>
    public static Clip[] Clips =>
    [
        Meal("restaurant_eating_food_oatmeal", 0.9f, 9.4f, 10.4f, 4, 0, BelowFood),
        Meal("restaurant_eating_food_salad", 2.1f, 9.4f, 10.4f, 3, 0.01f, InFood),
        Meal("restaurant_eating_food_banana_01", 2.1f, 10.5f, 11.5f, 4, -0.02f, InFood),
        Banana(),
        PizzaJoy.Clip,
        Chocolate(),
    ];

    /// <summary>Takes the spoon or fork, eats some bites - none like the one before - and lays it back.</summary>
    /// <param name="take">When the hand closes around the cutlery; <paramref name="lay"/> when it lets go.</param>
    static Clip Meal(string name, float take, float lay, float length, int bites, float depth, float low = 0)
    {
        // The same hand is used at take and at lay, so the cutlery goes back exactly where it was
        // picked up.
        Hand tool = new(Anchor.Floor, 0.200f, 0.625f, 0.300f)
        {
            Palm = Hand.Down,
            Elbow = 18,
            Tip = 0.8f,
            Fingers = Fingers.Pinch,
        };
        // The glance at the food scales with take, at 0.495 s for a take of 0.9 and 1.155 s for
        // 2.1. The lower bound of 0.35 s keeps it clear of the opening key if take is very early.
        var keys = new List<Key>
        {
            new(0, Sit with { Face = new(Smile: 0.6f) }),
            new(MathF.Max(0.35f, take * 0.55f), Sit with
            {
                Chest = new(Pitch: 2, Shrug: 8), Head = new(Pitch: 6, Lean: 6), Face = new(Smile: 1, Up: -0.9f),
            }),
            new(take, OverDish with { RightHand = tool }),
        };
        // The half second held back is 0.1 s after taking and 0.4 s before laying down. Oatmeal
        // gives (9.4 - 0.9 - 0.5) / 4 = 2 s a bite, from 1.0 to 9.0 s. It needs at least one bite
        // and a lay more than 0.5 s after take.
        var one = (lay - take - 0.5f) / bites;
        // Chewing starts at 0.56 of the bite, just after Bite has closed the mouth at 0.52. For
        // the first spoon of oatmeal that is 2.12 s against 2.04 s. The last argument alternates
        // between 1 and 0, so neighbouring bites are not chewed alike.
        for (var i = 0; i < bites; i++)
            keys.AddRange([.. Bite(take + 0.1f + i * one, one, i, depth, low),
                .. Chews(take + 0.1f + i * one + one * 0.56f, 5, i % 2 == 0 ? 1 : 0)]);
        keys.Add(new(lay, OverDish with { RightHand = tool }));
        keys.Add(
            new(lay + 0.55f, Sit with
            {
                Chest = new(Pitch: -2, Shrug: 10),
                Head = new(Pitch: -5, Lean: 8),
                Hands = Hand.OnHeart with { Up = -0.09f, Out = 0.035f },
                Face = new(Smile: 1, Blink: 1),
            }));
        // The last key sets where the clip ends, so length has to lie beyond lay + 0.55: oatmeal
        // has 9.95 and then 10.4. Chocolate passes a shorter length, but drops both of these keys.
        keys.Add(new(length, Sit with { Face = new(Smile: 0.7f) }));
        return Clip.Once(name, [.. keys]);
    }

    /// <summary>Open eyes on a head that is lowered further would look cross.</summary>
    static readonly Pose OverDish = Sit with
    {
        Hips = Sit.Hips with { Pitch = 4 },
        Chest = new(Pitch: 12, Turn: -3),
        Head = new(Pitch: 7, Turn: -5),
        Face = new(Smile: 0.7f, Up: -1),
    };

    /// <summary>Down into the dish, up to the open mouth, and out again empty.</summary>
    static Key[] Bite(float from, float seconds, int number, float depth, float low)
    {
        // Depth shifts the whole scoop up or down to suit the dish: 0.03 for the chocolate puts
        // the hand at 0.720, -0.02 for the banana pieces at 0.670.
        Hand dip = new(Anchor.Floor, 0.055f, 0.690f + depth, 0.300f)
        {
            Palm = Hand.In,
            Elbow = 26,
            Tip = 0.7f,
            Bend = 16,
            Fingers = Fingers.Pinch,
        };
        // Given relative to the head, unlike dip, which is measured from the floor. Changing the
        // head's pitch in the poses below therefore moves the target as well.
        Hand mouth = new(Anchor.Head, 0.057f, -0.142f - low, 0.181f)   // the end of the spoon is between her lips then
        {
            Palm = new(-0.8f, 0.23f, -0.69f),
            Elbow = 29,
            Bend = 55,
            Tip = 0.7f,
            Fingers = Fingers.Pinch,
        };
        // Alternates the tilt of the head over the dish and the direction of the delight
        // afterwards, so that two bites in a row mirror each other.
        float side = number % 2 == 0 ? 1 : -1;
        var over = OverDish with { Head = new(Pitch: 7, Turn: -4, Lean: 4 * side) };
        var opens = Sit with
        {
            Hips = Sit.Hips with { Pitch = 3 },
            Chest = new(Pitch: 10, Turn: -2),
            Head = new(Pitch: 1, Turn: -3),
            Face = new(Smile: 1, Up: -0.5f) { Surprised = 0.55f },
        };
        // Times are fractions of the bite, so a longer bite slows everything evenly. The hand goes
        // in, sinks while moving forward, then draws back and levels out: 0.710, 0.660, 0.700 for
        // oatmeal. It reaches the lips at 0.47 and stays there until 0.52 while only the face
        // changes, which closes the mouth around the spoon. The final key carries an otherwise
        // empty pose, and Parts.Face keeps that from touching the body.
        return
        [
            new(from + seconds * 0.16f, over with { RightHand = dip with { Up = dip.Up + 0.02f, Out = 0.075f } }),
            new(from + seconds * 0.23f, over with { RightHand = dip with { Up = dip.Up - 0.03f, Forward = 0.320f } }, Parts.RightHand),
            new(from + seconds * 0.30f, over with { RightHand = dip with { Up = dip.Up + 0.01f, Forward = 0.280f, Bend = -4 } }),
            new(from + seconds * 0.42f, opens with { RightHand = mouth with { Forward = 0.245f, Up = -0.150f - low } }),
            new(from + seconds * 0.47f, opens with { Chest = new(Pitch: 13, Turn: -2), Head = new(Pitch: 5, Turn: -3), RightHand = mouth }),
            new(from + seconds * 0.52f, opens
                with { Chest = new(Pitch: 13, Turn: -2), Head = new(Pitch: 5, Turn: -3), RightHand = mouth,
                Face = new(Smile: 0.1f, Blink: 0.9f) { Kiss = 0.3f } }),
            Enjoys(from + seconds * 0.72f, number, side),
            new(from + seconds * 0.97f, new() { Face = new(Smile: 0.9f) }, Parts.Face),
        ];
    }

    /// <summary>Sways, lifts her shoulders with delight, or holds her cheek.</summary>
    static Key Enjoys(float at, int number, float side)
    {
        // The resting hand moves out by 0.01 with each bite, from 0.150 to 0.180 over four, so it
        // does not return to the very same spot.
        var spoon = new Hand(Anchor.Chest, 0.150f + 0.01f * number, -0.045f, 0.200f)
        {
            Palm = Hand.In,
            Elbow = 16,
            Fingers = Fingers.Pinch,
            Tilt = 10,
        };
        var sways = Sit with
        {
            Chest = new(Pitch: 1, Turn: 4 * side, Lean: 5 * side, Shrug: 6),
            Head = new(Pitch: 1, Turn: 5 * side, Lean: 11 * side),
            RightHand = spoon,
        };
        // Bites 0 and 3 sway, 1 lifts the shoulders, 2 puts the left hand to the cheek. As side
        // alternates by twos and this choice by threes, bite 3 sways the other way from bite 0.
        // The face is left out because Chews is moving it at this time.
        return new(at, (number % 3) switch
        {
            0 => sways,
            1 => sways with { Chest = new(Pitch: -3, Lean: 3 * side, Shrug: 14), Head = new(Pitch: -5, Lean: 9 * side) },
            _ => sways with { LeftHand = Hand.AtCheek with { Out = 0.118f, Up = -0.080f, Forward = 0.085f, Elbow = 20 } },
        }, Parts.All & ~Parts.Face);
    }

    /// <summary>In one hand. The shorter it gets, the higher she lifts it.</summary>
    static Clip Banana()
    {
        // Bites start at 1.1, 2.85 and 4.6 s. The offsets inside the loop are plain seconds and
        // run up to 1.70, so one must stay above that or a bite would run into the next.
        const float first = 1.1f, one = 1.75f;
        Hand held = new(Anchor.Chest, 0.035f, -0.015f, 0.200f)
        {
            Palm = new(-1, 0.3f, 0),
            Elbow = 18,
            Tip = 0.6f,
            Fingers = Fingers.Grip,
        };
        var atMouth = new Hand(Anchor.Head, 0.013f, -0.172f, 0.218f)
        {
            Palm = new(-1, -0.1f, 0), Elbow = 30, Tip = 0.7f,
            Fingers = Fingers.Grip
        };
        // One hand position per bite, rising from -0.172 over -0.136 to -0.122 and coming closer
        // to the face as the banana shortens. The number of entries also sets the number of bites
        // and the length of the clip.
        Hand[] mouths = [atMouth, atMouth with { Out = 0.002f, Up = -0.136f, Forward = 0.198f, Elbow = 47 },
            atMouth with { Out = -0.004f, Up = -0.122f, Forward = 0.176f, Elbow = 57 }];
        var bites = Sit with { Hips = Sit.Hips with { Pitch = 3 }, Chest = new(Pitch: 12), Head = new(Pitch: 8) };
        var keys = new List<Key>
        {
            new(0, Sit with { Face = new(Smile: 0.7f) }),
            new(0.55f, OverDish with { RightHand = new Hand(Anchor.Floor, 0.030f, 0.640f, 0.330f) { Palm = Hand.Down, Elbow = 14, Tip = 0.7f, Fingers = Fingers.Soft } }),
            new(1.0f, Sit with { Head = new(Pitch: 5, Lean: 5), RightHand = held, Face = new(Smile: 1, Up: -0.5f) }),
        };
        foreach (var (i, mouth) in mouths.Index())
        {
            var t = first + i * one;
            float side = i % 2 == 0 ? 1 : -1;
            // The second bite, from 2.85 s, opens at 3.17, closes at 3.31, pulls away at 3.57 and
            // rests at 4.00. The pull and the rest leave out the face, which belongs to Chews from
            // t + 0.70 until the smile at t + 1.70.
            keys.AddRange(
            [
                new(t + 0.32f, bites with { Chest = new(Pitch: 9), Head = new(Pitch: 2),
                    RightHand = mouth with { Forward = mouth.Forward + 0.03f, Up = mouth.Up - 0.035f },
                    Face = new(Smile: 1) { Surprised = 0.55f } }),
                new(t + 0.46f, bites with { RightHand = mouth, Face = new(Smile: 0.1f, Blink: 0.9f) }),
                // tugs it off
                new(t + 0.72f, Sit with { Chest = new(Pitch: 2, Turn: 4 * side),
                    Head = new(Pitch: -6, Turn: 3 * side, Lean: 3 * side),
                    RightHand = mouth with { Forward = mouth.Forward + 0.085f, Up = mouth.Up - 0.03f } },
                    Parts.All & ~Parts.Face),
                new(t + 1.15f, Sit with { Chest = new(Pitch: 1, Turn: 5 * side, Lean: 5 * side, Shrug: 8),
                    Head = new(Pitch: 1, Turn: 5 * side, Lean: 10 * side), RightHand = held with { Out = 0.050f } },
                    Parts.All & ~Parts.Face),
                .. Chews(t + 0.70f, 5, i % 2 == 0 ? 1 : 0),
                new(t + 1.70f, new() { Face = new(Smile: 0.9f) }, Parts.Face),
            ]);
        }
        // With three bites this is 1.1 + 3 * 1.75 = 6.35 s, so the hand is on the heart at 6.8 s
        // and the clip ends at 7.45 s.
        var end = first + mouths.Length * one;
        keys.Add(new(end + 0.45f, Sit with
        {
            Chest = new(Pitch: -2, Shrug: 10),
            Head = new(Pitch: -5, Lean: -8),
            RightHand = Hand.OnHeart with { Out = 0.01f, Up = -0.09f },
            Face = new(Smile: 1, Blink: 1)
        }));
        keys.Add(new(end + 1.1f, Sit with { Face = new(Smile: 0.7f) }));
        return Clip.Once("restaurant_eating_food_banana", [.. keys]);
    }

    /// <summary>
    /// A spoonful of cream, then the cup in both hands: blow, drink - and a white moustache that she notices last.
    /// </summary>
    static Clip Chocolate()
    {
        // Cup is where it stands on the table and serves both for lifting and for setting down, so
        // the two match. Sip derives from high, so moving high sideways or changing its grip
        // carries over to the drinking.
        Hand cup =
                new(Anchor.Floor, 0.070f, 0.665f, 0.310f) { Palm = Hand.In, Elbow = 12, Tip = 0.6f, Fingers = Fingers.Cup },
            high =
                new(Anchor.Head, 0.070f, -0.150f, 0.225f) { Palm = Hand.In, Elbow = 26, Tip = 0.6f, Fingers = Fingers.Cup },
            sip = high with { Up = -0.110f, Forward = 0.200f, Tilt = 12 };
        // Only the keys of the borrowed meal are used. The cut at 3.95 s keeps the spoon being
        // laid down at 3.9 and drops the closing keys at 4.2 and 4.45, where the hands already go
        // to the cup. The nearly equal poses at 7.75 and 8.10 s are the calm before she notices
        // the moustache at 8.32.
        return Clip.Once("restaurant_eating_food_chocolate",
        [
            .. Meal("", 0.9f, 3.9f, 4.2f, 1, 0.03f, BelowFood).Keys.Where(key => key.Time < 3.95f),
            new(4.45f, OverDish with { Hands = cup }),
            new(5.10f, Sit with { Hips = Sit.Hips with { Pitch = 3 }, Chest = new(Pitch: 9), Head = new(Pitch: 7, Lean: 3),
                Hands = high, Face = new(Smile: 0, Up: -0.9f) { Kiss = 1 } }),
            new(5.45f, Sit with { Chest = new(Pitch: 3), Head = new(Pitch: -9, Lean: 2), Hands = sip, Face = new(Smile: 0, Blink: 1) }),
            new(6.30f, Sit with { Chest = new(Pitch: -1), Head = new(Pitch: -17, Lean: 2), Hands = sip with { Tilt = 26 }, Face = new(Smile: 0, Blink: 1) }),
            new(6.75f, Sit with { Chest = new(Pitch: 3, Shrug: 6), Head = new(Pitch: 1, Lean: 5),
                Hands = high with { Up = -0.225f, Forward = 0.22f }, Face = new(Smile: 0.4f, Blink: 1) }),
            new(7.30f, Sit with { Hips = Sit.Hips with { Pitch = 4 }, Chest = new(Pitch: 9), Head = new(Pitch: 3, Lean: 3), Hands = cup, Face = new(Smile: 0.5f) }),
            new(7.75f, Sit with { Chest = new(Pitch: -2, Shrug: 4), Head = new(Pitch: -3, Lean: 7), Face = new(Smile: 0.5f) }),
            new(8.10f, Sit with { Chest = new(Pitch: -2, Shrug: 4), Head = new(Pitch: -2, Lean: 6), Face = new(Smile: 0.5f) }),
            new(8.32f, Sit with { Chest = new(Pitch: 4, Shrug: 12), Head = new(Pitch: 5, Lean: -3), Face = new(Smile: 0, Up: -1) { Surprised = 0.8f } }, Beyond: 0.1f),
            new(8.62f, Sit with { Chest = new(Pitch: 4, Shrug: 12), Head = new(Pitch: 5, Lean: -3), Face = new(Smile: 0, Up: -1) { Surprised = 0.6f } }),
            new(8.90f, Sit with { Chest = new(Pitch: -3, Shrug: 14), Head = new(Pitch: -5, Lean: -9), Face = new(Smile: 1, Blink: 1) }),
            new(9.25f, Sit with { Chest = new(Pitch: 2, Shrug: 4), Head = new(Pitch: 2, Lean: 4), Face = new(Smile: 0, Up: -0.6f) { Kiss = 1 } }),
            new(9.45f, Sit with { Chest = new(Pitch: 2, Shrug: 4), Head = new(Pitch: 2, Lean: 4), Face = new(Smile: 0.1f) { Kiss = 0.6f, Wink = 1 } }),
            new(10.1f, Sit with { Face = new(Smile: 0.9f), Head = new(Pitch: -3, Lean: 7) }),
        ]);
    }
}
