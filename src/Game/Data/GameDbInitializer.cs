using SnowTown.Kernel.Modules;

namespace SnowTown.Data;

/// <summary>Opens the database before anything asks for a saved state.</summary>
public sealed class GameDbInitializer : Module
{
    public IGameDB GameDB { get; } = new GameDB();

    protected override IEnumerator ModuleInitializer()
    {
        GameDB.InitDB();
        yield break;
    }

    public override void Terminate() => GameDB.Terminate();
}
