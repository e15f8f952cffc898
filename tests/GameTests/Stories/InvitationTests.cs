/*
 * Checks when a hand shows the way: after a while without input, but not right after a story, and
 * also out of pages or corners of the map where a child is stuck. Each test starts a Player in a
 * scene and lets game time pass, since the hand depends on how long nothing was done.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Stories;
using SnowTown.Stories.Guides;

namespace GameTests.Stories;

public class InvitationTests
{
    [Fact]
    public void AHandInvitesWhoNeitherTapsNorPressesKeys()
    {
        using var game = Player.Start(new() { Scene = "Workbench" });
        var next = Ui.NextButton(Ui.Sheet()).Object;
        next.Add<Invitation>(invitation => invitation.Goal = () => next);
        // Three rounds make 9 seconds, more than the 5.5 that bring the hand below. It stays away
        // only if each key press starts the wait anew.
        for (var i = 0; i < 3; i++)
        {
            game.Wait(3);
            Assert.Null(SceneObject.FindFirst<Hand>());
            game.Press(Key.Left);
        }
        game.Wait(5.5f);
        Assert.Equal(next.Transform, SceneObject.FindFirst<Hand>()!.Transform.Parent);
        game.Press(Key.Left);
        game.Wait(0.1f);
        Assert.Null(SceneObject.FindFirst<Hand>());
    }

    /// <summary>She has listened all the time: what comes now may show her the way itself.</summary>
    [Fact]
    public void NoHandFollowsAStoryAtOnce()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        game.Wait(4);
        game.Tap("rename");   // a page below the story, as the list of the best is
        var stories = LumoStoryDialogManager.Instance!;
        stories.Run(stories.ShowDialog(LumoStoryDialogDB.GeneralRight(GameRoleID.Judge, ["Once upon a time"], isBubble: false)));
        // Longer than the wait that brings a hand elsewhere, so time spent listening would show if
        // it counted.
        game.Wait(8);
        game.Tap("700,200");
        game.Until(() => !stories.isUseMask);
        game.Wait(2);
        Assert.Null(SceneObject.FindFirst<Hand>());
        // Two seconds after the story there is no hand yet; within two more it has to come.
        game.Until("object Hand", 2);
    }

    /// <summary>She has tapped it by chance, and can't read what it says.</summary>
    [Theory]
    [InlineData("Map", "PrivacyButton")]
    [InlineData("Map", "SettingsButton")]
    [InlineData("Map", "Portrait")]
    [InlineData("Shaping", "rename")]
    public void AHandLeadsOutOfPagesForReaders(string scene, string button)
    {
        using var game = Player.Start(new() { Scene = scene });
        game.Wait(4);
        game.Tap(button);
        game.Wait(0.5f);
        // Without an open page the follower's goal would be reached at once, and the test would
        // prove nothing.
        Assert.True(LumoMainController.isPopupShowing);
        new HandFollower(game).PlayUntil(() => !LumoMainController.isPopupShowing, 15);
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void WhoHasPushedTheHandOffTheScreenIsLedBackToIt()
    {
        using var game = Player.Start(new() { Scene = "Map" });
        game.Wait(5);
        // Drags 1150 to the right, so that the hand's goal may lie outside the screen.
        game.Drag("100,200", "1250,200", 0.3f);
        game.Wait(2);
        new HandFollower(game).PlayUntil(() => Scenes.Current != "Map", 20);
    }
}
