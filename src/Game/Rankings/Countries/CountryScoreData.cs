using SnowTown.Kernel.Contexts;
using SnowTown.Rankings.Lists;
using SnowTown.Records;

namespace SnowTown.Rankings.Countries;

/// <summary>The countries of the world by their points, and where hers would stand among them.</summary>
public sealed class CountryScoreData
{
    const int FirstPlace = 8;

    static readonly PerRun<CountryScoreData> _instance = new(() => new());

    readonly GameCountryScoreStateModel countryScoreState = LumoRoot.GetInstance<GameCountryScoreStateModel>()!;
    readonly GameRecordStateModel recordState = LumoRoot.GetInstance<GameRecordStateModel>()!;

    public static CountryScoreData Instance => _instance.Value;

    public int curCountryIndex { get; private set; } = FirstPlace;

    /// <summary>
    /// All countries but hers: the leading ones first, then the others by name. It is made once; if she has moved since, two
    /// change places.
    /// </summary>
    public void Init()
    {
        if (countryScoreState.CountryDataList.Count > 0)
            LetHerMove();
        else
            Make();
    }

    /// <summary>The country that she has left takes the place of the new one.</summary>
    void LetHerMove()
    {
        var (ranking, countries) = (countryScoreState.CountryDataList, CountryJsonData.Instance);
        if (ranking.Find(country => country.countrySimpleName == countries.GetRecordCountryIcon()) is not { } place)
            return;
        var left = Enumerable.Range(0, countries.GetCountryCount())
            .First(i => !ranking.Exists(country => country.countrySimpleName == countries.GetCountryIcon(i)));
        (place.countryName, place.countrySimpleName) = (countries.GetCountryName(left), countries.GetCountryIcon(left));
        countryScoreState.CountryDataList = ranking;
    }

    void Make()
    {
        var (ranks, countries) = (RankData.Instance, CountryJsonData.Instance);
        var leading = ranks.GameCountrySimpleNames.Zip(ranks.GameCountryName, (flag, name) => (Flag: flag, Name: name));
        var others = Enumerable.Range(0, countries.GetCountryCount())
            .Select(i => (Flag: countries.GetCountryIcon(i), Name: countries.GetCountryName(i)))
            .Where(country => !ranks.GameCountrySimpleNames.Contains(country.Flag));
        countryScoreState.CountryDataList =
        [
            .. leading.Concat(others).Where(country => country.Flag != countries.GetRecordCountryIcon())
                .Zip(ranks.GameCountryScores, (country, score) => new CountryData(country.Name, country.Flag, score)),
        ];
    }

    /// <summary>Equals stay ahead.</summary>
    public void CheckLevel()
    {
        var next = countryScoreState.CountryDataList.FindIndex(country => country.score < recordState.CountryScore);
        if (next >= 0)
            curCountryIndex = next + 1;
    }

    public void SortCountryDataList() =>
        countryScoreState.CountryDataList = [.. countryScoreState.CountryDataList.OrderByDescending(country => country.score)];
}
