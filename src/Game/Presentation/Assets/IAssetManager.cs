using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;

namespace SnowTown.Presentation.Assets;

public interface IResourceLibrary
{
    T? GetResource<T>(string name) where T : EngineObject;

    /// <summary>Cascading looks into the framework's folders first.</summary>
    T? GetResource<T>(string name, bool isCascading) where T : EngineObject;
}

/// <summary>Where popups, dialogs and pools get their templates and pictures.</summary>
public interface IAssetManager : IService, IResourceLibrary
{
    ITask<T> LoadResource<T>(string name) where T : EngineObject;

    /// <summary>Calls the handler once, when all have been looked for. What wasn't found is missing in the answer.</summary>
    void LoadResources(IEnumerable<string> resourceNames, Action<IReadOnlyDictionary<string, EngineObject>> handler);

    /// <summary>Fetches what lies on a server beforehand.</summary>
    Func<IEnumerator> GetBundleCacher(IEnumerable<string> bundleNames);
    Func<IEnumerator> GetResourceCacher(IEnumerable<string> resourceNames);
}
