namespace Kiln;

public static class Interface
{
    sealed class State
    {
        public bool Enabled = true;
        public SceneObject? OnlyBelow;
        public float DragThreshold = 10;
        public readonly CanvasWalk Walk = new();
        public readonly List<Widget> Hits = [];
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>Off: no new presses; a running press or drag still ends.</summary>
    public static bool Enabled
    {
        get => _state.Value.Enabled;
        set => _state.Value.Enabled = value;
    }

    /// <summary>Touches reach nothing else.</summary>
    public static SceneObject? OnlyBelow
    {
        get => _state.Value.OnlyBelow.OrNone();
        set => _state.Value.OnlyBelow = value;
    }

    /// <summary>Screen units.</summary>
    public static float DragThreshold
    {
        get => _state.Value.DragThreshold;
        set => _state.Value.DragThreshold = value;
    }

    /// <summary>All widgets below a point that take touches, top first.</summary>
    public static IReadOnlyList<Widget> Hits(Vector2 screen, uint layers = ~4u)
    {
        var found = new List<Widget>();
        Collect(screen, layers, found, onlyTop: false);
        return found;
    }

    /// <summary>The widget that a touch there reaches now, if any.</summary>
    public static Widget? TargetAt(Vector2 screen) => Enabled ? TopAt(screen) : null;

    /// <summary>Whether a pointer is over any widget that takes touches, also while the interface is off.</summary>
    public static bool IsOver(int pointer) => Pointers.Find(pointer) is { } track && TopAt(track.Position) != null;

    static Widget? TopAt(Vector2 screen)
    {
        var found = _state.Value.Hits;
        found.Clear();
        Collect(screen, ~4u, found, onlyTop: true);
        return found.Count > 0 ? found[0] : null;
    }

    /// <summary>The point on an object's own plane that lies below a point of the screen, in its own units.</summary>
    public static Vector2 PointOn(Transform plane, Vector2 screen) =>
        Canvas.Above(plane) is { } canvas ? Crossing(plane, canvas.RayAt(screen)) ?? default : default;

    /// <summary>The same for a place of the scene, as the main camera sees it.</summary>
    public static Vector2 SeenOn(Transform plane, Vector3 place) =>
        Camera.Main?.ToScreen(place) is { } seen ? PointOn(plane, seen.AsVector2()) : default;

    /// <summary>Through a point of the screen, onto the sheets that lie over everything.</summary>
    public static Ray RayAt(Vector2 screen) =>
        new(new((screen - new Vector2(Screen.Width, Screen.Height) / 2) / Canvas.UnitsPerMetre, -100), Vector3.UnitZ);

    /// <summary>The other way round: where a place on those sheets is seen.</summary>
    public static Vector2 ToScreen(Vector3 place) =>
        new Vector2(place.X, place.Y) * Canvas.UnitsPerMetre + new Vector2(Screen.Width, Screen.Height) / 2;

    /// <summary>Layout now instead of at the end of the frame.</summary>
    public static void Arrange(Area area) => LayoutSystem.Arrange(area);

    static void Collect(Vector2 screen, uint layers, List<Widget> into, bool onlyTop)
    {
        Canvas.Sort();
        var walk = _state.Value.Walk;
        for (var i = Canvas.All.Count - 1; i >= 0; i--)
        {
            var canvas = Canvas.All[i];
            if (!canvas.TakesTouches || canvas.Camera is { Object.Active: false } or { Target: not null })
                continue;
            walk.Read(canvas);
            var ray = canvas.RayAt(screen);
            for (var w = walk.All.Count - 1; w >= 0; w--)
            {
                var shown = walk.All[w];
                if (!Takes(shown, layers) || !IsHit(shown, walk, ray))
                    continue;
                into.Add((Widget)shown.Part);
                if (onlyTop)
                    return;
            }
        }
    }

    static bool Takes(in Shown shown, uint layers) =>
        shown.TakesTouches && shown.Part.Runs && (layers >> shown.Part.Object.Layer & 1) != 0
        && (OnlyBelow is not { } only || IsBelow(shown.Part.Transform, only.Transform));

    static bool IsBelow(Transform? at, Transform top)
    {
        while (at != null && at != top)
            at = at.Parent;
        return at != null;
    }

    static bool IsHit(in Shown shown, CanvasWalk walk, Ray ray)
    {
        if (Crossing(shown.Part.Transform, ray) is not { } point || !shown.Part.Object.Area.Rect.Contains(point))
            return false;
        if (((Widget)shown.Part).TouchShape is { } shape && !shape(point))
            return false;
        for (var clip = shown.Clip; clip >= 0; clip = walk.Clips[clip].Outer)
            if (!Covers(walk.Clips[clip].Transform, walk.Clips[clip].Window, ray))
                return false;
        return true;
    }

    static bool Covers(Transform transform, Rect rect, Ray ray) => Crossing(transform, ray) is { } point && rect.Contains(point);

    /// <summary>Where a ray goes through the plane on which a transform's widgets lie.</summary>
    static Vector2? Crossing(Transform transform, Ray ray)
    {
        if (!Matrix4x4.Invert(transform.ToWorldMatrix, out var toLocal))
            return null;
        var origin = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        if (direction.Z == 0)
            return null;
        var point = origin - direction * (origin.Z / direction.Z);
        return new(point.X, point.Y);
    }
}
