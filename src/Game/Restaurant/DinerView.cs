using SnowTown.Kit.Cameras;

namespace SnowTown.Restaurant;

/// <summary>How the table and its guest are seen.</summary>
static class DinerView
{
    const float Narrow = 4 / 3f;

    static readonly Vector3 Table = new(-0.19f, 0.80f, 0);

    /// <summary>She has just sat down.</summary>
    public static readonly CameraView Arriving = new(new(-0.24f, 1.20f, 2.9f), Table, 26);

    /// <summary>She waits; the menu is at the right.</summary>
    public static readonly CameraView Waiting = new(new(-0.24f, 1.20f, 2.45f), Table, 26);

    /// <summary>Her face fills a third of the height; behind her shine lamp and cakes.</summary>
    public static readonly CameraView Eating = new(new(-0.24f, 1.20f, 2.45f), new(-0.05f, 0.80f, 0), 19);

    /// <summary>
    /// She looks on from the left; the dish has the middle, and stands on the cloth because we look down on it. Wider windows
    /// show more on both sides, half a screen shows both smaller.
    /// </summary>
    public static CameraView Making
    {
        get
        {
            var shape = Screen.Width / Screen.Height;
            var aside = Math.Clamp(0.46f + (shape - Narrow) * 0.28f, 0.46f, 0.74f);
            return new(new(0.08f - aside, 1.75f, 1.99f), new(-aside, 0.60f, 0), 28 * MathF.Max(1, Narrow / shape));
        }
    }
}
