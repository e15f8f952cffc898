/*
 * Tests what comes to a player with time or luck: gifts, calendars, boxes and energy. xUnit makes
 * a new GiftTests for each case, so each opens its own game from its own Place. Time is moved with
 * the clock's SkipTimeForDebug instead of waiting, and results are read from the Shop's coins,
 * things and energy.
 */
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Data;
using SnowTown.DataCrash;

namespace GameTests.Backstage.Economy;

public sealed class GiftTests : IDisposable
{
    readonly Place _place = new();
    readonly SavedGame _game;

    public GiftTests() => _game = _place.Open();

    Shop Shop => _game.Shop;

    /// <summary>
    /// The game goes first, as it was opened from the place.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _place.Dispose();
    }

    /// <summary>The gifts bring 50, then 80 coins; between them lie eight hours.</summary>
    [Theory]
    [InlineData(0, 50)]
    [InlineData(7.9, 50)]
    [InlineData(8, 130)]
    [InlineData(-48, 50)]   // a clock that was set back
    public void TheNextGiftComesWhenItIsDue(double hours, int coins)
    {
        // The first gift is due at once. Of the two tries after the skip at most one may pay: at 8
        // hours 50 + 80 = 130, and the third brings nothing.
        Shop.Rewards.CollectReward("gifts");
        Shop.Clock.SkipTimeForDebug = TimeSpan.FromHours(hours);
        Shop.Rewards.CollectReward("gifts");
        Shop.Rewards.CollectReward("gifts");
        Assert.Equal(coins, Shop.Coins);
    }

    /// <summary>
    /// With a delay of one day, Advent moves on by the days that passed, Consecutive starts over
    /// after a missed day, and NonConsecutive goes on with the next gift however late.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Advent, 1, "gift_2")]
    [InlineData(RewardType.Advent, 2, "gift_3")]
    [InlineData(RewardType.Advent, 3, "gift_1")]          // past the last door
    [InlineData(RewardType.Consecutive, 1, "gift_2")]
    [InlineData(RewardType.Consecutive, 2, "gift_1")]     // the row of days is broken
    [InlineData(RewardType.NonConsecutive, 5, "gift_2")]
    public void MissedDaysCountByTheKindOfCalendar(RewardType type, int days, string next)
    {
        Set("gifts", config => (config.rewardType, config.delayType, config.delays) = (type, DelayType.Days, [1]));
        // Moves the clock to five in the morning, so the result doesn't depend on the hour of the
        // test run: at 14:00 this is minus nine hours.
        var earlyMorning = TimeSpan.FromHours(5) - Shop.Clock.GetLocalTime().TimeOfDay;
        Shop.Clock.SkipTimeForDebug = earlyMorning;
        Shop.Rewards.CollectReward("gifts");
        Shop.Clock.SkipTimeForDebug = earlyMorning + TimeSpan.FromDays(days);
        Shop.Rewards.CollectReward("gifts");
        Assert.Equal(next, Shop.Injector.Get<RewardStateModel>()!.GetLastReward("gifts")!.id);
    }

    [Fact]
    public void AWatchedClipDoublesOnePrize()
    {
        // The factor is used up by the first claim: 2 * 50 + 50 = 150.
        Shop.Rewards.ActivateRVFactor("gifts");
        Shop.Rewards.ClaimItemConfigId("gift_1");
        Shop.Rewards.ClaimItemConfigId("gift_1");
        Assert.Equal(150, Shop.Coins);
    }

    [Fact]
    public void ABoxIsUsedUpForWhatItHolds()
    {
        Shop.Things.IncreaseQuantity("snow_globe", 40);
        var opened = new List<MysteryBoxData>();
        // Added before the first box is opened, so that none is missed.
        Shop.Injector.Get<MysteryBoxOpenedSignal>()!.Add(opened.Add);
        for (var i = 0; i < 40; i++)
            Shop.Open("snow_globe");
        Assert.Equal(0, Shop.Things.GetQuantity("snow_globe"));
        // Forty openings have to bring three different prizes between them.
        Assert.Equal(3, opened.Select(box => box.rewardItemId).Distinct().Count());
        // Adds up what the signals announced, to compare it with what she really owns; each of the
        // three kinds must have come up at least once.
        var won = opened.SelectMany(box => box.rewards).GroupBy(amount => amount.key)
            .ToDictionary(g => g.Key!, g => g.Sum(a => a.value));
        Assert.Equal((won["soft"], won["hard"], won["cookies"]), (Shop.Coins, Shop.Crystals, Shop.Things.GetQuantity("cookies")));
    }

    /// <summary>There is room for five; one comes back every 300 seconds.</summary>
    [Theory]
    [InlineData(3, 650, 4, "5:00")]
    [InlineData(3, 1000, 5, "5:00")]
    [InlineData(1, 100, 4, "3:20")]
    [InlineData(1, -40, 4, "5:00")]   // a clock that was set back
    public void EnergyComesBackWithTime(int spent, int seconds, int energy, string next)
    {
        Preferences.Set("firstTimer", 1);
        Shop.Energy.ConsumeEnergy(1);
        Shop.Energy.ChargeEnergy(1, allowOvercharge: false);   // from here on time counts
        // Spending 3 leaves 2, and 650 seconds bring back two, which makes 4; the 50 seconds left
        // over don't count, so the next takes the full 5:00. After 100 seconds nothing has come
        // back yet and 3:20 remain.
        Shop.Energy.ConsumeEnergy(spent);
        // More than there can be, so it must take nothing: the expected amounts leave it out.
        Shop.Energy.ConsumeEnergy(6);
        Shop.Clock.SkipTimeForDebug = TimeSpan.FromSeconds(seconds);
        Assert.Equal(next, Shop.Energy.TimeLeftUntilNextCharge());
        Assert.Equal(energy, Shop.Energy.EnergyAmount);
    }

    /// <summary>
    /// Changes a gift's settings during a test. The row is saved before the signal goes out, so
    /// that whoever hears it can find the new one.
    /// </summary>
    void Set(string id, Action<RewardConfigData> change)
    {
        var config = Shop.Injector.Get<RewardConfigModel>()!.GetById(id)!;
        change(config);
        _game.Database.SaveConfig("reward_config", id, SavedJson.Write(config));
        _game.ConfigsSynced.Dispatch(["reward_config"]);
    }
}
