using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Ads;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Records;
using SnowTown.Kit.Sounds;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Services;
using SnowTown.Records;
using SnowTown.Shell.Sounds;
using SnowTown.Shell.Stars;
using SnowTown.Stories;
using SnowTown.Stories.Guides;

namespace SnowTown.Shell;

/// <summary>
/// The base of every scene's manager: brings the girl, plays the music, gives the star at the end and shows the way on.
/// </summary>
public abstract partial class GameGenericSceneBase : LumoGenericSceneBase
{
    const float NextButtonAppears = 1, NextButtonBreathes = 1;   // seconds
    const float NextButtonSwell = 1.1f;

    /// <summary>Where the way on leads while stars are missing for the free run.</summary>
    public LumoSceneID nextSceneId = LumoSceneID.Map;

    /// <summary>Hidden until the scene's goal is reached.</summary>
    public SceneObject? nextButton;

    [Inject] public LumoPopupClosedSignal popupCloseSignal { get; set; } = null!;
    [Inject] public LocationClosedSignal locationClosedSignal { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public FinishedStarCompleteSignal finishedStarCompleteSignal { get; set; } = null!;
    [Inject] public ILumoAudioData audioData { get; set; } = null!;
    [Inject] public UpdateRvStatusSignal refreshRvSignal { get; set; } = null!;
    [Inject] public LumoGlobalRecordModel GlobalRecordModel { get; set; } = null!;

    protected ProgressData progressData => LumoRoot.GetInstance<ProgressData>()!;

    /// <summary>Where a hand invites a child who doesn't know what to do.</summary>
    protected virtual SceneObject? WayOn => nextButton is { ActiveSelf: true } ? nextButton : null;

    /// <summary>A hand beyond the edge of the screen would lead nobody.</summary>
    protected virtual void BringIntoSight(SceneObject goal)
    {
    }

    /// <summary>False while the way on would lead her away in the middle of something.</summary>
    protected virtual bool MayGoOn => true;

    /// <summary>She may have left before her last star was shown, or the game was cut off.</summary>
    protected override void OnRegister()
    {
        base.OnRegister();
        if (StarOnItsWay.From is { } scene)
            CountStar(scene);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(finishedStarCompleteSignal, SceneComplete);
        Listen(locationClosedSignal, OnLocationClosed);
        Listen(popupCloseSignal, OnPopupClose);
        App.Paused += OnApplicationPause;
        App.Quitting += Flurry_SendAppClosed;
    }

    protected override void RemoveListeners()
    {
        App.Paused -= OnApplicationPause;
        App.Quitting -= Flurry_SendAppClosed;
        base.RemoveListeners();
    }

    protected override void OnUnRegister()
    {
        base.OnUnRegister();
        gameGlobalData.ShowRVCount = 0;
        LumoSignals.LumoCloseAllStoryDialog.Dispatch();
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        InitRoles();
    }

    /// <summary>Once a visit: the way on stays when somebody else takes her place.</summary>
    protected override void initUI()
    {
        base.initUI();
        SetNextButtonStatus(false);
    }

    // ---- music ----

    protected override void PlayStart()
    {
        base.PlayStart();
        Object.Add<Invitation>(invitation => (invitation.Goal, invitation.Pointed) = (WhatLeadsOn, BringIntoSight));
        PlaySceneBgMusic();
        Flurry_StartSceneDuration(gameGlobalData.IsSceneLock(CurSceneID));
        Flurry_SendSceneEntryState();
        Flurry_SendSceneEntryFromState();
    }

    SceneObject? WhatLeadsOn() =>
        LumoStoryDialogManager.Instance?.isUseMask == true ? null
        : LumoMainController.isPopupShowing ? WayOutOfPages
        : WayOn;

    /// <summary>
    /// A child who can't read has opened a page by chance, and doesn't know the cross. Some pages know a better way on.
    /// </summary>
    protected virtual SceneObject? WayOutOfPages =>
        SceneObject.FindAll<AppModalView>().LastOrDefault()?.Object is { } page && page.Get<Invitation>(Search.Below) == null
        ? page.GetAll<PressMotion>(Search.Below).FirstOrDefault(button => button.Object.Name == "CloseButton")?.Object
        : null;

    protected override void PlayEnd()
    {
        Flurry_EndSceneDuration(gameGlobalData.IsSceneLock(CurSceneID));
        base.PlayEnd();
    }

    protected void PlaySceneBgMusic() => LumoAudio.PlayBgMusic(((GameAudioData)audioData).GetSceneBgMusicName(m_SceneID));

    protected void ResumeBGMusic()
    {
        LumoAudio.StopBgMusic();
        if (!LumoAudio.IsOn)
        {
            LumoAudio.StopAll();
            return;
        }
        LumoAudio.MuteAll(false);
        PlaySceneBgMusic();
    }

    void OnLocationClosed(LocationResult result) => ResumeBGMusic();

    // ---- the star and the way on ----

    /// <summary>The scene's goal is reached: a star more, and the next button comes.</summary>
    protected virtual void SceneComplete()
    {
        SetNextButtonStatus(MayGoOn);
        CountStar(CurSceneID);
    }

    void CountStar(LumoSceneID scene)
    {
        progressData.AddSceneFinishStar(scene);
        var wasLocked = gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing);
        StarOnItsWay.Count(scene);
        Flurry_SendSceneComplete(scene, wasLocked);
    }

    /// <summary>It pops in with a sound, and then breathes.</summary>
    protected void SetNextButtonStatus(bool enable)
    {
        if (!nextButton.Exists() || nextButton.ActiveSelf == enable)
            return;
        nextButton.ActiveSelf = enable;
        if (!enable)
            return;
        nextButton.Transform.LocalScale = Vector3.Zero;
        LumoAudio.PlaySound(LumoAudioID.Button_Click_16, false);
        Tween.Scale(nextButton, Vector3.One, NextButtonAppears).With(Ease.OutElastic).Then(() =>
            Tween.Scale(nextButton, new(NextButtonSwell), NextButtonBreathes).With(Ease.InOutSine)
                .Repeat(-1, backAndForth: true));
    }

    protected virtual void EnterNextScene()
    {
        GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.From_Done_Click;
        LumoMainController.EnterScene(
            !gameGlobalData.FirstTimeFlowFinished ? LumoSceneID.Map
            : gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing)
                ? LumoMainController.CanEnter(nextSceneId) ? nextSceneId
                : LumoSceneID.Map
            : LumoSceneID.FreeStyleSkiing);
    }

    protected override void OnButtonClickWithButtonId(LumoUINormalButton button, LumoUIButtonID id)
    {
        base.OnButtonClickWithButtonId(button, id);
        if (id == LumoUIButtonID.Common_Complete)
            EnterNextScene();
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        StarOver3EnterFlurry();
    }

    // ---- what else a scene may answer ----

    /// <summary>Some popup has closed; the key says which.</summary>
    protected virtual void OnPopupClose(string key)
    {
    }

    /// <summary>The scene became free while it is open.</summary>
    protected virtual void OnUnLock() => StarOver3EnterFlurry();

    /// <summary>The window was minimised, or is back.</summary>
    protected virtual void Pause(bool isPause)
    {
        if (isPause)
            Flurry_SendAppClosed();
    }

    void OnApplicationPause(bool isPause)
    {
        Log.Info($"OnApplicationPauseStatus:{isPause}");
        if (!isPause)
            Run(RefreshRewards());
        Pause(isPause);
    }

    IEnumerator RefreshRewards()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        refreshRvSignal.Dispatch();
    }

    LumoSceneID CurSceneID => gameGlobalData.CurSceneID;
}
