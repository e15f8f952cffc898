using static SnowTown.Art.Motion.Repertoire.DanceSteps;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>The dances of the party.</summary>
static class Dancing
{
    public static Clip[] Clips => [.. For(true), .. For(false)];

    static readonly Func<bool, int, Pose>[] Moves = [SideStep, PushPull, FreeTurn, Twist, Stars, KickClap, HipBump, Fan];

    static IEnumerable<Clip> For(bool girl)
    {
        var who = girl ? "girl/" : "boy/";
        var late = girl ? 0 : 0.035f; // never quite together: he follows her
        for (var m = 0; m < Moves.Length; m++)
        {
            var move = Moves[m];
            var after = m is 1 or 2 or 7 ? 0 : late;
            yield return Eight($"{who}dance{m + 1:00}", i => move(girl, i), late: after);
            // 9 to 16: she dances his part and he hers, each on the own side
            yield return Eight($"{who}dance{m + 9:00}", i => move(!girl, i).Mirror(), late: after);
        }
        yield return Eight($"{who}dance_twirl", i => Round(girl, i), 0.022f);
        var p = girl ? Girl : Boy;
        yield return Clip.Loop(
            $"{who}dance_stand",
            8 * Beat,
            [
                .. Enumerable
                    .Range(0, 16)
                    .Select(i => new Key(
                        i * Beat / 2 + late,
                        At(p with
                        {
                            Hips = new(
                                Side: (i / 4 % 2 == 0 ? 0.020f : -0.020f),
                                Up: i % 2 == 0 ? -0.030f : -0.008f,
                                Lean: i / 4 % 2 == 0 ? -5 : 5
                            ),
                            Chest = new(Pitch: i % 2 == 0 ? 3 : -2, Lean: i / 4 % 2 == 0 ? 3 : -3),
                            Head = new(Pitch: i % 2 == 0 ? 5 : -2, Lean: i / 4 % 2 == 0 ? 5 : -6, Turn: girl ? 8 : -8),
                        }, (girl ? -1 : 1) * 0.30f, 0, girl ? 22 : -22)
                    )),
            ]
        ) with
        {
            Overlap = 0.7f,
        };
        yield return Kiss(girl, who);
    }

    /// <summary>A kiss on the cheek: she goes up on her toes, he blushes, both laugh.</summary>
    static Clip Kiss(bool girl, string who)
    {
        float s = girl ? 1 : -1;
        Pose Place(Pose p) => At(p, -0.215f * s, 0, 66 * s);
        var p = girl ? Girl : Boy;
        var hold = girl
            ? p with { RightHand = Hold(-1, 0, 0.66f, 0.125f), LeftHand = Hold(1, 0, 0.66f, -0.085f) }
            : p with { LeftHand = Hold(1, 0, 0.66f, 0.125f), RightHand = Hold(-1, 0, 0.66f, -0.085f) };
        var shy = hold with
        {
            Chest = new(Pitch: 3, Shrug: 6),
            Head = new(Pitch: 14, Turn: -8 * s, Lean: 6 * s),
            Face = new(Smile: 0.3f, Up: -0.8f),
        };
        if (girl)
            return Clip.Once(
                who + "party_kiss",
                new(0, Place(hold)),
                new(0.9f, Place(shy)),
                new(1.7f, Place(hold with { Head = new(Pitch: -6, Lean: 5), Face = new(Smile: 0.5f) })),
                new(2.1f, Place(hold with { Hips = new(Up: -0.035f), Chest = new(Pitch: 4) }), Parts.Hips | Parts.Chest),
                new(
                    2.65f,
                    Place(hold with
                    {
                        Hips = new(Up: 0.045f, Forward: 0.036f, Pitch: 6),
                        Chest = new(Pitch: 9),
                        Head = new(Pitch: -4, Turn: 10, Lean: 12),
                        LeftFoot = new(Out: -0.02f, Turn: 6, Heel: 36),
                        RightFoot = new(Out: -0.02f, Forward: -0.10f, Lift: 0.13f, Turn: 6, Heel: 70),
                        Face = new(Smile: 0, Blink: 1) { Kiss = 1 },
                    })
                ),
                new(
                    3.15f,
                    Place(hold with
                    {
                        Hips = new(Up: 0.047f, Forward: 0.038f, Pitch: 6),
                        Chest = new(Pitch: 9),
                        Head = new(Pitch: -4, Turn: 10, Lean: 13),
                        LeftFoot = new(Out: -0.02f, Turn: 6, Heel: 36),
                        RightFoot = new(Out: -0.02f, Forward: -0.12f, Lift: 0.17f, Turn: 6, Heel: 78),
                        Face = new(Smile: 0, Blink: 1) { Kiss = 1 },
                    })
                ),
                new(
                    3.75f,
                    Place(hold with { Chest = new(Pitch: -2, Shrug: 9), Head = new(Pitch: 4, Lean: -8), Face = new(Smile: 0.9f) })
                ),
                new(4.5f, Place(shy with { Hands = Hand.AtCheek, Face = new(Smile: 0.8f, Blink: 0.4f) })),
                new(5.88f, Place(p with { Face = new(Smile: 1) }))
            );
        return Clip.Once(
            who + "party_kiss",
            new(0, Place(hold)),
            new(1.0f, Place(hold with { Head = new(Pitch: 4, Lean: -5), Face = new(Smile: 0.6f) })),
            new(2.3f, Place(hold with { Head = new(Pitch: 5, Turn: -4), Face = new(Smile: 0.4f) })),
            new(
                2.70f,
                Place(hold with
                {
                    Hips = new(Up: -0.030f),
                    Chest = new(Pitch: 5, Lean: -3),
                    Head = new(Pitch: 8, Turn: 46, Lean: -5),
                    Face = new(Smile: 0.2f, Side: 0.4f),
                })
            ),
            new(
                3.2f,
                Place(hold with
                {
                    Hips = new(Up: -0.032f),
                    Chest = new(Pitch: 5, Lean: -3),
                    Head = new(Pitch: 8, Turn: 47, Lean: -6),
                    Face = new(Smile: 0.2f, Up: 0.5f) { Surprised = 0.8f },
                })
            ),
            new(
                3.65f,
                Place(hold with
                {
                    Hips = new(Up: 0.012f),
                    Chest = new(Pitch: -6, Shrug: 14),
                    Head = new(Pitch: -5, Turn: 4),
                    Feet = new(Out: 0.02f, Turn: 14, Heel: 16),
                    Face = new(Smile: 0.9f),
                }),
                Beyond: 0.06f
            ),
            new(
                4.5f,
                Place(p with
                {
                    RightHand = Hand.AtHair with { Forward = -0.06f, Elbow = 50 },
                    Head = new(Pitch: 12, Turn: -10, Lean: 9),
                    Face = new(Smile: 0.8f, Up: -0.5f),
                })
            ),
            new(5.88f, Place(p with { Face = new(Smile: 1) }))
        );
    }
}
