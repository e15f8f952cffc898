/*
 * Changes screens one after the other: SwitchInteractionUI hides the present one, and only when it
 * has gone is the next made from its path. _currUI holds a screen from its making until its hiding
 * begins, while _isCurrInteractionUIShowing waits for the end of its opening. The lesson is
 * switched along with them, and AllowUIInteraction reads all three.
 */
using SnowTown.Kit;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Popups;

namespace SnowTown.SkiJump.Control;

// One screen for each thing that she does, the lesson that belongs to it, and the card that announces a hill.
public sealed partial class JumpInteraction
{
    JumpUI? _currUI;
    bool _isCurrInteractionUIShowing;
    JumpIntro? _currIntro;
    JumpHillTitle? _hillTitle;

    /// <summary>The screen is there, nothing lies above it, and no lesson has to be seen first.</summary>
    public bool AllowUIInteraction =>
        _currUI != null && _currPopup == null && _isCurrInteractionUIShowing && _currIntro is not { CanSkipped: false };

    void SwitchInteractionUI(string? path)
    {
        // Null and an empty path are the same: no screen. Asking for the present screen again does
        // nothing.
        if ((_currUI?.Id ?? "") != (path ?? ""))
            HideInteractionUI(() => ShowInteractionUI(path));
    }

    void ShowInteractionUI(string? path)
    {
        if (string.IsNullOrEmpty(path) || LumoLoad.Instantiate<JumpUI>(path, _uiParent) is not { } screen)
            return;
        _currUI = screen;
        (screen.Id, screen._showOnStart) = (path, false);
        screen.Show(() =>
        {
            // It may have been replaced while it was opening; its late callback must not report
            // the newer screen as shown.
            if (_currUI != screen)
                return;
            _isCurrInteractionUIShowing = true;
            EnableIntro(screen._introId, true);
            if (_currRoleStatus == RoleStatus.Flying && IsHeld)
                OnSceneFingerDown();   // she needn't let go first
        });
    }

    void HideInteractionUI(Action? then = null)
    {
        _isCurrInteractionUIShowing = false;
        if (_currUI is not { } screen)
        {
            // Without a screen the next step comes at once, so callers needn't ask.
            then?.Invoke();
            return;
        }
        EnableIntro(screen._introId, false);
        _currUI = null;
        screen.Hide(() =>
        {
            if (!screen._destroyOnHided)
                screen.Object.Destroy();
            then?.Invoke();
        });
    }

    void EnableIntro(IntroId id, bool enable)
    {
        // An id without a lesson leaves null here, which holds nobody up.
        if (_currIntro?.IntroId != id)
            _currIntro = Array.Find(_intros, intro => intro.IntroId == id);
        _currIntro?.NeedShow = enable;
    }

    void ShowHillTitle(HillType type)
    {
        HideHillTitle();
        if (LumoLoad.Instantiate<JumpHillTitle>(_hillTitlePrefab, _uiParent) is not { } title)
            return;
        _hillTitle = title;
        title._hillType = type;
        title.OnEnd += ended =>
        {
            // A title hidden earlier may end after its successor has come, and must not clear that
            // one.
            if (_hillTitle == ended)
                _hillTitle = null;
            ended.Object.Destroy();
        };
    }

    void HideHillTitle()
    {
        _hillTitle?.Hide();
        _hillTitle = null;
    }
}
