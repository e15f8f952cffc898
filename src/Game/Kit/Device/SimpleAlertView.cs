using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Publishing.Album;

namespace SnowTown.Kit.Device;

/// <summary>A message with one or two answers. Texts come as the player reads them.</summary>
public sealed class SimpleAlertView : LumoGenericPopupBase
{
    const string Template = "native/SimpleAlertView";
    const string First = "AlertFirst", Other = "AlertOther";

    Label _titleText = null!, _messageText = null!, _buttonText = null!, _otherButtonText = null!;
    SceneObject _button = null!, _otherButton = null!;
    string? _clickedButtonText;
    bool _isShown;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("", Palette.Violet, 640, 400);
        var message = Ui.Text(panel, "Message", "", Ui.Body).Sized(540, 170).At(0, 44);
        var first = Ui.Button<LumoUINormalButton>(panel, First, " ", Palette.Leaf, set: button => button.ButtonKey = First).Sized(250, 88).At(-140, -108);
        var other = Ui.Button<LumoUINormalButton>(panel, Other, " ", Palette.Sky, set: button => button.ButtonKey = Other).Sized(250, 88).At(140, -108);
        root.AddPopup<SimpleAlertView>(panel, Template, popup =>
        {
            (popup._titleText, popup._messageText) = (panel.Transform.Find("Title")!.Object.Get<Label>(Search.Below)!, message);
            (popup._button, popup._otherButton) = (first.Object, other.Object);
            (popup._buttonText, popup._otherButtonText) = (first.Object.Get<Label>(Search.Below)!, other.Object.Get<Label>(Search.Below)!);
        });
    }

    public bool OnlyOneButton => _otherButtonText.Text == "";

    /// <param name="title">On the ribbon.</param>
    /// <param name="message">Below it.</param>
    /// <param name="button">The first answer.</param>
    /// <param name="otherButton">The second; empty: there is only one.</param>
    /// <param name="buttonAction">Gets the answer once the message has gone.</param>
    public static void Show(string title, string message, string button, string otherButton, Action<string>? buttonAction)
    {
        if (LumoMainController.ShowPopup<SimpleAlertView>(Template) is not { } view)
            return;
        view.InitContent(title, message, button, otherButton);
        view.onClose = () => buttonAction?.Invoke(view._clickedButtonText ?? button);
    }

    public void InitContent(string title, string message, string button, string otherButton)
    {
        (_titleText.Text, _messageText.Text, _buttonText.Text, _otherButtonText.Text) = (title, message, button, otherButton);
        if (!OnlyOneButton)
            return;
        _otherButton.ActiveSelf = false;
        _button.At(0, -108);
    }

    protected override void OnShowFinished() => _isShown = true;
    protected override void OnButtonClickWithButtonName(string buttonName) => ClickButton(buttonName == Other ? _otherButtonText.Text : _buttonText.Text);

    protected override bool OnBackButtonPress()
    {
        ClickButton(OnlyOneButton ? _buttonText.Text : _otherButtonText.Text);
        return true;
    }

    void ClickButton(string buttonText)
    {
        if (!_isShown || _clickedButtonText != null)
            return;
        _clickedButtonText = buttonText;
        CloseBtnClick();
    }
}

/// <summary>Short ways to tell the player something.</summary>
public static class LumoNative
{
    /// <summary>Ends when the player has answered.</summary>
    public static IEnumerator ShowAlertView(
        string title, string message, string button, Action? buttonAction, string otherButton = "", Action? otherButtonAction = null)
    {
        string? answer = null;
        SimpleAlertView.Show(title, message, button, otherButton, clicked => answer = clicked);
        while (answer == null)
            yield return Wait.EndOfFrame;
        (answer == otherButton ? otherButtonAction : buttonAction)?.Invoke();
    }

    /// <summary>Goes by itself.</summary>
    public static void ShowPrompt(string message, string icon = "tick") => Toast.Show(message, icon);
}
