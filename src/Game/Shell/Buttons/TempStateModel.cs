using SnowTown.Kit.Locks;

namespace SnowTown.Shell.Buttons;

/// <summary>The lock of one button that a clip opens for as long as the button is there; whatever it stands for.</summary>
public sealed class TempStateModel : ILumoLockStateModel
{
    bool _isOpen;

    public void TempUnlockItem(string itemId) => _isOpen = true;
    public bool IsTempUnlocked(string itemId) => _isOpen;
    public void ClearTempUnlockFlags() => _isOpen = false;
    public void PurchaseItem(string itemId) => _isOpen = true;
    public bool IsItemPurchased(string itemId) => _isOpen;
}
