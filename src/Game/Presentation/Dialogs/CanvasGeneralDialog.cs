/*
 * Fills the message popup with title, text, picture and buttons from a GeneralDialogData. SetData
 * hides the containers that have no content and rebuilds picture and buttons from templates, so a
 * second call replaces the first. A button made by AddButton dispatches its data and then closes
 * the popup, while closeBtn just closes it.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Assets;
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
    /// <summary>
    /// Without it the later buttons look like the first one.
    /// </summary>
    public ObjectTemplate? otherButtonPrefab;

    /// <summary>Keeps the panel wide enough for its title, and the rest below it.</summary>
    public Area titleRoom = null!;

    public void SetData(GeneralDialogData data)
    {
        closeBtn.Object.ActiveSelf = data.hasCloseButton;
        ShowText(titleContainer, data.title);
        // Needs the title's new text and the container's new state, so it follows ShowText.
        MakeRoomForTitle();
        ShowText(messageContainer, data.message);
        ShowImage(data.imagePrefabPath);
        // Old buttons go first, or a second SetData would add to them.
        DestroyChildren(buttonsLayeout);
        buttonsContainer.ActiveSelf = data.buttons.Count > 0;
        // The first button gets buttonPrefab, the others otherButtonPrefab: of three buttons, the
        // second and third.
        for (var i = 0; i < data.buttons.Count; i++)
            AddButton(data.buttons[i], i == 0 ? buttonPrefab : otherButtonPrefab ?? buttonPrefab);
    }

    public void Close() => CloseModalView();
    public void OnCloseClick() => Close();

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(closeBtn, OnCloseClick);
    }

    void MakeRoomForTitle()
    {
        const float leastWidth = 560, besideText = 150, height = 28;
        var width = titleContainer.Get<Label>(Search.Below | Search.Inactive)!.WidthOfLine + besideText;
        titleRoom.SetSize(Math.Max(leastWidth, width), titleContainer.ActiveSelf ? height : 0);
    }

    static void ShowText(SceneObject container, string? text)
    {
        container.ActiveSelf = !text.IsNullOrEmpty();
        // The label is emptied even when hidden, so that MakeRoomForTitle doesn't measure an old
        // title.
        container.Get<Label>(Search.Below | Search.Inactive)!.Text = text ?? "";
    }

    void ShowImage(string? path)
    {
        var assets = IApplication.Instance?.GetService<IAssetManager>();
        // With no application or no asset service the template is null too, and the popup appears
        // without a picture.
        var template = path.IsNullOrEmpty() ? null : assets?.GetResource<ObjectTemplate>(path);
        if (template == null && !path.IsNullOrEmpty())
            CoreLogger.LogWarning("CanvasGeneralDialogController", $"InsertImage prefab{path} not found");
        // The old picture is removed even when the new one isn't found, and the container is then
        // hidden.
        DestroyChildren(imageContainer);
        template?.Create(imageContainer.Transform);
        imageContainer.ActiveSelf = template != null;
    }

    void AddButton(BasicDialogButtonData data, ObjectTemplate template)
    {
        var button = template.Create(buttonsLayeout.Transform);
        button.Name = data.caption;
        // A template may have no label, as a button with just a picture; its object still bears
        // the caption as name.
        if (button.Get<Label>(Search.Below) is { } caption)
            caption.Text = data.caption;
        button.Get<Button>()!.Clicked += () =>
        {
            if (_appModalView.State == AppModalView.States.Closing)
                return;   // the second of two quick taps
            data.Dispatch();
            Close();
        };
    }

    static void DestroyChildren(SceneObject parent)
    {
        // Runs backwards, so that a child leaving the list at once wouldn't shift those still to
        // come.
        for (var i = parent.Transform.Children.Count - 1; i >= 0; i--)
            parent.Transform.Children[i].Object.Destroy();
    }
}
