/*
 * Builds the scene's objects and wires them together by hand. The components sit on one
 * SceneManager object, where the manager finds several of them by type, while effects, gestures,
 * outline and guide are attached to the sheet that holds the wheel. References are set inside the
 * Add callbacks, so their order matters wherever one part needs another.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Stories.Guides;
using SnowTown.Styling;

namespace SnowTown.MakeUp;

/// <summary>The make-up table: nothing but her face, the salon is a soft colour behind it.</summary>
static class MakeUpScene
{
    [Scene("MakeUp")]
    static void Build()
    {
        var stage = FaceStage.Build(Palette.Violet);
        var sheet = stage.Wheel.Transform.Parent!.Object;
        var manager = new SceneObject("SceneManager");
        var control = manager.Add<MakeupNewControl>();
        manager.Add<MakeupPhotos>();
        manager.Add<ToolSound>();
        manager.Add<GameMakeupUIControl>(list =>
            (list.Wheel, list.m_CategoryScroll, list.m_MakeupControl) = (stage.Wheel, stage.Bar, control));
        var scene = manager.Add<GameMakeupSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId) = (LumoSceneID.Map, LumoSceneID.HairSalon);
            (scene.nextButton, scene.GirlsPlace, scene.Sitter) = (stage.Next, stage.GirlsPlace, manager.Add<MakeupSitter>());
            // Must come before the view, whose callback copies this reference.
            scene.m_EffectControl = MakeupEffectControl.Add(manager, sheet);
            scene.View = manager.Add<MakeupView>(view =>
                (view.m_CameraControl, view.m_EffectControl) = (stage.Camera, scene.m_EffectControl));
            scene.Gestures = manager.Add<MakeupGestureManager>(gestures =>
                gestures.makeupGestureMove = MakeupGestureMove.Add(sheet));
        });
        var outline = sheet.Child("Outline").Sized(10, 10);
        // The outline starts inactive, so no dots show before it is activated.
        outline.ActiveSelf = false;
        // Manager and guide refer to each other, so the guide is made once the manager exists and
        // is assigned to it afterwards.
        scene.m_Controller = manager.Child("Guide").Add<MakeupGuideControl>(guide =>
        {
            (guide.Manager, guide.Tools, guide.Outline) =
                (scene, manager.Get<GameMakeupUIControl>()!, outline.Add<MakeupPaintingTip>());
            guide.m_GuideManager = QWGuideManager.Create(sheet.Transform);
        });
    }
}
