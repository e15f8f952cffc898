/*
 * Splits a label with marks such as <b> or <color=red> into pieces that each have one look. The
 * public Read starts the recursive one, which calls itself for the inside of each mark it accepts,
 * with the look that Apply derives from the surrounding one. Pieces join the shared list in
 * reading order, and what isn't accepted as a mark stays in the text as it was written.
 */
using System.Globalization;

namespace Kiln;

/// <summary>A piece of text with one look.</summary>
readonly record struct TextPiece(string Text, bool Bold, Color? Color, float? Size);

/// <summary>Reads the marks of labels.</summary>
static class TextMarks
{
    static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["red"] = Color.Hex(0xFF0000),
        ["green"] = Color.Hex(0x008000),
        ["blue"] = Color.Hex(0x0000FF),
        ["yellow"] = Color.Hex(0xFFEB04),
        ["orange"] = Color.Hex(0xFFA500),
        ["purple"] = Color.Hex(0x800080),
        ["grey"] = Color.Hex(0x808080),
        ["brown"] = Color.Hex(0xA52A2A),
        ["cyan"] = Color.Hex(0x00FFFF),
        ["magenta"] = Color.Hex(0xFF00FF),
        ["lime"] = Color.Hex(0x00FF00),
        ["aqua"] = Color.Hex(0x00FFFF),
        ["darkblue"] = Color.Hex(0x0000A0),
        ["fuchsia"] = Color.Hex(0xFF00FF),
        ["lightblue"] = Color.Hex(0xADD8E6),
        ["maroon"] = Color.Hex(0x800000),
        ["navy"] = Color.Hex(0x000080),
        ["olive"] = Color.Hex(0x808000),
        ["silver"] = Color.Hex(0xC0C0C0),
        ["teal"] = Color.Hex(0x008080),
    };

    /// <summary>
    /// A null colour or size in a piece leaves the choice to the label's style. Text without '&lt;'
    /// gives exactly one piece, even when it is empty; otherwise empty pieces are dropped, so
    /// "&lt;b&gt;&lt;/b&gt;" gives none.
    /// </summary>
    public static List<TextPiece> Read(string text, bool bold)
    {
        var pieces = new List<TextPiece>();
        if (text.Contains('<'))
            Read(text, new TextPiece("", bold, null, null), 0, null, pieces);
        else
            pieces.Add(new TextPiece(text, bold, null, null));
        return pieces;
    }

    /// <summary>Reads up to the closing mark of <paramref name="open"/> and returns the place behind it.</summary>
    static int Read(string text, TextPiece look, int at, string? open, List<TextPiece> into)
    {
        // Start of the text that is read but not yet added; it moves on only when a mark is
        // accepted.
        var plainFrom = at;
        for (; at < text.Length; at++)
        {
            if (text[at] != '<' || text.IndexOf('>', at) is not (> 0 and var end))
                continue;
            var mark = text[(at + 1)..end];
            if (open != null && mark == "/" + open)
            {
                Add(text[plainFrom..at], look, into);
                return end + 1;
            }
            var name = mark.Split('=')[0];
            // The closing mark has the bare name, so "color=red" looks for "</color>". Without one
            // further on, the opening mark is shown as plain text.
            if (Apply(look, mark) is not { } inner || !text.AsSpan(end).Contains($"</{name}>", StringComparison.Ordinal))
                continue;
            Add(text[plainFrom..at], look, into);
            // In "a<b>c</b>d" the inner call starts at 4 and returns 9, the place of "d"; the step
            // back makes up for the loop's at++.
            plainFrom = at = Read(text, inner, end + 1, name, into);
            at--;
        }
        Add(text[plainFrom..], look, into);
        return text.Length;
    }

    static void Add(string text, TextPiece look, List<TextPiece> into)
    {
        if (text.Length > 0)
            into.Add(look with { Text = text });
    }

    static TextPiece? Apply(TextPiece look, string mark)
    {
        if (mark == "b")
            return look with { Bold = true };
        // Not null, so the mark itself still vanishes from the text.
        if (mark == "i")
            return look;   // no letters of ours lean
        // Invariant, so that "size=1.5" reads the same in every system language.
        if (mark.StartsWith("size=") && float.TryParse(mark.AsSpan(5), CultureInfo.InvariantCulture, out var size))
            return look with { Size = size };
        if (mark.StartsWith("color=") && ReadColor(mark[6..].Trim('"')) is { } color)
            return look with { Color = color };
        return null;
    }

    static Color? ReadColor(string text)
    {
        if (Names.TryGetValue(text, out var named))
            return named;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, null, out var rgb))
            return null;
        // Nine signs end in alpha: "#FF000080" gives the colour FF0000 with alpha 128 / 255, about
        // 0.5.
        return text.Length == 7 ? Color.Hex(rgb) : Color.Hex(rgb >> 8, (rgb & 255) / 255f);
    }
}
