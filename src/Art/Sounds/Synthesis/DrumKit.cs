/*
 * Builds each drum stroke as a fresh mono array: sliding tones, filtered noise or dying partials
 * are shaped by Strike or Swell, then laid over each other with Plus. A step in a chain touches
 * just the layers gathered before it. The stroke number feeds the noise, the partial levels or the
 * pitch slide; Metal, the ringing part of hat and cymbal, does not depend on it.
 */
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Plays one stroke of a drum as a mono part. No two strokes are alike: each number has its own.</summary>
public delegate float[] Drum(uint stroke);

public static class DrumKit
{
    /// <summary>
    /// Starts at 162 Hz and is near 49 Hz a quarter of the way through, as Line positions run from
    /// 0 to 1, not in seconds. Drive follows Strike, so the loud start is pressed harder than the
    /// tail.
    /// </summary>
    public static float[] Kick(uint stroke = 0) =>
        Tone(Line.Of(x => 47 + 115 * Math.Exp(-x * 16)), 0.32).Strike(0.001, 0.34).Drive(1.6)
            .Plus(Hiss(0.008, 1 + stroke).LowPass(3500).Strike(0.0005, 0.008), 0.35);

    public static float[] Thump(uint stroke = 0) =>
        Tone(Line.Of(x => 62 + (50 + stroke) * Math.Exp(-x * 12)), 0.3).Strike(0.003, 0.3);

    public static float[] Snare(uint stroke = 0) =>
        Tone(Line.Slide(230, 180), 0.14).Strike(0.001, 0.13).Gain(0.6)
            .Plus(Hiss(0.24, 1 + stroke).BandPass(2600, 0.5).Strike(0.001, 0.2), 1.1)
            .Plus(Hiss(0.1, 5 + stroke).HighPass(5000).Strike(0.001, 0.08), 0.35);

    public static float[] Brush(uint stroke = 0) => Hiss(0.2, 1 + stroke).BandPass(3800, 0.7).Strike(0.012, 0.17);

    public static float[] Clap(uint stroke = 0)
    {
        var clap = new float[Sound.Samples(0.25)];
        foreach (var (at, level) in new[] { (0.0, 0.7), (0.011, 0.8), (0.023, 1.0) })
        {
            // A stroke moves the noise number on by 40, more than the 23 between the first and
            // last burst, so neighbouring strokes do not share one. Only the last burst gets the
            // long tail.
            var burst = Hiss(0.2, (uint)(at * 1000) + 3 + 40 * stroke).BandPass(1250, 1.1).Strike(0.0005, at > 0.02 ? 0.17 : 0.012);
            var start = Sound.Samples(at);
            for (var i = 0; i < burst.Length && start + i < clap.Length; i++)
                clap[start + i] += burst[i] * (float)(1.6 * level);
        }
        return clap;
    }

    public static float[] ClosedHat(uint stroke = 0) => Hiss(0.07, 1 + stroke).HighPass(8000).Strike(0.0005, 0.05).Plus(Metal(0.05, 0.035), 0.25);
    public static float[] Shaker(uint stroke = 0) => Hiss(0.09, 1 + stroke).BandPass(6800, 0.9).Swell(0.028, 0.06);
    public static float[] Cymbal(uint stroke = 0) => Hiss(1.5, 1 + stroke).HighPass(4500).Strike(0.002, 1.4).Plus(Metal(1.4, 1.1), 0.4);
    public static float[] Snap(uint stroke = 0) => Hiss(0.09, 1 + stroke).BandPass(2300, 2.4).Strike(0.0005, 0.05).Gain(2.2);
    /// <summary>
    /// Ring uses no noise, so the stroke shifts partial levels instead: stroke 3 gives 0.35 and
    /// 0.29 where stroke 0 has 0.5 and 0.2.
    /// </summary>
    public static float[] WoodBlock(uint stroke = 0) =>
        Instruments.Ring(920, 0.09, (1, 0.9, 0.06), (1.62, 0.5 - 0.05 * stroke, 0.03), (2.9, 0.2 + 0.03 * stroke, 0.012));
    public static float[] Triangle(uint stroke = 0) =>
        Instruments.Ring(2480, 1.1, (1, 0.35, 0.9), (1.83, 0.5 - 0.04 * stroke, 1.0), (2.71, 0.35 + 0.03 * stroke, 0.7), (3.9, 0.2, 0.4));
    public static float[] HighTom(uint stroke = 0) =>
        Tone(Line.Of(x => 140 + 60 * Math.Exp(-x * 9)), 0.35).Strike(0.002, 0.32)
            .Plus(Hiss(0.03, 1 + stroke).LowPass(1400).Strike(0.001, 0.025), 0.4);

    public static float[] LowTom(uint stroke = 0) =>
        Tone(Line.Of(x => 82 + 45 * Math.Exp(-x * 9)), 0.45).Strike(0.002, 0.42)
            .Plus(Tone(Line.Of(x => 172 + 60 * Math.Exp(-x * 9)), 0.2).Strike(0.002, 0.18), 0.4)
            .Plus(Hiss(0.03, 1 + stroke).LowPass(900).Strike(0.001, 0.025), 0.4);

    /// <summary>A strap of small bells: many tiny bells that do not quite start together.</summary>
    public static float[] SleighBells(uint stroke = 0)
    {
        var noise = new Noise(77 + stroke);
        var sum = new Sound();
        for (var bell = 0; bell < 14; bell++)
        {
            // Pitch, decay and start are drawn in this order from one sequence, so an extra draw
            // changes all that follow.
            var pitch = noise.Between(3100, 6900);
            sum.Add(Instruments.Ring(pitch, 0.3, (1, 0.16, noise.Between(0.12, 0.28)), (1.52, 0.09, 0.12)),
                noise.Between(0, 0.022));
        }
        // At pan 0 both sides get a gain of 1, so the left side alone is the mono mix.
        return sum.Left.ToArray();
    }

    static float[] Metal(double seconds, double decay)
    {
        var sum = new float[Sound.Samples(seconds)];
        foreach (var pitch in new[] { 3170.0, 4390, 5730, 6810, 8230, 9970 })
        {
            sum = sum.Plus(Instruments.Ring(pitch, seconds, (1, 0.35, decay)));
        }
        return sum;
    }
}
