using SnowTown.Foundation.Extensions;

namespace SnowTown.Foundation.Trees;

public static class TreeUtils
{
    /// <summary>Each node when the tour reaches it, and again after each of its children.</summary>
    public static List<Transform> GetEulerianPath(Transform root)
    {
        var path = new List<Transform>();
        EulerTour(path, root);
        return path;
    }

    public static void EulerTour(List<Transform> path, Transform root)
    {
        path.Add(root);
        foreach (var child in root.GetChildren())
        {
            EulerTour(path, child);
            path.Add(root);
        }
    }
}

public static class TreeVisitor
{
    /// <summary>The node first, then its branches. Every node is visited, whatever the visitor answers.</summary>
    public static void Visit(Transform node, Func<Transform, bool> visitor)
    {
        visitor(node);
        foreach (var child in node.GetChildren())
            Visit(child, visitor);
    }
}

public static class SkeletonUtils
{
    /// <summary>One line a node, each level further in.</summary>
    public static string PrintSkeleton(Transform root) => Print(root, "");

    static string Print(Transform node, string indentation) =>
        $"{indentation} {node.Object.Name}\n{string.Concat(node.GetChildren().Select(child => Print(child, indentation + "\t")))}";
}
