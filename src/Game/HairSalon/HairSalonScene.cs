/*
 * Builds the salon and ties its parts together by properties and callbacks. It starts with the
 * view for the tools, the wheel and bar hidden and the score bar pushed aside. When the tray has
 * finished it calls ShowMidRect, which flies the camera over, brings back the score bar and sets
 * up styles and dyes step by step. From then on the list moves the camera itself through
 * ComesNear.
 */
using SnowTown.HairSalon.Colours;
using SnowTown.HairSalon.Tools;
using SnowTown.Kit;
using SnowTown.Kit.Cameras;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Styling;

namespace SnowTown.HairSalon;

/// <summary>A chair before a round mirror: whichever side of her we see, the glass shows the other one.</summary>
static class HairSalonScene
{
    const float StepsOpening = 36, ColoursOpening = 31, FlySeconds = 0.5f;

    static readonly Vector3 BarMakesWay = new(110, 0, 0);   // for what comes with styles and dyes

    [Scene("HairSalon")]
    static void Build()
    {
        var stage = new StylingStage("Places/HairSalon", PlaceLights.Room, Palette.Violet);
        stage.Touch.Object.Destroy();
        var (steps, colours, painting) = Views(stage.Camera);
        // Needed after Views, which leaves the camera at the last pose it measured.
        stage.Camera.Show(steps);
        stage.Camera.Object.Get<Camera>()!.FieldOfView = StepsOpening;
        stage.Camera.Room.Destroy();

        var sheet = stage.Wheel.Transform.Parent!.Object;
        var manager = new SceneObject("SceneManager");
        var salon = manager.Add<HairSalonRoleControl>(role => role.Seat = stage.GirlsPlace);
        var chair = stage.Place.Transform.Find("Chair")!.Object.Add<SalonChair>(it => it.Seat = stage.GirlsPlace);
        var tray = HairSalonTray.AddTo(sheet, salon, chair);
        var shower = DyeShower.Create(salon);
        var guide = Ui.Layer(sheet, "PaintGuide").Add<HairPaintGuide>(it => it.Salon = salon);
        var plate = ColorPlate.AddTo(sheet, salon);
        // Off at first; the list turns it on when dyes for painting by hand are opened.
        var paint = manager.Add<HairPaintColorControl>(it => (it.m_RoleControl, it.Enabled) = (salon, false));
        var list = manager.Add<HairSalonUIControl>(it =>
            (it.Wheel, it.m_CategoryScroll, it.m_RoleControl, it.m_PaintColorControl, it.m_ColorShower, it.m_PaintGuide,
                it.m_ColorPlate) =
            (stage.Wheel, stage.Bar, salon, paint, shower, guide, plate));
        var turn = manager.Add<HairSalonRotateControl>(it =>
            (it.m_RoleControl, it.m_UIControl, it.m_PaintControl, it.Chair, it.m_ColorPlate) =
                (salon, list, paint, chair, plate));
        stage.Wheel.Object.ActiveSelf = stage.Bar.Object.ActiveSelf = false;
        var score = sheet.Transform.Find("ScoreBar")!.Object;
        // Pushed 110 to the side here and brought back by the same amount in ShowMidRect, which
        // therefore counts on being called once.
        score.Area.Position += BarMakesWay;
        // Changes only the pose; the opening stays at the 31 that ShowMidRect has brought it to.
        list.ComesNear = near => stage.Camera.MoveCamera(near ? painting : colours, FlySeconds);
        tray.ShowMidRect = () =>
        {
            stage.Camera.MoveCamera(colours, FlySeconds);
            Tween.Value(stage.Camera.Object, StepsOpening, ColoursOpening, FlySeconds, opening =>
                stage.Camera.Object.Get<Camera>()!.FieldOfView = opening);
            Tween.MoveArea(score, score.Area.Position - BarMakesWay, FlySeconds);
            // One step a frame, and the order matters: SetHair takes off the loose hair and puts
            // on style 1, and the wheel and bar are active again, before list.Show prepares the
            // painting and fills the bar.
            salon.OneAFrame(
                () => salon.SetHair(1),
                () => stage.Wheel.Object.ActiveSelf = stage.Bar.Object.ActiveSelf = true,
                turn.SetRotateEnable,
                () => HandMirror.AddTo(sheet, salon),
                () => HairSalonCombView.AddTo(sheet, salon, paint).Appear(),
                list.Show);
        };
        if (App.IsDeveloper)
            paint.AddSliders(plate.Object);
        // Comes last, when the salon, tray, list and chair that it leads all exist.
        manager.Add<GameHairSalonScenceManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId, scene.nextButton) = (LumoSceneID.Map, LumoSceneID.SkiEquipment, stage.Next);
            (scene.m_RoleControl, scene.Tray, scene.Colours, scene.Chair) = (salon, tray, list, chair);
        });
    }

    /// <summary>For the tools, for styles and dyes beside the wheel, and for a finger that paints.</summary>
    static (CameraPose Steps, CameraPose Colours, CameraPose Painting) Views(GameDressCameraControl camera)
    {
        // Places the camera in the world and reads the pose back as its parent sees it, so the
        // camera itself serves to work out the angles.
        CameraPose From(Vector3 eye, Vector3 target)
        {
            camera.Transform.Position = eye;
            camera.Transform.LookAt(target);
            return new(camera.Transform.LocalPosition, camera.Transform.LocalAngles);
        }
        // Switched off first, so that it doesn't pull the camera away from these poses.
        camera.Object.Get<LumoSceneObjectFollowSpecial>()!.Enabled = false;
        // Painting is the view for colours moved 0.07 nearer, with the eye 0.01 lower and the
        // target 0.01 higher.
        return (From(new(-0.66f, 1.40f, 1), new(-0.17f, 1.25f, -0.45f)),
            From(new(-0.10f, 1.42f, 1.05f), new(-0.13f, 1.27f, -0.45f)),
            From(new(-0.10f, 1.41f, 0.98f), new(-0.13f, 1.28f, -0.45f)));
    }
}
