/*
 * Describes the sounds of buttons, popups, menus and a few small scenes as layers of tones, hiss,
 * chimes and wood. The table holds recipes: a sound is only built when its Make function is
 * called, usually through Effect.Render. Pop and Slide are the shared building blocks, and Pop
 * serves the kitchen sounds as well.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Buttons, lists and popups: heard all the time, so short, soft and round.</summary>
static class ButtonSounds
{
    /// <summary>
    /// Gains inside a recipe only balance its layers against each other, since Render scales the
    /// whole to the level given in the second column. Add takes the start, the gain and then the
    /// place between left and right: the four windows go from -0.3 to 0.3 in steps of 0.2. Paths
    /// are how effects are told apart, so a new entry needs one of its own.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("general_button", -21, () => Pop(520, 960, 0.07)),
        new("sound_effect/button_click_01", -21, () => Pop(560, 1040, 0.075)),
        new("sound_effect/button_click_01_b", -21, () => Pop(520, 940, 0.08)),
        new("sound_effect/button_click_01_c", -21, () => Pop(600, 1130, 0.07)),
        new("sound_effect/button_click_02", -21, () => Pop(700, 1180, 0.06)),
        new("sound_effect/button_click_03", -21, () => Pop(880, 560, 0.08)),
        new("sound_effect/button_click_12", -20, () => Pop(460, 760, 0.06).Add(Pop(620, 1040, 0.07), 0.07)),
        new("sound_effect/button_click_18", -21, () => new Sound().Add(DrumKit.WoodBlock(), gain: 0.5).Add(Pop(620, 900, 0.05))),
        new("sound_effect/button_click_19", -21, () => new Sound().Add(Marimba(784, 0.1, 0.5))),
        new("sound_effect/button_click_20", -18, () => new Sound()
            .Add(Tone(784, 0.16, Wave.Triangle).Plus(Tone(1568, 0.16), 0.3).Swell(0.004, 0.1)).Add(DrumKit.WoodBlock(), gain: 0.4)
            .InRoom(0.12)),
        // A cloud of cotton wipes her clean: twice round, and off.
        new("sound_effect/nail_01", -21, () => new Sound()
            .Add(Hiss(0.2, 3).BandPass(Line.Points((0, 1500), (0.5, 2700), (1, 1700)), 0.9).Swell(0.07, 0.1), pan: -0.2)
            .Add(Hiss(0.24, 4).BandPass(Line.Points((0, 1600), (0.5, 3300), (1, 2300)), 0.9).Swell(0.07, 0.15), 0.16, pan: 0.2)
            .Add(Bubble(940, 0.04), 0.36, 0.25), Spread: 0.05),
        new("sound_effect/nail_02", -21, () => new Sound().Add(Bubble(880, 0.05)).Add(Chime("A6", 0.25), 0.05, 0.4)),

        // The windows of a house light up, one after the other.
        .. new[] { "D6", "E6", "G6", "B6" }
        .Select((pitch, i) => new Effect($"sound_effect/window_{i + 1}", -23, () =>
        new Sound().Add(Chime(pitch, 0.6), pan: i * 0.2 - 0.3).InRoom(0.2))),

        // A wheel that turns from number to number.
        new("sound_effect/machinery", -25, () => new Sound().Add(DrumKit.WoodBlock(), gain: 0.5).Add(Pop(980, 1300, 0.02))),

        new("showPopupAudio", -19, () => new Sound()
            .Add(Tone(Line.Slide(280, 840), 0.16, Wave.Triangle).Strike(0.015, 0.2))
            .Add(Hiss(0.2).BandPass(Line.Slide(700, 4200), 1.2).Swell(0.12, 0.08), gain: 0.35)
            .Add(Chime("G5", 0.35), 0.1, 0.3, -0.2)
            .Add(Chime("D6", 0.5), 0.16, 0.35, 0.2)
            .InRoom(0.12)),
        new("menu_slide_in", -21, () => Slide(700, 3400)),
        new("menu_slide_out", -21, () => Slide(3400, 700)),
        new("match_start", -17, () => Bells.Run(["G5", "B5", "D6"], 0.07, 0.5).InRoom(0.15)),
    ];

    /// <summary>
    /// A short tone glides between two pitches, and 6 milliseconds of high hiss give it an edge at
    /// the start. Rising pitches sound like a bubble opening; 880 to 560 falls instead.
    /// </summary>
    public static Sound Pop(double from, double to, double seconds) => new Sound()
        .Add(Tone(Line.Slide(from, to), seconds).Strike(0.004, seconds))
        .Add(Hiss(0.006).HighPass(3000).Strike(0.0005, 0.006), gain: 0.25);

    /// <summary>
    /// The tone follows the hiss at 0.4 of its pitch: 700 to 3400 gives 280 to 1360. Swapping the
    /// two ends turns the way in into the way out.
    /// </summary>
    static Sound Slide(double from, double to) => new Sound()
        .Add(Hiss(0.24).BandPass(Line.Slide(from, to), 1.1).Swell(0.1, 0.12))
        .Add(Tone(Line.Slide(from * 0.4, to * 0.4), 0.2, Wave.Triangle).Swell(0.08, 0.1), gain: 0.12);
}
