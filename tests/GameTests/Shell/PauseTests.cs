/*
 * Opens the pause popup in several scenes and checks that it closes again and leaves the clock
 * running. Clock.Scale tells whether the game stands still, PausePopup.HaveOpen whether a popup is
 * left. Each test starts and disposes its own game, and two of them share OpenInARun, which hands
 * over a run that is already paused.
 */
using GameTests.Kit.Hands;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.Pausing;
using SnowTown.Shell.Stars;
using SnowTown.SkiJump.Popups;

namespace GameTests.Shell;

public class PauseTests
{
    [Fact]
    public void TheFirstRunCanBePausedButNotLeft()
    {
        using var game = Player.Start(new() { Scene = "FreeStypeSkiing" });
        game.Until("object PauseButton");
        game.Wait(1);
        // Asked for twice in a row, it must still open only once.
        PausePopup.CreatePapupPopup();
        PausePopup.CreatePapupPopup();
        game.Wait(0.7f);
        Assert.Single(SceneObject.FindAll<PausePopup>());
        Assert.Equal(0, Clock.Scale);

        game.Tap("homeBtn");
        game.Wait(0.7f);
        game.Expect("object PausePopup");
        // The tap on home has changed nothing, so the popup is still there to be closed, and the
        // run must go on in the same scene.
        new HandFollower(game).PlayUntil(() => !PausePopup.HaveOpen, 10);
        Assert.Equal("FreeStypeSkiing", game.Scene);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void AClosingPopupHearsNoTaps()
    {
        using var game = OpenInARun();
        game.Press(Key.Escape);
        // The tap follows the key without a wait, while the popup is still closing. This run may
        // be left, so a button that still listened would begin a change of scene.
        new Finger(game).Press("homeBtn").Release();
        game.Wait(1);
        game.Expect("no object PausePopup");
        Assert.Equal("FreeStypeSkiing", game.Scene);
        Assert.Null(LumoMainController.sceneSwitchControl);
    }

    [Fact]
    public void AChangeOfSceneEndsThePause()
    {
        using var game = OpenInARun();
        // The popup is open and the clock at 0 when the scene changes; nobody closes it by hand,
        // so the change itself must set the clock going.
        LumoMainController.EnterScene(LumoSceneID.Map);
        game.Until("scene Map");
        Assert.False(PausePopup.HaveOpen);
        Assert.Equal(1, Clock.Scale);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>
    /// Opened as the star came, and closed by the key before it was seen, it stayed for ever; or the star did, when time stood
    /// still already.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APauseBehindTheStarCanBeEndedAfterIt(bool standsStill)
    {
        using var game = Player.Start(new() { Scene = "DressUp" });
        game.Wait(1);
        PausePopup.CreatePapupPopup();
        // Without this wait the star is asked for before the pause has stopped the clock; with it,
        // afterwards.
        if (standsStill)
            game.Until(() => Clock.Scale == 0);
        LumoMainController.ShowPopup(GameFinishedStarView.Template);
        game.Wait(1);
        game.Press(Key.Escape);
        game.Until("object PausePopup");
        game.Wait(1);
        game.Tap("ResumeButton");
        game.Wait(1);
        Assert.Equal((false, 1), (PausePopup.HaveOpen, Clock.Scale));
    }

    /// <summary>
    /// At the ski jump three results come by themselves. A first game shows when; then comes one for each of them, in which a
    /// finger lets go of the pause button in that very frame.
    /// </summary>
    [Fact]
    public void WhoPausesInTheMomentOfAResultCanGoOn()
    {
        var (moments, pages) = (new List<int>(), 0);
        // Counts the result popups in each frame and notes when their number grows. One first seen
        // in frame 200 is noted as 199, the frame before it showed. The later games must run frame
        // for frame like this one, or the noted moments would miss their results.
        Jump(frame =>
        {
            var before = pages;
            pages = SceneObject.FindAll<JumpPopupResult>().Count();
            if (pages > before)
                moments.Add(frame - 1);
        });
        Assert.Equal(3, moments.Count);
        foreach (var moment in moments)
            Jump(frame =>
            {
                // For a moment of 199 the finger goes down in frame 196 and up in 199, if the
                // button is there to be touched.
                if ((frame == moment - 3 || frame == moment) && SceneObject.Find("PauseButton") is { Active: true } button)
                {
                    var place = Interface.ToScreen(button.Transform.Position);
                    InputSystem.Feed(frame == moment ? InputEvent.Release(place, 1) : InputEvent.Press(place, 1));
                }
            });

        static void Jump(Action<int> inEachFrame)
        {
            using var game = Player.Start(new() { Scene = "Jump" });
            Screen.Quality = Quality.Low;
            var frame = 0;
            game.Stepping += () => inEachFrame(frame++);
            // A pause that can't be ended would hold the game in this scene until the limit of 400
            // is reached.
            new HandFollower(game).PlayUntil(() => Scenes.Current != "Jump", 400);
        }
    }

    /// <summary>
    /// The caller must dispose the game it gets. Leaving is allowed here, unlike in a first run, so
    /// that the home button has something to do.
    /// </summary>
    static Player OpenInARun()
    {
        var game = Player.Start(new() { Scene = "FreeStypeSkiing" });
        game.Until("object PauseButton");
        game.Wait(1);
        PausePopup.CanSwitchScene = true;
        PausePopup.CreatePapupPopup();
        game.Wait(0.7f);
        game.Expect("object PausePopup");
        return game;
    }
}
