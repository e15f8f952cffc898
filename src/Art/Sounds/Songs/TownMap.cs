/*
 * Builds the Song for the cover page and map from rows of text notation. Write registers the
 * players and then adds six sections of eight bars, moving from C to G for the fifth and back for
 * the last. Tune and TuneAgain sit on the A chords, while Middle and Evening are bound to the
 * chord rows written in their own sections. Answers runs beside the A tunes, so these rows have to
 * be changed together.
 */
using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Songs;

/// <summary>Cover page and map: a skipping toy-shop tune in C major.</summary>
public static class TownMap
{
    const string Chords = "| C  | Am | F  | G  | C  | Am | Dm7 G7 | C    |";
    const string Turned = "| C  | Am | F  | G  | C  | Am | Dm7 G7 | C C7 |"; // C7 leads into the F of the middle part

    /// <summary>
    /// Bar 5 repeats bar 1. The long notes from step 5 of bars 2, 4 and 6 leave room for Answers,
    /// which enters there on step 6.
    /// </summary>
    const string Tune = """
        | G5 - E5 F5 G5 - C6 - | C6 - B5 A5 E5 - -  . | F5 - A5 G5 F5 - A5 - | A5 - G5 D5 G5 - - . |
        | G5 - E5 F5 G5 - C6 - | E6 - D6 C6 A5 - -  . | A5 - F5 A5 G5 - B5 - | C6 - -  -  .  . . . |
        """;

    /// <summary>Begins the same and finds another answer.</summary>
    const string TuneAgain = """
        | G5 - E5 F5 G5 - C6 - | C6 - B5 A5 E5 - -  . | A5 - A5 B5 C6 - A5 - | B5 - A5 G5 D5 - - . |
        | G5 - E5 F5 G5 - C6 - | E6 - D6 C6 B5 C6 A5 . | A5 - F5 G5 A5 - B5 - | C6 - -  -  .  . . . |
        """;

    // Little echoes where the tune rests on a long note.
    const string Answers = """
        | . | . . . . . C5 E5 A5 | . | . . . . . D5 B4 D5 | . | . . . . . A4 C5 E5 | . | . . . . G5 E5 G5 . |
        """;

    /// <summary>
    /// Bar 6 changes with its two chords: B5 and G5 belong to Em7, A5 and C6 to Am. In bar 8 the
    /// B5, third of G7, comes only in the second half, after Gsus4.
    /// </summary>
    const string Middle = """
        | A5 - - C6 -  - A5 - | G5 - - E5 -  - -  . | F5 - -  A5 -  - F5 - | E5 - -  C5 -  - -  . |
        | A5 - - C6 -  - D6 - | B5 - G5 - A5 - C6 - | D6 - C6 A5 F5 - A5 - | G5 - A5 -  B5 - D6 - |
        """;

    /// <summary>
    /// Ends on F#5, the third of D7 and foreign to C major; it points to G, where the next section
    /// stands.
    /// </summary>
    const string Evening = """
        | E5 - - - A5 - -  - | A5 - - G5 F5 - - - | E5 - - - G5 - -  - | D5 - - - - - . . |
        | E5 - - - A5 - B5 - | C6 - - A5 F5 - - - | F5 - - - A5 - G5 - | F#5 - - - - - . . |
        """;

    public static Song Write()
    {
        var song = new Song("town_map", "Cover page and map", "C major", 116) { Swing = 0.54 };
        var bells = song.Player("bells", Instruments.Glockenspiel, volume: -2, pan: 0.12, room: 0.3);
        var flute = song.Player("flute", Instruments.Flute, volume: -2, pan: -0.15, room: 0.25);
        var marimba = song.Player("marimba", Instruments.Marimba, volume: -7, pan: 0.45, room: 0.2);
        var ukulele = song.Player("ukulele", Instruments.Ukulele, volume: -6, pan: -0.35, room: 0.12, strum: 0.011);
        var clarinet = song.Player("clarinet", Instruments.Clarinet, volume: -3, pan: -0.1, room: 0.25);
        var harp = song.Player("harp", Instruments.Harp, volume: -7, pan: 0.3, room: 0.3);
        var strings = song.Player("strings", Instruments.Strings, volume: -11, room: 0.3, chorus: 0.6, lowCut: 220);
        var bass = song.Player("bass", Instruments.RoundBass, volume: -4, room: 0.02, lowCut: 35);
        // The sound is DrumKit.Thump, but the name must stay kick for the renderer to take ducking
        // times from this part.
        var kick = song.Drum("kick", DrumKit.Thump, volume: -8, room: 0.02);
        var brush = song.Drum("brush", DrumKit.Brush, volume: -12, pan: 0.1);
        var shaker = song.Drum("shaker", DrumKit.Shaker, volume: -15, pan: -0.3);
        var sleigh = song.Drum("sleigh bells", DrumKit.SleighBells, volume: -13, pan: 0.3, room: 0.2);

        // Answers plays only in the even bars and follows their chords: C5 E5 A5 in bar 2 over Am,
        // D5 B4 D5 in bar 4 over G.
        song.Section("A", Chords)
            .Melody(bells, Tune)
            .Melody(marimba, Answers, volume: -2)
            .Arpeggio(harp, "1.3.2.4.", from: "C4", to: "A5", volume: -2)
            .Chords(ukulele, "..x...x.")
            .Chords(strings, "x-------", from: "G3", to: "D5")
            .Beat(kick, "x...x...", volume: -4)
            .Bass(bass, "1-..5-..")
            .Beat(shaker, "..x...x.");

        // TuneAgain starts no new note in the second half of bar 8, so the C7 of Turned meets no
        // clash there. The flute doubles it an octave lower.
        song.Section("A again, fuller", Turned)
            .Melody(bells, TuneAgain)
            .Melody(flute, TuneAgain, transpose: -12)
            .Melody(marimba, Answers)
            .Chords(ukulele, "x.xx..xx")
            .Bass(bass, "1-.15-.>")
            .Beat(kick, "x...x...")
            .Beat(brush, "..x...x.")
            .Beat(shaker, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.");

        // Flute and bells play Middle at the same pitch, and the volumes of 3 and -4 put the flute
        // in front.
        song.Section("B", "| F | C/E | Dm7 | C | F | Em7 Am | Dm7 | Gsus4 G7 |")
            .Melody(flute, Middle, volume: 3)
            .Melody(bells, Middle, volume: -4)
            .Arpeggio(marimba, "1.3.2.3.", from: "C4", to: "E5")
            .Chords(strings, "x---x---", from: "G3", to: "D5")
            .Chords(ukulele, "..x...x.")
            .Bass(bass, "1--.5-1.")
            .Beat(kick, "x..xx...")
            .Beat(brush, "..x...x.|..x...x.|..x...x.|..x...xx")
            .Beat(shaker, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.");

        song.Section("Evening", "| Am | F | C | G | Am | F | Dm7 | D7 |")
            .Melody(flute, Evening)
            .Arpeggio(harp, "12343234", from: "E4", to: "C6")
            .Chords(strings, "x-------", from: "G3", to: "D5")
            .Bass(bass, "1---5---")
            .Beat(sleigh, "x...x...", volume: -3);

        // Five semitones down take C to G; with transpose: 12 the marimba ends up 7 semitones
        // above its written notes, C5 becoming G5.
        song.Section("A in G, deeper", Chords, up: -5)
            .Melody(clarinet, Tune, volume: 2)
            .Melody(marimba, Answers, transpose: 12)
            .Arpeggio(harp, "1.3.2.4.", from: "C4", to: "A5", volume: -3)
            .Chords(ukulele, "x.xx..xx")
            .Bass(bass, "1-.15-..")
            .Beat(kick, "x...x...")
            .Beat(brush, "..x...x.")
            .Beat(shaker, "xoxoxoxo");

        // Without up the music is back in C, and the closing G7 leads to the C chord that opens
        // the loop again.
        song.Section("B and home", "| F | C/E | Dm7 | C | F | Em7 Am | Dm7 | Gsus4 G7 |")
            .Melody(bells, Middle)
            .Melody(clarinet, Middle, transpose: -12)
            .Arpeggio(harp, "12343234", from: "E4", to: "C6", volume: -3)
            .Chords(strings, "x---x---", from: "G3", to: "D5")
            .Chords(ukulele, "x.xx..xx")
            .Bass(bass, "1-.15-1.")
            .Beat(kick, "x..xx...")
            .Beat(brush, "..x...x.|..x...x.|..x...x.|..x.x.xx")
            .Beat(shaker, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.");
        return song;
    }
}
