using SkiaSharp;

namespace SnowTown.CoverShoot.Covers;

/// <summary>Knows where she is in a picture. Places are shares of it, from its upper left.</summary>
sealed class Outline
{
    const int Columns = 100, Rows = 125;
    const byte Solid = 60;
    const float Soles = 0.06f;

    readonly bool[] _taken = new bool[Columns * Rows];

    public Outline(SKBitmap girl)
    {
        using var small = girl.Resize(new SKSizeI(Columns, Rows),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var pixels = small.Pixels;
        for (var i = 0; i < pixels.Length; i++)
            _taken[i] = pixels[i].Alpha > Solid;
        var lowest = Math.Max(0, Array.LastIndexOf(_taken, true)) / Columns;
        float sum = 0, count = 0;
        for (var i = (int)(lowest - Soles * Rows) * Columns; i < _taken.Length; i++)
            if (i >= 0 && _taken[i])
                (sum, count) = (sum + i % Columns + 0.5f, count + 1);
        Feet = new(sum / MathF.Max(1, count) / Columns, (lowest + 1f) / Rows);
    }

    /// <summary>The middle of what she stands on.</summary>
    public Vector2 Feet { get; }

    /// <summary>How much of a rectangle she takes, 0 to 1.</summary>
    public float In(float x, float y, float width, float height)
    {
        float taken = 0, all = 0;
        for (var row = (int)(y * Rows); row < MathF.Min(Rows, (y + height) * Rows); row++)
            for (var column = (int)(x * Columns); column < MathF.Min(Columns, (x + width) * Columns); column++)
                (taken, all) = (taken + (_taken[row * Columns + column] ? 1 : 0), all + 1);
        return taken / all;
    }
}
