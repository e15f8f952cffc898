namespace SnowTown.FreeSki.Course;

/// <summary>A crack in the ice over all lanes; the only way on is a bridge.</summary>
static class Crevasse
{
    const float From = 57.2f, To = 66.8f;

    public static readonly (float, float) KeptFree = (42, 78);

    public static void Build(SceneObject part, SceneObject things)
    {
        CourseScene.AddGround(part, 0, From);
        CourseScene.AddGround(part, To, EnvironmnetControl.PartLength);
        var bridge = CourseModels.Add(things, "BridgeTwo");
        bridge.Transform.LocalPosition = new(3 * Chance.Shared.Next(-1, 2), 0, 57);
        bridge.Add<BoxCollider>(box => (box.Size, box.Center) = (new(2.7f, 1, 10), new(0, -0.5f, 5)));
    }
}
