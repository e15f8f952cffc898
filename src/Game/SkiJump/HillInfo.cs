using SnowTown.SkiJump.Cutscenes;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump;

/// <summary>How a hill is shown before she jumps there.</summary>
public sealed class HillInfo
{
    public HillType _hillType = HillType.Small;

    /// <summary>In this order; at least one.</summary>
    public CutsceneFromToPoint[] _cutsceneFromToPoints = [];

    /// <summary>Where the camera waits for the jump. It may look at somebody.</summary>
    public Transform cameraStartPoint = null!;
}
