using System.IO;
using SnowTown.Art.Making;
using SnowTown.Look.Light;

namespace SnowTown.Art.Places.Sheets;

/// <summary>A place as a scene shows it.</summary>
sealed record PlaceView(string Name, string Model, Vector3 Eye, Vector3 Target, float Opening, Action<Lighting> Light)
{
    /// <summary>Above zero: without perspective, half of this many metres high.</summary>
    public float FlatSize { get; init; }
    public int Width { get; init; } = 1280;
}

/// <summary>Photographs finished places with the game's own renderer.</summary>
static class PlaceSheet
{
    /// <summary>Pictures until the shadows of still things lie ready.</summary>
    const int Settled = 3;

    static readonly PlaceView[] Views =
    [
        new("cover", "Places/Cover", new(0, 5.35f, 26), new(0, 4.35f, 16), 36, PlaceLights.Cover),
        new("present", "Places/Present", new(0, 1.5f, 6.3f), new(0, 1.15f, 0), 34, PlaceLights.Present),
        new("room", "Places/Room", new(0, 1.20f, 4.35f), new(0, 0.715f, 0.8f), 30, PlaceLights.Room),
        new("room-wide", "Places/Room", new(0.23f, 1.25f, 4.5f), new(0.23f, 1.25f, 0), 48, PlaceLights.Room),
        new("town", "Places/Town", new(0, 100, 173.2f), Vector3.Zero, 0, PlaceLights.Town) { FlatSize = 24, Width = 2868 },
        new("town-middle", "Places/Town", new(5, 100, 173.2f), new(5, 0, 0), 0, PlaceLights.Town) { FlatSize = 24 },
        new("town-zoom", "Places/Town", new(28.3f, 93.5f, 176.9f), new(28.3f, -6.5f, 3.7f), 0, PlaceLights.Town) { FlatSize = 16 },
    ];

    public static void Draw(string folder, string family)
    {
        Directory.CreateDirectory(folder);
        foreach (var view in Views.Where(v => v.Name.StartsWith(family, StringComparison.Ordinal)))
            Photograph(view, Path.Combine(folder, view.Name + ".png"));
    }

    static void Photograph(PlaceView view, string file) => Darkroom.Use(view.Width, () =>
    {
        Scenes.Add("Place", () => Build(view));
        Scenes.Load("Place");
        Engine.Step();
        for (var i = 0; i < Settled; i++)
            Engine.Step(draw: true);
        File.WriteAllBytes(file, Graphics.Picture().ToPng());
        Console.WriteLine($"{view.Name}: {Graphics.Triangles} triangles, {Graphics.Calls} calls");
        return true;
    });

    static void Build(PlaceView view)
    {
        var model = Resources.Get<ObjectTemplate>(view.Model) ?? throw new InvalidOperationException($"No model '{view.Model}' in the content");
        model.Create();
        if (SceneObject.Find("Mirror") is { } mirror)
            mirror.Add<Mirror>();
        new SceneObject("Light").Add(view.Light);
        var eye = new SceneObject("Camera");
        eye.Transform.Position = view.Eye;
        eye.Transform.LookAt(view.Target);
        eye.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Near, camera.Far) = (view.Opening, 0.2f, 1200);
            (camera.Flat, camera.FlatSize) = (view.FlatSize > 0, view.FlatSize);
        });
    }
}
