using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Texts;
using SnowTown.Look.Parts;
using SnowTown.Shell;
using SnowTown.Shell.Records;

namespace SnowTown.Phone;

/// <summary>
/// The phone at the party. She asks who will dance with her, the child calls a friend, and when the last heart has reached him the
/// dance begins. Afterwards he says thanks, and the visit is over.
/// </summary>
public partial class GameContactPopup : LumoGenericPopupBase
{
    const float HeSpeaks = 366, HeIsGone = 1400, SheSpeaks = -232, SheIsGone = -1300;
    const float SlideSeconds = 0.8f, BubbleSeconds = 0.3f, LineSeconds = 4, CheerSeconds = 0.6f;
    const int Hearts = 5, Won = 10;

    readonly Vector3 mOriginPosition = new(0, -1700, 0), mTargetPosition = Vector3.Zero;
    protected readonly List<GameContactRoleItem> mRoleItemList = [];

    public SceneObject m_RoleRoot = null!, m_CloseBtnObject = null!;
    public Hand m_HandTip = null!;
    public GameContactCallCtrl m_CallCtrl = null!;
    public Transform MarkPar = null!;

    /// <summary>After the dance: he says thanks. To be set at once by whoever opens it.</summary>
    public bool isTwo;

    /// <summary>Begins the dance; called once.</summary>
    public Action? Dance;

    /// <summary>Hears "no" when it was opened to choose a partner, and closed.</summary>
    public Action<bool>? OnChooseContactEvent;

    ContactCards _cards = null!;
    RawImageTool _portraits = null!;
    SceneObject _line = null!, _girlDialog = null!, _boyDialog = null!, _charm = null!, _hearts = null!;
    ContactFaces? _faces;
    Routine? tempCoroutine, ShowHandTipC;
    int mCurRole;
    bool _lineIsOver, _isOver;

    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    public bool showCall { get; set; }

    public bool isCalling
    {
        get;
        set
        {
            field = value;
            _cards.Scatter(aside: value);
            MarkPar.Object.ActiveSelf = m_CloseBtnObject.ActiveSelf = !value;
        }
    }

    public GameContactRoleItem curRoleItem => mRoleItemList[mCurRole];
    SceneObject Speaking => isTwo ? _boyDialog : _girlDialog;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnLumoUIButtonClick);
        Listen(LumoSignals.OnContactCallTalkTextButtonClick, OnTextClick);
    }

    // ---- she asks, or he says thanks ----

    protected override void Init()
    {
        base.Init();
        m_ScaleParent.Transform.LocalPosition = mOriginPosition;
        m_RoleRoot.ActiveSelf = false;
        m_CallCtrl.ShowHand = target => ShowOrHideHand(target);
        Object.Get<HeartControl>()!.AllLanded = () => Run(LetHimCheer());
        Object.Get<HeartControl>()!.Landed = heart => _faces?.Cheer(heart, isLast: heart == Hearts - 1);
        m_HandTip.Object.ActiveSelf = false;
        m_CloseBtnObject.ActiveSelf = !isTwo;
        _line.Add<Button>().Clicked += ShowPop;
        if (isTwo)
            tempCoroutine = Run(OpeningLine());
        else
            Run(Begin());
        for (var i = 0; i < 10; i++)
            RoudMarkAlphaCtrl.Create(MarkPar).InitInfo(i, _cards);
    }

    IEnumerator Begin()
    {
        yield return Wait.Seconds(0.55f);
        if (!_isOver)
            ShowFriends();
    }

    protected virtual void ShowFriends()
    {
        tempCoroutine = Run(OpeningLine());
        Run(InitUI());
    }

    IEnumerator OpeningLine()
    {
        FirstDialog();
        yield return Wait.Seconds(SlideSeconds);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        var words = Words;
        words.Text = "";
        Tween.Scale(words.Object, Vector3.One, BubbleSeconds).With(Ease.OutBack);
        var voice = isTwo ? ContactSpeech.VoiceOf(GameContactData.Instance.curRoleData!.name) : "girl";
        Run(ContactSpeech.Say(words, GameLocalization.Get(isTwo ? "txt_party_thanks" : "txt_party_dailogue_player_01"), _portraits.Voice, voice, () => _lineIsOver));
        yield return Wait.Seconds(LineSeconds - SlideSeconds);
        ShowPop();
    }

    Label Words => Speaking.Transform.Find("talk")!.Object.Get<Label>()!;

    public void FirstDialog()
    {
        m_ScaleParent.Transform.LocalPosition = mOriginPosition;
        if (isTwo)
            _portraits.CreateAvaterBoy();
        else
            _portraits.CreateAvaterGirl();
        Tween.MoveAxis(Speaking, Axis.X, isTwo ? HeSpeaks : SheSpeaks, SlideSeconds).With(Ease.OutBack);
    }

    /// <summary>The line is over: by itself, or because somebody taps. Once.</summary>
    public void ShowPop()
    {
        if (_lineIsOver || _isOver)
            return;
        _lineIsOver = true;
        tempCoroutine?.Stop();
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        Tween.Scale(Words.Object, Vector3.Zero, BubbleSeconds).Then(LeaveSpeaker);
        Run(CleanUp());
    }

    void LeaveSpeaker()
    {
        var gone = Tween.MoveAxis(Speaking, Axis.X, isTwo ? HeIsGone : SheIsGone, SlideSeconds).With(Ease.InQuad);
        if (!isTwo)
            gone.Then(ShowAnim);
    }

    IEnumerator CleanUp()
    {
        yield return Wait.Seconds(1.1f);
        _portraits.Clear();
        _line.ActiveSelf = false;
        yield return Wait.Seconds(0.8f);
        if (isTwo)
            ClosePopup();
        else if (m_RoleRoot.ActiveSelf && !_isOver)
            ShowHandTip(handPosition);
    }

    /// <summary>The phone swings up, a little askew, and buzzes.</summary>
    public void ShowAnim()
    {
        if (_isOver)
            return;
        m_ScaleParent.Transform.LocalPosition = mOriginPosition;
        m_ScaleParent.Transform.LocalScale = Vector3.One;
        m_ScaleParent.Transform.LocalAngles = new(0, 0, 9);
        Tween.Turn(m_ScaleParent, new(0, 0, 0), mNormalAniTime + 0.3f).With(Ease.OutBack).Unscaled();
        Tween.Move(m_ScaleParent, mTargetPosition, mNormalAniTime).With(Ease.OutCubic).Unscaled().Then(() =>
        {
            OnShowFinished();
            Run(Buzz());
            Tween.Turn(_charm, new(0, 0, 16), 0.5f).With(Ease.InOutSine).Repeat(5, backAndForth: true);
            Arrive(mCurRole);
        });
    }

    /// <summary>Twice, and the cards tremble.</summary>
    IEnumerator Buzz()
    {
        LumoAudio.PlaySound("sound_effect/phone_buzz");
        for (var i = 0; i < 2; i++)
        {
            Tween.Turn(m_RoleRoot, new(0, 0, 0.8f), 0.035f).Repeat(6, backAndForth: true);
            yield return Wait.Seconds(0.34f);
        }
        m_RoleRoot.Transform.LocalAngles = Vector3.Zero;
    }

    public void HideAnim() => Tween.Move(m_ScaleParent, mOriginPosition, mNormalAniTime).With(Ease.InOutSine).Unscaled().Then(Leave);

    // ---- the friends ----

    Transform handPosition => curRoleItem.m_CallButton.Transform;

    /// <summary>All cards are there.</summary>
    protected virtual void OnListReady()
    {
    }

    IEnumerator InitUI()
    {
        m_RoleRoot.ActiveSelf = true;
        foreach (var boy in GameContactData.Instance.RoleList)
        {
            var card = GameContactRoleItem.Create(boy, m_RoleRoot.Transform);
            mRoleItemList.Add(card);
            _cards.Add(card);
            yield return null;
        }
        _cards.MoveToIndex(mCurRole);
        _cards.onRelease += OnRelease;
        _cards.Arrived += Arrive;
        OnListReady();
        _faces = ContactFaces.Get();
        foreach (var card in mRoleItemList)
        {
            yield return Wait.Until(() => _faces.Of(card.roleData.name) != null);
            card.m_AvatarImage.Texture = _faces.Of(card.roleData.name);
        }
        if (m_ScaleParent.Transform.LocalPosition == mTargetPosition)
            Arrive(mCurRole);
    }

    void OnRelease(int index)
    {
        mCurRole = index;
        HideHandTip();
        Invite();
    }

    /// <summary>Another friend is in the middle.</summary>
    protected virtual void Invite()
    {
        ShowHandTipC?.Stop();
        ShowHandTipC = Run(PointLater());
    }

    IEnumerator PointLater()
    {
        yield return Wait.Seconds(3);
        if (!isCalling && !_isOver && !_hearts.ActiveSelf)
            ShowHandTip(handPosition);
    }

    protected virtual void Arrive(int index)
    {
        if (isCalling || _isOver || index >= mRoleItemList.Count)
            return;
        mRoleItemList[index].Arrive();
        _faces?.Greet(mRoleItemList[index].roleData.name);
    }

    protected void Choose(int index)
    {
        _cards.MoveToIndex(index);
        mCurRole = index;
    }

    public void ShowHandTip(Transform target)
    {
        m_HandTip.Object.ActiveSelf = true;
        var at = m_HandTip.Transform.Parent!.ToLocal(target.Position);
        m_HandTip.Press(at.X, at.Y);
    }

    public void HideHandTip()
    {
        m_HandTip.Object.ActiveSelf = false;
        m_HandTip.Transform.LocalPosition = m_HandTip.Transform.LocalPosition with { X = -2000 };
    }

    void ShowOrHideHand(Transform? target)
    {
        if (target != null)
            ShowHandTip(target);
        else
            HideHandTip();
    }

    // ---- the call ----

    public virtual void OnLumoUIButtonClick(LumoUINormalButton button)
    {
        ShowHandTipC?.Stop();
        HideHandTip();
        if (button.ButtonKey != "CallButton")
            return;
        if (!GameContactData.Instance.recordModel.callButtonClicked)
            GameContactData.Instance.recordModel.callButtonClicked = true;
        PlaceCall();
    }

    void PlaceCall()
    {
        if (isCalling || _isOver || _hearts.ActiveSelf)
            return;
        isCalling = true;
        _faces?.Rest();
        var boy = curRoleItem.roleData;
        m_CallCtrl.m_BoyAvatarImage.Texture = _faces?.Of(boy.name);
        Run(m_CallCtrl.Call(boy, [Ask(boy)], [AnswerOf(boy)], true, () => OnCalled(boy)));
    }

    protected virtual string Ask(ContactRoleData boy) => GameLocalization.Get("txt_party_dailogue_player_02");

    /// <summary>His own words, if he has some.</summary>
    protected virtual string AnswerOf(ContactRoleData boy)
    {
        const string common = "txt_party_dailogue_boy_01";
        return LumoLocalization.Exists($"{common}_{boy.name}") ? GameLocalization.Get($"{common}_{boy.name}") : GameLocalization.Get(common);
    }

    /// <summary>No friend to choose, only a call; then the phone goes.</summary>
    protected void JustCall(ContactRoleData boy, string line)
    {
        if (isCalling)
            return;
        isCalling = true;
        _line.ActiveSelf = false;
        ShowAnim();
        Run(m_CallCtrl.Call(boy, [line], [""], false, () =>
        {
            isCalling = m_CallCtrl.Object.ActiveSelf = false;
            CloseBtnClick();
        }));
    }

    void OnCalled(ContactRoleData boy)
    {
        GameContactData.Instance.recordModel.curRole = boy.name;
        isCalling = false;
        m_CallCtrl.m_Root.ActiveSelf = false;
        curRoleItem.m_CallButton.ActiveSelf = false;
        _hearts.ActiveSelf = true;
        _faces?.Greet(boy.name);
        var hearts = Object.Get<HeartControl>()!;
        hearts.m_TargetTrans = curRoleItem.m_RoleHeartCtrl!.m_HeartIconObject.Transform;
        hearts.FlyHeart(boy, Hearts, Won);
    }

    /// <summary>A message was sent to him.</summary>
    void OnTextClick(ContactMsgTextType type)
    {
        if (mRoleItemList.Count == 0)
            return;
        curRoleItem.roleData.getMsgNumber++;
        GameContactData.Instance.Save();
    }

    // ---- the end: one dance, or the way home ----

    protected override void OnButtonClickWithButtonId(LumoUIButtonID buttonID)
    {
        if (buttonID == LumoUIButtonID.Popup_Close && !isCalling)
            ClosePop();
    }

    IEnumerator LetHimCheer()
    {
        yield return Wait.Seconds(CheerSeconds);
        ClosePop();
    }

    public void ClosePop()
    {
        if (!End())
            return;
        if (!isTwo)
            Dance?.Invoke();
        Tween.Cancel(m_ScaleParent);
        Tween.Scale(m_ScaleParent, Vector3.Zero, mNormalAniTime).With(Ease.InOutSine).Unscaled().Then(Leave);
        if (Transform.Find("Dim") is { } dim)
            Tween.Fade(dim.Object, 0, mNormalAniTime).Unscaled();
    }

    /// <summary>Whoever asks first decides how it ends; hearts that still fly are his.</summary>
    bool End()
    {
        if (_isOver)
            return false;
        _isOver = true;
        HideHandTip();
        Object.Get<HeartControl>()!.GiveRest();
        tempCoroutine?.Stop();
        _portraits.Clear();
        _line.ActiveSelf = m_CloseBtnObject.ActiveSelf = _hearts.ActiveSelf = false;
        return true;
    }

    void Leave()
    {
        m_ModaleView?.Close();
        popupClosedSignal.Dispatch(m_PopupKey);
        onClose?.Invoke();
    }

    protected override void CloseBtnClick()
    {
        if (isCalling || !End())
            return;
        onClose = () =>
        {
            if (showCall)
                GameContactData.Instance.SetDefaultRole();
            OnChooseContactEvent?.Invoke(false);
        };
        base.CloseBtnClick();
    }

    /// <summary>His thanks can only be cut short; they lead on anyway.</summary>
    protected override bool OnBackButtonPress()
    {
        if (!isTwo || m_MainController is { TouchEnable: false })
            return base.OnBackButtonPress();
        ShowPop();
        return true;
    }

    protected override void ClosePopup()
    {
        base.ClosePopup();
        LumoMainController.EnterScene(WayOn);
        LumoMainController.Instance!.TouchEnable = true;
    }

    protected virtual LumoSceneID WayOn => isTwo && gameGlobalData.FirstTimeFlowFinished ? LumoSceneID.SkiEquipment : LumoSceneID.Map;

    protected override void OnDestroyed()
    {
        _faces.OrNone()?.Object.Destroy();
        base.OnDestroyed();
    }
}
