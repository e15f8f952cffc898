/*
 * Mixes the notes of a song's players into one stereo loop. Play turns a player's notes into a
 * mono part, which is filtered, ducked under the kicks, brought to its loudness and added to two
 * buffers: dry, and toRoom for the shared room effect. Both run Tail seconds past the song so that
 * last notes can ring out before FoldInto brings the mix back to the song's length. Final loudness
 * and limiting come last, when the whole loop is known.
 */
using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Music;

/// <summary>Turns a song into a seamless stereo loop, soft enough that clicks and voices stand out.</summary>
public static class SongRenderer
{
    const double Tail = 3.5, Level = -20;

    public static Sound Render(Song song)
    {
        var dry = new Sound(song.Seconds + Tail);
        var toRoom = new Sound(song.Seconds + Tail);
        // Without a player named exactly "kick" the list is empty and Duck changes nothing. These
        // are the written times, without the small delays that Play adds.
        var kicks = song.Players.FirstOrDefault(p => p.Name == "kick")?.Notes.Select(n => song.TimeOf(n.Beat)).ToArray() ?? [];
        foreach (var player in song.Players)
        {
            var part = Play(song, player);
            if (player.LowCut > 0)
                part.HighPass(player.LowCut);
            if (player.Duck > 0)
                Duck(part, kicks, player.Duck);
            // Measured after filter and ducking, so Volume sets the loudness that remains: at
            // Volume -4, a part measured at -14 gets -4 - 20 + 14 = -10 dB, a factor of about
            // 0.32.
            var gain = Math.Pow(10, (player.Volume - 20 - Loudness.Integrated(part)) / 20);
            if (player.Chorus > 0)
                dry.Add(new Sound().Add(part, pan: player.Pan).Chorus(player.Chorus), gain: gain);
            else
                dry.Add(part, gain: gain, pan: player.Pan);
            toRoom.Add(part, gain: gain * player.Room, pan: player.Pan);
        }
        var loop = dry.Add(toRoom.Room(1.3)).FoldInto(song.Seconds).LowCut(28, loop: true);
        return loop.Gain(Math.Pow(10, (Level - Loudness.Integrated(loop)) / 20)).Limit();
    }

    static float[] Play(Song song, Player player)
    {
        var part = new float[Sound.Samples(song.Seconds + Tail)];
        var played = new Dictionary<(int Pitch, int Length, bool OnBeat), float[]>(); // the same note is made only once
        var person = new Noise((uint)player.Name.Length * 31 + 7);
        foreach (var note in player.Notes)
        {
            var start = song.TimeOf(note.Beat);
            var length = song.TimeOf(note.Beat + note.Beats) - start;
            var onBeat = note.Beat % 1 < 0.01;
            // Lengths are grouped in steps of 64 samples, so notes of nearly equal length share
            // one array; drums ignore pitch and length. Shared arrays must stay unchanged, so
            // force is applied while mixing.
            var key = player.Drum is null ? (note.Pitch, Sound.Samples(length) / 64, onBeat) : (0, 0, onBeat);
            if (!played.TryGetValue(key, out var samples))
            {
                samples = player.Drum?.Invoke() ?? player.Instrument!(Pitch.Frequency(note.Pitch), length * 0.96,
                    onBeat ? 0.75 : 0.55);
                played[key] = samples;
            }

            // Players lean on the first and third beat, and are never quite exact.
            var accent = note.Beat % 2 < 0.01 ? 1.08 : onBeat ? 1 : 0.9;
            var force = (float)(note.Force * (1 + song.Looseness * (accent - 1 + 0.05 * person.Next())));
            var place = Sound.Samples(start + 0.004 * song.Looseness * (1 + person.Next()));
            for (var i = 0; i < samples.Length && place + i < part.Length; i++)
                part[place + i] += samples[i] * force;
        }
        return part;
    }

    /// <summary>Presses a part down at every kick and lets it rise again within 0.3 seconds.</summary>
    static void Duck(float[] part, double[] kicks, double depth)
    {
        var length = Sound.Samples(0.3);
        foreach (var kick in kicks)
        {
            var start = Sound.Samples(kick);
            for (var i = 0; i < length && start + i < part.Length; i++)
            {
                var x = (double)i / length;
                // Rises to 1 within the first 3% (9 ms), then falls back to 0; with depth 0.5 the
                // part is halved at 9 ms. Kicks closer than 0.3 seconds multiply their effect.
                var hold = x < 0.03 ? x / 0.03 : 1 - Math.Pow((x - 0.03) / 0.97, 0.7);
                part[start + i] *= (float)(1 - depth * hold);
            }
        }
    }
}
