using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Presentation.Texts;

/// <summary>All languages, each in its own words; the game changes as soon as one is pressed.</summary>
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
            popup._close = close;
            foreach (var language in Enum.GetValues<LumoLanguage>())
                popup.AddChoice(root, language);
        });
    }

    void AddChoice(SceneObject root, LumoLanguage language)
    {
        var (row, column) = Math.DivRem((int)language, Columns);
        var isAlone = (int)language / Columns == Enum.GetValues<LumoLanguage>().Length / Columns;
        var button = Ui.Button(root, language.ToString(), LumoLanguageSetting.GetOwnName(language), Palette.Lilac)
            .Sized(Width, Height).At((column - (isAlone ? 0.5f : 1)) * PitchX, (1.5f - row) * PitchY - 12);
        button.Object.Add<ButtonClickSound>();
        button.Clicked += () => setSignal.Dispatch(language);
        _ticks[language] = Ui.Tick(button.Object).At(Corner.TopRight, 14, 14).Object;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_close, CloseModalView);
        Listen(updateSignal, ShowChosen);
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
