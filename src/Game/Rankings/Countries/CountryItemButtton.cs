/*
 * Draws one row of the country ranking: card, flag, name, score and place, with the card of her
 * own country in yellow.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Presentation.Texts;

namespace SnowTown.Rankings.Countries;

/// <summary>One country of the ranking.</summary>
public sealed class CountryItemButtton : LumoUINormalButton
{
    const int MedalPlaces = 3;

    static readonly string[] Medals = ["first", "second", "third"];

    /// <summary>From 1.</summary>
    public int Index { get; set; }

    /// <summary>
    /// Index must be set before this, as it ends in SetNumber, which reads it; at 0 the medal
    /// lookup would throw.
    /// </summary>
    public void SetData(CountryData country)
    {
        // countrySimpleName holds the whole icon path, as in "Flags/us", so it is compared with
        // the icon, not with the code.
        var isHers = country.countrySimpleName == CountryJsonData.Instance.GetRecordCountryIcon();
        Ui.Card(Object, isHers ? Palette.Yellow : Palette.White);
        Ui.Picture(Object, "Flag", Resources.Get<Sprite>(country.countrySimpleName), 58, 39).At(Corner.Left, 136, 0);
        Ui.Text(Object, "Country", GameLocalization.Get(country.countryName), Ui.Body with { Size = 28, Align = Align.Left })
            .Sized(400, 50).At(Corner.Left, 388, 0);
        Ui.Text(Object, "Score", $"{country.score}", Ui.Heading with { Size = 30, Align = Align.Right }).Sized(110, 50)
            .At(Corner.Right, 84, 0);
        SetNumber();
    }

    public void SetNumber()
    {
        // Places 1 to 3 take Medals[0] to Medals[2]; from 4 on the number is written.
        if (Index <= MedalPlaces)
            Ui.Icon(Object, "Medal", Medals[Index - 1], 64).At(Corner.Left, 52, 0);
        else
            Ui.Text(Object, "Number", $"{Index}", Ui.Heading with { Size = 30 }).Sized(90, 50).At(Corner.Left, 52, 0);
    }
}
