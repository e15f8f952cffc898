/*
 * Holds the state of one visit: which tools are done, which have paid, the tool objects by id, and
 * the patient's animations. SetClinicItemState is the way in when a tool has done its work; it
 * counts the tool and goes on to StarScore, which sends out coins and points. Clean ends the
 * visit: it empties tables that are filled only at construction, so the object is not to be used
 * for another one.
 */
using SnowTown.Characters.Motion;
using SnowTown.Shell.Stars;

namespace SnowTown.Clinic;

/// <summary>What has been done for the patient in this visit, and how she answers to each tool.</summary>
public sealed class LumoClinicData
{
    const int Coins = 5, Points = 13;

    /// <summary>
    /// One flag for each id but None, eight in all. Their number is also the goal for
    /// completeCount, so a new id in the enum has to be completed too.
    /// </summary>
    readonly Dictionary<GameClinicItemId, bool> mItemIsCompleted = Enum.GetValues<GameClinicItemId>()
        .Where(id => id != GameClinicItemId.None).ToDictionary(id => id, _ => false);
    readonly Dictionary<GameClinicItemId, SceneObject> treatItemsDic = [];
    readonly List<GameClinicItemId> userItemList = [];

    readonly Dictionary<GameClinicItemId, QWAnimationData> ClinicAnimations = new()
    {
        [GameClinicItemId.Injector] = Once("clinic_injection", "voice/player@clinic_injection"),
        [GameClinicItemId.Thermometer] = Once("clinic_thermometer"),
        [GameClinicItemId.Stethoscope] = Once("clinic_echometer"),
        [GameClinicItemId.Pill] = Once("clinic_takemedicine"),
        [GameClinicItemId.Spray] = Once("clinic_spray"),
        [GameClinicItemId.Cotton] = Once("clinic_spray"),
        [GameClinicItemId.IceBag] = Once("clinic_icebag", "voice/player@clinic_icebag"),
    };

    public readonly QWAnimationData ClinicStandBy = Once("clinic_standby"),
        ClinicWin = Once("clinic_win", "voice/player@clinic_win");

    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;

    /// <summary>Tools that have done their work.</summary>
    public int completeCount { get; private set; }
    public bool isAllComplete { get; private set; }

    static QWAnimationData Once(string clip, string voice = "") => new(clip, voice, WrapMode.Once);

    /// <summary>
    /// Throws for an id without a flag, such as None.
    /// </summary>
    public bool GetClinicItemState(GameClinicItemId id) => mItemIsCompleted[id];

    public void SetClinicItemState(GameClinicItemId id, bool state)
    {
        // Has to look at the old flag before it is overwritten below: a tool reported as done
        // twice in a row counts once.
        if (state && !mItemIsCompleted[id])
            isAllComplete = ++completeCount == mItemIsCompleted.Count;
        mItemIsCompleted[id] = state;
        if (state)
            StarScore(id);
    }

    /// <summary>Each tool pays once.</summary>
    public void StarScore(GameClinicItemId id)
    {
        if (userItemList.Contains(id))
            return;
        userItemList.Add(id);
        generateStarSingal.Dispatch(Coins, Points);
    }

    /// <summary>
    /// The first object for an id stays; later ones are ignored.
    /// </summary>
    public void AddTreatItems(GameClinicItemId id, SceneObject tool) => treatItemsDic.TryAdd(id, tool);
    public SceneObject? GetTreatItem(GameClinicItemId id) => treatItemsDic.GetValueOrDefault(id).OrNone();

    /// <summary>Null: she only watches.</summary>
    public QWAnimationData? GetItemAnim(GameClinicItemId id) => ClinicAnimations.GetValueOrDefault(id);

    public void Clean()
    {
        mItemIsCompleted.Clear();
        // The objects are destroyed before the table is cleared, as it is the way to reach them.
        foreach (var tool in treatItemsDic.Values)
            tool.OrNone()?.Destroy();
        treatItemsDic.Clear();
        ClinicAnimations.Clear();
    }
}
