/*
 * Builds the paths of an editor's output and of the virtual folders for streaming, server and
 * on-demand bundles. ResourceSettings holds the shared folder names and roots, and each location
 * class appends its own part, then mostly platform and kind. Nearly all of it is plain string work
 * that touches no disk. The exception is the on-demand class, which also remembers the tags
 * reported as downloaded.
 */
using System.IO;
using static SnowTown.Kit.Assets.ResourceSettings;

namespace SnowTown.Kit.Assets;

// Where an editor puts the bundles that it makes, and the folders that stand in for server and store there. The game itself
// reads finished bundles and never looks here.

public static partial class ResourceSettings
{
    public const string VIRTUAL_ROOT_DIRECTORY = "virtual";
    public const string RUNTIME_RESOURCES_DIRECTORY = "RuntimeResources";
    public const string DEFAULT_RESOURCES_DIRECTORY = "Resources";
    public const string EDITOR_ROOT_DIRECTORY = "_Resources";
    public const string EDITOR_OUTPUT_DIRECTORY = "output";
    public const string EDITOR_CONFIG_FILE_NAME = "editor_resource_config.json";

    /// <summary>
    /// Relative, beginning at Assets, whereas VirtualFullRootPath below has the same tail under
    /// Files.Shipped.
    /// </summary>
    public static string VirtualRootPath => CombinePath("Assets", EDITOR_ROOT_DIRECTORY, VIRTUAL_ROOT_DIRECTORY);
    public static string VirtualFullRootPath => CombinePath(Files.Shipped, EDITOR_ROOT_DIRECTORY, VIRTUAL_ROOT_DIRECTORY);

    /// <summary>Always with one separator between two parts, also beside an empty one.</summary>
    public static string CombinePath(string rootPath, params string[] subPaths) =>
        string.Join(Path.DirectorySeparatorChar, [rootPath, .. subPaths]);
}

public static partial class ResourceStreamingLocation
{
    // Where the game runs without an editor.
    public static string RuntimeFullRootPath => FullRootPath;
    public static string RuntimeFullRootUri => $"file://{RuntimeFullRootPath}";
    /// <summary>
    /// Uses the platform of ResourceManager, while the virtual getters below take the platform as a
    /// parameter and can answer for any.
    /// </summary>
    public static string RuntimeConfigFullFileUri =>
        CombinePath(RuntimeFullRootUri, ResourceManager.PlatformDirectory, CONFIG_DIRECTORY, CONFIG_FILE_NAME);

    /// <summary>
    /// The class name in front is needed: the bare name would mean this property itself and recurse
    /// without end.
    /// </summary>
    public static string VirtualFullRootPath => Path.Combine(ResourceSettings.VirtualFullRootPath, LOCATION_ID_STREAMING);

    public static string GetVirtualAssetBundleFullRootPath(string platformDirectory) =>
        CombinePath(VirtualFullRootPath, platformDirectory, ASSET_BUNDLE_DIRECTORY);

    public static string GetVirtualConfigFullFilePath(string platformDirectory) =>
        CombinePath(VirtualFullRootPath, platformDirectory, CONFIG_DIRECTORY, CONFIG_FILE_NAME);
}

public static partial class ResourceServerLocation
{
    public static string VirtualFullRootPath => Path.Combine(ResourceSettings.VirtualFullRootPath, LOCATION_ID_SERVER);
    public static string VirtualRootUri => $"file://{VirtualFullRootPath}";

    /// <summary>
    /// Ends in platform and bundle folder, just as the streaming and output paths do, so the three
    /// trees share one layout below their roots.
    /// </summary>
    public static string GetVirtualAssetBundleFullRootPath(string platformDirectory) =>
        CombinePath(VirtualFullRootPath, platformDirectory, ASSET_BUNDLE_DIRECTORY);
}

public static partial class ResourceODRLocation
{
    public const string VIRTUAL_DIRECTORY = "odr";

    /// <summary>
    /// Shared by the two methods below: one reads it, the other adds to it.
    /// </summary>
    static readonly PerRun<HashSet<string>> _downloadedTags = new(() => []);

    public static string VirtualRootPath => CombinePath(ResourceSettings.VirtualRootPath, VIRTUAL_DIRECTORY);
    public static string VirtualFullRootPath => Path.Combine(ResourceSettings.VirtualFullRootPath, VIRTUAL_DIRECTORY);
    public static string GetVirtualTagPath(string odrTag) => Path.Combine(VirtualRootPath, odrTag);
    public static string GetVirtualFullTagPath(string odrTag) => Path.Combine(VirtualFullRootPath, odrTag);

    public static string[] CollectUnDownloadedVirtualTags(params string[] tags)
    {
        // Except also drops duplicates: with "a" downloaded, asking for "a", "b", "b" gives just
        // "b". Nothing is recorded here, so "b" is returned again until
        // OnVirtualTagsDownloadFinish has been told of it.
        string[] missing = [.. tags.Except(_downloadedTags.Value)];
        foreach (var tag in missing)
            ResourceDebug.Log($"ResourceODRLocation->CollectUnDownloadedVirtualTags: [{tag}]");
        return missing;
    }

    public static void OnVirtualTagsDownloadFinish(params string[] tags)
    {
        foreach (var tag in tags)
            ResourceDebug.Log($"ResourceODRLocation->OnVirtualTagsDownloadFinish: [{tag}]");
        // Tags already in the set are ignored, so reporting one twice does no harm.
        _downloadedTags.Value.UnionWith(tags);
    }
}

/// <summary>What an editor has made.</summary>
public static class ResourceOutputLocation
{
    public static string FullRootPath => CombinePath(Files.Shipped, EDITOR_ROOT_DIRECTORY, EDITOR_OUTPUT_DIRECTORY);
    /// <summary>
    /// Lies in the Editor folder beside the output folder and not in it, so it isn't under
    /// FullRootPath.
    /// </summary>
    public static string EditorConfigFullFilePath =>
        CombinePath(Files.Shipped, EDITOR_ROOT_DIRECTORY, "Editor", EDITOR_CONFIG_FILE_NAME);

    public static string GetAssetBundleFullRootPath(string platformDirectory) =>
        CombinePath(FullRootPath, platformDirectory, ASSET_BUNDLE_DIRECTORY);
}
