/*
 * Keyframed clips for a flight on skis: take-off from the gliding stance, a hovering loop, a bank
 * to either side and the landing. The flying clips rest on one pose, Fly, which they copy and
 * change with `with`. Control passes by name: take-off and banks set Next to "freeski_fly", while
 * the landing ends in Glide and names "freeski_slip", so a renamed clip must be renamed in these
 * strings too. Since take-off ends in Fly, and the loop, banks and landing start from it, the
 * clips join without a jump.
 */
using static SnowTown.Art.Motion.Repertoire.SkiPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Under the rocket, pulled up by the shoulders.</summary>
static class Rocket
{
    /// <summary>
    /// Each read builds a new array with new take-off, bank and landing clips, but hands out the
    /// same Flying. In the landing, the key at 0.46 covers Parts.Lower only: the skis touch down
    /// there while arms and chest move straight on from the key at 0.30 to the deep crouch at 0.62.
    /// </summary>
    public static Clip[] Clips =>
    [
        Clip.Once(
            "freeski_fly_start",
            new(0, Glide),
            new(0.16f, Glide with
            {
                Hips = new(Up: -0.20f, Forward: -0.07f, Pitch: 32), Chest = new(Pitch: 40), Head = new(Pitch: 16),
                Hands = Pole(0.5f, -0.9f, -0.1f, 0.93f),
            }),
            new(0.36f, Fly with
            {
                Hips = new(Up: 0.05f, Forward: 0.02f, Pitch: 4), Chest = new(Pitch: -10, Shrug: 18),
                Head = new(Pitch: 14), Hands = Hand.Reach(0.75f, -0.85f, 0.25f, 0.95f),
                LeftFoot = Foot.Ski with { Forward = 0.05f, Lift = 0.07f, Heel = 5 },
                RightFoot = Foot.Ski with { Lift = 0.05f, Heel = 8 }, Face = new(Smile: 1, Up: 0.4f),
            }),
            new(0.66f, Fly with
            {
                Hips = new(Up: 0.05f, Forward: -0.06f, Pitch: 48), Chest = new(Pitch: 36, Shrug: 8),
                Head = new(Pitch: -4), LeftFoot = Fly.LeftFoot with { Forward = -0.48f, Lift = 0.30f },
                RightFoot = Fly.RightFoot with { Forward = -0.42f, Lift = 0.26f }, Face = new(Smile: 1),
            }),
            new(1.05f, Fly)
        ) with { Glides = true, Next = "freeski_fly", Life = 0.3f },
        Flying,
        Bank("freeski_fly_left", 1),
        Bank("freeski_fly_right", -1),
        Clip.Once(
            "freeski_fly_end",
            new(0, Fly),
            new(0.30f, Fly with
            {
                Hips = new(Up: 0.03f, Pitch: 6), Chest = new(Pitch: 4, Shrug: 8), Head = new(Pitch: 22),
                Hands = Hand.Reach(0.9f, 0.25f, 0.3f, 0.95f) with { Fingers = Fingers.Grip },
                LeftFoot = Foot.Ski with { Forward = 0.06f, Lift = 0.05f, Heel = 6 },
                RightFoot = Foot.Ski with { Forward = 0.02f, Lift = 0.03f, Heel = 8 }, Face = new(Smile: 0.7f, Up: -0.8f),
            }),
            new(0.46f, Glide with { Hips = new(Up: -0.05f, Pitch: 12), Feet = Foot.Ski }, Parts.Lower),
            new(0.62f, Glide with
            {
                Hips = new(Up: -0.27f, Forward: -0.09f, Pitch: 38), Chest = new(Pitch: 48), Head = new(Pitch: 22),
                Hands = Pole(0.78f, -0.55f, 0.4f, 0.88f), Face = new(Smile: 0.7f, Blink: 0.7f),
            }),
            new(0.98f, Glide with { Face = new(Smile: 0.9f) }, Beyond: 0.06f)
        ) with { Glides = true, Next = "freeski_slip" },
    ];

    /// <summary>
    /// Must stay above Flying, because static fields are set in textual order and Flying copies
    /// this pose while it is being built. The feet trail unevenly, left at -0.40 and right at
    /// -0.32, so the legs don't look like one block.
    /// </summary>
    static readonly Pose Fly = new()
    {
        Hips = new(Up: 0.02f, Forward: -0.06f, Pitch: 34),
        Chest = new(Pitch: 24, Shrug: 6),
        Head = new(Pitch: 2),
        Hands = Hand.Reach(0.90f, -0.55f, 0.10f, 0.95f) with { Palm = Hand.Down, Fingers = Fingers.Grip, Elbow = 10 },
        LeftFoot = new(Out: 0.01f, Forward: -0.40f, Lift: 0.20f, Turn: 2, Heel: 28, Knee: 2),
        RightFoot = new(Out: 0.01f, Forward: -0.32f, Lift: 0.14f, Turn: 2, Heel: 22, Knee: 2),
        Face = new(Smile: 0.9f),
    };

    /// <summary>
    /// The sign of s picks the side and its size the strength. The hand on the inside drops a
    /// little and the other rises far: s = 1 puts the left at -0.55 - 0.20 = -0.75 and the right at
    /// -0.55 + 0.90 = 0.35, and s = -1 swaps the two. Banked(0) is close to Fly but not equal,
    /// since head pitch, reach and smile differ.
    /// </summary>
    static Pose Banked(float s) =>
        Fly with
        {
            Hips = Fly.Hips with { Side = -0.07f * s, Turn = 8 * s, Lean = 20 * s },
            Chest = new(Pitch: 24, Turn: 8 * s, Lean: 22 * s, Shrug: 6),
            Head = new(Pitch: 3, Turn: 14 * s, Lean: 5 * s),
            LeftHand = Hand.Reach(0.95f, -0.55f - s * (s > 0 ? 0.20f : 0.90f), 0.15f, 0.96f) with
            {
                Palm = Hand.Down,
                Fingers = Fingers.Grip,
            },
            RightHand = Hand.Reach(0.95f, -0.55f + s * (s > 0 ? 0.90f : 0.20f), 0.15f, 0.96f) with
            {
                Palm = Hand.Down,
                Fingers = Fingers.Grip,
            },
            LeftFoot = Fly.LeftFoot with { Out = -0.13f * s + 0.01f },
            RightFoot = Fly.RightFoot with { Out = 0.13f * s + 0.01f },
            Face = new(Smile: 1, Side: 0.5f * s),
        };

    /// <summary>
    /// Leans the wrong way first, then swings back past the middle before settling. With s = 1 the
    /// hips lean -2.4, then 20, then -3.6, and return to Fly at 0.66.
    /// </summary>
    static Clip Bank(string name, float s) =>
        Clip.Once(
            name,
            new(0, Fly),
            new(0.07f, Banked(-0.12f * s)),
            new(0.28f, Banked(s)),
            new(0.48f, Banked(-0.18f * s)),
            new(0.66f, Fly)
        ) with
        {
            Glides = true,
            Next = "freeski_fly",
            Life = 0.3f,
        };

    /// <summary>
    /// Four keys a quarter of the 2.2 seconds apart; the way from 1.65 back to the first key closes
    /// the loop. The hips bob twice per round but sway once to each side, and the legs trade
    /// places: left -0.40 and right -0.32 at the start, -0.31 and -0.40 at 1.10.
    /// </summary>
    static readonly Clip Flying = Clip.Loop(
        "freeski_fly",
        2.2f,
        new(0, Fly),
        new(0.55f, Fly with
        {
            Hips = Fly.Hips with { Up = 0.045f, Side = 0.015f, Lean = 3 },
            Chest = new(Pitch: 22, Lean: 2, Shrug: 6),
            Head = new(Pitch: 0, Turn: 4),
            LeftFoot = Fly.LeftFoot with { Forward = -0.34f, Lift = 0.21f },
            RightFoot = Fly.RightFoot with { Forward = -0.38f, Lift = 0.19f },
        }),
        new(1.10f, Fly with
        {
            Hips = Fly.Hips with { Up = 0.010f },
            Chest = new(Pitch: 26, Shrug: 8),
            LeftFoot = Fly.LeftFoot with { Forward = -0.31f, Lift = 0.14f },
            RightFoot = Fly.RightFoot with { Forward = -0.40f, Lift = 0.18f },
        }),
        new(1.65f, Fly with
        {
            Hips = Fly.Hips with { Up = 0.040f, Side = -0.015f, Lean = -3 },
            Chest = new(Pitch: 22, Lean: -2, Shrug: 6),
            Head = new(Pitch: 1, Turn: -5),
            LeftFoot = Fly.LeftFoot with { Forward = -0.37f, Lift = 0.20f },
            RightFoot = Fly.RightFoot with { Forward = -0.33f, Lift = 0.18f },
        })
    ) with
    {
        Glides = true,
        Life = 0.3f,
    };
}
