using System.IO;

namespace SnowTown.Data;

// Several players on one computer, one after the other. Each has a game of her own.
public sealed partial class GameDB
{
    /// <summary>Under which sync_info says whose game lies in the file.</summary>
    public const string Player = "player";

    /// <summary>What sync_info knows of the player; the rest belongs to the computer.</summary>
    static readonly string[] PlayersInfo = ["createdDate", "maxProgress", SyncStateData.SavesHere];

    public bool ChangePlayer(string player)
    {
        lock (_dbAccessLock)
        {
            var leaving = LoadSyncInfo(Player);
            if (leaving == player)
                return true;
            WriteBack();
            if (!CanSave || !KeepGameOf(leaving) || !TakeGameOf(player))
                return false;
            Log.Info($"GameDB keeps the game of player {leaving} and goes on with that of {player}");
            _unread.Clear();
            var backups = new DatabaseBackups(dbFolder);
            for (var generation = 1; generation <= 2; generation++)
                backups.Add(Opened);   // instead of the other player's
            TellThatAllIsReplaced();
            SavesAtOpening = SavesHere;
            return true;
        }
    }

    bool KeepGameOf(string player)
    {
        var path = HasNumber(player) ? FileOf(player) : DatabaseFiles.FreeName(FileOf("0"));
        var copy = path + ".new";
        try
        {
            File.Delete(copy);
            Opened.Run("VACUUM INTO ?", copy);
            Files.Place(copy, path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"GameDB can't keep the game of player {player}: {e.Message}");
            Files.Discard(copy);
            return false;
        }
    }

    /// <summary>As she left it here. What isn't there is as shipped.</summary>
    bool TakeGameOf(string player)
    {
        var own = FileOf(player);
        var hasPlayedHere = HasNumber(player) && File.Exists(own);
        if (hasPlayedHere && !IsUsable(own))
            return false;
        return Attempt("Changing the player", file =>
        {
            With(file, "fresh", dbStreamingAsset, () =>
            {
                if (hasPlayedHere)
                    With(file, "own", own, () => file.Together(() => TakeRows(file, player, "fresh", "own")));
                else
                    file.Together(() => TakeRows(file, player, "fresh"));
            });
            return 1;
        }) > 0;
    }

    /// <summary>
    /// What is left of a ruin goes on in a whole file. A game that can't be read now isn't lost, so nobody begins anew in its
    /// place.
    /// </summary>
    bool IsUsable(string own)
    {
        try
        {
            using var copy = DatabaseCopy.InMemory(own);
            if (copy != null)
                return true;
            var work = own + ".new";
            new DatabaseRescue(own, work).Run(dbStreamingAsset);
            Files.Place(work, own);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"GameDB can't read {own} now: {e.Message}");
            return false;
        }
    }

    static void With(SqliteFile file, string name, string path, Action deed)
    {
        file.Run($"ATTACH DATABASE ? AS {name}", path);
        try
        {
            deed();
        }
        finally
        {
            file.Run($"DETACH DATABASE {name}");
        }
    }

    void TakeRows(SqliteFile file, string player, params string[] sources)
    {
        foreach (var table in _listStateTables.Append("state"))
        {
            file.Run($"DELETE FROM main.{table}");
            foreach (var source in sources)
            {
                if (file.Read($"SELECT name FROM {source}.sqlite_master WHERE name = ?", row => row.Text(0), table).Count > 0)
                    file.Run($"INSERT OR REPLACE INTO main.{table} SELECT * FROM {source}.{table}");
            }
        }
        foreach (var key in PlayersInfo)
        {
            file.Run("UPDATE main.sync_info SET sync_info_value = "
                + $"(SELECT sync_info_value FROM {sources[^1]}.sync_info WHERE sync_info_key = ?) WHERE sync_info_key = ?",
                    key, key);
        }
        file.Run("UPDATE main.sync_info SET sync_info_value = ? WHERE sync_info_key = ?", player, Player);
    }

    string FileOf(string player) => Path.Combine(dbFolder, $"player{player}.db");

    /// <summary>A game that was never connected has none, and several may have been played so.</summary>
    static bool HasNumber(string player) => player.Trim('0') != "" && player.All(char.IsAsciiDigit);

    /// <summary>Whoever has read something of the file reads it again.</summary>
    void TellThatAllIsReplaced() =>
        StatesReplaced?.Invoke([.. Read("SELECT state_id FROM state", row => row.Text(0)), .. _listStateTables]);
}
