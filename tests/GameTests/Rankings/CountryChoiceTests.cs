/*
 * Plays the popup in which she picks her country on a wheel, then reads the result from
 * CountryJsonData. The locale given to Player.Start decides which row is offered first, so each
 * test starts its own game with another one and opens the popup through Open.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Rankings.Countries;
using SnowTown.Shell.Wheels;
using SnowTown.Stories.FirstTime;

namespace GameTests.Rankings;

public class CountryChoiceTests
{
    static string Hers => CountryJsonData.Instance.GetRecordCountryName();

    /// <summary>The computer's own comes first; what is chosen lasts, also when the computer moves or the power goes.</summary>
    [Fact]
    public void TheComputersOwnCountryIsOfferedAndAnotherOneCanBeChosen()
    {
        using var game = Player.Start(new() { Scene = "Map", Locale = "de_DE" });
        Open(game);
        game.Expect("event FirstTimeFlow_1_Country_PopUp_Open");
        game.Expect("text DEUTSCHLAND");
        // The wheel's place is turned into screen coordinates, so the drag starts on it wherever
        // the layout puts it.
        var wheel = Interface.ToScreen(SceneObject.FindFirst<SnapWheel>()!.Transform.Position);
        game.Drag($"{wheel.X},{wheel.Y}", $"{wheel.X},{wheel.Y + 300}");   // five rows, and the wheel runs on
        game.Wait(1);
        game.Tap("OkButton");
        game.Until("no object SelectCountryPopup");
        Assert.Equal("Guinea-Bissau", Hers);
        Assert.True(LumoRoot.GetInstance<FTUEControl>()!.HaveSelectCountry);

        game.Kill();
        game.Until("scene Map", 20);
        Open(game);
        // Leaving with Escape confirms nothing, so the country read back must be the one saved
        // before the power went.
        game.Press(Key.Escape);
        game.Until("no object SelectCountryPopup");
        Assert.Equal("Guinea-Bissau", Hers);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>The line for no country can't be confirmed.</summary>
    [Fact]
    public void BeforeTheFirstCountryThereIsNone()
    {
        using var game = Player.Start(new() { Scene = "Map", Locale = "fa_AF" });
        Open(game);
        // One step up from the offered row lands on the line for no country, so OK leaves the
        // popup open. The next step up runs on to the end of the list, which is Zimbabwe.
        game.Tap("AgeGateUp");
        game.Wait(1);
        game.Tap("OkButton");
        game.Wait(1);
        game.Expect("object SelectCountryPopup");
        game.Tap("AgeGateUp");
        game.Wait(1);
        game.Tap("OkButton");
        game.Until("no object SelectCountryPopup");
        Assert.Equal("Zimbabwe", Hers);
    }

    [Fact]
    public void ARegionThatIsntInTheListCountsAsNone()
    {
        using var game = Player.Start(new() { Scene = "Map", Locale = "zh_TW" });
        Open(game);
        // Confirmed without touching the wheel: the recorded index then still points to us.
        game.Tap("OkButton");
        game.Until("no object SelectCountryPopup");
        Assert.Equal("us", CountryJsonData.Instance.GetCountryCode(CountryJsonData.Instance.RecordCountryIndex));
    }

    [Theory]
    [InlineData(6, 30)]
    [InlineData(7, 70)]
    [InlineData(12, 156)]
    [InlineData(30, 330)]
    public void ANameTakesRoomByItsLetters(int letters, int width) =>
        Assert.Equal(width, CountryPopupManager.CoefficientConversion(letters));

    static void Open(Player game)
    {
        // The waits let the scene settle before the popup is shown and the popup settle before a
        // test taps on it.
        game.Wait(1);
        LumoMainController.ShowPopup(CountryPopupManager.Template);
        game.Wait(1);
    }
}
