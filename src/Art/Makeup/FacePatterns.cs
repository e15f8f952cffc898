using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Look;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup;

/// <summary>Lips and cheeks.</summary>
static class FacePatterns
{
    const float Rim = 0.010f;   // laughing lips stretch: colour reaches a little beyond them
    static readonly SKColor Dark = Hex("#A04048");

    public static IEnumerable<Vector2> Lip(bool upper, float rim = Rim) =>
        FacePainter.LipEdge(upper).Select(point => point + At(0, upper ? rim : -rim)).Concat(FacePainter.LipLine().Reverse());

    static void Lips(FacePainter p, SKColor color)
    {
        p.Fill(Lip(upper: true), color.Mix(Dark, 0.20f), 0.010f);
        p.Fill(Lip(upper: false), color, 0.012f);
        p.Line(FacePainter.LipLine(), color.Mix(Dark, 0.85f).WithAlpha(225), 0.012f, 0.004f);
        p.OnBothSides(() => p.Spot(FaceChart.Mouth + At(0.166f, 0.027f), 0.024f, color.Mix(Dark, 0.7f).WithAlpha(150), 0.1f));
    }

    static void Light(FacePainter p, SKColor color, float size)
    {
        p.Fill(Oval(FaceChart.Mouth + At(0.012f, -0.050f), At(0.066f, 0.013f) * size), color, 0.016f);
        p.OnBothSides(() => p.Spot(FaceChart.Mouth + At(0.034f, 0.014f), 0.022f * size, color.WithAlpha((byte)(color.Alpha * 0.75f)), 0, 0.6f));
    }

    public static void Lipstick(FacePainter p, Collection colors)
    {
        Lips(p, colors.Lips);
        Light(p, colors.Lips.Mix(SKColors.White, 0.75f).WithAlpha(170), 0.8f);
    }

    /// <summary>It covers, too: gloss and lipstick take each other's place.</summary>
    public static void Gloss(FacePainter p, Collection colors)
    {
        Lips(p, colors.Lips.Mix(SKColors.White, 0.34f));
        Light(p, SKColors.White.WithAlpha(235), 1.25f);
        p.Glitter(FaceChart.Mouth + At(0, -0.020f), At(0.12f, 0.030f), 20, SKColors.White, 5, 0.0045f);
    }

    public static void Cheeks(FacePainter p, Collection colors) => p.OnBothSides(() =>
    {
        p.Spot(At(0.52f, -0.42f), 0.27f, colors.Cheek.WithAlpha(200), 0.05f);
        colors.CheekSign?.Invoke(p);
    });
}
