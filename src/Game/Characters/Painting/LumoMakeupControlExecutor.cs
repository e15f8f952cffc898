using SnowTown.Characters.Looks;

namespace SnowTown.Characters.Painting;

/// <summary>Changes one picture of a face where a finger touches it: skin, lashes, brows ...</summary>
public abstract class LumoMakeupControlExecutorBase(PaintSurface surface)
{
    bool m_PaintValid;

    /// <summary>What it paints or puts on.</summary>
    public LumoMakeupItemData? ItemData { get; private set; }

    public void OnCategoryItemChanged(LumoMakeupItemData item)
    {
        if (item == ItemData)
            return;
        SwitchItem(ItemData, item);
        ItemData = item;
    }

    protected virtual void SwitchItem(LumoMakeupItemData? old, LumoMakeupItemData item) { }

    /// <summary>False beside the face.</summary>
    public virtual bool OnPaint(Vector2 screen)
    {
        if (surface.Below(screen) is not { } hit)
            return false;
        Paint(hit);
        return m_PaintValid = true;
    }

    protected abstract void Paint(RayHit hit);

    /// <summary>Whether the stroke met the face at all.</summary>
    public virtual bool OnPaintEnd()
    {
        var met = m_PaintValid;
        m_PaintValid = false;
        return met;
    }

    /// <summary>All of the item at once.</summary>
    public abstract void PaintDirectly();

    /// <summary>Takes off what was put on.</summary>
    public abstract void ClearPatting();

    /// <summary>At the end of a visit. What was painted stays on the face.</summary>
    public void Clear() => surface.Object.Destroy();
}

/// <summary>Paints what is touched.</summary>
/// <param name="surface">What the finger finds.</param>
/// <param name="paintKit">For the picture on it.</param>
/// <param name="table">Knows brush and mask of each category.</param>
/// <param name="useUV2">The picture lies on the second texture places.</param>
public class LumoMakeupControlPaint(PaintSurface surface, LumoMakeupPaintKit paintKit, ILumoMakeupData table, bool useUV2)
    : LumoMakeupControlExecutorBase(surface)
{
    const float WholeFace = 2048;

    readonly HashSet<LumoMakeupItemData> _worn = [];   // of which something may still be seen

    public LumoMakeupPaintKit PaintKit => paintKit;

    protected override void SwitchItem(LumoMakeupItemData? old, LumoMakeupItemData item)
    {
        if (old?.Category != item.Category)
            PrepareBrush(PaintDataOf(item));
        paintKit.CurrentPattern = PatternOf(item);
    }

    static LumoMakeupPattern PatternOf(LumoMakeupItemData item)
    {
        var picture = Resources.Get<Texture>(item.m_TexturePath);
        var pattern = new LumoMakeupPattern(picture, FillMode.CanvasArea);
        if (picture != null)
            Resources.Release(picture);
        return pattern;
    }

    void PrepareBrush(LumoMakeupCategoryPaintData_PaintTexture category)
    {
        paintKit.CurrentBrush = new(Resources.Get<Texture>(category.paintBrushPath)) { Size = category.BrushSize };
        paintKit.CurrentPaintMask = new(category.paintMaskPath == "" ? null : Resources.Get<Texture>(category.paintMaskPath));
        paintKit.SetCurrentCanvasLayer(category.paintLayerId);
    }

    protected override void Paint(RayHit hit) => paintKit.Paint(useUV2 ? hit.Uv2 : hit.Uv);

    public override bool OnPaintEnd()
    {
        paintKit.PaintEnd();
        if (!base.OnPaintEnd())
            return false;
        if (paintKit.Complete())
            _worn.RemoveWhere(old => old != ItemData && IsBeside(old) && paintKit.Replace(PatternOf(old)));
        _worn.Add(ItemData!);
        return true;
    }

    /// <summary>In the same layer.</summary>
    bool IsBeside(LumoMakeupItemData item) => LayerOf(item) == LayerOf(ItemData!);

    int LayerOf(LumoMakeupItemData item) => PaintDataOf(item).paintLayerId;

    LumoMakeupCategoryPaintData_PaintTexture PaintDataOf(LumoMakeupItemData item) =>
        (LumoMakeupCategoryPaintData_PaintTexture)table.GetCategoryData(item.Category)!.PaintData;

    public override void PaintDirectly()
    {
        var size = paintKit.CurrentBrush!.Size;
        paintKit.CurrentBrush.SetSize(WholeFace);
        paintKit.Paint(Vector2.Zero);
        paintKit.PaintEnd();
        paintKit.CurrentBrush.Size = size;
    }

    public override void ClearPatting() => paintKit.ResetCurrentLayer();
}

/// <summary>Covers twice as fast: a child sees at once that something happens.</summary>
public sealed class LumoMakeupControlPaintModified(PaintSurface surface, LumoMakeupPaintKit paintKit, ILumoMakeupData table,
    bool useUV2)
    : LumoMakeupControlPaint(surface, paintKit, table, useUV2)
{
    protected override void Paint(RayHit hit)
    {
        base.Paint(hit);
        base.Paint(hit);
    }
}

/// <summary>Paints the pattern in another colour.</summary>
public sealed class LumoMakeupControlPaintBlendColor : LumoMakeupControlPaint
{
    public LumoMakeupControlPaintBlendColor(PaintSurface surface, LumoMakeupPaintKit paintKit, ILumoMakeupData table, bool useUV2)
        : base(surface, paintKit, table, useUV2)
    {
        var plain = paintKit.PaintPixelFunc;
        paintKit.PaintPixelFunc = (layer, mask, brush, brushColor, pattern) =>
            plain(layer, mask, brush, brushColor, Tint(pattern));
    }

    public Rgba m_BlendColor { get; set; } = new(255, 255, 255, 255);

    Rgba Tint(Rgba color) => new(
        (byte)(color.R * m_BlendColor.R / 255), (byte)(color.G * m_BlendColor.G / 255), (byte)(color.B * m_BlendColor.B / 255),
            color.A);
}

/// <summary>Puts on other brows or eyes as a whole.</summary>
public sealed class LumoMakeupControlChange(PaintSurface surface, RoleAppearance appearance, ShapingCategory feature)
    : LumoMakeupControlExecutorBase(surface)
{
    readonly int _origin = appearance[feature];

    protected override void Paint(RayHit hit) => PaintDirectly();
    public override void PaintDirectly() => appearance[feature] = ItemData?.m_Index ?? _origin;
    public override void ClearPatting() => appearance[feature] = _origin;
}
