using SnowTown.Characters.Equipment;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Records;

namespace SnowTown.Shell.Cover;

// The girl who greets: the player's own, dressed as she was left.
public sealed partial class GameCoverSceneManage
{
    const float GirlSize = 1.6f;       // as large as her place was composed for

    static readonly QWAnimationData Joy = new(AnimatorControllers.Joy, "voice/player@free_jump02", WrapMode.Once);

    LumoRoleEntity? _girl;

    /// <summary>Where she stands.</summary>
    public Transform? m_Place;

    protected override void initCharacter()
    {
        base.initCharacter();
        if (m_Place == null)
            return;
        _girl = recordStateModel.FlowStep < FirstStep.ChoosesClothes ? Double() : CurRole;
        _girl.Object.ActiveSelf = true;
        (_girl.Transform.Position, _girl.Transform.Rotation) = (m_Place.Position, m_Place.Rotation);
        _girl.Animation.Object.Transform.LocalScale = new(GirlSize);
        _girl.Animation.SetAnimatorController(CoverGreeting.Controller);
        _girl.Animation.SetAnimationData(new CoverGreeting());
        _girl.Animation.SwitchAnimation();
    }

    /// <summary>Until the player has dressed her, somebody just like her greets in a winter coat.</summary>
    LumoRoleEntity Double()
    {
        var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(GameRoleID.Lumo), "Greeter", m_Place)!;
        girl.Dress.AddDressItem([.. CurRole.Dress.GetDressIdsByCategory("hair"), .. BorrowedClothes.ForWinter]);
        shapingRoleData.SetRoleData(girl, GameRoleID.Lumo, isBasicInfo: false);
        girl.Appearance.PaintLike(CurRole.Appearance);
        shapingRoleData.SetHatRemoveHair(girl);
        return girl;
    }

    void Rejoice() => _girl?.Animation.Play(Joy);
}
