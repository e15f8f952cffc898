/*
 * Lets the player turn a wheel of countries and confirm one. Look builds the popup and OnRegister
 * fills the wheel; from then on each Picked event runs OnPicked, which keeps the row in
 * curCountry, switches the button and shows the flag. The tick leads through
 * OnButtonClickWithButtonName to Confirm, which stores the choice, tells the listeners and closes.
 * The close button leaves the records alone.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Shell.Wheels;
using SnowTown.Stories.FirstTime;
using SnowTown.Stories.Guides;

namespace SnowTown.Rankings.Countries;

/// <summary>
/// Where is she from? A snowman holds up the flag; the first one is that of the country in which the computer stands.
/// </summary>
public sealed class CountryPopupManager : LumoGenericPopupBase
{
    public const string Template = "SelectCountryPopup";

    const string NoName = "----------------";

    WheelDrum _drum = null!;
    /// <summary>
    /// Null until the wheel reports its first row.
    /// </summary>
    CountryItem? curCountry;
    LumoUINormalButton _ok = null!;
    FlagBearer _bearer = null!;

    [Inject] public CountryChangeSignal _CountryChangeSignal { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public FTUEControl FtueControl { get; set; } = null!;

    static CountryJsonData Countries => CountryJsonData.Instance;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Where are you from?", Palette.Sky, 760, 600);
        var bearer = FlagBearer.Add(panel);
        bearer.At(-190, -24);
        var drum = WheelDrum.Add(panel, new(366, 278), Palette.Sky, (Palette.Violet, new(356, 76)),
            wheel => (wheel.middleScale, wheel.middleReach, wheel.fromColor) = (1.3f, 1, Color.White.WithAlpha(0.75f)))
                .At(174, 46);
        drum.AddArrows(panel, 30, up: new(174, 211), down: new(174, -119));
        var ok = Ui.Button<LumoUINormalButton>(panel, "OkButton", "", Palette.Leaf, "tick", button =>
            button.ButtonKey = "AgeGateOK")
            .Sized(240, 88).At(174, -212);
        panel.PopupCloseButton();
        // There is no goal while the button is off, so nothing invites her to press a tick that
        // would do nothing.
        root.Add<Invitation>(invitation => invitation.Goal = () => ok.handleClick ? ok.Object : null);
        root.AddPopup<CountryPopupManager>(panel, Template, popup =>
            (popup._drum, popup._ok, popup._bearer, popup.m_NeedAudio) = (drum, ok, bearer, false));
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        // Goes first: it may write PlayerCountry, which the log line and the wheel's starting
        // place both read.
        Countries.FindThisComputer();
        LogFirstTime("FirstTimeFlow_1_Country_PopUp_Open", "Default_Country");
        // Hooked before Fill, so that a row reported during the filling isn't lost.
        _drum.Wheel.Picked += OnPicked;
        // Row 0 is the empty line, so country i stands in row i + 1: a PlayerCountry of 0 gives 1.
        _drum.Fill(Rows(), above: recordStateModel.PlayerCountry + 1);
    }

    /// <summary>The empty line is where the wheel begins anew.</summary>
    IEnumerable<WheelRow> Rows()
    {
        var none = CountryItem.Add(_drum.Wheel.Object, "Country_0");
        none.Init(NoName, "", CountryItem.NoCountry);
        none.SetClickEnable(false);
        yield return none;
        for (var i = 0; i < Countries.GetCountryCount(); i++)
        {
            var row = CountryItem.Add(_drum.Wheel.Object, $"Country_{i + 1}");
            row.Init(Countries.GetCountryName(i), Countries.GetCountryIcon(i), i);
            yield return row;
        }
    }

    /// <summary>
    /// How wide the name of so many letters is taken to be, so that flag and name stand in the middle together.
    /// </summary>
    public static int CoefficientConversion(int letters) => letters switch
    {
        <= 6 => 5 * letters,
        <= 10 => 10 * letters,
        <= 28 => 13 * letters,
        _ => 330,
    };

    void OnPicked(WheelRow row)
    {
        curCountry = (CountryItem)row;
        _ok.handleClick = _ok.Object.Get<PressMotion>()!.Usable = curCountry.EnableSelect;
        _bearer.Show(curCountry.CountryIconName);
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        if (buttonName == "AgeGateOK")
            Confirm();
    }

    void Confirm()
    {
        // Covers both no row yet and the empty line, whose index of -1 must not be stored:
        // GetCountryName(-1) would throw.
        if (curCountry is not { EnableSelect: true } country)
            return;
        // There are two records: the rankings ask for RecordCountryIndex, this popup opens at
        // PlayerCountry. Both are written before the signal, so that listeners find the new
        // country, and before the log, which reads PlayerCountry.
        Countries.RecordCountryIndex = recordStateModel.PlayerCountry = country.CurCountryIndex;
        _CountryChangeSignal.Dispatch();
        LogFirstTime("FirstTimeFlow_1b_Country_Selected", "Country");
        _bearer.Throw(Object);
        // The base version, since the override below would also log a closing without a choice.
        base.CloseBtnClick();
    }

    /// <summary>Without a choice all stays as it is.</summary>
    protected override void CloseBtnClick()
    {
        LogFirstTime("FirstTimeFlow_1c_Country_Selection_Close", "Country");
        base.CloseBtnClick();
    }

    /// <summary>
    /// Logs only while HaveSelectCountry is false. The country named is the stored one, not the one
    /// on the wheel: closing after turning to another still names the old one.
    /// </summary>
    void LogFirstTime(string name, string parameter)
    {
        if (!FtueControl.HaveSelectCountry)
            LumoFlurry.LogEvent(name, new() { [parameter] = Countries.GetCountryName(recordStateModel.PlayerCountry) });
    }
}
