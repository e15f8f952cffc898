/*
 * Lays out a whole course under the given root: ground, thirty pieces of scenery, four lesson
 * triggers, three pickups, then rows of coins with obstacles. Build places the fixed things by
 * their z and leaves lane and obstacle of each row to chance, so two courses differ. Things made
 * from a template go through Put, which sets place and turn; Mark or PutPickup then gives them the
 * trigger box and the tag or name to be known by.
 */
namespace SnowTown.FreeSki;

/// <summary>Stands in until there is a course: ground, and something to jump over, duck under and go round.</summary>
static class PlainSlope
{
    const int Parts = 30;

    public static void Build(SceneObject root)
    {
        // The box is one high and centred at -0.5, so its top lies at y 0, where the obstacles
        // stand.
        root.Child("Ground").Add<BoxCollider>(ground => (ground.Center, ground.Size) = (new(0, -0.5f, 2000), new(60, 1, 4200)));
        string[] parts = ["Forest1", "Village1", "Rocky1", "Forest2", "Village2", "Rocky3", "Forest3", "Village3", "Rocky5"];
        Put(root, "Start", 0, 0, 180);
        for (var i = 0; i < Parts; i++)
            Put(root, parts[i % parts.Length], 0, 200 + i * 99.9f, 180);
        string[] lessons = ["Jump", "Left", "Right", "Slide"];
        // The triggers lie at z 10, 28, 46 and 64, all before the snowmobile at 82 and the first
        // row at 90.
        for (var i = 0; i < 4; i++)
            root.Child($"GuideTrigger_{lessons[i]}").Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, new(12, 4, 1), new(0, 1, 10 + i * 18)));
        PutPickup(root, "Snowmobile", "snowmobileTrigger", 82);
        PutPickup(root, "Magnet", "magnet", 340);
        PutPickup(root, "RocketPickup", "rocket", 360);
        for (var z = 90f; z < 3000; z += 16)
            PutRow(root, z);
    }

    static void PutPickup(SceneObject root, string model, string name, float z)
    {
        var thing = Put(root, model, 0, z, y: 0.9f);
        thing.Name = name;
        // Twelve wide, it reaches over the lanes at -3, 0 and 3, so her lane doesn't matter.
        thing.Add<BoxCollider>(box => (box.IsTrigger, box.Size) = (true, new(12, 2, 1)));
    }

    static void PutRow(SceneObject root, float z)
    {
        // Coins and obstacle draw their lanes separately and may share one. The coins lie 5 to 11
        // beyond the obstacle, clear of the next row at 16.
        var lane = Chance.Shared.Next(-1, 2) * 3;
        for (var i = 0; i < 5; i++)
            Mark(Put(root, "Coin", lane, z + 5 + i * 1.5f, 0, 0.95f), "Pointer", new(1.6f, 1.6f, 1), default);
        lane = Chance.Shared.Next(-1, 2) * 3;
        // A 4 has no case: that row has only coins.
        switch (Chance.Shared.Next(0, 5))
        {
            case 0:
                Mark(Put(root, "Jump1", lane, z), "obstruct", new(2.2f, 0.8f, 0.7f), new(0, 0.4f, 0));
                break;
            case 1:
                // This box spans heights 0.95 to 2.05 and leaves room to slide beneath.
                Mark(Put(root, "Slide1", lane, z), "obstruct", new(2.4f, 1.1f, 0.3f), new(0, 1.5f, 0));
                break;
            case 2:
                Mark(Put(root, "Dodge2", lane, z), "Bigobstruct", new(1.8f, 2, 1.4f), new(0, 1, 0));
                break;
            case 3:
                Mark(Put(root, "Dodge1", lane, z), "Bigobstruct", new(1.9f, 1.2f, 1.4f), new(0, 0.6f, 0));
                break;
        }
    }

    static SceneObject Put(SceneObject root, string name, float x, float z, float turn = 0, float y = 0)
    {
        var thing = Resources.Get<ObjectTemplate>("Run/" + name)!.Create(root.Transform);
        (thing.Transform.LocalPosition, thing.Transform.LocalAngles) = (new(x, y, z), new(0, turn, 0));
        return thing;
    }

    /// <summary>
    /// LookAhead searches tags for "obstruct" in small letters, which "Bigobstruct" contains too.
    /// </summary>
    static void Mark(SceneObject thing, string tag, Vector3 size, Vector3 center)
    {
        thing.Tag = tag;
        thing.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, size, center));
    }
}
