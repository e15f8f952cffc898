using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;

namespace SnowTown.Shell.Buttons;

/// <summary>A popup whose back key does what its back button does.</summary>
public abstract class CommonGenericPopup : LumoGenericPopupBase
{
    public LumoUINormalButton? backButton;

    protected override bool OnBackButtonPress()
    {
        if (m_MainController is { TouchEnable: false })
            return true;
        uiButtonClickSignal.Dispatch(backButton!);   // first: a popup that closes hears no clicks
        CloseBtnClick();
        return true;
    }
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

    protected override bool OnBackButtonPress()
    {
        if (m_MainController is { TouchEnable: false })
            return true;
        uiButtonClickSignal.Dispatch(defaultButton!);
        CloseBtnClick();
        return true;
    }
}
