/*
 * Scores one fixed scene as four layers that `Make` mixes into a single sound before it adds the
 * room. `Fall` and `Shakes` start at zero and use times of the whole scene, while `Opening` and
 * `Dance` count from their own start and are moved to `Opens` and `Dances`. The harmony leads from
 * a tense chord in `Shakes` to C major when the present opens.
 */
using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Five seconds in which a present falls, shakes and opens. The picture moves to these times.</summary>
static class PresentMusic
{
    /// <summary>
    /// Moving `Opens` or `Dances` shifts a whole layer, but `Lands` shifts only the thud and the
    /// powder: the harp in `Fall` and the times in `Shakes` are written out and must be changed by
    /// hand.
    /// </summary>
    const double Lands = 0.5, Opens = 2.45, Dances = 3.12, Step = 0.23;

    public static readonly Effect[] All = [new("present", -16, Make)];

    static Sound Make() => new Sound()
        .Add(Fall(), gain: 1.3).Add(Shakes(), gain: 1.6).Add(Opening(), Opens, 1.5).Add(Dance(), Dances, 0.42).InRoom(0.2, 0.8);

    /// <summary>A harp slides down; snow flies up.</summary>
    static Sound Fall()
    {
        var sound = new Sound();
        string[] notes = ["C7", "A6", "G6", "E6", "D6", "C6", "A5", "G5", "E5"];
        // Nine notes 0.055 apart put the last at 0.44, just before the landing at 0.5, while the
        // pan goes from 0.4 to -0.4.
        for (var i = 0; i < notes.Length; i++)
            sound.Add(Harp(Pitch.Frequency(notes[i]), 0.5, 0.7), i * 0.055, 0.45, 0.4 - 0.1 * i);
        return sound.Add(Snow.Thud(88, 0.28), Lands, 1.1).Add(Snow.Powder(0.5, 1700), Lands, 0.5);
    }

    /// <summary>Plucked strings tiptoe upwards, then tremble.</summary>
    static Sound Shakes()
    {
        var sound = new Sound();
        // The gaps shrink from 0.55 to 0.5 to 0.25, so the shaking gets more urgent. The last thud
        // comes at 2.2 + 0.24 = 2.44, right before the opening at 2.45.
        foreach (var (at, low, high) in new[] { (0.9, "C4", "E4"), (1.45, "D4", "F4"), (1.95, "E4", "G4"), (2.2, "F4", "A4") })
        {
            sound.Add(Pizzicato(Pitch.Frequency(low), 0.3, 0.8), at, 0.8, -0.2)
                .Add(Pizzicato(Pitch.Frequency(high), 0.3, 0.8), at + 0.115, 0.8, 0.2);
            sound.Add(DrumKit.WoodBlock(), at, 0.3).Add(Snow.Thud(110, 0.12), at + 0.24, 0.45);
        }
        // The tremble runs from 1.82 to 2.38 while its gain grows from 0.12 to 0.48. Its notes
        // last 0.09 but come every 0.07, so they overlap into one shiver. G, B and F want to
        // resolve to the C major of the horns in `Opening`.
        for (var i = 0; i < 9; i++)
        {
            var (at, gain) = (1.82 + i * 0.07, 0.12 + 0.045 * i);
            foreach (var note in new[] { "G4", "B4", "F5" })
                sound.Add(ShortStrings(Pitch.Frequency(note), 0.09, 0.8), at, gain * 0.7);
            sound.Add(DrumKit.Brush(), at, gain);
        }
        return sound;
    }

    static Sound Opening()
    {
        var sound = new Sound().Add(Bubble(260, 0.09), 0, 0.9).Add(DrumKit.Clap(), 0, 0.4).Add(DrumKit.Cymbal(), 0, 0.25);
        sound.Add(Tone(Line.Slide(330, 1150), 0.3, Wave.Triangle).Strike(0.01, 0.32), 0.1, 0.35);
        sound.Add(Bells.Run(["C6", "E6", "G6", "C7", "E7"], 0.07, 0.6), 0.08, 0.8).Add(Bells.Glitter(1.6, 26), 0.15, 0.35);
        foreach (var note in new[] { "C5", "E5", "G5" })
            sound.Add(Horn(Pitch.Frequency(note), 0.5, 0.8), 0, 0.3);
        return sound;
    }

    /// <summary>The friend sways to a little tune that ends as the picture does.</summary>
    static Sound Dance()
    {
        var sound = new Sound();
        // `tune`, `bass` and `chords` are read with the same index, so they need equal lengths. An
        // empty bass name is a rest and must not reach `Pitch.Frequency`.
        string[] tune = ["G5", "C6", "E6", "C6", "A5", "B5", "C6"], bass = ["C3", "", "G2", "", "F2", "G2", "C3"];
        string[][] chords = [["E4", "G4", "C5"], ["E4", "G4", "C5"], ["E4", "G4", "C5"], ["E4", "G4", "C5"], ["F4", "A4", "C5"],
            ["G4", "B4", "D5"], ["E4", "G4", "C5"]];
        for (var i = 0; i < tune.Length; i++)
        {
            var (at, isLast) = (i * Step, i == tune.Length - 1);
            sound.Add(Glockenspiel(Pitch.Frequency(tune[i]), isLast ? 0.9 : 0.5, 0.8), at, 0.75, 0.15);
            sound.Add(Marimba(Pitch.Frequency(tune[i]) / 2, 0.4, 0.8), at, 0.6, -0.2);
            if (bass[i] != "")
                sound.Add(RoundBass(Pitch.Frequency(bass[i]), isLast ? 0.6 : 0.3, 0.9), at, 0.8);
            // Chords fall on the off-beats 1 and 3 and then on each step from 4 on, which thickens
            // the ending. The strings start 0.012 apart, as a thumb would strum them.
            if (i % 2 == 1 || i >= 4)
                for (var string_ = 0; string_ < 3; string_++)
                    sound.Add(Ukulele(Pitch.Frequency(chords[i][string_]), 0.45, 0.7), at + string_ * 0.012, 0.4, -0.35);
            sound.Add(i % 2 == 0 ? DrumKit.SleighBells() : DrumKit.Snap(), at, 0.4, 0.3);
        }
        return sound.Add(DrumKit.Clap(), 6 * Step, 0.35);
    }
}
