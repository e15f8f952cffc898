/*
 * Compares where the jumper was at the turns of her jumps with where the replays put her. Follow
 * hooks into the status signal and fills one dictionary for the jumps and one for the replays,
 * keyed by hill and status. It has to be called before the jumps begin, since it hears just what
 * comes after it. The first part checks the replays after each hill, the second the video of the
 * best hill played from its kept record.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Playing.Jumping;
using SnowTown.SkiJump;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;
using SnowTown.SkiJump.Videos;

namespace GameTests.SkiJump;

/// <summary>What she sees again is what she jumped.</summary>
public sealed class ReplayTests : IDisposable
{
    const float Near = 0.01f;   // metres

    readonly Player _game = Player.Start(new() { Scene = "Jump" });

    public void Dispose() => _game.Dispose();

    static GLDJumpUnit Jumps => LumoRoot.GetInstance<GLDControl>()!.JumpUnit;

    [Fact]
    public void AReplayFollowsTheJumpToTheSameSpotAlsoFromItsFile()
    {
        var jumped = new Dictionary<(HillType, RoleStatus), Vector3>();
        // Still empty here; both dictionaries fill while the pilot jumps.
        var seen = Follow(jumped);
        using (new JumpPilot(_game, new JumpingChild(5)))
            _game.Until("object jump_popup_total_score", 260);
        Assert.True(Jumps.IsFinalResultFinish);
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;   // still seen, until the total has its picture of her
        Assert.InRange(Vector3.Distance(girl.Transform.Position, Camera.Main!.Transform.Position), 0, 8);
        // A replayed moment that wasn't in the jump itself throws here instead of passing.
        foreach (var (moment, place) in seen)
            Assert.InRange(Vector3.Distance(jumped[moment], place), 0, Near);
        // Without this an empty dictionary would get through the loop above unnoticed.
        Assert.Contains((HillType.Large, RoleStatus.End), seen);

        var best = Jumps.FinalResultData!.BestHillType;
        Jumps.CommitFinalResult();
        _game.Enter("JumpVideo");
        _game.Until("scene JumpVideo");
        // The live jumps are over, so their side gets a throwaway dictionary and the places are
        // compared with the earlier ones.
        var watched = Follow([]);
        _game.Until(() => watched.ContainsKey((best, RoleStatus.End)), 30);
        foreach (var (moment, place) in watched)
            Assert.InRange(Vector3.Distance(jumped[moment], place), 0, Near);
    }

    /// <summary>Where she was at each turn of her jumps, and where the one who shows them again was.</summary>
    static Dictionary<(HillType, RoleStatus), Vector3> Follow(Dictionary<(HillType, RoleStatus), Vector3> jumped)
    {
        var replayed = new Dictionary<(HillType, RoleStatus), Vector3>();
        LumoRoot.GetInstance<RoleStatusChangeSignal>()!.Add((status, isReplay) =>
        {
            JumpRoleBase her = isReplay ? SceneObject.FindFirst<JumpReplayRole>()! : SceneObject.FindFirst<JumpRole>()!;
            // The hill belongs to the key because all three jumps pass through the same statuses
            // and would overwrite each other.
            if (status is RoleStatus.Flying or RoleStatus.Landing or RoleStatus.End)
                (isReplay ? replayed : jumped)[(her.CurrHill!.HillType, status)] = her.Transform.Position;
        });
        return replayed;
    }
}
