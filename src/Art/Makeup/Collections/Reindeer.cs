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
                for (var i = 0; i < 5; i++)
                    p.Dot(EyePatterns.Rim(-0.04f - 0.11f * i, 1.27f), 0.014f - 0.001f * i, Cream);
            },
            CheekSign = p => Dots(p, (0.46f, -0.37f, 14), (0.55f, -0.345f, 17), (0.64f, -0.34f, 14), (0.50f, -0.42f, 12), (0.59f, -0.405f, 15)),
            Painting = Face,
        };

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
                Round(At(0.10f, -0.40f), At(0.34f, -0.37f), At(0.62f, -0.34f), At(0.84f, -0.26f), At(0.88f, -0.42f), At(0.70f, -0.64f),
                    At(0.44f, -0.80f), At(0.16f, -0.86f)),
                At(0.15f, -0.5f), At(0.85f, -0.4f), 0.045f, (Hex("#E8B080"), 0), (Hex("#C88050"), 0.5f), (Hex("#A05C38"), 1));
            Dots(p, (0.47f, -0.405f, 19), (0.57f, -0.375f, 24), (0.68f, -0.350f, 20), (0.52f, -0.475f, 16), (0.63f, -0.445f, 20),
                (0.74f, -0.415f, 16), (0.58f, -0.535f, 13));
            Holly(p);
        });
        p.Fill(Round(At(0, -0.40f), At(0.20f, -0.42f), At(0.30f, -0.54f), At(0.20f, -0.70f), At(0, -0.73f), At(-0.20f, -0.70f), At(-0.30f, -0.54f), At(-0.20f, -0.42f)),
            Hex("#F0FFF0DC"), 0.035f);
        p.Spot(At(0, -0.365f), 0.15f, Hex("#A0FF5A4A"), 0.3f);
        p.Fill(Oval(At(0, -0.362f), At(0.104f, 0.084f)), Hex("#A81428"), 0.005f);
        p.Fill(Oval(At(0, -0.358f), At(0.092f, 0.072f)), Hex("#F02C40"), 0.010f);
        p.Fill(Oval(At(-0.024f, -0.334f), At(0.030f, 0.017f)), SKColors.White.WithAlpha(235), 0.008f);
        p.Drop(At(0, -0.435f), At(0, -0.53f), 0.018f, Hex("#7A4630"));
    }

    static void Holly(FacePainter p)
    {
        foreach (var (foot, tip) in new[] { (At(0.60f, -0.68f), At(0.80f, -0.58f)), (At(0.53f, -0.72f), At(0.62f, -0.86f)) })
        {
            p.Drop(foot, tip, 0.085f, Hex("#2E8C5A"));
            p.Drop(foot, Vector2.Lerp(foot, tip, 0.8f), 0.014f, Hex("#A0E8B0"));
        }
        foreach (var berry in new[] { At(0.58f, -0.665f), At(0.52f, -0.690f), At(0.57f, -0.730f) })
        {
            p.Dot(berry, 0.034f, Berry);
            p.Dot(berry + At(-0.007f, 0.009f), 0.007f, SKColors.White);
        }
    }
}
