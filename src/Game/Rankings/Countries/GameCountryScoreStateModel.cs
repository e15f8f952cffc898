/*
 * Keeps the countries and their points as state that is stored through StateModel. The list is
 * handed out as it is, so a caller who changes it or its entries directly bypasses Save; only the
 * setter and AddCountryData call it.
 */
using SnowTown.Data;

namespace SnowTown.Rankings.Countries;

/// <summary>A country and its points.</summary>
public sealed class CountryData
{
    public string countryName = "";

    /// <summary>Its flag, as in "Flags/us".</summary>
    public string countrySimpleName = "";
    public int score;

    public CountryData()
    {
    }

    public CountryData(string name, string flag, int score) => (countryName, countrySimpleName, this.score) = (name, flag, score);
}

public sealed class GameCountryScoreData : IStateData
{
    public List<CountryData> countryDataList = [];

    public string GetStateName() => "GameCountryScoreState";
    public string ToLogString() => GetStateName();
}

/// <summary>Every change is saved at once.</summary>
public sealed class GameCountryScoreStateModel : StateModel<GameCountryScoreData>
{
    public List<CountryData> CountryDataList
    {
        get => _data.countryDataList;
        set
        {
            _data.countryDataList = value;
            Save();
        }
    }

    /// <summary>
    /// Finds the country by its flag, as in "Flags/us", not by its name. An unknown flag changes
    /// and saves nothing.
    /// </summary>
    public void AddCountryData(string flag, int points)
    {
        foreach (var country in CountryDataList.Where(country => country.countrySimpleName == flag))
        {
            country.score += points;
            Save();
        }
    }
}
