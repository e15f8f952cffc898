namespace SnowTown.Kit.Assets;

/// <summary>Where a bundle comes from.</summary>
public enum LocationType
{
    Streaming = 0,   // shipped with the game
    Server = 1,
    ODR = 2,
}

public abstract class HolderData
{
    public string Id = "";
}

public sealed class LocationData : HolderData
{
    public LocationType Location;
    public List<AssetBundleData> AssetBundleDatas = [];
}

public sealed class AssetBundleData : HolderData
{
    public List<ResourceData> ResourceDatas = [];
    public List<SceneData> SceneDatas = [];

    /// <summary>Ids of bundles that must be there first. A file may also say null.</summary>
    public List<string>? Dependencies = [];

    public LocationData InLocation { get; internal set; } = null!;
    public IReadOnlyList<AssetBundleData> DependencyDatas { get; internal set; } = [];

    /// <summary>Whether it needs the other one, itself or by way of others.</summary>
    internal bool Needs(AssetBundleData other) => this == other || DependencyDatas.Any(data => data.Needs(other));
}

public sealed class ResourceData
{
    public string Path = "";

    /// <summary>The full name of the asset's class.</summary>
    public string Type = "";

    public AssetBundleData InAssetBundle { get; internal set; } = null!;
}

public sealed class SceneData
{
    public string SceneName = "";

    public AssetBundleData InAssetBundle { get; internal set; } = null!;
}

/// <summary>
/// Which assets lie in bundles. What it doesn't list comes with the game itself. Of two entries alike the first counts.
/// </summary>
public sealed class ConfigData
{
    public List<LocationData> LocationDatas = [];

    readonly Dictionary<string, LocationData> _locations = [];
    readonly Dictionary<string, AssetBundleData> _bundles = [];
    readonly Dictionary<string, ResourceData> _resources = [];
    readonly Dictionary<string, SceneData> _scenes = [];

    public LocationData? GetLocationData(string locationId) => _locations.GetValueOrDefault(locationId);
    public AssetBundleData? GetAssetBundleData(string assetBundleName) => _bundles.GetValueOrDefault(assetBundleName);
    public SceneData? GetSceneData(string sceneName) => _scenes.GetValueOrDefault(sceneName);
    public ResourceData? GetResourceData(string path, Type type) => _resources.GetValueOrDefault(GetResourceKey(path, type));

    public static string GetResourceKey(string path, Type type) => GetResourceKey(path, type.FullName!);
    public static string GetResourceKey(string path, string type) => $"{type}|{path}";

    /// <summary>After reading: makes the look-ups.</summary>
    public void Init()
    {
        _locations.Clear();
        _bundles.Clear();
        _resources.Clear();
        _scenes.Clear();
        foreach (var location in LocationDatas)
            if (IsFirst(_locations, location.Id, location, "location"))
                foreach (var bundle in location.AssetBundleDatas)
                    Add(bundle, location);
        foreach (var bundle in _bundles.Values)
            ResolveDependencies(bundle);
    }

    void Add(AssetBundleData bundle, LocationData location)
    {
        if (!IsFirst(_bundles, bundle.Id, bundle, "asset bundle"))
            return;
        bundle.InLocation = location;
        foreach (var resource in bundle.ResourceDatas)
            if (IsFirst(_resources, GetResourceKey(resource.Path, resource.Type), resource, "resource"))
                resource.InAssetBundle = bundle;
        foreach (var scene in bundle.SceneDatas)
            if (IsFirst(_scenes, scene.SceneName, scene, "scene"))
                scene.InAssetBundle = bundle;
    }

    /// <summary>Bundles that need each other could never be loaded: the dependency that closes the circle is left out.</summary>
    void ResolveDependencies(AssetBundleData bundle)
    {
        var found = new List<AssetBundleData>();
        foreach (var id in bundle.Dependencies ?? [])
        {
            if (GetAssetBundleData(id) is not { } dependency)
                ResourceDebug.Log($"ConfigData->GetDependencyDatas: can NOT found dependency data [{id}] for asset bundle [{bundle.Id}]!");
            else if (dependency.Needs(bundle))
                Log.Error($"The asset bundles {bundle.Id} and {id} need each other");
            else
                found.Add(dependency);
        }
        bundle.DependencyDatas = found;
    }

    static bool IsFirst<T>(Dictionary<string, T> known, string key, T entry, string what)
    {
        var isFirst = known.TryAdd(key, entry);
        if (!isFirst)
            ResourceDebug.Log($"ConfigData->InitData: {what} [{key}] duplicated !");
        return isFirst;
    }
}
