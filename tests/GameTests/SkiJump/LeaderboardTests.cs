/*
 * Tests the two boards, slide and runner, on which the player stands among opponents. Committing a
 * score and placing it are separate steps: a commit keeps the score, and the matching refresh
 * works out the places and moves the opponents' scores on. Most checks therefore commit, refresh
 * and then read. Others restart the game to see what was kept, replace the state as the server
 * would, or look at the opponents' data and clothes.
 */
using SnowTown.Characters.Roles;
using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Results;

namespace GameTests.SkiJump;

/// <summary>The player among ninety-nine opponents who get better.</summary>
public sealed class LeaderboardTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looked up at each use, so that after a restart the tests read the unit of the game now
    /// running.
    /// </summary>
    static GLDRankUnit Ranks => LumoRoot.GetInstance<GLDControl>()!.RankUnit;

    [Fact]
    public void ANewBestScoreIsPlacedWhenSomebodyLooks()
    {
        Assert.Equal((100, 100), (Ranks.RunnerScoreDatas.Count, Ranks.SlideScoreDatas.Count));
        Assert.True(Ranks.CommitMainRoleSlideScore(250));
        // A score below the best is refused, and the 250 stays.
        Assert.False(Ranks.CommitMainRoleSlideScore(200));
        // The place is still the old one, because nobody has refreshed the board.
        Assert.Equal(100, Ranks.MainRoleSlideScoreData.Ranking);

        // The game ends between commit and refresh. The score and the fact that it still has to be
        // placed must both outlive that.
        _game.Kill();
        _game.Until("scene CoverPage");
        Ranks.RefreshRunnerRank();   // nothing new there
        Assert.Equal(100, Ranks.MainRoleRunnerScoreData.Ranking);
        Ranks.RefreshSlideRank();
        var player = Ranks.MainRoleSlideScoreData;
        // LastRanking holds the place from before the refresh, so 100 here shows that she climbed
        // just now.
        Assert.Equal((250, 100), (player.Score, player.LastRanking));
        Assert.InRange(player.Ranking, 75, 95);
        Assert.False(Ranks.IsSlideScoreDirty);
    }

    /// <summary>
    /// However often she gets better, everybody has one place, and nobody stands above someone with more points.
    /// </summary>
    [Fact]
    public void TheBoardsStayInOrderAndTheFieldMoves()
    {
        var before = Ranks.SlideScoreDatas.Sum(entry => entry.Score);
        // Twenty-six rounds, from 10 to 510 points on the slide and from 900 to 45900 as a runner,
        // with the order checked after each.
        for (var score = 10; score <= 510; score += 20)
        {
            Ranks.CommitMainRoleSlideScore(score);
            Ranks.CommitMainRoleRunnerScore(score * 90);
            Ranks.RefreshSlideRank();
            Ranks.RefreshRunnerRank();
            foreach (var board in new[] { Ranks.SlideScoreDatas, Ranks.RunnerScoreDatas })
            {
                Assert.Equal(Enumerable.Range(1, 100), board.Select(entry => entry.Ranking));
                Assert.Equal(100, board.Select(entry => entry.RoleID).Distinct().Count());
                // Skip(1) pairs each entry with the one above it: First is the lower place, Second
                // the higher. Equal scores may stand next to each other.
                Assert.All(board.Skip(1).Zip(board), pair => Assert.True(pair.First.Score <= pair.Second.Score));
            }
        }
        Assert.Equal(1, Ranks.MainRoleSlideScoreData.Ranking);
        // The player can have added no more than her 510, so what goes beyond it was won by
        // opponents.
        Assert.True(Ranks.SlideScoreDatas.Sum(entry => entry.Score) > before + 510);
    }

    [Fact]
    public void EqualsLetThePlayerPass()
    {
        // Index 49 is place 50. The entry is held across the refresh, so its old and new place can
        // both be read from it.
        var rival = Ranks.SlideScoreDatas[49];
        Ranks.CommitMainRoleSlideScore(rival.Score);
        Ranks.RefreshSlideRank();
        Assert.Equal(50, rival.LastRanking);
        Assert.Equal(rival.Ranking - 1, Ranks.MainRoleSlideScoreData.Ranking);   // others, who got better, may have passed both
    }

    [Fact]
    public void AStateFromTheServerReplacesTheBoardsWhilePlaying()
    {
        Ranks.CommitMainRoleSlideScore(250);
        // Writing the state isn't enough while the game runs: the signal tells the units to read
        // it again. An empty state must give full boards and a player without points.
        LumoRoot.GetInstance<IGameDB>()!.SyncState("gameGLDState", "{}");
        LumoRoot.GetInstance<SyncStatesSignal>()!.Dispatch(["gameGLDState"]);
        Assert.Equal((100, 0), (Ranks.SlideScoreDatas.Count, Ranks.MainRoleSlideScoreData.Score));
        // A score made after the exchange must be kept like any other, so it is looked for again
        // after a restart.
        Ranks.CommitMainRoleSlideScore(300);
        _game.Restart();
        _game.Until("scene CoverPage");
        Assert.Equal(300, Ranks.MainRoleSlideScoreData.Score);
    }

    /// <summary>Whoever stands on a board can be looked at and has a jump to show.</summary>
    [Fact]
    public void EveryOpponentIsSomebody()
    {
        // The player is left out because she has no prepared jump, as the null at the end shows.
        foreach (var opponent in Ranks.SlideScoreDatas.Concat(Ranks.RunnerScoreDatas)
            .Where(entry => !Ranks.IsMainRole(entry.RoleID)))
        {
            Assert.InRange(Ranks.GetRoleConfigData(opponent.RoleID)!.IconIndex, 1, 50);
            var jump = Ranks.GetAIVideoInfo(opponent.RoleID)!;
            Assert.True(jump.StartPosZ < jump.TakeOffPosZ && jump.TakeOffPosZ < jump.LandPosZ && jump.StartVelocity > 0);
        }
        Assert.Null(Ranks.GetAIVideoInfo("Lumo"));
    }

    /// <summary>Chance dresses her, so no top on offer may take the trousers away, nor they the top.</summary>
    [Fact]
    public void NoOpponentJumpsHalfDressed()
    {
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole("jump", "Rival", null)!;
        var things = girl.Dress.GetDressSceneHolder("common")!;
        foreach (var top in things.GetItemHolders("top")!)
            foreach (var bottom in things.GetItemHolders("bottom")!)
            {
                girl.Dress.AddDressItem([top.id, bottom.id]);
                // The same girl wears one pair after another, so this also fails if a top or
                // bottom from the pair before stays on.
                Assert.Equal([top.id, bottom.id],
                    girl.Dress.GetDressIdsByCategory("top").Concat(girl.Dress.GetDressIdsByCategory("bottom")));
            }
    }
}
