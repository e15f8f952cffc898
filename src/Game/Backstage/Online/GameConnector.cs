/*
 * Runs a loop at the start of the application that ends only when _handshakeState becomes
 * CanContinue. While the state is TryHandshake, the loop asks the server for its version, and
 * HandleHandshakeResponse either ends the wait or has ShowDialog put it on hold. The dialog's
 * buttons then set the state that the loop reads on its next pass.
 */
using SnowTown.Backstage.Online.Transport;
using SnowTown.Kernel.Modules;
using SnowTown.Presentation.Dialogs;

namespace SnowTown.Backstage.Online;

/// <summary>
/// Holds the start until the game's server accepts this version, or the player goes on without it. The game is shipped without
/// this module: who has it in the application's template can't play before an answer.
/// </summary>
public sealed class GameConnector : Module
{
    enum HandshakeLoopState
    {
        TryHandshake,
        DisconnectedOnHold,
        CanContinue,
    }

    /// <summary>
    /// The server's error code for which Explain chooses the update text; other codes give the
    /// maintenance text.
    /// </summary>
    const int UpdateRequired = 17;
    const string Maintenance = "Server under maintenance";
    const string MaintenanceText = "Server is under maintenance. Please try again in 1 hour.";

    IGeneralDialogService? _dialogService;
    HandshakeLoopState _handshakeState;
    ConnectionHandler _connectionHandler = null!;

    protected override IEnumerator ModuleInitializer()
    {
        Log.Info("Handshake Start ------------");
        _dialogService = _serviceResolver.Get<IGeneralDialogService>();
        _handshakeState = HandshakeLoopState.TryHandshake;
        _connectionHandler = new ConnectionHandler();
        _connectionHandler.Init(gameDB: null, this);
        while (_handshakeState != HandshakeLoopState.CanContinue)
        {
            // On hold, the state is looked at once a second, so a press on Retry may take up to
            // about a second to show. RequestType isn't the friends' enum of that name, which has
            // no GetVersion.
            yield return _handshakeState == HandshakeLoopState.TryHandshake
                ? StartCoroutine(() => _connectionHandler.SendRequest(RequestType.GetVersion, HandleHandshakeResponse))
                : Kiln.Wait.Seconds(1);
        }
        Log.Info("Handshake end ------------");
    }

    void HandleHandshakeResponse(RequestResult result, string response)
    {
        Log.Info($"HandleHandshakeResponse (result={result})\nresponse={response}");
        if (result == RequestResult.Ok)
        {
            _handshakeState = HandshakeLoopState.CanContinue;
            Log.Info("HandleGetVersionResponse - no update required");
            return;
        }
        HandleErrorResponse(result, response);
    }

    void HandleErrorResponse(RequestResult result, string response)
    {
        Log.Info($"GameConnector.HandleErrorResponse (result={result})\nresponse: {response}");
        var (title, message) = Explain(result, response);
        ShowDialog(title, message);
    }

    /// <summary>
    /// The two results that explain themselves come first, and only then is the response searched
    /// for an error. A response without one counts as maintenance. An error with code 17 gives the
    /// server's title and the update text, while one with code 5 gives the maintenance text.
    /// </summary>
    static (string Title, string Message) Explain(RequestResult result, string response)
    {
        if (result == RequestResult.NoInternet)
            return ("Connection Error", "Unable to connect with server. Check you internet connection and try again");
        if (result == RequestResult.ClientUpdateRequired)
            return ("", "You must update your game.");
        if (ServerErrorData.Find(response) is not { } error)
            return (Maintenance, MaintenanceText);
        Log.Info($"Handling server error message: {error}");
        return error.code == UpdateRequired
            ? (error.title, $"You must update your game - update initiated (url={error.message}).")
            : (Maintenance, MaintenanceText);
    }

    void ShowDialog(string title, string message)
    {
        // Set before the dialog is shown, so that it can't overwrite what a button chooses. There
        // is no close button, since closing without a choice would leave the loop on hold for
        // good.
        _handshakeState = HandshakeLoopState.DisconnectedOnHold;
        var dialog = _dialogService?.Show(new GeneralDialogData
        {
            title = title,
            message = message,
            hasCloseButton = false,
            buttons =
            [
                new DialogButtonData("Retry", () => _handshakeState = HandshakeLoopState.TryHandshake),
                new DialogButtonData("Continue without handshake", () => _handshakeState = HandshakeLoopState.CanContinue),
            ],
        });
        // Null when there is no dialog service or it gave no dialog. Nobody could then press a
        // button, so the wait has to end here.
        if (dialog != null)
            return;
        Log.Warning("The handshake has no dialog to ask with, so the game goes on without it");
        _handshakeState = HandshakeLoopState.CanContinue;
    }
}
