namespace SnowTown.Art.Sounds.Music;

/// <summary>One entry of a bar grid: when it starts and how long it lasts, in beats.</summary>
public readonly record struct Step(double Beat, double Beats, string Text);

/// <summary>
/// Reads bars such as "| C5 - E5 . | G5 - - - |". The entries of a bar share its time evenly, so four entries are
/// quarters and eight are eighths in 4/4. "-" holds the entry before, "." is silence.
/// Patterns are the same with one letter per entry: "x..x..x.".
/// </summary>
public static class Grid
{
    public static List<Step> Words(string text, int beatsPerBar) =>
        Read(text, beatsPerBar, bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public static List<Step> Letters(string text, int beatsPerBar) =>
        Read(text, beatsPerBar, bar => bar.Replace(" ", "").Select(c => c.ToString()).ToArray());

    public static int Bars(string text) => Split(text).Length;

    static string[] Split(string text) => [.. text.Split('|').Where(bar => !string.IsNullOrWhiteSpace(bar))];

    static List<Step> Read(string text, int beatsPerBar, Func<string, string[]> split)
    {
        var steps = new List<Step>();
        var open = false;
        var bars = Split(text);
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var entries = split(bars[bar]);
            if (entries.Length == 0 || beatsPerBar * 12 % entries.Length != 0)
            {
                throw new FormatException($"Bar {bar + 1} has {entries.Length} entries, which do not divide it: '{bars[bar]}'");
            }
            var length = (double)beatsPerBar / entries.Length;
            for (var i = 0; i < entries.Length; i++)
            {
                switch (entries[i])
                {
                    case ".":
                        open = false;
                        break;
                    case "-" when open:
                        steps[^1] = steps[^1] with { Beats = steps[^1].Beats + length };
                        break;
                    case "-":
                        throw new FormatException($"Bar {bar + 1}: '-' has nothing to hold.");
                    default:
                        steps.Add(new Step(bar * beatsPerBar + i * length, length, entries[i]));
                        open = true;
                        break;
                }
            }
        }
        return steps;
    }
}
