/*
 * Builds the dance hall and ties its parts together. Build makes the song first, then the hall,
 * the camera and the sheet, and passes these objects on to the components that need them. Much of
 * the order follows from that: whatever a later component is given must exist by then.
 * PartySceneManager comes last and gets the pieces with which it runs the evening.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Party.Dancers;
using SnowTown.Party.Hall;
using SnowTown.Party.Rings;
using SnowTown.Shell.Stars;

namespace SnowTown.Party;

/// <summary>The dance hall.</summary>
static class PartyScene
{
    /// <summary>
    /// Nearer to the camera than the light beams, which hang at z -2.395.
    /// </summary>
    static readonly Vector3 StageEdge = new(0, 0.35f, -2.1f);

    [Scene("Party")]
    static void Build()
    {
        var song = new SceneObject("Song").Add<PartySong>();   // first, so that all others see this frame's beat
        // Its children are found by name: Tiles and Ball here, the snowman's body, headphones and
        // drops in PartySnowman.
        var hall = Resources.Get<ObjectTemplate>("Places/Party")!.Create();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Party);
        new SceneObject("Beams").Add<LightBeams>(beams => beams.Song = song);
        var floor = hall.Transform.Find("Tiles")!.Object.Add<DanceFloor>(tiles => tiles.Song = song);
        // One turn in 24 seconds, 15 degrees a second, without end.
        Tween.TurnBy(hall.Transform.Find("Ball")!.Object, new(0, 360, 0), 24).With(Ease.Linear).Repeat(-1);
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        // The lens and its movement are separate components: DimHall switches the lens off and
        // renders it by hand, while the dancers' controller holds the movement.
        var lens = eye.Add<Camera>(camera => camera.FieldOfView = 31);
        var glide = eye.Add<PartyCamera>(camera => camera.Song = song);

        var manager = new SceneObject("SceneManager");
        var sheet = Ui.Sheet("Canvas_UI");
        sheet.Transform.SetParent(manager.Transform);
        var behind = DimHall.AddTo(sheet, lens);
        var rings = Ui.Layer(sheet, "Rings");
        var bar = StarParts.ScoreBar(sheet);
        Ui.PauseButton<LumoUINormalButton>(sheet, set: button => button.ButtonKey = "PauseButton");
        var countDown = AddCountDown(sheet, floor);
        var gold = Ui.Layer(sheet, "Gold");

        // Gold gets the method, not its result, so the snowman reads the current score each frame
        // and shows a drop at 25, 50, 75 and 100.
        var snowman = hall.Add<PartySnowman>(him => (him.Song, him.Gold) = (song, bar.CurScore));
        // Made before the rings' controller, whose Cheered runs snowman.Throw and then StepOnStars
        // at five hits without a miss between them.
        var dancers = manager.Add<DanceCharacterController>(who =>
            (who.Song, who.Eye, who.ScoreBarView, who.Floor) = (song, glide, bar, floor));
        var flight = sheet.Add<GymGoldFlyView>(view => view.GoldParent = gold.Transform);
        sheet.Add<DanceButtonController>(spawner =>
        {
            (spawner.Song, spawner.CombooButPanel, spawner.ScoreBarView, spawner.gymGoldFlyView) =
                (song, rings.Transform, bar, flight);
            // Otherwise ScoreNumText stays null and the points aren't shown. The text has to start
            // as a number, because ScoreAnim parses it.
            if (App.IsDeveloper)
                spawner.ScoreNumText = Ui.Text(sheet, "ScorePanel", "0", Ui.Heading with { Size = 30 }, Palette.White)
                    .At(Corner.TopLeft, 330, 104);
            (spawner.mParEffect, spawner.Cheered) =
                ([Burst("heart"), Burst("star"), Burst("snowflake")], snowman.Throw + (Action)dancers.StepOnStars);
        });
        manager.Add<PartySceneManager>(scene =>
            (scene.BackSceneID, scene.countDown, scene.characterController, scene.Floor, scene.Song, scene.Behind) =
                (LumoSceneID.Map, countDown, dancers, floor, song, behind));
    }

    static SceneObject AddCountDown(SceneObject sheet, DanceFloor floor)
    {
        // The index is one less than the digit: digits[0] shows 1.
        var digits = Enumerable.Range(1, 3).Select(i => Sprites.SnowyTitle($"{i}", 95, out _)).ToArray();
        var shown = Ui.Picture(sheet, "CountDown", digits[0], 95, 142).At(0, 205).Object;
        // Stays hidden until PartySceneManager.Begin shows it and takes the length of the count
        // from its view.
        shown.ActiveSelf = false;
        shown.Add<DanceCountDownView>(view => (view.countDownSprites, view.Floor) = (digits, floor));
        return shown;
    }

    /// <summary>From the stage over their heads.</summary>
    static Particles Burst(string icon)
    {
        // One for each icon; DanceButtonController.Cheer plays one of them at random.
        var fountain = new SceneObject($"Burst {icon}");
        fountain.Transform.Position = StageEdge;
        fountain.Transform.LocalAngles = new(-90, 0, 0);
        // Straight up and without drag, the fastest would rise 5.4 * 5.4 / (2 * 4.2), about 3.5,
        // and the slowest 1.2. Drag keeps them lower.
        return fountain.Add<Particles>(p => p.Settings = new()
        {
            Burst = 46, Rate = 0, Seconds = 0.2f, Life = new(1.6f, 2.4f), Speed = new(3.2f, 5.4f), Size = new(0.10f, 0.19f),
            Turn = new(-160, 160),
            To = Color.White.WithAlpha(0), Gravity = new(0, -4.2f, 0), Drag = 0.25f, Shape = Emitter.Cone, Angle = 34,
            Picture = $"icons/{icon}",
        });
    }
}
