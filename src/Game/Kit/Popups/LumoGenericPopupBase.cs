using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Kit.Popups;

/// <summary>
/// The base of the game's popups: it grows out of nothing, tells everybody by its key that it is there, and goes by its close
/// button, the back key or when all popups are asked to close.
/// </summary>
public abstract class LumoGenericPopupBase : GameView, IBackButtonListener
{
    Picture? _dim;
    float _dimAlpha;
    bool _isClosing, _isBehind;
    Vector3? _source;

    /// <summary>What grows and shrinks.</summary>
    public SceneObject m_ScaleParent = null!;
    public string m_PopupKey = "";
    public bool m_NeedAudio = true;

    /// <summary>Seconds to come, and to go.</summary>
    public float mNormalAniTime = 0.5f;

    /// <summary>Called after it has closed.</summary>
    public Action? onClose;

    protected AppModalView? m_ModaleView;
    protected LumoMainController? m_MainController;

    /// <summary>Moves also while the game is paused.</summary>
    public bool IgnoreTimeScale { get; set; } = true;

    [Inject] public LumoPopupShowSignal popupShowSignal { get; set; } = null!;
    [Inject] public LumoPopupClosedSignal popupClosedSignal { get; set; } = null!;
    [Inject] public LumoRemovePopupSignal m_CloseSignal { get; set; } = null!;
    [Inject] public SoundManager soundManagerPop { get; set; } = null!;
    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public IBackButtonService backButtonService { get; set; } = null!;

    public virtual void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public virtual void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);

    /// <summary>Nobody closes by the key what lies hidden behind another popup.</summary>
    public virtual bool HandleBackButtonPress() => _isClosing || !Object.Active || OnBackButtonPress();

    protected virtual void Init()
    {
        m_ModaleView ??= Object.Get<AppModalView>();
        m_MainController = LumoMainController.Instance;
        _dim = Transform.Find("Dim")?.Object.Get<Picture>();
        _dimAlpha = _dim?.Color.A ?? 0;
    }

    protected virtual void Clean() => m_ModaleView = null;

    /// <summary>
    /// For <see cref="Init"/>: it comes out of the button that opened it, if that is there, and goes back into it.
    /// </summary>
    protected void ComeOutOf(string button)
    {
        if (SceneObject.Find(button) is { } source)
            _source = m_ScaleParent.Transform.Parent!.ToLocal(source.Transform.Position);
    }

    protected virtual void ShowPopup()
    {
        if (_isClosing)   // she didn't wait for it
            return;
        if (m_NeedAudio)
            soundManagerPop.PlaySound(["showPopupAudio"], SoundLayer.Main, isLooping: false);
        m_ScaleParent.Transform.LocalScale = Vector3.Zero;
        m_ScaleParent.Transform.LocalPosition = _source ?? m_ScaleParent.Transform.LocalPosition;
        if (_dim != null && !IsOverAnother)
            _dim.Color = _dim.Color.WithAlpha(0);
        Object.ActiveSelf = true;
        Move(1, OnShowFinished);
    }

    protected virtual void OnShowFinished()
    {
    }

    /// <summary>Whoever asks twice gets one end.</summary>
    protected virtual void CloseBtnClick()
    {
        if (_isClosing)
            return;
        _isClosing = true;
        Move(0, ClosePopup);
    }

    protected virtual void ClosePopup()
    {
        _isClosing = true;
        m_ModaleView?.Close();
        popupClosedSignal.Dispatch(m_PopupKey);
        onClose?.Invoke();
    }

    protected virtual void OnUIButtonClick(LumoUINormalButton button)
    {
        if (!Object.Active || _isClosing)
            return;
        if (button.UseButtonID)
            OnButtonClickWithButtonId(button.ButtonID);
        else
            OnButtonClickWithButtonName(button.ButtonKey ?? "");
    }

    protected virtual void OnButtonClickWithButtonId(LumoUIButtonID buttonID)
    {
        if (buttonID == LumoUIButtonID.Popup_Close)
            CloseBtnClick();
    }

    protected virtual void OnButtonClickWithButtonName(string buttonName)
    {
    }

    /// <summary>The key is always taken: what lies below mustn't react to it.</summary>
    protected virtual bool OnBackButtonPress()
    {
        if (m_MainController is not { TouchEnable: false })
            CloseBtnClick();
        return true;
    }

    /// <summary>For popups whose back key does what one of their buttons does.</summary>
    protected bool PressByBackButton(LumoUINormalButton? button)
    {
        if (m_MainController is { TouchEnable: false })
            return true;
        uiButtonClickSignal.Dispatch(button!);   // first: a popup that closes hears no clicks
        CloseBtnClick();
        return true;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnUIButtonClick);
        Listen(m_CloseSignal, CloseBtnClick);
        SubscribeToBackButtonEvent();
    }

    protected override void RemoveListeners()
    {
        UnSubscribeFromBackButtonEvent();
        base.RemoveListeners();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Init();
        ShowPopup();
        popupShowSignal.Dispatch(m_PopupKey);
    }

    protected override void OnDisabled()
    {
        _isBehind = m_ModaleView != null && !_isClosing;
        base.OnDisabled();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_isBehind)
            return;
        _isBehind = false;
        m_ScaleParent.PopIn();
        OnReturned();
    }

    /// <summary>
    /// Another popup lay over it and has gone. With its coming all routines here ended: what they still had to do begins anew.
    /// </summary>
    protected virtual void OnReturned()
    {
    }

    /// <summary>The scene stays dark then.</summary>
    bool IsOverAnother => Transform.Parent?.Object.GetAll<LumoGenericPopupBase>(Search.Below | Search.Inactive)
        .Any(popup => popup._isBehind) == true;

    protected override void OnDestroyed()
    {
        Clean();
        base.OnDestroyed();
    }

    /// <summary>The panel grows to its size or shrinks to nothing; the scene behind it darkens or lights up.</summary>
    void Move(float to, Action then)
    {
        Tween.Cancel(m_ScaleParent);
        Keep(Tween.Scale(m_ScaleParent, new(to), mNormalAniTime).With(Ease.InOutSine).Then(then));
        if (_dim.Exists() && !IsOverAnother)
            Keep(Tween.Fade(_dim.Object, to * _dimAlpha, mNormalAniTime));
        if (_source is { } source)
            Keep(Tween.Move(m_ScaleParent, to > 0 ? Vector3.Zero : source, mNormalAniTime).With(Ease.InOutSine));

        void Keep(Tween motion)
        {
            if (IgnoreTimeScale)
                motion.Unscaled();
        }
    }
}
