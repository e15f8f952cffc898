/*
 * Turns a request for a location into exactly ordered answers: the result through popupResult,
 * then the end through popupClosed. Open shows a ready location, waits for one if given a positive
 * timeout, or fails at once. Failures take the same path as results, through OnLocationShown,
 * which adds the close itself when nothing was shown. After a successful opening the close comes
 * from locationClosedSignal instead.
 */
using SnowTown.Foundation.Tasks;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>
/// Opens one location for one asker, who hears the result first and that it is over later. A location that can't be shown
/// is over at once.
/// </summary>
public sealed class PopupHandle : IPopupHandle
{
    readonly Signal<LocationResult> popupResult = new();
    readonly Signal<LocationResult> popupClosed = new();
    bool locationLoaded;
    /// <summary>
    /// True while no listener hangs on locationClosedSignal, so a failure before any showing has
    /// nothing to remove.
    /// </summary>
    bool locationClosed = true;

    [Inject] public ILocationManager locationManager { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public LocationLoadedSignal locationLoadedSignal { get; set; } = null!;
    [Inject] public LocationClosedSignal locationClosedSignal { get; set; } = null!;

    public Signal<LocationResult> Closed => popupClosed;
    public ApplicationLocation? Location { get; set; }
    public string Name => "ORKAPopup";

    public bool IsReady() => Location != null && locationManager.IsReady(Location);

    public void Open(Action<LocationResult>? resultCallback, float timeout)
    {
        if (resultCallback != null)
            popupResult.AddOnce(resultCallback);
        Open(timeout);
    }

    public void Open(float timeout)
    {
        if (IsReady())
        {
            locationClosed = false;
            // Added before Show, so that a close arriving early isn't missed.
            locationClosedSignal.Add(OnLocationClosed);
            locationManager.Show(Location!).Then(OnLocationShown).OnError(error =>
            {
                Log.Error($"PopupHandle for location: {Location} - open failed because exception: {error}");
                PopupFailed();
            });
            return;
        }
        Log.Info($"PopupHandle for location: {Location} - not ready for immediate request: {timeout <= 0}");
        if (timeout > 0)
        {
            routineRunner.StartCoroutine(WaitForLocation(timeout));
            return;
        }
        Log.Info($"PopupHandle for location: {Location} - open failed because location not ready");
        PopupFailed();
    }

    /// <summary>
    /// Carries Location along because OnLocationClosed drops results for other locations, and
    /// success keeps its default of false.
    /// </summary>
    public void PopupFailed() => OnLocationShown(new LocationResult { location = Location });

    // Real time: whoever waits for a page may have paused the game.
    IEnumerator WaitForLocation(float timeout)
    {
        locationLoadedSignal.Add(OnLocationLoaded);
        // Cleared for each wait, so that a load noticed during an earlier one can't end this one.
        locationLoaded = false;
        var end = Clock.RealNow + timeout;
        yield return Wait.Until(() => locationLoaded || Clock.RealNow >= end);
        locationLoadedSignal.Remove(OnLocationLoaded);
        if (!locationLoaded)
        {
            PopupFailed();
            yield break;
        }
        Log.Info($"PopupHandle for location: {Location} - Attempting to show loaded location");
        // With -1 there is no second wait: if the location is no longer ready by now, the opening
        // fails.
        Open(-1);
    }

    /// <summary>
    /// The flag only gets set here, so a later load of another location can't undo it.
    /// </summary>
    void OnLocationLoaded(LocationResult result) => locationLoaded |= result.location == Location;

    void OnLocationShown(LocationResult result)
    {
        popupResult.Dispatch(result);
        if (!result.success)
            OnLocationClosed(result);
    }

    void OnLocationClosed(LocationResult result)
    {
        // The signal is shared, so closes of other locations arrive here too.
        if (result.location != Location)
            return;
        if (!locationClosed)
        {
            locationClosedSignal.Remove(OnLocationClosed);
            locationClosed = true;
        }
        popupClosed.Dispatch(result);
    }
}
