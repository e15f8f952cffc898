namespace SnowTown;

/// <summary>The start ends with it when a part of the content is missing or cut off.</summary>
public sealed class IncompleteGame(IReadOnlyList<string> missing)
    : Exception($"The game isn't complete, so unpack it once more: {missing[0]} {Rest(missing.Count)}can't be read")
{
    static string Rest(int count) => count == 1 ? "" : $"and {count - 1} more ";
}
