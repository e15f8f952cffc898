using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Cameras;

/// <summary>
/// A jumper's feet, for cameras: level, or turned with the snow below, never with the jumper's own lean. Rigs that lean with her
/// would dive into the slope.
/// </summary>
public sealed class JumperPoint : SceneComponent
{
    const float Turns = 6;      // share of the way to another slope in a second
    const float NewPlace = 8;   // metres in one picture: she was put there
    const float Chest = 1.2f, Bends = 0.6f;   // metres above her feet, and by how much she bends forward in the air, in radians

    float _pitch;

    public JumpRoleBase Jumper { get; set; } = null!;
    public bool LiesOnSlope { get; set; }

    protected override void OnLateFrame() => Follow();

    public void Follow()
    {
        if (!Jumper.Object.Active || Jumper.CurrHill is not { } hill)
            return;
        var place = Jumper.Transform.Position;
        var isNew = Vector3.Distance(place, Transform.Position) > NewPlace;
        Transform.Position = place;
        if (!LiesOnSlope && Jumper.RoleStatus == RoleStatus.Flying)
            Transform.Position += ChestAside();
        if (!LiesOnSlope || hill.Below(place) is not { } below)
            return;
        var pitch = MathF.Atan2(below.Normal.Z, below.Normal.Y);
        _pitch += (pitch - _pitch) * (isNew ? 1 : MathF.Min(1, Turns * Clock.Delta));
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, _pitch);
    }

    /// <summary>From where it is in a good flight: who tips over would leave the picture.</summary>
    Vector3 ChestAside()
    {
        var up = Jumper.RoleEntity.Transform.Up;
        var lean = MathF.Atan2(up.Z, up.Y) + Bends;
        return Chest * new Vector3(0, MathF.Cos(lean) - MathF.Cos(Bends), MathF.Sin(lean) - MathF.Sin(Bends));
    }
}
