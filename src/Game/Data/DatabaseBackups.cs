using System.IO;

namespace SnowTown.Data;

/// <summary>The player's file as it was at the last two starts or ends of the game, the newer one first.</summary>
sealed class DatabaseBackups(string dbFolder)
{
    readonly string _newer = Path.Combine(dbFolder, "game.backup.db"), _older = Path.Combine(dbFolder, "game.backup2.db");

    /// <summary>Those that exist.</summary>
    public IEnumerable<string> All => new[] { _newer, _older }.Where(File.Exists);

    /// <summary>The newest that is no ruin.</summary>
    public string? NewestWhole => All.FirstOrDefault(backup => DatabaseCopy.Borrow(backup, _ => "whole") != null);

    /// <summary>What the newest generation knows of a state that can still be read there.</summary>
    public string? Find(string stateId) => All
        .Select(backup => DatabaseCopy.Borrow(backup, DatabaseTables.States)?.GetValueOrDefault(stateId))
        .FirstOrDefault(text => text != null && SavedText.IsWhole(stateId, text));

    public void Add(SqliteFile file)
    {
        try
        {
            file.Run("PRAGMA wal_checkpoint(TRUNCATE)");
            var fresh = _newer + ".new";
            File.Copy(file.Path, fresh, overwrite: true);
            if (File.Exists(_newer))
                File.Move(_newer, _older, overwrite: true);
            DatabaseCopy.Replace(fresh, _newer);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"GameDB goes on without a new backup: {e.Message}");
        }
    }
}
