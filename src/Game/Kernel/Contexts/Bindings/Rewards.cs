namespace SnowTown.Kernel.Contexts;

public sealed partial class MainContext
{
    void BindRewardService() => Later(
        "RewardConfigModel", "RewardItemConfigModel", "RewardStateModel", "RewardService", "StoreManager",
        "RewardItemBoughtSignal");

    void BindMysteryBox() => Later("OpenMysteryBoxSignal", "MysteryBoxOpenedSignal", "DoubleUpMysteryBoxSignal");
}
