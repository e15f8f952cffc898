using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Coins, stars and results: the higher the reward, the longer it rings.</summary>
static class RewardSounds
{
    const double LettersApart = 0.07;

    public static readonly Effect[] All =
    [
        // A star is counted.
        new("sound_effect/button_click_04", -19, () => Bells.Run(["C6", "E6", "G6", "C7"], 0.055, 0.9)
            .Add(Bells.Glitter(0.7, 26), 0.12, 0.35).InRoom(0.2)),

        // A coin appears, flies, arrives.
        new("sound_effect/button_click_05", -22, () =>
            new Sound().Add(Bubble(620, 0.07)).Add(Chime("E6", 0.3), 0.05, 0.6).InRoom(0.08)),
        new("sound_effect/button_click_06", -22, () => new Sound()
            .Add(Hiss(0.5, 7).BandPass(Line.Slide(900, 4200), 1.4).Swell(0.2, 0.25), gain: 0.5)
            .Add(Bells.Run(["G6", "A6", "C7", "D7", "E7"], 0.05, 0.25), 0.04, 0.5).InRoom(0.15)),
        new("sound_effect/button_click_07", -20, () => new Sound()
            .Add(Chime("E6", 0.12), gain: 0.8).Add(Chime("A6", 0.6), 0.065)
            .Add(Ring(5200, 0.25, (1, 0.14, 0.2), (1.37, 0.1, 0.12))).InRoom(0.08)),

        // Scores run up; it loops until they stand.
        new("sound_effect/button_click_10", -25, () => new Sound(0.4)
            .Add(Tick("C6"), 0).Add(Tick("D6"), 0.1).Add(Tick("E6"), 0.2).Add(Tick("D6"), 0.3).FoldInto(0.4), Loops: true),

        // Something new may be worn.
        new("sound_effect/button_click_15", -19, () => new Sound()
            .Add(DrumKit.WoodBlock(), gain: 0.7).Add(Bells.Run(["D6", "F#6", "A6"], 0.05, 0.8), 0.1)
            .Add(Bells.Glitter(0.6, 22), 0.2, 0.3).InRoom(0.18)),

        // The way on pops in.
        new("sound_effect/button_click_16", -19, () => new Sound()
            .Add(Tone(Line.Slide(320, 980), 0.14, Wave.Triangle).Strike(0.01, 0.18))
            .Add(Bells.Run(["G5", "C6", "G6"], 0.07, 0.6), 0.1, 0.8).InRoom(0.18)),

        // The letters of the game's name land in the snow.
        new("sound_effect/title", -20, () =>
        {
            string[] pitches = ["C5", "E5", "G5", "C6", "D6", "E6", "G6", "C7"];
            var sound = new Sound().Add(Bells.Run(pitches, LettersApart, 0.55), gain: 0.8);
            for (var i = 0; i < pitches.Length; i++)
                sound.Add(Snow.Thud(150 + 12 * i, 0.07), i * LettersApart, 0.35);
            return sound.Add(Bells.Glitter(0.9, 24), pitches.Length * LettersApart, 0.3).InRoom(0.2);
        }),

        // Well done.
        new("sound_effect/button_click_17", -17, () => new Sound()
            .Add(Bells.Run(["G5", "C6", "E6"], 0.08, 0.4)).Add(Bells.Chord(["E6", "G6", "C7"], 1.1), 0.26, 0.8)
            .Add(DrumKit.SleighBells(), 0.26, 0.6).InRoom(0.22, 1)),

        // The stamps of a result and of a new record.
        new("sound_effect/1", -18, () => new Sound().Add(Snow.Thud(120, 0.16)).Add(DrumKit.WoodBlock(), gain: 0.5).InRoom(0.1)),
        new("sound_effect/2", -17, () => new Sound()
            .Add(Snow.Thud(120, 0.16), gain: 0.8).Add(Bells.Run(["G5", "C6", "E6", "G6"], 0.085, 0.5), 0.05)
            .Add(Bells.Chord(["C6", "E6", "G6", "C7"], 1.4), 0.42, 0.8)
            .Add(Horn(523, 0.7, 0.8), 0.42, 0.3).Add(Horn(784, 0.7, 0.8), 0.42, 0.3)
            .Add(Bells.Glitter(1.2, 30), 0.42, 0.35).InRoom(0.25, 1.1)),
    ];

    static float[] Tick(string pitch) => Marimba(Music.Pitch.Frequency(pitch), 0.08, 0.5).Strike(0.001, 0.08);
}
