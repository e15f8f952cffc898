using SkiaSharp;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Kit.Popups;

/// <summary>What the templates of popups have in common.</summary>
static class PopupParts
{
    /// <summary>Darkens the scene and lays a panel with a title over its middle.</summary>
    public static SceneObject PopupPanel(this SceneObject root, string title, SKColor color, float width, float height)
    {
        root.Filling();
        Ui.Dim(root);
        var panel = root.Fitting(width + NarrowFit.Overhang).Child("Panel").Sized(width, height);
        Ui.Panel(panel, color);
        Ui.Ribbon(panel, "Title", title, color);
        return panel;
    }

    public static void PopupCloseButton(this SceneObject panel) =>
        Ui.CloseButton<LumoUINormalButton>(panel, set: button => button.ButtonID = LumoUIButtonID.Popup_Close);

    /// <summary>Comes last, when all texts are there. The panel is what grows and shrinks.</summary>
    public static void AddPopup<T>(this SceneObject root, SceneObject panel, string key, Action<T>? set = null)
        where T : LumoGenericPopupBase, new()
    {
        root.Localized();
        root.Add<AppModalView>();
        root.Add<T>(popup =>
        {
            (popup.m_ScaleParent, popup.m_PopupKey) = (panel, key);
            set?.Invoke(popup);
        });
    }
}
