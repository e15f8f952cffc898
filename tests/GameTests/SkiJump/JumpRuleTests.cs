/*
 * Checks the rules of a jump against the running game and against a simulator without a scene. The
 * constructor marks the lessons as finished, so that a piloted jump isn't held up by them. Blow
 * fixes the wind of the loaded scene and Play lets a pilot jump the small hill until its result is
 * there, so Blow has to come before Play and again after a restart. The balance and simulator
 * tests compare plain numbers, while the replay test also reads positions from the scene.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Playing.Jumping;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;

namespace GameTests.SkiJump;

/// <summary>What a jump depends on: the tap, the wind, the finger in the air, and nothing else.</summary>
public sealed class JumpRuleTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Jump" });

    public JumpRuleTests() => Jumps.SetIntroFinishFlag(IntroId.AllInPlay);

    public void Dispose() => _game.Dispose();

    static GLDJumpUnit Jumps => LumoRoot.GetInstance<GLDControl>()!.JumpUnit;
    static JumpControl Control => SceneObject.FindFirst<JumpControl>()!;

    [Theory]
    [InlineData(28, -100)]
    [InlineData(30, -49)]
    [InlineData(31.7f, 0)]
    [InlineData(33.45f, 50)]
    [InlineData(35.18f, 99)]
    [InlineData(40, 100)]
    public void TheMiddleOfTheGreenIsBest(float z, int factor)
    {
        // The factor runs through 0 at z 31.7 and changes by about 29 for one unit of z: 1.7
        // before it gives -49, 1.75 past it gives 50. At 28 and 40 the slope would lead beyond
        // 100, so these two rows pin the limits.
        foreach (var hill in Control._hills)
            Assert.Equal(factor, hill.GetTakingOffAreaOffsetFactor(new(0, 0, z)));
    }

    [Fact]
    public void TheWindTiltsHerFasterAndFasterAndAFingerMore()
    {
        // Both get the same sixty steps, one second at wind -20, and differ just in the push
        // before the loop.
        var (blown, held) = (new JumpBalance(), new JumpBalance());
        held.Push(continuously: true);
        for (var i = 0; i < 60; i++)
        {
            blown.Step(1 / 60f, -20);
            held.Step(1 / 60f, -20);
        }
        // The tolerance is for both angles together: their two errors added must stay below 0.02.
        Assert.Equal((-10.17f, 75.42f), (blown.Angle, held.Angle), (a, b) =>
            MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.02f);
    }

    /// <summary>Designers balance hills and wind with the simulator.</summary>
    [Theory]
    [InlineData(JumpHabit.Answers)]
    [InlineData(JumpHabit.NeverHolds)]
    public void TheSimulatorAgreesWithTheGame(JumpHabit habit)
    {
        // Blow returns the power it has set, so the simulator and the scene's jump on the next
        // line have the same wind.
        var simulated = JumpSimulator.Jump(HillType.Small, Blow(-14), new JumpingChild(3, habit));
        var played = Play(habit, drawn: false);
        Assert.Equal(simulated.ResultType, played.ResultType);
        Assert.InRange(played.TotalDistance, simulated.TotalDistance - 3, simulated.TotalDistance + 3);
    }

    /// <summary>Who answers the words begins in the middle of the list, and after fifty games somebody is still better.</summary>
    [Fact]
    public void TheListLastsForMoreThanAnEvening()
    {
        var chance = new Chance(1);
        // ToArray keeps the fifty sums. Without it Average and Max would each draw from chance
        // again and speak of different games.
        var games = Enumerable.Range(0, 50).Select(_ => Control._hills.Sum(
            hill => JumpSimulator.Jump(hill.HillType, chance.Next(-30f, -10f), new JumpingChild(chance.Next(0, 999))).TotalScore))
                .ToArray();
        // The average goes first because a lower score committed after a higher one isn't taken.
        Assert.InRange(Placed(games.Average()), 40, 65);
        Assert.InRange(Placed(games.Max()), 2, 35);

        static int Placed(float score)
        {
            var ranks = LumoRoot.GetInstance<GLDControl>()!.RankUnit;
            ranks.CommitMainRoleSlideScore(score);
            ranks.RefreshSlideRank();
            return ranks.MainRoleSlideScoreData.Ranking;
        }
    }

    [Fact]
    public void AJumpIsAsFarWhoeverWatchesAndItsReplayLandsOnTheSameSpot()
    {
        Blow(-20);
        var metres = Play(JumpHabit.Answers, drawn: true).TotalDistance;
        var landed = Control.CurrRole.JumpSingleInfo.FlyingPos;
        _game.Until(() => Control._replayRole.RoleStatus == RoleStatus.Landing, 40);
        Assert.InRange(Control._replayRole.Transform.Position.Z, landed - 0.6f, landed + 0.6f);   // a step or so

        _game.Restart();
        _game.Until("scene Jump");
        Blow(-20);
        Assert.Equal(metres, Play(JumpHabit.Answers, drawn: false).TotalDistance);
    }

    /// <summary>
    /// Equal ends leave the range a single value, so chance has no part in the wind.
    /// </summary>
    static float Blow(float power)
    {
        (Control.Wind._powerRange.From, Control.Wind._powerRange.To) = (power, power);
        return power;
    }

    GLDJumpResultData Play(JumpHabit habit, bool drawn)
    {
        using var child = new JumpPilot(_game, new JumpingChild(3, habit));
        // The result appears while the game runs on in steps of 1.5 seconds. Drawing between them
        // must not change the distance.
        while (Jumps.GetResultData(HillType.Small) == null)
        {
            _game.Wait(1.5f);
            if (drawn)
                Graphics.Draw();
        }
        return Jumps.GetResultData(HillType.Small)!;
    }
}
