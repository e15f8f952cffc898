using SnowTown.Characters.Faces;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Stories.FirstTime;

namespace SnowTown.Shell.Map;

/// <summary>The town between all activities: she looks round, taps a house, and goes in.</summary>
public sealed partial class GameMapSceneManager : GameGenericSceneBase
{
    const float OpeningPan = 350, PanSeconds = 2.5f;   // units to each side of the middle
    const float FurthestPull = 0.1f;   // of the way that the map can be moved
    const int StarsOfFirstRun = 1, StarsOfLaterRuns = 3;

    public const string ProfileButton = "OpenProfile";

    /// <summary>Straight to the free run, whatever her stars.</summary>
    public const string RunnerButton = "GoRunner";

    static readonly Key[] FanKeys = [Key.Q, Key.W, Key.E, Key.R, Key.T];

    MapHouseButton[] buttons = [];
    Vector3 m_LastContentPos;
    bool isCanClickBtn, isCanDrag, mainSceneIsLock;
    bool _hasLookedRound;
    Routine? _stars;   // fly, and open the slope

    [Inject] public GuideToEnterSceneSignal guideToEnterSceneSignal { get; set; } = null!;
    [Inject] public LumoLanguageUpdateSingal languageUpdateSignal { get; set; } = null!;
    [Inject] public ShapingNameChangeSignal shapingNameChangeSignal { get; set; } = null!;
    [Inject] public FTUEControl ftueContorl { get; set; } = null!;

    public SceneObject m_MapBuildingParent { get; set; } = null!;
    public ScrollView m_ScrollRect { get; set; } = null!;
    internal MapBar Bar { get; set; } = null!;
    internal SlopeLife Slope { get; set; } = null!;

    /// <summary>The map follows the finger, and its buttons answer.</summary>
    public bool IsCanDrag
    {
        get => isCanDrag;
        set => isCanDrag = Bar.Privacy.Enabled = value;
    }

    /// <summary>Set by the list of skiers when it will open by itself. Until she has seen it no house takes her away.</summary>
    public bool IsCalledToTheList { get; set; }

    public bool IsCountingStars => _stars is { Running: true };

    Transform Map => m_MapBuildingParent.Transform;

    protected override void OnRegister()
    {
        base.OnRegister();
        SetStarGoal();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(guideToEnterSceneSignal, OnGuideButtonClick);
        Listen(languageUpdateSignal, UpdateRank);
        Listen(shapingNameChangeSignal, ChangeName);
        m_ScrollRect.Moved += OnScrollValueChange;
    }

    protected override void RemoveListeners()
    {
        m_ScrollRect.Moved -= OnScrollValueChange;
        base.RemoveListeners();
    }

    /// <summary>The first run wants one star, all others three. What she has won stays hers.</summary>
    void SetStarGoal() => recordStateModel.maxStar =
        recordStateModel.ShowCompleteTimes != 0 || recordStateModel.FlowStep == FirstStep.HasSkied
            ? StarsOfLaterRuns
            : StarsOfFirstRun;

    protected override void initCharacter()
    {
        base.initCharacter();
        CurRole.Animation.SetAnimatorController("MapAnimator");
        Run(TakeCharacterAvatarImage());
    }

    protected override void initUI()
    {
        base.initUI();
        InitMapUIs();
        UpdateRank();
        Bar.Name.Text = gameGlobalData.curRoleInfos.name;
        Bar.Videos.ActiveSelf = gameGlobalData.FirstTimeFlowFinished;   // from her first jumps on
        ShowStars(StarsShownLast);
        Map.LocalPosition = new(-OpeningPan, 0, 0);
        if (progressData.SceneFinishStar.Select(ButtonOf).FirstOrDefault(winner => winner is { IsInSight: false }) is { } far)
            Map.LocalPosition = new(InTheMiddle(far), 0, 0);   // she sees its star leave
        m_ScrollRect.Enabled = false;
        ComeBackFromVideo();
    }

    void InitMapUIs()
    {
        mainSceneIsLock = gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing);
        buttons = [.. m_MapBuildingParent.GetAll<MapHouseButton>(Search.Below)];
        foreach (var button in buttons)
        {
            button.onButtonClick = OnMapButtonClick;
            if (gameGlobalData.IsSceneLock(button.m_SceneID)
                || (button.m_SceneID == LumoSceneID.FreeStyleSkiing && IsLastStarComing))
                Lock(button);
        }
        if (gameGlobalData.FrontSceneID == LumoSceneID.FreeStyleSkiing)
            TellLock();
    }

    void Lock(MapHouseButton button)
    {
        button.Lock(recordStateModel.maxStar);
        if (button.m_SceneID == LumoSceneID.FreeStyleSkiing)
            Slope.Close();
    }

    void TellLock()
    {
        if (gameGlobalData.FirstTimeFlowFinished)
            LumoFlurry.LogEvent(mainSceneIsLock ? "Main_Scene_Lock" : "Main_Scene_Unlocked");
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        var calling = recordStateModel.FlowStep == FirstStep.Invited
            ? ButtonOf(NextHouse)
            : IsLastStarComing ? ButtonOf(LumoSceneID.FreeStyleSkiing) : null;
        _stars = Run(MapStarAnimation());
        Run(MapAnimation(calling));
        checkFirstFlowFinish();
    }

    void checkFirstFlowFinish()
    {
        if (!gameGlobalData.FirstTimeFlowFinished || GlobalRecordModel.FirstTimeFlowOver)
            return;
        GlobalRecordModel.FirstTimeFlowOver = true;
    }

    /// <summary>
    /// Once along the street, so that she sees what there is, and to the house that waits for her. Not when she has only
    /// watched a jump.
    /// </summary>
    IEnumerator MapAnimation(MapHouseButton? calling)
    {
        if (IsGuided && ButtonOf(FirstWay) is { } house)
        {
            foreach (var won in progressData.SceneFinishStar)   // each star waits until its house is seen
                if (ButtonOf(won) is { } winner)
                {
                    GoTo(winner);
                    yield return Wait.Seconds(GuideWait);
                }
            yield return _stars;
            yield return LeadTo(house);
            yield break;
        }
        if (!changePos)
        {
            Tween.MoveAxis(m_MapBuildingParent, Axis.X, calling != null ? InTheMiddle(calling) : OpeningPan, PanSeconds);
            yield return Wait.Seconds(PanSeconds);
            if (recordStateModel.FlowStep == FirstStep.Invited)
                Invite(NextHouse);
            else if (recordStateModel.FlowStep < FirstStep.Over && !ftueContorl.IsAwaitedAtTheList)
                Invite(FirstWay);
        }
        _hasLookedRound = true;
        if (!ftueContorl.IsAwaitedAtTheList && !IsCalledToTheList)
            Release();
    }

    void Release()
    {
        IsCanDrag = isCanClickBtn = m_ScrollRect.Enabled = true;
        _called = null;
        foreach (var button in buttons)
            button.HasBubble = true;
        if (_hand.Exists())
            BringIntoSight(_hand!.Transform.Parent!.Object);   // she was invited while the map still moved
    }

    /// <summary>For testers: the keys Q to T bring the fans of the first to the fifth run.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (Pointers.All.Count > 0)
            _pan.Cancel();
        if (!App.IsDeveloper)
            return;
        for (var i = 0; i < FanKeys.Length; i++)
            if (Keys.Pressed(FanKeys[i]))
            {
                gameGlobalData.SetContestScore(i + 1);
                Log.Info($"赋值{"一二三四五"[i]}级粉丝");
            }
    }

    // ---- moving the map ----

    /// <summary>It gives way a little beyond its ends, no further than the town is built.</summary>
    void OnScrollValueChange(Vector2 place)
    {
        if (place.X is > 1 + FurthestPull or < -FurthestPull)
        {
            Map.LocalPosition = m_LastContentPos;
            m_ScrollRect.Inertia = false;
        }
        else if (place.X is > 0 and < 1)
        {
            m_ScrollRect.Inertia = true;
        }
        m_LastContentPos = Map.LocalPosition;
    }

    // ---- who she is ----

    public void UpdateRank()
    {
        var rank = recordStateModel.CharacterLastIndex;
        if (rank <= 3)
            Bar.Medal.Sprite = Sprites.Icon(rank switch { 1 => "first", 2 => "second", _ => "third" });
        Bar.Medal.Enabled = rank <= 3;   // behind them nobody wins one
        Bar.Rank.Text = rank <= 3 ? "" : RankText.Of(rank);
    }

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        base.OnButtonClickWithButtonName(button, pButtonName);
        if (!IsCanDrag)
            return;
        if (pButtonName == VideoButton)
            LumoMainController.ShowPopup(VideoPopup);
        if (pButtonName == ProfileButton)
            OpenProfile();
        if (pButtonName == RunnerButton)
            LumoMainController.EnterScene(LumoSceneID.FreeStyleSkiing);
    }

    static void OpenProfile() => LumoMainController.ShowPopup("ProfilePopup");

    /// <summary>Her places on the lists stand there instead.</summary>
    public void HideRank() => Bar.Medal.Object.ActiveSelf = Bar.Rank.Object.ActiveSelf = false;

    public void ChangeName(string name) => Bar.Name.Text = name;

    /// <summary>Her face as she looks today.</summary>
    public Texture? Portrait => Bar.Portrait.Texture;
}
