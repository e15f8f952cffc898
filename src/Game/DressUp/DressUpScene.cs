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
        AddMirror(room.Transform);
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        AddSunDust(room);
        var girlsPlace = room.Transform.Find("Girl")!;
        var camera = GameDressCameraControl.Build(girlsPlace);

        var sheet = Ui.Sheet("Canvas_UI");
        var girlsArea = sheet.Child("GirlArea").Sized(420, 768).At(-198, 0);
        var wheel = Ui.Wheel(sheet, "Wheel", Palette.Pink);
        var clothes = wheel.Object.Add<LumoScrollControl>();
        var touch = girlsArea.Add<StylingTouch>(t => (t.m_CameraControl, t.List) = (camera, clothes));
        var categories = Ui.List(sheet, "Categories", new(96, 420), new(80, 84), spacing: 0).At(Corner.Right, 61, 50);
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

    /// <summary>It knows its glass, so nothing is reflected while that is out of sight.</summary>
    static void AddMirror(Transform room)
    {
        var mirror = room.Find("Mirror")!;
        room.Find("TallMirror")!.SetParent(mirror, Keep.World);
        mirror.Object.Add<Mirror>();
    }

    /// <summary>Specks that float in the morning sun.</summary>
    static void AddSunDust(SceneObject room)
    {
        var dust = room.Child("SunDust");
        dust.Transform.LocalPosition = new(0.2f, 1.2f, 0.4f);
        dust.Add<Particles>(specks =>
        {
            (specks.Loop, specks.PlayOnStart) = (true, true);
            specks.Settings = new()
            {
                Rate = 5, Burst = 30, Life = new(5, 9), Speed = new(0.01f, 0.05f), Size = new(0.008f, 0.02f), Shape = Emitter.Box,
                Extent = new(1.6f, 0.9f, 0.9f), Glows = true, From = Palette.Lamplight.ToColor().WithAlpha(0.75f), To = Color.Clear, Most = 60,
            };
        });
    }

    static SceneObject AddHand(SceneObject wheel)
    {
        var hand = Ui.Hand(wheel).Object;
        hand.ActiveSelf = false;
        return hand;
    }
}
