using System.Text.RegularExpressions;
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Stories;

/// <summary>A line, word by word: each is heard as a few syllables without meaning, and lights up meanwhile.</summary>
sealed partial class Speech(string text, string voice, float pace, SKColor color)
{
    readonly string[] _words = [.. Word().Matches(text).Select(match => match.Value)];

    /// <summary>
    /// Two signs are a word where none are parted by blanks. French puts a blank before some marks, but they aren't words.
    /// </summary>
    [GeneratedRegex(@"[\u3040-\u30ff\u4e00-\u9fff]{1,2}[^\s\u3040-\u30ff\u4e00-\u9fff]*\s*|[^\s\u3040-\u30ff\u4e00-\u9fff]+(?:\s[!?:;»])?\s*")]
    private static partial Regex Word();

    public string Text => text;
    public int Count => _words.Length;

    int Syllables(int word) => Math.Clamp((_words[word].Trim().Length + 2) / 3, 1, 3);
    char End(int word) => _words[word].TrimEnd()[^1];
    bool EndsSentence(int word) => "!?.！？。".Contains(End(word));

    public float SecondsOf(int word) =>
        pace * (0.55f + 0.3f * Syllables(word)) + (EndsSentence(word) ? 0.30f : ",，、".Contains(End(word)) ? 0.16f : 0);

    public AudioClip? SoundOf(int word)
    {
        var tune = End(word) switch
        {
            '?' or '？' => "ask",
            '!' or '！' => "high",
            '.' or '。' => "end",
            _ => word % 3 == 1 ? "high" : "mid"
        };
        return Resources.Get<AudioClip>(
            $"Sounds/voice/talk_{voice}_{Syllables(word)}{"abcd"[(_words[word].Length * 7 + word) % 4]}_{tune}");
    }

    /// <summary>What was said is dark, what comes is pale. -1: nothing was said.</summary>
    public string Lit(int word)
    {
        var pale = $"<color={Hex(Palette.PlumSoft.Mix(Palette.Cream, 0.68f))}>{string.Concat(_words.Skip(word + 1))}</color>";
        return word < 0 ? pale : $"{string.Concat(_words.Take(word))}<color={Hex(color.Shade(0.1f))}>{_words[word]}</color>{(word + 1 < Count ? pale : "")}";
    }

    static string Hex(SKColor c) => $"#{c.Red:x2}{c.Green:x2}{c.Blue:x2}";
}
