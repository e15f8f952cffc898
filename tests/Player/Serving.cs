using System.Text.Json;

namespace SnowTown.Playing;

/// <summary>Settings for a game with a server, as a developer's own file would give them.</summary>
public static class Serving
{
    /// <summary>Between the engine's start and the game's.</summary>
    public static void Use(string server, string syncType = "Continuous", int syncLoopLength = 5)
    {
        var settings = JsonSerializer.SerializeToUtf8Bytes(new { server, syncType, syncLoopLength });
        Resources.Add("LocalFramework/Config/connection", () => new TextFile(settings));
    }
}
