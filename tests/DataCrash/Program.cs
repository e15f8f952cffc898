using SnowTown.DataCrash;

// dotnet run --project tests/DataCrash [-- KILLS]   tries everything that can happen to a player's saved progress
if (args is ["play", var folder, var shipped])
{
    Victim.Play(folder, shipped);
    return 0;
}

var kills = args is [var count] ? int.Parse(count) : 200;
var failed = 0;
Report($"killed {kills} times", () => Console.WriteLine($"{Killing.Try(kills)} of {kills} kills hit a game that was saving"));
foreach (var (name, trial) in Trials.All)
    Report(name, trial);
return failed;

void Report(string name, Action trial)
{
    var result = "passed";
    try
    {
        trial();
    }
    catch (NotPossibleHere e)
    {
        result = $"SKIPPED, it can't be set up here: {e.Message}";
    }
    catch (Exception e)
    {
        result = $"FAILED: {e}";
        failed++;
    }
    Console.WriteLine($"{name}: {result}");
}
