namespace SnowTown.SkiJump.Cameras;

/// <summary>A shadow that is thrown straight down, however somebody turns in the air.</summary>
public sealed class RoleProjectorShadow : SceneComponent
{
    public Vector3 _offset = new(0, 1.2f, 0);
    public Vector3 _shadowEulerAngles = new(90, 0, 0);

    protected override void OnStart()
    {
        Transform.LocalPosition = _offset;
        Transform.Angles = _shadowEulerAngles;
    }

    protected override void OnFrame() => Transform.Angles = _shadowEulerAngles;
}
