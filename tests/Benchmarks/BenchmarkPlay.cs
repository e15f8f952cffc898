using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Playing.Jumping;
using SnowTown.Playing.Skiing;

namespace SnowTown.Benchmarks;

/// <summary>
/// The places of the game, entered and played as players do: what rests in a picture is cheaper than what moves.
/// </summary>
static class BenchmarkPlay
{
    public static IEnumerable<string> Places { get; } = Enum.GetValues<LumoSceneID>()
        .Where(id => id is > LumoSceneID.None and < LumoSceneID.JumpVideo).Select(id => id.ToString());

    public static bool Knows(string scene) => Places.Contains(scene, StringComparer.OrdinalIgnoreCase);

    /// <returns>Plays on for a step or a few.</returns>
    public static Action Enter(Player game, string place)
    {
        game.Until(() => game.Scene != "", seconds: 30);
        if (place.Equals(nameof(LumoSceneID.FreeStyleSkiing), StringComparison.OrdinalIgnoreCase))
        {
            var pilot = new Pilot(game);
            pilot.Start();
            return pilot.Ski;
        }
        if (!place.Equals(nameof(LumoSceneID.CoverPage), StringComparison.OrdinalIgnoreCase))
            game.Enter(place);
        game.Until(() => game.Scene != "", seconds: 30);
        if (place.Equals(nameof(LumoSceneID.Jump), StringComparison.OrdinalIgnoreCase))
            _ = new JumpPilot(game, new JumpingChild(seed: 1));
        return () => game.Step();
    }
}
