/*
 * Shows a popup that holds Clock.Scale at 0 and offers the way home or back into the game.
 * CreatePapupPopup is the way in: it raises HaveOpen and asks LumoMainController for the template
 * that Look builds. Closing and destruction both lead to GoOn, which lowers HaveOpen, sets the
 * clock to 1 and tells OnPopupClose whether she goes home. The callbacks and CanSwitchScene are
 * static and outlast a single popup, so they stay as they were set until somebody changes them.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;
using SnowTown.Stories.Guides;

namespace SnowTown.Shell.Pausing;

/// <summary>Time stands still while it is open. From here one may go home to the town.</summary>
public sealed class PausePopup : LumoGenericPopupBase
{
    const string Template = "Popup/PausePopup";

    sealed class Shared
    {
        public Action? OnPopupOpen;
        public Action<bool>? OnPopupClose;
        public bool CanSwitchScene = true;
        public bool HaveOpen;
    }

    static readonly PerRun<Shared> _shared = new(() => new());
    static readonly Color Closed = new(0.5f, 0.5f, 0.5f);
    static readonly Vector2 HandAt = new(26, -22);

    bool switchScene;
    LumoUINormalButton homeButton = null!, resumeButton = null!;

    public static Action? OnPopupOpen { get => _shared.Value.OnPopupOpen; set => _shared.Value.OnPopupOpen = value; }

    /// <summary>True when the player goes home.</summary>
    public static Action<bool>? OnPopupClose { get => _shared.Value.OnPopupClose; set => _shared.Value.OnPopupClose = value; }

    /// <summary>Off: the way home is closed.</summary>
    public static bool CanSwitchScene { get => _shared.Value.CanSwitchScene; set => _shared.Value.CanSwitchScene = value; }

    public static bool HaveOpen => _shared.Value.HaveOpen;

    public static void CreatePapupPopup()
    {
        if (LumoMainController.isPopupShowing || HaveOpen || LumoMainController.sceneSwitchControl != null)
            return;
        // Raised before the popup is asked for, so that a second call meanwhile is turned away by
        // the check above.
        _shared.Value.HaveOpen = true;
        LumoMainController.ShowPopup(Template, IModalMaskType.NonMasked);
    }

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Pause", Palette.Sky, 520, 330);
        var home = Ui.RoundButton<LumoUINormalButton>(panel, "homeBtn", "home", Palette.Amber, 62, button =>
            button.ButtonKey = "homeBtn").At(-105, -14);
        var resume = Ui.RoundButton<LumoUINormalButton>(panel, "ResumeButton", "play", Palette.Leaf, 62, button =>
            button.ButtonID = LumoUIButtonID.Popup_Close)
            .At(105, -14);
        root.AddPopup<PausePopup>(panel, nameof(PausePopup), popup => (popup.homeButton, popup.resumeButton) = (home, resume));
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (CanSwitchScene)
        {
            Object.Add<Invitation>(invitation => invitation.Goal = () => resumeButton.Object);
            return;
        }
        // With the way home closed, the button is greyed, hidden pictures included, and loses both
        // its press motion and its clicks.
        foreach (var picture in homeButton.Object.GetAll<Picture>(Search.Below | Search.Inactive))
            picture.Color = Closed;
        homeButton.Object.Get<PressMotion>()!.Usable = false;
        homeButton.Enabled = false;
        Ui.Hand(resumeButton.Object).Press(HandAt.X, HandAt.Y);   // who knocks at the closed door sees the open one
    }

    protected override void ShowPopup()
    {
        // Listeners are called before the clock is stopped.
        OnPopupOpen?.Invoke();
        Clock.Scale = 0;
        base.ShowPopup();
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        if (buttonName != "homeBtn")
            return;
        if (CanSwitchScene)
        {
            // Must be set before ClosePopup, because GoOn passes it on to OnPopupClose.
            switchScene = true;
            LumoMainController.EnterScene(LumoSceneID.Map);
        }
        ClosePopup();
    }

    protected override void ClosePopup()
    {
        base.ClosePopup();
        GoOn();
    }

    /// <summary>Time goes on for whatever else has come over it in the same moment, and stands still again after that.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (m_ModaleView != null)
            Clock.Scale = 1;
    }

    protected override void OnReturned() => Clock.Scale = 0;

    /// <summary>A change of scene closes all popups without asking them.</summary>
    protected override void OnDestroyed()
    {
        GoOn();
        base.OnDestroyed();
    }

    void GoOn()
    {
        // ClosePopup and OnDestroyed both come here, often one after the other. Only the first
        // gets past this check, so OnPopupClose is invoked once for each opening, and a late
        // destruction doesn't start a clock that something else has stopped since.
        if (!HaveOpen)
            return;
        // Lowered before the callback, so a listener already finds HaveOpen false.
        _shared.Value.HaveOpen = false;
        Clock.Scale = 1;
        OnPopupClose?.Invoke(switchScene);
    }
}
