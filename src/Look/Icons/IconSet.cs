/*
 * Joins eight tables of named layers into one dictionary when the class is first used, and paints
 * icons from it. Draw looks up the name, maps the 100 x 100 box onto the wanted square, paints a
 * silhouette in ink and then the layers in array order. One SKPaint goes through the helpers, each
 * setting what it needs before drawing. The parsed paths are shared by all calls and must not be
 * altered.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Icons;

/// <summary>
/// All icons. One routine gives them the common look: one plum outline around the whole object, thin inner lines, a shade on
/// the lower right and a shine on the upper left.
/// </summary>
public static class IconSet
{
    const float Outline = 5.5f, InnerLine = 5;

    /// <summary>
    /// A name found in two of these tables makes ToDictionary throw, and since this runs in the
    /// static initialiser, no icon could be drawn at all.
    /// </summary>
    static readonly Dictionary<string, Drawn[]> Icons = new[]
    {
        ControlIcons.All, RewardIcons.All, TownIcons.All, BeautyIcons.All, ClothesIcons.All, WinterIcons.All, FoodIcons.All,
        HobbyIcons.All,
    }.SelectMany(group => group).ToDictionary(icon => icon.Key, icon => Array.ConvertAll(icon.Value, Parse));

    readonly record struct Drawn(Layer Layer, SKPath Path);

    public static IEnumerable<string> Names => Icons.Keys;

    /// <summary>Draws an icon centred on (x, y). Outline and shades keep their proportion at every size.</summary>
    public static void Draw(SKCanvas canvas, string name, float x, float y, float size, SKColor? outline = null,
        bool shadow = false)
    {
        if (!Icons.TryGetValue(name, out var layers))
            throw new ArgumentException($"No icon '{name}'");
        var ink = outline ?? Plum;
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        canvas.Save();
        // Moving before scaling keeps the offset in canvas units: with x 200 and size 50 the box
        // starts at 175, and its middle, 50 * 0.5 further on, lands on 200.
        canvas.Translate(x - size / 2, y - size / 2);
        canvas.Scale(size / 100);
        if (shadow)
        {
            canvas.Translate(0, 6);
            DrawSilhouette(canvas, layers, ink.Fade(0.28f), paint);
            canvas.Translate(0, -6);
        }
        // The whole silhouette goes down before any coloured layer, so the outlines of touching
        // parts merge into one.
        DrawSilhouette(canvas, layers, ink, paint);
        foreach (var (layer, path) in layers)
            DrawLayer(canvas, layer, path, ink, paint);
        canvas.Restore();
    }

    static Drawn Parse(Layer layer)
    {
        var path = SKPath.ParseSvgPathData(layer.Path) ?? throw new FormatException($"Bad icon path: {layer.Path}");
        // With even-odd filling a shape inside another cuts a hole, as the centre disc of Gear
        // does.
        path.FillType = SKPathFillType.EvenOdd;
        _ = path.Bounds;   // measured once, before several threads draw with it
        return new Drawn(layer, path);
    }

    static void DrawSilhouette(SKCanvas canvas, Drawn[] layers, SKColor color, SKPaint paint)
    {
        paint.Color = color;
        foreach (var (layer, path) in layers.Where(l => !l.Layer.IsFlat))
        {
            paint.Style = layer.Line > 0 ? SKPaintStyle.Stroke : SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = layer.Line + 2 * Outline;
            canvas.DrawPath(path, paint);
        }
    }

    static void DrawLayer(SKCanvas canvas, Layer layer, SKPath path, SKColor ink, SKPaint paint)
    {
        paint.Style = SKPaintStyle.Stroke;
        if (layer.Line > 0)
        {
            (paint.StrokeWidth, paint.Color) = (layer.Line, layer.Color);
            canvas.DrawPath(path, paint);
            return;
        }
        // The fill that follows covers the inner half of this stroke, so 2.5 of its 5 units
        // remain, separating the part from those beneath it.
        if (!layer.IsFlat)
        {
            (paint.StrokeWidth, paint.Color) = (InnerLine, ink);
            canvas.DrawPath(path, paint);
        }
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, layer.Color);
        canvas.DrawPath(path, paint);
        if (!layer.IsFlat)
            DrawVolume(canvas, path, layer.Color, paint);
    }

    /// <summary>Shade and shine: the path minus the same path moved a little.</summary>
    static void DrawVolume(SKCanvas canvas, SKPath path, SKColor color, SKPaint paint)
    {
        // A copy, because Transform works in place and path belongs to the shared dictionary.
        using var moved = new SKPath(path);
        // A disc of radius 42 gives 84 * 0.12 = 10.08, limited to 8; one of radius 8 gives 1.92,
        // raised to 2.
        var depth = Math.Clamp(Math.Min(path.TightBounds.Width, path.TightBounds.Height) * 0.12f, 2, 8);
        moved.Transform(SKMatrix.CreateTranslation(-depth * 0.7f, -depth));
        DrawDifference(color == White ? SnowShade.Mix(Lilac, 0.25f) : color.Shade(0.2f));
        if (color == White || depth < 3)
            return;
        // This adds to the first move: -0.7 + 1.3 = 0.6 and -1 + 1.75 = 0.75 of depth, so the copy
        // now lies to the lower right and the strip left over is at the upper left.
        moved.Transform(SKMatrix.CreateTranslation(depth * 1.3f, depth * 1.75f));
        DrawDifference(White.Fade(0.42f));

        void DrawDifference(SKColor shade)
        {
            // Drawn as a filled area, which relies on the Fill style DrawLayer has just set on the
            // paint.
            using var part = path.Op(moved, SKPathOp.Difference);
            paint.Color = shade;
            if (part != null)
                canvas.DrawPath(part, paint);
        }
    }
}
