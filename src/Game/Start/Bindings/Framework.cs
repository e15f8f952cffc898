/*
 * Hands the application's services to the injector as ready values. Each property is read once,
 * when the context is built; by then the start has looked the services up, and a later change of
 * the application's fields would not reach the injector.
 */
using SnowTown.Backstage.Online.Transport;
using SnowTown.Backstage.SceneService;
using SnowTown.Foundation.Tasks;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindFramework()
    {
        ShareValue(_container.CoroutineFactory);
        ShareValue(_container.TaskFactory);
        ShareValue<IModalityManager>(_container.ModalityManager);
        ShareValue<ISceneManager>(_container.SceneManager);
        ShareValue<IAssetManager>(_container.AssetManager);
        ShareValue<IGeneralDialogService>(_container.GeneralDialog);
        ShareValue(Injector);
        ShareValue(Log.Logger);
        // Bound under a name, so that it is told apart from other scene objects.
        Injector.Bind<SceneObject>().ToValue(((SceneComponent)View!).Object).Named(RoutineRunner.ContextView).AcrossContexts();
        Injector.Bind<ConnectionHandler>().AcrossContexts();
    }
}
