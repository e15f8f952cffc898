/*
 * Builds the sounds of collecting and winning, mostly from bells on notes of a G major scale, so
 * that they fit together when they overlap. Where a sound has variants, a small factory
 * (`Appears`, `Flies`, `Arrives`, `Worn`) fixes the layers and takes only the path and the notes.
 * The rest are written out in `All`. `Ticks` lays out the one loop here, whose length depends on
 * its number of notes.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Coins, stars and results: the higher the reward, the longer it rings.</summary>
static class RewardSounds
{
    const double LettersApart = 0.07;

    /// <summary>
    /// In the larger stamps the chord waits for the run to finish. In sound_effect/2 the run starts
    /// at 0.05 and its fourth note comes at 0.05 + 3 * 0.085 = 0.305, then chord, horns and glitter
    /// enter together at 0.42. The horns, 392 and 587, are G and D of that chord.
    /// </summary>
    public static readonly Effect[] All =
    [
        // A star is counted.
        new("sound_effect/button_click_04", -16, () => Bells.Run(["D6", "G6", "B6", "D7"], 0.055, 0.9)
            .Add(Bells.Glitter(0.7, 26), 0.12, 0.35).InRoom(0.2)),

        // A coin appears, flies, arrives; three at a time, so each in three ways.
        Appears("sound_effect/button_click_05", 620, "E6"),
        Appears("sound_effect/button_click_05_b", 560, "D6"),
        Appears("sound_effect/button_click_05_c", 700, "G6"),
        Flies("sound_effect/button_click_06", "G6", "A6", "B6", "D7", "E7"),
        Flies("sound_effect/button_click_06_b", "E6", "G6", "A6", "B6", "D7"),
        Flies("sound_effect/button_click_06_c", "D6", "G6", "B6", "D7", "G7"),
        Arrives("sound_effect/button_click_07", "E6", "A6"),
        Arrives("sound_effect/button_click_07_b", "D6", "G6"),
        Arrives("sound_effect/button_click_07_c", "G6", "B6"),

        // Scores run up; it loops until they stand.
        new("sound_effect/button_click_10", -24, () => new Sound(1.6)
            .Add(Ticks("D5 G5 B5 G5 E5 A5 D6 A5 G5 B5 E6 B5 A5 D6 G6 D6")).FoldInto(1.6), Loops: true),

        // Something new may be worn.
        Worn("sound_effect/button_click_15", "D6", "E6", "A6"),
        Worn("sound_effect/button_click_15_b", "D6", "G6", "B6"),
        Worn("sound_effect/button_click_15_c", "E6", "A6", "B6"),

        // The way on pops in.
        new("sound_effect/button_click_16", -17, () => new Sound()
            .Add(Tone(Line.Slide(320, 980), 0.14, Wave.Triangle).Strike(0.01, 0.18))
            .Add(Bells.Run(["G5", "D6", "G6"], 0.07, 0.6), 0.1, 0.8).InRoom(0.18)),

        // The letters of the game's name land in the snow.
        new("sound_effect/title", -17, () =>
        {
            // One pitch per letter: the array's length also sets the number of thuds and the start
            // of the glitter, at 8 * 0.07 = 0.56, one step after the last letter.
            string[] pitches = ["C5", "E5", "G5", "C6", "D6", "E6", "G6", "C7"];
            var sound = new Sound().Add(Bells.Run(pitches, LettersApart, 0.55), gain: 0.8);
            // Thuds use the same spacing as the bells, so both hit together. They rise from 150 to
            // 234 along with the tune.
            for (var i = 0; i < pitches.Length; i++)
                sound.Add(Snow.Thud(150 + 12 * i, 0.07), i * LettersApart, 0.35);
            return sound.Add(Bells.Glitter(0.9, 24), pitches.Length * LettersApart, 0.3).InRoom(0.2);
        }),

        // Well done.
        new("sound_effect/button_click_17", -23, () => new Sound()
            .Add(Bells.Run(["G5", "B5", "D6"], 0.08, 0.4)).Add(Bells.Chord(["G6", "B6", "D7"], 1.1), 0.26, 0.8)
            .Add(DrumKit.SleighBells(), 0.26, 0.6).InRoom(0.22, 1)),

        // The stamps of a result and of a new record.
        new("sound_effect/1", -16, () => new Sound().Add(Snow.Thud(120, 0.16)).Add(DrumKit.WoodBlock(), gain: 0.5).InRoom(0.1)),
        new("sound_effect/2", -15, () => new Sound()
            .Add(Snow.Thud(120, 0.16), gain: 0.8).Add(Bells.Run(["D5", "G5", "B5", "D6"], 0.085, 0.5), 0.05)
            .Add(Bells.Chord(["G5", "B5", "D6", "G6"], 1.4), 0.42, 0.8)
            .Add(Horn(392, 0.7, 0.8), 0.42, 0.3).Add(Horn(587, 0.7, 0.8), 0.42, 0.3)
            .Add(Bells.Glitter(1.2, 30), 0.42, 0.35).InRoom(0.25, 1.1)),
    ];

    static Effect Appears(string path, double bubble, string note) =>
        new(path, -21, () => new Sound().Add(Bubble(bubble, 0.07)).Add(Chime(note, 0.3), 0.05, 0.6).InRoom(0.08));

    /// <summary>
    /// The rising hiss is the same in the three variants, seed included; only the notes tell them
    /// apart.
    /// </summary>
    static Effect Flies(string path, params string[] notes) => new(path, -21, () => new Sound()
        .Add(Hiss(0.5, 7).BandPass(Line.Slide(900, 3600), 1.4).Swell(0.2, 0.25), gain: 0.4)
        .Add(Bells.Run(notes, 0.05, 0.25), 0.04, 0.5).InRoom(0.15));

    static Effect Arrives(string path, string first, string second) => new(path, -19, () => new Sound()
        .Add(Chime(first, 0.12), gain: 0.8).Add(Chime(second, 0.6), 0.065)
        .Add(Ring(5200, 0.25, (1, 0.1, 0.2), (1.37, 0.07, 0.12))).InRoom(0.08));

    /// <summary>
    /// The run starts at 0.1 with notes 0.05 apart, so with three notes the glitter at 0.2 begins
    /// on the last. A longer run would need a later glitter.
    /// </summary>
    static Effect Worn(string path, params string[] notes) => new(path, -22, () => new Sound()
        .Add(DrumKit.WoodBlock(), gain: 0.7).Add(Bells.Run(notes, 0.05, 0.7), 0.1)
        .Add(Bells.Glitter(0.6, 22), 0.2, 0.3).InRoom(0.18));

    /// <summary>Ten notes a second.</summary>
    static Sound Ticks(string notes)
    {
        var (sound, at) = (new Sound(), 0.0);
        // Sixteen notes of 0.1 seconds fill exactly the 1.6 seconds given in `All`; another number
        // of notes needs another length there, or the loop loses its beat. Put just one space
        // between notes, since `Split` would turn a second one into an empty name.
        foreach (var note in notes.Split(' '))
        {
            sound.Add(Marimba(Music.Pitch.Frequency(note), 0.08, 0.5).Strike(0.001, 0.12), at);
            at += 0.1;
        }
        return sound;
    }
}
