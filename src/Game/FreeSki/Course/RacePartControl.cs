using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Course;

/// <summary>A stretch of the course with everything on it.</summary>
public class RacePartControl : GameView
{
    const int DensestAt = 10;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    /// <summary>Layouts count their metres from here.</summary>
    public SceneObject? obstacleParents;
    public bool needCreateObstale = true;
    public TrackType trackType;

    /// <summary>Which part of its landscape, counted from 0.</summary>
    public int index;

    /// <summary>From here to there no layout places anything, in metres: a crevasse needs the room.</summary>
    public (float From, float To) KeptFree;

    protected override void OnStart()
    {
        base.OnStart();
        obstacleParents ??= Object;
        EnvironmnetControl.Instance?.Bend(Object);
        CreateObstacle();
        CreateTriggerCollider();
    }

    public bool IsKeptFree(ObstacleInfo thing) => thing.pos.z > KeptFree.From && thing.pos.z < KeptFree.To;

    public virtual string GetTrackName() => $"{trackType}_{index + 1}";

    protected virtual void CreateObstacle()
    {
        if (!needCreateObstale || obstacleParents == null || EnvironmnetControl.Instance is not { } course)
            return;
        if (course.GetObstacleConfig(trackType, skilData.IsNeedDebug, index) is not { } layout)
            return;
        foreach (var thing in layout.obstacles)
            if (IsShown(thing, course) && !IsKeptFree(thing))
                course.LayOutSoon(thing, obstacleParents);
    }

    /// <summary>Every coin, and the more of the rest the further she is.</summary>
    bool IsShown(ObstacleInfo thing, EnvironmnetControl course)
    {
        if (thing.obstacleName != "snowflake" && !course.needAllshow
            && Chance.Shared.Next(0, DensestAt) >= skilData.CurObstaleRatio)
            return false;
        return thing.obstacleName is not ("moveSnowClearer" or "rocket") || course.CanCreateSpecialItem();
    }

    /// <summary>Passing it tells that this part begins.</summary>
    void CreateTriggerCollider()
    {
        var trigger = LumoLoad.InstantiateOrCreate("triggerCollider", Transform.Parent);
        trigger.Transform.LocalPosition = new(0, 0, 100);
    }

    [Template("triggerCollider")]
    static void Trigger(SceneObject root) =>
        root.Add<BoxCollider>(box => (box.IsTrigger, box.Size) = (true, new(12, 20, 1)));
}
