namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>
/// A small cartoon voice: a buzzing source, breath and hiss go through the resonances of a child's mouth.
/// Words are written as sounds with their length in hundredths of a second, such as "h:7 a:14 i:22".
/// </summary>
public sealed class Voice(double size, double breath)
{
    public static readonly Voice Girl = new(size: 1.04, breath: 0.12);

    static readonly Wave Buzz = new(h => Math.Pow(h, -0.7));

    /// <summary>Resonances that hardly move, with their width: they give a voice its air.</summary>
    static readonly (double Frequency, double Width)[] High =
        [(4400, 300), (5600, 450), (6900, 700), (8100, 900), (9400, 1100), (10700, 1300)];

    // Resonances of the mouth, then how much voice, breath and sharp hiss there is.
    readonly record struct Shape(double First, double Second, double Third, double Voiced, double Breathy, double Hissing);

    static readonly Dictionary<string, Shape> Shapes = new()
    {
        ["i"] = new(430, 2950, 3650, 1.4, 0, 0),
        ["e"] = new(580, 2550, 3300, 1, 0, 0),
        ["a"] = new(980, 1650, 2950, 1, 0, 0),
        ["o"] = new(610, 1130, 2950, 1, 0, 0),
        ["u"] = new(460, 1400, 2950, 1.3, 0, 0),
        ["y"] = new(380, 3000, 3700, 1.1, 0, 0),
        ["m"] = new(300, 1150, 2600, 0.6, 0, 0),
        ["n"] = new(300, 1750, 2800, 0.4, 0, 0),
        ["h"] = new(0, 0, 0, 0.03, 1, 0), // takes the mouth of the vowel after it
        ["t"] = new(450, 1900, 3300, 0, 0.15, 1),
        ["."] = new(500, 1600, 3000, 0, 0, 0),
    };

    public float[] Say(string word, Line pitch, uint seed = 1)
    {
        var sounds = Read(word);
        const int ControlStep = 32;
        const double Ending = 0.16;
        var total = sounds.Sum(s => s.Seconds);
        var part = new float[Sound.Samples(total + Ending)];
        var noise = new Noise(seed);
        var mouth = new Formant[3 + High.Length];
        var hiss = new Filter();
        hiss.Tune(4300, 1.2);
        var past = new Filter();   // breath that leaves beside the mouth
        past.Tune(8500, 0.6);
        var now = sounds[0].Shape with { Voiced = 0, Breathy = 0, Hissing = 0 };
        var (index, end, phase, step, drift, strength) = (0, sounds[0].Seconds, 0.0, 0.0, 0.0, 1.0);
        var table = Buzz.TableFor(400);
        for (var i = 0; i < part.Length; i++)
        {
            if (i % ControlStep == 0)
            {
                var time = (double)i / Sound.Rate;
                while (index < sounds.Count - 1 && time > end)
                    end += sounds[++index].Seconds;
                var aim = time > total ? sounds[^1].Shape with { Voiced = 0, Breathy = 0, Hissing = 0 } : sounds[index].Shape;
                now = Toward(now, aim, time > total ? 0.018 : 0.06);
                strength += (sounds[index].Strength - strength) * 0.06;
                drift += (0.012 * noise.Next() - drift) * 0.02;
                var frequency = Smooth(pitch, Math.Min(1, time / total)) * (1 + drift + 0.008 * Wave.Sine(5.6 * time));
                step = frequency / Sound.Rate;
                table = Buzz.TableFor(frequency);
                Form(mouth, now);
            }
            var air = noise.Next();
            var buzz = Wave.Read(table, phase);
            phase += step;
            var open = 0.6 + 0.4 * Wave.Sine(phase); // breath comes in puffs with the voice
            var sound = buzz * now.Voiced + air * (breath * now.Voiced * open + 0.22 * now.Breathy);
            for (var f = 0; f < mouth.Length; f++)
                sound = mouth[f].Pass(sound);
            hiss.Pass(air);
            past.Pass(air);
            part[i] = (float)(strength * (sound + hiss.Band * now.Hissing + 0.02 * past.Band * (now.Breathy + 0.3 * now.Voiced)));
        }
        // Small bright mouths: more of what lies above 2 kHz, where vowels are told apart. A word swells and then lets go.
        return part.Plus(((float[])part.Clone()).HighPass(2000), 1.2).HighPass(150)
            .Gain(Line.Points((0, 0.5), (0.22, 1), (0.5, 0.9), (1, 0.4))).FadeOut(0.03);
    }

    static List<(Shape Shape, double Seconds, double Strength)> Read(string word)
    {
        // "Hihihi": each push of breath has less behind it.
        const double Less = 0.71;
        var (before, strength) = ("", 1.0);
        var sounds = new List<(Shape Shape, double Seconds, double Strength)>();
        foreach (var sound in word.Split(' '))
        {
            var (name, length) = (sound[..sound.IndexOf(':')], int.Parse(sound[(sound.IndexOf(':') + 1)..]));
            strength = (before, name) is ("i", "h") ? strength * Less : name == "." ? 1 : strength;
            sounds.Add((Shapes[name], length / 100.0, strength));
            before = name;
        }
        for (var i = sounds.Count - 2; i >= 0; i--)
            if (sounds[i].Shape.First == 0)
            {
                var next = sounds[i + 1].Shape;
                sounds[i] = sounds[i] with
                {
                    Shape = sounds[i].Shape with
                    {
                        First = next.First,
                        Second = next.Second,
                        Third = next.Third,
                    }
                };
            }
        return sounds;
    }

    void Form(Formant[] mouth, Shape shape)
    {
        mouth[0].Tune(shape.First * size, 90 + shape.First * 0.06);
        mouth[1].Tune(shape.Second * size, 130);
        mouth[2].Tune(shape.Third * size, 190);
        for (var h = 0; h < High.Length; h++)
            mouth[3 + h].Tune(High[h].Frequency * size, High[h].Width);
    }

    /// <summary>A throat turns no corners.</summary>
    static double Smooth(Line pitch, double x)
    {
        const double Near = 0.03;
        return (pitch.At(Math.Max(0, x - Near)) + 2 * pitch.At(x) + pitch.At(Math.Min(1, x + Near))) / 4;
    }

    /// <summary>The mouth glides from vowel to vowel and snaps into consonants; the air moves as fast as asked.</summary>
    static Shape Toward(Shape now, Shape aim, double air)
    {
        var mouth = aim.Voiced >= 1 ? 0.0085 : 0.035;
        return new Shape(
            now.First + (aim.First - now.First) * mouth,
            now.Second + (aim.Second - now.Second) * mouth,
            now.Third + (aim.Third - now.Third) * mouth,
            now.Voiced + (aim.Voiced - now.Voiced) * air,
            now.Breathy + (aim.Breathy - now.Breathy) * air,
            now.Hissing + (aim.Hissing - now.Hissing) * 0.06);
    }
}
