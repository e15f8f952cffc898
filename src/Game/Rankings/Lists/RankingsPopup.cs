/*
 * Fills two lists behind two tabs, opponents and countries, of which one is visible at a time.
 * Look makes the tabs and the empty lists through Add; Init fills the opponents once and leaves
 * the countries to ShowCountries, which throws its rows away and builds them anew on each call. A
 * touch on a country adds points, sorts and calls it again, and so does countryChangeSignal
 * without the first two steps.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Rankings.Countries;
using SnowTown.Records;

namespace SnowTown.Rankings.Lists;

/// <summary>
/// Who has how many fans, and how the countries stand: a touch on one gives it points. So far only developers come here.
/// </summary>
public sealed class RankingsPopup : LumoGenericPopupBase
{
    const string Template = "Debug/Rankings";
    const int PointsATouch = 10;

    static readonly Vector2 Room = new(840, 470), Row = new(760, 90);

    /// <summary>
    /// Add fills both dictionaries with the same keys; Show walks through _lists and looks each key
    /// up in _buttons, so a category in only one of them would throw.
    /// </summary>
    readonly Dictionary<RankButtonCategory, SceneObject> _lists = [];
    readonly Dictionary<RankButtonCategory, RankCategoryButton> _buttons = [];

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public GameCountryScoreStateModel countryScoreStateModel { get; set; } = null!;
    [Inject] public CountryChangeSignal countryChangeSignal { get; set; } = null!;

    static CountryScoreData Scores => CountryScoreData.Instance;

    public static void Open() => LumoMainController.ShowPopup(Template);

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Countries", Palette.Sky, 900, 680);
        panel.PopupCloseButton();
        Ui.Button<LumoUINormalButton>(panel, "Move", "", Palette.Leaf, "globe", button => button.ButtonKey = "move")
            .Sized(130, 76).At(330, 240);
        root.AddPopup<RankingsPopup>(panel, "rankings", popup =>
        {
            popup.Add(panel, RankButtonCategory.Gymnast, "fans", -330);
            popup.Add(panel, RankButtonCategory.Country, "flag", -220);
        });
    }

    void Add(SceneObject panel, RankButtonCategory category, string icon, float x)
    {
        var button = panel.Child($"{category}Button").Sized(96, 80).At(x, 240);
        var card = Ui.Card(button, Palette.Sky);
        Ui.Icon(button, "Icon", icon, 60);
        // The tabs switch through their own onButtonClick; OnButtonClickWithButtonName deals with
        // "move" and the countries.
        _buttons[category] = button.Add<RankCategoryButton>(b =>
        {
            (b.m_Icon, b.m_NormalSprite, b.m_FocusSprite) = (card, card.Sprite, Sprites.Card(Palette.Yellow));
            (b.ButtonKey, b.onButtonClick) = ("", _ => Show(category));
        });
        _lists[category] = Ui.List(panel, $"{category}List", Room, Row).At(0, -60).Object;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(countryChangeSignal, ShowCountries);
    }

    protected override void Init()
    {
        base.Init();
        // Has to come before ShowCountries, which reads curCountryIndex from the same object.
        Scores.Init();
        var fans = RowsOf(RankButtonCategory.Gymnast);
        foreach (var (i, opponent) in RankItemData.Instance.AllVideosData.rankVideoData.Index())
            RankItemButton.CreateRankItem(fans.Transform, opponent, i + 1, "RankItemJump");
        ShowCountries();
        Show(RankButtonCategory.Country);
    }

    SceneObject RowsOf(RankButtonCategory category) => _lists[category].Get<ScrollView>()!.Content!.Object;

    /// <summary>Hers stands where its points belong.</summary>
    void ShowCountries()
    {
        var (rows, countries) = (RowsOf(RankButtonCategory.Country), CountryJsonData.Instance);
        // Loops over a copy, so that destroying rows can't disturb the loop.
        foreach (var row in rows.Transform.Children.ToList())
            row.Object.Destroy();
        Scores.CheckLevel();
        var ranking = countryScoreStateModel.CountryDataList.ToList();
        // She goes into the copy made above, not into the model's list. curCountryIndex counts
        // from 1: with 3 she is inserted at index 2 and shown as number 3. It must lie between 1
        // and the number of countries plus 1, or Insert throws.
        ranking.Insert(Scores.curCountryIndex - 1,
            new(countries.GetRecordCountryName(), countries.GetRecordCountryIcon(), recordStateModel.CountryScore));
        // The key given to the row here is the name that comes back on a touch and goes on to
        // AddCountryData.
        foreach (var (i, country) in ranking.Index())
            rows.Child(country.countryName).Sized(Row.X, Row.Y)
                .Add<CountryItemButtton>(row => (row.Index, row.ButtonKey) = (i + 1, country.countrySimpleName)).SetData(country);
    }

    void Show(RankButtonCategory category)
    {
        foreach (var (kind, list) in _lists)
        {
            list.ActiveSelf = kind == category;
            _buttons[kind].SetSelect(kind == category);
        }
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        if (buttonName == "move")
            LumoMainController.ShowPopup(SelectCountryPopup.Template);
        // Everything but a country ends here, "move" included.
        if (!buttonName.StartsWith("Flags/", StringComparison.Ordinal))
            return;
        countryScoreStateModel.AddCountryData(buttonName, PointsATouch);
        // ShowCountries numbers the rows in the order it finds them, so the sorting must come
        // between the new points and the redrawing.
        Scores.SortCountryDataList();
        ShowCountries();
    }
}
