using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

/// <summary>Something that happened so many seconds after the recording began.</summary>
public abstract class RoleRunInfoBase
{
    public float Time { get; set; }
}

/// <summary>Where she was.</summary>
public sealed class RoleRunFrameInfo : RoleRunInfoBase
{
    public RunPoint Position { get; set; }
    public RunTurn Rotation { get; set; }
}

public sealed class RoleRunStatusInfo : RoleRunInfoBase
{
    public RoleStatus Status { get; set; }
}

public sealed class RoleRunSpeedUpInfo : RoleRunInfoBase
{
    public bool Active { get; set; }
}

/// <summary>A jump as it happened, to be shown again. The lists are in the order of time.</summary>
public sealed class RoleRunRecordInfo
{
    public List<RoleRunFrameInfo> FrameInfos { get; set; } = [];
    public List<RoleRunStatusInfo> StatusInfos { get; set; } = [];
    public List<RoleRunSpeedUpInfo> SpeedUpInfos { get; set; } = [];
    public FailType FailType { get; set; }
    public int LandingStyle { get; set; }
    public HillType HillType { get; set; } = HillType.Small;

    /// <summary>Whether it can be shown; a file may hold anything.</summary>
    public bool IsWhole =>
        HillType is >= HillType.Small and <= HillType.Large
        && FrameInfos is { Count: > 0 } && StatusInfos is { Count: > 0 } && SpeedUpInfos != null
        && IsInOrder(FrameInfos) && IsInOrder(StatusInfos) && IsInOrder(SpeedUpInfos)
        && FrameInfos.TrueForAll(frame => frame.Position.IsFinite && frame.Rotation.IsFinite)
        && StatusInfos.TrueForAll(info => Enum.IsDefined(info.Status));

    static bool IsInOrder<T>(List<T> infos) where T : RoleRunInfoBase
    {
        var last = 0f;
        return infos.TrueForAll(info => info != null && info.Time >= last && float.IsFinite(last = info.Time));
    }
}

/// <summary>A place in a saved jump.</summary>
public readonly record struct RunPoint(float x, float y, float z)
{
    public bool IsFinite => float.IsFinite(x + y + z);

    public static implicit operator RunPoint(Vector3 point) => new(point.X, point.Y, point.Z);
    public static implicit operator Vector3(RunPoint point) => new(point.x, point.y, point.z);
}

/// <summary>A rotation in a saved jump.</summary>
public readonly record struct RunTurn(float x, float y, float z, float w)
{
    public bool IsFinite => float.IsFinite(x + y + z + w);

    public static implicit operator RunTurn(Quaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);
    public static implicit operator Quaternion(RunTurn turn) => new(turn.x, turn.y, turn.z, turn.w);
}
