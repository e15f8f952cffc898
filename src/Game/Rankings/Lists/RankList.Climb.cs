/*
 * Moves the player's row from its old place to a new one. Climb locks scrolling, lifts the row if
 * the new place is better, flies it there with the window following, renumbers the rows it passed
 * and lands it. The steps write Slot.Y, Top and _hop, and OnLateFrame in the other part of the
 * class puts the rows there, so none of them positions a row itself. Slot.Place must keep its old
 * value until Renumber, because Fly and GiveWay reckon from it.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Rankings.Lists;

// The moment for which she opens the list: she ducks, leaps over everybody who has fewer points, and lands with a thump.
sealed partial class RankList
{
    const float SecondsAPlace = 0.02f, LeastSeconds = 0.18f;
    const float Duck = 10, Rise = 26, Highest = 70;        // units
    const float LiftSeconds = 0.3f, HangSeconds = 0.14f, FallSeconds = 0.11f;
    const float Nudge = 1.6f, Tremble = 0.7f;              // degrees
    const float IsSeenFor = 1.4f;
    const float HopSeconds = 0.32f, HopHeight = 22;
    const int MostStars = 14, Ripples = 4, MedalPlaces = 3, InSight = 4;

    /// <summary>
    /// Positive is up. Each phase takes over where the last one ended: Lift leaves it near Rise,
    /// Fly brings it to about Highest, Land drops it to 0.
    /// </summary>
    float _hop;   // of her row above its place

    /// <summary>
    /// Needs _mine.Row, which the first OnLateFrame makes wherever she stands. With to equal to
    /// from nobody is passed and there is no lift or landing, but Fly still takes its 0.18 seconds.
    /// </summary>
    public IEnumerator Climb(int to)
    {
        var from = _mine.Place;
        var isUp = to < from;
        Scroll.Enabled = false;
        if (isUp)
            yield return Lift();
        yield return Fly(from, to, isUp);
        Renumber(from, to);
        if (isUp)
            yield return Land();
        else
            _mine.Row!.SetNumber(to);
        Scroll.Enabled = true;
    }

    /// <summary>Somebody speaks of her.</summary>
    public void Hop()
    {
        Sound("button_click_16");
        Tween.Value(Object, 0, 1, HopSeconds, share => _hop = HopHeight * MathF.Sin(share * MathF.PI));
    }

    IEnumerator Lift()
    {
        var row = _mine.Row!.Object;
        _mine.Row.Mount();
        Sound("button_click_16");
        Tween.Scale(row, new(1.05f), LiftSeconds).With(Ease.OutBack);
        for (var time = 0f; time < LiftSeconds; time += Clock.Delta)
        {
            var share = time / LiftSeconds;
            row.Transform.LocalAngles = new(0, 0, MathF.Sin(share * 40) * Tremble * share);
            // First half a sine wave, down to -10 and back to 0, then a straight rise to 26. Both
            // branches give 0 at share 0.45, so the row doesn't jump; at 0.725 it is 13 units up.
            _hop = share < 0.45f ? -Duck * MathF.Sin(share / 0.45f * MathF.PI) : Rise * (share - 0.45f) / 0.55f;
            yield return null;
        }
        // The loop stops at whatever tilt the last frame had.
        row.Transform.LocalAngles = default;
    }

    IEnumerator Fly(int from, int to, bool isUp)
    {
        // From 40 to 37 this finds the slots on 37, 38 and 39.
        var passed = _slots.FindAll(slot =>
            slot != _mine && slot.Place >= Math.Min(from, to) && slot.Place <= Math.Max(from, to));
        // Up to nine places take the least time, fifty take one second. endTop may lie beyond the
        // scroll range (for place 100 of 100 by 2 units); the setter of Top clamps it.
        var (seconds, startTop, endTop) =
            (Math.Max(LeastSeconds, Math.Abs(from - to) * SecondsAPlace), Top, YOf(to) - Window / 2);
        var stars = isUp ? Math.Min(passed.Count, MostStars) : 0;
        for (float time = 0, shown = 0; time < seconds; time += Clock.Delta)
        {
            var share = time / seconds;
            var eased = Ease.InOutCirc.At(share);
            if (isUp)
                _hop = Rise + (Highest - Rise) * MathF.Sin(share * MathF.PI / 2);
            _mine.Y = float.Lerp(YOf(from), YOf(to), eased);
            _mine.Row!.SetNumber((int)MathF.Round(float.Lerp(from, to, eased)));
            Top = float.Lerp(startTop, endTop, eased);
            foreach (var slot in passed)
                GiveWay(slot, share * (isUp ? 1 : -1));
            // Spreads the stars evenly over the flight; after a slow frame several fall at once to
            // catch up.
            for (; shown < share * stars; shown++)
                DropStar((int)shown);
            yield return null;
        }
        (_mine.Y, Top) = (YOf(to), endTop);
    }

    /// <summary>Each moves on by a place, and tips aside as she passes.</summary>
    void GiveWay(Slot slot, float way)
    {
        slot.Y = YOf(slot.Place + way);
        // 1 when she is level with the row, falling to 0 at one and a half places, 144 units,
        // away.
        var near = 1 - Math.Clamp(MathF.Abs(slot.Y - _mine.Y) / (Pitch * 1.5f), 0, 1);
        slot.Row?.Transform.LocalAngles = new(0, 0, near * (slot.Place % 2 == 0 ? Nudge : -Nudge));
    }

    void Renumber(int from, int to)
    {
        var step = to < from ? 1 : -1;
        // From 40 to 37, the slots on 37, 38 and 39 move to 38, 39 and 40. The filter runs along
        // with the loop, but each slot is tested before its own place changes, so none moves
        // twice.
        foreach (var slot in _slots.Where(slot =>
            slot != _mine && slot.Place >= Math.Min(from, to) && slot.Place <= Math.Max(from, to)))
        {
            slot.Place += step;
            slot.Y = YOf(slot.Place);
            slot.Row?.Transform.LocalAngles = default;
            slot.Row?.SetNumber(slot.Place);
        }
        _mine.Place = to;
    }

    /// <summary>She hangs in the air for a breath, and drops.</summary>
    IEnumerator Land()
    {
        var row = _mine.Row!;
        // The flight may end before its rounded number reaches the goal. Set it before hiding,
        // since SetNumber may create a new, visible object.
        row.SetNumber(_mine.Place);
        row.HideNumber();
        yield return Wait.Seconds(HangSeconds);
        Tween.Value(row.Object, Highest, 0, FallSeconds, height => _hop = height).With(Ease.InQuad);
        yield return Wait.Seconds(FallSeconds);
        _hop = 0;
        Sound("1");
        Sound("button_click_04");
        Tween.Scale(row.Object, Vector3.One, 0.06f);
        row.SetNumber(_mine.Place);
        row.DropNumber();
        row.Triumph();
        Flash(row.Object);
        foreach (var slot in _slots.Where(slot =>
            slot != _mine && slot.Row != null && Math.Abs(slot.Place - _mine.Place) <= Ripples))
            Ripple(slot);
        for (var i = 0; i < 10; i++)
            Ui.Sparkle(row.Object, -370 + i * 82, i % 2 == 0 ? 48 : -48, 46 + i % 3 * 12, 0.15f + i * 0.045f);
        if (_mine.Place <= MedalPlaces)
            Cheer();
        if (_mine.Place == 1)
            yield return ReachSummit();
        yield return Wait.Seconds(IsSeenFor);
        if (_mine.Place == 1)
            yield break;   // beside her flag she stays
        row.Dismount();
        yield return Wait.Seconds(LiftSeconds);
    }

    static void Flash(SceneObject row)
    {
        var flash = Ui.Picture(row, "Flash", Sprites.Card(Palette.White), 1, 1).Filling();
        flash.Color = Color.White.WithAlpha(0.35f);
        Tween.Fade(flash.Object, 0, 0.22f).Then(flash.Object.Destroy);
    }

    /// <summary>Neighbours are pushed away and come back, one after the other.</summary>
    void Ripple(Slot slot)
    {
        var away = slot.Place - _mine.Place;
        var rest = slot.Y;
        // A direct neighbour moves 16 units, one four places off only 4 and about 0.15 seconds
        // after the start. At share 1 even that one has reached 1.6 - 0.48 = 1.12, clamped to 1,
        // where the sine is back at 0, so all end at rest. away is never 0, because the caller
        // leaves out _mine.
        Tween.Value(slot.Row!.Object, 0, 1, 0.5f, share =>
            slot.Y = rest + Math.Sign(away) * 16f / Math.Abs(away)
                * MathF.Sin(Math.Clamp(share * 1.6f - Math.Abs(away) * 0.12f, 0, 1) * MathF.PI));
    }

    /// <summary>Everybody in sight jumps for joy, from her outwards.</summary>
    IEnumerator ReachSummit()
    {
        yield return Wait.Seconds(0.5f);   // the neighbours have come to rest
        _summit.Conquer();
        Sound("contest_08_applauded");
        foreach (var slot in _slots.Where(slot => slot.Place <= InSight).OrderBy(slot => slot.Place))
        {
            // Y grows downwards, so a jump is subtracted. She is among them, being on place 1.
            var rest = slot.Y;
            Tween.Value(slot.Row!.Object, 0, 1, HopSeconds, share => slot.Y = rest - HopHeight * MathF.Sin(share * MathF.PI));
            yield return Wait.Seconds(0.05f);
        }
    }

    void DropStar(int i)
    {
        var side = i % 2 == 0 ? -1 : 1;
        var star = Ui.Icon(Scroll.Content!.Object, "Star", "star", 40);
        // Stars alternate left and right of her row, and i * 37 % 40 scatters them without chance:
        // 340, 377, 374 and 371 units out for the first four.
        star.Object.Area.Place(new(0.5f, 1), new(ToTheRight + side * (340 + i * 37 % 40), _hop - _mine.Y - 30), new(40, 40));
        Tween.MoveArea(star.Object, star.Object.Area.Position + new Vector3(side * 50, -150, 0), 0.7f).With(Ease.InQuad);
        Tween.Scale(star.Object, new(0.1f), 0.7f).Then(star.Object.Destroy);
    }

    /// <summary>Behind the panel, so that it covers no face.</summary>
    void Cheer()
    {
        Ui.Confetti(Object.Get<RankPopup>(Search.Above)!.Object, count: 70).Transform.SiblingIndex = 1;
        Sound("2");
    }

    static void Sound(string name) => LumoAudio.PlaySound($"sound_effect/{name}");
}
