using System.Globalization;

namespace SnowTown.Online.Countries;

/// <summary>A country by its short English name and its international codes.</summary>
public sealed record ISO3166Country(string Name, string Alpha2, string Alpha3, int NumericCode);

/// <summary>All countries that have a code, by name.</summary>
public static class ISO3166
{
    static readonly PerRun<IReadOnlyList<ISO3166Country>> _collection = new(Read);

    public static IReadOnlyList<ISO3166Country> Collection
    {
        get => _collection.Value;
        set => _collection.Value = value;
    }

    /// <summary>Null for an unknown code; they are written in capitals.</summary>
    public static ISO3166Country? FromAlpha2(string alpha2) => Collection.FirstOrDefault(country => country.Alpha2 == alpha2);

    static IReadOnlyList<ISO3166Country> Read() =>
    [
        .. Resources.Get<TextFile>("iso3166")!.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.TrimEnd('\r').Split(' ', 4))
            .Select(parts => new ISO3166Country(parts[3], parts[0], parts[1], int.Parse(parts[2], CultureInfo.InvariantCulture))),
    ];
}
