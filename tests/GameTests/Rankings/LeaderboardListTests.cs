/*
 * Checks the leaderboards on the map: her climb, the way to an opponent's video and back, her own
 * row, and the contest of countries. Most of it runs through ComeToTown, which writes a finished
 * introduction and a run into the saved record and then enters the map, where the list reacts to
 * them. Ranks gives the places held in the data and Mine the row on the screen, and the tests
 * compare the two.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Lists;
using SnowTown.Records;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Results;

namespace GameTests.Rankings;

/// <summary>The lists of the best on the map.</summary>
public sealed class LeaderboardListTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    static GLDRankUnit Ranks => LumoRoot.GetInstance<GLDControl>()!.RankUnit;
    /// <summary>
    /// Single makes this throw when no row or more than one is hers, so the list has to be open
    /// before it is read.
    /// </summary>
    static RankItemButton Mine => SceneObject.FindAll<RankItemButton>().Single(row => row.mIsMine);

    void ComeToTown(int run)
    {
        // The record is filled before the map is entered, because the list opens by itself there
        // on a better run. With a run of 0 it stays shut, and the tests open it with RankButton.
        var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
        (record.FlowStep, record.ShowCompleteTimes, record.FreeSkiRecord) = (FirstStep.Over, 2, run);
        _game.Enter("Map");
        _game.Until("scene Map");
    }

    [Fact]
    public void ABetterRunLetsHerClimbAndTheListTellsItOnce()
    {
        ComeToTown(run: 12000);
        _game.Wait(2.6f);
        _game.Tap("DressUpButton");   // no house takes her away before
        _game.Until("object RankPopup", 8);
        _game.Expect("event Leaderboard_entry_unlocked");
        // The row still shows her old place, the last of the hundred; the climb comes afterwards.
        Assert.Equal(100, Mine.Index);
        _game.Until("object Rider");
        _game.Wait(0.6f);
        var rider = SceneObject.Find("Rider")!.Get<LivePicture>()!.Texture!;
        Assert.Equal(rider.Width, rider.Height);   // or she would be squeezed
        _game.Press(Key.Escape);   // nobody misses her own climb
        _game.Wait(4);
        Assert.Equal(Ranks.MainRoleRunnerScoreData.Ranking, Mine.Index);
        Assert.InRange(Mine.Index, 30, 60);
        var rows = SceneObject.FindAll<RankItemButton>().Where(row => row.Object.Active).OrderBy(row => row.Index).ToList();
        // Sorted rows must run on without a gap or a double: if the first is 41 and nine are
        // active, they have to be 41 to 49.
        Assert.Equal(Enumerable.Range(rows[0].Index, rows.Count), rows.Select(row => row.Index));

        _game.Press(Key.Escape);
        _game.Wait(1);
        _game.Enter("CoverPage");
        // The same 12000 again is no improvement, so the popup must stay away this time.
        ComeToTown(run: 12000);
        _game.Wait(5);
        _game.Expect("no object RankPopup");
    }

    /// <summary>She has jumped, and then gone down the slope: she climbs on one list after the other.</summary>
    [Fact]
    public void ANewPlaceOnEachListIsCelebrated()
    {
        // Committed before she comes to town, so that both the jump and the run are waiting when
        // the map opens.
        Ranks.CommitMainRoleSlideScore(250);
        ComeToTown(run: 12000);
        _game.Until("object RankPopup", 8);
        _game.Wait(11);
        // The sound marks a celebrated place, so two of them mean that both lists had their turn
        // within the eleven seconds.
        Assert.Equal(2, _game.Sounds.Count(sound => sound.EndsWith("sound_effect/button_click_04", StringComparison.Ordinal)));
        // The jumps come last, so the row left on the screen carries her place on that list.
        Assert.Equal(Ranks.MainRoleSlideScoreData.Ranking, Mine.Index);
    }

    /// <summary>It comes a second later than the list answers.</summary>
    [Fact]
    public void WhoTapsHerFlagBeforeTheCloseButtonComesStillGetsOut()
    {
        ComeToTown(run: 0);
        _game.Wait(3);
        _game.Tap(RankPopupControl.RankButton);
        _game.Wait(1);
        _game.Tap("HerRow/Country");
        _game.Until("object SelectCountryPopup");
        // Follows the game's own pointing hand, as a player would, and fails if a popup is still
        // open after 30 seconds.
        new HandFollower(_game).PlayUntil(() => !LumoMainController.isPopupShowing, 30);
    }

    [Fact]
    public void AnOpponentsVideoLeadsBackToTheSamePlaceOfTheList()
    {
        ComeToTown(run: 0);
        _game.Wait(3);
        _game.Tap(RankPopupControl.RankButton);
        _game.Wait(2);
        _game.Tap("JumpTab");
        _game.Wait(1.5f);
        _game.Drag("600,250", "600,550");
        _game.Wait(2);
        // Remembers how far the list has been scrolled, to compare it after the video; half a unit
        // of difference is allowed.
        var list = SceneObject.FindAll<ScrollView>()
            .Single(view => view.Object.Name == "List").Content!.Object.Transform.LocalPosition;
        _game.Tap("VideoButton#3");
        _game.Until("scene JumpVideo", 20);
        // The video belongs to the opponent tapped, so the current role may not be hers.
        Assert.NotEqual("Lumo", Ranks.CurrRoleID);
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        _game.Expect("object RankPopup");
        Assert.InRange(Vector3.Distance(list,
            SceneObject.FindAll<ScrollView>().Single(view => view.Object.Name == "List").Content!.Object.Transform.LocalPosition),
            0, 0.5f);
    }

    /// <summary>The power goes while she climbs: her place is kept, and the list can be opened again.</summary>
    [Fact]
    public void APowerCutOnTheWayUpCostsHerNothing()
    {
        ComeToTown(run: 12000);
        _game.Until("object RankPopup", 8);
        _game.Wait(1.5f);
        // The data already hold the final place while her row is still on its way, which is why a
        // power cut can't take it from her.
        var place = Ranks.MainRoleRunnerScoreData.Ranking;
        _game.Kill();
        _game.Until("scene CoverPage", 20);
        _game.Enter("Map");
        _game.Until("scene Map");
        _game.Wait(4);
        _game.Tap(RankPopupControl.RankButton);
        _game.Wait(2);
        Assert.Equal(place, Mine.Index);
        _game.Until("object CloseButton", 2);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void HerRowLeadsToANewNameAndAnotherCountry()
    {
        ComeToTown(run: 0);
        _game.Wait(4);
        _game.Tap(RankPopupControl.RankButton);
        _game.Wait(2);
        // Kept before the popup opens, so the flag is looked up in this very row and not in a
        // newly made one.
        var row = Mine.Object;
        _game.Tap("HerRow/Country");
        _game.Wait(1);
        _game.Tap("AgeGateUp");
        _game.Wait(1);
        _game.Tap("OkButton");
        _game.Wait(1.5f);
        // The flags in the rows come from a second set of sprites, whose names are the usual icon
        // names with New in front.
        Assert.Equal(Resources.Get<Sprite>($"New{CountryJsonData.Instance.GetRecordCountryIcon()}"),
            row.Transform.Find("Country")!.Object.Get<Picture>()!.Sprite);
        _game.Tap("HerRow/Name");
        _game.Wait(1);
        _game.Type("Y");
        _game.Tap("Save");
        _game.Wait(1);
        _game.Expect("text LUMOY");
    }

    [Fact]
    public void EveryCountryHasAFlag()
    {
        var countries = CountryJsonData.Instance;
        Assert.Equal(194, countries.GetCountryCount());
        for (var i = 0; i < countries.GetCountryCount(); i++)
            Assert.NotNull(Resources.Get<Sprite>(countries.GetCountryIcon(i)));
        // Started without a locale and with nothing chosen, the record names the USA.
        Assert.Equal("USA", countries.GetRecordCountryName());
    }

    /// <summary>They are drawn like cards: each once, then none is left.</summary>
    [Fact]
    public void LeadingCountriesAreDrawnUntilNoneIsLeft()
    {
        var countries = CountryJsonData.Instance;
        countries.InitSpecialCountry();
        // One draw more than there are leading countries: fifteen give a flag, and the sixteenth
        // gives an empty string.
        var drawn = Enumerable.Range(0, 16).Select(_ => countries.GetSpecialCountry()).ToList();
        Assert.Equal((15, ""), (drawn.Count(flag => flag != ""), drawn[^1]));
        Assert.Contains("Flags/il", drawn);   // hers is among the leading ones
    }

    [Fact]
    public void PointsLetACountryPassAnother()
    {
        _game.Enter("Workbench");
        _game.Until("scene Workbench");
        _game.Tap("Countries");
        _game.Wait(1);
        _game.Tap("Brazil");   // four points behind
        var ranking = LumoRoot.GetInstance<GameCountryScoreStateModel>()!.CountryDataList;
        Assert.Equal(["Flags/br", "Flags/ru"], ranking.Take(2).Select(country => country.countrySimpleName));

        // Each round opens the choice, picks a country and confirms it, so her own country changes
        // twice and the ranking must be rebuilt around it each time.
        foreach (var next in new[] { "Albania", "Algeria" })
        {
            _game.Tap("Move");
            _game.Wait(1);
            _game.Tap($"To {next}");
            _game.Tap("SelectOk");
            _game.Wait(1);
        }
        Assert.Equal("Algeria", CountryJsonData.Instance.GetRecordCountryName());
        // The ranking leaves out her own country, now Algeria. Adding its flag has to give the
        // full number of distinct countries; one lost or listed twice on the way would make the
        // count too small.
        Assert.Equal(CountryJsonData.Instance.GetCountryCount(),
            ranking.Select(country => country.countrySimpleName).Append("Flags/dz").Distinct().Count());
    }

    [Theory]
    [InlineData("us", "Flags/ru", 192)]
    [InlineData("at", "Flags/us", 192)]
    public void HerCountryCompetesWithAllOthers(string hers, string first, int last)
    {
        var countries = CountryJsonData.Instance;
        // The record holds an index and not a code, so the code is looked up first; it has to be
        // set before Init builds the ranking without that country.
        countries.RecordCountryIndex = Enumerable.Range(0, countries.GetCountryCount())
            .First(i => countries.GetCountryCode(i) == hers);
        CountryScoreData.Instance.Init();
        CountryScoreData.Instance.CheckLevel();
        var ranking = LumoRoot.GetInstance<GameCountryScoreStateModel>()!.CountryDataList;
        Assert.Equal((first, 363, 1, 8),
            (ranking[0].countrySimpleName, ranking[0].score, ranking[last].score, CountryScoreData.Instance.curCountryIndex));
        Assert.DoesNotContain(ranking, country => country.countrySimpleName == $"Flags/{hers}");
    }
}
