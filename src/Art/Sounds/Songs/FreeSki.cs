/*
 * Writes the notes of the ski run's music; no audio is made here. The constants hold chord and
 * melody rows as text, and Write creates a Song, registers its players and drums, and adds eight
 * sections that share them. Each section has a chord row of eight bars, and its melody rows match
 * it bar for bar, so a change of length in one needs the same change in the other.
 */
using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Songs;

/// <summary>Endless ski run: fast, sunny pop-rock in G major.</summary>
public static class FreeSki
{
    /// <summary>
    /// Four sections use this row, with either Tune or TuneAgain above it, so a new chord must fit
    /// both melodies. Bar 7 holds two chords.
    /// </summary>
    const string Chords = "| G | D/F# | Em | C | G | D/F# | C D | G |";

    const string Tune = """
        | D5 G5 - B5 - A5 G5 - | A5 - - F#5 - - D5  - | E5 G5 - B5 - A5 G5  -  | E5 - - G5 - - . . |
        | D5 G5 - B5 - A5 G5 - | D6 - - A5  - - F#5 - | G5 -  E5 G5 A5 - F#5 A5 | G5 - - -  . . . . |
        """;

    /// <summary>Begins the same and finds another answer.</summary>
    const string TuneAgain = """
        | D5 G5 - B5 - A5 G5 - | A5 - - F#5 - - D5 - | G5 A5 - B5  -   A5 G5 -  | G5 - - E5 - - . . |
        | B5 B5 - D6 - B5 A5 - | A5 - - B5  - - A5 - | G5 -  A5 G5 F#5 -  G5 A5 | G5 - - -  . . . . |
        """;

    /// <summary>
    /// Written for the chords of the two B sections: the C#6 in bar 7 is the third of A7, a note
    /// outside G major that would clash with a plain Am.
    /// </summary>
    const string Chase = """
        | B5 - B5 A5 B5 - G5 - | G5 - -  E5 - - -  . | B5 - B5  A5 B5 - D6  - | A5 - - - - - . . |
        | B5 - B5 A5 B5 - E6 - | E6 - C6 -  G5 - E5 - | A5 - C#6 -  E6 - C#6 - | D6 - - - - - . . |
        """;

    /// <summary>
    /// Each note belongs to the chord of its bar, such as B5 and G5 over Em, so a new chord in the
    /// wide view means checking its bar here.
    /// </summary>
    const string View = """
        | B5 - -  - G5 - - - | F#5 - - - D5 - - - | E5 - - - G5 - -  - | D5 - - - -  - . . |
        | C5 - E5 - A5 - - - | G5  - - - B5 - - - | A5 - - - C6 - A5 - | B5 - - - D6 - - . |
        """;

    /// <summary>
    /// Hits on steps 1, 4 and 7 split the bar into groups of 3, 3 and 2 against the even hat of the
    /// Lift.
    /// </summary>
    const string Drive = "x..x..x.";

    public static Song Write()
    {
        // SongRenderer.Play scales accents and delays by Looseness: at 0.5 an offbeat note keeps 1
        // + 0.5 * (0.9 - 1) = 0.95 of its force and starts 2 ms late, before the random part is
        // added.
        var song = new Song("free_ski", "Endless ski run", "G major", 152) { Looseness = 0.5 };
        // Volume is the loudness the renderer gives the whole part, so the lead at -2 sits 4 dB
        // above the bells at -6, however loud the instruments are by themselves. The length of the
        // name seeds the random timing, so a rename can shift it.
        var lead = song.Player("lead", Instruments.Lead, volume: -2, pan: -0.05, room: 0.2, chorus: 0.5);
        var bells = song.Player("bells", Instruments.Glockenspiel, volume: -6, pan: 0.25, room: 0.25);
        var guitar = song.Player("guitar", Instruments.Ukulele, volume: -10, pan: -0.4, room: 0.08, strum: 0.006);
        var pluck = song.Player("pluck", Instruments.SynthPluck, volume: -9, pan: 0.4, room: 0.2, chorus: 0.4);
        // The low cut comes before loudness is measured, so the lows it removes do not count
        // toward -11.
        var strings = song.Player("strings", Instruments.Strings, volume: -11, room: 0.25, chorus: 0.8, lowCut: 250);
        var bass = song.Player("bass", Instruments.PickedBass, volume: -4, room: 0, lowCut: 35);
        // The renderer finds the kick times for ducking by this exact name.
        var kick = song.Drum("kick", DrumKit.Kick, volume: -5, room: 0.02);
        var snare = song.Drum("snare", DrumKit.Snare, volume: -7, room: 0.12);
        var hat = song.Drum("hat", DrumKit.ClosedHat, volume: -15, pan: 0.25);
        var sleigh = song.Drum("sleigh bells", DrumKit.SleighBells, volume: -13, pan: -0.3, room: 0.15);
        var tom = song.Drum("tom", DrumKit.HighTom, volume: -10, pan: 0.2, room: 0.15);
        var cymbal = song.Drum("cymbal", DrumKit.Cymbal, volume: -14, room: 0.2);

        song.Section("A", Chords)
            .Melody(lead, Tune)
            .Chords(guitar, "x.xxx.xx", from: "G3", to: "D5")
            .Bass(bass, "11111111", from: "D2")
            .Beat(kick, "x...x...")
            .Beat(snare, "..x...x.")
            .Beat(hat, "xoxoxoxo")
            .Beat(cymbal, "x...|.|.|.|.|.|.|.");

        // The bells double the lead an octave higher, D5 becoming D6. The snare row is four bars
        // long and adds a hit at the end of the last one.
        song.Section("A again, fuller", Chords)
            .Melody(lead, TuneAgain)
            .Melody(bells, TuneAgain, transpose: 12)
            .Chords(guitar, "x.xxx.xx", from: "G3", to: "D5")
            .Arpeggio(pluck, "1.2.3.2.", voices: 3, from: "G4", to: "D6")
            .Bass(bass, "11111115", from: "D2")
            .Beat(kick, "x..xx...")
            .Beat(snare, "..x...x.|..x...x.|..x...x.|..x...xx")
            .Beat(hat, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.");

        song.Section("B", "| Em | C | G | D | Em | C | A7 | D |")
            .Melody(lead, Chase)
            .Chords(strings, "x-------", from: "B3", to: "F#5")
            .Chords(guitar, "x.xxx.xx", from: "G3", to: "D5")
            .Bass(bass, "11111111", from: "D2")
            .Beat(kick, "x.x.x...")
            .Beat(snare, "..x...x.")
            .Beat(hat, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.")
            .Beat(cymbal, "x...|.|.|.|x...|.|.|.");

        // Builds up through density: the bass goes from one note a bar to four and then eight, and
        // the snare from silence to eight hits in bar 8, where D7 leads back to G. Bass, tom and
        // snare rows spell out all eight bars, so an added chord bar needs one in each.
        song.Section("Lift", "| C | D | Bm7 | Em | C | D | Dsus4 | D7 |")
            .Melody(bells, """
                | G5 - - A5 - - B5 - | A5  - - B5 - - C6  - | B5 - -  A5 - - F#5 - | G5  - -  -  - -  B5 - |
                | C6 - - G5 - - E5 - | D6  - - A5 - - F#5 - | G5 - A5 -  D5 - G5 - | F#5 - A5 -  C6 - D6 - |
                """, volume: 3)
            .Arpeggio(pluck, "12321232", voices: 3, from: "G4", to: "D6", volume: 3)
            .Chords(strings, "x-------", from: "B3", to: "F#5", volume: 2)
            .Bass(bass, "1-------|1-------|1-------|1-------|1-1-1-1-|1-1-1-1-|11111111|11111111", from: "D2")
            .Beat(kick, Drive)
            .Beat(tom, ".|.|.|......xx|.|.|x.x.x.x.|.")
            .Beat(snare, ".|.|.|.|....x...|....x...|....x.x.|xxxxXXXX")
            .Beat(hat, "x.x.x.x.");

        song.Section("A with everything", Chords)
            .Melody(lead, Tune)
            .Melody(bells, Tune, transpose: 12)
            .Chords(strings, "x-------", from: "B3", to: "F#5")
            .Chords(guitar, "x.xxx.xx", from: "G3", to: "D5")
            .Arpeggio(pluck, "12321232", voices: 3, from: "G4", to: "D6")
            .Bass(bass, "11511151", from: "D2")
            .Beat(kick, "x..xx...")
            .Beat(snare, "..x...x.|..x...xx")
            .Beat(hat, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.")
            .Beat(cymbal, "x...|.|.|.|x...|.|.|.");

        // Lead and guitar rest here. The closing G7 prepares C, the key that the next section
        // reaches with up: -7, seven semitones below G.
        song.Section("A wide view", "| Em | Bm7 | C | G | Am | Em | F | G7 |")
            .Melody(bells, View, volume: 2)
            .Arpeggio(pluck, "1.2.3.2.", voices: 3, from: "G4", to: "D6")
            .Chords(strings, "x-------", from: "B3", to: "F#5", volume: 2)
            .Bass(bass, "1---1-5-", from: "D2")
            .Beat(kick, "x.......")
            .Beat(snare, "....x...")
            .Beat(hat, "x.x.x.x.");

        // All coins and chimes also fit C major.
        song.Section("A in C, deeper", Chords, up: -7)
            .Melody(lead, TuneAgain, volume: 1)
            .Chords(guitar, "x.xxx.xx", from: "G3", to: "D5")
            .Arpeggio(pluck, "1.2.3.2.", voices: 3, from: "G4", to: "D6")
            .Bass(bass, "11111115", from: "D2")
            .Beat(kick, "x...x...")
            .Beat(snare, "..x...x.")
            .Beat(tom, ".|.|.|......xx")
            .Beat(hat, "xoxoxoxo")
            .Beat(cymbal, "x...|.|.|.|.|.|.|.");

        // Back in G, as up is left out. The last chord, D, leads to the G that opens the song,
        // which matters because the rendered song loops.
        song.Section("B and home", "| Em | C | G | D | Em | C | A7 | D |")
            .Melody(lead, Chase)
            .Melody(bells, Chase, volume: -2)
            .Chords(strings, "x---x---", from: "B3", to: "F#5")
            .Chords(guitar, "x.xxx.xx", from: "G3", to: "D5")
            .Bass(bass, "11511151", from: "D2")
            .Beat(kick, "x.x.x...")
            .Beat(snare, "..x...x.|..x...x.|..x...x.|..x.xxxx")
            .Beat(hat, "xoxoxoxo")
            .Beat(sleigh, "x.x.x.x.")
            .Beat(cymbal, "x...|.|.|.|x...|.|.|.");
        return song;
    }
}
