/*
 * Checks the camera helpers on a bare engine, without the game around it. The constructor starts
 * the engine and sets up a flat camera at z = -10 with a red background; Dispose stops the engine
 * again. The tests move or change that camera, call a helper and compare positions or the middle
 * pixel of a capture.
 */
using SnowTown.Presentation.Cameras;
using SnowTown.Start;

namespace GameTests.Presentation;

public sealed class CameraTests : IDisposable
{
    readonly Camera _camera;

    public CameraTests()
    {
        // 1536 by 768 is twice as wide as high, so a flat size of 5 gives 10 to each side.
        Engine.Start(Opening.Settings with { IsScripted = true, Width = 1536, Height = 768 });
        _camera = new SceneObject("Eye")
            .Add<Camera>(camera => (camera.Flat, camera.FlatSize, camera.Background) = (true, 5, new(1, 0, 0)));
        _camera.Transform.Position = new(0, 0, -10);
    }

    public void Dispose() => Engine.Stop();

    /// <summary>It sees 10 to each side, 5 up and 5 down.</summary>
    [Theory]
    [InlineData(3, -2, 30, 3, -2)]        // sees nothing beyond
    [InlineData(50, 50, 30, 20, 25)]
    [InlineData(-50, -50, 30, -20, -25)]
    [InlineData(0, 0, 4, 6, 1)]           // the scene is smaller than the picture: its lower left corner counts
    public void TheCameraStaysOverItsScene(float x, float y, float half, float rightX, float rightY)
    {
        // Left, right, upper and lower edge. With a half of 30 the camera may go to 30 - 10 = 20
        // sideways and 30 - 5 = 25 upwards. With 4 the left edge asks for -4 + 10 = 6 and the
        // lower one for -4 + 5 = 1.
        var edges = new Edges(new(-half, 0, 0), new(half, 0, 0), new(0, half, 0), new(0, -half, 0));
        _camera.Transform.Position = new(x, y, -10);
        CameraUtils.FixCameraToBoundries(_camera, _camera.Transform, edges, allowHorizontalMove: false, allowVerticalMove: false);
        Assert.Equal(new(x, y, -10), _camera.Transform.Position);
        CameraUtils.FixCameraToBoundries(_camera, _camera.Transform, edges, allowHorizontalMove: true, allowVerticalMove: true);
        Assert.Equal(new(rightX, rightY, -10), _camera.Transform.Position);
    }

    [Fact]
    public void InPerspectiveItSeesMoreFurtherAway()
    {
        (_camera.Flat, _camera.FieldOfView) = (false, 90);
        // The result is half the visible width and height: at 90 degrees and a distance of 10 that
        // is 10 upwards and 20 sideways. A target at z = 10 is 20 away and doubles both.
        var near = CameraUtils.GetViewportCenterInWorldPoint(_camera, targetZ: 0);
        Assert.Equal(20, near.X, 0.01f);
        Assert.Equal(10, near.Y, 0.01f);
        Assert.Equal(near, CameraUtils.GetViewportCenterInWorldPoint(_camera, 0, cameraZ: -10));
        Assert.Equal(near, CameraUtils.GetScreenCenterInWorldPoint(_camera));
        Assert.Equal(2 * near.X, CameraUtils.GetViewportCenterInWorldPoint(_camera, 10).X, 0.01f);
    }

    [Fact]
    public void ACaptureShowsWhatStandsBeforeTheCameraAndLeavesItAlone()
    {
        var capture = new CaptureCamera(_camera);
        capture.Capture();
        Assert.Equal(new Rgba(255, 0, 0, 255), Middle(capture.Texture));

        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>(c => c.Camera = _camera);
        canvas.Child("Card").Add<Picture>(picture => picture.Color = new(0, 0, 1));
        // The new canvas needs a step of the engine before it can show up in a capture.
        Engine.Step();
        capture.Capture();
        Assert.Equal(new Rgba(0, 0, 255, 255), Middle(capture.Texture));
        Assert.Same(_camera, canvas.Get<Canvas>()!.Camera);
        Assert.Null(_camera.Target);
    }

    /// <summary>
    /// Row and column of the middle come out right only for an even height: 4 by 2 gives 4 + 2 = 6,
    /// which is row 1, column 2.
    /// </summary>
    static Rgba Middle(Texture picture) =>
        ((RenderTexture)picture).Copy().Pixels()[picture.Width * picture.Height / 2 + picture.Width / 2];
}
