using System.Diagnostics;
using System.IO;
using System.Threading;

namespace SnowTown.DataCrash;

/// <summary>The process that gets killed: it plays, saves, and says which saves were completed.</summary>
public static class Victim
{
    public static void Play(string folder, string shipped)
    {
        Console.WriteLine("starts");
        var game = new SavedGame(folder, shipped);
        var chance = new Chance(game.Progress.GetXp());
        if (Deals.Total(game.Shop) == 0)
            Deals.Begin(game.Shop);
        while (true)
        {
            Deals.Next(game, chance);
            game.Progress.IncreaseXp(1);
            Console.WriteLine(game.Progress.GetXp());
            game.Settings.SetLanguage(new string('*', game.Progress.GetXp() % 5000));   // rows that grow and shrink
            if (game.Progress.GetXp() % 50 == 0)
                game.WriteBack();
        }
    }
}

public static class Killing
{
    const int LongestLife = 400;   // milliseconds

    /// <summary>Whatever was completed before a kill must be there afterwards.</summary>
    /// <returns>How many of the kills hit a game that had begun to save.</returns>
    public static int Try(int kills)
    {
        var whileSaving = 0;
        using var place = new Place();
        var chance = new Chance(7);
        for (var i = 0; i < kills; i++)
        {
            if (i % 4 == 3)
                place.ShipNewer();   // so the kill may hit the update too
            var completed = PlayAndKill(place, chance.Next(0, LongestLife), whileSaving: i % 2 == 0);
            Look(place, completed);
            if (completed > 0)
                whileSaving++;
        }
        return whileSaving;
    }

    /// <param name="place">Her data.</param>
    /// <param name="milliseconds">From its beginning, or from its first save.</param>
    /// <param name="whileSaving">Or it may die while it still starts.</param>
    static int PlayAndKill(Place place, int milliseconds, bool whileSaving)
    {
        var start = new ProcessStartInfo("dotnet") { RedirectStandardOutput = true };
        foreach (var argument in new[] { typeof(Victim).Assembly.Location, "play", place.Folder, place.Shipped })
            start.ArgumentList.Add(argument);
        using var victim = Process.Start(start)!;
        victim.StandardOutput.ReadLine();
        var first = whileSaving ? int.Parse(victim.StandardOutput.ReadLine()!) : 0;
        var clock = Stopwatch.StartNew();
        while (clock.ElapsedMilliseconds < milliseconds)
            Thread.Yield();
        victim.Kill();
        var lines = victim.StandardOutput.ReadToEnd().Split('\n');
        victim.WaitForExit();
        return lines.Length < 2 ? first : int.Parse(lines[^2]);   // what follows the last line end may be half a number
    }

    static void Look(Place place, int completed)
    {
        using var game = place.Open();
        var found = game.Progress.GetXp();
        if (found < completed)
            throw new InvalidDataException($"{completed} was saved, {found} is there");
        var fortune = Deals.Total(game.Shop);
        if (fortune != Deals.Fortune && (fortune != 0 || found > 0))
            throw new InvalidDataException($"Money or goods are lost: {fortune}");
        if (game.Complaints.Count > 0)
            throw new InvalidDataException(string.Join('\n', game.Complaints));
    }
}
