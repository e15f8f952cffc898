using System.Globalization;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Data;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.Online;

/// <summary>
/// The game's clock. Without a server it is the computer's clock; a server sets it right. It runs on while the game is
/// closed.
/// </summary>
public sealed class ServerTime
{
    const string TimeKey = "ServerTime";
    const string DifferenceKey = "ServerTime_TimeDiff";
    const string ServerFormat = "yyyy-MM-ddTHH:mm:ssZ";

    /// <summary>No computer's clock is decades wrong; such a time would break all sums with it.</summary>
    static readonly TimeSpan FarthestOff = TimeSpan.FromDays(365 * 20);

    /// <summary>A new day begins when children are still asleep.</summary>
    const int _newDayHour = 6;

    TimeSpan _timeDiff;   // from the computer's clock to the server's

    [Inject] public GamePausedSignal gamePausedSignal { get; set; } = null!;
    [Inject] public GameQuitSignal gameQuitSignal { get; set; } = null!;

    [Inject] public ISyncService syncService { get; set; } = null!;

    /// <summary>For developers who can't wait for tomorrow.</summary>
    public TimeSpan SkipTimeForDebug { get; set; }

    [AfterInjection]
    public void Init()
    {
        _timeDiff = TimeSpan.FromSeconds(NVPlayerPrefs.GetValue(DifferenceKey, 0));
        Log.Info($"ServerTime: Init - {GetLocalTime():s}, {_timeDiff} from the computer's clock");
        gamePausedSignal.Add(OnGamePausedOrQuit);
        gameQuitSignal.Add(OnGamePausedOrQuit);
    }

    /// <summary>Now, in whole seconds.</summary>
    public DateTime GetLocalTime() => TruncateMillisecs(Clock.Date + _timeDiff + SkipTimeForDebug);

    /// <summary>What the server sent replaces whatever the clock showed.</summary>
    public void Set(string serverTimeStr)
    {
        if (!TryRead(serverTimeStr, out var time) || (time - Clock.Date).Duration() > FarthestOff)
        {
            Log.Error($"ServerTime: the server sent no time: {serverTimeStr}");
            return;
        }
        _timeDiff = TimeSpan.FromSeconds(Math.Round((time - Clock.Date).TotalSeconds));
        OnGamePausedOrQuit();
    }

    /// <summary>Asks the server for the time. Without one the computer's clock is right.</summary>
    public void Refresh() => syncService.GetServerTime();

    public string GetAsServerString() => ToServerString(GetLocalTime());

    public static string ToServerString(DateTime localTime) =>
        TruncateMillisecs(localTime).ToUniversalTime().ToString(ServerFormat, CultureInfo.InvariantCulture);

    public static DateTime ToLocal(string serverTime) => TryRead(serverTime, out var time) ? TruncateMillisecs(time) : default;

    public static DateTime GetDateStart(DateTime date) => date.Date.AddHours(_newDayHour);

    public string GetTodayStart() => ToServerString(GetDateStart(GetLocalTime()));

    /// <summary>
    /// Whether more than a day lies between then and this day's start. Exactly one counts from the hour after it.
    /// </summary>
    public bool IsNewDay(string lastStoredDay)
    {
        var now = GetLocalTime();
        var days = (int)(GetDateStart(now) - ToLocal(lastStoredDay)).TotalDays;
        return days > 1 || (days == 1 && now.Hour > _newDayHour);
    }

    /// <summary>When the game last went to the background; the first day of the calendar if never.</summary>
    public static DateTime GetPersistedServerTime() => ToLocal(NVPlayerPrefs.GetValue(TimeKey, ""));

    public static DateTime TruncateMillisecs(DateTime time) =>
        new(time.Year, time.Month, time.Day, time.Hour, time.Minute, time.Second);

    public static DateTime TruncateTime(DateTime time) => time.Date.AddHours(12);

    static bool TryRead(string text, out DateTime time) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out time);

    void OnGamePausedOrQuit()
    {
        NVPlayerPrefs.SetValue(TimeKey, GetAsServerString());
        NVPlayerPrefs.SetValue(DifferenceKey, (int)_timeDiff.TotalSeconds);
        NVPlayerPrefs.Save();
    }
}
