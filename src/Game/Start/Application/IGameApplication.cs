using SnowTown.Backstage.SceneService;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Services;

namespace SnowTown.Start.Application;

/// <summary>The one application object as the rest of the program sees it.</summary>
public interface IGameApplication : IApplication
{
    IAssetManager AssetManager { get; }
    ILocalNotificationServices NotificationServices { get; }
    ISceneManager SceneManager { get; }
    IGeneralDialogService GeneralDialog { get; }
    IBackButtonService BackButtonService { get; }
    IModalityManager ModalityManager { get; }
    IConfigurationService Configuration { get; }

    /// <summary>Set by the start chain when the framework's services are ready.</summary>
    bool ContextServicesInitDone { get; set; }
}
