namespace SnowTown.Playing;

/// <summary>How a scripted game begins. The same settings give the same game on every machine.</summary>
public sealed record PlaySettings
{
    public int Seed { get; init; } = 7;
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public float Dpi { get; init; } = 96;
    public string Locale { get; init; } = "en_US";
    public DateTime Date { get; init; } = new(2026, 1, 5, 10, 0, 0);

    /// <summary>A folder with a player's data, used as it lies; null: a new, empty one that goes away afterwards.</summary>
    public string? Data { get; init; }

    /// <summary>The address of a server of the game; null: the game plays for itself, as it is shipped.</summary>
    public string? Server { get; init; }

    /// <summary>Begins in this scene instead of the first one.</summary>
    public string? Scene { get; init; }
    public bool IsDeveloper { get; init; }

    /// <summary>
    /// A new player is asked who she is, and led through her first evening. Without them every place is played for itself.
    /// </summary>
    public bool HasStories { get; init; }

    /// <summary>A WAV file to which all is written that would be heard.</summary>
    public string? Recording { get; init; }

    /// <summary>In a real window, every step drawn.</summary>
    public bool IsShown { get; init; }
}

/// <summary>What a script asked for didn't happen; the message says what did.</summary>
public sealed class PlayFailure(string message) : Exception(message);
