using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>What snow does when something meets it.</summary>
static class Snow
{
    public static float[] Thud(double frequency, double seconds) =>
        Tone(Line.Of(x => frequency * (1 + 0.9 * Math.Exp(-x * 14))), seconds).Strike(0.002, seconds)
            .Plus(Tone(frequency * 2.6, seconds / 2).Strike(0.002, seconds / 2), 0.45)
            .Plus(Hiss(0.05, 20).LowPass(700).Strike(0.001, 0.05), 0.9);

    /// <summary>Snow that is thrown aside: a dull burst and a spray of crystals.</summary>
    public static Sound Powder(double seconds, double colour) => new Sound()
        .Add(Hiss(seconds, 21).BandPass(Line.Slide(colour * 1.3, colour * 0.6), 0.5).Strike(0.006, seconds))
        .Add(Scatter(seconds, 260, Crystal, Line.Points((0, 1), (1, 0))), gain: 0.6);

    public static float[] Crystal(Noise n) =>
        Hiss(0.007, (uint)n.Between(1, 999)).BandPass(n.Between(2200, 6800), 2.5).Strike(0.0005, 0.007);
}
