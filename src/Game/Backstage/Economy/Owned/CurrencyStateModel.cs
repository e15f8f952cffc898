/*
 * Holds the player's balances in one list, looked up by key, and is where they are raised, lowered
 * and compared with a price. An increase or a successful decrease sends its signal first, then
 * changes the list, then sends the whole state with UpdateCurrencySignal and saves. A decrease
 * passes through SufficientCurrency before it touches anything. The overloads that take an enum
 * key wrap it into a GameElementData and go the same way.
 */
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Economy.Owned;

public sealed class CurrencyIncreasingSignal : Signal<GameElementData>;          // the balance is about to change by so much
public sealed class CurrencyDecreasingSignal : Signal<GameElementData>;
public sealed class UpdateCurrencySignal : Signal<CurrencyStateData>;
// something was asked in a currency the player never had
public sealed class InsufficientCurrencySignal : Signal<CurrencyStateData>;

public sealed class CurrencyStateData : IStateData
{
    public List<GameElementData> currencies = [];

    public string GetStateName() => "currencyState";
    public string ToLogString() => $"CurrencyStateData: Currencies:{currencies.ArrayString()}";
}

/// <summary>The player's purses. None of them is ever below zero.</summary>
public sealed class CurrencyStateModel : StateModel<CurrencyStateData>
{
    [Inject] public CurrencyIncreasingSignal currencyIncreasingSignal { get; set; } = null!;
    [Inject] public CurrencyDecreasingSignal currencyDecreasingSignal { get; set; } = null!;
    [Inject] public UpdateCurrencySignal updateCurrencySignal { get; set; } = null!;
    [Inject] public InsufficientCurrencySignal insufficientCurrencySignal { get; set; } = null!;

    /// <summary>
    /// Gives a clone, so a caller cannot change the balance through it, and null for a currency
    /// that has no entry. GetCurrencyAmount turns that missing entry into 0.
    /// </summary>
    public GameElementData? GetCurrency(Enum key) => Find(key.ToString())?.Clone();
    public int GetIndex(string? key) => _data.currencies.GetIndex(key);
    public int GetIndex(GameElementData currency) => GetIndex(currency.key);
    public int GetCurrencyAmount(Enum key) => GetCurrencyAmount(key.ToString());
    public int GetCurrencyAmount(string? key) => Find(key)?.value ?? 0;

    public bool IncreaseCurrency(Enum key, int value) => IncreaseCurrency(GameElementData.CreateCurrency(key, value));

    public bool IncreaseCurrency(GameElementData amount)
    {
        currencyIncreasingSignal.Dispatch(amount);
        _data.currencies.Increase(amount);
        // A negative amount can bring the entry below zero. It is then lifted back, so a value of
        // -20 after the increase is stored as 0.
        if (_data.currencies.Find(currency => currency == amount) is { value: < 0 } overdrawn)
            overdrawn.value = 0;
        updateCurrencySignal.Dispatch(_data);
        return Save();
    }

    public bool IncreaseCurrency(IEnumerable<GameElementData> currencyAmounts)
    {
        // Every amount sends its own signals and is saved by itself. The result is that of the
        // final save only, which also runs for an empty list.
        foreach (var amount in currencyAmounts)
            IncreaseCurrency(amount);
        return Save();
    }

    public bool DecreaseCurrency(Enum key, int value) => DecreaseCurrency(GameElementData.CreateCurrency(key, value));

    /// <summary>Takes all of it or nothing. The result says only whether the purse was saved.</summary>
    public bool DecreaseCurrency(GameElementData amount)
    {
        // This check has to come first: it passes only when the currency has an entry, and the
        // index below is used without a test for -1. With 50 in the purse and 80 asked, no signal
        // of a decrease goes out and the balance stays 50.
        if (SufficientCurrency(amount))
        {
            currencyDecreasingSignal.Dispatch(amount);
            _data.currencies[GetIndex(amount)] -= amount;
            updateCurrencySignal.Dispatch(_data);
        }
        return Save();
    }

    public bool DecreaseCurrency(IEnumerable<GameElementData> currencyAmounts)
    {
        // All or nothing holds for each amount by itself, not for the list: one that cannot be
        // paid is left out and the others are still taken.
        foreach (var amount in currencyAmounts)
            DecreaseCurrency(amount);
        return Save();
    }

    public bool SufficientCurrency(Enum key, int value) => SufficientCurrency(GameElementData.CreateCurrency(key, value));

    public bool SufficientCurrency(GameElementData amount)
    {
        // Too small a balance gives false without a signal. Only a currency with no entry at all
        // sends InsufficientCurrencySignal.
        if (Find(amount.key) is { } currency)
            return currency.value >= amount.value;
        insufficientCurrencySignal.Dispatch(_data);
        return false;
    }

    /// <summary>
    /// Stops at the first amount that is not covered, so one call sends at most one
    /// InsufficientCurrencySignal. An empty list counts as covered.
    /// </summary>
    public bool SufficientCurrency(IEnumerable<GameElementData> currencyAmounts) => currencyAmounts.All(SufficientCurrency);

    /// <summary>Whether a condition on the purse holds: at least so much in it.</summary>
    public bool VerifyRestriction(GameElementData restriction) => GetCurrencyAmount(restriction.key) >= restriction.value;

    GameElementData? Find(string? key) => _data.currencies.Find(currency => currency.key == key);
}

// For whoever wants to count what is earned and spent.
public sealed class CurrencyIncreasingCommand(GameElementData amount) : Command
{
    [Inject] public IAnalyticsService analytics { get; set; } = null!;
    public GameElementData amount { get; } = amount;

    public override void Execute()
    {
    }
}

public sealed class CurrencyDecreasingCommand(GameElementData amount) : Command
{
    [Inject] public IAnalyticsService analytics { get; set; } = null!;
    public GameElementData amount { get; } = amount;

    public override void Execute()
    {
    }
}
