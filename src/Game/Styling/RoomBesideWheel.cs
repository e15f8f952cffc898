using SnowTown.Look.Parts;

namespace SnowTown.Styling;

/// <summary>
/// Beside another window the wheel would hide a part of her: then her picture slides to where she is seen, and where she is wider
/// than the room that is left, it is drawn smaller.
/// </summary>
public sealed class RoomBesideWheel : SceneComponent
{
    float _opening;

    /// <summary>Screen units from the middle of the picture to hers, which lies at its left.</summary>
    public float Aside { get; set; }

    /// <summary>In screen units.</summary>
    public float Width { get; set; }

    Camera Camera => field ??= Object.Get<Camera>()!;

    protected override void OnStart()
    {
        _opening = Camera.FieldOfView;
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Resized -= Fit;

    void Fit()
    {
        var room = Screen.Width - ChoiceWheel.DiscWidth;
        var scale = MathF.Min(1, room / Width);
        var half = Width * scale / 2;
        var middle = (Math.Clamp(Screen.Width / 2 - Aside, half, room - half) + Aside * scale) / Screen.Width;
        // The picture is so much wider than the window, and its edge lies outside, that its middle comes there.
        Camera.Viewport = middle < 0.5f ? new(2 * middle - 1, 0, 2 - 2 * middle, 1) : new(0, 0, 2 * middle, 1);
        Camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(_opening / 2)) / scale));
    }
}
