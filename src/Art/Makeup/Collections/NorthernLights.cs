/*
 * Builds the northern lights make-up, with bands of light for the liner, glitter for the cheek and
 * a night-sky mask for the whole face. Mask fills both halves with dark sky, then has Curtains lay
 * translucent light over it before stars and silver dots are set on top. One outline, half, serves
 * both the fill and the dots along its edge. The pieces on the nose come last and are drawn once.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class NorthernLights
{
    static readonly SKColor Night = Hex("#2E2A8C"), Silver = Hex("#E8F4FF");

    public static readonly Collection Collection =
        Collection.Of("Northern Lights", "#A8F4D0 #38C8C8 #5848C8", "#1B1B7E", "#2E2A8C", "#8C48D8 #6C3CD0 #2CC0B8",
            "#C07CF0") with
        {
            LinerSign = p =>
            {
                p.Drop(At(0.64f, -0.27f), At(0.83f, -0.07f), 0.054f, Hex("#38C8C8"), -0.12f);
                p.Drop(At(0.62f, -0.35f), At(0.83f, -0.17f), 0.050f, Hex("#7CF0C0"), -0.12f);
            },
            CheekSign = p => p.Glitter(At(0.60f, -0.40f), At(0.14f, 0.10f), 30, SKColors.White, 3, 0.007f),
            Painting = Mask,
        };

    /// <summary>Night sky with curtains of light.</summary>
    static void Mask(FacePainter p)
    {
        var half = Round(
            At(0, 0.16f), At(0.16f, 0.27f), At(0.44f, 0.34f), At(0.78f, 0.38f), At(1.10f, 0.44f), At(1.02f, 0.16f),
            At(0.93f, -0.12f),
            At(0.76f, -0.32f), At(0.46f, -0.385f), At(0.20f, -0.32f), At(0, -0.20f));
        // Both halves of the sky are laid before any light, so that no sky covers lights already
        // drawn. The middle colour sits at 0.45 of the way from 0.42 to -0.40, at about y = 0.05.
        p.OnBothSides(() => p.Blend(half, At(0, 0.42f), At(0, -0.40f), 0.006f, (Hex("#1B1B5E"), 0), (Night, 0.45f),
            (Hex("#3F2C96"), 1)));
        p.OnBothSides(() =>
        {
            Curtains(p);
            foreach (var (x, y, size) in new[] { (0.86f, 0.02f, 34), (0.76f, -0.24f, 26), (1.00f, 0.32f, 30),
                (0.56f, -0.345f, 17), (0.30f, 0.25f, 17), (0.93f, 0.17f, 16) })
                p.Sparkle(At(x, y), size / 1000f, SKColors.White);
            p.Glitter(At(0.55f, -0.03f), At(0.48f, 0.33f), 46, Silver, 5, 0.005f);
            // Picks every sixth point of the rounded outline, up to index 94, so half needs at
            // least 95 points, far more than the eleven given to Round. Dot radii alternate
            // between 0.008 and 0.013.
            for (var i = 0; i < 16; i++)
                p.Dot(half[4 + i * 6], 0.008f + 0.005f * (i % 2), Silver);
        });
        // Carries the mask down the nose, beyond its edge at y = -0.20, and covers the line where
        // the halves meet.
        p.Drop(At(0, -0.02f), At(0, -0.30f), 0.05f, Night);
        p.Star(At(0, 0.075f), 0.062f, Hex("#FFE27A"), 5, 0.5f);
    }

    static void Curtains(FacePainter p)
    {
        // Eleven rays stand 0.092 apart and are 0.095 wide, so they merge into one curtain. Its
        // foot waves and climbs outwards, from (0.06, 0.13) to about (0.98, 0.29), and the second
        // sine varies the height between 0.12 and 0.22.
        for (var i = 0; i < 11; i++)
        {
            var t = i / 10f;
            var (x, y) = (0.06f + 0.92f * t, 0.13f + 0.075f * MathF.Sin(t * 7.5f) + 0.09f * t);
            p.Drop(At(x, y), At(x + 0.03f, y + 0.17f + 0.05f * MathF.Sin(t * 11)), 0.095f,
                Hex(i % 2 == 0 ? "#B04DF0C0" : "#9038D8E8"), soft: 0.030f);
            // A shorter, pale green stroke over the foot of each ray makes the lower hem the
            // brightest part.
            p.Drop(At(x, y - 0.01f), At(x + 0.01f, y + 0.08f), 0.080f, Hex("#A0C8FFB0"), soft: 0.022f);
        }
        // A second, pink curtain under the eye, rising from (0.62, -0.30) to about (0.87, -0.01).
        // Steps of about 0.055 against a width of 0.070 let the strokes overlap.
        for (var i = 0; i < 8; i++)
        {
            var at = At(0.62f + 0.036f * i, -0.30f + 0.042f * i);
            p.Drop(at, at + At(0.04f, 0.13f), 0.070f, Hex("#90F078D8"), soft: 0.030f);
        }
    }
}
