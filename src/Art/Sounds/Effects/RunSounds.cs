/*
 * Makes the sounds of a run down the slope: short ones for coins, turns, jumps and crashes, and
 * loops for skis, rocket and snowmobile. `All` hands out functions that build a sound from layers
 * of hiss, tones, wood and snow. `Glide`, `Burn` and `Engine` render a little more than `seconds`
 * and let `Loop` blend the surplus away. Their steady tones fit the loop a whole number of times,
 * which keeps the join unheard. `Add` changes the sound it is called on, so the helpers can fill
 * one in a loop.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>The free-style run. Coins and lane changes come many times a minute: they stay small.</summary>
static class RunSounds
{
    /// <summary>
    /// Layers are timed against each other by their start. In bridge_02 the creak lasts 0.5 and the
    /// first plank drops at 0.35, before the creaking ends. In tree_falls the creak lasts 0.55 and
    /// the trunk lands at 0.68, after a short moment of rushing air. The two lane changes are
    /// panned to opposite sides and differ in seed and colour.
    /// </summary>
    public static readonly Effect[] All =
    [
        // A row of coins climbs the scale and then plays a tune on it; the longer, the softer.
        Coin("sound_effect/PowerupCoin", -25, "G5"),
        Coin("sound_effect/PowerupCoin_2", -26, "A5"),
        Coin("sound_effect/PowerupCoin_3", -26.5, "B5"),
        Coin("sound_effect/PowerupCoin_4", -27, "D6"),
        Coin("sound_effect/PowerupCoin_5", -27.5, "E6"),
        Coin("sound_effect/PowerupCoin_6", -28, "G6"),
        Coin("sound_effect/PowerupCoin_7", -28.5, "A6"),
        Coin("sound_effect/PowerupCoin_8", -29, "B6"),

        new("sound_effect/changTrack", -22, () => Carve(10, 1, -0.35), Spread: Snow.Spread),
        new("sound_effect/changTrack_right", -22, () => Carve(17, 1.12, 0.35), Spread: Snow.Spread),

        new("sound_effect/ski_glide", -28, () => Glide(8), Loops: true),

        new("sound_effect/hop", -21, () => new Sound()
            .Add(Tone(Line.Slide(250, 640), 0.17, Wave.Triangle).Strike(0.012, 0.2))
            .Add(Hiss(0.18, 24).BandPass(Line.Slide(900, 2600), 0.9).Swell(0.03, 0.12), gain: 0.5), Spread: Snow.Spread),

        new("sound_effect/ski_land", -19, () => Snow.Powder(0.4, 1900).Add(Snow.Thud(92, 0.2), gain: 0.8), Spread: Snow.Spread),

        new("sound_effect/whoosh", -17, () => new Sound()
            .Add(Hiss(0.5, 31).BandPass(Line.Points((0, 500), (0.45, 2600), (1, 700)), 0.9).Swell(0.2, 0.28), pan: -0.4)
            .Add(Hiss(0.5, 32).BandPass(Line.Points((0, 400), (0.55, 1900), (1, 500)), 0.9).Swell(0.24, 0.24), pan: 0.4)
            .Add(Bells.Run(["B6", "E7"], 0.05, 0.2), 0.26, 0.25)),

        new("sound_effect/CartoonSlide", -19, () => new Sound()
            .Add(Tone(Line.Points((0, 880), (0.7, 420), (1, 520)), 0.42, Wave.Triangle).Waver(21, 0.25)
            .Swell(0.02, 0.15), gain: 0.4)
            .Add(Hiss(0.7, 5).BandPass(Line.Slide(3300, 1700), 0.6).Swell(0.06, 0.4), gain: 0.8)
            .Add(Scatter(0.6, 240, Snow.Crystal, Line.Points((0, 1), (1, 0))), gain: 0.5)),

        new("sound_effect/Magnet", -18, () => new Sound()
            .Add(Tone(Line.Of(x => Siren(330, x, 0)), 0.9, Wave.Triangle).Swell(0.08, 0.3))
            .Add(Tone(Line.Of(x => Siren(662, x, 1)), 0.9).Swell(0.2, 0.3), gain: 0.4)
            .Add(Bells.Run(["E6", "G6", "B6"], 0.07, 0.4), 0.62, 0.45)
            .Chorus(0.9).InRoom(0.15)),

        new("sound_effect/rocket", -16, () => new Sound()
            .Add(Hiss(1.7, 11).LowPass(Line.Points((0, 500), (0.15, 3800), (1, 1300)), 0.8).Swell(0.09, 0.9), pan: -0.3)
            .Add(Hiss(1.7, 12).LowPass(Line.Points((0, 500), (0.15, 3400), (1, 1200)), 0.8).Swell(0.09, 0.9), pan: 0.3)
            .Add(Tone(Line.Slide(70, 130), 1.5, Wave.Saw).LowPass(420).Swell(0.05, 0.8), gain: 0.7)
            .Add(Tone(Line.Slide(420, 1900), 1.1, Wave.Triangle).Waver(23, 0.3).Swell(0.2, 0.5), gain: 0.16)
            .InRoom(0.12)),

        new("sound_effect/rocket_burn", -26, () => Burn(2.5), Loops: true),

        new("sound_effect/snowmobile", -26, () => Engine(4), Loops: true),

        new("sound_effect/snowmobile_hit_01_small", -18, () =>
            Snow.Powder(0.35, 2100).Add(Snow.Thud(150, 0.12), gain: 0.6), Spread: Snow.Spread),
        new("sound_effect/snowmobile_hit_02_big", -15, () => Snow.Powder(0.6, 1700)
            .Add(Snow.Thud(72, 0.35)).Add(DrumKit.WoodBlock(), 0.004, 0.5, -0.2).Add(DrumKit.WoodBlock(), 0.03, 0.35, 0.25)
            .InRoom(0.1), Spread: Snow.Spread),

        new("sound_effect/PlayerDeath", -17, () => new Sound()
            // Above her voice, which is always heard with it.
            .Add(Tone(Line.Slide(1700, 640), 0.5, Wave.Triangle).Waver(17, 0.35).Swell(0.02, 0.15), gain: 0.15)
            .Add(Snow.Thud(80, 0.3), 0.42, 1.2, -0.2).Add(Snow.Powder(0.4, 2000), 0.42)
            .Add(Snow.Thud(105, 0.25), 0.7, 0.8, 0.25).Add(Snow.Powder(0.35, 2300), 0.7, 0.7)
            .Add(Snow.Thud(130, 0.2), 0.92, 0.5).Add(Snow.Powder(0.5, 1600), 0.92, 0.5)
            .InRoom(0.1), Spread: Snow.Spread),

        new("sound_effect/bridge_02", -17, () => Creak(0.5, 210)
            .Add(Plank(1), 0.35).Add(Plank(2), 0.5, 0.9).Add(Plank(3), 0.62, 0.8).Add(Plank(4), 0.8, 0.6)
            .Add(Snow.Powder(0.5, 1500), 0.7, 0.6), Spread: Snow.Spread),

        new("sound_effect/tree_falls", -16, () => Creak(0.55, 150)
            .Add(Hiss(0.4, 8).BandPass(Line.Slide(700, 2600), 0.8).Swell(0.3, 0.08), 0.3, 0.5)
            .Add(Snow.Thud(66, 0.4), 0.68, 1.3).Add(Snow.Powder(0.8, 1800), 0.68).InRoom(0.15), Spread: Snow.Spread),

        new("sound_effect/snowplow_honk", -18, () => new Sound()
            .Add(Honk(0.22)).Add(Honk(0.5), 0.32).InRoom(0.18)),
    ];

    /// <summary>
    /// x goes from 0 to 1 over the tone. The power lifts the pitch by 1.2 octaves, so 330 ends near
    /// 758, and the sine makes it wobble eleven times by 7 percent either way. `turn`, in radians,
    /// shifts the wobble of the second voice. That voice starts at 662 and not 660, so it beats
    /// gently against the octave of the first.
    /// </summary>
    static double Siren(double frequency, double x, double turn) =>
        frequency * Math.Pow(2, 1.2 * x) * (1 + 0.07 * Math.Sin(2 * Math.PI * 11 * x + turn));

    /// <summary>A friendly two-tone horn, a fourth apart.</summary>
    static float[] Honk(double seconds) =>
        Tone(294, seconds, Wave.Horn).Plus(Tone(392, seconds, Wave.Horn), 0.8).LowPass(2200).Swell(0.03, 0.08);

    /// <summary>Wood that gives way: slow cracks that come closer together.</summary>
    static Sound Creak(double seconds, double frequency)
    {
        var sound = new Sound();
        // Counted up before each use, so the cracks get seeds 1, 2, 3 and so on, and no two in one
        // creak share their noise.
        var crack = 0u;
        // The step shrinks from 0.045 towards 0.015 but stays above it while `at` is below
        // `seconds`, so the loop ends. Meanwhile colour and loudness grow: with a frequency of 210
        // the band moves from 630 towards 1050, and the gain from 0.7 towards 1.7. Zero seconds
        // gives no crack at all.
        for (var at = 0.0; at < seconds; at += 0.045 - 0.03 * at / seconds)
            sound.Add(Hiss(0.03, ++crack).BandPass(frequency * (3 + 2 * at / seconds), 4)
                .Strike(0.0006, 0.025), at, 0.7 + at / seconds);
        return sound;
    }

    /// <summary>
    /// The seed picks the pitch as well as the noise: seeds 1 to 4 give 400, 470, 540 and 610, so
    /// the planks of the bridge climb as they drop.
    /// </summary>
    static float[] Plank(uint seed) =>
        Ring(330 + 70 * seed, 0.16, (1, 0.8, 0.1), (2.3, 0.5, 0.05), (4.1, 0.2, 0.02))
            .Plus(Hiss(0.03, seed).LowPass(2500).Strike(0.0005, 0.03), 0.6);

    /// <summary>One small bell with a wooden heart, so that ten in a second stay clear.</summary>
    static Effect Coin(string path, double level, string note) =>
        new(path, level, () => new Sound()
            .Add(Chime(note, 0.3, 0.7)).Add(Marimba(Music.Pitch.Frequency(note) / 2, 0.1, 0.6).Strike(0.001, 0.1), gain: 0.4));

    /// <summary>Edges cut to one side and throw up crystals.</summary>
    static Sound Carve(uint snow, double colour, double pan) => new Sound()
        .Add(Hiss(0.26, snow).BandPass(Line.Points((0, 1500 * colour), (0.3, 3000 * colour), (1, 1800 * colour)), 0.8)
        .Waver(61 * colour, 0.4)
            .Swell(0.05, 0.18), pan: pan)
        .Add(Scatter(0.2, 300, Snow.Crystal, Line.Points((0, 1), (1, 0.1)), seed: snow), gain: 0.7);

    /// <summary>Skis on groomed snow, and the wind in her ears.</summary>
    static Sound Glide(double seconds)
    {
        const double Blend = 0.4;
        var whole = seconds + Blend;
        // Left and right get their own noise and waver at different rates, 9 and 7, so the sound
        // stays wide and does not pulse as one. The low band in the middle is the wind.
        return new Sound()
            .Add(Hiss(whole, 41).BandPass(2600, 0.5).Waver(9, 0.25), pan: -0.3)
            .Add(Hiss(whole, 42).BandPass(3100, 0.5).Waver(7, 0.25), pan: 0.3)
            .Add(Hiss(whole, 43).BandPass(420, 0.7), gain: 0.8)
            .Loop(Blend);
    }

    /// <summary>Two small flames, and much air.</summary>
    static Sound Burn(double seconds)
    {
        const double Blend = 0.4;
        var whole = seconds + Blend;
        // Noise can be blended at any point, but the 98 Hz tone has to meet itself in phase. In
        // 2.5 seconds it makes 245 whole cycles, so it does; a length or pitch whose product is
        // not whole would make the tone dip or jump in the blend.
        return new Sound()
            .Add(Hiss(whole, 51).LowPass(1300, 0.7).Waver(13, 0.2), pan: -0.3)
            .Add(Hiss(whole, 52).LowPass(1100, 0.7).Waver(11, 0.2), pan: 0.3)
            .Add(Tone(98, whole, Wave.Saw).LowPass(330), gain: 0.5)
            .Loop(Blend);
    }

    /// <summary>Two strokes of a small motor, slightly uneven, with the rattle of the track.</summary>
    static Sound Engine(double seconds)
    {
        const double Blend = 0.25;
        var whole = seconds + Blend;
        // A local function and not a variable: each of the three filters below gets freshly made
        // pulses, whatever `BandPass` does with its input. The pulse wave runs an octave under the
        // saw, which gives the uneven second stroke.
        float[] Pulses() => Tone(Revs(49), whole, Wave.Saw).Plus(Tone(Revs(24.5), whole, Wave.Pulse), 0.7);
        // Three bands of the same pulses form the body of the motor. `Drive` comes after the sum,
        // so that it works on the bands together and not on each alone.
        var body = Pulses().BandPass(210, 1.2).Plus(Pulses().BandPass(620, 2), 0.8).Plus(Pulses().BandPass(1700, 2), 0.4)
            .Drive(1.6);
        // The rattle wavers at the two base rates of the motor, 49 and 24.5, so it seems to be
        // shaken by it.
        var rattle = new Sound()
            .Add(Hiss(whole, 14).BandPass(1900, 0.6).Waver(49, 0.8), pan: 0.3)
            .Add(Hiss(whole, 15).BandPass(1500, 0.6).Waver(24.5, 0.7), pan: -0.3);
        // Body and rattle are looped separately with the same `Blend`; both must end up `seconds`
        // long to stay together when the loop repeats.
        return new Sound().Add(body).Loop(Blend).Add(rattle.Loop(Blend), gain: 0.3);

        // She plays with the throttle; over the whole loop it evens out.
        Line Revs(double frequency) => Line.Of(x =>
        {
            // One full turn per `seconds`, so the sines cancel out over the loop and the average
            // pitch is exactly `frequency`. In 4 seconds that gives 49 * 4 = 196 and 24.5 * 4 = 98
            // whole cycles, and the tones meet in phase at the join. The pitch strays by about 7
            // percent at most, from 45.5 to 52.5 for 49. Keep the factor of the inner turn whole,
            // or the throttle would jump there.
            var turn = 2 * Math.PI * x * whole / seconds;
            return frequency * (1 + 0.07 * Math.Sin(turn) + 0.03 * Math.Sin(3 * turn));
        });
    }
}
