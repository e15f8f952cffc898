/*
 * Watches a pilot jump and checks the camera at each look: she must be in the picture, with snow
 * below her, and the camera must be above the snow. Look writes faults into a list instead of
 * failing, so that one run names all bad shots.
 */
using SnowTown.Playing;
using SnowTown.Playing.Jumping;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Videos;

namespace GameTests.SkiJump;

public sealed class JumpPictureTests : IDisposable
{
    /// <summary>
    /// With snow at a height of 10, the camera must be at 10.25 or higher.
    /// </summary>
    const float AboveSnow = 0.25f;

    readonly Player _game = Player.Start(new() { Scene = "Jump", IsDeveloper = true });
    readonly List<string> _faults = [];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Through the jump and its replay: a camera that leans with her would dive into the slope, one that trails behind loses her.
    /// </summary>
    [Fact]
    public void SheIsAlwaysSeenAndTheCameraStaysOutOfTheSnow()
    {
        using var pilot = new JumpPilot(_game, new JumpingChild(5));
        // Until asks its condition again and again, and each time the picture is checked as well.
        // It ends when the large hill's turn comes.
        _game.Until(() =>
        {
            Look();
            return SceneObject.FindFirst<JumpControl>()?.CurrHill?.HillType == HillType.Large;
        }, 160);
        Assert.Empty(_faults.Distinct());
    }

    void Look()
    {
        // A replay counts even with no status, since it is then the one to be seen.
        var jumper = SceneObject.FindAll<JumpRoleBase>()
            .FirstOrDefault(role => role.Object.Active && role.CurrHill != null
                && (role.RoleStatus != RoleStatus.None || role is JumpReplayRole));
        // Only a camera that hangs on an active guide is judged.
        if (jumper == null || Camera.Main is not { } eye
            || eye.Transform.Parent?.Object.Get<JumpCameraGuide>() is not { Enabled: true } guide)
            return;
        var shot = $"{guide.Object.Name} of {guide.Transform.Parent!.Object.Name} on {jumper.CurrHill!.HillType}";
        if (jumper.CurrHill!.Below(jumper.Transform.Position) == null)
            _faults.Add($"her skis find no snow: {shot}");
        if (jumper.CurrHill!.Below(eye.Transform.Position) is { } snow && eye.Transform.Position.Y < snow.Position.Y + AboveSnow)
            _faults.Add($"in the snow: {shot}");
        // A point one unit above her position stands for her. Its Z is the distance from the
        // camera, and less than 0.5 is too near, or behind it.
        var chest = eye.ToScreen(jumper.Transform.Position + Vector3.UnitY);
        if (chest.Z < 0.5f || chest.X < 0 || chest.X > Screen.Width || chest.Y < 0 || chest.Y > Screen.Height)
            _faults.Add($"she is out of the picture: {shot}");
    }
}
