using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Makeup;
using SnowTown.Look;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.SpaRoom;

/// <summary>Chocolate, jam, sun and frost: marks that tell of a good day, and never make her look sad.</summary>
static class Flaws
{
    public static readonly (string Name, Action<FacePainter> Draw)[] All =
    [
        ("cleanser_002", Crumbs), ("mask_004", Veil), ("noseStrip_001", Pepper), ("steam_001", Frost), ("pouch_001", HalfMoons), ("concealer", Sunburn),
    ];

    static void Crumbs(FacePainter p)
    {
        var (chocolate, jam, snow) = (Hex("#8A5230"), Hex("#E23C5C"), Hex("#7C88B0"));
        p.Fill(Round(At(0.13f, -0.70f), At(0.24f, -0.66f), At(0.36f, -0.70f), At(0.34f, -0.78f), At(0.20f, -0.80f), At(0.11f, -0.77f)), chocolate, 0.006f);
        p.Drop(At(0.30f, -0.72f), At(0.50f, -0.60f), 0.060f, chocolate, 0.15f);
        p.Dot(At(0.47f, -0.72f), 0.020f, chocolate);
        p.Drop(At(0.17f, -0.70f), At(0.27f, -0.69f), 0.018f, chocolate.Mix(SKColors.White, 0.45f));
        p.Dot(At(-0.50f, -0.50f), 0.058f, jam);
        p.Drop(At(-0.48f, -0.53f), At(-0.42f, -0.62f), 0.044f, jam);
        p.Dot(At(-0.515f, -0.485f), 0.014f, SKColors.White.WithAlpha(220));
        p.Fill(Oval(At(0.30f, 0.255f), At(0.052f, 0.040f)), snow.WithAlpha(190), 0.010f);   // a paw
        foreach (var (x, y) in new[] { (0.225f, 0.30f), (0.272f, 0.335f), (0.328f, 0.335f), (0.375f, 0.30f) })
            p.Dot(At(x, y), 0.019f, snow.WithAlpha(190));
    }

    /// <summary>Dull skin; a mask brings back its light.</summary>
    static void Veil(FacePainter p) => p.Fill(Oval(At(0, -0.26f), At(0.88f, 0.66f)), Hex("#B4AECB").WithAlpha(78), 0.12f);

    static void Pepper(FacePainter p)
    {
        var chance = new Random(5);
        for (var i = 0; i < 9; i++)
            p.Dot(At(-0.072f + 0.072f * (i % 3) + 0.02f * chance.NextSingle(), -0.30f - 0.045f * (i / 3) - 0.015f * chance.NextSingle()), 0.0085f, Hex("#7C5A50").WithAlpha(210));
    }

    static void Frost(FacePainter p) => p.OnBothSides(() =>
    {
        p.Flake(At(0.60f, -0.50f), 0.115f, Hex("#F4FAFF").WithAlpha(205), 0.2f, 0.11f);
        p.Flake(At(0.40f, 0.28f), 0.080f, Hex("#F4FAFF").WithAlpha(190), 0.5f, 0.11f);
        p.Flake(At(0.80f, -0.34f), 0.060f, Hex("#F4FAFF").WithAlpha(180), 0.1f, 0.12f);
    });

    static void HalfMoons(FacePainter p) => p.OnBothSides(() => p.Fill(
        Along(24, t => EyePatterns.Rim(-0.14f - 0.72f * t, 1.10f)).Concat(Along(24, t => EyePatterns.Rim(-0.86f + 0.72f * t, 1.10f + 0.36f * MathF.Sin(t * MathF.PI)))),
        Hex("#A890D8").WithAlpha(105), 0.026f));

    static void Sunburn(FacePainter p) => p.OnBothSides(() =>
    {
        p.Spot(At(0.56f, -0.44f), 0.18f, Hex("#FF7A5C").WithAlpha(88), 0.15f);
        p.Spot(At(0.22f, -0.42f), 0.10f, Hex("#FF7A5C").WithAlpha(78), 0.15f);
    });
}
