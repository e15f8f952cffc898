using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Tools on a face. They loop, and the game makes them as loud as the hand is quick.</summary>
static class MakeupSounds
{
    const double Seconds = 3, Blend = 0.4;

    public static readonly Effect[] All =
    [
        new("sound_effect/makeup_brush", -27, Brush, Loops: true),
        new("sound_effect/makeup_pencil", -28, Pencil, Loops: true),
        new("sound_effect/makeup_lipstick", -28, Lipstick, Loops: true),
    ];

    /// <summary>Soft hair that sweeps to and fro.</summary>
    static Sound Brush() => new Sound()
        .Add(Hiss(Seconds + Blend, 71).BandPass(1900, 0.6).Waver(4.7, 0.5), pan: -0.15)
        .Add(Hiss(Seconds + Blend, 72).BandPass(3300, 0.7).Waver(5.3, 0.6), gain: 0.6, pan: 0.15)
        .Loop(Blend);

    /// <summary>A fine point with a little wood behind it.</summary>
    static Sound Pencil() => new Sound()
        .Add(Hiss(Seconds + Blend, 73).BandPass(3900, 1.8).Waver(31, 0.5).Waver(6.1, 0.5))
        .Add(Hiss(Seconds + Blend, 74).BandPass(820, 3).Waver(23, 0.6), gain: 0.5)
        .Loop(Blend);

    /// <summary>Wax that glides, and tiny bubbles that burst.</summary>
    static Sound Lipstick() => new Sound()
        .Add(Hiss(Seconds + Blend, 75).BandPass(1150, 0.9).Waver(5.1, 0.6))
        .Add(Scatter(Seconds + Blend, 22, n => Bubble(n.Between(700, 1700), n.Between(0.012, 0.03)), width: 0.3), gain: 0.5)
        .Loop(Blend);
}
