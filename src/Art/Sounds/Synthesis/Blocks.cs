namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>The raw parts that effects and drums are made from, before they are shaped.</summary>
public static class Blocks
{
    /// <summary>A plain or harmonic tone whose pitch may move.</summary>
    public static float[] Tone(Line frequency, double seconds, Wave? wave = null)
    {
        const int ControlStep = 8;
        var part = new float[Sound.Samples(seconds)];
        var (phase, step) = (0.0, 0.0);
        float[]? table = null;
        for (var i = 0; i < part.Length; i++)
        {
            if (i % ControlStep == 0)
            {
                var now = frequency.At((double)i / part.Length);
                step = now / Sound.Rate;
                table = wave?.TableFor(now);
            }
            part[i] = table is null ? Wave.Sine(phase) : Wave.Read(table, phase);
            phase += step;
        }
        return part;
    }

    /// <summary>White noise.</summary>
    public static float[] Hiss(double seconds, uint seed = 1)
    {
        var noise = new Noise(seed);
        var part = new float[Sound.Samples(seconds)];
        for (var i = 0; i < part.Length; i++)
            part[i] = noise.Next() * 0.7f;
        return part;
    }

    /// <summary>A small chime note by name, such as "E6".</summary>
    public static float[] Chime(string pitch, double seconds = 0.8, double sparkle = 1) =>
        Instruments.Ring(Music.Pitch.Frequency(pitch), seconds,
            (1, 0.8, seconds), (2, 0.2, seconds * 0.5), (3.01, 0.16 * sparkle, seconds * 0.3),
                (5.4, 0.1 * sparkle, seconds * 0.12));

    /// <summary>One bubble: a short tone that rises as it bursts.</summary>
    public static float[] Bubble(double frequency, double seconds = 0.05) =>
        Tone(Line.Slide(frequency, frequency * 1.7), seconds).Strike(0.002, seconds);

    /// <summary>Throws many small grains over a stretch of time; more of them where the density is higher.</summary>
    public static Sound Scatter(double seconds, double perSecond, Func<Noise, float[]> grain, Line? density = null,
        double width = 0.6, uint seed = 9)
    {
        var noise = new Noise(seed);
        var sound = new Sound(seconds);
        var count = (int)(seconds * perSecond);
        for (var i = 0; i < count; i++)
        {
            var place = noise.Between(0, 1);
            if (noise.Between(0, 1) <= (density?.At(place) ?? 1))
                sound.Add(grain(noise), place * seconds, noise.Between(0.4, 1), noise.Between(-width, width));
        }
        return sound;
    }
}
