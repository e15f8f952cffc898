using SkiaSharp;

namespace Kiln;

/// <summary>Draws a block of text with its shadow, outline and colours; y runs down from the upper edge of its room.</summary>
sealed class TextPainter(TextBlock block, TextStyle style, Color color)
{
    float Outline => style.Outline * block.Scale;

    float Left(int line, Vector2 room) => style.Align switch
    {
        Align.Left => 0,
        Align.Right => room.X - block.LineWidths[line],
        _ => (room.X - block.LineWidths[line]) / 2,
    };

    float Top(Vector2 room) => (room.Y - block.Height) * (1 - style.Upright);

    /// <summary>Everything that is painted, generously.</summary>
    public SKRect Reach(Vector2 room)
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        for (var line = 0; line < block.LineWidths.Count; line++)
        {
            left = Math.Min(left, Left(line, room));
            right = Math.Max(right, Left(line, room) + block.LineWidths[line]);
        }
        var more = Outline + style.Size * 0.22f;
        var shadow = style.ShadowColor.A > 0 ? style.Shadow : default;
        return new SKRect(left - more + Math.Min(0, shadow.X), Top(room) - more - Math.Max(0, shadow.Y),
            right + more + Math.Max(0, shadow.X), Top(room) + block.Height + more - Math.Min(0, shadow.Y));
    }

    public void Draw(SKCanvas canvas, Vector2 room)
    {
        var runs = block.Runs.ConvertAll(run => (Run: run, Path: Place(run, room)));
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        if (style.ShadowColor.A > 0)
        {
            canvas.Save();
            canvas.Translate(style.Shadow.X * block.Scale, -style.Shadow.Y * block.Scale);
            Pass(canvas, runs, paint, _ => style.ShadowColor, Outline);
            canvas.Restore();
        }
        if (Outline > 0)
            Pass(canvas, runs, paint, _ => style.OutlineColor, Outline);
        Pass(canvas, runs, paint, run => run.Color ?? color, 0);
        foreach (var (_, path) in runs)
            path.Dispose();
    }

    SKPath Place(TextRun run, Vector2 room)
    {
        var baseline = Top(room) + (run.Line + 0.5f) * block.LineStep + run.Font.Middle * run.Size;
        var path = run.Font.Outline(run.Text, run.Size, run.Bold);
        path.Transform(SKMatrix.CreateTranslation(Left(run.Line, room) + run.X, baseline));
        return path;
    }

    void Pass(SKCanvas canvas, List<(TextRun Run, SKPath Path)> runs, SKPaint paint, Func<TextRun, Color> colorOf, float growth)
    {
        foreach (var (run, path) in runs)
        {
            var c = colorOf(run);
            paint.Color = new SKColor((byte)(c.R * 255 + 0.5f), (byte)(c.G * 255 + 0.5f), (byte)(c.B * 255 + 0.5f), (byte)(c.A * 255 + 0.5f));
            paint.Style = growth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            paint.StrokeWidth = growth * 2;
            using var fade = growth == 0 && style.Feet is { } feet ? Fade(run, path, paint.Color, feet) : null;
            paint.Shader = fade;
            canvas.DrawPath(path, paint);
            paint.Shader = null;
        }
    }

    static SKShader Fade(TextRun run, SKPath path, SKColor top, Color feet)
    {
        var bottom = new SKColor((byte)(feet.R * 255), (byte)(feet.G * 255), (byte)(feet.B * 255), (byte)(feet.A * 255));
        var box = path.Bounds;
        return SKShader.CreateLinearGradient(new(0, box.Top + run.Size * 0.1f), new(0, box.Bottom), [top, bottom], SKShaderTileMode.Clamp);
    }
}
