namespace SnowTown.Data;

/// <summary>
/// One saved record of the player. Models change <see cref="_data"/> and call <see cref="Save"/>; everybody else gets copies.
/// </summary>
public abstract class StateModel<TStateData> where TStateData : class, IStateData, new()
{
    protected readonly ILogger logger = Log.Logger;
    protected string _class = "";
    protected TStateData _data = new();

    [Inject]
    public IGameDB _gameDB { get; set; } = null!;

    [Inject]
    public SyncStatesSignal syncStateSignal { get; set; } = null!;

    [AfterInjection]
    public virtual void Init()
    {
        _class = GetType().Name;
        Load();
        ValidateInit();
        syncStateSignal.Add(OnStateSync);
        _gameDB.StatesReplaced += OnStateSync;
    }

    public TStateData GetState() => (TStateData)_data.Clone();

    /// <summary>Keeps the last good record when there is nothing to read.</summary>
    protected bool Load()
    {
        var loaded = _gameDB.LoadState<TStateData>();
        if (loaded == null)
        {
            Log.Info($"Loaded empty data for : {_class}");
            return false;
        }
        _data = loaded;
        if (Log.Least == LogKind.Info)
            Log.Info($"LOAD STATE ({_class}) {_data.ToLogString()}");
        return true;
    }

    /// <summary>Runs after the first load, to fill gaps in the record.</summary>
    protected virtual bool ValidateInit() => true;

    /// <summary>Runs when the server replaced the record.</summary>
    protected virtual void PerformAfterSync()
    {
    }

    protected bool Save() => _gameDB.UpdateState(_data.GetStateName(), SavedJson.Write(_data));

    protected void OnStateSync(IReadOnlyCollection<string> affectedStateIds)
    {
        if (!affectedStateIds.Contains(_data.GetStateName()))
            return;
        Load();
        PerformAfterSync();
    }
}
