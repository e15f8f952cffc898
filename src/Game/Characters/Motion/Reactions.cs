namespace SnowTown.Characters.Motion;

/// <summary>What she can think of something: <c>girl.Animation.React(Feeling.Love)</c>.</summary>
public enum Feeling
{
    Like,
    Love,
    Funny,
    Surprise,
}

/// <summary>She has three ways to show each feeling, and never takes the same twice running.</summary>
public sealed class Reactions
{
    const int Ways = 3;
    const string NearPrefix = "face_";

    string _last = "";

    /// <summary>The clips for a girl who stands there.</summary>
    public static IEnumerable<string> Standing => Enum.GetValues<Feeling>().SelectMany(ClipsOf);

    /// <summary>The clips for places where only her face is seen.</summary>
    public static IEnumerable<string> Near => Standing.Select(clip => NearPrefix + clip);

    /// <summary>Null where she can't show it: she sits, or hangs in the air.</summary>
    public QWAnimationData? Next(Feeling feeling, ICollection<string> repertoire)
    {
        List<string> known = [.. ClipsOf(feeling).SelectMany(clip => new[] { clip, NearPrefix + clip })
            .Where(repertoire.Contains)];
        known.Remove(_last);
        return known.Count == 0 ? null : new(_last = known[Chance.Shared.Next(0, known.Count)], "", WrapMode.Once);
    }

    static IEnumerable<string> ClipsOf(Feeling feeling) =>
        Enumerable.Range(1, Ways).Select(way => $"{feeling.ToString().ToLowerInvariant()}_{way}");
}
