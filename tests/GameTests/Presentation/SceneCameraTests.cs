/*
 * Checks where a scene camera places itself before its background, for a wide and an upright
 * picture and for a turned background.
 */
using SnowTown.Backstage.SceneService;
using SnowTown.Playing;

namespace GameTests.Presentation;

public class SceneCameraTests
{
    /// <summary>
    /// x and z are offsets from the background at (1, 1, 1). A quarter turn moves the offset of -2
    /// from z to x, so the eye stands at (-1, 1, 1).
    /// </summary>
    [Theory]
    [InlineData(1280, 640, 0, 0, -2)]
    [InlineData(600, 800, 0, 0, -1)]     // upright: the height counts
    [InlineData(1280, 640, 90, -2, 0)]
    public void ItStandsBeforeItsBackground(int width, int height, float turn, float x, float z)
    {
        using var game = Player.Start(new() { Scene = "Workbench", Width = width, Height = height });
        var background = new SceneObject("Background");
        background.Transform.Position = Vector3.One;
        background.Transform.Angles = new(0, turn, 0);
        var eye = new SceneObject("Eye");
        eye.Add<Camera>(camera => camera.FieldOfView = 45);
        eye.Add<SceneCamera>(camera => (camera.background, camera.orthographicSize) = (background, 2));
        game.Wait(0.5f);
        Assert.Equal(0, Vector3.Distance(new(1 + x, 1, 1 + z), eye.Transform.Position), 0.001f);
    }
}
