using SnowTown.Kit;
using SnowTown.Kit.Cameras;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Shell.Guides;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>The make-up table: nothing but her face, the salon is a soft colour behind it.</summary>
static class MakeUpScene
{
    const float Nearest = 1.3f, Farthest = 1.6f;   // metres before her face
    const float FieldOfView = 16, RigScale = 3.06f;
    const float BarHeight = 588, BarSize = 0.8f;   // seven kinds have to be seen at once

    static readonly Vector3 Rig = new(0.065f, -2.245f, 0.108f);

    [Template("Places/Salon")]
    static void Place(SceneObject root) => root.Child("Girl");

    [Scene("MakeUp")]
    static void Build()
    {
        var stage = new StylingStage("Places/Salon", PlaceLights.Salon, Palette.Violet);
        ComeNear(stage.Camera);
        stage.Touch.InvitesToTurn = false;
        stage.Bar.Object.Sized(96, BarHeight).Transform.LocalScale = new(BarSize);
        var sheet = stage.Wheel.Transform.Parent!.Object;
        var manager = new SceneObject("SceneManager");
        var control = manager.Add<MakeupNewControl>();
        manager.Add<PaintingPhotos>();
        manager.Add<ToolSound>();
        manager.Add<GameMakeupUIControl>(list => (list.Wheel, list.m_CategoryScroll, list.m_MakeupControl) = (stage.Wheel, stage.Bar, control));
        var scene = manager.Add<GameMakeupSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId) = (LumoSceneID.Map, LumoSceneID.HairSalon);
            (scene.nextButton, scene.GirlsPlace, scene.m_CameraControl, scene.Sheet) = (stage.Next, stage.GirlsPlace, stage.Camera, sheet);
            scene.m_EffectControl = MakeupEffectControl.Add(manager);
            scene.Gestures = manager.Add<MakeupGestureManager>(gestures => gestures.makeupGestureMove = MakeupGestureMove.Add(sheet));
        });
        var outline = sheet.Child("Outline").Sized(10, 10);
        outline.ActiveSelf = false;
        scene.m_Controller = manager.Child("Guide").Add<MakeupGuideControl>(guide =>
        {
            (guide.Manager, guide.Wheel, guide.Outline) = (scene, stage.Wheel, outline.Add<MakeupPaintingTip>());
            guide.m_GuideManager = QWGuideManager.Create(sheet.Transform);
        });
    }

    /// <summary>The places from which her face is looked at are given for a smaller world.</summary>
    static void ComeNear(GameDressCameraControl camera)
    {
        var rig = camera.Transform.Parent!;
        (rig.LocalPosition, rig.LocalScale) = (Rig, new(RigScale));
        camera.Object.Get<Camera>()!.FieldOfView = FieldOfView;
        var follow = camera.Object.Get<LumoSceneObjectFollowSpecial>()!;
        (follow._nearPos, follow._farPos) = (Nearest, Farthest);
        camera.Show(GameMakeupSceneManager.m_CameraFarPos);
    }
}
