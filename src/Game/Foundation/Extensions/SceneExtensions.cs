namespace SnowTown.Foundation.Extensions;

public static class TransformExtensions
{
    /// <summary>By exact name, the node itself included; depth first, first child first.</summary>
    public static Transform? FindNode(this Transform node, string name, bool recursive)
    {
        if (node.Object.Name == name)
            return node;
        if (!recursive)
            return null;
        foreach (var child in node.Children)
        {
            if (child.FindNode(name, true) is { } found)
                return found;
        }
        return null;
    }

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
}

public static class GameObjectExtensions
{
    public static TComponent AddMissingComponent<TComponent>(this SceneObject thing) where TComponent : SceneComponent, new() =>
        thing.Get<TComponent>() ?? thing.Add<TComponent>();

    public static TComponent? GetComponentOrInterface<TComponent>(this SceneObject thing) where TComponent : class =>
        thing.Get<TComponent>();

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

public static class ColorUtils
{
    /// <summary>RRGGBB in upper case, with AA at the end when asked for.</summary>
    public static string ColorToHex(Rgba color, bool alpha) =>
        $"{color.R:X2}{color.G:X2}{color.B:X2}{(alpha ? color.A.ToString("X2") : "")}";
}

public static class ApplicationExtensions
{
    /// <summary>A desktop player, which is all we ship.</summary>
    public static bool IsStandalone(string platform) => platform is "Linux" or "Windows" or "MacOS";
}
