/*
 * Counts the pictures drawn between StartDetectFPS and EndDetectFPS and divides them by the
 * seconds to get an average. ShouldOptimized compares that with the target, and Optimize applies
 * the prepared lists. Optimize doesn't look at ShouldOptimized itself, so the caller has to ask
 * first.
 */
namespace SnowTown.SkiJump;

/// <summary>Measures how smoothly the opening flights run, and leaves out what slow computers can't draw in time.</summary>
public sealed class SceneOptimizer : SceneComponent
{
    /// <summary>
    /// Far above the target, so nothing counts as slow before a measurement has succeeded.
    /// </summary>
    const float TooFastToMeasure = 2147483648;

    /// <summary>Things that can do with a simpler material.</summary>
    public sealed record MaterialReplacement(string MaterialAssetPath, Renderer[] Renderers);

    public float _targetMinFPS = 18;
    public List<MaterialReplacement> _materialReplacements = [];
    public List<SceneObject> _disableGoes = [];
    public List<ClipPlayer> _disableAnims = [];

    bool _isDetectStarted;
    float _detectStartTime;
    int _detectStartFrameCount;
    float _detectAverageFps = TooFastToMeasure;

    public bool ShouldOptimized => _detectAverageFps <= _targetMinFPS;

    public void StartDetectFPS() =>
        (_isDetectStarted, _detectStartTime, _detectStartFrameCount) = (true, Clock.Now, Screen.Pictures);

    /// <summary>Always since the same start.</summary>
    public void EndDetectFPS()
    {
        var seconds = Clock.Now - _detectStartTime;
        if (!_isDetectStarted || seconds <= 0)
        {
            _detectAverageFps = TooFastToMeasure;
            return;
        }
        // 90 pictures in 6 seconds make 15, which is slow for a target of 18.
        _detectAverageFps = (Screen.Pictures - _detectStartFrameCount) / seconds;
        Log.Info($"Detect Average Fps: {_detectAverageFps}");
    }

    public void Optimize()
    {
        // Without the new material the renderers keep what they have; with it only their first
        // slot changes.
        foreach (var replacement in _materialReplacements)
            if (Resources.Get<Material>(replacement.MaterialAssetPath) is { } material)
                foreach (var renderer in replacement.Renderers)
                    renderer.Materials[0] = material;
        _disableGoes.ForEach(thing => thing.ActiveSelf = false);
        _disableAnims.ForEach(player => player.Enabled = false);
    }
}
