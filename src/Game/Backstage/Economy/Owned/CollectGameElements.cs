/*
 * Hands a list of game elements to the player, each to the state model that keeps its kind. The
 * command walks the list inside one gameDB.Together call, and Collect picks the model by element
 * type: currency goes to the purse, items to the inventory, state to progress. An element of
 * another type is noted and otherwise passed over.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Data.Progress;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.Economy.Owned;

/// <summary>The player gets all this, at once and together.</summary>
public sealed class CollectGameElementsSignal : Signal<List<GameElementData>>;

public sealed class CollectGameElementsCommand(List<GameElementData> gameElements) : GameCommand
{
    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public ProgressStateModel progressStateModel { get; set; } = null!;
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;

    public override void Execute()
    {
        Note(nameof(Execute));
        gameDB.Together(() => gameElements.ForEach(Collect));
    }

    void Collect(GameElementData element)
    {
        Note($"<color=green>Collecting game element :</color> {element}");
        switch (element.type)
        {
            case GameElementType.Currency:
                currencyStateModel.IncreaseCurrency(element);
                break;
            // An item that the catalogue itself lists as currency goes to the purse and gets no
            // inventory entry. If the catalogue has no such key the pattern fails, and the next
            // case takes the element.
            case GameElementType.Item when itemConfigModel.GetItem(element.key) is { itemType: ItemType.Currency } money:
                currencyStateModel.IncreaseCurrency(ItemConfigModel.ToGameElement(money));
                break;
            case GameElementType.Item:
                inventoryStateModel.IncreaseQuantity(element);
                break;
            case GameElementType.State:
                progressStateModel.IncreaseProgress(element);
                break;
        }
    }
}
