/*
 * Keeps one popup current and decides what becomes of the others. Add either queues a handle or
 * moves the current one to the stack and opens the new one. An opened handle reports its end to
 * OnCloseComplete, which destroys it and, if it was current, lets ShowNext bring back the top of
 * the stack or open the oldest waiting one. InitService finds the canvas that gives popups their
 * parent and the mask.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;
using SnowTown.Presentation.Pooling;

namespace SnowTown.Presentation.Modals;

/// <summary>One popup is current; others wait in a queue or lie on a stack behind it. The stack comes back first.</summary>
[Needs(typeof(ObjectPool))]
public sealed class ModalityManager : MonoService, IModalityManager
{
    readonly List<IModalHandle> _queueModals = [];
    /// <summary>
    /// Opened popups that another one has covered, the latest last.
    /// </summary>
    readonly List<IModalHandle> _sustainedModals = [];
    IModalHandle? _current;
    IModalsCanvas? _modalsCanvas;
    SceneObject? _modalsParent;

    public bool IsModalPresent => _current != null;
    public string ModalName => _current?.Name ?? "";

    public IModalHandle Add(IModalHandle handle, bool isOverriding = false, bool isStacking = false)
    {
        // Stacking without overriding doesn't wait either; it hides the current popup just as
        // overriding alone does.
        if (_current != null && !isStacking && !isOverriding)
        {
            _queueModals.Add(handle);
            return handle;
        }
        if (_current != null)
            Sustain(_current, staysVisible: isStacking && isOverriding);
        Open(handle);
        return handle;
    }

    public void CloseAllModals()
    {
        // The waiting ones first, or the current one's end would bring them up.
        _queueModals.Clear();
        // Works on a copy, because a handle may finish inside Close and then leaves the list in
        // OnCloseComplete.
        foreach (var handle in _sustainedModals.ToList())
            handle.Close();
        _current?.Close();
    }

    protected override IEnumerator InitService(IServiceResolver resolver)
    {
        _modalsParent = Object.Get<Canvas>(Search.Below)?.Object;
        if (_modalsParent == null)
            CoreLogger.LogError("ModalsService", "cannot find parent canvas in scene");
        _modalsCanvas = _modalsParent?.GetComponentOrInterface<IModalsCanvas>();
        if (_modalsCanvas != null)
            _modalsCanvas.MaskClickEvent += OnMaskClickEvent;
        return EnumerableAction.NullAction();
    }

    void Sustain(IModalHandle handle, bool staysVisible)
    {
        // First onto the stack: one that is just closing leaves it again while it moves away.
        _current = null;
        _sustainedModals.Add(handle);
        if (!staysVisible)
            handle.MoveToBackground();
    }

    void Open(IModalHandle handle)
    {
        // Set before opening: a handle that fails reports its end inside Open, and OnCloseComplete
        // shows the next popup only if the failed one is current.
        _current = handle;
        UpdateMask();
        handle.Parent = _modalsParent;
        handle.CloseCompleteEvent += OnCloseComplete;
        handle.Open();
    }

    void OnCloseComplete(IModalHandle handle)
    {
        handle.CloseCompleteEvent -= OnCloseComplete;
        // Done before the next popup opens, so a pooled instance is free for it to use.
        handle.Destroy();
        _sustainedModals.Remove(handle);
        if (_current == handle)
        {
            _current = null;
            ShowNext();
        }
    }

    void ShowNext()
    {
        // If B overrides A while C waits, the end of B brings back A, and C opens only after A has
        // closed.
        if (_sustainedModals.Count > 0)
        {
            _current = _sustainedModals[^1];
            _sustainedModals.RemoveAt(_sustainedModals.Count - 1);
            UpdateMask();
            _current.RetunToForeground();
        }
        else if (_queueModals.Count > 0)
        {
            var next = _queueModals[0];
            _queueModals.RemoveAt(0);
            Open(next);
        }
        else
        {
            _modalsCanvas?.HideMask();
        }
    }

    /// <summary>Once dark, the scene stays dark below whatever opens over a popup.</summary>
    void UpdateMask()
    {
        // Needs _current to be set already, as both callers do.
        if (_sustainedModals.Append(_current!).Any(handle => handle.MaskType != IModalMaskType.NonMasked))
            _modalsCanvas?.ShowMask();
        else
            _modalsCanvas?.HideMask();
    }

    void OnMaskClickEvent()
    {
        // Only the current popup counts: with a Masked one on top, a tap does nothing, even if the
        // one below would close on it.
        if (_current?.MaskType == IModalMaskType.CloseOnOutSideTap)
            _current.Close();
    }
}
