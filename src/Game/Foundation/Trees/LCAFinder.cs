namespace SnowTown.Foundation.Trees;

/// <summary>Finds the nearest node above others. Made once for a tree; what changes there later isn't seen.</summary>
public sealed class LCAFinder
{
    readonly List<Transform> _eulerianPath;

    /// <summary>Where each node first comes on the path: before all that lies below it.</summary>
    readonly Dictionary<Transform, int> _firstVisits = [];

    public LCAFinder(Transform root)
    {
        _eulerianPath = TreeUtils.GetEulerianPath(root);
        foreach (var (place, node) in _eulerianPath.Index())
            _firstVisits.TryAdd(node, place);
    }

    public IEnumerable<Transform> EulerianPath => _eulerianPath;

    /// <summary>None when one of them isn't in the tree.</summary>
    public Transform? FindLCA(Transform a, Transform b)
    {
        if (!_firstVisits.TryGetValue(a, out var first) || !_firstVisits.TryGetValue(b, out var second))
            return null;
        var way = _eulerianPath[Math.Min(first, second)..(Math.Max(first, second) + 1)];
        return way.MinBy(node => _firstVisits[node]);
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
}
