namespace SnowTown.FreeSki.Course;

/// <summary>A crack in the ice over all lanes; the only way on is a bridge.</summary>
static class Crevasse
{
    const float From = 57.2f, To = 66.8f, BridgeAt = 57;

    /// <summary>Room to see the bridge and to reach its lane.</summary>
    public static readonly (float, float) KeptFree = (33, 82);

    public static void Build(SceneObject part, SceneObject things)
    {
        CourseScene.AddGround(part, 0, From);
        CourseScene.AddGround(part, To, EnvironmnetControl.PartLength);
        var place = things.Child("Bridge");
        place.Transform.LocalPosition = new(0, 0, BridgeAt);
        place.Add<BridgeRanomControl>(bridges => (bridges.bridgeList, bridges.bridgeParent) = (Bridges.All, place));
    }
}
