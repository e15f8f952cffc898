/*
 * Answers whether a named location has a page, shows it, and tells OrkaEventSystem what became of
 * it. Setup reads the location names from a text resource and subscribes to the readiness of
 * Pages, and ReportReadiness then sends out a loaded or failed report per location. Show hands
 * Pages a callback through which the close is reported later. Show and ReportReadiness share the
 * session number of the last start page, which is also kept in preferences and so outlives the
 * run.
 */
using SnowTown.Foundation.Json;
using SnowTown.Publishing.Local;
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Pages;

/// <summary>Decides which content serves a location, and reports what becomes of it.</summary>
public sealed class OrkaLocationManagerService : IOrkaService
{
    public const string SESSION_START = "sessionStart";
    public const string MORE_APPS = "moreApps";
    const string PLAYER_PREFS_SESSION_KEY = "orkaNvpSessionNum";
    const LocationMgrAttributes WithMusic = LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC;

    readonly List<string> _interstitialLocations = [];
    bool _shown;
    int _lastSessionNumber;

    static WinterPages Pages => NVPCore.Publisher.Pages;

    /// <summary>
    /// Meant to run once: a second call would append the names again and subscribe ReportReadiness
    /// twice. The two special names are left out because GetLocations and ReportReadiness add them
    /// on their own.
    /// </summary>
    public void Setup()
    {
        _lastSessionNumber = (int)Preferences.Get(PLAYER_PREFS_SESSION_KEY, 0f);
        _interstitialLocations.AddRange(ReadLocations().Where(name => name is not (SESSION_START or MORE_APPS)));
        Pages.Ready += ReportReadiness;
    }

    public bool IsViewVisible() => _shown;
    /// <summary>
    /// Doesn't look at the session: sessionStart counts as ready even when Show would refuse it as
    /// already shown.
    /// </summary>
    public bool IsLocationReady(string location) => LocationStatus(location) != 0;

    /// <summary>There is never a shelf of other games.</summary>
    public LocationMgrAttributes LocationStatus(string location) => location != MORE_APPS && Pages.IsReady ? WithMusic : 0;

    public string GetLocations() => string.Join(',', [.. _interstitialLocations, SESSION_START, MORE_APPS]);

    /// <returns>0 when nothing was shown.</returns>
    public LocationMgrAttributes Show(string location)
    {
        if (location == SESSION_START && !IsNewSession)
        {
            Log.Warning("OrkaLocationManagerService:: Show called for sessionStart but session hasnt pass. Blocking show.");
            return 0;
        }
        // A false from Pages.Show leaves before the session is remembered, so a failed try doesn't
        // use up the start page of this session.
        if (!IsLocationReady(location) || !Pages.Show(() => ReportClosed(location)))
            return 0;
        if (location == SESSION_START)
            RememberSession();
        OrkaEventSystem.Instance?.PauseGameMusicEventNotification(WithMusic, true, MusicPauses.LocationManager);
        _shown = true;
        OrkaEventSystem.Instance?.OnShown(location, WithMusic);
        return WithMusic;
    }

    static int Session => NVPCore.Publisher.Session.SessionNumber;

    /// <summary>The page at the start comes once a visit.</summary>
    bool IsNewSession => Session != _lastSessionNumber;

    static IEnumerable<string> ReadLocations()
    {
        // Without the resource, or with a null node in it, there are no names to add, and only the
        // two special locations are listed and reported.
        if (Resources.Get<TextFile>("orka_google") is not { } file)
            return [];
        var locations = DataElement.Parse(file.Text)["locationMgr"]?["locations"];
        return locations?.GetDataPairs().Select(pair => pair.Key) ?? [];
    }

    /// <summary>
    /// With 4 remembered and session 5 running, IsNewSession is true; once 5 is stored here,
    /// sessionStart stays blocked until the number changes.
    /// </summary>
    void RememberSession()
    {
        _lastSessionNumber = Session;
        Preferences.Set(PLAYER_PREFS_SESSION_KEY, (float)Session);
    }

    void ReportClosed(string location)
    {
        _shown = false;
        OrkaEventSystem.Instance?.OnClosed(location, WithMusic);
    }

    void ReportReadiness(bool ready)
    {
        var hub = OrkaEventSystem.Instance;
        foreach (var location in _interstitialLocations)
            Report(location, ready, "NVP Interstitial failed to load.");
        // Reported as failed even when pages are ready, in line with LocationStatus, which gives 0
        // for this name.
        Report(MORE_APPS, false, "NVP Promotion failed to load.");
        Report(SESSION_START, ready && IsNewSession, ready
            ? "NVP Cross Promotion loaded but block because its the same session."
            : "NVP Cross Promotion failed to load.");

        void Report(string location, bool isReady, string otherwise)
        {
            if (isReady)
                hub?.OnLocationLoaded(location, WithMusic);
            else
                hub?.OnLocationFailed(location, otherwise);
        }
    }
}
