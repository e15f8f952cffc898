using SnowTown.Foundation.Collections;

namespace SnowTown.Foundation.Trees;

/// <summary>Finds the nearest node above others. Made once for a tree; what changes there later isn't seen.</summary>
public sealed class LCAFinder
{
    readonly record struct NodeRegistry(Transform Transform, int FirstVisitIndex);

    readonly List<Transform> _nodes = [];

    /// <summary>Numbers of nodes in the order of the tour. Who stands above has the smaller number.</summary>
    readonly List<int> _eulerianPath = [];
    readonly DefaultingDictionary<Transform, NodeRegistry?> _nodeIndex = new(null);

    public LCAFinder(Transform root) => Tour(root);

    /// <summary>Each node when the tour reaches it, and again after each of its children.</summary>
    public IEnumerable<Transform> EulerianPath => _eulerianPath.Select(node => _nodes[node]);

    /// <summary>None when one of them isn't in the tree.</summary>
    public Transform? FindLCA(Transform a, Transform b)
    {
        if (_nodeIndex[a] is not { } first || _nodeIndex[b] is not { } second)
            return null;
        if (a == b)
            return a;
        var (from, to) = (first.FirstVisitIndex, second.FirstVisitIndex);
        if (from > to)
            (from, to) = (to, from);
        return _nodes[_eulerianPath[from..to].Min()];
    }

    public Transform? FindLCA(Transform[] nodes)
    {
        var above = nodes.FirstOrDefault();
        foreach (var node in nodes.Skip(1))
        {
            if (above == null)
                break;
            above = FindLCA(above, node);
        }
        return above;
    }

    void Tour(Transform node)
    {
        var number = _nodes.Count;
        _nodes.Add(node);
        _nodeIndex[node] = new(node, _eulerianPath.Count);
        foreach (var child in node.Children)
        {
            _eulerianPath.Add(number);
            Tour(child);
        }
        _eulerianPath.Add(number);
    }
}
