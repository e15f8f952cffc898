/*
 * Builds four short studio sounds by layering filtered hiss, knocks, thuds and bells at set
 * moments. `All` pairs a path and a level with a function that makes the sound, and they share no
 * state, so one can change without the others.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>What is heard in a photo studio.</summary>
static class PhotoSounds
{
    /// <summary>
    /// The numbers after a layer are its start in seconds, its gain and its pan. In camera_click
    /// the first knock falls at 0, the hiss at 0.012, the second knock and its thud together at
    /// 0.085, the bell at 0.10.
    /// </summary>
    public static readonly Effect[] All =
    [
        // Mirror up, curtain across, and the lamps that load again.
        new("sound_effect/camera_click", -19, () => new Sound()
            .Add(DrumKit.WoodBlock(4), gain: 0.7, pan: -0.1)
            .Add(Hiss(0.05, 11).BandPass(Line.Points((0, 5200), (1, 2600)), 1.2).Swell(0.004, 0.03), 0.012, 0.8)
            .Add(DrumKit.WoodBlock(1), 0.085, 0.9, 0.1).Add(Snow.Thud(190, 0.06), 0.085, 0.4)
            .Add(Bells.Run(["E7"], 0.05, 0.2), 0.10, 0.12), Spread: 0.03),

        new("sound_effect/light_box", -24, () => new Sound()
            .Add(DrumKit.WoodBlock(2), gain: 0.6).Add(Snow.Thud(150, 0.12), 0.004, 0.7).InRoom(0.15), Spread: 0.05),

        new("sound_effect/album_closes", -18, () => new Sound()
            .Add(Hiss(0.07, 5).BandPass(Line.Points((0, 1500), (1, 700)), 1).Swell(0.02, 0.04), gain: 0.5)
            .Add(Snow.Thud(130, 0.16), 0.05).Add(DrumKit.WoodBlock(1), 0.05, 0.5).InRoom(0.15), Spread: 0.03),

        new("sound_effect/print_shine", -20, () => new Sound()
            .Add(Hiss(0.5, 7).BandPass(Line.Points((0, 900), (0.7, 5200), (1, 3800)), 0.9).Swell(0.2, 0.2), gain: 0.7)
            .Add(Bells.Run(["G5", "B5", "D6", "G6"], 0.07, 0.3), 0.12, 0.5), Spread: 0),
    ];
}
