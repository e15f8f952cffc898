namespace SnowTown.Characters;

/// <summary>What happens when a clip's time has run out.</summary>
public enum WrapMode
{
    Default = 0,
    Once = 1,
    Loop = 2,
    PingPong = 4,
    ClampForever = 8,
}

/// <summary>A request to a girl's animation: a clip, the voice that goes with it ("" for none), and how it ends.</summary>
public sealed class QWAnimationData(string clip, string voice, WrapMode wrap)
{
    public string AnimName { get; } = clip;
    public string Audio { get; } = voice;
    public WrapMode mWrapMode { get; } = wrap;

    /// <summary>Where in the clip it begins, 0 to 1.</summary>
    public float normalizedTime { get; init; }
}

/// <summary>Says what a girl does next when a clip has ended.</summary>
public interface ISceneAnimationData
{
    QWAnimationData? GetNextAnimData();
}
