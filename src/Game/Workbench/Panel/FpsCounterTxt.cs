/*
 * Counts frames until fpsUpdateInterval real seconds have passed, then writes the average rate to
 * its object's label and starts counting afresh.
 */
using System.Globalization;

namespace SnowTown.Workbench.Panel;

/// <summary>Pictures a second on its own label.</summary>
[Needs(typeof(Label))]
public sealed class FpsCounterTxt : SceneComponent
{
    public float fpsUpdateInterval = 0.5f;

    float _last;
    int _frames;

    protected override void OnStart() => _last = Clock.RealNow;

    protected override void OnFrame()
    {
        _frames++;
        var passed = Clock.RealNow - _last;
        if (passed < fpsUpdateInterval)
            return;
        // Divides by the time really passed, not the nominal interval: 33 frames in 0.55 seconds
        // give "60.00 FPS".
        Object.Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"{_frames / passed:F2} FPS");
        (_last, _frames) = (Clock.RealNow, 0);
    }
}
