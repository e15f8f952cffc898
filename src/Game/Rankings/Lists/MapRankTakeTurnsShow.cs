/*
 * Shows a place on one list as a badge that grows, stays and shrinks again in an endless loop. Add
 * builds the badge and hands its parts to the component; OnStart hides it and starts TakeTurns,
 * which reads the ranking afresh at the start of each round.
 */
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.SkiJump.Data;

namespace SnowTown.Rankings.Lists;

/// <summary>
/// Her place on one of the lists. Two of these take turns below her name, like a little sign that is turned over.
/// </summary>
public sealed class MapRankTakeTurnsShow : GameView
{
    const float PopSeconds = 0.5f, ShowSeconds = 4;

    SceneObject m_rankUp = null!, m_rankDown = null!;
    Label m_curRanking = null!;

    [Inject] public GLDControl m_GLDControl { get; set; } = null!;

    /// <summary>The free run's list; otherwise the ski jump's.</summary>
    public bool IsForSki { get; set; }

    /// <summary>Begins at once, without waiting for the other.</summary>
    public bool IsAsyn { get; set; }

    public static void Add(SceneObject parent, string name, string icon, bool isForSki)
    {
        var badge = parent.Child(name).Sized(190, 40);
        Ui.Icon(badge, "Icon", icon, 40).At(Corner.Left, 20, 0);
        var place = Ui.Text(badge, "Place", "", Ui.Body with { Size = 28, Align = Align.Left }, Palette.PlumSoft).Sized(60, 36)
            .At(Corner.Left, 76, 0);
        var (up, down) = (RankArrow.Up(badge, 28), RankArrow.Down(badge, 28));
        foreach (var arrow in (SceneObject[])[up, down])
            arrow.At(Corner.Left, 116, 0);
        badge.Add<MapRankTakeTurnsShow>(show =>
            (show.IsForSki, show.m_rankUp, show.m_rankDown, show.m_curRanking) = (isForSki, up, down, place));
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.Transform.LocalScale = Vector3.Zero;
        Run(TakeTurns());
    }

    IEnumerator TakeTurns()
    {
        // The ski jump's badge starts 4 seconds late, half of the 8 second round. So the free
        // run's shows from 0 to 4 and this one from 4 to 8.
        if (!IsForSki && !IsAsyn)
            yield return Wait.Seconds(ShowSeconds);
        while (true)
        {
            // Read while the badge is still shrunk, so the number never changes before her eyes.
            ShowRank(IsForSki ? m_GLDControl.RankUnit.MainRoleRunnerScoreData : m_GLDControl.RankUnit.MainRoleSlideScoreData);
            Tween.Scale(Object, Vector3.One, PopSeconds).With(Ease.InOutSine);
            // Nothing waits for the tween, so the 4 seconds include the half second of growing.
            yield return Wait.Seconds(ShowSeconds);
            Tween.Scale(Object, Vector3.Zero, PopSeconds).With(Ease.InOutSine);
            yield return Wait.Seconds(ShowSeconds);
        }
    }

    void ShowRank(GLDRankScoreData player)
    {
        m_curRanking.Text = $"{player.Ranking}";
        // A smaller number is better: from 5 to 3 shows the arrow up. An unchanged place shows
        // neither.
        m_rankUp.ActiveSelf = player.Ranking < player.LastRanking;
        m_rankDown.ActiveSelf = player.Ranking > player.LastRanking;
    }
}
