/*
 * Signs in to a stand-alone events object through the game's event system, and taps the service's
 * buttons while there is no internet. The constructor's game must be running first, since the
 * social service comes from its root.
 */
using SnowTown.Kit;
using SnowTown.Online.Social;
using SnowTown.Playing;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace GameTests.Online;

/// <summary>The way to a games service.</summary>
public sealed class SocialTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OnlyTheFirstSignInIsTold()
    {
        var told = new List<bool>();
        var events = new SocialServiceEvents { authenticateSignal = new(), socialService = LumoRoot.GetInstance<ISocialService>()! };
        events.authenticateSignal.Add((success, _) => told.Add(success));
        events.Init();
        // The failure comes first and uses up the one report, so the later success is not told and
        // the list stays [false].
        OrkaEventSystem.Instance!.NotifyOnSocialAuthenticate(false);
        OrkaEventSystem.Instance.NotifyOnSocialAuthenticate(true);
        Assert.Equal([false], told);
    }

    [Theory]
    [InlineData("Leaderboard")]
    [InlineData("Achievements")]
    public void WithoutInternetAButtonSaysSo(string button)
    {
        _game.Wait(1);
        _game.Tap(button);
        _game.Until("text No internet Connection", 3);
    }
}
