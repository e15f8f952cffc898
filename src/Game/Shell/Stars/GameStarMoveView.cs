namespace SnowTown.Shell.Stars;

/// <summary>Stays where another object is on its own parent.</summary>
public sealed class GameStarMoveView : SceneComponent
{
    public Transform? targetTrans;

    protected override void OnFrame()
    {
        if (targetTrans != null)
            Transform.LocalPosition = targetTrans.LocalPosition with { Z = 0 };
    }
}
