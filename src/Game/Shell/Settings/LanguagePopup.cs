/*
 * Offers the languages as a grid of buttons. Look makes one for each entry of Languages, in that
 * order, and AddListeners pairs button and language by their index alone. A choice is sent out
 * through languageSetSignal, and then the popup closes.
 */
using SnowTown.Kit.Texts;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Shell.Settings;

/// <summary>All languages, each in its own letters, so that everybody finds hers.</summary>
public sealed class LanguagePopup : BaseModalView
{
    public const string Template = "GamePopups/LanguageModal";

    const int Columns = 3;
    const float CellWidth = 268, CellHeight = 88;

    /// <summary>
    /// The order here is the order on the screen. A new entry gets its button by itself, but a
    /// twelfth is the last to fit the fourth row.
    /// </summary>
    static readonly LumoLanguage[] Languages =
    [
        LumoLanguage.English, LumoLanguage.German, LumoLanguage.French, LumoLanguage.Spanish, LumoLanguage.Portuguese, LumoLanguage.Italien,
        LumoLanguage.Russia, LumoLanguage.Japanese, LumoLanguage.Korean, LumoLanguage.ChineseSimplified, LumoLanguage.ChineseTraditional,
    ];

    readonly List<Button> _choices = [];
    Button _close = null!;

    [Inject] public LumoLanguageSetSingal languageSetSignal { get; set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(880, 530);
        Ui.Panel(root, Palette.Amber);
        Ui.Icon(root, "Globe", "globe", 110).At(Corner.Top, 0, 4);
        var close = Ui.CloseButton(root);
        close.Object.Add<ButtonClickSound>();
        root.Add<AnimatorModalView>();
        root.Add<LanguagePopup>(popup =>
        {
            popup._close = close;
            for (var i = 0; i < Languages.Length; i++)
                popup._choices.Add(Choice(root, i));
        });
    }

    static Button Choice(SceneObject root, int number)
    {
        var language = Languages[number];
        // Leaf marks the language in use, as it was when the popup was built.
        var color = language == LumoLanguageSetting.Language ? Palette.Leaf : Palette.Sky;
        // The whole-number division gives the row, the remainder the column. Number 4 stands in
        // column 0 (the middle) of the second row: x = 0, y = 122 - 106 = 16.
        var button = Ui.Button(root, $"{language}", LumoLanguageSetting.GetOwnName(language), color).Sized(CellWidth - 20, CellHeight)
            .At((number % Columns - 1) * CellWidth, 122 - number / Columns * (CellHeight + 18));
        button.Object.Add<ButtonClickSound>();
        return button;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        _close.Clicked += CloseModalView;
        for (var i = 0; i < _choices.Count; i++)
        {
            // A variable of its own for each round: a lambda that used i would read it only at the
            // click, when it has already run past the end of Languages.
            var language = Languages[i];
            _choices[i].Clicked += () => Choose(language);
        }
    }

    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        _close.Clicked -= CloseModalView;
    }

    void Choose(LumoLanguage language)
    {
        languageSetSignal.Dispatch(language);
        CloseModalView();
    }
}
