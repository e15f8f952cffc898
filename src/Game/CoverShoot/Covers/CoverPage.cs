/*
 * Paints a finished cover into one texture. Print works from back to front: design, shadow, girl,
 * and then DrawFront with snow, friend, name and badge. Everything is measured in the design's
 * units, 1000 x 1252, and the canvas is scaled to the pixels of Girl, so the same numbers serve
 * small previews and large prints. An Outline made from her picture tells where she is, and
 * friend, name and badge are placed by it.
 */
using SkiaSharp;
using SnowTown.CoverShoot.Photos;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;
using static SnowTown.Look.Palette;

namespace SnowTown.CoverShoot.Covers;

/// <summary>
/// A finished cover: design, masthead, she, her name and a friend become one picture. It is painted on any thread.
/// </summary>
/// <param name="Design">What lies behind her.</param>
/// <param name="Girl">She alone, on a clear ground.</param>
/// <param name="Framing">How much of her is seen.</param>
/// <param name="Name">Hers, with letters that can write it.</param>
/// <param name="Friend">Who waves from a corner.</param>
sealed record CoverPage(CoverDesign Design, Texture Girl, CoverFraming Framing, (string Text, Font Font) Name, Texture Friend)
{
    const float W = CoverDesign.Width, H = CoverDesign.Height;

    static readonly SKSamplingOptions Fine = new(SKCubicResampler.Mitchell);

    /// <summary>
    /// Decides about shadow and snow, and about size and place of friend and name.
    /// </summary>
    bool IsWhole => Framing == CoverFraming.Whole;

    public Texture Print()
    {
        using var girl = Girl.ToBitmap();
        // Girl sets the resolution: whoever photographs her larger gets a larger page.
        using var page = new SKBitmap(girl.Width, girl.Height);
        using var canvas = new SKCanvas(page);
        // From here on all is in units. For a print of 1440 x 1803 both factors are about 1.44.
        canvas.Scale(girl.Width / W, girl.Height / H);
        Design.Paint(canvas);
        var outline = new Outline(girl);
        // Painted before her, so that she stands on it.
        if (IsWhole)
            DrawShadowBelow(canvas, outline);
        CutOut.Draw(canvas, girl, Design);
        DrawFront(canvas, outline);
        return Texture.From(page, smaller: true);
    }

    void DrawShadowBelow(SKCanvas canvas, Outline outline)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
        using var paint = Brush.Plain(Design.Shadow.Fade(0.45f));
        paint.MaskFilter = blur;
        // Feet is a share of the page; W and H turn it into units. The oval is 380 wide and 52
        // high, its middle 6 above the feet.
        canvas.DrawOval(outline.Feet.X * W, outline.Feet.Y * H - 6, 190, 26, paint);
    }

    /// <summary>Friend, name and badge stand where she isn't.</summary>
    void DrawFront(SKCanvas canvas, Outline outline)
    {
        if (IsWhole)
            DrawDrift(canvas);
        // Compares how much of her is in the two lower corners, each 0.34 of the page wide. The
        // friend gets the emptier one, the left if they are equal, and the name goes to the other
        // side.
        var isLeft = outline.In(0, 0.68f, 0.34f, 0.30f) <= outline.In(0.66f, 0.68f, 0.34f, 0.30f);
        DrawFriend(canvas, isLeft);
        var side = isLeft ? 1 : -1;   // the name's
        if (IsWhole)
            DrawName(canvas, W / 2 + side * 325, H - 56, side * 3, 62);
        else
            DrawName(canvas, W / 2 + side * 200, H - 92, side * 4, 108);
        DrawBadge(canvas, outline);
    }

    /// <summary>Snow to stand in.</summary>
    void DrawDrift(SKCanvas canvas)
    {
        // The coloured drift comes first and 16 higher, so it shows as an edge above the white
        // one. F0 writes whole numbers, so no decimal comma gets into the path.
        foreach (var (lift, color) in new[] { (16, Design.Rim.Mix(Design.Sticker, 0.35f)), (0, White) })
            canvas.Shape($"M0 {H - 62 - lift:F0} Q180 {H - 120 - lift:F0} 380 {H - 66 - lift:F0} T700 {H - 60 - lift:F0} T1000 {H - 92 - lift:F0} V{H:F0} H0 Z", Brush.Plain(color));
    }

    void DrawFriend(SKCanvas canvas, bool isLeft)
    {
        var size = IsWhole ? 330f : 300;
        using var friend = Friend.ToBitmap();
        canvas.Save();
        // The middle is 0.40 of the size from the side, so a friend 330 wide stands 132 inside and
        // is cut off by the edge.
        canvas.Translate(isLeft ? size * 0.40f : W - size * 0.40f, H - size * (IsWhole ? 0.50f : 0.40f));
        canvas.RotateDegrees(isLeft ? 8 : -8);
        // Mirrored at the left, so one picture serves both corners.
        canvas.Scale(isLeft ? -1 : 1, 1);
        // The box is 7 to 8; a picture of another shape would be stretched.
        canvas.DrawBitmap(friend, Brush.Box(-size / 2, -size * 0.57f, size, size * 8 / 7), Fine);
        canvas.Restore();
    }

    void DrawName(SKCanvas canvas, float x, float y, float turn, float size)
    {
        var (text, font) = Name;
        var longest = IsWhole ? 300 : 560;   // a long one is written smaller
        // Only ever shrinks: a name 400 wide at size 62 gets 62 * 300 / 400 = 46.5. The inner Max
        // keeps an empty name from dividing by zero.
        size *= MathF.Min(1, longest / MathF.Max(1, font.Width(text, size, bold: true)));
        // Measured again, since the sticker has to fit the final size.
        var width = font.Width(text, size, bold: true);
        using var letters = font.Outline(text, size, bold: true);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        var box = Brush.Box(-width / 2 - size * 0.42f, -size * 0.68f, width + size * 0.84f, size * 1.36f);
        canvas.SoftShadow(box.Lower(10), size * 0.5f, 9, 0.4f);
        // A negative inset makes the box larger: this is the white edge, 8 wide.
        canvas.Round(box.Inset(-8), size * 0.6f, Brush.Plain(White));
        canvas.Round(box, size * 0.5f, Brush.Fade(Design.Sticker.Tint(0.18f), Design.Sticker, box.Top, box.Bottom));
        // From the middle of the sticker to where the text begins.
        canvas.Translate(-width / 2, size * font.Middle);
        canvas.Shape(letters, Brush.Plain(White));
        canvas.Restore();
    }

    /// <summary>At the emptier side below the title, if there is room at all.</summary>
    void DrawBadge(SKCanvas canvas, Outline outline)
    {
        const float crowded = 0.12f, wide = 0.24f, tall = 0.17f;
        var top = Framing == CoverFraming.Face ? 0.20f : 0.27f;
        var (left, right) = (outline.In(0, top, wide, tall), outline.In(1 - wide, top, wide, tall));
        // If even the emptier side is too full, the cover does without a badge.
        if (MathF.Min(left, right) > crowded)
            return;
        var (color, icon, size) = Design.Badge;
        canvas.Save();
        // With 0.05 at the left and 0.20 at the right it goes left, to x = 128 and, below a top of
        // 0.27, to y = 1252 * 0.355 = 444.
        canvas.Translate(left <= right ? 128 : W - 128, H * (top + tall / 2));
        canvas.RotateDegrees(left <= right ? -10 : 10);
        canvas.SoftShadow(Brush.Box(-92, -82, 184, 184), 92, 9, 0.35f);
        canvas.Shape(Grounds.Burst(104, 94, 16), Brush.Plain(White));
        canvas.Disc(0, 0, 84, Brush.Fade(color.Tint(0.25f), color, -84, 84));
        IconSet.Draw(canvas, icon, 0, 0, size);
        canvas.Restore();
    }
}
