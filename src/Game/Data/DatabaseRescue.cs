using System.IO;

namespace SnowTown.Data;

/// <summary>Puts a damaged file aside and saves from it what can still be read.</summary>
sealed class DatabaseRescue(string damaged, string work)
{
    readonly record struct State(string Id, string Data, int Sync);

    /// <summary>Writes a whole file to the work path: the given one, with every readable state of the damaged one.</summary>
    public void Run(string whole)
    {
        var aside = DatabaseFiles.FreeName(Path.ChangeExtension(damaged, "damaged.db"));
        DatabaseCopy.Take(damaged, aside);

        DatabaseCopy.Take(whole, work);
        var states = ReadableStates(aside);
        using (var file = new SqliteFile(work))
        {
            file.Run("PRAGMA journal_mode=DELETE");
            file.Together(() =>
            {
                foreach (var state in states)
                    file.Run("INSERT OR REPLACE INTO state (state_id, state_data, state_sync) VALUES (?, ?, ?)", state.Id,
                        state.Data, state.Sync);
            });
        }
        Log.Warning($"GameDB saved {states.Count} states from the damaged file, which now lies at {aside}");

        // A log that belongs to the damaged file would spoil the new one.
        File.Delete(damaged + "-wal");
        File.Delete(damaged + "-shm");
    }

    static List<State> ReadableStates(string aside)
    {
        var states = new List<State>();
        try
        {
            using var file = new SqliteFile(aside);
            file.Read("SELECT * FROM state", row =>   // the columns' names may be damaged, too
            {
                var state = new State(row.Text(0), row.Text(1), row.Int(2));
                if (SavedText.IsWhole(state.Id, state.Data))
                    states.Add(state);
                return 0;
            });
        }
        catch (SqliteFailure e)
        {
            Log.Warning($"GameDB can't read the damaged file any further: {e.Message}");
        }
        return states;
    }
}
