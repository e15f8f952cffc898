/*
 * Paints marks onto a face and, apart from them, a small strawberry. SpaFamily.Make walks All and
 * hands each Draw a FacePainter, so a new mark needs only a method and an entry there. Strawberry
 * is called by name and gets a plain canvas instead. On the face y grows upward; on the
 * strawberry's canvas it grows downward.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Makeup;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.SpaRoom;

/// <summary>Cocoa, strawberries, sun and frost: marks that tell of a good day, and never make her look sad.</summary>
static class Flaws
{
    /// <summary>
    /// Each name becomes the end of a pack entry, such as "Spa/steam_001", so renaming one renames
    /// the picture.
    /// </summary>
    public static readonly (string Name, Action<FacePainter> Draw)[] All =
    [
        ("cleanser_002", Crumbs), ("mask_004", Veil), ("noseStrip_001", Pepper), ("steam_001", Frost), ("pouch_001", HalfMoons),
        ("concealer", Sunburn),
    ];

    /// <summary>A moustache of cocoa with turned-up ends, and the paw of whoever wanted some.</summary>
    static void Crumbs(FacePainter p)
    {
        var (cocoa, foam) = (Hex("#8C5634"), Hex("#C08A62"));
        p.OnBothSides(() =>
        {
            // The outline starts and ends at x = 0, so the two halves meet in the middle of the
            // lip.
            p.Fill(Round(At(0, -0.412f), At(0.07f, -0.372f), At(0.15f, -0.378f), At(0.225f, -0.412f), At(0.285f, -0.395f),
                At(0.300f, -0.325f), At(0.345f, -0.360f),
                At(0.330f, -0.455f), At(0.245f, -0.508f), At(0.14f, -0.510f), At(0.05f, -0.486f), At(0, -0.474f)), cocoa, 0.008f);
            p.Fill(Round(At(0.045f, -0.405f), At(0.11f, -0.398f), At(0.19f, -0.428f), At(0.11f, -0.424f)), foam, 0.008f);
        });
        p.Dot(At(-0.19f, -0.540f), 0.018f, cocoa);
        // Drawn outside OnBothSides, so the paw is on one side only. Its four toes lie evenly
        // about the oval's middle at x = -0.58.
        p.Fill(Oval(At(-0.58f, -0.52f), At(0.075f, 0.055f)), cocoa, 0.008f);
        foreach (var (x, y) in new[] { (-0.685f, -0.465f), (-0.620f, -0.420f), (-0.540f, -0.420f), (-0.475f, -0.465f) })
            p.Dot(At(x, y), 0.028f, cocoa);
    }

    /// <summary>Dull skin; a mask brings back its light.</summary>
    static void Veil(FacePainter p) => p.Fill(Oval(At(0, -0.26f), At(0.88f, 0.66f)), Hex("#B4AECB").WithAlpha(52), 0.12f);

    static void Pepper(FacePainter p)
    {
        // The fixed seed gives the same dots on every run. In the loop i % 3 is the column and i /
        // 3 the row: dot 5 starts from x 0.072, y -0.345 before its small random shift.
        var chance = new Random(5);
        for (var i = 0; i < 9; i++)
            p.Dot(At(-0.072f + 0.072f * (i % 3) + 0.02f * chance.NextSingle(),
                -0.30f - 0.045f * (i / 3) - 0.015f * chance.NextSingle()), 0.0085f, Hex("#7C5A50").WithAlpha(210));
    }

    static void Frost(FacePainter p) => p.OnBothSides(() =>
    {
        p.Flake(At(0.72f, -0.30f), 0.085f, Hex("#FFFFFF").WithAlpha(215), 0.2f, 0.13f);
        p.Flake(At(0.46f, 0.33f), 0.075f, Hex("#FFFFFF").WithAlpha(205), 0.5f, 0.13f);
    });

    /// <summary>
    /// The outline goes out along the rim at 1.10 and comes back over a bulge that reaches 1.46
    /// halfway. The sine is zero at both ends, so the two edges meet there in points.
    /// </summary>
    static void HalfMoons(FacePainter p) => p.OnBothSides(() => p.Fill(
        Along(24, t => EyePatterns.Rim(-0.14f - 0.72f * t, 1.10f))
            .Concat(Along(24, t => EyePatterns.Rim(-0.86f + 0.72f * t, 1.10f + 0.36f * MathF.Sin(t * MathF.PI)))),
        Hex("#B8A0E6").WithAlpha(88), 0.026f));

    static void Sunburn(FacePainter p) => p.OnBothSides(() =>
    {
        p.Spot(At(0.56f, -0.44f), 0.18f, Hex("#FF7A5C").WithAlpha(70), 0.12f);
        p.Spot(At(0.22f, -0.42f), 0.10f, Hex("#FF7A5C").WithAlpha(52), 0.12f);
    });

    /// <summary>A tiny strawberry, for a square of 64.</summary>
    public static void Strawberry(SKCanvas canvas)
    {
        void Fill(SKColor color, string shape)
        {
            using var path = SKPath.ParseSvgPathData(shape);
            using var paint = new SKPaint { Color = color, IsAntialias = true };
            canvas.DrawPath(path, paint);
        }
        Fill(Hex("#F2566E"), "M32 62 C18 56 6 38 9 26 C12 14 24 14 32 18 C40 14 52 14 55 26 C58 38 46 56 32 62 Z");
        Fill(Hex("#FF93A2"), "M17 24 C21 19 28 21 26 27 C24 33 15 33 17 24 Z");
        // Each seed is a diamond 4 wide and 6 high around its point. Whole numbers keep the path
        // text free of a decimal sign, which would change with the culture.
        foreach (var (x, y) in new[] { (24, 39), (40, 30), (41, 43), (32, 50), (32, 33) })
            Fill(Hex("#FFE08A"), $"M{x} {y - 3} L{x + 2} {y} L{x} {y + 3} L{x - 2} {y} Z");
        Fill(Hex("#58BE6E"), "M32 18 L16 21 L22 12 L14 5 L27 7 L32 1 L37 7 L50 5 L42 12 L48 21 Z");
    }
}
