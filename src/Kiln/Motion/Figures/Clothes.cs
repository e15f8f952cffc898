/*
 * Remembers a figure's skinned renderers and their meshes and tells when either differ; it
 * searches for renderers again only after `TreeVersion.Now` has moved.
 */
namespace Kiln;

/// <summary>Notices when a figure wears other meshes.</summary>
sealed class Clothes
{
    const int FramesBetweenLooks = 15;

    readonly List<Mesh?> _meshes = [];
    int _tree, _wait;

    public IReadOnlyList<SkinnedRenderer> Worn { get; private set; } = [];

    /// <summary>The next question looks closely.</summary>
    public void Clear() => (_tree, _wait) = (-1, 0);

    public bool HaveChanged(SceneObject figure)
    {
        // After a look the next 15 calls answer false, so a change may be noticed that much later.
        if (_wait-- > 0)
            return false;
        _wait = FramesBetweenLooks;
        var changed = _tree == -1;
        if (_tree != TreeVersion.Now)
        {
            var worn = figure.GetAll<SkinnedRenderer>(Search.Below);
            changed |= !worn.SequenceEqual(Worn);
            (Worn, _tree) = (worn, TreeVersion.Now);
        }
        // While the renderers are unchanged, `_meshes` has an entry for each index.
        for (var i = 0; i < Worn.Count && !changed; i++)
            changed = Worn[i].Mesh != _meshes[i];
        if (!changed)
            return false;
        _meshes.Clear();
        _meshes.AddRange(Worn.Select(renderer => renderer.Mesh));
        return true;
    }
}
