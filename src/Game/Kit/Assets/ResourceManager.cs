/*
 * Looks up each path, scene or id in the configuration and passes the work to the unit or bundle
 * that the entry names. State holds the configuration and the two units, whose holders know what
 * is loaded. For content in bundles the order is Init, locations, bundles, then assets and scenes,
 * because asking for an asset never loads its bundle. A missing entry or an unloaded bundle is
 * answered with null and a debug note, not with an exception.
 */
using System.Text.Json;
using SnowTown.Data;

namespace SnowTown.Kit.Assets;

/// <summary>
/// Assets and scenes by path, wherever they lie: what the configuration lists comes from its bundle, everything else from the
/// game's own content.
/// </summary>
public static class ResourceManager
{
    sealed class State
    {
        public string PlatformDirectory = "";
        public ConfigData? Config;
        public readonly LocationUnit Locations;
        public readonly AssetBundleUnit Bundles;

        /// <summary>
        /// The inner assignment runs first, so the bundle unit gets the very LocationUnit through
        /// which LoadLocation works, and both see the same holders.
        /// </summary>
        public State() => Bundles = new(Locations = new());
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static string PlatformDirectory
    {
        get => _state.Value.PlatformDirectory;
        set => _state.Value.PlatformDirectory = value;
    }

    public static string ServerRootUri
    {
        get => ResourceServerLocation.RuntimeRootUri;
        set => ResourceServerLocation.RuntimeRootUri = value;
    }

    /// <summary>For loads that outlive the scene in which they begin.</summary>
    public static ResourceAsyncHelper AsyncHelper => ResourceAsyncHelper.Instance;

    /// <summary>
    /// Null until an Init succeeds, which is why the lookups below go through ?. and simply find
    /// nothing.
    /// </summary>
    static ConfigData? Config => _state.Value.Config;
    static LocationUnit Locations => _state.Value.Locations;
    static AssetBundleUnit Bundles => _state.Value.Bundles;

    /// <summary>False for a text that is no configuration: then everything comes from the game itself.</summary>
    public static bool Init(string configJson)
    {
        // Cleared first, so that a failed Init doesn't leave the previous list in force. The
        // holders in Locations and Bundles stay, under their ids.
        _state.Value.Config = null;
        try
        {
            var config = SavedJson.Read<ConfigData>(configJson);
            // Runs before the configuration is stored: if it throws, Config stays null. Only a
            // JsonException becomes false; other exceptions reach the caller.
            config.Init();
            _state.Value.Config = config;
        }
        catch (JsonException error)
        {
            ResourceDebug.Log($"ResourceManager->Init: {error.Message}");
        }
        return Config != null;
    }

    /// <summary>
    /// Null means either no configuration or an unlisted path; Load and LoadAsync treat both alike
    /// and turn to Resources.
    /// </summary>
    public static ResourceData? GetResourceData(string path, Type type) => Config?.GetResourceData(path, type);
    public static SceneData? GetSceneData(string sceneName) => Config?.GetSceneData(sceneName);
    public static LocationData? GetLocationData(string locationId) => Config?.GetLocationData(locationId);
    public static AssetBundleData? GetAssetBundleData(string assetBundleId) => Config?.GetAssetBundleData(assetBundleId);
    /// <summary>
    /// Empty without a configuration; a GroupLoadRequest over it ends at its first MoveNext.
    /// </summary>
    public static List<string> GetAllLocationIds() => Config?.LocationDatas.ConvertAll(location => location.Id) ?? [];

    public static List<string> GetAllAssetBundleIds() =>
        Config?.LocationDatas.SelectMany(location => location.AssetBundleDatas).Select(bundle => bundle.Id).ToList() ?? [];

    /// <summary>All that a bundle needs, in an order in which they can be loaded.</summary>
    public static List<AssetBundleData> GetAssetBundleDependenceDatas(AssetBundleData assetBundleData) =>
        [.. assetBundleData.DependencyDatas.SelectMany(data => GetAssetBundleDependenceDatas(data).Append(data)).Distinct()];

    /// <summary>None for an asset whose bundle isn't loaded.</summary>
    public static T? Load<T>(string? path) where T : EngineObject
    {
        if (string.IsNullOrEmpty(path))
            return null;
        // The configuration decides alone: a listed asset whose bundle isn't loaded gives null,
        // with no second try in Resources.
        return GetResourceData(path, typeof(T)) is { } resource
            ? Loaded(resource.InAssetBundle, nameof(Load))?.Get<T>(path)
            : Resources.Get<T>(path);
    }

    public static ResourceLoadRequest<T>? LoadAsync<T>(string path) where T : EngineObject
    {
        if (GetResourceData(path, typeof(T)) is not { } resource)
            return new(Resources.Load<T>(path));
        // Null means there is no request to wait for, so check before yielding it. An asset that a
        // loaded bundle can't deliver shows up later, as an error of the request.
        return Loaded(resource.InAssetBundle, nameof(LoadAsync)) is { } bundle ? new(bundle.Load<T>(path)) : null;
    }

    /// <summary>None for a scene whose bundle isn't loaded.</summary>
    public static SceneLoad? LoadScene(string sceneName, bool additive = false) =>
        GetSceneData(sceneName) is { } scene && Loaded(scene.InAssetBundle, nameof(LoadScene)) == null
            ? null
            : Scenes.Load(sceneName, additive);

    // Places first: a bundle can only come from one that is loaded. The requests are none when nothing is left to load.
    public static LocationHolder? LoadLocation(string locationId) =>
        Location(locationId) is { } data ? Locations.Load(data) : null;
    /// <summary>
    /// Null for an unknown id, for a type without a holder and for a location that is loaded
    /// already; a GroupLoadRequest skips all three. While a load is running, each caller gets the
    /// same request.
    /// </summary>
    public static LocationLoadRequest? LoadLocationAsync(string locationId) =>
        Location(locationId) is { } data ? Locations.LoadAsync(data) : null;
    public static LocationHolder? GetLoadedLocationHolder(string locationId) => Locations.GetLoadedHolder(locationId);

    /// <summary>
    /// A holder comes back even if its load failed, so look at IsLoaded before using it.
    /// </summary>
    public static AssetBundleHolder? LoadAssetBundle(string assetBundleId) =>
        AssetBundle(assetBundleId, nameof(LoadAssetBundle)) is { } data ? Bundles.Load(data) : null;

    public static AssetBundleLoadRequest? LoadAssetBundleAsync(string assetBundleId) =>
        AssetBundle(assetBundleId, nameof(LoadAssetBundleAsync)) is { } data ? Bundles.LoadAsync(data) : null;

    public static AssetBundleHolder? GetLoadedAssetBundleHolder(string assetBundleId) => Bundles.GetLoadedHolder(assetBundleId);

    /// <summary>
    /// The id must still be in the configuration; otherwise nothing is unloaded and only a note is
    /// written.
    /// </summary>
    public static void UnloadAssetBundle(string assetBundleId)
    {
        if (AssetBundle(assetBundleId, nameof(UnloadAssetBundle)) is { } data)
            Bundles.Unload(data);
    }

    /// <summary>
    /// Only looks, never loads. Null if the holder is missing, isn't loaded or has no Entity; step
    /// is the calling method's name, for the note.
    /// </summary>
    static Bundle? Loaded(AssetBundleData bundle, string step)
    {
        var entity = GetLoadedAssetBundleHolder(bundle.Id)?.Entity;
        if (entity == null)
            ResourceDebug.Log($"ResourceManager->{step}: can NOT load because the asset bundle [{bundle.Id}] not loaded.");
        return entity;
    }

    static LocationData? Location(string id)
    {
        var data = GetLocationData(id);
        if (data == null)
            ResourceDebug.Log($"ResourceManager->LoadLocation: location data [{id}] NOT be configured.");
        return data;
    }

    static AssetBundleData? AssetBundle(string id, string step)
    {
        var data = GetAssetBundleData(id);
        if (data == null)
            ResourceDebug.Log($"ResourceManager->{step}: assetBundle data [{id}] NOT be configured.");
        return data;
    }
}

/// <summary>Lives through all scenes, so that routines can.</summary>
public sealed class ResourceAsyncHelper : SceneComponent
{
    static readonly PerRun<ResourceAsyncHelper?> _instance = new(() => null);

    /// <summary>
    /// Made at first use: the stored value begins as null, and ??= keeps the new component for
    /// later calls.
    /// </summary>
    public static ResourceAsyncHelper Instance => _instance.Value ??= Create();

    static ResourceAsyncHelper Create()
    {
        var home = new SceneObject("_ResourceAsyncHelper") { Persistent = true };
        return home.Add<ResourceAsyncHelper>();
    }
}
