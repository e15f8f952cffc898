using System.Globalization;
using System.IO;
using SnowTown.Data;

namespace SnowTown.DataCrash;

/// <summary>
/// Again and again somebody plays, one thing goes wrong, and she plays on. What was saved when the game last ended must
/// survive, whatever it was.
/// </summary>
public static class Attacks
{
    static readonly string[] Rows = ["progressState", "settingsState"];

    static readonly string[] Damages =
    [
        "''",
        "NULL",
        "substr(state_data, 1, length(state_data) / 2)",
        "replace(state_data, '\":', '\";')",
    ];

    static readonly (string Name, Action<Place, Chance> Strike)[] All =
    [
        ("a held file", (place, _) => Held(place)),
        ("a lost file", (place, _) => File.Delete(place.Database)),
        ("a lost backup", (place, _) => File.Delete(place.Backup)),
        ("a damaged row", DamageRow),
        ("a renamed column", (place, _) => Change(place, "ALTER TABLE state RENAME COLUMN state_data TO state_dat")),
        ("a flipped bit", (place, chance) => FlipBit(place.Database, chance)),
        ("a flipped bit in the backup", (place, chance) => FlipBit(place.Backup, chance)),
        ("a second game", (place, _) => SecondGame(place)),
        ("a full disk", (place, _) => FillDisk(place)),   // the last, as it needs a disk of its own
    ];

    /// <param name="attacks">How many, one after the other.</param>
    /// <param name="seed">The same gives the same attacks.</param>
    /// <param name="onSmallDisk">Also fill the disk up, which takes the right to make one.</param>
    /// <returns>How often each attack was made.</returns>
    public static Dictionary<string, int> Try(int attacks, int seed, bool onSmallDisk = false)
    {
        using var place = new Place();
        Directory.CreateDirectory(place.DatabaseFolder);
        using var disk = onSmallDisk ? new SmallDisk(place.DatabaseFolder, "size=8m") : null;
        var possible = onSmallDisk ? All : All[..^1];
        var chance = new Chance(seed);
        var made = possible.ToDictionary(attack => attack.Name, _ => 0);
        var saved = 0;
        for (var i = 0; i < attacks; i++)
        {
            var (name, strike) = Pick(possible, chance);
            var safe = Play(place, saved, "an ordinary end") + 1;
            strike(place, chance);
            saved = Play(place, safe, $"{name} (attack {i}, seed {seed})") + 1;
            made[name]++;
            foreach (var aside in Directory.GetFiles(place.DatabaseFolder, "*damaged*"))
                File.Delete(aside);   // thousands of them would fill any disk
        }
        return made;
    }

    /// <summary>One more point, and one more in another row.</summary>
    /// <returns>What was there at the start.</returns>
    static int Play(Place place, int expected, string after)
    {
        using var game = place.Open();
        _ = int.TryParse(game.Settings.Language(), CultureInfo.InvariantCulture, out var language);
        var found = Math.Min(game.Progress.GetXp(), language);
        if (found < expected)
        {
            throw new InvalidDataException($"After {after} {expected} should be there, but points are {game.Progress.GetXp()}, "
                + $"settings {language}\n{string.Join('\n', game.Complaints)}");
        }
        if (!game.Progress.IncreaseXp(1) || !game.Settings.SetLanguage($"{found + 1}"))
            throw new InvalidDataException($"After {after} nothing can be saved\n{string.Join('\n', game.Complaints)}");
        return found;
    }

    /// <summary>Nobody can open or copy it while the game starts; later it is free again.</summary>
    static void Held(Place place)
    {
        var held = Trials.Hold(place.Database);
        using var game = place.Open();
        game.Progress.IncreaseXp(1);
        held.Dispose();
        game.WriteBack();
    }

    /// <summary>She starts and plays on a full disk; later there is room again.</summary>
    static void FillDisk(Place place)
    {
        var filler = SmallDisk.FillUp(place.DatabaseFolder);
        using var game = place.Open();
        game.Progress.IncreaseXp(1);
        File.Delete(filler);
        game.WriteBack();
    }

    static void DamageRow(Place place, Chance chance) =>
        Change(place, $"UPDATE state SET state_data = {Pick(Damages, chance)} WHERE state_id = '{Pick(Rows, chance)}'");

    static void Change(Place place, string statement)
    {
        using var file = new SqliteFile(place.Database);
        file.Run(statement);
    }

    static T Pick<T>(T[] all, Chance chance) => all[chance.Next(0, all.Length)];

    static void FlipBit(string path, Chance chance)
    {
        using var file = File.Open(path, FileMode.Open);
        file.Position = chance.Next(0, (int)file.Length);
        var old = file.ReadByte();
        file.Position--;
        file.WriteByte((byte)(old ^ (1 << chance.Next(0, 8))));
    }

    /// <summary>It began before the first one saved, and saves last.</summary>
    static void SecondGame(Place place)
    {
        var second = new GameDB(place.Folder, place.Shipped);
        second.InitDB();
        var states = second.LoadStateRawData();
        Play(place, 0, "the start of a second game");
        foreach (var state in states.Where(state => Rows.Contains(state.ID)))
            second.UpdateState(state.ID, state.RawData);
        second.Terminate();
    }
}
