using SnowTown.Foundation.Json;
using SnowTown.Foundation.Logging;

namespace SnowTown.Kernel.Application;

// Resources and settings that may exist in several framework folders; the most specific one counts.
public sealed partial class GameApplication
{
    const string FrameworkResourcePath = "Framework";
    const string DefaultConfigName = "gameConfig";

    static readonly PerRun<Dictionary<string, DataElement>> s_config = new(() => []);

    static IEnumerable<string> FrameworkFolders =>
    [
        $"{App.Platform}/Local{FrameworkResourcePath}",
        $"Local{FrameworkResourcePath}",
        $"{App.Platform}/{FrameworkResourcePath}",
        FrameworkResourcePath,
    ];

    public static T? LoadFrameworkResource<T>(string name) where T : EngineObject
    {
        if (LoadCascadingFrameworkResource<T>(name).FirstOrDefault() is { } found)
            return found;
        CoreLogger.LogWarning(LoggerModules.GameApplication, $"resource {name} not found in framework paths!");
        return null;
    }

    /// <summary>All resources of that name, the most specific first.</summary>
    public static IEnumerable<T> LoadCascadingFrameworkResource<T>(string name) where T : EngineObject =>
        FrameworkFolders.Select(folder => Resources.Get<T>($"{folder}/{name}")).OfType<T>();

    /// <summary>Each setting comes from the most specific folder that has it. The null element when there is no such file.</summary>
    public static DataElement GetConfiguration(string id)
    {
        var path = $"Config/{(id == "" ? DefaultConfigName : id)}";
        if (s_config.Value.TryGetValue(path, out var known))
            return known;
        DataElement? merged = null;
        foreach (var file in LoadCascadingFrameworkResource<TextFile>(path))
        {
            var element = DataElement.Parse(file.Text);
            if (merged == null)
                merged = element;
            else
                merged.Merge(element);
        }
        if (merged == null)
            return DataElement.Null;
        return s_config.Value[path] = merged;
    }

    /// <summary>Sets the log's thresholds: first all to the default, then the named ones.</summary>
    static void LoadLoggerConfig()
    {
        var config = GetConfiguration("logger");
        if (config.IsNull)
            return;
        CoreLogger.LogDebug(
            LoggerModules.GameApplication, "/////////////////////////// setting logger thresholds ////////////////////////");
        var standard = config.ContainsKey(CoreLogger.DefaultModuleName)
            ? CoreLogger.Severity.ParseSeverity(config[CoreLogger.DefaultModuleName])
            : 0;
        foreach (var module in CoreLogger.Modules)
            CoreLogger.SetThreshold(module, standard);
        foreach (var (module, severity) in config.GetDataPairs())
            CoreLogger.SetThreshold(module, CoreLogger.Severity.ParseSeverity(severity));
    }
}
