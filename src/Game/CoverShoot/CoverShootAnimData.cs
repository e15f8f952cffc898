using SnowTown.Characters.Motion;

namespace SnowTown.CoverShoot;

/// <summary>She poses, fidgets a little, poses again: never the same pose twice running.</summary>
public sealed class CoverShootAnimData : ISceneAnimationData
{
    const int Known = 4;   // poses for each place of the camera; three of them are in her hand

    readonly QWAnimationData[] m_basicData = [Once("du_standby1"), Once("du_standby2"), Once("du_standby3")];
    QWAnimationData[] m_PoseData = [Once("photo_pose01"), Once("photo_pose02"), Once("photo_pose03")];
    int random_count, oldIndex = -1;

    static QWAnimationData Once(string clip) => new(clip, "", WrapMode.Once);

    public static bool IsPose(QWAnimationData? data) => data?.AnimName.StartsWith("photo_pose", StringComparison.Ordinal) == true;

    /// <summary>Poses that suit a place of the camera: whole, half, face.</summary>
    public void Deal(int place)
    {
        var left = Chance.Shared.Next(0, Known);
        m_PoseData = [.. Enumerable.Range(0, Known).Where(i => i != left)
            .Select(i => Once($"photo_pose{place * Known + i + 1:D2}"))];
        (random_count, oldIndex) = (0, -1);
    }

    public QWAnimationData GetNextAnimData()
    {
        if (random_count >= 1)
        {
            random_count--;
            return m_basicData[Chance.Shared.Next(0, m_basicData.Length)];
        }
        random_count = 1;
        return NextPose();
    }

    public QWAnimationData NextPose() => m_PoseData[oldIndex = Chance.Shared.Another(m_PoseData.Length, oldIndex)];
}
