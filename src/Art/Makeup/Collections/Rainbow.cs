using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Makeup.Strokes;

namespace SnowTown.Art.Makeup.Collections;

static class Rainbow
{
    static readonly SKColor[] Colors = [.. "#F2486E #FF9440 #FFD83E #56CC7C #4A9CF0 #9468E8".Split(' ').Select(Hex)];

    public static readonly Collection Collection =
        Collection.Of("Rainbow", "#FFD83E #56CC7C #4A9CF0", "#F2486E", "#9468E8", "#F2486E #FF9440 #FFD83E #56CC7C #4A9CF0 #9468E8", "#FF8C6A") with
        {
            LinerSign = p =>
            {
                p.Drop(At(0.71f, -0.16f), At(0.88f, 0.01f), 0.034f, Colors[2], -0.12f);
                p.Drop(At(0.70f, -0.20f), At(0.88f, -0.06f), 0.034f, Colors[4], -0.12f);
            },
            CheekSign = p =>
            {
                for (var i = 0; i < 4; i++)
                    Arch(p, At(0.60f, -0.45f), 0.095f - 0.020f * i, Colors[i == 0 ? 0 : i + 1], 0.021f);
            },
            Painting = OverTheNose,
        };

    static void Arch(FacePainter p, Vector2 foot, float radius, SKColor color, float width) =>
        p.Line(Along(16, t => foot + At(-MathF.Cos(t * MathF.PI), MathF.Sin(t * MathF.PI)) * radius), color, width, 0.002f);

    /// <summary>From cheek to cheek, and a cloud on each.</summary>
    static void OverTheNose(FacePainter p)
    {
        const float width = 0.036f;
        for (var i = 0; i < Colors.Length; i++)
            p.Line(Along(40, t => At(0.60f * (2 * t - 1), -0.270f - width * i * 0.93f - 0.245f * MathF.Pow(MathF.Abs(2 * t - 1), 2.4f))),
                Colors[i], width * 1.22f, 0.003f);
        p.OnBothSides(() =>
        {
            (Vector2 At, float Radius)[] cloud =
            [
                (At(0.50f, -0.655f), 0.062f), (At(0.585f, -0.615f), 0.080f), (At(0.685f, -0.600f), 0.085f), (At(0.775f, -0.635f), 0.066f),
                (At(0.64f, -0.675f), 0.070f),
            ];
            foreach (var (at, radius) in cloud)
                p.Dot(at - At(0, 0.012f), radius * 1.10f, Hex("#8FB4EC"));
            foreach (var (at, radius) in cloud)
                p.Dot(at, radius, SKColors.White);
            p.Heart(At(0.76f, -0.45f), 0.038f, Hex("#FF5C96"), -0.25f);
            p.Heart(At(0.85f, -0.53f), 0.025f, Hex("#FFB03E"), 0.2f);
            p.Sparkle(At(0.80f, -0.36f), 0.026f, SKColors.White);
        });
    }
}
