/*
 * Places stickers on the photo and lets the selected one be scaled, turned and removed. Everything
 * turns on mCurSelectSticker: setting it moves the one shared border onto that sticker, and
 * setting null takes the border back to the popup and hides it. The knob's drags arrive in
 * ContrlSelectSticker. StartCascade has to run before the first sticker comes, as stickerPos reads
 * and moves its corner.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Editor;

// One sticker is selected: a border lies round it, with a knob that makes it larger and turns it, and one that takes it off.
public sealed partial class ImageEditorPopup
{
    const float Step = 20, Smallest = 0.3f, Largest = 3;

    SceneObject mSelectBorder = null!;
    BoaderDragControl mBoaderDragControl = null!;
    SceneObject? _mcurSelectSticker;
    Vector2 DefaulePos, directionVector;   // where the next sticker's corner comes, and which way they follow each other

    Vector2 StickerPanelSize => stickerPanel.Area.Size;

    /// <summary>
    /// Set this and not the field, or the border stays where it was.
    /// </summary>
    SceneObject? mCurSelectSticker
    {
        get => _mcurSelectSticker.OrNone();
        set
        {
            _mcurSelectSticker = value;
            if (value == null)
                removeStickerBorder();
            else
                SetSlectBorderTran(value);
        }
    }

    static SceneObject AddBorder(SceneObject root)
    {
        var border = root.Child("Border").Sized(100, 100);
        Ui.Picture(border, "Line", Sprites.ToFit("photo mark", Palette.Yellow, FinderPainter.PaintMark, 8), 1, 1).Filling();
        var knob = Ui.Picture(border, "Knob", Sprites.Icon("restart"), 44, 44, takesTouches: true).At(Corner.BottomRight, 0, 0);
        knob.Object.Add<BoaderDragControl>();
        // The popup is looked up at the click, since it isn't on the root yet when the border is
        // built.
        Ui.RoundButton(border, "Off", "close", Palette.Rose, 20).At(Corner.TopRight, 0, 0).Clicked += () =>
            border.Get<ImageEditorPopup>(Search.Above)!.OnStickerControlClickDelect();
        return border;
    }

    /// <summary>
    /// Y points up here: the start is the upper left corner, the way leads to the lower right. A
    /// panel of 480 by 601 gives (-240, 300.5) and a direction of about (0.62, -0.78).
    /// </summary>
    void StartCascade()
    {
        DefaulePos = StickerPanelSize * new Vector2(-0.5f, 0.5f);
        directionVector = Vector2.Normalize(StickerPanelSize * new Vector2(1, -1));
    }

    void OnSelectSticker(StickerDragButton sticker)
    {
        // Parent first: scale and position below are meant within the panel.
        sticker.Transform.SetParent(stickerPanel.Transform);
        (sticker.Transform.LocalScale, sticker.Transform.LocalPosition) = (Vector3.One, stickerPos(sticker.ImageSize));
        sticker.Layer = Paper();
        sticker.OnDestorySticker = OnStickerControlClickDelect;
        sticker.OnselectSticker = chosen => mCurSelectSticker = chosen;
        mCurSelectSticker = sticker.Object;
    }

    /// <summary>
    /// All stickers share one collider, made for the first of them with the panel's size at that
    /// time.
    /// </summary>
    BoxCollider Paper()
    {
        if (stickerPanel.Get<BoxCollider>() is { } known)
            return known;
        return stickerPanel.Add<BoxCollider>(paper => paper.Size = new(StickerPanelSize, 1));
    }

    /// <summary>Down the diagonal; at its end they lie on each other.</summary>
    Vector3 stickerPos(Vector2 size)
    {
        // From a sticker's upper left corner to its middle. On that panel, the first sticker of
        // 100 by 100 gets its middle at about (-177.5, 234.9).
        var half = size * new Vector2(0.5f, -0.5f);
        var next = DefaulePos + half + directionVector * Step;
        // Once the middle would leave the panel on the right or below, the corner is no longer
        // moved on.
        if (next.X > StickerPanelSize.X / 2 || next.Y < -StickerPanelSize.Y / 2)
            return new(DefaulePos, 0);
        DefaulePos += directionVector * Step;
        return new(DefaulePos + half, 0);
    }

    /// <summary>The knob is pulled away from the sticker's middle, or round it.</summary>
    void ContrlSelectSticker(PointerEvent e, Vector2 start)
    {
        if (mCurSelectSticker is not { } sticker)
            return;
        // Where the finger is and was, both seen from the sticker's middle. If it was exactly
        // there, no ratio can be formed, and the move is skipped.
        var now = e.Position - Interface.ToScreen(sticker.Transform.Position);
        var before = now - e.Delta;
        if (before.Length() == 0)
            return;
        // From 100 to 110 away makes it 1.1 times as large, within the limits; X stands for all
        // axes, as they are scaled alike.
        sticker.Transform.LocalScale = new(
            Math.Clamp(now.Length() / before.Length() * sticker.Transform.LocalScale.X, Smallest, Largest));
        // Cross and dot product give the signed turn between the two directions: from (100, 0) to
        // (0, 100) it is 90 degrees. It doesn't jump where a full round ends.
        var angle = MathF.Atan2(before.X * now.Y - before.Y * now.X, Vector2.Dot(before, now));
        sticker.Transform.LocalAngles += new Vector3(0, 0, float.RadiansToDegrees(angle));
    }

    void OnStickerControlClickDelect()
    {
        var sticker = mCurSelectSticker;
        mCurSelectSticker = null;   // first: the border lies on it
        // Without a selected sticker this does nothing.
        sticker?.Destroy();
    }

    void removeStickerBorder()
    {
        mSelectBorder.Transform.SetParent(Transform);
        mSelectBorder.ActiveSelf = false;
    }

    void SetSlectBorderTran(SceneObject sticker)
    {
        mSelectBorder.ActiveSelf = true;
        // As the sticker's child, the border moves, turns and grows with it. Its own place, angle
        // and scale are reset after the change of parent; 1.1 leaves a margin of 5 on each side of
        // a sticker 100 wide.
        mSelectBorder.Transform.SetParent(sticker.Transform);
        mSelectBorder.Sized(sticker.Area.Size.X, sticker.Area.Size.Y);
        (mSelectBorder.Transform.LocalPosition, mSelectBorder.Transform.LocalAngles, mSelectBorder.Transform.LocalScale) =
            (Vector3.Zero, default, new(1.1f));
    }
}
