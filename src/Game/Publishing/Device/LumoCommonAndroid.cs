/*
 * Stands in for the phone's functions with fixed answers and empty methods, so callers need no
 * case of their own for a computer. Only the three share events do real work: handlers are kept in
 * one State object, and the ShareContentSucceeded, ShareContentCancelled and ShareContentFailed
 * methods call them. The ShareContentBy methods raise none of these events, so whoever starts a
 * share must not wait for one.
 */
namespace SnowTown.Publishing.Device;

/// <summary>
/// What a phone knows of itself, counts and shares. A computer has other ways for all of it, so nothing happens here.
/// </summary>
public static class LumoCommonAndroid
{
    sealed class State
    {
        public Action? Succeeded, Cancelled;
        public Action<string>? Failed;
    }

    /// <summary>
    /// The handlers live here and not in static fields of their own, so all three lists belong to
    /// the same State and go with it.
    /// </summary>
    static readonly PerRun<State> _state = new(() => new());

    public static event Action? shareContentSucceeded
    {
        // Adding and removing both go through the current State; a handler can only be removed
        // from the State that holds it.
        add =>
        _state.Value.Succeeded += value; remove => _state.Value.Succeeded -= value;
    }
    public static event Action? shareContentCancelled
    {
        add =>
        _state.Value.Cancelled += value; remove => _state.Value.Cancelled -= value;
    }
    public static event Action<string>? shareContentFailed
    {
        add =>
        _state.Value.Failed += value; remove => _state.Value.Failed -= value;
    }

    public static bool IsAppInstalled(string pAppPackageName) => false;
    public static bool CanOpenUrl(string pUrl) => false;
    public static string GetCurrentLanguage() => "en-US";

    public static void InitApp() { }
    public static void FlurryStartSession(string pApiKey) { }
    public static void FlurryEndSession() { }
    public static void LogEventNotWithPara(string pEvents) { }
    public static void LogEvent(string pEvents, string[] pParameters) { }
    public static void LogEvent(string eventName, Dictionary<string, string> eventParams, bool timed) { }
    public static void LogEventTimedNotWithPara(string pEvents, bool pTime) { }
    public static void LogEventTimed(string pEvents, string[] pParameters, bool pTime) { }
    public static void EndTimedEvent(string pEvents) { }
    public static void EndTimedEventNotWithPara(string pEvents) { }
    public static void EndTimedEventNotWithPara(string pEvents, string[] pParameters) { }
    public static void EndLogEvent(string eventName, Dictionary<string, string> eventParams) { }
    public static void ShareContentBySinaWeibo(string imagePath, string text) { }
    public static void ShareContentByFacebook(string imagePath, string text) { }
    public static void ShareContentByMail(string imagePath, string title, string text, string address) { }

    // What the phone would report.
    public static void ShareContentSucceeded() => _state.Value.Succeeded?.Invoke();
    public static void ShareContentCancelled() => _state.Value.Cancelled?.Invoke();
    /// <summary>
    /// Hands the error text on unchanged; with no handler added, nothing happens.
    /// </summary>
    public static void ShareContentFailed(string error) => _state.Value.Failed?.Invoke(error);
}
