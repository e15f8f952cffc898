using System.IO;
using SnowTown.Kernel.Application;
using SnowTown.Kit.Assets;

namespace SnowTown.Shell.StartUp;

/// <summary>
/// Reads which assets lie in bundles, and loads those bundles, before the application starts. Without that list the game can't
/// know its own contents and doesn't start; a single bundle that fails is noted, and the game goes on.
/// </summary>
public sealed class GameAssetPreInitSample : SceneComponent, IApplicationPreInit
{
    public event Action<bool>? Done;

    public void Init() => Run(InitAsync());

    IEnumerator InitAsync()
    {
        if (!ReadConfig())
        {
            Done?.Invoke(false);
            yield break;
        }
        yield return Load("Places", ResourceManager.GetAllLocationIds(), ResourceManager.LoadLocationAsync);
        yield return Load("Bundles", ResourceManager.GetAllAssetBundleIds(), ResourceManager.LoadAssetBundleAsync);
        Done?.Invoke(true);
    }

    static IEnumerator Load(string what, List<string> ids, Func<string, LoadRequest?> provide)
    {
        var all = new GroupLoadRequest<string>(ids, provide);
        yield return all;
        if (all.HasError)
            Log.Error($"{what} are missing: {all.Error}");
    }

    static bool ReadConfig()
    {
        ResourceManager.PlatformDirectory = ResourceSettings.PLATFORM_DIRECTORY_GP;
        var file = ResourceStreamingLocation.RuntimeConfigFullFilePath;
        try
        {
            if (ResourceManager.Init(File.ReadAllText(file)))
                return true;
            Log.Error($"The list of assets is damaged: {file}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The list of assets can't be read: {error.Message}");
        }
        return false;
    }
}
