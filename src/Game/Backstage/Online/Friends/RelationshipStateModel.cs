using SnowTown.Backstage.Assets;
using SnowTown.Data;
using SnowTown.Data.Progress;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Friends;

public sealed class RelationshipsUpdateSignal : Signal;   // the server sent the friends anew

/// <summary>Whom a social network knows a friend as.</summary>
public sealed class SocialNetworkData
{
    public SocialNetwork type;
    public string id = "";
}

/// <summary>A friend: another player whom the server knows to belong to this one.</summary>
public sealed class RelationshipStateData : ISharedData
{
    public string id = "";
    public List<SocialNetworkData> socialNetworks = [];
    public string name = "";
    public ProgressStateData progress = new();
    public AssetData image = new();
    public int requestCount;                  // the server's own
    public string timeFromLastRequest = "";   // the server's own

    public string GetTableName() => "relationship_state";
    public string GetId() => id;

    public string ToLogString() =>
        $"[RelationshipStateData: id={id}, socialNetworks={socialNetworks.ArrayString()}, name={name}, "
        + $"progress={progress.ToLogString()}, image={image}, requestCount={requestCount}, timeFromLastRequest={timeFromLastRequest}]";
}

/// <summary>All friends, as the server sent them. Who isn't among them has nothing.</summary>
public sealed class RelationshipStateModel : SharedStateModel<RelationshipStateData>
{
    [Inject] public ProgressStateModel progressStateModel { get; set; } = null!;
    [Inject] public RelationshipsUpdateSignal relationshipsUpdateSignal { get; set; } = null!;

    public int GetFriendCount() => _sharedStateItems.Count;
    public string GetFriendName(string id) => Friend(id).name;
    public int GetFriendMaxLevel(string id) => Friend(id).progress.maxLevel;
    public int GetFriendTopScore(string id) => Friend(id).progress.topScore;
    public string GetFriendImage(string id) => Friend(id).image.value;

    /// <summary>On whichever network comes first.</summary>
    public string GetFriendFBNetworkId(string id)
    {
        var networkId = Friend(id).socialNetworks.FirstOrDefault()?.id ?? "";
        Log.Info($"Friend State {networkId}");
        return networkId;
    }

    /// <summary>Whom to beat next: the one just ahead, or the best when the player leads.</summary>
    public RelationshipStateData? GetNextFriendByScore()
    {
        var mine = progressStateModel.GetTopScore();
        var friends = _sharedStateItems.OrderByDescending(friend => friend.progress.topScore).ToList();
        if (friends.Count == 0)
            Log.Info("RelationshipStateModel.GetNextFriendByScore - Could not find any friends");
        return friends.FindLast(friend => friend.progress.topScore >= mine) ?? friends.FirstOrDefault();
    }

    protected override bool ValidateAfterSync()
    {
        base.ValidateAfterSync();
        Log.Info("Received new relationship data");
        relationshipsUpdateSignal.Dispatch();
        return true;
    }

    RelationshipStateData Friend(string id) => _sharedStateItems.Find(friend => friend.id == id) ?? new();
}

/// <summary>Fetches the friends' pictures ahead.</summary>
public sealed class HandleRelationshipsUpdateCommand : Command
{
    [Inject] public RelationshipStateModel relationshipStateModel { get; set; } = null!;
    [Inject] public RemoteImageService remoteImageService { get; set; } = null!;

    public override void Execute()
    {
        Log.Info("HandleRelationshipsUpdageCommand.Execute - Updating all images");
        foreach (var friend in relationshipStateModel.GetAllSharedState().Where(friend => friend.image.value != ""))
        {
            Log.Info("HandleRelationshipsUpdateCommand - Adding image to cache...");
            remoteImageService.getCachedWWW(friend.image.value);
        }
    }
}
