using SnowTown.Kernel.Services;

namespace SnowTown.Presentation.Modals;

/// <summary>What lies behind a popup.</summary>
public enum IModalMaskType
{
    /// <summary>A dim sheet that catches touches.</summary>
    Masked = 0,

    /// <summary>As above, and a tap on it closes the popup.</summary>
    CloseOnOutSideTap = 1,
    NonMasked = 2,
}

/// <summary>Decides which popup is on the screen.</summary>
public interface IModalityManager : IService
{
    /// <summary>
    /// With a popup open already, the new one waits until that has closed; overriding, it takes its place until it closes
    /// itself; overriding and stacking, it lies on top of it.
    /// </summary>
    IModalHandle Add(IModalHandle handle, bool isOverriding = false, bool isStacking = false);
    bool IsModalPresent { get; }
    string ModalName { get; }

    /// <summary>Also those that wait or lie underneath.</summary>
    void CloseAllModals();
}

public sealed class ModalOpenedSignal : Signal<string>;
public sealed class ModalClosedSignal : Signal<string>;

/// <summary>Stands in until the start has found the real one; shows nothing.</summary>
public sealed class NullModalityManager : NullService, IModalityManager
{
    public IModalHandle Add(IModalHandle handle, bool isOverriding = false, bool isStacking = false) => handle;
    public bool IsModalPresent => true;
    public string ModalName => "NullModal";

    public void CloseAllModals()
    {
    }
}
