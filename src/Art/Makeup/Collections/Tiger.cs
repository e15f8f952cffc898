/*
 * Supplies a make-up collection with tiger stripes for liner and cheeks, and a tiger's face as the
 * painting. On each side the face goes from coat to white patches to stripes, each layer covering
 * the one before; the nose, borrowed from Kitten, is drawn once and last. The two signs leave
 * mirroring to their callers.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Tiger
{
    static readonly SKColor Black = Hex("#2E1C2A");

    public static readonly Collection Collection =
        Collection.Of("Tiger", "#FFE08A #FF9A3C #8C3C1E", "#2E1C2A", "#C8501E", "#FF9A2E #FF6A2E #D83A28", "#FF9F5A") with
        {
            LinerSign = p =>
            {
                p.Drop(At(0.82f, -0.16f), At(0.67f, -0.235f), 0.052f, Hex("#FFB03E"));
                p.Drop(At(0.82f, -0.26f), At(0.62f, -0.315f), 0.052f, Black);
                p.Drop(At(0.78f, -0.365f), At(0.57f, -0.375f), 0.046f, Hex("#FFB03E"));
            },
            CheekSign = p =>
            {
                // The outer ends step down by 0.055 but the inner ones by 0.045, so the stripes
                // draw together towards the nose: the first falls by 0.05 on its way, the last by
                // only 0.03.
                for (var i = 0; i < 3; i++)
                    p.Drop(At(0.75f, -0.335f - 0.055f * i), At(0.55f, -0.385f - 0.045f * i), 0.032f, Hex("#8C3C1E"), -0.08f);
            },
            Painting = Face,
        };

    static void Face(FacePainter p)
    {
        p.OnBothSides(() =>
        {
            p.Blend(
                Round(At(0.05f, -0.36f), At(0.28f, -0.37f), At(0.62f, -0.35f), At(0.90f, -0.20f), At(1.00f, -0.36f),
                    At(0.86f, -0.70f),
                    At(0.50f, -0.90f), At(0.12f, -0.94f), At(0.02f, -0.62f)),
                At(0.15f, -0.5f), At(1.0f, -0.4f), 0.025f, (Hex("#FFD45C"), 0), (Hex("#FF9F2E"), 0.45f), (Hex("#F0702A"), 1));
            // Half a muzzle, closed along x = 0, where it meets its mirror image.
            p.Fill(Round(At(0, -0.42f), At(0.15f, -0.40f), At(0.30f, -0.47f), At(0.32f, -0.57f), At(0.20f, -0.66f),
                At(0, -0.64f)),
                SKColors.White, 0.018f);
            p.Fill(Round(At(0, -0.70f), At(0.16f, -0.72f), At(0.17f, -0.84f), At(0, -0.90f)), SKColors.White.WithAlpha(240),
                0.022f);
            Stripes(p);
        });
        Kitten.Nose(p, Hex("#F2708C"), Black);
    }

    static void Stripes(FacePainter p)
    {
        // Six stripes from the edge of the face inwards, from beside the eye down to the chin.
        // Their inner ends all aim at the muzzle yet stop short of the white patches; keep that
        // gap when moving one.
        p.Drop(At(0.96f, -0.24f), At(0.64f, -0.37f), 0.056f, Black, -0.10f);
        p.Drop(At(0.98f, -0.36f), At(0.58f, -0.46f), 0.064f, Black, -0.10f);
        p.Drop(At(0.92f, -0.50f), At(0.52f, -0.56f), 0.062f, Black, -0.10f);
        p.Drop(At(0.82f, -0.66f), At(0.46f, -0.66f), 0.056f, Black, -0.10f);
        p.Drop(At(0.64f, -0.80f), At(0.36f, -0.73f), 0.050f, Black, -0.10f);
        p.Drop(At(0.40f, -0.90f), At(0.24f, -0.79f), 0.040f, Black, -0.08f);
        // Whiskers fan out: the first rises from -0.48 to -0.445, the last sinks from -0.57 to
        // -0.585. They start on the white muzzle and show only where they reach the coat.
        for (var i = 0; i < 3; i++)
            p.Drop(At(0.25f, -0.48f - 0.045f * i), At(0.42f, -0.445f - 0.07f * i), 0.016f, SKColors.White, 0.04f);
        // The remainder sets the dots in a zigzag, x going 0.125, 0.170, 0.125, 0.170 on the way
        // down.
        for (var i = 0; i < 4; i++)
            p.Dot(At(0.125f + 0.045f * (i % 2), -0.455f - 0.032f * i), 0.0105f, Black);
    }
}
