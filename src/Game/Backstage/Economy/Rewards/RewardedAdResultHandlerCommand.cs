using SnowTown.Backstage.Economy.Owned;
using SnowTown.Data.Elements;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.Economy.Rewards;

/// <summary>Pays what a clip was watched for. Progress is paid by whoever asked for the clip.</summary>
public sealed class RewardedAdResultHandlerCommand(bool watched, GameElementData reward) : GameCommand
{
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;

    public override void Execute()
    {
        Note($"watched ad result:{watched}");
        if (!watched)
            return;
        if (reward.type == GameElementType.Currency)
            currencyStateModel.IncreaseCurrency(reward);
        else if (reward.type == GameElementType.Item)
            inventoryStateModel.IncreaseQuantity(reward);
    }
}
