using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>
/// A sound effect by its path below <c>Sounds/</c>. Level is the loudness of its loudest moment; music plays at -20, and lower
/// while effects are heard.
/// </summary>
public sealed record Effect(string Path, double Level, Func<Sound> Make, bool Loops = false)
{
    public Sound Render()
    {
        var sound = Make().LowCut(35, Loops);
        if (!Loops)
            sound.Trim();
        return sound.Gain(Math.Pow(10, (Level - Loudness.Loudest(sound)) / 20)).Limit();
    }
}
