/*
 * Feeds the game damaged answers and checks that it still starts, plays on and logs no unexpected
 * error. One test spoils the saved states of a player and starts the game on them several times;
 * the other spoils the answers to friends, teams, events and countries while the game runs. Both
 * let an honest game run first, so that there is something to spoil or to build on.
 */
using System.IO;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using SnowTown.Backstage.Online.Countries;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Teams;
using SnowTown.Playing;
using SnowTown.Serving;
using static GameTests.Backstage.Online.OnlineGame;

namespace GameTests.Backstage.Online;

/// <summary>A server that sends nonsense on purpose, well-formed enough to be read.</summary>
public sealed class HostileServerTests
{
    [Fact]
    public async Task NonsenseForProgressNeverKeepsTheGameFromBeginning()
    {
        const int rounds = 3;
        await using var server = await GameServer.Start();
        var data = Directory.CreateTempSubdirectory("snow-town-").FullName;
        using (var game = Play(server, data))
            game.Wait(2);
        // The states of player 1 as a real game saved them. Each round spoils these anew, and not
        // the leavings of the round before.
        var honest = server.Find(1)!.StatesSince(0);
        for (var round = 1; round <= rounds; round++)
        {
            // The round is the seed, so a round that fails brings the same nonsense when it is run
            // again.
            var chance = new Random(round);
            var states = new JsonObject(honest.Select(state => KeyValuePair.Create(state.Key, Nonsense.Of(state.Value, chance))));
            // Three braces mark the inserted number: round 1 gives {"saves":{"evil":100000}}. The
            // number grows with each round, so the new state is ahead of the one taken before.
            states["syncState"] = JsonNode.Parse($$$"""{"saves":{"evil":{{{round * 100000}}}}}""");
            Assert.True(server.Find(1)!.Replace(new() { ["playerData"] = states }));
            using var game = Play(server, data);
            // Without this the test could pass though the game had kept its own good states and
            // never read the bad ones.
            Assert.True(game.Row("state", "syncState").GetProperty("saves").TryGetProperty("evil", out _));   // it was taken
            game.Enter("Map");
            game.Until("scene Map", seconds: 20);
            Assert.Empty(game.Journal.Errors);
        }
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// Hides the imported Play, even where the arguments differ, so the test below has to write
    /// OnlineGame.Play.
    /// </summary>
    static Player Play(GameServer server, string data)
    {
        var game = Player.Start(new() { Server = server.Address, Data = data });
        game.Until("scene CoverPage", seconds: 20);
        return game;
    }

    /// <summary>Whatever friends, teams and events bring, somebody gets an answer, and the game goes on.</summary>
    [Fact]
    public async Task NonsenseForTheServicesDoesNoHarm()
    {
        const int rounds = 12;
        await using var server = await GameServer.Start();
        server.Announce("cup");
        using (OnlineGame.Play(server))
        {
        }
        using var game = OnlineGame.Play(server);
        // She joins while the server still answers properly, so that the later calls about her own
        // team have one to ask for.
        game.Await(Get<ITeamSyncService>().JoinTeam("1"));
        // Far more than twelve rounds of calls use up, so no honest answer slips in between.
        server.Make(Trouble.Senseless, times: 9999);
        for (var round = 0; round < rounds; round++)
        {
            var (teams, events) = (Get<ITeamSyncService>(), Get<EventSystemService>());
            Get<SocialSync>().RefreshRelationships();
            Get<SocialSync>().RefreshRelationsScores("3");
            game.Await(teams.GetTeamsByName("I"));
            game.Await(teams.GetTopTeams(calcRankChanges: true));
            game.Await(teams.GetTeamTopPlayers());
            game.Await(teams.JoinTeam("2"));
            game.Await(teams.UpdateTeamScore(5));
            game.Await(events.RegisterToEvent("cup"));
            game.Await(events.GetTopLeaderboard("cup"));
            game.Await(events.GetRankAndNeighbours("cup"));
            game.Await(Get<RegionalService>().GetCountryName(limitedLength: true));
            game.Wait(6);
        }
        // One complaint is allowed, that no time was sent. Another kind of error fails the test,
        // and no error at all passes.
        Assert.All(game.Journal.Errors, error => Assert.Contains("the server sent no time", error));
    }
}
