/*
 * Supplies a make-up collection with berries, pale dots and a reindeer's face. The painting is
 * built in layers that rely on their order: coat, dots and holly on each side, then the muzzle
 * across the middle, and the nose on top of that. Dots is shared by the cheek sign, which its
 * caller already mirrors, and by the painting, which mirrors for itself.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Reindeer
{
    static readonly SKColor Cream = Hex("#FFF6E8"), Berry = Hex("#E0243C");

    public static readonly Collection Collection =
        Collection.Of("Reindeer", "#F4E4C8 #C08040 #5C3A28", "#4A2A1C", "#6B3A28", "#D8142C", "#F0564A") with
        {
            LinerSign = p =>
            {
                // Beads from the outer corner of the eye along its lower rim: half turns -0.06,
                // -0.18 and so on to -0.54, just past the lowest point, while the radius shrinks
                // from 0.024 to 0.016.
                for (var i = 0; i < 5; i++)
                    p.Pearl(EyePatterns.Rim(-0.06f - 0.12f * i, 1.34f), 0.024f - 0.002f * i, Berry);
            },
            CheekSign = p => Dots(p, (0.46f, -0.37f, 14), (0.55f, -0.345f, 17), (0.64f, -0.34f, 14), (0.50f, -0.42f, 12),
            (0.59f, -0.405f, 15)),
            Painting = Face,
        };

    /// <summary>
    /// Radii are whole thousandths of a face unit, so 14 gives 0.014.
    /// </summary>
    static void Dots(FacePainter p, params (float X, float Y, int Radius)[] dots)
    {
        foreach (var (x, y, radius) in dots)
            p.Dot(At(x, y), radius / 1000f, Cream);
    }

    /// <summary>Its nose shines.</summary>
    static void Face(FacePainter p)
    {
        p.OnBothSides(() =>
        {
            p.Blend(
                Round(At(0.05f, -0.36f), At(0.28f, -0.37f), At(0.62f, -0.35f), At(0.90f, -0.22f), At(0.98f, -0.38f),
                    At(0.84f, -0.68f),
                    At(0.50f, -0.88f), At(0.12f, -0.93f), At(0.02f, -0.62f)),
                At(0.15f, -0.5f), At(0.95f, -0.4f), 0.025f, (Hex("#F0B478"), 0), (Hex("#D08448"), 0.45f), (Hex("#9C5830"), 1));
            Dots(p, (0.44f, -0.420f, 20), (0.56f, -0.400f, 26), (0.69f, -0.365f, 24), (0.82f, -0.320f, 20), (0.50f, -0.490f, 18),
                (0.63f, -0.470f, 24), (0.76f, -0.435f, 20), (0.87f, -0.415f, 15));
            Holly(p);
        });
        // One outline with points on both sides, drawn once, so that no seam runs down the middle
        // of the muzzle.
        p.Fill(Round(At(0, -0.43f), At(0.17f, -0.42f), At(0.31f, -0.50f), At(0.32f, -0.62f), At(0.22f, -0.76f), At(0, -0.82f),
            At(-0.22f, -0.76f), At(-0.32f, -0.62f), At(-0.31f, -0.50f), At(-0.17f, -0.42f)), Hex("#FFF6E4"), 0.020f);
        p.Spot(At(0, -0.365f), 0.15f, Hex("#A0FF5A4A"), 0.3f);
        // The dark oval reaches 0.016 below the bright one but only 0.008 above it, which leaves a
        // rim that is heavier underneath.
        p.Fill(Oval(At(0, -0.362f), At(0.104f, 0.084f)), Hex("#A81428"), 0.005f);
        p.Fill(Oval(At(0, -0.358f), At(0.092f, 0.072f)), Hex("#F02C40"), 0.010f);
        // Off the middle, so it stays outside OnBothSides: a nose has one highlight.
        p.Fill(Oval(At(-0.024f, -0.334f), At(0.030f, 0.017f)), SKColors.White.WithAlpha(235), 0.008f);
        p.Drop(At(0, -0.435f), At(0, -0.53f), 0.018f, Hex("#7A4630"));
    }

    static void Holly(FacePainter p)
    {
        foreach (var (foot, tip) in new[] { (At(0.58f, -0.68f), At(0.84f, -0.58f)), (At(0.54f, -0.70f), At(0.36f, -0.80f)),
            (At(0.57f, -0.71f), At(0.70f, -0.86f)) })
        {
            p.Drop(foot, tip, 0.085f, Hex("#2E8C5A"));
            // A pale vein over four fifths of the leaf: the first one ends at (0.788, -0.60),
            // short of the tip at (0.84, -0.58).
            p.Drop(foot, Vector2.Lerp(foot, tip, 0.8f), 0.014f, Hex("#A0E8B0"));
        }
        // Berries come after all the leaves, to cover the place where their feet meet.
        foreach (var berry in new[] { At(0.58f, -0.665f), At(0.52f, -0.690f), At(0.57f, -0.730f) })
        {
            p.Dot(berry, 0.034f, Berry);
            p.Dot(berry + At(-0.007f, 0.009f), 0.007f, SKColors.White);
        }
    }
}
