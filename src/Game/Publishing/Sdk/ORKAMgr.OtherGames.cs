using SnowTown.Publishing.Pages;

namespace SnowTown.Publishing.Sdk;

// What other games ask of the kit. Here it lacks these services, and has nobody to pass the rest on to.
public sealed partial class ORKAMgr
{
    /// <summary>Never comes from here: <see cref="OrkaEventSystem"/> tells of every return.</summary>
    public event Action<AppLifeCycleResumeState>? onResumeEvent { add { } remove { } }

    /// <summary>The log tells what becomes of pages and music.</summary>
    public bool DebugMode { get; set; }
    public OrkaLocalConfig? LocalConfig { get; set; }

    public string BundleIdentifier => App.Name;
    public string JavaClass => "";
    public string ConfigJson => "";
    public string GetStore() => App.Platform;
    public object? GetImplementation() => null;

    /// <summary>Only where a developer has put one up.</summary>
    public OrkaBannersDebug? GetBannersService() =>
        SceneObject.FindFirst<OrkaBannersDebug>() ?? Miss<OrkaBannersDebug>("OrkaBannersService");

    public IOrkaShare? GetShare() => Miss<IOrkaShare>("OrkaShareService");
    public IOrkaService? GetSplashService() => Miss<IOrkaService>("OrkaSplashService");
    public IOrkaService? GetSingular() => Miss<IOrkaService>("OrkaSingular");
    public IOrkaService? GetGameLevelDataService() => Miss<IOrkaService>("OrkaGameLevelDataService");
    public IOrkaService? GetCrossDevicePersistency() => Miss<IOrkaService>("OrkaCrossDevicePersistencyService");

    public void AppIsReady() { }
    public void SetLanguage(string language) { }
    public void SetSceneName(string sceneName) { }
    public void ReportLevel(int level) { }

    T? Miss<T>(string name) where T : class
    {
        if (IsOrkaValid())
        {
            var assembly = typeof(ORKAMgr).Assembly.GetName().Name;
            Log.Info($"ORKAMgr::GettingServiceByReflection: {name} type NULL ! assembly:{assembly}");
            Log.Info($"Could not initiate {name}");
        }
        return null;
    }
}

/// <summary>What a game may keep with the kit for itself. This one keeps nothing.</summary>
public sealed class OrkaLocalConfig;
