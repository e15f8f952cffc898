/*
 * Works out from the config rows, the player's saved rows and the server time which event can be
 * played now. _nextEvents holds the events that haven't ended, earliest start first, and
 * GetAvailableEvents looks only at its head. No timer runs: an event's end is noticed, and
 * eventEndedSignal sent, when someone calls GetAvailableEvents, be it directly or through
 * GetCurrentEvents or CheckEventState. Init fills the list and has to run before anything else is
 * asked.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Publishing.Device;

namespace SnowTown.Backstage.Online.Events;

public sealed class EventEndedSignal : Signal<string>;   // event

/// <summary>
/// Which event is open, whether the player takes part, and how long it lasts. At most one is open at a time. What the server
/// is asked stands in the other file.
/// </summary>
public sealed partial class EventSystemService
{
    public const string TableName = "event_state";
    const int HoursOfADay = 24;

    /// <summary>
    /// Cleared and filled again by GetCurrentEvents but never replaced, so a view can hold on to
    /// it. Whoever needs a lasting copy must make one.
    /// </summary>
    readonly List<EventStateData> _currentEvents = [];
    List<EventConfigData> _nextEvents = [];
    ICoroutineFactory _coroutineFactory = null!;

    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public EventConfigModel eventConfigModel { get; set; } = null!;
    [Inject] public EventStateModel eventStateModel { get; set; } = null!;
    [Inject] public ConnectionHandler connectionHandler { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public ModelSyncService modelSyncService { get; set; } = null!;
    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public SyncSharedStateSignal syncSharedStateSignal { get; set; } = null!;
    [Inject] public PlayerInfoService playerInfoService { get; set; } = null!;
    [Inject] public RemoteImageService remoteImageService { get; set; } = null!;
    [Inject] public EventEndedSignal eventEndedSignal { get; set; } = null!;

    public static string Tag { get; } = nameof(EventSystemService).Colored(Colors.blue);

    /// <summary>
    /// Starts, ends and countdowns are all measured with this one clock, so they can't disagree
    /// with each other.
    /// </summary>
    public DateTime Now => serverTime.GetLocalTime();

    [AfterInjection]
    public void Init()
    {
        _coroutineFactory = IApplication.Instance!.CoroutineFactory;
        // Has to come before the banners, which are looked up through _nextEvents.
        PopulateNextEvents();
        LoadAvailableEventBannersToCache();
    }

    /// <summary>Events that the server adds later wait until the next one ends.</summary>
    public void PopulateNextEvents() =>
        _nextEvents = [.. eventConfigModel.GetAllConfigs().Where(row => row.endTime > Now).OrderBy(row => row.startTime)];

    public void LoadAvailableEventBannersToCache()
    {
        Log.Info("Loading available event banners to cache...");
        foreach (var asset in GetAvailableEvents().SelectMany(open => open.assets)
            .Where(asset => asset.assetType == AssetType.ServerImage))
            remoteImageService.LoadRemoteImage(asset);
    }

    public List<EventConfigData> GetAvailableEvents()
    {
        // Take event A from day 1 to 5 and B from day 4 to 9. On day 4 only A is open, as it is
        // first. The first call after A's end sends the signal for A, rebuilds the list and
        // returns B. While listeners run, A still heads the list.
        if (_nextEvents is [var first, ..] && first.endTime < Now)
        {
            Log.Info($"Event ended : {first.id}");
            eventEndedSignal.Dispatch(first.id);
            PopulateNextEvents();
        }
        // The head may lie in the future, and then nothing is open. Later entries needn't be
        // checked, since they start no earlier.
        return _nextEvents is [var next, ..] && next.startTime < Now ? [next] : [];
    }

    /// <summary>Always the same list.</summary>
    public List<EventStateData> GetCurrentEvents()
    {
        var open = GetAvailableEvents().FirstOrDefault();
        _currentEvents.Clear();
        // Only unconcluded rows are searched, so the result is empty both when she hasn't joined
        // the open event and when she has already concluded it.
        if (open != null && eventStateModel.unConcludedEvents.Find(joined => joined.id == open.id) is { } current)
            _currentEvents.Add(current);
        return _currentEvents;
    }

    /// <summary>Those she took part in and hasn't settled yet.</summary>
    public List<EventStateData> GetEndedEvents() => eventStateModel.unConcludedEvents.FindAll(joined =>
        eventConfigModel.EventExists(joined.id) && eventConfigModel.GetEventEndDate(joined.id) < Now);

    public bool HaveAvailableEvents() => GetAvailableEvents().Count > 0;
    public bool HaveCurrentEvents() => GetCurrentEvents().Count > 0;

    /// <summary>
    /// The order of the questions decides: a current event is also an available one, so it must be
    /// asked for first or showCurrent would never come up.
    /// </summary>
    public EventDispatch CheckEventState() =>
        !networkCheck.HasInternetConnection() ? EventDispatch.noInternet
        : HaveCurrentEvents() ? EventDispatch.showCurrent
        : HaveAvailableEvents() ? EventDispatch.showAvailable
        : EventDispatch.noEvents;

    /// <summary>Only her best score counts.</summary>
    public void UpdateEventScore(string eventID, int score)
    {
        // Events she hasn't joined are ignored. With 30 saved, 20 and 30 change nothing and cause
        // no save, while 40 is stored.
        if (eventStateModel.GetEvent(eventID) is not { } joined || score <= joined.score)
            return;
        joined.score = score;
        eventStateModel.SaveEvent(joined);
        Note($"Updated Event:{eventID} score:{score}");
    }

    /// <summary>Empty when the event has none.</summary>
    public string GetRandomLevelForEvent(string eventID)
    {
        var levels = eventConfigModel.GetLevels(eventID);
        // Next leaves out its upper bound, so the index runs from 0 to Count - 1. Without the
        // check for 0, an empty list would be indexed and throw.
        return levels.Count == 0 ? "" : levels[Chance.Shared.Next(0, levels.Count)];
    }

    public TimeSpan TimeUntilEventEnds(string eventId) => eventConfigModel.GetEventEndDate(eventId) - Now;

    /// <param name="eventId">Which event; of one that has ended nothing is written.</param>
    /// <param name="dailyTimeFormat">Takes the days.</param>
    /// <param name="intraDayTimeFormat">For the last day: takes hours, minutes and seconds.</param>
    public string TimeUntilEventEndsFormatted(string eventId, string dailyTimeFormat, string intraDayTimeFormat)
    {
        var left = TimeUntilEventEnds(eventId);
        // CountDown takes the empty text as its sign to stop, so it must stay reserved for events
        // that are over.
        if (left < TimeSpan.Zero)
            return "";
        // With 2 days and 3 hours left, 51 whole hours exceed 24 and only the 2 days are written.
        // With 5 hours, 3 minutes and 9 seconds left, the second format gets 5, 3 and 9.
        return (int)left.TotalHours > HoursOfADay
            ? string.Format(dailyTimeFormat, left.Days)
            : string.Format(intraDayTimeFormat, left.Hours, left.Minutes, left.Seconds);
    }

    void Note(string text) => logger.Log(LogKind.Info, Tag, text);
}
