using System.Collections.Concurrent;

namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>
/// A periodic wave given by its harmonics. For each pitch it is summed only up to the highest harmonic that
/// 48 kHz can hold, so it never aliases.
/// </summary>
public sealed class Wave
{
    const int Size = 4096;
    const int MostHarmonics = 512;

    static readonly float[] SineTable = Tabulate(x => Math.Sin(2 * Math.PI * x));

    readonly Func<int, double> _harmonic;
    readonly double _scale;
    readonly ConcurrentDictionary<int, float[]> _tables = new();

    public Wave(Func<int, double> harmonic)
    {
        _harmonic = harmonic;
        _scale = 1 / Build(MostHarmonics, harmonic, 1).Max(Math.Abs);
    }

    public static readonly Wave Saw = new(h => 1.0 / h);
    public static readonly Wave Triangle = new(h => h % 2 == 1 ? (h % 4 == 1 ? 1.0 : -1.0) / (h * h) : 0);
    public static readonly Wave Pulse = new(h => Math.Sin(Math.PI * h * 0.22) / h);
    public static readonly Wave Clarinet = new(h => (h % 2 == 1 ? 1.0 : 0.12) / Math.Pow(h, 1.5));
    public static readonly Wave Reed = new(h => 1 / (1 + Math.Pow(h / 3.5, 2.4)));
    public static readonly Wave Horn = new(h => Math.Exp(-Math.Pow(h - 1.6, 2) / 9));

    /// <summary>Sine of a phase counted in whole turns.</summary>
    public static float Sine(double turns) => Read(SineTable, turns);

    /// <summary>One period of this wave, safe to read at any pitch up to the given one.</summary>
    public float[] TableFor(double frequency)
    {
        // Tables are shared within a third of an octave.
        var step = Math.Max(0, (int)Math.Ceiling(3 * Math.Log2(frequency / 30)));
        return _tables.GetOrAdd(step, s =>
        {
            var count = (int)(19500 / (30 * Math.Pow(2, s / 3.0)));
            return Build(Math.Clamp(count, 1, MostHarmonics), _harmonic, _scale);
        });
    }

    public static float Read(float[] table, double turns)
    {
        var place = (turns - Math.Floor(turns)) * Size; // Size itself for a phase a hair below zero
        var index = Math.Min((int)place, Size - 1);
        var part = (float)(place - index);
        return table[index] + (table[index + 1] - table[index]) * part;
    }

    static float[] Build(int harmonics, Func<int, double> harmonic, double scale)
    {
        var sum = new double[Size + 1];
        for (var h = 1; h <= harmonics; h++)
        {
            var level = harmonic(h) * scale;
            if (level == 0)
                continue;
            for (var i = 0; i <= Size; i++)
                sum[i] += level * SineTable[(int)((long)i * h % Size)];
        }
        return Array.ConvertAll(sum, x => (float)x);
    }

    static float[] Tabulate(Func<double, double> function)
    {
        var table = new float[Size + 1];
        for (var i = 0; i <= Size; i++)
            table[i] = (float)function((double)i / Size);
        return table;
    }
}
