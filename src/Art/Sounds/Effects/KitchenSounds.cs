/*
 * Describes cutting, pouring, peeling and eating as recipes that are built only when an effect is
 * made. Crunch, Wet and Strokes supply the textures for crisp, moist and rubbed things, and the
 * table layers them with thuds, bubbles and bells. Spoken reactions go through Says to the girl's
 * voice, so they get her three takes as well.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Cooking and eating: knives on wood, what runs and what crunches.</summary>
static class KitchenSounds
{
    /// <summary>
    /// The knife meets the board shortly before the cut has died away: at 0.035 in a crunch of
    /// 0.05, and at 0.07 in a wet cut of 0.09. When sipping, the bubble waits until 0.6, after the
    /// hiss of 0.5 has ended. Crunch scatters about 420 grains a second, so 0.05 seconds hold
    /// around 21. Different seeds keep two crunches from being the same.
    /// </summary>
    public static readonly Effect[] All =
    [
        // The knife: through something crisp, through something soft, and along the board.
        new("sound_effect/5.03", -20, () =>
            new Sound().Add(Crunch(0.05, 31), gain: 0.8).Add(DrumKit.WoodBlock(4), 0.035, 0.5)
            .Add(Snow.Thud(150, 0.07), 0.035, 0.5), Spread: 0.1),
        new("sound_effect/5.04", -21, () => new Sound().Add(Wet(0.09, 700, 300), gain: 0.7).Add(Snow.Thud(170, 0.08), 0.07, 0.6), Spread: 0.08),
        new("sound_effect/5.05", -24, () => new Sound()
            .Add(Hiss(0.45, 52).BandPass(Line.Points((0, 1500), (0.5, 2600), (1, 1900)), 0.8).Swell(0.08, 0.3))
            .Add(Crunch(0.4, 53), gain: 0.3), Spread: 0.08),
        new("sound_effect/5.06", -23, () =>
            new Sound().Add(Strokes(0.5, 0.125, 2700)).Add(Crunch(0.5, 61), gain: 0.35), Spread: 0.06),

        // What runs: bubbles grow deeper as the cup fills.
        new("sound_effect/5.07", -22, () => new Sound()
            .Add(Scatter(1.5, 46, n => Bubble(n.Between(330, 900), n.Between(0.03, 0.08)),
                Line.Points((0, 0.2), (0.15, 1), (0.8, 1), (1, 0))))
            .Add(Hiss(1.5, 71).BandPass(Line.Slide(1500, 800), 0.7).Swell(0.15, 0.5), gain: 0.35), Spread: 0.04),

        // Peel leaves the banana, a strip at a time.
        new("sound_effect/5.08", -21, () => new Sound()
            .Add(Hiss(0.4, 81).BandPass(Line.Points((0, 900), (0.7, 2600), (1, 1700)), 1.4).Swell(0.06, 0.2).Waver(42, 0.6))
            .Add(ButtonSounds.Pop(380, 760, 0.06), 0.3, 0.5)),

        new("sound_mesh_particle_effect", -19, () =>
            new Sound().Add(Bells.Run(["B5", "D6", "G6", "B6", "D7"], 0.05, 0.6)).Add(Scatter(0.5, 30, Snow.Crystal), 0.05, 0.4)
            .InRoom(0.2)),

        // She eats.
        new("sound_effect/eat_bite", -22, () => new Sound().Add(Crunch(0.09, 91)).Add(Wet(0.1, 900, 500), 0.05, 0.5), Spread: 0.08),
        new("sound_effect/eat_soft", -25, () => new Sound().Add(Wet(0.11, 620, 420)).Add(Bubble(420, 0.04), 0.06, 0.4), Spread: 0.12),
        new("sound_effect/eat_sip", -24, () =>
            new Sound().Add(Hiss(0.5, 93).BandPass(Line.Slide(900, 1900), 2.4).Swell(0.1, 0.2).Waver(31, 0.5))
            .Add(Bubble(300, 0.08), 0.6, 0.7), Spread: 0.05),
        new("sound_effect/tummy", -23, () => new Sound()
            .Add(Tone(Line.Points((0, 92), (0.3, 150), (0.5, 118), (0.8, 176), (1, 120)), 0.9, Wave.Triangle).Swell(0.15, 0.3)
            .Waver(17, 0.7)).Add(Bubble(240, 0.09), 0.7, 0.5)),
        new("sound_effect/spoon", -26, () => new Sound().Add(Chime("E7", 0.25)).Add(Chime("B6", 0.2), 0.03, 0.4), Spread: 0.05),
        Says("yum", "m:22 n:3 a:16 m:30", (0, 0.95), (0.3, 1.2), (0.55, 1.55), (1, 1.1)),
        Says("enjoys", "m:24 h:3 m:34", (0, 0.9), (0.4, 1.35), (0.6, 1.25), (1, 1.0)),
    ];

    /// <summary>
    /// The changed level holds for all three takes, since Effect.Takes copies the others from this
    /// one.
    /// </summary>
    static Effect Says(string word, string mouth, params (double, double)[] tune) =>
        GirlSounds.Word($"player@eats_{word}", mouth, tune) with { Level = -19 };

    /// <summary>Many tiny breaks.</summary>
    static Sound Crunch(double seconds, uint seed) => Scatter(seconds, 420, n =>
        Hiss(0.012, (uint)n.Between(1, 999)).BandPass(n.Between(1200, 4200), 2)
            .Strike(0.0005, 0.012), Line.Points((0, 1), (1, 0.3)), seed: seed);

    /// <summary>
    /// A tone one octave below the hiss gives it body: a band from 700 to 300 brings a tone from
    /// 350 to 150. Both swell in proportion to the length, the tone a little later. The seed is
    /// fixed, so wet sounds differ only by length and pitch.
    /// </summary>
    static float[] Wet(double seconds, double from, double to) =>
        Hiss(seconds, 44).BandPass(Line.Slide(from, to), 3).Swell(seconds * 0.2, seconds * 0.5)
            .Plus(Tone(Line.Slide(from * 0.5, to * 0.5), seconds).Swell(seconds * 0.3, seconds * 0.5), 0.3);

    /// <summary>There and back over the holes.</summary>
    static Sound Strokes(double seconds, double each, double colour)
    {
        // Starts with the full length, into which the strokes are laid one after the other.
        var sound = new Sound(seconds);
        // The margin of 0.01 keeps rounding from adding a stroke at the very end: 0.5 with 0.125
        // each gives four, at 0, 0.125, 0.25 and 0.375. Odd strokes are the way back and sound 1.3
        // times as high, 3510 against 2700, and each has its own seed.
        for (var i = 0; i * each < seconds - 0.01; i++)
            sound.Add(Hiss(each, (uint)(60 + i)).BandPass(colour * (i % 2 == 0 ? 1 : 1.3), 1.2).Swell(each * 0.3, each * 0.4)
                .Waver(95, 0.5), i * each);
        return sound;
    }
}
