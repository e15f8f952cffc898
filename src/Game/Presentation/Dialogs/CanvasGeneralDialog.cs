using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Modals;

namespace SnowTown.Presentation.Dialogs;

/// <summary>Lays the message popup out from its data. Every button closes it after its action.</summary>
public sealed class CanvasGeneralDialog : BaseModalView, IModalDataReceiver<GeneralDialogData>
{
    public Button closeBtn = null!;
    public SceneObject titleContainer = null!;
    public SceneObject messageContainer = null!;
    public SceneObject imageContainer = null!;
    public SceneObject buttonsContainer = null!;
    public SceneObject buttonsLayeout = null!;
    public ObjectTemplate buttonPrefab = null!;

    public void SetData(GeneralDialogData data)
    {
        closeBtn.Object.ActiveSelf = data.hasCloseButton;
        ShowText(titleContainer, data.title);
        ShowText(messageContainer, data.message);
        ShowImage(data.imagePrefabPath);
        DestroyChildren(buttonsLayeout);
        buttonsContainer.ActiveSelf = data.buttons.Count > 0;
        foreach (var button in data.buttons)
            AddButton(button);
    }

    public void Close() => CloseModalView();
    public void OnCloseClick() => Close();

    protected override void AddListeners()
    {
        base.AddListeners();
        closeBtn.Clicked += OnCloseClick;
    }

    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        closeBtn.Clicked -= OnCloseClick;
    }

    static void ShowText(SceneObject container, string? text)
    {
        container.ActiveSelf = !text.IsNullOrEmpty();
        container.Get<Label>(Search.Below | Search.Inactive)!.Text = text ?? "";
    }

    void ShowImage(string? path)
    {
        var template = path.IsNullOrEmpty() ? null : GameApplication.Instance?.AssetManager.GetResource<ObjectTemplate>(path);
        if (template == null && !path.IsNullOrEmpty())
            CoreLogger.LogWarning("CanvasGeneralDialogController", $"InsertImage prefab{path} not found");
        DestroyChildren(imageContainer);
        template?.Create(imageContainer.Transform);
        imageContainer.ActiveSelf = template != null;
    }

    void AddButton(BasicDialogButtonData data)
    {
        var button = buttonPrefab.Create(buttonsLayeout.Transform);
        if (button.Get<Label>(Search.Below) is { } caption)
            caption.Text = data.caption;
        button.Get<Button>()!.Clicked += () =>
        {
            data.Dispatch();
            Close();
        };
    }

    static void DestroyChildren(SceneObject parent)
    {
        for (var i = parent.Transform.Children.Count - 1; i >= 0; i--)
            parent.Transform.Children[i].Object.Destroy();
    }
}
