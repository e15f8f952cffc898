namespace SnowTown.SkiJump;

/// <summary>Leaves out what slow computers can't draw in time.</summary>
public sealed class SceneOptimizer : SceneComponent
{
    public bool ShouldOptimized { get; private set; }

    public void StartDetectFPS() { }
    public void EndDetectFPS() { }
    public void Optimize() { }
}
