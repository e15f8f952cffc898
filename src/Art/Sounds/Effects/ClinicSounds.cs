/*
 * Describes the sounds of a clinic as recipes of soft tones, hiss, wood and bells, built only when
 * an effect is made. Long actions lay a moving layer under small scattered ones, and often end on
 * a note or a knock. Thump and Click hold what the heart and the three bones share.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Toys at work. Nothing hums like a machine, and even the alarm is a tune.</summary>
static class ClinicSounds
{
    /// <summary>
    /// The numbers from 201 to 209 are seeds, which give the layers noise of their own. Start times
    /// follow the lengths: the thermometer glides up to 784 for 1.9 seconds, and its chime G5, the
    /// same pitch, comes in right then. The three bones climb C5, E5, G5, so together they make a
    /// chord. The X-ray is the one that loops: it needs both the Loop call and the flag, because
    /// Render trims the ends of a sound without it.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("sound_effect/hospital_01_syringes", -26, () => new Sound()
            .Add(Hiss(2, 201).BandPass(Line.Slide(900, 2100), 1.4).Swell(0.15, 0.3), gain: 0.5)
            .Add(Scatter(1.9, 11, n => Bubble(n.Between(500, 1100), 0.05), width: 0.2, seed: 202), 0.1, 0.7)),
        new("sound_effect/hospital_02_thermometer", -25, () => new Sound()
            .Add(Tone(Line.Slide(392, 784), 1.9).Waver(9, 0.35).Swell(0.2, 0.3), gain: 0.5).Add(Chime("G5", 0.7), 1.9)),
        new("sound_effect/hospital_03_move", -24, () => new Sound()
            .Add(Hiss(0.5, 203).BandPass(Line.Slide(500, 1300), 1.3).Swell(0.1, 0.2))
            .Add(Scatter(0.45, 30, _ => DrumKit.WoodBlock(5), width: 0.2, seed: 204), gain: 0.12)
            .Add(DrumKit.WoodBlock(3), 0.46, 0.5)),
        new("sound_effect/hospital_04_heart", -20, () =>
            new Sound().Add(Thump(82)).Add(Thump(68), 0.17, 0.8).Add(Chime("C6", 0.3), 0.02, 0.15)),
        new("sound_effect/hospital_06_xray", -30, () => new Sound()
            .Add(Tone(Line.Slide(262, 262), 2.4).Waver(2.5, 0.5), pan: -0.2)
            .Add(Tone(Line.Slide(394, 394), 2.4).Waver(3.75, 0.6), gain: 0.6, pan: 0.2)
            .Add(Scatter(2.4, 5, n => Chime(n.Between(0, 1) > 0.5 ? "C7" : "G6", 0.2), seed: 205), gain: 0.10)
            .Loop(0.4), Loops: true),
        new("sound_effect/hospital_07_alarm", -23, () => new Sound()
            .Add(Instruments.Marimba(Music.Pitch.Frequency("E5"), 0.2, 0.9))
            .Add(Instruments.Marimba(Music.Pitch.Frequency("C5"), 0.2, 0.9), 0.17)),
        new("sound_effect/hospital_13_bone", -21, () => Click("C5")),
        new("sound_effect/hospital_14_bone", -21, () => Click("E5")),
        new("sound_effect/hospital_15_bone", -21, () => Click("G5")),
        new("sound_effect/hospital_16_icebag", -24, () => new Sound()
            .Add(Scatter(2, 34, n => Hiss(0.012, 206).BandPass(n.Between(3500, 8000), 3).Strike(0.001, 0.01), Line.Slide(1, 0.2),
                seed: 207))
            .Add(Scatter(1.6, 5, n => Chime(n.Between(0, 1) > 0.5 ? "E7" : "B6", 0.3), seed: 208), 0.1, 0.25)),
        new("sound_effect/girl_medicine", -21, () => new Sound()
            .Add(Bubble(380, 0.10)).Add(Bubble(260, 0.12), 0.95, 0.9).Add(Bubble(230, 0.12), 1.25, 0.9)
            .Add(Hiss(0.3, 209).BandPass(1800, 0.8).Swell(0.05, 0.2), 1.6, 0.08)),
    ];

    /// <summary>
    /// The pitch drops from one and a half times the given value, so 82 starts at 123. Drive comes
    /// after Strike and therefore works on the beat with its fading already in it.
    /// </summary>
    static float[] Thump(double pitch) => Tone(Line.Slide(pitch * 1.5, pitch), 0.22).Strike(0.006, 0.16).Drive(1.6);

    /// <summary>
    /// The note follows the knock by a hundredth of a second, so the wood is heard as its start.
    /// </summary>
    static Sound Click(string pitch) =>
        new Sound().Add(DrumKit.WoodBlock(4), 0, 0.5).Add(Instruments.Marimba(Music.Pitch.Frequency(pitch), 0.35, 0.8), 0.01);
}
