namespace SnowTown.Data;

/// <summary>The file with everything the player has and everything the designers set.</summary>
public interface IGameDB
{
    void InitDB();
    void Terminate();

    /// <summary>Writes the log of recent changes back into the file and tries again what couldn't be saved. It takes
    /// a few frames' time: for moments when nothing moves.</summary>
    void WriteBack();

    /// <summary>False while something that was played isn't in the file.</summary>
    bool CanSave { get; }

    /// <summary>
    /// The file holds other states and shared items than those the game began with; with the names of states and tables.
    /// </summary>
    event Action<IReadOnlyCollection<string>>? StatesReplaced;

    /// <summary>None when there is no such row, or an unreadable one.</summary>
    TStateData? LoadState<TStateData>() where TStateData : class, IStateData, new();

    /// <summary>The game changed a state. False when it couldn't be saved.</summary>
    bool UpdateState(string stateId, string data);

    /// <summary>All states that change meanwhile are saved in one step: after a power cut the file holds all of it or nothing.
    /// When the change fails, models go back to what is saved.</summary>
    void Together(Action change);

    /// <summary>The server sent a state.</summary>
    bool SyncState(string stateId, string data);
    bool SetStateDataAsOutdated();

    List<TConfigData> LoadConfig<TConfigData>() where TConfigData : class, IConfigData, new();
    bool SaveConfig(string configTable, string configId, string configData);
    List<string> GetAllConfigTableNames();

    bool RegisterAndInitSharedState(string tableName);
    List<TSharedStateData> LoadSharedState<TSharedStateData>() where TSharedStateData : class, ISharedData, new();
    bool UpdateSharedState<TSharedStateData>(TSharedStateData shared) where TSharedStateData : class, ISharedData;
    bool SyncSharedState<TSharedStateData>(TSharedStateData shared) where TSharedStateData : class, ISharedData;
    bool SaveSharedState(string shared, string sharedId, string sharedData);
    bool DeleteSharedState<TSharedStateData>(TSharedStateData shared) where TSharedStateData : class, ISharedData;
    bool ClearSharedStateData<TSharedStateData>() where TSharedStateData : class, ISharedData, new();

    string LoadSyncInfo(string key);
    bool SaveSyncInfo(string key, string value);

    /// <summary>
    /// How often the player's states had changed when the file was opened. What the start itself changes isn't play.
    /// </summary>
    long SavesAtOpening { get; }
    long SavesHere { get; }

    /// <summary>All that a server sent, or nothing of it. False when it couldn't be stored.</summary>
    bool Store(ServerRows rows);

    /// <summary>Keeps states that others take the place of in a file of their own.</summary>
    bool PutStatesAside(IReadOnlyDictionary<string, string> states);

    /// <summary>The text of each state by its name.</summary>
    Dictionary<string, string> GetStates();

    /// <summary>
    /// Another player goes on here, with her own game as she left it, or a new one. That of the player before is kept whole, also
    /// what the server hasn't got of it. False when that can't be done; then nothing changes.
    /// </summary>
    /// <param name="player">Her number at the server.</param>
    bool ChangePlayer(string player);

    int SetSyncStatus(SyncStatus oldStatus, SyncStatus newStatus);

    /// <summary>The rows to upload; from now on they count as under way.</summary>
    SyncUpdates GetOutdatedData();
    int GetOutdatedData(Dictionary<string, string> outdated);
}

/// <summary>What the server hasn't seen yet.</summary>
public sealed class SyncUpdates
{
    public Dictionary<string, string> playerData = [];            // JSON text by state name
    public Dictionary<string, List<string>> listStateData = [];   // JSON texts by table
}
