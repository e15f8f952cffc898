using SnowTown;
using SnowTown.Data;

// The build asks for the file that players start with.
if (args is ["write-database", var file, var tables])
{
    ShippedDatabase.Write(file, tables);
    return 0;
}

// Developers may begin in any scene: dotnet run --project src/Game -- --scene Workbench
var scene = args is ["--scene", var name, ..] ? name : null;
Engine.Start(Start.Settings with { IsDeveloper = scene != null });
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
Start.Begin(scene);
GameLoop.Run();
Engine.Stop();
return App.ExitStatus;
