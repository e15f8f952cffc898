/*
 * Turns a one-line description into a sprite. Paint splits it at the spaces, finds each layer's
 * drawing function by the letter before the colon, and lets it paint over the layers before it.
 * Every layer gets a Words of its own, which hands out the values after the colon one by one.
 * Since reading a value moves on to the next, the order in which a function reads is the format of
 * its layer.
 */
using System.Globalization;
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Rankings.Countries;

/// <summary>
/// Paints flags from their descriptions in "flags": layers such as <c>h:r,w,r</c> (stripes), <c>o:30,20,12,r</c> (a disc) or
/// <c>s:30,20,7,y</c> (a star), one above the other, on a field of 60 by 40.
/// </summary>
static class FlagPainter
{
    public const float Width = 60, Height = 40;
    const float Corner = 5;

    delegate void Layer(SKCanvas canvas, Words words);

    /// <summary>
    /// Arguments are evaluated from left to right, so each row spells out its layer's values in
    /// order. "s:30,20,7,y" reads the point (30, 20), the size 7 and yellow; then nothing is left,
    /// and Or gives 5 points and no turn. Swapping two arguments here changes the meaning of the
    /// descriptions that use the layer.
    /// </summary>
    static readonly Dictionary<string, Layer> Layers = new()
    {
        ["h"] = (canvas, words) => Stripes(canvas, words, upright: false),
        ["v"] = (canvas, words) => Stripes(canvas, words, upright: true),
        ["r"] = (canvas, words) => canvas.DrawRect(words.Number, words.Number, words.Number, words.Number, words.Fill),
        ["o"] = (canvas, words) => canvas.DrawCircle(words.Point, words.Number, words.Fill),
        ["d"] = (canvas, words) => FlagShapes.Oval(canvas, words.Point, words.Number, words.Number, words.Fill),
        ["p"] = (canvas, words) => FlagShapes.Polygon(canvas, words.Fill, words.Rest),
        ["t"] = (canvas, words) => FlagShapes.Polygon(canvas, words.Fill, [0, 0, words.Or(26), Height / 2, 0, Height]),
        ["l"] = (canvas, words) => FlagShapes.Line(canvas, words.Pen, words.Point, words.Point),
        ["x"] = (canvas, words) => FlagShapes.Saltire(canvas, words.Pen),
        ["+"] = (canvas, words) => FlagShapes.Cross(canvas, words.Pen, words.Point),
        ["j"] = (canvas, words) => FlagShapes.SmallCross(canvas, words.Point, words.Number, words.Fill),
        ["g"] = (canvas, words) => canvas.DrawCircle(words.Point, words.Number, words.WideFill),
        ["a"] = (canvas, words) => FlagShapes.Arc(canvas, words.Point, words.Number, words.WideFill, words.Number, words.Number),
        ["c"] = (canvas, words) => FlagShapes.Crescent(canvas, words.Point, words.Number, words.Fill, words.Number, words.Number),
        ["s"] = (canvas, words) => FlagShapes.Star(canvas, words.Point, words.Number, words.Fill, (int)words.Or(5),
            turn: words.Or(0)),
        ["n"] = (canvas, words) => FlagShapes.Star(canvas, words.Point, words.Number, words.Fill, (int)words.Number,
            words.Number),
        ["k"] = (canvas, words) => FlagShapes.StarRing(canvas, words.Point, words.Number, (int)words.Number, words.Number,
            words.Fill, words.Or(0), words.Or(360)),
        ["*"] = (canvas, words) => FlagShapes.StarField(canvas, words.Box, (int)words.Number, (int)words.Number, words.Number,
            words.Fill),
        ["i"] = (canvas, words) => FlagShapes.Hexagram(canvas, words.Point, words.Number, words.WideFill),
        ["w"] = (canvas, words) => FlagShapes.Pentagram(canvas, words.Point, words.Number, words.WideFill),
        ["m"] = (canvas, words) => FlagShapes.Checkers(canvas, words.Box, (int)words.Number, words.Fill, words.Fill),
        ["e"] = (canvas, words) => FlagShapes.Shield(canvas, words.Point, words.Number, words.Fill, words.Fill),
        ["f"] = (canvas, words) => FlagShapes.Figure(canvas, words.Text, words.Point, words.Number, words.Fill),
        ["u"] = (canvas, words) => FlagShapes.UnionJack(canvas, words.Box),
        ["y"] = (canvas, words) => FlagShapes.Taegeuk(canvas, words.Point, words.Number, words.Fill),
        ["b"] = (canvas, words) => FlagShapes.Trigram(canvas, words.Point, words.Text, words.Number),
    };

    /// <summary>With round corners and a fine edge; a flag that is no rectangle has only its own.</summary>
    public static Sprite Paint(string description) => Sprite.Draw(Width, Height, canvas =>
    {
        // The mark "z:" must come first and stand as a word of its own, as in "z:
        // p:r,0,0,60,20,0,40". It has no entry in Layers, which is why the loop below leaves it
        // out.
        var isRectangle = !description.StartsWith("z:");
        var field = new SKRoundRect(new(0, 0, Width, Height), Corner);
        // Set before the layers, so that whatever they paint beyond the round corners is cut off.
        if (isRectangle)
            canvas.ClipRoundRect(field, antialias: true);
        // A layer with an unknown letter or without a colon throws.
        foreach (var layer in description.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(layer => layer != "z:"))
            Layers[layer[..layer.IndexOf(':')]](canvas, new Words(layer[(layer.IndexOf(':') + 1)..]));
        if (!isRectangle)
            return;
        // Drawn last, or the layers would cover it. Half of its width of 2 falls outside the
        // clipped field, so a line of 1 remains.
        using var edge = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2,
            Color = Palette.Plum.Fade(0.3f)
        };
        canvas.DrawRoundRect(field, edge);
    });

    static void Stripes(SKCanvas canvas, Words words, bool upright)
    {
        // A share follows a star and is 1 if left out. "h:r,w*2,r" has the shares 1, 2 and 1, so
        // whole is 4 and the stripes are 10, 20 and 10 high.
        var stripes = words.All.Select(word => word.Split('*')).Select(parts =>
            (Color: Words.ColorOf(parts[0]), Share: parts.Length > 1 ? Words.NumberOf(parts[1]) : 1)).ToArray();
        var whole = stripes.Sum(stripe => stripe.Share);
        var place = 0f;
        foreach (var (color, share) in stripes)
        {
            // Not smoothed, unlike Fill: two soft edges at the same place would let the ground
            // shine through between the stripes.
            using var paint = new SKPaint { Color = color };
            var next = place + share / whole;
            canvas.DrawRect(upright ? new(place * Width, 0, next * Width, Height)
                : new SKRect(0, place * Height, Width, next * Height), paint);
            place = next;
        }
    }
}

/// <summary>The values of one layer, taken one after the other.</summary>
sealed class Words(string text)
{
    /// <summary>
    /// Capitals count: "b" and "B" are two different blues.
    /// </summary>
    static readonly Dictionary<string, string> Colors = new()
    {
        ["r"] = "#D21034", ["w"] = "#FFFFFF", ["k"] = "#1C1C1C", ["y"] = "#FCD116", ["g"] = "#0A8A3A", ["b"] = "#0039A6",
        ["B"] = "#00247D",
        ["l"] = "#6CACE4", ["o"] = "#F2A800",
    };

    /// <summary>
    /// Index of the value to be read next. Text moves it, and so does whatever reads through Text,
    /// even a look in the debugger; reading past the last value throws.
    /// </summary>
    int _next;

    /// <summary>
    /// The whole list, whatever has been read already; Stripes uses it and leaves _next alone.
    /// </summary>
    public string[] All { get; } = text.Split(',');
    public string Text => All[_next++];
    public float Number => NumberOf(Text);
    public SKPoint Point => new(Number, Number);
    /// <summary>
    /// Left, top, width and height, in this order; not two corners.
    /// </summary>
    public SKRect Box => SKRect.Create(Number, Number, Number, Number);
    public SKPaint Fill => new() { IsAntialias = true, Color = ColorOf(Text) };

    /// <summary>A colour, then a width.</summary>
    public SKPaint Pen => Drawn(ColorOf(Text), Number);

    /// <summary>A width, then a colour.</summary>
    public SKPaint WideFill
    {
        get
        {
            // Kept in a variable because Drawn takes the colour first: read straight into the
            // call, the values would be taken in the wrong order.
            var width = Number;
            return Drawn(ColorOf(Text), width);
        }
    }

    /// <summary>
    /// Doesn't move _next, so it has to be the last thing a layer reads. After the colour in
    /// "p:r,0,0,60,20,0,40" it gives six numbers, which are three corners.
    /// </summary>
    public float[] Rest => [.. All[_next..].Select(NumberOf)];

    /// <summary>What may be left out.</summary>
    public float Or(float usual) => _next < All.Length ? Number : usual;

    static SKPaint Drawn(SKColor color, float width) =>
        new() { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width };

    /// <summary>
    /// A word that isn't in Colors is parsed as it stands, so a description may also give a colour
    /// as "#D21034"; anything unreadable throws.
    /// </summary>
    public static SKColor ColorOf(string word) => SKColor.Parse(Colors.GetValueOrDefault(word, word));
    /// <summary>
    /// The invariant culture reads "0.5" alike on every computer, also where a comma is the decimal
    /// sign.
    /// </summary>
    public static float NumberOf(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
