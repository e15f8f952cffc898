/*
 * Turns a pointer's place along the object's width into a value from 0 to 1. Press and drag both
 * go through Follow to the Value setter, which moves handle and bar and then raises Changed.
 */
namespace Kiln;

/// <summary>A handle that follows the finger along its object's width.</summary>
public class Slider : SceneComponent, IPointerDown, IDrag
{
    float _value;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            var next = Math.Clamp(value, 0, 1);
            // Ends the round when a Changed handler sets the same value again.
            if (next == _value)
                return;
            _value = next;
            Show();
            Changed?.Invoke(next);
        }
    }

    /// <summary>A child object.</summary>
    public Area? Handle { get; set; }

    /// <summary>Filled up to the handle.</summary>
    public Picture? Bar { get; set; }
    public event Action<float>? Changed;

    protected override void OnStart() => Show();

    void IPointerDown.OnPointerDown(PointerEvent e) => Follow(e);
    void IDrag.OnDrag(PointerEvent e) => Follow(e);

    void Follow(PointerEvent e)
    {
        if (!Group.Allows(Transform))
            return;
        var rect = Object.Area.Rect;
        // With a rectangle from -100 and 200 wide, a pointer at 50 gives 150 / 200 = 0.75. Max
        // avoids dividing by a width of zero; the setter clamps places outside.
        Value = (Interface.PointOn(Transform, e.Position).X - rect.X) / Math.Max(1, rect.Width);
    }

    void Show()
    {
        Bar?.FillAmount = _value;
        if (Handle == null)
            return;
        var rect = Object.Area.Rect;
        Handle.Transform.LocalPosition = new(rect.X + rect.Width * _value, rect.Center.Y, Handle.Transform.LocalPosition.Z);
    }
}
