/*
 * Records a transform and its branches as nested snapshots, built from the top by the constructor
 * calling itself. Each snapshot also gathers the nodes and names of its whole branch, so that
 * Contains needs no walk through the tree. The look-ups use what was recorded, while Name and
 * ToString read the present names.
 */
using SnowTown.Foundation.Collections;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Foundation.Trees;

/// <summary>
/// A tree as it was, with look-ups by name. Of children with the same name the last counts, and only its branch.
/// </summary>
public sealed class TreeSnapshot
{
    readonly Transform _root;
    readonly DefaultingDictionary<string, TreeSnapshot?> _children = new(null);
    readonly HashSet<Transform> _allNodes = [];
    readonly HashSet<string> _allNodeNames = [];

    public TreeSnapshot(Transform transform)
    {
        _root = transform;
        foreach (var child in transform.GetChildren())
            _children[child.Object.Name] = new TreeSnapshot(child);
        _allNodes.Add(transform);
        _allNodeNames.Add(Name);
        // Goes over the kept snapshots, not the transform's children, so a branch replaced by a
        // namesake is missing here too. A node three levels down ends up in four sets, its own and
        // three above.
        foreach (var child in Children)
        {
            _allNodes.UnionWith(child._allNodes);
            _allNodeNames.UnionWith(child._allNodeNames);
        }
    }

    public Transform Root => _root;
    public SceneObject Object => _root.Object;
    public string Name => Object.Name;
    public IEnumerable<TreeSnapshot> Children => _children.Values.OfType<TreeSnapshot>();
    public TreeSnapshot? this[string key] => _children[key];

    public bool Contains(Transform transform) => _allNodes.Contains(transform);
    public bool Contains(string nodeName) => _allNodeNames.Contains(nodeName);

    public override string ToString() => Print("");

    string Print(string indentation) =>
        $"{indentation} {Name}\n{string.Concat(Children.Select(child => child.Print(indentation + "\t")))}";
}
