namespace SnowTown.Shell.Map;

/// <summary>Lies far behind what is scrolled, and so passes by more slowly.</summary>
public sealed class GameParallaxScrolling : SceneComponent
{
    /// <summary>Of the way that the other one goes.</summary>
    public float SpeedRatio { get; set; }
    public Transform m_FollowTrans { get; set; } = null!;

    protected override void OnLateFrame()
    {
        if (m_FollowTrans.LocalPosition is { Y: 0 } place)   // else it isn't scrolled, but seen from near
            Transform.LocalPosition = place * SpeedRatio;
    }
}
