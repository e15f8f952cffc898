/*
 * Keeps a running answer to whether the internet can be reached. Init settles the address and
 * starts Ping, which asks again and again, stores the result in _isConnected and signals each
 * change. HasInternetConnection only reads that stored result, while CheckInternetConnectionAsync
 * sends a request of its own and leaves the stored result alone. With an empty address no loop
 * starts, and the stored answer stays false.
 */
using System.Globalization;
using SnowTown.Data.Parameters;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Presentation.Dialogs;

namespace SnowTown.Publishing.Device;

public sealed class NetworkConnectionChangedSignal : Signal<bool>;   // connected?

/// <summary>Whether the internet can be reached. Without an address to ask, the game is offline.</summary>
public sealed class NetworkCheck
{
    const string UrlParameter = "NetworkCheckUrl";
    const string BundleParameter = "?bundleId=";
    /// <summary>
    /// Seconds between the end of one ping and the start of the next, so the pings of a loop don't
    /// overlap.
    /// </summary>
    const float _checkDelayTime = 5;
    const float Patience = 10;

    static readonly PerRun<string> networkCheckUrl = new(FindServer);

    ICoroutineFactory? _coroutineFactory;
    bool _isConnected;
    bool _isRunningNetworkCheck;
    bool _fakeNoNetworkConnection;

    [Inject] public IGeneralDialogService genericDialog { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public NetworkConnectionChangedSignal networkConnectionChangedSignal { get; set; } = null!;

    public static string NetworkCheckUrl => networkCheckUrl.Value;

    /// <summary>Who has a server of the game asks that one; the shipped game asks nobody.</summary>
    static string FindServer()
    {
        // "version" is joined on directly, so the configured server has to end with a slash.
        var settings = FrameworkFiles.GetConfiguration("connection");
        return settings.ContainsKey("server") && settings["syncType"] != "Off" ? $"{(string)settings["server"]}version" : "";
    }

    /// <summary>Whether the internet is there. A server of the game may be down meanwhile: then the system has to know.</summary>
    public static bool ShowsInternet(WebRequest ping) => ping.Received > 0
        || (FindServer() is { Length: > 0 } server && NetworkCheckUrl.StartsWith(server) && App.HasNetwork);

    [AfterInjection]
    public void Init()
    {
        var given = generalParameterConfigModel.GetString(UrlParameter);
        // A configured address wins and is taken as it stands. Otherwise the app's name is added
        // to a found address, and the test for BundleParameter keeps it from being added twice.
        if (given != "")
        {
            Log.Info($"Overriding default network check url with url: {given}");
            networkCheckUrl.Value = given;
        }
        else if (NetworkCheckUrl != "" && !NetworkCheckUrl.Contains(BundleParameter))
            networkCheckUrl.Value += BundleParameter + Uri.EscapeDataString(App.Name);
        Init(IApplication.Instance!.CoroutineFactory);
    }

    public void Init(ICoroutineFactory coroutineFactory)
    {
        _coroutineFactory = coroutineFactory;
        // Set even when there is no address, so that HasInternetConnection doesn't call Init again
        // every time.
        _isRunningNetworkCheck = true;
        if (NetworkCheckUrl != "")
            _coroutineFactory.StartCoroutine(Ping);
    }

    /// <summary>As the last look showed; it never waits.</summary>
    public bool HasInternetConnection()
    {
        // Starts the loop for callers that come before Init; they get false until a ping has
        // succeeded.
        if (!_isRunningNetworkCheck)
            Init(IApplication.Instance!.CoroutineFactory);
        // Pretending changes only this answer: Ping goes on storing and signalling what it really
        // finds.
        return _isConnected && !(App.IsDeveloper && _fakeNoNetworkConnection);
    }

    public void CheckInternetConnectionAsync(Action<bool> callback) => routineRunner.StartCoroutine(CheckInternet(callback));

    public bool IsFakingNoConnection() => _fakeNoNetworkConnection;

    public void SetFakeNoConnection(bool isFaking)
    {
        Log.Logger.Log(LogKind.Info, nameof(NetworkCheck), $"SetFakeNoConnection : {isFaking}");
        if (App.IsDeveloper)
            _fakeNoNetworkConnection = isFaking;
        else
            Log.Error("Faking no connection is only allowed in development builds");
    }

    public void ShowNoConnectionPopup() => ShowNoConnectionPopup("", "No internet Connection");

    public void ShowNoConnectionPopup(string title, string message) => genericDialog.Show(new GeneralDialogData
    {
        title = title,
        message = message,
        hasCloseButton = false,
        buttons = [new BasicDialogButtonData("OK")],
    });

    public void ShowNoSocialServicePopup() =>
        ShowNoConnectionPopup("Not Connected to Google Play", "Login to Google Play through device settings");

    IEnumerator Ping()
    {
        const int manyNumbers = 100_000_000;
        while (true)
        {
            // A fresh number each time, or somebody on the way answers from memory.
            var number = Chance.Shared.Next(1, manyNumbers).ToString(CultureInfo.InvariantCulture);
            var ping = new WebRequest("GET", $"{NetworkCheckUrl}?p={number}");
            yield return ping.Within(Patience);
            // Any received byte counts, even from an error page. With none, only a server of the
            // game and a present network together still give true.
            var isConnected = ShowsInternet(ping);
            // Listeners run before _isConnected changes, so they must use the value they are
            // given; HasInternetConnection still returns the old one. As the field begins as
            // false, a first failed ping signals nothing.
            if (isConnected != _isConnected)
                networkConnectionChangedSignal.Dispatch(isConnected);
            _isConnected = isConnected;
            yield return Wait.Seconds(_checkDelayTime);
        }
    }

    static IEnumerator CheckInternet(Action<bool> callback)
    {
        var ping = new WebRequest("GET", NetworkCheckUrl);
        yield return ping.Within(Patience);
        // Milder than Ping: a request that ends without an error is enough, even if no byte came.
        callback(ping.Error == null || ShowsInternet(ping));
    }
}
