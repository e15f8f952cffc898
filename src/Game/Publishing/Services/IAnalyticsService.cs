/*
 * The contracts for analytics, attribution and crash marks, each with a null class that lets
 * callers run without a publisher behind them. IAnalyticsService adds named events and a target
 * mask to the reports of IVireoAnalyticsProvider, so one object serves both. In the null classes
 * analytics and crash calls end as log lines, and the AppsFlyer one answers false without a line.
 */
namespace SnowTown.Publishing.Services;

/// <summary>Reports about levels and revivals.</summary>
public interface IVireoAnalyticsProvider
{
    void ReviveReport(
        string levelConfigId, bool rvAvailable, bool lifeAvailable, bool videoUsed, bool lifeUsed, int reviveCounter,
            int popupType);
    void LevelReport(string levelConfigId, bool won, bool firstTime, bool firstWin, int score);
    void CinemaReport(string seriesId, string episodeId, string actionType, int duration, string completedStatus);
    void CustomReport(string endPoint, string data);
}

/// <summary>Takes the game's events. A mask of targets says who gets them.</summary>
public interface IAnalyticsService : IVireoAnalyticsProvider
{
    long Targets { get; set; }
    void LogEvent(string eventName, Dictionary<string, object?>? eventParams, bool timed);
    /// <summary>
    /// Names its targets for this one event, where the overload above has no such argument.
    /// </summary>
    void LogEvent(long targets, string eventName, Dictionary<string, object?>? eventParams, bool timed);
    void EndLogEvent(string eventName, Dictionary<string, object?>? eventParams);
}

public interface IAppsFlyer
{
    bool LogEvent(string eventName, Dictionary<string, object?>? eventParams);
}

/// <summary>Marks that a later crash report carries.</summary>
public interface ICrashTools
{
    void AddBreadCrumb(string crumb);
    void ClearAllBreadCrumbs();
}

/// <summary>
/// Every report goes through Note, which writes one line and keeps nothing.
/// </summary>
public sealed class NullAnalyticsProvider : IAnalyticsService
{
    /// <summary>
    /// Keeps what is set so that it can be read back, but the methods here don't consult it.
    /// </summary>
    public long Targets { get; set; }

    /// <summary>
    /// Only the name reaches the log. The parameters are never touched, so null is fine here.
    /// </summary>
    public void LogEvent(string eventName, Dictionary<string, object?>? eventParams, bool timed) => Note("LogEvent", eventName);

    /// <summary>
    /// Writes the same line as the overload without targets, so the log can't tell the two apart.
    /// </summary>
    public void LogEvent(long targets, string eventName, Dictionary<string, object?>? eventParams, bool timed) =>
        Note("LogEvent", eventName);

    public void EndLogEvent(string eventName, Dictionary<string, object?>? eventParams) => Note("EndLogEvent", eventName);

    public void ReviveReport(
        string levelConfigId, bool rvAvailable, bool lifeAvailable, bool videoUsed, bool lifeUsed, int reviveCounter,
            int popupType) =>
        Note("ReviveReport", levelConfigId);

    public void LevelReport(string levelConfigId, bool won, bool firstTime, bool firstWin, int score) =>
        Note("LevelReport", levelConfigId);

    public void CinemaReport(string seriesId, string episodeId, string actionType, int duration, string completedStatus) =>
        Note("CinemaReport", $"{seriesId},{episodeId}");

    public void CustomReport(string endPoint, string data) => Note("CustomReport", $"{endPoint},{data}");

    /// <summary>
    /// LevelReport for level "7" gives "NullAnalyticsProvider - LevelReport : 7"; the score and the
    /// flags are left out.
    /// </summary>
    static void Note(string operation, string what) => Log.Info($"{nameof(NullAnalyticsProvider)} - {operation} : {what}");
}

public sealed class NullOrkaAppsFlyer : IAppsFlyer
{
    /// <summary>
    /// False for every event, so a caller that checks the result sees that nothing was taken.
    /// </summary>
    public bool LogEvent(string eventName, Dictionary<string, object?>? eventParams) => false;
}

public sealed class NullOrkaCrashTools : ICrashTools
{
    public void AddBreadCrumb(string crumb) => Log.Info($"NullOrkaCrashTools.AddBreadCrumb: {crumb}");

    /// <summary>
    /// No crumbs are kept, so there is nothing to clear but the call is still noted.
    /// </summary>
    public void ClearAllBreadCrumbs() => Log.Info("NullOrkaCrashTools.ClearAllBreadCrumbs");
}
