namespace SnowTown.Presentation;

/// <summary>
/// Nobody sees the game below something that fills the screen, so its cameras needn't draw it: what lies above shall run
/// smoothly everywhere.
/// </summary>
public sealed class CoveredGame
{
    readonly Dictionary<Camera, uint> _layers = [];

    /// <summary>Cameras that draw into a picture go on.</summary>
    public void Cover(Camera? except = null)
    {
        foreach (var camera in Camera.All)
            if (camera != except && !camera.Target.Exists() && _layers.TryAdd(camera, camera.Layers))
                camera.Layers = 0;
    }

    /// <summary>What somebody has set meanwhile stays.</summary>
    public void Uncover()
    {
        foreach (var (camera, layers) in _layers)
            if (camera.Layers == 0)
                camera.Layers = layers;
        _layers.Clear();
    }
}
