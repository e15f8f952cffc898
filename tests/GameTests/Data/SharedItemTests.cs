/*
 * Checks how the database keeps lists of items, each a row with an id and JSON text. The
 * constructor adds two tables to the shipped database before any game is opened: friend_state,
 * which is synced with the server, and prize_config, which holds the designers' values. Friend and
 * Prize tell the database their table and id, and the tests write, read and delete through them.
 * The last test works on GameDB directly, because it needs an engine in developer mode.
 */
using SnowTown.Data;
using SnowTown.DataCrash;

namespace GameTests.Data;

/// <summary>Tables that the server shares, and the designers' tables.</summary>
public sealed class SharedItemTests : IDisposable
{
    /// <summary>
    /// The table's name also gives the names of its columns: friend_state_id, friend_state_data and
    /// friend_state_sync.
    /// </summary>
    sealed class Friend : ISharedData
    {
        public string id = "";
        public int gifts;
        public string GetTableName() => "friend_state";
        public string GetId() => id;
    }

    sealed class Prize : IConfigData
    {
        public string id = "";
        /// <summary>
        /// Differs from the 5 in the shipped row, so a value that was never read would be noticed.
        /// </summary>
        public int worth = 1;
        public string GetTableName() => "prize_config";
        public string GetId() => id;
    }

    readonly Place _place = new();

    public SharedItemTests()
    {
        // The file is closed when the constructor ends, before a test opens a game on it.
        using var shipped = new SqliteFile(_place.ShippedFile);
        shipped.Run("CREATE TABLE friend_state (friend_state_id TEXT PRIMARY KEY, friend_state_data TEXT, friend_state_sync INTEGER DEFAULT 0)");
        shipped.Run("CREATE TABLE prize_config (prize_config_id TEXT PRIMARY KEY, prize_config_data TEXT)");
        shipped.Run("""INSERT INTO prize_config VALUES ('cup', '{"id":"cup","worth":5}')""");
    }

    public void Dispose() => _place.Dispose();

    /// <summary>
    /// Items are listed in the order in which the database gives them, and the tests below count on
    /// it.
    /// </summary>
    static string List(SavedGame game) =>
        string.Join(" ", game.Database.LoadSharedState<Friend>().Select(friend => $"{friend.id}:{friend.gifts}"));

    [Fact]
    public void ItemsAreAddedChangedAndRemovedById()
    {
        using var game = _place.Open();
        // The quote and the accent in this id must survive writing, updating and deleting.
        game.Database.UpdateSharedState(new Friend { id = "Zoë's", gifts = 1 });
        game.Database.UpdateSharedState(new Friend { id = "Ana" });
        game.Database.UpdateSharedState(new Friend { id = "Zoë's", gifts = 2 });
        // The second update changes the row in place, so the item stays first. Three updates thus
        // leave two outdated rows.
        Assert.Equal("Zoë's:2 Ana:0", List(game));
        Assert.Equal(2, game.Database.GetOutdatedData().listStateData["friend_state"].Count);
        game.Database.DeleteSharedState(new Friend { id = "Zoë's" });
        Assert.Equal("Ana:0", List(game));
    }

    [Fact]
    public void AnUpdateKeepsWhatTheServerHasNotSeen()
    {
        using (var game = _place.Open())
        {
            // A synced item counts as known to the server, and an updated one as still to be sent.
            // After the newer database is shipped only the second is carried over, since the
            // server still has the first.
            game.Database.SyncSharedState(new Friend { id = "known" });
            game.Database.UpdateSharedState(new Friend { id = "new" });
        }
        _place.ShipNewer();
        using var updated = _place.Open();
        Assert.Equal("new:0", List(updated));
    }

    [Fact]
    public void OneBadItemIsLeftOutButOneBadRowEmptiesADesignersTable()
    {
        using var game = _place.Open();
        game.Database.UpdateSharedState(new Friend { id = "Ana" });
        // A lone brace isn't readable JSON. Among friends only that item is lost, but in the
        // designers' table the good row goes with it, and each of the two tables brings one
        // complaint.
        game.Database.SaveSharedState("friend_state", "Bo", "{");
        Assert.Equal("Ana:0", List(game));

        Assert.Equal(5, game.Database.LoadConfig<Prize>().Single().worth);
        game.Database.SaveConfig("prize_config", "hat", "{");
        Assert.Empty(game.Database.LoadConfig<Prize>());
        Assert.Equal(2, game.Complaints.Count);
    }

    [Fact]
    public void OnlyDevelopersDeleteRows()
    {
        using (_place.Open())
            Assert.Throws<InvalidOperationException>(() =>
                new GameDB(_place.Folder, _place.Shipped).DeleteConfig("prize_config", "cup"));

        // The game above runs without developer rights and is closed by now, so the engine can be
        // started again with them.
        Engine.Start(new() { IsScripted = true, IsDeveloper = true, Data = _place.Folder });
        var database = new GameDB(_place.Folder, _place.Shipped);
        database.InitDB();
        Assert.True(database.DeleteConfig("prize_config", "cup"));
        // The row is gone, so deleting it again reports false instead of throwing.
        Assert.False(database.DeleteConfig("prize_config", "cup"));
        Assert.False(database.DeleteAllConfigs("no_config; DROP TABLE state"));

        // A changed ID renames the row: the row keeps its OriginalId, by which the old entry is
        // found and replaced.
        var row = database.LoadStateRawData()[0];
        (row.ID, row.RawData, row.Sync) = ("renamed", "{\"x\":1}", SyncStatus.Outdated);
        Assert.True(database.SaveStateRawData("state", row));
        // This row has no entry yet, so saving adds one, with an empty object as its data and
        // nothing to upload.
        Assert.True(database.SaveStateRawData("state", new StateRawData("new")));
        var rows = database.LoadStateRawData().ToDictionary(state => state.ID, state => (state.RawData, state.Sync));
        Assert.Equal(("{\"x\":1}", SyncStatus.Outdated), rows["renamed"]);
        Assert.Equal(("{}", SyncStatus.Updated), rows["new"]);
        Assert.DoesNotContain(row.OriginalId, rows.Keys);
        database.Terminate();
        Engine.Stop();
    }
}
