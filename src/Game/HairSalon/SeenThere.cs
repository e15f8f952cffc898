namespace SnowTown.HairSalon;

/// <summary>A thing of the interface that stays where a place of the world is seen.</summary>
public sealed class SeenThere : SceneComponent
{
    public Func<Vector3> Place { get; set; } = () => default;

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera)
            return;
        var seen = camera.ToScreen(Place());
        Transform.LocalPosition = new(Interface.PointOn(Transform.Parent!, new(seen.X, seen.Y)), 0);
    }
}
