using SnowTown.Kit.Values;

namespace SnowTown.Kit.Cameras;

/// <summary>
/// Keeps its object, usually a camera, at a distance from a point on a target and looks there. It can circle the point, come
/// nearer and go back to where it began, always smoothly and never through a wall.
/// </summary>
public class LumoSceneObjectFollow : SceneComponent
{
    const float AtRest = 0.0001f;

    /// <summary>After each frame in which it has moved.</summary>
    public Action<LumoSceneObjectFollow>? OnMoveEvent;
    public bool followOnStart = true;
    public Transform? m_FollowTargetTrans;

    /// <summary>How near and how far it may be when it begins to follow.</summary>
    public LumoFloatRange followDistanceRange = new(10, 20);

    /// <summary>Share of the remaining way in a second; switched off: it is there at once.</summary>
    public LumoOptionalFloatProperty followDumpping = new(4);

    // Degrees.
    public LumoOptionalFloatRangeProperty horizontalAngleRange = new();
    public LumoFloatRange verticalAngleRange = new(-20, 75);

    /// <summary>What may not come between it and the target.</summary>
    public LumoOptionalLayerMaskProperty obstructionLayerMask = new(1);

    bool m_Inited;
    Vector3 m_FollowInitOffset, m_ExpectedOffset;
    float m_ExpectedDistance;
    Vector2 m_CurrRotateAngle;

    public Transform? FollowTargetTrans => m_FollowTargetTrans;

    /// <summary>The point looked at, in the target's own space.</summary>
    public Vector3 FollowTargetOffset { get; set; }

    protected virtual LumoFloatRange ZoomRange => followDistanceRange;

    Vector3 FocalPoint => m_FollowTargetTrans!.ToWorld(FollowTargetOffset);

    protected override void OnStart()
    {
        if (followOnStart)
            Init();
    }

    public void Init()
    {
        if (m_Inited || m_FollowTargetTrans == null)
            return;
        UpdateExpectedPosition();
        (m_FollowInitOffset, m_CurrRotateAngle, m_Inited) = (m_ExpectedOffset, default, true);
    }

    public void InitFollowTarget(Transform pTargetTrans, Vector3 pFocalPointOffset)
    {
        (m_FollowTargetTrans, FollowTargetOffset, m_Inited) = (pTargetTrans, pFocalPointOffset, false);
        Init();
    }

    /// <summary>Nearer by so much; further away when negative.</summary>
    public void Zoom(float pDelta)
    {
        if (pDelta == 0 || m_ExpectedDistance == 0)
            return;
        var distance = Math.Clamp(m_ExpectedDistance - pDelta, ZoomRange.From, ZoomRange.To);
        m_ExpectedOffset *= distance / m_ExpectedDistance;
        m_ExpectedDistance = distance;
    }

    /// <summary>On round the target by x degrees, and up by y.</summary>
    public void Rotate(Vector2 pAngle)
    {
        var angle = m_CurrRotateAngle + pAngle;
        if (horizontalAngleRange.Value is { } range)
            angle.X = Math.Clamp(angle.X, range.From, range.To);
        angle.Y = Math.Clamp(angle.Y, verticalAngleRange.From, verticalAngleRange.To);
        m_CurrRotateAngle = angle;
        var round = Vector3.Transform(m_FollowInitOffset,
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle.X)));
        // The camera's own right side once it is there; now it may still be on its way.
        var right = Vector3.Normalize(Vector3.Cross(round, Vector3.UnitY));
        var up = Quaternion.CreateFromAxisAngle(right, float.DegreesToRadians(angle.Y));
        m_ExpectedOffset = Vector3.Normalize(Vector3.Transform(round, up)) * m_ExpectedDistance;
    }

    public void ReturnInitPosition()
    {
        if (m_FollowTargetTrans == null)
            return;
        (m_ExpectedOffset, m_ExpectedDistance, m_CurrRotateAngle) = (m_FollowInitOffset, m_FollowInitOffset.Length(), default);
    }

    void UpdateExpectedPosition()
    {
        m_ExpectedOffset = Transform.Position - FocalPoint;
        var distance = m_ExpectedOffset.Length();
        if (distance <= 0)
            return;
        m_ExpectedDistance = Math.Clamp(distance, followDistanceRange.From, followDistanceRange.To);
        m_ExpectedOffset *= m_ExpectedDistance / distance;
        Transform.Position = FocalPoint + m_ExpectedOffset;
    }

    protected override void OnLateFrame()
    {
        if (!m_Inited || m_FollowTargetTrans is not { Object.IsDestroyed: false })
            return;
        var (focus, offset) = (FocalPoint, m_ExpectedOffset);
        var isObstructed = AvoidObstruction(focus, ref offset);
        if (followDumpping.Used)
        {
            var current = Transform.Position - focus;
            var rest = Vector3.Abs(offset - current);
            if (Math.Max(rest.X, Math.Max(rest.Y, rest.Z)) <= AtRest)
                return;
            var share = Math.Clamp(followDumpping.Value * Clock.Delta, 0, 1);
            offset = isObstructed ? Vector3.Lerp(current, offset, share) : Arc(current, offset, share);
        }
        Transform.Position = focus + offset;
        Transform.LookAt(focus);
        OnMoveEvent?.Invoke(this);
    }

    bool AvoidObstruction(Vector3 focus, ref Vector3 offset)
    {
        if (!obstructionLayerMask.Used || offset == default
            || !Physics.Ray(new(focus, Vector3.Normalize(offset)), out var hit, m_ExpectedDistance, obstructionLayerMask.Value)
            || hit.Collider.Transform == m_FollowTargetTrans)
            return false;
        offset = hit.Point - focus;
        return true;
    }

    /// <summary>The direction turns evenly while the length changes: no short cut through the target.</summary>
    static Vector3 Arc(Vector3 from, Vector3 to, float share)
    {
        var (start, end) = (from.Length(), to.Length());
        if (start == 0 || end == 0)
            return Vector3.Lerp(from, to, share);
        var turn = Quaternion.Slerp(Quaternion.Identity, Turns.Between(from / start, to / end), share);
        return Vector3.Transform(from / start, turn) * float.Lerp(start, end, share);
    }
}

/// <summary>With bounds of its own for coming nearer.</summary>
public sealed class LumoSceneObjectFollowSpecial : LumoSceneObjectFollow
{
    public float _nearPos = 2.3f, _farPos = 3.1f;

    protected override LumoFloatRange ZoomRange => new(_nearPos, _farPos);
}
