/*
 * Draws a cake that shows an age as burning candles, or above twelve as written figures with a
 * flame over each. Build makes the picture, the label and twelve hidden candles once; after that
 * Show only switches and places them. The count it leaves in _burning tells OnFrame how many
 * flames to flicker. Candles and flames lie in two lists under the same index, so they must be
 * added together.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;
using static SnowTown.Look.Palette;

namespace SnowTown.Shell.AgeGate;

/// <summary>
/// A candle for each year: so the question is understood without words. Who is too old for that gets figures of wax.
/// </summary>
sealed class BirthdayCake : SceneComponent
{
    const int MostCandles = 12, MostInARow = 6;
    const float Width = 250, Height = 150, Top = 30;   // the middle of its icing above its own
    const float RowWidth = 150, RowDepth = 17;
    const float FigureWidth = 54, FigureFlame = 84;

    static readonly SKColor[] Colors = [Sky, Yellow, Mint, Lilac, Coral];

    readonly List<SceneObject> _candles = [];
    readonly List<Picture> _flames = [];
    Label _figures = null!;
    int _burning;

    public static BirthdayCake Build(SceneObject parent)
    {
        var cake = Ui.Picture(parent, "Cake", Sprites.ToFit("cake", Pink, Paint, 8), Width, Height).Object;
        return cake.Add<BirthdayCake>(c =>
        {
            c._figures = Ui.Text(cake, "Figures", "", Ui.OnColor(Rose, 88)).Sized(Width, 110).At(0, Top + 38);
            for (var i = 0; i < MostCandles; i++)
                c.AddCandle(i);
        });
    }

    /// <summary>Below one: not known yet.</summary>
    public void Show(int age, string figures)
    {
        // Up to 12 there is a candle for each year. From 13 on the length of the text counts
        // instead: "13" lights two flames, "80+" three. The text may have twelve characters at
        // most, since OnFrame uses the count as an index into the flames.
        var inWax = age > MostCandles;
        _figures.Text = inWax ? figures : age < 1 ? "?" : "";
        var count = inWax ? figures.Length : Math.Max(age, 0);
        for (var i = 0; i < MostCandles; i++)
        {
            _candles[i].ActiveSelf = i < count;
            if (i < count)
                Place(i, count, inWax);
        }
        // Must run before _burning takes the new count: only a growing number of years lets its
        // last candle appear.
        if (count > _burning && !inWax)
            _candles[count - 1].Appear();
        _burning = count;
    }

    void Place(int i, int count, bool inWax)
    {
        // Clear hides the stick but leaves its flame, a picture of its own, above the figure.
        // White brings the same stick back when years are counted again.
        _candles[i].Get<Picture>()!.Color = inWax ? Color.Clear : Color.White;
        if (inWax)
        {
            _candles[i].At((i - (count - 1) / 2f) * FigureWidth, Top + FigureFlame - 26);
            return;
        }
        // Seven candles give 3 behind and 4 in front. The front row is never the shorter one, so
        // the step below is taken from it: six in a row stand 150 / 5 = 30 apart, four stand 34.
        var back = count > MostInARow ? count / 2 : 0;   // these stand behind the others
        var (place, row) = i < back ? (i, back) : (i - back, count - back);
        var step = MathF.Min(34, RowWidth / MathF.Max(1, count - back - 1));
        // With eight candles the back row moves 8.5 to the right and the front row 8.5 to the
        // left. Rows of 3 and 4 are half a step apart already.
        var gap = back * 2 == count ? i < back ? 0.25f : -0.25f : 0;   // two rows of the same length would hide each other
        var x = (place - (row - 1) / 2f + gap) * step;
        _candles[i].At(x, Top + 24 + (back == 0 ? 0 : i < back ? RowDepth / 2 : -RowDepth / 2));
    }

    void AddCandle(int i)
    {
        var candle = Ui.Picture(Object, "Candle", Sprites.ToFit("candle", Colors[i % Colors.Length], PaintCandle, 3), 13, 52);
        _flames.Add(Ui.Picture(candle.Object, "Flame", Sprites.ToFit("flame", Amber, PaintFlame, 12), 18, 28).At(0, 39));
        candle.Object.ActiveSelf = false;
        _candles.Add(candle.Object);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _burning; i++)
        {
            // Two sines of different speed, shifted by the index, keep the flames out of step.
            // Their product stays between -1 and 1, so the height stays between 0.86 and 1.14.
            var flicker = MathF.Sin(Clock.RealNow * 11 + i * 2.3f) * MathF.Sin(Clock.RealNow * 4.7f + i);
            _flames[i].Transform.LocalScale = new(1 - 0.08f * flicker, 1 + 0.14f * flicker, 1);
            _flames[i].Transform.LocalAngles = new(0, 0, 5 * flicker);
        }
    }

    static void Paint(SKCanvas canvas, Vector2 size, SKColor color)
    {
        const string side = "M25 45 V115 Q25 138 125 138 Q225 138 225 115 V45 Z";
        const string icing = "M25 45 V66 Q25 84 39 84 Q52 84 54 72 Q58 60 66 74 Q70 102 84 102 Q98 102 100 80 Q104 68 112 80 Q116 92 128 92 Q140 92 144 80 " +
            "Q150 68 156 82 Q160 108 174 106 Q187 104 188 80 Q192 66 198 74 Q202 84 212 82 Q225 80 225 64 V45 Z";
        // From here on the drawing counts in units of 250 by 150, whatever size is asked for.
        canvas.Scale(size.X / Width, size.Y / Height);
        Oval(canvas, 122, 120, 19, Brush.Plain(White));
        Oval(canvas, 122, 120, 19, Brush.Line(Plum, 5));
        canvas.Shape(side, Brush.Line(Plum, 10));
        canvas.Shape(side, Brush.Fade(color.Tint(0.25f), color.Shade(0.08f), 45, 138));
        canvas.Shape(icing, Brush.Fade(White, Cream.Mix(color, 0.16f), 45, 108));
        Oval(canvas, 45, 100, 24, Brush.Line(Plum, 8));
        Oval(canvas, 45, 100, 24, Brush.Plain(White));
        Oval(canvas, 43, 88, 17, Brush.Plain(color.Tint(0.72f)));
        SKColor[] sprinkles = [Sky, Yellow, Mint, Violet, Coral];
        // The nine sprinkles follow a shallow bow, lowest in the middle; each odd one sits 9
        // higher.
        for (var i = 0; i < 9; i++)
            canvas.Disc(42 + i * 21, 116 + 8 * MathF.Sin(i * 0.39f) - i % 2 * 9, 4.5f,
                Brush.Plain(sprinkles[i % sprinkles.Length]));
    }

    /// <summary>
    /// Disposes the paint it is given, so each call needs a fresh one.
    /// </summary>
    static void Oval(SKCanvas canvas, float y, float width, float height, SKPaint paint)
    {
        canvas.DrawOval(Width / 2, y, width, height, paint);
        paint.Dispose();
    }

    static void PaintCandle(SKCanvas canvas, Vector2 size, SKColor color)
    {
        canvas.Scale(size.X / 13, size.Y / 52);
        canvas.Round(Brush.Box(-1, -1, 15, 54), 5, Brush.Plain(Plum));
        canvas.Round(Brush.Box(1.5f, 1.5f, 10, 49), 3, Brush.Plain(White));
        for (var y = 6; y < 50; y += 12)
            canvas.Shape($"M2 {y + 5} L11 {y}", Brush.Line(color, 5));
    }

    static void PaintFlame(SKCanvas canvas, Vector2 size, SKColor color)
    {
        canvas.Scale(size.X / 18, size.Y / 28);
        canvas.Disc(9, 16, 20, Brush.Glow(new(9, 16), 20, Yellow.Fade(0.55f), Yellow.Fade(0)));
        canvas.Shape("M9 0 Q18 13 16 20 Q14 28 9 28 Q4 28 2 20 Q0 13 9 0 Z", Brush.Fade(color, Coral, 0, 28));
        canvas.Shape("M9 10 Q14 18 13 22 Q12 27 9 27 Q6 27 5 22 Q4 18 9 10 Z", Brush.Plain(Lamplight));
    }
}
