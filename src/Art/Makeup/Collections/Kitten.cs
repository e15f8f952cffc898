/*
 * Builds the kitten make-up as a Collection whose delegates draw a heart on the cheek, marks at
 * the liner or a whole cat's face. Face lays down the soft white muzzle and chin first, then the
 * nose, then whiskers and hearts on top. Nose takes its colours as arguments, so that other cat
 * faces can call it too.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Kitten
{
    static readonly SKColor Dark = Hex("#5A3550");

    public static readonly Collection Collection =
        Collection.Of("Kitten", "#FFE8DC #F0A090 #8C5048", "#2E1C2A", "#2E1C2A", "#E8707C", "#FF8C8E") with
        {
            LinerSign = p =>
            {
                // Uses the same colour as the liner given above, so that this point near the nose
                // reads as part of it.
                p.Drop(At(0.150f, -0.16f), At(0.080f, -0.27f), 0.050f, Hex("#2E1C2A"));
                p.Heart(At(0.73f, -0.25f), 0.056f, Hex("#FF5C86"), 0.2f);
            },
            CheekSign = p => p.Heart(At(0.60f, -0.42f), 0.074f, Hex("#FF5C86"), 0.15f),
            Painting = Face,
        };

    static void Face(FacePainter p)
    {
        p.OnBothSides(() =>
        {
            p.Spot(At(0.62f, -0.45f), 0.30f, Hex("#F0FF8CBC"), 0.15f);
            p.Fill(Round(At(0, -0.42f), At(0.14f, -0.40f), At(0.27f, -0.46f), At(0.29f, -0.56f), At(0.19f, -0.64f),
                At(0, -0.62f)),
                SKColors.White.WithAlpha(245), 0.022f);
        });
        // The chin lies across the middle and is a whole oval, so it stays outside OnBothSides.
        p.Fill(Oval(At(0, -0.70f), At(0.12f, 0.07f)), SKColors.White.WithAlpha(235), 0.03f);
        Nose(p, Hex("#FF86AE"), Dark);
        p.OnBothSides(() =>
        {
            for (var i = 0; i < 3; i++)
            {
                // The whiskers fan out: the top one rises from -0.475 to -0.39, the third sinks
                // from -0.595 to -0.62 and is shorter. The last argument falls along with them,
                // from 0.05 to -0.01.
                p.Drop(At(0.30f, -0.475f - 0.060f * i), At(0.86f - 0.05f * i, -0.39f - 0.115f * i), 0.036f, Dark,
                    0.05f - 0.03f * i);
                // The remainder shifts the middle dot outwards, giving x = 0.135, 0.18, 0.135.
                p.Dot(At(0.135f + 0.045f * (i % 2), -0.465f - 0.035f * i), 0.0105f, Dark);
            }
            p.Heart(At(0.66f, -0.350f), 0.052f, Hex("#FF5C96"), 0.2f);
            p.Dot(At(0.75f, -0.335f), 0.010f, SKColors.White);
            p.Dot(At(0.575f, -0.385f), 0.009f, SKColors.White);
        });
        p.Glitter(At(0, -0.52f), At(0.24f, 0.08f), 12, Hex("#FFC8DC"), 4, 0.005f);
    }

    /// <summary>All cats have the same one, in their own colours.</summary>
    public static void Nose(FacePainter p, SKColor pink, SKColor dark)
    {
        // The outline already holds both halves, with x from -0.054 to 0.054, so call this outside
        // OnBothSides. The dark shape, grown to 1.2, goes under the pink one and remains as a rim.
        var tip = Round(At(0, -0.333f), At(0.050f, -0.350f), At(0.054f, -0.376f), At(0, -0.424f), At(-0.054f, -0.376f),
            At(-0.050f, -0.350f));
        p.Fill(tip.Grown(1.2f), dark, 0.004f);
        p.Fill(tip, pink, 0.004f);
        p.Drop(At(-0.012f, -0.352f), At(0.022f, -0.350f), 0.016f, SKColors.White.WithAlpha(208));
        p.Drop(At(0, -0.43f), At(0, -0.535f), 0.020f, dark);
    }
}
