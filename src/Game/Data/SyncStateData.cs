namespace SnowTown.Data;

/// <summary>
/// How the player's states came about: for each copy of the game, how many of its saves are in them. It travels with the states,
/// so every copy sees whether the server's states go on from its own, or both went on apart.
/// </summary>
public sealed class SyncStateData : IStateData
{
    public const string Name = "syncState";

    /// <summary>Where this copy counts its own saves; it stays here.</summary>
    public const string SavesHere = "saves";

    /// <summary>Where this copy keeps its name; it stays here.</summary>
    public const string Copy = "copy";

    /// <summary>What stands for the date of the last download while the game goes over to another player.</summary>
    public const string LongAgo = "2015-01-01T12:00:00Z";

    public Dictionary<string, long> saves = [];

    public string GetStateName() => Name;
}
