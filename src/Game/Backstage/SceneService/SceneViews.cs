using SnowTown.Presentation;
using SnowTown.Presentation.Cameras;

namespace SnowTown.Backstage.SceneService;

/// <summary>Tells the game's contexts when the scene of its controller has started.</summary>
[Needs(typeof(SceneController))]
public sealed class SceneContextBridge : GameView
{
    protected override void OnStart()
    {
        base.OnStart();
        var controller = Object.Get<SceneController>()!;
        controller.SceneStarted += () => sceneStartSignal.Dispatch(controller.SceneName);
    }
}

/// <summary>Stands so far before a background that it fills the view.</summary>
[Needs(typeof(Camera))]
public sealed class SceneCamera : GameView
{
    public SceneObject? background;

    /// <summary>Height of what is framed.</summary>
    public float orthographicSize;

    /// <summary>The way it looks, turned with the background.</summary>
    public Vector3 normal = Vector3.UnitZ;

    protected override void OnFrame()
    {
        var camera = Object.Get<Camera>()!;
        var longerSide = orthographicSize * MathF.Max(1, CameraUtils.ShapeOf(camera));
        var distance = longerSide / 2 * MathF.Tan(float.DegreesToRadians(camera.FieldOfView));
        var way = background == null ? normal : Vector3.Transform(normal, background.Transform.Rotation);
        Transform.Position = (background?.Transform.Position ?? Vector3.Zero) - way * distance;
    }
}
