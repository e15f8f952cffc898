/*
 * Plays friendship, gifts, scores and changes of account through a real exchange with a server
 * that lives for one test. Each block starts a game on one of two data folders, acts, waits and
 * closes it; the next block goes on from what the folder and the server kept. Services belong to
 * the running game, so each block gets them anew. The order of the blocks matters, as it gives out
 * the ids: Ana comes first and is player 1, Zoe is player 2.
 */
using System.IO;
using System.Reflection;
using System.Threading.Tasks;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Matches;
using SnowTown.Backstage.Online.Social;
using SnowTown.Data.Progress;
using SnowTown.Look;
using SnowTown.Playing;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Services;
using SnowTown.Serving;
using static GameTests.Backstage.Online.OnlineGame;

namespace GameTests.Backstage.Online;

/// <summary>Several players, one after the other, each at her own computer.</summary>
public sealed class FriendsTests : IAsyncLifetime
{
    /// <summary>
    /// A folder stands for a computer: a game started on the same one again goes on with what was
    /// saved there.
    /// </summary>
    readonly string _ana = Directory.CreateTempSubdirectory("snow-town-").FullName,
        _zoe = Directory.CreateTempSubdirectory("snow-town-").FullName;
    GameServer _server = null!;

    static string PlayerId => Get<PlayerInfoService>().PlayerId;

    public async Task InitializeAsync() => _server = await GameServer.Start();

    /// <summary>
    /// The games are closed by their using blocks before this, so the folders can go once the
    /// server has stopped.
    /// </summary>
    public async Task DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_ana, recursive: true);
        Directory.Delete(_zoe, recursive: true);
    }

    /// <summary>
    /// The path is matched letter by letter as the game sends it. With another spelling here the
    /// count would be 0.
    /// </summary>
    int ScoreRequests => _server.Requests.Count(request => request.Path.Contains("realtionshipsScore"));
    string Photo => $"{_server.Address}pictures/64x64/her";

    /// <summary>
    /// The id says who she claims to be and the token proves it. The name is the id as well, which
    /// is why friends later appear as "ana". Nothing tells the caller that the login is through;
    /// the four seconds leave time for it.
    /// </summary>
    void LogIn(Player game, string id, string token = "secret of hers")
    {
        Get<SocialSync>().ConnectToNetwork(
            new() { network = SocialNetwork.Facebook, userId = id, userName = id, userToken = token, photoUrl = Photo });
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
            // A won match in level 3 with 70 points gives Zoe a score to look up in the next
            // block.
            match.StartMatchInLevel(3);
            match.SetScore(70);
            match.EndMatch(MatchStatus.Won);
            // Leaves time for the changes to reach the server; Zoe can see only what has arrived
            // there before this game closes.
            game.Wait(7);
        }
        using (var game = Play(_server, _zoe))
        {
            LogIn(game, "zoe");
            Get<SocialSync>().RefreshRelationships();
            var (friends, requests) = (Get<RelationshipStateModel>(), Get<RequestsManager>());
            game.Until(() => friends.GetFriendCount() == 1);
            Assert.Equal(("ana", "ana"), (friends.GetFriendName("1"), friends.GetFriendFBNetworkId("1")));
            Assert.Equal("1", friends.GetNextFriendByScore()!.id);

            Get<SocialSync>().RefreshRelationsScores("3");
            Get<SocialSync>().RefreshRelationsScores("3");
            game.Wait(1);
            Assert.Equal(70, Assert.Single(Get<RelationshipScoreStateModel>().GetScores("3")!).score);
            Get<SocialSync>().RefreshRelationsScores("3");   // too soon
            game.Wait(1);
            // Three calls for the level have led to two requests: the last one, made after an
            // answer, was held back.
            Assert.Equal(2, ScoreRequests);
            // The preference keeps a time for level 3. One that lies 300 days ahead must not hold
            // back requests until that day comes, so the next call has to go out as the third.
            Preferences.Set("rslt_3", $"{Clock.Date.AddDays(300).ToFileTimeUtc()}");   // the computer's clock stood in the future
            Get<SocialSync>().RefreshRelationsScores("3");
            game.Wait(1);
            Assert.Equal(3, ScoreRequests);

            Assert.Equal(1, requests.SendRequest(["1"], RequestType.gift));
            // The result is the number of requests made. A second gift to the same friend makes
            // none while the first is open, but an invitation is another type and goes through. An
            // empty list gives 0.
            Assert.Equal(0, requests.SendRequest(["1"], RequestType.gift));
            Assert.Equal(1, requests.SendRequest(["1"], RequestType.invite));
            Assert.Equal(0, requests.SendRequest([], RequestType.gift));
            game.Wait(7);
            Assert.Empty(game.Journal.Errors);
        }
        using (var game = Play(_server, _ana))
        {
            var requests = Get<RequestStateModel>();
            var (news, none) = (new SceneObject("News"), new SceneObject("None"));
            var counter = news.Add<Label>();
            new SceneObject("Messages").Add<MessagesView>(view =>
            {
                (view.messagesType, view.newCounter) = (MessagesView.MessagesViewCounterType.All, counter);
                (view.newMessagesArrivedUI, view.noNewMessagesUI) = ([news], [none]);
            });
            // Two messages wait for Ana, the gift and the invitation, so the news object shows and
            // the other one hides.
            Assert.Equal(("2", true, false), (counter.Text, news.Active, none.Active));
            var gift = requests.GetAllSharedState().Single(request => request.type == RequestType.gift);
            requests.MarkReceivedRequest(gift.id);
            // Names the sender, player 2, and not the id of the gift.
            Assert.Equal(["2"], Get<RequestsManager>().RequestClaimMessages());
            requests.ClaimReceivedRequest(gift.id);
            // The claim has to reach the server before Zoe plays again, or her next gift would
            // still be refused.
            game.Wait(7);
        }
        using (var game = Play(_server, _zoe))
        {
            Assert.Equal(1, Get<RequestsManager>().SendRequest(["1"], RequestType.gift));   // the first one was used
            Assert.Empty(game.Journal.Errors);
        }
    }

    [Fact]
    public void FriendsStandOnTheMapAndCanBeSentAGift()
    {
        using (var game = Play(_server, _ana))
        {
            LogIn(game, "ana");
            Get<ProgressStateModel>().ReportLevel(4);
            game.Wait(7);
        }
        using (var game = Play(_server, _zoe))
        {
            // The proxy takes the place of the games service before the signal goes out, so that
            // whoever acts on the signal already meets the one that answers 7.
            Get<Injector>().Rebind<ISocialService>().ToValue(DispatchProxy.Create<ISocialService, SignedIn>()).AcrossContexts();
            Get<SocialServiceAuthenticateSignal>().Dispatch(true, "7");
            game.Wait(4);
            game.Until(Get<NetworkCheck>().HasInternetConnection);
            Assert.Equal("7", Get<SocialStateModel>().GetGameCenterId());

            var map = new SceneObject("Map");
            // Levels notes the numbers it is told to show and draws nothing. The 4 expected below
            // is the level Ana reported.
            var levels = map.Add<Levels>().Shown;
            map.Add<SocialMapView>();
            var (button, sent, free) = (new SceneObject("Gift"), Sprites.Disc, Sprites.Knob);
            button.Add<Picture>();
            var view = button.Add<SendRequestView>(view =>
                (view.sendRequestButton, view.friendID, view.requestSent, view.requestAvailable) =
                    (button.Add<Button>(), ["1"], sent, free));
            Get<SocialSync>().RefreshRelationships();
            game.Until(() => levels.Count > 0);
            Assert.Equal([4], levels);

            Assert.Equal((true, free), (view.sendRequestButton.Interactive, button.Get<Picture>()!.Sprite));
            view.sendRequestButton.Click();
            // One press goes through the button and one straight to the view. Only one request may
            // come of both, and the button stays off with the picture for a sent one.
            view.OnClick();
            Assert.Equal((false, sent), (view.sendRequestButton.Interactive, button.Get<Picture>()!.Sprite));
            Assert.Single(Get<RequestStateModel>().GetAllSharedState());
            Assert.Empty(game.Journal.Errors);
        }
    }

    sealed class Levels : SceneComponent, IMapImagesDisplayer
    {
        public readonly List<int> Shown = [];
        public void DisplayImageForLevel(int level, Texture image) => Shown.Add(level);
    }

    /// <summary>A games service that knows her as 7.</summary>
    public class SignedIn : DispatchProxy
    {
        /// <summary>
        /// Each call on the proxy ends here and is answered by its return type alone: true, "7" or
        /// null. DispatchProxy derives a class from this one at run time, so it can't be sealed.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.ReturnType == typeof(bool) ? true : method.ReturnType == typeof(string) ? "7" : null;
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
            // The right id with the wrong token doesn't make her Ana: she stays player 2, and
            // Ana's level 4 doesn't come over.
            LogIn(game, "ana", token: "a guess");
            Assert.Equal(("2", 0), (PlayerId, Get<ProgressStateModel>().GetMaxLevel()));
        }
        using (var game = Play(_server, _zoe))
        {
            var friends = Get<RelationshipStateModel>();
            Get<SocialSync>().RefreshRelationships();
            game.Until(() => friends.GetFriendCount() == 1);
            // With the right token the same computer changes from player 2 to player 1 and takes
            // over her level.
            LogIn(game, "ana");
            Assert.Equal(("1", 4), (PlayerId, Get<ProgressStateModel>().GetMaxLevel()));
            Assert.Equal(0, friends.GetFriendCount());   // nobody is her own friend
            Assert.DoesNotContain(game.Journal.Lines, line => line.Contains("secret of hers"));
            var completed = 0;
            Get<SocialSyncCompletedSignal>().Add(() => completed++);
            // Marks where the second login begins, so that the slice below holds only what it
            // sent. Logging in again to the same account reports completion once, but sends no
            // social state.
            var before = _server.Requests.Length;
            LogIn(game, "ana");
            Assert.Equal(1, completed);
            Assert.DoesNotContain(_server.Requests[before..], request => request.Path.EndsWith("socialstate"));

            // Back as player 2, she has no Facebook id, since that went with player 1, and Ana
            // counts as her friend again.
            Get<SocialSync>().SwitchUser("2");
            game.Wait(4);
            Assert.Equal(("2", "", 1), (PlayerId, Get<SocialStateModel>().GetFacebookId(), friends.GetFriendCount()));
        }
    }

    [Fact]
    public void ARequestExpiresAfterSomeHours()
    {
        // The server sets the limit of 48 hours, which the steps below stay under with 47 and pass
        // with 49.
        _server.Design("general_parameter_config", """{"id":"RequestExpirationTime","type":"int","value":"48"}""");
        using var game = Play(_server, _ana);
        var (requests, time) = (Get<RequestStateModel>(), Get<ServerTime>());
        // Friends "2" to "61" are asked in one go. If ids came from the second alone, requests
        // would replace each other and fewer than 60 would be left.
        requests.CreateAppRequest([.. Enumerable.Range(2, 60).Select(friend => $"{friend}")], RequestType.askFor);
        Assert.Equal(60, requests.GetAllSharedState().Count());   // within one second
        var id = requests.GetAllSharedState().First().id;
        time.SkipTimeForDebug += TimeSpan.FromHours(47);
        Assert.False(requests.HasRequestExpired(id));
        time.SkipTimeForDebug += TimeSpan.FromHours(2);
        Assert.True(requests.HasRequestExpired(id));
        Assert.Equal(RequestStatus.Expired, requests.GetStatus(id));
        // An unknown id doesn't throw. It counts as expired, has the type failed, and even the
        // question whether it is Sent gets true.
        Assert.Equal((RequestStatus.Expired, true, RequestType.failed),
            (requests.GetStatus("none"), requests.CheckRequestStatus("none", RequestStatus.Sent),
                requests.GetRequestType("none")));
    }
}
