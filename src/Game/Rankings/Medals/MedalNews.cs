/*
 * Queues medals as the publisher's games service reports them unlocked and shows them as cards
 * that slide in at the bottom left. Tell puts a medal into the queue, and the endless ShowAll
 * routine takes one out when the scene is calm, so unlocking and showing are joined by the queue
 * alone. The component also answers the service's requests to open the achievements or the scores.
 * OnDestroyed has to take off the same three handlers that OnStart put on.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Sdk;
using SnowTown.Rankings.Lists;
using SnowTown.Records;
using SnowTown.Stories;

namespace SnowTown.Rankings.Medals;

/// <summary>
/// A quiet card tells of a new cup, one at a time. While she skis nothing covers her way: then the card waits for the result.
/// </summary>
public sealed class MedalNews : SceneComponent
{
    const int AboveScenes = 1500;
    const float Width = 400, Height = 92, Away = -240;
    const float SlideSeconds = 0.3f, StaySeconds = 2.4f, RestSeconds = 20;   // so she can go on between two

    /// <summary>Only between runs.</summary>
    static readonly HashSet<LumoSceneID> BusyScenes = [LumoSceneID.FreeStyleSkiing, LumoSceneID.Party];

    readonly Queue<Medal> _waiting = [];
    SceneObject _sheet = null!;

    /// <summary>The speech box lies where the card comes.</summary>
    static bool IsTelling => LumoStoryDialogManager.Instance is { SpeaksFrom: not 0 };

    /// <summary>
    /// ShowAll asks this before it takes a medal out. Once a card is in view, just IsTelling can
    /// cut its stay short.
    /// </summary>
    static bool IsCalm => LumoMainController.sceneSwitchControl == null && !IsTelling
        && !LumoMainController.isPopupShowing && !BusyScenes.Contains(LumoRoot.GetInstance<LumoGlobalData>()!.CurSceneID);

    protected override void OnStart()
    {
        _sheet = Ui.Sheet("MedalNews", AboveScenes);
        _sheet.Persistent = true;
        var games = NVPCore.Publisher.Games;
        games.Unlocked += Tell;
        games.AchievementsOpened += TrophyPopup.Open;
        games.ScoresOpened += ShowScores;
        Run(ShowAll());
    }

    protected override void OnDestroyed()
    {
        var games = NVPCore.Publisher.Games;
        games.Unlocked -= Tell;
        games.AchievementsOpened -= TrophyPopup.Open;
        games.ScoresOpened -= ShowScores;
    }

    /// <summary>The town's list of skiers; where there is none, her best run stands over her cups.</summary>
    static void ShowScores()
    {
        if (SceneObject.FindFirst<RankPopupControl>() is { } lists)
            lists.ShowRankPopup(null);
        else
            TrophyPopup.Open();
    }

    void Tell(string id)
    {
        // An id that no medal carries finds null and is dropped.
        if (Array.Find(Medal.All, medal => medal.Id == id) is { } medal)
            _waiting.Enqueue(medal);
    }

    IEnumerator ShowAll()
    {
        while (true)
        {
            // Dequeue needs a filled queue, which this wait ensures. Medals won during a run stay
            // queued in the order they came.
            yield return Wait.Until(() => _waiting.Count > 0 && IsCalm);
            yield return Show(_waiting.Dequeue());
            yield return Wait.RealSeconds(RestSeconds);
        }
    }

    IEnumerator Show(Medal medal)
    {
        var card = _sheet.Child("Medal").Sized(Width, Height).At(Corner.BottomLeft, Away, 68);
        Ui.Card(card, Palette.Cream).TakesTouches = false;
        var cup = TrophyPlace.Cup(card, medal, 92).At(Corner.Left, 50, 6);
        Ui.Text(card, "News", GameLocalization.Get("New trophy!"), Ui.Body with { Size = 22, Align = Align.Left }).Sized(285, 30)
            .At(50, 21);
        Ui.Text(card, "Title", GameLocalization.Get(medal.Id), Ui.Heading with { Size = 30, Align = Align.Left }).Sized(285, 42)
            .At(50, -13);
        LumoAudio.PlaySound("sound_effect/nail_02");
        // Away is negative, so the card moves right by 480 - 16: from -240 to 224.
        Tween.MoveAxis(card, Axis.X, card.Transform.LocalPosition.X - 2 * Away - 16, SlideSeconds).With(Ease.OutBack).Unscaled();
        yield return Wait.RealSeconds(SlideSeconds);
        cup.Bump();
        // The stay is measured in real time and ends at once when a dialog begins to speak.
        for (var end = Clock.RealNow + StaySeconds; Clock.RealNow < end && !IsTelling;)
            yield return null;
        Tween.Scale(cup, Vector3.Zero, SlideSeconds).With(Ease.InBack).Unscaled();
        // The card starts 0.15 s after the cup begins to shrink and is gone at 0.45 s, so the wait
        // of 0.6 s below lets both tweens end before the card is destroyed.
        Tween.MoveAxis(card, Axis.X, card.Transform.LocalPosition.X + 2 * Away, SlideSeconds).With(Ease.InQuad)
            .After(SlideSeconds / 2).Unscaled();
        yield return Wait.RealSeconds(2 * SlideSeconds);
        card.Destroy();
    }
}
