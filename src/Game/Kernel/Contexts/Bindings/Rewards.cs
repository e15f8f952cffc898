/*
 * Registers the reward models and service, the store manager and the mystery box signals, with one
 * shared instance of each.
 */
using SnowTown.Economy.Rewards;
using SnowTown.Economy.Store;

namespace SnowTown.Kernel.Contexts;

public sealed partial class MainContext
{
    void BindRewardService()
    {
        Share(typeof(RewardConfigModel), typeof(RewardItemConfigModel), typeof(RewardStateModel), typeof(RewardService),
            typeof(RewardItemBoughtSignal));
        // Both keys belong to one binding, so the interface and the class give the same store
        // manager.
        Injector.Bind<IStoreManager>().And<StoreManager>().To<StoreManager>().Shared().AcrossContexts();
    }

    void BindMysteryBox()
    {
        Share(typeof(OpenMysteryBoxSignal), typeof(MysteryBoxOpenedSignal), typeof(DoubleUpMysteryBoxSignal));
        // Opening and doubling up are requests, each answered by a command; MysteryBoxOpenedSignal
        // has none here.
        Commands.Bind<OpenMysteryBoxSignal>().To<CollectMysteryBoxCommand>();
        Commands.Bind<DoubleUpMysteryBoxSignal>().To<DoubleUpMysteryBoxCommand>();
    }
}
