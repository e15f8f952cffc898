/*
 * Builds the paths and addresses at which the configuration and the bundles are found. The Runtime
 * members read ResourceManager.PlatformDirectory anew at each call, so it must be set before them;
 * the Get methods take the folder as an argument.
 */
using System.IO;

namespace SnowTown.Kit.Assets;

/// <summary>Names of the folders and files that bundles lie in.</summary>
public static partial class ResourceSettings
{
    public const string ROOT_DIRECTORY = "_resources";
    public const string CONFIG_DIRECTORY = "config";
    public const string ASSET_BUNDLE_DIRECTORY = "assetbundle";
    public const string CONFIG_FILE_NAME = "resource_config.json";
    public const string PLATFORM_DIRECTORY_IOS = "ios";
    public const string PLATFORM_DIRECTORY_GP = "google";
    public const string LOCATION_ID_STREAMING = "streaming";
    public const string LOCATION_ID_SERVER = "server";
}

/// <summary>Bundles that came with the game.</summary>
public static partial class ResourceStreamingLocation
{
    public static string FullRootPath => Path.Combine(Files.Shipped, ResourceSettings.ROOT_DIRECTORY);
    /// <summary>
    /// With the folder google this is _resources/google/config/resource_config.json below
    /// Files.Shipped.
    /// </summary>
    public static string RuntimeConfigFullFilePath => GetConfigFullFilePath(ResourceManager.PlatformDirectory);
    public static string RuntimeAssetBundleFullRootPath => GetAssetBundleFullRootPath(ResourceManager.PlatformDirectory);

    public static string GetAssetBundleFullRootPath(string platformDirectory) =>
        Path.Combine(FullRootPath, platformDirectory, ResourceSettings.ASSET_BUNDLE_DIRECTORY);

    public static string GetConfigFullFilePath(string platformDirectory) =>
        Path.Combine(FullRootPath, platformDirectory, ResourceSettings.CONFIG_DIRECTORY, ResourceSettings.CONFIG_FILE_NAME);
}

/// <summary>Bundles on a server.</summary>
public static partial class ResourceServerLocation
{
    static readonly PerRun<string> _rootUri = new(() => "");

    /// <summary>Empty while no server is set.</summary>
    public static string RuntimeRootUri
    {
        get
        {
            // Only writes a note; the value is returned as it is, and the caller isn't stopped.
            if (_rootUri.Value == "")
                ResourceDebug.Log("ResourceWebLocation->RootUri: uri NOT be set !");
            return _rootUri.Value;
        }
        set => _rootUri.Value = value;
    }

    /// <summary>
    /// Joined by hand, since Path.Combine would use the operating system's separator. The root
    /// should have no slash at its end: root gives root/google/assetbundle, but root/ gives
    /// root//google/assetbundle.
    /// </summary>
    public static string AssetBundleFullRootUri =>
        $"{RuntimeRootUri}/{ResourceManager.PlatformDirectory}/{ResourceSettings.ASSET_BUNDLE_DIRECTORY}";
}

/// <summary>Notes about bundles, for whoever switches them on.</summary>
static class ResourceDebug
{
    /// <summary>
    /// Callers build their text even while the log is off. Kiln.Log is written out because plain
    /// Log means this method here.
    /// </summary>
    public static void Log(string text)
    {
        if (LumoDebugSettingsData.Instance.IsResourceLogEnabled)
            Kiln.Log.Info(text);
    }
}
