using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Pooling;
using SnowTown.Presentation.Settings;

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
        Share(typeof(InnerPopUpHideHudElementsSignal), typeof(ModalOpenedSignal), typeof(ModalClosedSignal));
        Later("NetworkConnectionChangedSignal", "NetworkCheck");
        Share(typeof(VibrationSignal));
        ShareValue(_container.GetComponent<ObjectPool>());
        Later("IPopupHandle", "TestSuite", "TestCase", "CollectGameElementsSignal");
    }
}
