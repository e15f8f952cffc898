namespace SnowTown.Characters.Painting;

public enum QWPaintMode
{
    /// <summary>Below thin paint the first picture shows through.</summary>
    MixOrigin = 0,

    /// <summary>Where something was painted, only paint counts.</summary>
    NonMixOrigin = 1,
}

/// <summary>One kind of paint. Those with higher numbers cover the others.</summary>
public sealed class LumoMakeupCanvasLayer(int id, int pixelCount)
{
    public int LayerId => id;
    public Rgba[] LayerPixels { get; private set; } = new Rgba[pixelCount];

    public void Reset() => LayerPixels = new Rgba[pixelCount];
}

/// <summary>
/// Paints in layers over a picture that stays as it was, so that each kind of paint can be wiped off alone: make-up on skin,
/// foam and cream, dye on hair. Choose a layer by any number with <see cref="SetCurrentCanvasLayer"/>; it is made on first use.
/// </summary>
public sealed class LumoMakeupPaintKit : PaintKit
{
    const float MostOfIt = 0.6f, MuchOfOne = 0.4f;   // a closed lid hides its corner from the brush
    const byte Breath = 20;          // of paint: nobody sees it
    const int Sampled = 7;           // every so many pixels are enough to count
    const float SamePlace = 0.25f;   // so much of the smaller picture lies below the other one

    readonly List<LumoMakeupCanvasLayer> mSortedCanvasLayers = [];
    Rgba[] mTargetOriginPixels = [];
    QWPaintMode m_MixMode;

    public LumoMakeupPaintKit() { }
    public LumoMakeupPaintKit(SceneObject? target, string? property) => Open(target, property);
    public LumoMakeupPaintKit(Material? material, string? property) => Open(material, property);
    public LumoMakeupPaintKit(Material? material, string? property, int width, int height, Color color) =>
        Open(material, property, width, height, color);

    public LumoMakeupCanvasLayer? CurrentCanvasLayer { get; private set; }

    /// <summary>
    /// The picture is multiplied with the colour of her skin, and paint must not be: the alpha tells how much of it there is.
    /// </summary>
    public bool IsOnSkin { get; init; }

    public override bool CanPaint => CurrentCanvasLayer != null && base.CanPaint;

    public override bool Init(Material? material, string? property)
    {
        mSortedCanvasLayers.Clear();
        CurrentCanvasLayer = null;
        return base.Init(material, property);
    }

    private protected override void Show(Texture picture)
    {
        base.Show(picture);
        mTargetOriginPixels = picture.Pixels().ToArray();
    }

    public void SetMixMode(QWPaintMode mode) => m_MixMode = mode;

    public void SetCurrentCanvasLayer(int id)
    {
        CurrentCanvasLayer = mSortedCanvasLayers.Find(layer => layer.LayerId == id);
        if (CurrentCanvasLayer != null || mTargetTexture == null)
            return;
        CurrentCanvasLayer = new(id, mTargetOriginPixels.Length);
        mSortedCanvasLayers.Add(CurrentCanvasLayer);
        mSortedCanvasLayers.Sort(static (a, b) => a.LayerId.CompareTo(b.LayerId));
    }

    // ---- wiping ----

    public void ResetCurrentLayer()
    {
        if (CurrentCanvasLayer == null || !mTargetTexture.Exists())
            return;
        CurrentCanvasLayer.Reset();
        for (var i = 0; i < mTargetOriginPixels.Length; i++)
            UpdateTargetPixel(i, reset: true);
        mTargetTexture.Upload();
    }

    /// <summary>All layers.</summary>
    public void Reset()
    {
        foreach (var layer in mSortedCanvasLayers)
            layer.Reset();
        if (!mTargetTexture.Exists())
            return;
        mTargetOriginPixels.CopyTo(TargetPixels);
        mTargetTexture.Upload();
    }

    /// <summary>What is seen now becomes the ground for all that follows.</summary>
    public void ApplyToTarget()
    {
        mTargetOriginPixels = TargetPixels.ToArray();
        Reset();
    }

    /// <summary>All paint is gone, and another picture of the same size is the ground.</summary>
    public void ResetByTexture(Texture picture)
    {
        CleanTexture();
        ShowCopyOf(picture);
        mSortedCanvasLayers.ForEach(layer => layer.Reset());
    }

    // ---- whole pictures: patterns that lie still and are as large as what is painted on ----

    /// <summary>
    /// Once most of it is uncovered, the rest comes by itself: nobody has to rub out every corner. Eyes and cheeks are two
    /// pictures, each for itself. False: too much is missing.
    /// </summary>
    public bool Complete()
    {
        if (CurrentPattern!.PatternPixels.Length != CurrentCanvasLayer!.LayerPixels.Length)
            return false;
        var middle = Width / 2;
        var isWhole = IsPair ? Complete(0, middle, MuchOfOne) & Complete(middle, Width, MuchOfOne) : Complete(0, Width, MostOfIt);
        mTargetTexture!.Upload();
        return isWhole;
    }

    /// <summary>Nothing of it lies on the middle line of her face.</summary>
    bool IsPair
    {
        get
        {
            var picture = CurrentPattern!.PatternPixels;
            for (var i = Width / 2; i < picture.Length; i += Width)
                if (picture[i - 1].A > Breath || picture[i].A > Breath)
                    return false;
            return true;
        }
    }

    /// <summary>Between two columns, if so much of it is uncovered.</summary>
    bool Complete(int from, int to, float enough)
    {
        var (layer, picture) = (CurrentCanvasLayer!.LayerPixels, CurrentPattern!.PatternPixels);
        var (drawn, uncovered) = (0, 0);
        for (var i = 0; i < layer.Length; i += Sampled)
            if (picture[i].A > 0 && IsBetween(i))
                (drawn, uncovered) = (drawn + 1, uncovered + (IsPaintOf(picture[i], layer[i]) ? 1 : 0));
        if (uncovered < drawn * enough)
            return false;
        for (var i = 0; i < layer.Length; i++)
            if (picture[i].A > 0 && IsBetween(i))
                Put(i, Finished(picture[i]));
        return true;

        bool IsBetween(int pixel) => pixel % Width is var x && x >= from && x < to;
    }

    /// <summary>
    /// Takes away what is left of an older picture if it lay in the same place: nobody wants scraps of a butterfly below a tiger.
    /// False: they can be worn together.
    /// </summary>
    public bool Replace(LumoMakeupPattern older)
    {
        var (layer, picture, before) = (CurrentCanvasLayer!.LayerPixels, CurrentPattern!.PatternPixels, older.PatternPixels);
        var (drawn, drawnBefore, shared) = (0, 0, 0);
        for (var i = 0; i < layer.Length; i += Sampled)
        {
            var (isNow, wasBefore) = (picture[i].A > 0 ? 1 : 0, before[i].A > 0 ? 1 : 0);
            (drawn, drawnBefore, shared) = (drawn + isNow, drawnBefore + wasBefore, shared + (isNow & wasBefore));
        }
        if (shared < Math.Min(drawn, drawnBefore) * SamePlace)
            return false;
        for (var i = 0; i < layer.Length; i++)
            if (picture[i].A == 0 && before[i].A > 0 && IsPaintOf(before[i], layer[i]))
                Put(i, default);
        mTargetTexture!.Upload();
        return true;
    }

    bool IsPaintOf(Rgba pictureColor, Rgba paint) =>
        paint.A > 0 && Finished(pictureColor) is var finished && paint with { A = finished.A } == finished;

    // ---- painting ----

    private protected override Span<Rgba> Painted => CurrentCanvasLayer!.LayerPixels;

    private protected override void Put(int pixel, Rgba color)
    {
        CurrentCanvasLayer!.LayerPixels[pixel] = color;
        UpdateTargetPixel(pixel, reset: false);
    }

    /// <summary>New paint takes the place of the old colour at once; only how thick it lies builds up.</summary>
    private protected override Rgba PaintPixel(Rgba layerColor, byte maskAlpha, byte brushAlpha, Rgba brushMixColor,
        Rgba patternColor) =>
        Overlay(patternColor, brushMixColor, Math.Min(
            layerColor.A + brushAlpha, CurrentPattern!.PatternFillMode == FillMode.BrushArea ? byte.MaxValue : patternColor.A));

    /// <summary>From the top layer down each one covers what is left to cover; the first picture comes last.</summary>
    void UpdateTargetPixel(int pixel, bool reset)
    {
        var hasOrigin = reset || m_MixMode == QWPaintMode.MixOrigin;
        var origin = hasOrigin ? mTargetOriginPixels[pixel] : default;
        int all = origin.A;
        foreach (var layer in mSortedCanvasLayers)
            all += layer.LayerPixels[pixel].A;
        all = Math.Min(all, byte.MaxValue);
        if (all == 0)
        {
            TargetPixels[pixel] = origin;
            return;
        }
        var (left, sum) = (all, default((int R, int G, int B)));
        for (var i = mSortedCanvasLayers.Count - 1; i >= 0 && left > 0; i--)
            Take(mSortedCanvasLayers[i].LayerPixels[pixel]);
        var alpha = IsOnSkin ? byte.MaxValue - (all - left) / 2 : all;
        Take(origin);
        TargetPixels[pixel] = new((byte)(sum.R / 255), (byte)(sum.G / 255), (byte)(sum.B / 255), (byte)alpha);

        void Take(Rgba color)
        {
            var share = Math.Min(left, color.A) * 255;
            sum = (sum.R + color.R * share / all, sum.G + color.G * share / all, sum.B + color.B * share / all);
            left -= share / 255;
        }
    }
}
