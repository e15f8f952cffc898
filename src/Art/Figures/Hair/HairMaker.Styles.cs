/*
 * Each public method here is one hair style, written as a fixed run of calls to building blocks
 * and fit to be passed to Make, which lays the cap and then invokes it. The blocks append to one
 * shared mesh, and Locks draws widths, lengths and drift from one seeded random sequence. So a
 * changed order of calls, or another number of locks, also changes the locks cut after it.
 */
using static SnowTown.Art.Geometry.Sdf;

namespace SnowTown.Art.Figures.Hair;

// The styles themselves. Under a hat knots move down to the neck.
sealed partial class HairMaker
{
    public void LongWaves()
    {
        Curtains(-1.95f, wave: 1, curl: 0.04f, locks: 9);
        FaceStrands();
    }

    /// <summary>As curlers leave it.</summary>
    public void LongCurls()
    {
        Curtains(-1.55f, wave: 0, curl: 0.06f, locks: 9, ringlets: 1.95f);
        FaceStrands();
    }

    public void LongWithFringe()
    {
        Curtains(-1.70f, wave: 0.14f, curl: -0.05f, locks: 9, from: 0.10f);
        Fringe(6, 17, 0.45f);
        Wisps();
    }

    public void Bob()
    {
        Curtains(-0.98f, wave: 0.12f, curl: -0.26f, locks: 9, from: 0.10f);
        Fringe();
        foreach (var side in Skeleton.Sides)
            Strand(
                0.26f, 0.075f, 10,
                head.OnSkull(Direction(side * 62, 30), -0.03f),
                head.OnSkull(Direction(side * 67, 14), 0.085f),
                head.OnSkull(Direction(side * 67, -10), 0.105f),
                new(side * 0.80f, -0.62f, 0.42f),
                new(side * 0.74f, -0.90f, 0.44f));
    }

    public void Ponytail()
    {
        // Angle 180 is the back of the head; height 50 puts the tie above its middle and -28 below
        // it. Pulled and Tail get the same tie so that the combed hair and the tail meet in one
        // place.
        var tie = underHat ? Direction(180, -28) : Direction(180, 50);
        Pulled(tie, 17);
        Tail(tie, underHat ? new(0, -0.25f, -0.35f) : new(0, 0.50f, -0.52f), underHat ? 1.2f : 1.75f);
        foreach (var side in Skeleton.Sides)
            Sweep(side, side > 0 ? 2 : 4);
    }

    public void Pigtails()
    {
        foreach (var side in Skeleton.Sides)
        {
            var tie = Direction(side * 118, underHat ? -26 : 4);
            PulledTo(tie, side);
            Tail(tie, new(side * 0.42f, underHat ? -0.12f : 0.16f, -0.10f), underHat ? 0.95f : 1.25f);
        }
        Fringe(-8, 18, 0.6f, root: 0.07f);
        Wisps();
    }

    public void Braids()
    {
        foreach (var side in Skeleton.Sides)
        {
            PulledDown(side);
            Braid(side);
        }
        Fringe(-14, 18, 0.8f, root: 0.07f);
    }

    public void SpaceBuns()
    {
        var bun = underHat ? new Vector3(0.60f, -0.62f, -0.62f) : new Vector3(0.64f, 0.92f, -0.14f);
        foreach (var side in Skeleton.Sides)
        {
            PulledTo(bun with { X = bun.X * side }, side);
            Bun(bun with { X = bun.X * side }, underHat ? 0.25f : 0.36f);
        }
        Fringe();
        Wisps();
    }

    public void CurlyPuffs()
    {
        var puff = underHat ? new Vector3(0.88f, -0.52f, -0.42f) : new Vector3(0.96f, 0.66f, -0.24f);
        foreach (var side in Skeleton.Sides)
        {
            PulledTo(puff with { X = puff.X * side }, side, below: 1.5f);
            Cloud(puff with { X = puff.X * side }, underHat ? 0.36f : 0.50f);
        }
    }

    /// <summary>Short and wild: two layers of tufts that stand off a little, longer over the forehead.</summary>
    public void Pixie()
    {
        Locks(
            (s, t) =>
            {
                var around = 360 * s + 12;
                // Runs from 0 in front to 1 at the back, where the cosine is -1. So the tips end 2
                // degrees above the hairline in front and 1 below it behind, give or take a wave
                // of 4 degrees, and the sideways sweep grows to 16 degrees at the back.
                var back = 0.5f - 0.5f * MathF.Cos(around * MathF.PI / 180);
                var end = Hairline(around) + Mix(2, -1, back) + 4 * MathF.Sin(around * 0.13f);
                return head.OnSkull(
                    Direction(around + 16 * t * back, Mix(62, end, t)),
                    0.055f + 0.030f * MathF.Sin(t * 2.6f) + 0.035f * MathF.Pow(t, 4));
            },
            17,
            new(0.070f, 0.50f, 0.04f, 0.35f, 1, 1.2f, 8));
        Locks(
            (s, t) =>
            {
                var around = 360 * s + 40;
                var end = 24 + 7 * MathF.Sin(around * 0.10f + 1);
                return head.OnSkull(
                    Direction(around + 38 * t, Mix(86, end, t)),
                        0.085f + 0.070f * MathF.Sin(t * 2.4f) + 0.050f * MathF.Pow(t, 3));
            },
            11,
            new(0.095f, 0.42f, 0.03f, 0.5f, 1, 1.3f, 9));
        Locks(
            (s, t) =>
            {
                // The angle falls from 58 to -56 as s grows, against the two layers above. The
                // triangles therefore come out the other way round, and FaceOutwards turns them
                // over.
                var around = Mix(58, -56, s);
                var end = Mix(10, 19, MathF.Sin(s * MathF.PI)) + 4 * MathF.Sin(s * 11);
                // The roots span 57.9 to -4.8 degrees and the tips 48 to -66, so the tufts fan out
                // and fall to one side.
                return head.OnSkull(
                    Direction(Mix(around * 0.55f + 26, around - 10, t), Mix(76, end, MathF.Pow(t, 1.15f))),
                    0.10f + 0.085f * MathF.Sin(t * 2.5f) + 0.02f * t * t);
            },
            8,
            new(0.095f, 0.45f, 0.03f, 0.4f, 1, 1.3f, 10));
        // These are plain points in head units, not results of OnSkull, so they don't follow a
        // change in the shape of the skull.
        Strand(
            0.14f,
            0.05f,
            7,
            new(0.04f, 1.08f, -0.26f),
            new(0.05f, 1.17f, -0.27f),
            new(-0.02f, 1.27f, -0.20f),
            new(-0.16f, 1.29f, -0.10f)
        ); // cowlick
    }
}
