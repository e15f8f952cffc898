using SnowTown.Kit.Album;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Tools;

namespace SnowTown.Kit.Device;

/// <summary>A message with one or two answers. Texts come as the player reads them.</summary>
public sealed class SimpleAlertView : LumoGenericPopupBase
{
    const string Template = "native/SimpleAlertView";
    const string First = "AlertFirst", Other = "AlertOther";

    GameUIAlertViewContentAdjuster _texts = null!;
    string? _clickedButtonText;
    bool _isShown;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var texts = AlertPanel.Build(root, First, Other);
        root.AddPopup<SimpleAlertView>(texts.Object, Template, popup => popup._texts = texts);
    }

    public bool OnlyOneButton => _texts.buttonTwo.Text == "";

    /// <param name="title">On the ribbon.</param>
    /// <param name="message">Below it.</param>
    /// <param name="button">The first answer.</param>
    /// <param name="otherButton">The second; empty: there is only one.</param>
    /// <param name="buttonAction">Gets the answer, if there was one, once the message has gone.</param>
    public static SimpleAlertView? Show(string title, string message, string button, string otherButton,
        Action<string>? buttonAction)
    {
        if (LumoMainController.ShowPopup<SimpleAlertView>(Template) is not { } view)
            return null;
        view.InitContent(title, message, button, otherButton);
        view.onClose = () =>
        {
            if (view._clickedButtonText is { } answer)   // all popups may have been closed
                buttonAction?.Invoke(answer);
        };
        return view;
    }

    public void InitContent(string title, string message, string button, string otherButton) =>
        _texts.UpdateContent(title, message, button, otherButton);

    protected override void OnShowFinished() => _isShown = true;
    protected override void OnButtonClickWithButtonName(string buttonName) =>
        ClickButton(buttonName == Other ? _texts.buttonTwo.Text : _texts.buttonOne.Text);

    protected override bool OnBackButtonPress()
    {
        ClickButton(OnlyOneButton ? _texts.buttonOne.Text : _texts.buttonTwo.Text);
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
    /// <summary>Ends when the player has answered. When the question vanishes in some other way, she didn't want it.</summary>
    public static IEnumerator ShowAlertView(
        string title, string message, string button, Action? buttonAction, string otherButton = "",
            Action? otherButtonAction = null)
    {
        var answer = otherButton != "" ? otherButton : button;
        var view = SimpleAlertView.Show(title, message, button, otherButton, clicked => answer = clicked);
        while (view.Exists())
            yield return Wait.EndOfFrame;
        (answer == otherButton ? otherButtonAction : buttonAction)?.Invoke();
    }

    /// <summary>Goes by itself.</summary>
    public static void ShowPrompt(string message, string icon = "tick") => Toast.Show(message, icon);
}
