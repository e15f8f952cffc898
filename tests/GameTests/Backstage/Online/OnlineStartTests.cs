/*
 * Starts the whole game with a server and checks the start itself, what leaves the computer, and
 * how one player's progress moves between two computers. The first test steps the engine by hand,
 * because it must go on while answers are held back; the others let Player drive the game. Each
 * test has its own server, and those that start a game twice on the same data keep its folder and
 * delete it at the end.
 */
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Serving;
using SnowTown.Start;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Backstage.Online;

public sealed class OnlineStartTests
{
    [Fact]
    public async Task AServerThatNeverAnswersDoesNotHoldUpTheStart()
    {
        await using var server = await GameServer.Start();
        // Holds back far more answers than the start can ask for, so none arrives during the test.
        server.Make(Trouble.Held, times: 999);
        var data = Directory.CreateTempSubdirectory("snow-town-").FullName;
        // Not scripted, since a scripted step waits for all answers.
        Engine.Start(Opening.Settings with { Data = data });
        // The address is set between the engine's start and the opening, which is the part that
        // first talks to the server.
        Serving.Use(server.Address, syncLoopLength: 2);
        Opening.Begin();
        // Steps until the first scene shows. The limit turns a start that hangs into a failed test
        // instead of an endless loop.
        for (var steps = 0; Scenes.Current != Opening.FirstScene; steps++)
        {
            Assert.True(steps < 100_000, "The game doesn't begin");
            Engine.Step();
            // Gives the threads of the server and the requests a chance to run between two steps.
            Thread.Yield();
        }
        Assert.Empty(server.Requests);   // nothing was answered yet
        Engine.Stop();
        Directory.Delete(data, recursive: true);
    }

    /// <summary>What the whole game sends, and what it gets back on another computer.</summary>
    [Fact]
    public async Task TheServerLearnsNothingOfTheChildOrTheComputer()
    {
        await using var server = await GameServer.Start();
        using var game = Player.Start(new() { Server = server.Address, IsDeveloper = true });   // whose log tells most
        game.Until("scene CoverPage", seconds: 20);
        // Puts an age where an upload could pick it up, so that its absence below means something.
        Preferences.Set("age", 7);
        game.Wait(12);
        // Makes sure that the player's data really was uploaded; otherwise the checks below could
        // pass on next to nothing.
        Assert.Contains(server.Requests, request => request.Method == "POST" && request.Path == "/players/1");
        Assert.All(server.Requests, request =>
        {
            var all = request.Query + request.Body;
            Assert.DoesNotContain(Files.Saved, all);
            Assert.DoesNotContain(Environment.MachineName, all);
            Assert.DoesNotContain("\"age\"", all);
        });
        Assert.Empty(game.Journal.Errors);
        // The journal must name the login request, yet hold none of the player's tokens or
        // secrets.
        Assert.Contains(game.Journal.Lines, line => line.Contains("SERVER REQUEST: LoginRequest"));
        Assert.DoesNotContain(game.Journal.Lines, line =>
            server.Find(1)!.Tokens.Concat(server.Find(1)!.Secrets).Any(line.Contains));
    }

    [Fact]
    public async Task AStarEarnedOnOneComputerShinesOnTheOther()
    {
        await using var server = await GameServer.Start();
        var places = new[] { Directory.CreateTempSubdirectory("snow-town-").FullName,
            Directory.CreateTempSubdirectory("snow-town-").FullName };
        Player Play(string place)
        {
            var game = Player.Start(new() { Server = server.Address, Data = place });
            game.Until("scene CoverPage", seconds: 20);
            return game;
        }

        // The first computer connects first and so becomes player 1, whom the second one joins
        // below.
        using (var first = Play(places[0]))
            first.Wait(7);
        using (var second = Play(places[1]))
        {
            // The server has to admit the newcomer before the game asks to become player 1.
            server.Admit(1, PlayerInfoService.Secret);
            Get<ModelSyncService>().SwitchUserAndRestartFlow("1");
            second.Wait(5);
        }
        // The computers alternate: star 1 is earned on places[1], star 2 on places[0], star 3 on
        // places[1] again. Each start must therefore show the star just earned on the other one.
        for (var stars = 1; stars <= 4; stars++)
        {
            using var game = Play(places[stars % 2]);
            var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
            Assert.Equal(stars - 1, record.currentStar);
            record.currentStar = stars;
            // Leaves time for the upload before the game closes and the other computer starts.
            game.Wait(7);
            Assert.Empty(game.Journal.Errors);
        }
        // No file beginning with "apart" means that no state was set aside as conflicting during
        // the turns.
        Assert.All(places, place => Assert.Empty(Directory.GetFiles(Path.Combine(place, "DB"), "apart*")));
        places.ToList().ForEach(place => Directory.Delete(place, recursive: true));
    }

    static T Get<T>() => GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<T>()!;
}
