/*
 * Shows one photo as a card that can be tapped, ticked and copied. Add builds the parts and hands
 * them to the item; its owner then sets the sprite and onPhotoClick. The card's own button and
 * that of the inner panel take turns through SetSelected, while SetAbleClick switches both alike.
 * A tap is just reported, and marking the card is left to the owner.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Popups;

/// <summary>One photo to choose.</summary>
public sealed class CSResultItem : LumoUINormalButton
{
    const float Width = 300, Margin = 9;

    SceneObject m_Selected = null!;
    Picture m_Photo = null!;
    LumoUINormalButton scalePanel = null!;

    public CoverPhotoID PhotoID { get; private set; }
    public Action<CSResultItem> onPhotoClick { get; set; } = _ => { };

    public static CSResultItem Add(SceneObject parent, CoverPhotoID id)
    {
        // Ratio is width by height, so 300 / 0.7987 makes a card about 375.6 high.
        var height = Width / Photos.CoverFraming.Ratio;
        var card = parent.Child($"Photo{(int)id + 1}").Sized(Width, height);
        var paper = Ui.Card(card);
        var photo = CoverShootScene.AddPhoto(card, "Picture", new(Width - 2 * Margin, height - 2 * Margin));
        var panel = Ui.Layer(card, "ScalePanel").Add<LumoUINormalButton>(button => button.ButtonKey = "");
        var tick = Ui.Tick(card, "Select", 34).At(Corner.BottomRight, 10, 10);
        return card.Add<CSResultItem>(item =>
            (item.PhotoID, item.m_MainImage, item.m_Photo, item.m_Selected, item.scalePanel) =
                (id, paper, photo, tick.Object, panel));
    }

    public void SetSprite(Sprite? photo) => m_Photo.Sprite = photo;

    /// <summary>Who is chosen can't be chosen again.</summary>
    public void SetSelected(bool selected)
    {
        (scalePanel.Enabled, Enabled) = (selected, !selected);
        m_Selected.ActiveSelf = selected;
    }

    public void SetAbleClick(bool able) => (scalePanel.Enabled, Enabled) = (able, able);

    /// <summary>Light runs over the paper.</summary>
    public void Shine(float seconds)
    {
        // A child of the photo, so it moves and grows with it; once faded to nothing it is
        // destroyed.
        var light = Ui.Picture(m_Photo.Object, "Shine", null, 1, 1).Filling();
        light.Color = Color.White.WithAlpha(0.85f);
        Tween.Fade(light.Object, 0, seconds).Then(light.Object.Destroy);
    }

    /// <summary>
    /// Just paper and picture with the same sprite, without button or tick. It starts at the card's
    /// unscaled size, so the caller sets place and scale.
    /// </summary>
    public SceneObject Copy(SceneObject parent)
    {
        var copy = parent.Child("Copy").Sized(Object.Area.Size.X, Object.Area.Size.Y);
        Ui.Card(copy).TakesTouches = false;
        CoverShootScene.AddPhoto(copy, "Picture", m_Photo.Object.Area.Size).Sprite = m_Photo.Sprite;
        return copy;
    }

    /// <summary>
    /// Unlike SetSelected(false) this leaves the buttons as they are, so the card doesn't become
    /// tappable again.
    /// </summary>
    public void HideMark() => m_Selected.ActiveSelf = false;

    protected override void OnClick()
    {
        base.OnClick();
        onPhotoClick(this);
    }
}
