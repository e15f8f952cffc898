using SnowTown.Playing;
using SnowTown.Playing.Jumping;

namespace GameTests.SkiJump;

/// <summary>How a child jumps.</summary>
static class JumpPlay
{
    /// <summary>Ends when her points are told.</summary>
    public static void JumpFromAllHills(this Player game)
    {
        using (new JumpPilot(game, new JumpingChild(5)))
            game.Until("object jump_popup_total_score", 260);
        game.Wait(3);
    }
}
