/*
 * Taps through the online demo scene with and without a server, and checks the byte form of two
 * realtime messages. The buttons are found by name and tapped in the order of the list, all in one
 * game, so each tap meets the state left by those before it.
 */
using System.Threading.Tasks;
using SnowTown.Backstage.Online.Realtime;
using SnowTown.Playing;
using SnowTown.Serving;

namespace GameTests.Backstage.Online;

public sealed class OnlineDemoTests
{
    static readonly string[] Buttons =
        ["Go", "Join", "Checkevents", "LogIn", "Invitefriends", "Share", "Match", "Quickmatch", "Invite", "Wait"];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task EveryButtonCanBeTapped(bool isOnline)
    {
        await using var server = await GameServer.Start();
        server.Announce("cup");
        using var game = Player.Start(
            new() { Scene = "OnlineDemo", IsDeveloper = true, Server = isOnline ? server.Address : null });
        game.Wait(2);
        foreach (var button in Buttons)
        {
            game.Tap(button);
            game.Wait(0.5f);
            // A message may have opened; it is closed before the next button's turn.
            if (SceneObject.Find("OK") != null)
                game.Tap("OK");
            game.Wait(0.5f);
        }
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void MessagesAreShortAndReadBack()
    {
        // 258 is 1 * 256 + 2, and the lowest byte comes first: 2, 1, 0, 0.
        Assert.Equal([2, 1, 0, 0], new ReadyDto { level = 258 }.Serialize());
        var seed = new SyncRealtimeDto();
        seed.Desserialize(new SyncRealtimeDto { randomSeed = -7 }.Serialize());
        Assert.Equal(-7, seed.randomSeed);
    }
}
