/*
 * Each frame moves the knob and the opacity of OnTrack by a share of the way left, until both
 * match Toggle.On.
 */
namespace SnowTown.Look.Parts;

/// <summary>Slides the knob of a toggle over and colours its track.</summary>
public sealed class SwitchMotion : SceneComponent
{
    const float Rate = 16;

    float _place = -1;

    public Toggle Toggle { get; set; } = null!;
    public SceneObject Knob { get; set; } = null!;
    public Picture OnTrack { get; set; } = null!;
    public float Reach { get; set; }

    protected override void OnFrame()
    {
        var goal = Toggle.On ? 1f : 0;
        if (_place == goal)
            return;
        // Below 0 means not placed yet, so the first frame jumps to the goal without sliding.
        _place = _place < 0 || MathF.Abs(goal - _place) < 0.01f
            ? goal
            : _place + (goal - _place) * Math.Min(1, Rate * Clock.RealDelta);
        Knob.At((_place * 2 - 1) * Reach, 1);
        OnTrack.Color = new(1, 1, 1, _place);
    }
}
