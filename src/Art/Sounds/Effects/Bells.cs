using SnowTown.Art.Sounds.Synthesis;
using static SnowTown.Art.Sounds.Synthesis.Blocks;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>
/// The game's signature: small chimes from D E G A B, which C, G and D major share: they fit each other and every song.
/// </summary>
static class Bells
{
    /// <summary>Chimes quickly one after the other, moving from left to right.</summary>
    public static Sound Run(string[] pitches, double apart, double ring)
    {
        var sound = new Sound();
        for (var i = 0; i < pitches.Length; i++)
            sound.Add(Chime(pitches[i], i == pitches.Length - 1 ? ring * 1.3 : ring), i * apart, 0.7,
                -0.4 + 0.8 * i / pitches.Length);
        return sound;
    }

    public static Sound Chord(string[] pitches, double ring) => Run(pitches, 0.012, ring);

    /// <summary>Tiny high bells at random.</summary>
    public static Sound Glitter(double seconds, double perSecond)
    {
        string[] pitches = ["D7", "E7", "G7", "A7", "B7", "D8"];
        return Scatter(seconds, perSecond, n =>
            Chime(pitches[(int)n.Between(0, 5.99)], 0.3, 0.4), Line.Points((0, 1), (1, 0.2)), 0.9);
    }
}
