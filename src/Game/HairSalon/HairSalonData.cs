/*
 * Keeps the clips and the progress of a visit in one shared place, and picks what she does when
 * left alone. The tray calls Init before the first step, which clears the progress but leaves the
 * clips. HairSalonAnimationData takes its clips from the shared data and deals them out through
 * GetNextAnimData: one pose, then two calm clips, unless poses are switched off.
 */
using SnowTown.Characters.Motion;

namespace SnowTown.HairSalon;

/// <summary>Her clips in the chair, and what this visit has done so far.</summary>
public sealed class HairSalonData
{
    static readonly PerRun<HairSalonData> _instance = new(() => new());

    public static HairSalonData Instance => _instance.Value;

    public readonly QWAnimationData CA_Salon_Standby01 = new("salon_standby_01", "", WrapMode.Loop);
    /// <summary>
    /// The same clip name as above, but played once. The role control treats only the looping one
    /// as a clip that may break in.
    /// </summary>
    public readonly QWAnimationData CA_Salon_Standby01_Noloop = new("salon_standby_01", "", WrapMode.Once);
    public readonly QWAnimationData CA_Salon_Standby02 = new("salon_standby_02", "voice/player@salon_standby_02", WrapMode.Once);
    public readonly QWAnimationData CA_Salon_Smile = new("salon_smile", "voice/player@salon_smile", WrapMode.Once);
    public readonly QWAnimationData CA_Salon_Mirror01 = new("salon_mirror_01", "voice/player@salon_mirror_01", WrapMode.Once);
    public readonly QWAnimationData CA_Salon_Mirror02 = new("salon_mirror_02", "voice/player@salon_mirror_02", WrapMode.Once);
    public readonly QWAnimationData CA_Salon_Look = new("salon_look", "", WrapMode.Once);

    /// <summary>One finger, two, three.</summary>
    public readonly QWAnimationData[] Counts =
        [.. Enumerable.Range(1, 3).Select(number => new QWAnimationData($"salon_count_{number}", "", WrapMode.Once))];

    public readonly List<HairsalonCategory> completeStepList = [];

    /// <summary>Spots with foam on them.</summary>
    public int shampooCount;
    public bool shampooWorked;

    public void Init()
    {
        completeStepList.Clear();
        (shampooCount, shampooWorked) = (0, false);
    }

    public void AddFinishedCategory(HairsalonCategory category)
    {
        // A step that reports again isn't listed twice.
        if (!completeStepList.Contains(category))
            completeStepList.Add(category);
    }
}

/// <summary>
/// What she does by herself: she sits still for a while, then does something else, never the same twice running.
/// </summary>
public sealed class HairSalonAnimationData : ISceneAnimationData
{
    const int CalmBetween = 2;

    readonly QWAnimationData[] m_basicData, m_PoseData;
    /// <summary>
    /// With the count at 0 the first clip asked for is a pose; -1 is no index, so that any pose can
    /// be first.
    /// </summary>
    int random_count, oldIndex = -1;
    bool m_PoseEnable = true;

    public HairSalonAnimationData()
    {
        var data = HairSalonData.Instance;
        m_basicData = [data.CA_Salon_Standby01_Noloop];
        m_PoseData = [data.CA_Salon_Mirror01, data.CA_Salon_Mirror02, data.CA_Salon_Standby02, data.CA_Salon_Look,
            data.CA_Salon_Smile];
    }

    /// <summary>Off: she keeps still.</summary>
    public void SetPoseEnable(bool enable) => m_PoseEnable = enable;

    public QWAnimationData GetNextAnimData()
    {
        // A pose sets the count to 2; the next two calls give calm clips and take it to 1 and 0,
        // so the fourth call is a pose again.
        if (m_PoseEnable && random_count < 1)
        {
            random_count = CalmBetween;
            return m_PoseData[getRandomIndex()];
        }
        // While poses are off the count stands still, and goes on from there when they are allowed
        // again.
        if (m_PoseEnable)
            random_count--;
        return m_basicData[Chance.Shared.Next(0, m_basicData.Length)];
    }

    /// <summary>
    /// Keeps the new index as well as returning it, since the next draw has to avoid it.
    /// </summary>
    int getRandomIndex() => oldIndex = Chance.Shared.Another(m_PoseData.Length, oldIndex);
}
