/*
 * Keeps the state of one popup and raises events as it changes. Open and Close set the state and
 * call OnOpen and OnClose, which finish at once here; a subclass can run a motion instead and call
 * OnOpenComplete or OnCloseComplete at its end. Closing ends with the object switched off.
 */
namespace SnowTown.Presentation.Modals;

/// <summary>On every popup's own object: knows whether it is open, and tells when that changes.</summary>
public class AppModalView : SceneComponent
{
    public enum States
    {
        Closed = 0,
        Opening = 1,
        Open = 2,
        Closing = 3,
    }

    bool _isInBackground;

    public event Action? CloseCompleteEvent;
    public event Action? OpenCompleteEvent;
    public event Action? OpenEvent;

    public States State { get; set; }
    public bool IsOpen => State != States.Closed;

    public void Open()
    {
        if (State is States.Opening or States.Open)
            return;
        Object.ActiveSelf = true;
        State = States.Opening;
        OpenEvent?.Invoke();
        OnOpen();
    }

    /// <summary>While it is still opening or in the background it closes without ado.</summary>
    public void Close()
    {
        if (State == States.Closing)
            return;
        // Must be read before State changes on the next line, or the check for Opening would fail.
        var atOnce = State == States.Opening || _isInBackground;
        State = States.Closing;
        if (atOnce)
            OnCloseComplete();
        else
            OnClose();
    }

    public virtual void RetunToForeground()
    {
        if (State == States.Closing)
            return;
        _isInBackground = false;
        Object.ActiveSelf = true;
    }

    public virtual void MoveToBackground()
    {
        if (State == States.Closing)
        {
            // A popup sent away while closing finishes now, so CloseCompleteEvent comes from
            // inside this call.
            OnCloseComplete();
            return;
        }
        _isInBackground = true;
        Object.ActiveSelf = false;
    }

    protected virtual void OnOpen() => OnOpenComplete();

    protected virtual void OnOpenComplete()
    {
        State = States.Open;
        OpenCompleteEvent?.Invoke();
    }

    protected virtual void OnClose() => OnCloseComplete();

    protected virtual void OnCloseComplete()
    {
        // State and object are settled before the event, since its listeners may release or
        // destroy the popup.
        State = States.Closed;
        Object.ActiveSelf = false;
        CloseCompleteEvent?.Invoke();
    }
}
