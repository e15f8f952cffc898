using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Videos;

namespace GameTests.SkiJump;

public sealed class VideoCameraTests
{
    /// <summary>Who slid past it would be seen from above, and the picture would turn over. One opponent a hill.</summary>
    [Theory]
    [InlineData("Amanda")]
    [InlineData("Tina")]
    [InlineData("Madison")]
    public void UntilTheyJumpOpponentsComeTowardsTheCamera(string opponent)
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        LumoRoot.GetInstance<GLDControl>()!.RankUnit.CurrRoleID = opponent;
        game.Enter("JumpVideo");
        game.Until("scene JumpVideo");
        game.Until(() => SceneObject.FindFirst<JumpVideoAIRole>() is { RoleStatus: RoleStatus.PreparingTakingOff }, 10);
        game.Step();   // the camera is there now
        for (var her = SceneObject.FindFirst<JumpVideoAIRole>()!; her.RoleStatus == RoleStatus.PreparingTakingOff; game.Step())
            Assert.True(Camera.Main!.Transform.Position.Z > her.Transform.Position.Z);
    }
}
