/*
 * Answers whether the internet can be reached and shows the pop-ups that tell the player it can't.
 * HasInternetConnection is a plain false that asks no address, so callers take the offline path,
 * and CheckInternetConnectionAsync hands that same answer to its callback. The pop-ups all pass
 * through the overload with title and message, which builds the dialog.
 */
using SnowTown.Data.Parameters;
using SnowTown.Presentation.Dialogs;

namespace SnowTown.Online;

/// <summary>Whether the internet can be reached. Without an address to ask, the game is offline.</summary>
public sealed class NetworkCheck
{
    const string UrlParameter = "NetworkCheckUrl";

    bool _fakeNoNetworkConnection;

    [Inject] public IGeneralDialogService genericDialog { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public NetworkConnectionChangedSignal networkConnectionChangedSignal { get; set; } = null!;

    public string NetworkCheckUrl => generalParameterConfigModel.GetString(UrlParameter);

    // Later("GameServer"): true while the address answers, unless a developer fakes that it doesn't.
    public bool HasInternetConnection() => false;

    /// <summary>
    /// The callback runs before this method returns, so whatever it relies on must be set before
    /// the call.
    /// </summary>
    public void CheckInternetConnectionAsync(Action<bool> callback) => callback(HasInternetConnection());

    public bool IsFakingNoConnection() => _fakeNoNetworkConnection;

    public void SetFakeNoConnection(bool isFaking)
    {
        Log.Logger.Log(LogKind.Info, nameof(NetworkCheck), $"SetFakeNoConnection : {isFaking}");
        // Outside developer builds the flag keeps its old value and the call only leaves an error
        // in the log.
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
}
