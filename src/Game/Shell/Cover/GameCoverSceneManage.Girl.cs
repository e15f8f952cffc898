using SnowTown.Characters.Equipment;
using SnowTown.Characters.Motion;

namespace SnowTown.Shell.Cover;

// The girl who greets: the player's own, dressed as she was left.
public sealed partial class GameCoverSceneManage
{
    const float GirlSize = 1.6f;       // as large as her place was composed for

    static readonly QWAnimationData Joy = new(AnimatorControllers.Joy, "voice/player@free_jump02", WrapMode.Once);

    BorrowedClothes? _clothes;

    /// <summary>Where she stands.</summary>
    public Transform? m_Place;

    /// <summary>Until the player has dressed her, she greets in a winter coat.</summary>
    protected override void initCharacter()
    {
        base.initCharacter();
        if (m_Place == null)
            return;
        _clothes = BorrowedClothes.For(CurRole, shapingRoleData);
        CurRole.Object.ActiveSelf = true;
        (CurRole.Transform.Position, CurRole.Transform.Rotation) = (m_Place.Position, m_Place.Rotation);
        CurRole.Animation.Object.Transform.LocalScale = new(GirlSize);
        CurRole.Animation.SetAnimatorController(CoverGreeting.Controller);
        CurRole.Animation.SetAnimationData(new CoverGreeting());
        CurRole.Animation.SwitchAnimation();
    }

    protected override void cleanCharacter()
    {
        _clothes?.Return();
        base.cleanCharacter();
    }

    void Rejoice()
    {
        if (m_Place != null)
            CurRole.Animation.Play(Joy);
    }
}
