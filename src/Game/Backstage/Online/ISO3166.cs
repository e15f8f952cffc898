using System.Globalization;

namespace SnowTown.Backstage.Online;

/// <param name="Name">As shown, in English.</param>
public sealed record ISO3166Country(string Name, string Alpha2, string Alpha3, int NumericCode);

/// <summary>All countries and territories by their international codes.</summary>
public static class ISO3166
{
    static readonly PerRun<List<ISO3166Country>?> _collection = new(() => null);

    /// <summary>By English name.</summary>
    public static List<ISO3166Country> Collection
    {
        get => _collection.Value ??= Read();
        set => _collection.Value = value;
    }

    /// <summary>Null for a code that nobody has; small letters are none.</summary>
    public static ISO3166Country? FromAlpha2(string alpha2) => Collection.Find(country => country.Alpha2 == alpha2);

    /// <summary>Each line holds both codes of letters, the number and the name.</summary>
    static List<ISO3166Country> Read() =>
    [
        .. Resources.Get<TextFile>("iso3166")!.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Select(line => line.Split(' ', 4)).Select(words =>
            new ISO3166Country(words[3], words[0], words[1], int.Parse(words[2], CultureInfo.InvariantCulture))),
    ];
}
