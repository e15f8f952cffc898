namespace SnowTown.Art.Sounds.Music;

/// <summary>A chord by its usual name, such as C, Am7, G7sus4 or C/E. Tones are counted from C = 0.</summary>
public sealed record Chord(string Name, int Root, int[] Steps, int Bass)
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["dim"] = [0, 3, 6],
        ["aug"] = [0, 4, 8],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
    };

    public static Chord Parse(string name)
    {
        var slash = name.Split('/');
        var (root, length) = Pitch.Tone(slash[0]);
        if (!Kinds.TryGetValue(slash[0][length..], out var steps))
        {
            throw new FormatException($"Chord '{name}' is of an unknown kind.");
        }
        var bass = slash.Length > 1 ? Pitch.Tone(slash[1]).Tone : root;
        return new Chord(name, (root + 12) % 12, steps, (bass + 12) % 12);
    }

    public Chord Up(int steps) => this with { Root = (Root + steps + 12) % 12, Bass = (Bass + steps + 12) % 12 };

    /// <summary>
    /// The note for a number in a bass pattern: 1 is the bass note, 3, 5 and 7 are chord tones, 8 is the octave.
    /// </summary>
    public int Degree(char number, int lowest)
    {
        var bass = lowest + ((Bass - lowest) % 12 + 12) % 12;
        var above = number switch
        {
            '1' => 0,
            '3' => Above(1),
            '5' => Above(2),
            '7' => Above(Steps.Length > 3 ? 3 : 2),
            '8' => 12,
            _ => throw new FormatException($"'{number}' is not a chord degree (1, 3, 5, 7, 8)."),
        };
        return bass + above;

        int Above(int index) => ((Root + Steps[index] - Bass) % 12 + 12) % 12;
    }

    /// <summary>
    /// The notes for an accompanying instrument. Of all close positions within the range it takes the one that
    /// moves least from the chord before, which is what makes the voices lead smoothly.
    /// </summary>
    public int[] Voice(int voices, int lowest, int highest, int[]? before)
    {
        var tones = Steps.ToList();
        if (tones.Contains(11))
        {
            // The root would rub on the major seventh: leave it to the bass and play the ninth instead.
            tones = [4, 7, 11, 14];
        }
        if (tones.Count > voices)
        {
            tones.Remove(tones.Contains(11) ? 14 : 7); // what says least about the chord
        }
        var classes = tones.Select(s => (Root + s) % 12).Order().ToArray();
        var center = (lowest + highest) / 2.0;
        int[]? best = null;
        var least = double.MaxValue;
        for (var start = lowest; start < lowest + 12; start++)
        {
            var first = Array.IndexOf(classes, start % 12);
            if (first < 0)
                continue;
            for (var bottom = start; bottom <= highest; bottom += 12)
            {
                var notes = new int[voices];
                notes[0] = bottom;
                for (var i = 1; i < voices; i++)
                {
                    var next = classes[(first + i) % classes.Length];
                    notes[i] = notes[i - 1] + 1 + ((next - notes[i - 1] - 1) % 12 + 12) % 12;
                }
                if (notes[^1] > highest)
                    continue;
                var move = before is null ? 0 : notes.Zip(before, (a, b) => Math.Abs(a - b)).Sum();
                var cost = move + 0.4 * Math.Abs(notes.Average() - center);
                if (cost < least)
                    (least, best) = (cost, notes);
            }
        }
        return best ?? throw new InvalidOperationException($"{Name} does not fit into the range of {voices} voices.");
    }
}
