using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>Her own room on a winter morning: she stands before the mirror, the clothes turn on a wheel at the right.</summary>
static class DressUpScene
{
    [Scene("DressUp")]
    static void Build()
    {
        var stage = new StylingStage("Places/Room", PlaceLights.Room, Palette.Pink);
        AddSunDust(stage.Place);
        var manager = new SceneObject("SceneManager");
        manager.Add<LumoDressupUIControl>(list => (list.Wheel, list.m_CategoryScroll) = (stage.Wheel, stage.Bar));
        manager.Add<GameDressupCameraController>(eye => (eye.m_CameraControl, eye.Touch) = (stage.Camera, stage.Touch));
        manager.Add<GameDressupSceneManage>(scene =>
        {
            (scene.BackSceneID, scene.nextButton, scene.GirlsPlace) = (LumoSceneID.Map, stage.Next, stage.GirlsPlace);
            (scene.HandTips, scene.defaultDress) = (AddHand(stage.Wheel.Object), true);
        });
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
