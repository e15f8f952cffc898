/*
 * Binds what settings and popups need in the main context, tying each of two request signals to
 * the command that answers it, so that whoever dispatches the signal needs no reference to the
 * command.
 */
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Pooling;
using SnowTown.Presentation.TestSuites;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Services;
using SnowTown.Shell.Settings;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindSettings()
    {
        Share(typeof(RequestOpenSettingsSignal));
        Commands.Bind<RequestOpenSettingsSignal>().To<OpenSettingCommand>();
    }

    void BindPopups()
    {
        Share(typeof(InnerPopUpHideHudElementsSignal), typeof(ModalOpenedSignal), typeof(ModalClosedSignal),
            typeof(NetworkConnectionChangedSignal), typeof(NetworkCheck), typeof(VibrationSignal));
        // The pool is a component on the container already, so that very object is shared by
        // value; it has to be there before this runs.
        ShareValue(_container.GetComponent<ObjectPool>());
        Injector.Bind<IPopupHandle>().To<PopupHandle>().AcrossContexts();
        Injector.Bind<TestSuite>().AcrossContexts();
        Injector.Bind<TestCase>().AcrossContexts();
        Share(typeof(CollectGameElementsSignal));
        Commands.Bind<CollectGameElementsSignal>().To<CollectGameElementsCommand>();
    }
}
