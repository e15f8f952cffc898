/*
 * Builds the pause popup and ties the halt of game and sound to its life. Show dispatches the
 * pause signal before the popup opens and mutes the sound in the callback of base.Show. Close goes
 * the other way round: the sound comes back at once, the game only in the callback of base.Close.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Popups;

/// <summary>Time and sound stand still. From here one may go home.</summary>
public sealed class JumpPopupPause : JumpPopup
{
    /// <summary>
    /// True while this popup has the sound muted. Only SetSilent changes it.
    /// </summary>
    bool _isSilent;

    [Inject] public PauseGamePlaySignal PauseGamePlaySignal { get; set; } = null!;

    [Template(JumpConfigData.ASSET_PATH_POPUP_PAUSE)]
    static void Look(SceneObject root)
    {
        root.Filling();
        var panel = root.Fitting(580).Child("Panel").Sized(520, 330);
        Ui.Panel(panel, Palette.Sky);
        Ui.Ribbon(panel, "Title", "Pause", Palette.Sky);
        Ui.RoundButton<JumpHomeButton>(panel, "Home", "home", Palette.Amber, 62, home =>
            home.ButtonID = LumoUIButtonID.Jump_Pause_Home)
            .At(-105, -14);
        var resume = Ui.RoundButton<LumoUINormalButton>(panel, "Resume", "play", Palette.Leaf, 62, on =>
            on.ButtonID = LumoUIButtonID.Jump_Pause_Resume)
            .At(105, -14);
        root.Localized();
        root.Add<JumpPopupPause>(popup => (popup._body, popup._closeButton) = (panel.Growing(), resume));
    }

    public override void Show(Action? endAction)
    {
        PauseGamePlaySignal.Dispatch(true);
        base.Show(() =>
        {
            SetSilent(true);
            endAction?.Invoke();
        });
    }

    public override void Close(Action? endAction)
    {
        SetSilent(false);
        base.Close(() =>
        {
            PauseGamePlaySignal.Dispatch(false);
            endAction?.Invoke();
        });
    }

    protected override void OnDestroyed()
    {
        // A popup can be destroyed without Close, and the sound would then stay muted. After a
        // Close the flag is already false and this does nothing.
        SetSilent(false);
        base.OnDestroyed();
    }

    /// <summary>The player's own choice isn't touched: it would be lost if the game ended here.</summary>
    void SetSilent(bool isSilent)
    {
        // Each muting is answered by one resume: false, false does nothing, and a second true
        // doesn't mute again.
        if (isSilent == _isSilent)
            return;
        _isSilent = isSilent;
        if (isSilent)
            LumoAudio.MuteAll(true);
        else
            LumoAudio.Instance.ResumeLayerSound();
    }
}
