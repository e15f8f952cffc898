using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Covers;

/// <summary>She is cut out of paper: a soft shadow, a rim, then she. So every outfit fits every colour.</summary>
static class CutOut
{
    const int Small = 480;   // rim and shadow are soft anyway: a small copy of her outline is enough
    const float Rim = 8.5f;

    public static void Draw(SKCanvas canvas, SKBitmap girl, CoverDesign design)
    {
        using var edge = Edge(girl, design);
        var page = SKRect.Create(CoverDesign.Width, CoverDesign.Height);
        canvas.DrawBitmap(edge, page, new SKSamplingOptions(SKCubicResampler.Mitchell));
        canvas.DrawBitmap(girl, page, SKSamplingOptions.Default);
    }

    static SKBitmap Edge(SKBitmap girl, CoverDesign design)
    {
        const float unit = Small / CoverDesign.Width;
        using var outline = girl.Resize(new SKSizeI(Small, Small * girl.Height / girl.Width),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var edge = new SKBitmap(outline.Width, outline.Height);
        using var canvas = new SKCanvas(edge);
        canvas.Clear();
        using var shadow = SKImageFilter.CreateDropShadowOnly(14 * unit, 20 * unit, 12 * unit, 12 * unit,
            design.Shadow.Fade(0.5f));
        using var below = new SKPaint { ImageFilter = shadow };
        canvas.DrawBitmap(outline, 0, 0, SKSamplingOptions.Default, below);
        using var tint = SKColorFilter.CreateBlendMode(design.Rim, SKBlendMode.SrcIn);
        using var wider = SKImageFilter.CreateDilate(Rim * unit, Rim * unit);
        using var tinted = SKImageFilter.CreateColorFilter(tint, wider);
        using var rim = new SKPaint { ImageFilter = tinted };
        canvas.DrawBitmap(outline, 0, 0, SKSamplingOptions.Default, rim);
        return edge;
    }
}
