namespace SnowTown.Backstage.Online.Sync;

/// <summary>How many saves each side has made since its game and the server's were last the same.</summary>
readonly record struct Parting(long Ours, long Theirs)
{
    /// <summary>No game was ever saved so often; a larger number is nonsense.</summary>
    const long Most = 1L << 40;

    /// <param name="copy">Which copy of the game this is.</param>
    /// <param name="saves">How often it has saved.</param>
    /// <param name="here">What it knows of the others.</param>
    /// <param name="there">What the server's states hold of all.</param>
    public static Parting Between(string copy, long saves, Dictionary<string, long> here, Dictionary<string, long> there)
    {
        var ours = saves - Sane(there.GetValueOrDefault(copy));
        var theirs = there.Where(other => other.Key != copy)
            .Sum(other => Math.Max(0, Sane(other.Value) - here.GetValueOrDefault(other.Key)));
        return ours >= 0 ? new(ours, theirs) : new(0, theirs - ours);   // this file is an older one that came back from a backup
    }

    static long Sane(long saves) => Math.Clamp(saves, 0, Most);
}
