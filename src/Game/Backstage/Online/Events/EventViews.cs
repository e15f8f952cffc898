/*
 * Shows events on screen and lets the player join one. The views ask EventSystemService for the
 * open and the joined event when they wake or start, remember the first entry and hand routines to
 * Run: CountDown for the remaining time and ShowOn for pictures. EventPlayerNameView goes the
 * other way and sends the player's name and registration. The remembered event isn't looked up
 * again, so a view left open keeps the one it started with.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Backstage.Online.Social;
using SnowTown.Foundation.Extensions;
using SnowTown.Presentation;
using SnowTown.Publishing.Device;

namespace SnowTown.Backstage.Online.Events;

/// <summary>The event that is open now: its banner and what can be won.</summary>
public sealed class EventAvailableView : MainView
{
    public LivePicture bannerImage = null!, prizeImage = null!;
    public Label eventCounter = null!;
    public EventConfigData? eventData;

    [Inject] public EventSystemService eventSystemService { get; set; } = null!;
    [Inject] public EventConfigModel eventConfigModel { get; set; } = null!;
    [Inject] public RemoteImageService remoteImageService { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        // Nothing may be open, and then the view leaves its pictures and counter untouched.
        eventData = eventSystemService.GetAvailableEvents().FirstOrDefault();
        if (eventData == null)
            return;
        Run(eventSystemService.CountDown(eventData.id, eventCounter));
        // The position in the assets list decides: the first goes to the banner, the second to the
        // prize. Zip stops at the shorter side, so with a single asset the prize picture stays as
        // it is, and a third asset is ignored.
        foreach (var (asset, image) in eventConfigModel.GetAssets(eventData.id).Zip([bannerImage, prizeImage]))
            Run(SetBanner(asset, image));
    }

    public IEnumerator SetBanner(AssetData asset, LivePicture targetImage) =>
        remoteImageService.LoadRemoteImage(asset).ShowOn(targetImage);
}

/// <summary>The event that she takes part in.</summary>
public sealed class EventCurentView : MainView
{
    public LivePicture bannerImage = null!;
    public Label eventCounter = null!;

    /// <summary>The service's own list: it follows what happens.</summary>
    public List<EventStateData> currentEventData = [];
    public List<EventConfigData> availableEventData = [];
    EventStateData? _currentEventData;
    EventConfigData? _availableEventData;

    [Inject] public EventSystemService eventSystemService { get; set; } = null!;
    [Inject] public RemoteImageService remoteImageService { get; set; } = null!;

    protected override void OnWake()
    {
        base.OnWake();
        // Fetched on waking because OnStart already reads both lists. Only this one changes later
        // along with the service; the list of available events is made anew for each call.
        currentEventData = eventSystemService.GetCurrentEvents();
        availableEventData = eventSystemService.GetAvailableEvents();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _currentEventData = currentEventData.FirstOrDefault();
        _availableEventData = availableEventData.FirstOrDefault();
        // The two parts are independent: when she hasn't joined the open event there is no
        // countdown, but its banner still appears.
        if (_currentEventData != null)
            Run(eventSystemService.CountDown(_currentEventData.id, eventCounter));
        // The pattern fails for no event as well as for an event without assets. The first asset
        // is the banner, and its value serves as the address to load from.
        if (_availableEventData?.assets is [var banner, ..])
            Run(SetBannerForEvent(banner.value));
    }

    public IEnumerator SetBannerForEvent(string url) => remoteImageService.getCachedWWW(url).ShowOn(bannerImage);

    /// <summary>Nothing starts yet: it only tells which levels she could play.</summary>
    public void Go()
    {
        if (_currentEventData != null)
            Log.Info($"Levels: {eventSystemService.eventConfigModel.GetLevels(_currentEventData.id).ArrayString()}");
    }
}

/// <summary>She writes her name and takes part.</summary>
public sealed class EventPlayerNameView : MainView
{
    /// <summary>
    /// The first length that is refused: 99 characters pass, 100 don't.
    /// </summary>
    const int TooLong = 100;

    public InputField nameTextInput = null!;
    public List<EventConfigData> availableEventData = [];
    EventConfigData? _availableEventData;

    [Inject] public EventSystemService eventSystemService { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;

    protected override void OnWake()
    {
        base.OnWake();
        availableEventData = eventSystemService.GetAvailableEvents();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _availableEventData = availableEventData.FirstOrDefault();
    }

    public void OnClick()
    {
        var name = nameTextInput.Text;
        // When any of these conditions fails, the click does nothing and neither the name nor the
        // registration goes out.
        if (_availableEventData == null || name is "" or " " || name.Length >= TooLong || !networkCheck.HasInternetConnection())
            return;
        // The name has to be set before the registration, since RegisterToEvent is given only the
        // event's id.
        socialStateModel.SetPlayerName(name);
        eventSystemService.RegisterToEvent(_availableEventData.id);
    }
}

/// <summary>Writes into the log what could be shown.</summary>
public sealed class EventExtendedView : GameView
{
    [Inject] public EventSystemService eventSystemService { get; set; } = null!;

    /// <summary>
    /// The switch binds tighter than the plus sign, so it picks the text by the state alone and the
    /// view's name is then put in front.
    /// </summary>
    public void CheckEvents() => Log.Warning("EventExtendedView " + eventSystemService.CheckEventState() switch
    {
        EventDispatch.noInternet => "No Internet Available",
        EventDispatch.showCurrent => "Show Current Available",
        EventDispatch.showAvailable => "Show Available events",
        EventDispatch.noEvents => "No Events Available",
        _ => "Request to server failed",
    });
}

/// <summary>
/// Routines that several views share, written as extensions so that a view can pass the result
/// straight to Run.
/// </summary>
static class EventParts
{
    /// <summary>For a routine: writes how long the event still lasts, until it is over.</summary>
    public static IEnumerator CountDown(this EventSystemService events, string id, Label counter)
    {
        do
        {
            // With these formats the label shows "2 d" and on the last day "5:03:09". Its text
            // also steers the loop: once the event is over it becomes empty, and after one more
            // second the routine ends. An event that was over from the start gets its label
            // cleared once.
            counter.Text = events.TimeUntilEventEndsFormatted(id, "{0} d", "{0}:{1:00}:{2:00}");
            yield return Wait.Seconds(1);
        }
        while (counter.Text != "");
    }

    /// <summary>For a routine: waits for the answer. When it is no picture, the old one stays.</summary>
    public static IEnumerator ShowOn(this WebRequest request, LivePicture image)
    {
        // Bytes may be read only after this, when the runner resumes the routine with the finished
        // request.
        yield return request;
        if (Texture.Read(request.Bytes) is { } texture)
            image.Texture = texture;
    }
}
