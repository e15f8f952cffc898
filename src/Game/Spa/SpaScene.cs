/*
 * Builds the spa when the scene "Spa" is asked for: first the room, its air, light and camera,
 * then the interface, and last the manager that gets the girl and the column. SpaPlateControl is
 * the hub: it holds the girl, the guide and the nozzle, and the column reaches her through it.
 * That is why the girl and the plate are made before the parts that refer to them.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Shell;
using SnowTown.Shell.Stars;
using SnowTown.Spa.Tools;
using SnowTown.Stories.Guides;

namespace SnowTown.Spa;

/// <summary>
/// A warm bathroom with snow before its window: her face, a plate with tools below it, and the treatments at the right.
/// </summary>
static class SpaScene
{
    const float FieldOfView = 17;

    /// <summary>
    /// Both share the same X, so the camera looks straight at her and slightly down: 0.075 over
    /// 1.95, about 2 degrees.
    /// </summary>
    static readonly Vector3 Eye = new(-0.07f, 1.13f, 1.95f), Seen = new(-0.07f, 1.055f, 0);

    [Scene("Spa")]
    static void Build()
    {
        Resources.Get<ObjectTemplate>("Places/Spa")!.Create();
        AddSnow();
        AddSteam();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Spa);
        PlaceAir.OfRoom();
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>(camera => camera.FieldOfView = FieldOfView);
        eye.Transform.Position = Eye;
        eye.Transform.LookAt(Seen);

        var sheet = Ui.Sheet("Canvas_UI");
        var girl = new SceneObject("Girl").Add<SpaCharacterControl>();
        // Handed over as a function, because Character isn't set until Init has run.
        girl.Object.Add<Ticklish>(ticklish => ticklish.Patient = () => girl.Character);
        var plate = SpaPlateControl.Add(sheet);
        plate.Girl = girl;
        plate.Guide = sheet.Child("Guide").Sized(10, 10).Add<SpaGuide>(guide => guide.Plate = plate);
        plate.nozzle = GameSpaNozzleItemView.Create(plate, sheet);
        var column = SpaCategoryControl.Add(sheet, plate);
        var next = ActivityFrame.AddTo(sheet);
        // Needs the coins' view to be below the sheet already. On a screen 800 wide the plate
        // stands 25 aside and its left end lies at 400 + 25 - 235 = 190; if the last coin's X is
        // beyond that, the coins move above the plate.
        SpaPlateControl.MakeRoom(sheet.Get<GameGenerateStarView>(Search.Below)!);
        var guide = QWGuideManager.Create(sheet.Transform);
        // Worked out when the hint asks, since the tools change with the treatment; null when no
        // tool has work.
        sheet.Child("Hint").Add<CarryHint>(hint => (hint.Guide, hint.Way) = (guide, () => plate.NextTool is { } tool
            ? ([tool.Transform.Position, .. tool.Goals], tool.WorkSeconds) : null));
        new SceneObject("SceneManager").Add<SpaSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId, scene.nextButton) = (LumoSceneID.Map, LumoSceneID.Restaurant, next);
            (scene.characterController, scene.m_UIControl) = (girl, column);
        });
    }

    /// <summary>Outside.</summary>
    static void AddSnow()
    {
        // Seven flakes a second that live 5 to 6 seconds make 35 to 42 at once, just below the
        // limit of 44. A higher rate or longer life needs a higher limit.
        var snow = new SceneObject("Snow").Add<Particles>(p => (p.Loop, p.PlayOnStart, p.Settings) = (true, true, new()
        {
            Rate = 7, Life = new(5, 6), Speed = new(0, 0.01f), Size = new(0.012f, 0.030f), Shape = Emitter.Box,
            Extent = new(0.62f, 0.02f, 0.002f),
            Gravity = new(0.006f, -0.055f, 0), From = Color.White, To = Color.White.WithAlpha(0.7f), Most = 44,
        }));
        snow.Transform.Position = new(-0.98f, 2.40f, -1.335f);
    }

    /// <summary>It is warm in here.</summary>
    static void AddSteam()
    {
        // Three a second for up to 6 seconds make 18, which is exactly the limit.
        var steam = new SceneObject("Steam").Add<Particles>(p => (p.Loop, p.PlayOnStart, p.Settings) = (true, true, new()
        {
            Rate = 3, Life = new(4, 6), Speed = new(0.01f, 0.03f), Size = new(0.20f, 0.34f), Growth = 1.7f, Shape = Emitter.Box,
            Extent = new(0.9f, 0.02f, 0.1f),
            Gravity = new(0, 0.016f, 0), From = Color.White.WithAlpha(0.07f), To = Color.White.WithAlpha(0), Most = 18,
        }));
        steam.Transform.Position = new(0.05f, 0.72f, -0.9f);
    }
}
