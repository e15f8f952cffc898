using System.Globalization;
using System.Text.Json.Serialization;

namespace SnowTown.Kit.Records;

/// <summary>What others may know of a timer.</summary>
public interface ILumoTimerData
{
    bool IsTiming { get; }
    DateTime TargetTime { get; }
    TimeSpan IntervalTime { get; }
    bool IsTargetReached { get; }
    int FinishCount { get; }
    void ChangeInterval(TimeSpan pInterval, bool pIsChangeTagetTime = false);
    void ChangeNotificationText(string text);
}

/// <summary>A countdown that goes on while the game is closed. It is saved inside its owner's record.</summary>
public sealed class LumoTimerData : ILumoTimerData
{
    /// <summary>How far journeys and summer time move a clock that is right.</summary>
    static readonly TimeSpan UsualClockChange = TimeSpan.FromDays(1);

    public LumoTimerData()
    {
    }

    public LumoTimerData(TimeSpan interval, string notificationText) =>
        (IntervalTime, NotificationText) = (interval, notificationText);

    public bool IsTiming { get; set; }
    public DateTime TargetTime { get; set; }
    public int FinishCount { get; set; }
    public string NotificationText { get; set; } = "";

    [JsonIgnore]
    public TimeSpan IntervalTime { get; set; }

    /// <summary>The saved form of the interval. A text that is none changes nothing.</summary>
    public string IntervalString
    {
        get => IntervalTime.ToString("c", CultureInfo.InvariantCulture);
        set => IntervalTime = TimeSpan.TryParse(value, CultureInfo.InvariantCulture, out var interval) ? interval : IntervalTime;
    }

    /// <summary>Also true when nothing is being waited for.</summary>
    [JsonIgnore]
    public bool IsTargetReached => !IsTiming || Clock.Date >= TargetTime || WasClockSetBack;

    /// <summary>Then the target may lie years away, and nobody should wait for that.</summary>
    bool WasClockSetBack => TargetTime - Clock.Date - UsualClockChange > IntervalTime;

    public bool StartTimer()
    {
        IsTiming = true;
        TargetTime = Clock.Date + IntervalTime;
        return true;
    }

    public void FinishTimer()
    {
        IsTiming = false;
        TargetTime = Clock.Date;
        FinishCount++;
    }

    public void ReachTargetNow() => TargetTime = Clock.Date;
    public void ChangeTarget(DateTime dateTime) => TargetTime = dateTime;
    public void ChangeTarget(TimeSpan timeSpan) => TargetTime += timeSpan;

    public void ChangeInterval(TimeSpan pInterval, bool pIsChangeTagetTime = false)
    {
        if (pIsChangeTagetTime && IsTiming)
            TargetTime += pInterval - IntervalTime;
        IntervalTime = pInterval;
    }

    public void ChangeNotificationText(string text) => NotificationText = text;
    public void ResetFinishCount() => FinishCount = 0;
}
