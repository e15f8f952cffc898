using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Sounds;

namespace SnowTown.Characters.Motion;

/// <summary>What happens when a clip has played; numbers of the clips' tables.</summary>
public enum WrapMode
{
    Default = 0,
    Once = 1,
    Clamp = Once,
    Loop = 2,
    PingPong = 4,       // once, too
    ClampForever = 8,   // holds the last pose
}

/// <summary>One motion to play, with a word or a sound if there is one.</summary>
public sealed class QWAnimationData(string animName, string audio, WrapMode wrapMode)
{
    public string AnimName = animName;
    public string Audio = audio;
    public WrapMode mWrapMode = wrapMode;

    /// <summary>Where it begins, as a share of the clip.</summary>
    public float normalizedTime;

    public QWAnimationData(string animName, LumoAudioID audio, WrapMode wrapMode)
        : this(animName, LumoRoot.GetInstance<ILumoAudioData>()?.GetAudioName(audio) ?? "", wrapMode)
    {
    }
}

/// <summary>Decides what she does when she has nothing else to do.</summary>
public interface ISceneAnimationData
{
    /// <summary>Null: nothing.</summary>
    QWAnimationData? GetNextAnimData();
}

/// <summary>Always the same.</summary>
public sealed class QWSceneAnimationData : ISceneAnimationData
{
    public QWAnimationData? Basic_StandBy { get; private set; }

    public QWAnimationData? GetNextAnimData() => Basic_StandBy;
    public void SetStanbyData(QWAnimationData? data) => Basic_StandBy = data;
}
