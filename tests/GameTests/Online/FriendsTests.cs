/*
 * Plays the online side of the game against a server that each test starts for itself. Two folders
 * stand for two computers: opening a game with the same folder again goes on from what was saved
 * there. Only one game runs at a time, so players reach each other through the server alone, and
 * each block waits before it closes so that its changes get there. The server numbers players in
 * the order in which they appear, which is why the tests expect "1" and "2".
 */
using System.IO;
using System.Threading.Tasks;
using SnowTown.Data.Progress;
using SnowTown.Online;
using SnowTown.Online.Friends;
using SnowTown.Online.Matches;
using SnowTown.Online.Social;
using SnowTown.Playing;
using SnowTown.Serving;
using static GameTests.Online.OnlineGame;

namespace GameTests.Online;

/// <summary>Several players, one after the other, each at her own computer.</summary>
public sealed class FriendsTests : IAsyncLifetime
{
    readonly string _ana = Directory.CreateTempSubdirectory("snow-town-").FullName, _zoe = Directory.CreateTempSubdirectory("snow-town-").FullName;
    /// <summary>
    /// Set by InitializeAsync, which xUnit awaits before the test, so no test sees it null.
    /// </summary>
    GameServer _server = null!;

    /// <summary>
    /// Asks the game that is running now, so the answer changes with each block.
    /// </summary>
    static string PlayerId => Get<PlayerInfoService>().PlayerId;

    public async Task InitializeAsync() => _server = await GameServer.Start();

    public async Task DisposeAsync()
    {
        // The server stops first, and only then are the folders deleted.
        await _server.DisposeAsync();
        Directory.Delete(_ana, recursive: true);
        Directory.Delete(_zoe, recursive: true);
    }

    /// <summary>
    /// The id serves as the name as well. The token is the proof of who she is, so a test changes
    /// it to play someone who only knows the id. The wait leaves time for the server's answer.
    /// </summary>
    static void LogIn(Player game, string id, string token = "secret of hers")
    {
        Get<SocialSync>().ConnectToNetwork(new() { network = SocialNetwork.Facebook, userId = id, userName = id, userToken = token });
        game.Wait(4);
    }

    [Fact]
    public void FriendsSendEachOtherGifts()
    {
        using (var game = Play(_server, _ana))
        {
            LogIn(game, "ana");
            Assert.Equal(("1", "ana"), (PlayerId, Get<SocialStateModel>().GetFacebookId()));
            Get<ProgressStateModel>().ReportLevel(4);
            var match = Get<MatchStateModel>();
            match.StartMatchInLevel(3);
            match.SetScore(70);
            match.EndMatch(MatchStatus.Won);
            // The game closes right after this, so level and score must have reached the server by
            // then, or the friend below wouldn't find the 70 points.
            game.Wait(7);
        }
        using (var game = Play(_server, _zoe))
        {
            LogIn(game, "zoe");
            Get<SocialSync>().RefreshRelationships();
            var (friends, requests) = (Get<RelationshipStateModel>(), Get<RequestsManager>());
            // The friends arrive from the server some time after the call, and the checks below
            // need them.
            game.Until(() => friends.GetFriendCount() == 1);
            Assert.Equal(("ana", "ana"), (friends.GetFriendName("1"), friends.GetFriendFBNetworkId("1")));
            Assert.Equal("1", friends.GetNextFriendByScore()!.id);

            Get<SocialSync>().RefreshRelationsScores("3");
            Get<SocialSync>().RefreshRelationsScores("3");
            game.Wait(1);
            Assert.Equal(70, Assert.Single(Get<RelationshipScoreStateModel>().GetScores("3")!).score);
            Get<SocialSync>().RefreshRelationsScores("3");   // too soon
            game.Wait(1);
            // Three calls were made, but only two requests may have gone out.
            Assert.Equal(2, _server.Requests.Count(request => request.Path.Contains("realtionshipsScore")));

            // The result is the number of friends written to. A second gift to the same friend
            // gives 0 while the first is open, an invitation still goes through, and an empty list
            // gives 0.
            Assert.Equal(1, requests.SendRequest(["1"], RequestType.gift));
            Assert.Equal(0, requests.SendRequest(["1"], RequestType.gift));
            Assert.Equal(1, requests.SendRequest(["1"], RequestType.invite));
            Assert.Equal(0, requests.SendRequest([], RequestType.gift));
            game.Wait(7);
            Assert.Empty(game.Journal.Errors);
        }
        using (var game = Play(_server, _ana))
        {
            var requests = Get<RequestStateModel>();
            Assert.Equal(2, requests.NewRequestsCount);
            // Two requests have come, the gift and the invitation; Single also makes sure that the
            // gift arrived only once.
            var gift = requests.GetAllSharedState().Single(request => request.type == RequestType.gift);
            // A gift is marked, then asked for and then claimed. Only after the claim may the
            // other player send a new one, as the last block shows.
            requests.MarkReceivedRequest(gift.id);
            Assert.Equal(["2"], Get<RequestsManager>().RequestClaimMessages());
            requests.ClaimReceivedRequest(gift.id);
            game.Wait(7);
        }
        using (var game = Play(_server, _zoe))
        {
            Assert.Equal(1, Get<RequestsManager>().SendRequest(["1"], RequestType.gift));   // the first one was used
            Assert.Empty(game.Journal.Errors);
        }
    }

    [Fact]
    public void OnlyWhoProvesItGoesOnAsTheSamePlayerElsewhere()
    {
        using (var game = Play(_server, _ana))
        {
            LogIn(game, "ana");
            Get<ProgressStateModel>().ReportLevel(4);
            game.Wait(7);
        }
        using (var game = Play(_server, _zoe))
        {
            LogIn(game, "ana", token: "a guess");
            // With the wrong token she isn't let into the account but becomes a new player, who
            // has no levels.
            Assert.Equal(("2", 0), (PlayerId, Get<ProgressStateModel>().GetMaxLevel()));
        }
        using (var game = Play(_server, _zoe))
        {
            LogIn(game, "ana");
            // The right token on the same computer leads back to player 1 and the level reached on
            // the other one.
            Assert.Equal(("1", 4), (PlayerId, Get<ProgressStateModel>().GetMaxLevel()));
            Assert.DoesNotContain(game.Journal.Lines, line => line.Contains("secret of hers"));
            var completed = 0;
            Get<SocialSyncCompletedSignal>().Add(() => completed++);
            // Marks where the new requests begin, so that only those of the repeated login are
            // searched.
            var before = _server.Requests.Length;
            LogIn(game, "ana");
            Assert.Equal(1, completed);
            // A repeated login still reports its end once, but doesn't send the social state
            // again.
            Assert.DoesNotContain(_server.Requests[before..], request => request.Path.EndsWith("socialstate"));
        }
    }

    [Fact]
    public void ARequestExpiresAfterSomeHours()
    {
        // Set before the game starts, so that it plays with a limit of 48 hours.
        _server.Design("general_parameter_config", """{"id":"RequestExpirationTime","type":"int","value":"48"}""");
        using var game = Play(_server, _ana);
        var (requests, time) = (Get<RequestStateModel>(), Get<ServerTime>());
        // One request for each of the friends 2 to 61. They are made at almost the same moment, so
        // ids built from the time alone would clash and leave fewer than 60.
        requests.CreateAppRequest([.. Enumerable.Range(2, 60).Select(friend => $"{friend}")], RequestType.askFor);
        Assert.Equal(60, requests.GetAllSharedState().Count());   // within one second
        var id = requests.GetAllSharedState().First().id;
        time.SkipTimeForDebug += TimeSpan.FromHours(47);
        Assert.False(requests.HasRequestExpired(id));
        // The skipped time adds up: 47 hours are within the limit of 48, 49 are beyond it.
        time.SkipTimeForDebug += TimeSpan.FromHours(2);
        Assert.True(requests.HasRequestExpired(id));
        Assert.Equal(RequestStatus.Expired, requests.GetStatus(id));
        // An unknown id causes no error: it counts as expired, passes the check for Sent and has
        // the type failed.
        Assert.Equal((RequestStatus.Expired, true, RequestType.failed),
            (requests.GetStatus("none"), requests.CheckRequestStatus("none", RequestStatus.Sent), requests.GetRequestType("none")));
    }
}
