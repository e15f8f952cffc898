/*
 * Gives the jump popups their showing, closing and back key handling. A popup listens to the back
 * button from AddListeners until RemoveListeners. OnStart adds an Invitation aimed at the close
 * button, if there is one, and shows the body unless _showOnStart is off. Show and Close pass the
 * end action on to the tween in _body, and subclasses can override both.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Tweens;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Stories.Guides;

namespace SnowTown.SkiJump.Popups;

/// <summary>Something that interrupts the jumps. The back key clicks its close button, if it has one.</summary>
public abstract class JumpPopup : GameView, IBackButtonListener
{
    public bool _useMask = true, _showOnStart = true;
    public LumoTweenShowOrHide _body = null!;
    public LumoUINormalButton? _closeButton;

    [Inject] public IBackButtonService BackButtonService { get; set; } = null!;
    [Inject] public LumoUIButtonTriggerClickSignal TriggerClickSignal { get; set; } = null!;

    /// <summary>The template it was made from.</summary>
    public string PopupId { get; set; } = "";

    protected override void AddListeners()
    {
        base.AddListeners();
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
        if (_closeButton != null)
            Object.Add<Invitation>(hand => hand.Goal = () => _closeButton.Object);
        if (_showOnStart)
            Show(null);
    }

    public virtual void SubscribeToBackButtonEvent() => BackButtonService.AddListener(this);
    public virtual void UnSubscribeFromBackButtonEvent() => BackButtonService.RemoveListener(this);

    public virtual bool HandleBackButtonPress()
    {
        // Without a close button the key is reported as not handled.
        if (_closeButton == null)
            return false;
        // Only the button's click is signalled here; closing is left to whatever answers that
        // click.
        TriggerClickSignal.Dispatch(_closeButton.buttonId);
        return true;
    }

    public virtual void Show(Action? endAction) => _body.Show(endAction);
    public virtual void Close(Action? endAction) => _body.Hide(endAction);
}
