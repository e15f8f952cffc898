/*
 * Answers each request for the next animation with a standby or, while poses are enabled, with a
 * speaking gesture after every few standbys.
 */
using SnowTown.Characters.Motion;

namespace SnowTown.Stories;

/// <summary>Who tells something stands there, and now and then talks with her hands.</summary>
public sealed class StoryAnimationData : ISceneAnimationData
{
    const int Between = 2;   // two gestures

    readonly List<QWAnimationData> m_basicData = [new("intro_talk_standby", "", WrapMode.Once)];
    readonly List<QWAnimationData> m_PoseData = [new("intro_talk_speak", "", WrapMode.Once)];
    int random_count = Between;
    bool m_PoseEnable;

    public void SetPoseEnable(bool enable) => m_PoseEnable = enable;

    public QWAnimationData GetNextAnimData()
    {
        // From 2 the counter goes 1, 0, -1: two standbys, then a gesture. While poses are off, &&
        // skips the decrement, so the count is kept.
        if (m_PoseEnable && --random_count < 0)
        {
            random_count = Between;
            return Any(m_PoseData);
        }
        return Any(m_basicData);
    }

    static QWAnimationData Any(List<QWAnimationData> data) => data[Chance.Shared.Next(0, data.Count)];
}
