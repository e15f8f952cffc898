/*
 * Reads configurations by id through FrameworkFiles, and sets the log's thresholds from the one
 * called logger.
 */
using SnowTown.Foundation.Json;
using SnowTown.Foundation.Logging;
using SnowTown.Kernel.Configuration;

namespace SnowTown.Start.Application;

// What it reads from the framework folders.
public sealed partial class GameApplication
{
    /// <inheritdoc cref="FrameworkFiles.GetConfiguration"/>
    public static DataElement GetConfiguration(string id) => FrameworkFiles.GetConfiguration(id);

    /// <summary>Sets the log's thresholds: first all to the default, then the named ones.</summary>
    static void LoadLoggerConfig()
    {
        var config = GetConfiguration("logger");
        // Without a configuration the thresholds stay as they are.
        if (config.IsNull)
            return;
        CoreLogger.LogDebug(
            LoggerModules.GameApplication, "/////////////////////////// setting logger thresholds ////////////////////////");
        var standard = config.ContainsKey(CoreLogger.DefaultModuleName)
            ? CoreLogger.Severity.ParseSeverity(config[CoreLogger.DefaultModuleName])
            : 0;
        // Has to come before the named entries, or it would overwrite them. A module without an
        // entry keeps this value, which is 0 if the configuration gives no default.
        foreach (var module in CoreLogger.Modules)
            CoreLogger.SetThreshold(module, standard);
        foreach (var (module, severity) in config.GetDataPairs())
            CoreLogger.SetThreshold(module, CoreLogger.Severity.ParseSeverity(severity));
    }
}
