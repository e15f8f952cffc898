namespace SnowTown.Art.Making;

/// <summary>A part of the content with a pack of its own: <c>content/NAME.pack</c>.</summary>
/// <param name="Make">It is remade when anything that this does has changed, and only then.</param>
public sealed record Family(string Name, Action<PackWriter> Make)
{
    /// <summary>Draws what it made into a folder of pictures.</summary>
    public Action<string>? Sheets { get; init; }
}

/// <summary>Thrown where a family must be drawn and this computer can't: the game then builds without it.</summary>
public sealed class NoGraphicsException(string reason) : Exception(reason);
