/*
 * Runs named countdowns and stopwatches and hands out their texts. StartTimer registers a
 * TickerObject under its id and starts Tick, which once a second takes off the elapsed clock time,
 * sends TimerLoopCompleteSignal at zero and renews the text that TimerCounter returns. The
 * dictionary holds one ticker per id; StopTimer takes it out at once, while the routine ends when
 * it next wakes and sees the stop flag. A stopwatch needs no routine, as its time is worked out
 * when it is read.
 */
using System.Globalization;
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Events;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Configuration;
using SnowTown.Publishing.Device;

namespace SnowTown.Backstage.Economy.Timers;

public sealed class TimerLoopCompleteSignal : Signal<string>;   // the timer's id

/// <summary>For whoever wants to act when a timer ends.</summary>
public sealed class OnTimerLoopCompleteCommand(string id) : Command
{
    public string Id { get; } = id;

    public override void Execute()
    {
    }
}

/// <summary>
/// Countdowns and stopwatches by name. They follow the clock, so time that passes while the game rests counts too.
/// </summary>
public sealed partial class TickerService
{
    /// <summary>
    /// Reserved as an id: IsTimerRunning and IsStopwatchRunning take it to ask whether anything
    /// runs at all.
    /// </summary>
    const string Any = "any";

    readonly Dictionary<string, TickerObject> _runningTickers = [];
    readonly Dictionary<string, StopwatchObject> _runningStopwatches = [];

    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public TimerLoopCompleteSignal timerLoopCompleteSignal { get; set; } = null!;
    [Inject] public RewardConfigModel rewardConfigModel { get; set; } = null!;
    [Inject] public RewardStateModel rewardStateModel { get; set; } = null!;
    [Inject] public EventSystemService eventSystemService { get; set; } = null!;

    public static string EnergyTimerID => "energyTimer";
    public static string RewardTimerID => "rewardTimer";

    [AfterInjection]
    public void Init()
    {
        if (VireoSettingsData.Instance.IsRewardSystemEnabled)
            StartRewardTimer();
    }

    /// <exception cref="ArgumentException">One of that name is running.</exception>
    public void StartTimer(float from, string id, bool looping)
    {
        var ticker = new TickerObject();
        // Registered before the routine starts, so a second timer of the same id throws without
        // leaving a stray routine.
        _runningTickers.Add(id, ticker);
        ticker.routine = routineRunner.StartCoroutine(Tick(ticker, from, id, looping));
    }

    public void StopTimer(string id)
    {
        // Removing the id here frees it for a new StartTimer at once. A timer stopped this way
        // sends no completion signal.
        if (_runningTickers.Remove(id, out var ticker))
            ticker.stop = true;
    }

    public void StopAllTimers()
    {
        // A copy of the ids, as StopTimer removes entries during the loop.
        foreach (var id in _runningTickers.Keys.ToArray())
            StopTimer(id);
    }

    public bool IsTimerRunning(string id) => id == Any ? _runningTickers.Count > 0 : _runningTickers.ContainsKey(id);

    public string TimerCounter(string id) => _runningTickers.GetValueOrDefault(id)?.timerCounter ?? TextWithout(id, "00:00");

    public string TimerCounterInSeconds(string id) => _runningTickers.TryGetValue(id, out var ticker)
        ? ((int)ticker.timeLeft).ToString(CultureInfo.InvariantCulture)
        : TextWithout(id, "0");

    /// <summary>Days, once there is more than one; until then the counter.</summary>
    public string TimeInDays(string id)
    {
        var counter = TimerCounter(id);
        // The part before the colon is minutes: 2880:00 gives 48 hours and reads 2D left. The
        // texts for a missing timer give 0 hours and are returned as they are.
        var hours = GetFloat(counter.Split(':')[0]) / 60;
        return hours < 24 ? counter : $"{(int)hours / 24}D left";
    }

    /// <exception cref="ArgumentException">One of that name is running.</exception>
    public void StartStopwatch(string id) => _runningStopwatches.Add(id, new StopwatchObject(id));

    public void StopStopwatch(string id) => _runningStopwatches.Remove(id);

    public string StopwatchCounter(string id) => _runningStopwatches.TryGetValue(id, out var watch)
        ? watch.Seconds.ToString("0.0", CultureInfo.InvariantCulture)
        : "-";

    public bool IsStopwatchRunning(string id) => id == Any ? _runningStopwatches.Count > 0 : _runningStopwatches.ContainsKey(id);

    /// <summary>0 for what is no number.</summary>
    public static float GetFloat(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    static string TextWithout(string id, string otherwise) =>
        id == RewardTimerID ? " " : id == EnergyTimerID ? "Full" : otherwise;

    IEnumerator Tick(TickerObject ticker, float from, string id, bool looping)
    {
        ticker.timeLeft = from;
        while (!ticker.stop)
        {
            // The first call only notes the time; the countdown moves from the second pass on.
            ticker.Advance(Now);
            if (ticker.timeLeft <= 0)
            {
                // A loop starts again from the full length, so after a long rest the signal comes
                // once: a 10 second timer found at -25 is set to 10.
                if (looping)
                    ticker.timeLeft = from;
                else
                    ticker.stop = true;
                // A finished id stays registered until the routine wakes again, so a listener that
                // restarts the same id has to call StopTimer first.
                timerLoopCompleteSignal.Dispatch(id);
            }
            ticker.Show();
            yield return Wait.Seconds(1);
        }
        // The id may by now belong to a newer ticker, started after StopTimer; comparing the
        // objects keeps this routine from removing it.
        if (_runningTickers.GetValueOrDefault(id) == ticker)
            _runningTickers.Remove(id);
    }

    DateTime Now => networkCheck.HasInternetConnection() ? serverTime.GetLocalTime() : Clock.Date;
}

/// <summary>One countdown.</summary>
public sealed class TickerObject
{
    public Routine? routine;
    public DateTime? lastSystemTime;   // when it was last advanced
    public bool stop;
    public float minutes, seconds;     // for display
    public float timeLeft;
    public string timerCounter = "";

    public void Advance(DateTime now)
    {
        now = ServerTime.TruncateMillisecs(now);
        if (lastSystemTime is { } last)
            timeLeft -= (float)(now - last).TotalSeconds;
        lastSystemTime = now;
    }

    /// <summary>Minutes and seconds, as in 4:05. A second that has begun is shown whole.</summary>
    public void Show()
    {
        minutes = MathF.Floor(timeLeft / 60);
        seconds = MathF.Ceiling(timeLeft % 60);
        // Rounding up can give 60: at 59.5 the parts are 0 and 60, which becomes 1:00.
        if (seconds == 60)
            (minutes, seconds) = (minutes + 1, 0);
        timerCounter = string.Create(CultureInfo.InvariantCulture, $"{minutes:0}:{seconds:00}");
    }
}

public sealed class StopwatchObject(string id)
{
    /// <summary>
    /// Fixed at creation, so Seconds needs no updating.
    /// </summary>
    readonly float _start = Clock.RealNow;

    public string Id { get; } = id;
    public float Seconds => Clock.RealNow - _start;
}
