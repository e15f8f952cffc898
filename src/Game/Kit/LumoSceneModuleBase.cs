namespace SnowTown.Kit;

/// <summary>One row of the scene table.</summary>
public sealed class LumoSceneModuleData(LumoSceneID sceneId, string sceneName, Type? moduleType = null, string? modulePath = null)
{
    public LumoSceneID sceneId = sceneId;
    public string sceneName = sceneName;

    /// <summary>None: a scene that needs no wiring of its own.</summary>
    public Type? moduleType = moduleType;
    public string? moduleAssetPath = modulePath;

    /// <summary>The loading panel stays until the scene dispatches <see cref="LumoSceneInitFinishSignal"/> with true.</summary>
    public bool waitInit;

    /// <summary>
    /// Large templates of the scene, such as "Places/Cover": read on other threads while the loading panel comes in.
    /// </summary>
    public string[] preload = [];
}

/// <summary>What one scene binds. It is there before the scene's objects, and goes after them.</summary>
public class LumoSceneModuleBase : LumoModuleBase
{
    /// <summary>Null until the scene has been built.</summary>
    public LumoGenericSceneBase? SceneManager { get; set; }
    public LumoSceneModuleData? Data { get; set; }
}
