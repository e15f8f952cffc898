/*
 * Loads assets by path, from a server's bundles where the catalogue names them and from Resources
 * otherwise. Init fetches the catalogue into _catalog, and each LoadFromBundleTask waits for that
 * before it looks up its bundle, has the inherited BundleManager fetch it and reads the asset out
 * of it. LoadResource and LoadResources go this way, while GetResource answers at once from what
 * is already open or shipped. Init therefore has to run, or the waiting tasks don't get past
 * CatalogWaiter.
 */
using System.Text.Json;
using SnowTown.Backstage.Online;
using SnowTown.Foundation.Json;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;
using SnowTown.Presentation.Assets;

namespace SnowTown.Backstage.Assets;

/// <summary>
/// Serves what a server's catalogue names from bundles there, and all else from what is shipped with the game. The game is
/// shipped without it; in the application's template it takes the place of the <see cref="KilnAssetManager"/>.
/// </summary>
public sealed class AssetManager : BundleManager, IAssetManager
{
    const float CatalogPatience = 10;

    public ServerAddress assetServerAddress = new() { ip = "127.0.0.1", port = 8000 };

    /// <summary>
    /// Null until the answer to Init's request has been handled; CatalogReady tests just that. An
    /// empty catalogue is not null, so it ends the waiting too.
    /// </summary>
    AssetCatalog? _catalog;

    /// <summary>In which bundle each asset lies, and under which name.</summary>
    sealed class AssetCatalog
    {
        readonly Dictionary<string, (string Name, string Bundle)> _index = [];

        public AssetCatalog(DataElement? data)
        {
            // A path that is listed twice keeps its last entry, since the indexer overwrites.
            foreach (var bundle in Items(data, "assetbundle_set"))
                foreach (var asset in Items(bundle, "asset_set"))
                    _index[asset["path"]] = (asset["name"], bundle["path"]);
        }

        /// <summary>
        /// An unknown path gives two empty strings, so callers test the bundle name against "" and
        /// not against null.
        /// </summary>
        public (string Name, string Bundle) this[string assetPath] => _index.GetValueOrDefault(assetPath, ("", ""));

        /// <summary>
        /// A missing element, or a member that isn't an array, gives no items. Entries that are
        /// null or no objects are dropped by OfType.
        /// </summary>
        static IEnumerable<DataElement> Items(DataElement? element, string member) =>
            element?[member] is DataArray items ? items.Cast<DataElement?>().OfType<DataObject>() : [];
    }

    sealed class LoadFromBundleTask<T> : CoroutineTask<T> where T : EngineObject
    {
        readonly AssetManager _manager;
        readonly string _path;
        LoadOperation<T>? _bundleRequest;

        public LoadFromBundleTask(AssetManager manager, string path)
        {
            (_manager, _path) = (manager, path);
            // The result is passed as a lambda because _result is still unset here; Load fills it
            // later.
            Init(manager, EnumerableAction.Create(Load, () => _result!, int.MaxValue, ""));
        }

        /// <summary>
        /// Stays 0 while the catalogue and the bundle are awaited, and also when the asset is
        /// loaded locally, since only the load out of a bundle sets _bundleRequest.
        /// </summary>
        public override float Progress => _bundleRequest?.Progress ?? 0;

        IEnumerator Load()
        {
            // The next line reads _catalog without a null check, so this wait has to come first.
            yield return _manager.CatalogWaiter();
            var (name, bundleName) = _manager._catalog![_path];
            Bundle? bundle = null;
            if (bundleName == "")
                CoreLogger.LogWarning(LoggerModules.AssetManager, $"unable to find asset bundle for asset {_path}");
            else
                yield return _manager.GetBundle(bundleName, found => bundle = found, 0);
            // The handler has run by the time GetBundle's routine ends, so null here means that no
            // bundle is named or that it couldn't be had.
            if (bundle != null)
            {
                CoreLogger.LogInfo(LoggerModules.AssetManager,
                    $"requesting load of asset {name} from bundle {bundleName} - waiting...");
                // The operation is stored and awaited in one step: Progress reads it meanwhile,
                // and its Value is taken only afterwards.
                yield return _bundleRequest = bundle.Load<T>(name);
                _result = _bundleRequest.Value;
            }
            // Catches three cases alike: the catalogue doesn't know the path, the bundle didn't
            // come, or the bundle lacks the asset.
            if (_result == null)
                yield return LoadLocally(bundleName);
            if (_result != null)
                InvokeResultSet();
        }

        IEnumerator LoadLocally(string bundleName)
        {
            // For an empty name Load has already logged that no bundle was found, so only a named
            // one is reported here.
            if (bundleName != "")
            {
                CoreLogger.LogWarning(LoggerModules.AssetManager,
                    $"failed to retrieve asset {_path} from bundle {bundleName} - will try to load locally");
            }
            // Shipped assets are found by the full path, not by the name that the catalogue gives
            // for use inside a bundle.
            var request = Resources.Load<T>(_path);
            yield return request;
            _result = request.Value;
        }
    }

    public bool CatalogReady => _catalog != null;

    public ITask GetInitializer(IServiceResolver resolver) => resolver.TaskFactory.FromEnumerableAction(Init);

    /// <summary>However the request ends, there is a catalogue afterwards: all loads wait for it.</summary>
    public IEnumerator Init() => LoadValue($"{Root(assetServerAddress)}/api/assetcatalogs", catalog =>
    {
        if (catalog is DataArray)
            CoreLogger.LogInfo(LoggerModules.AssetManager, $"received catalog: {catalog}");
        else
            CoreLogger.LogWarning(LoggerModules.AssetManager, "response is not a json array - no catalog will be available");
        // Only the first element of the array is read. Null or an empty array makes an empty
        // index, and then each load falls back to Resources.
        _catalog = new(catalog is DataArray { Count: > 0 } ? catalog[0] : null);
    });

    public IEnumerator CatalogWaiter()
    {
        while (!CatalogReady)
            yield return null;
    }

    /// <summary>For a routine; the handler gets null when nothing useful came.</summary>
    public static IEnumerator LoadValue(string url, Action<DataElement?> handler)
    {
        CoreLogger.LogInfo(LoggerModules.AssetManager, $"url {url} requested");
        var request = new WebRequest("GET", url);
        yield return request.Within(CatalogPatience);
        if (request.Error != null)
            CoreLogger.LogWarning(LoggerModules.AssetManager, $"failed to retrieve url - {request.Error}");
        // The handler is called after a failure too, with null, and likewise for text that isn't
        // JSON. Init relies on this to set the catalogue in either case.
        handler(request.Error == null ? Parse(request.Bytes) : null);
    }

    static DataElement? Parse(byte[] json)
    {
        try
        {
            return DataElement.Parse(System.Text.Encoding.UTF8.GetString(json));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Gives "" for an unknown path and also as long as there is no catalogue; the two can't be
    /// told apart here.
    /// </summary>
    public string GetBundleName(string assetPath) => _catalog?[assetPath].Bundle ?? "";
    public string GetAssetName(string assetPath) => _catalog?[assetPath].Name ?? "";

    public ITask<T> LoadResource<T>(string name) where T : EngineObject => new LoadFromBundleTask<T>(this, name);

    public void LoadResources(IEnumerable<string> resourceNames, Action<IReadOnlyDictionary<string, EngineObject>> handler)
    {
        // Distinct is needed because ToDictionary throws on a repeated key.
        var loaders = resourceNames.Distinct().ToDictionary(name => name, LoadResource<EngineObject>);
        Parallelize([.. loaders.Values]).Start(_ => handler(Found()), -1);

        // Called only when the loaders have been run, as it reads their results. A name that gave
        // nothing is left out, so the handler's dictionary may be smaller than the list of names.
        Dictionary<string, EngineObject> Found() =>
            loaders.Where(loader => loader.Value.Result != null)
                .ToDictionary(loader => loader.Key, loader => loader.Value.Result!);
    }

    /// <summary>
    /// Empty names belong to assets that lie in no bundle and are dropped. Each download is wrapped
    /// in a lambda, so it begins only when its turn in the series comes; the empty handler is
    /// enough, as DownloadAndCache keeps the bundle itself.
    /// </summary>
    public Func<IEnumerator> GetBundleCacher(IEnumerable<string> bundleNames) => EnumerableAction.Serialize(
        [.. bundleNames.Where(name => name != "")
            .Select(name => (Func<IEnumerator>)(() => DownloadAndCache(name, _ => { }, 0)))]);

    /// <summary>
    /// The bundle names are looked up at once, not when the returned routine runs. Call it only
    /// when CatalogReady is true; before that each name is "" and nothing would be fetched.
    /// </summary>
    public Func<IEnumerator> GetResourceCacher(IEnumerable<string> resourceNames) =>
        GetBundleCacher([.. resourceNames.Select(GetBundleName).Distinct()]);

    /// <summary>
    /// Looks only into a bundle that is open at version 0, first under the full path and then under
    /// the catalogue's name. Resources is asked only when no such bundle is open.
    /// </summary>
    public T? GetResource<T>(string name) where T : EngineObject => GetResource<T>(name, isCascading: false);

    /// <summary>At once: from an open bundle, else from what is shipped. Nothing is fetched.</summary>
    public T? GetResource<T>(string name, bool isCascading) where T : EngineObject =>
        GetBundle(GetBundleName(name), 0) is { } bundle
            ? bundle.Get<T>(name) ?? bundle.Get<T>(GetAssetName(name))
            : Resources.Get<T>(name);
}
