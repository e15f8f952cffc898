/*
 * Shows one place for each medal in a cabinet of three rows and lets newly won cups fall into it.
 * Look builds the objects and Fill adds the places; Init writes the totals, and when the popup has
 * finished showing, PutUpNewCups and Shine run side by side. Two records are kept apart: the
 * publisher's service knows what is unlocked, while the text under SeenKey holds the ids of cups
 * that have already landed. What is in the first but not in the second falls in. A place's button
 * key is its medal's id, which leads a click back to the place.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Sdk;
using SnowTown.Rankings.Lists;
using SnowTown.Records;

namespace SnowTown.Rankings.Medals;

/// <summary>
/// All her cups in a cabinet: wood, silver and gold. Those that she has won since she looked last fall into their places. A touch
/// tells what to do for one.
/// </summary>
public sealed class TrophyPopup : LumoGenericPopupBase
{
    const string Template = "Popup/TrophyPopup", SeenKey = "trophiesSeen";
    const int Ranks = 3;
    const float Width = 980, Row = 160, Pitch = 117, CupHeight = 117, CabinetAt = 60;
    const float GlintsEvery = 0.9f, Apart = 0.5f, AllTogether = 3;   // seconds

    readonly List<TrophyPlace> _places = [];
    Label _title = null!, _hint = null!;
    SceneObject _light = null!;

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    public static void Open() => LumoMainController.ShowPopup(Template);

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("My trophies", Palette.Violet, 1030, 686).At(0, -16);
        var cabinet = Ui.Picture(panel, "Cabinet", CabinetPainter.Sprite, Width, Ranks * Row + 2 * CabinetPainter.Frame)
            .At(0, CabinetAt).Object;
        // Made before Fill adds the places, so it lies behind the cups, and in the same parent, so
        // Tell can give it a place's own position.
        var light = Ui.Picture(cabinet, "Light", CabinetPainter.Glow, 230, 230).Object;
        light.ActiveSelf = false;
        var title = Ui.Text(panel, "Name", "", Ui.Heading with { Size = 36 }).Sized(900, 46).At(0, -222);
        var hint = Ui.Text(panel, "Hint", "", Ui.Body with { Size = 28 }).Sized(900, 68).At(0, -276);
        panel.PopupCloseButton();
        root.AddPopup<TrophyPopup>(panel, "trophyPopup", popup =>
        {
            (popup._title, popup._hint, popup._light) = (title, hint, light);
            popup.Fill(cabinet);
        });
    }

    void Fill(SceneObject cabinet)
    {
        var seen = Seen;
        foreach (var (i, medal) in Medal.All.Index())
        {
            var place = TrophyPlace.Add(cabinet, medal, seen.Contains(medal.Id), CupHeight);
            // Whole-number division puts three neighbours of Medal.All into one column: 0 to 2
            // stand at -3.5 * 117 = -409.5, 3 to 5 at -292.5. The rank picks the row, 0 giving
            // 160, 1 giving 0 and 2 giving -160 before the shelf's offset. A changed order of
            // medals therefore moves them to other columns.
            place.At((i / Ranks - 3.5f) * Pitch, (1 - medal.Rank) * Row + CabinetPainter.Board / 2 + 1);
            _places.Add(place);
            // The tag shares the place's column and stands 82 lower, half a row and 2 more.
            if (GoalOf(medal) is { } goal)
                GoalTag(cabinet, goal).At(place.Object.Area.Position.X, (0.5f - medal.Rank) * Row + CabinetPainter.Board / 2 - 1);
        }
    }

    /// <summary>Those that have come into their places.</summary>
    static string[] Seen => LumoRoot.GetInstance<GameRecordStateModel>()!.GetString(SeenKey).Split(';');

    /// <summary>One has still to be put up.</summary>
    public static bool HasNews => Medal.All.Select(medal => medal.Id).Except(Seen).Any(NVPCore.Publisher.Games.IsUnlocked);

    static bool IsWon(Medal medal) => NVPCore.Publisher.Games.IsUnlocked(medal.Id);

    /// <summary>How far she is, for the next cup of a family that she has begun.</summary>
    static string? GoalOf(Medal medal)
    {
        // The first medal of the family not yet won, in the order of Medal.All. If all are won
        // this is null, which equals no medal, so no tag appears.
        var next = Medal.All.FirstOrDefault(other => other.Family == medal.Family && !IsWon(other));
        // A count of 0 gives null as well. With 7 done and a goal of 10 the tag reads "7 / 10".
        return next == medal && GameCenterData.Instance.CountFor(medal) is > 0 and var count ? $"{count} / {medal.Goal}" : null;
    }

    static SceneObject GoalTag(SceneObject cabinet, string text)
    {
        var tag = cabinet.Child("Goal").Sized(96, 30);
        Ui.Card(tag, Palette.Cream).TakesTouches = false;
        Ui.Write(tag, text, Ui.Heading with { Size = 22 }, margins: new(6, 1, 6, 3));
        return tag;
    }

    protected override void Init()
    {
        base.Init();
        _title.Text = $"{Medal.All.Count(IsWon)} / {Medal.All.Length}";
        // Without a record the hint stays empty, as Look made it, until Tell writes there.
        if (recordStateModel.FreeSkiRecord > 0)
            _hint.Text = GameLocalization.Format("Best: {0}", RankItemButton.Points(recordStateModel.FreeSkiRecord));
    }

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        Run(PutUpNewCups());
        Run(Shine());
    }

    IEnumerator PutUpNewCups()
    {
        // Here place.IsWon means that the snow is gone, while IsWon asks the service. The list is
        // made before any cup lands, as landing changes the first answer.
        var fresh = _places.FindAll(place => !place.IsWon && IsWon(place.Medal));
        foreach (var place in fresh)
        {
            Run(PutUp(place));
            // The falls overlap, since PutUp is not waited for. Three cups start 0.5 s apart, ten
            // start 3 / 10 = 0.3 s apart, so that many cups do not take much longer than a few.
            yield return Wait.RealSeconds(Math.Min(Apart, AllTogether / fresh.Count));
        }
    }

    IEnumerator PutUp(TrophyPlace place)
    {
        place.Transform.SiblingIndex = int.MaxValue;   // before all others
        yield return place.Arrive();
        // Stored after the landing, so a cup whose fall was cut short still counts as new next
        // time. The text is read afresh here because other falls may have added their ids
        // meanwhile.
        recordStateModel.SetData(SeenKey, $"{recordStateModel.GetString(SeenKey)};{place.Medal.Id}");
        Tell(place);
        // The others in the row hop like a wave: a neighbour one pitch away after 0.04 s, one
        // seven columns away after 0.28 s.
        foreach (var other in _places.Where(other => other != place && other.Medal.Rank == place.Medal.Rank))
            other.Hop(MathF.Abs(other.Object.Area.Position.X - place.Object.Area.Position.X) / Pitch * 0.04f);
    }

    /// <summary>Now and then one of them catches the light.</summary>
    IEnumerator Shine()
    {
        while (true)
        {
            yield return Wait.RealSeconds(GlintsEvery);
            // Gathered anew each time, so cups that have just landed can shine too; with none won
            // the turn is skipped.
            if (_places.FindAll(place => place.IsWon) is { Count: > 0 } won)
                won[Chance.Shared.Next(0, won.Count)].Glint();
        }
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        // Clicks on other buttons, whose names fit no medal, end here.
        if (_places.Find(place => place.Medal.Id == buttonName) is not { } place)
            return;
        place.Answer();
        Tell(place);
    }

    void Tell(TrophyPlace place)
    {
        _title.Text = GameLocalization.Get(place.Medal.Id);
        _hint.Text = GameLocalization.Get($"{place.Medal.Id}_text");
        _light.ActiveSelf = true;
        _light.At(place.Object.Area.Position.X, place.Object.Area.Position.Y);
    }
}
