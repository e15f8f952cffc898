/*
 * Keeps the requests that players send one another and moves them through their statuses.
 * CreateAppRequest saves one request per receiver, then asks the social network for a single
 * notification to them all. ValidateAfterSync announces through RequestReceivedSignal those
 * requests to this player that are still Sent. MarkReceivedRequest, ClaimReceivedRequest and
 * HasRequestExpired change a status by way of UpdateAppRequestStatus. Lookups by id go through
 * Find, which returns the held object itself, while GetAppRequestData hands out a copy.
 */
using System.Globalization;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Data.Parameters;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Friends;

/// <summary>
/// The names are data too: FreeId builds them into ids and GetType returns them as text, so
/// renaming a value changes both.
/// </summary>
public enum RequestType
{
    invite,
    gift,
    askFor,
    /// <summary>
    /// GetRequestType answers this when the sender has no request here; SendFBNotification has no
    /// text for it.
    /// </summary>
    failed,
}

public enum RequestStatus
{
    /// <summary>
    /// The first value and so the default: Send sets no status, which makes a new request start
    /// here.
    /// </summary>
    Sent,
    Received,
    Claimed,
    Expired,
}

public sealed class RequestReceivedSignal : Signal<List<RequestStateData>>;   // all that she hasn't looked at yet

/// <summary>What one player sends another: an invitation, a gift or a call for help.</summary>
public sealed class RequestStateData : ISharedData
{
    public string id = "";
    public string sender = "";
    public string receiver = "";
    public string requestNetworkId = "";   // whom a social network knows the sender as
    public RequestType type;
    public RequestStatus status;
    public GenericPropertyData[]? data;    // the server's own
    public string createDate = "";

    public string GetTableName() => "request_state";
    public string GetId() => id;

    /// <summary>Without the server's data.</summary>
    public ISharedData Clone()
    {
        // A shallow copy is enough, since the fields besides the array are strings and enums.
        // Clearing data on the copy leaves the held request's array as it was.
        var copy = (RequestStateData)MemberwiseClone();
        copy.data = null;
        return copy;
    }

    public string ToLogString() =>
        $"[RequestStateData: id={id}, sender={sender}, receiver={receiver}, requestNetworkId={requestNetworkId}, "
        + $"type={type}, status={status}, data={data}, createDate={createDate}]";
}

/// <summary>All requests from and to the player. Each change goes to the server with the next exchange.</summary>
public sealed class RequestStateModel : SharedStateModel<RequestStateData>
{
    const int FirstNumber = 100, PastLastNumber = 999;

    // Parameters, by what is sent: the text and the title of the note that a social network shows.
    const string InviteMessage = nameof(InviteMessage), InviteTitle = nameof(InviteTitle);
    /// <summary>
    /// The value of such a constant is its own name, so renaming it also changes which parameter is
    /// looked up.
    /// </summary>
    const string SendGiftMessage = nameof(SendGiftMessage), SendGiftTitle = nameof(SendGiftTitle);
    const string AskForHelpMessage = nameof(AskForHelpMessage), AskForHelpTitle = nameof(AskForHelpTitle);

    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public RequestReceivedSignal requestReceivedSignal { get; set; } = null!;
    [Inject] public ISocialNetworkService socialNetworkService { get; set; } = null!;
    [Inject] public RelationshipStateModel relationshipStateModel { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public PlayerInfoService playerInfoService { get; set; } = null!;

    public int NewRequestsCount => NewRequests.Count;
    public bool HasNewRequests => NewRequestsCount > 0;

    /// <summary>
    /// Filtered anew at each read, so a changed status shows in the count at once. The list is new,
    /// but its items are the held requests themselves.
    /// </summary>
    List<RequestStateData> NewRequests =>
        _sharedStateItems.FindAll(request =>
            request.status == RequestStatus.Sent && request.receiver == playerInfoService.PlayerId);

    /// <summary>
    /// Changes to the copy don't reach the model; a new status has to go through
    /// UpdateAppRequestStatus. Null for an unknown id.
    /// </summary>
    public RequestStateData? GetAppRequestData(string id) => (RequestStateData?)Find(id)?.Clone();
    public string? GetSender(string id) => Find(id)?.sender;
    public string? GetReceiver(string id) => Find(id)?.receiver;
    public string? GetCreateDate(string id) => Find(id)?.createDate;
    public string? GetType(string id) => Find(id)?.type.ToString();
    /// <summary>
    /// An unknown id counts as Expired here, whereas CheckRequestStatus answers true for it,
    /// whatever status is asked about.
    /// </summary>
    public RequestStatus GetStatus(string id) => Find(id)?.status ?? RequestStatus.Expired;

    /// <summary>What this player sent first.</summary>
    public RequestType GetRequestType(string sender) =>
        _sharedStateItems.Find(request => request.sender == sender)?.type ?? RequestType.failed;

    /// <summary>One that isn't there has any status.</summary>
    public bool CheckRequestStatus(string id, RequestStatus status) => Find(id) is not { } request || request.status == status;

    public void MarkReceivedRequest(string id) => UpdateAppRequestStatus(id, RequestStatus.Received);
    public void ClaimReceivedRequest(string id) => UpdateAppRequestStatus(id, RequestStatus.Claimed);

    public bool UpdateAppRequestStatus(string id, RequestStatus newStatus)
    {
        if (Find(id) is not { } request)
            return false;
        // Changes the held object in place and then saves it. The old status isn't looked at, so
        // any status may follow any other.
        request.status = newStatus;
        Log.Info($"RequestStateModel - AppRequest status update sent to: {id}. New status: {newStatus}");
        return Save(request);
    }

    /// <summary>
    /// Whether it is older than the settings allow; then it is marked so. A date that can't be read is never too old.
    /// </summary>
    public bool HasRequestExpired(string id)
    {
        // An unknown id has a null date, which can't be parsed and so ends here as not expired.
        // The limit itself is still allowed: with a setting of 24, a request aged exactly 24 hours
        // stays, and one aged 24.5 hours is marked. Send writes the date with the same culture and
        // from the same clock, and both must stay alike for the age to be right.
        if (!DateTime.TryParse(Find(id)?.createDate, CultureInfo.InvariantCulture, out var created)
            || (serverTime.GetLocalTime() - created).TotalHours <= generalParameterConfigModel.GetInt("RequestExpirationTime"))
            return false;
        UpdateAppRequestStatus(id, RequestStatus.Expired);
        return true;
    }

    public bool IsPlayerID(string friendID)
    {
        Log.Info($"RequestStateModel - Comparing friendID: {friendID} to playerID: {playerInfoService.PlayerId}! ");
        return friendID == playerInfoService.PlayerId;
    }

    public bool CreateAppRequest(List<string> receiverIds, RequestType type)
    {
        // Gives one network id per receiver, in the same order. An empty list would still lead to
        // a notification call, which RequestsManager avoids by checking the count first.
        var recipients = receiverIds.ConvertAll(receiver => Send(receiver, type));
        Log.Info($"RequestStateModel - {recipients.Count} recipients");
        SendFBNotification(type, recipients);
        return true;
    }

    /// <returns>Whom a social network knows the receiver as.</returns>
    string Send(string receiver, RequestType type)
    {
        var request = new RequestStateData
        {
            id = FreeId(type),
            sender = playerInfoService.PlayerId,
            receiver = receiver,
            requestNetworkId = socialNetworkService.UserId,
            type = type,
            createDate = serverTime.GetLocalTime().ToString(CultureInfo.InvariantCulture),
        };
        Log.Info($"RequestStateModel - AppReques of type {type} is sent from: {request.sender} to: {receiver}");
        // Saved before the next receiver has its turn, since FreeId can only avoid ids that are
        // already among the held requests.
        Save(request);
        // Empty when the receiver isn't among the friends or has no social network.
        return relationshipStateModel.GetFriendFBNetworkId(receiver);
    }

    /// <summary>Many friends may get something within one second: no request takes the place of another.</summary>
    string FreeId(RequestType type)
    {
        // Starts at a random number and counts up until the id is free: if 250 is drawn and the id
        // ending in gift_250 is taken, 251 is tried next. Counting has no upper end, so a crowded
        // second can't make the search fail.
        for (var number = Chance.Shared.Next(FirstNumber, PastLastNumber); ; number++)
        {
            var id = string.Create(CultureInfo.InvariantCulture, $"{Clock.Date:yyyyMMdd_hhmmss}_{type}_{number}");
            if (!_sharedStateItems.Exists(request => request.id == id))
                return id;
        }
    }

    void SendFBNotification(RequestType type, List<string> recipients)
    {
        string Text(string parameter, string otherwise) => generalParameterConfigModel.GetString(parameter, otherwise);
        // The last case covers failed, for which message and title stay empty.
        var (message, title) = type switch
        {
            RequestType.invite => (Text(InviteMessage, "Invite friends to play together!"), Text(InviteTitle, "Invite friends")),
            RequestType.gift => (Text(SendGiftMessage, "Send gift to friends!"), Text(SendGiftTitle, "Send gift")),
            RequestType.askFor => (Text(AskForHelpMessage, "Ask your friends for lives!"), Text(AskForHelpTitle, "Ask friends")),
            _ => ("", ""),
        };
        socialNetworkService.FacebookNotificationRequest(message, title, "", recipients);
    }

    protected override bool ValidateAfterSync()
    {
        base.ValidateAfterSync();
        Log.Info("RequestStateModel: Dispatched RequestReceivedSignal");
        // Keeps the signal quiet when nothing is new, so those who listen get at least one request
        // from here.
        if (HasNewRequests)
            requestReceivedSignal.Dispatch(NewRequests);
        return true;
    }

    RequestStateData? Find(string id)
    {
        // A miss is logged as an error, even when a caller only asks whether something is there.
        // Each caller has to settle what null means for it.
        var found = _sharedStateItems.Find(request => request.id == id);
        if (found == null)
            Log.Error($"RequestStateModel: RequestStateData for ID: {id} is does not exist!");
        return found;
    }
}
