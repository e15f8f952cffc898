/*
 * Checks what the badge on a locked item shows and how a present opens the item for a while. The
 * constructor binds a lock model for HatData, and Show hangs a Badge on it for an item called
 * "hat". The model holds what is bought or lent, while the badge shows what it last read there, so
 * the tests call UpdateState after changing the model.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Locks;
using SnowTown.Playing;
using State = SnowTown.Kit.Locks.LumoLockableStateControl.LabelState;

namespace GameTests.Kit;

public sealed class LockTests : IDisposable
{
    sealed class HatData : LumoLockableStateData
    {
        public override string GetStateName() => "hats";
        protected override LumoLockableStateData Create() => new HatData();
    }

    sealed class Badge : LumoLockableStateControl
    {
        /// <summary>
        /// Opens the inherited label to the tests.
        /// </summary>
        public State State => m_LabelState;
    }

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    readonly ILumoLockStateModel _hats;

    public LockTests()
    {
        // The model has to be bound before it can be fetched in the next line.
        LumoRoot.Bind<LumoLockableStateModel<HatData>>();
        _hats = LumoRoot.GetInstance<LumoLockableStateModel<HatData>>()!;
    }

    public void Dispose() => _game.Dispose();

    Badge Show(LumoLockType type, int price = 0, int level = 0, bool isHersAfterClip = true)
    {
        var badge = new SceneObject("Badge").Add<Badge>();
        badge.InitState(new()
        {
            itemId = "hat", lockType = type, price = price, level = level,
            tempUnlockAsPurchased = isHersAfterClip
        }, _hats);
        return badge;
    }

    /// <summary>
    /// A new player has reached level 1 but not 2, so an item for level 1 shows no lock. Once
    /// bought, an item shows none whatever its lock was.
    /// </summary>
    [Theory]
    [InlineData(LumoLockType.Non, 0, 0, State.None)]
    [InlineData(LumoLockType.Gold, 5, 0, State.Price)]
    [InlineData(LumoLockType.Level, 0, 1, State.None)]
    [InlineData(LumoLockType.Level, 0, 2, State.Level)]
    [InlineData(LumoLockType.RV, 3, 0, State.GetFree)]
    public void TheBadgeTellsHowAnItemIsLocked(LumoLockType type, int price, int level, State expected)
    {
        var badge = Show(type, price, level);
        Assert.Equal(expected, badge.State);
        _hats.PurchaseItem("hat");
        badge.UpdateState();
        Assert.Equal(State.None, badge.State);
    }

    [Theory]
    [InlineData(true, State.None)]
    [InlineData(false, State.Price)]
    public void APresentOpensAnItemUntilSheWasAwayForAWhile(bool isHersAfterClip, State after)
    {
        // With `isHersAfterClip` the item counts as bought after the clip and shows nothing;
        // without it the badge goes over to the price of 3.
        var badge = Show(LumoLockType.RV, 3, isHersAfterClip: isHersAfterClip);
        var opened = 0;
        badge.onTempUnlocked = () => opened++;
        badge.TryUnlock();
        badge.TryUnlock();   // a second tap asks for nothing more
        _game.Until(() => opened == 1, 15);
        Assert.Equal(after, badge.State);
        // One more second, in which a second unlocking would show up late.
        _game.Wait(1);
        Assert.Equal(1, opened);

        // The loan ends here, so both cases are back at GetFree.
        _hats.ClearTempUnlockFlags();
        badge.UpdateState();
        Assert.Equal(State.GetFree, badge.State);
    }
}
