using System.Diagnostics;
using System.IO;

namespace SnowTown.Art.Making;

/// <summary>
/// Brings the packs of all families up to date, side by side. Beside each pack lies the hash of what it is made from.
/// </summary>
sealed class ContentMaker(string content)
{
    /// <summary>False when a family failed. One that this computer can't draw is left as it was.</summary>
    public bool Make(IReadOnlyCollection<Family> families)
    {
        Directory.CreateDirectory(content);
        var results = families.AsParallel().WithDegreeOfParallelism(Math.Max(1, families.Count)).Select(Update).ToList();
        // The build asks again until everything is there.
        if (results.TrueForAll(r => r == Result.Ready))
            File.WriteAllText(Path.Combine(content, "made"), "");
        Store.TidyUp();
        return !results.Contains(Result.Failed);
    }

    enum Result { Ready, NotDrawn, Failed }

    Result Update(Family family)
    {
        var pack = Path.Combine(content, family.Name + ".pack");
        var made = Path.ChangeExtension(pack, ".hash");
        var hash = CodeHash.Of(family.Make);
        if (File.Exists(pack) && File.Exists(made) && File.ReadAllText(made) == hash)
            return Result.Ready;
        try
        {
            Place(Store.Find($"{family.Name}-{hash}", writer => MakeNew(family, writer)), pack);
            File.WriteAllText(made, hash);
            return Result.Ready;
        }
        catch (NoGraphicsException e)
        {
            Console.WriteLine($"content: {family.Name} can't be drawn here ({e.Message}); the game builds without it.");
            return Result.NotDrawn;
        }
        catch (Exception e)
        {
            Console.Error.WriteLine($"{family.Name}.pack : error ART1: {e.Message.ReplaceLineEndings(" ")}");
            Console.Error.WriteLine(e.StackTrace);
            return Result.Failed;
        }
    }

    static void MakeNew(Family family, PackWriter writer)
    {
        var watch = Stopwatch.StartNew();
        family.Make(writer);
        Console.WriteLine($"content: {family.Name} made in {watch.Elapsed.TotalSeconds:F1} s");
    }

    /// <summary>Always as a new file: programs that run may still read the old one.</summary>
    static void Place(string cached, string pack)
    {
        File.Copy(cached, pack + ".new", overwrite: true);
        File.SetLastWriteTimeUtc(pack + ".new", DateTime.UtcNow);
        File.Move(pack + ".new", pack, overwrite: true);
    }
}
