/*
 * Builds the spa, spray and water effects out of filtered noise and many small bubbles. The table
 * pairs a name and level with a function that makes the sound when called, and the private methods
 * are the recipes it shares. Looping recipes render a little more than the loop's length and end
 * with Loop.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Wet, soft and round: nothing in the spa is hard.</summary>
static class SpaSounds
{
    /// <summary>
    /// Looping recipes render Seconds + Blend = 3.0 s and pass Blend to Loop, so every layer of a
    /// loop needs that full length.
    /// </summary>
    const double Seconds = 2.6, Blend = 0.4;

    /// <summary>A strawberry each.</summary>
    static readonly string[] Scale = ["E6", "G6", "A6", "B6", "D7", "E7", "G7"];

    /// <summary>
    /// Must stay below Scale, since static fields are set in written order and Scale.Length is read
    /// here. Again holds Pop(1) to Pop(6), after Pop(0) as the first sound.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("sound_effect/spa_01_cleanser", -25, () => Bubbles(34, 500, 1500, 81), Loops: true),
        new("sound_effect/spa_03_acne", -22, () => Pop(0)) { Again = [.. Enumerable.Range(1, Scale.Length - 1).Select(i => (Func<Sound>)(() => Pop(i)))] },
        new("sound_effect/spa_04_cottonswabs", -26, () => new Sound().Add(Hiss(0.12, 82).BandPass(2100, 0.8).Strike(0.02, 0.1)), Spread: 0.1),
        new("sound_effect/spa_05_nosepaste_up", -22, () => new Sound().Add(Hiss(0.07, 83).BandPass(1500, 0.9).Strike(0.001, 0.06)).Add(Bubble(300, 0.08), 0.01, 0.7)),
        new("sound_effect/spa_06_nosepaste_down", -24, Creak),
        new("sound_effect/spa_08_eyebags", -27, () => Bubbles(9, 240, 520, 84), Loops: true),
        new("sound_effect/spa_09_concealer", -28, () => Sweep(2600, 5.5), Loops: true),
        new("sound_effect/spa_10_perfume", -27, () => Sweep(5200, 9), Loops: true),
        new("sound_effect/spa_11_cucumber", -22, () => new Sound().Add(Hiss(0.05, 85).BandPass(900, 0.8).Strike(0.001, 0.05)).Add(Bubble(420, 0.09), 0.01)),
        new("sound_effect/hospital_05_spray", -28, () => Sweep(3400, 1.7), Loops: true),
        new("sound_effect/hair_02_water", -25, Shower, Loops: true),
    ];

    /// <summary>
    /// The argument indexes Scale, so only 0 to 6 work; the bubble climbs 9% a step, from 820 to
    /// about 1375 at 6.
    /// </summary>
    static Sound Pop(int higher) =>
        new Sound().Add(Bubble(820 * Math.Pow(1.09, higher), 0.06)).Add(Chime(Scale[higher], 0.35), 0.04, 0.35);

    static Sound Bubbles(double perSecond, double low, double high, uint seed) => new Sound()
        .Add(Hiss(Seconds + Blend, seed).BandPass(1700, 0.5).Waver(4.1, 0.5), gain: 0.3)
        .Add(Scatter(Seconds + Blend, perSecond, n =>
            Bubble(n.Between(low, high), n.Between(0.015, 0.05)), width: 0.4, seed: seed))
        .Loop(Blend);

    /// <summary>
    /// Every sweep uses seed 86, so sweeps differ only in middle and waves.
    /// </summary>
    static Sound Sweep(double middle, double waves) => new Sound()
        .Add(Hiss(Seconds + Blend, 86).BandPass(middle, 0.7).Waver(waves, 0.6))
        .Loop(Blend);

    /// <summary>It doesn't want to come off.</summary>
    static Sound Creak() => new Sound().Add(Scatter(0.5, 60, n => Bubble(n.Between(180, 420), 0.02), width: 0.1, seed: 87));

    /// <summary>
    /// Separate seeds keep the left and right hiss from being the same noise.
    /// </summary>
    static Sound Shower() => new Sound()
        .Add(Hiss(Seconds + Blend, 88).BandPass(2600, 0.4), pan: -0.2, gain: 0.6)
        .Add(Hiss(Seconds + Blend, 89).BandPass(4200, 0.5), pan: 0.2, gain: 0.5)
        .Add(Scatter(Seconds + Blend, 45, n => Bubble(n.Between(700, 2400), 0.02), seed: 90), gain: 0.5)
        .Loop(Blend);
}
