/*
 * Lays out a page of counters and two button lists, then fills and refreshes it while the game
 * runs. Build hands the parts it made to the component, AddListeners fills the left list with
 * deeds done through the injected models, services and signals, and OnStart fills the right list
 * with doors to scenes. OnFrame reads money, gift timer and goods afresh, so a deed only changes
 * the state and need not update the page.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Backstage.Economy.Store;
using SnowTown.Backstage.Economy.Timers;
using SnowTown.Data.Elements;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;
using SnowTown.Publishing.Rewards;
using SnowTown.Shell.Map;
using SnowTown.Start;
using SnowTown.Start.Application;

namespace SnowTown.Workbench.Panel;

/// <summary>
/// The game's own page for developers: money, goods, gifts and energy, and doors to all that no player's door leads to.
/// </summary>
public sealed class GameDebugCanvas : GameView
{
    const string Gifts = "gifts", Globe = "snow_globe";

    static readonly Vector2 Cell = new(280, 56);

    Counter _coins = null!, _crystals = null!;
    Label _gift = null!, _things = null!;
    SceneObject _deeds = null!, _doors = null!;
    /// <summary>
    /// Starts as an empty box, so the deed that doubles a prize has something to send even before a
    /// globe was opened.
    /// </summary>
    MysteryBoxData _lastBox = new();

    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;
    [Inject] public IStoreManager storeManager { get; set; } = null!;
    [Inject] public RewardService rewardService { get; set; } = null!;
    [Inject] public EnergySystemService energySystemService { get; set; } = null!;
    [Inject] public TickerService tickerService { get; set; } = null!;
    [Inject] public OpenMysteryBoxSignal openMysteryBoxSignal { get; set; } = null!;
    [Inject] public MysteryBoxOpenedSignal mysteryBoxOpenedSignal { get; set; } = null!;
    [Inject] public DoubleUpMysteryBoxSignal doubleUpMysteryBoxSignal { get; set; } = null!;
    [Inject] public RequestRewardedAdsSignal requestRewardedAdsSignal { get; set; } = null!;

    [Template("Debug/GameDebugCanvas")]
    static void Build(SceneObject root)
    {
        var panel = DebugCanvas.Begin(root, "Page");
        Ui.Panel(panel, Palette.Violet);
        var coins = Ui.Counter(panel, "Coins", "coin", 240).At(Corner.TopLeft, 180, 52);
        var crystals = Ui.Counter(panel, "Crystals", "snowflake", 200).At(Corner.TopLeft, 430, 52);
        EnergyCounterView.Build(panel).At(Corner.TopLeft, 690, 52);
        var gift = Ui.Pill(panel, "Gift", 250).At(Corner.TopLeft, 980, 52);
        Ui.Icon(gift, "Icon", "gift", 70).At(Corner.Left, 18, 1);
        var countdown = Ui.Write(gift.Child("Time").Filling(), "", Ui.Small, Palette.White, new(56, 2, 16, 4));
        var things = Ui.Text(panel, "Things", "", Ui.Small).Sized(1160, 40).At(Corner.Top, 0, 108);
        var deeds = Ui.Items(Ui.List(panel, "Deeds", new(590, 530), Cell, spacing: 8).At(-300, -65));
        var doors = Ui.Items(Ui.List(panel, "Doors", new(590, 530), Cell, spacing: 8).At(300, -65));
        // Build is static, so the parts reach the component's fields through this callback;
        // OnFrame, Add and OnStart use them without a null check.
        root.Add<GameDebugCanvas>(page =>
        {
            (page._coins, page._crystals, page._gift, page._things) = (coins, crystals, countdown, things);
            (page._deeds, page._doors) = (deeds, doors);
        });
    }

    protected override void AddListeners()
    {
        Listen(mysteryBoxOpenedSignal, box => _lastBox = box);
        Add("100 coins", () => currencyStateModel.IncreaseCurrency(CurrenciesType.soft, 100));
        Add("10 crystals", () => currencyStateModel.IncreaseCurrency(CurrenciesType.hard, 10));
        // Given no deed, this button gets nothing to do here; its behaviour is left to the
        // component added to it.
        Add("Shop").Add<ExampleShopButtonView>();
        Add("Picnic for all", () => storeManager.BuyItemGroup("picnic_pack"));
        Add("Better sledge", () => storeManager.BuyItemGroup("sledges"));
        Add("Next gift", TakeGift).Add<RewardButtonView>();
        Add("Open a snow globe", OpenGlobe);
        // The field is read at the press, not when the button is made, so this sends whichever box
        // the signal above delivered last.
        Add("Its prize once more", () => doubleUpMysteryBoxSignal.Dispatch(_lastBox));
        Add("Use energy", () => energySystemService.ConsumeEnergy(1));
        Add("A clip for 50 coins", () =>
            requestRewardedAdsSignal.Dispatch(GameElementData.CreateCurrency(CurrenciesType.soft, 50)));
    }

    /// <summary>When the page is first opened, the game knows which scenes are its players'.</summary>
    protected override void OnStart()
    {
        // The handler here only hides the page and loads nothing itself, unlike the scene buttons
        // below; the button carries its destination as ButtonKey.
        Ui.Button<LumoUINormalButton>(_doors, "GoRunner", "Ski without stars", Palette.Sky, set: button =>
            button.ButtonKey = GameMapSceneManager.RunnerButton)
            .Sized(Cell.X, Cell.Y).OnClickEvent += _ => Object.ActiveSelf = false;
        // If the controller or its start module is missing, the set is empty. Then only the two
        // scenes added below are kept out, and the players' scenes get doors as well.
        var players = LumoMainController.Instance?.StartModule?.SceneConfigDataDic.Values.Select(scene => scene.sceneName)
            .ToHashSet() ?? [];
        players.UnionWith([GameStartup.Scene, GameInitializer.Scene]);   // the game starts only once
        foreach (var scene in Scenes.Names.Where(scene => !players.Contains(scene)))
        {
            // Each pass of the loop has its own scene variable, so each button loads the scene it
            // is named after.
            Ui.Button(_doors, scene, scene, Palette.Sky).Sized(Cell.X, Cell.Y).Clicked += () =>
            {
                Object.ActiveSelf = false;
                Scenes.Load(scene);
            };
        }
    }

    protected override void OnFrame()
    {
        _coins.Value = currencyStateModel.GetCurrencyAmount(CurrenciesType.soft);
        _crystals.Value = currencyStateModel.GetCurrencyAmount(CurrenciesType.hard);
        // While the timer runs the pill shows its countdown; otherwise a gift is ready to take.
        _gift.Text = tickerService.IsTimerRunning(TickerService.RewardTimerID)
            ? tickerService.TimerCounter(TickerService.RewardTimerID)
            : "Here!";
        // Goods with a quantity of zero are left out. Two of an item named "Hat" and none of
        // another read "2 Hat"; with nothing owned the text is empty.
        _things.Text = string.Join(", ", inventoryStateModel.GetState().items.Where(item => item.quantity > 0)
            .Select(item => $"{item.quantity} {itemConfigModel.GetName(item.itemConfigId)}"));
    }

    void TakeGift()
    {
        // Collecting comes first, and an empty result means no gift was handed out. The timer is
        // then left alone, so pressing too early doesn't restart the wait.
        if (rewardService.CollectReward(Gifts).Count == 0)
            return;
        tickerService.StopTimer(TickerService.RewardTimerID);
        Run(LumoWait.WaitForRealTime(1, tickerService.StartRewardTimer));   // a gift of this very second doesn't count as one yet
    }

    void OpenGlobe()
    {
        // Without a globe in the inventory the press does nothing. With one, the item
        // configuration must know this id, as its result is used without a null check.
        if (inventoryStateModel.GetQuantity(Globe) > 0)
            openMysteryBoxSignal.Dispatch(itemConfigModel.GetItem(Globe)!);
    }

    SceneObject Add(string name, Action? deed = null)
    {
        // The object's name is the caption without spaces, so "Use energy" becomes "Useenergy". A
        // null deed adds no handler, and the object is returned so that callers can put further
        // components on it.
        var button = Ui.Button(_deeds, name.Replace(" ", ""), name, Palette.Mint).Sized(Cell.X, Cell.Y);
        button.Clicked += deed;
        return button.Object;
    }
}
