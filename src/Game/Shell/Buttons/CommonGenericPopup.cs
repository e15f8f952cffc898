using SnowTown.Kit.Buttons;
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
    public LumoUINormalButton? defaultButton;

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        if (buttonName is "ShowAlertViewOne" or "ShowAlertViewTwo")
            CloseBtnClick();
    }

    protected override bool OnBackButtonPress() => PressByBackButton(defaultButton);
}
