/*
 * Votes in the dance video popup and watches the video to its end, where one more vote closes it.
 */
using SnowTown.Kit;
using SnowTown.Party.Vote;
using SnowTown.Playing;

namespace GameTests.Party;

public class VoteTests
{
    [Fact]
    public void AVoteCountsAndTheShowIsSeenToItsEnd()
    {
        using var game = Player.Start(new() { Scene = "PhoneSheet", IsDeveloper = true });
        game.Wait(0.5f);
        game.Tap("Open Vote");
        game.Wait(1);
        var popup = SceneObject.FindFirst<GameDanceVideoPopup>()!;
        game.Tap("DanceVote03");
        game.Tap("DanceVote02");
        // The marks fill by the number of votes: two taps light two of three.
        Assert.Equal([true, true, false], popup.m_Vote.Select(vote => vote.ActiveSelf));
        // Longer than the 15 second video, so the clock must have stopped at its end.
        game.Wait(16);
        Assert.Equal("00:15", popup.m_VideoTime.Text);
        game.Tap("DanceVote01");
        game.Until("no object GameDanceVideoPopup", 4);
        // Touch must be given back once the popup is gone, or the game would no longer react.
        Assert.True(LumoMainController.Instance!.TouchEnable);
        Assert.Empty(game.Journal.Errors);
    }
}
