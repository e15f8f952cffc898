/*
 * Builds a complete second runner from the ordinary role config: a temporary role gets the skiing
 * animator, then a CharacterMoveControl, and last this view, which holds on to both.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.FreeSki.Runner;

/// <summary>A second runner who looks like the girl and answers no strokes.</summary>
public sealed class DummyCharcterControl : GameView
{
    const string RoleName = "dummyCharacter";

    public LumoRoleEntity roleEntity { get; private set; } = null!;
    public CharacterMoveControl moveControl { get; private set; } = null!;

    public static DummyCharcterControl CreateDummyCharacter()
    {
        var config = LumoRoot.GetInstance<GameGlobalData>()!.GetRoleConfigID(GameRoleID.Lumo);
        var role = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole(config, RoleName, null)!;
        role.Animation.SetAnimatorController(SkiMoves.Name);
        // Automatic switching goes off before the move control takes over the role.
        role.Animation.SetAutoSwithEnable(false);
        var runner = role.Object.Add<CharacterMoveControl>();
        runner.InitCharacter(role);
        // Both properties are filled in the Add callback, as they are declared non-null but start
        // out null.
        return role.Object.Add<DummyCharcterControl>(dummy => (dummy.roleEntity, dummy.moveControl) = (role, runner));
    }
}
