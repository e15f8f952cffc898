using SnowTown.Kernel.Application;

namespace SnowTown.Kit.Assets;

/// <summary>
/// Loads what lies in bundles before the application starts. Without the list of assets the game can't know its own contents and
/// doesn't start; a single bundle that fails is noted, and the game goes on.
/// </summary>
public sealed class GameAssetPreInitSample : SceneComponent, IApplicationPreInit
{
    const float ListRead = 0.1f, LocationsLoaded = 0.7f;   // shares of the bar

    /// <summary>Its filling shows how far it is.</summary>
    public Picture? _loadingBar;

    /// <summary>Tells what is missing.</summary>
    public Label? _loadingInfo;

    public event Action<bool>? Done;

    public void Init() => Run(InitAsync());

    IEnumerator InitAsync()
    {
        var assets = GameAssetHelperSample.Instance;
        assets.Init();
        if (assets.IsInited)
        {
            yield return RunLoadRequest("Places", assets.LoadAllLocationsAsync(), ListRead, LocationsLoaded);
            yield return RunLoadRequest("Bundles", assets.LoadAllAssetBundlesAsync(), LocationsLoaded, 1);
        }
        ResourceDebug.Log($"{nameof(GameAssetPreInitSample)}->InitAsync: init {(assets.IsInited ? "success" : "failed")}.");
        Done?.Invoke(assets.IsInited);
    }

    IEnumerator RunLoadRequest(string what, LoadRequest request, float from, float to)
    {
        while (request.MoveNext())
        {
            UpdateLoadingProgress(float.Lerp(from, to, request.Progress));
            yield return null;
        }
        UpdateLoadingProgress(to);
        if (!request.HasError)
            yield break;
        Log.Error($"{what} are missing: {request.Error}");
        AddLoadingInfo(request.Error);
    }

    void AddLoadingInfo(string? info)
    {
        if (_loadingInfo.Exists())
            _loadingInfo.Text += $"{info}\n";
    }

    void UpdateLoadingProgress(float progress)
    {
        if (_loadingBar.Exists())
            _loadingBar.FillAmount = progress;
    }
}
