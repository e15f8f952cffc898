/*
 * Sets up what a full visit to the ski jump shares, on top of the bindings of its base class. Each
 * Init method calls the base first and then adds its own: signals for play mode, prompts and
 * titles, the config, touch handling and the cutscene module. The current control registers itself
 * here and is let go again through UnRegisterControl.
 */
using SnowTown.Kit;
using SnowTown.Kit.Touch;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Cutscenes;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump;

/// <summary>Every visit to the ski jump begins afresh.</summary>
public sealed class JumpSceneModule : JumpSceneModuleBase
{
    /// <summary>None before the scene has been built.</summary>
    public JumpControl? Control { get; private set; }

    public override void RegisterControl(JumpControlBase control)
    {
        base.RegisterControl(control);
        // Another kind of control is kept by the base alone, and Control stays as it was.
        if (control is JumpControl jump)
            Control = jump;
    }

    public override void UnRegisterControl(JumpControlBase control)
    {
        // A control that leaves late must not clear a newer one that has already taken its place.
        if (Control == control)
            Control = null;
        base.UnRegisterControl(control);
    }

    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<GamePlayModeChangeSignal>();
        Bind<PauseGamePlaySignal>();
        Bind<ShowBubbulePromptSignal>();
        Bind<ShowFingerPromptSignal>();
        Bind<HideFingerPromptSignal>();
        Bind<ShowScreenTextPromptSignal>();
        Bind<HideScreenTextPromptSignal>();
        Bind<ShowHillTitleSignal>();
        Bind<HideHillTitleSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        var config = new JumpConfigData();
        // One object under two types, so whoever asks for the base data gets the same config as
        // whoever asks for the full one.
        BindValue<JumpConfigBaseData>(config);
        BindValue(config);
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        BindValue(this);
        var touch = LumoLoad.GetOrAddComponent<LumoTouchPriorityControl>(Object);
        touch.SetGesturePriorities(LumoGestureType.Swipe, [LumoGestureType.Drag]);
        BindValue(touch);
    }

    protected override void InitSubModules()
    {
        base.InitSubModules();
        BindSubModule<CutsceneModule>();
    }
}
