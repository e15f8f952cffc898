/*
 * Offers the envelopes, filters, saturation and mixing that instruments and drums chain together.
 * Times in seconds become sample counts through Sound, while a Line is read by the position within
 * the part, so its course stretches with the length. The three filters share Run, which starts
 * with a fresh Filter on each call. Always use the returned array, since Plus hands back a new one
 * when the other part is longer.
 */
namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Steps that change a mono part in place and hand it on, so that they can be chained.</summary>
public static class Shaping
{
    /// <summary>
    /// Samples between looks at the frequency, which spares a tangent for every sample while the
    /// steps stay about 0.3 ms short.
    /// </summary>
    const int ControlStep = 16;

    public static float[] Gain(this float[] part, Line level)
    {
        for (var i = 0; i < part.Length; i++)
            part[i] *= (float)level.At((double)i / part.Length);
        return part;
    }

    /// <summary>Rises for the attack, then dies away; after the decay time about 1 % is left.</summary>
    public static float[] Strike(this float[] part, double attack, double decay)
    {
        var rise = Math.Max(1, Sound.Samples(attack));
        var fall = Math.Exp(-4.6 / (decay * Sound.Rate));
        var level = 1.0;
        // The decay starts counting only when the rise is over: with an attack of 0.001, the first
        // 48 samples climb from 0 and leave level untouched.
        for (var i = 0; i < part.Length; i++)
            part[i] *= i < rise ? (float)i / rise : (float)(level *= fall);
        // Softens the cut when the decay outlasts the part, as in a kick of 0.32 seconds that
        // decays over 0.34.
        return part.FadeOut(0.004);
    }

    /// <summary>Swells in and out, each over its own time.</summary>
    public static float[] Swell(this float[] part, double rise, double fall)
    {
        var up = Math.Max(1, Sound.Samples(rise));
        for (var i = 0; i < Math.Min(up, part.Length); i++)
            part[i] *= Ease.Smooth.At((float)i / up);
        return part.FadeOut(fall);
    }

    public static float[] FadeOut(this float[] part, double seconds)
    {
        // At least one sample fades, even for a time of 0, and an empty part skips the loop. Index
        // 0 is the last sample, so the fade is worked backwards.
        var fade = Math.Min(part.Length, Math.Max(1, Sound.Samples(seconds)));
        for (var i = 0; i < fade; i++)
            part[part.Length - 1 - i] *= Ease.Smooth.At((float)i / fade);
        return part;
    }

    public static float[] LowPass(this float[] part, Line frequency, double resonance = 0.7) =>
        Run(part, frequency, resonance, (ref Filter f) => f.Low);

    public static float[] HighPass(this float[] part, Line frequency, double resonance = 0.7) =>
        Run(part, frequency, resonance, (ref Filter f) => f.High);

    public static float[] BandPass(this float[] part, Line frequency, double resonance = 2) =>
        Run(part, frequency, resonance, (ref Filter f) => f.Band);

    /// <summary>Presses loud peaks softly together and adds warmth.</summary>
    public static float[] Drive(this float[] part, double amount)
    {
        // The division keeps a peak of 1 at 1, while quiet samples grow: an amount of 1.6 lifts
        // them about 1.74 times. The amount must not be 0.
        for (var i = 0; i < part.Length; i++)
            part[i] = (float)(Math.Tanh(part[i] * amount) / Math.Tanh(amount));
        return part;
    }

    /// <summary>Lets the level waver between 1 and 1 - depth.</summary>
    public static float[] Waver(this float[] part, double perSecond, double depth)
    {
        for (var i = 0; i < part.Length; i++)
            part[i] *= (float)(1 - depth * (0.5 - 0.5 * Math.Cos(2 * Math.PI * perSecond * i / Sound.Rate)));
        return part;
    }

    public static float[] Plus(this float[] part, float[] other, double gain = 1)
    {
        // The result is as long as the longer part; a shorter first part is copied and padded with
        // zeros, and stays unchanged itself.
        var sum = part.Length >= other.Length ? part : [.. part, .. new float[other.Length - part.Length]];
        for (var i = 0; i < other.Length; i++)
            sum[i] += other[i] * (float)gain;
        return sum;
    }

    delegate double Output(ref Filter filter);

    static float[] Run(float[] part, Line frequency, double resonance, Output output)
    {
        var filter = new Filter();
        var tuned = 0.0;
        for (var i = 0; i < part.Length; i++)
        {
            // A steady frequency is tuned just once, as it then equals tuned. That starts at 0, so
            // the line must begin above 0 for the filter to be set before its first sample.
            if (i % ControlStep == 0 && frequency.At((double)i / part.Length) is var now && now != tuned)
                filter.Tune(tuned = now, resonance);
            filter.Pass(part[i]);
            part[i] = (float)output(ref filter);
        }
        return part;
    }
}
