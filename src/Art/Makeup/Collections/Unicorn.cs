/*
 * Supplies a make-up collection of stars, and a unicorn's horn with its mane as the painting. On
 * each side the lids are coloured first, then Lock sweeps the mane outwards strand by strand, and
 * stars and dots go on top. The horn follows once in the middle, after both sides, so that no
 * strand can cover it.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Unicorn
{
    static readonly SKColor Bronze = Hex("#B8761E"), Gold = Hex("#FFC93A");
    static readonly SKColor[] Mane = [.. "#FF6FA8 #FF9F5A #FFD84F #6FDCA8 #6FB7FF #B58BFF".Split(' ').Select(Hex)];

    public static readonly Collection Collection =
        Collection.Of("Unicorn", "#FFD84F #FF8FC0 #6FA8FF", "#E8A92E", "#3FB8C8", "#FF9CCB #C8A0FF #7CC4FF", "#D88CF0") with
        {
            LinerSign = p =>
            {
                p.Star(At(0.755f, -0.235f), 0.074f, Gold, turn: 0.2f);
                p.Star(At(0.64f, -0.335f), 0.050f, Hex("#FF6FB0"), turn: -0.2f);
            },
            CheekSign = p => p.Star(At(0.61f, -0.39f), 0.056f, Hex("#FFF0A0"), turn: 0.2f),
            Painting = Horn,
        };

    /// <summary>Golden, on her forehead; the mane sweeps over both brows.</summary>
    static void Horn(FacePainter p)
    {
        p.OnBothSides(() =>
        {
            p.Blend(EyePatterns.Lid(1.46f), At(0.16f, -0.1f), At(0.70f, 0.05f), 0.05f, (Hex("#FFC0E4"), 0), (Mane[^1], 0.7f));
            // The last argument runs from 0 for the first strand to 1 for the last; the float
            // divisor keeps it from being a whole-number division.
            for (var i = 0; i < Mane.Length; i++)
                Lock(p, Mane[i], i, i / (Mane.Length - 1f));
            p.Star(At(0.80f, -0.30f), 0.072f, Gold, turn: 0.2f);
            p.Star(At(0.64f, -0.345f), 0.042f, Hex("#FF7FB4"), turn: -0.2f);
            p.Star(At(0.92f, -0.19f), 0.040f, Hex("#6FB7FF"));
            p.Dot(At(0.72f, -0.375f), 0.012f, SKColors.White);
            // A row of shrinking dots from below the horn's foot, outwards and slightly up.
            for (var i = 0; i < 4; i++)
                p.Dot(At(0.05f + 0.045f * i, 0.165f + 0.012f * i), 0.012f - 0.0015f * i, SKColors.White);
        });
        // The bronze shape is a little larger than the golden one laid over it, and so becomes its
        // edge.
        p.Fill([At(-0.085f, 0.20f), At(0, 0.55f), At(0.085f, 0.20f), At(0, 0.165f)], Bronze, 0.006f);
        p.Blend([At(-0.068f, 0.212f), At(0, 0.52f), At(0.068f, 0.212f), At(0, 0.185f)], At(-0.07f, 0.2f), At(0.07f, 0.2f), 0.004f,
            (Hex("#FFF3B0"), 0), (Hex("#FFD04A"), 0.5f), (Hex("#F09A2E"), 1));
        for (var i = 0; i < 4; i++)
        {
            // Rings narrow as the horn does: half widths go from 0.060 at y = 0.245 to about 0.022
            // at y = 0.443. The left end is 0.024 higher than the rest, which makes them look
            // wound round it.
            var (y, half) = (0.245f + 0.066f * i, 0.060f * (1 - 0.21f * i));
            p.Line([At(-half, y + 0.020f), At(0, y - 0.004f), At(half, y - 0.004f)], Bronze, 0.011f);
        }
        p.Sparkle(At(0.055f, 0.50f), 0.036f, SKColors.White);
    }

    static void Lock(FacePainter p, SKColor color, int number, float down)
    {
        // Roots lie close together while tips spread. Squaring makes the tips fall slowly, then
        // fast: from (0.62, 0.40) for the first strand through about (0.87, 0.18) for the fourth
        // to (1.04, -0.20) for the last.
        Vector2 from = At(0.085f + 0.01f * number, 0.23f - 0.018f * number),
            to = At(0.62f + 0.42f * down, 0.40f - 0.60f * down * down);
        p.Drop(from, to, 0.090f - 0.005f * number, color, 0.24f * (0.9f - 0.35f * down));
        if (number == Mane.Length - 1)
            return;   // on her lids
        // A shine along the first half of the strand, lifted off the straight line between its
        // ends because the strand itself is bowed.
        p.Drop(Vector2.Lerp(from, to, 0.10f) + At(0, 0.035f), Vector2.Lerp(from, to, 0.55f) + At(0, 0.085f - 0.02f * down),
            0.014f, SKColors.White.WithAlpha(208), 0.16f);
    }
}
