/*
 * Fills a sideways scrolling row with cards for the kept jumps and up to two empty places, and
 * answers the cards' play and delete events. Look builds the panel and hands the row's scroll view
 * and layout to the popup; Init then makes the cards and centres them. Playing stores the chosen
 * record in the jump unit, closes the popup and leaves for the video scene, while deleting shrinks
 * the card away and removes the record. When ShowPopup finds ReturnKey in the global data,
 * ComeBack puts the row where she left it.
 */
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Results;

namespace SnowTown.SkiJump.Videos;

/// <summary>
/// Her kept jumps, the newest first. It flies out of the map's button, and is there again when she has watched one.
/// </summary>
public sealed class JumpVideoPopup : LumoGenericPopupBase
{
    /// <summary>In <see cref="GameGlobalData.CurRankType"/>: she left this list to watch a jump.</summary>
    public const string ReturnKey = "videoPOPClicic";

    const int EmptyItems = 2;
    const float ShrinkSeconds = 0.2f, Spacing = 22, RoomWidth = 950;

    ScrollView _list = null!;
    LineLayout _line = null!;

    [Inject] public GameGlobalData GlobalData { get; set; } = null!;
    [Inject] public LumoSceneInitFinishSignal SceneInitFinishSignal { get; set; } = null!;
    [Inject] public GLDControl GLDControl { get; set; } = null!;

    GLDJumpUnit Jumps => GLDControl.JumpUnit;
    Transform Row => _list.Content!.Object.Transform;

    [Template("jump_video/jump_video_popup")]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("My jumps", Palette.Violet, RoomWidth + 60, 490);
        var view = panel.Child("List").Sized(RoomWidth, 400).At(0, -12);
        view.Add<Picture>(touch => touch.Color = Color.Clear);
        var row = view.Child("Row");
        row.Area.Pivot = new(0, 0.5f);
        row.Area.Place(new(0, 0.5f), default, new(RoomWidth, 390));
        var line = row.Add<LineLayout>(line => (line.Spacing, line.Align) = (Spacing, new(0, 0.5f)));
        row.Add<FitContent>(fit => fit.Vertical = false);
        var list = view.Add<ScrollView>(scroll =>
            (scroll.Content, scroll.Horizontal, scroll.Vertical, scroll.SoftEdge) = (row.Area, true, false, 30));
        panel.PopupCloseButton();
        root.AddPopup<JumpVideoPopup>(panel, "jump_video_popup", popup => (popup._list, popup._line) = (list, line));
    }

    protected override void Init()
    {
        base.Init();
        ComeOutOf(GameMapSceneManager.VideoButton);
        var runs = Jumps.HistoryRecords.Reverse().ToArray();
        // With 3 kept jumps and a limit of 10, five cards are made: indices 3 and 4 lie past the
        // end, so ElementAtOrDefault gives null and AddItem makes an empty place. A full list of
        // 10 gets none.
        for (var i = 0; i < Math.Min(Jumps.ConfigData.MaxRecordCount, runs.Length + EmptyItems); i++)
            AddItem(runs.ElementAtOrDefault(i));
        Center();
    }

    /// <summary>Few stand in the middle; many begin at the edge.</summary>
    void Center()
    {
        // Two cards take 2 × 308 − 22 = 594, which leaves 178 on each side. Four take 1210, more
        // than the room, so the margin stays at 22.
        var width = Row.Children.Sum(item => item.Object.Get<LayoutItem>()!.Size!.Value.X + Spacing) - Spacing;
        var side = Math.Max(Spacing, (RoomWidth - width) / 2);
        _line.Margins = new(side, 0, side, 0);
    }

    void AddItem(GLDJumpRecordData? run)
    {
        var item = JumpVideoPopupItem.Make(Row.Object, run);
        item.OnItemPlay += PlayItem;
        item.OnItemDelete += DeleteItem;
    }

    protected override void ShowPopup()
    {
        base.ShowPopup();
        if (GlobalData.CurRankType == ReturnKey)
            Run(ComeBack());
    }

    /// <summary>Behind the loading panel: she finds the list as she left it.</summary>
    IEnumerator ComeBack()
    {
        yield return null;
        yield return null;
        yield return Wait.EndOfFrame;
        // Both values are cleared right after use, so that the next opening doesn't count as a
        // return.
        Row.LocalPosition = GlobalData.RnakCurItemPos;
        (GlobalData.CurRankType, GlobalData.RnakCurItemPos) = ("", Vector3.Zero);
        SceneInitFinishSignal.Dispatch(true);
    }

    void PlayItem(JumpVideoPopupItem item)
    {
        if (item.RecordData == null)
            return;
        // The file is read before leaving, so a jump that can't be read only loses its card and
        // she stays in the list.
        if (Jumps.ReadRun(item.RecordData) == null)   // nobody can watch it now
        {
            TakeOut(item);
            return;
        }
        // The video scene looks this id up to choose between an opponent's jump and a kept one, so
        // it must be set before leaving.
        GLDControl.RankUnit.CurrRoleID = GLDRankUnit.MainRoleId;
        Jumps.CurrHIstoryRecord = item.RecordData;
        CloseBtnClick();
        GameMapSceneManager.LeaveForVideo(ReturnKey, Row.LocalPosition);
    }

    void DeleteItem(JumpVideoPopupItem item)
    {
        if (item.RecordData is not { } run)
            return;
        // The record was copied to run above, because TakeOut empties RecordData.
        TakeOut(item);
        Jumps.RemoveHistoryRecord(run);
    }

    /// <summary>It shrinks, and the others close up.</summary>
    void TakeOut(JumpVideoPopupItem item)
    {
        // Emptied first: PlayItem and DeleteItem do nothing without a record, so taps on the
        // shrinking card have no effect.
        item.RecordData = null;
        var room = item.Object.Get<LayoutItem>()!;
        Tween.Scale(item.Object, Vector3.Zero, ShrinkSeconds).Unscaled();
        // The width ends at minus the spacing, not at zero. The card and its gap then add up to
        // nothing, and the row doesn't jump when the card is destroyed.
        Tween.Value(item.Object, JumpVideoPopupItem.Width, -Spacing, ShrinkSeconds, Shrink).After(ShrinkSeconds).Unscaled()
            .Then(item.Object.Destroy);

        void Shrink(float width)
        {
            room.Size = new(width, JumpVideoPopupItem.Height);
            Center();
        }
    }
}
