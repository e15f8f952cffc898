using static SnowTown.Art.Motion.Repertoire.AtTheTable;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Spoons, hands and a very long thread of chocolate.</summary>
static class Eating
{
    public static Clip[] Clips =>
    [
        Meal("restaurant_eating_food_oatmeal", 0.9f, 9.4f, 10.4f, 4, 0),
        Meal("restaurant_eating_food_salad", 2.1f, 9.4f, 10.4f, 3, 0.01f),
        Meal("restaurant_eating_food_banana_01", 2.1f, 10.5f, 11.5f, 4, -0.02f),
        Snack("restaurant_eating_food_banana", false, 3),
        PizzaJoy.Clip,
        Chocolate(),
    ];

    static Key Chew(float t, float push) => new(t, new() { Face = new(Smile: 0.25f, Up: -0.1f) { Kiss = push } }, Parts.Face);

    /// <summary>Takes the spoon or fork, eats some bites - none like the one before - and lays it back.</summary>
    /// <param name="take">When the hand closes around the cutlery; <paramref name="lay"/> when it lets go.</param>
    static Clip Meal(string name, float take, float lay, float length, int bites, float depth)
    {
        Hand tool = new(Anchor.Floor, 0.200f, 0.625f, 0.300f)
        {
            Palm = Hand.Down,
            Elbow = 18,
            Tip = 0.8f,
            Fingers = Fingers.Pinch,
        };
        Hand dip = new(Anchor.Floor, 0.055f, 0.690f + depth, 0.300f)
        {
            Palm = Hand.In,
            Elbow = 26,
            Tip = 0.7f,
            Bend = 16,
            Fingers = Fingers.Pinch,
        };
        Hand mouth = new(Anchor.Head, 0.062f, -0.098f, 0.205f)
        {
            Palm = new(-0.8f, 0, -0.6f),
            Elbow = 26,
            Tip = 0.7f,
            Fingers = Fingers.Pinch,
        };
        var look = Sit with
        {
            Chest = new(Pitch: 9, Turn: -3),
            Head = new(Pitch: 20, Turn: -5),
            Face = new(Smile: 0.5f, Up: -0.7f),
        };
        var keys = new List<Key>
        {
            new(0, Sit with { Face = new(Smile: 0.6f) }),
            new(MathF.Max(0.35f, take * 0.55f), Sit with
            {
                Chest = new(Pitch: 2, Shrug: 6), Head = new(Pitch: 13, Lean: 6), Face = new(Smile: 1, Up: -0.6f),
            }),
            new(take, look with { RightHand = tool }),
        };
        var one = (lay - take - 0.5f) / bites;
        for (var i = 0; i < bites; i++)
        {
            var t = take + 0.1f + i * one;
            float s = i % 2 == 0 ? 1 : -1;
            var over = look with
            {
                Chest = new(Pitch: 9, Turn: -3, Lean: 1.5f * s),
                Head = new(Pitch: 19 - 2 * i, Turn: -4, Lean: 3 * s),
            };
            keys.Add(new(t + one * 0.16f, over with { RightHand = dip with { Up = dip.Up + 0.02f, Out = 0.075f } }));
            keys.Add(
                new(t + one * 0.23f, over with
                {
                    RightHand = dip with { Up = dip.Up - 0.03f, Forward = 0.320f },
                }, Parts.RightHand)
            );
            keys.Add(
                new(t + one * 0.30f, over with
                {
                    RightHand = dip with { Up = dip.Up + 0.01f, Forward = 0.280f, Bend = -4 },
                    Face = new(Smile: 0.3f, Up: -0.7f),
                })
            );
            keys.Add(
                new(t + one * 0.44f, Sit with
                {
                    Hips = Sit.Hips with { Pitch = 3 },
                    Chest = new(Pitch: 13, Turn: -2),
                    Head = new(Pitch: 7, Turn: -3),
                    RightHand = mouth,
                    Face = new(Smile: 0.95f, Up: -0.3f),
                })
            );
            keys.Add(
                new(t + one * 0.51f, Sit with
                {
                    Hips = Sit.Hips with { Pitch = 3 },
                    Chest = new(Pitch: 13, Turn: -2),
                    Head = new(Pitch: 8, Turn: -3),
                    RightHand = mouth with { Forward = 0.190f },
                    Face = new(Smile: 0, Blink: 0.3f),
                })
            );
            // enjoys it: sways, closes the eyes, looks up or at the viewer
            keys.Add(
                new(t + one * 0.68f, Sit with
                {
                    Chest = new(Pitch: 1, Turn: 4 * s, Lean: 4 * s, Shrug: 3),
                    Head = new(Pitch: i % 3 == 1 ? -7 : 2, Turn: 5 * s, Lean: 9 * s),
                    RightHand = new Hand(Anchor.Chest, 0.150f + 0.01f * i, -0.045f, 0.200f)
                    {
                        Palm = Hand.In,
                        Elbow = 16,
                        Fingers = Fingers.Pinch,
                        Tilt = 10,
                    },
                }, Parts.All & ~Parts.Face)
            );
            for (var c = 0; c < 4; c++)
                keys.Add(Chew(t + one * (0.60f + 0.09f * c), c % 2 == 0 ? 0.55f : 0.05f));
            keys.Add(new(t + one * 0.96f, new() { Face = new(Smile: 0.6f, Blink: i % 3 == 2 ? 0.8f : 0) }, Parts.Face));
        }
        keys.Add(new(lay, look with { RightHand = tool }));
        keys.Add(
            new(lay + 0.55f, Sit with
            {
                Chest = new(Pitch: -2, Shrug: 5),
                Head = new(Pitch: -5, Lean: 8),
                Hands = Hand.OnHeart with { Up = -0.09f, Out = 0.035f },
                Face = new(Smile: 1, Blink: 0.5f),
            })
        );
        keys.Add(new(length, Sit with { Face = new(Smile: 0.7f) }));
        return Clip.Once(name, [.. keys]);
    }

    /// <summary>Food held in the hands: both for pizza, one for a banana.</summary>
    static Clip Snack(string name, bool both, int bites)
    {
        var held = new Hand(Anchor.Chest, both ? 0.060f : 0.035f, -0.015f, 0.200f)
        {
            Palm = new(-1, 0.3f, 0),
            Elbow = 18,
            Tip = 0.6f,
            Fingers = both ? Fingers.Pinch : Fingers.Grip,
        };
        var mouth = new Hand(Anchor.Head, both ? 0.068f : 0.030f, both ? -0.115f : -0.150f, both ? 0.195f : 0.180f)
        {
            Palm = new(-1, 0.2f, -0.2f),
            Elbow = both ? 30 : 20,
            Tip = 0.7f,
            Fingers = held.Fingers,
        };
        var reach = new Hand(Anchor.Floor, both ? 0.070f : 0.030f, 0.640f, 0.330f)
        {
            Palm = Hand.Down,
            Elbow = 14,
            Tip = 0.7f,
            Fingers = Fingers.Soft,
        };
        Pose Both(Pose p, Hand h) => both ? p with { Hands = h } : p with { RightHand = h };
        var keys = new List<Key>
        {
            new(0, Sit with { Face = new(Smile: 0.7f) }),
            new(
                0.55f,
                Both(Sit with
                {
                    Hips = Sit.Hips with { Pitch = 6 }, Chest = new(Pitch: 13), Head = new(Pitch: 21),
                    Face = new(Smile: 0.6f, Up: -0.7f),
                }, reach)
            ),
            new(1.0f, Both(Sit with { Head = new(Pitch: 10, Lean: 5), Face = new(Smile: 0.9f, Up: -0.5f) }, held)),
        };
        const float one = 1.75f;
        for (var i = 0; i < bites; i++)
        {
            var t = 1.1f + i * one;
            float s = i % 2 == 0 ? 1 : -1;
            keys.Add(
                new(t + 0.32f, Both(Sit with
                {
                    Hips = Sit.Hips with { Pitch = 3 },
                    Chest = new(Pitch: 11, Turn: 2 * s),
                    Head = new(Pitch: 8, Lean: 3 * s),
                    Face = new(Smile: 1),
                }, mouth)
            )
        );
            keys.Add(
                new(
                    t + 0.46f,
                    Both(Sit with
                    {
                        Hips = Sit.Hips with { Pitch = 3 },
                        Chest = new(Pitch: 12, Turn: 2 * s),
                        Head = new(Pitch: 11, Lean: 3 * s),
                        Face = new(Smile: 0, Blink: 0.7f),
                    }, mouth)
                )
            );
            keys.Add(
                new(
                    t + 0.72f,
                    Both(
                        Sit with { Chest = new(Pitch: 2, Turn: 4 * s), Head = new(Pitch: -6, Turn: 3 * s, Lean: 3 * s) },
                        mouth with { Forward = 0.265f, Up = mouth.Up - 0.03f }
                    ),
                    Parts.All & ~Parts.Face
                )
            ); // tugs it off
            keys.Add(
                new(
                    t + 1.15f,
                    Both(
                        Sit with { Chest = new(Pitch: 3, Turn: 5 * s, Lean: 4 * s), Head = new(Pitch: 2, Turn: 6 * s, Lean: 9 * s) },
                        held with { Out = held.Out + 0.015f }
                    ),
                    Parts.All & ~Parts.Face
                )
            );
            for (var c = 0; c < 4; c++)
                keys.Add(Chew(t + 0.75f + 0.17f * c, c % 2 == 0 ? 0.55f : 0.05f));
            keys.Add(new(t + 1.55f, new() { Face = new(Smile: 0.6f) }, Parts.Face));
        }
        var end = 1.1f + bites * one;
        keys.Add(
            new(
                end + 0.45f,
                Both(
                    Sit with
                    {
                        Chest = new(Pitch: -2, Shrug: 4),
                        Head = new(Pitch: -5, Lean: -8),
                        Face = new(Smile: 1, Blink: 0.5f),
                    }, Hand.OnHeart with { Out = both ? 0.035f : 0.01f, Up = -0.09f })
                )
            );
        keys.Add(new(end + 1.1f, Sit with { Face = new(Smile: 0.7f) }));
        return Clip.Once(name, [.. keys]);
    }

    /// <summary>A spoonful of cream, then the cup in both hands: blow, sip, a warm sigh.</summary>
    static Clip Chocolate()
    {
        var spoon = Meal("", 0.9f, 3.9f, 4.2f, 1, 0.03f);
        Hand cup =
                new(Anchor.Floor, 0.048f, 0.665f, 0.310f)
                {
                    Palm = Hand.In,
                    Elbow = 12,
                    Tip = 0.6f,
                    Fingers = Fingers.Cup,
                },
            high =
                new(Anchor.Head, 0.048f, -0.150f, 0.225f)
                {
                    Palm = Hand.In,
                    Elbow = 26,
                    Tip = 0.6f,
                    Fingers = Fingers.Cup,
                },
            sip = high with { Up = -0.110f, Forward = 0.200f, Tilt = 12 };
        var keys = spoon.Keys.Where(k => k.Time < 3.95f).ToList();
        void Sip(float t, float s)
        {
            keys.Add(
                new(t, Sit with
                {
                    Hips = Sit.Hips with { Pitch = 3 },
                    Chest = new(Pitch: 9),
                    Head = new(Pitch: 12, Lean: 3 * s),
                    Hands = high,
                    Face = new(Smile: 0, Up: -0.6f) { Kiss = 1 },
                })
            );
            keys.Add(
                new(t + 0.35f, Sit with
                {
                    Chest = new(Pitch: 3),
                    Head = new(Pitch: -9, Lean: 2 * s),
                    Hands = sip,
                    Face = new(Smile: 0, Blink: 1),
                })
            );
            keys.Add(
                new(t + 0.95f, Sit with
                {
                    Chest = new(Pitch: 0),
                    Head = new(Pitch: -16, Lean: 2 * s),
                    Hands = sip with { Tilt = 24 },
                    Face = new(Smile: 0, Blink: 1),
                })
            );
            keys.Add(
                new(t + 1.40f, Sit with
                {
                    Chest = new(Pitch: 2, Lean: 3 * s, Shrug: 9),
                    Head = new(Pitch: 1, Turn: 3 * s, Lean: 9 * s),
                    Hands = high with { Up = -0.215f, Forward = 0.20f },
                    Face = new(Smile: 0.8f, Blink: 0.8f),
                })
            );
        }
        keys.Add(
            new(4.45f, Sit with
            {
                Hips = Sit.Hips with { Pitch = 4 },
                Chest = new(Pitch: 11),
                Head = new(Pitch: 18),
                Hands = cup,
                Face = new(Smile: 0.6f, Up: -0.7f),
            })
        );
        Sip(5.1f, 1);
        Sip(7.1f, -1);
        keys.Add(
            new(9.4f, Sit with
            {
                Hips = Sit.Hips with { Pitch = 4 },
                Chest = new(Pitch: 11),
                Head = new(Pitch: 15),
                Hands = cup,
                Face = new(Smile: 0.6f, Up: -0.5f),
            })
        );
        keys.Add(new(10.1f, Sit with { Face = new(Smile: 0.9f), Head = new(Pitch: -3, Lean: 7) }));
        return Clip.Once("restaurant_eating_food_chocolate", [.. keys]);
    }
}
