using SnowTown.Presentation;

namespace SnowTown.Kit;

/// <summary>One change of scene, from the last touch in the old one to the first in the new one.</summary>
public class LumoSceneSwitchControl : GameView
{
    const string DEFAULT_TRANSITION_ASSET_PATH = "UI Scene Transition";

    static readonly PerRun<LumoSceneID> m_EnterSceneID = new(() => LumoSceneID.None);

    [Inject] public LumoGlobalData GlobalData { get; set; } = null!;
    [Inject] public LumoSceneInitFinishSignal SceneInitFinishSignal { get; set; } = null!;
    [Inject] public LumoSceneLoadingFinishSignal SceneLoadingFinishSignal { get; set; } = null!;
    [Inject] public LumoSceneLoadingStartSignal SceneLoadingStartSignal { get; set; } = null!;
    [Inject] public LumoStartModule StartModule { get; set; } = null!;

    public static LumoSceneSwitchControl Create(LumoSceneID id, string? transitionAssetPath = null)
    {
        m_EnterSceneID.Value = id;
        return LumoLoad.InstantiateOrCreate<LumoSceneSwitchControl>(
            string.IsNullOrEmpty(transitionAssetPath) ? DEFAULT_TRANSITION_ASSET_PATH : transitionAssetPath);
    }

    protected virtual void PlayLoadScene()
    {
    }
}
