/*
 * Stands between the views and RequestStateModel and decides who may get a request. SendRequest
 * asks IsWaiting about each friend and passes on only those without an unanswered request of the
 * same kind. The other methods read the model's requests or forward to it, so no state is kept
 * here.
 */
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.Online.Friends;

/// <summary>Sends requests to friends, but never one that still waits for an answer.</summary>
public sealed class RequestsManager
{
    [Inject] public RequestStateModel requestStateModel { get; set; } = null!;
    [Inject] public PlayerInfoService playerInfoService { get; set; } = null!;
    [Inject] public RelationshipStateModel relationshipStateModel { get; set; } = null!;

    /// <summary>How many friends get one.</summary>
    public int SendRequest(List<string> friendIds, RequestType requestType)
    {
        // For friends A, B and A again, where B still has a gift Sent, a new gift goes to A alone
        // and the result is 1. Claimed and Expired requests don't stand in the way. Other kinds
        // don't either: a waiting gift doesn't stop an invitation.
        var receivers = friendIds.Distinct().Where(friend => !IsWaiting(friend, requestType)).ToList();
        if (receivers.Count > 0)
            requestStateModel.CreateAppRequest(receivers, requestType);
        return receivers.Count;
    }

    /// <summary>
    /// Goes through SendRequest, so friends with a waiting request are passed over, and without
    /// friends nothing is sent.
    /// </summary>
    public void SendAllFriendsRequest(RequestType type) =>
        SendRequest([.. relationshipStateModel.GetAllSharedState().Select(friend => friend.id)], type);

    /// <summary>Whether the friend has one of this kind and hasn't used it yet.</summary>
    public bool IsWaiting(string friendId, RequestType type) => requestStateModel.GetAllSharedState().Any(request =>
        request.sender == playerInfoService.PlayerId && request.receiver == friendId && request.type == type
        && request.status is RequestStatus.Sent or RequestStatus.Received);

    /// <summary>
    /// The model's answer is dropped; an unknown id shows only as an error in the log.
    /// </summary>
    public void UpdateRequestStatus(string id, RequestStatus newStatus) =>
        requestStateModel.UpdateAppRequestStatus(id, newStatus);
    public bool CheckStatus(string id, RequestStatus status) => requestStateModel.CheckRequestStatus(id, status);

    public bool IsPlayerID(string friendID)
    {
        var isPlayer = requestStateModel.IsPlayerID(friendID);
        Log.Info($"RequestManagerServiceView: This is {(isPlayer ? "" : "NOT ")}player id.");
        return isPlayer;
    }

    /// <summary>Who asks for help.</summary>
    public List<string> RequestsReceivedMessages() => SendersOf(RequestType.askFor);

    /// <summary>Whose gifts wait.</summary>
    public List<string> RequestClaimMessages() => SendersOf(RequestType.gift);

    /// <summary>
    /// Only requests already marked Received count, not those still Sent. There is one entry per
    /// request, so a sender with two gifts appears twice.
    /// </summary>
    List<string> SendersOf(RequestType type) => [.. requestStateModel.GetAllSharedState()
        .Where(request => request.status == RequestStatus.Received && request.type == type).Select(request => request.sender)];
}

public sealed class OnRequestReceivedCommand : GameCommand
{
    public override void Execute() => Note(nameof(Execute));
}
