using SnowTown.Presentation.Cameras;

namespace SnowTown.Backstage.SceneService.Transitions;

/// <summary>
/// Keeps a picture of the old scene and lets a material blend it into the new one. Without a material nothing is seen.
/// </summary>
public sealed class ShaderSceneTransition : SceneTransition
{
    RenderTexture? _oldSceneTexture;
    List<Camera> _clonedCameras = [];
    ShaderProcessor? _shaderProcessor;

    /// <summary>Gets the old picture as <c>_tex1</c>, and <c>_now</c> between <c>_startTime</c> and <c>_endTime</c>.</summary>
    public Material? material;

    /// <summary>Part of the name of the camera that shows the blend; else the main one does.</summary>
    public string targetCameraName = "<unknown>";

    protected override void OnStartTransitionOut()
    {
        if (material == null)
            return;
        _oldSceneTexture = new RenderTexture(Screen.PixelWidth, Screen.PixelHeight);
        _clonedCameras = CameraUtils.CloneCameras(Camera.All);
        foreach (var clone in _clonedCameras)
        {
            (clone.Object.Persistent, clone.Target) = (true, _oldSceneTexture);
            clone.Render();
        }
    }

    protected override void OnStartTransitionIn()
    {
        Clean();
        var camera = Camera.All.FirstOrDefault(camera => camera.Object.Name.Contains(targetCameraName)) ?? Camera.Main;
        if (material == null || camera == null)
            return;
        var blend = material.Copy();
        blend.Set("_tex1", _oldSceneTexture);
        blend.Set("_startTime", 0f);
        blend.Set("_endTime", transitionInMinimalDuration);
        blend.Set("_now", 0f);
        _shaderProcessor = camera.Object.Add<ShaderProcessor>(processor => processor.material = blend);
    }

    protected override void OnLateFrame()
    {
        if (CurrentStage == Stage.In)
            _shaderProcessor?.material!.Set("_now", Elapsed);
    }

    protected override void OnEndTransitionIn() => Clean();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clean();
        _oldSceneTexture?.DestroyNow();
    }

    void Clean()
    {
        _clonedCameras.ForEach(clone => clone.Object.Destroy());
        _clonedCameras.Clear();
        _shaderProcessor?.Destroy();
        _shaderProcessor = null;
    }
}
