/*
 * Runs the events of the game against a server of the test's own, from the planned row to score,
 * ranks and end. A test first puts events on the server, by Announce, Plan or Design, and then
 * starts a game that gets them from there. Time is moved by adding to SkipTimeForDebug, so hours
 * and days pass without waiting. What the game sends is read back from the server's list of
 * requests, where the last entry is the latest call.
 */
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Social;
using SnowTown.Publishing.Device;
using SnowTown.Serving;
using static GameTests.Backstage.Online.OnlineGame;

namespace GameTests.Backstage.Online;

public sealed class EventTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new object for each case and awaits InitializeAsync before it, so no test
    /// meets the null.
    /// </summary>
    GameServer _server = null!;

    public async Task InitializeAsync() => _server = await GameServer.Start();
    public async Task DisposeAsync() => await _server.DisposeAsync();

    /// <summary>
    /// Hours count from the computer's present time, so a negative one lies in the past. The "s"
    /// format drops fractions of a second and names no time zone. The prizes are out of order, 3,
    /// 1, 2, so that a test can see them sorted.
    /// </summary>
    void Plan(string id, int from, int to)
    {
        static string Hour(int hours) => DateTime.Now.AddHours(hours).ToString("s");
        _server.Design("event_config", new JsonObject
        {
            ["id"] = id, ["startTime"] = Hour(from), ["endTime"] = Hour(to), ["levels"] = new JsonArray("3"),
            ["rankPrizes"] = new JsonArray([.. new[] { 3, 1, 2 }.Select(rank => new JsonObject { ["value"] = rank })]),
        }.ToJsonString());
    }

    [Fact]
    public void SheTakesPartAndComparesHerselfWithOthers()
    {
        _server.Announce("cup");
        using (Play(_server))
        {
        }
        using var game = Play(_server);
        var events = Get<EventSystemService>();
        game.Until(Get<NetworkCheck>().HasInternetConnection);
        Assert.Equal(EventDispatch.showAvailable, events.CheckEventState());
        Get<SocialStateModel>().SetPlayerName("Ana");
        Assert.Equal((1, "Ana"), (game.Await(events.RegisterToEvent("cup")).Value!.bucket,
            Get<EventStateModel>().GetEvent("cup")!.playerName));
        Assert.Equal("""{"id":"cup","score":0,"bucket":1,"isConcluded":false,"playerName":"Ana"}""", game.Row("event_state", "cup").GetRawText());   // as it came
        Assert.Equal(EventDispatch.showCurrent, events.CheckEventState());   // at once

        events.UpdateEventScore("cup", 40);
        // The lower score comes last and must not replace the better one: the board shows 40, and
        // the neighbours are asked for with 40 too.
        events.UpdateEventScore("cup", 30);
        // The score goes out in the course of play, so the board is asked only after some seconds.
        game.Wait(7);
        var top = game.Await(events.GetTopLeaderboard("cup")).Value!;
        Assert.Equal((1, 40), (top.rank, Assert.Single(top.leaderboardData!).score));
        Assert.Equal(1, game.Await(events.GetRankAndNeighbours("cup")).Value!.rank);
        Assert.EndsWith("/events/cup/bucket/1/leaderboard/neighbors?score=40",
            _server.Requests[^1].Path + _server.Requests[^1].Query);
        // Looked at before the odd name and the refusals below, whose complaints don't count here.
        Assert.Empty(game.Journal.Errors);
        game.Await(events.GetTopLeaderboard(".."));
        Assert.StartsWith("/events/", _server.Requests[^1].Path);   // a name never leads to another address

        // As many as 99 refusals outlast a repeated try. The caller still gets an object, with
        // rank -1 and no list, and not a null.
        _server.Make(Trouble.Refused, times: 99);
        top = game.Await(events.GetTopLeaderboard("cup")).Value!;
        Assert.Equal((-1, null), (top.rank, top.leaderboardData));
    }

    [Fact]
    public void OneEventIsOpenAtATimeAndItsEndIsToldOnce()
    {
        Plan("later", from: -1, to: 30);
        Plan("now", from: -2, to: 2);
        Plan("tomorrow", from: 24, to: 40);
        Plan("over", from: -9, to: -1);
        using var game = Play(_server);
        var (events, time, ended) = (Get<EventSystemService>(), Get<ServerTime>(), new List<string>());
        Get<EventEndedSignal>().Add(ended.Add);
        string[] Open() => [.. events.GetAvailableEvents().Select(open => open.id)];

        events.PopulateNextEvents();
        // Both "now" and "later" have begun, but only the one with the nearer end is open.
        // "tomorrow" is still to come and "over" is past.
        Assert.Equal(["now"], Open());
        game.Await(events.RegisterToEvent("now"));
        Assert.Equal("now", Assert.Single(events.GetCurrentEvents()).id);
        time.SkipTimeForDebug += TimeSpan.FromSeconds(90);
        // 2 hours less 90 seconds leave 1:58:30, shown as 1:58. The 30 hours of "later" are more
        // than a day and take the first format, cut down to 1.
        Assert.Equal("1:58", events.TimeUntilEventEndsFormatted("now", "{0} days", "{0}:{1}"));
        Assert.Equal("1 days", events.TimeUntilEventEndsFormatted("later", "{0} days", "{0}:{1}"));
        Assert.Equal([1, 2, 3], events.eventConfigModel.GetRankPrizes("now").Select(prize => prize.value));

        // Three more hours go past the end of "now", which makes room for "later".
        time.SkipTimeForDebug += TimeSpan.FromHours(3);
        Assert.Equal(["later"], Open());
        // Asked again on purpose: a second look must not tell the end of "now" twice.
        Assert.Equal(["later"], Open());
        Assert.Equal(["now"], ended);
        Assert.Equal("now", Assert.Single(events.GetEndedEvents()).id);
        Assert.Empty(events.GetCurrentEvents());
        Assert.Equal("", events.TimeUntilEventEndsFormatted("now", "{0}", "{0}"));
        // An ended event stays in the list of ended ones until it is concluded.
        Get<EventStateModel>().SetConcluded("now");
        Assert.Empty(events.GetEndedEvents());
        // Nine days go past the ends of "later", at 30 hours, and of "tomorrow", at 40.
        time.SkipTimeForDebug += TimeSpan.FromDays(9);
        Assert.Empty(Open());
    }

    [Theory]
    [InlineData("""{"id":"cup","startTime":"2020-01-01T00:00:00","endTime":"2999-01-01T00:00:00","assets":[null,{"assetType":3,"value":"../../x"}],"levels":[null]}""", 1)]
    [InlineData("""{"id":"cup","startTime":"2020-01-01T00:00:00","endTime":"2999-01-01T00:00:00","assets":null,"restrictions":null}""", 1)]
    [InlineData("""{"id":"cup","startTime":"soon","endTime":7}""", 0)]
    public void NonsenseForAnEventDoesNoHarm(string row, int open)
    {
        _server.Design("event_config", row);
        using var game = Play(_server);
        game.Restart();
        game.Until("scene CoverPage", seconds: 20);
        // The dates decide: the first two rows have readable ones and are open in spite of their
        // broken lists, the third has none and is left out.
        Assert.Equal(open, Get<EventSystemService>().GetAvailableEvents().Count);
        Assert.Equal("", Get<EventSystemService>().GetRandomLevelForEvent("cup"));
        Assert.All(game.Journal.Errors, error => Assert.Contains("bucket Id is not defined", error));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(99, true)]
    [InlineData(100, false)]
    [InlineData(0, false)]
    public void SheTakesPartUnderAProperName(int letters, bool isProper)
    {
        _server.Announce("cup");
        using var game = Play(_server);
        Get<EventSystemService>().PopulateNextEvents();
        game.Until(Get<NetworkCheck>().HasInternetConnection);
        // The field takes up to 200 letters, so it is not the field that keeps out the name of
        // 100.
        var input = new SceneObject("Name").Add<InputField>(field => field.Longest = 200);
        var view = new SceneObject("View").Add<EventPlayerNameView>(view => view.nameTextInput = input);
        game.Wait(0.1f);
        input.Text = new string('a', letters);
        view.OnClick();
        game.Wait(1);
        // The event has a state only once she has registered, so a null means that the name was
        // turned down.
        Assert.Equal(isProper, Get<EventStateModel>().GetEvent("cup") != null);
    }
}
