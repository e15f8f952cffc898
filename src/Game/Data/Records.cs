namespace SnowTown.Data;

/// <summary>How a row stands to the server's copy.</summary>
public enum SyncStatus
{
    Updated,
    Outdated,
    InProgress,
    NoChange,
}

/// <summary>One saved record of the player: a row of table <c>state</c>. Its public members are saved as JSON.</summary>
public interface IStateData
{
    string GetStateName();
    string ToLogString() => SavedJson.Write(this);

    /// <summary>Members that change by themselves at every start or end. What only they tell isn't progress.</summary>
    IReadOnlyList<string> GetPassingMembers() => [];

    /// <summary>
    /// How far the player is, in this record's own measure. Of two games of hers the one that got further holds.
    /// </summary>
    long GetReached() => 0;
    IStateData Clone() => SavedJson.Copy(this);
}

/// <summary>One read-only record that came with the game: a row of its own table, named <c>..._config</c>.</summary>
public interface IConfigData
{
    string GetTableName();
    string GetId();
    string ToLogString() => SavedJson.Write(this);
    bool IsBlob() => false;
    IConfigData Clone() => SavedJson.Copy(this);
}

/// <summary>One of many saved items that the server shares: a row of its own table, named <c>..._state</c>.</summary>
public interface ISharedData
{
    string GetTableName();
    string GetId();
    string ToLogString() => SavedJson.Write(this);
    ISharedData Clone() => SavedJson.Copy(this);
}
