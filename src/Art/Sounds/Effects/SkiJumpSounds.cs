/*
 * Makes the sounds of a contest from the waiting crowd to the applause. `Wind`, `Slip` and `Crowd`
 * are loops that render `Blend` seconds too many and blend them away; the others play once.
 * `Lands` and `Tumbles` are factories whose variants differ in timing and pitch. The crowd scenes
 * place many small sounds with numbers drawn from a `Noise` of fixed seed, so the order of the
 * draws is part of the result: one more draw changes everything after it.
 */
using SnowTown.Art.Sounds.Music;
using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;
using static SnowTown.Art.Sounds.Synthesis.Instruments;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>Ski jump: a full arena, then speed, then almost nothing, then snow and cheers.</summary>
static class SkiJumpSounds
{
    /// <summary>
    /// Shared by the three loops, which therefore render 12.6, 6.6 and 10.6 seconds for lengths of
    /// 12, 6 and 10.
    /// </summary>
    const double Blend = 0.6;

    public static readonly Effect[] All =
    [
        // Takes the place of the music from the push-off to the landing.
        new("sound_effect/wind_loop", -19, () => Wind(12), Loops: true),

        new("sound_effect/contest_cards_in", -20, () => new Sound()
            .Add(Hiss(0.6, 1).BandPass(Line.Points((0, 500), (0.5, 2800), (1, 1200)), 0.9).Swell(0.3, 0.25), pan: -0.3)
            .Add(Bells.Run(["D5", "G5", "A5", "D6"], 0.06, 0.5), 0.3, 0.6).Add(Snow.Thud(140, 0.12), 0.55, 0.4).InRoom(0.15)),
        new("sound_effect/contest_18_intro_crowd_cheering", -27, () => Crowd(10), Loops: true),
        new("sound_effect/contest_08_applauded", -19, () => Applause(4.2)),
        new("sound_effect/competition_start_whistle", -20, () => new Sound()
            .Add(Whistle(0.16, 1)).Add(Whistle(0.5, 2), 0.24).InRoom(0.16, 1)),

        new("sound_effect/player@sking_competition_start", -20, () => new Sound()
            .Add(Pole(3), pan: -0.3).Add(Pole(4), 0.03, 1, 0.3)
            .Add(Hiss(0.5, 5).BandPass(Line.Slide(700, 2300), 0.8).Swell(0.2, 0.25), 0.08, 0.7)),
        new("sound_effect/player@free_slip", -19, () => Slip(6), Loops: true),
        new("sound_effect/player@sking_competition_slip_02", -20, () => new Sound()
            .Add(Hiss(0.5, 6).BandPass(Line.Points((0, 2600), (0.3, 3600), (1, 1200)), 0.8).Waver(43, 0.5).Swell(0.03, 0.3))
            .Add(Tone(Line.Slide(740, 330), 0.4, Wave.Triangle).Waver(15, 0.3).Swell(0.03, 0.15), gain: 0.25)),

        // Both skis at once; one after the other; deep snow.
        Lands("sound_effect/player@sking_competition_success01", 0.012, 1),
        Lands("sound_effect/player@sking_competition_success02", 0.085, 1.1),
        Lands("sound_effect/player@sking_competition_success03", 0.03, 0.85),
        Tumbles("sound_effect/player@sking_competition_fail01", 0.26, 1),
        Tumbles("sound_effect/player@sking_competition_fail02", 0.2, 1.12),
        Tumbles("sound_effect/player@sking_competition_fail03", 0.31, 0.9),

        // Far away and soft: nobody is startled.
        new("sound_effect/firework", -27, () => new Sound()
            .Add(Snow.Thud(74, 0.4), gain: 0.8)
            .Add(Scatter(1.1, 70, Snow.Crystal, Line.Points((0, 0.2), (0.2, 1), (1, 0))), 0.12, 0.5)
            .Add(Chime("D6", 0.6, 0.3), 0.1, 0.3).InRoom(0.5, 1.4), Spread: 0.1),

        // "Whoooa" over the edge, "oof" in the snow; both end in a giggle.
        new("sound_effect/player@arena_jump01-01", -17, () => Say("u:9 o:12 a:34", (0, 1.1), (0.4, 1.7), (1, 1.3)), Spread: 0.04),
        new("sound_effect/player@arena_barrier01-01", -17, () =>
            Say("u:14 h:6 .:10 h:5 i:9 h:5 i:10 h:5 i:12", (0, 1.2), (0.25, 0.8), (0.5, 1.5), (1, 1.25)), Spread: 0.04),
    ];

    /// <summary>
    /// The tune holds factors on a base of 325, set at points from 0 to 1 of the whole word. The
    /// first jump call thus goes from 357.5 up to 552.5 and down to 422.5.
    /// </summary>
    static Sound Say(string mouth, params (double, double)[] tune) =>
        new Sound().Add(Voice.Girl.Say(mouth, Line.Of(x => 325 * Line.Points(tune).At(x)))).InRoom(0.1);

    /// <summary>
    /// Air that comes and goes, and two thin tones in it, D and A: the key in which the music will be back.
    /// </summary>
    static Sound Wind(double seconds)
    {
        var whole = seconds + Blend;
        return new Sound()
            .Add(Gusts(11, 0), pan: -0.6).Add(Gusts(12, 0.37), pan: 0.6)
            .Add(Whistles(13, 587.3, 3, 0), gain: 3, pan: -0.3)
            .Add(Whistles(14, 880, 2, 0.4), gain: 2, pan: 0.3)
            .Loop(Blend);

        // The swells count 2 and 5 to a loop, whole numbers, so the wind is at the same point on
        // both sides of the join. The centre of the band stays between 180 and 660 and the gain
        // between 0.6 and 1.4. The 0.1 taken off `turn` lets the loudness trail the colour a
        // little.
        float[] Gusts(uint seed, double turn) => Hiss(whole, seed)
            .BandPass(Line.Of(x => 420 + 170 * Wave.Sine(2 * x * whole / seconds + turn) + 70
                * Wave.Sine(5 * x * whole / seconds + turn)), 0.9)
            .LowPass(1100)
            .Gain(Line.Of(x => 1 + 0.4 * Wave.Sine(2 * x * whole / seconds + turn - 0.1)));

        // A band this narrow turns hiss into a thin tone at `frequency`, but leaves little of it,
        // hence the gains of 3 and 2 above. The tone fades to nothing and back; `times` is an
        // integer so that it closes with the loop.
        float[] Whistles(uint seed, double frequency, int times, double turn) => Hiss(whole, seed).BandPass(frequency, 40)
            .Gain(Line.Of(x => 0.5 + 0.5 * Wave.Sine(times * x * whole / seconds + turn)));
    }

    /// <summary>A pea dances in it; lower than a referee's, and short.</summary>
    static float[] Whistle(double seconds, uint seed) =>
        Tone(Line.Of(x => 2093 * (1 + 0.03 * Math.Sin(2 * Math.PI * 34 * x * seconds))), seconds).Waver(34, 0.55)
            .Plus(Tone(Line.Of(x => 2490 * (1 + 0.02 * Math.Sin(2 * Math.PI * 34 * x * seconds + 2))), seconds)
            .Waver(34, 0.4), 0.35)
            .Plus(Hiss(seconds, seed).BandPass(2600, 2), 0.25).Swell(0.02, 0.07);

    /// <summary>
    /// The seed changes only the scrape; the ring at 610 stays the same for both poles.
    /// </summary>
    static float[] Pole(uint seed) =>
        Hiss(0.05, seed).BandPass(1500, 0.9).Strike(0.001, 0.04).Plus(Ring(610, 0.09, (1, 0.3, 0.05), (2.7, 0.2, 0.03)), 0.6);

    /// <summary>Two icy tracks: fast, fine and tense.</summary>
    static Sound Slip(double seconds) => new Sound()
        .Add(Hiss(seconds + Blend, 15).BandPass(2300, 0.5).Waver(13, 0.2), pan: -0.4)
        .Add(Hiss(seconds + Blend, 16).BandPass(2000, 0.5).Waver(11, 0.2), pan: 0.4)
        .Add(Hiss(seconds + Blend, 17).BandPass(240, 0.7).Waver(17, 0.4), gain: 1.2)
        .Add(Scatter(seconds + Blend, 160, Snow.Crystal), gain: 0.5)
        .Loop(Blend);

    /// <summary>
    /// `apart` is the delay of the second ski: 0.012 is heard as one landing, 0.085 as two. `pitch`
    /// scales the thuds, the tone, the powder and the hiss together, so a variant sounds heavier or
    /// lighter as a whole.
    /// </summary>
    static Effect Lands(string path, double apart, double pitch) => new(path, -14, () => new Sound()
        .Add(Snow.Thud(96 * pitch, 0.22), gain: 0.8, pan: -0.2).Add(Snow.Thud(112 * pitch, 0.2), apart, 0.8, 0.2)
        .Add(Tone(Line.Slide(330 * pitch, 240 * pitch), 0.12).Strike(0.002, 0.11), gain: 0.5)
        .Add(Snow.Powder(0.6, 1900 * pitch))
        .Add(Hiss(1.1, 18).BandPass(Line.Slide(2900 * pitch, 1500 * pitch), 0.6).Swell(0.05, 0.95), 0.06, 0.45));

    /// <summary>Over and over, each time softer, and a last handful of snow on top.</summary>
    static Effect Tumbles(string path, double apart, double pitch) => new(path, -15, () =>
    {
        var sound = new Sound();
        for (var i = 0; i < 4; i++)
        {
            // The gaps widen as she slows down: with `apart` 0.26 the bumps come at 0, 0.299,
            // 0.676 and 1.131, with gains 1, 0.8, 0.6 and 0.4. The last handful of snow at 5.6 *
            // 0.26 = 1.456 follows them.
            var (at, gain) = (i * apart * (1 + 0.15 * i), 1 - 0.2 * i);
            sound.Add(Snow.Thud((84 + 16 * i) * pitch, 0.24), at, gain, -0.3 + 0.2 * i)
                .Add(Snow.Powder(0.4, (1700 + 150 * i) * pitch), at, gain);
            // Only the first two bumps knock the skis, once at pan 0.4 and once at -0.4.
            if (i < 2)
                sound.Add(DrumKit.WoodBlock((uint)i), at + 0.05, 0.35 * gain, 0.4 - 0.8 * i);
        }
        return sound.Add(Snow.Powder(0.3, 2600), 5.6 * apart, 0.4).Add(Bubble(300, 0.09), 5.6 * apart, 0.25);
    });

    /// <summary>The arena waits: many people far away, a few cowbells, here and there a shout.</summary>
    static Sound Crowd(double seconds)
    {
        var whole = seconds + Blend;
        var sound = new Sound().Add(Babble(whole, 26, 0.5).Room(1.4, 0.4), gain: 0.5);
        // The room may ring on past the talk. Cutting it back to `whole` makes `Loop` blend full
        // talk into full talk, and not a dying echo.
        sound.Length = Sound.Samples(whole);
        sound.Loop(Blend);
        // Bells and shouts come after the blend, so none is faded in or doubled by it. `FoldInto`
        // then brings what rings past the end back to the length of the loop.
        return sound.Add(Cowbells(seconds, 6, 21), gain: 0.3)
            .Add(Children.Hey(1).LowPass(2600), 2.7, 0.09, -0.6).Add(Children.Hey(2).LowPass(2600), 6.4, 0.09, 0.5)
            .FoldInto(seconds);
    }

    /// <summary>The first hands, then all; cheers above, cowbells, and it ebbs away.</summary>
    static Sound Applause(double seconds)
    {
        var noise = new Noise(23);
        var sound = new Sound(seconds);
        for (var person = 0; person < 42; person++)
        {
            // `far` is used as a gain, so a larger value is a nearer pair of hands. Place, tempo
            // and colour are drawn once and kept, which makes each person recognisable.
            var (far, pan, every) = (noise.Between(0.25, 1), noise.Between(-0.9, 0.9), noise.Between(0.19, 0.27));
            var (colour, until) = (noise.Between(750, 2100), seconds * noise.Between(0.55, 0.95));
            // Steps vary by 7 percent around the person's own tempo, so the hands never lock into
            // one beat. People stop between 55 and 95 percent of the time, 2.31 to 3.99 seconds
            // here.
            for (var at = noise.Between(0, 0.5); at < until; at += every * noise.Between(0.93, 1.07))
            {
                // Full strength until about 44 percent of the time, then a straight fall to zero
                // at the end: at three quarters it is 0.25 * 1.8 = 0.45.
                var ebb = Math.Min(1, (seconds - at) / seconds * 1.8);
                sound.Add(Hiss(0.03, (uint)noise.Between(1, 99999)).BandPass(colour, 1.3).Strike(0.0006, 0.026), at,
                    far * ebb * noise.Between(0.7, 1), pan);
            }
        }
        for (var i = 0; i < 14; i++)
        {
            var pitch = noise.Between(270, 520);
            var shout = new Voice(noise.Between(0.85, 1.1), 0.14).Say(i % 2 == 0 ? "y:6 e:22 a:45" : "u:12 o:10 u:40",
                Line.Points((0, pitch), (0.3, pitch * noise.Between(1.2, 1.5)), (1, pitch * 0.95)), (uint)i + 1);
            // Divides by the peak, so that loud and soft voices come out nearly alike and stay
            // below 0.09. The 0.05 keeps a silent shout from dividing by zero and a faint one from
            // being blown up: a peak of 0.4 becomes 0.08, one of 0.05 becomes 0.045.
            sound.Add(shout.LowPass(4200).Gain(0.09 / (0.05 + shout.Max(Math.Abs))), noise.Between(0.05, 1.1),
                noise.Between(0.4, 1),
                noise.Between(-0.8, 0.8));
        }
        return sound.Add(Cowbells(seconds * 0.75, 9, 24), 0.1, 0.1).InRoom(0.3, 1.2);
    }

    /// <summary>Talk in which no word can be made out.</summary>
    static Sound Babble(double seconds, int people, double width)
    {
        string[] syllables = ["m:6 a:12", "n:5 e:9 i:6", "h:4 o:14", "t:3 a:8 n:6", "u:10 a:8", "m:5 i:12", "t:3 e:10",
            "o:9 u:8 n:5"];
        var noise = new Noise(25);
        var sound = new Sound(seconds);
        for (var person = 0; person < people; person++)
        {
            var (pitch, pan, voice) = (noise.Between(120, 330), noise.Between(-width, width) * 1.6,
                new Voice(noise.Between(0.75, 1.05), 0.1));
            // No word starts in the last half second, so that it has room to end; with `seconds`
            // of 0.5 or less nobody speaks. A person may start a word before the last one is over,
            // which blurs the talk further.
            for (var at = noise.Between(0, 0.4); at < seconds - 0.5; at += noise.Between(0.17, 0.55))
            {
                var now = pitch * noise.Between(0.85, 1.3);
                // The cast cuts the draw down to an index from 0 to 7, for eight syllables; the
                // upper limit must follow when the list changes. The pitch falls from 1.1 to 0.9
                // of `now`, as in plain speech.
                var word = voice.Say(syllables[(int)noise.Between(0, 7.99)], Line.Slide(now * 1.1, now * 0.9), (uint)person + 1);
                sound.Add(word.LowPass(1700), at, noise.Between(0.2, 0.7), pan);
            }
        }
        return sound;
    }

    /// <summary>Swung by hand: each rings to and fro a few times.</summary>
    static Sound Cowbells(double seconds, int count, uint seed)
    {
        var noise = new Noise(seed);
        var sound = new Sound(seconds);
        string[] notes = ["D5", "A5", "F#5", "D6", "A4"];
        for (var i = 0; i < count; i++)
        {
            // The last of five swings starts at most 0.86 seconds after the first, so a start no
            // later than `seconds` - 1.2 keeps them inside. `seconds` must therefore be at least
            // 1.2, or starts turn negative. Past five bells the notes begin again.
            var (at, pan, pitch) = (noise.Between(0, 1) * (seconds - 1.2), noise.Between(-0.8, 0.8),
                Pitch.Frequency(notes[i % notes.Length]));
            // Strong and weak strokes alternate, 0.8 and 0.5, for the way there and the way back,
            // and up to 0.02 of delay keeps the hand human.
            for (var swing = 0; swing < 5; swing++)
                sound.Add(Ring(pitch, 0.35, (1, 0.5, 0.25), (1.51, 0.35, 0.18), (2.57, 0.25, 0.1), (4.1, 0.12, 0.05)),
                    at + swing * 0.21 + noise.Between(0, 0.02), swing % 2 == 0 ? 0.8 : 0.5, pan);
        }
        return sound;
    }
}
