/*
 * Opens the two shop popups, handles the click on the example shop's button, and credits a player
 * with an item's price. The view only plays the click sound and sends
 * ExampleRequestOpenShopSignal; it does not know what answers. The two opening commands differ in
 * the template name they hand to the modality manager, and those names must match the templates
 * declared in ShopPopups.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Foundation.Logging;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Backstage.Economy.Store;

public sealed class ExampleRequestOpenShopSignal : Signal;

public sealed class OpenShopCommand : Command
{
    [Inject] public IModalityManager modalityManager { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(nameof(OpenShopCommand), nameof(Execute));
        modalityManager.Add(new AppModalHandle(ShopPopups.Shop), isOverriding: true);
    }
}

public sealed class ExampleShopButtonCommand : Command
{
    [Inject] public IModalityManager modalityManager { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(nameof(ExampleShopButtonCommand), nameof(Execute));
        modalityManager.Add(new AppModalHandle(ShopPopups.Example), isOverriding: true);
    }
}

/// <summary>Needs a button on the same object.</summary>
[Needs(typeof(Button))]
public sealed class ExampleShopButtonView : GameView
{
    [Inject] public SoundManager soundManager { get; set; } = null!;
    [Inject] public ExampleRequestOpenShopSignal exampleRequestOpenShopSignal { get; set; } = null!;

    public void OnClick()
    {
        soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
        exampleRequestOpenShopSignal.Dispatch();
    }

    protected override void AddListeners() => Listen(Object.Get<Button>()!, OnClick);
}

/// <summary>Gives back what an item costs.</summary>
public sealed class PurchaseCurrencyCommand(ItemConfigData item) : Command
{
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;

    public override void Execute()
    {
        // An item priced only in alternativeCosts also stops here, so nothing is credited or
        // logged for it.
        if (item.costs.Count == 0)
            return;
        Log.Info($"PurchaseCurrencyCommand of {item.ToLogString()}");
        // Credits the whole list of costs; the inventory is left as it is.
        currencyStateModel.IncreaseCurrency(item.costs);
    }
}
