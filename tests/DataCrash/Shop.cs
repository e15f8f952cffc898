/*
 * Adds money, inventory, store, rewards and energy to the injector of a saved game's context, and
 * gives trials short ways to use them. The constructor binds the types, ties two signals to their
 * commands and only then resolves what it exposes. Purchases go through the StoreManager and come
 * back as a result code, while boxes are opened by a signal that CollectMysteryBoxCommand answers.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Backstage.Economy.Store;
using SnowTown.Backstage.Economy.Timers;
using SnowTown.Backstage.Online;
using SnowTown.Data.Elements;
using SnowTown.Data.Parameters;
using SnowTown.Kernel.Application;

namespace SnowTown.DataCrash;

/// <summary>Money, things, gifts and boxes of a saved game.</summary>
public sealed class Shop
{
    public readonly Injector Injector;
    public readonly CurrencyStateModel Purse;
    public readonly InventoryStateModel Things;
    public readonly ItemConfigModel Catalogue;
    public readonly RewardService Rewards;
    public readonly EnergySystemService Energy;
    public readonly ServerTime Clock;

    readonly StoreManager _store;
    readonly OpenMysteryBoxSignal _openBox;

    public Shop(Context context)
    {
        Injector = context.Injector;
        Injector.Bind<ILogger>().ToValue(Log.Logger);
        foreach (var type in new[]
        {
            typeof(GamePausedSignal), typeof(GameQuitSignal), typeof(ServerTime), typeof(GeneralParameterConfigModel),
            typeof(ItemConfigModel), typeof(ItemGroupConfigModel), typeof(RewardConfigModel), typeof(RewardItemConfigModel),
            typeof(CurrencyIncreasingSignal), typeof(CurrencyDecreasingSignal), typeof(UpdateCurrencySignal),
            typeof(InsufficientCurrencySignal), typeof(RestrictionsNotMetSignal), typeof(CollectGameElementsSignal),
            typeof(RewardItemBoughtSignal), typeof(OpenMysteryBoxSignal), typeof(MysteryBoxOpenedSignal),
            typeof(EnergyChargeCompleteSignal), typeof(EnergyConsumedCompleteSignal), typeof(EnergyStateModel),
            typeof(CurrencyStateModel), typeof(InventoryStateModel), typeof(RewardStateModel), typeof(RestrictionVerifier),
            typeof(RewardService), typeof(StoreManager), typeof(EnergySystemService),
        })
        {
            // Resolving starts only after this loop, so no Get can meet a type of this list that
            // the injector doesn't know yet.
            Injector.Bind(type).Shared();
        }
        context.Commands.Bind<CollectGameElementsSignal>().To<CollectGameElementsCommand>();
        context.Commands.Bind<OpenMysteryBoxSignal>().To<CollectMysteryBoxCommand>();
        Purse = Injector.Get<CurrencyStateModel>()!;
        Things = Injector.Get<InventoryStateModel>()!;
        Catalogue = Injector.Get<ItemConfigModel>()!;
        Rewards = Injector.Get<RewardService>()!;
        Energy = Injector.Get<EnergySystemService>()!;
        Clock = Injector.Get<ServerTime>()!;
        _store = Injector.Get<StoreManager>()!;
        _openBox = Injector.Get<OpenMysteryBoxSignal>()!;
    }

    public int Coins
    {
        get => Purse.GetCurrencyAmount(CurrenciesType.soft);
        // The purse is changed by a difference, not set: with 30 coins, 100 passes 70 on, and 10
        // passes -20.
        set => Purse.IncreaseCurrency(CurrenciesType.soft, value - Coins);
    }

    public int Crystals
    {
        get => Purse.GetCurrencyAmount(CurrenciesType.hard);
        set => Purse.IncreaseCurrency(CurrenciesType.hard, value - Crystals);
    }

    public BuyItemResultCode Buy(string item) => Result(_store.BuyItem(item, CurrencyType.AutoDetect));
    public BuyItemResultCode BuyGroup(string group) => Result(_store.BuyItemGroup(group));
    /// <summary>
    /// The name must be in the catalogue, as the result of GetItem is passed on unchecked. The
    /// signal returns nothing, so a caller has to look at purse and inventory for the outcome.
    /// </summary>
    public void Open(string box) => _openBox.Dispatch(Catalogue.GetItem(box)!);

    static BuyItemResultCode Result(Promise<BuyItemResult> promise)
    {
        // Stands unless the callback runs before Then returns. A purchase that is settled at once
        // overwrites it; one that is still open at that moment is reported as Error.
        var result = BuyItemResultCode.Error;
        promise.Then(bought => result = bought.resultCode);
        return result;
    }
}
