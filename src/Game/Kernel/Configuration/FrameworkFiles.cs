using SnowTown.Foundation.Json;
using SnowTown.Foundation.Logging;

namespace SnowTown.Kernel.Configuration;

/// <summary>Resources and settings that may exist in several framework folders; the most specific one counts.</summary>
public static class FrameworkFiles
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

    public static T? Load<T>(string name) where T : EngineObject
    {
        if (LoadAll<T>(name).FirstOrDefault() is { } found)
            return found;
        CoreLogger.LogWarning(LoggerModules.GameApplication, $"resource {name} not found in framework paths!");
        return null;
    }

    /// <summary>All resources of that name, the most specific first.</summary>
    public static IEnumerable<T> LoadAll<T>(string name) where T : EngineObject =>
        FrameworkFolders.Select(folder => Resources.Get<T>($"{folder}/{name}")).OfType<T>();

    /// <summary>
    /// Each setting comes from the most specific folder that has it. The null element when there is no such file.
    /// </summary>
    public static DataElement GetConfiguration(string id)
    {
        var path = $"Config/{(id == "" ? DefaultConfigName : id)}";
        if (s_config.Value.TryGetValue(path, out var known))
            return known;
        DataElement? merged = null;
        foreach (var file in LoadAll<TextFile>(path))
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
}
