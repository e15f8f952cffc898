using SnowTown.Presentation;

namespace SnowTown.Kit;

/// <summary>Takes the game over from the framework once everything has started.</summary>
public sealed class LumoMainController : GameView
{
    [Template("LumoMainController")]
    static void Template(SceneObject root) => root.Add<LumoMainController>();
}
