/*
 * Makes two long loops of background air and five short events to be heard over them. `Town` and
 * `Room` render `Blend` seconds more than the loop lasts, and `Loop` uses that surplus to join the
 * end to the start. What must stay sharp, such as the clock, is added after the join. Birds, door
 * bell and sleigh get a strong room as their last step, which moves them away from the listener.
 */
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>
/// The air of places, and what happens in them now and then: so quiet that it is missed only when it isn't there.
/// </summary>
static class PlaceSounds
{
    const double Air = -37, Life = -33;
    const double Blend = 1.5;

    public static readonly Effect[] All =
    [
        new("sound_effect/air_town", Air, () => Town(15), Loops: true),
        new("sound_effect/air_room", Air, () => Room(12), Loops: true),

        new("sound_effect/life_bird", Life, () => Bird(0, 0.5), Spread: 0.06),
        new("sound_effect/life_bird_2", Life, () => Bird(0, -0.6).Add(Bird(1, -0.4), 0.5, 0.7), Spread: 0.06),
        new("sound_effect/life_door_bell", Life - 1, () => new Sound()
            .Add(Chime("E6", 0.5, 0.5), pan: 0.6).Add(Chime("B5", 0.9, 0.5), 0.22, 0.9, 0.6).InRoom(0.4, 1.2)),
        new("sound_effect/life_sleigh", Life - 1, () => new Sound(2.2)
            .Add(Trot(), pan: -0.3).InRoom(0.35, 1.2)),
        new("sound_effect/life_roof_snow", Life, () => new Sound()
            .Add(Hiss(0.8, 91).BandPass(Line.Slide(1500, 700), 0.7).Swell(0.5, 0.25), pan: -0.5)
            .Add(Snow.Thud(95, 0.2), 0.8, 0.8, -0.5).Add(Snow.Powder(0.4, 1300), 0.8, 0.5).InRoom(0.2), Spread: 0.08),
    ];

    /// <summary>Wind over roofs that comes and goes; two gusts fit the loop.</summary>
    static Sound Town(double seconds)
    {
        var whole = seconds + Blend;
        return new Sound()
            .Add(Hiss(whole, 81).BandPass(Gusts(380, 0), 0.8).Gain(Gusts(0.8, 0)), pan: -0.5)
            .Add(Hiss(whole, 82).BandPass(Gusts(460, 2), 0.8).Gain(Gusts(0.8, 2)), pan: 0.5)
            .Add(Hiss(whole, 83).BandPass(Gusts(1500, 1), 1.5).Gain(Gusts(0.22, 1)))
            .Loop(Blend);

        // x goes from 0 to 1 over `whole`, so the sine makes two full turns per `seconds`, and the
        // two moments that the blend lays over each other are at the same point of a gust. A
        // middle of 380 moves between 247 and 513. `turn` is in radians and keeps the three layers
        // from swelling together.
        Line Gusts(double middle, double turn) =>
            Line.Of(x => middle * (1 + 0.35 * Math.Sin(4 * Math.PI * x * whole / seconds + turn)));
    }

    /// <summary>A fire that crackles and a clock that ticks each second.</summary>
    static Sound Room(int seconds)
    {
        var sound = new Sound()
            .Add(Hiss(seconds + Blend, 84).LowPass(420).Waver(3.1, 0.4), gain: 0.5, pan: -0.3)
            .Add(Scatter(seconds + Blend, 9, Crackle, width: 0.4, seed: 85), gain: 0.5)
            .Loop(Blend);
        // The ticks go in after `Loop`, or the blend would smear those near the join. `seconds`
        // has to be even for the two pitches to keep alternating round the loop: with 12 the last
        // tick is a 1600, then 1900 comes again.
        for (var second = 0; second < seconds; second++)
            sound.Add(Tick(second % 2 == 0 ? 1900 : 1600), second + 0.2, 0.14, 0.5);
        return sound;
    }

    static float[] Crackle(Noise n) =>
        Hiss(0.012, (uint)n.Between(1, 999)).BandPass(n.Between(900, 3800), 1.5).Strike(0.0005, n.Between(0.003, 0.012));

    static float[] Tick(double frequency) =>
        Instruments.Ring(frequency, 0.05, (1, 0.6, 0.03), (2.3, 0.3, 0.015));

    /// <summary>A tit: two notes, three times.</summary>
    static Sound Bird(int which, double pan)
    {
        var sound = new Sound();
        // `which` takes calls away: 0 gives three, 1 gives two. The lower note starts at 0.12,
        // just after the 0.1 seconds of the upper one.
        for (var call = 0; call < 3 - which; call++)
            sound.Add(Tone(Line.Slide(4300, 4100), 0.1).Swell(0.02, 0.05), call * 0.27, 0.7, pan)
                .Add(Tone(Line.Slide(3300, 3200), 0.12).Swell(0.02, 0.06), call * 0.27 + 0.12, 0.8, pan);
        return sound.InRoom(0.35, 1.2);
    }

    /// <summary>A horse goes by behind the houses.</summary>
    static float[] Trot()
    {
        var part = new float[Sound.Samples(2.2)];
        for (var step = 0; step < 7; step++)
        {
            var bells = DrumKit.SleighBells((uint)step);
            // Half a sine makes the horse come and go: about 0.29 at step 0, nearly 1 at step 3,
            // 0.33 at step 6.
            var (start, strength) = (Sound.Samples(step * 0.27), (float)Math.Sin(Math.PI * (step + 0.7) / 7.5));
            // Bells that still ring when the next step starts are summed. What would pass the end
            // of `part` is cut, and the fade below hides the cut.
            for (var i = 0; i < bells.Length && start + i < part.Length; i++)
                part[start + i] += bells[i] * strength;
        }
        return part.LowPass(5000).FadeOut(0.2);
    }
}
