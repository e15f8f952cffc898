/*
 * Makes wordless speech by crossing speakers, word lengths, words and tunes into one named effect
 * per combination. A word is stretched to the speaker's pace, and the tune bends the speaker's
 * pitch while the voice says it.
 */
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Words without meaning, one, two or three syllables long, for whoever tells something.</summary>
static class StoryVoices
{
    /// <summary>Friends on the phone: the smaller ones, and the bigger ones.</summary>
    public static readonly (string Name, Voice Voice, double Pitch, double Slow)[] Boys =
        [("lad", new(size: 0.98, breath: 0.09), 275, 0.95), ("boy", new(size: 0.90, breath: 0.09), 228, 1.05)];

    /// <summary>
    /// The row is the syllable count minus one; each row needs four words, matching the letters a
    /// to d.
    /// </summary>
    static readonly string[][] Words =
    [
        ["m:3 a:8", "n:3 e:8", "t:2 o:8", "y:3 i:8"],
        ["m:3 a:6 n:3 e:8", "t:2 i:5 n:3 a:8", "y:3 o:6 m:3 i:7", "n:3 u:6 t:2 e:8"],
        ["m:3 a:5 n:3 i:5 t:2 a:8", "y:3 o:5 m:3 e:5 n:3 a:8", "n:3 e:5 t:2 u:5 m:3 i:8", "t:2 a:5 m:3 o:5 n:3 e:8"],
    ];

    /// <summary>
    /// Points pair a position in the word with a pitch factor: "ask" ends at 1.55, so 300 rises to
    /// 465.
    /// </summary>
    static readonly (string Name, (double, double)[] Tune)[] Tunes =
    [
        ("mid", [(0, 1.0), (0.4, 1.08), (1, 1.0)]),
        ("high", [(0, 1.12), (0.35, 1.36), (1, 1.12)]),
        ("end", [(0, 1.05), (0.3, 1.0), (1, 0.78)]),
        ("ask", [(0, 1.0), (0.5, 1.1), (1, 1.55)]),
    ];

    static readonly (string Name, Voice Voice, double Pitch, double Slow)[] People =
        [("romy", new(size: 1.08, breath: 0.10), 350, 0.92), ("dave", new(size: 0.90, breath: 0.08), 196, 1.1),
            ("girl", new(size: 1.04, breath: 0.08), 300, 1.0)];

    /// <summary>
    /// Yields 5 × 3 × 4 × 4 = 240 effects, such as talk_romy_1a_mid. People, Boys and Tunes are
    /// read at once and must be declared above.
    /// </summary>
    public static readonly Effect[] All =
    [
        .. from who in People.Concat(Boys)
           from length in Enumerable.Range(0, 3)
           from word in Enumerable.Range(0, 4)
           from tune in Tunes
           select new Effect($"voice/talk_{who.Name}_{length + 1}{"abcd"[word]}_{tune.Name}", -23, () =>
               new Sound().Add(who.Voice.Say(Stretch(Words[length][word], who.Slow),
                   Line.Of(x => who.Pitch * Line.Points(tune.Tune).At(x)), (uint)(word + 1))).InRoom(0.05)),
    ];

    /// <summary>
    /// Scales each number, rounds it and keeps at least 2: by 1.1, "m:3 a:8" becomes "m:3 a:9".
    /// </summary>
    static string Stretch(string word, double by) =>
        string.Join(' ', word.Split(' ').Select(s => s.Split(':'))
        .Select(s => $"{s[0]}:{Math.Max(2, (int)Math.Round(int.Parse(s[1]) * by))}"));
}
