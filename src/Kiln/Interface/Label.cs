namespace Kiln;

/// <summary>
/// Text in its rectangle. It knows the marks <c>&lt;b&gt;</c>, <c>&lt;i&gt;</c>, <c>&lt;color=name or #rrggbb&gt;</c> and
/// <c>&lt;size=n&gt;</c>, closed by <c>&lt;/...&gt;</c>; anything else shows as written.
/// </summary>
public class Label : Widget
{
    /// <summary>What the finished drawing was made from.</summary>
    readonly record struct Source(string Text, TextStyle Style, Vector2 Room, Color Color, float Pixels);

    Source _source;
    Drawn? _drawn;
    Rect _drawnRect;

    public string Text { get; set; } = "";
    public TextStyle Style { get; set; } = new();

    /// <summary>Free room at the left, top, right and bottom.</summary>
    public Vector4 Margins { get; set; }

    /// <summary>What the text takes at its full size: wrapped to the present width if the style wraps.</summary>
    public Vector2 PreferredSize => Measure(Room.X) + Borders;

    /// <summary>What the text takes when it isn't wrapped, with the margins.</summary>
    public float WidthOfLine => WidthOfText + Borders.X;
    public float WidthOfText => Measure(float.MaxValue).X;

    /// <summary>Whether the text finds room with letters that are at least this part of their size.</summary>
    public bool Fits(float leastScale)
    {
        var block = TextBlock.Lay(Text, Style, Room);
        return block.Scale >= leastScale && block.Width <= Room.X + 1 && block.Height <= Room.Y + block.LineStep * 0.2f;
    }

    Vector2 Borders => new(Margins.X + Margins.Z, Margins.Y + Margins.W);
    Vector2 Room => Vector2.Max(Object.Area.Size - Borders, new(1));

    internal Vector2 Measure(float width)
    {
        var block = TextBlock.Lay(Text, Style with { Shrink = false }, new(width, float.MaxValue));
        return new(MathF.Ceiling(block.Width), MathF.Ceiling(block.Height));
    }

    internal override Rect Reach
    {
        get
        {
            var area = Object.Area.Rect;
            var (min, max) = (Vector2.Min(area.Min, _drawnRect.Min), Vector2.Max(area.Max, _drawnRect.Max));
            return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    /// <summary>Letters without an outline are drawn white and tinted, so that a change of colour costs nothing.</summary>
    bool IsTinted => Style is { Outline: 0, Feet: null } && Style.ShadowColor.A == 0 && !Text.Contains('<');

    internal override void Paint(QuadBatch batch, in WidgetPainter painter, float pixels)
    {
        if (Text.Length == 0)
            return;
        var now = new Source(Text, Style, Room, IsTinted ? Color.White : Color.WithAlpha(1), pixels);
        if (_drawn is not { IsGone: false } || !IsSame(now, _source))
        {
            _source = now;
            Draw(now);
        }
        _drawn!.LastUsed = Clock.Frame;
        var texture = new Vector2(_drawn.Texture.Width, _drawn.Texture.Height);
        var from = new Vector2(_drawn.Box.X, _drawn.Box.Y);
        var to = from + _drawnRect.Size * pixels;
        (IsTinted ? painter : painter.Untinted)
            .Quad(_drawnRect, new Vector2(from.X, to.Y) / texture, new Vector2(to.X, from.Y) / texture,
            batch.Use(_drawn.Texture, Material));
    }

    static bool IsSame(in Source a, in Source b) =>
        ReferenceEquals(a.Style, b.Style) && a.Text == b.Text && a.Room == b.Room && a.Color == b.Color && a.Pixels == b.Pixels;

    void Draw(Source source)
    {
        var block = TextBlock.Lay(source.Text, source.Style, source.Room);
        var painter = new TextPainter(block, source.Style, source.Color);
        // Whole pixels from the rectangle's upper left corner, where the drawing will lie.
        var corner = new Vector2(Object.Area.Rect.X + Margins.X, Object.Area.Rect.Max.Y - Margins.Y);
        var reach = painter.Reach(source.Room);
        var left = MathF.Floor(reach.Left * source.Pixels);
        var top = MathF.Floor(reach.Top * source.Pixels);
        var (width, height) = ((int)(MathF.Ceiling(reach.Right * source.Pixels) - left),
            (int)(MathF.Ceiling(reach.Bottom * source.Pixels) - top));
        _drawn = Atlas.Main.Draw(width, height, sheet => painter.Draw(sheet, source.Room, source.Pixels, new(left, top)), _drawn);
        _drawnRect = new Rect(corner.X + left / source.Pixels, corner.Y - (top + height) / source.Pixels, width / source.Pixels,
            height / source.Pixels);
    }

    protected override void OnDestroyed() => Atlas.Main.Free(_drawn);
}
