namespace SnowTown.Kit.Locks;

public enum LumoLockType
{
    Non = 0,
    RV = 1,      // opened by watching a clip
    Gold = 3,    // as if there were no lock
    Level = 4,
}

/// <summary>How one item that the player can choose is locked.</summary>
public sealed class LumoLockableItemData
{
    public string itemId = "";

    /// <summary>From 1 on, an item without another lock shows it.</summary>
    public int price;
    public int level;
    public LumoLockType lockType;

    /// <summary>Off: after the clip the item shows its price.</summary>
    public bool tempUnlockAsPurchased = true;

    /// <summary>Empty: the item's id.</summary>
    public string flurryKey = "";
}

/// <summary>Keys of buttons that are open until the player has been away for a while.</summary>
public sealed class ButtonStateData
{
    static readonly PerRun<ButtonStateData> _instance = new(() => new ButtonStateData());

    readonly HashSet<string> _released = [];

    public static ButtonStateData Instance => _instance.Value;

    public void AddRelease(string pStr) => _released.Add(pStr);
    public bool IsReleased(string pStr) => _released.Contains(pStr);
    public void RemoveRelease(string key) => _released.Remove(key);
    public void Clear() => _released.Clear();
}
