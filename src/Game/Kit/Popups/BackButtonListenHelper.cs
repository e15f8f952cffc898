using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;

namespace SnowTown.Kit.Popups;

/// <summary>Something that the back key closes, without being a popup of the kit.</summary>
public interface IBackButtonOwner
{
    bool IsShowed { get; }

    /// <summary>It wants the key, also while it is just coming or going.</summary>
    bool IsBackButtonHeld { get; }
    void TriggerCloseButton();
}

/// <summary>Brings the back key to the <see cref="IBackButtonOwner"/> on the same object.</summary>
public class BackButtonListenHelper : GameView, IBackButtonListener
{
    public enum ListenStartPoint
    {
        OnRegister = 0,
        OnStart = 1,
        AfterStart = 2,
    }

    /// <summary>Who begins to listen later is asked earlier.</summary>
    public ListenStartPoint _listenStartPoint = ListenStartPoint.OnRegister;

    bool _isListening;
    IBackButtonOwner? _owner;

    [Inject] public IBackButtonService BackButtonService { get; set; } = null!;

    IBackButtonOwner? Owner => _owner ??= Object.Get<IBackButtonOwner>();

    public void RegisterListener(ListenStartPoint startPoint)
    {
        if (_isListening || startPoint != _listenStartPoint)
            return;
        SubscribeToBackButtonEvent();
        _isListening = true;
    }

    public void UnRegisterListener()
    {
        if (!_isListening)
            return;
        UnSubscribeFromBackButtonEvent();
        _isListening = false;
    }

    public virtual void SubscribeToBackButtonEvent() => BackButtonService.AddListener(this);
    public virtual void UnSubscribeFromBackButtonEvent() => BackButtonService.RemoveListener(this);

    public virtual bool HandleBackButtonPress()
    {
        if (Owner is not { IsBackButtonHeld: true } owner)
            return false;
        if (owner.IsShowed)
            owner.TriggerCloseButton();
        return true;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        RegisterListener(ListenStartPoint.OnRegister);
    }

    protected override void RemoveListeners()
    {
        UnRegisterListener();
        base.RemoveListeners();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RegisterListener(ListenStartPoint.OnStart);
        Run(LumoWait.WaitForFrame(1, () => RegisterListener(ListenStartPoint.AfterStart)));
    }
}
