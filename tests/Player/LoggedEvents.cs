/*
 * Reads the log file afresh at each call and collects the event names in order; without a file the
 * list is empty.
 */
using System.IO;
using System.Text.Json;
using SnowTown.Publishing.Local;

namespace SnowTown.Playing;

/// <summary>What the game has told its designers since it started, read from the local file.</summary>
static class LoggedEvents
{
    public static List<string> Names()
    {
        var path = Path.Combine(Files.Saved, EventLog.FileName);
        var names = new List<string>();
        foreach (var line in File.Exists(path) ? File.ReadLines(path) : [])
        {
            using var entry = JsonDocument.Parse(line);
            var (kind, name) = (entry.RootElement.GetProperty("kind").GetString(),
                entry.RootElement.GetProperty("name").GetString()!);
            // A "start" drops what came before: start, a, start, b, mark gives only b.
            if (kind == "start")
                names.Clear();
            else if (kind != "mark")
                names.Add(name);
        }
        return names;
    }
}
