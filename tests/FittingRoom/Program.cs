using System.IO;
using SnowTown.FittingRoom;
using SnowTown.Playing;

// Looks for skin that comes through cloth, hair that comes through hats, and linings that come through coats, in everything
// that the girls can wear and do.
//
// dotnet run -c Release --project tests/FittingRoom                  the fifty worst places, with a picture of each
// ... -- walk dance                                                 only in clips with such names
// ... -- --out folder
// ... -- --every 5                                                  only every fifth outfit
var folder = Option("--out") ?? "fitting";
var every = int.Parse(Option("--every") ?? "1");
string[] clips = [.. args.TakeWhile(word => !word.StartsWith("--", StringComparison.Ordinal))];

using var game = Player.Start(new() { Scene = "Workbench" });
game.Until("scene Workbench");
var faults = new FaultList();
var girl = new Mannequin(game);
foreach (var outfit in girl.Outfits.Where((_, number) => number % every == 0))
{
    girl.Wear(outfit);
    girl.Perform(clips, faults.Add);
    Console.Error.WriteLine($"{string.Join(' ', outfit)}: {faults.Count} kinds of faults so far");
}
Directory.CreateDirectory(folder);
faults.Report(folder, girl.Photograph);
return 0;

string? Option(string name) =>
    Array.IndexOf(args, name) is >= 0 and var place && place + 1 < args.Length ? args[place + 1] : null;
