using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kiln;

/// <summary>
/// Small settings by name. They are kept at once and written on <see cref="Save"/>, when minimised and on quit.
/// </summary>
public static class Preferences
{
    /// <summary>Numbers are held as double, which keeps every int and every float.</summary>
    sealed class Store
    {
        public Dictionary<string, object> Values = [];
        public bool Changed;
    }

    static readonly PerRun<Store> _store = new(Read);
    static readonly JsonSerializerOptions _format = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    static string FilePath => Path.Combine(Files.Saved, "preferences.json");
    static string BackupPath => Path.Combine(Files.Saved, "preferences.backup.json");

    public static int Get(string key, int otherwise) =>
        Find(key) is double number && number == (int)number ? (int)number : otherwise;

    public static float Get(string key, float otherwise) => Find(key) is double number ? (float)number : otherwise;
    public static string Get(string key, string otherwise) => Find(key) as string ?? otherwise;
    public static void Set(string key, int value) => Put(key, (double)value);
    public static void Set(string key, float value) => Put(key, (double)value);
    public static void Set(string key, string value) => Put(key, value);
    public static bool Has(string key) => _store.Value.Values.ContainsKey(key);

    public static void Delete(string key) => _store.Value.Changed |= _store.Value.Values.Remove(key);

    public static void DeleteAll()
    {
        _store.Value.Values.Clear();
        _store.Value.Changed = true;
    }

    /// <summary>When the disk refuses, the values stay in memory and the next call tries again.</summary>
    public static void Save()
    {
        var store = _store.Value;
        if (store.Changed)
            store.Changed = !Files.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(store.Values, _format));
    }

    static object? Find(string key) => _store.Value.Values.GetValueOrDefault(key);

    static void Put(string key, object value)
    {
        var store = _store.Value;
        if (Equals(store.Values.GetValueOrDefault(key), value))
            return;
        store.Values[key] = value;
        store.Changed = true;
    }

    /// <summary>What the last start could read answers for a file that is damaged since.</summary>
    static Store Read()
    {
        var store = new Store();
        if (File.Exists(FilePath) && Fill(store, FilePath))
            Try(() => File.Copy(FilePath, BackupPath, overwrite: true), "back up");
        else if (File.Exists(BackupPath))
            store.Changed = Fill(store, BackupPath);
        return store;
    }

    /// <summary>False when the file can't be read; then it is put aside.</summary>
    static bool Fill(Store store, string path)
    {
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string,
                JsonElement>>(File.ReadAllBytes(path)) ?? [])
                store.Values[key] = value.ValueKind == JsonValueKind.Number ? value.GetDouble() : value.GetString() ?? "";
            return true;
        }
        catch (Exception fault) when (
            fault is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings in {path} can't be read and are put aside: {fault.Message}");
            Try(() => File.Move(path, path + ".unreadable", overwrite: true), "put aside");
            store.Values.Clear();
            return false;
        }
    }

    static void Try(Action step, string what)
    {
        try
        {
            step();
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not {what} the settings: {refusal.Message}");
        }
    }
}
