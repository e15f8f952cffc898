using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Cameras;
using SnowTown.Kit.Lists;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Shell.Stars;
using SnowTown.Shell.Styling;

namespace SnowTown.DressUp;

/// <summary>Her own room on a winter morning: she stands before the mirror, the clothes turn on a wheel at the right.</summary>
static class DressUpScene
{
    [Scene("DressUp")]
    static void Build()
    {
        var room = Resources.Get<ObjectTemplate>("Places/Room")!.Create();
        room.Transform.Find("Mirror")!.Object.Add<Mirror>();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        var girlsPlace = room.Transform.Find("Girl")!;
        var camera = AddCamera(girlsPlace);

        var sheet = Ui.Sheet("Canvas_UI");
        var touch = sheet.Child("GirlArea").Sized(420, 768).At(-198, 0).Add<StylingTouch>();
        var wheel = StylingWheel.Build(sheet, Palette.Pink);
        var clothes = wheel.Object.Add<LumoScrollControl>();
        (touch.m_CameraControl, touch.m_UICollider) = (camera, () => clothes.Collider);
        var categories = Ui.List(sheet, "Categories", new(96, 470), new(80, 84), spacing: 0).At(Corner.Right, 61, 50);
        Ui.HomeButton<LumoUINormalButton>(sheet, set: home => home.ButtonID = LumoUIButtonID.Common_Back);
        var next = Ui.NextButton<LumoUINormalButton>(sheet, set: button => button.ButtonID = LumoUIButtonID.Common_Complete);
        StarParts.AddTo(sheet);

        var manager = new SceneObject("SceneManager");
        manager.Add<LumoDressupUIControl>(list => (list.Wheel, list.m_CategoryScroll) = (wheel, categories.Object.Add<LumoScrollControl>()));
        manager.Add<GameDressupCameraController>(eye => (eye.m_CameraControl, eye.Touch) = (camera, touch));
        manager.Add<GameDressupSceneManage>(scene =>
        {
            (scene.BackSceneID, scene.nextButton, scene.GirlsPlace) = (LumoSceneID.Map, next.Object, girlsPlace);
            (scene.HandTips, scene.defaultDress) = (AddHand(wheel.Object), true);
        });
    }

    /// <summary>What carries the camera stands so that close-ups have her left of the wheel, with room for the tallest hat.</summary>
    static GameDressCameraControl AddCamera(Transform girl)
    {
        var rig = girl.Object.Child("CameraRig").Transform;
        rig.LocalPosition = new(-0.2f, -0.26f, 0.6f);
        var eye = new SceneObject("Main Camera", rig) { Tag = "MainCamera" };
        eye.Transform.Position = new(0, 1.2f, 4.35f);
        eye.Transform.LookAt(new(0, 0.715f, 0.8f));
        eye.Add<Camera>(camera => camera.FieldOfView = 30);
        eye.Add<LumoSceneObjectFollowSpecial>(follow =>
        {
            (follow.followDistanceRange, follow._farPos) = (new(1, 4), 3.4f);
            follow.obstructionLayerMask.Used = follow.followOnStart = false;
        });
        return eye.Add<GameDressCameraControl>(control =>
            (control.m_CameraFollowTargetTrans, control.Normal) = (girl, new(eye.Transform.LocalPosition, eye.Transform.LocalAngles)));
    }

    /// <summary>On the thing in the middle.</summary>
    static SceneObject AddHand(SceneObject wheel)
    {
        var hand = Ui.Hand(wheel);
        hand.Press(-60, 40);
        hand.Object.ActiveSelf = false;
        return hand.Object;
    }
}
