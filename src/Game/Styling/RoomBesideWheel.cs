using SnowTown.Kit.Cameras;
using SnowTown.Look.Parts;
using SnowTown.Stories;

namespace SnowTown.Styling;

/// <summary>
/// Beside another window the wheel would hide a part of her: then her picture slides to where she is seen, and where she is wider
/// than the room that is left, it is drawn smaller.
/// </summary>
public sealed class RoomBesideWheel : SceneComponent
{
    const float LeastRoom = 150;   // below it she lies under the wheel rather than being tiny

    static readonly Vector3 Up = new(0, 1, 0);   // from where she stands to her face

    float _opening;

    public Transform GirlsPlace { get; set; } = null!;

    /// <summary>Of all that has to be seen, in screen units.</summary>
    public float Width { get; set; }

    Camera Camera => field ??= Object.Get<Camera>()!;

    protected override void OnStart() => _opening = Camera.FieldOfView;

    protected override void OnLateFrame()
    {
        var room = MathF.Max(Screen.Width - ChoiceWheel.Takes, LeastRoom);
        var scale = MathF.Min(1, room / Width);
        var half = Width * scale / 2;
        var aside = Camera.ToScreen(GirlsPlace.Position + Up).X - Camera.Viewport.Center.X * Screen.Width;
        var stands = MathF.Max(half, MathF.Min(Screen.Width / 2 + aside, room - half));
        Camera.PutMiddle((RoomForCloseUp.PlaceOf(stands) - aside) / Screen.Width);
        Camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(_opening / 2)) / scale));
    }
}
