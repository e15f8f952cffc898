/*
 * Builds the mermaid make-up: pearls for the liner and the cheek, and a painting of scales that
 * covers the cheeks. Scales puts down a coloured patch, strews a grid of scales over it and
 * finishes with shell, pearls and glitter. The grid is larger than the patch needs; Scale itself
 * drops the places outside an oval. Everything in the painting lies beside the middle, so all of
 * it runs inside OnBothSides.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Mermaid
{
    static readonly SKColor Sea = Hex("#2A5C9C"), Coral = Hex("#E0548C"), Mother = Hex("#9C7CC8");

    public static readonly Collection Collection =
        Collection.Of("Mermaid", "#F6A8E0 #4CC8D8 #1C7C9C", "#0C7C8C", "#1CA0A8", "#2CC4C0 #18A0A8 #B070E0", "#F48CB4") with
        {
            LinerSign = p =>
            {
                for (var i = 0; i < 3; i++)
                    p.Pearl(At(0.775f - 0.070f * i, -0.205f - 0.070f * i), 0.030f - 0.004f * i, Hex("#1C7C9C"));
            },
            CheekSign = p =>
            {
                for (var i = 0; i < 4; i++)
                    p.Pearl(At(0.54f + 0.068f * i, -0.385f + 0.045f * i), 0.017f - 0.001f * i, Mother);
            },
            Painting = Scales,
        };

    static void Scales(FacePainter p) => p.OnBothSides(() =>
    {
        p.Blend(
            Round(At(0.30f, -0.46f), At(0.56f, -0.37f), At(0.80f, -0.22f), At(0.96f, -0.18f), At(0.97f, -0.46f),
                At(0.80f, -0.72f), At(0.52f, -0.80f), At(0.32f, -0.64f)),
            At(0.30f, -0.55f), At(0.95f, -0.35f), 0.035f,
            (Hex("#D8F6A8E0"), 0), (Hex("#F0A98CF4"), 0.35f), (Hex("#F04CC8D8"), 0.7f), (Hex("#F02C9CB8"), 1));
        // Every second column is shifted by 0.044, half the row step of 0.088, so that the scales
        // interlock.
        for (var column = 0; column < 9; column++)
            for (var row = 0; row < 7; row++)
                Scale(p, At(0.40f + column * 0.060f, -0.765f + row * 0.088f + column % 2 * 0.044f));
        Shell(p, At(0.35f, -0.68f));
        // The square term bends the row upwards along the top of the patch: y climbs from -0.405
        // to -0.18, with steps growing from 0.025 to 0.065.
        for (var i = 0; i < 6; i++)
            p.Pearl(At(0.50f + 0.068f * i, -0.405f + 0.020f * i + 0.005f * i * i), 0.019f - 0.001f * i, Mother);
        p.Glitter(At(0.74f, -0.50f), At(0.24f, 0.24f), 26, SKColors.White, 21, 0.005f);
    });

    static void Scale(FacePainter p, Vector2 at)
    {
        // Dividing by the radii turns the oval into a unit circle. The first place, (0.40,
        // -0.765), gives about 1.87 and is skipped; column 4, row 3 gives about 0.03 and is drawn.
        if (((at - At(0.68f, -0.53f)) / At(0.30f, 0.235f)).LengthSquared() > 0.95f)
            return;
        // Half an oval, bulging towards the nose. It is 0.088 high like the row step, so its ends
        // touch those of the scales above and below; change both together.
        p.Line(Along(12, t => at + At(-0.050f * MathF.Sin(t * MathF.PI), -0.044f * MathF.Cos(t * MathF.PI))), Sea, 0.011f,
            0.002f);
        p.Drop(at + At(-0.030f, 0.014f), at + At(-0.022f, -0.018f), 0.013f, SKColors.White.WithAlpha(200));
    }

    static void Shell(FacePainter p, Vector2 foot)
    {
        // Five ribs fan out from the foot, 0.42 radians apart, with the middle one upright. Each
        // gets its dark and pale stroke before the next, so the dark edges stay visible between
        // them.
        for (var i = -2; i <= 2; i++)
        {
            var rib = At(MathF.Sin(i * 0.42f), MathF.Cos(i * 0.42f));
            p.Drop(foot + rib * 0.105f, foot, 0.062f, Coral);
            p.Drop(foot + rib * 0.098f, foot, 0.042f, Hex("#FFB8D0"));
        }
        // Hides the place where the ribs run together.
        p.Dot(foot, 0.020f, Coral);
    }
}
