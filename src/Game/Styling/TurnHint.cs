/*
 * Builds the template of a swaying arrow, which other code instantiates by the Template name. Look
 * lays out the object and starts its movement, and Paint draws the arrow whenever the sprite needs
 * its picture.
 */
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Styling;

/// <summary>A bent arrow round her feet that sways: turn me!</summary>
static class TurnHint
{
    public const string Template = "character_rotate_arrow";

    const float Width = 300, Height = 84, Sway = 16;

    const string Arrow = "M14 22 Q150 96 286 22 M14 22 L18 46 M14 22 L40 20 M286 22 L282 46 M286 22 L260 20";

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(Width, Height).At(Corner.Bottom, 0, 38);
        var arrow = Ui.Picture(root, "Arrow", Sprites.ToFit("turn hint", Palette.White, Paint, 8), Width,
            Height).Object.At(-Sway, 0);
        // It starts at -16 and moves by 32 to +16, so the sway stays centred on the root.
        Tween.MoveArea(arrow, arrow.Area.Position + new Vector3(2 * Sway, 0, 0), 0.8f).With(Ease.InOutSine)
            .Repeat(-1, backAndForth: true);
        root.Appear(after: 3.5f);   // when she has been seen
    }

    static void Paint(SKCanvas canvas, Vector2 size, SKColor color)
    {
        // The path is written in units of 300 by 84; a canvas of 600 by 168 draws it doubled.
        canvas.Scale(size.X / Width, size.Y / Height);
        using var path = SKPath.ParseSvgPathData(Arrow);
        using var line = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round
        };
        // The order matters: the wide plum line lies below, and the narrower one leaves (17 - 10)
        // / 2 = 3.5 of it as a rim on each side.
        foreach (var (shade, width) in new[] { (Palette.Plum.Fade(0.55f), 17f), (color, 10f) })
        {
            (line.Color, line.StrokeWidth) = (shade, width);
            canvas.DrawPath(path, line);
        }
    }
}
