/*
 * Switches the mask object on and off and passes on clicks from its button, which the modality
 * manager uses to close a popup.
 */
namespace SnowTown.Presentation.Modals;

public interface IModalsCanvas
{
    event Action? MaskClickEvent;
    void ShowMask();
    void HideMask();
}

/// <summary>The dim sheet behind the popups.</summary>
public sealed class ModalsCanvas : SceneComponent, IModalsCanvas
{
    public SceneObject? mask;

    public event Action? MaskClickEvent;

    public void ShowMask() => Show(true);
    public void HideMask() => Show(false);

    protected override void OnWake()
    {
        // Finds the button even if the mask starts switched off.
        if (mask?.Get<Button>(Search.Inactive) is { } button)
            button.Clicked += () => MaskClickEvent?.Invoke();
    }

    void Show(bool shown)
    {
        if (mask.Exists())
            mask.ActiveSelf = shown;
    }
}
