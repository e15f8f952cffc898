/*
 * Registers what settings and popups need: their signals, the commands that answer them, the
 * object pool and the popup handles. A request to open the settings is only a dispatched signal;
 * the command bound to it does the work.
 */
using SnowTown.Economy.Owned;
using SnowTown.Online;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Pooling;
using SnowTown.Presentation.Settings;
using SnowTown.Presentation.TestSuites;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Services;

namespace SnowTown.Kernel.Contexts;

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
        // The pool is a component that must already exist when this runs; if none is found, null
        // is bound.
        ShareValue(_container.GetComponent<ObjectPool>());
        // Bound without Shared, so a handle isn't one common instance; the same holds for the two
        // test types below.
        Injector.Bind<IPopupHandle>().To<PopupHandle>().AcrossContexts();
        Injector.Bind<TestSuite>().AcrossContexts();
        Injector.Bind<TestCase>().AcrossContexts();
        Share(typeof(CollectGameElementsSignal));
        Commands.Bind<CollectGameElementsSignal>().To<CollectGameElementsCommand>();
    }
}
