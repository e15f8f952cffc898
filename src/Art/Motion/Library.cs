namespace SnowTown.Art.Motion;

/// <summary>All clips by the names the game asks for.</summary>
static partial class Library
{
    public static IEnumerable<Clip> All => ByName.Values;

    public static Clip? Find(string name) => ByName.GetValueOrDefault(name);

    public static Clip Get(string name) => Find(name) ?? throw new ArgumentException($"There is no clip '{name}'.");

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

    static readonly Dictionary<string, Clip> ByName = Groups.SelectMany(g => g.Clips).ToDictionary(c => c.Name);
}

sealed partial record Clip
{
    // ---- a few well-known clips for the picture sheets of the character study
    public static Clip Idle => Library.Get("du_standby");
    public static Clip Wave => Library.Get("wave");
    public static Clip Walk => Library.Get("walk");
    public static Clip SkiJump => Library.Get("jump_landing_0");
    public static Clip Dance => Library.Get("girl/dance05");
    public static Clip[] All => [Idle, Wave, Walk, SkiJump, Dance];
}
