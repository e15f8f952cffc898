using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.SkiJump.Data;
using SnowTown.Stories.FirstTime;

namespace SnowTown.Rankings.Lists;

/// <summary>
/// Lives on the map. It brings both boards up to date when she comes back to town, opens the list by itself when she has
/// another place or somebody has something to tell her there, and otherwise when she presses its button.
/// </summary>
public sealed class RankPopupControl : GameView
{
    public const string RankButton = "rankbutton";
    const string Popup = "Popup/RankPopup";
    const float AfterLookingRound = 2.7f;   // seconds: the map has moved along the street

    [Inject] public GLDControl gLDControl { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public FTUEControl ftueControl { get; set; } = null!;
    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public LumoSceneLoadingFinishSignal loadFinishedSignal { get; set; } = null!;

    GameMapSceneManager? _map;

    // A change of her place that she hasn't seen yet.
    public bool RunnerShow { get; set; }
    public bool SliderShow { get; set; }

    [Template("map/ranks")]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.RoundButton<LumoUINormalButton>(root, RankButton, "podium", Palette.Sky, 44)
            .At(Corner.BottomRight, 176, 72).ButtonKey = RankButton;
        var plate = Ui.Layer(root, "Places");
        MapRankTakeTurnsShow.Add(plate, "RunPlace", "slope", isForSki: true);
        MapRankTakeTurnsShow.Add(plate, "JumpPlace", "jump", isForSki: false);
        foreach (var badge in plate.Transform.Children)
            badge.Object.At(Corner.TopLeft, 250, 92);
        root.Add<RankPopupControl>();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(uiButtonClickSignal, OnUIButtonClick);
        Listen(loadFinishedSignal, () =>
        {
            if (Object.Active)
                Run(ShowNews());
        });
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.ActiveSelf = globalData.FirstTimeFlowFinished || recordStateModel.ShowCompleteTimes > 0
            || ftueControl.IsAwaitedAtTheList;
        _map = SceneObject.FindFirst<GameMapSceneManager>();
        if (Object.ActiveSelf)
            _map?.HideRank();
        RankItemData.Instance.IsLevelup();
        var ranks = gLDControl.RankUnit;
        ranks.CommitMainRoleRunnerScore(recordStateModel.FreeSkiRecord);
        GameCenterData.Instance.SendLeaderBoard((int)ranks.MainRoleRunnerScoreData.Score);
        if (ranks.IsRunnerScoreDirty)
        {
            ranks.RefreshRunnerRank();
            RunnerShow = IsNews(ranks.MainRoleRunnerScoreData);
        }
        if (ranks.IsSlideScoreDirty)
        {
            ranks.RefreshSlideRank();
            SliderShow = IsNews(ranks.MainRoleSlideScoreData);
        }
    }

    static bool IsNews(GLDRankScoreData player) => player.Ranking != player.LastRanking || player.Ranking == 1;

    bool HasNews => globalData.FirstTimeFlowFinished
        && (RunnerShow || SliderShow || (ftueControl.CanShowRankStory() && !globalData.isSkipStory));

    bool IsFree => !LumoMainController.isPopupShowing && LumoMainController.sceneSwitchControl == null && Interface.Enabled
        && _map is not { IsCountingStars: true };

    /// <summary>Who waits for her at the list also waits until she has closed what lies over it.</summary>
    IEnumerator ShowNews()
    {
        if (!ftueControl.IsAwaitedAtTheList && !HasNews)
            yield break;
        _map?.IsCalledToTheList = true;
        yield return Wait.Seconds(AfterLookingRound);
        yield return Wait.Until(() => IsFree);
        if (ftueControl.IsAwaitedAtTheList || HasNews)   // she has come back to it from a jump
            ShowRankPopup(null);
    }

    void OnUIButtonClick(LumoUINormalButton button)
    {
        if (!button.UseButtonID && button.ButtonKey == RankButton && _map is { IsCanDrag: true })
            ShowRankPopup(null);
    }

    /// <param name="jump">Not null: the ski jump's list first.</param>
    public void ShowRankPopup(string? jump)
    {
        if (LumoMainController.ShowPopup<RankPopup>(Popup) is { } popup)
            popup.BeginsWithJumps = jump != null || (SliderShow && !RunnerShow);
    }
}
