using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Shell.Following;
using SnowTown.SkiJump.Cutscenes;

namespace SnowTown.SkiJump;

/// <summary>The ski jump arena with everybody and everything in it.</summary>
static class JumpScene
{
    [Scene("Jump")]
    static void Build()
    {
        var control = new SceneObject("JumpControl");
        var stage = new JumpStage(control);
        var sheet = Ui.Sheet("Canvas_UI");
        var jumper = JumpStage.Jumper<JumpRole>("Jumper");
        var replay = JumpStage.Jumper<JumpReplayRole>("Replay");
        var wind = control.Add<JumpWind>();
        var interaction = AddInteraction(control, sheet);
        control.Add<JumpControl>(c =>
        {
            (c._currRole, c._replayRole, c._wind, c._interaction) = (jumper, replay, wind, interaction);
            (c._roleRecorder, c._preloadAudio) = (control.Add<JumpRoleRecorder>(), control.Add<JumpPreloadAudio>());
            c._npcGroupTrans = control.Child("Audience").Transform;
        });
        AddManager(stage, sheet, jumper.Transform);
    }

    static JumpInteraction AddInteraction(SceneObject control, SceneObject sheet)
    {
        Ui.Layer(sheet, "Prompts").Add<JumpPromptControl>();
        var (screens, mask, popups) = (Ui.Layer(sheet, "Screens"), Ui.Dim(sheet, "Mask", 0), Ui.Layer(sheet, "Popups"));
        mask.Object.ActiveSelf = false;
        var pause = Ui.PauseButton<LumoUINormalButton>(sheet, set: button => button.ButtonID = LumoUIButtonID.Jump_Pause);
        pause.Object.ActiveSelf = false;
        return control.Add<JumpInteraction>(i =>
        {
            (i._uiParent, i._popupParent, i._popupMaskTrans, i._pauseButton) = (screens.Transform, popups.Transform, mask, pause);
            i._intros = AddIntros(control);
        });
    }

    static JumpIntro[] AddIntros(SceneObject control) =>
    [
        control.Add<JumpIntro>(i => Teach(i, IntroId.SpeedUp, FingerPromptMode.Hold, ScreenTextPromptId.SpeedUp)),
        control.Add<JumpTakeOffIntro>(i => Teach(i, IntroId.TakeOff, FingerPromptMode.Tap, ScreenTextPromptId.TakeOff)),
        control.Add<JumpBalanceIntro>(i => Teach(i, IntroId.Balance, FingerPromptMode.Hold, ScreenTextPromptId.KeepBalance)),
    ];

    static void Teach(JumpIntro intro, IntroId id, FingerPromptMode finger, ScreenTextPromptId text) =>
        (intro._introId, intro._fingerPromptMode, intro._screenTextId) = (id, finger, text);

    static void AddManager(JumpStage stage, SceneObject sheet, Transform jumper)
    {
        var manager = new SceneObject("SceneManager");
        var start = new SceneObject("CameraStart");
        start.Add<ObjectFollow>(follow =>
        {
            (follow.Target, follow.Offset, follow._followDumpping.Used) = (jumper, new(-1.5f, 2, -4), false);
            follow._lookOffset = new(0, 0.8f, 1);
        });
        var rig = new SceneObject("Flight");
        var place = rig.Child("Turn").Child("Tilt").Child("Place").Add<Cameras.RigLens>();
        rig.Add<CameraFlight>(flight =>
        {
            flight.Place = place;
            flight.Keys = [new(0, new(-40, 90, 260), new(0, 60, 40)), new(1.5f, new(-20, 100, 250), new(0, 60, 40))];
        });
        var mask = Ui.Picture(sheet, "Fade", null, 1, 1).Filling();
        (mask.Color, mask.Enabled) = (Color.Clear, false);
        manager.Add<CutsceneControl>(c =>
        {
            c._targetCamera = stage.Camera;
            c._tweenCutscenes =
            [
                new() { _fromToPoint = new(CameraPoint.Intro0Start, CameraPoint.Intro0End), _targetTrans = place.Transform, _tweenRootGo = rig, _exitTime = 0.1f },
            ];
            c._fadeTransitions = [new() { _fadeMask = mask }];
        });
        manager.Add<JumpSceneManager>(m =>
        {
            (m.BackSceneID, m._optimizer) = (LumoSceneID.Map, manager.Add<SceneOptimizer>());
            m._introFromToPoints = [new(CameraPoint.Intro0Start, CameraPoint.Intro0End)];
            m._hillInfos = [.. Enum.GetValues<HillType>().Skip(1).Select(type => new HillInfo
            {
                _hillType = type, cameraStartPoint = start.Transform,
                _cutsceneFromToPoints = [new(CameraPoint.Intro0Start, CameraPoint.Intro0End)],
            })];
        });
    }
}
