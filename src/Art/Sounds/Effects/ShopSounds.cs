/*
 * Makes four short sounds for goods that leave, arrive, knock and pop up. They are built from wood
 * blocks, thuds and hiss, and only their layers and timing tell them apart.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Skis, poles and helmets that change hands.</summary>
static class ShopSounds
{
    /// <summary>
    /// Two knocks a moment apart and on different sides sound like a pair of skis: 0.045 seconds in
    /// ski_leaves, 0.07 in ski_knock. Where a thud and a knock are only 0.002 or 0.004 apart, the
    /// ear takes them for one hit.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("sound_effect/ski_leaves", -22, () => new Sound()
            .Add(DrumKit.WoodBlock(), gain: 0.5, pan: -0.2).Add(DrumKit.WoodBlock(3), 0.045, 0.35, 0.2)
            .Add(Hiss(0.3, 41).BandPass(Line.Points((0, 700), (0.6, 2500), (1, 1200)), 0.9).Swell(0.1, 0.18), 0.03),
                Spread: 0.06),

        new("sound_effect/ski_caught", -20, () => new Sound()
            .Add(Snow.Thud(170, 0.09), gain: 0.7).Add(DrumKit.WoodBlock(5), 0.004, 0.6)
            .Add(Bells.Run(["E6", "B6"], 0.05, 0.25), 0.05, 0.3), Spread: 0.03),

        new("sound_effect/ski_knock", -21, () => new Sound()
            .Add(DrumKit.WoodBlock(1), gain: 0.8, pan: -0.1).Add(Snow.Thud(120, 0.12), 0.002, 0.6)
            .Add(DrumKit.WoodBlock(2), 0.07, 0.5, 0.1).InRoom(0.1), Spread: 0.05),

        new("sound_effect/crest_pop", -21, () => new Sound()
            .Add(ButtonSounds.Pop(420, 980, 0.05)).Add(Bubble(900, 0.05), 0.02, 0.5), Spread: 0.12),
    ];
}
