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
        if (LumoLoad.Instantiate(Gate, Transform) is { } gate)
            gate.Transform.LocalAngles = new(0, 180, 0);   // its board faces who comes
    }
}
