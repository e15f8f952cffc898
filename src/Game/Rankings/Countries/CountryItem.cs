using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Shell.Wheels;

namespace SnowTown.Rankings.Countries;

/// <summary>A country on the wheel, or the line that stands for none.</summary>
public sealed class CountryItem : WheelRow
{
    public const int NoCountry = -1;
    const float Width = 248, RowHeight = 60;
    const float FlagWidth = 51, FlagHeight = 34, Gap = 13, NameRoom = 184, NameHeight = 44;
    const char FirstWideSign = '\u2E80';   // those of China, Japan and Korea are as wide as two letters

    static readonly TextStyle Letters = Ui.OnColor(Palette.Sky, 26) with { Align = Align.Left };

    bool enableSelect = true;
    Picture m_FlagImage = null!;

    [Inject] public LumoLanguageUpdateSingal languageUpdateSignal { get; set; } = null!;

    public string CountryName { get; private set; } = "";

    /// <summary>Its flag, as in "Flags/us".</summary>
    public string CountryIconName { get; private set; } = "";
    public int CurCountryIndex { get; private set; } = NoCountry;

    /// <summary>It may be confirmed.</summary>
    public bool EnableSelect => enableSelect;

    public static CountryItem Add(SceneObject wheel, string name)
    {
        var row = wheel.Child(name).Sized(Width, RowHeight);
        row.Add<Picture>(picture => picture.Color = Color.Clear);
        var flag = Ui.Picture(row, "Flag", null, FlagWidth, FlagHeight);
        var label = Ui.Text(row, "name", "", Letters).Sized(NameRoom, NameHeight);
        return row.Add<CountryItem>(item => (item.m_FlagImage, item.Text) = (flag, label));
    }

    public void Init(string countryName, string countryIconPath, int countryIndex)
    {
        (CountryName, CountryIconName, CurCountryIndex) = (countryName, countryIconPath, countryIndex);
        Write();
    }

    /// <summary>Flag and name stand in the middle together.</summary>
    void Write()
    {
        Text!.Text = GameLocalization.Get(CountryName).Replace("ß", "ss").ToUpperInvariant();   // it has no capital
        var letters = Text.Text.Sum(sign => sign >= FirstWideSign ? 2 : 1);
        var name = Math.Min(CountryPopupManager.CoefficientConversion(letters), NameRoom);
        var left = -(FlagWidth + Gap + name) / 2;
        m_FlagImage.At(left + FlagWidth / 2, 0);
        Text.At(left + FlagWidth + Gap + NameRoom / 2, 0);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(languageUpdateSignal, Write);
    }

    public void SetClickEnable(bool enable) => m_FlagImage.Object.ActiveSelf = enableSelect = enable;

    /// <summary>Most of the two hundred are out of sight and cost nothing; a flag is painted when it is seen first.</summary>
    public override void Show(Color color)
    {
        base.Show(color);
        Object.ActiveSelf = color.A > 0 || haveDraged;   // hidden, it would lose the finger
        m_FlagImage.Color = Color.White.WithAlpha(color.A);
        if (color.A > 0 && CountryIconName != "")
            m_FlagImage.Sprite ??= Resources.Get<Sprite>(CountryIconName);
    }
}
