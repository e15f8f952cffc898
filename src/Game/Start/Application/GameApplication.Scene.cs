using SnowTown.Backstage.SceneService;

namespace SnowTown.Start.Application;

// Stands in for the controller of scenes that have none: they can be left at any time.
public sealed partial class GameApplication : ISceneController
{
    string ISceneController.SceneName => "<Unknown>";
    bool ISceneController.ReadyToUnload => true;
    bool ISceneController.AddExit(ISceneExit sceneExit) => false;

    void ISceneController.PrepareToUnload()
    {
    }

    void ISceneController.OnSceneClosing()
    {
    }
}
