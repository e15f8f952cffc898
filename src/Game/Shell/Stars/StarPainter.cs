/*
 * Paints two pictures with Skia: a glossy five-tipped star, and a glowing background with beams.
 * Paint builds the star in layers, from the dark side up to the gleam, so the order of its calls
 * decides what covers what. The star's measures are shares of size, half the sprite's width, so
 * its proportions hold at any size. Star and Corner give sharp outlines; Fill rounds them only
 * while drawing.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Shell.Stars;

/// <summary>The star that she has won, thick, soft and glossy like a sweet; and the light of her great moment.</summary>
static class StarPainter
{
    const int Tips = 5, Beams = 16;

    /// <summary>
    /// Paint brings its own colours, so the one handed to the painter is dropped.
    /// </summary>
    public static Sprite Sprite =>
        Sprites.ToFit("won star", Palette.Yellow, (canvas, size, _) =>
        Paint(canvas, new(size.X / 2, size.Y / 2), size.X / 2), 20);

    /// <summary>Light comes from its middle and reaches all corners of the window.</summary>
    public static Sprite Stage => Sprites.ToFit("star's stage", Palette.Violet, PaintStage, 0, isSoft: true);

    static void PaintStage(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var from = new SKPoint(size.X / 2, size.Y / 2);
        var far = MathF.Max(Screen.Width, Screen.Height);
        using (var light = Brush.Glow(from, far * 0.9f, Palette.Yellow.Mix(Palette.Pink, 0.3f),
            Palette.Pink.Mix(Palette.Violet, 0.15f), color.Mix(Palette.Rose, 0.35f), color, color.Shade(0.2f), color.Shade(0.5f)))
            canvas.DrawRect(0, 0, size.X, size.Y, light);
        using var beams = new SKPathBuilder();
        for (var i = 0; i < Beams; i++)
        {
            // Each beam is a triangle 0.48 of a step wide: with 16 beams a step is 22.5 degrees,
            // of which 10.8 are lit.
            beams.MoveTo(from);
            beams.LineTo(Beyond(i - 0.24f));
            beams.LineTo(Beyond(i + 0.24f));
            beams.Close();
        }
        canvas.Shape(beams.Detach(), Brush.Glow(from, far, Palette.White.Fade(0.30f), Palette.White.Fade(0.12f),
            Palette.White.Fade(0.05f), Palette.White.Fade(0.02f)));

        SKPoint Beyond(float beam)
        {
            var (sin, cos) = MathF.SinCos(beam * MathF.Tau / Beams + 0.1f);
            return new(from.X + 2 * far * cos, from.Y + 2 * far * sin);
        }
    }

    static void Paint(SKCanvas canvas, SKPoint middle, float size)
    {
        // A star reaches a full radius up but only cos 36 degrees, about 0.81 of it, down. This
        // shift and the side below it even that out: the sharp outline runs from 0.93 of size
        // above the middle to 0.89 below.
        var up = new SKPoint(middle.X, middle.Y + size * 0.04f);
        var edge = Palette.Amber.Shade(0.12f).Mix(Palette.Red, 0.12f);
        using var side = Star(new(up.X, up.Y + size * 0.07f), size * 0.97f);
        using var body = Star(up, size * 0.97f);
        using var face = Star(new(up.X, up.Y - size * 0.015f), size * 0.76f);
        Fill(canvas, side, size, edge, edge.Shade(0.18f));
        Fill(canvas, body, size, Palette.Amber.Mix(Palette.Yellow, 0.35f), Palette.Amber.Mix(Palette.Coral, 0.15f));
        Fill(canvas, face, size, Palette.Yellow.Mix(new(0xFF, 0xF0, 0x60), 0.75f), Palette.Yellow);
        canvas.Save();
        // The soft line is drawn a little higher than the face, so the clip leaves it mainly along
        // the lower edges. Restore must come before the gleam, or that would be clipped too.
        canvas.ClipPath(face, antialias: true);
        Blur(canvas, face, size, Palette.Amber.Fade(0.55f), new(0, -size * 0.05f));
        canvas.Restore();
        Gleam(canvas, up, size);
    }

    /// <summary>A soft line inside the lower edge: the face bulges.</summary>
    static void Blur(SKCanvas canvas, SKPath shape, float size, SKColor color, SKPoint by)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.05f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = size * 0.1f,
            MaskFilter = blur,
        };
        canvas.Translate(by);
        canvas.DrawPath(shape, paint);
        canvas.Translate(-by.X, -by.Y);
    }

    static void Gleam(SKCanvas canvas, SKPoint middle, float size)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.012f);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.White.Fade(0.85f), MaskFilter = blur };
        canvas.Save();
        // Turned about its own middle, the oval stays in place and lies nearly along the left edge
        // of the upper tip. The dot is drawn after Restore, or it would be turned away as well.
        canvas.RotateDegrees(-62, middle.X - size * 0.15f, middle.Y - size * 0.36f);
        canvas.DrawOval(middle.X - size * 0.15f, middle.Y - size * 0.36f, size * 0.13f, size * 0.045f, paint);
        canvas.Restore();
        canvas.DrawCircle(middle.X - size * 0.29f, middle.Y - size * 0.2f, size * 0.035f, paint);
    }

    static void Fill(SKCanvas canvas, SKPath shape, float size, SKColor top, SKColor bottom)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, shape.Bounds.Top), new(0, shape.Bounds.Bottom), [top, bottom],
            SKShaderTileMode.Clamp);
        // A share of the whole star, not of this shape, so side, body and face get the same
        // rounding.
        using var round = SKPathEffect.CreateCorner(size * 0.22f);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader, PathEffect = round };
        canvas.DrawPath(shape, paint);
    }

    static SKPath Star(SKPoint middle, float radius)
    {
        using var path = new SKPathBuilder();
        // Even numbers are tips, odd ones the notches between them. The caller owns the returned
        // path and disposes of it, as Paint does.
        path.AddPoly([.. Enumerable.Range(0, 2 * Tips).Select(i => Corner(middle, i % 2 == 0 ? radius : radius * 0.56f, i))],
            close: true);
        return path.Detach();
    }

    static SKPoint Corner(SKPoint middle, float radius, int number)
    {
        // Number 0 points straight up, since y grows downwards, and each next one lies 36 degrees
        // further clockwise; 5 is the notch straight below.
        var (sin, cos) = MathF.SinCos(number * MathF.PI / Tips);
        return new(middle.X + radius * sin, middle.Y - radius * cos);
    }
}
