/*
 * Chains the flights of a visit by signals. IntorStart plays the first flight; each
 * CutscenePlayWillEndSignal comes to OnCutscenePlayWillEnd, which counts it and plays another or
 * moves on, depending on _playStep. After the arena flights SwitchStep leads to the first hill,
 * and after a hill's flights a transition leads to the waiting camera. Once the screen is covered,
 * OnTransitionPlayIn starts the jump and puts her in place. The skip flag cuts this chain short
 * until GamePlayStart clears it.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tools;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Cutscenes;

namespace SnowTown.SkiJump;

// The flights of the camera. One tap skips all of them up to the next jump.
public sealed partial class JumpSceneManager
{
    const int _introTotalCount = 3;
    const float TitleAfter = 1, PoseAfter = 1;

    CutsceneFromToPoint? _currCutsceneFromToPoint;
    bool _isFirstCutscenePlayed, _isCutsceneShouldSkiped, _isCurrHillTitleShowed;
    int _introShowCount, _gamePlayCutsceneShowCount;
    LumoRandomIdGenerator _introIdGenerator = null!;
    Transform? _currTransitionToTrans;
    Action? _currTransitionInAction;

    /// <summary>Flights over the arena: some of them begin a visit, in any order.</summary>
    public CutsceneFromToPoint[] _introFromToPoints = [];

    [Inject] public PlayCutsceneSignal PlayCutsceneSignal { get; set; } = null!;
    [Inject] public CutscenePlayWillEndSignal CutscenePlayWillEndSignal { get; set; } = null!;
    [Inject] public StopCutsceneSignal StopCutsceneSignal { get; set; } = null!;
    [Inject] public PlayTransitionSignal PlayTransitionSignal { get; set; } = null!;
    [Inject] public TransitionPlayInSignal TransitionPlayInSignal { get; set; } = null!;
    [Inject] public ShowHillTitleSignal ShowHillTitleSignal { get; set; } = null!;

    /// <summary>
    /// Five flights end after three, two after two. The check comes only after a flight, so there
    /// has to be at least one.
    /// </summary>
    bool IsIntroEnd => _isCutsceneShouldSkiped || _introShowCount >= Math.Min(_introTotalCount, _introFromToPoints.Length);
    bool IsGamePlayCutsceneEnd =>
        _isCutsceneShouldSkiped || _gamePlayCutsceneShowCount >= _currHillInfo!._cutsceneFromToPoints.Length;

    public void SkipCutscene()
    {
        if (_currCutsceneFromToPoint is not { } current || _isCutsceneShouldSkiped)
            return;
        // Set before the end is reported, because the checks further on read it. A skip in the
        // arena so passes the first hill's flight as well and goes straight to its transition.
        _isCutsceneShouldSkiped = true;
        StopCutsceneSignal.Dispatch(null);
        OnCutscenePlayWillEnd(current);
    }

    void IntorStart()
    {
        // Measures during the flights; InitPlay ends it and uses the result to decide whether to
        // thin out the arena.
        _optimizer.StartDetectFPS();
        LumoAudio.RestartBgMusic(LumoAudioID.bgm_skiJump);
        Control.PreloadAudio.PreloadRoleAudios();
        _introShowCount = 0;
        _introIdGenerator = new(_introFromToPoints.Length);
        PlayIntroCutscene();
    }

    void PlayIntroCutscene() => PlayCutscene(_introFromToPoints[_introIdGenerator.RandomId]);

    void PlayGamePlayCutscene()
    {
        var flights = _currHillInfo!._cutsceneFromToPoints;
        PlayCutscene(flights[_gamePlayCutsceneShowCount]);
        ShowCurrHillTitle();
        // She poses during the last flight only, one second after it begins.
        if (_gamePlayCutsceneShowCount == flights.Length - 1)
            Run(Kit.LumoWait.WaitForTime(PoseAfter, Control.CurrRole.ShowPose));
    }

    /// <summary>Only the first flight of a visit begins without a fade.</summary>
    void PlayCutscene(CutsceneFromToPoint fromToPoint)
    {
        _currCutsceneFromToPoint = fromToPoint;
        PlayCutsceneSignal.Dispatch(fromToPoint, _isFirstCutscenePlayed);
        _isFirstCutscenePlayed = true;
    }

    void OnCutscenePlayWillEnd(CutsceneFromToPoint fromToPoint)
    {
        // Ends of flights that are no longer current are dropped, so a flight that was skipped or
        // cut off by a restart can't count twice.
        if (_currCutsceneFromToPoint != fromToPoint)
            return;
        // Emptied before the next step, which may store a new flight here. Afterwards it would
        // wipe that one, and its end would be ignored.
        _currCutsceneFromToPoint = null;
        if (_playStep == PlayStep.GamePlay)
            OnHillCutsceneEnd();
        else
            OnIntroCutsceneEnd();
    }

    void OnIntroCutsceneEnd()
    {
        _introShowCount++;
        if (IsIntroEnd)
            SwitchStep(PlayStep.GamePlay);
        else
            PlayIntroCutscene();
    }

    void OnHillCutsceneEnd()
    {
        _gamePlayCutsceneShowCount++;
        if (!IsGamePlayCutsceneEnd)
        {
            PlayGamePlayCutscene();
            return;
        }
        _currHillInfo!.cameraStartPoint.Object.Get<ObjectLook>()?.Enabled = true;
        // Needed when the flights were skipped and no title has come yet; otherwise the flag
        // inside makes it do nothing.
        ShowCurrHillTitle();
        PlayTransition(_currHillInfo.cameraStartPoint, GamePlayStart);
    }

    /// <summary>Once a hill.</summary>
    void ShowCurrHillTitle()
    {
        if (_isCurrHillTitleShowed)
            return;
        _isCurrHillTitleShowed = true;
        // Kept in a local, so the title after the wait is that of the hill it was asked for.
        var type = _currHillInfo!._hillType;
        Run(Kit.LumoWait.WaitForTime(TitleAfter, () => ShowHillTitleSignal.Dispatch(type)));
    }

    void PlayTransition(Transform to, Action whenCovered)
    {
        (_currTransitionToTrans, _currTransitionInAction) = (to, whenCovered);
        PlayTransitionSignal.Dispatch(to);
    }

    void OnTransitionPlayIn(Transform to)
    {
        if (_currTransitionToTrans == to)
        {
            // The action runs before the fields are emptied, so it must not start another
            // transition itself: that one would be forgotten.
            _currTransitionInAction?.Invoke();
            (_currTransitionToTrans, _currTransitionInAction) = (null, null);
        }
        // Also reached when the covered place is not the awaited one; InitPlay's own flag lets it
        // work once for each start on a hill.
        if (_playStep == PlayStep.GamePlay)
            InitPlay();
    }
}
