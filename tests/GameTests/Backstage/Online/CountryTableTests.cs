/*
 * Checks the table of ISO 3166 countries against some known rows, then against the country list
 * that the game itself uses. Both tests need a started game before they look anything up.
 */
using SnowTown.Backstage.Online;
using SnowTown.Playing;
using SnowTown.Rankings.Countries;

namespace GameTests.Backstage.Online;

public class CountryTableTests
{
    [Theory]
    [InlineData("DE", "DEU", 276, "Germany")]
    [InlineData("CI", "CIV", 384, "Côte d'Ivoire")]
    [InlineData("UM", "UMI", 581, "USA")]
    public void ACodeLeadsToItsCountry(string alpha2, string alpha3, int number, string name)
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        Assert.Equal(new ISO3166Country(name, alpha2, alpha3, number), ISO3166.FromAlpha2(alpha2));
        // The lookup minds upper and lower case: "DE" is found, "de" isn't. So the test below
        // raises the game's codes first.
        Assert.Null(ISO3166.FromAlpha2(alpha2.ToLowerInvariant()));
    }

    /// <summary>Whoever plays comes from one of them.</summary>
    [Fact]
    public void EveryCountryOfTheGameIsInTheTable()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        // Distinct numbers are counted, so a row that repeats another's number adds nothing.
        Assert.Equal(249, ISO3166.Collection.Select(country => country.NumericCode).Distinct().Count());
        for (var i = 0; i < CountryJsonData.Instance.GetCountryCount(); i++)
            Assert.NotNull(ISO3166.FromAlpha2(CountryJsonData.Instance.GetCountryCode(i).ToUpperInvariant()));
    }
}
