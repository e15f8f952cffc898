/*
 * Lets the player pick a country from a list and writes the choice to her record. Init makes one
 * button for each country; a tap on one goes through onButtonClick to Choose, which only remembers
 * it. The tick then runs MoveTo, which stores the country and announces it, and closes the popup.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Records;

namespace SnowTown.Rankings.Countries;

/// <summary>A country to move to.</summary>
public sealed class SelectCountryItemButton : LumoUINormalButton
{
    public Action<SelectCountryItemButton>? onButtonClick;

    Picture m_BgImage = null!;
    Sprite? m_Normal, m_Focus;

    public bool isSelect { get; private set; }
    public string CountryName { get; private set; } = "";
    public string CountryIconName { get; private set; } = "";

    public void Init(string name, string icon)
    {
        (CountryName, CountryIconName) = (name, icon);
        (m_Normal, m_Focus) = (Sprites.Card(Palette.White), Sprites.Card(Palette.Yellow));
        m_BgImage = Ui.Card(Object);
        Ui.Picture(Object, "Flag", Resources.Get<Sprite>(icon), 58, 39).At(Corner.Left, 50, 0);
        Ui.Text(Object, "Country", GameLocalization.Get(name), Ui.Body with { Size = 26, Align = Align.Left }).Sized(250, 56)
            .At(Corner.Left, 218, 0);
    }

    public void SetSelect(bool select)
    {
        // The pictures come from Init, which therefore has to run before the first change.
        if (select != isSelect)
            (isSelect, m_BgImage.Sprite) = (select, select ? m_Focus : m_Normal);
    }

    protected override void OnClick()
    {
        base.OnClick();
        onButtonClick?.Invoke(this);
    }
}

/// <summary>She moves to another country, also within the ranking.</summary>
public sealed class SelectCountryPopup : LumoGenericPopupBase
{
    public const string Template = "Debug/SelectCountry";

    const string key = "selectCountryPopup";

    SceneObject _countries = null!;
    SelectCountryItemButton? _chosen;
    string tempCountry = "", tempCountryIcon = "";

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public CountryChangeSignal _CountryChangeSignal { get; set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Where are you from?", Palette.Sky, 860, 640);
        var list = Ui.List(panel, "List", new(800, 420), new(372, 72)).At(0, 40);
        Ui.Button<LumoUINormalButton>(panel, "SelectOk", "", Palette.Leaf, "tick", button => button.ButtonKey = "SelectOk")
            .At(0, -240);
        panel.PopupCloseButton();
        root.AddPopup<SelectCountryPopup>(panel, key, popup => popup._countries = Ui.Items(list));
    }

    protected override void Init()
    {
        base.Init();
        (tempCountry, tempCountryIcon) = (recordStateModel.CountryName, recordStateModel.CountryIconName);
        var countries = CountryJsonData.Instance;
        // Items are added in the order of the country data, so an item's place among its siblings
        // is also its country's index. MoveTo relies on that; sorting the list or putting
        // something else into it would store the wrong country.
        for (var i = 0; i < countries.GetCountryCount(); i++)
        {
            var item = _countries.Child($"To {countries.GetCountryName(i)}").Sized(372, 72).Add<SelectCountryItemButton>();
            item.Init(countries.GetCountryName(i), countries.GetCountryIcon(i));
            (item.ButtonKey, item.onButtonClick) = ("", Choose);
        }
    }

    void Choose(SelectCountryItemButton item)
    {
        // The old one is cleared before the new one is marked. If the same item is tapped twice,
        // it goes off and on again and stays chosen; the other way round it would end up unmarked.
        _chosen?.SetSelect(false);
        _chosen = item;
        item.SetSelect(true);
        (tempCountry, tempCountryIcon) = (item.CountryName, item.CountryIconName);
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        if (buttonName != "SelectOk")
            return;
        // Without a tap on any country, the tick merely closes.
        if (_chosen != null)
            MoveTo(_chosen.Transform.SiblingIndex);
        CloseBtnClick();
    }

    void MoveTo(int country)
    {
        (recordStateModel.CountryName, recordStateModel.CountryIconName) = (tempCountry, tempCountryIcon);
        CountryJsonData.Instance.RecordCountryIndex = recordStateModel.PlayerCountry = country;
        // Comes before the signal, so that listeners run only after the scores have been set up
        // for the new country.
        CountryScoreData.Instance.Init();
        _CountryChangeSignal.Dispatch();
    }

    protected override void CloseBtnClick()
    {
        // On the first choice, name and icon are stored however the popup is closed. They start
        // out as the recorded ones, so without a tap the same values are written back.
        if (recordStateModel.FirstChooseCountry)
        {
            (recordStateModel.CountryName, recordStateModel.CountryIconName) = (tempCountry, tempCountryIcon);
            recordStateModel.FirstChooseCountry = false;
        }
        base.CloseBtnClick();
    }

    protected override void ClosePopup()
    {
        CountryScoreData.Instance.Init();
        base.ClosePopup();
    }
}
