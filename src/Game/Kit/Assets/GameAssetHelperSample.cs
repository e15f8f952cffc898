/*
 * Points the resource manager at a platform folder, reads the shipped list of assets and has it
 * understood. Init comes first; the group requests then walk the ids from that list, one after the
 * other.
 */
using System.IO;

namespace SnowTown.Kit.Assets;

/// <summary>Reads once which assets lie in bundles, and then fetches them all.</summary>
public sealed class GameAssetHelperSample
{
    static readonly PerRun<GameAssetHelperSample> _instance = new(() => new());

    public static GameAssetHelperSample Instance => _instance.Value;

    /// <summary>The list of assets was read and understood.</summary>
    public bool IsInited { get; private set; }

    public void Init()
    {
        // After a failure this is still false, so the next call reads the file again.
        if (IsInited)
            return;
        // Must be set before the path is asked for, since the folder is part of it.
        ResourceManager.PlatformDirectory = ResourceSettings.PLATFORM_DIRECTORY_GP;
        var file = ResourceStreamingLocation.RuntimeConfigFullFilePath;
        try
        {
            IsInited = ResourceManager.Init(File.ReadAllText(file));
            if (!IsInited)
                Log.Error($"The list of assets is damaged: {file}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The list of assets can't be read: {error.Message}");
        }
    }

    public GroupLoadRequest<string> LoadAllLocationsAsync() =>
        new(ResourceManager.GetAllLocationIds(), ResourceManager.LoadLocationAsync);
    /// <summary>
    /// Make this request only once the places are loaded: the group asks for its first bundle
    /// already in its constructor.
    /// </summary>
    public GroupLoadRequest<string> LoadAllAssetBundlesAsync() =>
        new(ResourceManager.GetAllAssetBundleIds(), ResourceManager.LoadAssetBundleAsync);
}
