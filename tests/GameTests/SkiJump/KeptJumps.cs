/*
 * Fills the jump unit with made-up results and run records, so that tests about the list of kept
 * jumps needn't play any. Play writes three hills afresh from a string of signs, and Add then
 * commits them as one finished game.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;
using SnowTown.SkiJump.Videos;

namespace GameTests.SkiJump;

/// <summary>Whole games of three hills without jumping them.</summary>
static class KeptJumps
{
    static GLDJumpUnit Jumps => LumoRoot.GetInstance<GLDControl>()!.JumpUnit;

    public static void Add(string jumps)
    {
        Play(jumps);
        Jumps.CommitFinalResult();
    }

    /// <summary>One sign a hill: + counts, - doesn't.</summary>
    public static void Play(string jumps)
    {
        Jumps.ResetAllResultDatas();
        for (var hill = HillType.Small; hill <= HillType.Large; hill++)
        {
            // Small reads the first sign, so "+-+" spoils the middle hill. Any sign but + counts
            // as poor balance, and a string shorter than three throws.
            var isGood = jumps[(int)hill - 1] == '+';
            Jumps.AddResultData(new()
            {
                HillType = hill,
                ReleaseTimingFactor = 80,
                BalanceTimeFactor = 70,
                BalanceAngle = 80,
                ResultType = isGood ? JumpResultType.Valid : JumpResultType.PoorBalance,
            });
            Jumps.AddRunRecordInfo(Run(hill), new(444, 310));
        }
    }

    /// <summary>
    /// One frame and one End status make a record with something in it, though nobody moved.
    /// </summary>
    static RoleRunRecordInfo Run(HillType hill) => new()
    {
        HillType = hill,
        FrameInfos = { new() { Position = new Vector3(1, 2, 3), Rotation = Quaternion.Identity } },
        StatusInfos = { new() { Status = RoleStatus.End } },
    };
}
