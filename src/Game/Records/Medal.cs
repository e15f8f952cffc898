namespace SnowTown.Records;

/// <summary>One of the 24 achievements. Its title is the text of its id, what to do for it that of id and "_text".</summary>
/// <param name="Rank">0: wood, 1: silver, 2: gold.</param>
public sealed record Medal(string Family, string Id, string Icon, int Rank, int Goal)
{
    /// <param name="Icon">On all three cups of the family.</param>
    sealed record Kind(string Name, string Icon, string[] Ranks, int[] Goals);

    static readonly string[] Roman = ["_i", "_ii", "_iii"], Counted = ["1", "2", "3"];

    static readonly Kind[] Kinds =
    [
        new("fashionista", "dress", Roman, [10, 50, 150]),
        new("makeovermagician", "lipstick", Roman, [10, 30, 80]),
        new("topjumper", "jump", ["_1", "_2", "_3"], [75, 150, 225]),
        new("hair_master", "hair brush", Roman, [2, 8, 16]),
        new("hotchocolate", "hot chocolate", Counted, [2, 5, 25]),
        new("topglider", "skier", Counted, [10, 25, 100]),
        new("persistentglider", "coin", Counted, [100, 250, 1000]),
        new("date", "party", Counted, [2, 5, 10]),
    ];

    /// <summary>Family by family, the easiest of each first.</summary>
    public static readonly Medal[] All =
        [.. Kinds.SelectMany(family =>
            family.Goals.Select((goal, rank) =>
            new Medal(family.Name, $"achievement_{family.Name}{family.Ranks[rank]}", family.Icon, rank, goal)))];

    public static IEnumerable<Medal> Of(string family) => All.Where(medal => medal.Family == family);
}
