/*
 * Shows a ranking by fans and one of countries in the same panel, one at a time. Look lays out the
 * panel and calls Add for each category, which makes a button and an empty list under the same
 * key. Init fills both lists with rows and opens the countries. The category buttons call Show
 * directly, while the move button is answered by its key in OnButtonClickWithButtonName.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;

namespace SnowTown.Places;

/// <summary>Who has how many fans, and how the countries stand. So far only developers come here.</summary>
public sealed class RankingsPopup : LumoGenericPopupBase
{
    const string Template = "Debug/Rankings";

    static readonly Vector2 Room = new(840, 470), Row = new(760, 90);

    readonly Dictionary<RankButtonCategory, SceneObject> _lists = [];
    readonly Dictionary<RankButtonCategory, RankCategoryButton> _buttons = [];

    public static void Open() => LumoMainController.ShowPopup(Template);

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Countries", Palette.Sky, 900, 680);
        panel.PopupCloseButton();
        Ui.Button<LumoUINormalButton>(panel, "Move", "", Palette.Leaf, "globe", button => button.ButtonKey = "move").Sized(130, 76).At(330, 240);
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
        // The handler keeps the category it was made with, so a click needs no look at the
        // button's key.
        _buttons[category] = button.Add<RankCategoryButton>(b =>
        {
            (b.m_Icon, b.m_NormalSprite, b.m_FocusSprite) = (card, card.Sprite, Sprites.Card(Palette.Yellow));
            (b.ButtonKey, b.onButtonClick) = ("", _ => Show(category));
        });
        _lists[category] = Ui.List(panel, $"{category}List", Room, Row).At(0, -60).Object;
    }

    protected override void Init()
    {
        base.Init();
        CountryScoreData.Instance.Init();
        var fans = _lists[RankButtonCategory.Gymnast].Get<ScrollView>()!.Content!.Object;
        // The place is the position in the data, counted from 1: the first entry gets 1. Nothing
        // is sorted here, so the data must come in order.
        foreach (var (i, opponent) in RankItemData.Instance.AllVideosData.rankVideoData.Index())
            RankItemButton.CreateRankItem(fans.Transform, opponent, i + 1, "RankItemJump");
        var countries = _lists[RankButtonCategory.Country].Get<ScrollView>()!.Content!.Object;
        // Index is set while the component is added, so the row knows its place before SetData
        // runs.
        foreach (var (i, country) in LumoRoot.GetInstance<GameCountryScoreStateModel>()!.CountryDataList.Index())
            countries.Child("Country").Sized(Row.X, Row.Y).Add<CountryItemButtton>(row => row.Index = i + 1).SetData(country);
        // Both lists are filled by now; this hides the fans and marks the matching button.
        Show(RankButtonCategory.Country);
    }

    void Show(RankButtonCategory category)
    {
        // Add fills _lists and _buttons with the same keys, so a button is found for each list. A
        // new category must go through Add too.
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
    }
}
