namespace SnowTown.Art.Motion;

/// <summary>All clips by the names the game asks for.</summary>
static class Library
{
    public static IEnumerable<Clip> All => Groups.SelectMany(g => g.Clips);

    public static IReadOnlyList<(string Title, Clip[] Clips)> Groups { get; } =
    [
        ("Standing", Standing.Clips),
        ("Trying on clothes", Trying.Clips),
        ("Cover shoot", Magazine.Clips),
        ("At the table", Table.Clips),
        ("Free ski run", Skiing.Clips),
        ("Ski jump", Jumping.Clips),
        ("Dance", Dancing.Clips),
        ("Close-ups and talking", Close.Clips),
    ];
}
