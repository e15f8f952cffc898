namespace SnowTown.Kit;

public sealed class LumoSceneLoadingStartSignal : Signal<LumoSceneID>;   // where the switch leads; the old scene is still there
public sealed class LumoSceneLoadingFinishSignal : Signal;               // the new scene is seen and can be touched
public sealed class LumoSceneInitFinishSignal : Signal<bool>;            // from a scene that asked to be waited for: ready?
