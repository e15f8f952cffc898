/*
 * Turns a tap or a drag on one piece of make-up into signals; the painting itself is left to their
 * listeners. Create fills a button from its item data, and the category decides there whether it
 * has a tool to drag or only answers a tap. A drag announces itself once, then sends touches along
 * the way of the tip while the tool is out, and at last an end signal. MakeupNewControl listens
 * for the tap and the start of the drag.
 */
using SkiaSharp;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Kit;
using SnowTown.Records;

namespace SnowTown.Styling;

public sealed class MakeupItemClickSignal : Signal<MakeupItemButton>;       // brows or eyes were chosen
public sealed class MakeupItemDragStartSignal : Signal<MakeupItemButton>;   // a tool was taken into the hand

/// <summary>
/// One piece of make-up. What is painted is pulled out and rubbed on her face; brows and eyes are put on by a tap.
/// </summary>
public sealed class MakeupItemButton : MakeupToolButton
{
    const float Stride = 24;   // units between two touches of a quick hand

    static readonly Vector3 BesidePhoto = new(44, -38, 0);

    /// <summary>
    /// Where the last touch was sent, on the screen; null until a stroke has sent its first.
    /// </summary>
    Vector2? _last;

    [Inject] public MakeupItemClickSignal makeupItemClickSignal { get; set; } = null!;
    [Inject] public MakeupItemDragStartSignal m_DragStartSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintSignal makeupPaintSignal { get; set; } = null!;
    [Inject] public LumoMakeupPaintEndSignal makeupPaintEndSignal { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    /// <summary>
    /// Set by InitInfo; Category reads through it, so nothing that asks for the category may run
    /// earlier.
    /// </summary>
    public LumoMakeupItemData MakeupItemData { get; private set; } = null!;

    LumoMakeupCategory Category => MakeupItemData.Category;
    bool IsPutOnAtOnce => Category is LumoMakeupCategory.Eyebrow or LumoMakeupCategory.Eyecolor;

    [Template("prefabs/Makeup_Item_Eyebrow"), Template("prefabs/Makeup_Item_EyeColor"), Template("prefabs/Makeup_Item_EyeShadow")]
    [Template("prefabs/Makeup_Item_EyeLine"), Template("prefabs/Makeup_Item_EyeLash"), Template("prefabs/Makeup_Item_Lipstick")]
    [Template("prefabs/Makeup_Item_Lipgloss"), Template("prefabs/Makeup_Item_Cheek"), Template("prefabs/Makeup_Item_Painting")]
    static void Look(SceneObject root) => Look<MakeupItemButton>(root);

    public static MakeupItemButton Create(string path, LumoMakeupItemData item, Transform parent)
    {
        var button = LumoLoad.Instantiate<MakeupItemButton>(path, parent)!;
        button.InitInfo(item);
        return button;
    }

    void InitInfo(LumoMakeupItemData item)
    {
        MakeupItemData = item;
        Object.Name = $"{item.Category}_{item.m_Index + 1:D3}";
        var hasTool = m_DragBrush.Enabled = m_EnableMove = !IsPutOnAtOnce;
        // The last path is the tool's picture and the first the icon's. With a tool and a single
        // path, that path goes to the tool and the icon stays hidden; at least one path is needed.
        m_DragBrush.Sprite = hasTool ? Resources.Get<Sprite>(item.m_IconPaths[^1]) : null;
        m_Icon.Sprite = item.m_IconPaths.Length > 1 || !hasTool ? Resources.Get<Sprite>(item.m_IconPaths[0]) : null;
        m_Icon.Enabled = m_Icon.Sprite != null;
    }

    /// <summary>The tool lies beside it.</summary>
    public override void ShowPhoto(Texture photo, SKColor frame)
    {
        base.ShowPhoto(photo, frame);
        m_DragTrans.LocalPosition = BesidePhoto;
    }

    public void SetSelected(bool isSelected) => IsMarked = isSelected;

    protected override void OnClick()
    {
        base.OnClick();
        if (IsPutOnAtOnce)
            makeupItemClickSignal.Dispatch(this);
    }

    protected override void OnStartDarg()
    {
        base.OnStartDarg();
        globalData.TriggerChangeClothBouns = true;
        // Otherwise the first touch would be joined to the end of the previous stroke by a line of
        // colour.
        _last = null;
        m_DragStartSignal.Dispatch(this);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (IsOut)
            PaintTo(Tip);
    }

    /// <summary>Touches lie closer than the brush is wide, also where the hand is seldom read.</summary>
    void PaintTo(Vector2 tip)
    {
        var from = _last ?? tip;
        // A move of 60 units gives 3 touches, 20 apart, the last one at the tip. The loop starts
        // at 1 because the starting point was touched before; a tip that hasn't moved still gets
        // one touch.
        var touches = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(from, tip) / Stride));
        for (var i = 1; i <= touches; i++)
            makeupPaintSignal.Dispatch(Vector2.Lerp(from, tip, i / (float)touches), Category);
        _last = tip;
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        // Read before the base class handles the release, which may change it.
        var wasOut = IsOut;
        base.OnQWDragEnd(e);
        if (wasOut)
            makeupPaintEndSignal.Dispatch(Category);
    }
}
