using SnowTown.Look;

namespace SnowTown.Stories.Guides;

/// <summary>Swallows all touches but those in one place.</summary>
public sealed class QWGuideArea : SceneComponent
{
    SceneObject Collider_Up = null!, Collider_Down = null!, Collider_Left = null!, Collider_Right = null!;

    public static QWGuideArea Add(SceneObject parent)
    {
        var area = parent.Child("Area").Sized(10, 10);
        area.ActiveSelf = false;
        return area.Add<QWGuideArea>(a =>
            (a.Collider_Up, a.Collider_Down, a.Collider_Left, a.Collider_Right) =
                (Wall("Up"), Wall("Down"), Wall("Left"), Wall("Right")));

        SceneObject Wall(string name) => Ui.Picture(area, name, null, 1, 1, takesTouches: true).Object;
    }

    /// <param name="pos">Middle of the hole, from the middle of the window.</param>
    /// <param name="size">Of the hole.</param>
    public void SetArea(Vector2 pos, Vector2 size)
    {
        Object.At(pos.X, pos.Y);
        var (window, half) = (new Vector2(Screen.Width, Screen.Height), size / 2);
        // room below and to the left; above and to the right
        var (low, high) = (window / 2 + pos - half, window / 2 - pos - half);
        Place(Collider_Up, new(-pos.X, half.Y + high.Y / 2), new(window.X, high.Y));
        Place(Collider_Down, new(-pos.X, -half.Y - low.Y / 2), new(window.X, low.Y));
        Place(Collider_Left, new(-half.X - low.X / 2, 0), new(low.X, size.Y));
        Place(Collider_Right, new(half.X + high.X / 2, 0), new(high.X, size.Y));
    }

    static void Place(SceneObject wall, Vector2 middle, Vector2 size) => wall.Sized(size.X, size.Y).At(middle.X, middle.Y);
}
