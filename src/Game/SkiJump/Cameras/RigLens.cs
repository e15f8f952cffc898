namespace SnowTown.SkiJump;

/// <summary>How wide the camera sees while it hangs here.</summary>
public sealed class RigLens : SceneComponent
{
    /// <summary>Vertical.</summary>
    public float Degrees { get; set; } = 48;
}

/// <summary>On a camera that goes from rig to rig: it takes over the lens of each.</summary>
public sealed class LensOfRig : SceneComponent
{
    Camera _camera = null!;

    protected override void OnStart() => _camera = Object.Get<Camera>()!;

    protected override void OnLateFrame()
    {
        if (Transform.Parent?.Object.Get<RigLens>() is { } lens)
            _camera.FieldOfView = lens.Degrees;
    }
}
