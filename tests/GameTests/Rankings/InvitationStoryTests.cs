/*
 * Plays the invitation that follows a certain number of finished runs, from the first words on the
 * map to the scene it leads to. The test writes the progress straight into the records before
 * entering the map, since the story is chosen from them there, then taps through the dialogue and
 * restarts to see that it stays away.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.SkiJump.Data;
using SnowTown.Stories;

namespace GameTests.Rankings;

public class InvitationStoryTests
{
    /// <summary>The list calls her, somebody invites her, and a tap takes her there. The next day nobody says it again.</summary>
    [Theory]
    [InlineData(3, "Spa")]
    [InlineData(4, "SkiEquipment")]
    [InlineData(5, "Party", true)]
    public void AfterSomeRunsSheIsInvitedOnce(int runs, string house, bool staysFirst = false)
    {
        using var game = Player.Start(new() { Scene = "Shaping", HasStories = true });
        var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
        (record.FlowStep, record.ShowCompleteTimes) = (FirstStep.ToldAll, runs);
        LumoRoot.GetInstance<GameGlobalData>()!.curRoleInfos.name = "Xenia";
        if (staysFirst)
        {
            var ranks = LumoRoot.GetInstance<GLDControl>()!.RankUnit;
            // Her 50000 is ranked before the map opens, and the free ski record then beats it by a
            // single point.
            ranks.CommitMainRoleRunnerScore(50000);
            ranks.RefreshRunnerRank();
            record.FreeSkiRecord = 50001;
        }
        game.Enter("Map");
        game.Until(() => LumoStoryDialogManager.Instance!.isUseMask, 20);
        game.Wait(1);
        Assert.DoesNotContain("#", Words());
        // Of the three stories, the one after three runs opens by addressing her by name.
        Assert.Equal(runs == 3, Words().StartsWith("Xenia, "));
        // Taps fall only while the dialogue masks the screen; a hundred rounds of 0.3 seconds
        // bound the loop at about 30 seconds if the house is never reached.
        for (var taps = 0; game.Scene != house && taps < 100; taps++)
        {
            if (LumoStoryDialogManager.Instance!.isUseMask)
                game.Tap("700,200");
            game.Wait(0.3f);
        }
        game.Expect($"scene {house}");
        game.Restart();
        game.Enter("Map");
        game.Until("scene Map", 20);
        game.Wait(6);
        game.Expect("no object StoryDialogLeft");
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>
    /// Strips the markup tags from the label, so that a coloured name still counts as the start of
    /// the sentence.
    /// </summary>
    static string Words() => System.Text.RegularExpressions.Regex.Replace(
        SceneObject.FindFirst<StoryTextView>()!.Object.Get<Label>()!.Text, "<.*?>", "");
}
