/*
 * Checks how scenes follow one another at the start and how the log panel pages and filters its
 * lines. The first two tests play through Player. The last one drives the engine itself, because
 * it builds its own starting scene, and so it has to stop the engine too. Progress is read from
 * Scenes.Current and from the texts on the screen.
 */
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Contexts;
using SnowTown.Look;
using SnowTown.Playing;
using SnowTown.Start;
using SnowTown.Start.Application;
using SnowTown.Workbench.Panel;

namespace GameTests.Workbench;

public class LoadingSceneTests
{
    [Fact]
    public void TheTwoScenesLeadToEachOther()
    {
        using var game = Player.Start(new() { Scene = "SplashScreen" });
        game.Until(() => Scenes.Current == "Backstage", 15);
        game.Wait(2);
        // Both ways must lead back to the splash screen, which then goes on to Backstage by
        // itself, so each round ends where the next begins.
        foreach (var way in new[] { "Crossfade", "Flurry" })
        {
            game.Tap(way);
            game.Until(() => Scenes.Current == "SplashScreen");
            game.Until(() => Scenes.Current == "Backstage", 15);
            game.Wait(2);
        }
        game.Expect("text Backstage has come");
        Assert.Equal("Backstage", LumoRoot.GetInstance<GameStateModel>()!.CurrentSceneName);
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void TheLogKeepsEightPages()
    {
        using var game = Player.Start(new() { Scene = "Workbench" });
        // The panel has to be built before Instance is read.
        DebugLoadingView.Build(Ui.Sheet("Log", order: 1));
        var log = DebugLoadingView.Instance!;
        // More lines than eight pages hold, so the oldest are dropped. The newest, 999, stands on
        // the last page and 900 on the one before.
        for (var i = 0; i < 1000; i++)
            DebugLoadingView.SetText($"line {i}.");
        game.Wait(1);
        game.Expect("text 8/8");
        game.Expect("text line 999.");
        game.Tap("PageLeft");
        game.Wait(1);
        game.Expect("text 7/8");
        game.Expect("text line 900.");
        game.Tap("PageRight");
        // The number in front is cut off, the second text is added after a colon, and an error is
        // shown in red.
        DebugLoadingView.Norvale_Logger_MessageLogged("12 :Error: melted", "sun", LogKind.Error);
        game.Wait(1);
        game.Expect("text <color=#FF0000>:Error: melted: sun</color>");
        game.Tap("Filter");
        game.Type("LINE 95");
        game.Expect("text line 951.");
        game.Expect("no text line 961.");
        // With this switched on, lines that don't match are shown again although the filter is
        // still set.
        game.Tap("PaintFilter");
        game.Expect("text line 961.");
        // An empty filter hides nothing.
        log.UpdateFilter("");
        game.Expect("text line 961.");
    }

    /// <summary>The same start as always, with pictures over it.</summary>
    [Fact]
    public void TheGameCanStartBehindASplashScreen()
    {
        // Keeps the game's usual settings but for two: it runs by script, and its data goes into a
        // new folder, so no saved game can change the start.
        Engine.Start(Opening.Settings with
        {
            IsScripted = true,
            Data = System.IO.Directory.CreateTempSubdirectory("snowtown-").FullName,
        });
        try
        {
            Opening.Begin("Workbench");
            Scenes.Add("Covered start", () =>
            {
                var root = new SceneObject("Start");
                // The splash lies beside the real start in the same scene, so both run at once and
                // the pictures must not keep the game from opening.
                root.Child("Splash").Add<SplashScreen>(splash => splash.segments = [new(Sprites.WinterNight, 0.5f)]);
                root.Add<GameInitializer>(start => start.openingScene = Opening.Scene);
            });
            Scenes.Load("Covered start");
            Engine.Step();
            // At most 600 steps; if the start never gets through, the check below fails instead of
            // the loop running on.
            for (var i = 0; i < 600 && Scenes.Current != "Workbench"; i++)
                Engine.Step();
            Assert.Equal("Workbench", Scenes.Current);
        }
        finally
        {
            // Stops the engine even when the check fails, or it would still be running when the
            // next test starts one.
            Engine.Stop();
        }
    }
}
