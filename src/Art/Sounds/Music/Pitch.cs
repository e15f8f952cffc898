namespace SnowTown.Art.Sounds.Music;

/// <summary>Notes as numbers: 60 is C4, one step is a semitone.</summary>
public static class Pitch
{
    public static int Parse(string name)
    {
        var (tone, length) = Tone(name);
        return int.TryParse(name.AsSpan(length), out var octave)
            ? tone + 12 * (octave + 1)
            : throw new FormatException($"'{name}' is not a note such as C5, F#4 or Bb3.");
    }

    public static double Frequency(int pitch) => 440 * Math.Pow(2, (pitch - 69) / 12.0);

    public static double Frequency(string name) => Frequency(Parse(name));

    /// <summary>The tone (C = 0, Cb = -1) that a text starts with, and how many letters name it.</summary>
    public static (int Tone, int Length) Tone(string text)
    {
        int[] letters = [9, 11, 0, 2, 4, 5, 7]; // A to G
        if (text.Length == 0 || text[0] is < 'A' or > 'G')
        {
            throw new FormatException($"'{text}' does not start with a note from A to G.");
        }
        var tone = letters[text[0] - 'A'];
        return text.Length > 1 && text[1] == '#' ? (tone + 1, 2)
            : text.Length > 1 && text[1] == 'b' ? (tone - 1, 2)
            : (tone, 1);
    }
}
