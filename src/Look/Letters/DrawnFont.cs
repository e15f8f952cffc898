using System.Text;
using SkiaSharp;

namespace SnowTown.Look.Letters;

/// <summary>
/// The game's own letters, Latin and Cyrillic. Each is a centre line that is drawn with a round pen. On their grid capitals
/// reach from 0 down to the baseline at 70, small letters begin at 22, tails end at 92.
/// </summary>
public sealed class DrawnFont : Font
{
    const float UnitsPerSize = 118, Baseline = 70;
    const float Gap = 23.5f, Space = 47, ThinSpace = 43, DeepestKerning = 13;
    const float RegularPen = 11.5f, BoldPen = 14.5f;
    const int Bands = 13;

    /// <summary>Its lines, and how far it reaches to both sides at several heights.</summary>
    sealed record Letter(SKPath Regular, SKPath Bold, float Left, float Right, float[] LeftEdge, float[] RightEdge);

    readonly Dictionary<char, Letter?> _letters = [];

    /// <summary>Stands between thousands, and no line ends there.</summary>
    public const char Thin = '\u202F';

    public static DrawnFont Instance { get; } = new();

    public override float Middle => 0.297f;

    public override bool Has(int character) =>
        character is ' ' or Thin || (character < char.MaxValue && Find((char)character) != null);

    public override float Width(string text, float size, bool bold) => Lay(text, bold) * size / UnitsPerSize;

    public override IEnumerable<(Rune Letter, float X)> Letters(string text, float size, bool bold)
    {
        var letters = new List<(Rune, float)>();
        Lay(text, bold, (character, letter, x) =>
            letters.Add((new(character), (x + letter.Left - PenOf(bold)) * size / UnitsPerSize)));
        return letters;
    }

    public override SKPath Outline(string text, float size, bool bold)
    {
        using var all = new SKPathBuilder();
        Lay(text, bold, (_, letter, x) => all.AddPath(bold ? letter.Bold : letter.Regular, x, 0, SKPathAddMode.Append));
        var path = all.Detach();
        var scale = size / UnitsPerSize;
        path.Transform(SKMatrix.CreateScale(scale, scale).PreConcat(SKMatrix.CreateTranslation(0, -Baseline)));
        return path;
    }

    /// <summary>How far it reaches to each side of a line.</summary>
    static float PenOf(bool bold) => (bold ? BoldPen : RegularPen) / 2;

    /// <summary>Sets one letter beside the other and returns the width.</summary>
    float Lay(string text, bool bold, Action<char, Letter, float>? place = null)
    {
        var pen = PenOf(bold);
        var (x, end) = (pen, 0f);
        Letter? before = null;
        foreach (var character in text)
        {
            if (character is ' ' or Thin)
            {
                x = (before == null ? x : end + pen) + (character == Thin ? ThinSpace : Space) - Gap / 2;
                (before, end) = (null, x);
                continue;
            }
            if (Find(character) is not { } letter)
                continue;
            x += before == null ? -letter.Left : Distance(before, letter);
            place?.Invoke(character, letter, x);
            (before, end) = (letter, x + letter.Right + pen);
        }
        return end;
    }

    /// <summary>From one letter's origin to the next: as near as their shapes allow.</summary>
    static float Distance(Letter a, Letter b)
    {
        var (loose, tight) = (a.Right - b.Left + Gap, float.MinValue);
        for (var i = 0; i < Bands; i++)
            if (a.RightEdge[i] > float.MinValue && b.LeftEdge[i] < float.MaxValue)
                tight = Math.Max(tight, a.RightEdge[i] - b.LeftEdge[i] + Gap);
        return Math.Clamp(tight, loose - DeepestKerning, loose);
    }

    Letter? Find(char character)
    {
        lock (_letters)
        {
            if (!_letters.TryGetValue(character, out var letter))
                _letters[character] = letter = Accents.Line(character) is { } line ? Measure(line) : null;
            return letter;
        }
    }

    static Letter Measure(SKPath line)
    {
        float[] left = [.. Enumerable.Repeat(float.MaxValue, Bands)], right = [.. Enumerable.Repeat(float.MinValue, Bands)];
        using var walk = new SKPathMeasure(line);
        do
        {
            for (float way = 0; way <= walk.Length; way += 2)
                if (walk.GetPosition(way, out var point))
                    Widen(left, right, point);
        }
        while (walk.NextContour());
        var box = line.TightBounds;
        return new Letter(Draw(line, RegularPen), Draw(line, BoldPen), box.Left, box.Right, left, right);
    }

    static void Widen(float[] left, float[] right, SKPoint point)
    {
        for (var reach = -1; reach <= 1; reach++)
        {
            var band = Math.Clamp((int)((point.Y + 25 + reach * 7) / 9.5f), 0, Bands - 1);
            left[band] = Math.Min(left[band], point.X);
            right[band] = Math.Max(right[band], point.X);
        }
    }

    static SKPath Draw(SKPath line, float pen)
    {
        using var paint = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = pen, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round
        };
        return paint.GetFillPath(line, 4f)!;
    }
}
