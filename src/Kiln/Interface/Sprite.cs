using SkiaSharp;

namespace Kiln;

/// <summary>
/// On a static method that draws on an SKCanvas: registers it as a sprite under a resource path, with its size in canvas units.
/// It may run on any thread.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SpriteAttribute(string path, float width, float height) : Attribute
{
    public string Path => path;
    public float Width => width;
    public float Height => height;

    /// <summary>How far the unstretched border reaches in, for nine-part sprites.</summary>
    public float Border { get; set; }
}

/// <summary>
/// A picture for widgets: drawn by code once for each size in which the screen shows it, or taken from a texture.
/// </summary>
public class Sprite : EngineObject
{
    const float Blur = 1.04f;   // how much a finished drawing may be stretched
    const float SoftScale = 0.25f;

    readonly Action<SKCanvas, Vector2>? _draw;
    readonly List<(int Width, int Height, Drawn Picture)> _drawn = [];

    Sprite(Vector2 size, Action<SKCanvas, Vector2>? draw) => (Size, _draw) = (size, draw);

    public Vector2 Size { get; }

    /// <summary>How far the unstretched border reaches in; 0: it stretches as a whole.</summary>
    public float Border { get; private init; }

    /// <summary>How far it paints beyond its rectangle, for shadows and glows.</summary>
    public float Bleed { get; private init; }

    /// <summary>It is drawn anew for every size, so that corners and patterns never stretch.</summary>
    internal bool FitsAnySize { get; private init; }

    /// <summary>
    /// Nothing but soft light: drawn at a quarter of its size and stretched, since large glows take long to paint.
    /// </summary>
    internal bool IsSoft { get; private init; }
    internal Texture? Texture { get; private init; }

    /// <summary>A sprite made by code at any time.</summary>
    public static Sprite Draw(float width, float height, Action<SKCanvas> draw, float border = 0, float bleed = 0) =>
        new(new(width, height), (canvas, _) => draw(canvas)) { Border = border, Bleed = bleed };

    /// <summary>One that is drawn for the very size in which it is shown: panels, buttons, ribbons.</summary>
    /// <param name="draw">Paints it, given its size.</param>
    /// <param name="bleed">How far it paints beyond its rectangle.</param>
    /// <param name="isSoft">It has no edges, only light that fades: a quarter of the pixels each way is enough.</param>
    public static Sprite DrawToFit(Action<SKCanvas, Vector2> draw, float bleed = 0, bool isSoft = false) =>
        new(new(100), draw) { Bleed = bleed, FitsAnySize = true, IsSoft = isSoft };

    public static Sprite From(Texture texture) => new(new(texture.Width, texture.Height), null) { Texture = texture };

    /// <summary>As a picture in memory: for particles, signs in the scene, files.</summary>
    public Texture ToTexture(float scale = 1)
    {
        if (Texture != null)
            return Texture;
        var size = Size * scale;
        using var bitmap = new SKBitmap(
            new SKImageInfo((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        _draw!(canvas, Size);
        return Texture.From(bitmap);
    }

    /// <summary>Ready to be shown in <paramref name="shown"/> units at so many pixels a unit.</summary>
    internal Drawn At(Vector2 shown, float pixelsPerUnit)
    {
        var size = FitsAnySize ? shown : Size;
        var stretch = FitsAnySize || Border > 0 ? 1 : Math.Max(shown.X / Size.X, shown.Y / Size.Y);
        var scale = pixelsPerUnit * Math.Max(stretch, 0.02f) * (IsSoft ? SoftScale : 1);
        var all = (size + new Vector2(2 * Bleed)) * scale;
        var (width, height) = ((int)MathF.Ceiling(all.X), (int)MathF.Ceiling(all.Y));
        return Known(width, height) ?? DrawNow(width, height, size, scale);
    }

    Drawn DrawNow(int width, int height, Vector2 size, float scale)
    {
        var drawn = Atlas.Main.Draw(width, height, sheet => sheet.Paint(canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(Bleed, Bleed);
            _draw!(canvas, size);
        }));
        drawn.Extent = (size + new Vector2(2 * Bleed)) * scale;
        _drawn.Add((width, height, drawn));
        return drawn;
    }

    /// <summary>A drawing that fits exactly, or nearly when the sprite may stretch.</summary>
    Drawn? Known(int width, int height)
    {
        Drawn? best = null;
        for (var i = _drawn.Count - 1; i >= 0; i--)
        {
            var (wide, high, drawn) = _drawn[i];
            if (drawn.IsGone)
                _drawn.RemoveAt(i);
            else if (wide == width && high == height)
                return drawn;
            else if (!FitsAnySize && width <= wide * Blur && width * Blur * Blur > wide)
                best = drawn;
        }
        return best;
    }
}
