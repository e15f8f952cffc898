using SnowTown.Kit.Tools;
using SnowTown.Kit.Values;

namespace SnowTown.SkiJump.Cameras;

/// <summary>Which effect, and where it sits on what carries it.</summary>
public class EffectInfo(string assetPath, Vector3 position = default, Vector3 angles = default)
{
    public string AssetPath { get; set; } = assetPath;
    public LumoTransformInfo TransformInfo { get; set; } = new() { Position = position, EulerAngles = angles };
}

/// <summary>
/// It turns with the wind: <see cref="AngleRange"/> goes from the strongest one way to the strongest the other way.
/// </summary>
public sealed class WindEffectInfo(string assetPath, Vector3 position, Vector3 angles, LumoVector3Range angleRange)
    : EffectInfo(assetPath, position, angles)
{
    public LumoVector3Range AngleRange { get; set; } = angleRange;
}
