/*
 * Stamps named events with the minutes played and hands them to the injected IAnalyticsService,
 * aimed at the Flurry target.
 */
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Analytics;

public enum GeneralAnalyticsEvents
{
    AdShow = 2,
}

/// <summary>Events that say how long the game has been running.</summary>
public sealed class AnalyticsEvents
{
    const int MostMinutes = 300;

    [Inject] public IAnalyticsService analyticsService { get; set; } = null!;

    /// <summary>
    /// Whole minutes, cut and not rounded, and held at the limit: 119 seconds give 1, 20000 give
    /// 300.
    /// </summary>
    public static int GamePlayMinutes => Math.Min((int)(Clock.RealNow / 60), MostMinutes);

    public void ReportGenericEvent(GeneralAnalyticsEvents e) =>
        ReportGenericEvent(e == GeneralAnalyticsEvents.AdShow ? "ad_show" : "");

    public void ReportGenericEvent(string eventName, Dictionary<string, object?>? additional = null)
    {
        // Works on a copy, so the caller's dictionary stays unchanged; a game_time of the caller's
        // is overwritten.
        var parameters = new Dictionary<string, object?>(additional ?? []) { ["game_time"] = GamePlayMinutes };
        analyticsService.LogEvent(AnalyticsTargets.ANALYTICS_TARGET_FLURRY, eventName, parameters, timed: false);
    }
}
