using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Songs;
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>The phone and the dance.</summary>
static class PartySounds
{
    static readonly string[] Scale = ["G5", "A5", "B5", "D6", "E6"];

    public static readonly Effect[] All =
    [
        // Two beats that lead into the party's song: its first beat is 1.2 seconds after the start.
        new("sound_effect/party_fill", -17, Fill),

        // A sleeping snowball was woken: it grumbles and turns over.
        new("warning", -21, () => new Sound()
            .Add(new Voice(0.8, 0.1).Say("m:10 o:10 m:14", Line.Points((0, 175), (0.35, 215), (1, 130))), gain: 2)
            .Add(Snow.Powder(0.2, 1500), 0.3, 0.25)),

        // Five dots light up while it rings, each a note higher.
        .. Rising("sound_effect/phone_dial", -22, 5, i => new Sound()
            .Add(Marimba(Pitch.Frequency(Scale[i]), 0.1, 0.6)).Add(Chime(Scale[i], 0.25, 0.4), gain: 0.35).InRoom(0.06)),
        new("sound_effect/phone_ring", -20, () => new Sound(2.4)
            .Add(Trill("G5", "B5", "D6")).Add(Trill("G5", "B5", "E6"), 0.6).FoldInto(2.4), Loops: true),

        // A heart arrives: soft as a cushion, each a note higher.
        .. Rising("sound_effect/heart_lands", -24, 5, i => new Sound()
            .Add(Tone(Line.Slide(210, 140), 0.1).Strike(0.004, 0.1), gain: 0.5)
            .Add(ElectricPiano(Pitch.Frequency(Scale[i]) / 2, 0.1, 0.4), 0.01, 0.6)
            .Add(ElectricPiano(Pitch.Frequency(Scale[i]), 0.35, 0.5), 0.09, 0.8)
            .Add(Bells.Glitter(0.35, 14), 0.12, 0.12).InRoom(0.14)),

        // He giggles over each heart, higher from heart to heart.
        .. StoryVoices.Boys.SelectMany(who => Rising($"voice/giggle_{who.Name}", -21, 5, i => new Sound()
            .Add(who.Voice.Say("h:5 i:9 h:5 i:9 h:5 e:15",
                Line.Of(x => who.Pitch * (1.15 + 0.08 * i) * Line.Points((0, 1), (0.4, 1.25), (1, 0.95)).At(x)), (uint)i + 1))
                .InRoom(0.05))),

        // Two palms meet on the beat.
        new("sound_effect/hands_meet", -23, () =>
            new Sound().Add(Chime("B5", 0.5, 0.6)).Add(Chime("E6", 0.7, 0.5), 0.05, 0.7).InRoom(0.12)),

        // The phone shakes twice in its case.
        new("sound_effect/phone_buzz", -24, () => new Sound().Add(Buzz()).Add(Buzz(), 0.34)),
    ];

    /// <summary>The first has the plain name, the next ones end in _2, _3 and so on.</summary>
    static IEnumerable<Effect> Rising(string path, double level, int count, Func<int, Sound> make) =>
        Enumerable.Range(0, count).Select(i => new Effect(i == 0 ? path : $"{path}_{i + 1}", level, () => make(i)));

    static Sound Buzz() => new Sound().Add(Tone(Line.Slide(152, 146), 0.22).Strike(0.01, 0.3), gain: 0.7)
        .Add(Snow.Powder(0.22, 420), gain: 0.25);

    static Sound Fill()
    {
        const double Beat = 60 / Party.Tempo, Sixteenth = Beat / 4;
        var sound = new Sound();
        var strokes = "L.LLHHSS";
        for (var i = 0; i < strokes.Length; i++)
        {
            var (at, gain, stroke) = (i * Sixteenth, 0.4 + 0.08 * i, (uint)i % 4);
            var drum = strokes[i] switch
            {
                'L' => DrumKit.LowTom(stroke),
                'H' => DrumKit.HighTom(stroke),
                'S' => DrumKit.Snare(stroke),
                _ => []
            };
            sound.Add(drum, at, gain, -0.3 + 0.08 * i);
        }
        return sound.Add(Rise(Pitch.Frequency("G4"), 2 * Beat, 0.7), gain: 0.4)
            .Add(Children.Hey(3), 2 * Beat - 2 * Sixteenth, 0.12);
    }

    static Sound Trill(params string[] notes)
    {
        var sound = new Sound();
        for (var i = 0; i < 6; i++)
            sound.Add(Marimba(Pitch.Frequency(notes[i % notes.Length]), 0.08, 0.7), i * 0.075, 0.8)
                .Add(Chime(notes[i % notes.Length], 0.2, 0.5), i * 0.075, 0.25);
        return sound;
    }
}
