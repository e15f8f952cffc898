/*
 * Small commands for the life of the application: one passes a scene's name on to GameStateModel,
 * which does the actual starting, the other logs a pause.
 */
using SnowTown.Kernel.Application;

namespace SnowTown.Start.Chain;

public sealed class StartSceneCommand(string sceneName, GameStateModel gameStateModel) : Command
{
    public override void Execute() => gameStateModel.StartScene(sceneName);
}

/// <summary>Leaves a note, and no more.</summary>
public sealed class OnApplicationPauseCommand : Command
{
    public override void Execute() => Log.Info("OnApplicationPauseCommand -------------------->");
}
