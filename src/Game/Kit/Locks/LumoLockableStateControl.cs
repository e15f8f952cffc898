/*
 * Works out which badge an item's button shows and carries out the actions that open the item.
 * InitState stores the data and the model, writes the numbers once and calls UpdateState, which
 * gets m_LabelState from GetLabelState, switches the labels and then calls the SetState hook. The
 * refresh signal, OnRvReleased and Purchase lead back to UpdateState. IsLocked, TryUnlock and
 * Purchase read the stored m_LabelState, so a change made directly in the model counts here only
 * after the next UpdateState.
 */
using SnowTown.Kit.Ads;
using SnowTown.Presentation;
using SnowTown.Publishing.Analytics;

namespace SnowTown.Kit.Locks;

/// <summary>The badge on an item's button: free, a clip away, locked, its price or the level it needs.</summary>
public class LumoLockableStateControl : GameView, ILumoLockableStateControl
{
    public enum LabelState
    {
        None = 0,
        GetFree = 1,
        Lock = 2,
        Price = 3,
        Level = 4,
    }

    protected LumoLockableItemData m_StateData = new();
    protected ILumoLockStateModel? m_StateModel;
    protected LabelState m_LabelState;
    protected bool m_IsInited;

    public SceneObject? m_GetFreeLabel;
    public SceneObject? m_LockLabel;
    public SceneObject? m_PriceLabel;
    public SceneObject? m_LevelLabel;

    /// <summary>A clip has opened the item.</summary>
    public Action? onTempUnlocked;

    [Inject] public UpdateRvStatusSignal refreshRvSignal { get; set; } = null!;

    public bool IsLocked => m_LabelState is LabelState.GetFree or LabelState.Lock or LabelState.Level;
    public bool IsPurchased => m_LabelState == LabelState.None;
    public string FlurryKey => m_StateData.flurryKey == "" ? m_StateData.itemId : m_StateData.flurryKey;

    public string GetRVKey() => m_StateData.itemId;

    public void OnRvReleased()
    {
        if (m_StateModel == null)
            return;
        m_StateModel.TempUnlockItem(m_StateData.itemId);
        // Comes before the callback, so whoever listens to onTempUnlocked already reads the new
        // state.
        UpdateState();
        onTempUnlocked?.Invoke();
    }

    /// <summary>Without a model nothing can be opened for good or for a while.</summary>
    public virtual void InitState(LumoLockableItemData data, ILumoLockStateModel? model)
    {
        (m_StateData, m_StateModel, m_IsInited) = (data, model, true);
        InitPriceLabel();
        InitLevelLabel();
        UpdateState();
    }

    public virtual LabelState GetLabelState()
    {
        // A purchase beats lock type, level and price. Without a model the comparison is null ==
        // true, which is false, and the checks go on.
        if (m_StateModel?.IsItemPurchased(m_StateData.itemId) == true)
            return LabelState.None;
        if (m_StateData.lockType is not (LumoLockType.RV or LumoLockType.Level))
            return PriceOrNone;
        // A temporary unlock lifts the lock but not the price, unless tempUnlockAsPurchased is
        // set: an item with price 50 then shows Price, one with price 0 shows None.
        if (m_StateModel?.IsTempUnlocked(m_StateData.itemId) == true)
            return m_StateData.tempUnlockAsPurchased ? LabelState.None : PriceOrNone;
        // Reaching the level is enough: level 5 is locked at game level 4 and open at 5. The price
        // isn't looked at here.
        if (m_StateData.lockType == LumoLockType.Level)
            return GetGameLevel() < m_StateData.level ? LabelState.Level : LabelState.None;
        var isReady = LumoMainController.AdsControl.RVReady;
        // Logged at each evaluation that gets this far, so an extra call of GetLabelState counts
        // as another impression.
        LumoFlurry.LogEvent(isReady ? "Video_Available_Impression" : "Video_NOT_Available_Impression", "Impression", FlurryKey);
        return isReady ? LabelState.GetFree : LabelState.Lock;
    }

    public virtual void UpdateState()
    {
        // A refresh signal may come before InitState, when m_StateData is still an empty default.
        if (!m_IsInited)
            return;
        m_LabelState = GetLabelState();
        ShowLabels();
        SetState(m_LabelState);
    }

    /// <summary>A tap on a locked item: asks for a clip if one can open it.</summary>
    public void TryUnlock()
    {
        if (LumoMainController.AdsControl.IsRVRequesting)
            return;
        Log.Info($"TryUnlock m_LabelState is : {m_LabelState}");
        if (m_LabelState != LabelState.GetFree)
            return;
        LumoFlurry.LogEvent("Video_Available_Clicked", "Clicks", FlurryKey);
        LumoMainController.AdsControl.RequesetRV(this);
    }

    /// <summary>Makes an item that shows its price hers for good. Nothing is taken for it here.</summary>
    public virtual bool Purchase()
    {
        // Goes by the shown label, so a locked item has to be opened for a while before it can be
        // bought.
        if (m_LabelState != LabelState.Price || m_StateModel == null)
            return false;
        m_StateModel.PurchaseItem(m_StateData.itemId);
        UpdateState();
        return true;
    }

    protected virtual void InitPriceLabel()
    {
        if (m_StateData.price >= 1)
            Write(m_PriceLabel, m_StateData.price);
    }

    protected virtual void InitLevelLabel()
    {
        if (m_StateData is { lockType: LumoLockType.Level, level: >= 1 })
            Write(m_LevelLabel, m_StateData.level);
    }

    protected virtual void SetState(LabelState state)
    {
    }

    protected virtual int GetGameLevel() => 1;

    /// <summary>
    /// Called in place of ShowLabels(state), so an override must also hide the other labels.
    /// </summary>
    protected virtual void SetLevelState() => ShowLabels(LabelState.Level);

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(refreshRvSignal, UpdateState);
    }

    LabelState PriceOrNone => m_StateData.price >= 1 ? LabelState.Price : LabelState.None;

    void ShowLabels()
    {
        if (m_LabelState == LabelState.Level)
            SetLevelState();
        else
            ShowLabels(m_LabelState);
    }

    void ShowLabels(LabelState state)
    {
        Show(m_GetFreeLabel, state == LabelState.GetFree);
        Show(m_LockLabel, state == LabelState.Lock);
        Show(m_PriceLabel, state == LabelState.Price);
        Show(m_LevelLabel, state == LabelState.Level);
    }

    static void Show(SceneObject? label, bool shown)
    {
        if (label.Exists())
            label.ActiveSelf = shown;
    }

    static void Write(SceneObject? label, int number)
    {
        // Inactive objects are searched too, because the label may still be hidden when InitState
        // writes its number.
        if (label?.Get<Label>(Search.Below | Search.Inactive) is { } text)
            text.Text = $"{number}";
    }
}
