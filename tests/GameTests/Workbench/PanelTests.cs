/*
 * Plays the game by tapping named objects and checks what the debug panel and its rows of test
 * cases then show. Each test starts its own player and disposes it at the end. OpenPanel does the
 * usual start, up to the second tap on DebugButton; a test that needs a server, a single tap or an
 * ordinary player starts the game itself. Where the journal is checked, a logged error fails the
 * test even if the screen is right.
 */
using System.Threading.Tasks;
using GameTests.Backstage.Online;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Social;
using SnowTown.Playing;
using SnowTown.Publishing.Device;
using SnowTown.Serving;
using SnowTown.Workbench.Panel;

namespace GameTests.Workbench;

public class PanelTests
{
    [Theory]
    [InlineData("Energy")]
    [InlineData("Store")]
    [InlineData("Events")]
    public void NothingInASuiteIsRed(string suite)
    {
        using var game = OpenPanel("Map");
        game.Tap(suite);
        game.Wait(0.5f);
        var rows = SceneObject.FindAll<TestCaseView>().ToList();
        Assert.NotEmpty(rows);
        foreach (var (number, row) in rows.Index())
        {
            // Rows are counted from zero but their buttons from one: the row at index 0 is worked
            // by Act#1.
            game.Tap($"Act#{number + 1}");
            game.Wait(0.2f);
            Assert.NotEqual(new Color(1, 0, 0), row.resultImage.Color);
            Assert.NotEqual("", row.details.Text);
        }
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>Green or red, whatever they try.</summary>
    [Theory]
    [InlineData("Requests", "Success!", "Failed")]
    [InlineData("Teams", "Country name:Germany", "")]
    [InlineData("Events", "Set player name: TestUser", "[EventSharedData: Id=Winter Cup", "Player Rank::1", "Player Rank::1", "")]
    public async Task SuitesTryTheServer(string suite, params string[] results)
    {
        // Declared before the player, so it is disposed after it and is still there while the game
        // shuts down.
        await using var server = await GameServer.Start();
        server.Announce("Winter Cup");
        using (OnlineGame.Play(server))
        {
        }
        using var game = Player.Start(new() { Scene = "Map", IsDeveloper = true, Server = server.Address });
        game.Until("scene Map", seconds: 20);
        game.Until(OnlineGame.Get<NetworkCheck>().HasInternetConnection);
        OnlineGame.Get<EventSystemService>().PopulateNextEvents();
        OnlineGame.Get<SocialStateModel>().SetPlayerName("Ana");
        game.Tap("DebugButton");
        game.Tap("DebugButton");
        game.Tap(suite);
        game.Wait(0.5f);
        var rows = SceneObject.FindAll<TestCaseView>().ToList();
        // One expected text per row, in the rows' order; a case added to a suite needs its own
        // entry above.
        Assert.Equal(results.Length, rows.Count);
        foreach (var (number, result) in results.Index())
        {
            game.Tap($"Act#{number + 1}");
            game.Wait(1);
            // An empty expected text is contained in any details, so such a row is only tapped and
            // counted.
            Assert.Contains(result, rows[number].details.Text);
        }
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void ATakenGiftStartsTheCountdownToTheNext()
    {
        using var game = Player.Start(new() { Scene = "Map", IsDeveloper = true });
        game.Wait(1);
        game.Tap("DebugButton");
        game.Expect("text Here!");
        game.Tap("NextGift");
        game.Wait(3);
        // 480 minutes less the three seconds waited is about 479:57; leaving out the last digit
        // allows for a few seconds more or less.
        game.Expect("text 479:5");   // eight hours
    }

    [Fact]
    public void TheLogShowsEachNewLineOnce()
    {
        using var game = OpenPanel("Workbench");
        for (var press = 0; press < 3; press++)
            game.Tap("Log");
        for (var i = 0; i < 200; i++)
            Log.Info($"line {i}.");
        game.Wait(0.5f);
        var text = SceneObject.FindAll<Label>().Single(label => label.Text.Contains("line 199.")).Text;
        // Split gives one piece more than there are matches, so 2 means the line stands there
        // once; shown twice, it would give 3.
        Assert.Equal(2, text.Split("line 199.").Length);
        Assert.Equal(0, SceneObject.FindAll<ScrollView>().Single(window => window.Object.Name == "Lines").Place.Y, 3);
        game.Tap("Clearlog");
        game.Wait(0.1f);
        game.Expect("no text line 199.");
    }

    [Fact]
    public void EscapeClosesTheSuiteAndNothingElse()
    {
        using var game = OpenPanel("Map");
        game.Tap("Energy");
        game.Wait(0.5f);
        game.Press(Key.Escape);
        game.Wait(0.5f);
        game.Expect("no object DebugTestSuite");
        game.Expect("scene Map");
        game.Expect("object DebugPanel");
    }

    [Fact]
    public void PlayersHaveNoPanel()
    {
        using var game = Player.Start(new() { Scene = "Map" });
        // OpenPanel can tap the button after the same second, so its absence here isn't a matter
        // of looking too early.
        game.Wait(1);
        game.Expect("no object DebugButton");
    }

    /// <summary>
    /// The caller owns the player and must dispose it.
    /// </summary>
    static Player OpenPanel(string scene)
    {
        var game = Player.Start(new() { Scene = scene, IsDeveloper = true });
        game.Wait(1);
        game.Tap("DebugButton");
        game.Tap("DebugButton");
        return game;
    }
}
