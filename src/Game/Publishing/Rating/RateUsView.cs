/*
 * Asks the player for a rating in a modal and passes the answer on. ShowRateUsCommand checks with
 * IRateUsService and adds the modal; Build lays it out and hands its controls to RateUsView. Each
 * button ends in Answer, which reports to the service and closes the view. RateUsStateModel saves
 * rating data of its own, of which the view sets the time of display.
 */
using SnowTown.Data;
using SnowTown.Foundation.Logging;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Rating;

public sealed class RateUsStateData : IStateData
{
    public int satisfactionPoints;
    public bool neverShow;
    public DateTime lastDisplayed;
    public string lastUpdateVersion = "";

    public string GetStateName() => "rateUsState";
    public string ToLogString() => $"RateUsState: {SavedJson.Write(this)}";
}

/// <summary>
/// Keeps its values apart from the preferences that OrkaRateUsService reads and writes; a change in
/// one doesn't reach the other.
/// </summary>
public sealed class RateUsStateModel : StateModel<RateUsStateData>
{
    public int SatisfactionPoints { get => _data.satisfactionPoints; set => Change(data => data.satisfactionPoints = value); }
    public bool NeverShow { get => _data.neverShow; set => Change(data => data.neverShow = value); }
    public DateTime LastDisplayed { get => _data.lastDisplayed; set => Change(data => data.lastDisplayed = value); }
    public string LastUpdateVersion { get => _data.lastUpdateVersion; set => Change(data => data.lastUpdateVersion = value); }

    public void ResetSatisfactionPoints() => SatisfactionPoints = 0;

    /// <summary>
    /// The setters go through here, so that no change is left unsaved. Each assignment saves once,
    /// so setting two properties saves twice.
    /// </summary>
    void Change(Action<RateUsStateData> change)
    {
        change(_data);
        Save();
    }
}

/// <summary>Opens the framework's own question for a rating, if it may be asked.</summary>
public sealed class ShowRateUsCommand : Command
{
    [Inject] public IModalityManager modalityManager { get; set; } = null!;
    [Inject] public IRateUsService rateUsService { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(nameof(ShowRateUsCommand), nameof(Execute));
        // With RateUsService behind it, a yes here resets the satisfaction points, so ask only
        // when the modal will really be opened.
        if (rateUsService.ShouldShowRateUs())
            modalityManager.Add(new AppModalHandle(RateUsView.Template, IModalMaskType.Masked), isOverriding: true);
    }
}

/// <summary>Now, later or never.</summary>
public sealed class RateUsView : BaseModalView
{
    public const string Template = "GamePopups/RateUsModal";

    Toggle NeverShowToggle = null!;
    Button _rate = null!, _later = null!, _close = null!;

    [Inject] public IRateUsService rateUsService { get; set; } = null!;
    [Inject] public RateUsStateModel rateUsStateModel { get; set; } = null!;

    /// <summary>
    /// Static, as it builds the scene objects before there is a view; the last step adds the view
    /// and fills its fields.
    /// </summary>
    [Template(Template)]
    static void Build(SceneObject root)
    {
        root.Sized(680, 380);
        Ui.Panel(root, Palette.Pink);
        Ui.Ribbon(root, "Title", "Do you like Snow Town?", Palette.Pink);
        var later = Ui.Button(root, "Later", "Ask me later", Palette.Sky).At(-150, 30);
        var rate = Ui.Button(root, "RateNow", "Rate now", Palette.Leaf).At(150, 30);
        Ui.Text(root, "NeverText", "Don't ask again", Ui.Small).Sized(300, 50).At(-60, -100);
        var never = Ui.Switch(root, "Never").At(160, -100);
        var close = Ui.CloseButton(root);
        root.Localized();
        root.Add<AnimatorModalView>();
        // Both tuples must keep the same order. The three buttons share a type, so swapping two
        // would still compile and attach the wrong answers.
        root.Add<RateUsView>(view => (view.NeverShowToggle, view._rate, view._later, view._close) = (never, rate, later, close));
    }

    /// <summary>
    /// Choosing to rate settles the question for good whatever the switch says; the other two
    /// answers pass on its position.
    /// </summary>
    public void OnRateUsClicked() => Answer(RateUsDialogResult.Rate, neverShow: true);
    public void OnLaterClicked() => Answer(RateUsDialogResult.Later, NeverShowToggle.On);
    public void OnClose() => Answer(RateUsDialogResult.Close, NeverShowToggle.On);

    protected override void OnStart()
    {
        base.OnStart();
        // Set when the view starts, so the time is kept whichever answer follows.
        rateUsStateModel.LastDisplayed = Clock.Date;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_rate, OnRateUsClicked);
        Listen(_later, OnLaterClicked);
        Listen(_close, OnClose);
    }

    /// <summary>
    /// Closing comes last, after the service has dealt with the answer, including opening the page.
    /// </summary>
    void Answer(RateUsDialogResult result, bool neverShow)
    {
        rateUsService.DialogResultEvent(result, neverShow, userAction: false);
        CloseModalView();
    }
}
