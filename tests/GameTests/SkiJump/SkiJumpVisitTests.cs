/*
 * Plays whole visits to the ski jump, from the town through the hills and back, and checks what
 * they leave behind: sounds, clothes, the clock, stars and kept records. The constructor puts the
 * story at the step where she is dressed, and each test then enters the scene by button or
 * directly. Jumps are made by a pilot, by a hand follower or by single taps. Many tests end by
 * asking for an empty error journal.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Playing.Jumping;
using SnowTown.Records;
using SnowTown.SkiJump;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;
using SnowTown.SkiJump.Videos;
using SnowTown.Stories.FirstTime;

namespace GameTests.SkiJump;

public sealed class SkiJumpVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Map" });

    /// <summary>
    /// The game is started by the field above, which runs before this body, so the record can
    /// already be found.
    /// </summary>
    public SkiJumpVisitTests() => LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.Dressed;

    public void Dispose() => _game.Dispose();

    static GLDJumpUnit Jumps => LumoRoot.GetInstance<GLDControl>()!.JumpUnit;
    const string Coat = "top_012_001";

    /// <summary>
    /// Sorted, so that two looks at her clothes compare equal whatever order she put them on in.
    /// </summary>
    static string[] Worn => [.. LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds().Order()];
    static JumpRole Her => SceneObject.FindFirst<JumpControl>()!.CurrRole;

    [Fact]
    public void WhoLeavesWhileSheGlidesHearsNoSkisInTheTown()
    {
        _game.Enter("Jump");
        _game.Until("scene Jump", 20);
        using (new JumpPilot(_game, new JumpingChild(5)))
            _game.Until(() => Her.RoleStatus == RoleStatus.Running, 60);
        _game.Enter("Map");
        _game.Until("scene Map", 20);
        // Shows that the skis were heard at all. Otherwise the silence checked next would prove
        // nothing.
        Assert.Contains(_game.Sounds, name => name.EndsWith(JumpConfigData.SFX_SLED_RUNNING));
        Assert.DoesNotContain(SceneObject.FindAll<AudioSource>(), source =>
            source.IsPlaying && source.Clip!.Name.EndsWith(JumpConfigData.SFX_SLED_RUNNING));
    }

    [Fact]
    public void ThreeHillsWinAStarAndAVideo()
    {
        _game.Wait(3);
        _game.Drag("1200,600", "200,600");
        _game.Wait(1);
        _game.Tap("JumpButton");
        _game.Until("scene Jump", 20);
        _game.JumpFromAllHills();
        // Held from before the restart, to be compared with the score read back from the kept
        // record.
        var total = Jumps.FinalResultData!;
        Assert.True(total.FinalScore > 0);
        _game.Expect("row state gameGLDState JumpHistoryData.NextRecordId 1");   // kept already, if the power fails now
        _game.Tap("Next");
        _game.Until("scene Spa", 20);
        _game.Expect("row state GameRecordState currentStar 1");

        _game.Restart();
        _game.Until("scene Map", 20);
        // Single also fails if the game was kept twice.
        Assert.Equal(total.FinalScore, Assert.Single(Jumps.HistoryRecords).Score);
        Assert.True(Jumps.IsIntroFinished(IntroId.AllInPlay));
        _game.Wait(3);
        _game.Tap("videobutton");
        _game.Wait(1.5f);
        _game.Tap("PlayButton");
        _game.Until("scene JumpVideo", 20);
        _game.Until(() => SceneObject.FindFirst<JumpReplayRole>()!.RoleStatus == RoleStatus.Landing, 40);
        // She leaves in the middle of the replay, at the landing, and must still come back to the
        // open list in the town.
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        _game.Until("object jump_video_popup");
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void WhoNeverTapsOnTheTableFallsAndComesToTheNextHill()
    {
        // With the lessons done the game doesn't stand still at the table to wait for the tap that
        // this test leaves out.
        Jumps.SetIntroFinishFlag(IntroId.AllInPlay);
        _game.Enter("Jump");
        _game.Until("scene Jump", 20);
        _game.Until(() => Her.RoleStatus == RoleStatus.Preparing, 40);
        _game.Wait(2);
        // The one tap she gives: it sends her off from the top. Nothing is tapped after it.
        _game.Tap("600,300");
        _game.Until(() => Her.RoleStatus == RoleStatus.Landing, 20);
        Assert.Equal((FailType.MissTakingOff, 0), (Her.JumpSingleInfo.FailType, Jumps.GetResultData(HillType.Small)!.TotalScore));
        // A fall gives a result of 0 points and not a second try, so the middle hill follows.
        _game.Until(() => SceneObject.FindFirst<JumpControl>()!.CurrHill?.HillType == HillType.Middle, 60);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void SlowComputersLeaveOutDecorationAndForgiveMore()
    {
        _game.Enter("Jump");
        _game.Until("scene Jump", 20);
        // A rate of 1000 frames is out of reach, so any computer running the test counts as slow.
        SceneObject.FindFirst<SceneOptimizer>()!._targetMinFPS = 1000;
        // The woods must be there first, or their absence later would say nothing about the
        // optimizer.
        _game.Expect("object Woods");
        _game.Until(() => Her.RoleStatus == RoleStatus.Preparing, 40);
        _game.Expect("no object Woods");
        Assert.True(SceneObject.FindFirst<JumpControl>()!.UseFullTakeOffArea);
    }

    /// <summary>Also past the lesson on the table, where the game stands still until she taps.</summary>
    [Fact]
    public void HandsLeadAChildWhoCantReadThroughAllJumps()
    {
        _game.Enter("Jump");
        // The hands shown on the screen do the leading; no pilot knows the rules here.
        new HandFollower(_game).PlayUntil(() => Jumps.HasFinalResult, 240);
        Assert.True(Jumps.IsFinalResultFinish);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>Time stands twice: for the lesson and for the popup.</summary>
    [Fact]
    public void WhoGoesHomeFromTheTableLeavesNothingBehind()
    {
        LumoRoot.GetInstance<FTUEControl>()!.haveShowFinishJump = true;
        // A copy made now, so what she borrows later doesn't change it.
        var own = Worn;
        _game.Enter("Jump");
        _game.Until("scene Jump", 20);
        // The wait ends when the lesson stops the clock. The pilot is let go there, and she leaves
        // with time standing.
        using (new JumpPilot(_game, new JumpingChild(5, late: 99)))
            _game.Until(() => Clock.Scale == 0, 60);
        Assert.Contains(Coat, Worn);   // borrowed: nobody has dressed her yet
        _game.Press(Key.Escape);
        _game.Tap("Home");
        _game.Until("scene Map", 20);
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        // Clock, animation and shadow belong to the town as well. A scale left at 0 would freeze
        // it.
        Assert.Equal((1, 1, true), (Clock.Scale, girl.Animation.animator.Speed, girl.Shadow!.Object.ActiveSelf));
        Assert.Equal(own, Worn);

        // Now she has a top of her own choosing, so on the second visit the coat must not be lent
        // over it.
        girl.Dress.AddDressItem("top_004_001");
        _game.Enter("Jump");
        _game.Until("scene Jump", 20);
        Assert.DoesNotContain(Coat, Worn);
        Assert.Empty(_game.Journal.Errors);
    }
}
