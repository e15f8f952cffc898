using SnowTown.Presentation;
using SnowTown.Publishing.Analytics;

namespace SnowTown.Kit.Records;

/// <summary>The event log learns that this page was opened, and how long it stayed.</summary>
public sealed class PageVisit : GameView
{
    [Inject] public LumoGlobalRecordModel GlobalRecordModel { get; set; } = null!;

    /// <summary>Its name in the event log.</summary>
    public string Page { get; set; } = "";

    string TimeEvent => $"{Page}_duration_unlocked";

    protected override void OnRegister()
    {
        base.OnRegister();
        LumoFlurry.TimeStart(TimeEvent);
        LogEntry($"{Page}_entry_unlocked", GlobalRecordModel);
    }

    protected override void OnUnRegister()
    {
        LumoFlurry.TimeEnd(TimeEvent);
        base.OnUnRegister();
    }

    /// <summary>Also tells how long and how often she has played so far.</summary>
    public static void LogEntry(string name, LumoGlobalRecordModel record) =>
        LumoFlurry.LogEvent(name, new() { ["Game_Duration"] = record.GameDuration, ["Session_Number"] = record.SessionNumber });
}
