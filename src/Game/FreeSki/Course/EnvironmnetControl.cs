using SnowTown.Foundation.Extensions;
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Course;

/// <summary>
/// Builds the endless course ahead of the runner: a row of generators, each of which grows its part when she comes near. Once all
/// have, the older half makes room for new ones.
/// </summary>
public sealed partial class EnvironmnetControl : GameView
{
    public const float FirstPartAt = 200, PartLength = 99.9f;

    static readonly PerRun<EnvironmnetControl?> _instance = new(() => null);

    readonly Queue<RaceGenerator> raceGeneratorQueue = [];
    readonly List<Material> AllRender = [];
    int haveCrateNum;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    /// <summary>The course of the running scene.</summary>
    public static EnvironmnetControl? Instance => _instance.Value;

    public ObjectTemplate[] ForestPartList = [], RockyPartList = [], VillagePartList = [];

    /// <summary>How many parts follow each other in one landscape, and in how many landscapes.</summary>
    public int PartNum = 5, partTypeNum = 3;
    public int createPartNum = 10, frontTrackNum = 5;

    /// <summary>What stands at the start only.</summary>
    public SceneObject[] needClearObjects = [];

    protected override void OnWake()
    {
        if (_instance.Value.Exists())
        {
            Destroy();
            return;
        }
        _instance.Value = this;
        base.OnWake();
        ReadLayouts();
    }

    protected override void OnUnRegister()
    {
        if (_instance.Value == this)
            _instance.Value = null;
        base.OnUnRegister();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Bend(Object);
        WarmUp();
        CreateRaceGenerator(createPartNum);
    }

    protected override void OnStep()
    {
        LayOut();
        if (!AllGeneratorTrigger())
            return;
        UpdateQueue();
        foreach (var thing in needClearObjects)
            thing.Destroy();
        needClearObjects = [];
    }

    protected override void OnFrame() => FreeSkiingGameData.UpdateOffset(AllRender);

    /// <summary>What has come into the world bends with it from now on.</summary>
    public void Bend(SceneObject thing) => FreeSkiingGameData.InitAllCurvedMatrial(thing, AllRender);

    void CreateRaceGenerator(int createNum)
    {
        for (; createNum > 0; createNum--)
        {
            var generator = LumoLoad.InstantiateOrCreate<RaceGenerator>("RaceGenerator", Transform);
            var landscape = GetLandscape(haveCrateNum);
            var templates = GetPartList(landscape, haveCrateNum);
            generator.setPrefabs(templates.GetRandomItem());
            if (landscape != GetLandscape(haveCrateNum - 1))
                generator.Gate = Resources.Get<ObjectTemplate>($"Run/{landscape}Gate");
            generator.Transform.LocalPosition = new(0, 0, -(FirstPartAt + PartLength * haveCrateNum));
            haveCrateNum++;
            raceGeneratorQueue.Enqueue(generator);
        }
    }

    /// <summary>What she sees at this place of the run, in metres.</summary>
    public TrackType GetLandscapeAt(float way) => GetLandscape(GetPartNumber(way));

    /// <summary>Where the part around this place begins.</summary>
    public static float GetPartStart(float way) => FirstPartAt + PartLength * GetPartNumber(way);

    static int GetPartNumber(float way) => (int)MathF.Floor((way - FirstPartAt) / PartLength);

    /// <summary>At first another landscape with every part, later long stretches of each. The start lies in the forest.</summary>
    TrackType GetLandscape(int number) => number < frontTrackNum
        ? (number % 3) switch { 1 => TrackType.Rocky, 2 => TrackType.Village, _ => TrackType.Forest }
        : ((number - 2) / PartNum % partTypeNum) switch { 2 => TrackType.Forest, 1 => TrackType.Rocky, _ => TrackType.Village };

    /// <summary>Beginners only meet the first rocks.</summary>
    ObjectTemplate[] GetPartList(TrackType landscape, int number) => landscape switch
    {
        TrackType.Forest => ForestPartList,
        TrackType.Rocky => number < frontTrackNum ? RockyPartList[..5] : RockyPartList,
        _ => VillagePartList,
    };

    bool AllGeneratorTrigger()
    {
        foreach (var generator in raceGeneratorQueue)
            if (!generator.HaveTrigger)
                return false;
        return true;
    }

    void UpdateQueue()
    {
        var number = raceGeneratorQueue.Count / 2;
        for (var i = 0; i < number; i++)
            raceGeneratorQueue.Dequeue().Object.Destroy();
        CreateRaceGenerator(number);
    }

    /// <summary>The part that a developer wants to see next.</summary>
    public ObjectTemplate? GetDebugTrackModel()
    {
        if (!skilData.IsNeedDebug || skilData.GetRandomTrackInfo() is not { } track)
            return null;
        var templates = track.type == TrackType.None ? [] : GetPartList(track.type, frontTrackNum);
        return track.typeIndex >= 1 && track.typeIndex <= templates.Length ? templates[track.typeIndex - 1] : null;
    }
}
