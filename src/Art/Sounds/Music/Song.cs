using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Music;

public readonly record struct Note(double Beat, double Beats, int Pitch, double Force);

/// <summary>One player of a song and its place in the mix.</summary>
public sealed record Player(string Name, Instrument? Instrument, Drum? Drum)
{
    /// <summary>
    /// How loud the player is heard compared to the others, in decibels. The renderer measures each player and sets
    /// it to this, so the number means the same for a soft pad and for a sharp bell.
    /// </summary>
    public double Volume { get; init; }
    public double Pan { get; init; }
    public double Room { get; init; }
    public double Chorus { get; init; }
    public double LowCut { get; init; }

    /// <summary>Seconds between the notes of one chord, as when a thumb runs over strings.</summary>
    public double Strum { get; init; }

    /// <summary>How far the player is pushed down by each kick, 0 to 1 (the pumping of dance music).</summary>
    public double Duck { get; init; }

    public List<Note> Notes { get; } = [];
    internal int[]? LastVoicing { get; set; }
}

/// <summary>
/// An endless piece of music. First name the players, then write section after section; each method of a section
/// gives one player something to do and returns the section, so that a section reads like a score.
/// </summary>
public sealed class Song(string name, string title, string key, double tempo)
{
    public string Name { get; } = name;
    public string Title { get; } = title;
    public string Key { get; } = key;
    public double Tempo { get; } = tempo;
    public int BeatsPerBar { get; init; } = 4;

    /// <summary>Where the off-beat eighth falls within the beat: 0.5 is straight, 0.66 is a full swing.</summary>
    public double Swing { get; init; } = 0.5;

    /// <summary>How much players vary in time and force, like people do. Zero for dance music.</summary>
    public double Looseness { get; init; } = 1;

    public List<Player> Players { get; } = [];
    public List<Section> Sections { get; } = [];

    public int Bars => Sections.Sum(s => s.Bars);
    public int Beats => Bars * BeatsPerBar;
    public double Seconds => TimeOf(Beats);

    public Player Player(string name, Instrument instrument, double volume, double pan = 0, double room = 0.15,
        double chorus = 0, double strum = 0, double duck = 0, double lowCut = 160) =>
        Add(new Player(name, instrument, null)
        {
            Volume = volume,
            Pan = pan,
            Room = room,
            Chorus = chorus,
            Strum = strum,
            Duck = duck,
            LowCut = lowCut,
        });

    public Player Drum(string name, Drum drum, double volume, double pan = 0, double room = 0.08) =>
        Add(new Player(name, null, drum) { Volume = volume, Pan = pan, Room = room });

    Player Add(Player player)
    {
        Players.Add(player);
        return player;
    }

    /// <summary>
    /// In another key all that is written for it moves by so many semitones, less than an octave. Volume is for all players.
    /// </summary>
    public Section Section(string name, string chords, int up = 0, double volume = 0)
    {
        var section = new Section(this, name, chords, Beats, up, volume);
        Sections.Add(section);
        return section;
    }

    public double TimeOf(double beat)
    {
        var whole = Math.Floor(beat + 1e-9);
        var part = Math.Max(0, beat - whole);
        var swung = part < 0.5 ? part * 2 * Swing : Swing + (part - 0.5) * 2 * (1 - Swing);
        return (whole + swung) * 60 / Tempo;
    }
}

public sealed class Section
{
    readonly Song _song;
    readonly List<(double Beat, double Beats, Chord Chord)> _chords;
    readonly int _up;
    readonly double _volume;

    internal Section(Song song, string name, string chords, double firstBeat, int up, double volume)
    {
        (_song, Name, FirstBeat, _up, _volume) = (song, name, firstBeat, up, volume);
        Bars = Grid.Bars(chords);
        _chords = [.. Grid.Words(chords, song.BeatsPerBar).Select(s => (s.Beat, s.Beats, Chord.Parse(s.Text).Up(up)))];
    }

    public string Name { get; }
    public double FirstBeat { get; }
    public int Bars { get; }

    /// <summary>Written notes. Volume is in decibels on top of the player's own.</summary>
    public Section Melody(Player player, string notes, int transpose = 0, double volume = 0)
    {
        foreach (var phrase in Phrases([.. Fill(Grid.Words(notes, _song.BeatsPerBar), notes)]))
        {
            // As one breathes: it grows towards its highest note and lets go.
            const double Swell = 2.5;
            var top = phrase.MaxBy(step => step.Text.Split('+').Max(Pitch.Parse)).Beat;
            var way = Math.Max(1, Math.Max(top - phrase[0].Beat, phrase[^1].Beat - top));
            foreach (var step in phrase)
            {
                foreach (var pitch in step.Text.Split('+'))
                    Play(player, step.Beat, step.Beats, Pitch.Parse(pitch) + _up + transpose,
                        volume - Swell * Math.Abs(step.Beat - top) / way);
            }
        }
        return this;
    }

    /// <summary>A phrase ends with a rest, or with a note of two beats.</summary>
    static List<List<Step>> Phrases(List<Step> steps)
    {
        var phrases = new List<List<Step>>();
        foreach (var step in steps)
        {
            if (phrases.Count == 0 || phrases[^1][^1] is var last
                && (last.Beats >= 2 || step.Beat > last.Beat + last.Beats + 0.01))
                phrases.Add([]);
            phrases[^1].Add(step);
        }
        return phrases;
    }

    /// <summary>
    /// The chords in a rhythm: x strikes, X strikes hard, - holds. A chord struck just before a change already is the next one.
    /// </summary>
    public Section Chords(Player player, string rhythm, int voices = 3, string from = "E3", string to = "C5", double volume = 0)
    {
        foreach (var step in Fill(Grid.Letters(rhythm, _song.BeatsPerBar), rhythm))
        {
            foreach (var (beat, beats) in SplitAtChanges(step))
            {
                var late = 0;
                foreach (var pitch in Voicing(player, beat + Math.Min(0.5, beats / 2), voices, from, to))
                    Play(player, beat, beats, pitch, volume + (step.Text == "X" ? 3 : 0), late++ * player.Strum);
            }
        }
        return this;
    }

    /// <summary>The notes of the chords one after the other: 1 is the lowest.</summary>
    public Section Arpeggio(Player player, string order, int voices = 4, string from = "E4", string to = "G5", double volume = 0)
    {
        foreach (var step in Fill(Grid.Letters(order, _song.BeatsPerBar), order))
        {
            var chord = Voicing(player, step.Beat, voices, from, to);
            Play(player, step.Beat, step.Beats, chord[(step.Text[0] - '1') % voices], volume);
        }
        return this;
    }

    /// <summary>
    /// Degrees of the chords: 1 3 5 7 8; > leads by a step into the next chord.
    /// </summary>
    public Section Bass(Player player, string degrees, string from = "E2", double volume = 0)
    {
        var lowest = Pitch.Parse(from);
        foreach (var step in Fill(Grid.Letters(degrees, _song.BeatsPerBar), degrees))
        {
            var chord = ChordAt(step.Beat).Chord;
            var pitch = step.Text == ">"
                ? LeadInto(chord.Degree('1', lowest), ChordAt((step.Beat + step.Beats) % (Bars * _song.BeatsPerBar))
                    .Chord.Degree('1', lowest))
                : chord.Degree(step.Text[0], lowest);
            Play(player, step.Beat, step.Beats, pitch, volume);
        }
        return this;
    }

    /// <summary>Strokes of a drum: x normal, X loud, o soft.</summary>
    public Section Beat(Player player, string strokes, double volume = 0)
    {
        foreach (var step in Fill(Grid.Letters(strokes, _song.BeatsPerBar), strokes))
        {
            Play(player, step.Beat, step.Beats, 60, volume + step.Text switch { "X" => 3, "o" => -7, _ => 0 });
        }
        return this;
    }

    internal (double Beat, double Beats, Chord Chord) ChordAt(double beat) => _chords.Last(c => c.Beat <= beat + 1e-6);

    IEnumerable<(double Beat, double Beats)> SplitAtChanges(Step step)
    {
        var (start, end) = (step.Beat, step.Beat + step.Beats);
        foreach (var change in _chords.Select(c => c.Beat).Where(b => b > step.Beat + 0.51 && b < end - 0.01))
        {
            yield return (start, change - start);
            start = change;
        }
        yield return (start, end - start);
    }

    static int LeadInto(int from, int to) => to > from ? to - 1 : to < from ? to + 2 : to - 5;

    int[] Voicing(Player player, double beat, int voices, string from, string to)
    {
        var before = player.LastVoicing?.Length == voices ? player.LastVoicing : null;
        return player.LastVoicing = ChordAt(beat).Chord.Voice(voices, Pitch.Parse(from), Pitch.Parse(to), before);
    }

    void Play(Player player, double beat, double beats, int pitch, double volume, double late = 0) =>
        player.Notes.Add(new Note(FirstBeat + beat + late * _song.Tempo / 60, beats, pitch,
            Math.Pow(10, (volume + _volume) / 20)));

    /// <summary>Repeats a pattern of a few bars until the section is full.</summary>
    IEnumerable<Step> Fill(List<Step> steps, string text)
    {
        var bars = Grid.Bars(text);
        if (Bars % bars != 0)
        {
            throw new FormatException($"{_song.Name}, {Name}: {bars} bars do not fill {Bars}: {text}");
        }
        for (var turn = 0; turn < Bars / bars; turn++)
        {
            foreach (var step in steps)
            {
                yield return step with { Beat = step.Beat + turn * bars * _song.BeatsPerBar };
            }
        }
    }
}
