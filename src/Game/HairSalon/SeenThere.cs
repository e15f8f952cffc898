namespace SnowTown.HairSalon;

/// <summary>A thing of the interface that stays where a place of the world is seen.</summary>
public sealed class SeenThere : SceneComponent
{
    public Func<Vector3> Place { get; set; } = () => default;

    protected override void OnLateFrame() => Transform.LocalPosition = new(Interface.SeenOn(Transform.Parent!, Place()), 0);
}
