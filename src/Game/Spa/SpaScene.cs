using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Shell;
using SnowTown.Shell.Guides;
using SnowTown.Spa.Tools;

namespace SnowTown.Spa;

/// <summary>A warm bathroom with snow before its window: her face, a plate with tools below it, and the treatments at the right.</summary>
static class SpaScene
{
    const float FieldOfView = 15.2f;

    static readonly Vector3 Eye = new(-0.055f, 1.13f, 1.95f), Seen = new(-0.052f, 1.045f, 0);

    [Scene("Spa")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Spa);
        PlaceAir.OfRoom();
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>(camera => camera.FieldOfView = FieldOfView);
        eye.Transform.Position = Eye;
        eye.Transform.LookAt(Seen);

        var sheet = Ui.Sheet("Canvas_UI");
        var girl = new SceneObject("Girl").Add<SpaCharacterControl>();
        var plate = SpaPlateControl.Add(sheet);
        plate.Girl = girl;
        plate.Guide = sheet.Child("Guide").Sized(10, 10).Add<SpaGuide>(guide => guide.Plate = plate);
        plate.nozzle = GameSpaNozzleItemView.Create(plate, sheet);
        var column = SpaCategoryControl.Add(sheet, plate);
        var next = ActivityFrame.AddTo(sheet);
        var guide = QWGuideManager.Create(sheet.Transform);
        sheet.Child("Hint").Add<CarryHint>(hint => (hint.Guide, hint.Way) = (guide, () => plate.NextTool is { } tool
            ? (tool.Transform.Position, plate.SeenOn(guide.Transform, SpaData.Nose)) : null));
        new SceneObject("SceneManager").Add<SpaSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId, scene.nextButton) = (LumoSceneID.Map, LumoSceneID.Restaurant, next);
            (scene.characterController, scene.m_UIControl) = (girl, column);
        });
    }
}
