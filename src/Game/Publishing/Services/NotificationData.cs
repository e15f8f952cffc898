namespace SnowTown.Publishing.Services;

/// <summary>A message beside the game, as the system hands it over.</summary>
public sealed class NotificationData
{
    public string? title;
    public string? text;
    public int id;
    public Dictionary<string, string> userData = [];
}

public sealed class NotificationClickedSignal : Signal<NotificationData>;
public sealed class NotificationsReceivedSignal : Signal<List<NotificationData>>;
