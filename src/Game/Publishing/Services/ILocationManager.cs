/*
 * Names the places where something may be shown, and says how a showing is asked for and reported.
 * ApplicationLocation objects come from NameToEvent, which keeps them in a table by name.
 * ILocationManager takes one and gives either a promise through Show or a handle through Get, and
 * LocationResult carries the outcome to promises, callbacks and signals. The null classes at the
 * end show nothing: their promise stays open and their callbacks aren't run.
 */
namespace SnowTown.Publishing.Services;

/// <summary>A named place in the game where the publisher may show something. One instance a name.</summary>
public sealed class ApplicationLocation
{
    static readonly PerRun<Dictionary<string, ApplicationLocation>> _all = new(() => []);

    /// <summary>
    /// Private, so that NameToEvent is the only way to make one. As there is one object a name,
    /// comparing references is the same as comparing names.
    /// </summary>
    ApplicationLocation(string name) => Name = name;

    public string Name { get; }
    public override string ToString() => Name;

    /// <summary>
    /// The key is the text, not the property's name: NameToEvent("AppLoaded") would make another
    /// location, different from this one.
    /// </summary>
    public static ApplicationLocation AppLoaded => NameToEvent("sessionStart");
    public static ApplicationLocation MoreApps => NameToEvent("moreApps");
    public static ApplicationLocation SceneTransitions => NameToEvent("sceneTransitions");

    // Known to publishers, but nothing is shown there yet.
    public static ApplicationLocation MoreAppsInSeries => NameToEvent(nameof(MoreAppsInSeries));
    public static ApplicationLocation Terminated => NameToEvent("SessionEnded");
    public static ApplicationLocation SceneStart => NameToEvent(nameof(SceneStart));
    public static ApplicationLocation SceneEnd => NameToEvent(nameof(SceneEnd));
    public static ApplicationLocation FocusGained => NameToEvent(nameof(FocusGained));
    public static ApplicationLocation FocusLost => NameToEvent(nameof(FocusLost));
    public static ApplicationLocation GameOver => NameToEvent(nameof(GameOver));
    public static ApplicationLocation LevelStart => NameToEvent(nameof(LevelStart));
    public static ApplicationLocation LevelEnd => NameToEvent(nameof(LevelEnd));
    public static ApplicationLocation GameStart => NameToEvent(nameof(GameStart));
    public static ApplicationLocation RewardedAds => NameToEvent(nameof(RewardedAds));
    /// <summary>
    /// Keys are case-sensitive, so "Interstitial" with a capital would be a separate location.
    /// </summary>
    public static ApplicationLocation Interstitial => NameToEvent("interstitial");
    public static ApplicationLocation BannerAds => NameToEvent(nameof(BannerAds));

    /// <summary>
    /// Holds only the locations asked for so far, since the properties above make theirs on first
    /// use. It is a live view: asking for a new name while going through it changes the table and
    /// breaks the loop.
    /// </summary>
    public static IEnumerable<ApplicationLocation> Events => _all.Value.Values;

    public static ApplicationLocation NameToEvent(string name)
    {
        // On a miss the new object goes into both the table and the out variable, so the return
        // below serves both cases. A null name throws here.
        if (!_all.Value.TryGetValue(name, out var location))
            _all.Value[name] = location = new ApplicationLocation(name);
        return location;
    }
}

/// <summary>What came of asking for a location.</summary>
public record struct LocationResult(
    ApplicationLocation? location, bool sourceAssigned, bool success, bool playsMusic, string? message);

public sealed class LocationLoadedSignal : Signal<LocationResult>;
public sealed class LocationShownSignal : Signal<LocationResult>;
public sealed class LocationClosedSignal : Signal<LocationResult>;

public interface ILocationManager
{
    bool IsReady(ApplicationLocation location);
    bool IsViewVisible();
    IPopupHandle Get(ApplicationLocation location);
    Promise<LocationResult> Show(ApplicationLocation location);
}

/// <summary>One showing of a location.</summary>
public interface IPopupHandle
{
    Signal<LocationResult> Closed { get; }
    ApplicationLocation? Location { get; set; }
    string Name { get; }

    /// <summary>Waits at most so many seconds for the location to load.</summary>
    void Open(float timeout);
    void Open(Action<LocationResult>? resultCallback, float timeout);
    bool IsReady();
}

public sealed class NullLocations : ILocationManager
{
    /// <summary>
    /// Never resolved, and shared by all calls of Show. Code that goes on only after the promise
    /// would wait forever, so ask IsReady first, which is false here.
    /// </summary>
    readonly Promise<LocationResult> _never = new();

    public bool IsReady(ApplicationLocation location) => false;
    public bool IsViewVisible() => false;
    /// <summary>
    /// A new handle each time; its Location stays null until the caller sets it.
    /// </summary>
    public IPopupHandle Get(ApplicationLocation location) => new NullPopupHandle();
    public Promise<LocationResult> Show(ApplicationLocation location) => _never;
}

public sealed class NullPopupHandle : IPopupHandle
{
    /// <summary>
    /// Each read makes a new signal that the handle doesn't keep, so a listener added to it hears
    /// nothing.
    /// </summary>
    public Signal<LocationResult> Closed => new();
    public ApplicationLocation? Location { get; set; }
    public string Name => "Null Popup";
    public bool IsReady() => false;
    public void Open(float timeout) => Log.Info("NullPopupHandle.Open");
    /// <summary>
    /// The callback is dropped, not called with a failure, so the caller mustn't depend on it to
    /// continue.
    /// </summary>
    public void Open(Action<LocationResult>? resultCallback, float timeout) => Open(timeout);
}
