using SnowTown.Look;
using SnowTown.SkiJump.Data;

namespace SnowTown.Rankings.Lists;

/// <summary>A hundred places on a mountain. A row is made when it first comes into sight.</summary>
sealed partial class RankList : SceneComponent
{
    public const float Width = 944, Window = 560;
    const float Pitch = 96, ToTheRight = 26;
    const float Village = 230;   // below the last place

    /// <summary>Where a row stands, and who is on it.</summary>
    sealed class Slot
    {
        public required GLDRankScoreData Entry { get; init; }
        public required int Place { get; set; }
        public float Y { get; set; }
        public RankItemButton? Row { get; set; }
    }

    readonly List<Slot> _slots = [];
    string _template = "";
    Slot _mine = null!;
    Summit _summit = null!;

    public ScrollView Scroll { get; private set; } = null!;

    float Farthest => Scroll.Content!.Size.Y - Window;

    /// <summary>How far the top of the window is below the summit.</summary>
    float Top
    {
        get => (1 - Scroll.Place.Y) * Farthest; set =>
        Scroll.Place = new(0, 1 - Math.Clamp(value, 0, Farthest) / Farthest);
    }

    /// <param name="entries">In the order in which they are shown at first.</param>
    public static RankList Build(SceneObject panel, IReadOnlyList<GLDRankScoreData> entries, string template,
        Func<GLDRankScoreData, bool> isMine)
    {
        var view = panel.Child("List").Sized(Width, Window).At(0, -26);
        view.Transform.SiblingIndex = 1;   // below the tabs and the title
        view.Add<Picture>(touch => touch.Color = Color.Clear);
        var content = view.Child("Content");
        content.Area.Pivot = new(0.5f, 1);
        content.Area.Place(content.Area.Pivot, default, new(Width, Summit.Height + entries.Count * Pitch + Village));
        RankMountain.Paint(content, Village);
        var summit = Summit.Build(content, ToTheRight);
        var scroll = view.Add<ScrollView>(s => (s.Content, s.Vertical, s.SoftEdge) = (content.Area, true, 26));
        return view.Add<RankList>(list =>
        {
            (list.Scroll, list._template, list._summit) = (scroll, template, summit);
            foreach (var (i, entry) in entries.Index())
                list._slots.Add(new() { Entry = entry, Place = i + 1, Y = YOf(i + 1) });
            list._mine = list._slots.Find(slot => isMine(slot.Entry))!;
            summit.Show(isHers: list._mine.Place == 1);
        });
    }

    static float YOf(float place) => Summit.Height + (place - 0.5f) * Pitch;

    /// <summary>From there it moves to her: so she sees how much mountain there is.</summary>
    public void ShowHalfWay() => Top = Farthest / 2;

    public IEnumerator GlideToOwnPlace(float seconds)
    {
        var (from, to) = (Top, Math.Clamp(YOf(_mine.Place) - Window / 2, 0, Farthest));
        Tween.Value(Object, 0, 1, seconds, share => Top = float.Lerp(from, to, share)).With(Ease.InOutSine);
        yield return Wait.Seconds(seconds);
    }

    protected override void OnLateFrame()
    {
        var (above, below) = (Top - Pitch, Top + Window + Pitch);
        foreach (var slot in _slots)
        {
            var isSeen = slot == _mine || (slot.Y > above && slot.Y < below);
            if (isSeen && slot.Row == null)
                Make(slot);
            if (slot.Row == null)
                continue;
            slot.Row.Object.ActiveSelf = isSeen;
            if (isSeen)
                Put(slot, slot == _mine ? _hop : 0);
        }
    }

    void Make(Slot slot)
    {
        slot.Row = RankItemButton.CreateRankItemNew(Scroll.Content!.Object.Transform, slot.Entry, slot.Place, _template,
            slot == _mine);
        _mine.Row?.Transform.SiblingIndex = int.MaxValue;   // over all others
    }

    static void Put(Slot slot, float lift = 0) =>
        slot.Row!.Object.Area.Place(new(0.5f, 1), new(ToTheRight, lift - slot.Y), slot.Row.Object.Area.Size);
}
