using SnowTown.Foundation.Extensions;

namespace SnowTown.Characters.Motion;

/// <summary>
/// What she does while her face is looked at: twice she waits, then she does something sweet, never the same again.
/// </summary>
public sealed class MakeupAnimationData : ISceneAnimationData
{
    const int Waits = 2;

    static readonly string[] Silent = ["face_blink", "face_see"];
    static readonly string[] Spoken = ["face_hi", "face_sing", "face_happylook", "face_nod", "face_no", "face_look"];

    public readonly QWAnimationData m_StandbyData = new("face_standby", "", WrapMode.Once);

    public readonly List<QWAnimationData> m_PoseData =
    [
        .. Silent.Select(clip => new QWAnimationData(clip, "", WrapMode.Once)),
        .. Spoken.Select(clip => new QWAnimationData(clip, $"voice/player@{clip}", WrapMode.Once)),
    ];

    int PlaysNum = Waits;
    bool back;
    QWAnimationData? _lastPose, _answer;

    /// <summary>Off: she keeps still.</summary>
    public void SetEnableSwitch(bool on) => back = !on;

    /// <summary>Something happened to her: what comes next is no waiting, but this clip or any.</summary>
    public void AnswerNow(string? clip = null) =>
        (back, PlaysNum, _answer) = (false, 0, m_PoseData.Find(pose => pose.AnimName == clip));

    public QWAnimationData GetNextAnimData()
    {
        if (back || PlaysNum-- > 0)
            return m_StandbyData;
        PlaysNum = Waits;
        _lastPose = _answer ?? m_PoseData.FindAll(pose => pose != _lastPose).GetRandomItem();
        _answer = null;
        return _lastPose;
    }
}
