using System.Text;

namespace Kiln;

/// <summary>Letters of one look that stand together on a line.</summary>
readonly record struct TextRun(string Text, Font Font, bool Bold, Color? Color, float Size, float X, int Line);

/// <summary>A text broken into lines, small enough for its room.</summary>
sealed class TextBlock
{
    const float SmallestShrink = 0.35f, ShrinkStep = 0.95f;

    /// <summary>May not begin a line in Chinese, Japanese and Korean.</summary>
    const string NeverFirst = "、。，．！？：；）」』】》…・ーっゃゅょ々ァィゥェォッャュョ";

    /// <summary>Where a reader rests.</summary>
    const string Stops = "、，。！？";

    /// <summary>May not end one.</summary>
    const string NeverLast = "「『（《【“‘";

    /// <summary>Where lines may end.</summary>
    enum Breaks { BetweenSigns, BetweenWords, AfterStops }

    readonly record struct Word(string Text, Font Font, TextPiece Look, float Size, float Width, bool SpaceBefore, float Space,
        bool NewLine)
    {
        /// <summary>It goes on with the word before, in another font or look.</summary>
        public bool IsJoined { get; init; }
    }

    public List<TextRun> Runs { get; } = [];
    public List<float> LineWidths { get; } = [];

    /// <summary>How much the letters had to shrink.</summary>
    public float Scale { get; private set; } = 1;
    public float LineStep { get; private set; }
    public float Width => LineWidths.Count == 0 ? 0 : LineWidths.Max();
    public float Height => LineWidths.Count * LineStep;

    public static TextBlock Lay(string text, TextStyle style, Vector2 room)
    {
        var hasBlanks = HasBlanks(string.Concat(TextMarks.Read(text, style.Bold).Select(piece => piece.Text)));
        var block = Lay(Split(text, style, hasBlanks ? Breaks.BetweenWords : Breaks.BetweenSigns), style, room);
        if (block.LineWidths.Count < 2 || !text.Any(letter => Stops.Contains(letter)))
            return block;
        // Chinese and Japanese read better where a sentence ends: as long as that costs neither lines nor size.
        var sentences = Lay(Split(text, style, Breaks.AfterStops), style, room);
        return sentences.LineWidths.Count <= block.LineWidths.Count && sentences.Scale >= block.Scale
            && sentences.Width <= room.X + 0.5f
            ? sentences
            : block;
    }

    static TextBlock Lay(List<Word> words, TextStyle style, Vector2 room)
    {
        var block = new TextBlock();
        for (var scale = 1f; ; scale *= ShrinkStep)
        {
            block.Set(words, style, scale, style.Wrap ? room.X : float.MaxValue);
            if (!style.Shrink || scale < SmallestShrink
                || (block.Width <= room.X + 0.5f && block.Height <= Math.Max(room.Y, 1) + block.LineStep * 0.12f))
                break;
        }
        if (style is { Wrap: true, Align: Align.Center } && block.LineWidths.Count > 1)
            block.Balance(words, style, room.X);
        return block;
    }

    /// <summary>Lines of about equal length: no word stands alone below a full line.</summary>
    void Balance(List<Word> words, TextStyle style, float room)
    {
        var lines = LineWidths.Count;
        var (tooNarrow, enough) = (room / 2, room);
        for (var i = 0; i < 5; i++)
        {
            var middle = (tooNarrow + enough) / 2;
            Set(words, style, Scale, middle);
            if (LineWidths.Count > lines || Width > middle + 0.5f)
                tooNarrow = middle;
            else
                enough = middle;
        }
        Set(words, style, Scale, enough);
    }

    void Set(List<Word> words, TextStyle style, float scale, float room)
    {
        Runs.Clear();
        LineWidths.Clear();
        Scale = scale;
        LineStep = style.Size * style.LineHeight * scale;
        var (x, line, from) = (0f, 0, 0);
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i];
            var space = i > from && word.SpaceBefore ? word.Space * scale : 0;
            if (word.NewLine || (i > from && !word.IsJoined && x + space + WidthFrom(words, i) * scale > room + 0.5f))
            {
                EndLine(words, from, i, scale, line++);
                (x, from, space) = (0, i, 0);
            }
            x += space + word.Width * scale;
        }
        EndLine(words, from, words.Count, scale, line);
    }

    /// <summary>Of a word with all that is joined to it.</summary>
    static float WidthFrom(List<Word> words, int first)
    {
        var width = words[first].Width;
        for (var i = first + 1; i < words.Count && words[i].IsJoined; i++)
            width += words[i].Width;
        return width;
    }

    /// <summary>Words of one look become one run, so that the font can set them as it likes.</summary>
    void EndLine(List<Word> words, int from, int to, float scale, int line)
    {
        var x = 0f;
        for (var i = from; i < to;)
        {
            var first = words[i];
            var text = new StringBuilder(i > from && first.SpaceBefore ? " " : "").Append(first.Text);
            for (i++; i < to && words[i].Font == first.Font
                && words[i].Look with { Text = "" } == first.Look with { Text = "" }; i++)
                text.Append(words[i].SpaceBefore ? " " : "").Append(words[i].Text);
            var run = new TextRun(text.ToString(), first.Font, first.Look.Bold, first.Look.Color, first.Size * scale, x, line);
            Runs.Add(run);
            x += run.Font.Width(run.Text, run.Size, run.Bold);
        }
        LineWidths.Add(x);
    }

    static List<Word> Split(string text, TextStyle style, Breaks breaks)
    {
        var words = new List<Word>();
        var font = style.Font ?? Font.Default;
        bool space = false, newLine = false;
        foreach (var piece in TextMarks.Read(text, style.Bold))
        {
            var (start, current) = (0, font);
            var letters = piece.Text;
            for (var i = 0; i <= letters.Length;)
            {
                var rune = i < letters.Length ? Rune.GetRuneAt(letters, i) : default;
                var isGap = i == letters.Length || rune.Value is '\n' or '\r'
                    || (rune.Value == ' ' && !IsHeldTogether(letters, i)
                    && (breaks != Breaks.AfterStops || EndsWithStop(i > 0 ? letters.AsSpan(0, i) : words.LastOrDefault().Text)));
                var next = isGap || rune.Value == ' ' ? current : FontFor(rune.Value, font, current);
                if (i > start && (isGap || next != current || !IsOneWord(letters[i - 1], letters[i], breaks)))
                {
                    words.Add(Measure(letters[start..i], current, piece, style, space, newLine) with
                    {
                        IsJoined = !space && !newLine && words.Count > 0
                        && IsOneWord(words[^1].Text[^1], letters[start], breaks),
                    });
                    (start, space, newLine) = (i, false, false);
                }
                current = next;
                if (i == letters.Length)
                    break;
                i += rune.Utf16SequenceLength;
                if (!isGap)
                    continue;
                start = i;
                space |= rune.Value == ' ';
                if (rune.Value == '\n' && newLine)
                    words.Add(Measure("", font, piece, style, false, true));
                newLine |= rune.Value == '\n';
            }
        }
        return words;
    }

    /// <summary>French has a blank before these marks; none of them may stand alone on the next line.</summary>
    static bool IsHeldTogether(string letters, int space) =>
        space > 0 && letters[space - 1] != ' ' && space + 1 < letters.Length && "!?:;»".Contains(letters[space + 1]);

    static bool EndsWithStop(ReadOnlySpan<char> text) => text is [.., var last] && Stops.Contains(last);

    static bool IsOneWord(char before, char next, Breaks breaks) =>
        NeverFirst.Contains(next) || NeverLast.Contains(before)
            || (breaks == Breaks.BetweenSigns ? !IsWide(before) && !IsWide(next) : !Stops.Contains(before));

    static Word Measure(string text, Font font, TextPiece look, TextStyle style, bool space, bool newLine)
    {
        var size = look.Size ?? style.Size;
        return new Word(text, font, look, size, font.Width(text, size, look.Bold), space, font.Width(" ", size, look.Bold),
            newLine);
    }

    /// <summary>A character that the wanted font lacks comes from the system, and so do the signs behind it.</summary>
    static Font FontFor(int character, Font wanted, Font current)
    {
        var mayStay = current != wanted && current.Has(character);
        if (wanted.Has(character))
            return mayStay && character < 128 && char.IsPunctuation((char)character) ? current : wanted;
        return mayStay ? current : SystemFont.With(character, Font.Language) ?? wanted;
    }

    /// <summary>For small children Japanese has blanks between its words, and lines end there or after a stop.</summary>
    static bool HasBlanks(string text)
    {
        for (var i = 1; i < text.Length - 1; i++)
            if (text[i] == ' ' && IsWide(text[i - 1]) && IsWide(text[i + 1]))
                return true;
        return false;
    }

    /// <summary>Else Chinese and Japanese may break anywhere.</summary>
    static bool IsWide(int character) => character is >= 0x2E80 and < 0xA4D0 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0;
}
