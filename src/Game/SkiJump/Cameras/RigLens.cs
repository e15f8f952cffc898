namespace SnowTown.SkiJump.Cameras;

/// <summary>How wide the camera sees while it hangs here.</summary>
public sealed class RigLens : SceneComponent
{
    /// <summary>Vertical.</summary>
    public float Degrees { get; set; } = 48;
}

/// <summary>
/// On a camera that goes from rig to rig: it takes over the lens of each. In narrow windows it opens further, so that whoever
/// stands at the edge of a shot isn't cut off.
/// </summary>
public sealed class LensOfRig : SceneComponent
{
    const float WidthNeeded = 1.5f;   // of the picture, for each part of its height

    Camera _camera = null!;

    protected override void OnStart() => _camera = Object.Get<Camera>()!;

    protected override void OnLateFrame()
    {
        if (Transform.Parent?.Object.Get<RigLens>() is not { } lens)
            return;
        var opening = MathF.Tan(float.DegreesToRadians(lens.Degrees / 2))
            * MathF.Max(1, WidthNeeded * Screen.Height / Screen.Width);
        _camera.FieldOfView = float.RadiansToDegrees(MathF.Atan(opening)) * 2;
    }
}
