using SnowTown.Presentation;

namespace SnowTown.Kit.Buttons;

/// <summary>The kit's button: it has a name, and every click is told to the scene and to all popups.</summary>
public class LumoUINormalButton : GameView, IPointerClick
{
    public LumoUIButtonIDProperty buttonId = new();
    public LumoUIButtonAudioProperty clickAudio = new();
    public bool handleClick = true;

    public event Action<LumoUINormalButton>? OnClickEvent;

    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public LumoUIButtonTriggerClickSignal uiButtonTriggerClickSignal { get; set; } = null!;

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

    public virtual void OnPointerClick(PointerEvent e) => OnButtonClick();

    public void OnButtonClick()
    {
        if (IsTouchEnabled && handleClick)
            OnClick();
    }

    protected virtual void OnClick()
    {
        uiButtonClickSignal.Dispatch(this);
        OnClickEvent?.Invoke(this);
    }
}
