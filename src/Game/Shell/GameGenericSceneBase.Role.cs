using SnowTown.Characters.Faces;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Shell;

// The player's girl comes into every scene hidden, dressed as she was; the scene shows her where it wants her.
public abstract partial class GameGenericSceneBase
{
    LumoRoleEntity[] m_Roles = [];

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    public LumoRoleEntity CurRole => roleControl.CurRole!;

    /// <summary>Who has won the star: some places have a girl of their own, dressed for them.</summary>
    public virtual LumoRoleEntity Winner => CurRole;

    void InitRoles()
    {
        m_Roles = [.. gameGlobalData.MainRoleNames.Select(role =>
            roleControl.GetOrCreateMainRole(gameGlobalData.GetRoleConfigID(role.Key), role.Value, recordDress: true)!)];
        foreach (var role in m_Roles)
        {
            ResetRoleTransform(role);
            role.Object.SetLayer(0);   // she may have left the town before she was photographed
            role.Object.ActiveSelf = false;
        }
        roleControl.CurRole = m_Roles[0];
        if (!gameGlobalData.LoadedRole.Contains(GameRoleID.Lumo))
        {
            gameGlobalData.LoadedRole.Add(GameRoleID.Lumo);
            shapingRoleData.SetRoleData(CurRole, GameRoleID.Lumo, isBasicInfo: false);
        }
        shapingRoleData.FitHair(CurRole);
    }

    protected override void cleanCharacter()
    {
        foreach (var role in m_Roles)
        {
            role.Animation.CleanAnimatorController();
            role.Object.ActiveSelf = false;
        }
        base.cleanCharacter();
    }

    /// <summary>Back to the middle of her place, unturned.</summary>
    protected static void ResetRoleTransform(LumoRoleEntity role)
    {
        LumoLoad.SetParent(role, role.Transform.Parent);
        var body = role.Animation.animator.Transform;
        LumoLoad.SetParent(body.Object, body.Parent);
    }
}
