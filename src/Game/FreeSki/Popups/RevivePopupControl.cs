/*
 * Offers another life for watching a clip and reports the answer through ReviveSignal. The
 * countdown starts when the popup has finished showing and closes it at zero, unless a click on
 * the button or a lost focus stops it first. A watched clip comes back through OnRvReleased, which
 * notes it and closes the popup; ClosePopup then sends true, or false if no clip was watched.
 */
using SnowTown.Kit;
using SnowTown.Kit.Ads;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Publishing.Analytics;
using SnowTown.Stories.Guides;

namespace SnowTown.FreeSki.Popups;

/// <summary>One more life for opening a present. It waits four seconds for an answer.</summary>
public sealed class RevivePopupControl : LumoGenericPopupBase, ILumoLockableStateControl
{
    const string _RVkey = "revive";
    const float _totalTime = 4, HandAfter = 1;

    /// <summary>
    /// Set once for each popup and only counted down; after one second the bar stands at 3 / 4.
    /// </summary>
    float _waitTime = _totalTime;
    Bar _progressBar = null!;
    SceneObject _showRVButton = null!;

    /// <summary>The clip was watched.</summary>
    bool _canRevive;
    Routine? _countDown;

    [Inject] public ReviveSignal ReviveSignal { get; set; } = null!;
    [Inject] public UpdateRvStatusSignal refreshRvSignal { get; set; } = null!;

    [Template("Popup/RevivePopup")]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("One more try?", Palette.Rose, 560, 470);
        Ui.Icon(panel, "Heart", "heart", 170).At(0, 70).Object.Pulse(1.1f);
        var bar = Ui.Bar(panel, "Time", Palette.Mint, 380, 34, "clock").At(0, -52);
        var video = Ui.Button<LumoUINormalButton>(
            panel, "ReviveButton", "Yes!", Palette.Leaf, "gift", button => button.ButtonKey = "freebutton").At(0, -145);
        panel.PopupCloseButton();
        root.AddPopup<RevivePopupControl>(
            panel, nameof(RevivePopupControl), popup => (popup._progressBar, popup._showRVButton) = (bar, video.Object));
    }

    public string GetRVKey() => _RVkey;

    /// <summary>
    /// _canRevive must be set before closing, because ClosePopup sends it on. It also keeps
    /// UpdateButtonState from bringing the button back.
    /// </summary>
    public void OnRvReleased()
    {
        _showRVButton.ActiveSelf = false;
        _canRevive = true;
        CloseBtnClick();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(refreshRvSignal, UpdateButtonState);
        App.Focused += OnFocus;
    }

    protected override void RemoveListeners()
    {
        App.Focused -= OnFocus;
        base.RemoveListeners();
    }

    /// <summary>Who is called away to another window has all the time, too.</summary>
    void OnFocus(bool isFocused)
    {
        // Nothing starts the countdown again when the focus returns; from then on the popup waits
        // for a button. Before it has finished showing there is no routine yet, hence the null
        // check.
        if (!isFocused)
            _countDown?.Stop();
    }

    protected override void OnStart()
    {
        base.OnStart();
        UpdateButtonState();
        Object.Add<Invitation>(hand => (hand.After, hand.Goal) = (HandAfter, () => _showRVButton));
    }

    /// <summary>
    /// Runs at the start and with each refresh signal, and logs an impression every time.
    /// </summary>
    void UpdateButtonState()
    {
        var isReady = LumoMainController.AdsControl.RVReady;
        _showRVButton.ActiveSelf = isReady && !_canRevive;
        LumoFlurry.LogEvent(isReady ? "Video_Available_Impression" : "Video_NOT_Available_Impression", "Impression", _RVkey);
    }

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        _countDown = Run(UpdateProgress());
    }

    IEnumerator UpdateProgress()
    {
        while (_waitTime > 0)
        {
            _waitTime -= Clock.Delta;
            _progressBar.Show(_waitTime / _totalTime);
            yield return null;
        }
        CloseBtnClick();
    }

    /// <summary>Once a clip was asked for, she has all the time.</summary>
    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        // This is the ButtonKey given in Look; the two must stay the same.
        if (buttonName != "freebutton")
            return;
        LumoFlurry.LogEvent("Video_Available_Clicked", "Clicks", _RVkey);
        LumoMainController.AdsControl.RequesetRV(this);
        // Otherwise the time could run out and close the popup while the clip is playing.
        _countDown?.Stop();
    }

    protected override void ClosePopup()
    {
        base.ClosePopup();
        ReviveSignal.Dispatch(_canRevive);
    }
}
