/*
 * Looks up components from one object outward, and objects or components across the whole game.
 * Get stops at the first match among the own components, then the branches below, then the
 * parents; GetAll gathers in the same order through Collect. On the way down, a child refused by
 * Counts hides everything below it. The static searches walk Roots.All and check each root with
 * IsInGame first, because Get, Collect and Transform.Find don't check the object they start from.
 */
namespace Kiln;

/// <summary>Where to look for a component. The own object always counts; depth first.</summary>
[Flags]
public enum Search
{
    Here = 0,
    Below = 1,
    Above = 2,
    Inactive = 4,
}

public partial class SceneObject
{
    public T? Get<T>(Search where = Search.Here) where T : class => (T?)Get(typeof(T), where);

    /// <summary>By class or interface.</summary>
    public object? Get(Type type, Search where = Search.Here)
    {
        // Whether this object is active isn't asked, so an inactive one still finds its own
        // components.
        foreach (var component in _components)
            if (Counts(component) && type.IsInstanceOfType(component))
                return component;
        return (where.HasFlag(Search.Below) ? GetBelow(type, where) : null)
            ?? (where.HasFlag(Search.Above) ? GetAbove(type, where) : null);
    }

    object? GetBelow(Type type, Search where)
    {
        // Above is taken out for the children, or each would climb back up through this object.
        foreach (var child in Transform.Children)
            if (Counts(child.Object, where) && child.Object.Get(type, where & ~Search.Above) is { } found)
                return found;
        return null;
    }

    object? GetAbove(Type type, Search where)
    {
        // Each parent gives only its own components, not its other branches. An inactive parent is
        // passed over, but the climb goes on beyond it.
        for (var parent = Transform.Parent; parent != null; parent = parent.Parent)
            if (Counts(parent.Object, where) && parent.Object.Get(type) is { } found)
                return found;
        return null;
    }

    public IReadOnlyList<T> GetAll<T>(Search where = Search.Here) where T : class
    {
        var found = new List<T>();
        // Collect ignores Above, so the parents are added afterwards, nearest first.
        Collect(found, where);
        if (where.HasFlag(Search.Above))
            for (var parent = Transform.Parent; parent != null; parent = parent.Parent)
                if (Counts(parent.Object, where))
                    parent.Object.Collect(found, Search.Here);
        return found;
    }

    void Collect<T>(List<T> found, Search where) where T : class
    {
        foreach (var component in _components)
            if (Counts(component) && component is T wanted)
                found.Add(wanted);
        if (where.HasFlag(Search.Below))
            foreach (var child in Transform.Children)
                if (Counts(child.Object, where))
                    child.Object.Collect(found, where);
    }

    /// <summary>No search finds what is destroyed, but last hooks may still look around in their own tree.</summary>
    bool Counts(EngineObject thing) => !thing.IsDestroyed || IsDestroyed;

    bool Counts(SceneObject o, Search where) => Counts(o) && (o.Active || where.HasFlag(Search.Inactive));

    bool IsInGame => Active && !IsDestroyed;

    /// <summary>In the whole game, active objects only; a path goes down from the first name.</summary>
    public static SceneObject? Find(string name)
    {
        // A single name is found at any depth, but "House/Door" fits only where House is a root or
        // directly below one.
        foreach (var root in Roots.All)
            if (root.IsInGame && root.Transform.Find(name, inactive: false) is { } found)
                return found.Object;
        return null;
    }

    public static IReadOnlyList<SceneObject> FindTag(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var root in Roots.All)
            root.CollectTag(tag, found);
        return found;
    }

    void CollectTag(string tag, List<SceneObject> found)
    {
        // Returning here drops the whole branch, not just this object.
        if (!IsInGame)
            return;
        if (Tag == tag)
            found.Add(this);
        foreach (var child in Transform.Children)
            child.Object.CollectTag(tag, found);
    }

    public static T? FindFirst<T>() where T : class
    {
        // Below without Inactive leaves out inactive branches.
        foreach (var root in Roots.All)
            if (root.IsInGame && root.Get<T>(Search.Below) is { } found)
                return found;
        return null;
    }

    public static IReadOnlyList<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots.All)
            if (root.IsInGame)
                root.Collect(found, Search.Below);
        return found;
    }
}
