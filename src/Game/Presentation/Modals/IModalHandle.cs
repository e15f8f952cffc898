namespace SnowTown.Presentation.Modals;

/// <summary>One popup that was asked for, from its template to its end.</summary>
public interface IModalHandle
{
    /// <summary>
    /// The popup has closed, or couldn't open. May come from inside <see cref="Open"/> and <see cref="Close"/>.
    /// </summary>
    event Action<IModalHandle>? CloseCompleteEvent;
    event Action? OpenHandlerEvent;
    event Action? CloseHandlerEvent;
    IModalMaskType MaskType { get; set; }

    /// <summary>What the popup is placed under.</summary>
    SceneObject? Parent { get; set; }
    string Name { get; }
    void Open();
    void Close();
    void MoveToBackground();
    void RetunToForeground();
    void Destroy();
}

/// <summary>On a popup's own object: gets the handle's data before the popup opens.</summary>
public interface IModalDataReceiver<in TData>
{
    void SetData(TData data);
}
