/*
 * Carries the texts, picture path and buttons of one message popup from the code that asks for it
 * to the receiver of the modal data. A button entry acts through Dispatch, and its subclass
 * decides whether that runs a delegate or sends a signal.
 */
namespace SnowTown.Presentation.Dialogs;

/// <summary>What a message popup shows. Empty texts and pictures leave no gap.</summary>
public sealed class GeneralDialogData
{
    public string? title = "Title";
    public string? message = "Message";
    public string? imagePrefabPath = "";
    public bool hasCloseButton = true;
    public List<BasicDialogButtonData> buttons = [];
}

/// <summary>Only closes the dialog.</summary>
public class BasicDialogButtonData(string caption = "Caption")
{
    public string caption = caption;

    public virtual void Dispatch()
    {
    }
}

public sealed class DialogButtonData(string caption = "Caption", Action? action = null) : BasicDialogButtonData(caption)
{
    public Action? dispatchAction = action;

    public override void Dispatch() => dispatchAction?.Invoke();
}

public sealed class SignalDialogButtonData(string caption = "Caption", ISignal? signal = null, object?[]? args = null)
    : BasicDialogButtonData(caption)
{
    public ISignal? signal = signal;
    public object?[]? args = args;

    /// <summary>
    /// Missing arguments go out as an empty array rather than null; without a signal nothing is
    /// sent.
    /// </summary>
    public override void Dispatch() => signal?.DispatchUntyped(args ?? []);
}
