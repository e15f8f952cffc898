/*
 * Gives engine tests their common ground: the constructor starts a scripted engine and collects
 * logged errors, and Dispose stops it. xUnit builds an instance for each test case, so each has
 * its own run; the engine is static, so tests must not run in parallel.
 */
[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>A test that starts the engine by hand; one run follows the other.</summary>
public abstract class EngineTest : IDisposable
{
    protected readonly List<string> Errors = [];

    protected EngineTest()
    {
        Engine.Start(new() { IsScripted = true });
        Log.Handler = new Listener(Errors);
    }

    protected static void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            Engine.Step();
    }

    public void Dispose()
    {
        Engine.Stop();
        GC.SuppressFinalize(this);
    }

    protected sealed class Listener(List<string> errors) : ILogHandler
    {
        public void Write(LogKind kind, string text)
        {
            if (kind == LogKind.Error)
                errors.Add(text);
        }
    }
}
