namespace SnowTown.Presentation.Modals;

/// <summary>A popup whose contents have a motion of their own, after the panel has opened and before it closes.</summary>
[Needs(typeof(StateMachine))]
[Needs(typeof(AppModalView))]
public class GameModalView : MainView
{
    public const string OPEN_TRIGGER = "openPanel";
    public const string CLOSE_TRIGGER = "closePanel";

    AppModalView _appModalView = null!;
    StateMachine _animator = null!;

    public void Close() => _animator.Fire(CLOSE_TRIGGER);

    /// <summary>Called by the closing clip at its end.</summary>
    public void OnCloseAnimationComplete() => _appModalView.Close();

    protected override void OnWake()
    {
        _appModalView = Object.Get<AppModalView>()!;
        _animator = Object.Get<StateMachine>()!;
        base.OnWake();
    }

    protected override void AddListeners()
    {
        _appModalView.OpenCompleteEvent += OnOpened;
        _animator.Event += OnAnimationEvent;
    }

    protected override void RemoveListeners()
    {
        _appModalView.OpenCompleteEvent -= OnOpened;
        _animator.Event -= OnAnimationEvent;
    }

    void OnOpened() => _animator.Fire(OPEN_TRIGGER);

    void OnAnimationEvent(string call)
    {
        if (call == nameof(OnCloseAnimationComplete))
            OnCloseAnimationComplete();
    }
}

public sealed class InnerPopUpHideHudElementsSignal : Signal<bool>;

/// <summary>A panel inside a screen, without a handle: moves in and out, with a mask and a hidden score bar if wanted.</summary>
[Needs(typeof(StateMachine))]
public sealed class InnerPopUpOpenClose : GameView
{
    public SceneObject? maskGameObject;
    public bool hideHudElements;

    [Inject] public InnerPopUpHideHudElementsSignal hideHudElementsSignal { get; set; } = null!;

    public void OpenPanel() => Show(true);
    public void ClosePanel() => Show(false);

    void Show(bool open)
    {
        Object.Get<StateMachine>()!.Fire(open ? GameModalView.OPEN_TRIGGER : GameModalView.CLOSE_TRIGGER);
        if (maskGameObject.Exists())
            maskGameObject.ActiveSelf = open;
        if (hideHudElements)
            hideHudElementsSignal.Dispatch(open);
    }
}
