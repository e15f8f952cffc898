/*
 * Requests locations from the SDK's service and turns its events into promises and signals. Show
 * stores a promise for the location, and the shown or failed event finds it again by name in
 * OnShown and settles it. Loaded, closed and music events go straight to their signals and touch
 * no promise. Init has to hook up the events first, or a stored promise would get no answer from
 * them.
 */
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>Shows locations, one request each at a time.</summary>
public sealed class OrkaLocationManagerProvider : ILocationManager
{
    /// <summary>
    /// Holds a location from its request until it is shown or fails, not until it closes.
    /// </summary>
    readonly Dictionary<ApplicationLocation, Promise<LocationResult>> locationResultPromises = [];

    [Inject] public Injector injector { get; set; } = null!;
    [Inject] public ICrashTools crashTools { get; set; } = null!;
    [Inject] public PauseGameMusicSignal pauseGameMusicSignal { get; set; } = null!;
    [Inject] public LocationLoadedSignal locationLoadedSignal { get; set; } = null!;
    [Inject] public LocationClosedSignal locationClosedSignal { get; set; } = null!;

    static OrkaLocationManagerService? Service => ORKAMgr.Instance.GetLocationManagerService();

    [AfterInjection]
    public void Init()
    {
        var events = OrkaEventSystem.Instance!;
        events.pauseGameMusicEvent += pauseGameMusicSignal.Dispatch;
        events.onLocationLoadedEvent += (name, attributes) => locationLoadedSignal.Dispatch(Result(name, true, attributes));
        events.onClosedEvent += (name, attributes) => locationClosedSignal.Dispatch(Result(name, true, attributes));
        events.onShownEvent += (name, attributes) => OnShown(name, true, attributes);
        events.onShownFailedEvent += (name, attributes) => OnShown(name, false, attributes);
    }

    /// <summary>
    /// Without a service the answer is false, which is why Show may use Service unchecked after it.
    /// </summary>
    public bool IsReady(ApplicationLocation location) => Service?.IsLocationReady(location.Name) == true;
    public bool IsViewVisible() => Service?.IsViewVisible() == true;

    public IPopupHandle Get(ApplicationLocation location)
    {
        var handle = injector.Get<IPopupHandle>()!;
        handle.Location = location;
        return handle;
    }

    public Promise<LocationResult> Show(ApplicationLocation location)
    {
        Log.Info($"OrkaLocationManagerProvider.Show for location {location}");
        var promise = new Promise<LocationResult>();
        // A second request before the first is answered ends both as failures and clears the
        // entry. A third one starts afresh, if the location is ready.
        if (locationResultPromises.Remove(location, out var earlier))
        {
            earlier.Resolve(Failure(location,
                $"OrkaLocationManagerProvider.Show : Terminate last location [{location}] that was already requested without result"));
            promise.Resolve(Failure(location,
                $"OrkaLocationManagerProvider.Show : Terminate location [{location}] because last one was already requested without result"));
        }
        else if (IsReady(location))
        {
            crashTools.AddBreadCrumb($"ORKA.LocationManager.ShowLocation: {location}");
            // Stored before the service is called, because the event may come within that call.
            locationResultPromises[location] = promise;
            // Zero counts as a failure and takes the same way as the event, with no attribute set.
            if (Service!.Show(location.Name) == 0)
                OnShown(location.Name, false, 0);
        }
        else
        {
            promise.Resolve(Failure(location, $"OrkaLocationManagerProvider.Show : location [{location}] not ready"));
        }
        return promise;
    }

    void OnShown(string name, bool success, LocationMgrAttributes attributes)
    {
        // The name must lead back to the same key that Show stored. The entry goes before the
        // promise is settled, so whoever waits may request the location again at once.
        if (locationResultPromises.Remove(ApplicationLocation.NameToEvent(name), out var promise))
            promise.Resolve(Result(name, success, attributes));
        else
            Log.Error($"OrkaLocationManagerProvider.OnShown : location {name} already ended with other reason.");
    }

    /// <summary>
    /// Results from events carry no message; only those from Failure do, with all flags false.
    /// </summary>
    static LocationResult Result(string name, bool success, LocationMgrAttributes attributes) => new(
        ApplicationLocation.NameToEvent(name),
        attributes.HasFlag(LocationMgrAttributes.LOCATION_MGR_ATTR_SOURCE_EXIST),
        success,
        attributes.HasFlag(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC),
        null);

    static LocationResult Failure(ApplicationLocation location, string message) => new(location, false, false, false, message);
}
