/*
 * Supplies a make-up collection of snowflakes for liner, cheeks and a whole painting. The painting
 * lays a soft cloud of colour on each cheek first, because the white flakes, dots and glitter need
 * it as their ground, and adds what lies on the middle line once at the end.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Snowflakes
{
    public static readonly Collection Collection =
        Collection.Of("Snowflakes", "#F0F4FF #B0C0F4 #6C70D0", "#9CA8C8", "#3C6CD8", "#A82458", "#F08CB0") with
        {
            LinerSign = p =>
            {
                // The blue flake is larger and thicker than the white one on top, so it is left as
                // an outline. Move both together.
                p.Flake(At(0.725f, -0.265f), 0.100f, Hex("#4C7BE0"), thick: 0.30f);
                p.Flake(At(0.725f, -0.265f), 0.092f, SKColors.White, thick: 0.20f);
            },
            CheekSign = p => p.Flake(At(0.62f, -0.40f), 0.068f, SKColors.White, 0.2f, 0.21f),
            Painting = Flurry,
        };

    /// <summary>Blue clouds on her cheeks, and it snows from them.</summary>
    static void Flurry(FacePainter p)
    {
        p.OnBothSides(() =>
        {
            p.Blend(
                Round(At(0.26f, -0.44f), At(0.52f, -0.35f), At(0.80f, -0.27f), At(0.90f, -0.40f), At(0.80f, -0.62f),
                    At(0.52f, -0.76f), At(0.30f, -0.64f)),
                At(0.4f, -0.45f), At(0.95f, -0.4f), 0.05f, (Hex("#E06FCBFF"), 0), (Hex("#F04A86E8"), 0.55f),
                    (Hex("#E07C68E0"), 1));
            // Outlined in the same way; the 0.1 after the colour has to agree in both calls, or
            // the arms would not lie over each other.
            p.Flake(At(0.56f, -0.500f), 0.166f, Hex("#2C5CC8"), 0.1f, 0.21f);
            p.Flake(At(0.56f, -0.500f), 0.156f, SKColors.White, 0.1f, 0.15f);
            p.Flake(At(0.78f, -0.365f), 0.075f, SKColors.White, 0.4f);
            p.Flake(At(0.42f, -0.710f), 0.060f, SKColors.White, 0.2f);
            // Radii in thousandths: 14 becomes 0.014.
            foreach (var (x, y, radius) in new[] { (0.78f, -0.57f, 14), (0.72f, -0.67f, 10), (0.44f, -0.410f, 11),
                (0.68f, -0.345f, 10), (0.87f, -0.46f, 11) })
                p.Dot(At(x, y), radius / 1000f, SKColors.White);
            p.Glitter(At(0.64f, -0.50f), At(0.28f, 0.17f), 22, SKColors.White, 11, 0.005f);
        });
        // At x = 0 both sides would draw the same flake twice, hence outside OnBothSides.
        p.Flake(At(0, -0.835f), 0.056f, SKColors.White);
        p.Dot(At(0, -0.365f), 0.014f, SKColors.White);
    }
}
