/*
 * Shows popups one at a time and decides what follows each. ShowPopup closes the present one,
 * makes the next and keeps it in _currPopup; HidePopup empties that field at once, but
 * OnPopupClosed acts only when the closing has ended. It goes by the kind of popup and the button
 * that closed it, with None where no button did. So a result leads to the replay, ReplayEnd leads
 * to the next hill or the total, and the total leads to a restart or onwards.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Publishing.Analytics;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Popups;

namespace SnowTown.SkiJump.Control;

// Pause, result, total score: one at a time, and what follows when one is closed.
public sealed partial class JumpInteraction
{
    const float _resultPopupShowTime = 2, MaskSeconds = 0.3f, MaskAlpha = 0.64f;

    JumpPopup? _currPopup;
    bool _isFirstValidResultShowing;

    /// <summary>Not above another popup, which would be lost.</summary>
    public void ShowPausePopup()
    {
        if (_currPopup == null)
            ShowPopup(JumpConfigData.ASSET_PATH_POPUP_PAUSE);
    }

    /// <summary>After the last hill the total, otherwise the next hill.</summary>
    public void ReplayEnd()
    {
        if (!GLDControl.JumpUnit.HasFinalResult)
        {
            ShowGamePlay();
            return;
        }
        HideInteractionUI();
        // Before the popup is made, so that she has left the replay and holds her pose when it
        // opens.
        Control.StandForTotal();
        if (ShowPopup(JumpConfigData.ASSET_PATH_POPUP_TOTAL_SCORE))
        {
            Control.KeepGame();   // the popup has compared it with her best by now
            LumoFlurry.LogEvent("Jump_RV_replay_open");
        }
    }

    void ShowGamePlay()
    {
        HideInteractionUI();
        Control.PlayStartNext();
    }

    bool TakeFirstValidResult()
    {
        // Asking uses it up: once the flag is set, the answer is false.
        var isFirst = !_isFirstValidResultShowing;
        _isFirstValidResultShowing = true;
        return isFirst;
    }

    void ShowResultPopup(bool isFirstValid)
    {
        // Ends the intro mode, from the next hill on.
        if (isFirstValid)
            GLDControl.JumpUnit.SetIntroFinishFlag(IntroId.AllInPlay);
        // The time until it closes by itself runs from the callback of Show, not from this call.
        var isOpen = ShowPopup(
            JumpConfigData.ASSET_PATH_POPUP_RESULT,
            popup => ((JumpPopupResult)popup).FullStarOnStart = !isFirstValid,
            () => Run(CloseLater(_currPopup)));
        if (isOpen)
            LogResult(Control.CurrRole.JumpSingleInfo.FailType);
    }

    IEnumerator CloseLater(JumpPopup? popup)
    {
        yield return Wait.Seconds(_resultPopupShowTime);
        // The player may have closed it meanwhile, and another may be open: that one must not be
        // shut by an old timer.
        if (popup == _currPopup)
            HidePopup(LumoUIButtonID.None);
    }

    void LogResult(FailType failType)
    {
        if (failType == FailType.None)
            LumoFlurry.LogEvent($"Jump_{RampName}_ramp_completed");
        else
            LumoFlurry.LogEvent($"Jump_{RampName}_ramp_failed", "Failed_part",
                failType == FailType.MissTakingOff ? "TakeOff" : "Balance");
    }

    /// <summary>False when it is open already. Another one is closed first.</summary>
    bool ShowPopup(string path, Action<JumpPopup>? init = null, Action? end = null)
    {
        if (_currPopup?.PopupId == path)
            return false;
        // What follows the old popup still happens, with None as its button. It is closed even if
        // the new one can't be made afterwards.
        HidePopup(LumoUIButtonID.None);
        if (LumoLoad.Instantiate<JumpPopup>(path, _popupParent) is not { } popup)
            return false;
        // Set before init and Show, since whatever they set off may ask which popup is open. It
        // mustn't open on its own either: Show does that here, once init has prepared it.
        _currPopup = popup;
        (popup._showOnStart, popup.PopupId) = (false, path);
        init?.Invoke(popup);
        if (popup._useMask)
            ShowMask(true);
        popup.Show(end);
        return true;
    }

    void HidePopup(LumoUIButtonID buttonId)
    {
        if (_currPopup is not { } popup)
            return;
        // Given up before the closing has ended: a second tap finds nothing to close, and a new
        // popup can take the place at once.
        _currPopup = null;
        popup.Close(() =>
        {
            // First what follows, then the mask: if another popup with a mask has come by now, the
            // mask stays.
            OnPopupClosed(popup, buttonId);
            if (popup._useMask && _currPopup is not { _useMask: true })
                ShowMask(false);
            popup.Object.Destroy();
        });
    }

    /// <summary>Also while the game stands still.</summary>
    void ShowMask(bool isShown)
    {
        var mask = _popupMaskTrans.Object;
        mask.ActiveSelf = true;
        // A fade that is still running would pull against the new one.
        Tween.Cancel(mask);
        var fade = Tween.Fade(mask, isShown ? MaskAlpha : 0, MaskSeconds).Unscaled();
        if (!isShown)
            fade.Then(() => mask.ActiveSelf = false);
    }

    void OnButtonClick(LumoUINormalButton button)
    {
        if (!button.UseButtonID)
            return;
        switch (button.ButtonID)
        {
            // These only close the popup; what each button means is decided in OnPopupClosed.
            case LumoUIButtonID.Jump_NextPlay or LumoUIButtonID.Jump_Restart or LumoUIButtonID.Jump_Pause_Home
                or LumoUIButtonID.Jump_Pause_Resume or LumoUIButtonID.Jump_Info_Close:
                HidePopup(button.ButtonID);
                break;
            case LumoUIButtonID.Jump_Pause:
                ShowPausePopup();
                break;
        }
    }

    void OnPopupClosed(JumpPopup popup, LumoUIButtonID buttonId)
    {
        switch (popup)
        {
            case JumpPopupResult:
                Array.ForEach(_intros, intro => intro.Init());
                Control.ReplayStart();
                SwitchInteractionUI(JumpConfigData.ASSET_PATH_REPLAY_UI);
                break;
            case JumpPopupTotalScore when buttonId == LumoUIButtonID.Jump_Restart:
                LumoFlurry.LogEvent("Jump_RV_replay_clicked");
                // The restart waits for the callback, but comes whatever its two values say.
                Run(LumoMainController.AdsControl.showInterstitial((_, _) => Control.PlayRestart()));
                break;
            case JumpPopupTotalScore:
                ShowGamePlay();
                break;
            // After any other button nothing has to follow: closing the pause popup is enough.
            case JumpPopupPause when buttonId == LumoUIButtonID.Jump_Pause_Home:
                Control.GamePlayEnd();
                break;
        }
    }
}
