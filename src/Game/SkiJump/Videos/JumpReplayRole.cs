namespace SnowTown.SkiJump;

/// <summary>Jumps as she was recorded.</summary>
public sealed class JumpReplayRole : JumpRoleBase
{
    public RoleRunRecordInfo? RecordInfo { get; set; }

    public JumpReplayRole() => IsDummy = true;
}
