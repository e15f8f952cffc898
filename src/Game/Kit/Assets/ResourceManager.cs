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
        public readonly Dictionary<string, AssetBundleHolder> Bundles = [];
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static string PlatformDirectory { get => _state.Value.PlatformDirectory; set => _state.Value.PlatformDirectory = value; }
    public static string ServerRootUri { get => ResourceServerLocation.RuntimeRootUri; set => ResourceServerLocation.RuntimeRootUri = value; }

    static ConfigData? Config => _state.Value.Config;

    /// <summary>False for a text that is no configuration: then everything comes from the game itself.</summary>
    public static bool Init(string configJson)
    {
        _state.Value.Config = null;
        try
        {
            var config = SavedJson.Read<ConfigData>(configJson);
            config.Init();
            _state.Value.Config = config;
        }
        catch (JsonException error)
        {
            ResourceDebug.Log($"ResourceManager->Init: {error.Message}");
        }
        return Config != null;
    }

    public static ResourceData? GetResourceData(string path, Type type) => Config?.GetResourceData(path, type);
    public static SceneData? GetSceneData(string sceneName) => Config?.GetSceneData(sceneName);
    public static LocationData? GetLocationData(string locationId) => Config?.GetLocationData(locationId);
    public static AssetBundleData? GetAssetBundleData(string assetBundleId) => Config?.GetAssetBundleData(assetBundleId);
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
        return GetResourceData(path, typeof(T)) is { } resource
            ? Loaded(resource.InAssetBundle)?.Get<T>(path)
            : Resources.Get<T>(path);
    }

    public static ResourceLoadRequest<T>? LoadAsync<T>(string path) where T : EngineObject
    {
        if (GetResourceData(path, typeof(T)) is not { } resource)
            return new(Resources.Load<T>(path));
        return Loaded(resource.InAssetBundle) is { } bundle ? new(bundle.Load<T>(path)) : null;
    }

    /// <summary>None for a scene whose bundle isn't loaded.</summary>
    public static SceneLoad? LoadScene(string sceneName, bool additive = false) =>
        GetSceneData(sceneName) is { } scene && Loaded(scene.InAssetBundle) == null ? null : Scenes.Load(sceneName, additive);

    /// <summary>None when it is loaded already, or isn't configured.</summary>
    public static AssetBundleLoadRequest? LoadAssetBundleAsync(string assetBundleId) => Find(assetBundleId)?.LoadAsync();

    public static void UnloadAssetBundle(string assetBundleId) => Find(assetBundleId)?.Unload();

    public static AssetBundleHolder? GetLoadedAssetBundleHolder(string assetBundleId) =>
        _state.Value.Bundles.GetValueOrDefault(assetBundleId) is { IsLoaded: true } holder ? holder : null;

    static Bundle? Loaded(AssetBundleData bundle)
    {
        var entity = GetLoadedAssetBundleHolder(bundle.Id)?.Entity;
        if (entity == null)
            ResourceDebug.Log($"ResourceManager->Load: can NOT load because the asset bundle [{bundle.Id}] not loaded.");
        return entity;
    }

    static AssetBundleHolder? Find(string id)
    {
        if (GetAssetBundleData(id) is { } data)
            return HolderOf(data);
        ResourceDebug.Log($"ResourceManager->LoadAssetBundle: assetBundle data [{id}] NOT be configured.");
        return null;
    }

    static AssetBundleHolder HolderOf(AssetBundleData data)
    {
        if (!_state.Value.Bundles.TryGetValue(data.Id, out var holder))
            _state.Value.Bundles[data.Id] = holder = new(data, [.. data.DependencyDatas.Select(HolderOf)]);
        return holder;
    }
}
