/*
 * Fetches assets for a scene in two ways. AssetPreloader is an entry that holds back its own
 * scene's start until its resources have come, and then hands them out by name. ResourcesLoader is
 * a load action that SceneLoader runs before it asks for the real scene.
 */
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Assets;

namespace SnowTown.Backstage.SceneService.Loading;

/// <summary>Its scene counts as started when these resources are there; then it serves them.</summary>
public sealed class AssetPreloader : SceneEntry, IResourceLibrary
{
    /// <summary>
    /// Empty until the asset manager calls back, so a lookup before that gives null.
    /// </summary>
    IReadOnlyDictionary<string, EngineObject> _resources = new Dictionary<string, EngineObject>();

    public string[] resourceNames = [];

    /// <summary>
    /// Gives null for an unknown name and also for a resource of another type.
    /// </summary>
    public T? GetResource<T>(string name) where T : EngineObject => _resources.GetValueOrDefault(name) as T;
    public T? GetResource<T>(string name, bool isCascading) where T : EngineObject => GetResource<T>(name);

    /// <summary>
    /// Resources and mark are set together, so whoever sees Done finds them all. Without the
    /// callback the scene controller keeps waiting, as it has no timeout.
    /// </summary>
    protected override void OnStart() =>
        IApplication.Instance!.GetService<IAssetManager>()
            .LoadResources(resourceNames, found => (_resources, _done) = (found, true));
}

public sealed class StringListAsset : EngineObject
{
    public string[] strings = [];
}

/// <summary>Fetches listed bundles, then listed resources, before a scene is loaded.</summary>
public sealed class ResourcesLoader : SceneComponent, ISceneLoadAction
{
    public StringListAsset[] resourceLists = [], bundleLists = [];

    public Func<IEnumerator> Action => Load();
    public float Progress { get; private set; }
    string ISceneLoadAction.Name => Object.Name;

    Func<IEnumerator> Load()
    {
        var assets = IApplication.Instance!.GetService<IAssetManager>();
        var fetching = EnumerableAction.Concat(assets.GetBundleCacher(NamesIn(bundleLists)),
            assets.GetResourceCacher(NamesIn(resourceLists)));
        Progress = 1;
        return fetching;
    }

    static IEnumerable<string> NamesIn(StringListAsset[] lists) => lists.SelectMany(list => list.strings);
}
