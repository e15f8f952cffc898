/*
 * Extends the phone popup with gift and message pages, a friend who may refuse a call, and the
 * turning card of somebody newly unlocked. The new buttons are built in LookPages, hidden in Init
 * and shown in OnListReady, because their state depends on the card in the middle. Clicks are
 * sorted in OnLumoUIButtonClick and then passed to the base, which places the call. For its words
 * the base comes back to Ask and AnswerOf, which share _line and must run in that order.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Phone.Chat;
using SnowTown.Phone.Model;
using SnowTown.Phone.Popup;
using SnowTown.Presentation.Texts;

namespace SnowTown.Phone.Old;

/// <summary>
/// A phone on which friends also get gifts and messages, and may say no. The game opens it nowhere; developers find it on the
/// phone's sheet.
/// </summary>
public sealed partial class GameContactPopupOLD : GameContactPopup
{
    /// <summary>
    /// Away is where a page waits: 452 wide and centred on 500, it begins at 274, past the phone's
    /// edge at 246.
    /// </summary>
    const float SlideSeconds = 0.3f, Away = 500, PageWidth = 400, Dimmed = 0.4f;

    LumoUINormalButton m_GiftBtn = null!, m_MsgBtn = null!, m_GiftBackBtn = null!, m_MsgBackBtn = null!;
    LumoUINormalButton m_UnlockAllBtn = null!, m_AllowUnlockAllBtn = null!;
    SceneObject m_GiftRoot = null!, m_MsgRoot = null!, m_SendGiftMsgTipObject = null!;
    ScrollView m_GiftScrollRect = null!;
    GameContactSpriteAnimCtrl m_GiftCarCtrl = null!;
    GameContactMagCtrl m_MsgCtr = null!;
    bool mGiftItemsInit, pShowFirstCallTip;
    /// <summary>
    /// The number of messages sent when the message page was opened; HideMsgPanle compares against
    /// it.
    /// </summary>
    int mAllMessage;

    /// <summary>
    /// To be set at once by whoever opens it: no friends to choose from, only one more call with the present one.
    /// </summary>
    public bool showFirstPairFinish { get; set; }

    SceneObject m_CallBtn => curRoleItem.m_CallButton;

    /// <summary>
    /// This switches touch on the main controller, not on this popup alone, so a routine that turns
    /// it off has to turn it on again at its end.
    /// </summary>
    static bool CanTouch
    {
        set => LumoMainController.Instance!.TouchEnable = value;
    }

    [Template("GameContactPopupOLD")]
    static void Look(SceneObject root) => Look<GameContactPopupOLD>(root, (popup, phone) => popup.LookPages(phone));

    /// <summary>
    /// Runs as the extra step of the base's Look, once the base's own fields are set. The pages are
    /// made after the round buttons, so they lie over them when they slide in.
    /// </summary>
    void LookPages(SceneObject phone)
    {
        m_GiftBtn = Ui.RoundButton<LumoUINormalButton>(phone, "GiftButton", "gift", Palette.Pink, 40).At(-205, -300);
        m_MsgBtn = Ui.RoundButton<LumoUINormalButton>(phone, "MessageButton", "letter", Palette.Sky, 40).At(205, -300);
        m_SendGiftMsgTipObject = Ui.Badge(m_MsgBtn.Object).Object;
        m_UnlockAllBtn = Ui.RoundButton<LumoUINormalButton>(Object, "UnlockAll", "tick", Palette.Leaf, 30)
            .At(Corner.BottomLeft, 50, 50);
        m_AllowUnlockAllBtn = Ui.RoundButton<LumoUINormalButton>(Object, "AllowUnlockAll", "lock", Palette.Leaf, 30)
            .At(Corner.BottomLeft, 130, 50);
        (m_GiftRoot, m_GiftBackBtn) = Page(phone, "Gifts");
        (m_MsgRoot, m_MsgBackBtn) = Page(phone, "Messages");
        m_GiftScrollRect = Ui.List(m_GiftRoot, "List", new(430, 550), new(PageWidth, 520), horizontal: true, spacing: 6)
            .At(0, -24);
        m_GiftCarCtrl = GameContactSpriteAnimCtrl.Make(m_GiftRoot);
        m_MsgCtr = GameContactMagCtrl.Make(m_MsgRoot);
    }

    static (SceneObject, LumoUINormalButton) Page(SceneObject phone, string name)
    {
        var page = phone.Child(name).Sized(452, 640).At(Away, 0);
        Ui.Card(page, Palette.Cream);
        return (page, Ui.RoundButton<LumoUINormalButton>(page, "Back", "back", Palette.Violet, 28).At(Corner.TopLeft, 34, 32));
    }

    protected override void Init()
    {
        base.Init();
        // The pages have to start inactive too, since the back button takes an active page for an
        // open one.
        m_GiftBtn.Object.ActiveSelf = m_MsgBtn.Object.ActiveSelf = m_GiftRoot.ActiveSelf = m_MsgRoot.ActiveSelf = false;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(LumoSignals.OnContactGiftItemSendSuccess, OnGiftSendSuccess);
        Listen(LumoSignals.OnContactCallTalkEmojiButtonClick, _ => CountMessage());
    }

    protected override void ShowFriends()
    {
        // In place of the row of friends comes a single call through JustCall, which closes the
        // popup when it ends.
        if (showFirstPairFinish)
            FinishFirstPairShow();
        else
            base.ShowFriends();
    }

    /// <summary>She tells the friend who danced with her how it was.</summary>
    public void FinishFirstPairShow() => JustCall(GameContactData.Instance.curRoleData!, GameLocalization.Get("txt_ftue_005"));

    protected override void OnListReady()
    {
        // The base calls this when the cards exist. Earlier there would be no friend in the middle
        // for RefreshFunctionUI to read.
        m_GiftBtn.Object.ActiveSelf = m_MsgBtn.Object.ActiveSelf = true;
        RefreshFunctionUI();
    }

    /// <summary>Here the hand doesn't point by itself.</summary>
    protected override void Invite() => RefreshFunctionUI();

    protected override void Arrive(int index)
    {
        base.Arrive(index);
        // The base greets him first; then the hand returns to the first card, index 0, unless a
        // call is running.
        if (pShowFirstCallTip && index == 0 && !isCalling)
            ShowHandTip(m_CallBtn.Transform);
    }

    /// <summary>The first friend waits for her call, now and whenever he comes back to the middle.</summary>
    public void ShowFirstCallTip()
    {
        pShowFirstCallTip = true;
        if (mRoleItemList.Count > 0)
            ShowHandTip(m_CallBtn.Transform);
    }

    /// <summary>Who is locked gets neither.</summary>
    public void RefreshFunctionUI()
    {
        // Nothing here watches the friend or his lock, so this has to be called again after either
        // changes, as Invite and the unlocking do.
        var boy = curRoleItem.roleData;
        var isFriend = !GameContactData.Instance.RoleLock(boy);
        foreach (var button in new[] { m_GiftBtn, m_MsgBtn })
        {
            // For a locked friend the button stays in sight at 0.4 of its strength, but its click
            // is turned off as well.
            button.handleClick = isFriend;
            LumoLoad.GetOrAddComponent<Group>(button).Alpha = isFriend ? 1 : Dimmed;
        }
        m_SendGiftMsgTipObject.ActiveSelf = isFriend && boy.hadNewGiftMsg;
    }

    public override void OnLumoUIButtonClick(LumoUINormalButton button)
    {
        // The call button belongs to the card and is known by its key, while the others are
        // compared as objects.
        if (button == m_GiftBtn || button == m_MsgBtn || button.ButtonKey == "CallButton")
            curRoleItem.OnInteractive();
        if (button == m_GiftBackBtn)
            Run(HideGiftPanle());
        else if (button == m_MsgBackBtn)
            Run(HideMsgPanle());
        else if (button == m_GiftBtn)
            OnGiftButtonClick();
        else if (button == m_MsgBtn)
            OnMsgBtnClick();
        else if (button == m_UnlockAllBtn)
            GameContactData.Instance.UnLockAllRole();
        else if (button == m_AllowUnlockAllBtn)
            GameContactData.Instance.AllowUnLockAllRole();
        // The base comes last: it takes the hand away and, for the call button only, starts the
        // call.
        base.OnLumoUIButtonClick(button);
    }

    // ---- he may say no ----

    static int Line => Chance.Shared.Next(1, 4);
    /// <summary>
    /// Drawn in Ask and used again in AnswerOf, so that the answer fits the question: with 2 the
    /// keys are txt_invite_002_girl and txt_invite_002_boy_success or its fail twin.
    /// </summary>
    int _line = 1;

    protected override string Ask(ContactRoleData boy)
    {
        _line = Line;
        return gameGlobalData.CurSceneID == LumoSceneID.CoverShoot
            ? GameLocalization.Get("txt_covershoot_invite_girl")
            : GameLocalization.Format($"txt_invite_{_line:D3}_girl", "lumo");
    }

    protected override string AnswerOf(ContactRoleData boy)
    {
        // Reaching the minimum is enough: with a minimum of 5, a relationship of 4 fails and 5
        // succeeds.
        var end = boy.relationship < boy.minNecessaryRelationship ? "fail" : "success";
        return GameLocalization.Get(gameGlobalData.CurSceneID == LumoSceneID.CoverShoot
            ? $"txt_covershoot_invite_boy_{end}"
            : $"txt_invite_{_line:D3}_boy_{end}");
    }

    protected override bool OnBackButtonPress()
    {
        // While a page slides or the car drives, touch is off and the press does nothing;
        // otherwise a second slide could start against the first.
        if (m_MainController is { TouchEnable: false })
            return true;
        if (m_MsgRoot.ActiveSelf)
            Run(HideMsgPanle());
        else if (m_GiftRoot.ActiveSelf)
            Run(HideGiftPanle());
        else
            CloseBtnClick();
        return true;
    }

    protected override LumoSceneID WayOn => LumoSceneID.Map;

    // ---- somebody new ----

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        HadBoyUnLock();
    }

    /// <summary>His card turns round, and he is a friend.</summary>
    public void HadBoyUnLock()
    {
        // Without cards there is nothing to turn, and during a call the row is not free to move.
        if (showCall || isCalling || mRoleItemList.Count == 0 || GameContactData.Instance.NewUnLockRole is not { } boy)
            return;
        // The names count from 1 and the cards from 0, so the friend with value 3 is at index 2.
        // This relies on the list keeping the order of the names.
        Choose((int)boy.name - 1);
        (boy.isNewUnLock, boy.lastActivity) = (ContactNewUnlockType.Unlocked, GameContactData.Now.Ticks);
        // Saved before the effect starts, so he stays unlocked even if the turn is cut short.
        GameContactData.Instance.Save();
        Run(ShowNewUnLockRoleEffect(curRoleItem));
    }

    IEnumerator ShowNewUnLockRoleEffect(GameContactRoleItem card)
    {
        yield return Wait.Seconds(0.3f);
        Tween.Turn(card.Object, new(0, 90, 0), 0.3f).With(Ease.InQuad);
        yield return Wait.Seconds(0.3f);
        // At 90 degrees the card stands edge-on to the viewer, so its face can be changed here
        // without being seen; then it turns back to zero.
        card.Init();
        RefreshFunctionUI();
        card.OnCardUnLock();
        Tween.Turn(card.Object, Vector3.Zero, 0.3f).With(Ease.OutQuad);
        yield return Wait.Seconds(0.3f);
    }
}
