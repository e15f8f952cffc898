/*
 * Starts the game's real opening with a GameConnector added, and plays the player who answers its
 * question when the server refuses. Each case starts and stops the engine itself. Server address
 * and template have to be set before Begin, which makes use of them.
 */
using System.Threading.Tasks;
using SnowTown.Backstage.Online;
using SnowTown.Playing;
using SnowTown.Serving;
using SnowTown.Start;

namespace GameTests.Backstage.Online;

/// <summary>The module that holds the start until the server agrees. The game is shipped without it.</summary>
public sealed class HandshakeTests
{
    [Theory]
    [InlineData(Trouble.None, null)]
    [InlineData(Trouble.Refused, "Retry")]
    [InlineData(Trouble.Refused, "Continue without handshake")]
    public async Task TheGameBeginsWhenTheServerAgreesOrThePlayerDoesNotCare(Trouble trouble, string? answer)
    {
        await using var server = await GameServer.Start();
        server.Make(trouble, times: 3);
        Engine.Start(Opening.Settings with { IsScripted = true });
        Serving.Use(server.Address, syncType: "Off");
        // Builds the framework's own object first and then adds the connector to it, so the rest
        // of the start stays as it is.
        Resources.Add("LocalFramework/Norvale_Application", () => new ObjectTemplate(root =>
        {
            Resources.Get<ObjectTemplate>("Framework/Norvale_Application")!.Build(root);
            root.Add<GameConnector>();
        }));
        Opening.Begin();
        if (answer != null)
        {
            Step(() => Find(answer) != null);
            Assert.NotEqual(Opening.FirstScene, Scenes.Current);
            Find(answer)!.Click();
        }
        Step(() => Scenes.Current == Opening.FirstScene);
        // Three tries meet the three refusals before the question appears. Retry adds a fourth,
        // which succeeds; going on without adds none. An agreeing server is asked once.
        Assert.Equal(answer == "Retry" ? 4 : answer == null ? 1 : 3,
            server.Requests.Count(request => request.Path == "/version"));
        Engine.Stop();
    }

    static void Step(Func<bool> done)
    {
        for (var steps = 0; !done(); steps++)
        {
            // Ends a start that hangs as a failed test and not as an endless loop.
            Assert.True(steps < 1200, "It doesn't happen");
            Engine.Step();
        }
    }

    /// <summary>
    /// Gives null until the caption is on screen, so that Step can ask again and again.
    /// </summary>
    static Button? Find(string caption) =>
        SceneObject.FindAll<Label>().FirstOrDefault(label => label.Text == caption)?.Object.Get<Button>(Search.Above);
}
