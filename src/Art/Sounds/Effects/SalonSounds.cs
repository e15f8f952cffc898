/*
 * Makes five salon sounds out of shaped hiss, with bubbles, a pop or a knock where something
 * finishes. Scissors and dryer loop while the tool is in use; the other three play once.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Blades, foam, warm wind and a chair that turns.</summary>
static class SalonSounds
{
    /// <summary>
    /// The scissors loop without a blend: their nearly silent hiss is there to stretch the sound to
    /// 0.4 seconds, so that snips at 0 and 0.2 go on evenly when it repeats. The dryer renders 3.4
    /// seconds and blends 0.4 of them away, which leaves 3. In the curler and the chair the closing
    /// pop or knock waits until the hiss is over.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("sound_effect/hair_scissors1", -22, () => new Sound()
            .Add(Snip(61), pan: -0.1).Add(Snip(62), 0.2, 0.9, 0.1)
            .Add(Hiss(0.4, 63).BandPass(5000, 0.5).Swell(0.1, 0.1), gain: 0.02), Loops: true),

        new("sound_effect/hair_01_shampoo", -21, () => new Sound()
            .Add(Hiss(0.22, 64).BandPass(Line.Slide(600, 2400), 1.4).Swell(0.03, 0.1))
            .Add(Scatter(0.5, 90, n => Bubble(n.Between(900, 2600), n.Between(0.01, 0.03)), width: 0.5), 0.08, 0.6),
                Spread: 0.06),

        new("sound_effect/hair_03_dryer", -25, () => new Sound()
            .Add(Hiss(3.4, 65).BandPass(700, 0.5).Waver(3.1, 0.2), pan: -0.2)
            .Add(Hiss(3.4, 66).BandPass(1500, 0.6).Waver(4.3, 0.3), gain: 0.5, pan: 0.2)
            .Loop(0.4), Loops: true),

        new("sound_effect/hair_curler", -21, () => new Sound()
            .Add(Hiss(0.5, 67).BandPass(Line.Slide(900, 2600), 2).Waver(24, 0.7).Swell(0.05, 0.2), gain: 0.5)
            .Add(ButtonSounds.Pop(700, 1250, 0.04), 0.55), Spread: 0.05),

        new("sound_effect/salon_chair", -23, () => new Sound()
            .Add(Hiss(0.8, 68).BandPass(Line.Points((0, 300), (0.5, 900), (1, 350)), 1.2).Swell(0.2, 0.3))
            .Add(DrumKit.WoodBlock(4), 0.82, 0.4)),
    ];

    static float[] Snip(uint seed) => Hiss(0.09, seed).BandPass(Line.Slide(3200, 6800), 2.2).Strike(0.004, 0.05);
}
