/*
 * Makes the clips for the start of a ski run: waiting, looking round, greeting, the countdown and
 * poling off. Waiting and WaitingRight put the weight on either side, and the standing clips move
 * between them or vary one of them; Greeting adds the waving arm. Prepare computes its keys in a
 * loop, while Push is one written-out stroke that repeats. SkiTricks.Winning builds on Waiting as
 * well, so a change to that pose reaches the winner's dance.
 */
using static SnowTown.Art.Motion.Repertoire.SkiPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Waiting at the start, and pushing off.</summary>
static class SkiStart
{
    /// <summary>
    /// Each read builds these clips again, Prepare's included; only Push is made once. In
    /// freeski_standby03 the keys at 0.50 and 1.38 set the whole Greeting pose with the same body,
    /// and those between name Parts.RightHand, so the arm swings from 1.20 to 0.66 and back over a
    /// body that holds still.
    /// </summary>
    public static Clip[] Clips =>
    [
        Clip.Loop(
            "freeski_standby",
            4.6f,
            new(0, Waiting),
            new(1.4f, Waiting with { Head = new(Pitch: 10, Turn: 3, Lean: 4), Face = new(Smile: 0.3f, Up: -0.6f) }),
            new(2.0f, WaitingRight, Beyond: 0.08f),
            new(3.6f, WaitingRight with { Head = new(Pitch: -2, Turn: -8, Lean: -6) })
        ) with { Glides = true },
        Clip.Once(
            "freeski_standby01",
            new(0, Waiting),
            new(0.45f, Waiting with
            {
                Chest = new(Pitch: 5, Turn: 16), Head = new(Pitch: -2, Turn: 44, Lean: 4),
                Face = new(Smile: 0.2f, Side: 0.7f),
            }),
            new(1.15f, Waiting with
            {
                Chest = new(Pitch: 5, Turn: 18), Head = new(Pitch: -4, Turn: 50, Lean: 2),
                Face = new(Smile: 0.4f, Side: 0.8f),
            }),
            new(1.75f, WaitingRight with
            {
                Chest = new(Pitch: 7, Turn: -15, Lean: -3), Head = new(Pitch: 0, Turn: -42, Lean: -4),
                Face = new(Smile: 0.2f, Side: -0.7f),
            }),
            new(2.4f, WaitingRight with
            {
                Chest = new(Pitch: 7, Turn: -17, Lean: -3), Head = new(Pitch: -2, Turn: -47, Lean: -2),
                Face = new(Smile: 0.3f, Side: -0.8f),
            }),
            new(3.0f, Waiting with { Face = new(Smile: 0.7f) }, Beyond: 0.06f)
        ) with { Glides = true },
        Clip.Once(
            "freeski_standby03",
            new(0, Waiting),
            new(0.20f, Waiting with
            {
                Hips = new(Side: 0.03f, Up: -0.05f, Pitch: 9), Chest = new(Pitch: 12), Head = new(Pitch: 10),
            }, Parts.Hips | Parts.Chest | Parts.Head),
            new(0.50f, Greeting(1.20f)),
            new(0.72f, Greeting(0.66f), Parts.RightHand),
            new(0.92f, Greeting(1.20f), Parts.RightHand),
            new(1.14f, Greeting(0.68f), Parts.RightHand),
            new(1.38f, Greeting(1.15f)),
            new(1.62f, Greeting(0.75f), Parts.RightHand),
            new(2.3f, Waiting with { Face = new(Smile: 0.7f) }, Beyond: 0.06f)
        ) with { Glides = true },
        Prepare(),
        Push,
    ];

    /// <summary>
    /// The hips go to one side with a lean of -3, and chest and head lean 2 and 3 the other way to
    /// keep her balanced. It must stay above WaitingRight, which copies it while static fields are
    /// being set.
    /// </summary>
    public static readonly Pose Waiting = Glide with
    {
        Hips = new(Side: 0.020f, Up: -0.020f, Pitch: 5, Lean: -3),
        Chest = new(Pitch: 6, Lean: 2),
        Head = new(Pitch: 2, Lean: 3),
        Hands = Pole(0.48f, -0.72f, 0.55f, 0.80f),
    };

    /// <summary>
    /// Only hips, chest and head change sides, Side going from 0.020 to -0.024; the pole hands,
    /// feet and face stay those of Waiting, so a shift of weight does not drag the poles along.
    /// </summary>
    static readonly Pose WaitingRight = Waiting with
    {
        Hips = new(Side: -0.024f, Up: -0.022f, Pitch: 5, Lean: 4),
        Chest = new(Pitch: 6, Turn: -3, Lean: -3),
        Head = new(Pitch: 2, Turn: -5, Lean: -4),
    };

    /// <summary>
    /// The key times must rise. The loop's last key lies at 2.56 and the closing one at 2.88; a
    /// fourth bounce would put a key at 3.14, so the closing time has to move if the count does.
    /// </summary>
    static Clip Prepare()
    {
        // Three bounces for 3, 2, 1 - each one deeper, then still as a spring.
        var keys = new List<Key> { new(0, Waiting) };
        for (var i = 0; i < 3; i++)
        {
            // Rounds begin at 0.12, 1.04 and 1.96. The low point comes 0.26 later, at 0.38, 1.30
            // and 2.22, and the rise 0.60 later, at 0.72, 1.64 and 2.56.
            var t = 0.12f + i * 0.92f;
            // Gives 0.05, 0.085 and 0.12, so the hips sink to -0.13, -0.165 and -0.20.
            var deep = 0.05f + 0.035f * i;
            var down = Glide with
            {
                Hips = new(Up: -0.08f - deep, Forward: -0.035f, Pitch: 20 + 5 * i),
                Chest = new(Pitch: 27 + 6 * i),
                Head = new(Pitch: 5 + 2 * i),
                Hands = Pole(0.38f, -0.55f, 0.78f, 0.84f),
                Face = new(Smile: 0.1f, Blink: i == 1 ? 0.4f : 0),
            };
            keys.Add(new(t + 0.26f, down));
            // She comes up only part of the way, to -0.08, -0.0975 and -0.115, lower each time.
            // Changing down.Hips keeps its Forward and Pitch, so the back stays bent between
            // bounces.
            keys.Add(
                new(t + 0.60f, down with { Hips = down.Hips with { Up = -0.055f - deep * 0.5f }, Chest = new(Pitch: 20 + 4 * i) })
            );
        }
        // The hips are a little higher than in the third bounce, -0.185 against -0.20, but she is
        // folded further: hips pitch 36 after 30, chest 46 after 39. No rise follows, so the clip
        // ends in the crouch.
        keys.Add(
            new(2.88f, Glide with
            {
                Hips = new(Up: -0.185f, Forward: -0.045f, Pitch: 36),
                Chest = new(Pitch: 46),
                Head = new(Pitch: 10),
                Hands = Pole(0.36f, -0.40f, 0.90f, 0.90f),
                Face = new(Smile: 0.1f) { Effort = 0.6f },
            }));
        return Clip.Once("freeski_prepare", [.. keys]) with { Glides = true };
    }

    /// <summary>Both poles reach out, plant, and the whole body pushes down on them.</summary>
    static readonly Clip Push = Clip.Loop(
        "freeski_run",
        0.96f,
        new(0.00f, Glide with
        {
            Hips = new(Up: 0.002f, Forward: 0.035f, Pitch: 12),
            Chest = new(Pitch: 10),
            Head = new(Pitch: 0),
            Hands = Pole(0.30f, -0.02f, 1, 0.90f),
        }),
        new(0.16f, Glide with
        {
            Hips = new(Up: -0.055f, Forward: -0.005f, Pitch: 26),
            Chest = new(Pitch: 40),
            Head = new(Pitch: 14),
            Hands = Pole(0.30f, -0.60f, 0.75f, 0.84f),
        }),
        new(0.38f, Glide with
        {
            Hips = new(Up: -0.135f, Forward: -0.060f, Pitch: 42),
            Chest = new(Pitch: 70),
            Head = new(Pitch: 30),
            Hands = Pole(0.32f, -0.92f, -0.42f, 0.97f),
            Face = new(Smile: 0.1f) { Effort = 0.9f },
        }),
        new(0.54f, Glide with
        {
            Hips = new(Up: -0.115f, Forward: -0.040f, Pitch: 36),
            Chest = new(Pitch: 60),
            Head = new(Pitch: 24),
            Hands = Pole(0.42f, -0.75f, -0.66f, 0.98f),
        }),
        new(0.76f, Glide with
        {
            Hips = new(Up: -0.045f, Forward: 0.000f, Pitch: 20),
            Chest = new(Pitch: 26),
            Head = new(Pitch: 8),
            Hands = Pole(0.42f, -0.80f, 0.40f, 0.78f),
        })
    ) with
    {
        Glides = true,
        Life = 0.3f,
    };

    /// <summary>
    /// Everything but the right arm is the same for any argument, so keys with different values of
    /// outwards wave the arm and leave the body alone.
    /// </summary>
    static Pose Greeting(float outwards) =>
        Waiting with
        {
            Hips = new(Side: 0.034f, Up: -0.016f, Pitch: 4, Lean: -5),
            Chest = new(Pitch: 1, Turn: 4, Lean: 6),
            Head = new(Pitch: -3, Lean: -8),
            RightHand = Hand.Reach(outwards, 0.85f, 0.30f, 0.92f) with { Palm = Hand.Front, Fingers = Fingers.Grip },
            Face = new(Smile: 1),
        };
}
