namespace SnowTown.Kernel.Singletons;

/// <summary>Switches for developers that belong to one module each, found by the class of their data.</summary>
public sealed class DebugSettings : ScriptableSingleton<DebugSettings, DebugSettingsSingletonProvider>
{
    public const string RESOURCE_PATH = "debug/debug_settings";

    public bool IsEnabled { get; set; }
    public List<ModuleDebugData> ModuleDatas { get; } = [];
    public List<EditorOnlyDebugData> EditorOnlyDatas { get; } = [];

    public T? GetModuleData<T>() where T : ModuleDebugData => ModuleDatas.OfType<T>().FirstOrDefault();
    public T? GetEditorData<T>() where T : EditorOnlyDebugData => EditorOnlyDatas.OfType<T>().FirstOrDefault();
}

public sealed class DebugSettingsSingletonProvider : ScriptableResourceSingletonProvider<DebugSettings>
{
    public override string SingletonResourcePath => DebugSettings.RESOURCE_PATH;
}

public abstract class ModuleDebugData : EngineObject;
public abstract class EditorOnlyDebugData : EngineObject;
