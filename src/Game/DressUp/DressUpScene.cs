/*
 * Builds the dress-up scene as a stage plus one manager object. The manager's three components get
 * the stage's wheel, bar, camera, touch and next button, and because they sit on the same object,
 * GameDressupSceneManage can reach the clothes list through it.
 */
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
        stage.AddSunDust();
        var manager = new SceneObject("SceneManager");
        manager.Add<LumoDressupUIControl>(list => (list.Wheel, list.m_CategoryScroll) = (stage.Wheel, stage.Bar));
        manager.Add<GameDressupCameraController>(eye => (eye.m_CameraControl, eye.Touch) = (stage.Camera, stage.Touch));
        manager.Add<GameDressupSceneManage>(scene =>
        {
            (scene.BackSceneID, scene.nextButton, scene.GirlsPlace) = (LumoSceneID.Map, stage.Next, stage.GirlsPlace);
            (scene.HandTips, scene.defaultDress) = (AddHand(stage.Wheel.Object), true);
        });
    }

    static SceneObject AddHand(SceneObject wheel)
    {
        var hand = Ui.Hand(wheel).Object;
        // Hidden until FirstTimeShowHandTips has found something to press on; shown earlier it
        // would point at nothing in particular.
        hand.ActiveSelf = false;
        return hand;
    }
}
