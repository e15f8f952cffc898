/*
 * Builds the shop window in code and keeps it in step with the player's money and goods. Both
 * templates run the same Build, which lays out the widgets first and then hands them to the popup
 * component. AddListeners makes a row for each priced item and fills the purse; afterwards
 * updateCurrencySignal refreshes the purse, while each row refreshes its own count after a press
 * of its button.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Data.Elements;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;

namespace SnowTown.Backstage.Economy.Store;

/// <summary>All things of the catalogue with their prices. For developers: no player's door leads here.</summary>
public sealed class ShopPopups : BaseModalView
{
    public const string Shop = "GamePopups/ShopModal";
    public const string Example = "GamePopups/ExampleShopModal";

    static readonly TextStyle RowText = Ui.Small with { Align = Align.Left, Wrap = false };

    /// <summary>
    /// Keyed by currency name, for the purse and for the buy buttons alike. A currency that is
    /// missing here gets no counter, and its button gets a null icon name.
    /// </summary>
    static readonly Dictionary<string, string> Icons = new()
    {
        [nameof(CurrenciesType.soft)] = "coin",
        [nameof(CurrenciesType.hard)] = "snowflake",
    };

    readonly Dictionary<string, Counter> _purse = [];
    Button _close = null!;
    SceneObject _rows = null!;

    [Inject] public IStoreManager storeManager { get; set; } = null!;
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public UpdateCurrencySignal updateCurrencySignal { get; set; } = null!;

    [Template(Shop)]
    static void BuildShop(SceneObject root) => Build(root, "Shop");

    [Template(Example)]
    static void BuildExample(SceneObject root) => Build(root, "Example shop");

    static void Build(SceneObject root, string title)
    {
        root.Sized(760, 620);
        Ui.Panel(root, Palette.Mint);
        Ui.Ribbon(root, "Title", title, Palette.Mint);
        var close = Ui.CloseButton(root);
        var rows = Ui.Items(Ui.List(root, "Items", new(680, 430), new(660, 70)));
        root.Add<AnimatorModalView>();
        root.Add<StorePanelView>();
        root.Add<ShopPopups>(popup =>
        {
            (popup._close, popup._rows) = (close, rows);
            // Places 0 and 1 land at -110 and 110, an even pair; a third currency would land at
            // 330 and need another offset.
            foreach (var (place, (money, icon)) in Icons.Index())
                popup._purse[money] = Ui.Counter(root, money, icon).At(Corner.Bottom, place * 220 - 110, 54);
        });
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_close, CloseModalView);
        Listen(updateCurrencySignal, ShowPurse);
        // AddRow reads the first cost, so items without one must be dropped before.
        itemConfigModel.GetAllItems().FindAll(ItemConfigModel.HasAnyCosts).ForEach(AddRow);
        // The signal tells of later changes, so the first amounts are read from the state.
        ShowPurse(currencyStateModel.GetState());
    }

    void AddRow(ItemConfigData item)
    {
        var row = _rows.Child(item.id).Sized(660, 70);
        Ui.Card(row);
        var label = Ui.Text(row, "Name", "", RowText).Filling(24, 8, 260, 8);
        // The same order of preference as in StoreManager.BuyWithVC, so the price shown comes from
        // the list that is charged.
        var price = (item.costs.Count > 0 ? item.costs : item.alternativeCosts)[0];
        Ui.Button(row, "Buy", $"{price.value}", Palette.Sky, Icons.GetValueOrDefault(price.key!)).Sized(220, 58)
            .At(Corner.Right, 125, 0).Clicked += () =>
        {
            // The returned promise is already settled, so the count can be read again at once,
            // whether the purchase went through or not.
            storeManager.BuyItem(item.id, CurrencyType.AutoDetect);
            ShowOwned();
        };
        ShowOwned();

        void ShowOwned() => label.Text = $"{item.name} ({inventoryStateModel.GetQuantity(item.id)})";
    }

    void ShowPurse(CurrencyStateData purse)
    {
        // A currency the player has no entry for shows 0.
        foreach (var (money, counter) in _purse)
            counter.Value = purse.currencies.Find(currency => currency.key == money)?.value ?? 0;
    }
}

/// <summary>The place of a shop on a screen.</summary>
public sealed class StorePanelView : Presentation.MainView;
