/*
 * Gives each new face shape a popping cork with two notes after it, and each letter of a name a
 * soft note. Cork scales its glide by one factor, so three corks differ in size but not in
 * character. Letters climb the scale one note at a time.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Her face springs into another shape, and gets a name.</summary>
static class FaceSounds
{
    /// <summary>
    /// Must stand above All: static fields are set in the order of the text, and All reads this one
    /// at once. Its twelve notes become letter_01 to letter_12.
    /// </summary>
    static readonly string[] Scale = ["G4", "A4", "B4", "D5", "E5", "G5", "A5", "B5", "D6", "E6", "G6", "A6"];

    public static readonly Effect[] All =
    [
        Cork("sound_effect/face_change_1", 1, "D6", "G6"),
        Cork("sound_effect/face_change_2", 0.88, "E6", "A6"),
        Cork("sound_effect/face_change_3", 1.14, "G6", "B6"),
        .. Scale.Select((note, i) => new Effect($"sound_effect/letter_{i + 1:D2}", -24, () => new Sound()
            .Add(Marimba(Music.Pitch.Frequency(note), 0.16, 0.5)).Add(Snow.Thud(170 + 8 * i, 0.05), gain: 0.3).InRoom(0.12))),
    ];

    /// <summary>It pops out of the bottle, and two notes are glad of it.</summary>
    static Effect Cork(string path, double high, string first, string second) => new(path, -19, () => new Sound()
        .Add(Tone(Line.Points((0, 260 * high), (0.5, 760 * high), (1, 620 * high)), 0.11, Wave.Triangle).Strike(0.004, 0.11))
        .Add(Hiss(0.02, 83).BandPass(1400, 1).Strike(0.001, 0.02), 0.03, 0.5)
        .Add(Chime(first, 0.2), 0.1, 0.42, -0.15).Add(Chime(second, 0.5), 0.17, 0.42, 0.15).InRoom(0.1));
}
