/*
 * Runs the video scene: it prepares the character, lets the control choose and start the jump, and
 * puts the character back as she was when the scene ends.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Shell;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

/// <summary>Shows a jump for as long as she likes to look.</summary>
public sealed class JumpVideoSceneManager : GameGenericSceneBase
{
    Transform? _charactersParent;
    BorrowedClothes? _clothes;

    [Inject] public JumpVideoSceneModule SceneModule { get; set; } = null!;

    JumpVideoControl Control => SceneModule.Control!;

    /// <summary>For a button that ends the show.</summary>
    public void GamePlayPlayFinish() => OnBackButtonClick();

    protected override void initCharacter()
    {
        base.initCharacter();
        // Remembered before Control.Init, which may hand her to the jumping role; cleanCharacter
        // needs the old parent to give her back.
        _charactersParent = CurRole.Transform.Parent;
        if (Control.ShowsPlayer)
            _clothes = BorrowedClothes.For(CurRole, shapingRoleData);
        Control.Init();
    }

    protected override void cleanCharacter()
    {
        JumpRoleBase.GiveBack(CurRole, _charactersParent);
        // Clothes are borrowed only when the player's own jump is shown, so after an opponent's
        // there is nothing to return.
        _clothes?.Return();
        base.cleanCharacter();
    }

    protected override void PlayStart()
    {
        base.PlayStart();
        Control.PlayStart();
    }
}
