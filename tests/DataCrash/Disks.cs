/*
 * Trials in which the disk under the player's database is full or read-only while she plays. Each
 * starts from a played game, puts a small disk in place, and opens the game in trouble. Then the
 * trouble ends while the game is still open, and WriteBack must make up for what failed. A further
 * opening shows that it is really on the disk. Refusals adds the trial that goes through single
 * file operations.
 */
using System.IO;
using static SnowTown.DataCrash.Trials;

namespace SnowTown.DataCrash;

/// <summary>Disks that are full, missing or refuse. The player had 42 points, and must have them afterwards.</summary>
static class Disks
{
    public static readonly Dictionary<string, Action> All = new()
    {
        ["full disk"] = FullDisk,
        ["read-only folder"] = ReadOnlyFolder,
        ["one full disk for everything"] = () => FullForAll(_ => { }),
        ["one full disk, and a newer game"] = () => FullForAll(place => place.ShipNewer()),
        ["one full disk, and a lost file"] = () => FullForAll(place => File.Delete(place.Database)),
        ["one full disk, and a damaged file"] = () => FullForAll(place => File.WriteAllBytes(place.Database, new byte[4096])),
        ["one full disk after a power cut"] = () => FullForAll(place => place.CutPower(game => game.Settings.SetLanguage("sv"))),
        ["each file operation refused once"] = Refusals.Try,
    };

    static void FullDisk()
    {
        using var place = Played();
        // Declared after the place and before the games, so it is disposed after them and before
        // the place.
        using var disk = new SmallDisk(place.DatabaseFolder, "size=1m");
        using (var game = place.Open())
        {
            var filler = SmallDisk.FillUp(place.DatabaseFolder);
            var saved = Points;
            // Counts saves up from 42 until one fails. The limit of 1000 ends the loop after 958
            // saves that all succeed, and the check below then fails.
            while (game.Settings.SetLanguage(new string('x', 100_000)) && saved < 1000)
                saved++;
            Expect(saved < 1000 && game.Complaints.Count > 0, "at some time a save fails and says so");
            File.Delete(filler);
            // The game must still be open here, as it makes up for the failed save itself.
            game.WriteBack();
        }
        using (var again = place.Open())
        {
            Expect(again.Progress.GetXp() == Points, "older saves are intact");
            Expect(again.Settings.Language()?.Length == 100_000, "the failed save was made up for");
        }
        // Filled again with the database already there: now only the start is tried, not a save.
        SmallDisk.FillUp(place.DatabaseFolder);
        using var full = place.Open();
        Expect(full.Progress.GetXp() == Points, "the game starts on a full disk");
    }

    /// <summary>As on most computers: the same disk holds her game and the system's passing files.</summary>
    static void FullForAll(Action<Place> mishap)
    {
        using var place = Played();
        // Before the small disk is filled, as some mishaps have to write files themselves.
        mishap(place);
        using var disk = new SmallDisk(place.DatabaseFolder, "size=8m");
        using var _ = new TemporaryFolder(place.DatabaseFolder);
        var filler = SmallDisk.FillUp(place.DatabaseFolder);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "she finds her own game");
            // The result is ignored, since this save may fail on the full disk. The point must
            // still count: 42 becomes 43 once there is room.
            game.Progress.IncreaseXp(1);
            File.Delete(filler);
            game.WriteBack();
            Expect(game.Progress.GetXp() == Points + 1 && game.Database.CanSave, "with room again, it is saved");
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "it stays saved");
    }

    static void ReadOnlyFolder()
    {
        using var place = Played();
        using var disk = new SmallDisk(place.DatabaseFolder, "size=4m");
        // Only after the played game is in place, and before the opening that is to meet the
        // refusal.
        disk.MakeReadOnly(true);
        using (var game = place.Open())
        {
            Expect(game.Progress.GetXp() == Points, "the points are there");
            Expect(game.Complaints.Count > 0, "the log says that nothing is saved");
            // A failed save returns false but the point is not dropped, which is why 43 are
            // expected below.
            Expect(!game.Progress.IncreaseXp(1), "a save that failed says so");
            disk.MakeReadOnly(false);
            game.WriteBack();
        }
        using var again = place.Open();
        Expect(again.Progress.GetXp() == Points + 1, "the save was made up for");
    }
}
