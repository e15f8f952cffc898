using SnowTown.Kit;

namespace SnowTown.FreeSki.Course;

/// <summary>Waits beside the course until the runner comes near, then becomes a part of it.</summary>
public sealed class RaceGenerator : SceneComponent
{
    const float Reach = 155;   // metres before its part, which then still lies below the bent horizon

    ObjectTemplate? racePrefabs;
    Collider? trigger;

    public bool HaveTrigger { get; private set; }

    /// <summary>Where another landscape begins, an arch stands over the track.</summary>
    public ObjectTemplate? Gate;

    [Template("RaceGenerator")]
    static void Look(SceneObject root)
    {
        root.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, new(30, 40, Reach), new(0, 0, Reach / 2)));
        root.Add<RaceGenerator>();
    }

    public void setPrefabs(ObjectTemplate template) => racePrefabs = template;

    protected override void OnStart()
    {
        trigger = Object.Get<Collider>();
        if (trigger != null)
            trigger.Entered += OnEntered;
    }

    void OnEntered(Body body)
    {
        if (HaveTrigger || body.Object.Name != "Lumo")
            return;
        trigger!.Destroy();
        HaveTrigger = true;
        racePrefabs = EnvironmnetControl.Instance?.GetDebugTrackModel() ?? racePrefabs;
        LumoLoad.Instantiate(racePrefabs, Transform);
        if (LumoLoad.Instantiate(Gate, Transform) is not { } gate)
            return;
        gate.Transform.LocalAngles = new(0, 180, 0);   // its board faces who comes
        gate.Add<DuckingGate>();
    }
}

/// <summary>Sinks into the snow while she flies, or she would hit its board.</summary>
public sealed class DuckingGate : SceneComponent
{
    const float Height = 9, Speed = 14, HighestJump = 3;

    protected override void OnFrame()
    {
        var isFlying = EnvironmnetControl.Instance?.skilData.Runner is { } runner && runner.Transform.Position.Y > HighestJump;
        var (height, target) = (Transform.LocalPosition.Y, isFlying ? -Height : 0);
        if (height != target)
            Transform.LocalPosition = new(0, height + Math.Clamp(target - height, -Speed * Clock.Delta, Speed * Clock.Delta), 0);
    }
}
