/*
 * Turns short scripts of mouth sounds and tunes into the girl's voice. Word makes an effect with
 * two further takes, and Say bends the same script by a mood for each, so that repeats differ.
 * Sing is the exception: it follows exact notes and has a single take. Scripts are read only when
 * a sound is made, so a mistake in one shows up then and not at the start.
 */
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>What she says without words. The tunes rise and fall around her middle pitch.</summary>
static class GirlSounds
{
    /// <summary>
    /// In hertz; the values in a tune multiply it, so 1.6 means 520.
    /// </summary>
    const double Pitch = 325;

    /// <summary>
    /// A script lists sounds with their lengths, as whole numbers, parted by single spaces. A tune
    /// is a row of points: the share of the word that has passed, from 0 to 1 in rising order, and
    /// the pitch there.
    /// </summary>
    public static readonly Effect[] All =
    [
        Word("player@du_top", "y:8 e:26 i:18", (0, 1.0), (0.3, 1.6), (0.7, 1.5), (1, 1.2)),
        Word("player@du_bottom", "o:14 u:10 o:24", (0, 1.05), (0.4, 1.5), (1, 1.15)),
        Word("player@free_standby01", "h:7 a:17 i:24", (0, 1.0), (0.35, 1.42), (1, 1.12)),
        Word("player@free_standby02", "m:26 m:30", (0, 0.85), (0.4, 0.8), (1, 1.12)),
        Word("player@free_standby03", "h:6 e:16 y:6 a:20", (0, 1.1), (0.4, 1.3), (1, 1.05)),
        Word("player@free_jump01", "y:6 u:10 h:4 u:26", (0, 1.0), (0.35, 1.25), (0.6, 1.75), (1, 1.45)),
        Word("player@free_jump02", "u:10 i:34", (0, 1.05), (0.4, 1.7), (1, 1.5)),
        Word("player@free_jump03", "h:5 o:10 h:4 o:24", (0, 1.15), (0.4, 1.05), (0.6, 1.5), (1, 1.3)),
        Word("snowmobile_jump", "y:7 a:36 u:10", (0, 1.1), (0.3, 1.6), (1, 1.25)),
        Word("player@free_fail01", "a:20 u:12 .:3 t:7", (0, 1.2), (0.3, 1.55), (1, 0.95)),
        Word("player@free_fail02", "o:20 u:6 n:9 o:24 u:16", (0, 1.3), (0.35, 1.15), (0.5, 1.0), (1, 0.72)),

        // While her face is seen from near: each as long as she moves.
        Word("player@face_hi", "h:8 a:20 i:28", (0, 1.05), (0.35, 1.55), (1, 1.25)),
        Word("player@face_happylook", ".:18 h:6 i:11 h:5 i:11 h:5 i:13 h:5 e:24", (0, 1.3), (0.35, 1.6), (0.6, 1.45), (1, 1.15)),
        Word("player@face_nod", "m:15 h:5 m:26", (0, 0.95), (0.35, 0.9), (0.5, 1.25), (1, 1.35)),
        Word("player@face_no", "n:9 o:16 n:8 o:30", (0, 1.25), (0.35, 1.15), (0.5, 1.3), (1, 0.9)),
        Word("player@face_look", ".:20 m:18 o:14 u:30", (0, 0.9), (0.4, 0.95), (0.7, 1.15), (1, 1.5)),
        Word("player@face_pain", "a:16 u:16 .:4 h:5 i:10 h:5 i:14", (0, 1.35), (0.3, 1.65), (0.5, 1.15), (1, 1.5)),
        Word("player@face_oh", "o:34 u:10 .:14 h:5 i:10 h:5 i:10 h:5 i:20", (0, 1.15), (0.25, 1.7), (0.45, 1.3), (0.6, 1.45), (1, 1.2)),
        Word("player@face_perfume", ".:30 h:18 m:30 a:44", (0, 0.9), (0.4, 1.0), (0.65, 1.35), (1, 0.95)),
        Word("player@face_hum", ".:20 m:24 m:18 m:18 m:40 .:10 m:20 m:46", (0, 0.9), (0.2, 1.1), (0.35, 1.3), (0.5, 1.1), (0.75, 1.2), (1, 0.9)),
        Word("player@face_shiver", "h:4 u:7 h:4 u:7 h:4 u:7 h:4 u:7 h:4 u:12 .:16 h:7 i:24", (0, 1.3), (0.3, 1.5), (0.6, 1.35), (0.8, 1.2), (1, 1.6)),
        Word("player@face_sneeze", ".:18 h:10 a:16 .:16 h:12 a:28 .:8 t:7 h:4 u:26 .:34 h:5 i:10 h:5 i:14", (0, 1.0), (0.2, 1.2),
            (0.45, 1.6), (0.52, 1.7), (0.62, 1.05), (0.85, 1.5), (1, 1.25)),

        // In the chair of the hair salon.
        Word("player@salon_standby_02", "a:30 u:24 m:12", (0, 0.95), (0.45, 1.35), (1, 0.75)),
        Word("player@salon_smile", "h:5 i:10 h:5 i:10 h:5 i:18", (0, 1.35), (0.4, 1.6), (1, 1.25)),
        Word("player@salon_mirror_01", "h:4 m:22 m:20", (0, 1.0), (0.5, 0.9), (1, 1.3)),
        Word("player@salon_mirror_02", "u:26 i:24", (0, 1.0), (0.4, 1.55), (1, 1.3)),

        // With the doctor. A gasp, a squeak, and a giggle, because that was all.
        Word("player@clinic_injection", ".:40 h:10 a:14 .:28 i:12 u:10 .:144 h:5 i:10 h:5 i:10 h:5 e:16", (0, 1.0), (0.16, 1.5),
            (0.32, 1.9), (0.38, 1.5), (0.85, 1.3), (0.93, 1.6), (1, 1.25)),
        Word("player@clinic_icebag", ".:30 h:5 u:8 h:4 u:8 h:4 u:8 h:4 u:8 h:4 u:10 .:90 h:10 a:46", (0, 1.3), (0.15, 1.5), (0.35, 1.4), (0.8, 1.15), (1, 0.85)),
        Word("player@clinic_standby02", ".:50 h:26 a:18 u:36", (0, 1.1), (0.45, 1.1), (0.6, 1.05), (1, 0.78)),
        Word("player@clinic_win", ".:66 y:8 u:12 h:5 u:40 .:70 m:28 m:22", (0, 1.0), (0.3, 1.2), (0.45, 1.75), (0.55, 1.5), (0.8, 1.05), (1, 0.9)),

        Sing("player@face_sing", "G4 A4 B4 D5 B4 A4", "a a u a a u"),
    ];

    /// <summary>
    /// The first take has a neutral mood and speaks the script as written. KitchenSounds calls this
    /// too, and changes the level of what it gets.
    /// </summary>
    internal static Effect Word(string name, string mouth, params (double, double)[] tune) =>
        new("voice/" + name, -17, () => Say(mouth, tune, new(1, 1, 1, 1)), Spread: 0.04)
        {
            // One take is quicker and livelier with a later peak, the other slower and flatter
            // with an earlier one. Effect.Takes gives them the endings ~2 and ~3.
            Again = [() => Say(mouth, tune, new(0.91, 1.28, 1.25, 2)), () => Say(mouth, tune, new(1.1, 0.74, 0.82, 3))],
        };

    /// <param name="Pace">How long it takes.</param>
    /// <param name="Joy">How far the tune rises and falls.</param>
    /// <param name="Late">When it does: above 1 later.</param>
    readonly record struct Mood(double Pace, double Joy, double Late, uint Breath);

    /// <summary>
    /// Needs at least one point in the tune, because the average of none throws.
    /// </summary>
    static Sound Say(string mouth, (double, double)[] tune, Mood mood)
    {
        // A plain average of the points, whatever their distance in time: 1.05, 1.5 and 1.15 give
        // 1.23.
        var middle = tune.Average(point => point.Item2);
        var line = Line.Points(tune);
        // Scales each length and rounds it to a whole number: at a pace of 0.91, "o:14 u:10 o:24"
        // becomes "o:13 u:9 o:22".
        var paced = string.Join(' ', mouth.Split(' ').Select(sound => sound.Split(':'))
            .Select(sound => $"{sound[0]}:{Math.Round(int.Parse(sound[1]) * mood.Pace)}"));
        // Joy stretches the distance from the middle: with 1.28, a peak of 1.5 around 1.23 becomes
        // 1.57, or about 512 hertz. The power moves the peak but leaves 0 and 1 in place: with
        // 1.25, a point at 0.4 is reached at about 0.48.
        return new Sound().Add(Voice.Girl.Say(paced,
            Line.Of(x => Pitch * (middle + (line.At(Math.Pow(x, mood.Late)) - middle) * mood.Joy)), mood.Breath)).InRoom(0.08);
    }

    /// <summary>A note to each opening of her mouth.</summary>
    static Effect Sing(string name, string notes, string vowels)
    {
        // Unlike the sound itself, the pitches are looked up as soon as the table is built.
        var pitches = Array.ConvertAll(notes.Split(' '), note => Music.Pitch.Frequency(note));
        // Each vowel takes the same time, 6 + 36, so the equal steps of the melody fit only if
        // there are as many vowels as notes.
        var mouth = string.Join(' ', vowels.Split(' ').Select(vowel => $"n:6 {vowel}:36"));
        // At x = 1 the index would be one past the last note, so Min holds it there.
        return new("voice/" + name, -19, () => new Sound()
            .Add(Voice.Girl.Say(mouth, Line.Of(x => pitches[Math.Min((int)(x * pitches.Length), pitches.Length - 1)])), 0.3)
            .InRoom(0.12));
    }
}
