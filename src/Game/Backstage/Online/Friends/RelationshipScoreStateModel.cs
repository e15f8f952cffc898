using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Friends;

public sealed class RelationshipsScoresUpdateSignal : Signal<HashSet<string>>;   // levels

/// <summary>What the friends have reached in one level.</summary>
public sealed class RelationshipScoreStateData : ISharedData
{
    public const string TABLE_NAME = "relationship_score_state";

    public string id = "";   // the level's
    public List<ScoreData> scores = [];

    public string GetTableName() => TABLE_NAME;
    public string GetId() => id;
    public string ToLogString() => $"[RelationshipScoreStateData: id={id}, scores={scores.ArrayString()}]";
}

public sealed class RelationshipScoreStateModel : SharedStateModel<RelationshipScoreStateData>
{
    public static string GetTableName() => RelationshipScoreStateData.TABLE_NAME;

    /// <summary>None when nobody has asked for this level yet.</summary>
    public List<ScoreData>? GetScores(string levelConfigId) => GetSharedStateItem(levelConfigId)?.scores;
}
