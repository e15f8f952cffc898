/*
 * Builds the settings popup and closes it. Build runs as the template: it lays out the panel,
 * gives each switch a row with its own view, and puts the links below. After that the pieces work
 * separately: a row's view handles its presses and display, SettingsDialog decides which links are
 * visible, and the popup itself keeps only the close button it listens to.
 */
using SkiaSharp;
using SnowTown.Kit.Device;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;
using SnowTown.Presentation.Texts;

namespace SnowTown.Shell.Settings;

/// <summary>Sound, music and vibration, each a row with a switch.</summary>
public sealed class SettingsPopup : BaseModalView
{
    public const string Template = "GamePopups/SettingsModal";

    /// <summary>
    /// RowPitch runs from middle to middle, so 112 less the height of 96 leaves a gap of 16.
    /// </summary>
    const float RowWidth = 470, RowHeight = 96, RowPitch = 112;
    const float LinkLetters = 28;   // so small that the longest word of all languages fits

    static readonly TextStyle RowText = Ui.Heading with { Size = 32, Align = Align.Left, Wrap = false };

    Button _close = null!;

    [Template(Template)]
    static void Build(SceneObject root)
    {
        root.Sized(570, 560);
        Ui.Panel(root, Palette.Violet);
        Ui.Ribbon(root, "Title", "Settings", Palette.Violet).Localized();
        Row<SoundToggleButtonView>(root, "Sound", "sound", Palette.Mint, 1);
        Row<MusicToggleButtonView>(root, "Music", "music", Palette.Pink, 0);
        Row<VibrationToggleButtonView>(root, "Vibration", "phone", Palette.Sky, -1);
        BuildLinks(root);
        var close = Ui.CloseButton(root);
        close.Object.Add<ButtonClickSound>();
        root.Add<AnimatorModalView>();
        root.Add<SettingsPopup>(popup => popup._close = close);
    }

    /// <summary>
    /// Two short buttons and a long one share one strip: 228 wide at -121 and 121, the pair spans
    /// -235 to 235, just the 470 of the long one. They can overlap because SettingsDialog shows
    /// either the pair or the long one.
    /// </summary>
    static void BuildLinks(SceneObject root)
    {
        var privacy = Ui.Button<LumoPrivacyPolicyButton>(root, "Privacy", "Privacy", Palette.Lilac).Sized(228, 68).At(-121, -216);
        var terms = Ui.Button<LumoTermsOfUseButton>(root, "Terms", "Terms", Palette.Lilac).Sized(228, 68).At(121, -216);
        var settings = Ui.Button(root, "PrivacySettings", "Privacy settings", Palette.Lilac).Sized(470, 68).At(0, -216);
        foreach (var button in (ReadOnlySpan<SceneComponent>)[privacy, terms, settings])
        {
            var text = button.Object.Get<Label>(Search.Below)!;
            text.Style = text.Style with { Size = LinkLetters };
            button.Object.Localized();
        }
        // SettingsDialog switches these objects on and off as it wakes, so they are handed over
        // within Add.
        var dialog = root.Add<SettingsDialog>(links =>
            (links.mPrivacyPolicy, links.mTermsOfUse, links.mPrivacySettings) = (privacy.Object, terms.Object, settings.Object));
        settings.Clicked += dialog.OnPrivacySettingsButtonClicked;
    }

    static void Row<TView>(SceneObject root, string name, string icon, SKColor color, int place)
        where TView : ToggleButtonView, new()
    {
        // Places count upwards: 1, 0 and -1 give heights of 142, 30 and -82.
        var row = root.Child(name).Sized(RowWidth, RowHeight).At(0, place * RowPitch + 30);
        Ui.Card(row);
        Ui.Picture(row, "Dish", Sprites.Dot(color), 70, 70).At(Corner.Left, 56, 0);
        var on = Ui.Picture(row, "On", Sprites.Icon(icon), 50, 50).At(Corner.Left, 56, 0);
        var off = Ui.Picture(row, "Off", Sprites.Ghost(icon), 50, 50).At(Corner.Left, 56, 0);
        // Empty here, since UpdateLabel of the view writes the translated text with the state.
        var label = Ui.Text(row, "Text", "", RowText).Filling(112, 8, 140, 8);
        var toggle = Ui.Switch(row, "Switch").At(Corner.Right, 76, 0);
        toggle.Object.Get<Picture>()!.TakesTouches = false;
        row.Add<Button>();
        row.Add<TView>(view => (view._label, view._OnIcon, view._OffIcon, view._switch) = (label, on, off, toggle));
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_close, CloseModalView);
    }
}
