/*
 * Plays the whole game against a running server and checks what the online services ask for, keep
 * and pass on. Before a test body, InitializeAsync starts the server, starts a game with its
 * address and waits for the cover page. The tests then fetch services from the running application
 * with Get, act on them, and let game time pass with Wait or Until so that coroutines and requests
 * can finish. What they assert comes from the requests and state the server holds, from the
 * services' own answers and from the game's journal.
 */
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;
using SnowTown.Backstage.Assets;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Countries;
using SnowTown.Backstage.Online.Matches;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.DataCrash;
using SnowTown.Foundation.Logging;
using SnowTown.Playing;
using SnowTown.Publishing.Services;
using SnowTown.Serving;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Backstage.Online;

/// <summary>The whole game with a server: what the services ask and do.</summary>
public sealed class OnlineServicesTests : IAsyncLifetime
{
    /// <summary>
    /// Filled by InitializeAsync before a test body runs, so the tests use both without a null
    /// check.
    /// </summary>
    GameServer _server = null!;
    Player _game = null!;

    public async Task InitializeAsync()
    {
        // The server has to be up first, because the game gets its address as a start setting.
        _server = await GameServer.Start();
        _game = Player.Start(new() { Server = _server.Address });
        _game.Until("scene CoverPage", seconds: 20);
    }

    public async Task DisposeAsync()
    {
        // The game closes first, while the server is still there to hear what it sends at the end.
        _game.Dispose();
        await _server.DisposeAsync();
    }

    /// <summary>
    /// Goes through the static Instance at each call, so it looks in whichever application is
    /// current then. Fetch a service again after starting another game.
    /// </summary>
    static T Get<T>() => GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<T>()!;

    [Fact]
    public void AMatchIsReportedAndItsBestResultReachesTheServer()
    {
        var match = Get<MatchStateModel>();
        // Plays level 12 from start to end. Only score, stars and outcome vary, so a change in the
        // kept result comes from one of these.
        void Play(int score, int stars, MatchStatus end = MatchStatus.Won)
        {
            match.StartMatchInLevel(12);
            match.SetScore(score);
            match.SetProgress(CurrenciesType.soft, stars, setOnlyIfHigher: false);
            match.EndMatch(end);
        }

        Play(score: 340, stars: 3);
        // The report goes out while the game runs on, so a second passes before the requests are
        // counted.
        _game.Wait(1);
        var report = Assert.Single(_server.Requests, request => request.Path == "/analytics/levelReport");
        Assert.EndsWith("""
            "configVersion":"1.0","platform":"Android","level":12,"win":true,"firstTime":true,"firstWin":true,"score":340}
            """, report.Body);

        // Without a leading progress type the score decides: 339 points do not replace 340, though
        // they come with 9 stars instead of 3.
        var results = Get<LevelStateModel>();
        Play(score: 339, stars: 9);
        Assert.Equal(340, results.GetLevel("12").score);
        // From here the stars decide. 4 beat the kept 3, even though the score drops from 340 to
        // 10 and the match is lost; 2 then fail to beat 4, even with 900 points.
        match.SetLeadingProgressType(CurrenciesType.soft);
        Play(score: 10, stars: 4, MatchStatus.Lost);
        Assert.Equal((10, MatchStatus.Lost), (results.GetLevel("12").score, results.GetLevel("12").status));
        Play(score: 900, stars: 2);
        Assert.Equal(10, results.GetLevel("12").score);

        // Long enough for an upload. The shared items carry the best result, 10, while matchState
        // carries the match played last, 900.
        _game.Wait(7);
        Assert.Contains("\"score\":10", _server.Find(1)!.ItemsSince(0).ToJsonString());
        Assert.Contains("\"score\":900", _server.Find(1)!.State("matchState"));
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void ATableThatADeveloperUploadsReachesAllPlayers()
    {
        _server.Design("leaderboard_config", """{"id":"leaderboard_top_skiers","name":"older"}""");
        using var place = new Place();
        // Runs and closes a connected game on this folder, so the developer's scene below opens
        // data that has already met the server.
        OnlineGame.Play(_server, place.Folder).Dispose();
        using (var developer = Player.Start(
            new() { Scene = "UploadTables", IsDeveloper = true, Server = _server.Address, Data = place.Folder }))
        {
            developer.Until("scene UploadTables", seconds: 20);
            var row = new LeaderboardConfigData { id = "new", name = "Snowmen", leaderboardId = "snowmen", store = "all" };
            // The row is saved in the local database before the tap, since the upload is to carry
            // it.
            Get<IGameDB>().SaveConfig(row.GetTableName(), row.id, SavedJson.Write(row));
            developer.Tap("leaderboard_config");
            developer.Until(() => SceneObject.Find("Outcome")!.Get<Label>()!.Text.Contains("sent"));
            Assert.Empty(developer.Journal.Errors);
        }
        // Without a folder this is a new player, so the row named Snowmen can have reached her
        // only by way of the server.
        using var game = OnlineGame.Play(_server);
        Assert.Equal("snowmen", Get<LeaderboardConfigModel>().GetLeaderboardId("Snowmen"));
        Assert.NotNull(Get<LeaderboardConfigModel>().GetLeaderboardId("leaderboard_top_skiers"));
    }

    [Fact]
    public void ACountryIsAskedForOnceAndHasAName()
    {
        var (country, name, again) = (Get<RegionalService>(), "", "");
        country.GetCountryName(limitedLength: false).Then(found => name = found);
        _game.Until(() => name != "");
        // Nothing waits between this question and the assertion, so the second answer must be
        // there at once, without another request to /country.
        country.GetCountryCode().Then(found => again = found);
        Assert.Equal(("Germany", "DE"), (name, again));
        Assert.Single(_server.Requests, request => request.Path == "/country");
        // The lookup by code is case-sensitive: "UM" finds an entry, "de" gives null.
        Assert.Equal((249, "USA", null), (ISO3166.Collection.Count, ISO3166.FromAlpha2("UM")!.Name, ISO3166.FromAlpha2("de")));
    }

    [Fact]
    public void APictureIsFetchedOnceAndAgainWhenItsFileIsDamaged()
    {
        var (images, friends) = (Get<RemoteImageService>(), new List<byte[]>());
        // Asks for a friend's picture, runs the game until the request is done and returns its
        // bytes, whether they came from the server or from a saved file.
        byte[] Load(string friend)
        {
            var request = images.LoadRemoteImage(new AssetData("", AssetType.Image, $"{_server.Address}pictures/32x32/{friend}"));
            _game.Until(() => request.Done);
            _game.Wait(0.1f);
            return request.Bytes;
        }

        var ana = Load("friend1");
        Assert.NotNull(Texture.Read(ana));
        Assert.NotEqual(ana, Load("friend2"));
        Assert.Equal(ana, Load("friend1"));
        // Three loads made two requests, so the second load of friend1 was served from what had
        // been kept.
        Assert.Equal(2, _server.Requests.Count(request => request.Path.StartsWith("/pictures")));
        // Each saved picture now holds text that is no picture. Getting the same bytes again shows
        // that the file's content is checked before it is used.
        foreach (var file in Directory.GetFiles(Path.Combine(Files.Saved, "images")))
            File.WriteAllText(file, "<html>");
        Assert.Equal(ana, Load("friend1"));
    }

    [Fact]
    public void AssetsComeFromTheServersBundlesAndOtherwiseFromTheGame()
    {
        _server.Offer("winter",
            ("texts/news", "news.txt", "It snows!"u8.ToArray()), ("texts/more", "more.txt", "Still!"u8.ToArray()));
        // A bundle whose name climbs out of its folder. Its text must be missing from what is
        // found below.
        _server.Offer("../../evil", ("texts/evil", "evil.txt", "!"u8.ToArray()));
        var port = new Uri(_server.Address).Port;
        // The addresses are set as the manager is added, before Init runs and needs them.
        var assets = new SceneObject("Assets").Add<AssetManager>(manager =>
            manager.assetServerAddress = manager.bundleServerAddress = new ServerAddress { ip = "127.0.0.1", port = port });
        assets.StartCoroutine(assets.Init);

        var answers = new List<Bundle?>();
        // An unknown bundle must still answer, exactly once and with null, or a caller would wait
        // for ever.
        assets.GetBundle("summer", answers.Add, 0);
        _game.Until(() => answers.Count > 0);
        Assert.Equal([null], answers);

        IReadOnlyDictionary<string, TextFile>? found = null;
        // Two names from the server's bundle, one from the bundle with the climbing name, one that
        // the game itself has, and one that exists nowhere.
        var texts = new[] { "texts/news", "texts/more", "texts/evil", "iso3166", "texts/none" }
            .ToDictionary(name => name, assets.LoadResource<TextFile>);
        // The callback runs when the loads have ended, so found stays null until then and serves
        // as the signal to go on.
        assets.Parallelize([.. texts.Values]).Start(_ => found =
            texts.Where(text => text.Value.Result != null).ToDictionary(text => text.Key, text => text.Value.Result!), -1);
        _game.Until(() => found != null);
        Assert.Equal(["texts/news", "texts/more", "iso3166"], found!.Keys);
        Assert.Equal("It snows!", found["texts/news"].Text);
        // Once loaded, the text can also be had directly, without a coroutine.
        Assert.Equal("It snows!", assets.GetResource<TextFile>("texts/news")!.Text);
    }

    [Fact]
    public async Task TheLogGoesToAProgramOnThisComputerOnly()
    {
        // Port 0 lets the system choose a free port, which is read back for the logger's address.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        ServerLoggerProvider.SetServerAddress("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port);
        var logger = new SceneObject("Logger").Add<ServerLoggerProvider>();
        using var reader = new StreamReader((await listener.AcceptTcpClientAsync()).GetStream());
        CoreLogger.LogWarning("Tasks", "Zoë");
        // Destroying the logger ends its connection; without that, ReadToEndAsync below would
        // never return.
        logger.Object.Destroy();
        _game.Wait(0.1f);
        var lines = (await reader.ReadToEndAsync()).Split("\r\n");
        Assert.Equal("+node|Default|NorvaleLog", lines[0]);
        // Letters outside ASCII arrive as a question mark, so "Zoë" ends the line as "Zo?".
        Assert.Contains(lines, line => line.StartsWith("+log|NorvaleLog|Tasks|warning|") && line.EndsWith(":Zo?"));

        // An address that isn't this computer's must leave the logger unconnected.
        ServerLoggerProvider.SetServerAddress("192.0.2.1", 80);
        Assert.False(new SceneObject("Logger").Add<ServerLoggerProvider>().IsConnected());
    }
}
