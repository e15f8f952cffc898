/*
 * Makes looping gaits from two sources: Gait computes the path of a foot from a few measures, and
 * hand-written body poses cover half a cycle. Going samples the feet densely, adds each body pose
 * and its mirror image half a cycle later, and works out the travel speed that fits the stride.
 * Arms and Pumping fill in the hands of those poses before Going gets them. Feet and body go into
 * separate keys with separate Parts, so neither overwrites the other.
 */
using static SnowTown.Art.Motion.Repertoire.Greetings;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Walk and run on the spot; the game moves her.</summary>
static class Walking
{
    /// <summary>
    /// Evaluated on each read, so Layer builds the waving walk anew each time. It has to stay a
    /// property or move below Walk and Run, because static fields are filled in textual order.
    /// </summary>
    public static Clip[] Clips =>
    [
        Walk,
        Run,
        Walk.Layer("walk_wave", WavingLoop, Parts.RightHand),
    ];

    /// <summary>The way of one foot through a step; phase 0 = the heel touches down.</summary>
    sealed record Gait(float Stride, float Contact, float Lift, float HeelUp, float ToeUp)
    {
        /// <summary>
        /// Gives the foot's place for any phase. The standing and the swinging branch meet in
        /// position, speed and heel angle, so a change to one end needs the same change in the
        /// other.
        /// </summary>
        public Foot At(float phase)
        {
            // Wraps into 0 to 1. The right foot is asked for up to 1.475, as it runs half a cycle
            // ahead.
            phase -= MathF.Floor(phase);
            var speed = Stride / Contact; // way per cycle while the foot stands
            if (phase < Contact)
            {
                // Share of the standing time. The foot goes back evenly from +Stride / 2 to
                // -Stride / 2, for Walk from 0.265 to -0.265, as the ground would carry it.
                var x = phase / Contact;
                // Negative means toes up: the foot lands on its heel at -ToeUp and is flat at x =
                // 0.16. From 0.52 the heel peels off, up to 0.65 of HeelUp, which is 39 for Walk.
                // In between the ease gets a negative input and must hold 0 for the foot to stay
                // flat.
                var heel =
                    x < 0.16f ? -ToeUp * (1 - Ease.Smooth.At(x / 0.16f)) : HeelUp * 0.65f * Ease.Smooth.At((x - 0.52f) / 0.48f);
                return new(-0.020f, Stride * (0.5f - x), 0, 5, heel);
            }
            // Share of the time in the air, 0 at lift-off and 1 at the next touchdown.
            var y = (phase - Contact) / (1 - Contact);
            var y2 = y * y;
            var y3 = y2 * y;
            // The ground speed, backwards, converted from per cycle to per unit of y. For Walk
            // that is -0.883 * 0.4 = -0.353.
            var slope = -speed * (1 - Contact);
            // A cubic Hermite curve from -Stride / 2 to Stride / 2 with the same slope at both
            // ends. The foot therefore leaves and meets the ground at ground speed; without the
            // slope term it would jerk at each change.
            var way =
                -Stride / 2 * (2 * y3 - 3 * y2 + 1) + Stride / 2 * (3 * y2 - 2 * y3) + slope * (y3 - 2 * y2 + y + y3 - y2);
            // Zero at both ends. The power of 0.75 moves the top of the sine forward to about y =
            // 0.40, and the last factor lowers the late part, so the foot picks up quickly and
            // comes in low.
            var up = Lift * MathF.Sin(MathF.PI * MathF.Pow(y, 0.75f)) * (1 - 0.35f * y);
            // Takes over at 0.65 of HeelUp, reaches the full angle at y = 0.25, then swings to
            // -ToeUp by y = 0.95, ready for the heel to land.
            var turn =
                y < 0.25f
                    ? HeelUp * (0.65f + 0.35f * Ease.Smooth.At(y / 0.25f))
                    : HeelUp + (-ToeUp - HeelUp) * Ease.Smooth.At((y - 0.25f) / 0.70f);
            return new(-0.020f, way, up, 5, turn);
        }
    }

    /// <summary>
    /// Phases in half must lie from 0 up to but not including 0.5, so that the mirrored keys fill
    /// the second half. Gait and poses must agree that the left heel lands at phase 0.
    /// </summary>
    static Clip Going(string name, float length, Gait gait, params (float Phase, Pose Pose)[] half)
    {
        var keys = new List<Key>();
        const int feet = 40;
        // No key is set at the end of the loop, because it would be the one at 0 again. For Walk
        // the samples lie 0.0235 apart.
        for (var i = 0; i < feet; i++)
            keys.Add(
                new(
                    length * i / feet,
                    new() { LeftFoot = gait.At(i / (float)feet), RightFoot = gait.At(i / (float)feet + 0.5f) }, Parts.Feet));
        foreach (var (phase, pose) in half) // the second step is the mirrored first one
        {
            // Leaves the feet out, otherwise the default feet of these poses would mix in among
            // the sampled ones. Keys may be added out of order, as Track sorts them by time.
            keys.Add(new(phase * length, pose, Parts.All & ~Parts.Feet));
            keys.Add(new((phase + 0.5f) * length, pose.Mirror(), Parts.All & ~Parts.Feet));
        }
        // The stride is covered in Contact * length, so this is the speed at which a standing foot
        // keeps its place on the ground: for Walk 0.53 * 0.843 / (0.60 * 0.94) = 0.79, for Run
        // 2.07. Room brings it to her finished size.
        return Clip.Loop(name, length, [.. keys]) with
        {
            Glides = true,
            Travel = gait.Stride * Rig.Room / (gait.Contact * length),
            Life = 0.3f,
        };
    }

    /// <summary>
    /// A hand at or behind zero gets 0.03 more as its last number. In the first key of Walk the
    /// left hand, at -0.55, gets 0.95 and the right one, at 0.68, gets 0.92.
    /// </summary>
    static Pose Arms(Pose p, float left, float right, float bent) =>
        p with
        {
            LeftHand = Hand.Reach(0.20f, -1, left, left > 0 ? bent : bent + 0.03f),
            RightHand = Hand.Reach(0.20f, -1, right, right > 0 ? bent : bent + 0.03f),
        };

    /// <summary>A brisk, bouncy walk. First half: the left foot steps ahead.</summary>
    public static readonly Clip Walk = Going(
        "walk",
        0.94f,
        new(0.53f, 0.60f, 0.065f, 60, 22),
        (
            0.00f,
            Arms(
                new()
                {
                    Hips = new(Side: -0.004f, Up: -0.030f, Pitch: 3, Turn: -12, Lean: 1),
                    Chest = new(Pitch: 3, Turn: 11),
                    Head = new(Pitch: 2, Turn: 2),
                    Face = new(Smile: 0.3f),
                }, -0.55f, 0.68f, 0.92f)),
            (
                0.11f,
                Arms(
                    new()
                    {
                        Hips = new(Side: 0.015f, Up: -0.046f, Pitch: 4, Turn: -8, Lean: -5),
                        Chest = new(Pitch: 5, Turn: 9, Lean: 3),
                        Head = new(Pitch: 5, Turn: 1, Lean: 2),
                        Face = new(Smile: 0.3f),
                    },
                    -0.50f,
                    0.62f,
                    0.92f)),
            (
                0.27f,
                Arms(
                    new()
                    {
                        Hips = new(Side: 0.024f, Up: -0.004f, Pitch: 3, Turn: 0, Lean: -7),
                        Chest = new(Pitch: 3, Turn: 0, Lean: 3),
                        Head = new(Pitch: 0, Lean: 3),
                        Face = new(Smile: 0.4f),
                    },
                    0.05f,
                    0.08f,
                    0.945f)),
            (
                0.40f,
                Arms(
                    new()
                    {
                        Hips = new(Side: 0.012f, Up: 0.006f, Pitch: 3, Turn: 8, Lean: -3),
                        Chest = new(Pitch: 1, Turn: -7, Lean: 1),
                        Head = new(Pitch: -1, Lean: 1),
                        Face = new(Smile: 0.4f),
                    },
                    0.48f,
                    -0.36f,
                    0.93f)));

    /// <summary>A light run: both feet off the ground twice a cycle, elbows bent.</summary>
    public static readonly Clip Run = Going(
        "run",
        0.60f,
        new(0.50f, 0.34f, 0.19f, 92, 6),
        (
            0.00f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.002f, Up: -0.026f, Pitch: 9, Turn: -11, Lean: 0),
                    Chest = new(Pitch: 11, Turn: 12),
                    Head = new(Pitch: 5, Turn: 2),
                    Face = new(Smile: 0.5f),
                },
                0)),
        (
            0.13f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.012f, Up: -0.054f, Pitch: 11, Turn: -3, Lean: -5),
                    Chest = new(Pitch: 14, Turn: 5, Lean: 2),
                    Head = new(Pitch: 9, Turn: 1),
                    Face = new(Smile: 0.5f),
                },
                0.35f)),
        (
            0.32f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.008f, Up: -0.004f, Pitch: 8, Turn: 9, Lean: -2),
                    Chest = new(Pitch: 9, Turn: -9, Lean: 1),
                    Head = new(Pitch: 2, Turn: -1),
                    Face = new(Smile: 0.6f),
                },
                0.86f)),
        (
            0.42f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.002f, Up: 0.012f, Pitch: 8, Turn: 11),
                    Chest = new(Pitch: 9, Turn: -12),
                    Head = new(Pitch: 2, Turn: -2),
                    Face = new(Smile: 0.6f),
                },
                1)));

    /// <summary>0: right hand in front, 1: left hand in front.</summary>
    static Pose Pumping(Pose p, float left)
    {
        // Path of one hand from behind (0) to in front (1): inwards from 0.175 to 0.09 and
        // forwards from -0.075 to 0.18. The height uses the square, so at 0.5 it has risen only a
        // quarter of its way, to about -0.134, and the hand swings in an arc.
        Hand At(float x) =>
            new Hand(Anchor.Chest, 0.175f - 0.085f * x, -0.165f + 0.125f * x * x, -0.075f + 0.255f * x)
            {
                Fingers = Fingers.Cup,
                Elbow = 6,
                Palm = Hand.In * 0.7f,
            };
        // The hands are always opposite, so mirroring a pose equals swapping left for 1 - left.
        // Run reaches 1 at phase 0.42 and its mirrored first key is also 1 at 0.5, so the halves
        // join.
        return p with { LeftHand = At(left), RightHand = At(1 - left) };
    }
}
