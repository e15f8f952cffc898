using SnowTown.Foundation.Logging;

namespace SnowTown.Foundation.Tasks;

/// <summary>Runs stepwise routines by hand, without the frames they may wait for.</summary>
static class Steps
{
    // Work that needs frames would spin here for ever and freeze the window.
    const int MostSteps = 100_000;

    public static TaskEnding RunAtOnce(IEnumerator routine, string name)
    {
        for (var i = 0; i < MostSteps; i++)
        {
            if (!routine.MoveNext())
                return TaskEnding.Done;
        }
        Stop(routine);
        CoreLogger.LogError(LoggerModules.Tasks, $"task [{name}] needs frames and can't run at once");
        return TaskEnding.Timeout;
    }

    /// <summary>Runs its <c>finally</c> blocks.</summary>
    public static void Stop(IEnumerator routine) => (routine as IDisposable)?.Dispose();
}
