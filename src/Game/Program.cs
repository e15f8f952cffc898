using SnowTown;
using SnowTown.Data;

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

// Developers may begin in any scene: dotnet run --project src/Game -- --scene Workbench
Engine.Start(Start.Settings with { IsDeveloper = line.Scene != null });
if (line.Scene != null && Scenes.Find(line.Scene) == null)
    return CommandLine.Misused;
using var only = OnlyGame.Begin(Files.Saved, Window.Call);
if (only == null)
{
    Console.Error.WriteLine("Snow Town is already running; look for its window.");
    return 0;
}
App.Quitting += only.StopListening;
HeadStart.Begin();
try
{
    GameLoop.Open();
}
catch (InvalidOperationException error)
{
    Log.Error(error.Message);
    return 1;
}
Start.Begin(line.Scene);
GameLoop.Run();
Engine.Stop();
return App.ExitStatus;
