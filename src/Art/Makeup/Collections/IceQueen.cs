/*
 * Builds the ice queen make-up: a palette, two small signs and a painting, all held by one
 * Collection and drawn when its delegates are called with a painter. Crown works from the back to
 * the front, from a frosty veil over the forehead to the colour round the eyes, the icicles and at
 * last the stone in the middle. What lies on x = 0 is drawn once, the rest through OnBothSides.
 * Icicle is the shared building block for the side spikes and the middle one.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class IceQueen
{
    static readonly SKColor Deep = Hex("#4C7BE0"), Ice = Hex("#E6FAFF"), Sky = Hex("#8CD8FF");

    public static readonly Collection Collection =
        Collection.Of("Ice Queen", "#FFFFFF #8CD8FF #4C7BE0", "#E8F4FF", "#7FB4F4", "#78CCFF #6FA4FF #9C84F8", "#F4A0D0") with
        {
            LinerSign = p =>
            {
                // Three icicles hang below the end of the liner, a white one between two blue
                // ones; the innermost is shorter, 0.13 against 0.21.
                p.Drop(At(0.79f, -0.15f), At(0.80f, -0.36f), 0.050f, Sky);
                p.Drop(At(0.71f, -0.21f), At(0.72f, -0.42f), 0.050f, SKColors.White);
                p.Drop(At(0.63f, -0.27f), At(0.64f, -0.40f), 0.040f, Sky);
            },
            CheekSign = p =>
            {
                p.Sparkle(At(0.62f, -0.37f), 0.056f, SKColors.White);
                p.Sparkle(At(0.53f, -0.44f), 0.032f, SKColors.White);
            },
            Painting = Crown,
        };

    /// <summary>Icicles rise from her brows; a blue stone holds them.</summary>
    static void Crown(FacePainter p)
    {
        // The veil has to fade into the skin at the top: its first two colours are the same A8E0FF
        // and differ in the leading alpha pair, 00 at y = 0.5 and E0 nearly halfway down to y =
        // 0.1.
        p.OnBothSides(() => p.Blend(
            Round(At(0, 0.10f), At(0.30f, 0.20f), At(0.62f, 0.20f), At(0.92f, 0.04f), At(0.98f, 0.20f), At(0.80f, 0.33f),
                At(0.50f, 0.39f), At(0.22f, 0.42f), At(0, 0.46f)),
            At(0, 0.5f), At(0, 0.1f), 0.05f, (Hex("#00A8E0FF"), 0), (Hex("#E0A8E0FF"), 0.45f), (Hex("#F05C9CF0"), 1)));
        p.OnBothSides(() =>
        {
            p.Blend(
                Round(At(0.02f, 0.12f), At(0.30f, 0.28f), At(0.62f, 0.28f), At(0.98f, 0.10f), At(1.02f, -0.18f),
                    At(0.88f, -0.34f),
                    At(0.74f, -0.14f), At(0.62f, 0.08f), At(0.40f, 0.14f), At(0.16f, 0.04f)),
                At(0.05f, 0.12f), At(1.0f, -0.2f), 0.05f,
                (Hex("#C8F2FCFF"), 0), (Hex("#E08CD8FF"), 0.45f), (Hex("#E06FA0F4"), 0.75f), (Hex("#90B79CF6"), 1));
            // Outwards the icicles get thinner and lean more: the first moves 0.015 sideways from
            // foot to tip, the last 0.16. Widths are in thousandths, so 62 means 0.062.
            foreach (var (foot, low, tip, high, width) in new[]
            {
                (0.11f, 0.19f, 0.125f, 0.46f, 62), (0.225f, 0.235f, 0.26f, 0.43f, 54), (0.34f, 0.265f, 0.41f, 0.42f, 48),
                (0.46f, 0.275f, 0.57f, 0.41f, 44), (0.58f, 0.26f, 0.72f, 0.38f, 40), (0.70f, 0.22f, 0.86f, 0.33f, 34),
            })
                Icicle(p, At(foot, low), At(tip, high), width / 1000f);
            p.Drop(At(0.82f, 0.10f), At(0.95f, -0.33f), 0.045f, SKColors.White, -0.12f);
            p.Drop(At(0.90f, 0.12f), At(1.04f, -0.20f), 0.028f, Sky, -0.1f);
            p.Flake(At(0.80f, -0.30f), 0.080f, SKColors.White, 0.2f);
            p.Flake(At(0.64f, -0.345f), 0.042f, SKColors.White, 0.5f);
            p.Glitter(At(0.70f, 0.10f), At(0.34f, 0.20f), 34, SKColors.White, 8);
        });
        // The middle icicle is the tallest and widest, and comes after both sides so that it
        // stands in front of its neighbours. The stone then covers its foot.
        Icicle(p, At(0, 0.18f), At(0, 0.52f), 0.080f);
        p.Star(At(0, 0.14f), 0.074f, Deep, 4, 0.55f);
        p.Star(At(0, 0.14f), 0.052f, Hex("#5CC8FF"), 4, 0.55f);
        p.Dot(At(-0.012f, 0.155f), 0.011f, SKColors.White);
        // Three beads run down the nose from y = 0.045 to -0.045, shrinking from 0.014 to 0.008.
        for (var i = 0; i < 3; i++)
            p.Dot(At(0, 0.045f - 0.045f * i), 0.014f - 0.003f * i, SKColors.White);
    }

    static void Icicle(FacePainter p, Vector2 foot, Vector2 tip, float width)
    {
        // The pale core is narrower and stops at 93 % of the way, which leaves a blue edge all
        // round and a blue point. A width of 0.062 gives an edge shape of about 0.09.
        p.Drop(foot, tip, width * 1.45f, Deep);
        p.Drop(foot, Vector2.Lerp(foot, tip, 0.93f), width, Ice);
        p.Dot(foot - At(0, 0.045f), 0.013f, SKColors.White);
    }
}
