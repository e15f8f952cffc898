using System.Runtime.CompilerServices;
using SnowTown.Kit.Tools;

namespace SnowTown.Characters.Painting;

/// <summary>
/// Lets the player paint on a picture of a thing's material. Painting needs four things: <see cref="CurrentBrush"/>,
/// <see cref="CurrentPattern"/>, <see cref="CurrentPaintMask"/> and, in a kit with layers, a layer. Then call
/// <see cref="Paint"/> with the texture place below the finger as often as you like, and <see cref="PaintEnd"/> when the
/// finger leaves. Only what was touched is computed, and it goes to the graphics card once a frame.
/// </summary>
/// <remarks>
/// A face has pictures to paint on after <c>girl.Appearance.PrepareForMakeup()</c>; other things after <c>renderer.Own()</c>.
/// What was painted stays until <see cref="CleanTexture"/>.
/// </remarks>
/// <example><code>
/// var skin = girl.Body.GetRenderer(LumoRoleRendererID.Head)!;
/// var surface = PaintSurface.Of(skin);                                 // what a finger finds; it rides on her head
/// var kit = new LumoMakeupPaintKit(skin.Materials[0], "_LayerTex1")    // what is painted on; LumoPaintKit has no layers
/// {
///     CurrentBrush = new(Resources.Get&lt;Texture&gt;("brush/brush"), size: new(60)),
///     CurrentPattern = new(Resources.Get&lt;Texture&gt;("texture/painting/painting_001"), FillMode.CanvasArea),
///     CurrentPaintMask = new(mask: null),                              // everywhere
/// };
/// kit.SetCurrentCanvasLayer(1);                                        // higher numbers cover lower ones
///
/// if (surface.Below(finger) is { } hit)                                // in each frame
///     kit.Paint(hit.Uv);
/// kit.PaintEnd();                                                      // the finger leaves
/// </code></example>
public abstract class PaintKit
{
    /// <summary>What becomes of one pixel. It isn't asked where mask or brush let nothing through.</summary>
    public delegate Rgba PaintPixelDelegate(Rgba layerColor, byte maskAlpha, byte brushAlpha, Rgba brushMixColor, Rgba patternColor);

    const string MainTexture = "_MainTex";
    const float LongestStep = 1 / 4f;   // of the picture: a finger that jumps farther was lifted

    string mTargetMaterialProperty = MainTexture;
    bool mIsPainting;
    Vector2 mLastPaintPos;

    public SceneObject? Target { get; private set; }
    public Material? TargetMaterial { get; private protected set; }
    public Texture? mTargetTexture { get; private set; }

    public LumoMakeupBrush? CurrentBrush { get; set; }
    public LumoMakeupPattern? CurrentPattern { get; set; }
    public LumoMakeupMask? CurrentPaintMask { get; set; }

    /// <summary>The last touch made a difference; where all paint lies already there is none.</summary>
    public bool HasChanged { get; private set; }

    /// <summary>Strokes take paint away.</summary>
    public bool IsEraseMode { get; set; }
    public PaintPixelDelegate PaintPixelFunc { get; set; }

    public virtual bool CanPaint =>
        mTargetTexture.Exists() && CurrentBrush != null && CurrentPattern != null && CurrentPaintMask != null;

    private protected int Width => mTargetTexture!.Width;
    private protected Span<Rgba> TargetPixels => mTargetTexture!.Pixels();

    private protected PaintKit() => PaintPixelFunc = PaintPixel;

    // ---- what is painted on ----

    private protected void Open(SceneObject? target, string? property)
    {
        if (target?.Get<Renderer>() is { Materials.Count: > 0 } renderer)
        {
            Target = target;
            Open(renderer.Own(), property);
        }
        else
            Log.Error($"{GetType().FullName}->Constructor: target material not found in object !");
    }

    private protected void Open(Material? material, string? property)
    {
        if (Init(material, property))
            InitTexture();
    }

    private protected void Open(Material? material, string? property, int width, int height, Color color)
    {
        if (Init(material, property))
            InitTexture(width, height, color);
    }

    public virtual bool Init(Material? material, string? property)
    {
        mTargetMaterialProperty = string.IsNullOrEmpty(property) ? MainTexture : property;
        if (material == null || !material.Has(mTargetMaterialProperty))
        {
            Log.Error($"{GetType().FullName}->InitMaterial: target material or property not found !");
            return false;
        }
        TargetMaterial = material;
        (CurrentBrush, CurrentPattern, CurrentPaintMask, IsEraseMode) = (null, null, null, false);
        PaintPixelFunc = PaintPixel;
        return true;
    }

    /// <summary>From now on the material shows a copy of its own picture.</summary>
    public void InitTexture()
    {
        if (TargetMaterial!.GetTexture(mTargetMaterialProperty).OrNone() is not { } origin)
        {
            Log.Error($"{GetType().FullName}->InitTarget: target texture not found ! = {mTargetMaterialProperty}");
            return;
        }
        ShowCopyOf(origin);
    }

    private protected void ShowCopyOf(Texture picture)
    {
        var copy = new Texture(picture.Width, picture.Height) { Smaller = true };
        picture.Pixels().CopyTo(copy.Pixels());
        Show(copy);
    }

    /// <summary>From now on the material shows an even ground.</summary>
    public void InitTexture(int width, int height, Color color) => Show(LumoTexture.CreateColorTexture(width, height, color));

    private protected virtual void Show(Texture picture)
    {
        mTargetTexture = picture;
        TargetMaterial!.Set(mTargetMaterialProperty, picture);
    }

    /// <summary>The picture goes with what it was painted on: a face that stays painted keeps it.</summary>
    public void CleanTexture()
    {
        mTargetTexture?.Destroy();
        mTargetTexture = null;
    }

    // ---- strokes ----

    /// <param name="texCoord">Below the finger. Between this and the last place there is no gap.</param>
    public void Paint(Vector2 texCoord)
    {
        if (!CanPaint)
        {
            PaintEnd();
            return;
        }
        var size = new Vector2(Width, mTargetTexture!.Height);
        var place = texCoord * size;
        var from = mIsPainting ? mLastPaintPos : place;
        var way = place - from;
        var steps = Vector2.Abs(way) / CurrentBrush!.PointMaxSpacing;
        var taps = (int)MathF.Ceiling(MathF.Max(steps.X, steps.Y));
        HasChanged = false;
        var isJump = MathF.Abs(way.X) >= size.X * LongestStep || MathF.Abs(way.Y) >= size.Y * LongestStep;
        for (var i = 1; i < taps && !isJump; i++)
            PaintTap(from + way * i / taps);
        PaintTap(place);
        (mIsPainting, mLastPaintPos) = (true, place);
    }

    /// <summary>The next touch begins a new stroke.</summary>
    public void PaintEnd() => mIsPainting = false;

    /// <summary>Where a pixel of the painted picture lies in another one that is stretched over it or over the brush.</summary>
    readonly struct Stretched(int first, int count, int pixels)
    {
        readonly float _step = pixels / (float)count;

        public int this[int at] => (int)((at - first + 0.5f) * _step);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // the first stroke of a visit must not stutter
    void PaintTap(Vector2 middle)
    {
        var (brush, mask, pattern) = (CurrentBrush!, CurrentPaintMask!, CurrentPattern!);
        var corner = middle - brush.Extents;
        var (left, low, wide, high) = ((int)corner.X, (int)corner.Y, (int)brush.Size.X, (int)brush.Size.Y);
        var (width, height) = (Width, mTargetTexture!.Height);
        var moves = pattern.PatternFillMode == FillMode.BrushArea;

        var (brushX, brushY) = (new Stretched(left, wide, brush.MaskWidth), new Stretched(low, high, brush.MaskHeight));
        var (maskX, maskY) = (new Stretched(0, width, mask.MaskWidth), new Stretched(0, height, mask.MaskHeight));
        var patternX = moves ? new Stretched(left, wide, pattern.MaskWidth) : new Stretched(0, width, pattern.MaskWidth);
        var patternY = moves ? new Stretched(low, high, pattern.MaskHeight) : new Stretched(0, height, pattern.MaskHeight);

        var painted = Painted;
        var paint = IsEraseMode ? ErasePixel : PaintPixelFunc;
        var (firstX, endX, endY) = (Math.Max(left, 0), Math.Min(left + wide, width), Math.Min(low + high, height));
        for (var y = Math.Max(low, 0); y < endY; y++)
        {
            var brushRow = brush.MaskAlphas.AsSpan(brushY[y] * brush.MaskWidth, brush.MaskWidth);
            var maskRow = mask.MaskAlphas.AsSpan(maskY[y] * mask.MaskWidth, mask.MaskWidth);
            var patternRow = pattern.PatternPixels.AsSpan(patternY[y] * pattern.MaskWidth, pattern.MaskWidth);
            for (var x = firstX; x < endX; x++)
            {
                if (brushRow[brushX[x]] is not (> 0 and var brushAlpha) || maskRow[maskX[x]] is not (> 0 and var maskAlpha))
                    continue;
                var old = painted[y * width + x];
                var color = paint(old, maskAlpha, brushAlpha, brush.MixColor, patternRow[patternX[x]]);
                if (color == old)
                    continue;
                HasChanged = true;
                Put(y * width + x, color);
            }
        }
        mTargetTexture.Upload(left, low, wide, high);
    }

    /// <summary>What becomes of a colour of the pattern when the brush has rubbed there for long.</summary>
    private protected Rgba Finished(Rgba patternColor) =>
        PaintPixelFunc(default, byte.MaxValue, byte.MaxValue, CurrentBrush!.MixColor, patternColor);

    /// <summary>The pixels that a stroke changes.</summary>
    private protected abstract Span<Rgba> Painted { get; }

    private protected abstract void Put(int pixel, Rgba color);

    private protected abstract Rgba PaintPixel(Rgba layerColor, byte maskAlpha, byte brushAlpha, Rgba brushMixColor, Rgba patternColor);

    static Rgba ErasePixel(Rgba layerColor, byte maskAlpha, byte brushAlpha, Rgba brushMixColor, Rgba patternColor) =>
        layerColor with { A = (byte)Math.Max(0, layerColor.A - brushAlpha) };

    /// <summary>The brush's colour laid over that of the pattern.</summary>
    internal static Rgba Overlay(Rgba pattern, Rgba brush, int alpha)
    {
        return new(Of(pattern.R, brush.R), Of(pattern.G, brush.G), Of(pattern.B, brush.B), (byte)alpha);

        static byte Of(int below, int above) =>
            (byte)(below < 128 ? 2 * below * above / 255 : 255 - 2 * (255 - below) * (255 - above) / 255);
    }
}
