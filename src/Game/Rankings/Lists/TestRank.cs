using SnowTown.Presentation;
using SnowTown.SkiJump.Data;

namespace SnowTown.Rankings.Lists;

/// <summary>For testers: a free run with so many points.</summary>
public sealed class TestRank : GameView
{
    public int a = 600;

    [Inject] public GLDControl gLDControl { get; set; } = null!;

    public void testRunnerScore() => gLDControl.RankUnit.CommitMainRoleRunnerScore(a);
}
