namespace SnowTown.SkiJump;

/// <summary>Keeps what the player's girl does, so that it can be seen again.</summary>
public sealed class JumpRoleRecorder : SceneComponent
{
    public JumpRole? TargetRole { get; set; }
    public HillType TargetHillType { get; set; }
    public RoleRunRecordInfo? RecordInfo { get; private set; }
    public Texture? CoverTexture { get; private set; }

    public void CleanRecord() => RecordInfo = null;
    public void CleanCoverTexture(bool destroy) => CoverTexture = null;
}
