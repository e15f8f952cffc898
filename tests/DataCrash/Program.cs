using SnowTown.DataCrash;

// dotnet run --project tests/DataCrash [-- KILLS]              tries everything that can happen to a player's saved progress
// dotnet run --project tests/DataCrash -- attacks COUNT SEED   only random attacks on the files, one after the other
// dotnet run --project tests/DataCrash -- only PART            only trials whose name holds this
if (args is ["play", var folder, var shipped])
{
    Victim.Play(folder, shipped);
    return 0;
}

if (args is ["refusals"])
    return Refusals.Run();

var failed = 0;
if (args is ["attacks", var attacks, var seed])
{
    Report($"{attacks} attacks", () => Attack(int.Parse(attacks), int.Parse(seed), onSmallDisk: true));
    return failed;
}

if (args is ["only", var part])
{
    foreach (var (name, trial) in Trials.All.Concat(Disks.All).Where(trial => trial.Key.Contains(part)))
        Report(name, trial);
    return failed;
}

var kills = args is [var count] ? int.Parse(count) : 200;
Report($"killed {kills} times", () => Console.WriteLine($"{Killing.Try(kills)} of {kills} kills hit a game that was saving"));
Report("attacked 100 times", () => Attack(100, seed: 7, onSmallDisk: false));
foreach (var (name, trial) in Trials.All.Concat(Disks.All))
    Report(name, trial);
return failed;

static void Attack(int count, int seed, bool onSmallDisk)
{
    foreach (var (attack, times) in Attacks.Try(count, seed, onSmallDisk))
        Console.WriteLine($"{attack}: {times}");
}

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
