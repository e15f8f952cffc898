/*
 * Builds the settings modal and listens to its close and language buttons. Look stacks four rows:
 * three are switches, each with a toggle view of its own that this class doesn't listen to, and
 * the fourth leads to LanguagePopup by way of the modality manager. Look also fills _close and
 * _language, which AddListeners relies on.
 */
using SkiaSharp;
using SnowTown.Kit.Texts;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Settings;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Shell.Settings;

/// <summary>Behind the gear: sound, music, vibration, and the way to another language.</summary>
public sealed class GameSettingsPopup : BaseModalView
{
    const float RowWidth = 500, RowHeight = 92, RowPitch = 106;

    static readonly TextStyle RowText = Ui.Heading with { Size = 34, Align = Align.Left };

    Button _close = null!, _language = null!;

    [Inject] public IModalityManager modalityManager { get; set; } = null!;

    [Template("LocalFramework/" + SettingsPopup.Template)]
    static void Look(SceneObject root)
    {
        root.Sized(600, 560);
        Ui.Panel(root, Palette.Violet);
        Ui.Ribbon(root, "Title", "Settings", Palette.Violet);
        Switch<SoundToggleButtonView>(root, "Sound", "sound", Palette.Mint, 0);
        Switch<MusicToggleButtonView>(root, "Music", "music", Palette.Pink, 1);
        Switch<VibrationToggleButtonView>(root, "Vibration", "vibration", Palette.Sky, 2);
        var language = Row(root, "Language", "globe", Palette.Amber, 3);
        Ui.Icon(language, "More", "right", 40).At(Corner.Right, 60, 0);
        var close = Ui.CloseButton(root);
        close.Object.Add<ButtonClickSound>();
        root.Localized();
        root.Add<AnimatorModalView>();
        root.Add<GameSettingsPopup>(popup => (popup._close, popup._language) = (close, language.Add<Button>()));
    }

    static SceneObject Row(SceneObject root, string name, string icon, SKColor color, int number)
    {
        // Rows are counted from 0 at the top. Their middles lie at 140, 34, -72 and -178, which
        // leaves a gap of 14 between cards 92 high.
        var row = root.Child(name).Sized(RowWidth, RowHeight).At(0, 140 - number * RowPitch);
        Ui.Card(row);
        Ui.Picture(row, "Dish", Sprites.Dot(color), 70, 70).At(Corner.Left, 56, 0);
        Ui.Text(row, "Text", name, RowText).Filling(112, 8, 140, 8);
        Ui.Picture(row, "On", Sprites.Icon(icon), 50, 50).At(Corner.Left, 56, 0);
        return row;
    }

    static void Switch<TView>(SceneObject root, string name, string icon, SKColor color, int number) where TView : ToggleButtonView, new()
    {
        var row = Row(root, name, icon, color, number);
        // Lies exactly over the "On" icon that Row has made; the view gets both, to show the one
        // that fits.
        var off = Ui.Picture(row, "Off", Sprites.Ghost(icon), 50, 50).At(Corner.Left, 56, 0);
        var toggle = Ui.Switch(row, "Switch").At(Corner.Right, 76, 0);
        // The whole row is the button, so the small switch must not catch the tap itself.
        toggle.Object.Get<Picture>()!.TakesTouches = false;
        row.Add<Button>();
        // "On" is found by the name Row gives it; renaming it there breaks this line.
        row.Add<TView>(view => (view._OnIcon, view._OffIcon, view._switch) = (row.Transform.Find("On")!.Object.Get<Picture>(), off, toggle));
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        _close.Clicked += CloseModalView;
        _language.Clicked += ChooseLanguage;
    }

    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        // The same methods as in AddListeners, so -= finds them and listening anew doesn't make
        // one click count twice.
        _close.Clicked -= CloseModalView;
        _language.Clicked -= ChooseLanguage;
    }

    void ChooseLanguage() => modalityManager.Add(new AppModalHandle(LanguagePopup.Template, IModalMaskType.Masked), isOverriding: true);
}
