/*
 * Asks a tester yes or no and reports the answer through onButtonClicked, but only once the popup
 * has finished closing.
 */
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;

namespace SnowTown.Shell.Buttons;

/// <summary>For testers: get the item without its clip? The first answer counts.</summary>
public sealed class GameDebugSkipRVPopup : GameView
{
    public const string Template = "DebugSkipRVPopup";

    AppModalView _view = null!;
    Button m_YesButton = null!, m_NoButton = null!;

    /// <summary>
    /// Read when the closing is complete, so the opener can set it after the popup is shown.
    /// </summary>
    public Action<bool>? onButtonClicked;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(520, 260);
        Ui.Panel(root, Palette.Ice);
        var yes = Ui.Button(root, "Yes", "", Palette.Leaf, "tick").Sized(180, 88).At(-110, 0);
        var no = Ui.Button(root, "No", "", Palette.Sky, "video").Sized(180, 88).At(110, 0);
        var view = root.Add<AnimatorModalView>();
        root.Add<GameDebugSkipRVPopup>(popup => (popup._view, popup.m_YesButton, popup.m_NoButton) = (view, yes, no));
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_YesButton, () => OnButtonClicked(true));
        Listen(m_NoButton, () => OnButtonClicked(false));
    }

    void OnButtonClicked(bool yes)
    {
        // A second press during the closing stops here, so one answer is reported.
        if (_view.State != AppModalView.States.Open)
            return;
        // Hooked up before Close, or a closing that ends at once would go unheard.
        _view.CloseCompleteEvent += () => onButtonClicked?.Invoke(yes);
        _view.Close();
    }
}
