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

    public Dictionary<string, long> saves = [];

    public string GetStateName() => Name;
}
