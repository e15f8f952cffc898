using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Tools;

// Colours: of pictures and materials, and as texts.
public static partial class QWTool
{
    const string MainColor = "_Color";
    const float LeastAlpha = 0.004f;

    public static void SetImageOpacity(Picture image, float opacity) => image.Color = image.Color.WithAlpha(opacity);

    public static void SetImageOpacity(SceneObject o, float opacity)
    {
        if (o.Get<Picture>() is { } image)
            SetImageOpacity(image, opacity);
    }

    /// <summary>Never quite to nothing.</summary>
    public static void SetImageAlpha(Picture? image, float alpha)
    {
        if (image.Exists())
            SetImageOpacity(image, alpha <= 0 ? LeastAlpha : alpha);
        else
            Log.Warning("找不到图片");
    }

    public static void SetMaterialAlpha(Material material, float alpha) => SetAlpha(material, MainColor, Math.Clamp(alpha, 0, 1));

    /// <summary>All materials of the object, and of no other one that shares them.</summary>
    public static void SetColor(SceneObject o, Color color)
    {
        foreach (var material in OwnMaterials(o))
            material.Set(MainColor, color);
    }

    /// <summary>The alpha of one of its materials' colours.</summary>
    public static void SetOpacity(SceneObject o, string colorProperty, float opacity)
    {
        foreach (var material in OwnMaterials(o))
            SetAlpha(material, colorProperty, opacity);
    }

    static void SetAlpha(Material material, string property, float alpha) =>
        material.Set(property, material.GetVector(property) with { W = alpha });

    static IEnumerable<Material> OwnMaterials(SceneObject o) =>
        o.Get<Renderer>() is { } renderer ? Enumerable.Range(0, renderer.Materials.Count).Select(renderer.Own) : [];

    /// <summary>Red, green and blue; a difference that no eye sees doesn't count.</summary>
    public static bool ColorEqual(Color a, Color b) =>
        LumoMath.Approximately(new(a.R, a.G, a.B), new Vector3(b.R, b.G, b.B), LeastAlpha);

    // Between parts from 0 to 255 and from 0 to 1.
    public static Color Color255To1(Color color) => new(color.R / 255, color.G / 255, color.B / 255, color.A / 255);

    public static Color Color1To255(Color color) =>
        new(MathF.Round(color.R * 255), MathF.Round(color.G * 255), MathF.Round(color.B * 255), MathF.Round(color.A * 255));

    /// <summary>Reads RRGGBB or RRGGBBAA; anything else is white.</summary>
    public static Color StringToColor(string text) =>
        text.Length is 6 or 8 && text.All(char.IsAsciiHexDigit) ? text.HexToColor() : Color.White;

    public static string ColorToString(Color color) => color.ToHex(alpha: true);
}

/// <summary>Darkens pictures.</summary>
public static class QWDark
{
    /// <param name="image">Keeps its alpha.</param>
    /// <param name="level">From 0, black, to 255.</param>
    public static void SetImage(Picture? image, float level)
    {
        if (image.Exists())
            image.Color = new(level / 255, level / 255, level / 255, image.Color.A);
    }

    public static void SetImage(SceneObject? o, float level) => SetImage(o.OrNone()?.Get<Picture>(), level);
}
