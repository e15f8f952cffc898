/*
 * Opens a mystery box from the player's inventory and can pay its contents out a second time. The
 * first command checks the box, draws a prize through RewardService, takes one box away and then
 * sends what was won with MysteryBoxOpenedSignal. The second command receives such contents and
 * sends copies of them through CollectGameElementsSignal, without a new draw.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.Economy.Rewards;

/// <summary>What was in a box.</summary>
public sealed class MysteryBoxData(List<GameElementData> rewards, string rewardItemId)
{
    public MysteryBoxData() : this([], "")
    {
    }

    public List<GameElementData> rewards { get; } = rewards;
    public string rewardItemId { get; } = rewardItemId;
}

public sealed class OpenMysteryBoxSignal : Signal<ItemConfigData>;
public sealed class MysteryBoxOpenedSignal : Signal<MysteryBoxData>;
public sealed class DoubleUpMysteryBoxSignal : Signal<MysteryBoxData>;

/// <summary>Opens one of the player's boxes.</summary>
public sealed class CollectMysteryBoxCommand(ItemConfigData box) : GameCommand
{
    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public RewardService rewardService { get; set; } = null!;
    [Inject] public RewardConfigModel rewardConfigModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public MysteryBoxOpenedSignal mysteryBoxOpenedSignal { get; set; } = null!;

    public override void Execute()
    {
        Note(nameof(Execute));
        // The checks run before the draw, so a wrong box is logged and leaves both prizes and
        // inventory as they were.
        if (Complaint() is { } complaint)
        {
            logger.Log(LogKind.Error, Tag, complaint);
            return;
        }
        // Declared outside the lambda because the signal after it needs the result.
        var content = new RewardData();
        // The prize and the used box belong to one Together call. RewardService opens another one
        // inside it when it claims the prize.
        gameDB.Together(() =>
        {
            // The ids of all the reward's prizes are passed on, so the draw is not narrowed to a
            // part of them.
            var prizes = rewardService.RewardsList(box.itemTypeKey).ConvertAll(prize => prize.id);
            content = rewardService.CollectRandomReward(box.itemTypeKey, prizes, checkIfEligible: true);
            inventoryStateModel.DecreaseQuantity(box.id, 1);
        });
        mysteryBoxOpenedSignal.Dispatch(new(content.rewards, content.rewardItemId));
    }

    /// <summary>
    /// Gives the text of the first thing that is wrong, or null when the box may be opened. The
    /// item type is tested first because itemTypeKey is then looked up as the id of a reward.
    /// </summary>
    string? Complaint()
    {
        if (box.itemType != ItemType.Reward)
            return $"CollectMysteryBox - input item is not of reward type : {box.id}";
        return rewardConfigModel.GetById(box.itemTypeKey) switch
        {
            null => $"Cannot find reward with id : {box.itemTypeKey}",
            { rewardType: not RewardType.MysteryBox } =>
                $"Attempted to collect mystery box using a reward of a different type. Reward Id: {box.itemTypeKey}",
            _ => null,
        };
    }
}

/// <summary>The same prize once more.</summary>
public sealed class DoubleUpMysteryBoxCommand(MysteryBoxData box) : GameCommand
{
    [Inject] public CollectGameElementsSignal collectGameElementsSignal { get; set; } = null!;

    public override void Execute()
    {
        Note("Doubling up mystery box prizes");
        // The amounts are cloned, so whoever receives them cannot alter the contents held by the
        // box data.
        collectGameElementsSignal.Dispatch([.. box.rewards.Select(amount => amount.Clone())]);
    }
}
