/*
 * Connects a popup's AppModalView with the back key and the modal signals. When the view joins its
 * context, AddListeners hooks the events: opening starts listening to the key, closing stops it,
 * and the end of each motion sends a signal with the popup's id. RemoveListeners undoes this when
 * the view ends.
 */
using SnowTown.Presentation.BackButton;

namespace SnowTown.Presentation.Modals;

/// <summary>What a popup does beside opening and closing: the back key closes it, and the game hears of both.</summary>
[Needs(typeof(AppModalView))]
public class BaseModalView : GameView, IBackButtonListener
{
    protected AppModalView _appModalView = null!;

    [Inject] public IBackButtonService backButtonService { get; set; } = null!;
    [Inject] public ModalClosedSignal modalClosedSignal { get; set; } = null!;
    [Inject] public ModalOpenedSignal modalOpenedSignal { get; set; } = null!;

    public virtual string GetId() => Object.Name;
    public void CloseModalView() => _appModalView.Close();
    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);

    /// <summary>
    /// Closes through the view, so the closing motion and events run as usual. The result is true
    /// even when the popup is already closing and the call changes nothing.
    /// </summary>
    public virtual bool HandleBackButtonPress()
    {
        CloseModalView();
        return true;
    }

    protected override void OnWake()
    {
        // Must come before the base call, which may join a context at once and so run
        // AddListeners, where this field is used.
        _appModalView = Object.Get<AppModalView>()!;
        base.OnWake();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        _appModalView.OpenEvent += SubscribeToBackButtonEvent;
        _appModalView.OpenCompleteEvent += OnModalOpenComplete;
        // Added before OnModalCloseComplete, so the key is given up before the closed signal goes
        // out.
        _appModalView.CloseCompleteEvent += UnSubscribeFromBackButtonEvent;
        _appModalView.CloseCompleteEvent += OnModalCloseComplete;
    }

    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        _appModalView.OpenEvent -= SubscribeToBackButtonEvent;
        _appModalView.OpenCompleteEvent -= OnModalOpenComplete;
        _appModalView.CloseCompleteEvent -= UnSubscribeFromBackButtonEvent;
        _appModalView.CloseCompleteEvent -= OnModalCloseComplete;
        // One that ends while it is open, with its scene, mustn't keep the key.
        UnSubscribeFromBackButtonEvent();
    }

    protected virtual void OnModalOpenComplete() => modalOpenedSignal.Dispatch(GetId());
    protected virtual void OnModalCloseComplete() => modalClosedSignal.Dispatch(GetId());
}
