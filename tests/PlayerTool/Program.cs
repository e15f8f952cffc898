/*
 * Runs a script of player commands from a file or standard input. The exit code is 0 when Run
 * succeeds, 1 when it doesn't and 2 without arguments.
 */
using System.IO;
using SnowTown.Playing;

if (args.Length == 0)
{
    Console.WriteLine("Plays the game by a script: dotnet run --project tests/PlayerTool -- SCRIPT [--out FOLDER]; '-' reads from standard input.");
    return 2;
}
var place = Array.IndexOf(args, "--out");
using var script = new Script(Console.Out, place >= 0 && place + 1 < args.Length ? args[place + 1] : "pictures");
return script.Run(Lines(args[0])) ? 0 : 1;

// Yields lines as they are read, so typed input can be acted on before it ends.
static IEnumerable<string> Lines(string file)
{
    using var script = file == "-" ? Console.In : File.OpenText(file);
    while (script.ReadLine() is { } line)
        yield return line;
}
