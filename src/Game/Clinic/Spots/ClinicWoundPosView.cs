using SnowTown.Characters.Roles;
using SnowTown.Presentation;

namespace SnowTown.Clinic.Spots;

/// <summary>A place on the patient that a tool looks for, with or without a wound to be seen. It moves with her bone.</summary>
public sealed class ClinicWoundPosView : GameView
{
    public string BoneName { get; set; } = "";
    public Vector3 pos { get; set; }

    /// <summary>Degrees.</summary>
    public Vector3 rotate { get; set; }

    /// <summary>Once she is dressed.</summary>
    public void SetPosition(LumoRoleEntity role)
    {
        Transform.SetParent(role.Transform.Find(BoneName));
        (Transform.LocalPosition, Transform.LocalAngles, Transform.LocalScale) = (pos, rotate, Vector3.One);
    }
}
