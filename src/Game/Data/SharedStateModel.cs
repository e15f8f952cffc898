/*
 * Keeps one shared table in memory as a list and hands out clones of its items, so a caller's
 * changes count only once a subclass passes them to Save. Init registers the table, loads it, then
 * listens to the sync signal and to StatesReplaced; both lead to OnSharedStateSync, which reloads
 * if the table is affected. Each load replaces the whole list, so an item taken from it before a
 * save or sync may be outdated afterwards.
 */
namespace SnowTown.Data;

/// <summary>All items of one table that the server shares. Everybody gets copies.</summary>
public abstract class SharedStateModel<TSharedStateData> where TSharedStateData : class, ISharedData, new()
{
    /// <summary>
    /// A throwaway item tells the table's name, hence the new() constraint.
    /// </summary>
    readonly string _table = new TSharedStateData().GetTableName();
    protected string _class = "";
    protected List<TSharedStateData> _sharedStateItems = [];

    protected string Tag => _class;

    [Inject]
    public IGameDB _gameDB { get; set; } = null!;

    [Inject]
    public SyncSharedStateSignal syncSharedStateSignal { get; set; } = null!;

    [AfterInjection]
    public void Init()
    {
        _class = GetType().Name;
        _gameDB.RegisterAndInitSharedState(_table);
        Load();
        ValidateInit();
        syncSharedStateSignal.Add(OnSharedStateSync);
        _gameDB.StatesReplaced += OnSharedStateSync;
    }

    /// <summary>
    /// The query is lazy: each enumeration clones the items anew.
    /// </summary>
    public IEnumerable<TSharedStateData> GetAllSharedState() => _sharedStateItems.Select(item => (TSharedStateData)item.Clone());

    public virtual TSharedStateData? GetSharedStateItem(string id) =>
        (TSharedStateData?)_sharedStateItems.Find(item => item.GetId() == id)?.Clone();

    protected bool Load()
    {
        _sharedStateItems = _gameDB.LoadSharedState<TSharedStateData>();
        if (Log.Least == LogKind.Info)
        {
            Log.Info($"LOAD SHAREDSTATE ({_class}) got {_sharedStateItems.Count} sharedStates:"
                + string.Concat(_sharedStateItems.Select(item => "\n" + item.ToLogString())));
        }
        return true;
    }

    /// <summary>
    /// Init and OnSharedStateSync ignore what these hooks return, so false stops nothing.
    /// </summary>
    protected virtual bool ValidateInit() => true;
    protected virtual bool ValidateAfterSync() => true;

    /// <summary>
    /// Reloads only after a successful write; a refused one leaves the list as it was.
    /// </summary>
    protected bool Save(TSharedStateData shared) => _gameDB.UpdateSharedState(shared) && Load();

    protected bool DeleteSharedState(TSharedStateData shared)
    {
        _sharedStateItems.RemoveAll(item => item.GetId() == shared.GetId());
        return _gameDB.DeleteSharedState(shared);
    }

    protected void OnClearSharedState()
    {
        _sharedStateItems.Clear();
        _gameDB.ClearSharedStateData<TSharedStateData>();
    }

    protected void OnSharedStateSync(IReadOnlyCollection<string> affectedTables)
    {
        if (!affectedTables.Contains(_table))
            return;
        Load();
        ValidateAfterSync();
    }
}
