/*
 * Checks the saved game's models against the database below them: ranks, uploads, records from the
 * server, damaged records and prizes. Each test case opens a game in a Place of its own. Records
 * from the server go into the database first, and the models take them over only when StatesSynced
 * is dispatched with the record's name.
 */
using System.IO;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.DataCrash;

namespace GameTests.Data;

public sealed class ModelTests : IDisposable
{
    readonly Place _place = new();
    readonly SavedGame _game;

    public ModelTests() => _game = _place.Open();

    public void Dispose()
    {
        // The game is closed before the place that holds its files is cleared away.
        _game.Dispose();
        _place.Dispose();
    }

    [Fact]
    public void MoreXpThanTheThresholdRaisesTheRankOnceAndForGood()
    {
        // 100 XP reports rank 1, and 200 more report rank 3 at once, with none for rank 2. Taking
        // 300 away reports nothing and leaves the rank at 3.
        var ranks = new List<int>();
        _game.RankUp.Add(ranks.Add);
        foreach (var xp in new[] { 100, 200, -300 })
            _game.Progress.IncreaseXp(xp);
        Assert.Equal([1, 3], ranks);
        Assert.Equal(3, _game.Progress.GetRank());
    }

    [Fact]
    public void AChangeIsUploadedUntilTheServerHasSeenIt()
    {
        _game.Progress.IncreaseXp(1);
        Assert.Equal(["progressState"], _game.Database.GetOutdatedData().playerData.Keys);
        // GetOutdatedData has marked the record as InProgress, and this change makes it outdated
        // again. The confirmation below therefore passes it by, and the record is sent once more.
        _game.Progress.IncreaseXp(1);   // while the upload is under way
        _game.Database.SetSyncStatus(SyncStatus.InProgress, SyncStatus.Updated);
        Assert.Equal(["progressState"], _game.Database.GetOutdatedData().playerData.Keys);
        _game.Database.SetSyncStatus(SyncStatus.InProgress, SyncStatus.Updated);
        Assert.Empty(_game.Database.GetOutdatedData().playerData);
    }

    [Theory]
    [InlineData("""{"xp": 43.0}""", 43)]
    [InlineData("""{"xp": "43", "rank": null}""", 43)]
    [InlineData("""{"xp": 4.5}""", 42)]
    [InlineData("<html>Please log in</html>", 42)]
    [InlineData("null", 42)]
    public void OnlyAReadableRecordFromTheServerReplacesTheSavedOne(string sent, int xp)
    {
        _game.Progress.IncreaseXp(42);
        // The player starts with 42, so an expected 42 also means that the record was refused.
        // Whole numbers pass even as 43.0 or "43", but 4.5, a web page and null don't.
        Assert.Equal(xp != 42, _game.Database.SyncState("progressState", sent));
        _game.StatesSynced.Dispatch(["progressState"]);
        Assert.Equal(xp, _game.Progress.GetXp());
    }

    [Fact]
    public void ModelsReadAgainWhatTheServerSent()
    {
        _game.Database.SyncState("progressState", """{"xp": 77}""");
        _game.Database.SyncState("settingsState", """{"language": "it"}""");
        // Only progressState is named, so the settings keep their language although a new one
        // already lies in the database.
        _game.StatesSynced.Dispatch(["progressState"]);
        Assert.Equal(77, _game.Progress.GetXp());
        Assert.Equal("en", _game.Settings.Language());
    }

    [Fact]
    public void OneMemberThatNoLongerFitsDoesntCostTheOthers()
    {
        _game.Database.UpdateState("progressState", """{"xp": 42, "progress": "seven", "topScore": 9}""");
        _game.StatesSynced.Dispatch(["progressState"]);
        // The text in "progress" can't be read as what belongs there, so only that member starts
        // empty, while xp and topScore come through.
        Assert.Equal((42, 9, 0), (_game.Progress.GetXp(), _game.Progress.GetTopScore(),
            _game.Progress.GetProgressValue("seven")));
        // Saving over the damaged record must still work, and its old text must be found in a file
        // beside the database.
        Assert.True(_game.Progress.IncreaseXp(1));
        Assert.Contains("seven", File.ReadAllText(Directory.GetFiles(_place.DatabaseFolder, "progressState.damaged*")[0]));
    }

    [Theory]
    [InlineData("state")]
    [InlineData("sync_info")]
    [InlineData("rank_config; DROP TABLE state")]
    public void TheServerWritesOnlyIntoItsOwnTables(string table) =>
        Assert.False(_game.Database.SaveConfig(table, "snowflake", "{}")
            || _game.Database.SaveSharedState(table, "snowflake", "{}"));

    [Fact]
    public void APrizeThatIsGrantedTwiceIsCountedTwice()
    {
        // The first Increase finds an empty purse and adds an entry, the second raises that entry
        // to 100. The prize must stay at 50, so the purse may not share its object.
        var purse = new List<GameElementData>();
        var prize = GameElementData.CreateCurrency(CurrenciesType.soft, 50);
        purse.Increase(prize);
        purse.Increase(prize);
        Assert.Equal((100, 50), (purse[0].value, prize.value));
        // Taking 101 from 100 is refused as a whole: the value neither drops to 0 nor goes below
        // it.
        purse[0] -= GameElementData.CreateCurrency(CurrenciesType.soft, 101);
        Assert.Equal(100, purse[0].value);
    }
}
