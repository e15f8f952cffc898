using System.IO;
using System.Text.Json.Serialization;
using SnowTown.Data;

namespace SnowTown.Publishing.Local;

/// <summary>
/// What happened, one JSON object a line, for those who look into a fault. The file stays on this computer and never
/// grows beyond a limit: then it becomes the old one and a new one begins.
/// </summary>
public sealed class EventLog
{
    public const string FileName = "events.jsonl";
    public const string OldFileName = "events.old.jsonl";
    const int MostBytes = 1 << 20;

    sealed record Line(
        string kind, string name, string time,
        [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] long? targets,
        [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] IReadOnlyDictionary<string, object?>? parameters);

    StreamWriter? _file;
    bool _isRefused;

    public EventLog()
    {
        App.Quitting += Close;
        Write("start", App.Version);
    }

    /// <param name="targets">Who would get it where a publisher listens.</param>
    /// <param name="name">What happened.</param>
    /// <param name="parameters">More about it.</param>
    /// <param name="timed">It only begins, and <see cref="EndLogEvent"/> ends it.</param>
    public void LogEvent(long targets, string name, IReadOnlyDictionary<string, object?>? parameters, bool timed) =>
        Write(timed ? "begin" : "event", name, parameters, targets);

    public void EndLogEvent(string name, IReadOnlyDictionary<string, object?>? parameters) => Write("end", name, parameters);

    /// <summary>A mark that shows how far the game had come before a crash.</summary>
    public void AddBreadCrumb(string crumb) => Write("mark", crumb);

    void Write(string kind, string name, IReadOnlyDictionary<string, object?>? parameters = null, long? targets = null)
    {
        if (_isRefused)
            return;
        try
        {
            _file ??= Open();
            _file.WriteLine(SavedJson.Write(
                new Line(kind, name, Clock.Date.ToString("s"), targets, parameters?.Count > 0 ? parameters : null)));
            if (_file.BaseStream.Length > MostBytes)
                Close();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _isRefused = true;
            Log.Warning($"The event log can't be written, so it ends here: {e.Message}");
        }
    }

    static StreamWriter Open()
    {
        var path = Path.Combine(Files.Saved, FileName);
        if (File.Exists(path) && new FileInfo(path).Length > MostBytes)
            Files.Insist(() => File.Move(path, Path.Combine(Files.Saved, OldFileName), overwrite: true));
        // Without a buffer: a line that a full disk refused would come again, and fail again, when the file is closed.
        return new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete,
            bufferSize: 0))
        {
            AutoFlush = true,
        };
    }

    void Close()
    {
        _file?.Dispose();
        _file = null;
    }
}
