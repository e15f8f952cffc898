using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look.Parts;
using SnowTown.Phone.Call;
using SnowTown.Phone.Model;
using SnowTown.Presentation.Texts;
using SnowTown.Records;

namespace SnowTown.Phone.Popup;

/// <summary>
/// The phone at the party. She asks who will dance with her, the child calls a friend, and when the last heart has reached him
/// the dance begins. Afterwards he says thanks, and the visit is over.
/// </summary>
public partial class GameContactPopup : LumoGenericPopupBase
{
    const float CheerSeconds = 0.6f;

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
    OpeningLine _opening = null!;
    SceneObject _charm = null!, _hearts = null!;
    ContactFaces? _faces;
    Routine? tempCoroutine, ShowHandTipC;
    int mCurRole;
    bool _isOver;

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

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnLumoUIButtonClick);
        Listen(LumoSignals.OnContactCallTalkTextButtonClick, _ => CountMessage());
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
        _opening.Object.Add<Button>().Clicked += ShowPop;
        if (isTwo)
            tempCoroutine = Run(Open());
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
        tempCoroutine = Run(Open());
        Run(InitUI());
    }

    IEnumerator Open()
    {
        FirstDialog();
        yield return _opening.Say(GameLocalization.Get(isTwo ? "txt_party_thanks" : "txt_party_dailogue_player_01"));
        ShowPop();
    }

    public void FirstDialog()
    {
        m_ScaleParent.Transform.LocalPosition = mOriginPosition;
        _opening.LeanIn(isHis: isTwo);
    }

    /// <summary>The line is over: by itself, or because somebody taps. Once, and not before it has begun.</summary>
    public void ShowPop()
    {
        if (tempCoroutine == null || _opening.IsOver || _isOver)
            return;
        tempCoroutine.Stop();
        _opening.Leave(then: () =>
        {
            if (!isTwo)
                ShowAnim();
        });
        Run(CleanUp());
    }

    IEnumerator CleanUp()
    {
        yield return Wait.Seconds(1.1f);
        _opening.Clear();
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
            if (Object.Active)   // something else may have come before it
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

    public void HideAnim() => Tween.Move(m_ScaleParent, mOriginPosition, mNormalAniTime).With(Ease.InOutSine).Unscaled()
        .Then(Leave);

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
        _opening.Clear();
        m_CloseBtnObject.ActiveSelf = _hearts.ActiveSelf = false;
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

    protected virtual LumoSceneID WayOn =>
        isTwo && gameGlobalData.FirstTimeFlowFinished ? LumoSceneID.SkiEquipment : LumoSceneID.Map;

    protected override void OnDestroyed()
    {
        _faces.OrNone()?.Object.Destroy();
        base.OnDestroyed();
    }
}
