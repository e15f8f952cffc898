/*
 * Builds a ring with a point in it that pulses while it is active. Switching the object on starts
 * an endless tween and switching it off cancels it, so callers need only set ActiveSelf.
 */
using SnowTown.Look;

namespace SnowTown.Stories.Guides;

/// <summary>Touch here: a ring that breathes round a point.</summary>
public sealed class QWGuideTouch : SceneComponent
{
    const float RingSize = 120, PointSize = 44;
    const float Grown = 1.2f, BreathSeconds = 0.5f;

    public Picture TouchPoint { get; private set; } = null!;

    public static QWGuideTouch Add(SceneObject parent, string name)
    {
        var marker = Ui.Picture(parent, name, Sprites.Ring, RingSize, RingSize).Object;
        var point = Ui.Picture(marker, "Point", Sprites.Disc, PointSize, PointSize);
        marker.ActiveSelf = false;
        return marker.Add<QWGuideTouch>(touch => touch.TouchPoint = point);
    }

    protected override void OnEnabled()
    {
        // A cancelled breath can leave any size between 1 and 1.2, and the next would start from
        // there.
        Transform.LocalScale = Vector3.One;
        Tween.Scale(Object, new(Grown), BreathSeconds).With(Ease.InOutQuad).Repeat(-1, backAndForth: true);
    }

    protected override void OnDisabled() => Tween.Cancel(Object);
}
