using System.IO;
using System.Text.Json;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Data.Progress;
using SnowTown.DataCrash;
using SnowTown.Foundation.Tasks;
using SnowTown.Playing;
using SnowTown.Serving;

namespace GameTests.Backstage.Online;

/// <summary>
/// The saved part of the game on one computer, with a server. What happens in it is a row of deeds, told by two states.
/// </summary>
sealed class CopyOfTheGame : IDisposable
{
    const int StepsPerSecond = 60;

    readonly SavedGame _game;

    public CopyOfTheGame(Place place, GameServer server, string syncType = "Continuous")
    {
        _game = place.Open();
        Serving.Use(server.Address, syncType);
        Sync = new()
        {
            modelSyncStartSignal = new(),
            modelSyncCompletedSignal = new(),
            connectionDisconnectedSignal = new(),
            syncConfigsSignal = _game.ConfigsSynced,
            syncStatesSignal = _game.StatesSynced,
            syncSharedStateSignal = new(),
            _gameDB = _game.Database,
            logger = Log.Logger,
        };
        Sync.Init(CoroutineFactory.Instance);
    }

    public ModelSyncService Sync { get; }
    public IGameDB Database => _game.Database;
    public IReadOnlyList<string> Complaints => _game.Complaints;

    /// <summary>As the start of the game does, until that would go on.</summary>
    public CopyOfTheGame Connect()
    {
        var connected = Sync.TryConnectToServer();
        while (!connected.IsSettled)
            Engine.Step();
        return this;
    }

    /// <summary>All that was done, in order.</summary>
    public string[] Deeds
    {
        get
        {
            var deeds = DeedsOf(Database.LoadState<ProgressStateData>()!.progress);
            // never half of one game and half of another
            Assert.Equal(deeds, DeedsOf(Database.LoadState<CurrencyStateData>()!.currencies));
            return deeds;
        }
    }

    public void Do(string deed)
    {
        var (progress, purse) = (Database.LoadState<ProgressStateData>()!, Database.LoadState<CurrencyStateData>()!);
        progress.progress.Add(GameElementData.CreateState(deed, 1));
        purse.currencies.Add(GameElementData.CreateState(deed, 1));
        Database.Together(() =>
        {
            Database.UpdateState(progress.GetStateName(), SavedJson.Write(progress));
            Database.UpdateState(purse.GetStateName(), SavedJson.Write(purse));
        });
    }

    public void Wait(float seconds)
    {
        for (var steps = seconds * StepsPerSecond; steps > 0; steps--)
            Engine.Step();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>What the server has of a player.</summary>
    public static string[] DeedsOf(Member? player) =>
        player?.State("progressState") is { } text ? DeedsOf(SavedJson.Read<ProgressStateData>(text).progress) : [];

    /// <summary>The games that had to make room for another one.</summary>
    public static IEnumerable<string[]> PutAside(Place place) => Directory.EnumerateFiles(place.DatabaseFolder, "apart*.json")
        .Select(file => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))!)
        .Select(states => DeedsOf(SavedJson.Read<ProgressStateData>(states["progressState"]).progress));

    static string[] DeedsOf(List<GameElementData> elements) => [.. elements.Select(element => element.key!)];
}
