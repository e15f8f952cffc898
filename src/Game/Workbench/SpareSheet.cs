/*
 * Sets up parts of the game side by side, each by its own method called from OnStart: an idling
 * girl filmed into a frame, turning coins, a snapping list, a ski jump lesson and some moving or
 * translated pictures. Build makes only the light, the main camera and this view. The girl, the
 * coins and the lesson's place hang under the view's own Transform, the rest on _sheet. OnFrame
 * keeps the heart over the girl, and OnDestroyed takes away the module that Lesson added.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Posing;
using SnowTown.Characters.Roles;
using SnowTown.FreeSki.Course;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.SkiJump;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.Styling;

namespace SnowTown.Workbench;

/// <summary>
/// Parts that no place of the game uses yet, at work: somebody idles in a frame of her own with a heart over her, coins turn, a
/// list rests on whole cells, and a lesson waits for its place. For developers; the game never leads here.
/// </summary>
sealed class SpareSheet : GameView
{
    const int Frame = 360;

    static readonly string[] Things =
        ["hat", "shoe", "goggles", "skis", "poles", "dress", "pizza", "magnet", "star", "heart", "gift", "coin"];

    SceneObject _sheet = null!;
    /// <summary>
    /// Null until Idle has made the girl and her camera; until then OnFrame leaves the heart alone.
    /// </summary>
    LumoInCameraPos? _overHer;
    Picture _heart = null!;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    /// <summary>What a lesson of the ski jump talks to.</summary>
    sealed class LessonModule : LumoModuleBase
    {
        /// <summary>
        /// The lesson's parts and the "She arrives" button meet only through these signals, so each
        /// one they use has to be bound here.
        /// </summary>
        protected override void InitSignals()
        {
            Bind<RoleEnterTriggerSignal>();
            Bind<ShowBubbulePromptSignal>();
            Bind<ShowFingerPromptSignal>();
            Bind<HideFingerPromptSignal>();
            Bind<ShowScreenTextPromptSignal>();
            Bind<HideScreenTextPromptSignal>();
        }

        protected override void InitDatas() => Bind<JumpConfigData>();
    }

    [Scene("SpareSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        // Stands 100 above the parts, so the girl and the coins are seen only through the camera
        // that Idle makes.
        new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => camera.Background = Palette.SnowShade.ToColor())
            .Transform.Position = new(0, 100, 0);   // it only paints the ground
        new SceneObject("Parts").Add<SpareSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Comes before the calls below, as all but Coins hang things on the sheet.
        _sheet = Ui.Sheet();
        Idle();
        Coins();
        Cells();
        Lesson();
        Pictures();
    }

    protected override void OnDestroyed()
    {
        // The controller may already be gone when the scene closes, hence the question mark;
        // Lesson, which needs it, insists on it.
        LumoMainController.Instance?.RemoveModule<LessonModule>();
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        // ScreenPos counts from a corner of the screen and At from the middle, so half the screen
        // is taken off: on a screen 1280 wide, X 640 becomes 0.
        if (_overHer is { } place)
            _heart.At(place.ScreenPos.X - Screen.Width / 2, place.ScreenPos.Y - Screen.Height / 2);
    }

    void Idle()
    {
        var frame = _sheet.Child("Frame").Sized(Frame, Frame);
        var eye = new SceneObject("Eye")
            .Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (24, Palette.Lilac.ToColor()));
        eye.Transform.Position = new(0, 0.75f, 3.6f);
        eye.Transform.LookAt(new(0, 0.7f, 0));
        // The panel gets the frame's area and the second camera, so what that camera sees appears
        // within the frame.
        frame.Add<ApplyShowPanel>(panel => (panel.applySize, panel.renderCamera) = (frame.Area, eye));

        var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(GameRoleID.Lumo), "Idler", Transform)!;
        girl.Animation.animator.Graph = Ways();
        girl.Object.Add<AnimatorIdlePoseSwitcher>();
        _heart = Ui.Icon(_sheet, "Heart", "heart", 54);
        // The point lies 1.42 above the girl's own place and is seen through the frame's camera,
        // not the main one.
        _overHer = new(new(0, 1.42f, 0), eye, girl.Transform);
    }

    /// <summary>She stands in two ways, and takes three poses; each ends where all of them do.</summary>
    static StateGraph Ways()
    {
        // Each entry names a state before the equals sign and its clip after it. The transitions
        // use the short name, without "Base Layer.".
        var graph = AnimatorControllers.Make("clip/",
            ["Base Layer.idle=du_standby", "Base Layer.pose=du_standby", "other=shy", "0=wave", "1=clap", "2=happy"]);
        for (var pose = 0; pose < 3; pose++)
        {
            // With pose 1 and style 2, idle leads to state "2", which plays happy to its end,
            // passes through "pose" and comes back to idle. A style outside 0 to 2 leads to no
            // pose.
            graph.Transition("idle", $"{pose}", when: [new("pose", Compare.Equal, 1), new("style", Compare.Equal, pose)]);
            graph.Transition($"{pose}", "pose", exit: 1);
        }
        // At its end idle starts over, and style 2 also opens the way to "other", which returns to
        // idle when it has played out.
        return graph.Transition("pose", "idle", exit: 0.2f)
            .Transition("other", "idle", exit: 1)
            .Transition("idle", "other", exit: 1, when: new Condition("style", Compare.Equal, 2))
            .Transition("idle", "idle", exit: 1);
    }

    void Coins()
    {
        var rolling = Coin(-0.5f);
        rolling.Add<QWRotate>(turn => (turn.speed, turn.m_Rotate_Z) = (90, true));
        rolling.Add<RandomRotate>();
        Coin(0.5f).Add<QWRotate1>(turn => (turn.speed, turn.m_Rotate_Y, turn.y_speed) = (90, true, 0.08f));
    }

    SceneObject Coin(float x)
    {
        var coin = new SceneObject("Coin", Transform);
        CourseModels.Add(coin, "Coin");
        (coin.Transform.Position, coin.Transform.LocalScale) = (new(x, 0.25f, 0), new(0.3f));
        return coin;
    }

    void Cells()
    {
        // The list is 420 high and a cell 130, so a little more than three of the twelve things
        // show at once; without snapping, cells would often rest cut off.
        var list = Ui.List(_sheet, "Cells", new(170, 420), new(130, 130)).At(450, 40);
        foreach (var thing in Things)
        {
            var cell = Ui.Items(list).Child(thing);
            cell.Add<Picture>(dish => dish.Sprite = Sprites.Dish(Palette.Lilac, false));
            Ui.Icon(cell, "Icon", thing, 80);
        }
        // As large as the list itself, so the area for dragging matches what is seen.
        var over = list.Object.Add<BoxCollider>(box => box.Size = new(170, 420, 1));
        Ui.Items(list).Add<GridSnap>(snap => snap.m_DragCollider = over);
    }

    /// <summary>The one in the middle grows; a logo speaks the computer's language, a word hers; what is tapped goes.</summary>
    void Pictures()
    {
        var column = _sheet.Child("Column").Sized(100, 100).At(270, 0);
        // The column swings between 150 and -150, and its icons stand 150 apart, so each gets its
        // turn in the middle: at 150 the lowest, the hat, is at height 0.
        column.Add<UIAutoTransform>(travel =>
            travel.Position = new(new(270, 150, 0), new(270, -150, 0), 3, Ease.InOutSine, -1, BackAndForth: true));
        for (var i = -1; i <= 1; i++)
            Ui.Icon(column, "Thing", Things[i + 1], 90).At(0, i * 150).Object.Add<ItemBtnScrollFocus>();

        var logo = Ui.Icon(_sheet, "Logo", "star", 80).At(-560, 300);
        logo.Object.Add<GameLogoUILocalize>(picture =>
            (picture.m_Image, picture.m_English, picture.m_Chinese) = (logo, Sprites.Icon("snowman"), Sprites.Icon("heart")));
        Ui.Text(_sheet, "Word", "Settings", Ui.Heading).Sized(300, 60).At(-340, 300).Object.Add<GameUILocalizeView>();
        var gone = Ui.Button(_sheet, "Gone", "Go away", Palette.Coral).Sized(300, 76).At(-440, -80);
        // DestroySelf sits on the button's own object, so a press takes away the button and
        // nothing else.
        gone.Clicked += gone.Object.Add<DestroySelf>().KillPopup;
    }

    void Lesson()
    {
        // Must come first: it binds the signals and the jump data that the prompts, the lesson and
        // the buttons below rely on.
        LumoMainController.Instance!.AddModule<LessonModule>();
        Ui.Layer(_sheet, "Prompts").Add<JumpPromptControl>();
        var place = new SceneObject("Place", Transform).Add<BoxCollider>();
        // The same collider is the lesson's trigger area and what "She arrives" dispatches, so the
        // lesson can know the arrival as its own. "A lesson waits" turns NeedShow on and off.
        var lesson = _sheet.Add<JumpAreaIntro>(intro =>
            (intro._triggerArea, intro._fingerPromptMode, intro._screenTextId) =
                (place, FingerPromptMode.Tap, ScreenTextPromptId.TakeOff));
        Ui.Button(_sheet, "Lesson", "A lesson waits", Palette.Sky).Sized(300, 76).At(-440, 120).Clicked += () =>
            lesson.NeedShow = !lesson.NeedShow;
        Ui.Button(_sheet, "Arrive", "She arrives", Palette.Leaf).Sized(300, 76).At(-440, 20).Clicked +=
            () => LumoRoot.GetInstance<RoleEnterTriggerSignal>()!.Dispatch(place, false);
    }
}
