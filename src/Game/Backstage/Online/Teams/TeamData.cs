/*
 * Holds plain records of teams that are written out as JSON by ToString. A TeamData carries its
 * TeamInfo and a list of named properties, and medals are kept among those as text, to be looked
 * up by name and parsed on demand.
 */
using System.Globalization;
using SnowTown.Backstage.Assets;
using SnowTown.Data;
using SnowTown.Data.Elements;

namespace SnowTown.Backstage.Online.Teams;

/// <summary>
/// The names serve as property ids in GetMedals, so renaming one changes what is found.
/// </summary>
public enum TeamMedalType
{
    gold,
    silver,
    bronze,
}

/// <summary>A team as the server lists it.</summary>
public sealed class TeamData
{
    public string? id;
    public TeamInfo teamInfo = new();
    public int fansCount;
    public int score;
    public int rankChange;
    public List<GenericPropertyData> properties = [];

    public TeamData()
    {
    }

    public TeamData(string? teamId, TeamInfo teamInfo, int fansCount, int score, int rankChange,
        List<GenericPropertyData>? properties)
    {
        (id, this.teamInfo, this.fansCount, this.score, this.rankChange) = (teamId, teamInfo, fansCount, score, rankChange);
        // Null keeps the empty list from the initializer; a given list is used itself, not copied.
        this.properties = properties ?? this.properties;
    }

    /// <summary>An empty one when the team has none of that name.</summary>
    public GenericPropertyData GetProperty(string id) => properties.Find(property => property.id == id) ?? new();

    /// <summary>
    /// A value that is no integer counts as 0.
    /// </summary>
    public int GetMedals(TeamMedalType medalType) =>
        int.TryParse(GetProperty(medalType.ToString()).value, CultureInfo.InvariantCulture, out var count) ? count : 0;

    /// <summary>
    /// The properties are cloned one by one, but teamInfo is shared: a change inside it shows in
    /// both teams.
    /// </summary>
    public TeamData Clone() => new(id, teamInfo, fansCount, score, rankChange,
        [.. properties.Select(property => property.Clone())]);

    public override string ToString() => SavedJson.Write(this);
}

/// <summary>What describes a team and seldom changes.</summary>
public sealed class TeamInfo
{
    public string? id;
    public string? name;
    public int fansCount;
    public string? countryId;
    public List<AssetData> assets = [];

    public TeamInfo()
    {
    }

    public TeamInfo(string? id, string? name, int fansCount, string? countryId, List<AssetData>? assets)
    {
        (this.id, this.name, this.fansCount, this.countryId) = (id, name, fansCount, countryId);
        // Null leaves the empty list in place here too.
        this.assets = assets ?? this.assets;
    }

    public override string ToString() => SavedJson.Write(this);
}
