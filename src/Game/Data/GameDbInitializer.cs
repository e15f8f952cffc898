using SnowTown.Foundation.Json;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Kernel.Modules;

namespace SnowTown.Data;

/// <summary>Opens the database before anything asks for a saved state, and tidies it while nobody plays.</summary>
public sealed class GameDbInitializer : Module
{
    public IGameDB? GameDB { get; private set; }

    protected override IEnumerator ModuleInitializer()
    {
        var options = FrameworkFiles.GetConfiguration("database");
        // Developers upload the tables that came with the game, not what the server sent before.
        var isForUpload = Object.Get<IApplication>(Search.Above)?.OpeningScene.Contains("Upload") == true;
        GameDB = new GameDB
        {
            forceReset = isForUpload || IsOn(options, "forceReset"), debugQueries = IsOn(options, "debugQueries"),
        };
        GameDB.InitDB();
        Scenes.Loaded += (_, _) => GameDB.WriteBack();   // behind the loading panel
        App.Paused += paused =>
        {
            if (paused)
                GameDB.WriteBack();
        };
        App.Quitting += () => App.Post(Terminate);   // after all who save something at the end
        yield break;
    }

    public override void Terminate() => GameDB?.Terminate();

    static bool IsOn(DataElement options, string key) => options.ContainsKey(key) && options[key]!;
}
