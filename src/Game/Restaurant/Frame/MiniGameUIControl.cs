/*
 * Stands between the signals of a dish's game and the child's buttons. The parts must be assigned
 * before OnStart, which hides them; signals then bring up a board, the hand or a button, and
 * presses go out again as close or next-step signals. Visibility is also state: WayOn reads it
 * from the finish and next-step buttons, and OnFrame repeats the last lesson only while WayOn is
 * null.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;

namespace SnowTown.Restaurant.Frame;

/// <summary>
/// The screen of every dish in the making: buttons that come when they make sense, ingredients, and a hand that shows how.
/// </summary>
public partial class MiniGameUIControl : GameView, IBackButtonListener
{
    public const string FinishGame = "FinishGame", GameClose = "GameClose", NextStep = "NextStep";

    const string Silent = "Next";   // a next button of this name
    const string Appears = "sound_effect/button_click_15";

    [Inject] public RestaurantGameData gameData { get; set; } = null!;
    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public CloseGameSignal closeGameSignal { get; set; } = null!;
    [Inject] public ShowOKButtonSignal showOkButtonSignal { get; set; } = null!;
    [Inject] public MinigameItemPanelControlSignal itemPanelControl { get; set; } = null!;
    [Inject] public NextStepButtonControlSignal nextStepSignal { get; set; } = null!;
    [Inject] public NextStepClickSignal nextStepClickSignal { get; set; } = null!;
    [Inject] public ControlTipsControl TipsControl { get; set; } = null!;
    [Inject] public ShowGuideClikSignal ShowGuideClikSignal { get; set; } = null!;
    [Inject] public IBackButtonService backButtonService { get; set; } = null!;

    public FoodType foodtype { get; set; }

    // Dishes have only some of these.
    public SceneObject? tipHand { get; set; }
    public SceneObject? finishButton { get; set; }
    public SceneObject? nextStepButton { get; set; }
    public SceneObject? animButton { get; set; }
    public SceneObject[] itemPanels { get; set; } = [];

    /// <summary>What the child may press when she has done enough.</summary>
    public SceneObject? WayOn => finishButton is { ActiveSelf: true }
        ? finishButton
        : nextStepButton is { ActiveSelf: true } ? nextStepButton : null;

    public virtual void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public virtual void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);
    public virtual bool HandleBackButtonPress() => OnBackButtonPress();

    protected override void OnStart()
    {
        base.OnStart();
        // Parts that this dish lacks are null here, and Show passes over them.
        foreach (var part in (ReadOnlySpan<SceneObject?>)[.. itemPanels, nextStepButton, finishButton, tipHand, animButton])
            Show(part, false);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(itemPanelControl, ControlItemPanel);
        Listen(nextStepSignal, ControlNextStepButton);
        Listen(uiButtonClickSignal, OnUIButtonClick);
        Listen(showOkButtonSignal, ShowOkButton);
        Listen(TipsControl, CommonTipHandler);
        Listen(ShowGuideClikSignal, ControlGuideClickButton);
        SubscribeToBackButtonEvent();
    }

    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        // Pairs with the subscription at the end of AddListeners, which gives the service this
        // view itself and not a handler.
        UnSubscribeFromBackButtonEvent();
    }

    // ---- what she may press ----

    /// <summary>This one and no other; none when there is no such panel.</summary>
    public void ControlItemPanel(bool show, int index)
    {
        // With two boards, (true, 1) hides board 0 and shows board 1; (true, 2) matches neither,
        // so both are hidden.
        for (var i = 0; i < itemPanels.Length; i++)
            itemPanels[i].ActiveSelf = show && i == index;
        // Hiding the hand does not clear the lesson, so without this OnFrame would bring the hand
        // back for a step that is over. The next tip shown sets it again.
        if (!show)
            _lesson = RestaurantTipType.None;   // nothing to do but wait
    }

    public void ControlNextStepButton(bool show)
    {
        // Must come before Show, which changes ActiveSelf: afterwards a button that has just
        // appeared would no longer count as hidden. A missing button fails the pattern and makes
        // no sound.
        if (nextStepButton is { ActiveSelf: false } and not { Name: Silent })
            LumoAudio.PlaySound(Appears);
        Show(nextStepButton, show);
    }

    public void ShowOkButton()
    {
        // Leaves when there is no button and also when it is already visible, so a repeated signal
        // does not play the sound again.
        if (finishButton is not { ActiveSelf: false })
            return;
        LumoAudio.PlayOnTarget(Object, LumoAudio.GetAudioName(LumoAudioID.Button_Click_15));
        Show(finishButton, true);
    }

    public void ControlGuideClickButton(bool enable) => Show(animButton, enable);

    /// <summary>
    /// The assignment runs only if the part exists, because &amp;&amp; stops at false; the discard
    /// merely makes the expression a statement.
    /// </summary>
    static void Show(SceneObject? part, bool show) => _ = part.Exists() && (part.ActiveSelf = show);

    // ---- what she presses ----

    public void OnUIButtonClick(LumoUINormalButton button)
    {
        // Only buttons known by their key go on from here; those that use an ID are passed over.
        if (!button.UseButtonID)
            OnButtonClickWithButtonName(button, button.ButtonKey);
    }

    protected virtual void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        // The first value tells a finished dish (true) from one that is left (false). A null or
        // unknown key does nothing, so an override can handle keys of its own and leave these to
        // the base.
        if (pButtonName == FinishGame)
            closeGameSignal.Dispatch(true, foodtype, 0);
        else if (pButtonName == GameClose)
            closeGameSignal.Dispatch(false, foodtype, 0);
        else if (pButtonName == NextStep)
            nextStepClickSignal.Dispatch();
    }

    protected virtual bool OnBackButtonPress()
    {
        // The same signal as the close button sends: going back leaves the dish unfinished, even
        // when the finish button is visible.
        closeGameSignal.Dispatch(false, foodtype, 0);
        return true;
    }
}
