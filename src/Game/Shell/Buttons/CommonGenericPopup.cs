using SnowTown.Kit.Buttons;
using SnowTown.Kit.Device;
using SnowTown.Kit.Popups;

namespace SnowTown.Shell.Buttons;

/// <summary>A popup whose back key does what its back button does.</summary>
public abstract class CommonGenericPopup : LumoGenericPopupBase
{
    public LumoUINormalButton? backButton;

    protected override bool OnBackButtonPress() => PressByBackButton(backButton);
}

/// <summary>A question with one or two answers; the back key gives the usual one.</summary>
public sealed class PermissionPopupControl : LumoGenericPopupBase
{
    const string Template = "ShowAlertViewUIPrefab";

    public LumoUINormalButton? defaultButton;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var texts = AlertPanel.Build(root, "ShowAlertViewOne", "ShowAlertViewTwo");
        root.AddPopup<PermissionPopupControl>(texts.Object, Template, popup =>
            popup.defaultButton = texts.buttonTwo.Object.Get<LumoUINormalButton>(Search.Above));
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        if (buttonName is "ShowAlertViewOne" or "ShowAlertViewTwo")
            CloseBtnClick();
    }

    protected override bool OnBackButtonPress() => PressByBackButton(defaultButton);
}
