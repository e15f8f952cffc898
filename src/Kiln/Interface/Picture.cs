/*
 * Paints rectangles in the interface from a sprite, a plain colour or a live texture.
 * Picture.Paint chooses the source: a sprite's own texture, no sprite at all, or a drawing that
 * the sprite supplies for the current size and pixels. The first two and borderless drawings go
 * through FilledPart, which cuts them by Fill and FillAmount; drawings with a border go through
 * NineParts, which doesn't look at the filling. LivePicture has no filling and paints one quad.
 */
namespace Kiln;

public enum Fill
{
    Whole,
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>Shows a sprite in its rectangle; a sprite with a border stretches in nine parts.</summary>
public class Picture : Widget
{
    float _fillAmount = 1;

    /// <summary>Without one the rectangle is filled with the colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>From the left, from below or round the middle from the top.</summary>
    public Fill Fill { get; set; }

    /// <summary>Kept in 0 to 1.</summary>
    public float FillAmount { get => _fillAmount; set => _fillAmount = Math.Clamp(value, 0, 1); }
    /// <summary>
    /// Matters for a radial filling alone; OnEdge mirrors the direction by it.
    /// </summary>
    public bool Clockwise { get; set; } = true;

    /// <summary>So much of the far end moves along with the edge of a horizontal filling: round ends stay round.</summary>
    public float MovingEnd { get; set; }

    /// <summary>
    /// Sets the size once, so call it again after changing Sprite. Without a sprite the area stays
    /// as it is.
    /// </summary>
    public void UseSpriteSize()
    {
        if (Sprite != null)
            Object.Area.SetSize(Sprite.Size.X, Sprite.Size.Y);
    }

    /// <summary>
    /// The area widened by the sprite's bleed on all four sides. Drawings are painted into this
    /// larger rectangle, because their texture includes the bleed.
    /// </summary>
    internal override Rect Reach
    {
        get
        {
            var area = Object.Area.Rect;
            if (Sprite is not { Bleed: > 0 })
                return area;
            // A drawing that stretches as a whole stretches its bleed too: 4 on a sprite 100 wide
            // shown at 200 becomes 8. One that fits any size or has a border keeps it unscaled.
            var bleed = new Vector2(Sprite.Bleed)
                * (Sprite.FitsAnySize || Sprite.Border > 0 ? Vector2.One : area.Size / Sprite.Size);
            return new(area.X - bleed.X, area.Y - bleed.Y, area.Width + 2 * bleed.X, area.Height + 2 * bleed.Y);
        }
    }

    internal override void Paint(QuadBatch batch, in WidgetPainter painter, float pixels)
    {
        var area = Object.Area.Rect;
        if (area.Width <= 0 || area.Height <= 0)
            return;
        if (Sprite?.Texture is { } texture)
        {
            FilledPart(painter, area, new(0, 0), new(1, 1), batch.Use(texture.Gpu, Material));
        }
        else if (Sprite == null)
        {
            FilledPart(painter, area, default, default, batch.Use(null, Material));
        }
        else
        {
            var drawn = Sprite.At(area.Size, pixels);
            drawn.LastUsed = Clock.Frame;
            var unit = batch.Use(drawn.Texture, Material);
            if (Sprite.Border > 0)
                NineParts(painter, drawn, unit);
            else
                FilledPart(painter, Reach, Uv(drawn, new(0, 1)), Uv(drawn, new(1, 0)), unit);
        }
    }

    /// <summary>A place in the texture by shares of the drawing, from its upper left.</summary>
    static Vector2 Uv(Drawn drawn, Vector2 share) =>
        (new Vector2(drawn.Box.X, drawn.Box.Y) + drawn.Extent * share) / new Vector2(drawn.Texture.Width, drawn.Texture.Height);

    void NineParts(in WidgetPainter painter, Drawn drawn, float unit)
    {
        var whole = Reach;
        var sprite = Sprite!.Size + new Vector2(2 * Sprite.Bleed);
        var border = Sprite.Border + Sprite.Bleed;
        // Shrinks the corners when two of them don't fit the shorter side, so that the parts never
        // overlap. A border of 20 in a height of 30 gives 30 / 40 = 0.75, so corners of 15 and a
        // middle row without height, which is skipped below.
        var small = Math.Min(1, Math.Min(whole.Width, whole.Height) / (2 * border));
        Span<float> xs = [whole.X, whole.X + border * small, whole.Max.X - border * small, whole.Max.X];
        Span<float> ys = [whole.Max.Y, whole.Max.Y - border * small, whole.Y + border * small, whole.Y];
        // Measured with the unshrunk border, so small corners show their whole picture reduced,
        // not cropped. ys runs downwards from the top because vs counts from the drawing's upper
        // edge; the two must stay in step.
        Span<float> us = [0, border / sprite.X, 1 - border / sprite.X, 1], vs = [0, border / sprite.Y, 1 - border / sprite.Y, 1];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var part = new Rect(xs[column], ys[row + 1], xs[column + 1] - xs[column], ys[row] - ys[row + 1]);
                if (part.Width > 0 && part.Height > 0)
                    painter.Quad(part, Uv(drawn, new(us[column], vs[row + 1])), Uv(drawn, new(us[column + 1], vs[row])), unit);
            }
    }

    /// <summary>
    /// uvFrom belongs to the lower left corner of the rectangle and uvTo to the upper right,
    /// whichever way the texture runs.
    /// </summary>
    void FilledPart(in WidgetPainter painter, Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit)
    {
        if (Fill == Fill.Whole || _fillAmount >= 1)
        {
            painter.Quad(rect, uvFrom, uvTo, unit);
            return;
        }
        if (_fillAmount <= 0)
            return;
        if (Fill == Fill.Radial)
        {
            Wedges(painter, rect, uvFrom, uvTo, unit);
            return;
        }
        if (Fill == Fill.Horizontal && MovingEnd > 0)
        {
            WithMovingEnd(painter, rect, uvFrom, uvTo, unit);
            return;
        }
        var share = Fill == Fill.Horizontal ? new Vector2(_fillAmount, 1) : new Vector2(1, _fillAmount);
        // Rectangle and texture are cut by the same share, so the picture is cropped, not
        // squeezed: 0.25 of a width of 200 shows the first quarter of the texture on 50 units.
        var size = rect.Size * share;
        painter.Quad(new Rect(rect.X, rect.Y, size.X, size.Y), uvFrom, uvFrom + (uvTo - uvFrom) * share, unit);
    }

    void WithMovingEnd(in WidgetPainter painter, Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit)
    {
        // Each end gets at most half the width, and the edge stays at least two ends from the
        // left, so even a tiny filling keeps both ends whole. With width 200, MovingEnd 10 and
        // half filled, the first quad shows 0 to 90 of the picture and the second puts its last 10
        // at 90 to 100.
        var end = MathF.Min(MovingEnd, rect.Width / 2);
        var edge = MathF.Max(rect.Width * _fillAmount, 2 * end);
        Vector2 Uv(float x, float y) => uvFrom + (uvTo - uvFrom) * new Vector2(x / rect.Width, y);
        painter.Quad(new Rect(rect.X, rect.Y, edge - end, rect.Height), uvFrom, Uv(edge - end, 1), unit);
        painter.Quad(new Rect(rect.X + edge - end, rect.Y, end, rect.Height), Uv(rect.Width - end, 0), uvTo, unit);
    }

    /// <summary>From the top round the middle, an eighth at a time.</summary>
    void Wedges(in WidgetPainter painter, Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit)
    {
        Span<Vector2> points = stackalloc Vector2[3];
        // Corners lie at odd eighths, so with these steps no wedge spans one and each outer side
        // is straight. An amount of 0.3 gives wedges to 0.125, 0.25 and 0.3.
        for (var from = 0f; from < _fillAmount; from += 0.125f)
        {
            points[0] = rect.Center;
            points[1] = OnEdge(rect, from);
            points[2] = OnEdge(rect, Math.Min(from + 0.125f, _fillAmount));
            painter.Polygon(points, rect, uvFrom, uvTo, unit);
        }
    }

    /// <summary>
    /// Dividing by the longer component pushes the direction from the circle onto a square, which
    /// is then stretched to the rectangle. A share of 0.125 gives (1, 1), the upper right corner
    /// when clockwise, whatever the proportions.
    /// </summary>
    Vector2 OnEdge(Rect rect, float share)
    {
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        var way = new Vector2(Clockwise ? sin : -sin, cos);
        return rect.Center + way / MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) * rect.Size / 2;
    }
}

/// <summary>Shows a texture as it is now, or a part of it.</summary>
public class LivePicture : Widget
{
    public Texture? Texture { get; set; }

    /// <summary>Shares of the texture.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    /// <summary>
    /// Part's corners serve as texture coordinates: (0, 0, 0.5, 1) shows the left half.
    /// </summary>
    internal override void Paint(QuadBatch batch, in WidgetPainter painter, float pixels)
    {
        if (Texture.Exists())
            painter.Quad(Object.Area.Rect, Part.Min, Part.Max, batch.Use(Texture.Gpu, Material));
    }
}
