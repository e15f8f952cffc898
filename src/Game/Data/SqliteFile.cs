using System.IO;
using System.Runtime.InteropServices;
using SQLitePCL;

namespace SnowTown.Data;

/// <summary>What SQLite refused, and why.</summary>
public sealed class SqliteFailure(int code, string message) : IOException(message)
{
    public bool IsLocked => (code & 0xff) is raw.SQLITE_BUSY or raw.SQLITE_LOCKED;
    /// <summary>The question is wrong, whatever the file holds.</summary>
    public bool IsMistake => (code & 0xff) == raw.SQLITE_ERROR;

    public bool IsDamaged => (code & 0xff) is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB;

    public static SqliteFailure Damaged(string message) => new(raw.SQLITE_CORRUPT, message);
}

/// <summary>One open SQLite file. Statements are prepared once and kept; values only enter them as parameters.</summary>
public sealed partial class SqliteFile : IDisposable
{
    const int AsksWhetherItMoved = 20;   // SQLITE_FCNTL_HAS_MOVED

    /// <summary>Milliseconds to wait for another program's lock; three tries stay below a tenth of a second.</summary>
    public const int PatienceWhilePlaying = 30;

    readonly sqlite3 _file;
    readonly Dictionary<string, sqlite3_stmt> _statements = [];

    static SqliteFile() => Batteries_V2.Init();

    /// <summary>Begins with what another file holds, and never touches a disk.</summary>
    public static SqliteFile InMemory(byte[] content)
    {
        const int headLength = 100;
        if (content.Length < headLength)
            throw SqliteFailure.Damaged("it is empty");
        foreach (ref var version in content.AsSpan(18, 2))
            version = version == 2 ? (byte)1 : version;   // memory has no log beside it
        var file = new SqliteFile(":memory:");
        var place = raw.sqlite3_malloc64(content.Length);   // SQLite frees it
        Marshal.Copy(content, 0, place, content.Length);
        file.Check(raw.sqlite3_deserialize(file._file, "main", place, content.Length, content.Length,
            raw.SQLITE_DESERIALIZE_FREEONCLOSE | raw.SQLITE_DESERIALIZE_RESIZEABLE));
        return file;
    }

    public SqliteFile(string path, int patience = PatienceWhilePlaying, bool readOnly = false)
    {
        var flags = readOnly ? raw.SQLITE_OPEN_READONLY : raw.SQLITE_OPEN_READWRITE | raw.SQLITE_OPEN_CREATE;
        var code = raw.sqlite3_open_v2(path, out _file, flags, null);
        if (code != raw.SQLITE_OK)
        {
            _file?.Dispose();
            throw new SqliteFailure(code, $"{raw.sqlite3_errstr(code).utf8_to_string()}: {path}");
        }
        raw.sqlite3_extended_result_codes(_file, 1);
        Patience = patience;
        Run("PRAGMA temp_store=MEMORY");   // the system's temporary folder may be full or missing
        if (!readOnly && IsReadOnly)
        {
            Dispose();
            throw new SqliteFailure(raw.SQLITE_READONLY, $"The file can't be written: {path}");
        }
    }

    /// <summary>A file's own mark counts too, from the first reading on.</summary>
    public bool IsReadOnly => raw.sqlite3_db_readonly(_file, "main") == 1;

    /// <summary>Its path leads to another file by now, or to none. Windows allows neither.</summary>
    public bool HasMoved => Control(_file, "main", AsksWhetherItMoved, out var hasMoved) == raw.SQLITE_OK && hasMoved != 0;

    public int Patience
    {
        set => raw.sqlite3_busy_timeout(_file, value);
    }

    /// <summary>Runs one statement to its end.</summary>
    /// <returns>How many rows it changed.</returns>
    public int Run(string sql, params ReadOnlySpan<object> values)
    {
        var statement = Start(sql, values);
        try
        {
            while (Step(statement)) { }
            return raw.sqlite3_stmt_readonly(statement) == 0 ? raw.sqlite3_changes(_file) : 0;
        }
        finally
        {
            raw.sqlite3_reset(statement);
        }
    }

    /// <summary>All rows that the statement finds.</summary>
    public List<T> Read<T>(string sql, Func<SqliteRow, T> row, params ReadOnlySpan<object> values)
    {
        var rows = new List<T>();
        var statement = Start(sql, values);
        try
        {
            while (Step(statement))
                rows.Add(row(new SqliteRow(statement)));
            return rows;
        }
        finally
        {
            raw.sqlite3_reset(statement);
        }
    }

    /// <summary>All of it or nothing of it.</summary>
    public void Together(Action changes)
    {
        Run("BEGIN IMMEDIATE");
        try
        {
            changes();
            Run("COMMIT");
        }
        catch
        {
            if (raw.sqlite3_get_autocommit(_file) == 0)
                Run("ROLLBACK");
            throw;
        }
    }

    public void Dispose()
    {
        foreach (var statement in _statements.Values)
            statement.Dispose();
        _statements.Clear();
        _file.Dispose();
    }

    sqlite3_stmt Start(string sql, ReadOnlySpan<object> values)
    {
        if (!_statements.TryGetValue(sql, out var statement))
        {
            Check(raw.sqlite3_prepare_v2(_file, sql, out statement));
            _statements[sql] = statement;
        }
        for (var i = 0; i < values.Length; i++)
        {
            Check(values[i] is string text
                ? raw.sqlite3_bind_text(statement, i + 1, text)
                : raw.sqlite3_bind_int(statement, i + 1, Convert.ToInt32(values[i])));
        }
        return statement;
    }

    bool Step(sqlite3_stmt statement)
    {
        var code = raw.sqlite3_step(statement);
        if (code is not (raw.SQLITE_ROW or raw.SQLITE_DONE))
            Check(code);
        return code == raw.SQLITE_ROW;
    }

    [LibraryImport("e_sqlite3", EntryPoint = "sqlite3_file_control", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Control(sqlite3 file, string name, int question, out int answer);

    void Check(int code)
    {
        if (code != raw.SQLITE_OK)
            throw new SqliteFailure(code, raw.sqlite3_errmsg(_file).utf8_to_string());
    }
}

/// <summary>The row a statement stands at; its columns count from 0.</summary>
public readonly struct SqliteRow(sqlite3_stmt statement)
{
    public bool IsInteger(int column) => raw.sqlite3_column_type(statement, column) == raw.SQLITE_INTEGER;
    public int Int(int column) => raw.sqlite3_column_int(statement, column);
    public string Text(int column) => raw.sqlite3_column_text(statement, column).utf8_to_string() ?? "";
}
