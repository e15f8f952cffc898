using SnowTown.Characters.Equipment;
using SnowTown.Kit;
using SnowTown.Records;
using SnowTown.Shell;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump;

/// <summary>The order of a visit: flights over the arena, then three hills, each with its flight, its card and a jump.</summary>
public sealed partial class JumpSceneManager : GameGenericSceneBase
{
    enum PlayStep
    {
        None = 0,
        Intro = 1,
        GamePlay = 2,
    }

    readonly Dictionary<HillType, HillInfo> _hillInfoDic = [];
    PlayStep _playStep;
    HillInfo? _currHillInfo;
    bool _isPlayShouldInited;
    Transform? _charactersParent;
    BorrowedClothes? _clothes;

    // Given by the scene.
    public HillInfo[] _hillInfos = [];
    public SceneOptimizer _optimizer = null!;

    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;

    /// <summary>Where a game begins, also after a restart.</summary>
    public HillType startHillType { get; private set; } = HillType.Small;

    JumpControl Control => SceneModule.Control!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(CutscenePlayWillEndSignal, OnCutscenePlayWillEnd);
        Listen(TransitionPlayInSignal, OnTransitionPlayIn);
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        _charactersParent = CurRole.Transform.Parent;
        _clothes = BorrowedClothes.For(CurRole, shapingRoleData);
    }

    protected override void cleanCharacter()
    {
        JumpRoleBase.GiveBack(CurRole, _charactersParent);
        Control.CurrRole.Clean();   // no step more, or it would change her again
        _clothes?.Return();
        base.cleanCharacter();
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        startHillType = HillType.Small;
        foreach (var info in _hillInfos)
            _hillInfoDic.TryAdd(info._hillType, info);
        Control.Init();
        SwitchStep(PlayStep.Intro);
    }

    void SwitchStep(PlayStep step)
    {
        if (step == _playStep)
            return;
        _playStep = step;
        if (step == PlayStep.GamePlay)
            GamePlayInitOnHill(startHillType);
        else
            IntorStart();
    }

    // ---- the hills ----

    public void GamePlayInitOnHill(HillType hillType)
    {
        if ((_currHillInfo = _hillInfoDic.GetValueOrDefault(hillType)) == null)
            return;
        (_isPlayShouldInited, _isCurrHillTitleShowed, _gamePlayCutsceneShowCount) = (true, false, 0);
        if (_isCutsceneShouldSkiped)
            OnHillCutsceneEnd();
        else
            PlayGamePlayCutscene();
    }

    /// <summary>After the last hill nothing follows.</summary>
    public void GamePlayStartNext()
    {
        if (_currHillInfo?._hillType != HillType.Large)
            GamePlayInitOnHill((_currHillInfo?._hillType ?? HillType.None) + 1);
    }

    /// <summary>Straight to a hill, also to one where she has jumped already.</summary>
    public void GamePlayRestart(HillType hill)
    {
        Control.GamePlayPause(pause: false, force: true);
        Control.ResetResult(hill);
        (_playStep, _isCutsceneShouldSkiped, _currCutsceneFromToPoint) = (PlayStep.GamePlay, true, null);
        GamePlayInitOnHill(hill);
    }

    /// <summary>Developers reach a hill by its number.</summary>
    protected override void OnFrame()
    {
        if (!App.IsDeveloper)
            return;
        for (var hill = HillType.Small; hill <= HillType.Large; hill++)
            if (Keys.Pressed(Key.Number0 + (int)hill))
                GamePlayRestart(hill);
    }

    void GamePlayStart()
    {
        _isCutsceneShouldSkiped = false;
        Control.PlayStart();
    }

    /// <summary>The screen is covered: she takes her place.</summary>
    void InitPlay()
    {
        if (!_isPlayShouldInited)
            return;
        _isPlayShouldInited = false;
        _optimizer.EndDetectFPS();
        if (Control.UseFullTakeOffArea = _optimizer.ShouldOptimized)
            _optimizer.Optimize();
        Control.PlayInitOnHill(_currHillInfo!._hillType);
    }

    // ---- the way out ----

    protected override void OnBackButtonClick() => Control.ShowPausePopup();

    /// <summary>On to the next scene when at least one jump counted, otherwise back.</summary>
    public void GamePlayEnd(bool finish)
    {
        if (finish)
            EnterNextScene();
        else
            EnterBackScene();
    }

    void EnterBackScene()
    {
        Control.GamePlayPause(pause: false, force: true);
        base.OnBackButtonClick();
    }

    /// <summary>After her first jumps somebody waits for her in the town.</summary>
    LumoSceneID WayOut => recordStateModel.FlowStep == FirstStep.Over && !gameGlobalData.isSkipStory
        ? LumoSceneID.Map
        : nextSceneId;

    /// <summary>Straight on, however many stars there are; she never stays behind in an empty arena.</summary>
    protected override void EnterNextScene()
    {
        Control.GamePlayPause(pause: false, force: true);
        GameGlobalData.m_SpecialSceneEntryFrom = SceneEntryFrom.From_Done_Click;
        LumoMainController.EnterScene(LumoMainController.CanEnter(WayOut) ? WayOut : BackSceneID);
    }
}
