using SnowTown.Art.Sounds.Synthesis;

namespace SnowTown.Art.Sounds.Effects;

/// <summary>
/// A sound effect by its path below <c>Sounds/</c>. Level is the loudness of its loudest moment; music plays at -20, and lower
/// while words and rewards are heard. Spread is how far its pitch may stray from time to time: never where there is a note.
/// </summary>
public sealed record Effect(string Path, double Level, Func<Sound> Make, bool Loops = false, double Spread = 0)
{
    /// <summary>The same said again, never quite alike; the game takes them in turn.</summary>
    public Func<Sound>[] Again { get; init; } = [];

    /// <summary>All recordings of it, each with a path of its own.</summary>
    public IEnumerable<Effect> Takes() =>
        Again.Select((make, i) => this with { Path = $"{Path}~{i + 2}", Make = make, Again = [] }).Prepend(this);

    public Sound Render()
    {
        var sound = Make().LowCut(35, Loops);
        if (!Loops)
            sound.Trim();
        return sound.Gain(Math.Pow(10, (Level - Loudness.Loudest(sound)) / 20)).Limit();
    }
}
