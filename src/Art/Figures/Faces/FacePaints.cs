/*
 * Draws carnival paintings as stacks of blurred fills, strokes and spots on the FacePainter that
 * the caller passes in. Positions are radians on the face chart, and the painter turns them into
 * pixels, so nothing here depends on the texture size. Later shapes cover earlier ones, which
 * makes the order of calls part of the picture. Symmetric parts are drawn once per side with x
 * multiplied by 1 or -1, and round outlines come from one shared sampler.
 */
using SkiaSharp;

namespace SnowTown.Art.Figures.Faces;

/// <summary>Carnival face paintings, drawn on the same chart as the make-up.</summary>
static class FacePaints
{
    /// <summary>
    /// Stops one step short of the full turn, since the painter closes the path itself: 40 points
    /// lie 9 degrees apart, the last at 351.
    /// </summary>
    static IEnumerable<Vector2> Points(int count, Func<float, Vector2> f) =>
        Enumerable.Range(0, count).Select(i => f(i / (float)count * MathF.Tau));

    static readonly float[] Sides = [1, -1];

    public static void Butterfly(FacePainter p)
    {
        foreach (var x in Sides)
        {
            Vector2 At(float px, float py) => new(x * px, py);
            // The sign of up also picks the wing: 0.07 gives the large upper one, -0.29 the small
            // lower one. Only the radius grows, so fills of one wing stay nested around the same
            // centre.
            IEnumerable<Vector2> Wing(float grow, float up) => Points(60, a =>
                {
                    // The cosine of 3a makes three soft lobes; the upper radius swings between
                    // 0.36 and 0.44 before grow.
                    var r = (up > 0 ? 0.40f : 0.26f) * (1 + 0.10f * MathF.Cos(3 * a)) * grow;
                    return At(
                        0.42f + (up > 0 ? 0.04f : 0.03f) + r * MathF.Cos(a) * 0.95f,
                        -0.08f + up + r * MathF.Sin(a) * (up > 0 ? 0.72f : 0.95f)
                    );
                });
            // Both dark shapes come before the lighter ones, which leave them visible as a rim;
            // the wings overlap, so finishing one first would put the other's rim across it.
            p.Fill(Wing(1.06f, 0.07f), SKColor.Parse("#5B3FA8"), 0.006f);
            p.Fill(Wing(1.08f, -0.29f), SKColor.Parse("#5B3FA8"), 0.006f);
            p.Fill(Wing(0.93f, 0.07f), SKColor.Parse("#A97BF0"), 0.01f);
            p.Fill(Wing(0.88f, -0.29f), SKColor.Parse("#F08CC8"), 0.01f);
            p.Fill(Wing(0.70f, 0.07f), SKColor.Parse("#8FD4F7"), 0.04f);
            for (var i = 0; i < 5; i++)
                p.Spot(At(0.60f + 0.06f * i, 0.30f - 0.085f * i), 0.022f, SKColors.White, 0.5f);
        }
        p.Fill(
            Points(30, a => new Vector2(0.020f * MathF.Cos(a), -0.06f + 0.17f * MathF.Sin(a))),
            SKColor.Parse("#5B3FA8"),
            0.004f
        );
    }

    public static void Kitten(FacePainter p)
    {
        p.Fill(
            Points(40, a => new Vector2(0.20f * MathF.Cos(a), -0.50f + 0.15f * MathF.Sin(a))),
            SKColors.White.WithAlpha(210),
            0.07f
        );
        p.Fill(
            Points(30, a => new Vector2(0.062f * MathF.Cos(a), -0.375f + 0.042f * MathF.Sin(a) * (MathF.Sin(a) > 0 ? 1 : 1.25f))),
            SKColor.Parse("#F2708C"),
            0.006f
        );
        // Starts at -0.42, just inside the nose, whose stretched lower half ends at -0.4275, so no
        // gap shows.
        p.Line([new(0, -0.42f), new(0, -0.54f)], SKColor.Parse("#5A2E30"), 0.010f);
        foreach (var x in Sides)
        {
            for (var i = 0; i < 3; i++)
                p.Line(
                    Enumerable
                        .Range(0, 12)
                        .Select(k =>
                        {
                            // Twelve points make eleven steps, so t reaches exactly 1.
                            var t = k / 11f;
                            return new Vector2(
                                x * (0.24f + 0.42f * t),
                                -0.46f - 0.055f * i + (0.05f - 0.035f * i) * t + 0.03f * t * t
                            );
                        }),
                    SKColor.Parse("#5A2E30"),
                    0.013f
                );
            for (var i = 0; i < 3; i++)
                p.Spot(new(x * (0.10f + 0.045f * (i % 2)), -0.455f - 0.035f * i), 0.011f, SKColor.Parse("#5A2E30"), 0.6f);
            for (var i = 0; i < 3; i++)
                p.Line(
                    [new(x * (0.10f + 0.13f * i), 0.34f - 0.02f * i), new(x * (0.08f + 0.11f * i), 0.52f - 0.03f * i)],
                    SKColor.Parse("#F0A050"),
                    0.05f,
                    0.01f
                );
        }
    }

    public static void Stars(FacePainter p)
    {
        foreach (
            var (at, size, color) in new[]
            {
                (new Vector2(0.60f, -0.44f), 0.110f, "#FFC83D"),
                (new(0.77f, -0.30f), 0.060f, "#FF7FA8"),
                (new(0.46f, -0.60f), 0.050f, "#6CCBF0"),
                (new(-0.64f, -0.42f), 0.070f, "#FF7FA8"),
                (new(-0.50f, -0.54f), 0.045f, "#FFC83D"),
            }
        )
            p.Fill(
                Enumerable
                    .Range(0, 10)
                    .Select(i =>
                        at
                        + new Vector2(MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * size * (i % 2 == 0 ? 1 : 0.48f)
                    ),
                SKColor.Parse(color)
            );
    }

    public static void Frost(FacePainter p)
    {
        foreach (var x in Sides)
        {
            for (var i = 0; i < 6; i++)
            {
                // Runs from 0.25 to 2.35, an arch over the eye from the outer side inwards.
                var a = 0.25f + i * 0.42f;
                var c = new Vector2(x * (0.405f + 0.40f * MathF.Cos(a)), -0.10f + 0.36f * MathF.Sin(a));
                var size = i % 2 == 0 ? 0.050f : 0.026f;
                for (var k = 0; k < 3; k++)
                {
                    // Three strokes through the centre, 60 degrees apart, give six arms.
                    var d = new Vector2(MathF.Cos(k * MathF.PI / 3 + 0.3f), MathF.Sin(k * MathF.PI / 3 + 0.3f)) * size;
                    p.Line([c - d, c + d], SKColor.Parse("#F4FBFF"), 0.012f);
                }
                p.Spot(c, size * 0.6f, SKColor.Parse("#A8E4FA"), 0.3f);
            }
            p.Fill(
                Points(40, a => new Vector2(x * (0.62f + 0.22f * MathF.Cos(a)), -0.34f + 0.12f * MathF.Sin(a))),
                SKColor.Parse("#7090DCF8"),
                0.08f
            );
        }
    }
}
