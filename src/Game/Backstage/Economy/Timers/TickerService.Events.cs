/*
 * Starts a one-shot countdown under the event's own id: StartEventTimer takes the remaining
 * seconds from EventTimerCooldown and hands them to StartTimer, whose routine sends
 * TimerLoopCompleteSignal at the end.
 */
using SnowTown.Backstage.Online;

namespace SnowTown.Backstage.Economy.Timers;

// The countdown to the end of an event.
public sealed partial class TickerService
{
    public void StartEventTimer(string eventID)
    {
        Log.Logger.Log(LogKind.Info, "<color=blue>EventTimer </color>", "Start");
        // An expired event gives 0 and starts no timer, so no TimerLoopCompleteSignal comes for
        // it. An event whose timer already runs makes StartTimer throw.
        var cooldown = EventTimerCooldown(eventID);
        if (cooldown > 0)
            StartTimer(cooldown, eventID, looping: false);
    }

    /// <summary>Seconds until the event ends; 0 when it has.</summary>
    public float EventTimerCooldown(string eventID)
    {
        var end = ServerTime.TruncateMillisecs(eventSystemService.eventConfigModel.GetEventEndDate(eventID));
        var left = (float)(end - serverTime.GetLocalTime()).TotalSeconds;
        NoteEvent(" End Event Date", end);
        NoteEvent(" Difference in time", left);
        if (left <= 0)
        {
            NoteEvent("", $"Event {eventID} expired!");
            return 0;
        }
        NoteEvent(" New time", left);
        return left;
    }

    static void NoteEvent(string what, object value) =>
        Log.Logger.Log(LogKind.Info, $"<color=blue>EventTimer: </color>{what}", $"{value}");
}
