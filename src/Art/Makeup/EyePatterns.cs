using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Look;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup;

/// <summary>Shadow, liner and lashes. What is drawn below the crease of a lid is seen when she closes her eyes.</summary>
static class EyePatterns
{
    public static readonly SKColor LashRoot = Hex("#2E1C20");

    const float Outer = -0.06f, Inner = 1.02f;   // corners of the eye, in half turns

    /// <summary>Round the eye, so much farther out than the edge of the lids.</summary>
    public static Vector2 Rim(float halfTurns, float grow) => FacePainter.EyePoint(1, MathF.PI * halfTurns, grow);

    /// <summary>What she shows when she closes her eyes.</summary>
    public static IEnumerable<Vector2> Lid(float grow) =>
        Along(32, t => Rim(Outer + (Inner - Outer) * t, grow)).Concat(Along(32, t => Rim(Inner + (Outer - Inner) * t, 0.80f)));

    /// <summary>Three colours that run into each other, and glitter above the crease: a closing lid would stretch it.</summary>
    public static void Shadow(FacePainter p, Collection colors) => p.OnBothSides(() =>
    {
        Layer(1.44f, 0.055f, 0.72f);
        Layer(1.20f, 0.022f, 1);
        var chance = new Random(4);
        for (var i = 0; i < 22; i++)
            Speck(Rim(0.16f + 0.68f * chance.NextSingle(), 1.46f + 0.16f * chance.NextSingle()),
                0.003f + 0.004f * chance.NextSingle());

        // Flat, as the skin there still goes down a little with the lid.
        void Speck(Vector2 at, float radius) => p.Fill(Oval(at, At(radius, radius * 0.5f)), SKColors.White, 0.004f);

        void Layer(float grow, float soft, float strength) => p.Blend(Lid(grow), At(0.16f, -0.1f), At(0.70f, 0.05f), soft,
            [.. colors.Shadow.Select((color, i) => (color.WithAlpha((byte)(255 * strength)), i / 2f))]);
    });

    /// <summary>Below the lashes and out into a wing.</summary>
    public static void Liner(FacePainter p, Collection colors) => p.OnBothSides(() =>
    {
        p.Line(Along(28, t => Rim(Outer + t, 1.04f)), colors.Liner, 0.030f, 0.004f);
        p.Fill(Along(24, t => Rim(-0.70f * t, 1.02f)).Concat(Along(24, t => Rim(-0.70f * (1 - t), 1.02f + 0.26f * t))),
            colors.Liner, 0.003f);
        p.Drop(Rim(-0.08f, 1.02f), At(0.835f, 0.06f), 0.100f, colors.Liner, -0.12f, 0.003f);
        colors.LinerSign?.Invoke(p);
    });

    /// <summary>On the lashes' own map, which runs from root to tip and along the lid.</summary>
    public static Texture Lashes(Collection colors, int size)
    {
        var texture = new Texture(size, size);
        var pixels = texture.Pixels();
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = Pixel(LashRoot.Mix(colors.Lash, MathF.Sqrt(i % size / (size - 1f))));
        return texture;
    }

    public static Rgba Pixel(SKColor color) => new(color.Red, color.Green, color.Blue, color.Alpha);
}
