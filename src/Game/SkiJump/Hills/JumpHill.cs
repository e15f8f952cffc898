using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Hills;

/// <summary>The snow below somebody.</summary>
public readonly record struct HillPoint(Vector3 Position, Vector3 Normal, JumpHillPart? Part);

/// <summary>One of the three hills: where she starts, what she slides on, and where she has to jump.</summary>
public sealed class JumpHill : SceneComponent
{
    /// <summary>Of the snow that counts.</summary>
    public const int SurfaceLayer = 8;

    const float Deeper = 0.1f;

    public HillType _hillType = HillType.Small;
    public Transform _startPoint = null!;
    public JumpHillPart[] _parts = [];
    public JumpHillArea[] _areas = [];

    JumpHillTakingOffArea? _takingOffArea;
    Box? _bounds;

    public HillType HillType => _hillType;
    public Transform StartPoint => _startPoint;
    public float StartVelocity { get; private set; } = 2;
    public float SpeedUpAcceleration { get; private set; } = 1;

    /// <summary>Hills stand still.</summary>
    public Box Bounds => _bounds ??= _parts.Aggregate(default(Box), static (all, part) =>
        new(Vector3.Min(all.Min, part.Bounds.Min), Vector3.Max(all.Max, part.Bounds.Max)));

    /// <summary>Where the table ends.</summary>
    public float EdgeZ => Array.Find(_parts, part => part.PartType == HillPartType.Slide)?.Bounds.Max.Z ?? 0;

    /// <summary>From here on her jump is awaited.</summary>
    public float TakingOffBegins => _takingOffArea?.MainArea.Bounds.Min.Z ?? EdgeZ;

    public void Init(GLDJumpHillConfigData config)
    {
        (StartVelocity, SpeedUpAcceleration) = (config.StartVelocity, config.SpeedUpAcceleration);
        foreach (var part in _parts)
            if (config.GetHillPartConfigData(part.PartType) is { } values)
                part.Init(values);
        _takingOffArea = _areas.FirstOrDefault(area => area.AreaType == HillTriggerAreaType.TakingOff) as JumpHillTakingOffArea;
        _takingOffArea?.SetValidAreaSize(config.TakeOffAreaSize);
    }

    /// <summary>Its height in the middle of the hill.</summary>
    public float SnowAt(float z) => Transform.Position.Y + HillType.Shape().HeightAt(z - Transform.Position.Z);

    public JumpHillPart? GetPart(Collider? collider) => Array.Find(_parts, part => part.ContainCollider(collider));

    public HillTriggerAreaType GetHillAreaType(Collider? collider) =>
        Array.Find(_areas, area => area.IsHit(collider))?.AreaType ?? HillTriggerAreaType.None;

    /// <summary>How well a jump here would be timed: -100 to 100, 0 is best.</summary>
    public int GetTakingOffAreaOffsetFactor(Vector3 position) => _takingOffArea?.GetAreaOffsetFactor(position) ?? -100;

    /// <summary>None beside the hill.</summary>
    public HillPoint? Below(Vector3 position) => Below(position, Bounds);

    /// <summary>Straight down from the sky within these bounds, and a little deeper: the run-out is their very floor.</summary>
    public HillPoint? Below(Vector3 position, Box bounds) =>
        Physics.Ray(new(position with { Y = bounds.Max.Y }, -Vector3.UnitY), out var hit, bounds.Size.Y + Deeper,
            1u << SurfaceLayer)
            ? new(hit.Point, hit.Normal, GetPart(hit.Collider))
            : null;
}
