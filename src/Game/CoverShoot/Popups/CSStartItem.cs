/*
 * Holds one cover of a choice as a tilted card that drops in from above and flies off again. Hang
 * stores the resting place and has to come before Show and FlyAway, which both reckon from it.
 * Whether the cover has arrived is told by the picture's sprite alone. A tap ticks the card and
 * passes it to onPhotoClick.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Popups;

/// <summary>One cover to choose.</summary>
public sealed class CSStartItem : LumoUINormalButton
{
    public const float Width = 165;
    const float Above = 768, Margin = 7;

    int coverIndex;
    Picture _picture = null!;
    SceneObject selectImage = null!;
    Vector3 m_StartPositon;

    public Action<CSStartItem> onPhotoClick { get; set; } = _ => { };

    public int PhotoIndex => coverIndex;

    public static CSStartItem Add(SceneObject parent, int index)
    {
        const float height = Width / Photos.CoverFraming.Ratio;
        var card = parent.Child($"Cover{index + 1}").Sized(Width, height);
        var paper = Ui.Card(card);
        var picture = CoverShootScene.AddPhoto(card, "Picture", new(Width - 2 * Margin, height - 2 * Margin));
        var tick = Ui.Tick(card, "Select", 26).At(Corner.BottomRight, 8, 8);
        tick.Object.ActiveSelf = false;
        return card.Add<CSStartItem>(item =>
            (item.coverIndex, item.m_MainImage, item._picture, item.selectImage) = (index, paper, picture, tick.Object));
    }

    /// <summary>Until it is shown it waits above.</summary>
    public void Hang((Vector3 Place, float Tilt, float Width) at)
    {
        m_StartPositon = at.Place;
        // A move still under way would carry the card on to its former place.
        Tween.Cancel(Object);
        // Hung again, a card that has its cover goes straight to its place; one without waits at Y
        // = 768 for Show.
        Transform.LocalPosition = _picture.Sprite == null ? at.Place with { Y = Above } : at.Place;
        (Transform.LocalAngles, Transform.LocalScale) = (new(0, 0, at.Tilt), new(at.Width / Width));
    }

    public void Show(Texture cover)
    {
        _picture.Sprite = Sprite.From(cover);
        Tween.Move(Object, m_StartPositon, 0.8f).With(Ease.OutBack);
    }

    /// <summary>
    /// Only Y changes, so the card rises straight up; different delays let the cards leave one by
    /// one.
    /// </summary>
    public void FlyAway(float after) =>
        Tween.Move(Object, m_StartPositon with { Y = Above }, 0.4f).After(after).With(Ease.InBack);

    protected override void OnClick()
    {
        Ui.Glitter(Object, Object.Area.Size.X * 0.6f, size: 68);
        selectImage.ActiveSelf = true;
        selectImage.Appear();
        onPhotoClick(this);
    }
}
