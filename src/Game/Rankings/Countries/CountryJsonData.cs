using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Values;
using SnowTown.Records;

namespace SnowTown.Rankings.Countries;

public sealed class CountryChangeSignal : Signal;   // she lives somewhere else now

/// <summary>All countries by name, and which one is hers.</summary>
public sealed class CountryJsonData
{
    const string path = "countryjson", recordCountryIndexKey = "Record_Country_index";

    static readonly PerRun<CountryJsonData> _instance = new(() => new());

    /// <summary>Some lead more often than others.</summary>
    static readonly string[] Leading = ["us", "us", "ru", "ru", "br", "br", "ca", "cn", "fr", "de", "jp", "ro", "hu", "bg"];

    sealed record Country(string code, string en);

    readonly Country[] jd = LumoData.LoadFromJsonResource<Country[]>(path) ?? [];
    readonly GameRecordStateModel recordStateModel = LumoRoot.GetInstance<GameRecordStateModel>()!;
    readonly List<string> specialCountryList = [];

    public static CountryJsonData Instance => _instance.Value;

    public string GetCountryName(int i) => jd[i].en;
    public string GetCountryCode(int i) => jd[i].code;
    public string GetCountryIcon(int i) => IconOf(jd[i].code);
    public int GetCountryCount() => jd.Length;
    public string GetRandomCountryIcon() => GetCountryIcon(Chance.Shared.Next(0, jd.Length));

    /// <summary>Until she chooses one: where her computer says that it is.</summary>
    public int RecordCountryIndex
    {
        get => recordStateModel.HasKey(recordCountryIndexKey) ? recordStateModel.GetInt(recordCountryIndexKey) : OfThisComputer;
        set => recordStateModel.SetData(recordCountryIndexKey, value);
    }

    /// <summary>Once: what she is offered first.</summary>
    public void FindThisComputer()
    {
        if (recordStateModel.IsHaveSelectedCountry_2)
            return;
        recordStateModel.PlayerCountry = OfThisComputer;
        recordStateModel.IsHaveSelectedCountry_2 = true;
    }

    public string GetRecordCountryName() => GetCountryName(RecordCountryIndex);
    public string GetRecordCountryIcon() => GetCountryIcon(RecordCountryIndex);

    /// <summary>Hers is among them, too.</summary>
    public void InitSpecialCountry()
    {
        specialCountryList.Clear();
        specialCountryList.AddRange(Leading.Select(IconOf));
        specialCountryList.Add(specialCountryList.Contains(GetRecordCountryIcon()) ? IconOf("il") : GetRecordCountryIcon());
    }

    /// <summary>Drawn and taken away; empty when none is left.</summary>
    public string GetSpecialCountry()
    {
        if (specialCountryList.Count == 0)
            return "";
        var drawn = Chance.Shared.Next(0, specialCountryList.Count);
        var icon = specialCountryList[drawn];
        specialCountryList.RemoveAt(drawn);
        return icon;
    }

    /// <summary>One that isn't in the list counts as none.</summary>
    int OfThisComputer => IndexOf(GameCountryTool.Instance.GetCountrySimpleName()) is >= 0 and var known
        ? known
        : IndexOf(GameCountryTool.Unknown);

    int IndexOf(string code) => Array.FindIndex(jd, country => country.code == code);

    static string IconOf(string code) => $"Flags/{code}";
}

/// <summary>Reads the country from the system's language, such as en_US.</summary>
public sealed class GameCountryTool
{
    public const string Unknown = "us";

    static readonly PerRun<GameCountryTool> _instance = new(() => new());

    public static GameCountryTool Instance => _instance.Value;

    public string GetCountrySimpleName()
    {
        var parts = App.Locale.Split('_', '-');
        return parts.Length > 1 && parts[^1].Length >= 2 ? parts[^1][..2].ToLowerInvariant() : Unknown;
    }
}
