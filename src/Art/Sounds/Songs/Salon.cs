/*
 * Composes the salon's music as a Song of six sections, each eight bars long. Write sets up the
 * players with their place in the mix, then lays melodies, accompaniment and drum rows over each
 * section's chords. The melodies are tied to particular chord rows: Tune to Chords, Mirror to the
 * two B sections and Daydream to the section of that name. Every call builds a new Song.
 */
using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Songs;

/// <summary>Salon, make-up and dress shop: light, stylish city pop in D major.</summary>
public static class Salon
{
    /// <summary>
    /// Bars 3, 6 and 7 hold two chords each, so the row names eleven chords but is still eight bars
    /// long.
    /// </summary>
    const string Chords = "| Gmaj7 | F#m7 | Em7 A7 | Dmaj7 | Gmaj7 | F#m7 Bm7 | Em7 A7 | D6 |";

    const string Tune = """
        | B5 - - A5 - F#5 D5 - | E5 - - C#5 -  - .   . | G5 - -  F#5 E5  - C#5 - | F#5 - - A5 - - . . |
        | B5 - - A5 - F#5 D5 - | E5 - - C#5 D5 - F#5 - | G5 - B5 -   C#6 - A5  - | D6  - - -  - . . . |
        """;

    /// <summary>
    /// Follows its chords closely: G#5 in bar 6 is the third of E7, and bar 7 drops to G5 when Em7
    /// takes over. C#6 waits for the second half of bar 8, since it would rub against the D in
    /// A7sus4.
    /// </summary>
    const string Mirror = """
        | F#5 - F#5 - D5  - F#5 - | E5 - -   - C#5 - -   . | D5 - D5 -  B4 - D5 - | F#5 - -  - A5  - - . |
        | B5  - B5  - F#5 - B5  - | B5 - G#5 - E5  - G#5 - | G5 - -  B5 -  - G5 - | E5  - A5 - C#6 - - - |
        """;

    const string Daydream = """
        | F#5 - - - D5 - - - | F#5 - - - B5 - -   - | A5 - - - F#5 - - - | E5 - - - -   - . . |
        | F#5 - - - D5 - - - | B5  - - - A5 - F#5 - | G5 - - - B5  - - - | A5 - - - F#5 - . . |
        """;

    public static Song Write()
    {
        var song = new Song("salon", "Salon, make-up and dress shop", "D major", 104) { Swing = 0.53 };
        // The renderer knows this part as bells, whatever the variable is called; the name's five
        // letters give its timing noise the seed 5 * 31 + 7 = 162.
        var vibes = song.Player("bells", Instruments.FmBell, volume: -1, pan: 0.1, room: 0.25);
        var flute = song.Player("flute", Instruments.Flute, volume: -3, pan: -0.2, room: 0.25);
        // A part with chorus is panned first and sent through the chorus afterwards, while its
        // share for the room is taken without chorus.
        var piano = song.Player("electric piano", Instruments.ElectricPiano, volume: -4, pan: -0.25, room: 0.15, chorus: 0.8);
        var guitar = song.Player("guitar", Instruments.Ukulele, volume: -10, pan: 0.45, room: 0.12, strum: 0.007);
        var pad = song.Player("pad", Instruments.Pad, volume: -14, room: 0.3, chorus: 1, lowCut: 250);
        var bass = song.Player("bass", Instruments.PickedBass, volume: -4, room: 0.02, lowCut: 35);
        var kick = song.Drum("kick", DrumKit.Kick, volume: -8, room: 0.02);
        var snap = song.Drum("snap", DrumKit.Snap, volume: -10, pan: 0.15, room: 0.2);
        var shaker = song.Drum("shaker", DrumKit.Shaker, volume: -17, pan: -0.35);
        var hat = song.Drum("hat", DrumKit.ClosedHat, volume: -19, pan: 0.25);

        // Rows need not have equal step counts: the shaker writes sixteen marks to the bar where
        // the snap writes eight.
        song.Section("A", Chords)
            .Melody(vibes, Tune)
            .Chords(piano, "x--x--x-", voices: 4, from: "G3", to: "D5")
            .Bass(bass, "1--15-1.")
            .Beat(snap, "..x...x.")
            .Beat(shaker, "xoxoxoxoxoxoxoxo");

        song.Section("A again, fuller", Chords)
            .Melody(vibes, Tune)
            .Melody(flute, Tune, transpose: -12)
            .Chords(piano, "x--x--x-", voices: 4, from: "G3", to: "D5")
            .Chords(guitar, "..x..xx.", from: "A3", to: "F#5")
            .Bass(bass, "1--11-5>")
            .Beat(kick, "x..xx...")
            .Beat(snap, "..x...x.")
            .Beat(hat, "x.xxx.xxx.xxx.xx")
            .Beat(shaker, "xoxoxoxoxoxoxoxo");

        song.Section("B", "| Bm7 | F#m7 | Gmaj7 | Dmaj7 | Bm7 | E7 | Em7 | A7sus4 A7 |")
            .Melody(flute, Mirror, volume: 2)
            .Chords(pad, "x---x---", from: "A3", to: "E5")
            .Chords(piano, "x-..x-x-", voices: 4, from: "G3", to: "D5")
            .Chords(guitar, "..x..xx.", from: "A3", to: "F#5")
            .Bass(bass, "1-.11-5.")
            .Beat(kick, "x...x...")
            .Beat(snap, "..x...x.|..x...x.|..x...x.|..x..xxx")
            .Beat(hat, "x.x.x.x.x.x.x.xx")
            .Beat(shaker, "xoxoxoxoxoxoxoxo");

        // Nearly all notes of Daydream are chord tones, so new chords need a check against it. The
        // closing D7 leads to G, the key of the next section.
        song.Section("Daydream", "| Bm7 | Gmaj7 | D | A | Bm7 | Gmaj7 | Em7 | D7 |")
            .Melody(vibes, Daydream)
            .Arpeggio(guitar, "12343234", from: "A3", to: "F#5", volume: 2)
            .Chords(pad, "x-------", from: "A3", to: "E5", volume: 2)
            .Bass(bass, "1-----5-")
            .Beat(snap, "....x...")
            .Beat(shaker, "x.x.x.x.");

        // Seven semitones down take D to G. Against that, transpose: 12 leaves the vibes 5
        // semitones above the written Tune, B5 becoming E6, with the flute an octave below them.
        song.Section("A in G, deeper", Chords, up: -7)
            .Melody(vibes, Tune, transpose: 12, volume: -2)
            .Melody(flute, Tune)
            .Chords(piano, "x--x--x-", voices: 4, from: "G3", to: "D5")
            .Chords(guitar, "..x..xx.", from: "A3", to: "F#5")
            .Bass(bass, "1--11-5>")
            .Beat(kick, "x...x...")
            .Beat(snap, "..x...x.")
            .Beat(shaker, "xoxoxoxoxoxoxoxo");

        // The closing A7 is the dominant of D major, so the loop can start over in its home key.
        song.Section("B and home", "| Bm7 | F#m7 | Gmaj7 | Dmaj7 | Bm7 | E7 | Em7 | A7sus4 A7 |")
            .Melody(vibes, Mirror)
            .Chords(pad, "x---x---", from: "A3", to: "E5")
            .Chords(piano, "x-..x-x-", voices: 4, from: "G3", to: "D5")
            .Bass(bass, "1-.11-5.")
            .Beat(kick, "x..xx...")
            .Beat(snap, "..x...x.|..x...x.|..x...x.|..x..xxx")
            .Beat(hat, "x.xxx.xxx.xxx.xx")
            .Beat(shaker, "xoxoxoxoxoxoxoxo");
        return song;
    }
}
