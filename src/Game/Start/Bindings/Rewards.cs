/*
 * Binds rewards, the store and the mystery box in the main context, where opening a box and
 * doubling it up are separate signals with a command each.
 */
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Backstage.Economy.Store;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindRewardService()
    {
        Share(typeof(RewardConfigModel), typeof(RewardItemConfigModel), typeof(RewardStateModel), typeof(RewardService),
            typeof(RewardItemBoughtSignal));
        // One binding answers to both the interface and the class, so code may ask for either.
        Injector.Bind<IStoreManager>().And<StoreManager>().To<StoreManager>().Shared().AcrossContexts();
    }

    void BindMysteryBox()
    {
        Share(typeof(OpenMysteryBoxSignal), typeof(MysteryBoxOpenedSignal), typeof(DoubleUpMysteryBoxSignal));
        Commands.Bind<OpenMysteryBoxSignal>().To<CollectMysteryBoxCommand>();
        Commands.Bind<DoubleUpMysteryBoxSignal>().To<DoubleUpMysteryBoxCommand>();
    }
}
