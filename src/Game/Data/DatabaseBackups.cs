using System.IO;

namespace SnowTown.Data;

/// <summary>The player's file as it was at the last two starts or ends of the game, the newer one first.</summary>
sealed class DatabaseBackups(string dbFolder)
{
    readonly string _newer = Path.Combine(dbFolder, "game.backup.db"), _older = Path.Combine(dbFolder, "game.backup2.db");

    /// <summary>Those that exist.</summary>
    public IEnumerable<string> All => new[] { _newer, _older }.Where(File.Exists);

    /// <summary>The newest that is no ruin.</summary>
    /// <exception cref="IOException">One can't be read now. An older one or a new game in its place would be final.</exception>
    public string? NewestWhole => All.FirstOrDefault(backup =>
    {
        using var copy = DatabaseCopy.InMemory(backup);
        return copy != null;
    });

    /// <summary>What the newest generation knows of a state that can still be read there.</summary>
    /// <exception cref="IOException">One can't be read now.</exception>
    public string? Find(string stateId) => All
        .Select(backup =>
        {
            using var copy = DatabaseCopy.InMemory(backup);
            return copy?.States().GetValueOrDefault(stateId);
        })
        .FirstOrDefault(text => text != null && SavedText.IsWhole(stateId, text));

    /// <summary>Keeps what is open: at its path another program's file may lie by now.</summary>
    public void Add(SqliteFile file)
    {
        var fresh = _newer + ".new";
        try
        {
            File.Delete(fresh);
            file.Run("VACUUM INTO ?", fresh);
            if (File.Exists(_newer))
                Files.Place(_newer, _older);
            Files.Place(fresh, _newer);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"GameDB goes on without a new backup: {e.Message}");
            Files.Discard(fresh);
        }
    }
}
