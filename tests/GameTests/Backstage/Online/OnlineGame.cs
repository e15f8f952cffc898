using SnowTown.Backstage.Online.Sync;
using SnowTown.Playing;
using SnowTown.Serving;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace GameTests.Backstage.Online;

/// <summary>The whole game with a server, and its services.</summary>
static class OnlineGame
{
    public static T Get<T>() => GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!.context!.Injector.Get<T>()!;

    /// <param name="server">Whom it asks.</param>
    /// <param name="place">The player's data; a new player when there is none.</param>
    public static Player Play(GameServer server, string? place = null)
    {
        var game = Player.Start(new() { Server = server.Address, Data = place });
        game.Until("scene CoverPage", seconds: 20);
        game.Until(() => Get<ModelSyncService>().State == SyncLoopState.Connected);
        return game;
    }

    /// <summary>What a promise brings, or its error's message.</summary>
    public static (T? Value, string? Error) Await<T>(this Player game, Promise<T> promise)
    {
        (T?, string?) outcome = default;
        promise.Then(value => outcome.Item1 = value).OnError(error => outcome.Item2 = error.Message);
        game.Until(() => promise.IsSettled);
        return outcome;
    }
}
