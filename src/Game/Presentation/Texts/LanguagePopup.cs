/*
 * Shows a modal with a button for each readable language, and opens it from a button elsewhere. A
 * press only dispatches the wanted language. The ticks move when the update signal comes back, so
 * they follow the language that is really set and not the press itself.
 */
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Presentation.Texts;

/// <summary>All languages that she can read here, each in its own words; the game changes as soon as one is pressed.</summary>
public sealed class LanguagePopup : BaseModalView
{
    public const string Template = "Popup/LanguagePopup";

    const int Columns = 3;
    const float Width = 266, Height = 88, PitchX = 290, PitchY = 106;

    readonly Dictionary<LumoLanguage, SceneObject> _ticks = [];
    Button _close = null!;

    [Inject] public LumoLanguageSetSingal setSignal { get; set; } = null!;
    [Inject] public LumoLanguageUpdateSingal updateSignal { get; set; } = null!;

    [Template(Template)]
    static void Build(SceneObject root)
    {
        root.Sized(950, 560);
        Ui.Panel(root, Palette.Sky);
        Ui.Ribbon(root, "Title", "Language", Palette.Violet).Localized();
        var close = Ui.CloseButton(root);
        close.Object.Add<ButtonClickSound>();
        root.Add<AnimatorModalView>();
        root.Add<LanguagePopup>(popup =>
        {
            // AddListeners and ShowChosen rely on the close button and the ticks, so both are
            // filled in while the popup is being built.
            popup._close = close;
            var rows = Enum.GetValues<LumoLanguage>().Where(LumoLanguageSetting.IsReadable).Chunk(Columns).ToArray();
            // Each row is centred by itself: three buttons get columns -1, 0 and 1, while two get
            // -0.5 and 0.5, which is 145 to either side. With four rows the first gets 1.5 and the
            // last -1.5.
            for (var row = 0; row < rows.Length; row++)
                for (var column = 0; column < rows[row].Length; column++)
                    popup.AddChoice(root, rows[row][column], column - (rows[row].Length - 1) / 2f, (rows.Length - 1) / 2f - row);
        });
    }

    /// <param name="column">Steps from the middle, as <paramref name="row"/> is.</param>
    void AddChoice(SceneObject root, LumoLanguage language, float column, float row)
    {
        var button = Ui.Button(root, language.ToString(), LumoLanguageSetting.GetOwnName(language), Palette.Lilac)
            .Sized(Width, Height).At(column * PitchX, row * PitchY - 12);
        button.Object.Add<ButtonClickSound>();
        button.Clicked += () => setSignal.Dispatch(language);
        _ticks[language] = Ui.Tick(button.Object).At(Corner.TopRight, 14, 14).Object;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_close, CloseModalView);
        Listen(updateSignal, ShowChosen);
        // The update signal comes only after a change, so the language already in use needs its
        // tick now.
        ShowChosen();
    }

    void ShowChosen()
    {
        foreach (var (language, tick) in _ticks)
            tick.ActiveSelf = language == LumoLanguageSetting.Language;
    }
}

/// <summary>The globe that opens the choice of language. Needs a button on the same object.</summary>
[Needs(typeof(Button))]
public sealed class LanguageButtonView : GameView
{
    [Inject] public IModalityManager popManager { get; set; } = null!;

    protected override void AddListeners() => Listen(Object.Get<Button>()!, Open);

    void Open() => popManager.Add(new AppModalHandle(LanguagePopup.Template, IModalMaskType.CloseOnOutSideTap),
        isOverriding: true);
}
