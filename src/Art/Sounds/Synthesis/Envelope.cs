namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Loudness of a note over time: it rises, falls to the sustain level while held, and fades when let go.</summary>
public readonly record struct Envelope(double Attack, double Decay, double Sustain, double Release)
{
    /// <summary>A struck or plucked sound: it starts at once and dies away by itself, sooner when let go.</summary>
    public static Envelope Struck(double decay, double release = 0.12) => new(0.002, decay, 0, release);

    /// <summary>The whole shape of a note held for the given time; it is longer than that by the release.</summary>
    public float[] Shape(double seconds)
    {
        var held = Math.Max(1, Sound.Samples(seconds));
        var release = Math.Max(1, Sound.Samples(Release));
        var attack = Math.Max(1, Sound.Samples(Attack));
        var shape = new float[held + release];
        var fall = Math.Exp(-4.6 / Math.Max(1, Decay * Sound.Rate)); // to 1 % of the way after Decay
        var above = 1.0;
        var level = 0.0;
        for (var i = 0; i < held; i++)
        {
            if (i < attack)
                level = (double)i / attack;
            else
            {
                level = Sustain + (1 - Sustain) * above;
                above *= fall;
            }
            shape[i] = (float)level;
        }
        for (var i = 0; i < release; i++)
        {
            var left = 1 - (double)i / release;
            above *= fall;
            var own = held > attack ? Sustain + (1 - Sustain) * above : level;
            shape[held + i] = (float)(own * left * left);
        }
        return shape;
    }
}
