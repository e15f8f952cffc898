using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Presentation;

namespace SnowTown.Characters.Painting;

/// <summary>
/// Makes up a face. A scene chooses category and item; then the signals tell where the tool's tip is, and the paint lands there.
/// What derives from it adds sounds, glints and rewards.
/// </summary>
public class LumoMakeupControl : GameView
{
    const float LashReach = 20;   // units of the screen

    readonly Dictionary<LumoMakeupPaintLayer, LumoMakeupControlExecutorBase> m_ControlExecutorDic = [];
    LumoMakeupControlExecutorBase? m_CurrControlExecutor;

    [Inject] public LumoMakeupPaintSignal paintSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintEndSignal paintEndSignal { get; set; } = null!;
    [Inject] public MakeupClearSignal clearSignal { get; set; } = null!;
    [Inject] public ILumoMakeupData MakeupData { get; set; } = null!;

    /// <summary>Other brows and eyes, but no paint: that is ready sooner, and leaves her skin alone.</summary>
    public bool OnlySwaps { get; set; }

    protected LumoMakeupCategoryData? m_CurrCategoryData { get; private set; }
    protected LumoMakeupItemData? m_CurrItemData { get; private set; }

    /// <summary>The last touch left colour that wasn't there before.</summary>
    protected bool PaintedAnew => m_CurrControlExecutor is LumoMakeupControlPaint { PaintKit.HasChanged: true };

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(paintSignal, OnPaint);
        Listen(paintEndSignal, OnPaintEnd);
        Listen(clearSignal, OnClear);
    }

    /// <summary>Takes some 50 ms: best behind the loading panel.</summary>
    public virtual void Init(LumoRoleBody roleBody)
    {
        foreach (var category in MakeupData.GetCategoryList()
            .Where(kind => !OnlySwaps || kind.PaintData.paintType == LumoMakeupPaintType.ChangeTexture))
            if (!m_ControlExecutorDic.ContainsKey(category.PaintLayer) && CreateExecutor(category, roleBody) is { } executor)
                m_ControlExecutorDic.Add(category.PaintLayer, executor);
        m_CurrControlExecutor = null;
    }

    /// <summary>At the end of a visit, or when somebody else sits down. What was painted stays on the face.</summary>
    public void Clear()
    {
        foreach (var executor in m_ControlExecutorDic.Values)
            executor.Clear();
        m_ControlExecutorDic.Clear();
        SetCategoryData(null);
    }

    public void SetCategoryData(LumoMakeupCategoryData? category)
    {
        (m_CurrCategoryData, m_CurrItemData) = (category, null);
        m_CurrControlExecutor = category == null ? null : m_ControlExecutorDic.GetValueOrDefault(category.PaintLayer);
        if (m_CurrControlExecutor is LumoMakeupControlPaint painter
            && category!.PaintData is LumoMakeupCategoryPaintData_PaintTexture paint)
            painter.PaintKit.SetCurrentCanvasLayer(paint.paintLayerId);
    }

    public void SetItemData(LumoMakeupItemData item)
    {
        if (item == m_CurrItemData)
            return;
        m_CurrItemData = item;
        m_CurrControlExecutor?.OnCategoryItemChanged(item);
    }

    void OnPaint(Vector2 screen, LumoMakeupCategory category)
    {
        if (m_CurrControlExecutor?.OnPaint(screen) == true)
            PlayPaintEffect(screen);
    }

    void OnPaintEnd(LumoMakeupCategory category)
    {
        if (m_CurrControlExecutor?.OnPaintEnd() == true)
            PlayPaintEndEffect();
    }

    protected virtual void OnClear(LumoMakeupCategory category)
    {
        m_CurrControlExecutor?.ClearPatting();
        PlayFaceEffect();
    }

    protected void PaintDirectly() => m_CurrControlExecutor?.PaintDirectly();

    /// <summary>Something was wiped off.</summary>
    protected virtual void PlayFaceEffect() { }

    /// <summary>The tip touches the face.</summary>
    protected virtual void PlayPaintEffect(Vector2 screen) { }

    /// <summary>The tool was let go after it had touched the face.</summary>
    protected virtual void PlayPaintEndEffect() { }

    protected virtual LumoMakeupControlExecutorBase? CreateExecutor(LumoMakeupCategoryData category, LumoRoleBody roleBody)
    {
        var onLashes = category.PaintLayer == LumoMakeupPaintLayer.EyeLash;
        if (roleBody.GetRenderer(onLashes ? LumoRoleRendererID.Eyelash : LumoRoleRendererID.Head) is not { } renderer)
            return null;
        var surface = PaintSurface.Of(renderer, closedEyes: !onLashes);
        surface.Reach = onLashes ? LashReach : 0;
        if (category.PaintData is not LumoMakeupCategoryPaintData_PaintTexture paint)
            return new LumoMakeupControlChange(surface, roleBody.Owner.Appearance,
                category.PaintLayer == LumoMakeupPaintLayer.EyeBrow ? ShapingCategory.Eyebrow : ShapingCategory.Eyecolor);
        var kit = MakeupData.OpenKit(renderer, category.PaintLayer);
        var onEyes = category.PaintLayer == LumoMakeupPaintLayer.Head_Layer2;
        return paint.paintBlendColor
            ? new LumoMakeupControlPaintBlendColor(surface, kit, MakeupData, onEyes)
            : new LumoMakeupControlPaintModified(surface, kit, MakeupData, onEyes);
    }
}
