/*
 * Two separate contracts for messages outside the game, with implementations that deliver nothing.
 * INotificationService addresses messages by number, and its null class logs and remembers only
 * the on/off switch. ILocalNotificationServices hands back an entry for each planned message and
 * lists them in Pending; NullNotifications holds that list in memory, and KilnNotifications passes
 * its calls on to one. RequestGeneralLocalNotificationCommand does nothing until a subclass
 * overrides Execute.
 */
using SnowTown.Kernel.Services;

namespace SnowTown.Publishing.Services;

/// <summary>Messages beside the game. A desktop window sends none; the calls are only noted.</summary>
public interface INotificationService : IService
{
    bool IsInitialised { get; }
    bool Initialize();
    void PostNotification(string title, string text, int id, string notificationProfile);
    void ScheduleNotification(DateTime triggerDateTime, string title, string text, int id, string notificationProfile);
    void ScheduleNotificationRepeating(
        DateTime firstTriggerDateTime, int intervalSeconds, string title, string text, int id, string notificationProfile);
    bool NotificationsEnabled();
    void SetNotificationsEnabled(bool enabled);
    void CancelNotification(int id);
    void HideNotification(int id);
    void CancelAllNotifications();
    void HideAllNotifications();
    int GetBadge();
    void SetBadge(int badgeNumber);
}

public sealed class RequestGeneralLocalNotificationSignal : Signal;   // the game shall plan its reminders

/// <summary>Plans none; a game derives its own.</summary>
public class RequestGeneralLocalNotificationCommand : Command
{
    public bool IsTestMode { get; set; }

    public override void Execute()
    {
    }
}

public sealed class NullNotificationService : NullService, INotificationService
{
    /// <summary>
    /// Only the getter and setter below use this; posting and scheduling write their lines whatever
    /// it says.
    /// </summary>
    bool _notificationsEnabled = true;

    /// <summary>
    /// True even before Initialize, which only logs, so no order of calls is needed here.
    /// </summary>
    public bool IsInitialised => true;

    public bool Initialize()
    {
        Log.Info("Init Notification Service");
        return true;
    }

    public void PostNotification(string title, string text, int id, string notificationProfile) => Log.Info("post Notification");

    public void ScheduleNotification(DateTime triggerDateTime, string title, string text, int id, string notificationProfile) =>
        Log.Info("schedule Notification");

    public void ScheduleNotificationRepeating(
        DateTime firstTriggerDateTime, int intervalSeconds, string title, string text, int id, string notificationProfile) =>
        Log.Info("schedule repeating Notification");

    public bool NotificationsEnabled() => _notificationsEnabled;
    public void SetNotificationsEnabled(bool enabled) => _notificationsEnabled = enabled;
    /// <summary>
    /// The id goes only into the log. No posted message is remembered, so an unknown id is no
    /// error.
    /// </summary>
    public void CancelNotification(int id) => Log.Info($"cancel Notification id: {id}");
    public void HideNotification(int id) => Log.Info($"hide Notification id: {id}");
    public void CancelAllNotifications() => Log.Info("cancel all Notifications");
    public void HideAllNotifications() => Log.Info("hide all Notifications");
    /// <summary>
    /// Stays 0 whatever SetBadge was given, as that method keeps nothing.
    /// </summary>
    public int GetBadge() => 0;

    public void SetBadge(int badgeNumber)
    {
    }
}

public interface ILocalGameNotifiation
{
    string Title { get; }
    string Body { get; }
    string Image { get; }
    DateTime Time { get; }
}

/// <summary>
/// A record class, which matters to NullNotifications: its list can be seen as a list of the
/// interface only because the entries are a reference type.
/// </summary>
public sealed record LocalGameNotification(string Title, string Body, string Image, DateTime Time) : ILocalGameNotifiation;

public interface ILocalNotificationServices : IService
{
    ILocalGameNotifiation Schedule(string title, string body, string image, DateTime time);
    IReadOnlyList<ILocalGameNotifiation> Pending { get; }
}

/// <summary>Keeps a list and delivers nothing.</summary>
public sealed class NullNotifications : NullService, ILocalNotificationServices
{
    /// <summary>
    /// Grows with each Schedule and is never cut, not even when an entry's time has passed.
    /// </summary>
    readonly List<LocalGameNotification> pending = [];

    /// <summary>
    /// The list itself and not a copy, so entries planned later show up in it. They stand in the
    /// order of planning, not of their times.
    /// </summary>
    public IReadOnlyList<ILocalGameNotifiation> Pending => pending;

    public ILocalGameNotifiation Schedule(string title, string body, string image, DateTime time)
    {
        // Nothing is checked: a time in the past or the same message twice each gets its own
        // entry.
        pending.Add(new LocalGameNotification(title, body, image, time));
        return pending[^1];
    }
}

/// <summary>The same as a part of the application's own object.</summary>
public sealed class KilnNotifications : MonoService, ILocalNotificationServices
{
    /// <summary>
    /// Held rather than inherited, since this class already has MonoService as its base and
    /// NullNotifications is sealed. Each component has its own list.
    /// </summary>
    readonly NullNotifications _inner = new();

    public IReadOnlyList<ILocalGameNotifiation> Pending => _inner.Pending;
    public ILocalGameNotifiation Schedule(string title, string body, string image, DateTime time) =>
        _inner.Schedule(title, body, image, time);
}
