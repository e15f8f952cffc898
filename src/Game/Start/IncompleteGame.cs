namespace SnowTown.Start;

/// <summary>The start ends with it when a part of the content is missing or cut off.</summary>
public sealed class IncompleteGame(IReadOnlyList<string> missing)
    : Exception($"parts of its content are missing or can't be read: {string.Join(", ", missing)}");
