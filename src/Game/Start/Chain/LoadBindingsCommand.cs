/*
 * Decides at the start which class provides each of the publisher's services. LoadBindingsCommand
 * first offers every entry of VIREOConfigModel to KnownProviders, which binds those it knows and
 * refuses the rest. Then it fills the gaps with null providers, so that later commands can inject
 * these services without asking whether they exist. The order matters: filling first would leave
 * no gap to tell which services the configuration had provided.
 */
using SnowTown.Backstage.Online.Social;
using SnowTown.Foundation.Logging;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Rewards;
using SnowTown.Publishing.Services;
using SnowTown.Publishing.StartUp;

namespace SnowTown.Start.Chain;

/// <summary>First step of the start: services that nobody provides get one that does nothing.</summary>
public sealed class LoadBindingsCommand : Command
{
    /// <summary>
    /// A service that is injected during the start but may lack a provider belongs in this list.
    /// Each null provider has to implement the service beside it.
    /// </summary>
    static readonly (Type Service, Type NullProvider)[] NullProviders =
    [
        (typeof(ILocationManager), typeof(NullLocations)),
        (typeof(IOrkaCoreInitializer), typeof(NullOrkaCoreInitializer)),
        (typeof(IOrkaCoreServices), typeof(NullOrkaCoreServices)),
        (typeof(IAppsFlyer), typeof(NullOrkaAppsFlyer)),
        (typeof(ISocialNetworkService), typeof(NullSocialNetworkProvider)),
        (typeof(ISocialService), typeof(NullSocialProvider)),
        (typeof(IRewardedAds), typeof(NullRewardedAds)),
        (typeof(IBannerAds), typeof(NullBannerAds)),
        (typeof(IRateUsService), typeof(NullRateUsService)),
        (typeof(IAppInfo), typeof(NullAppInfoService)),
        (typeof(IShareService), typeof(NullShareServiceProvider)),
        (typeof(INotificationService), typeof(NullNotificationService)),
        (typeof(IAnalyticsService), typeof(NullAnalyticsProvider)),
        (typeof(ICrashTools), typeof(NullOrkaCrashTools)),
    ];

    [Inject] public Injector injector { get; set; } = null!;
    [Inject] public VIREOConfigModel vireoConfigModel { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(nameof(LoadBindingsCommand), "Execute");
        foreach (var binding in vireoConfigModel.GetBindings())
        {
            // A refused entry is logged and the loop goes on, so one bad entry doesn't stop the
            // start; its service may still get a null provider below.
            var loaded = KnownProviders.TryBind(injector, binding);
            Log.Info($"BindingLoading - {(loaded ? "Successfully binded" : "did not load binding")}: {binding}");
        }
        foreach (var (service, nullProvider) in NullProviders)
        {
            // Any binding counts, whether it came from the configuration or was made earlier in
            // code.
            if (injector.Find(service) != null)
                continue;
            Log.Info($"LoadBindingsCommand - no provider for {service.Name} loaded from vireo_config json bindings, "
                + $"loading null provider {nullProvider.Name}");
            injector.Bind(service).To(nullProvider).Shared().AcrossContexts();
        }
    }
}

/// <summary>
/// The providers that the database may choose by name. Other names are refused: what a file or a server says never decides
/// which code runs.
/// </summary>
static class KnownProviders
{
    const string Shared = "ToSingleton";
    const string AcrossContexts = "CrossContext";

    /// <summary>
    /// A new provider can be chosen by the configuration only once it is listed here. Some null
    /// providers are listed too, so that an entry can switch a service off on purpose.
    /// </summary>
    static readonly Type[] Providers =
    [
        typeof(NullLocations), typeof(NullRewardedAds), typeof(NullBannerAds), typeof(NullAnalyticsProvider),
        typeof(OrkaLocationManagerProvider), typeof(OrkaRewardedAdsProvider), typeof(OrkaBannerAdsProvider),
        typeof(OrkaCrashTools), typeof(OrkaCoreInitializer), typeof(OrkaCoreServices), typeof(AppInfoService),
        typeof(ShareService),
    ];

    public static bool TryBind(Injector injector, BindingData data)
    {
        // Names must match in full, with namespace and case. An unknown provider gives null, the
        // empty list of interfaces then gives no service either, and the entry is refused.
        var provider = Array.Find(Providers, type => type.FullName == data.To);
        var service = Array.Find(provider?.GetInterfaces() ?? [], type => type.FullName == data.Bind);
        // A single unknown option refuses the whole entry before anything is bound, so no binding
        // is left half made. An empty list of options is fine.
        if (provider == null || service == null || data.Options.Exists(option => option is not (Shared or AcrossContexts)))
            return false;
        // Rebind lets an entry take the place of an earlier binding; if two entries name the same
        // service, the later one counts.
        var binding = injector.Rebind(service).To(provider);
        if (data.Options.Contains(Shared))
            binding.Shared();
        if (data.Options.Contains(AcrossContexts))
            binding.AcrossContexts();
        return true;
    }
}
