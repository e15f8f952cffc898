/*
 * Turns clicks on multiplayer buttons into request signals and does no matchmaking itself. One
 * view checks the connection first and shows a popup when there is none; the other sends its three
 * requests unchecked.
 */
using SnowTown.Presentation;
using SnowTown.Publishing.Device;

namespace SnowTown.Backstage.Online.Realtime;

// Nothing listens to them yet.
public sealed class RequestMultiplayerMatchSignal : Signal;
public sealed class RequestMultiplayerQuickMatchSignal : Signal;
public sealed class RequestMultiplayerInviteSignal : Signal;
public sealed class RequestMultiplayerWaitingRoomSignal : Signal;

public sealed class MultiplayerButtonView : MainView
{
    /// <summary>
    /// May be null when no signal is provided; a click while online then does nothing.
    /// </summary>
    [Inject] public RequestMultiplayerMatchSignal? requestMultiplayerMatchSignal { get; set; }
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;

    public void OnClick()
    {
        if (networkCheck.HasInternetConnection())
            requestMultiplayerMatchSignal?.Dispatch();
        else
            networkCheck.ShowNoConnectionPopup();
    }
}

public sealed class AndroidMultiplayerView : GameView
{
    /// <summary>
    /// Each of the three may be null, and its click then does nothing.
    /// </summary>
    [Inject] public RequestMultiplayerQuickMatchSignal? multiplayerQuickMatch { get; set; }
    [Inject] public RequestMultiplayerInviteSignal? multiplayerInvite { get; set; }
    [Inject] public RequestMultiplayerWaitingRoomSignal? multiplayerWaitForInvite { get; set; }

    public void OnQuickMatchClick() => multiplayerQuickMatch?.Dispatch();
    public void OnInviteClick() => multiplayerInvite?.Dispatch();
    public void OnWaitingForInviteClick() => multiplayerWaitForInvite?.Dispatch();
}
