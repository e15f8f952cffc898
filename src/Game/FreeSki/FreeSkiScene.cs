/*
 * Puts the scene of the run together in code. The camera hangs below Breath, which hangs below the
 * rig, so following, breathing and the camera's own pose each have a transform and add up. Light,
 * display, guides and countdown are made next, and FreeStyleSceneManager comes last, because it is
 * handed references to them all.
 */
using SnowTown.FreeSki.Console;
using SnowTown.FreeSki.Guides;
using SnowTown.FreeSki.Popups;
using SnowTown.FreeSki.View;
using SnowTown.Kit;
using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.FreeSki;

/// <summary>The slope, its light, and the eye that follows the runner.</summary>
static class FreeSkiScene
{
    [Scene("FreeStypeSkiing")]
    static void Build()
    {
        // The course runs towards greater Z, so -3.5 keeps the rig behind her.
        var rig = new SceneObject("CameraRig").Add<FollowControl>(follow => follow.offSet = new(0, 0.05f, -3.5f));
        var breath = rig.Object.Child("Breath").Add<CameraBreath>();
        breath.Camera = MainCamera(breath.Object);
        // Sits on the camera's own object, so breath.Camera must be set first.
        var fall = breath.Camera.Object.Add<FallView>();
        Flakes(breath.Object);
        var light = new SceneObject("Light").Add<Lighting>(PlaceLights.Run);
        var sheet = Ui.Sheet("Canvas_UI");
        var display = RunDisplay.Build(sheet);
        var guides = GuideUIControl.Build(sheet);
        var countDown = CountDownControl.Build(sheet);
        var manager = new SceneObject("SceneManager");
        // The course hangs below the manager's object and is made before the manager itself; the
        // template has to exist.
        Resources.Get<ObjectTemplate>("FreeSki/Course")!.Create(manager.Transform);
        var touch = manager.Add<LumoTouchPriorityControl>();
        manager.Add<FreeStyleSceneManager>(m =>
        {
            m.TouchPriorityControl = touch;
            (m.BackSceneID, m.cameraFlollow, m.Breath, m.Fall, m.Light) = (LumoSceneID.Map, rig, breath, fall, light);
            (m.Display, m.guideControl, m.countDown) = (display, guides, countDown);
            // Only developers get the console, so m.console stays unset for others. Console and
            // manager each hold the other.
            if (App.IsDeveloper)
                (m.console = ConsoleControl.Build(sheet)).SceneManager = m;
        });
    }

    static Camera MainCamera(SceneObject holder)
    {
        var eye = holder.Child("Main Camera");
        eye.Tag = "MainCamera";
        // The start pose belongs to FreeStyleSceneManager, so scene and manager share the same
        // numbers.
        eye.Transform.LocalPosition = FreeStyleSceneManager.cameraStartPos;
        eye.Transform.LocalAngles = FreeStyleSceneManager.cameraStartRotate;
        return eye.Add<Camera>(camera => (camera.Near, camera.Far, camera.FieldOfView) = (0.2f, 1200, 48));
    }

    /// <summary>They hang in the air, and she rushes past them: that is how speed is seen.</summary>
    static void Flakes(SceneObject holder)
    {
        var cloud = holder.Child("Flakes");
        // Ahead of the camera, so that the flakes are born in view before she reaches them.
        cloud.Transform.LocalPosition = new(0, 0, 26);
        cloud.Add<Particles>(snow =>
        {
            (snow.PlayOnStart, snow.Loop) = (true, true);
            // 60 a second living at most 2.4 seconds make 144 at once, which stays below Most;
            // raise Rate or Life and the cap begins to hold flakes back.
            snow.Settings = new()
            {
                Rate = 60, Life = new(1.6f, 2.4f), Speed = new(0, 0.4f), Gravity = new(0.1f, -0.25f, 0), Size = new(0.03f, 0.07f),
                Shape = Emitter.Box, Extent = new(9, 5, 4), World = true, From = Color.White, To = Color.White, Most = 160,
            };
        });
    }
}
