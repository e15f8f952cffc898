/*
 * Groups the living figure renderers into one FigureBody per skeleton and layer, and picks those
 * that a view shows. Follow runs before the passes: it sorts anew when the outfit counter has
 * moved on, then brings every body up to date. Collect or CollectOne then fills the seen list,
 * which Around, AddContacts, Nearest and the painter read. A body whose outfit isn't ready waits
 * among the coming ones, or keeps its old clothes if it had some.
 */
namespace Kiln;

/// <summary>All figures of the game, and those that a view shows.</summary>
sealed class FigureList
{
    /// <summary>
    /// Counts outfit changes; a list is up to date when its _sorted equals it.
    /// </summary>
    static readonly PerRun<int> _outfits = new(() => 0);

    /// <summary>
    /// Bodies in _coming have no members yet, so they are neither followed nor drawn.
    /// </summary>
    readonly List<FigureBody> _bodies = [], _seen = [], _coming = [];
    /// <summary>
    /// Filled anew for each body in Dress; Wear copies it, so it can be reused.
    /// </summary>
    readonly List<SkinnedRenderer> _worn = [];
    /// <summary>
    /// The counter value at the last sorting; -1 asks for another.
    /// </summary>
    int _sorted = -1;

    public List<FigureBody> All => _bodies;
    public List<FigureBody> Seen => _seen;

    /// <summary>Everybody wears what she shall wear.</summary>
    public bool IsComplete => _sorted == _outfits.Value;

    /// <summary>Somebody put something on or off.</summary>
    public static void OutfitChanged() => _outfits.Value++;

    /// <summary>Once for every picture, before any pass.</summary>
    public void Follow(bool waits)
    {
        // A changed layer doesn't touch the counter, so it is looked for here.
        foreach (var body in _bodies)
            foreach (var member in body.Members)
                if (member.Object.Layer != body.Layer)
                    _sorted = -1;
        if (_sorted != _outfits.Value)
            Sort(waits);
        // Backwards, because a body that fails is removed on the way.
        for (var i = _bodies.Count - 1; i >= 0; i--)
            Follow(_bodies[i]);
    }

    /// <summary>An outfit that can't be drawn is left out; the others still are.</summary>
    void Follow(FigureBody body)
    {
        try
        {
            body.Follow();
        }
        catch (InvalidOperationException fault)
        {
            // Joining throws this when there are too many bones or parts. The next Sort finds the
            // renderers without a body and makes a new one.
            Log.Error(fault.Message);
            _bodies.Remove(body);
        }
    }

    public void Remember()
    {
        foreach (var body in _bodies)
            body.Bones.Remember();
    }

    void Sort(bool waits)
    {
        // Skeletons come first, since the grouping below goes by them.
        foreach (var skin in Live.Skins)
            skin.FindSkeleton();
        // Set before Dress, which may put it back to -1.
        _sorted = _outfits.Value;
        // The first renderer of a skeleton and layer makes the body; the others find it in
        // _coming.
        foreach (var skin in Live.Skins)
            if (Counts(skin) && _bodies.TrueForAll(body => !Belongs(skin, body))
                && _coming.TrueForAll(body => !Belongs(skin, body)))
                _coming.Add(new(skin.Skeleton, skin.Object.Layer));
        Dress(_bodies, waits);
        Dress(_coming, waits);
        // Those that got their outfit move over; the rest are asked again at the next Sort.
        _bodies.AddRange(_coming.Where(body => body.Members.Count > 0));
        _coming.RemoveAll(body => body.Members.Count > 0);
    }

    void Dress(List<FigureBody> bodies, bool waits)
    {
        for (var i = bodies.Count - 1; i >= 0; i--)
        {
            _worn.Clear();
            foreach (var skin in Live.Skins)
                if (Counts(skin) && Belongs(skin, bodies[i]))
                    _worn.Add(skin);
            // Wear needs at least one renderer. A body that nobody belongs to any more gives its
            // buffers back.
            if (_worn.Count > 0)
            {
                if (!bodies[i].Wear(_worn, waits))
                    _sorted = -1;   // asked again for the next picture
                continue;
            }
            bodies[i].Free();
            bodies.RemoveAt(i);
        }
    }

    static bool Counts(SkinnedRenderer skin) => skin.Mesh is { IsFigure: true };
    static bool Belongs(SkinnedRenderer skin, FigureBody body) =>
        skin.Skeleton == body.Skeleton && skin.Object.Layer == body.Layer;

    /// <summary>The figure that a renderer belongs to; false when another of its renderers was there before.</summary>
    public bool CollectOne(SkinnedRenderer skin)
    {
        _seen.Clear();
        foreach (var body in _bodies)
            if (body.First == skin)
                _seen.Add(body);
        return _seen.Count > 0;
    }

    /// <summary>Those in a view.</summary>
    public void Collect(View view)
    {
        _seen.Clear();
        foreach (var body in _bodies)
            if (!body.First.IsOnCanvas && view.Sees(body.Layer) && view.Sees(body.Bones.Ball))
                _seen.Add(body);
    }

    /// <summary>A ball around the figures that matter: the nearest one and all that stand not much farther away.</summary>
    public Ball Around(View view)
    {
        // A figure counts if it is nearer than twice the nearest distance plus 3: with the nearest
        // at 4, all below 11.
        var near = float.MaxValue;
        foreach (var body in _seen)
            near = Math.Min(near, view.DistanceTo(body.Bones.Ball.Center));
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var body in _seen)
            if (view.DistanceTo(body.Bones.Ball.Center) < near * 2 + 3)
                (sum, count) = (sum + body.Bones.Ball.Center, count + 1);
        if (count == 0)
            return default;
        // The centre is the mean of their balls' centres, and the radius reaches past the farthest
        // with a quarter to spare. Two balls of radius 1 that are 2 apart give 1 + 1.25 = 2.25.
        var (center, radius) = (sum / count, 0f);
        foreach (var body in _seen)
            if (view.DistanceTo(body.Bones.Ball.Center) < near * 2 + 3)
                radius = Math.Max(radius, Vector3.Distance(center, body.Bones.Ball.Center) + body.Bones.Ball.Radius * 1.25f);
        return new(center, radius);
    }

    public void AddContacts(LightBlock light)
    {
        light.ClearContacts();
        foreach (var body in _seen)
            body.Bones.AddContacts(light);
    }

    /// <summary>
    /// Needs at least one seen figure. It goes by the heads, and of two equally near the earlier
    /// stays.
    /// </summary>
    public FigureBody Nearest(View view)
    {
        var nearest = _seen[0];
        foreach (var body in _seen)
            if (view.DistanceTo(body.Bones.Head) < view.DistanceTo(nearest.Bones.Head))
                nearest = body;
        return nearest;
    }
}
