using SnowTown.Kit;
using SnowTown.Kit.Locks;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Modals;
using SnowTown.Records;

namespace SnowTown.Shell.Buttons;

/// <summary>
/// The lock on an item's button. A watched clip opens the item; the second clip of a visit opens the whole list around it.
/// </summary>
public sealed class GameButtonStateControl : LumoLockableStateControl
{
    const int ClipsForAll = 2;

    AppModalHandle? m_WatchRVConfirmPopup;

    /// <summary>Called after the item has been opened by its own clip.</summary>
    public Action? OnReleased;

    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    public LabelState CurLabelState => m_LabelState;

    public override void InitState(LumoLockableItemData data, ILumoLockStateModel? model)
    {
        base.InitState(data, model);
        onTempUnlocked = OnItemRvReleased;
    }

    /// <summary>The item's button was pressed: a locked one asks for its clip.</summary>
    public void Work()
    {
        if (!AsksTester())
            Unlock();
    }

    void Unlock()
    {
        if (IsLocked)
            TryUnlock();
    }

    void OnItemRvReleased()
    {
        Purchase();
        ShowReleased();
        OnReleased?.Invoke();
        if (gameGlobalData.CurSceneID == LumoSceneID.Shaping)
            return;
        gameGlobalData.ShowRVCount = Math.Min(gameGlobalData.ShowRVCount + 1, ClipsForAll);
        if (gameGlobalData.ShowRVCount == ClipsForAll && Transform.Parent?.Parent is { } list)
            foreach (var other in list.Object.GetAll<GameButtonStateControl>(Search.Below))
                other.TempUnlockWithOtherRV();
    }

    void TempUnlockWithOtherRV()
    {
        if (IsPurchased || m_StateModel == null)
            return;
        m_StateModel.TempUnlockItem(m_StateData.itemId);
        UpdateState();
        Purchase();
        ShowReleased();
    }

    void ShowReleased()
    {
        UpdateState();
        LumoLoad.Instantiate("particle_getfree", Transform, LumoLoad.TransStayOption.Local);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
    }

    /// <summary>Who tests the game may skip the clip. True when the press is taken by that question.</summary>
    bool AsksTester()
    {
        if (m_WatchRVConfirmPopup != null)
            return true;
        if (!LumoDebugSettingsData.Instance.IsSkipRVPopupEnabled || m_LabelState != LabelState.GetFree)
            return false;
        m_WatchRVConfirmPopup = LumoMainController.ShowPopup(GameDebugSkipRVPopup.Template);
        if (m_WatchRVConfirmPopup.AppModalView?.Object.Get<GameDebugSkipRVPopup>(Search.Below | Search.Inactive) is { } question)
            question.onButtonClicked = OnTesterAnswered;
        else
            m_WatchRVConfirmPopup = null;
        return m_WatchRVConfirmPopup != null;
    }

    void OnTesterAnswered(bool skips)
    {
        m_WatchRVConfirmPopup = null;
        if (skips)
            OnRvReleased();
        else
            Unlock();
    }
}
