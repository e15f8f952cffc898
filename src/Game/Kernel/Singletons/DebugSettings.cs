/*
 * Gives a module's code its own developer switches by way of SettingsInstance. That asks
 * SingletonUtil for the data class; when InstanceContainer doesn't hold it yet, the matching
 * provider searches the lists of DebugSettings.Instance, which itself comes from the resources or,
 * failing that, is a fresh asset with empty lists. Module data and editor-only data go the same
 * way, with separate lists and types.
 */
namespace SnowTown.Kernel.Singletons;

/// <summary>Switches for developers that belong to one module each, found by the class of their data.</summary>
public sealed class DebugSettings : ScriptableSingleton<DebugSettings, DebugSettingsSingletonProvider>
{
    public const string RESOURCE_PATH = "debug/debug_settings";

    /// <summary>
    /// The lookups below don't consult this: they answer the same whether it is on or off.
    /// </summary>
    public bool IsEnabled { get; set; }
    public List<ModuleDebugData> ModuleDatas { get; } = [];
    public List<EditorOnlyDebugData> EditorOnlyDatas { get; } = [];

    /// <summary>
    /// The first entry of the class, or of one derived from it, wins; later ones aren't reached.
    /// </summary>
    public T? GetModuleData<T>() where T : ModuleDebugData => ModuleDatas.OfType<T>().FirstOrDefault();
    public T? GetEditorData<T>() where T : EditorOnlyDebugData => EditorOnlyDatas.OfType<T>().FirstOrDefault();
}

public sealed class DebugSettingsSingletonProvider : ScriptableResourceSingletonProvider<DebugSettings>
{
    public override string SingletonResourcePath => DebugSettings.RESOURCE_PATH;
}

public abstract class ModuleDebugData : EngineObject
{
    public abstract class SettingsBase;
}

public abstract class EditorOnlyDebugData : EngineObject
{
    public abstract class SettingsBase;
}

/// <summary>
/// TData is the deriving class itself, which lets the static SettingsInstance know what to look up.
/// </summary>
public abstract class ModuleDebugData<TData, TSettings> : ModuleDebugData
    where TData : ModuleDebugData<TData, TSettings>
    where TSettings : ModuleDebugData.SettingsBase, new()
{
    public TSettings settings = new();

    /// <summary>None when the debug settings hold no such data.</summary>
    public static TSettings? SettingsInstance => SingletonUtil.Create<TData, ModuleDebugDataProvider<TData>>()?.settings;
}

public abstract class EditorOnlyDebugData<TData, TSettings> : EditorOnlyDebugData
    where TData : EditorOnlyDebugData<TData, TSettings>
    where TSettings : EditorOnlyDebugData.SettingsBase, new()
{
    public TSettings settings = new();

    /// <summary>None when the debug settings hold no such data.</summary>
    public static TSettings? SettingsInstance => SingletonUtil.Create<TData, EditorOnlyDebugDataProvider<TData>>()?.settings;
}

public sealed class ModuleDebugDataProvider<TData> : ISingletonProvider<TData> where TData : ModuleDebugData
{
    public TData? ProvideSingleton() => DebugSettings.Instance?.GetModuleData<TData>();
}

public sealed class EditorOnlyDebugDataProvider<TData> : ISingletonProvider<TData> where TData : EditorOnlyDebugData
{
    public TData? ProvideSingleton() => DebugSettings.Instance?.GetEditorData<TData>();
}
