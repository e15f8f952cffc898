/*
 * Shows the state of requests on screen: a button that sends one to a friend, and a counter of
 * what is new. SendRequestView asks RequestsManager whether an earlier request still waits, and
 * draws its button as sent or available accordingly. MessagesView adds up ended events and new
 * requests as its messagesType tells it, and counts again when either signal arrives.
 */
using SnowTown.Backstage.Online.Events;
using SnowTown.Presentation;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Friends;

/// <summary>Sends one friend something. It hides where that can't work.</summary>
public sealed class SendRequestView : MainView
{
    public Button sendRequestButton = null!;
    public Sprite requestSent = null!, requestAvailable = null!;
    public RequestType requestType;
    public List<string> friendID = [];

    [Inject] public RequestsManager requestManager { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public ISocialService socialService { get; set; } = null!;

    /// <summary>
    /// Reads the first friend, so the list must not be empty.
    /// </summary>
    bool IsWaiting => requestManager.IsWaiting(friendID[0], requestType);

    protected override void OnRegister()
    {
        base.OnRegister();
        sendRequestButton.Clicked += OnClick;
        // The empty list has to be tested first, because the last condition and IsWaiting both
        // read friendID[0].
        if (friendID.Count == 0 || !networkCheck.HasInternetConnection() || !socialService.IsAuthenticated
            || requestManager.IsPlayerID(friendID[0]))
            Object.ActiveSelf = false;
        else
            Show(IsWaiting);
    }

    public void OnClick()
    {
        // Asked again at the click, as a request may have been sent elsewhere since the button was
        // drawn.
        if (IsWaiting)
            return;
        // Hands over the whole list, from which the manager drops friends who already have such a
        // request waiting.
        requestManager.SendRequest(friendID, requestType);
        Show(isWaiting: true);
        Log.Info("<b>RequestManagerView:</b> SendRequest fired!");
    }

    void Show(bool isWaiting)
    {
        sendRequestButton.Interactive = !isWaiting;
        sendRequestButton.Object.Get<Picture>()!.Sprite = isWaiting ? requestSent : requestAvailable;
    }
}

/// <summary>How much news waits for her.</summary>
public sealed class MessagesView : GameView
{
    public enum MessagesViewCounterType
    {
        Events,
        Requests,
        All,
    }

    public Label newCounter = null!;
    public MessagesViewCounterType messagesType;
    public SceneObject[] newMessagesArrivedUI = [], noNewMessagesUI = [];

    [Inject] public RequestStateModel requestsStateModel { get; set; } = null!;
    [Inject] public RequestReceivedSignal requestReceivedSignal { get; set; } = null!;
    [Inject] public EventSystemService eventSystemService { get; set; } = null!;
    [Inject] public EventEndedSignal eventEndedSignal { get; set; } = null!;

    /// <summary>
    /// Each kind leaves out the other's share. With 2 ended events and 3 new requests, Events gives
    /// 2, Requests 3 and All 5.
    /// </summary>
    int Count =>
        (messagesType == MessagesViewCounterType.Requests ? 0 : eventSystemService.GetEndedEvents().Count)
        + (messagesType == MessagesViewCounterType.Events ? 0 : requestsStateModel.NewRequestsCount);

    protected override void OnRegister()
    {
        base.OnRegister();
        Show();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        // The signal's list is ignored and the count read from the model, so both signals lead to
        // the same full redraw.
        Listen(requestReceivedSignal, _ => Show());
        Listen(eventEndedSignal, _ => Show());
    }

    void Show()
    {
        // Read once, so that the two groups of parts and the number agree.
        var count = Count;
        foreach (var part in newMessagesArrivedUI)
            part.ActiveSelf = count > 0;
        foreach (var part in noNewMessagesUI)
            part.ActiveSelf = count == 0;
        // At zero the label keeps its old text.
        if (count > 0)
            newCounter.Text = $"{count}";
    }
}
