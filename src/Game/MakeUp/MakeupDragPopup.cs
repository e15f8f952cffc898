using SnowTown.Kit.Popups;
using SnowTown.Look;

namespace SnowTown.MakeUp;

/// <summary>
/// How a tool is pulled over her face. Developers open it with the space key; children learn it from the hand on her face.
/// </summary>
public sealed class MakeupDragPopup : LumoGenericPopupBase
{
    public const string Template = "MakeupDragPopup";

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Make-up", Palette.Rose, 460, 340);
        Ui.Icon(panel, "Tool", "lipstick", 130).At(0, 20);
        Ui.Hand(panel).Drag(new(-110, -40), new(110, -40));
        panel.PopupCloseButton();
        root.AddPopup<MakeupDragPopup>(panel, Template);
    }
}
