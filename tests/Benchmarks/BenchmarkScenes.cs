/*
 * Opens a scene by name and builds the benchmark's own scenes in code. Open tells three cases
 * apart: a key of All is registered and loaded with its builder, a place of the game is entered
 * through BenchmarkPlay, and any other name goes to the player as it is. Either way the caller
 * gets the game and an action that plays on, and need not know which case it was. The builders
 * share helpers for the camera and the dancing figures.
 */
using SnowTown.Look.Light;
using SnowTown.Playing;

namespace SnowTown.Benchmarks;

/// <summary>Scenes that show one kind of load each, and those of the game.</summary>
static class BenchmarkScenes
{
    public static readonly IReadOnlyDictionary<string, Action> All = new Dictionary<string,
        Action>(StringComparer.OrdinalIgnoreCase)
    {
        ["Objects"] = Objects,
        ["Widgets"] = Widgets,
        ["Girl"] = () => Girls(1),
        ["Dancers"] = () => Girls(12),
        ["Cover"] = Cover,
        ["Room"] = Room,
        ["Town"] = Town,
    };

    /// <summary>A scene of the list above, a place of the game or any other scene.</summary>
    /// <param name="inWindow">As players see it; else nothing is shown.</param>
    /// <returns>The game, and what plays on for a step or a few.</returns>
    public static (Player Game, Action Play) Open(string scene, bool inWindow)
    {
        // The own list is asked first, so it wins over a place of the same name.
        var isOwn = All.TryGetValue(scene, out var build);
        var isPlace = !isOwn && BenchmarkPlay.Knows(scene);
        // A place starts without a scene name because BenchmarkPlay enters it later; an own scene
        // starts in "Workbench" and is loaded from there.
        var game = Player.Start(new() { Scene = isPlace ? null : isOwn ? "Workbench" : scene });
        if (inWindow)
            GameLoop.Open();
        if (isPlace)
            return (game, BenchmarkPlay.Enter(game, scene));
        if (isOwn)
        {
            Scenes.Add(scene, build!);
            Scenes.Load(scene);
        }
        game.Step();
        return (game, () => game.Step());
    }

    sealed class Turner : SceneComponent
    {
        /// <summary>
        /// Scaled by the frame's time, so the speed does not depend on the frame rate.
        /// </summary>
        protected override void OnFrame() => Transform.Turn(Vector3.UnitY, 90 * Clock.Delta);
    }

    static void Objects()
    {
        for (var i = 0; i < 2000; i++)
            new SceneObject($"Object {i}").Add<Turner>();
    }

    static void Widgets()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        for (var i = 0; i < 150; i++)
        {
            // Fifteen columns 80 apart and ten rows 70 apart, centred on the canvas: i = 0 lies at
            // (-560, -315), i = 149 at (560, 315).
            var place = new Vector3((i % 15 - 7) * 80, (i / 15 - 4.5f) * 70, 0);
            var picture = canvas.Child("Picture");
            picture.Area.Position = place;
            picture.Area.SetSize(70, 60);
            picture.Add<Picture>(p => p.Color = Color.Hex(0xF7A8C4));
            var label = canvas.Child("Label");
            label.Area.Position = place;
            label.Add<Label>(l => l.Text = $"{i}");
        }
    }

    static Camera Girls(int count)
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        Girls(count, Vector3.Zero);
        // The camera moves back as the group grows: z is 3.25 for one girl and 6 for twelve.
        return Look(new(0, 1.3f, 3 + count * 0.25f), new(0, 0.7f, 0), 31);
    }

    /// <summary>
    /// The girls become children of this object, so its transform moves and scales the group as
    /// one; Cover uses the returned transform for that.
    /// </summary>
    static Transform Girls(int count, Vector3 place)
    {
        var girls = new SceneObject("Girls").Add<BenchmarkGirls>(girls => girls.Count = count).Transform;
        girls.Position = place;
        return girls;
    }

    static void Cover()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Cover);
        Resources.Get<ObjectTemplate>("Places/Cover")!.Create();
        Look(new(0, 5.35f, 26), new(0, 4.35f, 16), 36);
        Girls(1, new(-1.12f, 3.38f, 22.9f)).LocalScale = new(1.6f);
    }

    static void Room()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        var room = Resources.Get<ObjectTemplate>("Places/Room")!.Create();
        room.Transform.Find("Mirror")!.Object.Add<Mirror>();
        Look(new(0, 1.20f, 4.35f), new(0, 0.715f, 0.8f), 30);
        Girls(1, new(0.42f, 0, 1.25f));
    }

    /// <summary>The whole town without perspective, its people on their way.</summary>
    static void Town()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Town);
        var town = Resources.Get<ObjectTemplate>("Places/Town")!.Create();
        // Walkers and skaters are known just by how their names begin, so renaming them in the
        // template would leave them still.
        foreach (var part in town.Transform.Children)
            if (part.Object.Name.StartsWith("Walker") || part.Object.Name.StartsWith("Skater"))
                part.Object.Add<Turner>();
        // Height 100 over a distance of 173.2 looks down at the origin at 30 degrees.
        var camera = Look(new(0, 100, 173.2f), default, 30);
        (camera.Flat, camera.FlatSize) = (true, 24);
    }

    static Camera Look(Vector3 from, Vector3 to, float opening)
    {
        // The position is set before LookAt, because the direction depends on where the camera
        // stands.
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>(c => c.FieldOfView = opening);
        camera.Transform.Position = from;
        camera.Transform.LookAt(to);
        return camera;
    }
}
