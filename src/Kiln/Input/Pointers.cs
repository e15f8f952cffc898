namespace Kiln;

public enum PointerPhase
{
    Down,
    Moved,
    Still,
    Up,
}

/// <summary>A finger or the mouse while its button is down; the mouse is number 0.</summary>
public readonly record struct Pointer(int Id, PointerPhase Phase, Vector2 Position, Vector2 Delta, Vector2 PressPosition);

/// <summary>All that touches the screen in this frame, for code that no widget tells of it.</summary>
public static class Pointers
{
    sealed class State
    {
        public readonly List<PointerTrack> Tracks = [];
        public readonly List<Pointer> All = [];
        public bool MultiTouch = true;
        public Vector2 Point;
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static IReadOnlyList<Pointer> All => _state.Value.All;

    /// <summary>Where the first finger is, or the mouse, or else where the last finger was.</summary>
    public static Vector2 Point => _state.Value.Point;

    /// <summary>Off: a second finger does nothing while one is down.</summary>
    public static bool MultiTouch
    {
        get => _state.Value.MultiTouch;
        set => _state.Value.MultiTouch = value;
    }

    internal static List<PointerTrack> Tracks => _state.Value.Tracks;

    internal static PointerTrack? Find(int id)
    {
        foreach (var track in Tracks)
            if (track.Id == id)
                return track;
        return null;
    }

    internal static void Begin()
    {
        Tracks.RemoveAll(static track => track.IsGone);
        foreach (var track in Tracks)
            track.Begin();
    }

    internal static void Take(in InputEvent e)
    {
        var track = Track(e.Pointer);
        if (e.Kind == InputKind.PointerDown && !MultiTouch && Tracks.Exists(static other => other.IsDown && other.Id >= 0))
            return;
        track.Take(e);
    }

    internal static void Scroll(in InputEvent e)
    {
        var track = Track(e.Pointer);
        track.MoveTo(e.Position);
        track.Scroll += e.Scroll;
    }

    internal static void End()
    {
        var all = _state.Value.All;
        all.Clear();
        foreach (var track in Tracks)
            if (track.Id >= 0 && (track.IsDown || track.Phase == PointerPhase.Up))
                all.Add(new Pointer(track.Id, track.Phase, track.Position, track.Delta, track.PressPosition));
        _state.Value.Point = all.Count > 0 ? all[0].Position : Find(0)?.Position ?? Point;
    }

    static PointerTrack Track(int id)
    {
        if (Find(id) is { } known)
            return known;
        var track = new PointerTrack(id);
        Tracks.Add(track);
        return track;
    }
}

/// <summary>One pointer over time, and what it holds on the interface.</summary>
sealed class PointerTrack(int id)
{
    bool _placed;

    public int Id => id;
    public Vector2 Position { get; private set; }
    public Vector2 Delta { get; private set; }
    public Vector2 PressPosition { get; private set; }
    public Vector2 Scroll { get; set; }
    public bool IsDown { get; private set; }
    public PointerPhase Phase { get; private set; } = PointerPhase.Still;

    /// <summary>Released by the system, not by the player.</summary>
    public bool IsLost { get; private set; }

    /// <summary>A finger that left the glass; the mouse stays.</summary>
    public bool IsGone => id > 0 && !IsDown;

    /// <summary>Over which it hovers, which it pressed, which it drags.</summary>
    public SceneObject? Over { get; set; }
    public SceneObject? Pressed { get; set; }
    public SceneObject? Dragged { get; set; }
    public bool IsDragging { get; set; }
    public PointerEvent Event { get; } = new() { Pointer = id };

    public void Begin()
    {
        Delta = Scroll = default;
        Phase = PointerPhase.Still;
        IsLost = false;
    }

    public void MoveTo(Vector2 position)
    {
        if (_placed)
            Delta += position - Position;
        _placed = true;
        Position = position;
        if (Phase == PointerPhase.Still && Delta != default)
            Phase = PointerPhase.Moved;
    }

    public void Take(in InputEvent e)
    {
        if (e.Kind == InputKind.PointerLost)
        {
            IsLost = IsDown;
            Phase = IsDown ? PointerPhase.Up : Phase;
            IsDown = false;
            return;
        }
        MoveTo(e.Position);
        if (e.Kind == InputKind.PointerDown && !IsDown)
            (IsDown, Phase, PressPosition) = (true, PointerPhase.Down, e.Position);
        else if (e.Kind == InputKind.PointerUp && IsDown)
            (IsDown, Phase) = (false, PointerPhase.Up);
    }
}
