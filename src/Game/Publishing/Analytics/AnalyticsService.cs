using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Analytics;

/// <summary>Who gets an event, one bit each.</summary>
public static class AnalyticsTargets
{
    public const long ANALYTICS_TARGET_FLURRY = 1;
    public const long ANALYTICS_TARGET_NV_ANALYTICS = 2;
    public const long ANALYTICS_TARGET_DELTA_DNA = 4;
}

/// <summary>Passes the game's events on to the publisher's kit.</summary>
public sealed class AnalyticsService : IAnalyticsService
{
    [Inject] public IVireoAnalyticsProvider vireoAnalyticsProvider { get; set; } = null!;

    public long Targets { get; set; } = AnalyticsTargets.ANALYTICS_TARGET_FLURRY;

    static OrkaAnalyticsService? OrkaAnalytics => ORKAMgr.Instance.GetAnalyticsService();

    public void LogEvent(string eventName, Dictionary<string, object?>? eventParams, bool timed) =>
        LogEvent(Targets, eventName, eventParams, timed);

    public void LogEvent(long targets, string eventName, Dictionary<string, object?>? eventParams, bool timed) =>
        OrkaAnalytics?.LogEvent(targets, eventName, eventParams, timed);

    public void EndLogEvent(string eventName, Dictionary<string, object?>? eventParams) =>
        OrkaAnalytics?.EndLogEvent(eventName, eventParams);

    // Reports about levels are for the game's server.
    public void ReviveReport(
        string levelConfigId, bool rvAvailable, bool lifeAvailable, bool videoUsed, bool lifeUsed, int reviveCounter,
            int popupType) =>
        vireoAnalyticsProvider.ReviveReport(levelConfigId, rvAvailable, lifeAvailable, videoUsed, lifeUsed, reviveCounter,
            popupType);

    public void LevelReport(string levelConfigId, bool won, bool firstTime, bool firstWin, int score) =>
        vireoAnalyticsProvider.LevelReport(levelConfigId, won, firstTime, firstWin, score);

    public void CinemaReport(string seriesId, string episodeId, string actionType, int duration, string completedStatus) =>
        vireoAnalyticsProvider.CinemaReport(seriesId, episodeId, actionType, duration, completedStatus);

    public void CustomReport(string endPoint, string data) => vireoAnalyticsProvider.CustomReport(endPoint, data);
}

/// <summary>Writes events into the publisher's log.</summary>
public sealed class OrkaAnalyticsService : IOrkaService
{
    public void LogEvent(long targets, string eventName, Dictionary<string, object?>? eventParams, bool timed)
    {
        if (NVPCore.IncludedServices.analytics && targets != 0)
            NVPCore.Publisher.Events.LogEvent(targets, eventName, eventParams, timed);
    }

    public void EndLogEvent(string eventName, Dictionary<string, object?>? eventParams)
    {
        if (NVPCore.IncludedServices.analytics)
            NVPCore.Publisher.Events.EndLogEvent(eventName, eventParams);
    }

    /// <summary>With texts only.</summary>
    public void LogEvent(string eventName, Dictionary<string, string>? eventParams, bool timed) => LogEvent(
        AnalyticsTargets.ANALYTICS_TARGET_FLURRY, eventName,
            eventParams?.ToDictionary(pair => pair.Key, pair => (object?)pair.Value), timed);

    /// <summary>For those who look closely: lists and tables may lie in it.</summary>
    public void LogComplexEvent(string eventName, Dictionary<string, object?>? eventParams) =>
        LogEvent(AnalyticsTargets.ANALYTICS_TARGET_NV_ANALYTICS, eventName, eventParams, timed: false);

    /// <summary>
    /// What to offer her at a point of the game. Nobody gives advice here, so the answer, one frame later, is empty.
    /// </summary>
    /// <returns>Whether somebody was asked.</returns>
    public bool RequestEngagement(string decisionPoint, Dictionary<string, object?>? parameters)
    {
        Log.Info($"NVPAnalytics::CallDecisionPoint:decisionPoint={decisionPoint}");
        var answers = OrkaEventSystem.Instance;
        answers?.Run(Answer(answers, decisionPoint));
        return false;
    }

    static IEnumerator Answer(OrkaEventSystem answers, string decisionPoint)
    {
        yield return Wait.EndOfFrame;
        answers.OnRequestEngagementComplete(decisionPoint, []);
    }

    /// <summary>Whoever advises is ready, or will not be.</summary>
    public void TriggerOnDeltaDnaReady(bool isReady, string userId)
    {
        Log.Info("NVPAnalytics::TriggerOnDeltaDnaReady");
        OrkaEventSystem.Instance?.OnConfigurationLoaded();
    }
}

/// <summary>Which campaign brought a player. Nobody asks here, so nothing is kept.</summary>
public sealed class OrkaAppsFlyerService : IOrkaService
{
    public static bool LogEvent(string eventName, Dictionary<string, object?>? eventParams) => NVPCore.IncludedServices.appsFlyer;
}
