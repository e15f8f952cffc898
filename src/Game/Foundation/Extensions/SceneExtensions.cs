/*
 * Adds shorthands to the scene's transforms, rectangles and objects, with a few small types for
 * curves, positions and angles beside them. The rectangle setters assign properties directly or
 * end in SetSize, and the four corner setters go through SetCorner. The object helpers find
 * components by way of GetChildren and reach whole branches through SelectSubtree. Persistence is
 * a flag on the scene object, so the component version sets it on the object that carries the
 * component.
 */
namespace SnowTown.Foundation.Extensions;

public static class TransformExtensions
{
    /// <summary>By exact name, the node itself included; depth first, first child first.</summary>
    public static Transform? FindNode(this Transform node, string name, bool recursive)
    {
        if (node.Object.Name == name)
            return node;
        // Without recursion only the node itself is compared; its children are not looked at.
        if (!recursive)
            return null;
        foreach (var child in node.Children)
        {
            if (child.FindNode(name, true) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>
    /// Reads Children anew at each step while the caller runs, so code that removes children on the
    /// way needs a copy first, as RemoveAllChildren makes.
    /// </summary>
    public static IEnumerable<Transform> GetChildren(this Transform node)
    {
        for (var i = 0; i < node.Children.Count; i++)
            yield return node.Children[i];
    }
}

public static class RectTransformExtensions
{
    public static Vector2 GetSize(this Area area) => area.Rect.Size;
    public static float GetWidth(this Area area) => area.Rect.Width;
    public static float GetHeight(this Area area) => area.Rect.Height;

    /// <summary>About the pivot, which stays where it is.</summary>
    public static void SetSize(this Area area, Vector2 newSize) => area.SetSize(newSize.X, newSize.Y);
    public static void SetWidth(this Area area, float newSize) => area.SetSize(newSize, area.GetHeight());
    public static void SetHeight(this Area area, float newSize) => area.SetSize(area.GetWidth(), newSize);

    public static void SetDefaultScale(this Area area) => area.Object.Transform.LocalScale = Vector3.One;
    /// <summary>
    /// Both anchors meet in one point, with the pivot at the same fraction.
    /// </summary>
    public static void SetPivotAndAnchors(this Area area, Vector2 aVec) => area.Pivot = area.AnchorMin = area.AnchorMax = aVec;

    public static void SetPivotX(this Area area, float x) => area.Pivot = area.Pivot with { X = x };
    public static void SetLocalPosition(this Area area, Vector2 newPos) => area.Position = new Vector3(newPos, area.Position.Z);

    // Moves the rectangle so that the named corner lies at the point.
    public static void SetLeftBottomPosition(this Area area, Vector2 newPos) => area.SetCorner(newPos, new(0, 0));
    public static void SetLeftTopPosition(this Area area, Vector2 newPos) => area.SetCorner(newPos, new(0, 1));
    public static void SetRightBottomPosition(this Area area, Vector2 newPos) => area.SetCorner(newPos, new(1, 0));
    public static void SetRightTopPosition(this Area area, Vector2 newPos) => area.SetCorner(newPos, new(1, 1));

    /// <summary>
    /// Position places the pivot, so the distance from corner to pivot, a fraction of the size, is
    /// added to the point. With pivot (0.5, 0.5), size (100, 40) and the left top corner (0, 1),
    /// the point (10, 200) gives (60, 180). Z stays as it was.
    /// </summary>
    static void SetCorner(this Area area, Vector2 newPos, Vector2 corner) =>
        area.Position = new Vector3(newPos + (area.Pivot - corner) * area.GetSize(), area.Position.Z);
}

public static class GameObjectExtensions
{
    /// <summary>
    /// A second call returns the component the first one added.
    /// </summary>
    public static TComponent AddMissingComponent<TComponent>(this SceneObject thing) where TComponent : SceneComponent, new() =>
        thing.Get<TComponent>() ?? thing.Add<TComponent>();

    /// <summary>Of each direct child the first one, in their order.</summary>
    public static TComponent[] GetComponentsInImmediateChildren<TComponent>(this SceneObject thing) where TComponent : class =>
        [.. thing.Transform.GetChildren().Select(child => child.Object.Get<TComponent>()).OfType<TComponent>()];

    public static TComponent? GetComponentInImmediateChildren<TComponent>(this SceneObject thing) where TComponent : class =>
        thing.GetComponentsInImmediateChildren<TComponent>().FirstOrDefault();

    public static TComponent? GetComponentOrInterface<TComponent>(this SceneObject thing) where TComponent : class =>
        thing.Get<TComponent>();

    /// <summary>With all below it.</summary>
    public static void MoveToLayer(this SceneObject thing, int layer)
    {
        // SelectSubtree yields the object's own node first, so its layer changes too.
        foreach (var node in thing.Transform.SelectSubtree())
            node.Object.Layer = layer;
    }

    public static SceneObject DontDestroyOnLoad(this SceneObject thing)
    {
        thing.Persistent = true;
        return thing;
    }

    public static TComponent DontDestroyOnLoad<TComponent>(this TComponent component) where TComponent : SceneComponent
    {
        component.Object.Persistent = true;
        return component;
    }
}

/// <summary>
/// Persistent is set before the component is added, and the component is returned, not its object.
/// </summary>
public static class ComponentUtils
{
    /// <summary>A new object with that component, named after it unless told otherwise.</summary>
    public static TComponent CreateComponentObject<TComponent>(bool dontDestroy, string name = "")
        where TComponent : SceneComponent, new() =>
        new SceneObject(name == "" ? typeof(TComponent).Name : name) { Persistent = dontDestroy }.Add<TComponent>();
}

/// <summary>A value over a way from 0 to 1.</summary>
public interface ICurve
{
    float Get(float ratio);
}

/// <summary>
/// The ratio is passed on as given, with no clamping to 0 and 1.
/// </summary>
public sealed class KilnCurve(Curve _animationCurve) : ICurve
{
    public float Get(float ratio) => _animationCurve.At(ratio);
}

/// <summary>A place and how far to go from there.</summary>
public readonly record struct TranslatedPosition(Vector3 Position, Vector3 Translation)
{
    public Vector3 FinalPosition => Position + Translation;
}

public static class GeomUtils
{
    /// <summary>Whole turns are left out; the result lies between -360 and 360, both included.</summary>
    public static float ClampDegrees(float angle)
    {
        var rest = angle % 360;
        // The remainder keeps the sign of the angle: 450 gives 90 and -450 gives -90. Whole
        // multiples leave 0, so 720 becomes 360 and -720 becomes -360, while 0 and 360 themselves
        // pass unchanged.
        return Math.Abs(angle) <= 360 ? angle : rest != 0 ? rest : MathF.CopySign(360, angle);
    }
}

/// <summary>
/// The match is exact and case-sensitive, so "windows" does not count.
/// </summary>
public static class ApplicationExtensions
{
    /// <summary>A desktop player, which is all we ship.</summary>
    public static bool IsStandalone(string platform) => platform is "Linux" or "Windows" or "macOS";
}
