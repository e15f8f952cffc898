/*
 * Describes a match as plain data: the level with its seed, and one entry per player with score,
 * earnings and status. MatchStateData holds both parts and copies them together.
 */
using System.Text.Json.Serialization;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Online.Social;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Matches;

public enum MatchStatus
{
    /// <summary>
    /// The first value, so a PlayerMatchData or LevelStateData whose status was never set counts as
    /// Lost.
    /// </summary>
    Lost,
    Pause,
    Playing,
    Ready,
    Won,
}

public enum PlayerType
{
    /// <summary>
    /// What a new PlayerMatchData is until told otherwise.
    /// </summary>
    Local,
    Remote,
}

/// <summary>One playing of a level, by the player alone or with others.</summary>
public sealed class MatchStateData : IStateData
{
    public List<PlayerMatchData> playersMatchData = [];
    public LevelMatchData levelMatchData = new();

    public string GetStateName() => "matchState";
    public string ToLogString() => $"MatchStateData: LevelData:{levelMatchData}, Players:{playersMatchData.ArrayString()}";
    public MatchStateData Clone() => SavedJson.Copy(this);
}

public sealed class LevelMatchData
{
    public string? levelConfigId;

    /// <summary>All who play together draw the same chances.</summary>
    public int seed;

    /// <summary>
    /// A shallow copy does as long as the fields are a string and a number; a list added here would
    /// be shared between both copies.
    /// </summary>
    public LevelMatchData Clone() => (LevelMatchData)MemberwiseClone();
    /// <summary>
    /// MatchStateData.ToLogString puts the object straight into its text, which would show only the
    /// type's name without this.
    /// </summary>
    public override string ToString() => $"[LevelMatchData: LevelConfigId={levelConfigId}, Seed={seed}]";
}

public sealed class PlayerMatchData
{
    public SocialStateData playerProfile = new();
    public PlayerType playerType;
    public List<GameElementData> currenciesEarned = [];
    public int xpGained;
    public int score;
    public List<GameElementData> progress = [];
    public List<ItemData> itemsInUse = [];
    public MatchStatus matchStatus;
    public List<GameElementData> properties = [];
    public int index;

    /// <summary>What she has done so far; only as long as the game runs.</summary>
    [JsonIgnore] public List<object> actions = [];

    /// <summary>
    /// MemberwiseClone would leave both copies with the same lists.
    /// </summary>
    public PlayerMatchData Clone() => SavedJson.Copy(this);
}
