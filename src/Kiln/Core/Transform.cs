namespace Kiln;

/// <summary>Place, turn and size below a parent. Left-handed, metres, degrees; +x right, +y up, +z forward.</summary>
public partial class Transform
{
    readonly List<Transform> _children = [];
    bool _left;

    internal Transform(SceneObject o) => Object = o;

    public SceneObject Object { get; }
    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => _children;

    List<Transform>? Siblings => Parent?._children;

    /// <summary>Beyond the end means last; the draw order on the interface.</summary>
    public int SiblingIndex
    {
        get => Parent == null ? Roots.All.IndexOf(Object) : Siblings!.IndexOf(this);
        set
        {
            if (Parent == null)
                Place(Roots.All, Object, value);
            else
                Place(Siblings!, this, value);
            TreeVersion.Changed();
        }
    }

    static void Place<T>(List<T> list, T item, int index)
    {
        list.Remove(item);
        list.Insert(Math.Clamp(index, 0, list.Count), item);
    }

    public void SetParent(Transform? parent, Keep keep = Keep.Local)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
            if (above == this)
                throw new InvalidOperationException($"'{Object.Name}' can't hang below itself");
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        var home = Root.Object.Home;
        if (Parent == null)
            Roots.All.Remove(Object);
        else
            Siblings!.Remove(this);
        Enter(parent);
        Object.Home = home;
        if (keep == Keep.World)
        {
            (Position, Rotation) = (position, rotation);
            LocalScale *= Divide(scale, WorldScale);
        }
        if (Object.IsDestroyed && parent is not { Object.IsDestroyed: true })
            Removal.Add(Object);   // it left a dying tree, which no longer takes it along
        if (Object.HasArea)
            Object.Area.ParentChanged(keep);
        Object.RefreshActive();
    }

    static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 1 : a.X / b.X, b.Y == 0 ? 1 : a.Y / b.Y, b.Z == 0 ? 1 : a.Z / b.Z);

    internal Transform Root => Parent?.Root ?? this;

    internal void Enter(Transform? parent)
    {
        Parent = parent;
        if (parent == null)
        {
            Roots.All.Add(Object);
            Object.Home = Scenes.Building;
        }
        else
        {
            parent._children.Add(this);
        }
        MarkMoved();
        TreeVersion.Changed();
    }

    /// <summary>
    /// Leaves the parent's list for good; the parent can still be read by the last hooks. False the second time.
    /// </summary>
    internal bool Leave()
    {
        if (_left)
            return false;
        _left = true;
        if (Parent == null)
            Roots.All.Remove(Object);
        else
            Siblings!.Remove(this);
        TreeVersion.Changed();
        return true;
    }

    /// <summary>"a": depth first, itself included; "a/b": that path.</summary>
    public Transform? Find(string nameOrPath, bool inactive = true)
    {
        var slash = nameOrPath.IndexOf('/');
        return slash < 0 ? FindName(nameOrPath, inactive) : FindPath(nameOrPath, inactive);
    }

    /// <summary>A dying tree is still whole for its own last hooks.</summary>
    bool Counts(Transform child, bool inactive) =>
        (!child.Object.IsDestroyed || Object.IsDestroyed) && (inactive || child.Object.Active);

    Transform? FindName(string name, bool inactive)
    {
        if (Object.Name == name)
            return this;
        foreach (var child in _children)
            if (Counts(child, inactive) && child.FindName(name, inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>The first name of the path is a child's or the own one.</summary>
    Transform? FindPath(string path, bool inactive)
    {
        if (Follow(path, inactive) is { } below)
            return below;
        var slash = path.IndexOf('/');
        return path.AsSpan(0, slash).SequenceEqual(Object.Name) ? Follow(path[(slash + 1)..], inactive) : null;
    }

    Transform? Follow(string path, bool inactive)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in _children)
            if (Counts(child, inactive) && child.Object.Name == name)
                if ((slash < 0 ? child : child.Follow(path[(slash + 1)..], inactive)) is { } found)
                    return found;
        return null;
    }
}

/// <summary>
/// Moves on whenever an object came, went or changed its place in the tree: whoever keeps lists in tree order looks here.
/// </summary>
static class TreeVersion
{
    static readonly PerRun<int> _number = new(() => 0);

    public static int Now => _number.Value;
    public static void Changed() => _number.Value++;
}
