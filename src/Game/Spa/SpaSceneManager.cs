/*
 * Runs the spa scene by adding one step to each stage of the generic scene: the base works first,
 * then the girl's controller is initialised, the categories are set up, or the way out is made.
 */
using SnowTown.Characters.Roles;
using SnowTown.Shell;

namespace SnowTown.Spa;

/// <summary>She came in tired from the snow, and goes out shining.</summary>
public sealed class SpaSceneManager : GameGenericSceneBase
{
    public SpaCharacterControl characterController { get; set; } = null!;
    public SpaCategoryControl m_UIControl { get; set; } = null!;

    public override LumoRoleEntity Winner => characterController.Character;

    /// <summary>
    /// Falls back on the UI's Left where the base has none.
    /// </summary>
    protected override SceneObject? WayOn => base.WayOn ?? m_UIControl.Left;

    protected override void initCharacter()
    {
        base.initCharacter();
        characterController.Init();
    }

    protected override void PlayStart()
    {
        base.PlayStart();
        m_UIControl.InitCategory();
    }

    protected override void SceneComplete()
    {
        base.SceneComplete();
        m_UIControl.MakeWay();
    }
}
