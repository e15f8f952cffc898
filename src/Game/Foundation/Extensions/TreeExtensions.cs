using System.Text;

namespace SnowTown.Foundation.Extensions;

/// <summary>Walks over everything below a node, for tools and loggers.</summary>
public static class TreeExtensions
{
    /// <summary>The node itself first, then the last child's branch; what changes on the way is seen.</summary>
    public static IEnumerable<Transform> SelectSubtree(this Transform node)
    {
        var open = new Stack<Transform>([node]);
        while (open.TryPop(out var next))
        {
            yield return next;
            foreach (var child in next.GetChildren())
                open.Push(child);
        }
    }

    public static IEnumerable<TComponent> GetComponentnsInSubtree<TComponent>(this Transform node) where TComponent : class =>
        node.SelectSubtree().SelectMany(next => next.Object.GetAll<TComponent>());

    public static Transform GetRoot(this Transform node)
    {
        while (node.Parent != null)
            node = node.Parent;
        return node;
    }

    /// <summary>One line a node from the root down, each further in.</summary>
    public static string GetPath(this Transform node)
    {
        var names = new Stack<string>();
        for (var at = node; at != null; at = at.Parent)
            names.Push(at.Object.Name);
        var text = new StringBuilder();
        var depth = 0;
        foreach (var name in names)
            text.Append('\t', depth++).Append(name).Append('\n');
        return text.ToString();
    }

    public static Transform RemoveAllChildren(this Transform node)
    {
        foreach (var child in node.Children.ToList())
            child.Object.Destroy();
        return node;
    }

    /// <summary>Takes over the places of a tree of the same shape, as far as the shapes agree.</summary>
    public static void AlignLocalTo(this Transform node, Transform other)
    {
        node.LocalPosition = other.LocalPosition;
        node.LocalRotation = other.LocalRotation;
        node.LocalScale = other.LocalScale;
        if (node.Children.Count != other.Children.Count)
            return;
        for (var i = 0; i < node.Children.Count; i++)
            node.Children[i].AlignLocalTo(other.Children[i]);
    }
}
