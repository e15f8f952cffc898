/*
 * Places and sizes objects by calls that can be chained. Of turns a corner into an anchor and a
 * pair of signs, and At multiplies the offset by these signs before the object's Area gets it. The
 * versions for components pass the work on to their Object and return the component itself, so a
 * chain keeps its type.
 */
namespace SnowTown.Look;

public enum Corner
{
    Middle,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>Puts things where they belong, in the words of a layout: <c>Ui.Button(...).At(Corner.TopRight, 65, 60)</c>.</summary>
public static class Placing
{
    /// <summary>
    /// Anchor is a share of the parent, with (0, 0) at the lower left, and Way turns a positive
    /// offset inwards. TopRight with 65, 60 gives (-65, -60) from (1, 1). On the middle of an edge,
    /// the axis along that edge leads right or up.
    /// </summary>
    static (Vector2 Anchor, Vector2 Way) Of(Corner corner) => corner switch
    {
        Corner.TopLeft => (new(0, 1), new(1, -1)),
        Corner.Top => (new(0.5f, 1), new(1, -1)),
        Corner.TopRight => (new(1, 1), new(-1, -1)),
        Corner.Left => (new(0, 0.5f), new(1, 1)),
        Corner.Right => (new(1, 0.5f), new(-1, 1)),
        Corner.BottomLeft => (new(0, 0), new(1, 1)),
        Corner.Bottom => (new(0.5f, 0), new(1, 1)),
        Corner.BottomRight => (new(1, 0), new(-1, 1)),
        _ => (new(0.5f), new(1, 1)),
    };

    /// <summary>The object's middle, so far from the parent's corner inwards. From the middle, x leads right and y up.</summary>
    public static SceneObject At(this SceneObject o, Corner corner, float x, float y)
    {
        var (anchor, way) = Of(corner);
        // Place gets only flat values, so the depth is read before it and added again afterwards.
        var (depth, size) = (o.Area.Position.Z, o.Area.Size);
        o.Area.Place(anchor, new Vector2(x, y) * way, size);
        if (depth != 0)
            o.Area.Position += new Vector3(0, 0, depth);
        return o;
    }

    public static SceneObject At(this SceneObject o, float x, float y) => o.At(Corner.Middle, x, y);

    public static SceneObject Sized(this SceneObject o, float width, float height)
    {
        o.Area.SetSize(width, height);
        return o;
    }

    /// <summary>As large as the parent, less the margins.</summary>
    public static SceneObject Filling(this SceneObject o, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        o.Area.Stretch(left, top, right, bottom);
        return o;
    }

    public static T At<T>(this T part, Corner corner, float x, float y) where T : SceneComponent
    {
        part.Object.At(corner, x, y);
        return part;
    }

    public static T At<T>(this T part, float x, float y) where T : SceneComponent => part.At(Corner.Middle, x, y);

    public static T Sized<T>(this T part, float width, float height) where T : SceneComponent
    {
        part.Object.Sized(width, height);
        return part;
    }

    public static T Filling<T>(this T part, float left = 0, float top = 0, float right = 0, float bottom = 0)
        where T : SceneComponent
    {
        part.Object.Filling(left, top, right, bottom);
        return part;
    }
}
