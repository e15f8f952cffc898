/*
 * Paints lipstick, gloss and blush from the colours of a collection. Lipstick and Gloss both build
 * on Lips, which fills each lip, darkens the line between them and the corners; each then adds its
 * own highlights, which must come last to stay visible. Cheeks puts down a soft spot and lets the
 * collection draw its sign over it.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Look;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup;

/// <summary>Lips and cheeks.</summary>
static class FacePatterns
{
    const float Rim = 0.010f;   // laughing lips stretch: colour reaches a little beyond them
    const float Corner = 0.17f;
    static readonly SKColor Dark = Hex("#A04048");

    /// <summary>
    /// Goes along the outer edge, moved outwards by the rim, and back along the line between the
    /// lips to close the outline. Upwards is positive, hence the two signs.
    /// </summary>
    public static IEnumerable<Vector2> Lip(bool upper, float rim = Rim) =>
        FacePainter.LipEdge(upper).Select(point => point + At(0, upper ? rim : -rim)).Concat(FacePainter.LipLine().Reverse());

    /// <param name="p">Of the face.</param>
    /// <param name="colors">From the middle to the corners.</param>
    static void Lips(FacePainter p, SKColor[] colors)
    {
        // Only the upper lip is mixed with the dark tone, which sets it off from the lower one.
        Fill(upper: true, 0.20f, 0.010f);
        Fill(upper: false, 0, 0.012f);
        // Needs at least one colour. It follows both fills, as it covers the seam between them.
        p.Line(FacePainter.LipLine(), colors[0].Mix(Dark, 0.85f).WithAlpha(225), 0.012f, 0.004f);
        p.OnBothSides(() => p.Spot(FaceChart.Mouth + At(0.166f, 0.027f), 0.024f,
            colors[^1].Mix(Dark, 0.7f).WithAlpha(150), 0.1f));

        // The colours are mirrored about the middle: a, b, c becomes c, b, a, b, c at 0, 0.25,
        // 0.5, 0.75 and 1. A single colour gets place 0, since the division would be 0 by 0.
        void Fill(bool upper, float dark, float soft) =>
            p.Blend(Lip(upper), FaceChart.Mouth - At(Corner, 0), FaceChart.Mouth + At(Corner, 0), soft,
            [.. colors.Reverse().Concat(colors.Skip(1))
                .Select((color, i) => (color.Mix(Dark, dark), colors.Length == 1 ? 0 : i / (colors.Length * 2 - 2f)))]);
    }

    public static void Lipstick(FacePainter p, Collection colors)
    {
        Lips(p, colors.Lips);
        Light(p, colors.Lips[0].Mix(SKColors.White, 0.75f).WithAlpha(170), 0.8f);
    }

    static void Light(FacePainter p, SKColor color, float size)
    {
        // The size scales the lights but not their places. Lipstick's 0.8 makes this one 0.053 by
        // 0.010.
        p.Fill(Oval(FaceChart.Mouth + At(0.012f, -0.050f), At(0.066f, 0.013f) * size), color, 0.016f);
        p.OnBothSides(() => p.Spot(FaceChart.Mouth + At(0.034f, 0.014f), 0.022f * size,
            color.WithAlpha((byte)(color.Alpha * 0.75f)), 0, 0.6f));
    }

    /// <summary>
    /// It covers, too: gloss and lipstick take each other's place. Its light is a wet arc, for white spots would be teeth.
    /// </summary>
    public static void Gloss(FacePainter p, Collection colors)
    {
        Lips(p, colors.Gloss);
        // The arc sags: both ends are at -0.050, its middle at -0.066. The dot after it continues
        // the arc beyond a gap.
        p.Line(Along(16, t => FaceChart.Mouth + At(-0.085f + 0.135f * t, -0.066f + 0.016f * MathF.Pow(2 * t - 1, 2))),
            SKColors.White.WithAlpha(235), 0.013f, 0.005f);
        p.Dot(FaceChart.Mouth + At(0.078f, -0.050f), 0.006f, SKColors.White);
        p.OnBothSides(() => p.Line(Along(8, t => FaceChart.Mouth + At(0.028f + 0.040f * t, 0.022f - 0.004f * t)),
            SKColors.White.WithAlpha(170), 0.007f, 0.004f));
    }

    public static void Cheeks(FacePainter p, Collection colors) => p.OnBothSides(() =>
    {
        // Spot before sign, or the blush would tint the sign. A collection may have no sign.
        p.Spot(At(0.52f, -0.42f), 0.27f, colors.Cheek.WithAlpha(200), 0.05f);
        colors.CheekSign?.Invoke(p);
    });
}
