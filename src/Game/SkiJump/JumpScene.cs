/*
 * Creates the objects of the arena and ties them together by filling their public fields. Build
 * goes from the stage and the two jumpers to wind and interaction, then to JumpControl, which
 * needs all of these, and last to cameras and manager. Components for the jump itself sit on the
 * control object, those for the order of the visit on the manager object. The helpers each add one
 * group and give back only what Build has to pass on.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Cutscenes;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Sounds;
using SnowTown.SkiJump.Videos;

namespace SnowTown.SkiJump;

/// <summary>The ski jump arena with everybody and everything in it.</summary>
static class JumpScene
{
    const float FullSpeedAt = 23;   // metres along every hill

    /// <summary>How their names begin: what slow computers leave out.</summary>
    static readonly string[] Decoration = ["Balloon", "House", "Huts", "Woods"];

    [Scene("Jump")]
    static void Build()
    {
        var control = new SceneObject("JumpControl");
        var stage = new JumpStage(control);
        var sheet = Ui.Sheet("Canvas_UI");
        var jumper = JumpStage.Jumper<JumpRole>("Jumper");
        var replay = JumpStage.Jumper<JumpReplayRole>("Replay");
        var manager = new SceneObject("SceneManager");
        // Comes before AddManager, which takes its flights from JumpFlights.
        JumpFlights.Build(manager, sheet, stage.Camera, stage.Hills);
        var wind = control.Add<JumpWind>();
        var interaction = AddInteraction(control, sheet);
        var jumps = control.Add<JumpControl>(c =>
        {
            (c._currRole, c._replayRole, c._wind, c._interaction) = (jumper, replay, wind, interaction);
            (c._roleRecorder, c._preloadAudio) = (control.Add<JumpRoleRecorder>(), control.Add<JumpPreloadAudio>());
            c._npcGroupTrans = control.Child("Audience").Transform;
        });
        // Needs the finished JumpControl and both jumpers, so it can't move further up.
        stage.ComeAlive(jumps, jumper, replay);
        JumpRoleInfoMeter.Add(sheet, jumper);
        AddCameras(control, stage, jumper, replay);
        AddManager(manager, stage);
    }

    static void AddCameras(SceneObject control, JumpStage stage, JumpRole jumper, JumpReplayRole replay)
    {
        var camera = stage.Camera.Transform;
        JumpCameras.Build(control, stage, jumper, replay);
        control.Add<TouchDown>(blow => (blow.Camera, blow.Jumpers) = (camera, [jumper, replay]));
        var fullSpeed = control.Child("FullSpeed");
        fullSpeed.Transform.Position = new(0, 0, FullSpeedAt);
        // A trigger lets her pass through. The slab is so wide and high that she meets it on
        // whichever hill she jumps; along the hill it reaches only from 22.25 to 23.75.
        var area = fullSpeed.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(300, 400, 1.5f), true));
        control.Add<JumpCameraEffect>(effect => (effect._targetCameraTrans, effect._fullSpeedAreaCollider) = (camera, area));
    }

    static JumpInteraction AddInteraction(SceneObject control, SceneObject sheet)
    {
        WindMeterLook.Add(sheet);
        Ui.Layer(sheet, "Prompts").Add<JumpPromptControl>();
        // The tuple is evaluated from left to right, and that sets the order on the sheet: the
        // mask comes after the screens and before the popups, so it can dim the first without
        // covering the second.
        var (screens, mask, popups) = (Ui.Layer(sheet, "Screens"), Ui.Dim(sheet, "Mask", 0), Ui.Layer(sheet, "Popups"));
        // Mask and pause button begin switched off; JumpInteraction holds both.
        mask.Object.ActiveSelf = false;
        var pause = Ui.PauseButton<LumoUINormalButton>(screens, set: button => button.ButtonID = LumoUIButtonID.Jump_Pause);
        pause.Object.ActiveSelf = false;
        return control.Add<JumpInteraction>(i =>
        {
            (i._uiParent, i._popupParent, i._popupMaskTrans, i._pauseButton) = (screens.Transform, popups.Transform, mask, pause);
            (i._intros, i._hillTitlePrefab) = (AddIntros(control), Resources.Get<ObjectTemplate>("jump/jump_hill_title"));
        });
    }

    /// <summary>
    /// One lesson for each flag of IntroId. The first needs no more than the base class; the other
    /// two have classes of their own. All share Teach, so a new lesson needs its own flag, a hand
    /// and a line.
    /// </summary>
    static JumpIntro[] AddIntros(SceneObject control) =>
    [
        control.Add<JumpIntro>(i => Teach(i, IntroId.SpeedUp, FingerPromptMode.Hold, ScreenTextPromptId.SpeedUp)),
        control.Add<JumpTakeOffIntro>(i => Teach(i, IntroId.TakeOff, FingerPromptMode.Tap, ScreenTextPromptId.TakeOff)),
        control.Add<JumpBalanceIntro>(i => Teach(i, IntroId.Balance, FingerPromptMode.Hold, ScreenTextPromptId.KeepBalance)),
    ];

    static void Teach(JumpIntro intro, IntroId id, FingerPromptMode finger, ScreenTextPromptId text) =>
        (intro._introId, intro._fingerPromptMode, intro._screenTextId) = (id, finger, text);

    static void AddManager(SceneObject manager, JumpStage stage) => manager.Add<JumpSceneManager>(m =>
    {
        (m.BackSceneID, m.nextSceneId, m._optimizer) = (LumoSceneID.Map, LumoSceneID.Spa, manager.Add<SceneOptimizer>());
        // Looks only at direct children of the place and compares the beginning of the name, case
        // included: "Woods2" would match, "woods" would not. Renaming such an object takes it off
        // the list.
        m._optimizer._disableGoes = [.. stage.Place.Transform.Children.Select(thing => thing.Object)
            .Where(thing => Array.Exists(Decoration, name => thing.Name.StartsWith(name, StringComparison.Ordinal)))];
        m._introFromToPoints = JumpFlights.Intros;
        // One entry for each hill, keyed later by its type. The manager plays the flight at index
        // 0 without asking for the length, so the list must not be empty.
        m._hillInfos = [.. stage.Hills.Select(hill => new HillInfo
        {
            _hillType = hill.HillType, cameraStartPoint = JumpCameras.AddWaitingPlace(hill),
            _cutsceneFromToPoints = [JumpFlights.On(hill.HillType)],
        })];
    });
}
