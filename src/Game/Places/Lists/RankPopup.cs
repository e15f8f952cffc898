/*
 * Shows two rankings under two tabs and plays the player's change of place. Init picks the first
 * tab, and Show builds a list when its tab is first opened, then keeps it. While RankPopupControl
 * holds news for that list, Order puts the player at her former place. Once the popup has opened,
 * or a tab is touched, ShowNews clears the news flag and moves her to her new place. After a
 * video, ComeBack restores the scroll position that globalData has kept.
 */
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Shell.Map;
using SnowTown.Shell.Records;
using SnowTown.SkiJump;

namespace SnowTown.Places;

/// <summary>Both lists of the best: free runs and ski jumps. It comes out of its button on the map.</summary>
public sealed partial class RankPopup : LumoGenericPopupBase
{
    const string Runs = "Ski", Jumps = "Jump";   // the keys of the tabs
    const float GrowSeconds = 0.8f, GlideSeconds = 1;

    readonly Dictionary<string, RankList> _lists = [];
    readonly Dictionary<string, RankButtonView> _tabs = [];
    SceneObject _panel = null!;
    RankPopupControl? _news;

    /// <summary>Set by who opens it.</summary>
    public bool BeginsWithJumps { get; set; }

    [Inject] public GLDControl gLDControl { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public LumoSceneInitFinishSignal m_SceneInitFinishSignal { get; set; } = null!;

    GLDRankUnit Ranks => gLDControl.RankUnit;
    /// <summary>
    /// Read afresh at each use: it turns false as soon as ComeBack clears CurRankType.
    /// </summary>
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
        root.AddPopup<RankPopup>(body, "rankPopup", popup =>
        {
            (popup._panel, popup.mNormalAniTime) = (panel, GrowSeconds);
            (popup._tabs[Runs], popup._tabs[Jumps]) = (runs, jumps);
        });
    }

    static RankButtonView Tab(SceneObject panel, string key, string icon, float y)
    {
        var tab = panel.Child($"{key}Tab").Sized(100, 104).At(-400, y);
        Ui.Card(tab, Palette.Sky);
        Ui.Icon(tab, "Icon", icon, 74);
        return tab.Add<RankButtonView>(view => (view.ButtonKey, view.XZImage) = (key, Sprites.Card(Palette.Cream)));
    }

    protected override void Init()
    {
        base.Init();
        ComeOutOf(RankPopupControl.RankButton);
        _news = SceneObject.FindFirst<RankPopupControl>();
        HoldHerFor(ftueControl.IsAwaitedAtTheList);
        // Comes after _news is found, because Show reads its flags when it orders a list that it
        // builds.
        Show(BeginsWithJumps || IsBackFromVideo ? Jumps : Runs);
    }

    protected override void ShowPopup()
    {
        base.ShowPopup();
        if (IsBackFromVideo)
            Run(ComeBack());
    }

    protected override void OnShowFinished() => Run(ShowNews());

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        // Names that are no tab, such as that of the close button, end here.
        if (!_tabs.ContainsKey(buttonName))
            return;
        Show(buttonName);
        Run(ShowNews());
    }

    void Show(string key)
    {
        // SetSelect takes no wanted state, so it is called just for tabs whose state differs from
        // the wanted one.
        foreach (var (name, tab) in _tabs)
            if (tab.Selected != (name == key))
                tab.SetSelect();
        // Built at the first visit, while the news flag is still set; ShowNews clears it later.
        // Coming back to a tab reuses the list, with its rows as the climb left them.
        if (!_lists.ContainsKey(key))
        {
            _lists[key] = key == Runs
                ? RankList.Build(_panel, Order(Ranks.RunnerScoreDatas, _news?.RunnerShow == true), "RankItemJump", IsMine)
                : RankList.Build(_panel, Order(Ranks.SlideScoreDatas, _news?.SliderShow == true), "RankItem", IsMine);
            _lists[key].ShowOwnPlace();
        }
        foreach (var (name, list) in _lists)
            list.Object.ActiveSelf = name == key;
    }

    bool IsMine(GLDRankScoreData entry) => Ranks.IsMainRole(entry.RoleID);

    /// <summary>While there is news, she still stands where she was.</summary>
    List<GLDRankScoreData> Order(List<GLDRankScoreData> ranks, bool isNews)
    {
        // ToList makes a new list, so moving the player below doesn't disturb the order in Ranks.
        var order = ranks.OrderBy(entry => entry.Ranking).ToList();
        if (!isNews)
            return order;
        // News requires that the player's own entry is among the ranks.
        var player = order.Find(IsMine)!;
        order.Remove(player);
        // Places count from 1, indexes from 0. With ten entries and LastRanking 8 she goes to
        // index 7 of the nine others, the eighth place again. A LastRanking of 40 is clamped to 9,
        // the end, and 0 to the top.
        order.Insert(Math.Clamp(player.LastRanking - 1, 0, order.Count), player);
        return order;
    }

    /// <summary>Once for each list. Then others say what they think of it.</summary>
    IEnumerator ShowNews()
    {
        var hasRisen = false;
        if (_news != null && _lists.TryGetValue(Runs, out var runs) && runs.Object.Active && _news.RunnerShow)
        {
            // Cleared before the first wait, so that a tab touched during the glide can't start
            // the same news twice.
            _news.RunnerShow = false;
            hasRisen = HasRisen(Ranks.MainRoleRunnerScoreData);
            yield return Move(runs, Ranks.MainRoleRunnerScoreData);
        }
        else if (_news != null && _lists.TryGetValue(Jumps, out var jumps) && jumps.Object.Active && _news.SliderShow)
        {
            _news.SliderShow = false;
            hasRisen = HasRisen(Ranks.MainRoleSlideScoreData);
            yield return Move(jumps, Ranks.MainRoleSlideScoreData);
        }
        // Checked after the movement has ended; without news hasRisen is still false and the story
        // may run all the same.
        if (!globalData.isSkipStory && !IsBackFromVideo)
            ShowRankStory(hasRisen);
    }

    /// <summary>
    /// A smaller number is a better place: from 7 to 4 is a rise. The first place can't be
    /// bettered, so there a higher score counts instead.
    /// </summary>
    static bool HasRisen(GLDRankScoreData player) =>
        player.Ranking < player.LastRanking || (player.Ranking == 1 && player.LastScore < player.Score);

    static IEnumerator Move(RankList list, GLDRankScoreData player)
    {
        yield return list.GlideToOwnPlace(GlideSeconds);
        // With an unchanged place the list just glides to her row, and nobody has to change
        // places.
        if (player.Ranking != player.LastRanking)
            yield return list.Climb(player.Ranking);
    }

    /// <summary>Behind the loading panel: the list stands as she left it.</summary>
    IEnumerator ComeBack()
    {
        yield return null;
        yield return Wait.EndOfFrame;
        // The jumps list exists by now, because Init opens it when IsBackFromVideo holds. This
        // position replaces the one that ShowOwnPlace chose.
        _lists[Jumps].Scroll.Content!.Object.Transform.LocalPosition = globalData.RnakCurItemPos;
        (globalData.CurRankType, globalData.RnakCurItemPos) = ("", Vector3.Zero);
        // Sent after the list has been put in place and the kept values are cleared, so listeners
        // find the popup ready.
        m_SceneInitFinishSignal.Dispatch(true);
    }
}
