using SnowTown.Kit.Sounds;
using SnowTown.Kit.Values;
using SnowTown.Presentation;

namespace SnowTown.Kit.Buttons;

/// <summary>When a button is heard.</summary>
public enum AudioPlayType
{
    PressDown = 0,
    Click = 1,
}

/// <summary>
/// The kit's button: it grows below the finger and clicks. It has a name, and every click is told to the scene and to all
/// popups.
/// </summary>
public class LumoUINormalButton : GameView, IPointerDown, IPointerUp, IPointerClick
{
    const float PressSeconds = 0.15f;
    const float Unseen = 0.05f;

    public LumoUIButtonIDProperty buttonId = new();
    public LumoOptionalFloatProperty pressScale = new(1.1f);
    public LumoOptionalSpriteProperty pressSprite = new();
    public bool handleClick = true;
    public LumoUIButtonAudioProperty clickAudio = new();
    public AudioPlayType audioPlayType = AudioPlayType.PressDown;

    /// <summary>The picture that changes; without one the first below the button.</summary>
    public Picture? m_MainImage;

    protected Vector3 m_OriginalScale = Vector3.One;
    protected Sprite? m_OriginalSprite;
    Tween _press;
    bool _isHeld;

    /// <summary>In the order added.</summary>
    public event Action<LumoUINormalButton>? OnClickEvent;

    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public LumoUIButtonTriggerClickSignal uiButtonTriggerClickSignal { get; set; } = null!;

    public Picture? MainImage => m_MainImage;
    public Camera? uiCamera => m_MainImage?.Object.Get<Canvas>(Search.Above)?.Camera;

    public bool UseButtonID => buttonId.FirstUsed;

    public LumoUIButtonID ButtonID
    {
        get => buttonId.First;
        set => buttonId = new(value);
    }

    public string? ButtonKey
    {
        get => buttonId.Second;
        set => buttonId = new(value!);
    }

    public virtual bool IsTouchEnabled => LumoMainController.Instance?.TouchEnable == true;

    public void OnButtonClick()
    {
        if (IsTouchEnabled && handleClick)
            OnClick();
    }

    public void PlayTapSound()
    {
        if (clickAudio.FirstUsed)
            LumoAudio.PlaySoundAt(Object, clickAudio.First);
        else
            LumoAudio.PlaySoundAt(Object, clickAudio.Second ?? "");
    }

    /// <summary>A press counts only while touches do; a release always gives the button back its look.</summary>
    protected virtual void OnButtonPress(bool press)
    {
        if (press && !IsTouchEnabled)
            return;
        if (press && audioPlayType == AudioPlayType.PressDown)
            PlayTapSound();
        ShowPress(press);
    }

    protected virtual void SwitchSpriteOnPress(bool press)
    {
        if (m_MainImage.Exists())
            m_MainImage.Sprite = press ? pressSprite.Value : m_OriginalSprite;
    }

    protected virtual void OnClick()
    {
        if (audioPlayType == AudioPlayType.Click)
            PlayTapSound();
        uiButtonClickSignal.Dispatch(this);
        OnClickEvent?.Invoke(this);
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        // Who is just growing out of nothing is meant to be seen.
        if (Transform.LocalScale.X > Unseen)
            m_OriginalScale = Transform.LocalScale;
        m_MainImage ??= Object.Get<Picture>(Search.Below | Search.Inactive);
        m_OriginalSprite = m_MainImage?.Sprite;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonTriggerClickSignal, OnTriggerClick);
    }

    /// <summary>The finger that held it can't let it go any more.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_isHeld && !IsDestroyed)
            ShowPress(false);
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => OnButtonPress(true);
    void IPointerUp.OnPointerUp(PointerEvent e) => OnButtonPress(false);
    void IPointerClick.OnPointerClick(PointerEvent e) => OnButtonClick();

    /// <summary>The game itself may click while the player can't.</summary>
    void OnTriggerClick(LumoUIButtonIDProperty id)
    {
        if (handleClick && buttonId.ValueIsEquals(id))
            OnClick();
    }

    void ShowPress(bool press)
    {
        _isHeld = press;
        if (pressScale.Used)
        {
            _press.Cancel();
            _press = Tween.Scale(Object, m_OriginalScale * (press ? pressScale.Value : 1), PressSeconds).With(Ease.Linear)
                .Unscaled();
        }
        if (pressSprite.Used)
            SwitchSpriteOnPress(press);
    }
}
