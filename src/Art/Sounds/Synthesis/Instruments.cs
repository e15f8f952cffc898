namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Plays one note as a mono part: its frequency, how long it is held, how hard it is played (0 to 1).</summary>
public delegate float[] Instrument(double frequency, double seconds, double force);

public static class Instruments
{
    // Struck and plucked ----------------------------------------------------------------------------------------

    public static float[] Glockenspiel(double frequency, double seconds, double force) =>
        Ring(frequency, 1.5, (1, 1, 1.4), (2.76, 0.5 * force, 0.7), (5.4, 0.3 * force, 0.3), (8.93, 0.1 * force, 0.1))
            .Plus(Blocks.Hiss(0.03).Strike(0.001, 0.03), 0.1);

    /// <summary>
    /// A round, glassy bell: one sine turned by another, whose influence dies quickly. The whole ratio keeps its overtones
    /// in tune with any chord.
    /// </summary>
    public static float[] FmBell(double frequency, double seconds, double force) =>
        Fm(Envelope.Struck(1.9, 0.5).Shape(Math.Max(seconds, 0.9)), frequency, 4, 1.1 * force, 0.4);

    public static float[] Marimba(double frequency, double seconds, double force)
    {
        var body = Fm(Envelope.Struck(0.55, 0.1).Shape(0.5), frequency, 4, 0.5 * force, 0.05);
        return body.Plus(Ring(frequency, 0.06, (9.8, 0.12 * force, 0.04)));
    }

    public static float[] ElectricPiano(double frequency, double seconds, double force)
    {
        var envelope = new Envelope(0.002, 2.6, 0.06, 0.22).Shape(seconds);
        var body = Fm(envelope, frequency, 1, 0.35 + 0.9 * force, 1.2);
        var tine = Fm(Envelope.Struck(0.5, 0.1)
            .Shape(Math.Min(seconds, 0.4)), frequency, Math.Min(14, (int)(9000 / frequency)), 0.5 * force, 0.2);
        return body.Plus(tine, 0.16 * force);
    }

    public static float[] Ukulele(double frequency, double seconds, double force) =>
        Pluck(frequency, Math.Max(seconds, 0.35), 1.3, 0.2 + 0.2 * force, 0.16).LowPass(1700, 0.5).HighPass(150);

    /// <summary>Plucked in the middle, where a string has no even partials.</summary>
    public static float[] Harp(double frequency, double seconds, double force) =>
        Pluck(frequency, Math.Max(seconds, 1.4), 2.4, 0.15 + 0.25 * force, 0.5).LowPass(1100, 0.5);

    public static float[] Pizzicato(double frequency, double seconds, double force) =>
        Pluck(frequency, 0.8, 0.85, 0.15 + 0.25 * force, 0.25).LowPass(1300, 0.5);

    // Bass ------------------------------------------------------------------------------------------------------

    public static float[] RoundBass(double frequency, double seconds, double force)
    {
        var envelope = new Envelope(0.006, 1.1, 0.25, 0.07).Shape(seconds);
        var part = Tone(envelope, Wave.Triangle, frequency, 1);
        return part.Plus(Tone(envelope, Wave.Saw, frequency, 1).LowPass(Line.Slide(900, 260)), 0.55);
    }

    public static float[] PickedBass(double frequency, double seconds, double force)
    {
        var envelope = new Envelope(0.003, 0.8, 0.45, 0.05).Shape(seconds);
        return Tone(envelope, Wave.Saw, frequency, 1).LowPass(Line.Slide(1900, 650), 0.9).Drive(1.4)
            .Plus(Tone(envelope, Wave.Triangle, frequency, 1), 0.5);
    }

    // Blown and bowed -------------------------------------------------------------------------------------------

    public static float[] Flute(double frequency, double seconds, double force)
    {
        var envelope = new Envelope(0.05, 0.4, 0.85, 0.12).Shape(seconds);
        var breath = new Noise((uint)frequency);
        var part = Tone(envelope, FluteWave, frequency, 1, 0.005);
        var air = new float[envelope.Length];
        for (var i = 0; i < air.Length; i++)
            air[i] = breath.Next() * envelope[i];
        return part.Plus(air.BandPass(frequency * 2, 3), 0.07);
    }

    public static float[] Clarinet(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.03, 0.3, 0.85, 0.07).Shape(seconds), Wave.Clarinet, frequency, 1, 0.003)
            .LowPass(1800 + 2500 * force);

    /// <summary>Two reeds for each key that beat slowly against each other.</summary>
    public static float[] Accordion(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.03, 0.3, 0.9, 0.06).Shape(seconds), Wave.Reed, frequency, 2).LowPass(2200 + 2000 * force);

    /// <summary>Three trumpets and trombones: the lips open with the attack, then the sound closes.</summary>
    public static float[] Brass(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.022, 0.35, 0.7, 0.08).Shape(seconds), Wave.Saw, frequency, 3, 0.003)
            .HighPass(600).LowPass(Line.Points((0, 900), (0.12, 2200 + 3200 * force), (0.4, 1900 + 1800 * force), (1, 1500)), 0.8);

    public static float[] Horn(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.06, 0.5, 0.8, 0.16).Shape(seconds), Wave.Horn, frequency, 2, 0.003)
            .LowPass(Line.Points((0, 900), (0.15, 2600), (1, 1700)));

    public static float[] Strings(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.09, 0.6, 0.85, 0.35).Shape(seconds), Wave.Saw, frequency, 3, 0.003).LowPass(2600);

    /// <summary>Bows that hurry to and fro.</summary>
    public static float[] Tremolo(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.3, 0.6, 0.9, 0.5).Shape(seconds), Wave.Saw, frequency, 3, 0.002).LowPass(1500 + 1200 * force).Waver(11.5, 0.55);

    public static float[] ShortStrings(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.012, 0.28, 0.12, 0.1).Shape(seconds), Wave.Saw, frequency, 3).LowPass(1300 + 1500 * force);

    public static float[] Pad(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.5, 1, 0.9, 1.1).Shape(seconds), Wave.Saw, frequency, 3, 0.002)
            .LowPass(Line.Points((0, 500), (0.4, 1250), (1, 700)));

    // Electric --------------------------------------------------------------------------------------------------

    public static float[] Lead(double frequency, double seconds, double force) =>
        Tone(new Envelope(0.008, 0.5, 0.75, 0.1).Shape(seconds), Wave.Pulse, frequency, 2, 0.006)
            .LowPass(Line.Slide(6500, 3200));

    public static float[] SynthPluck(double frequency, double seconds, double force) =>
        Tone(Envelope.Struck(0.45, 0.1).Shape(Math.Max(seconds, 0.25)), Wave.Saw, frequency, 2)
            .LowPass(Line.Slide(2500 + 3500 * force, 420), 1.2);

    // What they are built from ----------------------------------------------------------------------------------

    static readonly Wave FluteWave = new(h => h switch { 1 => 1, 2 => 0.28, 3 => 0.12, 4 => 0.04, _ => 0 });

    /// <summary>Partials that each die away in their own time: bars, bells and glasses.</summary>
    public static float[] Ring(double frequency, double seconds, params (double Ratio, double Level, double Decay)[] partials)
    {
        var part = new float[Sound.Samples(seconds)];
        foreach (var (ratio, level, decay) in partials.Where(p => frequency * p.Ratio < 19000))
        {
            // A vector that turns and shrinks a little with every sample.
            var turn = 2 * Math.PI * frequency * ratio / Sound.Rate;
            var shrink = Math.Exp(-4.6 / (decay * Sound.Rate));
            var (cos, sin) = (Math.Cos(turn) * shrink, Math.Sin(turn) * shrink);
            var (x, y) = (level, 0.0);
            for (var i = 0; i < part.Length; i++)
            {
                part[i] += (float)y;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
        return part.FadeOut(0.02);
    }

    /// <summary>One sine whose phase is pushed by another: depth is how far at first, fade how long that lasts.</summary>
    public static float[] Fm(float[] envelope, double frequency, double ratio, double depth, double fade)
    {
        var step = frequency / Sound.Rate;
        var push = depth / (2 * Math.PI);
        var fall = Math.Exp(-2.3 / (fade * Sound.Rate));
        var (carrier, modulator) = (0.0, 0.0);
        for (var i = 0; i < envelope.Length; i++)
        {
            envelope[i] *= Wave.Sine(carrier + push * Wave.Sine(modulator));
            carrier += step;
            modulator += step * ratio;
            push *= fall;
        }
        return envelope;
    }

    /// <summary>One to five slightly detuned copies of a wave, with a vibrato that sets in late.</summary>
    public static float[] Tone(float[] envelope, Wave wave, double frequency, int copies, double vibrato = 0)
    {
        var table = wave.TableFor(frequency * 1.02);
        var part = new float[envelope.Length];
        var width = 0.9 + 0.004 * frequency; // in Hertz, so that high notes do not flutter
        var power = 0.0;
        for (var copy = 0; copy < copies; copy++)
        {
            // The first copy is in tune and leads; the others lie around it in pairs.
            var side = (copy + 1) / 2 * (copy % 2 == 0 ? 1 : -1) / Math.Max(1.0, copies / 2);
            var step = (frequency + width * side / 2) / Sound.Rate;
            var phase = copy * 0.37;
            var share = copy == 0 ? 1f : 0.55f;
            var (shake, perSecond) = (copy * 0.29 + frequency % 1, 5.3 - 0.5 * side); // every player has his own vibrato
            power += share * share;
            for (var i = 0; i < part.Length; i++)
            {
                part[i] += share * Wave.Read(table, phase);
                if (vibrato > 0)
                {
                    var depth = vibrato * Math.Clamp((i - 8000) / 9000.0, 0, 1);
                    phase += step * (1 + depth * Wave.Sine(shake + perSecond * i / Sound.Rate));
                }
                else
                    phase += step;
            }
        }
        var level = (float)(1 / Math.Sqrt(power));
        for (var i = 0; i < part.Length; i++)
            part[i] *= envelope[i] * level;
        return part;
    }

    /// <summary>A plucked string: a burst of noise runs round a loop as long as one period and is softened each time.</summary>
    public static float[] Pluck(double frequency, double seconds, double decay, double brightness, double place)
    {
        var noise = new Noise((uint)(frequency * 10));
        var period = Sound.Rate / frequency;
        var damping = 0.5 * (1 - brightness) * Math.Min(1, 900 / frequency);
        var whole = (int)(period - damping - 0.3);
        var rest = period - damping - whole;
        var tune = (1 - rest) / (1 + rest); // all-pass for the part of a sample that is left over
        var line = new float[whole];
        var soft = 0.0;
        for (var i = 0; i < whole; i++)
        {
            soft += (noise.Next() - soft) * (0.25 + 0.75 * brightness);
            line[i] = (float)soft;
        }
        var mean = line.Average();
        var offset = Math.Max(1, (int)(whole * place));
        var burst = line.Select((x, i) => x - mean - 0.9f * (line[(i + offset) % whole] - mean)).ToArray();
        var level = 0.55 / Math.Sqrt(burst.Average(x => x * x) + 1e-9);
        line = Array.ConvertAll(burst, x => (float)(x * level));

        var part = new float[Sound.Samples(seconds)];
        var loss = Math.Pow(0.01, period / (decay * Sound.Rate));
        var (place1, last, lastIn, lastOut) = (0, 0.0, 0.0, 0.0);
        for (var i = 0; i < part.Length; i++)
        {
            var now = (double)line[place1];
            var damped = loss * ((1 - damping) * now + damping * last);
            last = now;
            var tuned = tune * damped + lastIn - tune * lastOut;
            (lastIn, lastOut) = (damped, tuned);
            line[place1] = (float)tuned;
            part[i] = (float)now;
            if (++place1 == whole)
                place1 = 0;
        }
        return part.Swell(0.001, 0.06);
    }
}
