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
    const float FieldOfView = 17;

    static readonly Vector3 Eye = new(-0.07f, 1.13f, 1.95f), Seen = new(-0.07f, 1.055f, 0);

    [Scene("Spa")]
    static void Build()
    {
        Resources.Get<ObjectTemplate>("Places/Spa")!.Create();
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
        sheet.Child("Hint").Add<SpaHint>(hint => (hint.Plate, hint.Guide) = (plate, QWGuideManager.Create(sheet.Transform)));
        new SceneObject("SceneManager").Add<SpaSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId, scene.nextButton) = (LumoSceneID.Map, LumoSceneID.Restaurant, next);
            (scene.characterController, scene.m_UIControl) = (girl, column);
        });
    }
}
