/*
 * Maps the seven severities onto the engine log's three kinds by building one formatting action
 * for each when the provider is made. The line keeps the exact severity by name, since four of
 * them share Log.Info.
 */
using System.Globalization;

namespace SnowTown.Foundation.Logging;

/// <summary>Writes each record as one line of the engine's log.</summary>
public sealed class KilnLoggerProvider : CoreLogger.ILoggerProvider
{
    public Action<string, string> LogTrace { get; } = Line("Trace", Log.Info);
    public Action<string, string> LogInfo { get; } = Line("Info", Log.Info);
    public Action<string, string> LogDebug { get; } = Line("Debug", Log.Info);
    public Action<string, string> LogNotice { get; } = Line("Notice", Log.Info);
    public Action<string, string> LogWarning { get; } = Line("Warning", Log.Warning);
    public Action<string, string> LogError { get; } = Line("Error", Log.Error);
    public Action<string, string> LogCritical { get; } = Line("Critical", Log.Error);

    /// <summary>
    /// The clock is read at each message, and the invariant culture keeps its number format the
    /// same on every machine.
    /// </summary>
    static Action<string, string> Line(string severity, Action<string> write) => (module, message) =>
        write($"{Clock.Now.ToString(CultureInfo.InvariantCulture)}:{severity}:                  {module}:{message}");
}
