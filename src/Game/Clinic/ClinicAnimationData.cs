using SnowTown.Characters.Motion;

namespace SnowTown.Clinic;

/// <summary>
/// Between the tools she waits, and now and then sighs or smiles. The better she feels, the livelier she sits there.
/// </summary>
public sealed class ClinicAnimationData : ISceneAnimationData
{
    const int Waits = 2;   // between two poses
    const int FeelsBetter = 3, NearlyWell = 6;   // tools done

    static readonly QWAnimationData Ill = Sitting("clinic_standby"), Better = Sitting("clinic_standby_better"),
        Lively = Sitting("clinic_standby_well");

    readonly QWAnimationData[] m_PoseData =
    [
        new("clinic_standby02", "voice/player@clinic_standby02", WrapMode.Once),
        new("clinic_smile", "", WrapMode.Once),
    ];

    List<QWAnimationData> m_basicData = [Ill];
    int random_count, oldIndex = -1;
    bool m_PoseEnable = true;

    static QWAnimationData Sitting(string clip) => new(clip, "", WrapMode.Once);

    public void SetPoseEnable(bool enable) => m_PoseEnable = enable;

    /// <param name="tools">How many have helped her already.</param>
    public void Recover(int tools) => m_basicData = [tools >= NearlyWell ? Lively : tools >= FeelsBetter ? Better : Ill];

    public QWAnimationData GetNextAnimData()
    {
        if (!m_PoseEnable || random_count-- >= 1)
            return m_basicData[Chance.Shared.Next(0, m_basicData.Count)];
        random_count = Waits;
        return m_PoseData[oldIndex = Chance.Shared.Another(m_PoseData.Length, oldIndex)];
    }
}
