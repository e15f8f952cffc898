/*
 * Weights each channel with two filters that imitate hearing, sums its squared samples into hops
 * of 0.1 seconds, and joins these into overlapping blocks of 0.4 seconds. Integrated averages the
 * blocks that pass two gates, while Loudest takes the strongest one. A mono part is measured once
 * and gets 3.01 dB for its equal twin on the other side.
 */
namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770), in LUFS.</summary>
public static class Loudness
{
    const int Hop = Sound.Rate / 10;
    const int HopsPerBlock = 4;

    /// <summary>Of a whole piece of music; quiet stretches do not count.</summary>
    public static double Integrated(Sound sound) => Integrated(Blocks(sound.Left, sound.Right));

    /// <summary>Of a mono part that will be heard from the middle.</summary>
    public static double Integrated(float[] part) => Integrated(Blocks(part, [])) + 3.01;

    /// <summary>Of the loudest 0.4 seconds, which is how loud a short effect seems.</summary>
    public static double Loudest(Sound sound) => Level(Blocks(sound.Left, sound.Right).Max());

    static double Integrated(List<double> blocks)
    {
        var loud = blocks.Where(b => Level(b) > -70).DefaultIfEmpty(1e-12).Average();
        return Level(blocks.Where(b => Level(b) > Level(loud) - 10).DefaultIfEmpty(1e-12).Average());
    }

    static double Level(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    static List<double> Blocks(Span<float> left, Span<float> right)
    {
        var hops = new double[Math.Max(1, (left.Length + Hop - 1) / Hop)];
        AddPower(left, hops);
        AddPower(right, hops);
        var blocks = new List<double>();
        // The first block is made even from fewer than four hops, yet still divided by four, so a
        // very short sound counts as padded with silence. Eleven hops give eight blocks.
        for (var i = 0; i == 0 || i + HopsPerBlock <= hops.Length; i++)
            blocks.Add(hops.Skip(i).Take(HopsPerBlock).Sum() / (HopsPerBlock * Hop));
        return blocks;
    }

    static void AddPower(Span<float> side, double[] hops)
    {
        // Filters carry memory, so each side needs its own pair.
        var head = Shelf(1681.974, 3.99984, 0.707175);
        var low = HighPass(38.13547, 0.500327);
        for (var i = 0; i < side.Length; i++)
        {
            var heard = low.Pass(head.Pass(side[i]));
            hops[i / Hop] += heard * heard;
        }
    }

    static Biquad Shelf(double frequency, double decibels, double q)
    {
        // Leaves the lowest frequencies at a gain of 1 and lifts the highest to about 1.585, which
        // is 4 dB.
        var k = Math.Tan(Math.PI * frequency / Sound.Rate);
        var high = Math.Pow(10, decibels / 20);
        var band = Math.Pow(high, 0.4996667);
        var a0 = 1 + k / q + k * k;
        return new Biquad((high + band * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    static Biquad HighPass(double frequency, double q)
    {
        var k = Math.Tan(Math.PI * frequency / Sound.Rate);
        var a0 = 1 + k / q + k * k;
        return new Biquad(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double _first, _second;

        public double Pass(double input)
        {
            var output = b0 * input + _first;
            // Needs the old _second, so it must run before the next line.
            _first = b1 * input - a1 * output + _second;
            _second = b2 * input - a2 * output;
            return output;
        }
    }
}
