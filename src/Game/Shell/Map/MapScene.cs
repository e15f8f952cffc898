using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Shell.Map;

/// <summary>The whole town from above.</summary>
static class MapScene
{
    const float Height = 24;   // metres that half the picture shows

    [Scene("Map")]
    static void Build()
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Transform.Position = new Vector3(0, 0.5f, 0.866f) * 200;
        eye.Transform.LookAt(Vector3.Zero);
        eye.Add<Camera>(camera => (camera.Flat, camera.FlatSize) = (true, Height));
        new SceneObject("Light").Add<Lighting>(PlaceLights.Town);
        Resources.Get<ObjectTemplate>("Places/Town")?.Create();
        var sheet = Ui.Sheet("Canvas_UI");
        Ui.HomeButton<LumoUINormalButton>(sheet, set: button => button.ButtonID = LumoUIButtonID.Common_Back);
        new SceneObject("Manager").Add<MapManager>(map => map.BackSceneID = LumoSceneID.CoverPage);
    }
}

public sealed class MapManager : GameGenericSceneBase;
