using SnowTown.Characters.Equipment;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>She stands there with her skis in her hand; what else there is for the slope turns on a wheel at the right.</summary>
static class SkiShopScene
{
    [Scene("SkiEquipment")]
    static void Build()
    {
        var stage = new StylingStage("Places/SkiShop", PlaceLights.Shop, Palette.Blue);
        stage.AddSunDust();
        var manager = new SceneObject("SceneManager");
        manager.Add<ShopStock>().Fill(stage.Place.Transform);
        manager.Add<GameSkisAndPolesNewControl>();
        manager.Add<GearDelivery>();
        manager.Add<SkisTryOut>();
        manager.Add<GameSkiEquipUIControl>(list => (list.Wheel, list.m_CategoryScroll) = (stage.Wheel, stage.Bar));
        manager.Add<GameSkiEquipCameraController>(eye => (eye.m_CameraControl, eye.Touch) = (stage.Camera, stage.Touch));
        manager.Add<GameSkiEquipmentSceneManager>(scene =>
            (scene.BackSceneID, scene.nextButton, scene.GirlsPlace) = (LumoSceneID.Map, stage.Next, stage.GirlsPlace));
    }
}
