/*
 * Lets a sticker be dragged about on the photo paper and tells its owner through two callbacks.
 * The template puts one picture on the object and uses it both as the button's main image and as
 * the sticker; SetMainImage then gives it sprite and size. A press or a click hands the object to
 * OnselectSticker, and drag moves are tested against Layer, which has to be set before the first
 * drag.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Touch;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Editor;

/// <summary>A sticker on the photo. Pulled off the paper it is gone.</summary>
public sealed class StickerDragButton : LumoUIDragButton
{
    Picture mainImage = null!;
    Vector2 m_ImageSize;

    public Vector2 ImageSize => m_ImageSize;
    public Action OnDestorySticker { get; set; } = () => { };
    public Action<SceneObject> OnselectSticker { get; set; } = _ => { };

    /// <summary>The paper that it sticks to.</summary>
    public BoxCollider Layer { get; set; } = null!;

    [Template("sticker")]
    static void Look(SceneObject root)
    {
        var image = root.Sized(100, 100).Add<Picture>();
        root.Add<StickerDragButton>(sticker => (sticker.mainImage, sticker.m_MainImage) = (image, image));
    }

    public void SetMainImage(Sprite sprite)
    {
        mainImage.Sprite = sprite;
        mainImage.UseSpriteSize();
        // The picture sits on this same object, so its area has the sprite's size only after
        // UseSpriteSize.
        m_ImageSize = Object.Area.Size;
    }

    public bool colliderwithFreeDragRange(Vector2 screen) => QWCollider.IsTouchCollider(null, Layer, screen);

    protected override void OnStart()
    {
        base.OnStart();
        pressScale.Used = false;   // its size is the player's
    }

    protected override void OnButtonPress(bool press)
    {
        base.OnButtonPress(press);
        if (press)
            OnselectSticker(Object);
    }

    protected override void OnClick()
    {
        base.OnClick();
        OnselectSticker(Object);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        // The pointer is tested, not the sticker's edge: a sticker may hang over the rim as long
        // as the finger is on the paper.
        if (m_InDrag && !colliderwithFreeDragRange(e.Position))
            OnDestorySticker();
    }

    /// <summary>It stays where it is let go.</summary>
    protected override void StopDrag(PointerEvent e) => OnMoveBackFinish();
}
