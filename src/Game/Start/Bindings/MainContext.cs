using SnowTown.Start.Application;

namespace SnowTown.Start.Bindings;

/// <summary>
/// Everything the framework offers to the rest of the program, bound in one fixed order. Each group stands in a file of
/// its own beside this one.
/// </summary>
public sealed partial class MainContext : BaseContext
{
    readonly IGameApplication _container = GameApplication.Instance!;

    public MainContext(SceneComponent view) : base(view) => StartContext();

    void StartContext()
    {
        BindLifeCycle();
        BindSceneManager();
        BindFramework();
        BindMatch();
        BindServices();
        BindPublishingInterface();
        BindSettings();
        BindModels();
        BindRestrictions();
        BindSounds();
        BindAnalytics();
        BindExamples();
        BindEnergySystem();
        BindTickerService();
        BindEventSystem();
        BindTeams();
        BindPopups();
    }
}
