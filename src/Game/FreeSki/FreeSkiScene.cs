using SnowTown.FreeSki.View;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.FreeSki;

/// <summary>The slope, its light, and the eye that follows the runner.</summary>
static class FreeSkiScene
{
    [Scene("FreeStypeSkiing")]
    static void Build()
    {
        var rig = new SceneObject("CameraRig").Add<FollowControl>(follow => follow.offSet = new(0, 0.3f, -4.4f));
        var breath = rig.Object.Child("Breath").Add<CameraBreath>();
        breath.Camera = MainCamera(breath.Object);
        var light = new SceneObject("Light").Add<Lighting>(PlaceLights.Run);
        var sheet = Ui.Sheet("Canvas_UI");
        var display = RunDisplay.Build(sheet);
        var guides = GuideUIControl.Build(sheet);
        var countDown = CountDownControl.Build(sheet);
        var manager = new SceneObject("SceneManager");
        (Resources.Get<ObjectTemplate>("FreeSki/Course") ?? new ObjectTemplate(PlainSlope.Build)).Create(manager.Transform);
        manager.Add<FreeStyleSceneManager>(m =>
        {
            (m.BackSceneID, m.cameraFlollow, m.Breath, m.Light) = (LumoSceneID.Map, rig, breath, light);
            (m.Display, m.guideControl, m.countDown) = (display, guides, countDown);
        });
    }

    static Camera MainCamera(SceneObject holder)
    {
        var eye = holder.Child("Main Camera");
        eye.Tag = "MainCamera";
        (eye.Transform.LocalPosition, eye.Transform.LocalAngles) = (FreeStyleSceneManager.cameraStartPos, FreeStyleSceneManager.cameraStartRotate);
        return eye.Add<Camera>(camera => (camera.Near, camera.Far, camera.FieldOfView) = (0.2f, 1200, 48));
    }
}
