/*
 * Gives a finished stereo sound width, an echo and a ceiling. Chorus and the main path of Limit
 * write into the samples they are given, whereas Room leaves its input alone and builds a longer
 * result, which InRoom adds to the dry sound. Room sends each side through its own Diffuser and
 * then through eight delay lines that feed each other. Limit works out the gain each place needs,
 * takes the least nearby through LeastAround and averages that. It sees only what is already in
 * the sound, so anything added afterwards can pass the ceiling again.
 */
namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Width, room and safe loudness for a whole stereo sound.</summary>
public static class Space
{
    /// <summary>Adds slightly delayed, slowly drifting copies, different on each side.</summary>
    public static Sound Chorus(this Sound sound, double amount)
    {
        if (amount <= 0)
            return sound;
        Drift(sound.Left, amount, 0.31, 0.0);
        Drift(sound.Right, amount, 0.37, 0.5);
        return sound;

        static void Drift(Span<float> side, double amount, double perSecond, double phase)
        {
            const int Size = 2048;
            var line = new float[Size];
            for (var i = 0; i < side.Length; i++)
            {
                line[i % Size] = side[i];
                var turn = phase + perSecond * i / Sound.Rate;
                var delay = Sound.Rate * (0.013 + 0.004 * Wave.Sine(turn));
                // The delay stays between 9 and 17 ms, at 48 kHz 432 to 816 samples, well inside
                // the ring of 2048. Adding four whole rings leaves the slot unchanged and keeps
                // place positive, so the cast rounds down and no index is negative.
                var place = i - delay + Size * 4;
                var index = (int)place;
                var part = (float)(place - index);
                var late = line[index % Size] * (1 - part) + line[(index + 1) % Size] * part;
                side[i] = (float)((side[i] + amount * late) / (1 + 0.5 * amount));
            }
        }
    }

    /// <summary>The echo of a room alone, without the sound itself. Eight delay lines feed each other.</summary>
    public static Sound Room(this Sound sound, double seconds, double brightness = 0.55)
    {
        int[] lengths = [1123, 1301, 1481, 1613, 1847, 2017, 2221, 2399];
        var lines = lengths.Select(n => new float[n]).ToArray();
        var places = new int[8];
        // Loss per pass, set so that a thousandth is left after the given seconds whatever the
        // line's length. With 0.7 s at 48 kHz the line of 1123 keeps 0.79 and that of 2399 keeps
        // 0.61.
        var gains = lengths.Select(n => (float)Math.Pow(0.001, n / (seconds * Sound.Rate))).ToArray();
        var soft = new float[8];
        var keep = (float)brightness;
        var (diffuseLeft, diffuseRight) = (new Diffuser(341, 613), new Diffuser(367, 587));
        var result = new Sound(sound.Seconds + seconds);
        Span<float> heard = stackalloc float[8];
        var left = sound.Left;
        var right = sound.Right;
        var outLeft = result.Left;
        var outRight = result.Right;
        for (var i = 0; i < result.Length; i++)
        {
            var inLeft = diffuseLeft.Pass(i < left.Length ? left[i] : 0);
            var inRight = diffuseRight.Pass(i < right.Length ? right[i] : 0);
            var sum = 0f;
            for (var n = 0; n < 8; n++)
            {
                soft[n] += (lines[n][places[n]] - soft[n]) * keep;
                heard[n] = soft[n];
                sum += soft[n];
            }
            // A quarter is two over eight lines: taking it from each mixes them without changing
            // their total energy, so only gains and softening let the echo die. A lone 1 becomes
            // 0.75 there and -0.25 in the other seven, and the squares still add up to 1.
            sum *= 0.25f;
            for (var n = 0; n < 8; n++)
            {
                lines[n][places[n]] = (n % 2 == 0 ? inLeft : inRight) + (heard[n] - sum) * gains[n];
                if (++places[n] == lengths[n])
                    places[n] = 0;
            }
            outLeft[i] = (heard[0] - heard[2] + heard[4] - heard[6]) * 0.5f;
            outRight[i] = (heard[1] - heard[3] + heard[5] - heard[7]) * 0.5f;
        }
        return result;
    }

    /// <summary>The sound together with a little of its room.</summary>
    public static Sound InRoom(this Sound sound, double amount, double seconds = 0.7) =>
        sound.Add(sound.Room(seconds), gain: amount);

    /// <summary>
    /// Keeps every peak below the ceiling by turning the level down smoothly a moment before and after it.
    /// The sound is treated as a ring, so a loop stays seamless.
    /// </summary>
    public static Sound Limit(this Sound sound, double ceiling = 0.84)
    {
        var window = Sound.Samples(0.004);
        var length = sound.Length;
        var left = sound.Left;
        var right = sound.Right;
        var needed = new float[length];
        for (var i = 0; i < length; i++)
            needed[i] = (float)Math.Min(1, ceiling / Math.Max(Math.Abs(left[i]), Math.Abs(right[i])));
        if (length <= 2 * window || needed.Min() == 1)
            return sound.Gain(needed.Min());

        // Each value averaged for a place comes from a window that contains that place, so the
        // mean cannot exceed the gain needed there. A lone peak needing 0.5 gets 0.5, and the gain
        // is back at 1 just past two windows away.
        var least = LeastAround(needed, window);
        var mean = 0.0;
        for (var i = -window; i <= window; i++)
            mean += least[Ring(i, length)];
        for (var i = 0; i < length; i++)
        {
            var gain = (float)(mean / (2 * window + 1));
            left[i] *= gain;
            right[i] *= gain;
            mean += least[Ring(i + window + 1, length)] - least[Ring(i - window, length)];
        }
        return sound;
    }

    static int Ring(int i, int length) => (i + length) % length;

    /// <summary>For each place the smallest value within a window each way.</summary>
    static float[] LeastAround(float[] values, int window)
    {
        var least = new float[values.Length];
        var falling = new LinkedList<int>();   // places whose value is smaller than all behind them
        // Starts a window early and ends a window late, because the answer for a place is known
        // only once i is a window past it.
        for (var i = -window; i < values.Length + window; i++)
        {
            while (falling.Last is { } last && At(last.Value) >= At(i))
                falling.RemoveLast();
            falling.AddLast(i);
            while (falling.First!.Value < i - 2 * window)
                falling.RemoveFirst();
            if (i >= window)
                least[i - window] = At(falling.First!.Value);
        }
        return least;

        float At(int i) => values[Ring(i, values.Length)];
    }

    /// <summary>
    /// Smears a click into a train of echoes without favouring any pitch: a 1 leaves as -0.6, then
    /// as 0.64 and 0.384 one and two line lengths later. It remembers its past, so each side needs
    /// its own.
    /// </summary>
    sealed class Diffuser(params int[] lengths)
    {
        readonly float[][] _lines = Array.ConvertAll(lengths, n => new float[n]);
        readonly int[] _places = new int[lengths.Length];

        public float Pass(float input)
        {
            for (var n = 0; n < _lines.Length; n++)
            {
                var line = _lines[n];
                var late = line[_places[n]];
                var fresh = input + late * 0.6f;
                line[_places[n]] = fresh;
                input = late - fresh * 0.6f;
                if (++_places[n] == line.Length)
                    _places[n] = 0;
            }
            return input;
        }
    }
}
