/*
 * Keeps the player's own row for each event she joined, on top of the shared state that is synced
 * with the server. unConcludedEvents is a selection from _sharedStateItems and is rebuilt after
 * loading, after a sync and after SaveEvent. Code that changes a row should therefore save it
 * through SaveEvent, or the selection goes stale.
 */
using SnowTown.Data;

namespace SnowTown.Backstage.Online.Events;

public sealed class EventConcludedSignal : Signal<string>;   // event

/// <summary>An event that the player takes part in.</summary>
public sealed class EventStateData : ISharedData
{
    public string id = "";
    public int score;
    public int progressionIndex;
    public string playerName = "";
    public int bucket;   // whom she competes with
    public bool isConcluded;

    public string GetTableName() => "event_state";
    public string GetId() => id;

    public string ToLogString() => $"[EventSharedData: Id={id}, Score={score}, ProgressionIndex={progressionIndex}, "
        + $"PlayerName={playerName}, Bucket={bucket}, IsConcluded={isConcluded}";
}

public sealed class EventStateModel : SharedStateModel<EventStateData>
{
    /// <summary>Those that aren't over for the player yet.</summary>
    public List<EventStateData> unConcludedEvents = [];

    [Inject] public EventConcludedSignal eventConcludedSignal { get; set; } = null!;

    /// <summary>
    /// An event she never joined counts as concluded too, because a missing row doesn't match the
    /// pattern.
    /// </summary>
    public bool IsConcluded(string eventId) => GetEvent(eventId) is not { isConcluded: false };
    public EventStateData? GetEvent(string eventId) => _sharedStateItems.Find(item => item.id == eventId);
    public List<EventStateData> GetUnConcludedEvents() => unConcludedEvents;
    public void RefreshUnConcludedEvents() => unConcludedEvents = _sharedStateItems.FindAll(item => !item.isConcluded);
    /// <summary>
    /// 0 can mean a score of 0 or an event she hasn't joined; GetEvent tells the two apart.
    /// </summary>
    public int GetEventScore(string eventId) => GetEvent(eventId)?.score ?? 0;
    public int GetPlayerBucket(string eventId) => GetEvent(eventId)?.bucket ?? 0;

    public bool SaveEvent(EventStateData row)
    {
        var saved = Save(row);
        RefreshUnConcludedEvents();
        return saved;
    }

    public void SetConcluded(string eventId)
    {
        // Only a joined, open event gets past here, so concluding the same one twice logs an error
        // and sends no second signal.
        if (GetEvent(eventId) is not { isConcluded: false } joined)
        {
            var reason = GetEvent(eventId) == null
                ? "Cannot find an event with the specified id : "
                : "Event is already concluded : ";
            Log.Error(reason + eventId);
            return;
        }
        joined.isConcluded = true;
        SaveEvent(joined);
        // Sent last, so that listeners already find the event gone from unConcludedEvents.
        eventConcludedSignal.Dispatch(eventId);
    }

    protected override bool ValidateInit()
    {
        // Rejects nothing: the check is only the moment at which the selection can be rebuilt from
        // the loaded rows.
        RefreshUnConcludedEvents();
        return true;
    }

    protected override bool ValidateAfterSync() => ValidateInit();
}
