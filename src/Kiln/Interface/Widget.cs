namespace Kiln;

/// <summary>Something seen on a canvas. It takes touches from its start hook on, also when it is invisible.</summary>
public abstract class Widget : SceneComponent
{
    Vector3 _lastPlace = new(float.NaN);

    /// <summary>On its canvas, for smooth pictures between steps.</summary>
    internal SeenPlace Seen;

    /// <summary>Multiplied with the picture.</summary>
    public Color Color { get; set; } = Color.White;
    public bool TakesTouches { get; set; } = true;

    /// <summary>Which points of the rectangle take touches, in the object's own units; null: all.</summary>
    public Func<Vector2, bool>? TouchShape { get; set; }

    /// <summary>Null: the interface's own.</summary>
    public Material? Material { get; set; }

    /// <summary>How far it paints, in its own units.</summary>
    internal virtual Rect Reach => Object.Area.Rect;

    internal abstract void Paint(QuadBatch batch, in WidgetPainter painter, float pixels);

    /// <summary>Whether it is where it was in the last picture.</summary>
    internal bool Rests(Vector3 place)
    {
        var rests = place == _lastPlace;
        _lastPlace = place;
        return rests;
    }
}
