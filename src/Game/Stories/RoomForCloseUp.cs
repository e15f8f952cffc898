using SnowTown.Kit.Cameras;

namespace SnowTown.Stories;

/// <summary>
/// Belongs to a camera that sees the player's girl. When she speaks, its picture slides until her close-up covers her; when others
/// do, until she is seen beside them.
/// </summary>
public sealed class RoomForCloseUp : SceneComponent
{
    Camera Camera => field ??= Object.Get<Camera>()!;

    public Transform GirlsPlace { get; set; } = null!;

    protected override void OnLateFrame()
    {
        var aside = Camera.ToScreen(GirlsPlace.Position).X - Camera.Viewport.Center.X * Screen.Width;
        var stands = Screen.Width / 2 + aside;
        Camera.PutMiddle((PlaceOf(stands) - aside) / Screen.Width);
    }

    /// <param name="x">Where the girl would be seen, in units from the left edge of the screen.</param>
    public static float PlaceOf(float x) => LumoStoryDialogManager.Instance?.CloseUp?.PlaceInScene(x) ?? x;
}
