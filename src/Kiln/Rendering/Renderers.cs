namespace Kiln;

/// <summary>Makes its object visible: cameras that see the object's layer draw it with these materials.</summary>
public abstract class Renderer : SceneComponent
{
    /// <summary>Shared; one per part of the mesh, further ones draw over the whole.</summary>
    public IList<Material> Materials { get; } = new List<Material>();

    bool[] _own = [];
    bool _isOnCanvas;
    int _tree = -1;

    /// <summary>This renderer's private copy, made on first call.</summary>
    public Material Own(int index = 0)
    {
        while (Materials.Count <= index)
            Materials.Add(Standard);
        if (_own.Length <= index)
            Array.Resize(ref _own, index + 1);
        if (!_own[index])
            Materials[index] = Materials[index].Copy();
        _own[index] = true;
        return Materials[index];
    }

    /// <summary>In the world.</summary>
    public abstract Box Bounds { get; }

    /// <summary>What is drawn with where nothing was chosen.</summary>
    internal abstract Material Standard { get; }

    /// <summary>Below a canvas it is drawn among the widgets, not with the scene.</summary>
    internal bool IsOnCanvas
    {
        get
        {
            if (_tree != TreeVersion.Now)
                (_tree, _isOnCanvas) = (TreeVersion.Now, Canvas.Above(Transform) != null);
            return _isOnCanvas;
        }
    }
}

/// <summary>Materials for renderers without any.</summary>
static class StandardMaterials
{
    static readonly PerRun<Material[]> _all = new(() =>
        [.. new[] { "Still", "Figure", "Particle" }.Select(name => new Material(Shader.Need(name)))]);

    public static Material Still => _all.Value[0];
    public static Material Figure => _all.Value[1];
    public static Material Particle => _all.Value[2];
}
