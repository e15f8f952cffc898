using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Art.Places.Modelling;

/// <summary>Stars for a <see cref="SkyPainter"/>, more of them high up. Heights are rows from the top of its picture.</summary>
sealed record Stars(int Count, int Seed)
{
    public SKColor Color { get; init; } = SKColors.White;

    /// <summary>None stands below it.</summary>
    public float Lowest { get; init; }

    /// <summary>Above 1: how much they crowd towards the top.</summary>
    public float Crowded { get; init; } = 1.4f;

    /// <summary>They grow paler downwards; here nothing would be left of them.</summary>
    public float Gone { get; init; } = 400;

    public float Faintest { get; init; } = 0.25f;

    /// <summary>Radius of the smallest, and how much larger the largest are.</summary>
    public float Smallest { get; init; } = 0.5f;
    public float Larger { get; init; } = 1;

    /// <summary>The higher, the fewer are large.</summary>
    public int FewLarge { get; init; } = 4;

    public void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var chance = new Random(Seed);
        for (var i = 0; i < Count; i++)
        {
            var y = Lowest * MathF.Pow(chance.NextSingle(), Crowded);
            paint.Color = Color.Fade((Faintest + (1 - Faintest) * chance.NextSingle()) * (1 - y / Gone));
            canvas.DrawCircle(chance.NextSingle() * SkyPainter.Width, y,
                Smallest + Larger * MathF.Pow(chance.NextSingle(), FewLarge), paint);
        }
    }
}
