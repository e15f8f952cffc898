/*
 * Checks in the Workbench scene that sign-in results are passed on only once, and that buttons
 * which need the internet say so when there is none.
 */
using System.Threading.Tasks;
using SnowTown.Backstage.Online.Social;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;
using SnowTown.Serving;

namespace GameTests.Backstage.Online;

/// <summary>The way to a games service.</summary>
public sealed class SocialTests
{
    [Fact]
    public void OnlyTheFirstSignInIsTold()
    {
        using var game = Player.Start(new() { Scene = "Workbench", IsDeveloper = true });
        var told = new List<bool>();
        var events = new SocialServiceEvents
        {
            authenticateSignal = new(),
            socialService = LumoRoot.GetInstance<ISocialService>()!
        };
        // Listens before Init, so that no result can be missed.
        events.authenticateSignal.Add((success, _) => told.Add(success));
        events.Init();
        // The first result counts even though it is a failure; the success after it must not be
        // told.
        OrkaEventSystem.Instance!.NotifyOnSocialAuthenticate(false);
        OrkaEventSystem.Instance.NotifyOnSocialAuthenticate(true);
        Assert.Equal([false], told);
    }

    [Theory]
    [InlineData("Leaderboard")]
    [InlineData("Achievements")]
    public async Task WithoutInternetAButtonSaysSo(string button)
    {
        // The server really runs, so the message can come only from the faked missing connection.
        await using var server = await GameServer.Start();
        using var game = Player.Start(new() { Scene = "Workbench", IsDeveloper = true, Server = server.Address });
        // Set before the tap, since the button's check must already find no connection.
        LumoRoot.GetInstance<NetworkCheck>()!.SetFakeNoConnection(true);
        game.Tap(button);
        game.Until("text No internet Connection", 3);
    }
}
