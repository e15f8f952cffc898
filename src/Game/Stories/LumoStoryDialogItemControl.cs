/*
 * Plays a speaker's lines one at a time. Show does it all: the box comes in, each line is told and
 * hidden, the box leaves and the callback runs. For two speakers in turn, ControlShow plays a
 * single line, while Init and OutAnimation are called from outside. Tell waits until
 * mIsDialogShowing is cleared, and this happens only in OnButtonClick, where buttons, mask, back
 * key and the timer all end up. The data property has to be set as well as the argument, since the
 * back key reads it.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Texts;
using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>First somebody leans into the picture, then the paper with the words grows beside her. A tap goes on.</summary>
public sealed partial class LumoStoryDialogItemControl : GameView, IBackButtonListener
{
    /// <summary>
    /// The box is gone after BoxSeconds, but the speaker takes LeaveSeconds.
    /// </summary>
    const float BoxSeconds = 0.3f, LeaveSeconds = 0.8f, Away = 1000;
    const float TextSeconds = 0.3f, TextTakes = 0.31f;

    /// <summary>
    /// mIsDialogShowing is true only while a line can be closed, from when its words have grown
    /// until OnButtonClick.
    /// </summary>
    bool mIsDialogShowing, mCanClickMaskClose = true, isBackButtonClose;
    /// <summary>
    /// CleanCoroutine stops the first two. The talk is stopped by OnButtonClick alone.
    /// </summary>
    Routine? AutoCloseCoroutine, ShowTipCoroutine, _talk;

    [Inject] public IBackButtonService backButtonService { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    public LumoStoryDialogDataModel data { get; set; } = null!;

    // ---- one speaker ----

    public IEnumerator Show(LumoStoryDialogDataModel pData, Action? pButtonClose)
    {
        // Listens from before the box comes in until it has left, so the key is also taken while
        // nothing can be closed.
        SubscribeToBackButtonEvent();
        yield return Init(pData);
        for (var i = 0; i < pData.contentTexts.Length; i++)
        {
            isBackButtonClose = false;
            yield return Tell(pData, i);
            LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
            yield return HideWords();
        }
        yield return OutAnimation(pData);
        UnSubscribeFromBackButtonEvent();
        pButtonClose?.Invoke();
    }

    // ---- two in turn ----

    /// <summary>Nothing, for a line that she doesn't have.</summary>
    public IEnumerator ControlShow(LumoStoryDialogDataModel pData, int pCount)
    {
        // Timers of an earlier line must not close this one.
        CleanCoroutine();
        // A number past the end or an empty translation ends the turn at once, with nothing shown
        // and no listener added.
        if (pCount >= pData.contentTexts.Length || GameLocalization.Get(pData.contentTexts[pCount]) == "")
            yield break;
        if (pData.backEvent)
            SubscribeToBackButtonEvent();
        yield return Tell(pData, pCount);
        yield return HideWords();
        UnSubscribeFromBackButtonEvent();
        isBackButtonClose = false;
    }

    // ---- what both have in common ----

    public IEnumerator Init(LumoStoryDialogDataModel pData)
    {
        mCanClickMaskClose = pData.canClickMaskClose;
        Prepare(pData);
        CreateRole(pData);
        yield return InAnimation(pData);
    }

    /// <summary>
    /// A place 1000 units further out on the box's own side: -410 becomes -1410, 356 becomes 1356.
    /// Zero counts as right.
    /// </summary>
    float OutsideOf(LumoStoryDialogDataModel pData) => pData.itemRootPosition.X + (pData.itemRootPosition.X >= 0 ? Away : -Away);

    public IEnumerator InAnimation(LumoStoryDialogDataModel tData)
    {
        // The box has to stand outside before the tween starts, as only X is moved and the height
        // is right from the beginning.
        Transform.LocalPosition = tData.itemRootPosition with { X = OutsideOf(tData) };
        Tween.MoveAxis(Object, Axis.X, tData.itemRootPosition.X, BoxSeconds);
        if (!tData.isUIRole)
            CameraParent?.Come(BoxSeconds);
        yield return Wait.Seconds(BoxSeconds);
    }

    public IEnumerator OutAnimation(LumoStoryDialogDataModel tData)
    {
        Tween.MoveAxis(Object, Axis.X, OutsideOf(tData), BoxSeconds);
        if (!tData.isUIRole)
            CameraParent?.Go(LeaveSeconds);
        // Waits for the slower of the two, the speaker. Removing her after BoxSeconds would make
        // her vanish halfway.
        yield return Wait.Seconds(LeaveSeconds);
        RemoveRole();
    }

    /// <summary>Ends when the line is closed.</summary>
    IEnumerator Tell(LumoStoryDialogDataModel pData, int number)
    {
        var speaker = Speaker.Of(pData.gameRoleID);
        var speech = new Speech(GameLocalization.Get(pData.contentTexts[number]), speaker.Voice, speaker.Pace, speaker.Color);
        m_text.Text = speech.Lit(-1);
        m_Close.Object.ActiveSelf = false;
        // A line without a gesture of its own passes null, so the list may be shorter than the
        // texts.
        CameraParent?.Speak(pData.gestures.ElementAtOrDefault(number));
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        Tween.Scale(m_TextTransform, Vector3.One, TextSeconds).With(Ease.OutBack);
        // A little longer than the tween of 0.3 seconds, so the words have their full size before
        // a tap counts.
        yield return Wait.Seconds(TextTakes);
        mIsDialogShowing = true;
        _talk = Run(Talk(speech));
        // Set to null when unused, so that no routine of the last line is left in the field.
        AutoCloseCoroutine = pData.autoClose ? Run(AutoClose(pData)) : null;
        ShowTipCoroutine = pData.tipEnable ? Run(ShowTip(pData)) : null;
        // Looks once a frame whether the line was closed, by whatever way.
        while (mIsDialogShowing)
            yield return Wait.EndOfFrame;
        CleanCoroutine();
    }

    IEnumerator HideWords()
    {
        Tween.Scale(m_TextTransform, Vector3.Zero, TextSeconds).With(Ease.Linear);
        yield return Wait.Seconds(TextTakes);
    }

    /// <summary>Each word lights up while it is heard. After the last one it is the player's turn.</summary>
    IEnumerator Talk(Speech speech)
    {
        // Without a portrait nothing is spoken: the whole text shows and the way on opens at once.
        // The same happens if the portrait is removed midway.
        for (var word = 0; word < speech.Count && CameraParent != null; word++)
        {
            m_text.Text = speech.Lit(word);
            CameraParent.Say(speech.SoundOf(word));
            yield return Wait.Seconds(speech.SecondsOf(word));
        }
        m_text.Text = speech.Text;
        CameraParent?.Ask();
        ShowWayOn();
    }

    /// <summary>
    /// The time runs from when the line can be read and not from the end of the speech, so a longer
    /// speech is cut off.
    /// </summary>
    IEnumerator AutoClose(LumoStoryDialogDataModel pData)
    {
        yield return Wait.Seconds(pData.autoCloseTime);
        OnButtonClick();
    }

    IEnumerator ShowTip(LumoStoryDialogDataModel pData)
    {
        yield return Wait.Seconds(pData.tipDelayTime);
        // Opens the way on even if the speaker is still talking, so that the hand has something to
        // point at.
        ShowWayOn();
        m_Tip.Object.ActiveSelf = true;
    }

    public void CleanCoroutine()
    {
        AutoCloseCoroutine?.Stop();
        ShowTipCoroutine?.Stop();
    }

    // ---- going on ----

    /// <summary>Closes the line that can be read.</summary>
    public void OnButtonClick()
    {
        // Taps while the words grow or shrink are dropped, so a double tap can't also close the
        // next line.
        if (!mIsDialogShowing)
            return;
        mIsDialogShowing = false;
        CleanCoroutine();
        // A talk that went on would light words of a closed line and switch the button on again.
        _talk?.Stop();
        CameraParent?.Say(null);
        m_Tip.Object.ActiveSelf = false;
    }

    public void OnMaskClick()
    {
        if (mCanClickMaskClose)
            OnButtonClick();
    }

    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);

    public bool HandleBackButtonPress() => ProcessBackkeyEvent();

    /// <summary>Once a line. The key is always taken: what lies below mustn't react to it.</summary>
    bool ProcessBackkeyEvent()
    {
        // A second press in the same line does nothing, nor does one when backEvent is off, but
        // the result is true in each case.
        if (mIsDialogShowing && !isBackButtonClose && data.backEvent)
        {
            isBackButtonClose = true;
            OnButtonClick();
        }
        return true;
    }

    /// <summary>
    /// If the box is destroyed in the middle of a line, the end of Show isn't reached, so the
    /// listener and the portrait have to be removed here.
    /// </summary>
    protected override void OnDestroyed()
    {
        UnSubscribeFromBackButtonEvent();
        RemoveRole();
        base.OnDestroyed();
    }
}
