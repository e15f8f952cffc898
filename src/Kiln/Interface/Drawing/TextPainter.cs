/*
 * Paints a laid-out text block onto a sheet of pixels. Reach tells how much area the painting may
 * touch, and Draw does the painting; both take the same room, and Left and Top place the lines in
 * it. Those places are in the units of the room until Draw multiplies them by its pixels and
 * subtracts the sheet's corner. From there each Run works in sheet pixels and fetches its letters
 * from the shared LetterPictures.
 */
using System.Text;
using SkiaSharp;

namespace Kiln;

/// <summary>Draws a block of text with its shadow, outline and colours; y runs down from the upper edge of its room.</summary>
sealed class TextPainter(TextBlock block, TextStyle style, Color color)
{
    float Outline => style.Outline * block.Scale;

    /// <summary>
    /// A line wider than the room gets a negative start when centred or right-aligned, and so
    /// sticks out on the left.
    /// </summary>
    float Left(int line, Vector2 room) => style.Align switch
    {
        Align.Left => 0,
        Align.Right => room.X - block.LineWidths[line],
        _ => (room.X - block.LineWidths[line]) / 2,
    };

    /// <summary>
    /// Upright 1 puts the block at the upper edge, 0 at the lower: a room of 100 and a block of 40
    /// give 30 for 0.5.
    /// </summary>
    float Top(Vector2 room) => (room.Y - block.Height) * (1 - style.Upright);

    /// <summary>Everything that is painted, generously.</summary>
    public SKRect Reach(Vector2 room)
    {
        // A laid block has at least one line, even for empty text, so both get real values.
        var (left, right) = (float.MaxValue, float.MinValue);
        for (var line = 0; line < block.LineWidths.Count; line++)
        {
            left = Math.Min(left, Left(line, room));
            right = Math.Max(right, Left(line, room) + block.LineWidths[line]);
        }
        var more = Outline + style.Size * 0.22f;
        var shadow = style.ShadowColor.A > 0 ? style.Shadow : default;
        // A positive shadow.Y points up while y runs down here, hence the swapped signs. The
        // shadow is taken unshrunk; Draw scales it by at most 1, so it stays inside.
        return new SKRect(left - more + Math.Min(0, shadow.X), Top(room) - more - Math.Max(0, shadow.Y),
            right + more + Math.Max(0, shadow.X), Top(room) + block.Height + more - Math.Min(0, shadow.Y));
    }

    /// <param name="corner">The place of the sheet's upper left corner, in pixels.</param>
    public void Draw(Sheet sheet, Vector2 room, float pixels, Vector2 corner)
    {
        var runs = block.Runs.ConvertAll(run => new Run(run, PlaceOf(run, room) * pixels - corner, pixels));
        var outline = Outline * pixels;
        // Each layer is finished for all runs before the next begins; otherwise the shadow or
        // outline of one run would cover the letters of its neighbour. The shadow grows by the
        // outline too, as it belongs to the outlined shape.
        if (style.ShadowColor.A > 0)
            foreach (var run in runs)
                run.Paint(sheet, outline, new Vector2(style.Shadow.X, -style.Shadow.Y) * block.Scale * pixels,
                    Ink.Plain(style.ShadowColor));
        if (outline > 0)
            foreach (var run in runs)
                run.Paint(sheet, outline, default, Ink.Plain(style.OutlineColor));
        foreach (var run in runs)
            run.Paint(sheet, 0, default, run.Inked(run.Text.Color ?? color, style.Feet));
    }

    /// <summary>Where its letters begin, on their baseline.</summary>
    Vector2 PlaceOf(TextRun run, Vector2 room) =>
        new(Left(run.Line, room) + run.X, Top(room) + (run.Line + 0.5f) * block.LineStep + run.Font.Middle * run.Size);

    /// <param name="Place">On the sheet, like everything here in pixels.</param>
    sealed record Run(TextRun Text, Vector2 Place, float Pixels)
    {
        /// <summary>
        /// Measured once for all layers, in units of the room; Paint multiplies x by Pixels.
        /// </summary>
        readonly (Rune Letter, float X)[] _letters = [.. Text.Font.Letters(Text.Text, Text.Size, Text.Bold)];

        public void Paint(Sheet sheet, float growth, Vector2 moved, Ink ink)
        {
            foreach (var (letter, x) in _letters)
            {
                var (picture, left, baseline) = Find(letter, growth, Place + moved + new Vector2(x * Pixels, 0));
                ink.Paint(sheet, picture, left, baseline);
            }
        }

        public Ink Inked(Color color, Color? feet)
        {
            // Min and Max below would throw for a run without letters.
            if (feet is not { } bottom || _letters.Length == 0)
                return Ink.Plain(color);
            // Only heights are read, so the letters' own x is left out.
            var pictures = Array.ConvertAll(_letters, letter => Find(letter.Letter, 0, Place).Picture);
            // One fade for the whole run, so that its letters match row by row. With Place.Y 50, a
            // highest top of -20, a lowest bottom of 5 and a size of 30 pixels it goes from 33 to
            // 55.
            return new(color, bottom, Place.Y + pictures.Min(p => p.Top) + Text.Size * Pixels * 0.1f,
                Place.Y + pictures.Max(p => p.Bottom));
        }

        (LetterPicture Picture, int X, int Y) Find(Rune letter, float growth, Vector2 place) =>
            LetterPictures.Main.Find(Text.Font, letter, Text.Size * Pixels, Text.Bold, growth, place);
    }
}
