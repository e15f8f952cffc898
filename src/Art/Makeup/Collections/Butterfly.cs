/*
 * Builds the butterfly make-up as one Collection value: the colours go in through Collection.Of,
 * and the drawings hang on it as delegates that run later, when they are handed a FacePainter. The
 * two small signs are self-contained, while Painting leads to Wings, which has Wing drawn on both
 * sides and then lays the body over the middle. Each step paints over the one before, so the order
 * of calls decides what stays visible. Positions count x from the middle of the face outwards and
 * y upwards.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Butterfly
{
    static readonly SKColor Dark = Hex("#34206A"), Gold = Hex("#FFD45C");

    public static readonly Collection Collection =
        Collection.Of("Butterfly", "#FFE27A #FF8CC0 #8C5CF0", "#5B2FB0", "#7A3FD0", "#F0308C #F0308C #8C48E8", "#FF7FB4") with
        {
            LinerSign = p =>
            {
                // Mirrors the little butterfly about its own middle, x = 0.715, not about the
                // face: the upper wings start at x = 0.80 and 0.63 and meet at the same point.
                foreach (var side in new[] { 1, -1 })
                {
                    p.Drop(At(0.715f + 0.085f * side, -0.215f), At(0.715f, -0.285f), 0.072f, Hex("#FF5CAC"));
                    p.Drop(At(0.715f + 0.065f * side, -0.345f), At(0.715f, -0.285f), 0.054f, Hex("#FFC94A"));
                }
            },
            CheekSign = p =>
            {
                foreach (var side in new[] { 1, -1 })
                {
                    p.Drop(At(0.60f + 0.062f * side, -0.375f), At(0.60f, -0.425f), 0.056f, SKColors.White);
                    p.Drop(At(0.60f + 0.046f * side, -0.462f), At(0.60f, -0.425f), 0.040f, SKColors.White);
                }
            },
            Painting = Wings,
        };

    /// <summary>Round both eyes; the body lies on the nose.</summary>
    static void Wings(FacePainter p)
    {
        // The wings come first because the body has to cover their inner ends. The body sits on x
        // = 0 and is drawn once, outside OnBothSides.
        p.OnBothSides(() => Wing(p));
        p.Drop(At(0, 0.07f), At(0, -0.31f), 0.075f, Dark);
        p.Dot(At(0, 0.10f), 0.036f, Dark);
        p.Drop(At(0, 0.045f), At(0, -0.20f), 0.026f, Gold);
    }

    static void Wing(FacePainter p)
    {
        // Both outlines are needed before any painting: the lower wing is filled first, so that
        // the upper one overlaps it where they meet near the nose.
        var upper = Round(
            At(0.035f, -0.05f), At(0.09f, 0.15f), At(0.27f, 0.34f), At(0.55f, 0.45f), At(0.80f, 0.44f), At(0.90f, 0.28f),
            At(0.86f, 0.06f), At(0.80f, -0.14f), At(0.45f, -0.24f));
        var lower = Round(
            At(0.05f, -0.20f), At(0.30f, -0.30f), At(0.62f, -0.20f), At(0.84f, -0.16f), At(0.90f, -0.28f), At(0.80f, -0.40f),
            At(0.60f, -0.41f), At(0.32f, -0.36f));
        // The rim is what remains of the dark shape, grown to 1.05, once the coloured one at 0.87
        // lies on it. Bringing the two factors closer makes the rim thinner; swapping the calls
        // hides the colours.
        p.Fill(lower.Grown(1.05f), Dark, 0.006f);
        p.Blend(lower.Grown(0.87f), At(0.2f, -0.28f), At(0.80f, -0.36f), 0.014f, (Gold, 0), (Hex("#FF8A5C"), 0.4f),
            (Hex("#F0479A"), 1));
        p.Fill(upper.Grown(1.04f), Dark, 0.006f);
        p.Blend(upper.Grown(0.89f), At(0.1f, -0.05f), At(0.85f, 0.38f), 0.016f,
            (Hex("#FFE27A"), 0), (Hex("#FF8CC0"), 0.28f), (Hex("#B46CF4"), 0.62f), (Hex("#54A8F4"), 1));
        Veins(p);
        // White spots along the rim, five on the upper wing and three on the lower. Radii are
        // written in thousandths, so 21 becomes 0.021. They follow the veins, whose thick ends
        // would otherwise cover them.
        foreach (var (x, y, radius) in new[]
        {
            (0.835f, 0.415f, 21), (0.745f, 0.445f, 16), (0.885f, 0.325f, 17), (0.65f, 0.452f, 12), (0.895f, 0.245f, 12),
            (0.855f, -0.345f, 14), (0.785f, -0.385f, 12), (0.70f, -0.402f, 10),
        })
            p.Dot(At(x, y), radius / 1000f, SKColors.White);
        p.Drop(At(0.55f, 0.36f), At(0.63f, 0.31f), 0.032f, SKColors.White.WithAlpha(232), 0.1f);
        p.Drop(At(0.76f, 0.30f), At(0.79f, 0.20f), 0.028f, SKColors.White.WithAlpha(232), 0.1f);
        p.Glitter(At(0.58f, 0.25f), At(0.24f, 0.12f), 26, Hex("#FFF6C8"), 3);
        // A feeler and its knob; being part of Wing, it appears on both sides although the body is
        // drawn once.
        p.Drop(At(0.012f, 0.09f), At(0.13f, 0.40f), 0.026f, Dark, -0.12f);
        p.Dot(At(0.135f, 0.405f), 0.020f, Dark);
    }

    /// <summary>They run from the rim inwards and end in a hair.</summary>
    static void Veins(FacePainter p)
    {
        // Four veins for the upper wing, then two with negative y for the lower. Their ends are
        // fixed numbers, so they must be moved by hand when the outlines in Wing change.
        p.Drop(At(0.86f, 0.36f), At(0.60f, 0.17f), 0.046f, Dark, 0.05f);
        p.Drop(At(0.68f, 0.43f), At(0.47f, 0.19f), 0.042f, Dark, 0.05f);
        p.Drop(At(0.46f, 0.40f), At(0.32f, 0.17f), 0.036f, Dark, 0.05f);
        p.Drop(At(0.88f, 0.19f), At(0.70f, 0.04f), 0.038f, Dark, 0.03f);
        p.Drop(At(0.86f, -0.33f), At(0.72f, -0.25f), 0.030f, Dark, 0.04f);
        p.Drop(At(0.72f, -0.40f), At(0.62f, -0.31f), 0.028f, Dark, 0.04f);
    }
}
