/*
 * Holds the balance values of the ski jump as plain settable objects: one root, an array of hills
 * in it and an array of parts in each hill. The lookups walk those arrays by type and give null
 * when nothing matches, so a caller needs a branch for a hill or part that isn't listed. Each
 * ToString nests the texts of its children, which puts the tree in one log entry.
 */
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Data;

/// <summary>What designers balance in the ski jump: "gld/gld_jump_config".</summary>
public sealed class GLDJumpConfigData
{
    /// <summary>Metres that a perfect take-off adds.</summary>
    public int ReleaseBonus { get; set; }

    // Degrees: balanced in the air; safe on landing; lost.
    public int MaxStrayAngle { get; set; }
    public int MaxSafeAngle { get; set; }
    public int MinFallAngle { get; set; }

    /// <summary>Jumps that are kept as videos.</summary>
    public int MaxRecordCount { get; set; }
    /// <summary>
    /// Begins as an empty array, so a design file that leaves it out gives lookups that find
    /// nothing.
    /// </summary>
    public GLDJumpHillConfigData[] HillConfigDatas { get; set; } = [];

    /// <summary>
    /// The first match wins: of two entries with the same type the later one is never returned.
    /// </summary>
    public GLDJumpHillConfigData? GetHillConfigData(HillType type) => Array.Find(HillConfigDatas, hill => hill.HillType == type);

    public override string ToString() => $"HillConfigDatas: {Lines.Of(HillConfigDatas)}, ReleaseBonus: {ReleaseBonus}, " +
        $"MaxStrayAngle: {MaxStrayAngle}, MaxSafeAngle: {MaxSafeAngle}, MinFallAngle: {MinFallAngle}";
}

public sealed class GLDJumpHillConfigData
{
    public HillType HillType { get; set; }

    /// <summary>Metres of a perfect flight.</summary>
    public int SlideFactor { get; set; }
    public float StartVelocity { get; set; }
    public float SpeedUpAcceleration { get; set; }
    public float TakeOffAreaSize { get; set; }
    public GLDJumpHillPartConfigData[] PartConfigDatas { get; set; } = [];

    public GLDJumpHillPartConfigData? GetHillPartConfigData(HillPartType type) =>
        Array.Find(PartConfigDatas, part => part.PartType == type);

    public override string ToString() =>
        $"PartConfigDatas: {Lines.Of(PartConfigDatas)}, HillType: {HillType}, SlideFactor: {SlideFactor}, " +
        $"StartVelocity: {StartVelocity}, SpeedUpAcceleration: {SpeedUpAcceleration}, TakeOffAreaSize {TakeOffAreaSize}";
}

public sealed class GLDJumpHillPartConfigData
{
    public HillPartType PartType { get; set; }
    public float Gravity { get; set; }
    public float Friction { get; set; }

    public override string ToString() => $"PartType: {PartType}, Gravity: {Gravity}, Friction: {Friction}";
}

/// <summary>Lists in the log: one line each.</summary>
static class Lines
{
    /// <summary>
    /// The leading line break sets the list off from its label: items a and b give "\na\nb\n", an
    /// empty list just "\n".
    /// </summary>
    public static string Of<T>(IEnumerable<T> items) => $"\n{string.Concat(items.Select(item => $"{item}\n"))}";
}
