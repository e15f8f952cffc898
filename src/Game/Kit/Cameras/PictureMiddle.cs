namespace SnowTown.Kit.Cameras;

public static class PictureMiddle
{
    /// <summary>
    /// What the camera looks at is seen there: 0 is the left edge of the screen, 1 the right one. Its picture becomes so much wider
    /// than the window, and ends outside.
    /// </summary>
    public static void PutMiddle(this Camera camera, float at) =>
        camera.Viewport = at < 0.5f ? new(2 * at - 1, 0, 2 - 2 * at, 1) : new(0, 0, 2 * at, 1);
}
