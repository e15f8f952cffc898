using SnowTown.Data.Elements;
using SnowTown.Economy.Catalogue;
using SnowTown.Economy.Owned;
using SnowTown.Economy.Rewards;
using SnowTown.Economy.Store;
using SnowTown.Economy.Timers;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Publishing.Rewards;

namespace SnowTown.Workbench.Panel;

/// <summary>The game's own page for developers: money, goods, gifts and energy, and doors to all that no player's door leads to.</summary>
public sealed class GameDebugCanvas : GameView
{
    const string Globe = "snow_globe";

    static readonly TextStyle Line = Ui.Small with { Align = Align.Left };

    Label _purse = null!, _things = null!;
    SceneObject _deeds = null!, _doors = null!;

    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;
    [Inject] public RewardService rewardService { get; set; } = null!;
    [Inject] public EnergySystemService energySystemService { get; set; } = null!;
    [Inject] public TickerService tickerService { get; set; } = null!;
    [Inject] public OpenMysteryBoxSignal openMysteryBoxSignal { get; set; } = null!;
    [Inject] public RequestRewardedAdsSignal requestRewardedAdsSignal { get; set; } = null!;
    [Inject] public ExampleRequestOpenShopSignal openShopSignal { get; set; } = null!;

    [Template("Debug/GameDebugCanvas")]
    static void Build(SceneObject root)
    {
        DebugCanvas.Begin(root);
        var panel = root.Child("Page").Sized(1240, 700);
        Ui.Panel(panel, Palette.Violet);
        var purse = Ui.Text(panel, "Purse", "", Line).Sized(1160, 34).At(Corner.Top, 0, 40);
        var things = Ui.Text(panel, "Things", "", Line).Sized(1160, 60).At(Corner.Top, 0, 92);
        var deeds = Ui.Items(Ui.List(panel, "Deeds", new(580, 540), new(540, 56), spacing: 8).At(-300, -60));
        var doors = Ui.Items(Ui.List(panel, "Doors", new(580, 540), new(265, 56), spacing: 8).At(300, -60));
        root.Add<GameDebugCanvas>(page => (page._purse, page._things, page._deeds, page._doors) = (purse, things, deeds, doors));
    }

    protected override void AddListeners()
    {
        Add("100 coins", () => currencyStateModel.IncreaseCurrency(CurrenciesType.soft, 100));
        Add("10 crystals", () => currencyStateModel.IncreaseCurrency(CurrenciesType.hard, 10));
        Add("Shop", openShopSignal.Dispatch);
        Add("Next gift", () => rewardService.CollectReward("gifts"));
        Add("Open a snow globe", OpenGlobe);
        Add("Use energy", () => energySystemService.ConsumeEnergy(1));
        Add("Watch a clip for 50 coins", () => requestRewardedAdsSignal.Dispatch(GameElementData.CreateCurrency(CurrenciesType.soft, 50)));
    }

    /// <summary>When the page is first opened, the game knows which scenes are its players'.</summary>
    protected override void OnStart()
    {
        var players = LumoMainController.Instance?.StartModule?.SceneConfigDataDic.Values.Select(scene => scene.sceneName).ToHashSet() ?? [];
        foreach (var scene in Scenes.Names.Where(scene => !players.Contains(scene)))
        {
            Ui.Button(_doors, scene, scene, Palette.Sky).Sized(265, 56).Clicked += () =>
            {
                Object.ActiveSelf = false;
                Scenes.Load(scene);
            };
        }
    }

    protected override void OnFrame()
    {
        _purse.Text = $"{string.Join("  ", currencyStateModel.GetState().currencies.Select(money => $"{money.value} {money.key}"))}   "
            + $"Energy {energySystemService.EnergyAmount} ({energySystemService.TimeLeftUntilNextCharge()})   "
            + $"Next gift {tickerService.TimerCounter(TickerService.RewardTimerID)}";
        _things.Text = string.Join("  ", inventoryStateModel.GetState().items.Select(item => $"{item.quantity} {item.itemConfigId}"));
    }

    void OpenGlobe()
    {
        if (inventoryStateModel.GetQuantity(Globe) > 0)
            openMysteryBoxSignal.Dispatch(itemConfigModel.GetItem(Globe)!);
    }

    void Add(string name, Action deed) => Ui.Button(_deeds, name.Replace(" ", ""), name, Palette.Mint).Sized(540, 56).Clicked += deed;
}
