/*
 * Keeps the player's energy as a currency and refills it by elapsed time, not by a running timer.
 * The one value stored for this is lastChargeTime; TimeLeftUntilNextCharge compares it with the
 * server clock, calls ChargeEnergy for the whole cooldowns that have passed, and returns the rest
 * as text. Charging and spending each end with a signal for the display.
 * AdjustForShiftInServerTime corrects a great leap of the clock, so it runs first in that method
 * and once after injection.
 */
using System.Globalization;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Online;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Data.Parameters;
using SnowTown.Foundation.Logging;

namespace SnowTown.Backstage.Economy.Timers;

public sealed class EnergyChargeCompleteSignal : Signal;
public sealed class EnergyConsumedCompleteSignal : Signal;

public sealed class EnergyStateData : IStateData
{
    /// <summary>
    /// The default date, year 1, marks a player who was never charged; AdjustForShiftInServerTime
    /// tests for that year.
    /// </summary>
    public string lastChargeTime = ServerTime.ToServerString(default);

    public string GetStateName() => "energyState";
    public string ToLogString() => $"lastChargeTime:{lastChargeTime}";
}

public sealed class EnergyStateModel : StateModel<EnergyStateData>
{
    public string LastChargeTime
    {
        get => _data.lastChargeTime;
        set
        {
            _data.lastChargeTime = value;
            Save();
        }
    }
}

/// <summary>Energy that is spent and comes back with time. It refills when somebody asks how long that takes.</summary>
public sealed class EnergySystemService
{
    const string FirstTimer = "firstTimer";
    const int UsualCooldown = 300;   // seconds
    static readonly TimeSpan LongestBreak = TimeSpan.FromDays(365);
    static readonly string Tag = nameof(EnergySystemService).Colored(Colors.green);

    /// <summary>
    /// Minutes are not split into hours: 299 gives 4:59 and 3900 gives 65:00.
    /// </summary>
    public static readonly Func<int, string> DefaultTimeUntilNextChargeStringfier = seconds =>
        $"{seconds / 60:0}:{seconds % 60:00}";

    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public EnergyStateModel energyStateModel { get; set; } = null!;
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public EnergyChargeCompleteSignal energyChargeCompleteSignal { get; set; } = null!;
    [Inject] public EnergyConsumedCompleteSignal energyConsumedCompleteSignal { get; set; } = null!;

    [AfterInjection]
    public void Init() => AdjustForShiftInServerTime();

    public int MaxEnergy => generalParameterConfigModel.GetInt("EnergySystemMaxCharge");

    /// <summary>
    /// A missing, unreadable, zero or negative setting falls back to 300 seconds. The result is
    /// thus always above 0, which the division in TimeLeftUntilNextCharge needs.
    /// </summary>
    public int MaxCooldownTimer =>
        int.TryParse(generalParameterConfigModel.GetString("EnergySystemRechargeTime"), CultureInfo.InvariantCulture,
            out var seconds)
        && seconds > 0 ? seconds : UsualCooldown;

    /// <summary>A new player begins with all of it.</summary>
    public int EnergyAmount
    {
        // Reading can write: while the currency has no entry, a read grants MaxEnergy and sends
        // the charge signal. The test is for a missing entry, not for an amount of 0. The three
        // properties below go through here and share this effect.
        get
        {
            if (currencyStateModel.GetCurrency(CurrenciesType.energy) is not null)
                return currencyStateModel.GetCurrencyAmount(CurrenciesType.energy);
            currencyStateModel.IncreaseCurrency(CurrenciesType.energy, MaxEnergy);
            energyChargeCompleteSignal.Dispatch();
            return MaxEnergy;
        }
    }

    public bool IsEnergyEmpty => EnergyAmount == 0;
    public bool IsEnergyFull => EnergyAmount == MaxEnergy;
    public bool IsEnergyPartial => !IsEnergyEmpty && !IsEnergyFull;

    /// <summary>All of it or nothing.</summary>
    public void ConsumeEnergy(int energyToConsume)
    {
        // A request for more than there is changes nothing and sends no signal; 0 passes and does
        // send it.
        if (energyToConsume < 0 || EnergyAmount < energyToConsume)
            return;
        currencyStateModel.DecreaseCurrency(CurrenciesType.energy, energyToConsume);
        Note($"Consuming energy by {energyToConsume}");
        energyConsumedCompleteSignal.Dispatch();
    }

    public void ChargeEnergy(int energyToCharge, bool allowOvercharge)
    {
        if (IsEnergyFull)
        {
            Note("Energy full - skipping charge");
            return;
        }
        // Cut to the free room: with 3 of 5 in hand, a charge of 4 adds 2. The lower bound of 0
        // keeps an amount above the maximum from being reduced.
        if (!allowOvercharge)
            energyToCharge = Math.Max(0, Math.Min(energyToCharge, MaxEnergy - EnergyAmount));
        // FirstTimeRun sets its flag as it answers, so it stands after the full check and is asked
        // only when a charge is really due. The first charge of an installation just starts the
        // clock and adds no energy.
        if (FirstTimeRun())
        {
            RememberCharge(serverTime.GetLocalTime());
            Note("First time run - skipping charge");
            return;
        }
        Note($"Charging energy by {energyToCharge}");
        gameDB.Together(() =>
        {
            RememberCharge(serverTime.GetLocalTime());
            currencyStateModel.IncreaseCurrency(CurrenciesType.energy, energyToCharge);
        });
        energyChargeCompleteSignal.Dispatch();
    }

    public TimeSpan CalcTimeSinceLastCharge() => serverTime.GetLocalTime() - LastCharge;

    /// <summary>Once for each installation.</summary>
    public static bool FirstTimeRun()
    {
        if (NVPlayerPrefs.HasKey(FirstTimer))
            return false;
        NVPlayerPrefs.SetValue(FirstTimer, 1);
        return true;
    }

    /// <summary>Brings what has come back meanwhile. Without an own form the text reads as 4:59.</summary>
    public string TimeLeftUntilNextCharge(Func<int, string>? stringifier = null)
    {
        // Must come before the elapsed time is read, or a leap of the clock would count as waiting
        // and fill the energy.
        AdjustForShiftInServerTime();
        var elapsed = CalcTimeSinceLastCharge();
        // The stored time lies ahead of the clock, so the wait starts over with a full cooldown.
        if (elapsed < TimeSpan.Zero)
        {
            Note($"TimeLeftUntilNextCharge - possible time manipulation, time since last charge : {elapsed.Seconds}");
            RememberCharge(serverTime.GetLocalTime());
            elapsed = CalcTimeSinceLastCharge();
        }
        // With a cooldown of 300, 650 elapsed seconds charge 2, and the count restarts from now.
        // At exactly 300 nothing is charged yet and the text reads 0:00.
        if (elapsed.TotalSeconds > MaxCooldownTimer && !IsEnergyFull)
        {
            ChargeEnergy((int)(elapsed.TotalSeconds / MaxCooldownTimer), allowOvercharge: false);
            elapsed = CalcTimeSinceLastCharge();
        }
        var left = MaxCooldownTimer - (int)elapsed.TotalSeconds;
        if (left < 0)
        {
            Log.Info($"TimeLeftUntilNextCharge ERROR : {elapsed.Seconds}");   // it has been full for long: nothing is to come
            left = UsualCooldown;
        }
        return (stringifier ?? DefaultTimeUntilNextChargeStringfier)(left);
    }

    /// <summary>When the clock has leapt by more than a year, only the time up to the last pause counts.</summary>
    public void AdjustForShiftInServerTime()
    {
        if (LastCharge.Year == 1 || CalcTimeSinceLastCharge() <= LongestBreak)   // never charged, in any time zone
            return;
        Note("AdjustForShiftInServerTime - shift in time since last charge");
        var (lastCharge, lastPause) = (LastCharge, ServerTime.GetPersistedServerTime());
        // Last charge 12:00, last pause 12:02, then a leap of two years: the difference is 2
        // minutes, so the charge is moved to 2 minutes before now, and a cooldown of 300 seconds
        // has 180 left.
        var difference = lastPause - lastCharge;
        if (difference <= TimeSpan.Zero)
            return;
        Note("Restting last charge time due to shift in server time");
        RememberCharge(serverTime.GetLocalTime() - difference);
        Note($"Adjusted for shift in server time - lastCharge:{lastCharge}, serverTimeWhenLastWentToBackground:{lastPause} "
            + $"difference:{difference} setting last charge time to: {energyStateModel.LastChargeTime}");
    }

    DateTime LastCharge => ServerTime.ToLocal(energyStateModel.LastChargeTime);

    void RememberCharge(DateTime time) => energyStateModel.LastChargeTime = ServerTime.ToServerString(time);

    static void Note(string text) => Log.Logger.Log(LogKind.Info, Tag, text);
}
