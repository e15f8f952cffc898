using SnowTown.Kit.Values;

namespace SnowTown.SkiJump.Cameras;

public enum OffsetSpace
{
    World,
    Local,

    /// <summary>Follows the target's heading, but not when it leans.</summary>
    Project,
}

/// <summary>Always turned to its target, as a camera or a spotlight is.</summary>
public class ObjectLook : SceneComponent
{
    /// <summary>Seen from the target: its face rather than its feet.</summary>
    public Vector3 _lookOffset = new(0, 0.5f, 0);

    public Transform? Target { get; set; }

    protected override void OnEnabled()
    {
        if (Target != null)
            LookReset();
    }

    protected override void OnLateFrame()
    {
        if (Target != null)
            LookUpdate();
    }

    protected virtual void LookUpdate() => Transform.LookAt(Target!.ToWorld(_lookOffset));
    protected virtual void LookReset() => LookUpdate();
}

/// <summary>Takes its place beside a new target, stays there and goes on looking.</summary>
public class ObjectOffsetLook : ObjectLook
{
    public OffsetSpace _offsetSpace = OffsetSpace.World;

    Transform? _usingTarget;

    public Vector3 Offset { get; set; } = new(0, 3, -5);

    public Vector3 TargetPosition => _offsetSpace switch
    {
        OffsetSpace.Local => Target!.ToWorld(Offset),
        OffsetSpace.Project => Target!.Position + new Vector3(0, Offset.Y, 0) + Level(Target.Forward) * Offset.Z + Level(Target.Right) * Offset.X,
        _ => Target!.Position + Offset,
    };

    protected override void LookUpdate()
    {
        UpdatePosition();
        base.LookUpdate();
    }

    protected override void LookReset()
    {
        _usingTarget = null;
        base.LookReset();
    }

    /// <summary>True when it has moved.</summary>
    protected virtual bool UpdatePosition()
    {
        if (_usingTarget == Target)
            return false;
        _usingTarget = Target;
        Transform.Position = TargetPosition;
        return true;
    }

    /// <summary>Nothing is left of a direction that leads straight up.</summary>
    static Vector3 Level(Vector3 direction)
    {
        const float hardly = 0.00001f;
        var level = direction with { Y = 0 };
        return level.Length() < hardly ? Vector3.Zero : Vector3.Normalize(level);
    }
}

/// <summary>Goes with its target, a little behind.</summary>
public sealed class ObjectFollow : ObjectOffsetLook
{
    /// <summary>Share of the way in a second; off: it keeps up at once.</summary>
    public LumoOptionalFloatProperty _followDumpping = new(8);

    /// <summary>How high it has to be at a place. None: as its target leads it.</summary>
    public Func<Vector3, float>? LeastHeight { get; set; }

    protected override bool UpdatePosition()
    {
        if (!base.UpdatePosition())
            Transform.Position = _followDumpping.Used
                ? Vector3.Lerp(Transform.Position, TargetPosition, Math.Min(1, _followDumpping.Value * Clock.Delta))
                : TargetPosition;
        if (LeastHeight?.Invoke(Transform.Position) is { } least && Transform.Position.Y < least)
            Transform.Position = Transform.Position with { Y = least };
        return true;
    }
}
