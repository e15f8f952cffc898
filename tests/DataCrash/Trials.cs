using System.ComponentModel;
using System.Diagnostics;
using System.IO;
using SnowTown.Data;
using SnowTown.Data.Progress;

namespace SnowTown.DataCrash;

/// <summary>A trial needs something that this computer or user can't give.</summary>
public sealed class NotPossibleHere(string message) : Exception(message);

/// <summary>Everything else that can happen to a saved file. The player had 42 points, and must have them afterwards.</summary>
public static class Trials
{
    const int Points = 42;

    public static readonly (string Name, Action Trial)[] All =
    [
        .. Anywhere.Select(trial => (trial.Key, trial.Value)),
        ("full disk", FullDisk),
        ("read-only folder", ReadOnlyFolder),
    ];

    /// <summary>Those that need no rights.</summary>
    public static Dictionary<string, Action> Anywhere => new()
    {
        ["newer game"] = NewerGame,
        ["new tables within a version"] = NewTables,
        ["newer game that can't be read"] = UnreadableUpdate,
        ["older game than the file"] = OlderGame,
        ["locked by another program"] = Locked,
        ["read again before a failed save is made up for"] = ReadAgain,
        ["power cut during an update"] = CutOffUpdate,
        ["truncated"] = Truncated,
        ["empty file"] = () => Damaged(file => file.SetLength(0)),
        ["overwritten beginning"] = () => Damaged(file => file.Write(new byte[4096])),
        ["row with broken JSON"] = BrokenRow,
        ["empty row"] = EmptyRow,
        ["flipped bit in a number"] = FlippedNumber,
        ["rows that are missing"] = MissingRows,
        ["lost file"] = LostFile,
        ["foreign table of states"] = ForeignTable,
        ["held by another program at the start"] = Held,
        ["held at the first start with nothing else to read"] = HeldWithoutBackup,
        ["shipped file that nobody may write"] = ReadOnlyShipped,
        ["record of a newer game"] = NewerRecord,
        ["ten thousand deals"] = TenThousandDeals,
    };

    static void TenThousandDeals()
    {
        using var place = new Place();
        var chance = new Chance(7);
        for (var day = 0; day < 10; day++)
        {
            using var game = place.Open();
            if (day == 0)
                Deals.Begin(game.Shop);
            for (var i = 0; i < 1000; i++)
                Deals.Next(game, chance);
            Expect(Deals.Total(game.Shop) == Deals.Fortune, "nothing is lost or won");
        }
    }

    static void NewerGame()
    {
        using var place = Played();
        place.ShipNewer();
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points, "the points came along");
        Expect(game.Complaints.Count == 0, "no complaints");
        Expect(Version(place) == Version(place.ShippedFile), "the newer file is in use");
    }

    static void NewTables()
    {
        using var place = Played();
        using (var shipped = new SqliteFile(place.ShippedFile))
        {
            shipped.Run("PRAGMA user_version=1");
            shipped.Run("DELETE FROM rank_config WHERE rank_config_id <> 'polarstar'");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points, "the points came along");
        Expect(game.Database.LoadConfig<RankConfigData>().Count == 1, "the new table is in use");
    }

    static void UnreadableUpdate()
    {
        using var place = Played();
        place.ShipNewer();
        using (var shipped = new SqliteFile(place.ShippedFile))
            shipped.Run("DROP TABLE state");
        var before = Version(place);
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points && Version(place) == before, "the old file stays");
        Expect(game.Complaints.Count > 0, "the log says so");
        Expect(game.Progress.IncreaseXp(1), "saving works");
    }

    static void OlderGame()
    {
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
            file.Run("UPDATE db_version SET db_version_version = 99");
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points && Version(place) == 99, "the newer file stays in use");
    }

    static void Locked()
    {
        using var place = Played();
        using (var game = place.Open())
        {
            using (var other = new SqliteFile(place.Database))
            {
                other.Run("BEGIN EXCLUSIVE");
                Expect(!game.Progress.IncreaseXp(1), "a save that failed says so");
                Expect(game.Complaints.Count > 0, "the log says so");
            }
            game.WriteBack();
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "the save was made up for");
    }

    static void ReadAgain()
    {
        using var place = Played();
        using var game = place.Open();
        using (var other = new SqliteFile(place.Database))
        {
            other.Run("BEGIN EXCLUSIVE");
            game.Progress.IncreaseXp(1);
        }
        game.StatesSynced.Dispatch(["progressState"]);
        Expect(game.Progress.GetXp() == Points + 1, "what isn't in the file yet counts all the same");
    }

    /// <summary>SQLite would roll the half-written copy back, but by now another one lies in its place.</summary>
    static void CutOffUpdate()
    {
        using var place = Played();
        place.ShipNewer();
        var work = Path.Combine(place.DatabaseFolder, "tempDBCopy.db");
        File.Copy(place.ShippedFile, work);
        using (var cutOff = new SqliteFile(work))
        {
            cutOff.Run("PRAGMA cache_size=1");
            cutOff.Run("BEGIN");
            cutOff.Run("UPDATE state SET state_data = ?", new string('x', 20_000));
            File.Copy(work + "-journal", work + "-left");
            cutOff.Run("ROLLBACK");
        }
        File.Move(work + "-left", work + "-journal");
        using (var shipped = new SqliteFile(place.ShippedFile))
        {
            shipped.Run("CREATE TABLE newest_config (newest_config_id TEXT PRIMARY KEY, newest_config_data TEXT)");
            shipped.Run("VACUUM");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points && game.Complaints.Count == 0, "the next start updates as if nothing had been");
        Expect(game.Database.GetAllConfigTableNames().Contains("newest_config"), "the newest file is in use");
    }

    static void Truncated()
    {
        for (var part = 1; part < 8; part++)
            Damaged(file => file.SetLength(file.Length * part / 8));
    }

    static void Damaged(Action<FileStream> damage)
    {
        using var place = Played();
        using (var file = File.Open(place.Database, FileMode.Open))
            damage(file);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "the points are saved from the damaged file or the backup");
            Expect(game.Complaints.Count > 0, "the log says so");
            Expect(Directory.GetFiles(place.DatabaseFolder, "*damaged*").Length > 0, "the damaged file is put aside");
            Expect(game.Progress.IncreaseXp(1), "saving works");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1 && again.Complaints.Count == 0, "the next start is a usual one");
    }

    static void BrokenRow()
    {
        const string Broken = "{\"xp\": 42, \"max";
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
            file.Run("UPDATE state SET state_data = ? WHERE state_id = 'progressState'", Broken);
        using (var game = place.Open())
        {
            Expect(game.Complaints.Count > 0, "the log says so");
            Expect(game.Settings.Language() == "fr", "the other rows are as they were");
            Expect(game.Progress.IncreaseXp(5), "saving works");
        }
        var aside = Directory.GetFiles(place.DatabaseFolder, "progressState*.json");
        Expect(aside.Length == 1 && File.ReadAllText(aside[0]) == Broken, "the broken text is put aside");
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 5 && again.Complaints.Count == 0, "the points came from the backup and stay");
    }

    static void EmptyRow() => ChangedRow("UPDATE state SET state_data = '' WHERE state_id = 'progressState'");

    static void FlippedNumber() => ChangedRow("UPDATE state SET state_data = replace(state_data, '42', '02') WHERE state_id = 'progressState'");

    static void ChangedRow(string change)
    {
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
            Expect(file.Run(change) == 1, "the row is there");
        using (var game = place.Open())
            Expect(game.Progress.GetXp() == Points && game.Complaints.Count > 0, "the points come from the backup, and the log says so");
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points && again.Complaints.Count == 0, "the next start is a usual one");
    }

    static void LostFile()
    {
        using var place = Played();
        File.Delete(place.Database);
        using (var game = place.Open())
            Expect(game.Progress.GetXp() == Points && game.Progress.IncreaseXp(1), "the points come from the backup");
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "and it goes on from there");
    }

    static void ForeignTable()
    {
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
        {
            file.Run("DROP TABLE state");
            file.Run("CREATE TABLE state (name TEXT, value TEXT)");
            file.Run("INSERT INTO state VALUES ('progressState', 'yes')");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points && game.Progress.IncreaseXp(1), "the points come from the backup, and saving works");
    }

    /// <summary>A virus scanner lets go of the file only while she plays.</summary>
    static void Held()
    {
        using var place = Played();
        var away = Hold(place);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "she plays on with the backup");
            Expect(!game.Progress.IncreaseXp(1) && !game.Database.CanSave, "nothing can be saved, and the game knows");
            LetGo(place, away);
            game.WriteBack();
            Expect(game.Progress.GetXp() == Points && game.Database.CanSave, "the real file holds again");
            Expect(File.ReadAllText(Path.Combine(place.DatabaseFolder, "apart.json")).Contains($"\\\"xp\\\":{Points + 1}"), "what she played meanwhile is put aside");
            Expect(game.Progress.IncreaseXp(2), "saving works");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 2, "nothing older was written over it");
    }

    static void HeldWithoutBackup()
    {
        using var place = Played();
        foreach (var backup in Directory.GetFiles(place.DatabaseFolder, "*backup*"))
            File.Delete(backup);
        var away = Hold(place);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == 0, "there is nothing to read but what was shipped");
            game.Progress.IncreaseXp(1);
            LetGo(place, away);
            game.WriteBack();
            Expect(game.Progress.GetXp() == Points, "her own progress is back while she plays");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points, "a new player's states didn't cover it");
    }

    internal static string Hold(Place place)
    {
        var away = place.Database + ".away";
        File.Move(place.Database, away);
        Directory.CreateDirectory(place.Database);
        return away;
    }

    internal static void LetGo(Place place, string away)
    {
        Directory.Delete(place.Database);
        File.Move(away, place.Database);
    }

    /// <summary>As root everything may be written, so only an ordinary user finds out.</summary>
    static void ReadOnlyShipped()
    {
        using var place = new Place();
        File.SetAttributes(place.ShippedFile, FileAttributes.ReadOnly);
        using (var game = place.Open())
            Expect(game.Progress.IncreaseXp(Points), "the first start can save");
        File.SetAttributes(place.ShippedFile, FileAttributes.Normal);
        place.ShipNewer();
        File.SetAttributes(place.ShippedFile, FileAttributes.ReadOnly);
        using var updated = place.Open();
        Expect(updated.Progress.GetXp() == Points && updated.Progress.IncreaseXp(1), "so can the first one after an update");
    }

    static void NewerRecord()
    {
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
            file.Run("UPDATE state SET state_data = '{\"newThing\":[7],\"xp\":42}' WHERE state_id = 'progressState'");
        using (var game = place.Open())
            Expect(game.Progress.IncreaseXp(1), "saving works");
        using var saved = new SqliteFile(place.Database);
        var text = saved.Read("SELECT state_data FROM state WHERE state_id = 'progressState'", row => row.Text(0))[0];
        Expect(text.Contains("\"newThing\":[7]") && text.Contains("\"xp\":43"), "what only the newer game knows stays");
    }

    static void MissingRows()
    {
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
        {
            file.Run("DELETE FROM state WHERE state_id = 'settingsState'");
            file.Run("DROP TABLE rank_config");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points, "the other rows are as they were");
        Expect(game.Settings.SetLanguage("de"), "the new row can be saved");
        Expect(game.Progress.UpdateRank() || game.Progress.GetRank() > 0, "the new table is filled");
    }

    static void FullDisk()
    {
        using var place = Played();
        using var disk = new Mount(place.DatabaseFolder, "size=1m");
        using (var game = place.Open())
        {
            var filler = Path.Combine(place.DatabaseFolder, "filler");
            FillUp(filler);
            var saved = Points;
            while (game.Settings.SetLanguage(new string('x', 100_000)) && saved < 1000)
                saved++;
            Expect(saved < 1000 && game.Complaints.Count > 0, "at some time a save fails and says so");
            File.Delete(filler);
            game.WriteBack();
        }
        using (var again = place.Open())
        {
            Expect(again.Progress.GetXp() == Points, "older saves are intact");
            Expect(again.Settings.Language()?.Length == 100_000, "the failed save was made up for");
        }
        FillUp(Path.Combine(place.DatabaseFolder, "filler"));
        using var full = place.Open();
        Expect(full.Progress.GetXp() == Points, "the game starts on a full disk");
    }

    static void ReadOnlyFolder()
    {
        using var place = Played();
        using var disk = new Mount(place.DatabaseFolder, "size=4m");
        disk.MakeReadOnly(true);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "the points are there");
            Expect(game.Complaints.Count > 0, "the log says that nothing is saved");
            Expect(!game.Progress.IncreaseXp(1), "a save that failed says so");
            disk.MakeReadOnly(false);
            game.WriteBack();
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "the save was made up for");
    }

    static Place Played()
    {
        var place = new Place();
        using var game = place.Open();
        game.Progress.IncreaseXp(Points);
        game.Settings.SetLanguage("fr");
        return place;
    }

    static int Version(Place place) => Version(place.Database);

    static int Version(string path)
    {
        using var file = new SqliteFile(path);
        return file.Read("SELECT db_version_version FROM db_version", row => row.Int(0))[0];
    }

    internal static void FillUp(string path)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        for (var piece = 65536; piece > 0; piece /= 2)
        {
            try
            {
                while (true)
                {
                    file.Write(new byte[piece]);
                }
            }
            catch (IOException)
            {
            }
        }
    }

    static void Expect(bool holds, string what)
    {
        if (!holds)
            throw new InvalidDataException($"This doesn't hold: {what}");
    }

    /// <summary>A small disk of its own in the folder's place, with the folder's files.</summary>
    internal sealed class Mount : IDisposable
    {
        readonly string _folder;

        public Mount(string folder, string options)
        {
            _folder = folder;
            var files = Directory.GetFiles(folder).ToDictionary(file => file, File.ReadAllBytes);
            Run("mount", "-t", "tmpfs", "-o", options, "tmpfs", folder);
            foreach (var (file, bytes) in files)
                File.WriteAllBytes(file, bytes);
        }

        public void MakeReadOnly(bool on) => Run("mount", "-o", on ? "remount,ro" : "remount,rw", _folder);

        public void Dispose() => Run("umount", _folder);

        static void Run(string command, params string[] arguments)
        {
            try
            {
                using var process = Process.Start(new ProcessStartInfo(command, arguments) { RedirectStandardError = true })!;
                var error = process.StandardError.ReadToEnd();
                process.WaitForExit();
                if (process.ExitCode != 0)
                    throw new NotPossibleHere(error.Trim());
            }
            catch (Win32Exception e)
            {
                throw new NotPossibleHere(e.Message);
            }
        }
    }
}
