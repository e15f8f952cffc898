using SnowTown.Backstage.Economy.Store;
using SnowTown.Backstage.Economy.Timers;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Teams;
using SnowTown.Data.Parameters;
using SnowTown.Kernel.Configuration;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.TestSuites;
using SnowTown.Publishing;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Services;

namespace SnowTown.Workbench.Panel;

/// <summary>
/// What developers look up and try while the game runs: clock, player, log, connection, and suites that try a service.
/// </summary>
public sealed partial class DebugPanel : MainView
{
    public enum SkipTimeType
    {
        Day,
        Hour,
        Minute,
    }

    static readonly TextStyle Line = Ui.Small with { Size = 20, Align = Align.Left, Wrap = false };

    Label _server = null!, _time = null!, _player = null!;
    Toggle _offline = null!;
    InputField _otherPlayer = null!;
    SceneObject _buttons = null!;

    [Inject] public Injector injector { get; set; } = null!;
    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public PlayerInfoService playerInfoService { get; set; } = null!;
    [Inject] public ConfigurationService configurationService { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public SocialSync socialSync { get; set; } = null!;
    [Inject] public ISocialService socialService { get; set; } = null!;
    [Inject] public OrkaRestartAppSignal restartAppSignal { get; set; } = null!;

    internal static void Build(SceneObject root)
    {
        var paper = Ui.Panel(root, Palette.Stone);
        var (server, time, player) = (Row("Server", "", 46), Row("Time", "", 80), Row("Player", "", 114));
        Row("OtherPlayerText", "Play as", 164);
        var otherPlayer = Ui.Input(root, "OtherPlayer", 290).Sized(290, 56).At(Corner.TopLeft, 305, 164);
        Row("OfflineText", "Fake no network", 222);
        var offline = Ui.Switch(root, "Offline").At(Corner.TopLeft, 398, 222);
        var buttons = Ui.Items(Ui.List(root, "Buttons", new(432, 416), new(206, 46), spacing: 5).At(Corner.BottomLeft, 240, 230));
        var log = BuildLog(root, paper);
        Ui.Text(root, "Build", $"{App.Name} {App.Version}  {LumoVCSInfo.Load()}", Line).Sized(560, 30)
            .At(Corner.TopLeft, 770, 46);
        Ui.Text(root, "Fps", "", Line).Sized(110, 30).At(Corner.TopRight, 85, 46).Object.Add<FpsCounterTxt>();
        root.Add<DebugPanel>(panel =>
        {
            (panel._server, panel._time, panel._player) = (server, time, player);
            (panel._otherPlayer, panel._offline, panel._buttons, panel._log) = (otherPlayer, offline, buttons, log);
        });

        Label Row(string name, string text, float y) => Ui.Text(root, name, text, Line).Sized(420, 30).At(Corner.TopLeft, 240, y);
    }

    public void RefreshUI()
    {
        _server.Text = $"Server:{configurationService.GetServerUrl()}";
        _offline.On = networkCheck.IsFakingNoConnection();
    }

    /// <summary>The game goes on as this player. Whoever only leaves the field has written nothing.</summary>
    public void OnSubmitNewPlayerId(string newPlayerId)
    {
        var id = newPlayerId.Trim();
        if (SocialSync.IsPlayer(id))
            socialSync.SwitchUser(id);
    }

    public void OnSkipTime(SkipTimeType skipTimeType) => serverTime.SkipTimeForDebug += skipTimeType switch
    {
        SkipTimeType.Day => TimeSpan.FromDays(1),
        SkipTimeType.Hour => TimeSpan.FromHours(1),
        _ => TimeSpan.FromMinutes(1),
    };

    public void ToggleFakeNoConnection()
    {
        networkCheck.SetFakeNoConnection(!networkCheck.IsFakingNoConnection());
        RefreshUI();
    }

    public void ResetAchievements() => socialService.ResetAllAchievements();
    public void RestartApp() => restartAppSignal.Dispatch();

    public void LoadModalWithTestSuite<T>(string path = TestSuiteView.Template) where T : TestSuite, new()
    {
        var suite = new T();
        injector.Inject(suite);
        var view = Resources.Get<ObjectTemplate>(path)!.Create(Transform.Parent);
        view.Get<IModalDataReceiver<TestSuite>>()!.SetData(suite);
        view.Get<AppModalView>()!.Open();
    }

    /// <summary>Its letters use all the room there is.</summary>
    static Button SmallButton(SceneObject parent, string name)
    {
        var button = Ui.Button(parent, name.Replace(" ", ""), name, Palette.Sky).Sized(206, 46);
        button.Object.Get<Label>(Search.Below)!.Filling(10, 2, 10, 6);
        return button;
    }

    protected override void AddListeners()
    {
        foreach (var (name, deed) in Deeds())
            SmallButton(_buttons, name).Clicked += deed;
        _log.Clear.Clicked += ClearLog;
        _log.Send.Clicked += ReportLog;
        _otherPlayer.Ended += OnSubmitNewPlayerId;
        RefreshUI();
        _offline.Changed += isFaking =>
        {
            if (isFaking != networkCheck.IsFakingNoConnection())
                ToggleFakeNoConnection();
        };
    }

    protected override void OnFrame()
    {
        _time.Text = serverTime.GetLocalTime().ToString("yyyy-MM-dd HH:mm:ss");
        _player.Text = $"Player:{playerInfoService.PlayerId}";
        ShowLog();
    }

    IEnumerable<(string Name, Action Deed)> Deeds() =>
    [
        ("Skip a day", () => OnSkipTime(SkipTimeType.Day)),
        ("Skip an hour", () => OnSkipTime(SkipTimeType.Hour)),
        ("Skip a minute", () => OnSkipTime(SkipTimeType.Minute)),
        ("Log", OnTestLogging),
        ("See through", TransparencyToggle),
        ("Frame rate", LumoHudFPS.Toggle),
        ("Energy", () => LoadModalWithTestSuite<EnergyTestSuite>()),
        ("Store", () => LoadModalWithTestSuite<StoreTestSuite>()),
        ("Social", () => LoadModalWithTestSuite<SocialTestSuite>()),
        ("Publisher", () => LoadModalWithTestSuite<PublishingTestSuite>()),
        ("Requests", () => LoadModalWithTestSuite<RequestsTestSuite>()),
        ("Events", () => LoadModalWithTestSuite<EventsTestSuite>()),
        ("Teams", () => LoadModalWithTestSuite<TeamsTestSuite>()),
        ("Reset achievements", ResetAchievements),
        ("Restart", RestartApp),
    ];
}
