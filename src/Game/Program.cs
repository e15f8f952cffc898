/*
 * Writes the shipped database when called as write-database with two more arguments; otherwise it
 * answers or refuses the command line, or plays the game. An exception out of Play goes to
 * StartFault and gives exit status 1.
 */
using SnowTown.Data;
using SnowTown.Start;

// The build asks for the file that players start with.
if (args is ["write-database", var file, var tables])
{
    ShippedDatabase.Write(file, tables);
    return 0;
}

var line = CommandLine.Read(args);
if (line.Answer != null)
{
    Console.WriteLine(line.Answer);
    return 0;
}
if (line.Fault != null)
{
    Console.Error.WriteLine($"Snow Town: {line.Fault}. --help tells what there is.");
    return CommandLine.Misused;
}

try
{
    return Play(line.Scene);
}
catch (Exception error)
{
    StartFault.Tell(error);
    return 1;
}

// Developers may begin in any scene: dotnet run --project src/Game -- --scene Workbench
static int Play(string? scene)
{
    Engine.Start(Opening.Settings with { IsDeveloper = scene != null });
    if (scene != null && Scenes.Find(scene) == null)
        return CommandLine.Misused;
    // Held until Play returns. Null means that another game is running, and this one ends with
    // status 0 before GameLoop opens.
    using var only = OnlyGame.Begin(Files.Saved, Window.Call);
    if (only == null)
    {
        Console.Error.WriteLine("Snow Town is already running; look for its window.");
        return 0;
    }
    App.Quitting += only.StopListening;
    HeadStart.Begin();
    GameLoop.Open();
    Opening.Begin(scene);
    GameLoop.Run();
    Engine.Stop();
    if (App.ExitStatus != 0)
        StartFault.Tell(null);
    return App.ExitStatus;
}
