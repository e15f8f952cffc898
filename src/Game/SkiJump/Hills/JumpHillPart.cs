using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Hills;

/// <summary>A stretch of the hill on which one gravity and one friction hold.</summary>
public sealed class JumpHillPart : SceneComponent
{
    public HillPartType _partType;
    public Collider? _partCollider;

    public HillPartType PartType => _partType;

    /// <summary>She can't leave it but at its end, and can't land on it.</summary>
    public bool ShouldCloseSurface { get; set; }
    public float Gravity { get; set; } = -9.81f;

    /// <summary>How fast she slows down on it.</summary>
    public float FrictionAcceleration { get; private set; }

    public Collider? PartCollider => _partCollider ??= Object.Get<Collider>();
    public Box Bounds => PartCollider?.Bounds ?? default;

    public void Init(GLDJumpHillPartConfigData config) => (Gravity, FrictionAcceleration) = (config.Gravity, config.Friction);

    public bool ContainCollider(Collider? collider) => collider != null && PartCollider == collider;
}
