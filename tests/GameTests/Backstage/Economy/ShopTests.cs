/*
 * Tests buying: single items, packs, groups of upgrades, costs and conditions, and the limits of
 * the purse. Each case opens a new game from its own Place, sets coins and crystals by hand, buys,
 * and compares the result code with what is left. Where it matters that a change was saved,
 * Restart closes the game and opens it again from the same place.
 */
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Economy.Store;
using SnowTown.Data.Elements;
using SnowTown.DataCrash;

namespace GameTests.Backstage.Economy;

public sealed class ShopTests : IDisposable
{
    readonly Place _place = new();
    /// <summary>
    /// Restart replaces it, so tests should go through the Shop property and not hold on to a Shop.
    /// </summary>
    SavedGame _game;

    public ShopTests() => _game = _place.Open();

    Shop Shop => _game.Shop;

    public void Dispose()
    {
        _game.Dispose();
        _place.Dispose();
    }

    /// <summary>
    /// Cocoa costs 40 coins: with 39 the purchase fails, and the 9 crystals aren't touched. Cookies
    /// come six at a time for 25, and 5 crystals become 100 coins without any thing being owned.
    /// </summary>
    [Theory]
    [InlineData("cocoa", 40, 0, BuyItemResultCode.Success, 0, 0, 1)]
    // the second price counts only without a first
    [InlineData("cocoa", 39, 9, BuyItemResultCode.InsufficientCurrency, 39, 9, 0)]
    [InlineData("cookies", 25, 0, BuyItemResultCode.Success, 0, 0, 6)]
    [InlineData("snow_coins", 0, 5, BuyItemResultCode.Success, 100, 0, 0)]           // money is no thing
    [InlineData("sledge_2", 90, 0, BuyItemResultCode.RestrictionsNotMet, 90, 0, 0)]
    [InlineData("yeti", 90, 9, BuyItemResultCode.Error, 90, 9, 0)]
    public void WhoPaysGetsIt(string item, int coins, int crystals, BuyItemResultCode result, int coinsLeft, int crystalsLeft,
        int owned)
    {
        (Shop.Coins, Shop.Crystals) = (coins, crystals);
        Assert.Equal(result, Shop.Buy(item));
        // What is compared next comes from the saved game, not from memory.
        Restart();
        Assert.Equal((coinsLeft, crystalsLeft, owned), (Shop.Coins, Shop.Crystals, Shop.Things.GetQuantity(item)));
    }

    [Fact]
    public void APackHasOnePriceForAll()
    {
        // One coin short of two packs at 100: the first leaves 99, and the second must add
        // nothing.
        Shop.Coins = 199;
        Assert.Equal(BuyItemResultCode.Success, Shop.BuyGroup("picnic_pack"));
        Assert.Equal(BuyItemResultCode.InsufficientCurrency, Shop.BuyGroup("picnic_pack"));
        Assert.Equal((99, 1, 6), (Shop.Coins, Shop.Things.GetQuantity("cocoa"), Shop.Things.GetQuantity("cookies")));
    }

    [Fact]
    public void EachSledgeTakesThePlaceOfTheOneBefore()
    {
        (Shop.Coins, Shop.Crystals) = (500, 50);
        // ToList makes the four purchases happen here, before the checks. Three sledges can be
        // had; the fourth try finds no further one.
        var results = Enumerable.Range(0, 4).Select(_ => Shop.BuyGroup("sledges")).ToList();
        Assert.Equal([BuyItemResultCode.Success, BuyItemResultCode.Success, BuyItemResultCode.Success, BuyItemResultCode.Error],
            results);
        Assert.Equal(["sledge_3"], Shop.Things.GetItemsInUse().Select(sledge => sledge.itemConfigId));
        // All three together have cost 140 coins and 10 crystals.
        Assert.Equal((360, 40), (Shop.Coins, Shop.Crystals));
    }

    [Fact]
    public void TwoCostsInOneCurrencyAreAddedUp()
    {
        // Either cost alone could be paid, but 60 + 60 = 120 is more than 100, and then not even
        // the first 60 may be taken.
        Shop.Coins = 100;
        List<GameElementData> costs =
            [GameElementData.CreateCurrency(CurrenciesType.soft, 60), GameElementData.CreateCurrency(CurrenciesType.soft, 60)];
        Assert.Equal(BuyItemResultCode.InsufficientCurrency,
            Shop.Injector.Get<StoreManager>()!.BuyItemByCostArray("cocoa", costs).resultCode);
        Assert.Equal(100, Shop.Coins);
    }

    [Fact]
    public void AChangeThatFailsHalfwayNeverHappened()
    {
        Shop.Coins = 100;
        // Together has to undo the 40 coins and still let the exception through. The purse is
        // checked twice, as it is in memory and as it was saved.
        Assert.Throws<InvalidOperationException>(() => _game.Database.Together(() =>
        {
            Shop.Purse.DecreaseCurrency(CurrenciesType.soft, 40);
            throw new InvalidOperationException();
        }));
        Assert.Equal(100, Shop.Coins);
        Restart();
        Assert.Equal(100, Shop.Coins);
    }

    /// <summary>
    /// Sums stop at both ends: the largest int plus 100 stays there instead of wrapping round to a
    /// negative number, and 100 - 200 gives 0.
    /// </summary>
    [Theory]
    [InlineData(int.MaxValue, 100, int.MaxValue)]
    [InlineData(100, -200, 0)]
    public void NoPurseTurnsNegative(int before, int change, int after)
    {
        Shop.Coins = before;
        Shop.Purse.IncreaseCurrency(CurrenciesType.soft, change);
        Assert.Equal(after, Shop.Coins);
    }

    [Fact]
    public void ConditionsThatArentMetAreNamed()
    {
        Shop.Coins = 30;
        Shop.Things.IncreaseQuantity("cocoa", 1);
        var missing = new List<GameElementData>();
        // Added before the check, because the signal is sent while VerifyRestrictions runs.
        Shop.Injector.Get<RestrictionsNotMetSignal>()!.Add(missing.AddRange);
        // With 30 coins and one cocoa only the first condition fails, so it alone may be named.
        GameElementData[] conditions =
            [GameElementData.CreateCurrency(CurrenciesType.soft, 40), GameElementData.CreateItem("cocoa", 1)];
        Assert.False(Shop.Injector.Get<RestrictionVerifier>()!.VerifyRestrictions(conditions));
        Assert.Equal([conditions[0]], missing);
    }

    /// <summary>
    /// The old game is closed before the same place is opened again, so only what was saved is
    /// still there.
    /// </summary>
    void Restart()
    {
        _game.Dispose();
        _game = _place.Open();
    }
}
