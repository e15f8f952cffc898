using SnowTown.Look;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.Stories;
using SnowTown.Stories.FirstTime;

namespace SnowTown.Rankings.Lists;

// Beside the list others tell her something, and it makes room for them.
public sealed partial class RankPopup
{
    const float Aside = 178, PanelY = -18, MovesRate = 9, NarrowScreen = 1200, NarrowSize = 0.72f;
    const float NamesAside = 440;   // on a narrow screen: what the speaker would hide there
    const float NameIsHeard = 2;   // seconds after the reporter has come

    bool _isTelling;

    /// <summary>On her first evening the list shows her the way on; who closes it too early would never hear of it.</summary>
    bool _mustListen;
    float _aside;

    [Inject] public FTUEControl ftueControl { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    protected override bool OnBackButtonPress() => _mustListen || base.OnBackButtonPress();

    void ShowRankStory(bool hasRisen)
    {
        if (_isTelling)
            return;
        _isTelling = true;
        var step = recordStateModel.FlowStep;
        if (ftueControl.IsAwaitedAtTheList)
        {
            if (step == FirstStep.HasSkied)
                LumoFlurry.LogEvent("FirstTimeFlow_12_ranking_open");
            ftueControl.ProcessCheckStory(null, () => EndStory(step));
            Run(HopAtHerName());
            return;
        }
        var runner = Ranks.MainRoleRunnerScoreData;
        ftueControl.RunnerRankChange = runner.Ranking - runner.LastRanking;
        ftueControl.ShowRankStory(null, () => EndStory(step), hasRisen);
    }

    /// <summary>"Look, there's your name!"</summary>
    IEnumerator HopAtHerName()
    {
        yield return Wait.Until(() => LumoStoryDialogManager.Instance!.SpeaksFrom != 0);
        yield return Wait.Seconds(NameIsHeard);
        if (_lists.TryGetValue(Runs, out var runs) && runs.Object.Active)
            runs.Hop();
    }

    void EndStory(FirstStep step)
    {
        if (IsDestroyed)
            return;
        _isTelling = false;
        _mustListen = false;
        _close.ActiveSelf = true;
        if (step != FirstStep.HasSkied)
            return;
        CloseBtnClick();
        SceneObject.FindFirst<GameMapSceneManager>()?.OnDialogClose();
    }

    /// <summary>Whoever speaks stands where her name is.</summary>
    protected override void OnFrame()
    {
        var goal = -LumoStoryDialogManager.Instance!.SpeaksFrom;
        _aside += (goal - _aside) * Math.Min(1, MovesRate * Clock.RealDelta);
        var isNarrow = Screen.Width < NarrowScreen;
        _panel.At(_aside * (isNarrow && _aside > 0 ? NamesAside : Aside), PanelY);
        if (isNarrow)
            _panel.Transform.LocalScale = new(1 - (1 - NarrowSize) * MathF.Abs(_aside));
    }
}
