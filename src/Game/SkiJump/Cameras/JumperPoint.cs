namespace SnowTown.SkiJump;

/// <summary>
/// A jumper's feet, for cameras: level, or turned with the snow below, never with the jumper's own lean. Rigs that lean with her
/// would dive into the slope.
/// </summary>
public sealed class JumperPoint : SceneComponent
{
    const float Turns = 6;      // share of the way to another slope in a second
    const float NewPlace = 8;   // metres in one picture: she was put there

    float _pitch;

    public JumpRoleBase Jumper { get; set; } = null!;
    public bool LiesOnSlope { get; set; }

    protected override void OnLateFrame()
    {
        if (!Jumper.Object.Active || Jumper.CurrHill is not { } hill)
            return;
        var place = Jumper.Transform.Position;
        var isNew = Vector3.Distance(place, Transform.Position) > NewPlace;
        Transform.Position = place;
        if (!LiesOnSlope || hill.Below(place) is not { } below)
            return;
        var pitch = MathF.Atan2(below.Normal.Z, below.Normal.Y);
        _pitch += (pitch - _pitch) * (isNew ? 1 : MathF.Min(1, Turns * Clock.Delta));
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, _pitch);
    }
}
