/*
 * Supplies one make-up collection in rainbow colours: small signs for liner and cheeks, and a
 * painting for both cheeks. EyePatterns.Liner and FacePatterns.Cheeks call the two signs from
 * inside OnBothSides, so a sign draws one side only; the painting is called once and has to ask
 * for both sides itself. Arch serves the cheek sign and the painting alike.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Rainbow
{
    static readonly SKColor[] Colors = [.. "#F2486E #FF9440 #FFD83E #56CC7C #4A9CF0 #9468E8".Split(' ').Select(Hex)];

    public static readonly Collection Collection =
        Collection.Of("Rainbow", "#FFD83E #56CC7C #4A9CF0", "#F2486E", "#9468E8",
            "#F2486E #FF9440 #FFD83E #56CC7C #4A9CF0 #9468E8", "#FF8C6A") with
        {
            LinerSign = p =>
            {
                p.Drop(At(0.66f, -0.23f), At(0.83f, -0.03f), 0.046f, Colors[2], -0.12f);
                p.Drop(At(0.64f, -0.29f), At(0.83f, -0.12f), 0.046f, Colors[3], -0.12f);
                p.Drop(At(0.61f, -0.35f), At(0.82f, -0.21f), 0.046f, Colors[4], -0.12f);
            },
            CheekSign = p =>
            {
                // Index 1 is left out: i = 0, 1, 2, 3 takes colours 0, 2, 3, 4, at radii 0.095,
                // 0.075, 0.055 and 0.035. The width is a little more than the step of 0.020, so
                // the bands touch.
                for (var i = 0; i < 4; i++)
                    Arch(p, At(0.60f, -0.45f), 0.095f - 0.020f * i, Colors[i == 0 ? 0 : i + 1], 0.021f);
            },
            Painting = OverTheCheeks,
        };

    /// <summary>
    /// Half a turn over the top: t = 0 is the end with the smaller x, 0.5 the crown. The foot is
    /// the middle between both ends.
    /// </summary>
    static void Arch(FacePainter p, Vector2 foot, float radius, SKColor color, float width) =>
        p.Line(Along(24, t => foot + At(-MathF.Cos(t * MathF.PI), MathF.Sin(t * MathF.PI)) * radius), color, width, 0.002f);

    /// <summary>One on each cheek, from cloud to cloud, and a trail of hearts over the nose.</summary>
    static void OverTheCheeks(FacePainter p)
    {
        const float width = 0.034f, widest = 0.255f;
        var foot = At(0.62f, -0.61f);
        p.OnBothSides(() =>
        {
            // White first: the outermost colour then covers its inner part and leaves a thin rim.
            Arch(p, foot, widest + width * 0.6f, SKColors.White, width);
            for (var i = 0; i < Colors.Length; i++)
                Arch(p, foot, widest - width * i, Colors[i], width * 1.25f);
            // After the arches, to hide their ends, which lie 0.085 to 0.255 from the foot.
            Cloud(p, foot + At(-0.170f, -0.02f), 0.80f);
            Cloud(p, foot + At(0.175f, -0.02f), 0.90f);
            p.Heart(At(0.215f, -0.395f), 0.034f, Colors[0], 0.2f);
            p.Heart(At(0.115f, -0.365f), 0.024f, Colors[1], -0.15f);
            p.Sparkle(At(0.33f, -0.405f), 0.024f, SKColors.White);
            p.Sparkle(At(0.93f, -0.33f), 0.034f, Colors[2]);
        });
        p.Heart(At(0, -0.355f), 0.030f, Colors[5]);
    }

    static void Cloud(FacePainter p, Vector2 middle, float size)
    {
        (Vector2 At, float Radius)[] balls =
            [(At(-0.085f, -0.015f), 0.052f), (At(-0.020f, 0.030f), 0.068f), (At(0.060f, 0.012f), 0.060f),
            (At(0, -0.035f), 0.058f)];
        // All the blue goes before any white, or the shade of one ball would fall on its
        // neighbour. Larger and a little lower, it shows mostly underneath.
        foreach (var (at, radius) in balls)
            p.Dot(middle + (at - At(0, 0.014f)) * size, radius * size * 1.12f, Hex("#8FB4EC"));
        foreach (var (at, radius) in balls)
            p.Dot(middle + at * size, radius * size, SKColors.White);
    }
}
