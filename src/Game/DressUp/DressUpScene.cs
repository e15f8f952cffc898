using SnowTown.Kit;
using SnowTown.Kit.Lists;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Shell;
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
        var camera = GameDressCameraControl.Build(girlsPlace);

        var sheet = Ui.Sheet("Canvas_UI");
        var touch = sheet.Child("GirlArea").Sized(420, 768).At(-198, 0).Add<StylingTouch>();
        var wheel = Ui.Wheel(sheet, "Wheel", Palette.Pink);
        var clothes = wheel.Object.Add<LumoScrollControl>();
        (touch.m_CameraControl, touch.m_UICollider) = (camera, () => clothes.Collider);
        var categories = Ui.List(sheet, "Categories", new(96, 470), new(80, 84), spacing: 0).At(Corner.Right, 61, 50);
        var next = ActivityFrame.AddTo(sheet);

        var manager = new SceneObject("SceneManager");
        manager.Add<LumoDressupUIControl>(list => (list.Wheel, list.m_CategoryScroll) = (wheel, categories.Object.Add<LumoScrollControl>()));
        manager.Add<GameDressupCameraController>(eye => (eye.m_CameraControl, eye.Touch) = (camera, touch));
        manager.Add<GameDressupSceneManage>(scene =>
        {
            (scene.BackSceneID, scene.nextButton, scene.GirlsPlace) = (LumoSceneID.Map, next, girlsPlace);
            (scene.HandTips, scene.defaultDress) = (AddHand(wheel.Object), true);
        });
    }

    /// <summary>On something that she doesn't wear yet.</summary>
    static SceneObject AddHand(SceneObject wheel)
    {
        var hand = Ui.Hand(wheel);
        hand.Press(-20, -135);
        hand.Object.ActiveSelf = false;
        return hand.Object;
    }
}
