/*
 * Opens a real game database over folders on disk and wires the state models, signals and shop to
 * it, so that a trial can play, write back and quit. A Place owns a temporary root with a player
 * folder and a shipped folder. Each call of its Open builds a SavedGame over the same two, so
 * several starts can follow one another on one save. Engine and log handler are shared by the
 * whole process, so a game is disposed before the next one is opened. TemporaryFolder changes the
 * environment of the whole process too, until it is disposed.
 */
using System.IO;
using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;

namespace SnowTown.DataCrash;

/// <summary>The saved part of the game, opened as at a start of the game.</summary>
public sealed class SavedGame : IDisposable
{
    readonly GameDB _database;

    public readonly ProgressStateModel Progress;
    public readonly SettingsStateModel Settings;
    public readonly Shop Shop;
    public readonly RankUpSignal RankUp;
    public readonly SyncStatesSignal StatesSynced;
    public readonly SyncConfigsSignal ConfigsSynced;
    public readonly List<string> Complaints = [];

    public SavedGame(string folder, string shipped)
    {
        Engine.Start(new() { IsScripted = true, Data = folder });
        // Set before InitDB, so that what the start logs about a damaged or locked file already
        // lands in Complaints.
        Log.Handler = new Listener(Complaints);
        _database = new GameDB(folder, shipped);
        _database.InitDB();

        Context.Reset();
        var context = new Context();
        var bindings = context.Injector;
        bindings.Bind<IGameDB>().ToValue(_database);
        foreach (var type in new[]
        {
            typeof(SyncStatesSignal), typeof(SyncConfigsSignal), typeof(RankUpSignal), typeof(FirstWinInLevelSignal),
            typeof(TopScoreSignal), typeof(SocialProgressUpdatedSignal), typeof(RankConfigModel),
            typeof(ProgressStateModel), typeof(SettingsStateModel),
        })
        {
            // Trials dispatch StatesSynced and expect Progress to react, so both must get the same
            // signal from the injector.
            bindings.Bind(type).Shared();
        }
        Shop = new Shop(context);
        RankUp = bindings.Get<RankUpSignal>()!;
        ConfigsSynced = bindings.Get<SyncConfigsSignal>()!;
        StatesSynced = bindings.Get<SyncStatesSignal>()!;
        Progress = bindings.Get<ProgressStateModel>()!;
        Settings = bindings.Get<SettingsStateModel>()!;
    }

    public IGameDB Database => _database;

    /// <summary>As the scene switch does.</summary>
    public void WriteBack() => _database.WriteBack();

    /// <summary>The player quits.</summary>
    public void Dispose()
    {
        _database.Terminate();
        Engine.Stop();
    }

    sealed class Listener(List<string> complaints) : ILogHandler
    {
        public void Write(LogKind kind, string text)
        {
            // Anything above plain information counts, which lets a trial take an empty list as
            // the sign of a usual start.
            if (kind != LogKind.Info)
                complaints.Add(text);
        }
    }
}

/// <summary>A player's data folder, with a name as awkward as people's names are.</summary>
public sealed class Place : IDisposable
{
    readonly string _root = Directory.CreateTempSubdirectory("snow-town-").FullName;

    public Place()
    {
        // The accent, blanks, apostrophe, semicolon and brackets would break a path pasted
        // unquoted into SQL or a connection string. Windows allows no double quote in names, so
        // only other systems get one. The folder isn't created here: the first start has to do it.
        Folder = Path.Combine(_root, $"Zoë's data; 'a{(OperatingSystem.IsWindows() ? "" : "\"")} (1)");
        Shipped = Path.Combine(_root, "content");
        Directory.CreateDirectory(Path.Combine(Shipped, "DB"));
        // A copy, so that trials can change what is shipped without touching the real content.
        File.Copy(Path.Combine(Files.Shipped, "DB", "game.db"), ShippedFile);
    }

    public string Folder { get; }
    public string Shipped { get; }
    public string ShippedFile => Path.Combine(Shipped, "DB", "game.db");
    public string DatabaseFolder => Path.Combine(Folder, "DB");
    public string Database => Path.Combine(DatabaseFolder, "game.db");
    public string Backup => Path.Combine(DatabaseFolder, "game.backup.db");

    public SavedGame Open() => new(Folder, Shipped);

    /// <summary>As the next version of the game would bring it.</summary>
    public void ShipNewer(int by = 1)
    {
        using var file = new SqliteFile(ShippedFile);
        file.Run("UPDATE db_version SET db_version_version = db_version_version + ?", by);
    }

    /// <summary>She plays, and the power fails. What was saved last stands only in the log beside the file.</summary>
    public void CutPower(Action<SavedGame> play)
    {
        var left = Directory.CreateDirectory(Path.Combine(_root, "left")).FullName;
        using (var game = Open())
        {
            play(game);
            // Copied while the game is open, because SQLite moves the log into the database and
            // deletes it when the last connection closes. The log must exist by now, so play has
            // to save something.
            foreach (var file in Directory.GetFiles(DatabaseFolder, "*.db").Append(Database + "-wal"))
                File.Copy(file, Path.Combine(left, Path.GetFileName(file)));
        }
        Directory.Delete(DatabaseFolder, recursive: true);
        Directory.Move(left, DatabaseFolder);
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);
}

/// <summary>Where the system tells programs to put their passing files, for a while.</summary>
sealed class TemporaryFolder : IDisposable
{
    static readonly string[] Names = OperatingSystem.IsWindows() ? ["TMP", "TEMP"] : ["TMPDIR"];

    /// <summary>
    /// Field initialisers run before the constructor's body, so these are the values from before
    /// the change. An unset variable gives null, and setting null later removes it again.
    /// </summary>
    readonly string?[] _usual = [.. Names.Select(Environment.GetEnvironmentVariable)];

    public TemporaryFolder(string folder)
    {
        foreach (var name in Names)
            Environment.SetEnvironmentVariable(name, folder);
    }

    public void Dispose()
    {
        for (var i = 0; i < Names.Length; i++)
            Environment.SetEnvironmentVariable(Names[i], _usual[i]);
    }
}
