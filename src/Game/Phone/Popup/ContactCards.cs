using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Phone.Popup;

/// <summary>
/// A row of cards that always comes to rest with one of them in the middle; the others wait behind it, smaller.
/// </summary>
public sealed class ContactCards : SceneComponent, IDragStart, IDrag, IDragEnd, IPointerScroll
{
    const float ScatterSeconds = 0.25f, ScatterWay = 900;
    const float Pitch = 330, Middle = 1.06f, Beside = 0.80f, Rate = 14, Fling = 0.12f, Least = 0.12f;

    readonly List<GameContactRoleItem> _cards = [];
    float _place, _scattered;
    bool _isDragged;
    int _begun, _ticked = -1;

    /// <summary>Where it goes, or is.</summary>
    public int Index { get; private set; }

    /// <summary>The finger let go, and it goes to this card.</summary>
    public event Action<int>? onRelease;

    /// <summary>A card has come to the middle.</summary>
    public event Action<int>? Arrived;

    public void Add(GameContactRoleItem card)
    {
        var index = _cards.Count;
        _cards.Add(card);
        card.Waiting.Clicked += () => SnapTo(index);
        _ticked = -1;
        Arrange();
    }

    public void MoveToIndex(int index)
    {
        (Index, _place) = (Math.Clamp(index, 0, _cards.Count - 1), index);
        Arrange();
    }

    /// <summary>They fly aside and make room for a call, or come back.</summary>
    public void Scatter(bool aside)
    {
        Object.ActiveSelf = true;
        Object.Get<Group>()!.TakesTouches = !aside;
        Tween.Value(Object, _scattered, aside ? 1 : 0, ScatterSeconds, share => _scattered = share)
            .Then(() => Object.ActiveSelf = !aside);
    }

    public void SnapTo(int index)
    {
        Index = Math.Clamp(index, 0, _cards.Count - 1);
        onRelease?.Invoke(Index);
    }

    void IDragStart.OnDragStart(PointerEvent e) => (_isDragged, _begun) = (true, Index);

    void IDrag.OnDrag(PointerEvent e)
    {
        var by = Interface.PointOn(Transform, e.Position).X - Interface.PointOn(Transform, e.Position - e.Delta).X;
        _place = Math.Clamp(_place - by / Pitch, -0.4f, _cards.Count - 0.6f);
    }

    /// <summary>A flick goes at least one card on.</summary>
    void IDragEnd.OnDragEnd(PointerEvent e)
    {
        _isDragged = false;
        var moved = _place - e.Delta.X * Fling - _begun;
        var to = MathF.Abs(moved) < Least ? _begun : _begun + MathF.Sign(moved) * Math.Max(1, (int)MathF.Round(MathF.Abs(moved)));
        SnapTo(to);
    }

    void IPointerScroll.OnPointerScroll(PointerEvent e) => SnapTo(Index - Math.Sign(e.Scroll.Y - e.Scroll.X));

    protected override void OnFrame()
    {
        if (!_isDragged && _place != Index)
        {
            _place += (Index - _place) * Math.Min(1, Rate * Clock.RealDelta);
            if (MathF.Abs(_place - Index) < 0.01f)
            {
                _place = Index;
                Arrived?.Invoke(Index);
            }
        }
        Arrange();
    }

    void Arrange()
    {
        var nearest = (int)MathF.Round(_place);
        if (nearest != _ticked)
        {
            _ticked = nearest;
            LumoAudio.PlaySound(LumoAudioID.machinery);
            foreach (var card in _cards.OrderByDescending(card => MathF.Abs(_cards.IndexOf(card) - nearest)))
                card.Transform.SiblingIndex = _cards.Count;   // the nearest lies on top
        }
        for (var i = 0; i < _cards.Count; i++)
        {
            var off = i - _place;
            var away = Math.Clamp(MathF.Abs(off), 0, 1);
            _cards[i].Object.ActiveSelf = MathF.Abs(off) < 2.9f;
            _cards[i].Object.At(off * Pitch - MathF.Sign(off)
                * (MathF.Max(0, MathF.Abs(off) - 1) * 40 - ScatterWay * _scattered), 0);
            _cards[i].Transform.LocalScale = new(float.Lerp(Middle * (1 - _scattered), Beside, away));
            _cards[i].Veil(away);
        }
    }
}
