/*
 * Checks that a player's progress survives two computers, changes of player, broken answers and
 * lost data. Two places stand for two computers, and each CopyOfTheGame opened on one is a launch
 * of the game there; disposing it closes the game, which also sends what is left. The tests write
 * deeds with Do, let the sync loop run with Wait, and make the server misbehave with Make. Then
 * they compare the deeds in the game with those the server holds for a player's number. The server
 * numbers players in the order they first connect, so the order of launches decides who is player
 * 1 or 2.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Threading;
using System.Threading.Tasks;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Matches;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Data;
using SnowTown.DataCrash;
using SnowTown.Publishing.Services;
using SnowTown.Records;
using SnowTown.Serving;

namespace GameTests.Backstage.Online;

public sealed class SyncTests : IAsyncLifetime
{
    /// <summary>
    /// The data folders of the two computers. They outlive the games opened on them, so a later
    /// launch finds what an earlier one left.
    /// </summary>
    readonly Place _here = new(), _there = new();
    GameServer _server = null!;

    public async Task InitializeAsync() => _server = await GameServer.Start();

    public async Task DisposeAsync()
    {
        // The server goes first, then the folders; the games themselves are closed within the
        // tests.
        await _server.DisposeAsync();
        _here.Dispose();
        _there.Dispose();
    }

    /// <summary>Both computers play as player 1 from now on.</summary>
    void Share()
    {
        // Connects first and so becomes player 1. The other computer starts as a player of its own
        // and then goes over.
        using (var first = new CopyOfTheGame(_here, _server).Connect())
            first.Wait(1);
        using var second = new CopyOfTheGame(_there, _server).Connect();
        // Without this the server turns the change of player down, as NobodyPlaysAsAnotherPlayer
        // shows.
        _server.Admit(1, PlayerInfoService.Secret);
        second.Sync.SwitchUserAndRestartFlow("1");
        second.Wait(3);
        Assert.Equal("1", NVPlayerPrefs.GetValue("playerId", "0"));
        Assert.Equal(SyncLoopState.Connected, second.Sync.State);
    }

    [Fact]
    public void AnotherComputerGoesOnWhereTheFirstOneStopped()
    {
        Share();
        using (var first = new CopyOfTheGame(_here, _server).Connect())
        {
            first.Do("skis");
            // Enough for the loop to send "skis". "dances" has no such wait and must be sent on
            // closing.
            first.Wait(6);
            first.Do("dances");   // and closes the game
        }
        using var second = new CopyOfTheGame(_there, _server).Connect();
        Assert.Equal(["skis", "dances"], second.Deeds);
        Assert.Empty(second.Complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoGoesOverToAnotherPlayerGetsHerGameAlsoAfterAPowerCut(bool isUpdated)
    {
        using (var first = new CopyOfTheGame(_here, _server).Connect())
            first.Do("skis");
        using (var second = new CopyOfTheGame(_there, _server).Connect())
        {
            // Three deeds against the one of player 1: a plain comparison would favour her own
            // game, but after a change of player it must not count.
            foreach (var deed in new[] { "cooks", "paints", "jumps" })
                second.Do(deed);
            _server.Admit(1, PlayerInfoService.Secret);
            // The game closes right after this, without a step in which the new player's data
            // could arrive. That is the power cut, and the next launch has to finish the change.
            second.Sync.SwitchUserAndRestartFlow("1");
        }
        Assert.Equal(["cooks", "paints", "jumps"], CopyOfTheGame.DeedsOf(_server.Find(2)));   // sent before she left
        // The change must also be finished when a newer version of the game starts next.
        if (isUpdated)
            _there.ShipNewer();
        using var again = new CopyOfTheGame(_there, _server).Connect();
        Assert.Equal(["skis"], again.Deeds);
    }

    [Fact]
    public void PlayersWhoTakeTurnsAtOneComputerGetNothingOfEachOther()
    {
        using (var first = new CopyOfTheGame(_here, _server).Connect())
            first.Do("skis");
        using var game = new CopyOfTheGame(_there, _server).Connect();
        _server.Admit(1, PlayerInfoService.Secret);
        game.Wait(1);

        _server.Make(Trouble.Refused, times: 2);   // an upload that is tried again, and the last one before she leaves
        // This deed, the three shared items and the progress of 9 belong to player 2. None of them
        // may reach player 1, whose number the game takes on next.
        game.Do("cooks");
        game.Database.UpdateSharedState(new RequestStateData { id = "gift", sender = "2", receiver = "1" });
        game.Database.UpdateSharedState(new EventStateData { id = "Winter Cup", score = 7 });
        game.Database.UpdateSharedState(new LevelStateData { id = "3", score = 70 });
        game.Sync.ReportMaxProgress(9);
        // Steps until the server has refused one upload, so that the change of player meets data
        // which is still unsent.
        while (!_server.Requests.Any(request => request.Status == 500))
            Engine.Step();
        game.Sync.SwitchUserAndRestartFlow("1");
        game.Wait(9);
        Assert.Equal(["skis"], game.Deeds);
        Assert.Equal(0, game.Sync.GetMaxProgress());
        Assert.Empty(game.Database.LoadSharedState<LevelStateData>());
        // Player 1 got neither shared items nor deeds from the one who sat here before.
        Assert.Equal("{}", _server.Find(1)!.ItemsSince(0).ToJsonString());
        Assert.Equal(["skis"], CopyOfTheGame.DeedsOf(_server.Find(1)));
        // Both uploads were refused, so player 2's deed is still only on this computer.
        Assert.Empty(CopyOfTheGame.DeedsOf(_server.Find(2)));

        // Going back needs no new admission. What was kept for player 2 comes back and is now
        // sent, with her shared items.
        game.Sync.SwitchUserAndRestartFlow("2");
        game.Wait(9);
        Assert.Equal(["cooks"], game.Deeds);
        Assert.Equal(["cooks"], CopyOfTheGame.DeedsOf(_server.Find(2)));
        Assert.Equal(["event_state", "level_state", "request_state"],
            _server.Find(2)!.ItemsSince(0).Select(table => table.Key).Order());

        // The number 0 stands for nobody yet: the server gives out the next number, 3, and the
        // game begins empty.
        game.Sync.SwitchUserAndRestartFlow("0");
        game.Wait(9);
        Assert.Empty(game.Deeds);
        Assert.Equal("3", NVPlayerPrefs.GetValue("playerId", "0"));
        Assert.Empty(CopyOfTheGame.DeedsOf(_server.Find(3)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OfTwoGamesThatWentOnApartTheOneWithMoreStarsHolds(bool isUpdated)
    {
        Share();
        // Plays without syncing, so that the two games grow apart unnoticed, each with its own
        // runs, stars and deeds.
        void Play(Place place, int runs, int stars, params string[] deeds)
        {
            using var game = new CopyOfTheGame(place, _server, "Off");
            game.Database.UpdateState("GameRecordState",
                SavedJson.Write(new GameRecordData { showCompleteTimes = runs, currentStar = stars }));
            foreach (var deed in deeds)
                game.Do(deed);
        }

        // Two runs without stars must hold against one run with three, although the other side has
        // more stars in hand and three deeds against one.
        Play(_here, runs: 1, stars: 3, "combs", "brushes", "dyes");
        Play(_there, runs: 2, stars: 0, "skis");   // a run was paid for with three stars
        // Only connects and closes, which brings this computer's game to the server before the
        // other one meets it there.
        using (new CopyOfTheGame(_here, _server).Connect())
        {
        }
        if (isUpdated)
            _there.ShipNewer();
        using (var game = new CopyOfTheGame(_there, _server).Connect())
            Assert.Equal(["skis"], game.Deeds);
        // The game that gives way isn't thrown away but put aside on the computer where the two
        // met.
        Assert.Contains(["combs", "brushes", "dyes"], CopyOfTheGame.PutAside(_there));
    }

    [Fact]
    public void AfterALostAnswerTheServersOlderStateDoesNotComeBack()
    {
        using (var game = new CopyOfTheGame(_here, _server).Connect())
        {
            game.Wait(1);
            game.Do("skis");
            // From here answers get lost, so the game can't know how much the server has stored.
            _server.Make(Trouble.CutOff, times: 9);
            game.Wait(8);
            game.Do("dances");
        }
        // The server is now behind: it has "skis", the computer has "dances" as well.
        Assert.Equal(["skis"], CopyOfTheGame.DeedsOf(_server.Find(1)));
        _server.Make(Trouble.None);
        using var again = new CopyOfTheGame(_here, _server).Connect();
        Assert.Equal(["skis", "dances"], again.Deeds);
        again.Wait(6);
        Assert.Equal(["skis", "dances"], CopyOfTheGame.DeedsOf(_server.Find(1)));
        // The server's state was merely older, not a rival one, so nothing may have been put
        // aside.
        Assert.Empty(CopyOfTheGame.PutAside(_here));
    }

    /// <summary>
    /// The seed fixes the whole course of turns, so a failure can be repeated.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TwoComputersTakeTurnsCutOffAtRandomAndNothingIsLost(int seed)
    {
        const int turns = 40;
        var chance = new Random(seed);
        Share();
        for (var turn = 0; turn < turns; turn++)
        {
            var place = chance.Next(2) == 0 ? _here : _there;
            string[] before;
            // Reads the deeds without connecting, and closes the database before the game opens
            // it.
            using (var closed = place.Open())
                before = DeedsIn(closed);
            // Taken before the launch, as the launch itself may already send something.
            var sent = CopyOfTheGame.DeedsOf(_server.Find(1));

            // One launch in four meets a server that cuts off, for up to 8 requests; 0 means that
            // nothing goes wrong.
            _server.Make(chance.Next(4) == 0 ? Trouble.CutOff : Trouble.None, chance.Next(9));
            using var game = new CopyOfTheGame(place, _server).Connect();
            var now = game.Deeds;
            // Only a connected game can have taken over the server's state. Otherwise it must show
            // exactly what was on this computer.
            if (game.Sync.State == SyncLoopState.Connected)
                CheckThatNothingIsLost(before, sent, now);
            else
                Assert.Equal(before, now);

            for (var deeds = chance.Next(5); deeds > 0; deeds--)
            {
                // Turn and countdown make each name unique, such as "7.2", so that a missing deed
                // can't hide behind another.
                game.Do($"{turn}.{deeds}");
                // Picks one of the troubles numbered 1 to 5, for 1 to 8 requests.
                if (chance.Next(3) == 0)
                    _server.Make((Trouble)chance.Next(1, 6), chance.Next(1, 9));
                game.Wait(chance.Next(8));
            }
            Assert.NotNull(game.Deeds);
        }
    }

    /// <summary>
    /// Compares the computer's deeds before the launch, the server's before it, and the game's
    /// after it. A side that contains the other must win; when each has something the other lacks,
    /// one holds and the other must have been put aside.
    /// </summary>
    void CheckThatNothingIsLost(string[] before, string[] sent, string[] now)
    {
        // With before [a] and sent [a, b], now has to begin with a, b. With before [a, b] and sent
        // [a], it stays a, b. With [a, c] against [a, b], the one that doesn't show must lie aside
        // in either place.
        if (before.All(sent.Contains))
            Assert.Equal(sent, now.Take(sent.Length));   // she has all that the other one sent, and what was still on its way
        else if (sent.All(before.Contains))
            Assert.Equal(before, now);
        else
            Assert.Contains(now.SequenceEqual(before) ? sent : before,
                CopyOfTheGame.PutAside(_here).Concat(CopyOfTheGame.PutAside(_there)));
    }

    /// <summary>
    /// Takes the deeds straight from the stored progress, where each is the key of one element.
    /// </summary>
    static string[] DeedsIn(SavedGame game) =>
        [.. game.Database.LoadState<SnowTown.Data.Progress.ProgressStateData>()!.progress.Select(element => element.key!)];

    [Theory]
    [InlineData(Trouble.Refused)]
    [InlineData(Trouble.Unheard)]
    [InlineData(Trouble.Broken)]
    [InlineData(Trouble.Foreign)]
    public void AServerInTroubleChangesNothingHere(Trouble trouble)
    {
        using (var game = new CopyOfTheGame(_here, _server).Connect())
        {
            game.Do("skis");
            game.Wait(6);
        }
        // The trouble lasts through the whole next launch, so the deeds can come only from this
        // computer.
        _server.Make(trouble, times: 99);
        using var again = new CopyOfTheGame(_here, _server).Connect();
        Assert.Equal(["skis"], again.Deeds);
        _server.Make(Trouble.None);
        again.Do("dances");
        again.Wait(45);   // it tries again by itself
        Assert.Equal(["skis", "dances"], CopyOfTheGame.DeedsOf(_server.Find(1)));
    }

    [Fact]
    public void AfterNonsenseTheGameSendsAllTheSame()
    {
        using var game = new CopyOfTheGame(_here, _server).Connect();
        for (var day = 1; day <= 30; day++)
        {
            _server.Make(Trouble.Senseless);
            game.Do($"skis {day}");
            game.Wait(6);
        }
        // Each day brought nonsense as an answer. Now the server behaves, and the game has time to
        // send all that is left.
        game.Wait(45);
        // She may have got another number.
        Assert.Contains(game.Deeds, new[] { 1L, 2, 3 }.Select(id => CopyOfTheGame.DeedsOf(_server.Find(id))));
    }

    /// <summary>
    /// The setting is read without regard to case, and an unknown word such as "sometimes" acts
    /// like on demand.
    /// </summary>
    [Theory]
    [InlineData("onDEMAND", Trouble.None)]
    [InlineData("OnDemand", Trouble.Refused)]   // the start goes on without the server
    [InlineData("sometimes", Trouble.None)]
    public void OnDemandNothingIsSentBeforeSomebodyAsks(string syncType, Trouble atStart)
    {
        _server.Make(atStart, times: 99);
        using var game = new CopyOfTheGame(_here, _server, syncType).Connect();
        game.Wait(1);
        _server.Make(Trouble.None);
        game.Do("skis");
        // Far longer than the 6 seconds that are enough for an upload in other tests, so silence
        // here means that no loop is sending.
        game.Wait(40);
        Assert.Empty(CopyOfTheGame.DeedsOf(_server.Find(1)));
        game.Sync.SyncData();
        game.Wait(1);
        Assert.Equal(["skis"], CopyOfTheGame.DeedsOf(_server.Find(1)));
    }

    [Fact]
    public void NobodyPlaysAsAnotherPlayer()
    {
        // This launch only makes sure that player 1 exists.
        using (new CopyOfTheGame(_here, _server).Connect())
        {
        }
        using var stranger = new CopyOfTheGame(_there, _server).Connect();
        // No admission was given, so the server refuses and the loop goes on hold.
        stranger.Sync.SwitchUserAndRestartFlow("1");
        stranger.Wait(6);
        Assert.Equal(SyncLoopState.DisconnectedOnHold, stranger.Sync.State);
        stranger.Do("skis");
        stranger.Wait(45);
        Assert.Equal(["skis"], CopyOfTheGame.DeedsOf(_server.Find(2)));   // she goes on as herself
    }

    [Fact]
    public void DesignersRowsComeWithTheNextStartAndNothingElseGetsIntoTheFile()
    {
        const string packed = """{"id":7,"data":"eyJpZCI6NywibmFtZSI6IlNraXMifQ=="}""";
        // The name Skis must be found inside the packed data, and the number 7 must become the
        // text "7".
        _server.Design("achievement_config", packed);
        // Its progress is no number, so this row has to be left out without spoiling the others.
        _server.Design("achievement_config", """{"id":"broken","progress":"much"}""");
        _server.Design("achievement_config", """{"id":"achievement_fashionista_i","name":"Hats"}""");
        // Tables that aren't the designers', one of them a whole SQL statement. Their names must
        // not get into a query, nor their rows into the file.
        foreach (var table in new[] { "state", "sync_info", "achievement_config; DROP TABLE state", "sqlite_master" })
            _server.Design(table, """{"id":"token","data2":"evil"}""");
        using var game = new CopyOfTheGame(_here, _server).Connect();
        var rows = game.Database.LoadConfig<AchievementsConfigData>();
        Assert.Equal("Skis", rows.Find(row => row.id == "7")!.name);
        // The rows that come with the game stay beside the new ones.
        Assert.True(rows.Count > 1);
        Assert.Equal("Hats", rows[0].name);   // a changed row keeps its place
        Assert.DoesNotContain(rows, row => row.id == "broken");
        Assert.Empty(game.Deeds);
        Assert.Equal("", game.Database.LoadSyncInfo("lastStateUpdate"));   // asked again next time, since something was left out
    }

    [Fact]
    public void DesignersRowsThatAreMadeWhileShePlaysComeWithTheNextStart()
    {
        using (var game = new CopyOfTheGame(_here, _server).Connect())
        {
            _server.Design("achievement_config", """{"id":"7","name":"Skis"}""");
            Thread.Sleep(1100);   // the server's dates are in seconds
            // The loop runs after the row was made. It must not move the date of the last update
            // past the row, or the next launch would miss it.
            game.Wait(6);
        }
        using var again = new CopyOfTheGame(_here, _server).Connect();
        Assert.Contains(again.Database.LoadConfig<AchievementsConfigData>(), row => row.id == "7");
    }

    [Theory]
    [InlineData("{ }")]
    [InlineData("")]
    public void AnEmptyStateFromTheServerTakesNothingAway(string state)
    {
        using (var game = new CopyOfTheGame(_here, _server).Connect())
        {
            game.Do("skis");
            game.Wait(6);
        }
        // Packs the state as the server keeps it: UTF-8 text in Base64 under "data". Both cases
        // thus hold no progress at all.
        var packed = new JsonObject { ["data"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(state)) };
        // Puts the empty state in place of the good one while the game is closed, so the next
        // launch has to choose between them.
        _server.Find(1)!.Replace(new() { ["playerData"] = new JsonObject { ["progressState"] = packed } });
        using var again = new CopyOfTheGame(_here, _server).Connect();
        Assert.Equal(["skis"], again.Deeds);
    }

    [Fact]
    public void ALostDatabaseComesBackFromTheServer()
    {
        using (var game = new CopyOfTheGame(_here, _server).Connect())
            game.Do("skis");
        // The deed was sent on closing, so with the database gone the server has the only copy.
        System.IO.Directory.Delete(_here.DatabaseFolder, recursive: true);
        using var again = new CopyOfTheGame(_here, _server).Connect();
        Assert.Equal(["skis"], again.Deeds);
    }

    [Fact]
    public void AServerThatForgotThePlayerGetsAllOfHerAgain()
    {
        using (var game = new CopyOfTheGame(_here, _server).Connect())
            game.Do("skis");
        // Opened without connecting, just to give this computer a number which the server doesn't
        // know.
        using (new CopyOfTheGame(_here, _server))
            NVPlayerPrefs.SetValue("playerId", "99");
        using var again = new CopyOfTheGame(_here, _server).Connect();
        again.Wait(6);
        // The number is read again here, since the server may have given her a new one.
        Assert.Equal(["skis"], CopyOfTheGame.DeedsOf(_server.Find(long.Parse(NVPlayerPrefs.GetValue("playerId", "0")))));
    }
}
