/*
 * Holds the buttons of the photo editor: its tabs and the things in its list. CreateItem picks a
 * template by category, and the template decides which class the item gets; InitInfo then gives it
 * its number and picture. Taps are passed on through callbacks that the editor sets after creation
 * and that do nothing until then. A sticker item goes further and makes a new sticker with each
 * tap.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Lists;
using SnowTown.Kit.Tools;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Editor;

/// <summary>A tab of the editor.</summary>
public sealed class ImageEditorCategoryButton : CategoryButtonBase
{
    public CoverEditCategory category { get; set; }
    public CoverEditCategory Category => category;
    public Action<ImageEditorCategoryButton> OnSelect { get; set; } = _ => { };

    protected override void SelectAction()
    {
        base.SelectAction();
        OnSelect(this);
    }
}

/// <summary>One thing in the editor's list.</summary>
public class PhotoItemButton : LumoScrollDragButton
{
    protected CoverEditCategory category;
    protected int itemIndex;
    protected SceneObject? m_Selected;
    protected Picture m_Icon = null!;

    public CoverEditCategory Category => category;
    public int ItemIndex => itemIndex;
    public Action<PhotoItemButton> onItemClick { get; set; } = _ => { };

    /// <summary>
    /// Shows or hides the tick; without one, setting it does nothing.
    /// </summary>
    public bool Selected
    {
        set
        {
            if (m_Selected != null)
                m_Selected.ActiveSelf = value;
        }
    }

    /// <summary>
    /// The name has to match the one that CoverCategoryExtensions gives for grounds, sheets and
    /// mastheads.
    /// </summary>
    [Template("normale_clickbutton")]
    static void Look(SceneObject root) => Dress<PhotoItemButton>(root);

    /// <summary>
    /// Builds the same item for both templates; T is the class that ends up on it. The icon serves
    /// as main image as well, and dragging the item itself is switched off.
    /// </summary>
    protected static void Dress<T>(SceneObject root) where T : PhotoItemButton, new()
    {
        var icon = Ui.Picture(root, "Icon", null, 100, 100, takesTouches: true).Filling();
        var tick = Ui.Tick(root, "Selected", 20).At(Corner.BottomRight, 10, 10);
        root.Add<T>(item => (item.m_Icon, item.m_MainImage, item.m_Selected, item.m_EnableMove) =
            (icon, icon, tick.Object, false));
    }

    /// <summary>
    /// The index counts from 1, as the pictures' names do. For stickers the result is a
    /// PhotoStickerItemButton, and its own InitInfo runs.
    /// </summary>
    public static PhotoItemButton CreateItem(CoverEditCategory category, int index, Transform parent)
    {
        var item = LumoLoad.InstantiateOrCreate<PhotoItemButton>(category.GetItemPrefabsName(), parent,
            LumoLoad.TransStayOption.Local);
        item.InitInfo(category, index, category.needNativeSize());
        return item;
    }

    protected virtual void Init()
    {
    }

    protected virtual void InitInfo(CoverEditCategory category, int index, bool nativeSize)
    {
        Init();
        Selected = false;
        (this.category, itemIndex) = (category, index);
        // Dress made the icon fill its cell. That has to end before SetSprite is asked for the
        // picture's own size.
        if (nativeSize)
            m_Icon.At(0, 0);   // no longer as large as its cell
        LumoSprite.SetSprite(m_Icon, category.GetItemSpritePath(index), nativeSize);
    }

    protected override void OnClick() => onItemClick(this);
}

/// <summary>A tap puts one more of these on the photo.</summary>
public sealed class PhotoStickerItemButton : PhotoItemButton
{
    const float stickerRatio = 0.8f;

    public Action<StickerDragButton> OnSelectSticker { get; set; } = _ => { };

    [Template("sticker_button")]
    static void Look(SceneObject root) => Dress<PhotoStickerItemButton>(root);

    protected override void InitInfo(CoverEditCategory category, int index, bool nativeSize)
    {
        base.InitInfo(category, index, nativeSize);
        // Must follow the base call, which gives the icon its picture and size: 130 by 130 becomes
        // 104 by 104.
        var size = m_Icon.Object.Area.Size * stickerRatio;
        m_Icon.Object.Area.SetSize(size.X, size.Y);
    }

    protected override void OnClick()
    {
        base.OnClick();
        // It has no parent yet; the handler of OnSelectSticker puts it on the photo. Its image
        // comes first, because the handler reads the sticker's size to find its place.
        var sticker = LumoLoad.InstantiateOrCreate<StickerDragButton>("sticker", null);
        sticker.SetMainImage(m_Icon.Sprite!);
        OnSelectSticker(sticker);
    }
}
