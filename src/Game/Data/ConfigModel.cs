/*
 * Keeps one table in memory and answers look-ups from it. Init loads the rows through the database
 * and then listens for syncs; a sync that names this table replaces the whole list. The public
 * look-ups hand out clones, but Find and Row give subclasses the stored record itself, which they
 * should pass through CopyOf before it leaves the class.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Data;

/// <summary>Look-ups in one of the designers' tables. Everybody gets copies.</summary>
public abstract class ConfigModel<TConfigData> where TConfigData : class, IConfigData, new()
{
    const int _maxLogItems = 25;

    /// <summary>
    /// An empty record is created just to ask for its table's name.
    /// </summary>
    readonly string _table = new TConfigData().GetTableName();
    protected string _class = "";
    protected int _loggerModule;
    protected List<TConfigData> _configs = [];

    [Inject]
    public IGameDB _gameDB { get; set; } = null!;

    [Inject]
    public SyncConfigsSignal syncConfigsSignal { get; set; } = null!;

    [AfterInjection]
    public void Init()
    {
        // Set before Load, whose summary prints it.
        _class = GetType().Name;
        _loggerModule = CoreLogger.RegisterModule(_class);
        Load();
        syncConfigsSignal.Add(OnConfigSync);
    }

    /// <summary>
    /// Clones are made while the result is enumerated, so going through it twice yields different
    /// objects.
    /// </summary>
    public IEnumerable<TConfigData> GetAllConfigs() => _configs.Select(config => (TConfigData)config.Clone());

    /// <exception cref="InvalidOperationException">No record has this id.</exception>
    public TConfigData GetConfig(string id)
    {
        var row = CopyOf(Find(id));
        Debugger.Assert(row != null, $"{_class}.GetConfig(id) - Request for config data with illegal id: {id}");
        return row;
    }

    protected static TConfigData? CopyOf(TConfigData? row) => (TConfigData?)row?.Clone();

    /// <summary>
    /// A linear search; among duplicate ids the first row wins, and an unknown id gives null.
    /// </summary>
    protected TConfigData? Find(string? id) => _configs.Find(config => config.GetId() == id);

    /// <summary>What isn't there reads as a record without contents.</summary>
    protected TConfigData Row(string? id) => Find(id) ?? new();

    protected bool Load()
    {
        _configs = _gameDB.LoadConfig<TConfigData>();
        // Checked first so that the text isn't built when nobody would log it.
        if (Log.Least == LogKind.Info)
            Log.Info(Summary());
        return true;
    }

    protected void OnConfigSync(IReadOnlyCollection<string> affectedTables)
    {
        if (affectedTables.Contains(_table))
            Load();
    }

    string Summary()
    {
        var count = _configs.Count;
        var text = $"LOAD CONFIG ({_class}) got {count} configs:"
            + string.Concat(_configs.Take(_maxLogItems).Select(config => "\n" + config.ToLogString()));
        // With 30 rows the text lists 25 and adds the closing line; with exactly 25 it adds none.
        return count <= _maxLogItems ? text
            : text + $"\n.... (Reached maximum items to display. Displayed {_maxLogItems} items out of {count})";
    }
}
