/*
 * Spoils, locks, replaces or updates a player's save and checks that her progress outlives it. A
 * trial usually takes a Place from Played, where one session has ended with 42 points, and does
 * its damage by SQL or file calls before or during the next session. It then opens the game and
 * states through Expect what must hold; the first statement that doesn't hold throws, and a trial
 * that returns has passed. Many open the game once more at the end, because only a new start shows
 * what has reached the disk.
 */
using System.IO;
using SnowTown.Data;
using SnowTown.Data.Progress;
using SnowTown.Kit.Album;

namespace SnowTown.DataCrash;

/// <summary>A trial needs something that this computer or user can't give.</summary>
public sealed class NotPossibleHere(string message) : Exception(message);

/// <summary>
/// What else can happen to a saved file, on any computer. The player had 42 points, and must have them afterwards.
/// </summary>
public static class Trials
{
    /// <summary>
    /// BrokenRow, FlippedNumber and NewerRecord spell this number out in their texts, so a change
    /// here has to be made there too.
    /// </summary>
    internal const int Points = 42;

    /// <summary>
    /// The row itself stays; a row that is gone altogether is the matter of MissingRows.
    /// </summary>
    const string WithoutProgress = "UPDATE state SET state_data = '' WHERE state_id = 'progressState'";

    /// <summary>
    /// Each trial makes a Place of its own, so their order doesn't matter. They can't run side by
    /// side, though, since log handler and temporary folder belong to the whole process. On Windows
    /// the two trials of replaced files return at once and so count as passed.
    /// </summary>
    public static readonly Dictionary<string, Action> All = new()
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
        ["deleted and replaced while she plays"] = Replaced,
        ["replaced, and nothing can be put back"] = ReplacedForGood,
        ["foreign table of states"] = ForeignTable,
        ["held by another program at the start"] = Held,
        ["held by another program while the backup is older"] = HeldWithOlderBackup,
        ["held at the first start with nothing else to read"] = HeldWithoutBackup,
        ["no temporary folder, and a lost file"] = () => NoTemporaryFolder(place => File.Delete(place.Database)),
        ["no temporary folder, and a damaged file"] = () => NoTemporaryFolder(place => File.WriteAllBytes(place.Database, new byte[4096])),
        ["no temporary folder, and an empty row"] = () => NoTemporaryFolder(place => EmptyProgress(place)),
        ["players who take turns without a temporary folder"] = PlayersTakeTurns,
        ["backups that can't be read for a while"] = UnreadableBackups,
        ["scanner that looks at each new file"] = Scanned,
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
            // The fortune is handed out on the first day only. Later days must find on disk what
            // the day before left, or the total no longer equals Fortune.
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
        // After Played both files have the same version, and ShipNewer raises only the shipped
        // one. They can be equal again only if the start has brought the update in.
        Expect(Version(place) == Version(place.ShippedFile), "the newer file is in use");
    }

    static void NewTables()
    {
        using var place = Played();
        using (var shipped = new SqliteFile(place.ShippedFile))
        {
            // db_version stays as it is, so the start has to notice the change by something else.
            // With a single rank left in the shipped table, a count of 1 shows that this table was
            // taken over.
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
        // The shipped file has the higher version but no table to carry her states into, so the
        // update has to be given up. The version is read before the start to show that her file
        // wasn't exchanged.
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
                // Keeps every other connection from writing until this one closes, when SQLite
                // rolls the open transaction back.
                other.Run("BEGIN EXCLUSIVE");
                Expect(!game.Progress.IncreaseXp(1), "a save that failed says so");
                Expect(game.Complaints.Count > 0, "the log says so");
            }
            // The lock is gone, so the point that was held in memory can reach the file. The
            // second start must read 42 + 1 = 43.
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
        // Makes the model read its state anew. The refused save left 42 in the file while the game
        // stands at 43, so a reading that trusted the file alone would lose the point.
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
            // With a cache of one page, SQLite must write changed pages out in the middle of the
            // transaction, and has to complete the journal on disk before that. Otherwise the
            // journal copied below might not be one that SQLite would play back.
            cutOff.Run("PRAGMA cache_size=1");
            cutOff.Run("BEGIN");
            cutOff.Run("UPDATE state SET state_data = ?", new string('x', 20_000));
            // Taken while the transaction is open, since ROLLBACK deletes the journal.
            File.Copy(work + "-journal", work + "-left");
            cutOff.Run("ROLLBACK");
        }
        // Now a journal lies beside a file that looks finished. On opening, SQLite would write the
        // old pages from it into whatever database bears that name.
        File.Move(work + "-left", work + "-journal");
        using (var shipped = new SqliteFile(place.ShippedFile))
        {
            shipped.Run("CREATE TABLE newest_config (newest_config_id TEXT PRIMARY KEY, newest_config_data TEXT)");
            // Rebuilds the shipped file around the added table, so pages of the former layout
            // would garble a copy of it. That newest_config can be found afterwards shows that the
            // copy was made anew and the old journal didn't touch it.
            shipped.Run("VACUUM");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points && game.Complaints.Count == 0, "the next start updates as if nothing had been");
        Expect(game.Database.GetAllConfigTableNames().Contains("newest_config"), "the newest file is in use");
    }

    static void Truncated()
    {
        // Cuts at one to seven eighths, each time in a fresh Place: a file of 80,000 bytes is left
        // with 10,000, 20,000 and so on up to 70,000.
        for (var part = 1; part < 8; part++)
            Damaged(file => file.SetLength(file.Length * part / 8));
    }

    static void Damaged(Action<FileStream> damage)
    {
        using var place = Played();
        // Opened without truncating and at position 0. An action that writes 4096 zeros therefore
        // replaces the header and leaves the rest of the file as it was.
        using (var file = File.Open(place.Database, FileMode.Open))
            damage(file);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "the points are saved from the damaged file or the backup");
            Expect(game.Complaints.Count > 0, "the log says so");
            Expect(Directory.GetFiles(place.DatabaseFolder, "*damaged*").Length > 0, "the damaged file is put aside");
            Expect(game.Progress.IncreaseXp(1), "saving works");
        }
        // The first start may complain and repair. The second must be silent and find 43, which
        // shows that the repair and the save after it both lasted.
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1 && again.Complaints.Count == 0, "the next start is a usual one");
    }

    static void BrokenRow()
    {
        // Ends in the middle of a name, so no JSON parser accepts it although 42 can still be
        // seen. The same text must turn up unchanged in the file put aside.
        const string Broken = "{\"xp\": 42, \"max";
        using var place = Played();
        using (var file = new SqliteFile(place.Database))
            file.Run("UPDATE state SET state_data = ? WHERE state_id = 'progressState'", Broken);
        using (var game = place.Open())
        {
            Expect(game.Complaints.Count > 0, "the log says so");
            // French was set in Played, so it shows that one bad row doesn't send the whole file
            // back to the backup or to the defaults.
            Expect(game.Settings.Language() == "fr", "the other rows are as they were");
            Expect(game.Progress.IncreaseXp(5), "saving works");
        }
        var aside = Directory.GetFiles(place.DatabaseFolder, "progressState*.json");
        Expect(aside.Length == 1 && File.ReadAllText(aside[0]) == Broken, "the broken text is put aside");
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 5 && again.Complaints.Count == 0, "the points came from the backup and stay");
    }

    static void EmptyRow() => ChangedRow(WithoutProgress);

    /// <summary>
    /// The characters 4 and 0 are 0x34 and 0x30, one bit apart, so "xp":42 becomes "xp":02 at the
    /// same length. JSON allows no leading zero, so the text is broken while the file remains a
    /// sound database.
    /// </summary>
    static void FlippedNumber() =>
        ChangedRow("UPDATE state SET state_data = replace(state_data, '42', '02') WHERE state_id = 'progressState'");

    static void ChangedRow(string change)
    {
        using var place = Played();
        // Run gives the number of changed rows. Without this check the trial could pass because
        // its change had met no row at all.
        using (var file = new SqliteFile(place.Database))
            Expect(file.Run(change) == 1, "the row is there");
        using (var game = place.Open())
            Expect(game.Progress.GetXp() == Points && game.Complaints.Count > 0,
                "the points come from the backup, and the log says so");
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points && again.Complaints.Count == 0, "the next start is a usual one");
    }

    static void EmptyProgress(Place place)
    {
        using var file = new SqliteFile(place.Database);
        file.Run(WithoutProgress);
    }

    static void NoTemporaryFolder(Action<Place> mishap)
    {
        // Comes before the TemporaryFolder, because a Place needs a working temporary folder for
        // its own root. The game closes before the variables are set back, so its shutdown has to
        // manage without one as well.
        using var place = Played();
        mishap(place);
        using (new TemporaryFolder(Path.Combine(place.Folder, "missing")))
        using (var game = place.Open())
            Expect(game.Progress.GetXp() == Points && game.Progress.IncreaseXp(1), "the points come from the backup");
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "and it goes on from there");
    }

    static void PlayersTakeTurns()
    {
        using var place = new Place();
        using var _ = new TemporaryFolder(Path.Combine(place.Folder, "missing"));
        using var game = place.Open();
        // Player 1 earns 42 and player 2 earns 7; then each comes back and adds 0. They must find
        // 42 and 7 again, where states that ran together would give 49.
        foreach (var (player, points) in ((string, int)[])[("1", Points), ("2", 7), ("1", 0), ("2", 0)])
        {
            Expect(game.Database.ChangePlayer(player), "the players change places");
            game.Progress.IncreaseXp(points);
            Expect(game.Progress.GetXp() == (player == "1" ? Points : 7), "each finds her own game");
        }
    }

    /// <summary>As programs do that keep folders alike. Windows lets none of them.</summary>
    static void Replaced()
    {
        if (OperatingSystem.IsWindows())
            return;
        using var place = Played();
        var older = place.Database + ".older";
        File.Copy(place.Database, older);
        using (var game = place.Open())
        {
            game.Progress.IncreaseXp(1);
            // Outside Windows a deleted file lives on for whoever has it open, so saving into it
            // needn't fail. WriteBack has to notice that the path no longer leads to her file.
            File.Delete(place.Database);
            game.WriteBack();
            // Each round earns a point and then puts the copy with 42 points in the file's place.
            // With the point from before the loop that makes 42 + 1 + 3 = 46, and taking over the
            // copy even once would show as less.
            for (var i = 0; i < 3; i++)
            {
                game.Progress.IncreaseXp(1);
                File.Delete(place.Database);
                File.Copy(older, place.Database);
                game.WriteBack();
            }
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 4, "all that she has reached is there");
        Expect(Directory.GetFiles(place.DatabaseFolder, "*.replaced*").Length == 1, "and one other file beside it, not three");
    }

    /// <summary>Her own game lives on in the backup, not the other program's file.</summary>
    static void ReplacedForGood()
    {
        if (OperatingSystem.IsWindows())
            return;
        using var place = Played();
        Directory.CreateDirectory(Path.ChangeExtension(place.Database, "replaced.db"));   // so nothing can be put aside
        using (var game = place.Open())
        {
            game.Progress.IncreaseXp(1);
            File.Delete(place.Database);
            // Put there just before the game closes, so the shutdown meets a foreign file that it
            // can't move out of the way.
            File.Copy(place.ShippedFile, place.Database);
        }
        // With this file gone too, the next start has only the backup. It must give 43: 42 would
        // mean that the last point never got there, and 0 that the shipped file had been copied
        // over it.
        File.Delete(place.Database);
        File.WriteAllText(place.Database + ".new", "half");   // the power failed while another was put back
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "all that she has reached is there");
        Expect(Directory.GetFiles(place.DatabaseFolder, "*.new").Length == 0, "nothing unfinished stays");
    }

    static void UnreadableBackups()
    {
        using var place = Played();
        File.Delete(place.Database);
        // Select is lazy, so ToList is what really takes hold of the backups before the game
        // opens.
        var backups = Directory.GetFiles(place.DatabaseFolder, "*backup*").Select(Hold).ToList();
        using (var game = place.Open())
        {
            // This point is given up on purpose. The next start must show 42; 1 would mean that a
            // new game had been saved in the place of hers, and no backup could be trusted after
            // that.
            game.Progress.IncreaseXp(1);
            Expect(!game.Database.CanSave, "no new game begins in the place of hers");
        }
        backups.ForEach(backup => backup.Dispose());
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points, "her own game is back");
    }

    /// <summary>Windows refuses much while somebody reads a file, Linux only little, so this tells more there.</summary>
    static void Scanned()
    {
        using var place = Played();
        place.ShipNewer();
        var picture = Path.Combine(place.Folder, "cover.png");
        File.WriteAllBytes(picture, new byte[3_000_000]);
        for (var start = 1; start <= 3; start++)
        {
            // The scanner starts first, so files that the start creates are new to it. It ends
            // last, so it also meets those of the shutdown, and its Dispose waits until each file
            // is let go, before the deletion below.
            using (new Scanner(place.Folder))
            using (var game = place.Open())
            {
                Expect(game.Progress.GetXp() == Points, "she finds her own game");
                for (var i = 0; i < 3; i++)
                {
                    Expect(Files.Write(Path.Combine(place.Folder, "jump_record", $"{start}-{i}.json"), new byte[100_000]),
                        "a jump is kept");
                    Expect(PhotoAlbum.Save(picture, $"Snow {start}-{i}") != null, "a cover is kept");
                }
            }
            // The first round brings the update. The loss of the file makes rounds two and three
            // restore the game from the backup under the scanner's eyes.
            File.Delete(place.Database);
        }
        Expect(Directory.GetFiles(place.Folder, "*.new", SearchOption.AllDirectories).Length == 0, "nothing unfinished stays");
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
            // The result is a sound database whose table has the right name and even a row called
            // progressState, but none of the expected columns. Looking for the table's name alone
            // would not reveal it.
            file.Run("DROP TABLE state");
            file.Run("CREATE TABLE state (name TEXT, value TEXT)");
            file.Run("INSERT INTO state VALUES ('progressState', 'yes')");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points && game.Progress.IncreaseXp(1),
            "the points come from the backup, and saving works");
    }

    /// <summary>A virus scanner lets go of the file only while she plays.</summary>
    static void Held()
    {
        using var place = Played();
        // File and backup both stand at 42 here, so what she plays on the backup continues the
        // file. The trial counts 42, then 43 in memory only, 43 in the file after WriteBack, and
        // 45 at the end.
        var held = Hold(place.Database);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "she plays on with the backup");
            Expect(!game.Progress.IncreaseXp(1) && !game.Database.CanSave, "nothing can be saved, and the game knows");
            held.Dispose();
            game.WriteBack();
            Expect(game.Progress.GetXp() == Points + 1 && game.Database.CanSave,
                "the real file goes on with what she played meanwhile");
            Expect(game.Progress.IncreaseXp(2), "saving works");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 3, "all of it is there");
    }

    /// <summary>She played on after the last backup, and the power failed.</summary>
    static void HeldWithOlderBackup()
    {
        using var place = Played();
        // Leaves the file at 47, five of them only in its log, and the backup at 42. The two have
        // parted, unlike in Held.
        place.CutPower(game => game.Progress.IncreaseXp(5));
        var held = Hold(place.Database);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points && !game.Progress.IncreaseXp(1), "she plays on with the backup");
            held.Dispose();
            game.WriteBack();
            Expect(game.Progress.GetXp() == Points + 5 && game.Database.CanSave, "the real file holds again");
            // She got to 43 on the backup, which must not cover the 47 in the file, so it goes
            // into apart.json. The state is JSON kept as a string within JSON, which is why a
            // backslash stands before each quote looked for.
            Expect(File.ReadAllText(Path.Combine(place.DatabaseFolder, "apart.json")).Contains($"\\\"xp\\\":{Points + 1}"),
                "what she played meanwhile is put aside");
            Expect(game.Progress.IncreaseXp(2), "saving works");
        }
        using var again = place.Open();
        // 47 from the file and 2 more give 49; the 43 played on the backup doesn't count.
        Expect(again.Progress.GetXp() == Points + 7, "nothing older was written over it");
    }

    static void HeldWithoutBackup()
    {
        using var place = Played();
        foreach (var backup in Directory.GetFiles(place.DatabaseFolder, "*backup*"))
            File.Delete(backup);
        var held = Hold(place.Database);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == 0, "there is nothing to read but what was shipped");
            game.Progress.IncreaseXp(1);
            held.Dispose();
            game.WriteBack();
            // The session began from the shipped states, not from hers, so its point isn't added:
            // 42 is right here, whereas Held goes on to 43.
            Expect(game.Progress.GetXp() == Points, "her own progress is back while she plays");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points, "a new player's states didn't cover it");
    }

    /// <summary>Nobody can open it until this is disposed of.</summary>
    internal static IDisposable Hold(string path) => OperatingSystem.IsWindows()
        ? new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None)
        : new Obstacle(path);

    /// <summary>In the file's place, a link that leads to itself.</summary>
    sealed class Obstacle : IDisposable
    {
        readonly string _path, _away;

        public Obstacle(string path)
        {
            (_path, _away) = (path, path + ".away");
            File.Move(path, _away);
            // Opening a link that leads to itself fails for every user, even for root, whom file
            // permissions wouldn't stop. FileShare.None wouldn't do here, as it is only an
            // advisory lock outside Windows and SQLite doesn't ask for it.
            File.CreateSymbolicLink(path, path);
        }

        /// <summary>
        /// The link still lies at the path, so the move has to overwrite it.
        /// </summary>
        public void Dispose() => File.Move(_away, _path, overwrite: true);
    }

    /// <summary>As root everything may be written, so only an ordinary user finds out.</summary>
    static void ReadOnlyShipped()
    {
        using var place = new Place();
        // File.Copy takes this attribute along, so a database made by plain copying would refuse
        // the first save.
        File.SetAttributes(place.ShippedFile, FileAttributes.ReadOnly);
        using (var game = place.Open())
            Expect(game.Progress.IncreaseXp(Points), "the first start can save");
        // ShipNewer writes to this file, so it has to be writable for a moment.
        File.SetAttributes(place.ShippedFile, FileAttributes.Normal);
        place.ShipNewer();
        File.SetAttributes(place.ShippedFile, FileAttributes.ReadOnly);
        using (var updated = place.Open())
            Expect(updated.Progress.GetXp() == Points && updated.Progress.IncreaseXp(1), "so can the first one after an update");
        File.SetAttributes(place.ShippedFile, FileAttributes.Normal);   // Windows removes no other
    }

    static void NewerRecord()
    {
        using var place = Played();
        // This is well-formed JSON with one entry that this game doesn't know. After one more
        // point the row must hold xp 43 and still newThing with its 7; writing back only the known
        // fields would drop it.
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
            // There is no row left to update, so saving the language has to insert one.
            file.Run("DELETE FROM state WHERE state_id = 'settingsState'");
            file.Run("DROP TABLE rank_config");
        }
        using var game = place.Open();
        Expect(game.Progress.GetXp() == Points, "the other rows are as they were");
        Expect(game.Settings.SetLanguage("de"), "the new row can be saved");
        // Passes if the rank rises at this very call, and also if it already stood above 0.
        Expect(game.Progress.UpdateRank() || game.Progress.GetRank() > 0, "the new table is filled");
    }

    /// <summary>
    /// The game is disposed before the Place is returned, so callers find a closed save with 42
    /// points and French as the language. They own the Place and must dispose of it, which deletes
    /// the whole folder.
    /// </summary>
    internal static Place Played()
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
        // A connection of its own, opened and closed for each call, so the version can also be
        // read while a game has the file open.
        using var file = new SqliteFile(path);
        return file.Read("SELECT db_version_version FROM db_version", row => row.Int(0))[0];
    }

    /// <summary>
    /// Throws another exception than NotPossibleHere, so a broken promise can be told from a trial
    /// that can't run here. The using blocks still close the game and delete the folder on the way
    /// out.
    /// </summary>
    internal static void Expect(bool holds, string what)
    {
        if (!holds)
            throw new InvalidDataException($"This doesn't hold: {what}");
    }
}
