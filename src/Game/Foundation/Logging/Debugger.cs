using System.Diagnostics.CodeAnalysis;

namespace SnowTown.Foundation.Logging;

public static class Debugger
{
    /// <summary>Logs and throws when the condition doesn't hold.</summary>
    public static void Assert([DoesNotReturnIf(false)] bool condition, string log)
    {
        if (condition)
            return;
        CoreLogger.LogError(log);
        throw new InvalidOperationException(log);
    }
}
