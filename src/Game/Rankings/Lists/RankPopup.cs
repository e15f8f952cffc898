/*
 * Shows the run list and the jump list behind two tabs; a list is built when its tab is first
 * shown and kept from then on. Init picks the tab, and ShowPopup starts either ComeBack, which
 * restores a saved scroll position, or Open, which waits for the popup to grow and goes on to
 * ShowHer. ShowHer glides to the player's row, climbs if her rank has moved, does the same on the
 * other list if that has news, and ends in ShowRankStory. The news flags belong to
 * RankPopupControl and are cleared here once shown; _shown decides which list Player, Other and
 * ForgetNews mean.
 */
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Records;
using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Presentation.Widgets;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Results;

namespace SnowTown.Rankings.Lists;

/// <summary>Both lists of the best: free runs and ski jumps. It comes out of its button on the map.</summary>
public sealed partial class RankPopup : LumoGenericPopupBase
{
    const string Runs = "Ski", Jumps = "Jump";   // the keys of the tabs
    const float GrowSeconds = 0.8f, GlideSeconds = 1, CloseButtonAfter = 1, LooksAtIt = 1;

    readonly Dictionary<string, RankList> _lists = [];
    readonly Dictionary<string, RankButtonView> _tabs = [];
    SceneObject _panel = null!, _close = null!;
    RankPopupControl? _news;
    string _shown = Runs;
    /// <summary>
    /// ShowHer resets it before each round and ShowPlace fills it; false still counts as something
    /// to tell.
    /// </summary>
    bool? _hasRisen;   // null: there is nothing to tell

    /// <summary>Set by who opens it.</summary>
    public bool BeginsWithJumps { get; set; }

    [Inject] public GLDControl gLDControl { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public LumoSceneInitFinishSignal m_SceneInitFinishSignal { get; set; } = null!;

    GLDRankUnit Ranks => gLDControl.RankUnit;
    GLDRankScoreData Player => _shown == Runs ? Ranks.MainRoleRunnerScoreData : Ranks.MainRoleSlideScoreData;
    string Other => _shown == Runs ? Jumps : Runs;
    bool IsBackFromVideo => globalData.CurRankType == GameMapSceneManager.RankReturnKey;

    [Template("Popup/RankPopup")]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Dim(root);
        var body = Ui.Layer(root.Fitting(1018), "Body");
        var panel = body.Child("Panel").Sized(974, 688).At(0, -18);
        Ui.Panel(panel, Palette.Sky);
        Ui.Ribbon(panel, "Title", "Top Skiers", Palette.Sky, 84);
        var runs = Tab(panel, Runs, "slope", 209);
        var jumps = Tab(panel, Jumps, "jump", 87);
        panel.PopupCloseButton();
        root.Add<PageVisit>(visit => visit.Page = "Leaderboard");
        root.AddPopup<RankPopup>(body, "rankPopup", popup =>
        {
            (popup._panel, popup._close, popup.mNormalAniTime) =
                (panel, panel.Transform.Find("CloseButton")!.Object, GrowSeconds);
            (popup._tabs[Runs], popup._tabs[Jumps]) = (runs, jumps);
        });
    }

    static RankButtonView Tab(SceneObject panel, string key, string icon, float y)
    {
        var tab = panel.Child($"{key}Tab").Sized(100, 104).At(-400, y);
        Ui.Card(tab, Palette.Sky);
        Ui.Icon(tab, "Icon", icon, 74);
        return tab.Add<RankButtonView>(view => (view.ButtonKey, view.XZImage) = (key, Sprites.Card(Palette.Yellow)));
    }

    protected override void Init()
    {
        base.Init();
        ComeOutOf(RankPopupControl.RankButton);
        // Null when the scene has no RankPopupControl: IsNews is then false for both lists, and
        // ForgetNews does nothing.
        _news = SceneObject.FindFirst<RankPopupControl>();
        globalData.curMapPopupStatus = 1;
        // While this is true the back button is swallowed and ShowCloseButton does nothing;
        // EndStory lifts it and shows the close button itself.
        _mustListen = ftueControl.IsAwaitedAtTheList;
        _close.ActiveSelf = false;
        // Comes after _news is set, because building the first list asks IsNews where to put her
        // row.
        Show(BeginsWithJumps || IsBackFromVideo ? Jumps : Runs);
    }

    protected override void ShowPopup()
    {
        base.ShowPopup();
        Run(IsBackFromVideo ? ComeBack() : Open());
    }

    protected override void ClosePopup()
    {
        // Takes back the 1 set in Init.
        globalData.curMapPopupStatus = 0;
        base.ClosePopup();
    }

    IEnumerator Open()
    {
        // Touches are held off only while the popup grows; GrowSeconds is also its mNormalAniTime,
        // so the wait matches the animation. ShowHer then takes a break of its own.
        using (new TouchBreak())
            yield return Wait.RealSeconds(GrowSeconds);
        yield return ShowHer();
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        if (!_tabs.ContainsKey(buttonName))
            return;
        Show(buttonName);
        Run(ShowHer());
    }

    void Show(string key)
    {
        _shown = key;
        // SetSelect is not told which state to take, so it is called just where the state is
        // wrong: from runs to jumps that is both tabs, for the tab already shown neither.
        foreach (var (name, tab) in _tabs)
            if (tab.Selected != (name == key))
                tab.SetSelect();
        // The order of the rows is fixed at this moment, while the news flag still stands. Were
        // the list built after ForgetNews, she would already be at her new place and the climb
        // would have no way to go.
        if (!_lists.ContainsKey(key))
        {
            _lists[key] = key == Runs
                ? RankList.Build(_panel, Order(Ranks.RunnerScoreDatas, IsNews(key)), "RankItemJump", IsMine)
                : RankList.Build(_panel, Order(Ranks.SlideScoreDatas, IsNews(key)), "RankItem", IsMine);
            _lists[key].ShowHalfWay();
        }
        foreach (var (name, list) in _lists)
            list.Object.ActiveSelf = name == key;
    }

    bool IsMine(GLDRankScoreData entry) => Ranks.IsMainRole(entry.RoleID);

    /// <summary>While there is news, she still stands where she was.</summary>
    List<GLDRankScoreData> Order(List<GLDRankScoreData> ranks, bool isNews)
    {
        // ToList makes a new list, so moving her row leaves the list in Ranks as it was.
        var order = ranks.OrderBy(entry => entry.Ranking).ToList();
        if (!isNews)
            return order;
        var player = order.Find(IsMine)!;
        order.Remove(player);
        // LastRanking counts from 1 and the index from 0: eighth place goes to index 7. The clamp
        // keeps odd values inside: 0 goes to the top, and place 60 in a list of 50 goes to index
        // 49, the end, as 49 others are left after the removal.
        order.Insert(Math.Clamp(player.LastRanking - 1, 0, order.Count), player);
        return order;
    }

    /// <summary>
    /// Her place on this list, and if she has a new one on the other, too, that one afterwards. Then others say what they think
    /// of it.
    /// </summary>
    IEnumerator ShowHer()
    {
        _hasRisen = null;
        using (new TouchBreak())
        {
            yield return ShowPlace();
            // ForgetNews has cleared the flag of the shown list only, so the other one still tells
            // whether it has news. Show then swaps _shown, and the second ShowPlace works on that
            // list.
            if (IsNews(Other))
            {
                yield return Wait.RealSeconds(LooksAtIt);
                Show(Other);
                yield return ShowPlace();
            }
        }
        // Outside the touch break, so that touches work again when the story begins.
        if (_hasRisen is { } hasRisen && !globalData.isSkipStory)
            ShowRankStory(hasRisen);
    }

    /// <summary>The list moves to her place, and once to her new one.</summary>
    IEnumerator ShowPlace()
    {
        var list = _lists[_shown];
        yield return list.GlideToOwnPlace(GlideSeconds);
        Run(ShowCloseButton());
        // Read before ForgetNews, which would otherwise make isNews false and leave out the climb.
        var (isNews, hasMoved) = (IsNews(_shown), Player.Ranking != Player.LastRanking);
        ForgetNews();
        if (isNews && !hasMoved && !_mustListen && !ftueControl.CanShowRankStory())
            yield break;   // still the first: there is nothing to tell
        // A smaller number is a better place: from 12 to 8 she has risen. A rise on the first list
        // stays true even if she has fallen on the second.
        _hasRisen = _hasRisen == true || (isNews && Player.Ranking < Player.LastRanking);
        if (isNews && hasMoved)
            yield return list.Climb(Player.Ranking);
    }

    bool IsNews(string key) => _news != null && (key == Runs ? _news.RunnerShow : _news.SliderShow);

    void ForgetNews()
    {
        if (_shown == Runs)
            _news?.RunnerShow = false;
        else
            _news?.SliderShow = false;
    }

    IEnumerator ShowCloseButton()
    {
        yield return Wait.RealSeconds(CloseButtonAfter);
        // Several of these may be waiting at once, one from each ShowPlace and one from
        // OnReturned; the first to get here shows the button and the others stop, so it appears
        // once.
        if (_mustListen || _close.ActiveSelf)
            yield break;
        _close.ActiveSelf = true;
        _close.Appear();
    }

    /// <summary>She has changed her name or her flag, perhaps before the button came.</summary>
    protected override void OnReturned() => Run(ShowCloseButton());

    /// <summary>Behind the loading panel: the list stands as she left it.</summary>
    IEnumerator ComeBack()
    {
        yield return null;
        yield return Wait.EndOfFrame;
        // The jump list exists by now, because Init picks it whenever IsBackFromVideo holds. The
        // saved position replaces the one that ShowHalfWay gave it.
        _lists[Jumps].Scroll.Content!.Object.Transform.LocalPosition = globalData.RnakCurItemPos;
        (globalData.CurRankType, globalData.RnakCurItemPos) = ("", Vector3.Zero);
        m_SceneInitFinishSignal.Dispatch(true);
        yield return ShowCloseButton();
    }
}
