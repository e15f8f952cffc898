using SnowTown.Shell;

namespace SnowTown.SkiJump;

/// <summary>Shows a jump for as long as she likes to look.</summary>
public sealed class JumpVideoSceneManager : GameGenericSceneBase
{
    Transform? _charactersParent;

    [Inject] public JumpVideoSceneModule SceneModule { get; set; } = null!;

    JumpVideoControl Control => SceneModule.Control!;

    /// <summary>For a button that ends the show.</summary>
    public void GamePlayPlayFinish() => OnBackButtonClick();

    protected override void initCharacter()
    {
        base.initCharacter();
        _charactersParent = CurRole.Transform.Parent;
        Control.Init();
    }

    protected override void cleanCharacter()
    {
        JumpRoleBase.GiveBack(CurRole, _charactersParent);
        base.cleanCharacter();
    }

    protected override void PlayStart()
    {
        base.PlayStart();
        Control.PlayStart();
    }
}
